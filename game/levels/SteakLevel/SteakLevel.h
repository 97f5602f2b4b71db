#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/Drops.h"
#include "game/kits/condition/StepWithTool.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

namespace LevelSteak {

// The template wins it.
class SteakLevel : public GameLevel {
 public:
  static Vec3 GetMouseWorldPosition() { return CameraController::GetMouseWorldPosition(); }
  static bool IsWithinBounds(const Picture& sprite) { return CameraController::IsWithinBounds(sprite); }

  void EndLevel() override;
  void OnWake() override;

 private:
  Ref<Effect> _fxSparkle;

  BOOST_DESCRIBE_CLASS(SteakLevel, (GameLevel), (), (), (_fxSparkle))
};

// Judges every pick of its tool from the level's start, so no tool may serve two steps.
class Step : public Vessar::StepWithTool {
 public:
  void InitStep() override;

 protected:
  virtual void OnCorrectStep();

 private:
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(Step, (Vessar::StepWithTool), (), (), ())
};

// The cut of one ingredient. It happens when the object is shown.
class Knife : public Component {
 public:
  void OnEnabled() override { Slice(); }

 protected:
  virtual void Slice();
  void ShowSliced();
  // Counts, and sends the result to its plate.
  void Serve();

  Ref<Picture> objectSliced;
  Ref<Picture> objectUnsliced;
  Ref<SceneObject> _targetPlate;

  BOOST_DESCRIBE_CLASS(Knife, (Component), (), (objectSliced, objectUnsliced, _targetPlate), ())
};

}  // namespace LevelSteak
