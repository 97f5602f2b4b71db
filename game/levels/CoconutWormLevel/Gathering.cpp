/*
 * Takes the player through cutting the bamboo, carrying worms to the tray with tongs and threading
 * them on skewers. In each step InitStep wires callbacks to the props, StartStep shows the hint
 * and leads to the drag being unlocked, and the callbacks then carry the step on until EndStep is
 * called. A prop that is let go without success is sent back to its place. The flags and counts
 * that decide when a step is over live in the step, not in the props.
 */
#include "engine/motion/Clip.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/TutorialShapes.h"
#include "game/levels/CoconutWormLevel/CoconutWormLevel.h"
#include "game/levels/CoconutWormLevel/Props.h"

namespace Cooking::CoconutWormLevel {

// The knife is laid on the bamboo, and cuts for as long as the player holds it down.
class BambooCutting : public WormStep {
 public:
  SceneObject& GOKnife() const { return knife->Object(); }
  Tovari::QoxCommon::AnimationEvent& BambooAnimationEvent() const {
    return *bambooAnimator->Object().Get<Tovari::QoxCommon::AnimationEvent>();
  }

  void InitStep() override {
    InitHold();
    GOKnife().SetActive(false);
    knife->SetCanDrag(false);
    knife->SetCallbackDone({this, &BambooCutting::OnKnifePlaced});
    knife->SetCallbackWithAction({}, {}, {this, [this] { knife->ResetPosition(); }});
    BambooAnimationEvent().OnEndEvent.Add(this, &BambooCutting::OnCutFinished);
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    GOKnife().SetActive(true);
    // The drag opens only once StartPosition reports back, and after SetInitPosition, so the knife
    // can't be caught on its way in.
    knife->StartPosition({this, [this] {
                            knife->SetInitPosition();
                            knife->SetCanDrag(true);
                          }});
  }

  void OnFrame() override {
    if (_isFrying) PlaySound();
  }

 protected:
  void Finish() override {
    StepBase::Finish();
    TryNextHint();
    _buttonObject->SetInteractable(false);
  }

 private:
  void InitHold() {
    _buttonObject->SetInteractable(false);
    _buttonObject->OnButtonPressed.Add(this, &BambooCutting::OnFryButtonPressed);
    _buttonObject->OnButtonReleased.Add(this, &BambooCutting::OnFryButtonReleased);
    // At speed 0 the clip stands still, so the cut advances only while the button is held and goes
    // on from where it stopped at the next press.
    bambooAnimator->SetSpeed(0);
  }

  // Hands over from dragging to holding: the knife prop is locked and hidden, and the button and
  // the animator take its place. The clip still waits at speed 0 for the first press.
  void OnKnifePlaced() {
    _buttonObject->SetInteractable(true);
    bambooAnimator->SetBool("IsCutting", true);
    knife->SetCanDrag(false);
    knife->RemoveAllEvent();
    GOKnife().SetActive(false);
    knife->EndPosition();
  }

  void OnFryButtonPressed() {
    // Once the cut is done a press no longer counts, so OnFrame can't start the sound again in the
    // half second before EndStep.
    _isFrying = !_isDone;
    bambooAnimator->SetSpeed(1);
  }

  void OnFryButtonReleased() {
    bambooAnimator->SetSpeed(0);
    Rest();
  }

  void PlaySound() {
    // OnFrame calls this on each frame of a hold. The exchange returns false on the first one,
    // which starts the sound and the vibration, and true after that until Rest clears the flag for
    // the next hold.
    if (std::exchange(_isPlaySound, true)) return;
    Play(ESound::SFX_Bamboo_Cutting);
    VibrationManager::Instance().VibrateLoop(50, 100);
  }

  void Rest() {
    _isFrying = _isPlaySound = false;
    Stop(ESound::SFX_Bamboo_Cutting);
    VibrationManager::Instance().StopVibrate();
  }

  // Comes from the animation event on the bamboo, so the time spent holding decides when, over
  // however many presses. Rest is needed here because the player may still have the button down.
  void OnCutFinished() {
    _isDone = true;
    Rest();
    _buttonObject->SetInteractable(false);
    AfterReal(0.5f, [this] { EndStep(); });
  }

  Ref<Knife> knife;
  Ref<ClipPlayer> bambooAnimator;
  Ref<ButtonObject> _buttonObject;
  bool _isFrying = false;  // the button is held
  bool _isDone = false;
  bool _isPlaySound = false;  // for this hold

  BOOST_DESCRIBE_CLASS(BambooCutting, (WormStep), (), (), (knife, bambooAnimator, _buttonObject))
};
CONTENT_TYPE(BambooCutting);

// The tongs carry the worms into the tray, one at a time.
class PickupWorm : public WormStep {
 public:
  SceneObject& GOFoodTong() const { return foodTong->Object(); }

  void InitStep() override {
    GOFoodTong().SetActive(false);
    foodTong->InitPosition();
    foodTong->SetCanDrag(false);
    foodTong->SetCallbackWithAction({this, [this] { HideTutorial(); }}, {}, {this, &PickupWorm::OnRelease});
    foodTong->SetInteract({this, &PickupWorm::OnPicked}, {this, &PickupWorm::OnDropped});
    // Only sets the two flags. OnRelease reads isInteractionDone and does the rest.
    foodTong->SetCallbackDone({this, [this] { isInteractionDone = foodTong->IsDone = true; }});
    foodTong->SetModelFootTong(false);
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    GOFoodTong().SetActive(true);
    foodTong->StartPosition({this, [this] {
                               foodTong->SetInitPosition();
                               foodTong->SetCanDrag(true);
                             }});
  }

 protected:
  void Finish() override {
    HideTutorial();
    TryNextHint();
    StepBase::Finish();
  }

 private:
  void OnPicked() {
    Play(ESound::SFX_Pick_Fruit);
    Buzz();
    // Hides the parent of what the tongs found, not just the thing itself. There must be at least
    // one result, as front() of an empty list is undefined.
    foodTong->Results().front()->Object().Parent()->SetActive(false);
    foodTong->SetModelFootTong(true);
  }

  void OnDropped() {
    Buzz();
    wormController->SetActiveSingleWorm();
    foodTong->SetModelFootTong(false);
  }

  // Without a delivery the tongs go back and the count towards the hint starts again. With one
  // they are locked and lose their events, and EndStep waits for the half-second fade.
  void OnRelease() {
    if (!isInteractionDone) {
      foodTong->ResetPosition();
      return tutorialEventHandler->StartCounting();
    }
    foodTong->SetCanDrag(false);
    foodTong->RemoveAllEvent();
    DragObjectHelper::FadeAway(*foodTong, 0.5f, {this, &Step::EndStep});
  }

  Ref<WormController> wormController;
  Ref<FoodTong> foodTong;

  BOOST_DESCRIBE_CLASS(PickupWorm, (WormStep), (), (), (wormController, foodTong))
};
CONTENT_TYPE(PickupWorm);

// Each worm is threaded as soon as it touches a skewer with room.
class SkeweringWorm : public WormStep {
 public:
  void InitStep() override {
    for (const Ref<Worm>& worm : wormController->WormList()) {
      worm->SetInitPosition();
      // The lambdas capture a copy of the Ref, not the loop's reference, so each still names its
      // own worm after the loop is over.
      worm->SetCallbackWithAction({this, [] { Play(ESound::SFX_Pickup_Worm); }}, {},
                                  {this, [worm] { worm->ResetPosition(); }});
      worm->SetCallbackDone({this, [this, worm] { Attach(*worm); }});
    }
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    wormController->SetDragAllWorm(true);
  }

 protected:
  // The last worm ends it quietly, and the next step turns the hint.
  void Finish() override {
    // Attach ends the step only when the count is complete, so this branch is for a step that is
    // finished from elsewhere with worms left over.
    if (!IsComplete()) {
      Play(ESound::SFX_Blink);
      TryNextHint();
    }
    StepBase::Finish();
  }

 private:
  bool IsComplete() const { return _currentWormCountLeft + _currentWormCountRight == totalWorm; }

  // The dragged worm is not moved onto the skewer. It is hidden, and the worm already standing at
  // the next slot of that side is shown in its place.
  void Attach(Worm& worm) {
    int& count = worm.IsLeftSide() ? _currentWormCountLeft : _currentWormCountRight;
    // A side takes four. With 3 threaded the test fails, slot 3 is shown and the count becomes 4;
    // the next worm finds 4 > 3, is scaled back and sent home.
    if (count > 3) {
      worm.ForceStopDrag();
      worm.BackToOriginScale();
      return worm.ResetPosition();
    }
    Play(ESound::SFX_Attach_Worm);
    Buzz();
    if (auto shape = worm.Results().front()->Object().Find<TutorialTemplate>()) shape->EndTutorial();
    worm.Object().SetActive(false);
    (worm.IsLeftSide() ? _listWormLeft : _listWormRight).at(count++)->SetActive(true);
    if (worm.IsLeftSide()) Trace::Write(std::to_string(count));
    if (IsComplete()) EndStep();
  }

  Ref<WormController> wormController;
  // With four to a side, 8 is the most that can be reached; a larger total would leave the step
  // without an end.
  int totalWorm = 8;
  int _currentWormCountLeft = 0;
  int _currentWormCountRight = 0;
  // Each list needs an entry for every worm its side can take, because at() throws for a missing
  // slot.
  std::vector<Ref<SceneObject>> _listWormLeft;
  std::vector<Ref<SceneObject>> _listWormRight;

  BOOST_DESCRIBE_CLASS(SkeweringWorm, (WormStep), (), (),
                       (wormController, totalWorm, _currentWormCountLeft, _listWormLeft, _listWormRight))
};
CONTENT_TYPE(SkeweringWorm);

}  // namespace Cooking::CoconutWormLevel
