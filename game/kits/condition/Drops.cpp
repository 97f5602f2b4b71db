/*
 * Helpers for steps in which a picture can be reached by a carried tool or by the bare finger.
 * They test for a drop or a tap, make a tool ready or take its listeners away, and swap what is
 * shown.
 */
#include "game/kits/condition/Drops.h"

#include "engine/touch/Pointer.h"
#include "game/kits/common/LiesOn.h"
#include "game/shell/level/CameraController.h"

namespace Vessar {

bool IsHeldOn(const Draggable& tool, const Picture& target) {
  return tool.IsDragging() && (CameraController::IsWithinBounds(target) || LiesOn(tool, target));
}

bool IsTapped(const Picture& target) {
  return Pointer::IsDown() && !Pointer::IsOverUi() && CameraController::IsWithinBounds(target);
}

void Arm(Draggable& tool) {
  tool.SetCanBack();
  tool.ResetStartPosition();
}

void Disarm(Draggable& tool) {
  tool.OnBeginDrag.RemoveAll();
  tool.OnEndDrag.RemoveAll();
}

void Exchange(Draggable& tool, SceneObject& standIn) {
  tool.Disable();
  tool.Object().SetActive(false);
  standIn.SetActive(true);
}

Tween SlideOver(SceneObject& leaving, SceneObject& coming) {
  KillTweens(leaving);
  KillTweens(coming);
  // The first part moves 15 units from wherever it stands, whereas the second goes to x = 0
  // itself, 0.3 seconds later.
  MoveX(leaving, -15, 1).By();
  return MoveX(coming, 0, 1).Delay(0.3f);
}

}  // namespace Vessar
