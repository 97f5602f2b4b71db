// The keycaps are pulled off a keyboard, everything is cleaned, and they rain back.
#include "engine/base/Random.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/ClosingLook.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Detection.h"
#include "game/shell/level/LevelManager.h"

namespace Vessar::LevelKeyboard {

// Pulled off, it waits above the screen, right over its place.
class Keycap : public Detectable {
 public:
  void Detect() override {
    _moveSound = SoundNamed("keyboard_step6");
    PlayIfAny(_moveSound);
    MoveY(*this, _yPosition + 8, 0.5f).Ease(EEase::Linear);
    Detectable::Detect();
  }

  void Drop() { MoveY(*this, _yPosition, 0.4f).Ease(EEase::Linear).OnComplete({this, &Keycap::Land}); }

  void OnWake() override {
    Detectable::OnWake();
    _yPosition = Position().y;
  }

 private:
  void Land() {
    _dropSound = SoundNamed("keyboard_step10");
    PlayIfAny(_dropSound);
  }

  float _yPosition = 0;
  ESound _moveSound = ESound::None;
  ESound _dropSound = ESound::None;

  BOOST_DESCRIBE_CLASS(Keycap, (Detectable), (), (), ())
};

// The rain of keycaps. It counts once, when the last of them sets off.
class Step10 : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _keycaps.front()->Object().Parent()->SetPosition({0, -11, 0});
  }

  // Goes on with the next keycap. There is never more than one rain.
  void StartDrop() {
    if (!HasKeycapsLeft()) return;
    StopDrop();
    _isRaining = true;
    _dropRoutine = StartRoutine(Rain());
  }

  void StopDrop() {
    if (!HasKeycapsLeft()) return;
    _isRaining = false;
    _dropRoutine.Stop();
  }

  void OnWake() override { LevelRest::OnChange.Add(this, &Step10::OnRest); }

 private:
  bool HasKeycapsLeft() const { return _startIndex < std::ssize(_keycaps); }

  Task Rain() {
    while (HasKeycapsLeft()) {
      co_await Seconds(Random::Range(0.05f, 0.1f));
      _keycaps[_startIndex++]->Drop();
    }
    Count();
    _keyboard->SetActive(false);
  }

  // The player can start the rain only once, so what a pause has stopped goes on by itself.
  void OnRest(bool rests) {
    if (rests && _isRaining) {
      StopDrop();
      _isHeldByPause = true;
    } else if (!rests && std::exchange(_isHeldByPause, false)) {
      StartDrop();
    }
  }

  std::vector<Ref<Keycap>> _keycaps;  // in the order in which they fall
  Ref<SceneObject> _keyboard;         // goes when all are back
  int _startIndex = 0;
  Running _dropRoutine;
  bool _isRaining = false;
  bool _isHeldByPause = false;

  BOOST_DESCRIBE_CLASS(Step10, (ConditionStep), (StartDrop, StopDrop), (), (_keycaps, _keyboard, _startIndex))
};

class LevelKeyboard : public GameLevel {
 public:
  void EndLevel() override {
    GameLevel::EndLevel();
    _sq = WinWithClosingLook(*this, _keyboardTransform->Position().XY());
  }

  void OnTeardown() override { _sq.Kill(); }

 private:
  Ref<SceneObject> _keyboardTransform;
  Tween _sq;

  BOOST_DESCRIBE_CLASS(LevelKeyboard, (GameLevel), (), (), (_keyboardTransform))
};

CONTENT_TYPE(Keycap);
CONTENT_TYPE(Step10);
CONTENT_TYPE(LevelKeyboard);

}  // namespace Vessar::LevelKeyboard
