/*
 * Plays the steps of a level by name: the controller holds them in a map, and a switch ends the
 * current one before the next begins. Init has to come before SetStep, which finds only the steps
 * known by then.
 */
#include "game/kits/named/Step.h"

#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"

namespace Core {

CONTENT_TYPE(Step);
CONTENT_TYPE(StepController);
CONTENT_TYPE(LevelController);

void Step::OnEnter() {
  _isPlaying = true;
  Object().SetActive(true);
  HeartHandler::Instance().ReadyForNextStep();
}

void Step::OnExit() {
  _isPlaying = false;
  Object().SetActive(false);
}

void StepController::Init(const std::vector<Ref<Step>>& steps) {
  for (const auto& step : steps) {
    // Only a warning: of two steps with one id, the later takes the entry.
    if (GetStep(step->Id())) Log::Warning("WARNING! Contain step with id: " + step->Id());
    _stepDic[step->Id()] = step;
    step->Init(*this);
  }
}

void StepController::SetStep(const std::string& stepId) {
  Ref<Step> step = GetStep(stepId);
  // An unknown id leaves the current step playing.
  if (!step) return Log::Info(Path() + ": Not found step with id:" + stepId);
  if (_currentStep) _currentStep->OnExit();
  _currentStep = step;
  step->OnEnter();
}

Ref<Step> StepController::GetStep(const std::string& stepId) const {
  auto found = _stepDic.find(stepId);
  return found == _stepDic.end() ? nullptr : found->second;
}

void LevelController::OnWake() {
  CameraController::Instance().SetPosition(_cameraPosition.x, _cameraPosition.y);
  CameraController::Instance().SetSize(_orthographicSize, _isAdaptSize);
}

}  // namespace Core
