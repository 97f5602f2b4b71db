/*
 * Runs the frame of a hair dyeing level and the dropper that colours the hair. The level sets the
 * camera on starting, keeps a face blinking through a looped sequence, and reports the win when it
 * ends. The dropper works on its own: one call to AnimateRedColor() plays its whole course, and
 * its event at the end tells listeners that the colour is on. The two classes share no state.
 */
#include "engine/motion/Clip.h"
#include "game/kits/common/PlaySound.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace HairDyeLevel {

// A customer's hair is combed, creamed, steamed and dyed, while she blinks.
class DyingHairLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(15, false);
    // The shut eyes show for 0.05 seconds and the pass lasts 3. It loops without end, so
    // OnTeardown() has to kill it.
    _tween = Sequence(*this)
                 .Call({this, [this] { _sprite->SetImage(_sprite2); }})
                 .Wait(0.05f)
                 .Call({this, [this] { _sprite->SetImage(_sprite1); }})
                 .Wait(2.95f)
                 .Loops(-1, ELoop::BackAndForth);
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    LevelManager::Instance().WinLevel(3);
  }

  void OnTeardown() override { _tween.Kill(); }

 private:
  Ref<Picture> _sprite;
  Image _sprite1;  // eyes open
  Image _sprite2;  // and shut
  Tween _tween;

  BOOST_DESCRIBE_CLASS(DyingHairLevel, (GameLevel), (), (), (_sprite, _sprite1, _sprite2))
};
CONTENT_TYPE(DyingHairLevel);

// The dropper: it goes to its place over the head, and one drop colours all of the hair.
class DyedColor : public Component {
 public:
  void AnimateRedColor() {
    // The parts run one after the other: half a second to the place, half a second for the drop to
    // swell, a wait of 0.2 and a fall of 0.4, so Splash() comes after 1.6 seconds.
    _sq = Sequence(*this)
              .Then(Move(*this, _dropTransform->Position(), 0.5f))
              .Call({this, &DyedColor::Squeeze})
              .Then(Scale(*_dropWater, 1.0f, 0.5f))
              .Wait(0.2f)
              .Then(MoveY(*_dropWater, -3.9f, 0.4f).Local().Ease(EEase::InQuad))
              .Call({this, &DyedColor::Splash});
  }

  void OnWake() override { _anmator = Object().Get<ClipPlayer>(); }

 private:
  void Squeeze() {
    _anmator->Play("animation");
    _sound->Play();
    // Hung here before it falls, because the fall to -3.9 is in local units and is measured from
    // this parent.
    _dropWater->SetParent(&*_dropTransform, false);
  }

  void Splash() {
    _dropWater->SetActive(false);
    _dropFx->Play();
    Fade(*_dyeCreamRenderer, 1, 0.2f);
    // The dropper goes before OnComplete is raised, so listeners find it already hidden.
    Object().SetActive(false);
    OnComplete.Raise();
  }

  Ref<SceneObject> _dropTransform;
  Ref<SceneObject> _dropWater;
  Ref<Picture> _dyeCreamRenderer;
  Ref<Effect> _dropFx;
  Ref<PlaySound> _sound;
  Event<> OnComplete;
  Tween _sq;
  Ref<ClipPlayer> _anmator;

  BOOST_DESCRIBE_CLASS(DyedColor, (Component), (AnimateRedColor), (),
                       (_dropTransform, _dropWater, _dyeCreamRenderer, _dropFx, _sound, OnComplete))
};
CONTENT_TYPE(DyedColor);

}  // namespace HairDyeLevel
