// A pumpkin is opened, hollowed, carved and washed, and becomes a lantern with wings.
#include "game/kits/common/Cards.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/AnimationPlayers.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/PumpkinLevel/Tools.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::PumpkinLevel {
namespace {

using Tool = DragAndDropByEventTrigger;

void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// Keeps the handlers, so the tool can be shown again later and still work. Retire is for a tool
// that is finished with.
void PutAway(DraggableObject& tool) {
  tool.SetActiveDrag(false);
  tool.Object().SetActive(false);
}

// The handlers go first, so that nothing wired to the tool can answer to its being put away.
void Retire(DraggableObject& tool) {
  tool.RemoveAllEvent();
  PutAway(tool);
}

// It goes home when it is dropped, and tells when it is held over its target.
void Wire(DraggableObject& tool, Callback<> onDone) {
  tool.onEndDrag.Add(&tool, [&tool] { tool.ResetPosition(); });
  tool.SetCallbackDone(std::move(onDone));
}

// The step begins when its tool has arrived.
void SlideIn(StepBase& step, Tool& tool) {
  // The object must be active before it can be seen sliding; dragging stays off until it has
  // arrived.
  tool.Object().SetActive(true);
  tool.StartPosition({&step, [&step, &tool] {
                        // Home is set at the place of arrival, which is where the drop handler
                        // from Wire sends the tool back to.
                        tool.SetInitPosition();
                        // The qualified call is needed. Steps call SlideIn from their own
                        // StartStep, so a virtual call here would slide the tool in again without
                        // end.
                        step.StepBase::StartStep();
                        tool.SetActiveDrag(true);
                      }});
}

}  // namespace

// Silences the level's sounds from one hand-kept list. A new looping sound has to be added to it,
// or it will play on after the others have stopped.
class PumpkinStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    for (ESound sound : {ESound::Pumpkin_Attach, ESound::Pumpkin_Cutting, ESound::Pumpkin_Knife_Clean,
                         ESound::Pumpkin_Knife_Scrape, ESound::Pumpkin_Pencil, ESound::Pumpkin_Spoon_Scoop,
                         ESound::Pumpkin_Water_Spray})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(PumpkinStepController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(PumpkinStepController);

// The knife is stuck in, and saws round the top for as long as it is held.
class CutPumpkin : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    PutAway(*_knife);
    PutAway(*_cuttingPumpkinObject);
    _goLayerInside->SetActive(false);
    _goKnifeCutting->SetActive(false);
  }
  // Two tools follow each other. The first knife starts the cleaving clip, whose OnEndFirstCut
  // brings out the second. Holding that one runs the sawing clip, and OnEndEvent closes the step.
  // The handlers are wired before SlideIn, so they are in place when the knife can be moved.
  void StartStep() override {
    Wire(*_knife, {this, &CutPumpkin::Cleave});
    // The middle callback, the one that CleanDirty uses to follow the drag, is left empty: the cut
    // advances with the clip's time, not with the finger's path.
    _cuttingPumpkinObject->SetCallbackWithAction({this, &CutPumpkin::Saw}, {}, {this, &CutPumpkin::Rest});
    _animationEvent->OnPlaySoundEvent.Add(this, [] { Play(ESound::Pumpkin_Chop); });
    _animationEvent->OnEndFirstCut.Add(this, &CutPumpkin::EndFirstCut);
    _animationEvent->OnEndEvent.Add(this, &CutPumpkin::EndCuttingPumpkin);
    SlideIn(*this, *_knife);
  }
  void OnFrame() override {
    // Played time over clip length gives the share of the cut: 1 second into a clip of 4 fills a
    // quarter of the slit. While the clip is paused the slit stands still too.
    _slit->SetFillAmount(_animationPlayHandler->GetCurrentAnimationTime() /
                         _animationPlayHandler->GetClipLength());
  }

 private:
  void Cleave() {
    Retire(*_knife);
    _pumpkinAnimation->Play("CleavePumpkin");
  }
  // The second knife was put away in InitStep and can be held only from here on, when the clip has
  // made the first cut.
  void EndFirstCut() {
    _cuttingPumpkinObject->SetActiveDrag(true);
    _cuttingPumpkinObject->Object().SetActive(true);
    _goLayerInside->SetActive(true);
  }

  void Saw() {
    LoopSounds::Of(*this).Play(ESound::Pumpkin_Cutting);
    VibrationManager::Instance().VibrateLoop(100);
    _animationPlayHandler->PlayAnimation();
  }
  // Letting go pauses the clip where it is, so the cut made so far is kept.
  void Rest() {
    FallSilent();
    _animationPlayHandler->PauseAnimation();
  }
  void FallSilent() {
    LoopSounds::Of(*this).Stop(ESound::Pumpkin_Cutting);
    VibrationManager::Instance().StopVibrate();
  }

  void EndCuttingPumpkin() {
    // The clip can end while the knife is still held. Retire then takes away the release handler,
    // so the loop and the vibration have to be stopped here.
    FallSilent();
    EndStep();
    Retire(*_cuttingPumpkinObject);
    _layerCutAnimation->Play("Open");
    Ref<Picture> knife = _goKnifeCutting->Get<Picture>();
    // Without a picture there is nothing to fade, and the object is left as it is.
    if (!knife) return;
    // The fade works on the parent's picture alone, so the child is switched off at once.
    if (Ref<SceneObject> child = _goKnifeCutting->Child(0)) child->SetActive(false);
    Fade(*knife, 0, 0.5f).OnComplete({this, [this] { _goKnifeCutting->SetActive(false); }});
  }

  // Drops the clip's listeners, so that events from a clip still playing do not reach a finished
  // step.
  void Finish() override {
    _animationEvent->OnPlaySoundEvent.RemoveAll();
    _animationEvent->OnEndFirstCut.RemoveAll();
    _animationEvent->OnEndEvent.RemoveAll();
    StepBase::Finish();
  }

  Ref<Knife> _knife;
  Ref<CuttingPumpkinObject> _cuttingPumpkinObject;
  Ref<SceneObject> _goLayerInside;
  Ref<SceneObject> _goKnifeCutting;
  Ref<ClipPlayer> _pumpkinAnimation;
  Ref<ClipPlayer> _layerCutAnimation;
  Ref<StopAndContinueAnimation> _animationPlayHandler;
  Ref<PumpkinAnimationEvent> _animationEvent;
  Ref<Picture> _slit;  // as long as the knife's way so far

  BOOST_DESCRIBE_CLASS(CutPumpkin, (StepBase), (), (),
                       (_knife, _cuttingPumpkinObject, _goLayerInside, _goKnifeCutting, _pumpkinAnimation,
                        _layerCutAnimation, _animationPlayHandler, _animationEvent, _slit))
};
CONTENT_TYPE(CutPumpkin);

// At the opening a clip takes the spoon over, and gives it back after one scoop.
class ScoopingPumpkin : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    PutAway(*_spoon);
  }
  void StartStep() override {
    Wire(*_spoon, {this, &ScoopingPumpkin::Scoop});
    Relay().OnScoopingPumpkin.Add(this, &ScoopingPumpkin::OnScoopingPumpkin);
    Relay().OnRemovePumpkin.Add(this, &ScoopingPumpkin::OnRemovePumpkin);
    Relay().OnEndEvent.Add(this, &ScoopingPumpkin::OnScooped);
    SlideIn(*this, *_spoon);
  }

 private:
  // The relay sits on the same object as the clip player; both must be there before the step
  // starts.
  PumpkinAnimationEvent& Relay() const { return *_pumpkinAnimation->Object().Get<PumpkinAnimationEvent>(); }

  void Scoop() {
    // Put away and not retired: OnScooped shows the same spoon again and needs its handlers for
    // the next scoop.
    PutAway(*_spoon);
    _pumpkinAnimation->Play("ScoopPumpkin");
  }
  void OnScoopingPumpkin() {
    Play(ESound::Pumpkin_Spoon_Scoop);
    VibrationManager::Instance().Vibrate(150);
    // The count goes up only in OnScooped, so the first scoop hides entry 0. The list needs at
    // least _totalScoopCount entries, since at() throws past the end.
    goPumpkinIntestinesList.at(_scoopedCount)->SetActive(false);
    // One piece serves every scoop. An earlier fall still running would pull it off the spoon, and
    // its end would hide it.
    _dropTween.Kill();
    _tfPumpkinPiece->SetParent(&*_tfSpoonInAnimation);
    _tfPumpkinPiece->SetLocalAngles(_tfPumpkinPiecePosition->Angles());
    _tfPumpkinPiece->SetPosition(_tfPumpkinPiecePosition->Position());
    _tfPumpkinPiece->SetActive(true);
  }
  void OnRemovePumpkin() {
    // Taken off the spoon, so that the piece falls by itself and does not follow the spoon's
    // movement in the clip.
    _tfPumpkinPiece->SetParent(&_pumpkinAnimation->Object());
    // By makes the way relative: a piece at height 3 falls to -7.
    _dropTween = MoveY(*_tfPumpkinPiece, -10, 1).By().OnComplete({this, [this] {
                                                                    _tfPumpkinPiece->SetActive(false);
                                                                  }});
  }
  void OnScooped() {
    // The real spoon appears where the clip's spoon is, so the change between the two does not
    // show as a jump.
    _spoon->SetPosition(_tfSpoonInAnimation->Position());
    _spoon->Object().SetActive(true);
    // With a total of 3, the counts 1 and 2 send the spoon home for another scoop; 3 fades it
    // away, and the step ends after the fade.
    if (++_scoopedCount < _totalScoopCount) return _spoon->ResetPosition(true);
    DragObjectHelper::FadeAway(*_spoon, 0.5f, {this, &ScoopingPumpkin::EndStep});
  }

  void Finish() override {
    Relay().OnEndEvent.RemoveAll();
    StepBase::Finish();
  }

  Ref<Spoon> _spoon;
  Ref<ClipPlayer> _pumpkinAnimation;
  Ref<SceneObject> _tfSpoonInAnimation;
  Ref<SceneObject> _tfPumpkinPiece;
  Ref<SceneObject> _tfPumpkinPiecePosition;
  std::vector<Ref<SceneObject>> goPumpkinIntestinesList;
  int _totalScoopCount = 3;
  int _scoopedCount = 0;
  Tween _dropTween;

  BOOST_DESCRIBE_CLASS(ScoopingPumpkin, (StepBase), (), (),
                       (_spoon, _pumpkinAnimation, _tfSpoonInAnimation, _tfPumpkinPiece,
                        _tfPumpkinPiecePosition, goPumpkinIntestinesList, _totalScoopCount))
};
CONTENT_TYPE(ScoopingPumpkin);

// The puddle grows as the dirt goes.
class CleanDirty : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    // The card takes input only between BeginDrag and EndDrag, so a finger without the tool cannot
    // clean anything.
    _scratchCard->SetInput(false);
    _dragScratchObject->SetActiveDrag(false);
    _dragScratchObject->SetCallbackWithAction({this, &CleanDirty::BeginDrag}, {this, &CleanDirty::Drag},
                                              {this, &CleanDirty::EndDrag});
  }
  void StartStep() override {
    _dragScratchObject->Object().SetActive(true);
    _dragScratchObject->SetInitPosition();
    _dragScratchObject->SetActiveDrag(true);
    StepBase::StartStep();
  }

 private:
  void BeginDrag() {
    Cards::WorkWith({_scratchCard}, *_dragScratchObject, _baseOffsetScratch);
    SetAtWork(true);
  }
  void Drag() {
    // Progress runs from 0 to 1 and serves directly as the puddle's scale. It is kept in the field
    // because EndDrag judges by the last value seen.
    _currentProgress = _scratchCard->Progress();
    _tfDirtyWater->SetScale(_currentProgress);
  }
  void EndDrag() {
    SetAtWork(false);
    // Judged only on release. At 0.9 the tool goes home and the step goes on; from 0.95 the rest
    // is taken as done, and puddle and card are brought to their end state.
    if (_currentProgress < 0.95f) return _dragScratchObject->ResetPosition();
    _tfDirtyWater->SetScale(1);
    Retire(*_dragScratchObject);
    _scratchCard->Fill();
    EndStep();
  }
  // Input and measuring are switched together, so progress is measured only while the tool is at
  // work.
  void SetAtWork(bool isAtWork) {
    _scratchCard->SetInput(isAtWork);
    _scratchCard->SetMeasuring(isAtWork);
  }

  Ref<ScratchCard> _scratchCard;
  Ref<DraggableObject> _dragScratchObject;
  Ref<SceneObject> _tfDirtyWater;
  Vec2 _baseOffsetScratch;
  float _currentProgress = 0;

  BOOST_DESCRIBE_CLASS(CleanDirty, (StepBase), (), (),
                       (_scratchCard, _dragScratchObject, _tfDirtyWater, _baseOffsetScratch))
};
CONTENT_TYPE(CleanDirty);

// The template shows the wings when the step starts.
class AttachWings : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    for (const auto& wing : wingList) {
      PutAway(*wing);
      // The wing is captured by value, so each callback holds its own reference after the loop has
      // ended.
      Wire(*wing, {this, [this, wing] { Attach(*wing); }});
    }
  }
  void StartStep() override {
    for (const auto& wing : wingList) {
      wing->SetInitPosition();
      wing->SetActiveDrag(true);
    }
    StepBase::StartStep();
  }

 private:
  void Attach(Wing& wing) {
    Play(ESound::Pumpkin_Attach);
    VibrationManager::Instance().Vibrate(150);
    wing.SetOrderLayerWhenAttach();
    wing.SetActiveDrag(false);
    // Without this the drop handler from Wire would send the attached wing home when the finger
    // lets go.
    wing.RemoveAllEvent();
    // Snaps to the first target found. Results must not be empty, which holds as long as Attach is
    // called only while the wing is over a target.
    wing.SetPosition(wing.Results().front()->Position());
    // The count is fixed at two, so wingList needs at least two wings for the step to end. An
    // attached wing has lost its handlers and is not counted twice.
    if (++_currentWingDone == 2) EndStep();
  }
  void Finish() override {
    for (const auto& wing : wingList) wing->SetActiveDrag(false);
    StepBase::Finish();
  }

  std::vector<Ref<Wing>> wingList;
  int _currentWingDone = 0;

  BOOST_DESCRIBE_CLASS(AttachWings, (StepBase), (), (), (wingList))
};
CONTENT_TYPE(AttachWings);

class PutCandleInside : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    PutAway(*_candle);
    _candle->InitPosition();
    // Retire also removes the drop handler, so the candle does not travel home after it has been
    // put in.
    Wire(*_candle, {this, [this] {
                      Retire(*_candle);
                      EndStep();
                    }});
  }
  void StartStep() override { SlideIn(*this, *_candle); }

 private:
  // The win is reported from Finish, before the base closes the step.
  void Finish() override {
    LevelManager::Instance().WinLevel(7);
    StepBase::Finish();
  }

  Ref<Candle> _candle;

  BOOST_DESCRIBE_CLASS(PutCandleInside, (StepBase), (), (), (_candle))
};
CONTENT_TYPE(PutCandleInside);

}  // namespace Tovari::PumpkinLevel
