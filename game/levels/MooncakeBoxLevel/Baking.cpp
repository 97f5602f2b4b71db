// One tap on the oven's knob bakes the cakes.
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"

namespace Tovari::MoonCakeLevel::Step4 {

enum class ObjectType { Oven };
BOOST_DESCRIBE_ENUM(ObjectType, Oven)

class Oven : public LevelObject<ObjectType> {
 public:
  // The light and the cakes' baked look start together, but only the 2 second fade is waited for.
  // Both running sounds are cut before the one that announces the end.
  Task PlayCookAnimation() {
    AudioManager::Instance().PlaySound(ESound::MoonCake_Countdown);
    AudioManager::Instance().PlaySound(ESound::MoonCake_Microwave);
    Fade(*_light, 1, 1);
    co_await Fade(*_cookedOvenSpriteRenderer, 1, 2);
    Silence();
    AudioManager::Instance().PlaySound(ESound::MoonCake_MicrowaveDone);
    Fade(*_light, 0, 1);
  }

  // An oven that is disabled in the middle of baking may not reach the end of its task, so the
  // sounds are stopped here too.
  void OnDisabled() override { Silence(); }

 private:
  static void Silence() {
    AudioManager::Instance().StopSound(ESound::MoonCake_Microwave);
    AudioManager::Instance().StopSound(ESound::MoonCake_Countdown);
  }

  Ref<Picture> _cookedOvenSpriteRenderer;
  Ref<Picture> _light;

  BOOST_DESCRIBE_CLASS(Oven, (LevelObject<ObjectType>), (), (), (_cookedOvenSpriteRenderer, _light))
};
CONTENT_TYPE(Oven);

class MoonCakeStep4 : public PropStep {
 public:
  void StartStep() override {
    PropStep::StartStep();
    Tint(*_backgroundImage, BackgroundColorDefine::YELLOW, 0.5f);
    PlayFlyInAnimation(*_oven, MoveDirection::Up, 10, kFlight);
  }

  void OnEnabled() override {
    Listen(*_startOvenButton, _startOvenButton->OnClick, &MoonCakeStep4::OnStartOven);
  }

 private:
  void OnStartOven() {
    VibrationManager::Instance().Vibrate();
    // Locked at the first tap, so that a second one can't start another bake and another
    // ClearAway.
    _startOvenButton->SetInteractable(false);
    TurnTo(*_startOvenButton, {0, 0, -180}, 0.2f);
    _oven->Run(_oven->PlayCookAnimation());
    Run(ClearAway());
  }

  Task ClearAway() {
    // Baking takes 2 seconds and the light needs 1 more to go out, so the oven leaves at 3.
    // Nothing else ties the two tasks together: if PlayCookAnimation gets longer, this wait has to
    // grow with it.
    co_await Seconds(3);
    PlayFlyOutAnimation(*_oven, MoveDirection::Right, 15, kFlight);
    co_await Seconds(1);
    co_await ZoomTo(15);
    EndAndHide();
  }

  Ref<Picture> _backgroundImage;
  Ref<ObjectClickHandler> _startOvenButton;
  Ref<Oven> _oven;

  BOOST_DESCRIBE_CLASS(MoonCakeStep4, (PropStep), (), (), (_backgroundImage, _startOvenButton, _oven))
};
CONTENT_TYPE(MoonCakeStep4);

}  // namespace Tovari::MoonCakeLevel::Step4
