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
    tool.onEndDrag.Add(&tool, [&tool] { KeepInReach(tool); });
    tool.InitPosition();
    tool.SetCanDrag(false);
    tool.Object().SetActive(false);
  }
  // A tool lies where it is let go, but never beyond the screen's edge or under the panel's buttons.
  static void KeepInReach(DragAndDropByEventTrigger& tool) {
    const Vec3 least = Camera::Level().ViewToWorld({0.08f, 0.05f});
    const Vec3 most = Camera::Level().ViewToWorld({0.92f, 0.8f});
    const Vec3 place = tool.Position();
    tool.SetPosition({std::clamp(place.x, least.x, most.x), std::clamp(place.y, least.y, most.y)});
  }
  // The step starts when the tool has arrived.
  void StartWith(DragAndDropByEventTrigger& tool) {
    tutorialEventHandler->PlayTutorial();
    tool.Object().SetActive(true);
    tool.StartPosition({this, [this, &tool] {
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
