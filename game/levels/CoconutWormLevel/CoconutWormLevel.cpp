/*
 * Frames the camera for the worm level, holds the crackle of the fire and gives the steps their
 * shared helpers. The controller subscribes to LevelRest on waking, so a rest pauses the crackle
 * and its end resumes it. Steps start and stop that sound through the controller, so it can
 * outlast the step that lit the fire.
 */
#include "game/levels/CoconutWormLevel/CoconutWormLevel.h"

#include "game/framework/LevelRest.h"
#include "game/kits/common/LiesOn.h"
#include "game/shell/level/CameraController.h"

namespace Cooking::CoconutWormLevel {

CONTENT_TYPE(WormLevelStepController);
CONTENT_TYPE(WormStep);

void WormLevelStepController::StartLevel() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(5, false);
  StepController::StartLevel();
}

void WormLevelStepController::OnWake() {
  StepController::OnWake();
  LevelRest::OnChange.Add(this, [this](bool rests) { rests ? OnPause() : OnUnPause(); });
}

// The crackle is none of the audio manager's channels, so it is told of the player's setting here.
void WormLevelStepController::OnPlaySoundFire() {
  _fire->SetMuted(AudioManager::Instance().IsMuteSound());
  _fire->Play();
}

void WormLevelStepController::OnUnPause() {
  // The setting may have changed during the rest, so it is read again before the sound goes on.
  _fire->SetMuted(AudioManager::Instance().IsMuteSound());
  _fire->Resume();
}

bool WormStep::IsNear(const SceneObject& thing, const SceneObject& tray) {
  constexpr float kPixelsPerUnit = 192;  // of the canvas, under this level's camera
  // The limit of 300 pixels is 1.5625 units: 1.5 units give 288 and pass, while 1.6 give 307.2 and
  // pass only if the tray has a Picture that the thing lies on.
  float pixels = Distance(thing.Position(), tray.Position()) * kPixelsPerUnit;
  Trace::Write(fmt::format("{}", pixels));
  Ref<Picture> area = tray.Get<Picture>();
  return pixels < 300 || (area && LiesOn(thing, *area));
}

void WormStep::HideTutorial() {
  tutorialEventHandler->StopCounting();
  tutorialEventHandler->EndTutorial();
}

void WormStep::StopOnPause(ESound sound) {
  LevelRest::OnChange.Add(this, [this, sound] {
    if (IsRunning()) Stop(sound);
  });
}

}  // namespace Cooking::CoconutWormLevel
