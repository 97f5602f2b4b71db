#pragma once
#include "engine/touch/Pointer.h"
#include "game/framework/UIManager.h"

// One frame of a drag that looks for the finger by itself. `pick(point)` says whether a press takes
// something, `follow(point)` moves that, and `drop(isOverUi)` lets go: with the finger, or when it reaches
// the interface.
template <class Pick, class Follow, class Drop>
void PollHold(bool& isHeld, Pick pick, Follow follow, Drop drop) {
  const Vec3 point = Pointer::WorldPosition().WithZ(0);
  const bool isOverUi = UIManager::Instance().IsPointerOverUIObject();
  if (!isHeld && !isOverUi && Pointer::IsDown()) isHeld = pick(point);
  if (!isHeld) return;
  if (!isOverUi) follow(point);
  if (!isOverUi && Pointer::IsHeld()) return;
  isHeld = false;
  drop(isOverUi);
}
