#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragAndDropUI.h"

namespace Cooking::MooncakeLevel {

enum class FillingType { Egg, Red_Bean, Matcha };
BOOST_DESCRIBE_ENUM(FillingType, Egg, Red_Bean, Matcha)

// A drag that belongs to one kind of cake.
class KindOfCake : public DragAndDropByInterface {
 public:
  FillingType Type() const { return _type; }

 private:
  FillingType _type = FillingType::Egg;

  BOOST_DESCRIBE_CLASS(KindOfCake, (DragAndDropByInterface), (), (), (_type))
};

// Seconds in which whatever has reached its target moves into place.
constexpr float kSettleTime = 0.2f;

// The player carries a thing until it touches a target that `accepts` it; without that, any does. There it
// leaves the finger for good, and `onAccepted` moves it into place. Let go elsewhere, it goes back.
void DropToTarget(Component& step, DraggableObject& thing, std::function<void(SceneObject&)> onAccepted,
                  std::function<bool(SceneObject&)> accepts = {});

// Locks it, and takes it out of the hand without a release.
void TakeFromFinger(DraggableObject& thing);

// A tool settles at `place` once it touches its target, and can be taken again from there.
void SettleAt(Component& step, DraggableObject& tool, SceneObject& place, Callback<> onSettled);

// Whether the tool has left `previousPos`, which then follows it.
bool HasMoved(const DraggableObject& tool, Vec3& previousPos);

}  // namespace Cooking::MooncakeLevel
