/*
 * Carries pieces from a plate to their target, one on each trip, and ends the step when the plate
 * is empty. Take sets _isCarrying; a drop or a piece put back clears it, so no piece counts twice.
 */
#include "game/kits/ingredients/PlateStep.h"

#include "game/framework/AudioManager.h"

namespace Cooking::QoxCommon {

CONTENT_TYPE(PlateStep);

void PlateStep::StartStep() {
  MiniStepBase::StartStep();
  Tool().SetInitPosition();
  Tool().SetCallbackWithAction({this, &PlateStep::Take}, {}, {this, &PlateStep::LetGo});
  Tool().SetCallbackDone({this, &PlateStep::Drop});
}

void PlateStep::Finish() {
  Tool().SetActiveDrag(false);
  Tool().RemoveAllEvent();
  // The base finishes only when Cook calls back.
  Cook({this, [this] { MiniStepBase::Finish(); }});
}

void PlateStep::Take() {
  if (IsPlateEmpty()) return;
  AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
  _isCarrying = true;
  TakeNext();
}

void PlateStep::Drop() {
  if (!std::exchange(_isCarrying, false)) return;
  AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  Tool().ForceStopDrag();
  PutIn();
  // Asked after PutIn, so the piece just dropped is already accounted for.
  _goesHomeEmpty ? Tool().ResetPosition(!IsPlateEmpty()) : Tool().ResetPosition(!IsPlateEmpty(), 0.0f);
  if (IsPlateEmpty()) EndStep();
}

void PlateStep::LetGo() {
  if (!_isCarrying) return;
  AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  Callback<> putBack(this, [this] {
    // For a tool that goes home empty this runs now and is handed to ResetPosition too; the second
    // call finds the flag cleared.
    if (std::exchange(_isCarrying, false)) PutBack();
  });
  if (_goesHomeEmpty) putBack();
  Tool().ResetPosition(true, putBack);
}

}  // namespace Cooking::QoxCommon
