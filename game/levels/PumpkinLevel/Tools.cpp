/*
 * Registers the level's tools and drives the dust of the carving ones. A press clears old dust,
 * each held frame checks the dust collider for contact, and release stops the effect. _isStop
 * remembers between frames whether dust is falling, so the effect is started only on a change.
 */
#include "game/levels/PumpkinLevel/Tools.h"

namespace Tovari::PumpkinLevel {

CONTENT_TYPE(Knife);
CONTENT_TYPE(CuttingPumpkinObject);
CONTENT_TYPE(Spoon);
CONTENT_TYPE(Candle);
CONTENT_TYPE(Pencil);
CONTENT_TYPE(WaterTap);
CONTENT_TYPE(Wing);
CONTENT_TYPE(CarvingTool);
CONTENT_TYPE(BoxCutter);
CONTENT_TYPE(Chisel);
CONTENT_TYPE(PumpkinAnimationEvent);

void CarvingTool::OnPointerDown() {
  if (!CanDrag()) return;
  _fxPumpkinDrop->Object().SetActive(true);
  _fxPumpkinDrop->StopAndClear();
  DragAndDropByEventTrigger::OnPointerDown();
}

void CarvingTool::OnHold() {
  // Moving onto the interface counts as letting go, unless canHoverUI allows it.
  if (!canHoverUI && IsPointerOverUIObject()) return OnPointerUp();
  DragAndDropByEventTrigger::OnHold();
  if (!detectFXCollider) return;
  resultsFX = detectFXCollider->Overlaps(contactFilterFX);
  if (resultsFX.empty()) return StopDust();
  // Plays only on the first frame of contact; calling Play on every held frame could start the
  // effect over and over.
  if (std::exchange(_isStop, false)) _fxPumpkinDrop->Play();
}

void CarvingTool::OnPointerUp() {
  if (!CanDrag()) return;
  DragAndDropByEventTrigger::OnPointerUp();
  StopDust();
}

void CarvingTool::StopDust() {
  _isStop = true;
  _fxPumpkinDrop->Stop();
}

}  // namespace Tovari::PumpkinLevel
