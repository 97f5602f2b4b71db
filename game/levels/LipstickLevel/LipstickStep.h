#pragma once
#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/LipstickLevel/Props.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::LipstickLevel {

// What the level's steps do alike with their hand, their sounds and their tools.
class LipstickStep : public StepBase {
 protected:
  static void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }
  static void PlayAndVibrate(ESound sound) {
    Play(sound);
    VibrationManager::Instance().Vibrate(150);
  }
  void PlayPickSound() { Play(ESound::Noodle_moveitem); }

  // The hand goes, and doesn't come back by itself.
  void DismissHint() {
    tutorialEventHandler->StopCounting();
    tutorialEventHandler->EndTutorial();
  }
  void OnPicked() {
    PlayPickSound();
    DismissHint();
  }
  void Finish() override {
    if (tutorialEventHandler) DismissHint();
    StepBase::Finish();
  }

  // Hidden and locked, beside the screen.
  static void Park(DragAndDropByEventTrigger& tool) {
    tool.InitPosition();
    tool.SetCanDrag(false);
    tool.Object().SetActive(false);
  }
  // Let go in the air, it glides back to where it lay, with whatever it holds.
  static void LetReturn(DragAndDropByEventTrigger& tool) {
    tool.onEndDrag.Add(&tool, [&tool] {
      if (!tool.IsDone) tool.ResetPosition();
    });
  }
  // The step starts when the tool has arrived.
  void StartWith(DragAndDropByEventTrigger& tool) {
    tutorialEventHandler->PlayTutorial();
    tool.Object().SetActive(true);
    tool.StartPosition({this, [this, &tool] {
                          tool.SetInitPosition();
                          tool.SetCanDrag(true);
                          StepBase::StartStep();
                        }});
  }
  // Steps share relays, so each takes the one before off.
  static void OnEndOf(QoxCommon::AnimationEvent& relay, Callback<> callback) {
    relay.OnEndEvent.RemoveAll();
    relay.OnEndEvent.Add(std::move(callback));
  }

  BOOST_DESCRIBE_CLASS(LipstickStep, (StepBase), (), (), ())
};

}  // namespace Tovari::LipstickLevel
