/*
 * Peels a list of shrimps one at a time, with the step and the shrimp handing control to each
 * other. A shrimp let go over a detected spot locks the whole list and glides there, and DoPeel
 * then makes its button listen. Its clip names serve as a queue: a tap plays the first, and the
 * end of the clip removes it. When the queue is empty the callback given to DoPeel returns control
 * to the step, which unlocks the remaining shrimps and counts this one.
 */
#include "engine/motion/Clip.h"
#include "game/kits/cooking/BaseDrag.h"
#include "game/kits/cooking/BaseStep.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/Button2D.h"

namespace FriedShrimpLevel {

class FriedShrimpLevel : public Level::BaseLevel {
  BOOST_DESCRIBE_CLASS(FriedShrimpLevel, (Level::BaseLevel), (), (), ())
};
CONTENT_TYPE(FriedShrimpLevel);

// Each tap on its button takes one more part off: the head, the legs, the shell.
class Shrimp : public DragDetectByCollider {
 public:
  SceneObject& TfReturnPos() const { return *_tfReturnPos; }
  SceneObject& GoRemove() const { return _btnRemove->Object(); }

  // From now on taps peel it.
  void DoPeel(Callback<> onComplete) {
    // Stored before the button listens, because the end of the last clip calls it.
    _onPeelComplete = std::move(onComplete);
    RemoveShrimpEvent();
  }
  void RemoveShrimpEvent() {
    _animationEvent->OnEndEvent.Add(this, &Shrimp::OnClipEnded);
    _btnRemove->AddClickEvent({this, &Shrimp::Peel});
  }

 private:
  void Peel() {
    // Taps during a clip are dropped, not saved up; OnClipEnded lowers the flag. The list must
    // hold at least one name when peeling starts, or at(0) throws.
    if (std::exchange(_isPlayingAnimation, true)) return;
    _animation->Play(_animationNameList.at(0));
  }

  // With three names, the first two ends leave 2 and then 1, and the button waits for another tap.
  // The third leaves 0, so the listeners go before the callback runs, and no tap can reach the
  // empty list.
  void OnClipEnded() {
    if (!_animationNameList.empty()) _animationNameList.erase(_animationNameList.begin());
    _isPlayingAnimation = false;
    if (!_animationNameList.empty()) return;
    _animationEvent->OnEndEvent.RemoveAll();
    _btnRemove->RemoveAllEvents();
    _onPeelComplete();
  }

  Ref<QoxCommon::Button2D> _btnRemove;
  std::vector<std::string> _animationNameList;
  Ref<ClipPlayer> _animation = ".";
  Ref<Tovari::QoxCommon::AnimationEvent> _animationEvent = ".";
  Ref<SceneObject> _tfReturnPos;
  Callback<> _onPeelComplete;
  bool _isPlayingAnimation = false;

  BOOST_DESCRIBE_CLASS(Shrimp, (DragDetectByCollider), (), (),
                       (_btnRemove, _animationNameList, _animation, _animationEvent, _tfReturnPos))
};
CONTENT_TYPE(Shrimp);

// One shrimp after another is laid on the board, peeled there, and goes to its tray.
class PeelTheShrimp : public BaseStep {
 public:
  void StartStep() override {
    BaseStep::StartStep();
    SubcribeShrimpEvent();
  }

  void SubcribeShrimpEvent() {
    for (const auto& shrimp : _shrimpList) {
      shrimp->SetActiveDrag(true);
      shrimp->SavePosition();
      // One flag serves all the shrimps, so it is cleared by the first drag callback, lest a hit
      // left by one shrimp count for the next.
      shrimp->OnCheckDetect.Add(this, [this](bool isDetect) { _isDetect = isDetect; });
      shrimp->AddEvents({this, [this] { _isDetect = false; }}, {}, {this, [this, shrimp] { Drop(*shrimp); }});
    }
  }

 private:
  void Drop(Shrimp& shrimp) {
    if (!_isDetect) return shrimp.ResetPosition(true);
    for (const auto& other : _shrimpList) other->SetActiveDrag(false);
    shrimp.RemoveAllEvents();
    shrimp.RemoveDetectEvent();
    Run(LayDown(shrimp));
  }

  // Turning and growing aren't awaited; they run beside the move for the same 0.2 seconds. The
  // button appears after the move, so no tap can come on the way.
  Task LayDown(Shrimp& shrimp) {
    Turn(shrimp, 0, 0.2f).Local();
    Scale(shrimp, 2, 0.2f);
    co_await Move(shrimp, shrimp.Results().at(0)->Position(), 0.2f);
    shrimp.GoRemove().SetActive(true);
    shrimp.DoPeel({this, [this, &shrimp] { PutAway(shrimp); }});
  }

  void PutAway(Shrimp& shrimp) {
    // Taken out of the list before the others are unlocked, so the peeled shrimp stays locked.
    std::erase(_shrimpList, Ref<Shrimp>(shrimp));
    for (const auto& other : _shrimpList) other->SetActiveDrag(true);
    shrimp.GoRemove().SetActive(false);
    Scale(shrimp, 1, 0.5f);
    Move(shrimp, shrimp.TfReturnPos().Position(), 0.5f);
    AddCounting();
  }

  std::vector<Ref<Shrimp>> _shrimpList;
  bool _isDetect = false;

  BOOST_DESCRIBE_CLASS(PeelTheShrimp, (BaseStep), (), (), (_shrimpList))
};
CONTENT_TYPE(PeelTheShrimp);

}  // namespace FriedShrimpLevel
