/*
 * Lets the player plant finished skewers in the straw. A dropped skewer looks for the slot above
 * the collider it hit, is hidden, and the slot plays the planting with its own model in its place.
 * Each slot reports back to the step, which ends when as many have reported as there are skewers.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/StepBase.h"
#include "game/shell/level/HeartHandler.h"

namespace Tovari::TanghuluLevel {

class Tanghulu : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Tanghulu, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Tanghulu);

// A place in the straw, for one skewer.
class TanghuluInHaystack : public Component {
 public:
  // `onComplete` comes as the skewer begins to slide in.
  void StartAnimation(Callback<> onComplete) {
    // Switched off at once, so that a second skewer can't land in a slot that is already taken.
    _collider2D->SetEnabled(false);
    Vec3 place = LocalPosition();
    auto slide = [this, place, onComplete] {
      _goModel->SetActive(true);
      Move(*this, place, 0.5f).Local();
      onComplete();
    };
    // The slot first jumps out along its own up direction, and the model is shown after that, so
    // it isn't seen at its final place too early. With an offset of 2, an upright slot at height 1
    // starts at 3 and slides down to 1.
    Move(*this, place + Object().Up() * _distanceOffset, 0).Local().OnComplete({this, slide});
  }

  void OnWake() override { _goModel->SetActive(false); }

 private:
  Ref<SceneObject> _goModel;
  Ref<Collider> _collider2D = ".";
  float _distanceOffset = 2;

  BOOST_DESCRIBE_CLASS(TanghuluInHaystack, (Component), (), (), (_goModel, _collider2D, _distanceOffset))
};
CONTENT_TYPE(TanghuluInHaystack);

class PlacingTanghuluIntoHaystack : public StepBase {
 public:
  void InitStep() override {
    for (const auto& skewer : tanghuluList) {
      skewer->SetActiveDrag(false);
      skewer->onEndDrag.Add(this, [skewer] { skewer->ResetPosition(); });
      skewer->SetCallbackDone({this, [this, skewer] { Plant(*skewer); }});
    }
  }

  void StartStep() override {
    HeartHandler::Instance().ShowHeart(false);
    for (const auto& skewer : tanghuluList) {
      // Home is taken as the step starts, not in InitStep(), so a missed skewer returns to where
      // it lay when the player could first take it.
      skewer->SetInitPosition();
      skewer->SetActiveDrag(true);
    }
    StepBase::StartStep();
  }

 private:
  void Plant(Tanghulu& skewer) {
    Ref<TanghuluInHaystack> slot = skewer.Results().at(0)->Object().FindAbove<TanghuluInHaystack>();
    // Without a slot nothing has been changed yet, so the skewer can still be dragged and tried
    // again.
    if (!slot) return;
    AudioManager::Instance().PlaySound(ESound::Tanghulu_Attach);
    skewer.SetActiveDrag(false);
    skewer.RemoveAllEvent();
    skewer.Object().SetActive(false);
    slot->StartAnimation({this, &PlacingTanghuluIntoHaystack::Count});
  }

  void Count() {
    // Slots report as their slide begins, so the step ends while the last skewer is still sliding
    // in.
    if (++_currentCountTanghulu >= std::ssize(tanghuluList)) EndStep();
  }

  std::vector<Ref<Tanghulu>> tanghuluList;
  int _currentCountTanghulu = 0;

  BOOST_DESCRIBE_CLASS(PlacingTanghuluIntoHaystack, (StepBase), (), (), (tanghuluList))
};
CONTENT_TYPE(PlacingTanghuluIntoHaystack);

}  // namespace Tovari::TanghuluLevel
