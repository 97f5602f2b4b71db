#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/kits/snapping/DraggableItem.h"
#include "game/shell/level/GameLevel.h"

// An old make-up box is emptied, washed, and filled with fresh powder. Whatever comes in threes is listed
// red, pink, white: the left plate, the right one and the extra one below.
namespace Tovari::Brelmo::Level2 {

// How far the box is lifted out of sight while the plates are worked on.
constexpr float kBoxLift = 10;

// The way in which tools, plates and cups come and go.
Tween Slide(SceneObject& thing, Vec3 to, float seconds = 0.5f);
void Sound(ESound sound);
void SetAllActive(const std::vector<Ref<SceneObject>>& objects, bool isActive);
// The camera goes to this height, and the background with it.
void LookAt(float y, SceneObject& background);

// Its last step wins it.
class LevelHopTrangDiem : public GameLevel {
 public:
  void StartLevel() override;

  BOOST_DESCRIBE_CLASS(LevelHopTrangDiem, (GameLevel), (), (), ())
};

// For developers: starts one of its levels below itself, without panel, music or level state.
class BrelmoTestLevel : public Component {
 public:
  void PlayLevel(int index);

 private:
  std::vector<Template<GameLevel>> _levels;
  Ref<GameLevel> _currentLevel;

  BOOST_DESCRIBE_CLASS(BrelmoTestLevel, (Component), (PlayLevel), (), (_levels, _currentLevel))
};

}  // namespace Tovari::Brelmo::Level2
