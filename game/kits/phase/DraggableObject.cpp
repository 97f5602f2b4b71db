/*
 * Holds what all drags share: listeners, grip, scale in the hand, target test and way home.
 * Derived classes decide when a pick begins and ends; they call CalculateOffset at its start, then
 * FollowPointer and CheckCollider while it is held. They also arm _wayHome in each pick, which
 * allows one reset.
 */
#include "game/kits/phase/DraggableObject.h"

CONTENT_TYPE(DraggableObject);

void DraggableObject::SetCallbackWithAction(Callback<> begin, Callback<> drag, Callback<> end) {
  if (begin) onBeginDrag.Add(std::move(begin));
  if (drag) onDrag.Add(std::move(drag));
  if (end) onEndDrag.Add(std::move(end));
}

void DraggableObject::RemoveEvent(const Callback<>& callback) {
  for (Event<>* event : {&onBeginDrag, &onDrag, &onEndDrag}) event->Remove(callback);
}

void DraggableObject::RemoveAllEvent() {
  // The listener that would restore the scale at the end may be among those removed.
  BackToOriginScale();
  for (Event<>* event : {&onBeginDrag, &onDrag, &onEndDrag}) event->RemoveAll();
}

void DraggableObject::SetActiveDrag(bool canDrag) {
  // Arrival applies this stored value, so a call made on the way isn't undone there.
  _wayHome.isActiveAtHome = canDrag;
  SwitchDrag(canDrag);
}

void DraggableObject::ResetPosition(Callback<> callback) { Reset({}, resetTime, std::move(callback)); }
void DraggableObject::ResetPosition(float duration, Callback<> callback) {
  Reset({}, duration, std::move(callback));
}
void DraggableObject::ResetPosition(bool isActiveDrag, Callback<> callback) {
  Reset(isActiveDrag, resetTime, std::move(callback));
}
void DraggableObject::ResetPosition(bool isActiveDrag, float duration, Callback<> callback) {
  Reset(isActiveDrag, duration, std::move(callback));
}

void DraggableObject::Reset(std::optional<bool> isActiveDrag, float seconds, Callback<> callback) {
  if (!_wayHome.Take()) return;
  // On the way it is locked in any case.
  bool isActive = _wayHome.IsUnderWay() ? _wayHome.isActiveAtHome : IsActiveDrag();
  // Under way the drag is already locked, so its present state would say nothing about what was
  // wanted; the stored value does. For example, a drag that was locked before a reset without an
  // argument arrives locked, while one reset with true arrives free.
  _wayHome.isActiveAtHome = isActiveDrag.value_or(isActive);
  SwitchDrag(false);
  _wayHome.Go(Object(), seconds, {this, [this, callback] {
                                    // Switched before the callback runs, so the callback can still
                                    // decide otherwise.
                                    SwitchDrag(_wayHome.isActiveAtHome);
                                    callback();
                                  }});
}

void DraggableObject::CheckCollider() {
  // Without a detector the old results stay as they are.
  if (!detectCollider2D) return;
  results = detectCollider2D->Overlaps(contactFilter);
  if (!results.empty()) onDone.Raise();
}

void DraggableObject::OnDisabled() {
  _grip.LetGo();
  BackToOriginScale();
}

bool DraggableObject::IsPointerOverUIObject() const { return Pointer::IsOverUi("UI"); }

void DraggableObject::CalculateOffset() {
  mousePosition = Pointer::WorldPosition().XY();
  isOffsetWithMouse ? _grip.Take(Position().XY()) : _grip.TakeByMiddle();
}

void DraggableObject::FollowPointer() {
  mousePosition = Pointer::WorldPosition().XY();
  _grip.Follow(*this);
}
