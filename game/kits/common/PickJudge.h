#pragma once
#include "game/kits/common/ToolDrag.h"

// What follows when a step's tool is taken: praise in its turn, and out of turn a heart, the way home and a
// shake. Hearts may go one after another; the shake comes only once at a time.
class PickJudge {
 public:
  // All of it, for a step that hears of its tool's begin of drag; tells `isItsTurn` back. After the shake the
  // tool glides to `home`, a place in its parent's space, where there is one.
  bool Judge(bool isItsTurn, ToolDrag& tool, std::optional<Vec3> home = {});

  // ---- The single moves, for steps that make others or in another order

  // These two also log, and take a right tool into the hand. Both do without a tool where the step has none.
  static void Accept(const Ref<ToolDrag>& tool);
  static void Reject(const Ref<ToolDrag>& tool);

  // Sideways, with a short buzz. Nothing happens while an earlier shake lasts; `onDone` belongs to the one
  // that runs.
  void Shake(SceneObject& object, Callback<> onDone = {});
  void ShakeSilently(SceneObject& object, Callback<> onDone = {});
  // The same as `Shake`, in place of whatever moves the object now.
  void StopAndShake(SceneObject& object, Callback<> onDone = {});
  // What may follow a shake.
  static Callback<> WayHome(SceneObject& object, Vec3 home);
  bool IsShaking() const { return _shake.IsActive(); }

 private:
  Tween _shake;
};
