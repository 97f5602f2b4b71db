#include "engine/draw/Camera.h"
#include "engine/motion/TweenPlayer.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/taping/TapeStrip.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Vessar::LevelPhoneCase {

// A plain phone case gets stripes of tape, a strap of pearls, and charms.
class LevelPhoneCase : public GameLevel {
 public:
  void EndLevel() override {
    GameLevel::EndLevel();
    PlayIfAny(ESound::SFX_Win);
    LevelManager::Instance().WinLevel(3);
    Camera& camera = CameraController::Instance().Camera();
    Vec3 place = _phonecaseTransform->Position();
    _sq = Sequence(*this)
              .Then(Move(camera, {place.x + 0.5f, place.y, -10}, 0.8f))
              .With(Zoom(camera, 3.5f, 0.8f).Ease(EEase::Linear));
  }

  void OnTeardown() override {
    CameraController::Instance().SetPosition(0, 0);
    _sq.Kill();
  }

 private:
  Ref<SceneObject> _phonecaseTransform;
  Tween _sq;

  BOOST_DESCRIBE_CLASS(LevelPhoneCase, (GameLevel), (), (), (_phonecaseTransform))
};
CONTENT_TYPE(LevelPhoneCase);

// Its picture always grows in height: for a strip across, the template turns it.
class Tape : public TapeStrip {
 public:
  // Of the strip that was laid last.
  static inline int Order = 0;

  void OnWake() override {
    TapeStrip::OnWake();
    Order = 0;
  }

  void InvokeTransformDetected(SceneObject& detectorTransform) override {
    Unroll(detectorTransform, _height, ++Order, {.angle = 0, .restAngle = 90});
  }

 private:
  Vec2 SizeAt(float length) const override { return {_renderer->Size().x, length}; }

  float _height = 4.83f;

  BOOST_DESCRIBE_CLASS(Tape, (TapeStrip), (), (), (_height))
};
CONTENT_TYPE(Tape);

// Dropped on the string's start, which is its own place in the template, it slides along its path until it
// meets the pearl before it.
class Pearl : public Draggable {
 public:
  struct Bead {
    Vec2 position;
    float radius;
  };
  // The one that came to rest last.
  static inline Bead PreviousPearl;

  // Also for the end of the path, where a pearl stops that meets no other.
  void SetLastPearlPosition() {
    if (!std::exchange(_isMoving, false)) return;
    PreviousPearl = {Position().XY(), _radius};
    OnStopped.Raise();
    StepConditionDetector::CountAction.Raise();
  }

  // Above the finger.
  Vec3 GetMouseWorldPos() override { return Camera::Level().ToWorld(Pointer::Position() + Vec2(0, 148)); }

  void OnTimeout() override {
    if (IsDragging()) PutDown();
    Draggable::OnTimeout();
  }

  void OnWake() override {
    Draggable::OnWake();
    PreviousPearl = {{100, 100}, 10};
    _startPlacePosition = Position().XY();
    SetPosition(_placeTransform->Position());
  }

  void OnFirstFrame() override {
    Draggable::OnFirstFrame();
    if (_returnToStartPosition) RecordStartPosition();
  }

  void OnFrame() override {
    Draggable::OnFrame();
    const float touching = PreviousPearl.radius + _radius;
    if (!_isMoving || !IsWithin(touching, PreviousPearl.position)) return;
    _path->Kill();
    // A long frame has carried it into the other one.
    const Vec2 away = Position().XY() - PreviousPearl.position;
    SetPosition(Vec3(PreviousPearl.position + away.Normalized() * touching).WithZ(Position().z));
    SetLastPearlPosition();
  }

  void OnColliderDown() override {
    if (Pointer::IsOverUi()) return;
    Draggable::OnColliderDown();
    _scaleTween.Kill();
    Object().SetScale({1.2f, 1.2f, 0});
    _renderer->SetOrder(_renderer->Order() + kLift);
  }

  void OnColliderUp() override {
    if (!IsDragging()) return;
    PutDown();
    if (!Pointer::IsOverUi() && IsWithin(_distance, _startPlacePosition)) return Thread();
    PlayIfAny(ESound::drop_cat);
    if (_returnToStartPosition) JumpToStart();
    _grip.LetGo();
  }

 private:
  static constexpr int kLift = 10;

  bool IsWithin(float reach, Vec2 place) const { return (Position().XY() - place).Length() <= reach; }

  void PutDown() {
    Object().SetScale({1, 1, 0});
    _renderer->SetOrder(_renderer->Order() - kLift);
  }

  void Thread() {
    _stringSound->Play();
    SetCantBack();
    _isMoving = true;
    Object().SetParent(&*_stringTransform);
    SetPosition(_startPlacePosition);
    _path->Play();
    OnEndDrag.Raise();
    SetInteractable(false);  // from now on a pause passes it by
  }

  Event<> OnStopped;
  Ref<SceneObject> _placeTransform;  // where it waits
  Ref<SceneObject> _stringTransform;
  float _distance = 0.2f;
  float _radius = 0.3f;
  Ref<PlaySound> _stringSound;
  Ref<Picture> _renderer = ".";
  Ref<TweenPlayer> _path = ".";
  Vec2 _startPlacePosition;
  bool _isMoving = false;

  BOOST_DESCRIBE_CLASS(Pearl, (Draggable), (SetLastPearlPosition), (),
                       (OnStopped, _placeTransform, _stringTransform, _distance, _radius, _stringSound,
                        _renderer, _path))
};
CONTENT_TYPE(Pearl);

// A charm that sticks to its place on the case.
class Decoration : public Draggable {
 public:
  void OnTimeout() override {
    if (IsDragging()) PutDown();
    Draggable::OnTimeout();
  }

  void OnColliderDown() override {
    if (Pointer::IsOverUi()) return;
    Draggable::OnColliderDown();
    ScaleTo(1.2f);
    if (_sortingOrder) _renderer->SetOrder(_renderer->Order() + kLift);
  }

  void OnColliderUp() override {
    if (!IsDragging()) return;
    PutDown();
    float distance = (Position() - _placementTransform->Position()).XY().Length();
    if (Pointer::IsOverUi() || distance > _distance) return Draggable::OnColliderUp();
    StepConditionDetector::CountAction.Raise();
    SetPosition(_placementTransform->Position());
    _sound->Play();
    SetCantBack();
    OnEndDrag.Raise();
    Disable();
    OnPlaced.Raise();
  }

 private:
  static constexpr int kLift = 100;

  void ScaleTo(float scale) {
    _scaleTween.Kill();
    _scaleTween = Scale(*this, {scale, scale, 0}, 0.2f);
  }

  void PutDown() {
    ScaleTo(1);
    if (_sortingOrder) _renderer->SetOrder(_renderer->Order() - kLift);
  }

  Event<> OnPlaced;
  Ref<SceneObject> _placementTransform;
  float _distance = 0.2f;
  bool _sortingOrder = true;  // it lies above the rest while it is held
  Ref<PlaySound> _sound;
  Ref<Picture> _renderer = ".";

  BOOST_DESCRIBE_CLASS(Decoration, (Draggable), (), (),
                       (OnPlaced, _placementTransform, _distance, _sortingOrder, _sound, _renderer))
};
CONTENT_TYPE(Decoration);

}  // namespace Vessar::LevelPhoneCase
