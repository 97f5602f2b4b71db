#pragma once
#include "game/shell/level/Step.h"

namespace ExportFoot {

// Runs its steps by itself, from its first frame on, and knows no level manager. Whoever uses it wins the
// level in its own way at the end.
class GameLevel : public Component {
 public:
  virtual void InitAllStep();
  virtual void Play() { StartLevel(); }
  virtual void StartLevel();
  virtual void NextStep();
  virtual void EndLevel() {}

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFirstFrame() override { Play(); }

 protected:
  std::vector<Ref<Step>> stepList;
  Ref<Step> currentStep;
  int currentStepIndex = 0;
  float levelOutroDuration = 0;

  BOOST_DESCRIBE_CLASS(GameLevel, (Component), (Play, NextStep, EndLevel),
                       (stepList, currentStep, currentStepIndex, levelOutroDuration), ())
};

}  // namespace ExportFoot
