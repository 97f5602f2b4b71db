// A hoof is cleaned, and then mended. The tools of each phase lie ready together.
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/ObjectType.h"
#include "game/kits/phase/ScratchSteps.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/kits/phase/StepController.h"
#include "game/kits/rubbing/DotObject.h"
#include "game/kits/rubbing/SetVibration.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::HorseShoe {

using QuilMar::HandBag::PlaySoundStep;
using QuilMar::HandBag::SetVibration;
using QuilMar::HorseShoe::DotObject;

namespace {

// The tool stays visible where it lies; it just no longer answers to dragging or raises events.
// HoofPhase::Finish calls this for tools that PutAway has retired before, so it must bear being
// run twice.
void Retire(DraggableObject& tool) {
  tool.RemoveAllEvent();
  tool.SetActiveDrag(false);
}

// Retired first, so that the tool can't be grabbed again during the half second it takes to fade.
void PutAway(DraggableObject& tool) {
  Retire(tool);
  DragObjectHelper::FadeAway(tool, 0.5f);
}

// Shared by the level's StopAllSoundInLevel and by the end of the razor step in CleanHorseShoe.
void StopRubbingSounds() {
  for (ESound sound :
       {ESound::spray156_HorseShoe, ESound::step2_sound_HorseShoe, ESound::step3_sound_HorseShoe})
    AudioManager::Instance().StopSound(sound);
}

}  // namespace

// The order matters: CleanHorseShoe::OnMiniStepEnd takes everything up to Razor as its own, so
// another cleaning tool has to stand before Razor. A new value must also be added to the
// description below, which repeats the names for reflection.
enum class HorseShoeStepType { SprayNozzle, Grinder, Razor, Pliers, Sprayer, CoolSprayer, Bandage };
BOOST_DESCRIBE_ENUM(HorseShoeStepType, SprayNozzle, Grinder, Razor, Pliers, Sprayer, CoolSprayer, Bandage)

class StepType : public ObjectType<HorseShoeStepType> {
  BOOST_DESCRIBE_CLASS(StepType, (ObjectType<HorseShoeStepType>), (), (), ())
};
CONTENT_TYPE(StepType);

class HorseShoeLevel : public QoxCommon::StepController {
 public:
  void StartLevel() override {
    CameraController::Instance().SetSize(7, false);
    CameraController::Instance().SetPosition(0, 0);
    HeartHandler::Instance().ShowHeart(true);
    GameLevel::StartLevel();
  }
  void EndLevel() override {
    fxEndLevel->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(2);
    StepController::EndLevel();
  }
  // PullOut stops the step4 sound itself when the pliers start back, so that line matters for a
  // call that comes earlier. The step7 sound is the one Bandage::Work starts.
  void StopAllSoundInLevel() override {
    StopRubbingSounds();
    AudioManager::Instance().StopSound(ESound::step4_sound_HorseShoe);
    AudioManager::Instance().StopSound(ESound::step7_sound_HorseShoe);
  }

  BOOST_DESCRIBE_CLASS(HorseShoeLevel, (QoxCommon::StepController), (), (), ())
};
CONTENT_TYPE(HorseShoeLevel);

// A phase that knows its mini steps by their `StepType`.
class HoofPhase : public StepBasePhase2 {
 public:
  void InitStep() override {
    StepBasePhase2::InitStep();
    for (const auto& miniStep : stepList) SubcribeStepEvent(*miniStep);
  }

 protected:
  // The start hook may be left out, as FixHorseShoe does, but a phase has to say what happens at
  // the end of a mini step.
  virtual void OnMiniStepStart(HorseShoeStepType) {}
  virtual void OnMiniStepEnd(HorseShoeStepType type, MiniStepBase& miniStep) = 0;

 private:
  void SubcribeStepEvent(MiniStepBase& miniStep) {
    // Each mini step's object must carry a StepType, for the result is used without a test. The
    // type is read once and copied into both listeners, so changing it later has no effect on
    // them.
    const HorseShoeStepType type = miniStep.Object().Get<StepType>()->Type();
    // Locks the tools while the phase is being set up, so that none can be taken before its turn.
    miniStep.SetActiveAllDrag(false);
    miniStep.OnStartStep.Add({this, [this, type] { OnMiniStepStart(type); }});
    // The mini step is captured by reference and must live as long as this listener.
    miniStep.OnEndStep.Add({this, [this, type, &miniStep] { OnMiniStepEnd(type, miniStep); }});
  }
  // Tool 0 of each mini step is retired before the base finishes. One that was never put away
  // stays in sight but can't be dragged any more.
  void Finish() override {
    for (const auto& miniStep : stepList) Retire(miniStep->GetDraggableObject(0));
    StepBase::Finish();
  }

  BOOST_DESCRIBE_CLASS(HoofPhase, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(HoofPhase);

class CleanHorseShoe : public HoofPhase {
 public:
  void StartStep() override {
    _dot1Object->OnTriggerRazor.Add(this, &CleanHorseShoe::OnTriggerDot);
    HoofPhase::StartStep();
  }
  // Reached from the dot's razor event and again when the razor step ends. It sets fixed states
  // instead of toggling, so the second call changes nothing.
  void OnTriggerDot() {
    _dot1Object->Object().SetActive(false);
    _dot2Object->Object().SetActive(true);
  }

 private:
  // SprayNozzle passes both tests and needs nothing here. Grinder is armed and then leaves at the
  // second test, so the sound and vibration below belong to Razor.
  void OnMiniStepStart(HorseShoeStepType type) override {
    if (type == HorseShoeStepType::Grinder) ArmGrinder(true);
    if (type != HorseShoeStepType::Razor) return;
    _playSoundStep->SetSound(ESound::step3_sound_HorseShoe);
    _setVibrationStep3->SetSVibrate(true);
  }
  void OnMiniStepEnd(HorseShoeStepType type, MiniStepBase& miniStep) override {
    // Compares by enum order: SprayNozzle 0, Grinder 1 and Razor 2 go on, while Pliers, at 3,
    // leaves here.
    if (type > HorseShoeStepType::Razor) return;
    PutAway(miniStep.GetDraggableObject(0));
    if (type == HorseShoeStepType::Grinder) ArmGrinder(false);
    if (type != HorseShoeStepType::Razor) return;
    _setVibrationStep3->SetSVibrate(false);
    _setVibrationStep3->SetNoVibrate();
    StopRubbingSounds();
    OnTriggerDot();  // the sole can be done without the blade having met that spot
  }
  // The vibration and the polygon collider are switched together, on when the grinder's step
  // starts and off when it ends, so neither is left on for the razor.
  void ArmGrinder(bool isOn) {
    _setVibrationStep2->SetSVibrate(isOn);
    _polygonCollider->SetEnabled(isOn);
  }

  Ref<SetVibration> _setVibrationStep2;
  Ref<Collider> _polygonCollider;
  Ref<SetVibration> _setVibrationStep3;
  Ref<PlaySoundStep> _playSoundStep;
  Ref<DotObject> _dot1Object;
  Ref<DotObject> _dot2Object;

  BOOST_DESCRIBE_CLASS(CleanHorseShoe, (HoofPhase), (), (),
                       (_setVibrationStep2, _polygonCollider, _setVibrationStep3, _playSoundStep, _dot1Object,
                        _dot2Object))
};
CONTENT_TYPE(CleanHorseShoe);

class FixHorseShoe : public HoofPhase {
  // PullOut and Bandage put their own tools away before they call EndStep, which leaves the two
  // sprayers to be handled here.
  void OnMiniStepEnd(HorseShoeStepType type, MiniStepBase& miniStep) override {
    if (type != HorseShoeStepType::Sprayer && type != HorseShoeStepType::CoolSprayer) return;
    PutAway(miniStep.GetDraggableObject(0));
    if (type != HorseShoeStepType::CoolSprayer) return;
    // The cool sprayer's mini step must be a ScratchStepBase with at least one card: the cast
    // throws for another type, and at(0) throws for an empty list.
    SceneObject& frost = dynamic_cast<ScratchStepBase&>(miniStep).CardList().at(0)->Object();
    // The frost is switched off once it has faded for a second. It is captured by reference, so
    // its object has to outlast the fade.
    Fade(*frost.Get<Picture>(), 0, 1).OnComplete({this, [&frost] { frost.SetActive(false); }});
  }

  BOOST_DESCRIBE_CLASS(FixHorseShoe, (HoofPhase), (), (), ())
};
CONTENT_TYPE(FixHorseShoe);

// Its tool is brought to a target, and goes back if it is let go before.
class TouchStep : public MiniStepBase {
 public:
  // isInteractionDone links the two callbacks. While it is false, letting go sends the tool home;
  // once the target has been reached, letting go does nothing and Work decides where the tool
  // goes.
  void SubcribeEventDrag() override {
    Tool().SetCallbackWithAction({}, {}, {this, [this] {
                                            if (!isInteractionDone) Tool().ResetPosition();
                                          }});
    Tool().SetCallbackDone({this, [this] {
                              // The flag is set before Work starts, so a target reported twice
                              // still runs Work once.
                              if (!std::exchange(isInteractionDone, true)) Run(Work());
                            }});
  }

 protected:
  DraggableObject& Tool() const { return GetDraggableObject(0); }
  // The override must see to it that EndStep is called, since TouchStep doesn't do it after Work.
  virtual Task Work() = 0;

  BOOST_DESCRIBE_CLASS(TouchStep, (MiniStepBase), (), (), ())
};
CONTENT_TYPE(TouchStep);

class PullOut : public TouchStep {
  Task Work() override {
    // The drag is ended before the tool is placed, or the finger could pull it off the spot again.
    // isInteractionDone is already true here, so a release at this moment doesn't send the pliers
    // home.
    Tool().ForceStopDrag();
    Tool().SetActiveDrag(false);
    Tool().SetPosition(_tfMoveTo->Position());
    co_await Seconds(0.1);
    AudioManager::Instance().PlaySound(ESound::drop_cat);
    Tool().SetModel(_spriteOpen);
    VibrationManager::Instance().Vibrate(150);
    co_await Seconds(0.2);
    Tool().SetModel(_spriteClose);
    // The dot vanishes 0.3 seconds after the pliers are set down (0.1 + 0.2), as they close, and
    // they start back 0.3 seconds later.
    _dot2Object->Object().SetActive(false);
    co_await Seconds(0.3);
    // The step doesn't end with this coroutine but in OnPliersBack, which is handed over as the
    // callback of the way home.
    Tool().ResetPosition(Callback<>{this, &PullOut::OnPliersBack});
    AudioManager::Instance().StopSound(ESound::step4_sound_HorseShoe);
  }
  void OnPliersBack() {
    PutAway(Tool());
    EndStep();
  }

  Ref<DotObject> _dot2Object;
  Ref<SceneObject> _tfMoveTo;
  Image _spriteClose;
  Image _spriteOpen;

  BOOST_DESCRIBE_CLASS(PullOut, (TouchStep), (), (), (_dot2Object, _tfMoveTo, _spriteClose, _spriteOpen))
};
CONTENT_TYPE(PullOut);

class Bandage : public TouchStep {
  Task Work() override {
    // The tool fades out while the bandage fades in, both over half a second, so the two durations
    // belong together. The step ends when the bandage is fully seen.
    PutAway(Tool());
    AudioManager::Instance().PlaySound(ESound::step7_sound_HorseShoe);
    co_await Fade(*_bandageSprite, 1, 0.5f);
    EndStep();
  }

  Ref<Picture> _bandageSprite;

  BOOST_DESCRIBE_CLASS(Bandage, (TouchStep), (), (), (_bandageSprite))
};
CONTENT_TYPE(Bandage);

// Sparks fly while its disc is on the shoe.
class Grinder_2 : public DragAndDropByCollider {
 public:
  Ref<Collider> DetectFXCollider() const { return detectFXCollider; }

  // Taking the grinder up makes no sparks yet: the effect is switched on but cleared, and
  // OnColliderDrag starts it when the disc meets something.
  void OnColliderDown() override {
    DragAndDropByCollider::OnColliderDown();
    _fxGrinder->Object().SetActive(true);
    _fxGrinder->StopAndClear();
  }
  void OnColliderDrag() override {
    // Set before the base call, so that the base handles this same move with the flag already up.
    if (IsPointerOverUIObject()) isStop = true;
    DragAndDropByCollider::OnColliderDrag();
    if (isStop || !detectFXCollider) return;
    resultsFX = detectFXCollider->Overlaps(contactFilterFX);
    if (resultsFX.empty()) return StopSparks();
    // Plays just on the change from stopped to touching. For moves that find nothing, shoe, shoe,
    // nothing, Play is called once, on the second; calling it on each move could restart the
    // effect.
    if (std::exchange(_isStopFX, false)) _fxGrinder->Play();
  }
  void OnColliderUp() override {
    DragAndDropByCollider::OnColliderUp();
    StopSparks();
  }

 private:
  void StopSparks() {
    _fxGrinder->Stop();
    _isStopFX = true;
  }

  Ref<Effect> _fxGrinder;
  // May be left unset, and then the grinder works without sparks.
  Ref<Collider> detectFXCollider;
  OverlapFilter contactFilterFX;
  std::vector<Ref<Collider>> resultsFX;
  // True at first, so that the first overlap starts the effect.
  bool _isStopFX = true;

  BOOST_DESCRIBE_CLASS(Grinder_2, (DragAndDropByCollider), (), (),
                       (_fxGrinder, detectFXCollider, contactFilterFX))
};
CONTENT_TYPE(Grinder_2);

// This and the three tool classes after it add no behaviour to the base; they are content types of
// their own.
class Pliers_2 : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Pliers_2, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Pliers_2);

class Razor_2 : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Razor_2, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Razor_2);

class Sprayer_2 : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Sprayer_2, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Sprayer_2);

class SprayNozzle_2 : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(SprayNozzle_2, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(SprayNozzle_2);

}  // namespace Tovari::HorseShoe
