/*
 * Opens a locked box by itself and then hands the medicines over for sorting. Starting the level
 * calls BoxClose::Unlock, which spins the digits, shows the sevens, lowers the lock and calls
 * back; only then is the open box shown and the medicines scattered. Ending the level plays the
 * sparkle and asks for the win.
 */
#include "engine/base/Random.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Effect.h"
#include "engine/draw/Shapes.h"
#include "game/framework/AudioManager.h"
#include "game/kits/sorting/Level1V3.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace MedicineSortLevel {

// Makes the canvas on its object a part of the level's world, seen by the level's camera.
class CanvasInLevel : public Component {
 public:
  // An object without a Canvas is left as it is.
  void OnWake() override {
    canvas = Object().Get<Canvas>();
    if (canvas) canvas->SetKind(ECanvas::Level);
  }

 private:
  Ref<Canvas> canvas;

  BOOST_DESCRIBE_CLASS(CanvasInLevel, (Component), (), (), ())
};
CONTENT_TYPE(CanvasInLevel);

// The closed box. Its combination lock spins, finds the sevens and drops its parts.
class BoxClose : public Component {
 public:
  // Each round sets new digits and holds them for `_spinDuration`, so the defaults give 3 rounds
  // of 0.4 seconds, 1.2 in all. A spin still running is killed first, and the callback is kept
  // until ShowFinalCode calls it.
  void Unlock(Callback<> onCompleted) {
    _onCompleted = std::move(onCompleted);
    _sequence.Kill();
    Sequence spin(*this);
    spin.Call({this, &BoxClose::ShowRandomCode}).Wait(_spinDuration);
    _sequence = spin.Loops(_spinCount).OnComplete({this, [this] { Run(ShowFinalCode()); }});
  }

  // The halves must be placed in the content where they belong at the end. Those places are
  // remembered before both are shifted to their starting heights, and ShowFinalCode moves them
  // back.
  void OnWake() override {
    _boxBotDefaultPos = _boxBot->LocalPosition();
    _boxTopDefaultPos = _boxTop->LocalPosition();
    _boxBot->SetLocalPosition(_boxBotDefaultPos.WithY(-0.69f));
    _boxTop->SetLocalPosition(_boxTopDefaultPos.WithY(2.02f));
    if (_boxShadow) _boxShadow->SetAlpha(0);
  }

 private:
  void ShowRandomCode() {
    for (const auto& label : _textNumbers) label->SetText(std::to_string(Random::Range(0, 7)));
  }

  // Lock parts start 0.2 seconds apart but move for 0.3, so their falls overlap. With three parts
  // they start at 0.3, 0.5 and 0.7, and the halves follow at 1.2, after the last part has come to
  // rest at 1.0.
  Task ShowFinalCode() {
    for (const auto& label : _textNumbers) label->SetText("7");
    AudioManager::Instance().PlaySound(ESound::TableSort_Open_Box);
    co_await Seconds(0.3);
    for (const auto& part : _lockParts) {
      MoveY(*part, -0.081f, 0.3f).Local().Ease(EEase::InOutSine);
      co_await Seconds(0.2);
    }
    co_await Seconds(0.3);
    MoveY(*_boxBot, _boxBotDefaultPos.y, 0.3f).Local();
    MoveY(*_boxTop, _boxTopDefaultPos.y, 0.3f).Local();
    if (_boxShadow) Fade(*_boxShadow, 1, 0.3f).Delay(0.2f);
    _onCompleted();
  }

  Ref<SceneObject> _boxBot;
  Ref<SceneObject> _boxTop;
  Ref<Picture> _boxShadow;
  std::vector<Ref<Label>> _textNumbers;
  std::vector<Ref<SceneObject>> _lockParts;
  float _spinDuration = 0.4f;
  int _spinCount = 3;
  Tween _sequence;
  Vec3 _boxBotDefaultPos;
  Vec3 _boxTopDefaultPos;
  Callback<> _onCompleted;

  BOOST_DESCRIBE_CLASS(BoxClose, (Component), (), (),
                       (_boxBot, _boxTop, _boxShadow, _textNumbers, _lockParts, _spinDuration, _spinCount))
};
CONTENT_TYPE(BoxClose);

// The box opens by itself; then each medicine finds its place in it.
class MedicineSortLevel : public GameLevel {
 public:
  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(6, false);
  }
  // The opening sound may still be playing when the level is left.
  void OnTeardown() override { AudioManager::Instance().StopSound(ESound::TableSort_Open_Box); }

  void StartLevel() override {
    GameLevel::StartLevel();
    _boxClose->Unlock({this, &MedicineSortLevel::ShowOpenBox});
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    _blingEffect->Object().SetActive(true);
    _blingEffect->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(1.5f);
  }

 private:
  void ShowOpenBox() {
    _boxClose->Object().SetActive(false);
    _boxOpen->SetActive(true);
    // The list may hold other kinds of steps or empty references; the cast gives null for both,
    // and they are passed over.
    for (const auto& step : stepList) {
      if (auto* medicine = dynamic_cast<Level1V3*>(step.OrNull())) medicine->RandomPosition();
    }
  }

  Ref<Effect> _blingEffect;
  Ref<BoxClose> _boxClose;
  Ref<SceneObject> _boxOpen;

  BOOST_DESCRIBE_CLASS(MedicineSortLevel, (GameLevel), (), (), (_blingEffect, _boxClose, _boxOpen))
};
CONTENT_TYPE(MedicineSortLevel);

}  // namespace MedicineSortLevel
