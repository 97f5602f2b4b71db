/*
 * Two shortcuts for the level's steps: one passes a hint request to the current level, the other
 * steers the camera's place and size in one call.
 */
#pragma once
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Noodles {

inline void TryNextHint() { LevelManager::Instance().CurLevelInstance()->TryNextHint(); }

// Moves and zooms at once.
inline void LookAt(Vec2 place, float size, float seconds, Callback<> onArrival = {}) {
  CameraController::Instance().DoPosition(place.x, place.y, seconds);
  // Only the zoom carries the callback; the move is given the same duration.
  CameraController::Instance().SetSizeWithTween(size, seconds, 0, std::move(onArrival));
}

}  // namespace Noodles
