#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/common/TutorialInfor.h"
#include "game/shell/level/GameLevel.h"

namespace Cooking::LevelCupCake {

// What slides in comes from here, and what slides out goes as far.
inline constexpr float kOffScreen = 15;

class CupCakeLevel : public GameLevel {
 public:
  void InitAllStep() override;
  void EndLevel() override;
  // Whether this step follows the one that plays.
  bool ComesNext(const Ref<Step>& step) const;

  // A second list of steps runs beside the first, as far as the template moves it on.
  void StartStepParallel();
  void NextStepParallel();
  // Over a second. Below 0 it moves in.
  void ZoomCamera(float sizeIncreate);
  // `tutorialCount` is the bubble's place in the list.
  void ShowTutorial(TutorialType tutorialType, int tutorialCount);
  void HideTutorial() { _tutorialHandle->OnHideTutorial(); }

  void OnWake() override;

 private:
  std::vector<Ref<Step>> _stepParallels;
  int _currentStepParallelIndex = 0;
  Ref<Step> _currentStepParallel;
  Ref<Effect> _fxSparkle;
  Ref<TutorialHandle> _tutorialHandle;
  std::vector<TutorialInfor> _listTutorialInfor;

  BOOST_DESCRIBE_CLASS(CupCakeLevel, (GameLevel),
                       (StartStepParallel, NextStepParallel, ZoomCamera, ShowTutorial, HideTutorial), (),
                       (_stepParallels, _fxSparkle, _tutorialHandle, _listTutorialInfor))
};

// Sideways off the screen, where it is hidden.
Tween SlideAway(SceneObject& object, float x, float seconds);

}  // namespace Cooking::LevelCupCake
