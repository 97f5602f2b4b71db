#include "game/kits/ingredients/PlateStep.h"

#include "game/kits/common/SoundNamed.h"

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
  Cook({this, [this] { MiniStepBase::Finish(); }});
}

void PlateStep::Take() {
  if (IsPlateEmpty()) return;
  PlayIfAny(_takeSound);
  _isCarrying = true;
  TakeNext();
}

void PlateStep::Drop() {
  if (!std::exchange(_isCarrying, false)) return;
  PlayIfAny(_dropSound);
  Tool().ForceStopDrag();
  PutIn();
  _goesHomeEmpty ? Tool().ResetPosition(!IsPlateEmpty()) : Tool().ResetPosition(!IsPlateEmpty(), 0.0f);
  if (IsPlateEmpty()) EndStep();
}

void PlateStep::LetGo() {
  if (!_isCarrying) return;
  PlayIfAny(_dropSound);
  Callback<> putBack(this, [this] {
    if (std::exchange(_isCarrying, false)) PutBack();
  });
  if (_goesHomeEmpty) putBack();
  Tool().ResetPosition(true, putBack);
}

}  // namespace Cooking::QoxCommon
