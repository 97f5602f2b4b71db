/*
 * Holds the level's type and the drag helpers that its steps share. DropToTarget and SettleAt hook
 * callbacks onto a draggable, and both use TakeFromFinger to lock it once it has touched its
 * target; SettleAt unlocks it again on arrival.
 */
#include "game/levels/MooncakeLevel/MooncakeLevel.h"
#include "game/kits/ingredients/DishLevel.h"

namespace Cooking::MooncakeLevel {

// Six mooncakes are made from flour, baked, and packed as a gift.
class MooncakeLevel : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override { AudioManager::Instance().StopSound(ESound::SFX_Oven); }

  BOOST_DESCRIBE_CLASS(MooncakeLevel, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(MooncakeLevel);
CONTENT_TYPE(KindOfCake);

void DropToTarget(Component& step, DraggableObject& thing, std::function<void(SceneObject&)> onAccepted,
                  std::function<bool(SceneObject&)> accepts) {
  // A pause releases what nobody holds too, and that must stay silent.
  auto isHeld = std::make_shared<bool>(false);
  // The flag is shared through a pointer because each callback holds its own copy of the captures.
  auto pick = [&thing, isHeld] {
    *isHeld = true;
    thing.Object().SetSiblingIndex(thing.Object().Parent()->ChildCount() - 1);  // over those of its kind
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
  };
  auto letGo = [&thing, isHeld] {
    if (!std::exchange(*isHeld, false)) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
    thing.ResetPosition(true);
  };
  auto touch = [&thing, onAccepted, accepts] {
    SceneObject& target = thing.Results().front()->Object();
    // A refused target changes nothing: the thing stays in the hand and can still reach another.
    if (accepts && !accepts(target)) return;
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
    // With the release callback gone, nothing sends the thing back while onAccepted moves it.
    TakeFromFinger(thing);
    onAccepted(target);
  };
  thing.SetActiveDrag(true);
  thing.SetInitPosition();
  thing.SetCallbackWithAction({&step, pick}, {}, {&step, letGo});
  thing.SetCallbackDone({&step, touch});
}

void TakeFromFinger(DraggableObject& thing) {
  thing.SetActiveDrag(false);
  thing.RemoveAllEvent();
  thing.RemoveAllDoneEvent();
}

void SettleAt(Component& step, DraggableObject& tool, SceneObject& place, Callback<> onSettled) {
  auto settled = [&tool, onSettled] {
    tool.SetActiveDrag(true);
    // Runs before the pointer is pressed again below, so the caller's new callbacks already
    // receive that press.
    onSettled();
    // The stroke that has brought it goes on.
    if (Pointer::PressedPicture() == &tool.Object()) tool.OnPointerDown();
  };
  auto touch = [&tool, &place, settled] {
    Move(tool, place.Position(), kSettleTime).OnComplete({&tool, settled});
    TakeFromFinger(tool);
  };
  tool.SetInitPosition();
  tool.SetCallbackWithAction({}, {}, {&step, [&tool] { tool.ResetPosition(true); }});
  tool.SetCallbackDone({&step, touch});
}

bool HasMoved(const DraggableObject& tool, Vec3& previousPos) {
  // previousPos stays put on a tiny shift, so slow drift adds up until it counts as movement.
  if (Distance(tool.Position(), previousPos) < 1e-5f) return false;
  previousPos = tool.Position();
  return true;
}

}  // namespace Cooking::MooncakeLevel
