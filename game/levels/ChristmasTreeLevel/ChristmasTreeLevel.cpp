#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/OrderDraggable.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace ChristmasTreeLevel {

// A seedling is watered, fed and trimmed until it is tall enough to be dressed.
class ChristmasTreeLevel : public GameLevel {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(10.5f, false);
    GameLevel::StartLevel();
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    AudioManager::Instance().PlaySound(ESound::SFX_Win);
    LevelManager::Instance().WinLevel(4.5f);
    Camera& camera = CameraController::Instance().Camera();
    _sq = Sequence(*this).Then(Move(camera, {0, 3, -10}, 1.5f)).With(Zoom(camera, 8, 1.5f));
  }

  void ReadyForNextStep() { HeartHandler::Instance().ReadyForNextStep(); }

 private:
  Tween _sq;

  BOOST_DESCRIBE_CLASS(ChristmasTreeLevel, (GameLevel), (ReadyForNextStep), (), ())
};
CONTENT_TYPE(ChristmasTreeLevel);

class ChristmasTree : public Component {
 public:
  // Ducks, stretches, and is the tree of that stage.
  void GrowUp(int index) {
    float rate = _scaleRates.at(index);
    _sq = Sequence(*this)
              .Then(Scale(*this, {1.05f, 0.95f, 0}, 0.3f))
              .Then(Scale(*this, {rate * 0.9f, rate * 1.1f, 0}, 0.1f))
              .Call({this, [this, index] { Show(index); }})
              .Then(Scale(*this, {1, 1, 0}, 0.4f));
  }

  void OnWake() override { _renderer = Object().Get<Picture>(); }

 private:
  void Show(int index) {
    _fx->Play();
    _sound->Play();
    _renderer->SetImage(_treeSprites.at(index));
    Object().SetScale({0.9f, 1.1f, 0});
  }

  Ref<Effect> _fx;
  Ref<PlaySound> _sound;
  std::vector<Image> _treeSprites;
  std::vector<float> _scaleRates;  // each stage's size in shares of the one before
  Ref<Picture> _renderer;
  Tween _sq;

  BOOST_DESCRIBE_CLASS(ChristmasTree, (Component), (GrowUp), (), (_fx, _sound, _treeSprites, _scaleRates))
};
CONTENT_TYPE(ChristmasTree);

// What is tilted in the hand so that something comes out of it.
class TiltedTool : public Component {
 public:
  void OnWake() override {
    _orderDraggable = Object().Get<OrderDraggable>();
    _orderDraggable->OnBeginDrag.Add(this, &TiltedTool::BeginDrag);
    _orderDraggable->OnEndDrag.Add(this, &TiltedTool::EndDrag);
  }

 protected:
  virtual void BeginDrag() {}
  virtual void EndDrag() {
    _rotateTween.Kill();
    _fx->StopAndClear();
    _isDetect = false;
    Object().SetAngle(0);
  }

  Ref<Effect> _fx;
  Ref<OrderDraggable> _orderDraggable;
  Tween _rotateTween;
  bool _isDetect = false;  // it is over its target

  BOOST_DESCRIBE_CLASS(TiltedTool, (Component), (), (_fx), ())
};
CONTENT_TYPE(TiltedTool);

class Fertilizer : public TiltedTool {
 protected:
  void BeginDrag() override {
    _rotateTween = Turn(*this, 50, 0.2f);
    _fx->Play();
  }

  BOOST_DESCRIBE_CLASS(Fertilizer, (TiltedTool), (), (), ())
};
CONTENT_TYPE(Fertilizer);

// Counts one condition when it has watered for long enough, in any number of passes.
class Sprinkler : public TiltedTool {
 public:
  // Let go before it had watered for long enough.
  Event<> OnInterrupted;

  void Detect(bool value) {
    // On its way home it may cross the tree, but upright.
    _isDetect = value && _orderDraggable->IsDragging();
    _isDetect ? _fx->Play() : _fx->Stop();
    _isDetect ? _sound->Play() : _sound->Stop();
  }

  // It can count once more.
  void Reset() {
    _isDetect = false;
    _isCompleted = false;
    _processTime = 0;
  }

  void OnFrame() override {
    if (!_isDetect || _isCompleted) return;
    _processTime += Clock::DeltaTime();
    _soil->SetAlpha(1 - std::min(_processTime / _targetTime, 1.0f));
    if (_processTime < _targetTime) return;
    StepConditionDetector::CountAction.Raise();
    _orderDraggable->OnEndDrag.Raise();
    _orderDraggable->SetInteractable(false);
    _orderDraggable->ReturnToStartPosition();
    _orderDraggable->SetInteractable(true);
    _isCompleted = true;
  }

 protected:
  void BeginDrag() override { _rotateTween = Turn(*this, 35, 0.25f); }
  void EndDrag() override {
    TiltedTool::EndDrag();
    _sound->Stop();
    if (_processTime < _targetTime) OnInterrupted.Raise();
  }

 private:
  Ref<PlaySound> _sound;
  Ref<Picture> _soil;  // dry, until it has drunk
  float _targetTime = 2;
  float _processTime = 0;
  bool _isCompleted = false;

  BOOST_DESCRIBE_CLASS(Sprinkler, (TiltedTool), (OnInterrupted, Detect, Reset), (),
                       (_sound, _soil, _targetTime))
};
CONTENT_TYPE(Sprinkler);

class Scissors : public Component {
 public:
  // On, it snips until it is switched off.
  void SetAnimation(bool value) {
    _routine.Stop();
    if (value) _routine = StartRoutine(Snip());
  }

  void OnWake() override { _renderer = Object().Get<Picture>(); }

 private:
  Task Snip() {
    while (true) {
      co_await Seconds(_rateTime);
      if (++_index >= std::ssize(_sprites)) _index = 0;
      _renderer->SetImage(_sprites.at(_index));
    }
  }

  float _rateTime = 0;  // seconds a frame
  std::vector<Image> _sprites;
  Ref<Picture> _renderer;
  Running _routine;
  int _index = 0;

  BOOST_DESCRIBE_CLASS(Scissors, (Component), (SetAnimation), (), (_rateTime, _sprites))
};
CONTENT_TYPE(Scissors);

}  // namespace ChristmasTreeLevel
