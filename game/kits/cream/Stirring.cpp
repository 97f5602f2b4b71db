/*
 * Moves a stirring tool to its place, plays the water clip, and leads the tool round stored
 * points, which `ReadWaypoints` must have filled before `GoRound` is called.
 */
#include "game/kits/cream/Stirring.h"

#include "engine/base/Log.h"

namespace LevelCream2 {

CONTENT_TYPE(StirringLaps);

Tween SnapTo(SceneObject& tool, Vec3 position, Vec3 angles) {
  // Tweens still running on the tool would pull against the new ones.
  KillTweens(tool);
  // Only the z angle is used. The turn ends 0.2 seconds after the returned move.
  Turn(tool, angles.z, 0.6f).Local();
  return Move(tool, position, 0.4f).Local();
}

void PlayStirWater(ClipPlayer& animator, Callback<> onCompleted) {
  animator.Object().SetActive(true);
  animator.Play("stir_water");
  // Listeners from an earlier call would otherwise be called again at this clip's end.
  animator.OnEnd.RemoveAll();
  animator.OnEnd.Add(&animator, [&animator, onCompleted] {
    animator.Object().SetActive(false);
    onCompleted();
  });
}

void StirringLaps::ReadWaypoints() {
  _waypointsPos.clear();
  for (const auto& waypoint : _waypoints) _waypointsPos.push_back(waypoint->Position());
}

void StirringLaps::AwaitTap() {
  Log::Info("PerformStep");
  _collider->SetEnabled(true);
  OnReadyToStir.Raise();
}

Tween StirringLaps::GoRound(SceneObject& tool) const {
  KillTweens(tool);
  tool.SetLocalPosition(_waypointsPos.at(0));
  return Follow(tool, _waypointsPos, 1.5f, true, true).Local().Loops(-1);
}

}  // namespace LevelCream2
