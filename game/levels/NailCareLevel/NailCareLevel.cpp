// Seven tools look after a foot. The template runs the steps, and calls what is here when they begin and end.
#include "engine/base/Random.h"
#include "engine/draw/Effect.h"
#include "engine/motion/Tween.h"
#include "game/kits/standalone/Detection.h"

namespace Ombra::Level4::V3 {

// Beside a tool's draggable: its effect while it is held, and its way home.
class DragItem : public Component {
 public:
  void OnBeginDrag() {
    _moveTween.Kill();
    if (_fxDragItem) _fxDragItem->Play();
  }

  void OnEndDrag() {
    StopEffect();
    if (_goesHome) _moveTween = Move(*this, _startPosition, 0.5f).Local();
  }

  // It stays where it is, also when it is let go later.
  void DontResetPosition() {
    _goesHome = false;
    _moveTween.Kill();
  }

  // A move that gives way to the finger, as the one home does.
  void SetMoveTween(Tween move) { _moveTween = move; }

  void OnDisabled() override { StopEffect(); }

 private:
  void StopEffect() {
    if (_fxDragItem) _fxDragItem->Stop();
  }

  Vec2 _startPosition;  // in its parent
  Ref<Effect> _fxDragItem;
  Tween _moveTween;
  bool _goesHome = true;

  BOOST_DESCRIBE_CLASS(DragItem, (Component), (OnBeginDrag, OnEndDrag, DontResetPosition), (),
                       (_startPosition, _fxDragItem))
};

// The piece of a nail that the clipper takes off.
class DetectableCustom : public StepSystem::Detectable {
 public:
  void JumpNail() {
    Vec3 landing = LocalPosition() + Vec3(Random::Range(-1.0f, 1.0f), 1, 0);
    auto fade = [this] { Fade(*Object().Get<Picture>(), 0, 0.3f); };
    Jump(*this, landing, 0.1f, 1, 0.5f).Local().OnComplete({this, fade});
  }

 private:
  Ref<Picture> _feetSprite;

  BOOST_DESCRIBE_CLASS(DetectableCustom, (StepSystem::Detectable), (JumpNail), (), (_feetSprite))
};

// On the foot, which it brings in.
class Level4v3Controller : public Component {
 public:
  void OnStartLevel() {
    MoveY(*this, 0.3f, 1).Local().Ease(EEase::OutBack).OnComplete({this, [this] { SlideIn(*_spray); }});
  }
  void OnStartStep2() { SlideIn(*_nailclipper); }
  void OnTriggerStep2() {
    _nailClipperStep2->SetImage(_nailClipper2);
    After(0.2f, [this] { _nailClipperStep2->SetImage(_nailClipper1); });
  }
  void OnStartStep3() { SlideIn(*_knife); }
  void OnStartStep4() { SlideIn(*_cottonBub); }
  void OnEndStep4() {
    Fade(*_dirtyStep4, 0, 0.5f);
    Fade(*_medicineStep4, 0, 0.5f);
  }
  void OnStartStep5() { SlideIn(*_toolShaving); }
  void OnStartStep6() { SlideIn(*_sprayBottle); }
  void OnStartStep7() { SlideIn(*_bandage); }
  void OnTriggerStep7() { _bandage->SetLocalPosition(_snapPositionStep7); }
  void OneEndStep7() { _fxBlinkBlink->Play(); }

  void OnDisabled() override {
    if (_fxBlinkBlink) _fxBlinkBlink->Stop();
  }

 private:
  static void SlideIn(SceneObject& tool) {
    Tween slide = MoveX(tool, 0.5f, 1).Local().Ease(EEase::OutBack);
    if (Ref<DragItem> item = tool.Get<DragItem>()) item->SetMoveTween(slide);
  }

  Ref<SceneObject> _spray;
  Ref<SceneObject> _nailclipper;
  Ref<SceneObject> _knife;
  Ref<SceneObject> _cottonBub;
  Ref<SceneObject> _toolShaving;
  Ref<SceneObject> _sprayBottle;
  Ref<SceneObject> _bandage;
  Ref<Picture> _dirtyStep4;
  Ref<Picture> _medicineStep4;
  Ref<Picture> _nailClipperStep2;
  Image _nailClipper1;  // open
  Image _nailClipper2;  // closed
  Ref<Effect> _fxBlinkBlink;
  Vec2 _snapPositionStep7;  // in the bandage's parent
  Ref<SceneObject> _holder;

  BOOST_DESCRIBE_CLASS(Level4v3Controller, (Component),
                       (OnStartLevel, OnStartStep2, OnTriggerStep2, OnStartStep3, OnStartStep4, OnEndStep4,
                        OnStartStep5, OnStartStep6, OnStartStep7, OnTriggerStep7, OneEndStep7),
                       (),
                       (_spray, _nailclipper, _knife, _cottonBub, _toolShaving, _sprayBottle, _bandage,
                        _dirtyStep4, _medicineStep4, _nailClipperStep2, _nailClipper1, _nailClipper2,
                        _fxBlinkBlink, _snapPositionStep7, _holder))
};

CONTENT_TYPE(DragItem);
CONTENT_TYPE(DetectableCustom);
CONTENT_TYPE(Level4v3Controller);

}  // namespace Ombra::Level4::V3
