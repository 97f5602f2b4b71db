#pragma once
#include "engine/motion/Clip.h"
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"

namespace LevelCream2 {

// Takes a tool to a place in its parent's space. The tween is the move; the turn goes on a little longer.
Tween SnapTo(SceneObject& tool, Vec3 position, Vec3 angles);
// Shows the animation, plays "stir_water", and hides it again.
void PlayStirWater(ClipPlayer& animator, Callback<> onCompleted);

// A second base for steps: after a tap the tool goes round in the bowl by itself.
class StirringLaps {
 public:
  Event<> OnReadyToStir;

 protected:
  // The points are read in the world and followed in the tool's parent: keep that at the origin.
  void ReadWaypoints();
  void AwaitTap();
  // Lap after lap, until the tween is killed.
  Tween GoRound(SceneObject& tool) const;

  Ref<Collider> _collider;
  std::vector<Ref<SceneObject>> _waypoints;
  Ref<Picture> _spriteStep11;  // the mixture, which shows entries 1 and 2 of the list in turn
  std::vector<Image> _listSpriteScrem;
  std::vector<Vec3> _waypointsPos;

  BOOST_DESCRIBE_CLASS(StirringLaps, (), (OnReadyToStir),
                       (_collider, _waypoints, _spriteStep11, _listSpriteScrem), ())
};

}  // namespace LevelCream2
