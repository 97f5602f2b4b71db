/*
 * Carries a draggable tool that changes its drawing order when it enters the tank from above.
 * `OnFrame` decides from the height whether it is inside, and only then holds it between the walls
 * and turns it. Letting go resets the state, the order and the mark.
 */
#include "game/levels/AquariumLevel/CleanDraggable.h"

#include "game/kits/common/KeepBetween.h"

namespace Quilmar::LevelCleanAquariumFish {

CONTENT_TYPE(CleanDraggable);

void CleanDraggable::SetSortingOrder(int back, int front) {
  for (const auto& item : _backItems) item->SetOrder(back);
  for (const auto& item : _frontItems) item->SetOrder(front);
}

void CleanDraggable::OnWake() {
  Draggable::OnWake();
  _defaultSortingOrder = _spriteRenderer->Order();
  OnBeginDrag.Add(this, &CleanDraggable::OnPicked);
  OnEndDrag.Add(this, &CleanDraggable::OnReleased);
  _previousX = Position().x;
}

void CleanDraggable::OnFrame() {
  if (!IsDragging()) return;
  // Below the band the state is kept. With limits 7.2 and 9, a tool at 8 is inside and at 9.5
  // outside; at 5 it stays whatever it was, so it cannot get in through the side.
  if (Position().y >= _limitBottomY) SetInTank(Position().y < _limitTopY);
  Draggable::OnFrame();
  _wayIn->SetActive(IsDragging() && !_isChangeSortingOrder);
  if (!_isChangeSortingOrder) return;
  if (_limitLeft && Position().x < _limitLeft->Position().x) {
    SetPosition({_limitLeft->Position().x, Position().y, 0});
  }
  KeepBetween(*this, {}, _limitRightBottom);
  if (_isFlip) FaceItsWay();
}

void CleanDraggable::SetInTank(bool isInTank) {
  _isChangeSortingOrder = isInTank;
  if (isInTank) return SetSortingOrder(_backSortingOrder, _frontSortingOrder);
  SetSortingOrder(_defaultSortingOrder, _defaultSortingOrder + 1);
}

void CleanDraggable::OnPicked() {
  if (_isDisableMainSprite) _spriteRenderer->SetEnabled(false);
}

void CleanDraggable::OnReleased() {
  SetInTank(false);
  _wayIn->SetActive(false);
  if (_isDisableMainSprite) _spriteRenderer->SetEnabled(true);
}

void CleanDraggable::FaceItsWay() {
  float x = Position().x;
  if (x != _previousX) Object().SetScale({x > _previousX ? -1.0f : 1.0f, 1, 1});
  _previousX = x;
}

}  // namespace Quilmar::LevelCleanAquariumFish
