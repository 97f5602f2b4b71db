// What is done to each cup. A card that is switched off keeps its picture for the steps that follow.
#include "engine/draw/Effect.h"
#include "engine/scene/World.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/kits/group/SubStep.h"
#include "game/kits/group/Trays.h"
#include "game/shell/level/HeartHandler.h"

namespace Quilmar::CleanHeadphone {

using ::CleanHeadphone::ScratchWithDraggable;
using ::CleanHeadphone::SubStep;

// The tweezers take one piece of dirt at a time, and lose it beside the speaker.
class StepPickupDirty : public SubStep {
 public:
  void StartStep() override {
    HeartHandler::Instance().ReadyForNextStep();
    SubStep::StartStep();
  }

  void OnWake() override {
    SubStep::OnWake();
    // Both handlers stay until Finish takes them off with the same pairs.
    tool->OnBeginDrag.Add(this, &StepPickupDirty::OnBeginDragCallback);
    tool->OnEndDrag.Add(this, &StepPickupDirty::OnEndDragCallback);
  }
  void OnFrame() override {
    // A held piece comes before all else, so a second one cannot be picked up meanwhile. This goes
    // on after the tool is let go, since the dragging test comes later.
    if (_currentDirty) return CarryAway();
    if (!_isDragging || stepState != ::StepState::Playing) return;
    for (auto& dirtyPoint : _dirtyPoints) {
      // Pieces are tried in list order, not by nearness: the first one closer than 0.5 is taken,
      // and one at exactly 0.5 is not. Empty entries are passed over.
      if (!dirtyPoint || Distance(dirtyPoint->Position(), _dirtyHolder->Position()) >= 0.5f) continue;
      // Counted when picked, not when lost. With three pieces the count is 3 as soon as the last
      // is taken, but CarryAway ends the step only once that piece is gone.
      ++_pickedCoverCount;
      return PickupDirty(*dirtyPoint);
    }
  }

 private:
  void Finish() override {
    tool->OnBeginDrag.Remove(this, &StepPickupDirty::OnBeginDragCallback);
    tool->OnEndDrag.Remove(this, &StepPickupDirty::OnEndDragCallback);
    HideTool(0.3f);
    SubStep::Finish();
  }
  void OnBeginDragCallback() {
    CheckPickItem();
    _isDragging = tool->IsDragging();  // not after a pick that was refused
  }
  void OnEndDragCallback() { _isDragging = false; }

  void PickupDirty(SceneObject& dirtyPoint) {
    PlayPickupAnim();
    AudioManager::Instance().PlaySound(ESound::Remove_Trash);
    _currentDirty = dirtyPoint;
    // The parent is set first, so the zero position is measured from the holder and the piece sits
    // right at it.
    dirtyPoint.SetParent(&*_dirtyHolder);
    dirtyPoint.SetLocalPosition({});
  }
  void PlayPickupAnim() {
    // A punch cut short would leave the tool tilted, so the old tween is killed and the angle set
    // to zero before the new one starts.
    KillTweens(*tool);
    tool->Object().SetLocalAngles({});
    PunchAngle(*tool, 10, 0.5f, 1, 0.5f);
  }
  void CarryAway() {
    // At 2.2 or nearer the piece stays on the tool; it is lost as soon as it is farther out.
    if (Distance(_currentDirty->Position(), _headphone->Position()) <= 2.2f) return;
    // The exchange empties the field as the piece is destroyed, so the next frame looks for a new
    // piece instead of measuring from this one. The list keeps its length, which is why its size
    // can serve as the goal.
    World::Destroy(*std::exchange(_currentDirty, {}));
    if (_pickedCoverCount >= std::ssize(_dirtyPoints)) EndStep();
  }

  Ref<SceneObject> _dirtyHolder;  // the tool's tip
  Ref<SceneObject> _headphone;    // the middle of the cup
  std::vector<Ref<SceneObject>> _dirtyPoints;
  bool _isDragging = false;
  int _pickedCoverCount = 0;
  Ref<SceneObject> _currentDirty;

  BOOST_DESCRIBE_CLASS(StepPickupDirty, (SubStep), (), (), (_dirtyHolder, _headphone, _dirtyPoints))
};
CONTENT_TYPE(StepPickupDirty);

// Its tool works on one card, from the step's start on.
class CardSubStep : public SubStep {
 protected:
  virtual void SetupScratchWithDraggable() { _scratchWithDraggable->Setup(); }
  // The bound method is virtual, so a step that overrides the setup has its own version called.
  void BindAtStart() { OnStepStarted.Add(this, &CardSubStep::SetupScratchWithDraggable); }
  void Unbind() { OnStepStarted.Remove(this, &CardSubStep::SetupScratchWithDraggable); }

  // All of the layer that the tool spreads is there, and stays.
  void CoverCup() {
    // Clearing has to come before the card is disabled, because it then keeps the picture it has
    // at that moment.
    _scratchCardManager->SetInput(false);
    _scratchCardManager->Clear();
    _scratchCardManager->SetEnabled(false);
  }
  void HideToolAndUnlock() {
    // The steps that call this lock the group's tools first. The lock is lifted when the tool has
    // gone, so no other tool can be taken while it leaves.
    HideTool(0.3f, {this, [this] { groupStep->SetToolsInteractive(true); }});
  }

  Ref<ScratchCard> _scratchCardManager;
  Ref<ScratchWithDraggable> _scratchWithDraggable;

  BOOST_DESCRIBE_CLASS(CardSubStep, (SubStep), (), (_scratchCardManager, _scratchWithDraggable), ())
};
CONTENT_TYPE(CardSubStep);

class StepSoapBrush : public CardSubStep {
 public:
  void OnWake() override {
    CardSubStep::OnWake();
    BindAtStart();
    tool->OnBeginDrag.Add(this, &ToolSubStep::CheckPickItem);
  }

 private:
  void Finish() override {
    groupStep->SetToolsInteractive(false);
    Unbind();
    // Drops every listener of these two events, not just the one added in OnWake.
    tool->OnBeginDrag.RemoveAll();
    tool->OnEndDrag.RemoveAll();
    CoverCup();
    AudioManager::Instance().StopSound(ESound::Brush_Wipe);
    CardSubStep::Finish();
    HideToolAndUnlock();
  }

  BOOST_DESCRIBE_CLASS(StepSoapBrush, (CardSubStep), (), (), ())
};
CONTENT_TYPE(StepSoapBrush);

class StepSpray : public CardSubStep {
 public:
  // OnBeginDrag starts the spray without asking whether the pick was right, so a wrong one has to
  // be cut off afterwards.
  void PickWrongItem() override { Run(CutMist()); }

  void OnWake() override {
    CardSubStep::OnWake();
    tool->OnBeginDrag.Add(this, &StepSpray::OnBeginDrag);
    tool->OnEndDrag.Add(this, &StepSpray::OnEndDrag);
    BindAtStart();
  }
  void OnDisabled() override {
    if (_fxSpray) _fxSpray->Stop();  // its sound falls silent by itself
  }

 private:
  void Finish() override {
    groupStep->SetToolsInteractive(false);
    Unbind();
    tool->OnBeginDrag.Remove(this, &StepSpray::OnBeginDrag);
    tool->OnEndDrag.Remove(this, &StepSpray::OnEndDrag);
    CardSubStep::Finish();
    HideToolAndUnlock();
    CoverCup();
    // The drag handlers are already removed, so letting go would no longer silence the sound.
    StopHiss();
  }
  void OnBeginDrag() {
    CheckPickItem();
    // CutMist may have switched the object off after an earlier wrong pick, so it is switched on
    // before the effect plays.
    _fxSpray->Object().SetActive(true);
    _fxSpray->Play();
    LoopSounds::Of(*this).Play(ESound::Spray);
  }
  void OnEndDrag() {
    _fxSpray->Stop();
    StopHiss();
  }
  void StopHiss() { LoopSounds::Of(*this).Stop(ESound::Spray); }
  // Taken out of turn, it gives one short puff.
  Task CutMist() {
    co_await Frames(4);
    StopHiss();
    _fxSpray->Object().SetActive(false);
  }

  Ref<Effect> _fxSpray;

  BOOST_DESCRIBE_CLASS(StepSpray, (CardSubStep), (), (), (_fxSpray))
};
CONTENT_TYPE(StepSpray);

// Its card shows all that lies on the cup by now, in place of the single layers. The cloth comes on a tray.
class StepWipe : public CardSubStep {
 public:
  void StartStep() override {
    CardSubStep::StartStep();
    Run(DisableOldSprite());
  }
  // The tray moves in place of the bare tool, to the x that OnWake stored in defaultToolPos.
  void ShowTool() override { toolTween = Trays::SlideIn(*_toolBox, defaultToolPos.x, *tool); }
  void HideTool(float delay, Callback<> onComplete = {}) override {
    tool->ReturnToStartPosition();
    tool->Disable();
    // The slide may still be running, and would work on the tray together with the shrinking.
    toolTween.Kill();
    toolTween = Trays::ShrinkAway(*_toolBox, delay, std::move(onComplete));
  }

  void OnWake() override {
    // Keeps the place that Park returns for the tray, which ShowTool needs later.
    defaultToolPos = Trays::Park(*_toolBox, 5);
    BindAtStart();
    tool->OnBeginDrag.Add(this, &ToolSubStep::CheckPickItem);
  }

 private:
  void Finish() override {
    Unbind();
    tool->OnBeginDrag.Remove(this, &ToolSubStep::CheckPickItem);
    // Taken off before the card is filled, so the stain on the cloth keeps its last strength
    // whatever progress the filling may report.
    _scratchCardManager->OnProgress.Remove(this, &StepWipe::CheckProgress);
    _scratchCardManager->Object().SetActive(false);
    _scratchCardManager->Fill();
    HideTool(0.3f);
    CardSubStep::Finish();
  }
  void SetupScratchWithDraggable() override {
    CardSubStep::SetupScratchWithDraggable();
    // The offset is set after the shared setup, each time the step starts.
    _scratchWithDraggable->SetOffSet();
  }
  Task DisableOldSprite() {
    // The wiping card comes on two frames before the old layers go, so the cup is not seen bare in
    // between. Progress is listened to only after the change.
    _scratchCardManager->Object().SetActive(true);
    co_await Frames(2);
    for (const auto& layer : {_oldSurface, _spraySprite, _dirtySprite}) layer->SetActive(false);
    _scratchCardManager->OnProgress.Add(this, &StepWipe::CheckProgress);
  }
  // Progress serves directly as alpha: at 0.4 the stain is 0.4 opaque.
  void CheckProgress(float progress) { _dirtyWipe->SetAlpha(progress); }

  Ref<SceneObject> _toolBox;
  Ref<SceneObject> _spraySprite;
  Ref<SceneObject> _dirtySprite;
  Ref<SceneObject> _oldSurface;
  Ref<Picture> _dirtyWipe;  // the stain that grows on the cloth

  BOOST_DESCRIBE_CLASS(StepWipe, (CardSubStep), (), (),
                       (_toolBox, _spraySprite, _dirtySprite, _oldSurface, _dirtyWipe))
};
CONTENT_TYPE(StepWipe);

}  // namespace Quilmar::CleanHeadphone
