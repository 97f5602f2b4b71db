#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/scene/World.h"

// The world's own book-keeping: who is shown, who runs, who has ended.
class WorldKeeper {
 public:
  // Objects without a parent, each with the scene it belongs to; an empty name is kept alive.
  struct Root {
    SceneObject* object;
    std::string scene;
  };
  static std::vector<Root>& Roots();
  static void AddRoot(SceneObject& object);
  static void RemoveRoot(const SceneObject& object);

  // After an active switch, a parent or a building has changed: hides or shows what is below.
  static void UpdateShown(SceneObject& object);
  // After a component's own switch has changed.
  static void UpdateRunning(Component& component);
  static void WakeAndEnable(Component& component);

  static SceneObject& Build(std::string name, SceneObject* parent,
                            const std::function<void(SceneObject&)>& fill);
  // The same in two steps: nothing in the object wakes before the second.
  static SceneObject& BeginBuild(std::string name, SceneObject* parent);
  static void FinishBuild(SceneObject& object);
  static bool IsBuilding(const SceneObject& object);
  static void Destroy(SceneObject& object);
  static void Destroy(Component& component);

  // The order in which hooks run is found anew before the next frame.
  static void OrderChanged();
  // Grows whenever what is shown, or the order in which it stands, may have changed.
  static std::uint64_t OrderVersion();
  static void RunFirstFrames();
  static void RunFrames();
  static void RunPhysicsStep();
  static void FreeDestroyed();

  // Every component that ever woke, in template order.
  static std::vector<Component*> AllAwake();

 private:
  static void Wake(SceneObject& object);
  static void Enable(SceneObject& object);
  static void SetShown(SceneObject& object, bool parentIsShown);
  static void Disable(SceneObject& object);
  static void Teardown(SceneObject& object);
  static void FindOrder();
  static void FindOrderBelow(SceneObject& object);
};
