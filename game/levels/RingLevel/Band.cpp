// The cast is laid on the iron bar, and heated, hammered, smoothed and engraved.
#include "engine/canvas/Widgets.h"
#include "engine/draw/Effect.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/MoveObject.h"
#include "game/kits/phase/ObjectType.h"
#include "game/kits/phase/ScratchSteps.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/RingLevel/Tools.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::DiamondRingLevel {

// Shapes the cast piece into a band through steps that the player drives by dragging tools. The
// first step swaps the dragged cast for one already lying on the bar. The phase step after it
// prepares its mini steps, giving those marked as smoothing or engraving their sparks and
// vibration. The hammering mini step advances by taps, with an animation clip reporting each
// impact and each end of a blow. Listeners are attached during init, so a tool is locked there and
// opened only when its turn comes.
class LiquidCold : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(LiquidCold, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(LiquidCold);

class DragLiquidColdToIronBar : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    // Locked until StartStep offers it, so the cast can't be dragged before its turn.
    _liquidCold->SetActiveDrag(false);
  }

  void StartStep() override {
    // The listener goes in before the piece is unlocked, so that no arrival goes unheard.
    Listen(*_liquidCold, {this, [this] { Run(Place()); }});
    Offer(*_liquidCold);
    StepBase::StartStep();
  }

 private:
  // Retiring first keeps the player from grabbing the piece during its 0.2 s glide, and from
  // starting a second Place. The swap waits for the glide, so the lying cast appears where the
  // dragged one came to rest.
  Task Place() {
    Retire(*_liquidCold);
    // The result list must not be empty here, since front() on an empty vector is undefined.
    co_await Move(*_liquidCold, _liquidCold->Results().front()->Position(), 0.2f);
    _liquidCold->Object().SetActive(false);
    _goLiquidCold->SetActive(true);
    EndStep();
  }

  Ref<LiquidCold> _liquidCold;
  Ref<SceneObject> _goLiquidCold;

  BOOST_DESCRIBE_CLASS(DragLiquidColdToIronBar, (StepBase), (), (), (_liquidCold, _goLiquidCold))
};
CONTENT_TYPE(DragLiquidColdToIronBar);

class TorchMachine : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(TorchMachine, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(TorchMachine);

// It runs while it is held.
class GrindingMachine : public DragAndDropByCollider {
 protected:
  void OnBeginDrag() override {
    DragAndDropByCollider::OnBeginDrag();
    _goModelOn->SetActive(!isStop);  // a wrong pick has already been stopped
  }
  // No look at isStop is needed here: after a stopped pick the running model is hidden already,
  // and hiding it again changes nothing.
  void OnEndDrag() override {
    DragAndDropByCollider::OnEndDrag();
    _goModelOn->SetActive(false);
  }

 private:
  Ref<SceneObject> _goModelOn;

  BOOST_DESCRIBE_CLASS(GrindingMachine, (DragAndDropByCollider), (), (), (_goModelOn))
};
CONTENT_TYPE(GrindingMachine);

class EngravingMachine : public GrindingMachine {
  BOOST_DESCRIBE_CLASS(EngravingMachine, (GrindingMachine), (), (), ())
};
CONTENT_TYPE(EngravingMachine);

// Tells MakeBand which extras a mini step gets. Only the last two values bring sparks and
// vibration; HeatSilver gets just the shared fading of the tool.
enum class DiamondRingStep { HeatSilver, SmoothenBand, EngraveBand };
BOOST_DESCRIBE_ENUM(DiamondRingStep, HeatSilver, SmoothenBand, EngraveBand)

class StepType : public ObjectType<DiamondRingStep> {
  BOOST_DESCRIBE_CLASS(StepType, (ObjectType<DiamondRingStep>), (), (), ())
};
CONTENT_TYPE(StepType);

class MakeBand : public StepBasePhase2 {
 public:
  void InitStep() override {
    StepBasePhase2::InitStep();
    for (const auto& miniStep : stepList) SubcribeStepEvent(*miniStep);
  }

  // Locks the drags of every mini step, but does the rest only for one that carries a StepType. A
  // mini step without the marker has to deal with its own tool at its end.
  void SubcribeStepEvent(MiniStepBase& miniStep) {
    miniStep.SetActiveAllDrag(false);
    Ref<StepType> marker = miniStep.Object().Get<StepType>();
    if (!marker) return;
    if (marker->Type() == DiamondRingStep::SmoothenBand) SparkWhileWorking(miniStep, *_fxSpark1);
    if (marker->Type() == DiamondRingStep::EngraveBand) SparkWhileWorking(miniStep, *_fxSpark2);
    // The tool is looked up once, now, and held by reference until the mini step ends. A marked
    // mini step therefore needs a draggable object at index 0.
    miniStep.OnEndStep.Add(this, [&tool = miniStep.GetDraggableObject(0)] {
      Retire(tool);
      DragObjectHelper::FadeAway(tool, 0.5f);
    });
  }

 protected:
  void Finish() override {
    // This also reaches mini steps without a marker, whose tools the handler above never retires.
    for (const auto& miniStep : stepList) Retire(miniStep->GetDraggableObject(0));
    StepBasePhase2::Finish();
  }

 private:
  // Joins two signals: the sparks follow the contact told by OnScratching, while the vibration
  // lasts as long as the tool is held, touching or not.
  void SparkWhileWorking(MiniStepBase& miniStep, Effect& sparks) {
    // A cast to a reference throws std::bad_cast on a mismatch, so a mini step marked as smoothing
    // or engraving must be a ScratchStepPhase2.
    auto& step = dynamic_cast<ScratchStepPhase2&>(miniStep);
    step.OnScratching.Add(this,
                          [&sparks](bool isScratching) { isScratching ? sparks.Play() : sparks.Stop(); });
    auto buzz = [] { VibrationManager::Instance().VibrateLoop(100, 100); };
    // Stops both, so that a release in the middle of a scratch leaves neither running.
    auto rest = [&sparks] {
      VibrationManager::Instance().StopVibrate();
      sparks.Stop();
    };
    step.GetDraggableObject(0).SetCallbackWithAction({this, buzz}, {}, {this, rest});
    // The tool may be in the hand again by then, and its release would no longer be heard.
    step.OnEndStep.Add(this, [&step, rest] {
      // Unhooked before the rest, or a late report of scratching could start the sparks again.
      step.OnScratching.RemoveAll();
      rest();
    });
  }

  Ref<Effect> _fxSpark1;  // smoothing
  Ref<Effect> _fxSpark2;  // engraving

  BOOST_DESCRIBE_CLASS(MakeBand, (StepBasePhase2), (), (), (_fxSpark1, _fxSpark2))
};
CONTENT_TYPE(MakeBand);

class IronBarAnimationEvent : public QoxCommon::AnimationEvent {
 public:
  Event<> OnSlam;

  void SlamHammer() { OnSlam.Raise(); }

  BOOST_DESCRIBE_CLASS(IronBarAnimationEvent, (AnimationEvent), (OnSlam, SlamHammer), (), ())
};
CONTENT_TYPE(IronBarAnimationEvent);

// The hammer is brought to the band, and each tap is a blow. Then the bar goes and the ring comes forward.
class SlamSilverToBand : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    _animationEvent->OnSlam.Add(this, &SlamSilverToBand::Blow);
    _animationEvent->OnEndEvent.Add(this, &SlamSilverToBand::EndBlow);
    // The closing chain is laid in advance: the end of the bar's move starts the ring's move, and
    // the end of that one ends the step.
    _moveIronBar->OnEndStep.Add(&*_moveRing, &MoveObject::StartStep);
    _moveRing->OnEndStep.Add(this, &Step::EndStep);
  }

  void SubcribeEventDrag() override { Listen(*_hammer, {this, &SlamSilverToBand::RestHammer}); }

  void OnSlamHammer() {
    // exchange sets the flag and returns its old value, so a tap during a blow is ignored. EndBlow
    // clears the flag again.
    if (!std::exchange(_isSlamming, true)) _animationEvent->Object().Get<ClipPlayer>()->Play("Slam");
  }

 protected:
  void Finish() override {
    // These two take away only the listeners added in InitStep, while the animation events below
    // are emptied altogether.
    _moveIronBar->OnEndStep.Remove(&*_moveRing, &MoveObject::StartStep);
    _moveRing->OnEndStep.Remove(this, &Step::EndStep);
    _animationEvent->OnSlam.RemoveAll();
    _animationEvent->OnEndEvent.RemoveAll();
    MiniStepBase::Finish();
  }

 private:
  void RestHammer() {
    // Taps count only from here on, so no blow can fall before the hammer has been brought.
    _button->OnClick.Add(this, &SlamSilverToBand::OnSlamHammer);
    Retire(*_hammer);
    _hammer->Object().SetActive(false);
    _goHammer->SetActive(true);
  }

  void Blow() {
    Play(ESound::DiamondRing_Hammer);
    for (const auto& shape : _sprList) shape->Object().SetActive(false);
    // The index is raised first, so the first blow goes from picture 0 to picture 1.
    _sprList.at(++_currentIndex)->Object().SetActive(true);
    _fxSpark->Play();
  }

  void EndBlow() {
    // Blow has already counted this one. With _maxSlam at 3, the ends of blows 1 and 2 free the
    // next tap, and the end of blow 3 goes on to the fading of the hammer.
    if (_currentIndex < _maxSlam) {
      _isSlamming = false;
      return;
    }
    _button->OnClick.Remove(this, &SlamSilverToBand::OnSlamHammer);
    Fade(*_sprHammer, 0, 0.5f).OnComplete({&*_moveIronBar, &MoveObject::StartStep});
  }

  std::vector<Ref<Picture>> _sprList;  // the band before the first blow, and after each
  int _currentIndex = 0;
  // _sprList needs one picture more than this, so four for 3 blows; with fewer, at() in Blow
  // throws.
  int _maxSlam = 3;
  Ref<IronBarAnimationEvent> _animationEvent;
  Ref<Hammer> _hammer;
  Ref<Picture> _sprHammer;
  Ref<Button> _button;
  Ref<SceneObject> _goHammer;
  Ref<Effect> _fxSpark;
  Ref<MoveObject> _moveIronBar;
  Ref<MoveObject> _moveRing;
  bool _isSlamming = false;

  BOOST_DESCRIBE_CLASS(SlamSilverToBand, (MiniStepBase), (), (),
                       (_sprList, _maxSlam, _animationEvent, _hammer, _sprHammer, _button, _goHammer,
                        _fxSpark, _moveIronBar, _moveRing))
};
CONTENT_TYPE(SlamSilverToBand);

}  // namespace Tovari::DiamondRingLevel
