#pragma once
#include "engine/draw/Image.h"
#include "game/shell/level/Step.h"

class BaseLevel : public Component {
 public:
  virtual void Play() = 0;

  BOOST_DESCRIBE_CLASS(BaseLevel, (Component), (Play), (), ())
};

// The root of a level. It starts its steps one after another, each when the one before tells its end.
class GameLevel : public BaseLevel {
 public:
  void Play() override { StartLevel(); }
  virtual void InitAllStep();
  virtual void StartLevel();
  // Every end of any listed step leads here, whichever step runs.
  virtual void NextStep();
  // After the last step. A level wins here, unless its template does.
  virtual void EndLevel() {}

  // The player has got past what the present hint shows.
  virtual void TryNextHint();
  virtual Image GetCurrentHint();
  virtual std::vector<Image> GetFullHint();
  int HintIndex() const { return currentHintIndex; }

  // For templates, which call their root: "/.SetWinLevel(2)".
  void StartCutscene(bool canSkipCutscene);
  void EndCutscene();
  void SetWinLevel(float timeDelay);
  void SetWinLevelWithoutOutro(float timeDelay);

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  std::vector<Ref<Step>> stepList;
  int currentStepIndex = 0;
  Ref<Step> currentStep;
  int currentHintIndex = 0;

  BOOST_DESCRIBE_CLASS(GameLevel, (BaseLevel),
                       (NextStep, EndLevel, TryNextHint, StartCutscene, EndCutscene, SetWinLevel,
                        SetWinLevelWithoutOutro),
                       (stepList, currentStepIndex, currentStep, currentHintIndex), ())
};
