// The earbuds come out, the case is wiped from both sides, and in the end they go back in.
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/kits/group/Trays.h"

namespace Quilmar::LevelCleanAirpod {

// Takes earbuds out of a case, wipes the case on two sides and puts the earbuds back. When the
// case is swiped open, StepPickAirpods gives itself to each AirpodDraggable, which reports back
// once it has been pulled far enough. StepCleanOutside turns scratch progress into a stain on the
// cloth, and its subclass adds only the entrance of the other side. StepWearAirpods listens to the
// drags and sinks each earbud into the slot of the same index. What slides in is parked first,
// mostly at wake, so waking has to precede starting.
class StepPickAirpods;

// An earbud in its slot: it follows the finger upwards only, until it is out.
class AirpodDraggable : public Vessar::Draggable {
 public:
  void SetStepPickAirpods(StepPickAirpods& stepPickAirpods);

  void OnWake() override {
    Draggable::OnWake();
    _spriteRenderer = Object().Find<Picture>();
  }
  void OnFrame() override;

 private:
  Ref<StepPickAirpods> _stepPickAirpods;

  BOOST_DESCRIBE_CLASS(AirpodDraggable, (Vessar::Draggable), (), (), ())
};
CONTENT_TYPE(AirpodDraggable);

class StepPickAirpods : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    Setup();
    ConditionStep::StartStep();
  }
  void OnSwipe() {
    AudioManager::Instance().PlaySound(ESound::CleanAirPod_Open);
    _airpods->SetActive(false);
    _groupAirpods->SetActive(true);
    for (auto& earbud : _airpodsList) {
      earbud->SetStepPickAirpods(*this);
      // The pull is measured from this position, so it is taken only now that Setup has put the
      // phase back in its place. Taken while the phase was parked, it would count the phase's own
      // shift as part of the pull.
      earbud->ResetStartPosition();
    }
  }
  // One more earbud is out.
  void CheckEndStep() {
    if (++_count == std::ssize(_airpodsList)) EndStep();
  }

  void OnWake() override {
    // Park returns the place that Setup later restores.
    _defaultPos = Trays::Park(*_phase2);
    _airpods->SetActive(false);
  }

 private:
  void Setup() {
    _phase1->SetActive(false);
    _phase2->SetActive(true);
    _airpods->SetActive(true);
    _phase2->SetLocalPosition(_defaultPos);
  }

  Ref<SceneObject> _phase1;
  Ref<SceneObject> _phase2;
  Ref<SceneObject> _airpods;       // the shut case
  Ref<SceneObject> _groupAirpods;  // the open one
  std::vector<Ref<AirpodDraggable>> _airpodsList;
  int _count = 0;
  Vec3 _defaultPos;

  BOOST_DESCRIBE_CLASS(StepPickAirpods, (Vessar::ConditionStep), (OnSwipe), (),
                       (_phase1, _phase2, _airpods, _groupAirpods, _airpodsList))
};
CONTENT_TYPE(StepPickAirpods);

void AirpodDraggable::SetStepPickAirpods(StepPickAirpods& stepPickAirpods) {
  _stepPickAirpods = stepPickAirpods;
}

// Only y is changed, and only when the pointer's height plus the grip offset is above the earbud.
// From a start at 0, a pointer at 0.5 lifts it to 0.5, and going back to 0.3 leaves it there. Past
// 0.9 it is out. OnSwipe must have run before that, as it supplies the step that is told.
void AirpodDraggable::OnFrame() {
  if (!IsDragging()) return;
  const float y = GetMouseWorldPos().y + _grip.offset.y;
  if (y > Position().y) SetPosition(Position().WithY(y));
  constexpr float kOut = 0.9f;  // a pull as long as its arrow
  if (Distance(Position().WithZ(0), Vec3(_startPosition)) <= kOut) return;
  // Done before the report, because passing here again on a later frame would count the same
  // earbud twice.
  Disable();
  MoveY(*this, Position().y + 1, 0.5f);
  // Told at once, so the step may end while the last earbud is still fading.
  _stepPickAirpods->CheckEndStep();
  Fade(*_spriteRenderer, 0, 0.5f).OnComplete({this, [this] { Object().SetActive(false); }});
}

// One side of the case and one cloth, so nothing can be picked wrongly.
class StepCleanOutside : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    currentPhase->SetActive(true);
    SetupScratchWithDraggable();
    scratchCardManager->OnProgress.Add(this, &StepCleanOutside::CheckProgress);
    ConditionStep::StartStep();
    ShowTool();
  }

  void OnWake() override { defaultToolPos = Trays::Park(*toolBox); }

 protected:
  void Finish() override {
    scratchCardManager->OnProgress.Remove(this, &StepCleanOutside::CheckProgress);
    scratchCardManager->Object().SetActive(false);
    // The base Finish waits until the tool box has shrunk away; the card is already hidden by
    // then.
    HideTool(0, {this, [this] { ConditionStep::Finish(); }});
  }
  virtual void ShowTool() { toolTween = Trays::SlideIn(*toolBox, defaultToolPos.x, *tool); }
  virtual void HideTool(float delay, Callback<> onComplete) {
    tool->ReturnToStartPosition();
    tool->Disable();
    // The box may still be sliding in, and that tween must not run alongside the shrinking.
    toolTween.Kill();
    toolTween = Trays::ShrinkAway(*toolBox, delay, std::move(onComplete));
  }
  virtual void SetupScratchWithDraggable() {
    scratchWithDraggable->Setup();
    scratchWithDraggable->SetOffSet();
  }
  // Progress is used directly as opacity: at 0.4 the stain has an alpha of 0.4.
  virtual void CheckProgress(float progress) { dirtyWipe->SetAlpha(progress); }

  Ref<SceneObject> currentPhase;
  Ref<Vessar::Draggable> tool;
  Ref<SceneObject> toolBox;
  Ref<ScratchCard> scratchCardManager;
  Ref<CleanHeadphone::ScratchWithDraggable> scratchWithDraggable;
  Ref<Picture> dirtyWipe;  // the stain that grows on the cloth
  Vec3 defaultToolPos;
  Tween toolTween;

  BOOST_DESCRIBE_CLASS(StepCleanOutside, (Vessar::ConditionStep), (),
                       (currentPhase, tool, toolBox, scratchCardManager, scratchWithDraggable, dirtyWipe), ())
};
CONTENT_TYPE(StepCleanOutside);

// The other side, which slides in.
class StepCleanOutside2 : public StepCleanOutside {
 public:
  void StartStep() override {
    _beforePhase->SetActive(false);
    StepCleanOutside::StartStep();
    // OnWake parked the phase, so once the base has made it active it slides from there to its
    // remembered x.
    MoveX(*currentPhase, _defaultPhasePos.x, 0.5f).Local();
  }

  void OnWake() override {
    StepCleanOutside::OnWake();
    _defaultPhasePos = Trays::Park(*currentPhase);
  }

 private:
  Ref<SceneObject> _beforePhase;
  Vec3 _defaultPhasePos;

  BOOST_DESCRIBE_CLASS(StepCleanOutside2, (StepCleanOutside), (), (), (_beforePhase))
};
CONTENT_TYPE(StepCleanOutside2);

// Each earbud is brought above its own slot, and sinks in from there. Earbuds and slots share a parent.
class StepWearAirpods : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    // Parked before it is made active, so it does not show at its old place first. The returned
    // position is not needed, as the slide ends at x 0.
    Trays::Park(*_currentPhase);
    _currentPhase->SetActive(true);
    _beforePhase->SetActive(false);
    MoveX(*_currentPhase, 0, 0.5f).Local();
    for (auto& earbud : _airpodsList) {
      earbud->OnBeginDrag.Add(this, &StepWearAirpods::OnBeginDrag);
      earbud->OnEndDrag.Add(this, &StepWearAirpods::OnEndDrag);
    }
    ConditionStep::StartStep();
    ShowAirpods();
  }

  void OnWake() override {
    // Filled in the order of _airpodsList, since ShowAirpods reads both lists by the same index.
    for (auto& earbud : _airpodsList) _defaultPosList.push_back(Trays::Park(*earbud));
  }
  // Snaps a held earbud as soon as it is within 0.9 of the mark 2.2 above its slot. With the slot
  // at the origin, an earbud at (0.5, 2.0) is about 0.54 away and snaps without being let go.
  void OnFrame() override {
    if (!_isDragging) return;
    for (size_t i = 0; i < _airpodsList.size(); ++i) {
      Vessar::Draggable& earbud = *_airpodsList[i];
      SceneObject& slot = *_targetPoints.at(i);
      const Vec3 above = Above(slot);
      // One that has begun to sink is still near its mark, and must not count twice.
      if (earbud.IsDragging() && Distance(earbud.Position(), above) < 0.9f) return Snap(earbud, slot, above);
    }
  }

 private:
  void Finish() override {
    for (auto& earbud : _airpodsList) {
      earbud->OnBeginDrag.RemoveAll();
      earbud->OnEndDrag.RemoveAll();
      earbud->Object().SetActive(false);
    }
    _airpodsOutside->SetImage(_newAirpodsSprite);
    _currentPhase->SetActive(false);
    _afterPhase->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::CleanAirpods_Box_Close);
    ConditionStep::Finish();
  }
  void OnBeginDrag() { _isDragging = true; }
  // One that is let go over its slot, or already in it, sinks in from there.
  void OnEndDrag() {
    // Snap clears the flag before it raises OnEndDrag itself, so that nested call leaves here and
    // does not snap a second time.
    if (!std::exchange(_isDragging, false)) return;
    for (size_t i = 0; i < _airpodsList.size(); ++i) {
      Vessar::Draggable& earbud = *_airpodsList[i];
      SceneObject& slot = *_targetPoints.at(i);
      const Vec3 above = Above(slot), off = earbud.Position() - slot.Position();
      // Accepts up to 1.1 to either side and 1.2 below the slot, with no limit above. It relies on
      // IsDragging still being true while OnEndDrag is raised.
      if (!earbud.IsDragging() || std::abs(off.x) > 1.1f || off.y < -1.2f) continue;
      earbud.SetCantBack();
      // Sinking starts between 0.8 and 2.2 above the slot. For a slot at y 0, an earbud let go at
      // 3 starts from 2.2, one at 1.5 stays at 1.5, and one at -1 starts from 0.8.
      return Snap(earbud, slot, above.WithY(std::clamp(earbud.Position().y, above.y - 1.4f, above.y)));
    }
  }
  static Vec3 Above(const SceneObject& slot) { return slot.Position() + Vec3(0, 2.2f); }

  void ShowAirpods() {
    for (size_t i = 0; i < _airpodsList.size(); ++i)
      Trays::SlideIn(*_airpodsList[i], _defaultPosList[i].x, *_airpodsList[i]);
  }
  void Snap(Vessar::Draggable& earbud, SceneObject& slot, Vec3 from) {
    // Raised only when OnFrame snaps an earbud in mid-drag. Coming from OnEndDrag the flag is
    // already down, so the event is not repeated.
    if (std::exchange(_isDragging, false)) earbud.OnEndDrag.Raise();
    earbud.Disable();
    earbud.SetPosition(from);
    earbud.Object().SetScale(1);
    earbud.Object().Get<Picture>()->SetOrder(_slotOrder);
    slot.SetActive(false);  // with its marks
    AudioManager::Instance().PlaySound(ESound::Attach);
    PlayWearAnim(earbud, slot.LocalPosition().y, {this, &StepWearAirpods::CountWorn});
  }
  static void PlayWearAnim(SceneObject& airpods, float endValue, Callback<> onCompleted) {
    KillTweens(airpods);
    MoveY(airpods, endValue, 0.5f).Local().OnComplete(std::move(onCompleted));
  }
  // Called when an earbud has finished sinking, not when it snaps; otherwise Finish would hide the
  // last one on its way down.
  void CountWorn() {
    if (++_count == std::ssize(_airpodsList)) EndStep();
  }

  Ref<SceneObject> _currentPhase;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _afterPhase;
  std::vector<Ref<Vessar::Draggable>> _airpodsList;
  std::vector<Ref<SceneObject>> _targetPoints;
  std::vector<Vec3> _defaultPosList;
  Ref<Picture> _airpodsOutside;
  Image _newAirpodsSprite;
  int _slotOrder = 0;  // between the back and the front of the case
  int _count = 0;
  bool _isDragging = false;

  BOOST_DESCRIBE_CLASS(StepWearAirpods, (Vessar::ConditionStep), (), (),
                       (_currentPhase, _beforePhase, _afterPhase, _airpodsList, _targetPoints,
                        _airpodsOutside, _newAirpodsSprite, _slotOrder))
};
CONTENT_TYPE(StepWearAirpods);

}  // namespace Quilmar::LevelCleanAirpod
