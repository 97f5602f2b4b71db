/*
 * Lets the player cut a stem, uncover leaves and assemble a doll in three stages that slide past.
 * Stem and Scissors report through events, and MakingLeafDollController turns such events into
 * movement. Its first stage gives way once both the cut and the scratching are reported, and each
 * later stage is called in by a public method. The slides and the final dance are coroutines that
 * raise their event after the movement, so whatever listens can count on the stage being in place.
 * The small components for blades and parts just animate their own object.
 */
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/sorting/ItemDraggable.h"
#include "game/kits/sorting/LeafDrop.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::MakingLeafDoll {

// The first touch of the scissors cuts it off.
class Stem : public Component {
 public:
  Event<> DoneCutStem;

  void OnTriggerEnter(Collider& other) override {
    // The tag is tested first, so a touch by something else does not use up the flag. After the
    // first touch by the scissors the flag stays set, and further touches do nothing.
    if (other.Object().Tag() != "LeafDoll/Scissors" || std::exchange(_isPlaySoundCut, true)) return;
    AudioManager::Instance().PlaySound(ESound::Scissors);
    VibrationManager::Instance().Vibrate(50);
    _lineTutorial->Object().SetActive(false);
    MoveY(*this, Position().y + 0.5f, 0.1f).OnComplete({this, &Stem::TellCut});
  }

 private:
  void TellCut() {
    // Goes first so that the controller has noted the cut before listeners of CountAction run.
    DoneCutStem.Raise();
    StepConditionDetector::CountAction.Raise();
  }

  Ref<Visual> _lineTutorial;
  bool _isPlaySoundCut = false;

  BOOST_DESCRIBE_CLASS(Stem, (Component), (DoneCutStem), (), (_lineTutorial))
};
CONTENT_TYPE(Stem);

// One blade, which opens and shuts while the scissors are held.
class ScissorsAnimation : public Component {
 public:
  void RotateObjectLoop() {
    // Without this, taking the scissors again would leave an earlier endless loop running beside
    // the new one.
    _rotationTween.Kill();
    Object().SetAngles({0, 0, _obj1 ? 55.0f : 50.0f});
    // One blade swings between 55 and 90 degrees, the other between 50 and 30, each taking 0.15
    // seconds per direction. The loop has no end of its own and runs until OnEndDrag kills it,
    // which leaves the blade at the angle it has reached.
    _rotationTween = TurnTo(*this, {0, 0, _obj1 ? 90.0f : 30.0f}, 0.15f)
                         .Ease(EEase::Linear)
                         .Loops(-1, ELoop::BackAndForth);
  }
  void OnEndDrag() { _rotationTween.Kill(); }

 private:
  bool _obj1 = false;  // the blade that opens to the left
  Tween _rotationTween;

  BOOST_DESCRIBE_CLASS(ScissorsAnimation, (Component), (RotateObjectLoop, OnEndDrag), (), (_obj1))
};
CONTENT_TYPE(ScissorsAnimation);

// The step of the scissors. They stay where they are dropped, or snap to a point if they have one in reach.
class Scissors : public Vessar::ConditionStep {
 public:
  Event<> OnDone;

  // Added on waking and not at the start of the step, so drops are handled from then on.
  void OnWake() override { draggable->OnEndDrag.Add(this, &Scissors::OnEndDrag); }

 private:
  void OnEndDrag() {
    // A snap still under way must not pull at scissors that have just been dropped somewhere else.
    tween.Kill();
    Ref<SceneObject> point = Placement::FirstInReach(correctPoints, *draggable, distance);
    if (!point) return;
    tween = Placement::Take(*draggable, *point);
    OnDone.Raise();
    image->SetOrder(_targetSortingOrder);
    // Once snapped to a point, the scissors are no longer to be dragged. A drop out of reach
    // returns above and leaves them usable.
    draggable->Disable();
  }

  Ref<Picture> image = ".";
  int _targetSortingOrder = 4;
  float distance = 0;
  Placement::Points correctPoints;
  Ref<LevelMedicineSort::ItemDraggable> draggable = ".";
  Tween tween;

  BOOST_DESCRIBE_CLASS(Scissors, (Vessar::ConditionStep), (OnDone), (),
                       (image, _targetSortingOrder, distance, correctPoints, draggable))
};
CONTENT_TYPE(Scissors);

// A leaf or a berry twig that belongs on the doll.
class LeafDollItem : public LeafDrop {
  BOOST_DESCRIBE_CLASS(LeafDollItem, (LeafDrop), (), (), ())
};
CONTENT_TYPE(LeafDollItem);

// A part lies small and askew until it is first taken.
class ScaleItemSort : public Component {
 public:
  void OnBeginDrag() {
    // Both tweens aim at fixed values, so taking the part again just repeats them towards the size
    // and angle it already has.
    Scale(*this, 1, 0.3f);
    Turn(*this, 0, 0.3f);
  }

  BOOST_DESCRIBE_CLASS(ScaleItemSort, (Component), (OnBeginDrag), (), ())
};
CONTENT_TYPE(ScaleItemSort);

// Slides the three stages in and out, and lets the doll dance. The steps' events call it.
class MakingLeafDollController : public Component {
 public:
  Event<> OnMoveDoneStep;  // the first stage has arrived, or the third
  Event<> OnDoneMoveStep2;

  void StartStep1() {
    MoveX(*_step1, 0, 1).Local().OnComplete({this, [this] { OnMoveDoneStep.Raise(); }});
  }
  void OnDoneScratchStep1() { _isDoneScratchStep1 = true; }
  // The cut and the scratching may be finished in either order, so both have to be followed by
  // this call. The first call finds one flag missing and does nothing. The flags stay set, so
  // there should be no call after the one that starts the slide.
  void CheckDoneStep1() {
    if (_isDoneStem && _isDoneScratchStep1) Run(SlideToStep2());
  }
  void OnDoneScratchStep2(bool isTop) {
    // The list must hold at least two leaves, or at() throws. The upper one moves up and the lower
    // one down, so they part.
    SceneObject& leaf = *_listLeaf.at(isTop ? 0 : 1);
    MoveY(leaf, leaf.Position().y + (isTop ? 0.3f : -0.3f), 0.1f).Local();
  }
  void OnEndStep2() { Run(SlideToStep3()); }
  void DoneLevel() { Run(Dance()); }

  void OnWake() override {
    _stem->DoneCutStem.Add(this, &MakingLeafDollController::OnDoneCutStem);
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(7, false);
    // The cutting sound must not carry on when the level's rest state changes.
    LevelRest::OnChange.Add(this, [] { AudioManager::Instance().StopSound(ESound::Scissors); });
  }

 private:
  void OnDoneCutStem() { _isDoneStem = true; }

  Task SlideToStep2() {
    // Each co_await holds back the next line until the tween is over, so the first stage is gone
    // before the second appears. The change takes two seconds in all.
    co_await MoveX(*_step1, 10, 1).Local().Ease(EEase::InBack);
    co_await MoveX(*_step2, 0, 1).Local();
    VibrationManager::Instance().Vibrate(50);
    OnDoneMoveStep2.Raise();
  }

  Task SlideToStep3() {
    VibrationManager::Instance().Vibrate(50);
    co_await MoveX(*_step2, 10, 1).Local();
    // This stage comes in vertically and stops at 0.5, not at 0 like the other two.
    co_await MoveY(*_step3, 0.5f, 1).Local();
    OnMoveDoneStep.Raise();
  }

  Task Dance() {
    constexpr float kSeconds = 3.5f;
    VibrationManager::Instance().Vibrate(50);
    _danceSound->Play();
    _fxBlink->Play();
    _fxGlow->Play();
    _step3->SetActive(false);
    _animationChar->SetActive(true);
    // Does not hold up the coroutine. The same constant goes into the wait below, so the music
    // stops when the winning delay is up.
    LevelManager::Instance().WinLevel(kSeconds);
    co_await Seconds(kSeconds);
    _danceSound->Stop();
  }

  Ref<Stem> _stem;
  Ref<Effect> _fxBlink;
  Ref<Effect> _fxGlow;
  Ref<SceneObject> _animationChar;
  Ref<SceneObject> _step1;
  Ref<SceneObject> _step2;
  Ref<SceneObject> _step3;
  Ref<PlaySound> _danceSound;
  std::vector<Ref<SceneObject>> _listLeaf;  // the upper one, then the lower
  bool _isDoneStem = false;
  bool _isDoneScratchStep1 = false;

  BOOST_DESCRIBE_CLASS(MakingLeafDollController, (Component),
                       (OnMoveDoneStep, OnDoneMoveStep2, StartStep1, OnDoneScratchStep1, CheckDoneStep1,
                        OnDoneScratchStep2, OnEndStep2, DoneLevel),
                       (),
                       (_stem, _fxBlink, _fxGlow, _animationChar, _step1, _step2, _step3, _danceSound,
                        _listLeaf))
};
CONTENT_TYPE(MakingLeafDollController);

}  // namespace Tovari::MakingLeafDoll
