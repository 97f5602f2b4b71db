#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/shell/level/GameLevel.h"

namespace QoxCommon {

// The root of the phase kit's levels. When the level rests it takes everything out of the player's hand.
class StepController : public GameLevel {
 public:
  void EndLevel() override;
  // Drags that are locked are left alone.
  virtual void ReleaseAllDrag();
  // No further step will start.
  virtual void StopAllStepLevel();
  // Levels stop their looped sounds here, at their end.
  virtual void StopAllSoundInLevel() {}

  void OnWake() override;

 protected:
  std::vector<Ref<DragAndDropUI>> dragUIList;
  std::vector<Ref<DragAndDropByCollider>> dragColliderList;
  Ref<Effect> fxEndLevel;

  BOOST_DESCRIBE_CLASS(StepController, (GameLevel), (ReleaseAllDrag, StopAllStepLevel, StopAllSoundInLevel),
                       (dragUIList, dragColliderList, fxEndLevel), ())
};

}  // namespace QoxCommon
