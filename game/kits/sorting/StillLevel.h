#pragma once
#include "engine/draw/Canvas.h"
#include "engine/draw/Effect.h"
#include "game/shell/level/GameLevel.h"

namespace LevelWorldSort {

// A level of one still view with a canvas in it, which sparkles and wins after its last step.
class StillLevel : public GameLevel {
 public:
  void StartLevel() override;
  void EndLevel() override;

 private:
  Ref<Effect> _blingEffect;
  Ref<Canvas> _canvas;

  BOOST_DESCRIBE_CLASS(StillLevel, (GameLevel), (), (), (_blingEffect, _canvas))
};

}  // namespace LevelWorldSort
