#include "game/framework/AudioManager.h"
#include "game/kits/brush/ScratchDraggable.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ProgressBar.h"

// A surface is worked on with a tool, and a bar may show how far it is. Who watches the card counts it; what
// is left of it then comes by itself.
class StepScratchObject : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _draggable->SetCantBack();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _draggable->SetCanBack();
    _draggable->ResetStartPosition();
    _draggable->OnBeginDrag.Add(this, &StepScratchObject::Pick);
    _draggable->OnEndDrag.Add(this, &StepScratchObject::Place);
    _scratchDraggable->SetCanScratch(true);
    FirstCard().OnProgress.Add(this, &StepScratchObject::Show);
    if (_progressBar) _progressBar->SetActive(true);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _scratchDraggable->SetCanScratch(false);
    _draggable->SetCanBack();
    _draggable->ReturnToStartPosition();
    _draggable->SetInteractable(false);
    _draggable->OnBeginDrag.Remove(this, &StepScratchObject::Pick);
    _draggable->OnEndDrag.Remove(this, &StepScratchObject::Place);
    FirstCard().OnProgress.Remove(this, &StepScratchObject::Show);
    Cards::Finish(_scratchDraggable->CardList());
    if (_progressBar) _progressBar->SetActive(false);
  }

 private:
  ScratchCard& FirstCard() const { return *_scratchDraggable->CardList().at(0); }
  void Pick() { AudioManager::Instance().PlaySound(ESound::SFX_Pick_up); }
  // A pause lets go what isn't held, too.
  void Place() {
    if (_draggable->IsDragging()) AudioManager::Instance().PlaySound(ESound::SFX_Place);
  }
  void Show(float progress) {
    if (_progressBar)
      _progressBar->SetProgress(FirstCard().Mode() == EScratch::Erase ? progress : 1 - progress);
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<QV::Utilities::ScratchDraggable> _scratchDraggable;
  Ref<LevelMatcha::ProgressBar> _progressBar;

  BOOST_DESCRIBE_CLASS(StepScratchObject, (Vessar::ConditionStep), (), (),
                       (_draggable, _scratchDraggable, _progressBar))
};
CONTENT_TYPE(StepScratchObject);
