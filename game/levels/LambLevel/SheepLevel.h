#pragma once
#include "engine/draw/Background.h"
#include "engine/draw/Effect.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Drops.h"
#include "game/kits/condition/StepWithTool.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

namespace Quilmar::LevelSheep {

class SheepLevel : public GameLevel {
 public:
  static Vec3 GetMouseWorldPosition() { return CameraController::GetMouseWorldPosition(); }
  static bool IsWithinBounds(const Picture& renderer, Vec3 point = GetMouseWorldPosition()) {
    return CameraController::IsWithinBounds(renderer, point);
  }

  // Fades over to another place. The two backgrounds take turns.
  void SetBg(const std::string& sprite, const std::string& coats);
  void ZoomOut(float delay, Callback<> onComplete);
  void ZoomIn();
  void SetActiveBlock(bool active) { _imageBlock->SetActive(active); }

  void EndLevel() override;
  void OnWake() override;
  void OnTeardown() override;

 private:
  void Win();

  Ref<Effect> _fxSparkle;
  Ref<Background> _oldBg;
  Ref<Background> _bg;
  Ref<SceneObject> _imageBlock;

  BOOST_DESCRIBE_CLASS(SheepLevel, (GameLevel), (ZoomIn, SetActiveBlock), (),
                       (_fxSparkle, _oldBg, _bg, _imageBlock))
};

// Its tool is judged by a `CheckCorrectTool`, so that one may serve several steps.
class Step : public Vessar::StepWithTool {
 public:
  void StartStep() override;

 protected:
  bool IsToolOn(const Picture& target) const { return IsToolAtWork() && SheepLevel::IsWithinBounds(target); }

  BOOST_DESCRIBE_CLASS(Step, (Vessar::StepWithTool), (), (), ())
};

// Several things go onto one target, where a stand-in is shown for each.
class StepEquippable : public Vessar::ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;

 protected:
  virtual void OnBeginDragCallback();
  virtual void OnEndDragCallback();
  // Places what has just been dropped on the target, if anything has.
  bool PlaceDropped();
  bool IsAllPlaced() const { return count == std::ssize(draggables); }
  void Finish() override;

  Ref<Picture> targetSr;
  std::vector<Ref<Vessar::Draggable>> draggables;
  std::vector<Ref<SceneObject>> equipObjects;
  Ref<PlaySound> _pickSound;
  Ref<PlaySound> _placeSound;
  int count = 0;

  BOOST_DESCRIBE_CLASS(StepEquippable, (Vessar::ConditionStep), (),
                       (targetSr, draggables, equipObjects, _pickSound, _placeSound), ())
};

}  // namespace Quilmar::LevelSheep
