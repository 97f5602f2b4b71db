// The roasted tea is tipped under a press, pressed twice and wrapped.
#include <cmath>

#include "game/kits/snapping/DragToPosition.h"
#include "game/kits/tea/TeaMaking.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/Step.h"
#include "game/shell/level/VibrationManager.h"

using Tovari::Brelmo::DragToPosition;

namespace PressedTeaLevel {

// It doesn't go home, but comes down to the table where it is let go.
class Step4Bowl : public DragToPosition {
 public:
  // Picking the bowl up in mid-air has to kill the fall first; otherwise the tween would go on
  // writing y against the finger.
  void OnColliderDown() override {
    _fall.Kill();
    DragToPosition::OnColliderDown();
  }
  void OnColliderUp() override {
    // Goes straight to DraggableItem, so whatever DragToPosition itself does on release is passed
    // over.
    DraggableItem::OnColliderUp();
    float height = Position().y - _cachedPosition.y;
    // The time grows with the square root of the height, as in a real fall: 0.2 from a height of
    // 1, 0.4 from a height of 4. Only y is moved, so the bowl lands below the point of release. At
    // or under the table height nothing happens, which also keeps a negative number out of the
    // root.
    if (!_done && height > 0)
      _fall = MoveY(*this, _cachedPosition.y, 0.2f * std::sqrt(height)).Ease(EEase::OutBounce);
  }

 private:
  Tween _fall;

  BOOST_DESCRIBE_CLASS(Step4Bowl, (DragToPosition), (), (), ())
};

class Presser : public DragToPosition {
  BOOST_DESCRIBE_CLASS(Presser, (DragToPosition), (), (), ())
};

// It is done as soon as it is near, and slides into place afterwards.
class Step5Cover : public DragToPosition {
 public:
  void SnapToPosition(Callback<> callback) override {
    // The callback runs before the slide, and the base gets an empty one so that it is not
    // reported a second time on arrival.
    callback();
    DragToPosition::SnapToPosition({});
  }

  BOOST_DESCRIBE_CLASS(Step5Cover, (DragToPosition), (), (), ())
};

CONTENT_TYPE(Step4Bowl);
CONTENT_TYPE(Presser);
CONTENT_TYPE(Step5Cover);

}  // namespace PressedTeaLevel

namespace TeaMaker {

// Pouring comes first, then two presses. The bowl is unlocked when the banners have changed
// places, OnPour empties it and offers the presser, and each OnPresserHit runs Press once. How far
// the pressing has got is kept only in the active flags of _goHalfDone and _goDone, so InitStep
// must switch both off.
class Step4 : public Step {
 public:
  void InitStep() override {
    ParkBanner(*_goPressTime);
    _bowl->SetInteractable(false);
    _presser->SetInteractable(false);
    _goHalfDone->SetActive(false);
    _goDone->SetActive(false);
  }

  void StartStep() override {
    Step::StartStep();
    SlideBanners(*_goCookTime, *_goPressTime).OnComplete({this, [this] { _bowl->SetInteractable(true); }});
  }

  void OnPour() { Run(Pour()); }
  void OnPresserHit() { Run(Press()); }

 private:
  Task Pour() {
    AudioManager::Instance().PlaySound(ESound::drop);
    // Locked for good, because the turns and fades below move the bowl themselves and a second
    // pour must not start.
    _bowl->SetInteractable(false);
    for (const Ref<GatheredLeaf>& leaf : _leafList) leaf->CrossFall();
    co_await TurnBy(*_bowl, 45, 1);
    AudioManager::Instance().PlaySound(ESound::lt_doxactra);
    // Gathers the leaves under one parent, which Press switches off to hide them all at once.
    for (const Ref<GatheredLeaf>& leaf : _leafList) leaf->Object().SetParent(_tfNewParent.OrNull());
    co_await Seconds(1);
    // Neither this turn nor the first fade is awaited. They run beside the awaited fade, which has
    // the same length, so all three are through when the bowl is switched off.
    TurnBy(*_bowl, -45, 1);
    Fade(*_srBowl2, 0, 1);
    co_await Fade(*_srBowl, 0, 1);
    _bowl->Object().SetActive(false);
    _srPresser->SetOrder(9);
    // The place that it knows is from before the banner slid in, far off the screen.
    _presser->Offer();
  }

  Task Press() {
    AudioManager::Instance().PlaySound(ESound::drop);
    // Stays locked until the jump back is over, so that one hit cannot start a second press while
    // the first still runs.
    _presser->SetInteractable(false);
    co_await Move(*_presser, _tfPressDownPos->Position(), 0.5f).Ease(EEase::InBack);
    AudioManager::Instance().PlaySound(ESound::lt_eptra);
    VibrationManager::Instance().Vibrate(150, 100);
    // Once the finished tea shows, a further press changes nothing and cannot end the step again.
    if (_goDone->IsActive()) co_return;
    // Has to be read before the flags change. First press: half is off, so isSecond is false, and
    // half goes on while done stays off. Second press: half is on, so half goes off and done goes
    // on.
    bool isSecond = _goHalfDone->IsActive();
    _tfNewParent->SetActive(false);
    _goHalfDone->SetActive(!isSecond);
    _goDone->SetActive(isSecond);
    co_await Jump(*_presser, _tfBasePos->Position(), 0.3f, 1, 1).Delay(1);
    // Decided only after the presser is back at its base, so the step does not end with it still
    // over the tea.
    isSecond ? EndStep() : _presser->SetInteractable(true);
  }

  Ref<SceneObject> _goCookTime;
  Ref<SceneObject> _goPressTime;
  Ref<PressedTeaLevel::Step4Bowl> _bowl;
  Ref<PressedTeaLevel::Presser> _presser;
  std::vector<Ref<GatheredLeaf>> _leafList;
  Ref<SceneObject> _tfNewParent;
  Ref<SceneObject> _tfPressDownPos;
  Ref<SceneObject> _tfBasePos;
  Ref<SceneObject> _goHalfDone;
  Ref<SceneObject> _goDone;
  Ref<Picture> _srPresser;
  Ref<Picture> _srBowl;
  Ref<Picture> _srBowl2;

  BOOST_DESCRIBE_CLASS(Step4, (Step), (OnPour, OnPresserHit), (),
                       (_goCookTime, _goPressTime, _bowl, _presser, _leafList, _tfNewParent, _tfPressDownPos,
                        _tfBasePos, _goHalfDone, _goDone, _srPresser, _srBowl, _srBowl2))
};

// The level is won here; the last step plays while the popup waits.
class Step5 : public Step {
 public:
  void InitStep() override {
    _goWrapTime->SetActive(false);
    _goWrapped->SetActive(false);
    Park(*_cover, *_tfHidePos);
  }

  void StartStep() override {
    Step::StartStep();
    CameraController::Instance().SetSize(5, false);
    _goPressTime->SetActive(false);
    _goWrapTime->SetActive(true);
    // The fallback is taken on arrival; read any earlier, it would be a point on the way in from
    // _tfHidePos.
    auto settle = [this] { _cover->SetNewFallbackPosition(_cover->Position()); };
    BringIn(*_cover, *_tfShowPos).OnComplete({this, settle});
  }

  void OnCondition() {
    AudioManager::Instance().PlaySound(ESound::drop);
    AudioManager::Instance().PlaySound(ESound::lt_donghop);
    VibrationManager::Instance().Vibrate(150, 100);
    _cover->Object().SetActive(false);
    _goWrapped->SetActive(true);
    LevelManager::Instance().WinLevel(6);
    // The wrapped tea stays in view for 1.5 seconds before the next step replaces it.
    After(1.5f, [this] { EndStep(); });
  }

 private:
  Ref<SceneObject> _goPressTime;
  Ref<SceneObject> _goWrapTime;
  Ref<SceneObject> _goWrapped;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<PressedTeaLevel::Step5Cover> _cover;

  BOOST_DESCRIBE_CLASS(Step5, (Step), (OnCondition), (),
                       (_goPressTime, _goWrapTime, _goWrapped, _tfShowPos, _tfHidePos, _cover))
};

// Two captions over the result.
class Step6 : public Step {
 public:
  void InitStep() override {
    _goResult->SetActive(false);
    // The captions start invisible, as ShowCaptions fades them up to 1.
    _srText1->SetAlpha(0);
    _srText2->SetAlpha(0);
  }

  void StartStep() override {
    Step::StartStep();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    _goWrapTime->SetActive(false);
    _goResult->SetActive(true);
    Run(ShowCaptions());
  }

  // An end without the captions.
  Task IEEndGame() {
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    co_await Seconds(2);
    if (Object().IsActive()) EndStep();
  }

 private:
  Task ShowCaptions() {
    // The fades run in turn, each with a delay of 1 and a length of 1: the first caption is full
    // after 2, the second after 4.
    co_await Fade(*_srText1, 1, 1).Delay(1);
    co_await Fade(*_srText2, 1, 1).Delay(1);
    // The object may have been switched off during the waits, and then the step must not be ended
    // from here.
    if (Object().IsActive()) EndStep();
  }

  Ref<SceneObject> _goWrapTime;
  Ref<SceneObject> _goResult;
  Ref<Visual> _srText1;
  Ref<Visual> _srText2;

  BOOST_DESCRIBE_CLASS(Step6, (Step), (), (), (_goWrapTime, _goResult, _srText1, _srText2))
};

CONTENT_TYPE(Step4);
CONTENT_TYPE(Step5);
CONTENT_TYPE(Step6);

}  // namespace TeaMaker
