#pragma once
#include "engine/draw/Effect.h"
#include "game/framework/Sounds.h"
#include "game/kits/ingredients/Clock.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/shell/level/TutorialHandle.h"

// The player taps the stove's button; it heats up while a clock runs, and nothing else can be touched. It
// still sounds when the step is over, until the level says that the cooking is done.
class TurnOnTheStove : public MiniStepBase {
 public:
  void SetCookingState(bool isCooked);

  void StartStep() override;
  virtual void ClickStoveButton();

 private:
  void CountHeat();
  void EndCooking();

  Ref<QoxCommon::Button2D> _stoveButton;
  Ref<SceneObject> _goButtonOn;
  Ref<SceneObject> _goElectricOn;
  std::vector<Ref<Effect>> _fxList;
  float _waitTime = 0;  // from the tap to the end
  float _heatTime = 0;  // of the counter from 0 to 100
  ESound _soundCookingName = ESound::None;
  Ref<Label> _txtNumber;
  Ref<SceneObject> _goCircleHighlight;
  Ref<Cooking::QoxCommon::Clock> _clock;
  bool _isShowTutorial = false;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;

  BOOST_DESCRIBE_CLASS(TurnOnTheStove, (MiniStepBase), (SetCookingState, ClickStoveButton), (),
                       (_stoveButton, _goButtonOn, _goElectricOn, _fxList, _waitTime, _heatTime,
                        _soundCookingName, _txtNumber, _goCircleHighlight, _clock, _isShowTutorial, _tutorial,
                        _tfTutorialPos))
};
