/*
 * Adds slides and a switch for presses to the interface drag. Presses start switched off; after
 * InitEvent the picture takes hits only if the drag is active as well.
 */
#include "game/kits/phase/DragAndDropByEventTrigger.h"

#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"

CONTENT_TYPE(DragAndDropByEventTrigger);

void DragAndDropByEventTrigger::InitEvent() {
  SetTakesPresses(true);
  // OnEnabled marks the grip as held, so it is cleared here before any press.
  _grip.LetGo();
}

void DragAndDropByEventTrigger::RemoveAllEvent() {
  DragAndDropUI::RemoveAllEvent();
  RemoveAllDoneEvent();
  SetTakesPresses(false);
}

void DragAndDropByEventTrigger::InitPosition() {
  SetPosition(Camera::Level().ViewToWorld(initPosition.XY()).WithZ(0));
}

void DragAndDropByEventTrigger::StartPosition(Callback<> onComplete) {
  // Only x is used: the object keeps its height, whatever startPosition.y says.
  MoveX(*this, Camera::Level().ViewToWorld(startPosition.XY()).x, moveTime).OnComplete(std::move(onComplete));
}

void DragAndDropByEventTrigger::EndPosition(Callback<> onComplete) {
  AfterReal(delayTime, [this, onComplete] {
    // Worked out after the wait, so a camera that has moved meanwhile counts.
    MoveX(*this, Camera::Level().ViewToWorld(endPosition.XY()).x, moveTime).OnComplete(onComplete);
  });
}

void DragAndDropByEventTrigger::OnFirstFrame() {
  if (autoInitEvent) InitEvent();
}

// Where no presses are answered, the finger's release means nothing either; one by code does.
void DragAndDropByEventTrigger::OnPointerUp() {
  if (_takesPresses || !Pointer::IsUp()) DragAndDropUI::OnPointerUp();
}
