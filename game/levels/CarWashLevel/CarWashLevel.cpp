/*
 * Runs the car wash from the first dirt to the win. Play() gives every step its controller and
 * enters the first one; after that the steps ask for their successor through ChangeStep(), and the
 * current step gets a call each frame. A change first leaves the old step, which silences the
 * level, and then enters the new one. Winning leaves the last step in the same way and hands over
 * to the win controller.
 */
#include "game/levels/CarWashLevel/CarWashLevel.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace CarWashLevel {

CONTENT_TYPE(CarWashBaseStep);
CONTENT_TYPE(CarWashLevelController);
CONTENT_TYPE(CarWashWinController);

void CarWashBaseStep::OnExit() {
  if (_controller) _controller->StopAllSound();
}

// ---- The level

void CarWashLevelController::OnWake() {
  if (_bgCanvas) _bgCanvas->SetKind(ECanvas::Level);
}

void CarWashLevelController::Play() {
  CameraController::Instance().SetPosition(1, 0);
  CameraController::Instance().AdaptResolution(7, false);
  _rootLevel->SetActive(true);
  // All steps get their controller before the first is entered, since they need it to name the
  // next step and to stop the sounds.
  for (const auto& step : _steps) step->Init(*this);
  ChangeStep(ECarWashStepType::CleanDirt, 0);
}

void CarWashLevelController::OnFrame() {
  if (_curStep) _curStep->OnUpdate();
}

void CarWashLevelController::ChangeStep(ECarWashStepType stepType, float delayTime) {
  Run(EnterStep(stepType, delayTime));
}

Task CarWashLevelController::EnterStep(ECarWashStepType stepType, float delayTime) {
  co_await Seconds(delayTime);
  if (_curStep) {
    _curStep->OnExit();
    TryNextHint();  // there is one for each step
  }
  _curStep = FindStep(stepType);
  // For None, or a step that isn't in the list, there is no current step from here on and
  // OnFrame() does nothing.
  if (_curStep) _curStep->OnEnter();
}

Ref<CarWashBaseStep> CarWashLevelController::FindStep(ECarWashStepType stepType) {
  Ref<CarWashBaseStep> step = GetStep<CarWashBaseStep>(stepType);
  _curStepType = step ? stepType : ECarWashStepType::None;
  return step;
}

void CarWashLevelController::Win() {
  // A second call returns here, so the level is won once even if two things report it.
  if (std::exchange(_isWin, true)) return;
  // Leaving the last step stops the sounds a little after the win has begun. The two win sounds
  // are not in the list of StopAllSound(), so they play on.
  ChangeStep(ECarWashStepType::None, 0);
  _resultController->ShowWin();
}

void CarWashLevelController::StopAllSound() {
  constexpr ESound kSounds[] = {ESound::CarWash_Cha,    ESound::CarWash_Cha2,      ESound::CarWash_HutBui,
                                ESound::CarWash_Lau,    ESound::CarWash_MoveItem,  ESound::CarWash_Spray,
                                ESound::CarWash_Switch, ESound::CarWash_StartSound};
  AudioManager& audio = AudioManager::Instance();
  if (!audio.IsRunning()) return;
  for (ESound sound : kSounds) audio.StopSound(sound);
}

// ---- The win

void CarWashWinController::ShowWin() {
  _container->SetActive(true);
  LevelManager::Instance().WinLevel(2);
  PlayAnim();
}

void CarWashWinController::PlayAnim() {
  AudioManager::Instance().PlaySound(ESound::CarWash_Blink);
  AudioManager::Instance().PlaySound(ESound::CarWash_EndSound);
  _fxSparkle->Play();
  SceneObject& car = *_carSprite;
  KillTweens(car);
  // A whole car height is added to the top of the view, so the car doesn't stop half visible. With
  // the top at 5 and a car 3 high, the target is 8.
  float beyondTheTop = Camera::Level().Visible().max.y + _carSprite->WorldBounds().Size().y;
  MoveY(car, beyondTheTop, 2).Local().Ease(EEase::InBack);
}

}  // namespace CarWashLevel
