/*
 * Three steps cut the bamboo with a knife, pick up worms with tongs and thread them on skewers.
 * Each binds its handlers in InitStep and gives control to the player in StartStep, but they end
 * differently: the first on an animation's end event, the second on a release once the tongs are
 * done, the third on a count. The last two share the idea of a WormController, which reveals a
 * worm for each drop and later hands out the worms to drag.
 */
#include "engine/motion/Clip.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/StepBase.h"
#include "game/kits/phase/TutorialShapes.h"
#include "game/levels/WormSkewerLevel/Props.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::CoconutWormLevel {

class BambooCutting : public StepBase {
 public:
  SceneObject& GOKnife() const { return knife->Object(); }
  // The animator's object must carry an AnimationEvent, since the result is dereferenced at once.
  QoxCommon::AnimationEvent& BambooAnimationEvent() const {
    return *bambooAnimator->Object().Get<QoxCommon::AnimationEvent>();
  }

  void InitStep() override {
    Step::InitStep();
    PutAway(*knife);
    knife->onDone.Add(this, &BambooCutting::Cut);
    knife->onEndDrag.Add(this, [this] { knife->ResetPosition(); });
    // The knife only sets the cut going; the step ends here, when the animation does. The
    // vibration that Cut loops has to be stopped too, or it would run on into the next step.
    BambooAnimationEvent().OnEndEvent.Add(this, [this] {
      VibrationManager::Instance().StopVibrate();
      EndStep();
    });
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    SlideIn(*knife);
  }

 private:
  // Retire drops the knife's handlers as well, so letting go after the cut no longer sends it back
  // to its place.
  void Cut() {
    PlayIfAny(ESound::SFX_Bamboo_Cutting);
    VibrationManager::Instance().VibrateLoop(100, 100);
    tutorialEventHandler->EndTutorial();
    bambooAnimator->SetBool("IsCutting", true);
    Retire(*knife);
    GOKnife().SetActive(false);
    knife->EndPosition();
  }

  Ref<Knife> knife;
  Ref<ClipPlayer> bambooAnimator;

  BOOST_DESCRIBE_CLASS(BambooCutting, (StepBase), (), (), (knife, bambooAnimator))
};
CONTENT_TYPE(BambooCutting);

// Ends when the tongs are let go after the last worm.
class PickupWorm : public StepBase {
 public:
  SceneObject& GOFoodTong() const { return foodTong->Object(); }

  void InitStep() override {
    Step::InitStep();
    PutAway(*foodTong);
    foodTong->InitPosition();
    // Taking the tongs ends the hint, the empty callback leaves the drag itself without action,
    // and the release is judged by LetGo.
    foodTong->SetCallbackWithAction({this, &PickupWorm::EndHint}, {}, {this, &PickupWorm::LetGo});
    foodTong->SetInteract({this, &PickupWorm::PickUp}, {this, &PickupWorm::Drop});
    // Only notes that the work is done; the tongs are still held, so LetGo ends the step.
    foodTong->onDone.Add(this, [this] { isInteractionDone = foodTong->IsDone = true; });
    foodTong->SetModelFootTong(false);
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    SlideIn(*foodTong);
  }

 protected:
  void Finish() override {
    EndHint();
    StepBase::Finish();
  }

 private:
  void EndHint() {
    tutorialEventHandler->StopCounting();
    tutorialEventHandler->EndTutorial();
  }

  void PickUp() {
    PlayIfAny(ESound::SFX_Pickup_Worm);
    VibrationManager::Instance().Vibrate(150);
    // Needs at least one result from the tongs. The parent is hidden, so the whole of what was
    // touched disappears while the tongs show their other model.
    foodTong->Results().front()->Object().Parent()->SetActive(false);
    foodTong->SetModelFootTong(true);
  }

  void Drop() {
    VibrationManager::Instance().Vibrate(150);
    wormController->SetActiveSingleWorm();
    foodTong->SetModelFootTong(false);
  }

  void LetGo() {
    // Once done, the tongs fade and then end the step. Before that they go back and the count
    // towards the hint starts again.
    if (isInteractionDone) return FadeOut(*foodTong, {this, &PickupWorm::EndStep});
    foodTong->ResetPosition();
    tutorialEventHandler->StartCounting();
  }

  Ref<WormController> wormController;
  Ref<FoodTong> foodTong;

  BOOST_DESCRIBE_CLASS(PickupWorm, (StepBase), (), (), (wormController, foodTong))
};
CONTENT_TYPE(PickupWorm);

class SkeweringWorm : public StepBase {
 public:
  void InitStep() override {
    Step::InitStep();
    for (Ref<Worm> worm : wormController->WormList()) {
      worm->SetInitPosition();
      worm->onBeginDrag.Add(this, [] { PlayIfAny(ESound::SFX_Pickup_Worm); });
      worm->onEndDrag.Add(this, [worm] {
        // The search comes before the return, because it looks around the spot where the worm was
        // let go. A worm that Thread has hidden is skipped, or it could fill a second place.
        if (worm->Object().IsActive()) worm->SeekPlace();
        worm->ResetPosition();
      });
      worm->onDone.Add(this, [this, worm] { Thread(*worm); });
    }
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    StepBase::StartStep();
    wormController->SetDragAllWorm(true);
  }

 private:
  void Thread(Worm& worm) {
    PlayIfAny(ESound::SFX_Attach_Worm);
    VibrationManager::Instance().Vibrate(150);
    // The hint is looked for on the place just filled, and a place without one is fine. Results
    // must not be empty here.
    if (auto hint = worm.Results().front()->Object().Find<TutorialTemplate>()) hint->EndTutorial();
    worm.Object().SetActive(false);
    // Counts up to totalWorm, not the length of the worm list: with the default of 8, the eighth
    // worm ends the step.
    if (++_currentWormCount >= totalWorm) EndStep();
  }

  Ref<WormController> wormController;
  int totalWorm = 8;
  int _currentWormCount = 0;

  BOOST_DESCRIBE_CLASS(SkeweringWorm, (StepBase), (), (), (wormController, totalWorm))
};
CONTENT_TYPE(SkeweringWorm);

}  // namespace Tovari::CoconutWormLevel
