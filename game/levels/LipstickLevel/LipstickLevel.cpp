// The level, and the steps in which the new lipstick is made.
#include "engine/canvas/Widgets.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/levels/LipstickLevel/LipstickStep.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/Timer.h"

namespace Tovari::LipstickLevel {

CONTENT_TYPE(LipstickStep);

class LipstickLevelStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  // Stops the sounds by name, one after the other. What isn't in this list plays on, so a new
  // sound that can outlast its step has to be added here.
  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound :
         {Lipstick_Brush_Clean, Lipstick_Close_Fridge_Door, Lipstick_Count_Down, Lipstick_Fridge_Done,
          Lipstick_Melting_Machine, Lipstick_Open_Lid, Lipstick_PickUp, Lipstick_Pour_In,
          Lipstick_Press_Button_Machine, Lipstick_PutDown, Lipstick_Scrape_Lipstick, Lipstick_Soap_Drop,
          Lipstick_Tweezers, Lipstick_Wax_in_Cup, Lipstick_Wipe})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(LipstickLevelStepController, (DishLevel), (), (), ())
};
CONTENT_TYPE(LipstickLevelStepController);

// The player drags the spoon to the cup. The drop starts the cup's animation, and the end of that
// animation, heard through animationEvent, puts the spoon back and ends the step.
class WaxToCup : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    spoon->SetCanDrag(false);
    spoon->SetInitPosition();
    // Lifting the spoon only plays the sound: here the hint stays until the wax is in the cup,
    // while the later drags dismiss it when they begin.
    spoon->SetCallbackWithAction({this, [this] { PlayPickSound(); }}, {},
                                 {this, [this] { spoon->ResetPosition(); }});
    spoon->SetCallbackDone({this, &WaxToCup::PutWaxIn});
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    // Hooked up at the start and not in InitStep, because OnEndOf first clears the relay: of two
    // steps that share one, the later to hook up would silence the other.
    OnEndOf(*animationEvent, {this, &WaxToCup::PutSpoonBack});
    LipstickStep::StartStep();
    GOSpoon().SetActive(true);
    spoon->SetCanDrag(true);
  }

 private:
  SceneObject& GOSpoon() const { return *spoon; }

  void PutWaxIn() {
    PlayAndVibrate(ESound::Lipstick_Wax_in_Cup);
    tutorialEventHandler->EndTutorial();
    spoon->SetCanDrag(false);
    spoon->RemoveAllEvent();
    GOSpoon().SetActive(false);
    waxGlassCup->StartAnimation(CookWaxState::PutWaxToCup);
  }

  // The spoon is still hidden by PutWaxIn. Its scale and place are put right first, with a glide
  // of length 0, and it is shown after that.
  void PutSpoonBack() {
    spoon->BackToOriginScale();
    spoon->ResetPosition(0.0f);
    GOSpoon().SetActive(true);
    EndStep();
  }

  Ref<WaxGlassCup> waxGlassCup;
  Ref<Spoon> spoon;
  Ref<QoxCommon::AnimationEvent> animationEvent;

  BOOST_DESCRIBE_CLASS(WaxToCup, (LipstickStep), (), (), (waxGlassCup, spoon, animationEvent))
};
CONTENT_TYPE(WaxToCup);

class ClickToCookLipstick : public LipstickStep {
 public:
  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    Switch(false);
    OnEndOf(*animationEvent, {this, [this] {
                                Switch(false);
                                EndStep();
                              }});
    btnCook->OnClick.Add(this, &ClickToCookLipstick::ClickToCook);
    LipstickStep::StartStep();
  }

 private:
  // The handler takes itself off the button, so a second tap during the cooking can't start the
  // sounds and the animation again. The end of the animation switches the stove off and ends the
  // step.
  void ClickToCook() {
    tutorialEventHandler->EndTutorial();
    PlayAndVibrate(ESound::Lipstick_Press_Button_Machine);
    Play(ESound::Lipstick_Melting_Machine);
    waxGlassCup->StartAnimation(CookWaxState::Cooking);
    Switch(true);
    btnCook->OnClick.Remove(this, &ClickToCookLipstick::ClickToCook);
  }

  // The off button shows exactly when the three lit parts are hidden, so StartStep gets a known
  // picture whatever was shown before.
  void Switch(bool isOn) {
    goButtonOff->SetActive(!isOn);
    for (const auto& part : {goButtonOn, goLightOn, goStoveCook}) part->SetActive(isOn);
  }

  Ref<WaxGlassCup> waxGlassCup;
  Ref<QoxCommon::AnimationEvent> animationEvent;
  Ref<Button> btnCook;
  Ref<SceneObject> goButtonOff;
  Ref<SceneObject> goButtonOn;
  Ref<SceneObject> goLightOn;
  Ref<SceneObject> goStoveCook;

  BOOST_DESCRIBE_CLASS(ClickToCookLipstick, (LipstickStep), (), (),
                       (waxGlassCup, animationEvent, btnCook, goButtonOff, goButtonOn, goLightOn,
                        goStoveCook))
};
CONTENT_TYPE(ClickToCookLipstick);

class PourLipstickToPattern : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    InteractCollider().SetEnabled(false);
    pattern->PourCollider().SetEnabled(false);
    waxGlassCup->SetCallbackWithAction({this, [this] { OnPicked(); }}, {},
                                       {this, [this] {
                                          tutorialEventHandler->StartCounting();
                                          waxGlassCup->ResetPosition();
                                        }});
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    pattern->PourCollider().SetEnabled(true);
    waxGlassCup->SetCallbackDone({this, &PourLipstickToPattern::Pour});
    OnEndOf(PatternAnimationEvent(), {this, &PourLipstickToPattern::OnPoured});
    LipstickStep::StartStep();
    // Home is where the cup stands now. It's noted before the collider goes on, so the cup can't
    // be dragged while it has no place to return to.
    waxGlassCup->SetInitPosition();
    InteractCollider().SetEnabled(true);
  }

 private:
  Collider& InteractCollider() const { return waxGlassCup->SelfCollider2D(); }
  SceneObject& GOGlass() const { return *waxGlassCup; }
  QoxCommon::AnimationEvent& PatternAnimationEvent() const {
    return *pattern->Object().Get<QoxCommon::AnimationEvent>();
  }

  // The dragged cup vanishes and StartAnimation shows the mould's own glass in its stead. OnPoured
  // hides that glass when the animation has ended.
  void Pour() {
    Play(ESound::Lipstick_Pour_In);
    waxGlassCup->RemoveAllEvent();
    GOGlass().SetActive(false);
    pattern->StartAnimation();
  }

  void OnPoured() {
    pattern->GOGlass().SetActive(false);
    pattern->PourCollider().SetEnabled(false);
    EndStep();
  }

  Ref<WaxGlassCup> waxGlassCup;
  Ref<Pattern> pattern;

  BOOST_DESCRIBE_CLASS(PourLipstickToPattern, (LipstickStep), (), (), (waxGlassCup, pattern))
};
CONTENT_TYPE(PourLipstickToPattern);

// The mould can be taken in this step alone: before it, it has no home to go back to.
class PutPatternToRefrigerator : public LipstickStep {
 public:
  // The mould is locked twice, by its drag and by its collider, and StartStep undoes both. The
  // fridge is opened already here, ahead of the mould's move.
  void InitStep() override {
    LipstickStep::InitStep();
    pattern->SetCallbackWithAction({this, [this] { OnPicked(); }}, {},
                                   {this, [this] {
                                      tutorialEventHandler->StartCounting();
                                      // IsDone turns true once the mould has raised onDone. From
                                      // then on PutIn moves it into the fridge, and a glide back
                                      // home would pull against that.
                                      if (!pattern->IsDone()) pattern->ResetPosition();
                                    }});
    pattern->SetActiveDrag(false);
    pattern->DetectCollider2D()->SetEnabled(false);
    refrigerator->SetOpen(true);
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    pattern->SetInitPosition();
    pattern->SetCallbackDone({this, &PutPatternToRefrigerator::PutIn});
    pattern->DetectCollider2D()->SetEnabled(true);
    pattern->SetActiveDrag(true);
    LipstickStep::StartStep();
  }

 private:
  void PutIn() {
    Play(ESound::drop_cat);
    pattern->RemoveAllEvent();
    pattern->SetActiveDrag(false);
    // The first result is taken as the target, so the list mustn't be empty when PutIn runs.
    GlideHome::To(*pattern, pattern->Results().front()->Position());
    pattern->DetectCollider2D()->SetEnabled(false);
    refrigerator->collider->SetEnabled(false);
    After(1, [this] { EndStep(); });
  }

  Ref<Refrigerator> refrigerator;
  Ref<Pattern> pattern;

  BOOST_DESCRIBE_CLASS(PutPatternToRefrigerator, (LipstickStep), (), (), (refrigerator, pattern))
};
CONTENT_TYPE(PutPatternToRefrigerator);

class WaitingLipstickSet : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    pattern->DetectCollider2D()->SetEnabled(false);
  }

  void StartStep() override {
    LipstickStep::StartStep();
    Run(Chill());
  }

 private:
  static float LengthOf(ESound sound) { return AudioManager::Instance().GetSoundAudioClip(sound).Length(); }

  // Runs without the player: door shut, countdown, finishing sound, door open. Each co_await holds
  // back the rest. With _waitingTime at 5 the whole takes 6 seconds plus the lengths of the door
  // sound and the finishing sound.
  Task Chill() {
    refrigerator->SetOpen(false);
    Play(ESound::Lipstick_Close_Fridge_Door);
    co_await Seconds(LengthOf(ESound::Lipstick_Close_Fridge_Door));

    refrigerator->goLightOn->SetActive(true);
    LoopSounds::Of(Object()).Play(ESound::Lipstick_Count_Down, 0.5f);
    // Timer and clock hand get the same _waitingTime, so the hand has made one full turn when the
    // wait ends: 360 degrees in 5 seconds is 72 a second, kept even by the linear ease.
    _waitTimer.SetCooldownTime(_waitingTime);
    refrigerator->goClock->SetActive(true);
    TurnBy(*refrigerator->goLong, -360, _waitingTime).Ease(EEase::Linear);
    co_await Until([this] { return _waitTimer.CheckTimer(); });

    refrigerator->goLightOn->SetActive(false);
    LoopSounds::Of(Object()).Stop(ESound::Lipstick_Count_Down);
    PlayAndVibrate(ESound::Lipstick_Fridge_Done);
    refrigerator->goClock->SetActive(false);
    co_await Seconds(LengthOf(ESound::Lipstick_Fridge_Done));

    refrigerator->SetOpen(true);
    co_await Seconds(1);
    EndStep();
  }

  Ref<Refrigerator> refrigerator;
  Ref<Pattern> pattern;
  float _waitingTime = 5;
  Timer _waitTimer;

  BOOST_DESCRIBE_CLASS(WaitingLipstickSet, (LipstickStep), (), (), (refrigerator, pattern, _waitingTime))
};
CONTENT_TYPE(WaitingLipstickSet);

class PutLipstickToCase : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    lipstickDone->SetCallbackWithAction({this, &PutLipstickToCase::OnBeginDrag}, {},
                                        {this, &PutLipstickToCase::OnEndDrag});
    lipstickDone->SetCallbackDone({this, &PutLipstickToCase::PutIn});
    LipstickCollider().SetEnabled(false);
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    LipstickCollider().SetEnabled(true);
    lipstickDone->SetInitPosition();
    LipstickStep::StartStep();
  }

 private:
  Collider& LipstickCollider() const { return lipstickDone->SelfCollider2D(); }

  // The lipstick's model comes into view as the drag begins, so the mould is emptied with it: it
  // looks as if the lipstick were pulled out. OnEndDrag fills the mould again.
  void OnBeginDrag() {
    OnPicked();
    pattern->SetEmptyPattern(true);
  }

  void OnEndDrag() {
    tutorialEventHandler->StartCounting();
    pattern->SetEmptyPattern(false);
    lipstickDone->ResetPosition();
  }

  void PutIn() {
    PlayAndVibrate(ESound::drop_cat);
    lipstickDone->RemoveAllEvent();
    LipstickCollider().SetEnabled(false);
    lipstickDone->ResetPosition();
    lipstickDone->GoModel().SetActive(false);
    // Emptied once more, because OnEndDrag may already have filled the mould by the time the drop
    // is handled.
    pattern->SetEmptyPattern(true);
    goLipstickInCase->SetActive(true);
    EndStep();
  }

  Ref<Pattern> pattern;
  Ref<LipstickDone> lipstickDone;
  Ref<SceneObject> goLipstickInCase;

  BOOST_DESCRIBE_CLASS(PutLipstickToCase, (LipstickStep), (), (), (pattern, lipstickDone, goLipstickInCase))
};
CONTENT_TYPE(PutLipstickToCase);

class RemoveLipstickCap : public LipstickStep {
 public:
  void InitStep() override {
    LipstickStep::InitStep();
    LidCollider().SetEnabled(false);
    // Letting go only starts the count for the hint. Unlike the other drags it asks for no
    // ResetPosition, and Lid measures each pull from where the cap is when the pull begins.
    lid->SetCallbackWithAction({this, &RemoveLipstickCap::OnBeginDrag}, {},
                               {this, [this] { tutorialEventHandler->StartCounting(); }});
    lid->SetCallbackDone({this, &RemoveLipstickCap::TakeOff});
  }

  void StartStep() override {
    tutorialEventHandler->PlayTutorial();
    LidCollider().SetEnabled(true);
    LipstickStep::StartStep();
  }

 private:
  Collider& LidCollider() const { return lid->SelfCollider2D(); }
  SceneObject& GOLid() const { return *lid; }

  void OnBeginDrag() {
    VibrationManager::Instance().Vibrate(150);
    DismissHint();
    // The exchange gives back the old value: false at the first pull, so the sound plays, and true
    // at each later one, so it doesn't.
    if (!std::exchange(_isFirstTime, true)) Play(ESound::Lipstick_Open_Lid);
  }

  void TakeOff() {
    lid->RemoveAllEvent();
    LidCollider().SetEnabled(false);
    GOLid().SetActive(false);
    EndStep();
  }

  // The level is won here, after the base has put the hint away. Lid::OnDrag has called
  // BeginEnding before that, when the cap was pulled far enough.
  void Finish() override {
    LipstickStep::Finish();
    LevelManager::Instance().WinLevel(2);
  }

  Ref<Lid> lid;
  bool _isFirstTime = false;  // set by the first pull

  BOOST_DESCRIBE_CLASS(RemoveLipstickCap, (LipstickStep), (), (), (lid))
};
CONTENT_TYPE(RemoveLipstickCap);

}  // namespace Tovari::LipstickLevel
