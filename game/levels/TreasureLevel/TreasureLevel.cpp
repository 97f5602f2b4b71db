#include "engine/draw/Effect.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/flyin/ToolSlide.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace Quilmar::LevelTreasure {

// A golden apple is freed from its stone, coloured, mounted on a board and set with a gem and gold.
class TreasureLevel : public GameLevel {
 public:
  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10, false);
    _defaultApplePosition = _apple->Position();
    _apple->SetPosition(_defaultApplePosition.WithX(15));
  }

  void StartLevel() override {
    GameLevel::StartLevel();
    HeartHandler::Instance().ShowHeart(true);
    Move(*_apple, _defaultApplePosition, 0.6f);
  }

  void EndLevel() override {
    _blinkParticle->Play();
    GameLevel::EndLevel();
    LevelManager::Instance().WinLevel(1);
  }

 private:
  Ref<Effect> _blinkParticle;
  Ref<SceneObject> _apple;
  Vec3 _defaultApplePosition;

  BOOST_DESCRIBE_CLASS(TreasureLevel, (GameLevel), (), (), (_blinkParticle, _apple))
};
CONTENT_TYPE(TreasureLevel);

// The tools slide in side by side. None can be taken on its way.
class StepShowTools : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    ToolSlide::Park(_tools, 13);
  }

  void StartStep() override {
    ConditionStep::StartStep();
    ToolSlide::In(*this, _tools, 0.5f, {this, [this] { Count(); }});
  }

 private:
  std::vector<Ref<SceneObject>> _tools;

  BOOST_DESCRIBE_CLASS(StepShowTools, (Vessar::ConditionStep), (), (), (_tools))
};
CONTENT_TYPE(StepShowTools);

}  // namespace Quilmar::LevelTreasure
