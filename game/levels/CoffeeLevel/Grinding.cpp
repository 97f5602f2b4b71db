/*
 * Runs the grinding of the beans. A press on the button raises its click event, and the step's
 * click handler either calls it wrong or starts a coroutine that drives the sound, the fades and
 * the progress bar together. The coroutine waits for the machine's shaking to end and then exits
 * the step.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/levels/CoffeeLevel/Filling.h"

namespace Tovari::Cooking::Coffee {

// An item that is only pressed.
class BlenderButton : public Item {
 public:
  void OnStartDrag() override {
    if (!_canInteract) return;
    // Comes before the event, whose handlers may lock the button; OnDrop lowers the order again
    // even then.
    RaiseOrder();
    _onClickEvent.Raise();
  }
  void OnDrag(Vec3) override {}
  void OnDrop() override {
    LowerOrder();  // also where its own press has locked it
    if (!_canInteract) return;
    KillTweens(Object());
    ScaleTo(1);
  }
  void OnEnabled() override {}

 private:
  Event<> _onClickEvent;

  BOOST_DESCRIBE_CLASS(BlenderButton, (Item), (), (), (_onClickEvent))
};
CONTENT_TYPE(BlenderButton);

// With the lid on, the button grinds the beans.
class Step4 : public Step {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    _srPowder->SetAlpha(0);
  }

  void OnExit() override {
    Step::OnExit();
    OnSubStepCompleted();
    for (const auto& item : _items) item->SetInteractable(false);
    Move(*_tfBlenderMachine, _tfBlenderUpPos->Position(), 0.5f);
  }

  void OnBlenderButtonClick() {
    // _isAnimating is not cleared after grinding, so the step grinds once and a later press counts
    // as wrong too.
    if (!_blenderLid->IsClosed() || _isAnimating) return HeartHandler::Instance().Wrong();
    OnProgress();
    Sound(ESound::SFX_BtnClick);
    Run(DoGrindCoffee());
  }

  // The vibration loop is stopped here and not in the coroutine, so it also ends if the step is
  // disabled midway.
  void OnDisabled() override { VibrationManager::Instance().StopVibrate(); }

 private:
  // Must match the three seconds in Rattle: the coroutine waits for the shaking, while the bar and
  // the fades take this value.
  static constexpr float kSeconds = 3;

  void OnProgress() {
    _progressLevel->SetActiveProgress(0, true);
    _progressLevel->SetDoFillAmount(0, 1, kSeconds);
  }

  Task DoGrindCoffee() {
    _isAnimating = true;
    BlockRaycast(true);
    VibrationManager::Instance().VibrateLoop(100, 100);
    _btnOn->SetActive(true);
    _blenderLid->SetInteractable(false);
    LoopSounds::Of(Object()).Play(ESound::SFX_Blender);
    Fade(*_srPowder, 1, kSeconds);
    _coffeeTop2->SetAlpha(0);
    _coffeeTop2->Object().SetActive(true);
    CrossFade(*this, *_coffeeTop3, *_coffeeTop2, kSeconds);
    co_await Rattle(*_tfBlenderMachine);

    LoopSounds::Of(Object()).Stop(ESound::SFX_Blender);
    Sound(ESound::SFX_CupCake_Ting);
    _progressLevel->SetActiveProgress(0, false);
    // Exits before input is let through again, so the items are already locked when touches
    // return.
    OnExit();
    BlockRaycast(false);
    _btnOn->SetActive(false);
  }

  Ref<BlenderLid> _blenderLid;
  Ref<SceneObject> _tfBlenderMachine;
  Ref<SceneObject> _tfBlenderUpPos;
  Ref<SceneObject> _btnOn;
  Ref<Picture> _srPowder;
  Ref<Picture> _coffeeTop2;  // ground
  Ref<Picture> _coffeeTop3;  // whole beans
  Ref<ProgressLevel> _progressLevel;
  bool _isAnimating = false;

  BOOST_DESCRIBE_CLASS(Step4, (Step), (OnBlenderButtonClick), (),
                       (_blenderLid, _tfBlenderMachine, _tfBlenderUpPos, _btnOn, _srPowder, _coffeeTop2,
                        _coffeeTop3, _progressLevel, _isAnimating))
};
CONTENT_TYPE(Step4);

}  // namespace Tovari::Cooking::Coffee
