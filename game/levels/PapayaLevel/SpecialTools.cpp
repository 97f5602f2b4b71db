/*
 * Carries out the beauty treatments that need more than a plain drag and drop: creaming spots,
 * placing eyes, taking lashes and wearing a mask. Each tool first asks JudgePick or PickFreely
 * whether it may be taken, then works in the drag callbacks it overrides. For the cream and the
 * eyes, progress is read from which scene objects are active, so showing or hiding one of them
 * also changes what counts as done. The mask announces its countdown through a static event, and
 * the canvas answers by showing and hiding its blocking object.
 */
#include "engine/draw/Shapes.h"
#include "engine/motion/TweenPlayer.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LoopSounds.h"
#include "game/levels/PapayaLevel/PapayaLevel.h"

namespace Tovari::Level::Papaya {

// Stops over each empty spot that it is brought to, for as long as the cream there grows.
class CreamJar : public Item {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(1); }

  // A drop may still have its check waiting for cream to finish growing. Taking the jar again
  // stops that check, which could otherwise send the jar home or end the work while it is in the
  // hand.
  void OnStartDrag() override {
    _cts.Stop();
    Item::OnStartDrag();
    KeepLidOnTop();
    // Circles and cream spots are paired by index, so there must be a spot for each circle.
    for (size_t i = 0; i < _circleAnims.size(); ++i)
      _circleAnims[i]->SetActive(!IsCreamed(_creamSprites.at(i)));
  }
  void OnDrag(Vec3 point) override { Run(TryDropCream(point)); }
  void OnDrop() override {
    if (_isDone) return;
    _cts.Stop();
    _cts = Run(CheckDropCream());
  }

 private:
  static bool IsCreamed(const Ref<Picture>& spot) { return spot->Object().IsActive(); }
  bool CheckNextStep() const { return std::ranges::all_of(_creamSprites, IsCreamed); }
  // The lid's order is derived from the jar's order at this moment, so this is called again after
  // the base has handled a start or a drop.
  void KeepLidOnTop() { _lidSR->SetOrder(_spriteRenderer->Order() + 1); }

  // Runs anew for each drag event. With no empty spot under the jar it only follows the finger,
  // and while cream grows it does not even do that.
  Task TryDropCream(Vec3 point) {
    auto found = std::ranges::find_if(_creamSprites, [this](const Ref<Picture>& spot) {
      return !IsCreamed(spot) && IsWithinBounds(*spot, _offsetCream);
    });
    if (found == _creamSprites.end()) {
      if (_canDrag) Item::OnDrag(point);
      co_return;
    }
    SceneObject& spot = (*found)->Object();
    _circleAnims.at(found - _creamSprites.begin())->SetActive(false);
    VibrationManager::Instance().Vibrate(100);
    AudioManager::Instance().PlaySound(ESound::Spread_Cream);
    GlideHome::To(*this, spot.Position() + _offsetAnimJarPos);
    KillTweens(spot);
    spot.SetScale(0);
    // Being active is what marks the spot as creamed, so the next drag event no longer finds it,
    // although it is still growing.
    spot.SetActive(true);
    _tweenJar->Play();
    _tweenLid->Play();
    _canDrag = false;
    // Growth takes a second, and another spot may be reached meanwhile. With two growing, the
    // first to end lowers the count from 2 to 1 and leaves, and the second brings it to 0 and
    // frees the jar.
    ++_growingSpots;
    co_await Scale(spot, 1, 1);
    // Only the last one frees the jar: a later one would pull it back from its way home.
    if (--_growingSpots > 0) co_return;
    _canDrag = true;
    _tweenJar->Rewind();
    _tweenLid->Rewind();
    Item::OnDrag(point);
  }

  Task CheckDropCream() {
    // Let go during the growth, the jar stays over the spot until the cream is finished, and only
    // then is it decided whether it goes home or is done.
    if (!_canDrag) co_await Until([this] { return _canDrag; });
    for (const auto& circle : _circleAnims) circle->SetActive(false);
    if (!CheckNextStep()) {
      Item::OnDrop();
      KeepLidOnTop();
      co_return;
    }
    // From here on OnDrop returns at once, so the completion cannot be started twice.
    _isDone = true;
    _creamDropGO->SetActive(true);
    SlideDisableTool(_onCompleted);
  }

  Ref<Picture> _lidSR;
  std::vector<Ref<Picture>> _creamSprites;
  std::vector<Ref<SceneObject>> _circleAnims;
  Vec3 _offsetCream;
  Vec3 _offsetAnimJarPos;
  Ref<TweenPlayer> _tweenJar;
  Ref<TweenPlayer> _tweenLid;
  Ref<SceneObject> _creamDropGO;
  bool _isDone = false;
  int _growingSpots = 0;
  Running _cts;  // the check of the last drop

  BOOST_DESCRIBE_CLASS(CreamJar, (Item), (), (),
                       (_lidSR, _creamSprites, _circleAnims, _offsetCream, _offsetAnimJarPos, _tweenJar,
                        _tweenLid, _creamDropGO))
};
CONTENT_TYPE(CreamJar);

// Takes an eye from its box by touching it, and sets it down when it is let go.
class EyeTweezer : public Item {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(2); }

  void OnWake() override {
    Item::OnWake();
    _baseEyeSortingOrder = _eyeSR->Order();
  }

  void OnDrag(Vec3 point) override {
    Item::OnDrag(point);
    // One eye at a time: the boxes are not looked at again until the held eye has been let go.
    if (_isHoldingEye) return;
    if (IsWithinBounds(*_leftEyeBox, _offsetPickUp)) return PickUp(*_leftEyeBox, *_leftEyeSR, _leftEyeSprite);
    if (IsWithinBounds(*_rightEyeBox, _offsetPickUp)) PickUp(*_rightEyeBox, *_rightEyeSR, _rightEyeSprite);
  }

  void OnDrop() override {
    // The tip is measured before the base handles the drop, so that it tells where the player let
    // go.
    const Vec2 tip = HeadOf(Object());
    Item::OnDrop();
    if (!std::exchange(_isHoldingEye, false)) return;
    // Both sides are settled on each drop. If the left eye is let go away from the face, its box
    // comes back, while a right eye already placed is left as it is.
    SetDown(*_leftEyeBox, *_leftEyeSR, _leftEyeSprite, _offsetDropLeftEye, tip);
    SetDown(*_rightEyeBox, *_rightEyeSR, _rightEyeSprite, _offsetDropRightEye, tip);
    _eyeSR->Object().SetActive(false);
    _eyeSR->SetOrder(_baseEyeSortingOrder);
    // Cleared only now, since both calls above compare against it.
    _heldEyeSprite = {};
    if (CheckComplete()) Complete();
  }

 private:
  bool CheckComplete() const { return _leftEyeSR->Object().IsActive() && _rightEyeSR->Object().IsActive(); }

  void PickUp(SceneObject& box, const SceneObject& onFace, Image eye) {
    // An eye already on the face is not taken a second time.
    if (onFace.IsActive()) return;
    box.SetActive(false);
    AudioManager::Instance().PlaySound(ESound::StampMaker_Put_in);
    _isHoldingEye = true;
    _eyeSR->Object().SetActive(true);
    _eyeSR->SetImage(eye);
    _eyeSR->SetOrder(_baseEyeSortingOrder + ADDITION_SORTING_ORDER);
    _heldEyeSprite = eye;
  }

  // Held upright over their slanting pale shape, the tweezers have their tip beside the eye.
  static bool IsNear(const Picture& onFace, Vec2 tip) {
    // The reach is one eye's width from its centre. An eye 0.8 wide accepts a tip less than 0.8
    // away, which is up to 0.4 beyond its side edge.
    const Bounds eye = onFace.WorldBounds();
    return Distance(tip, eye.Center()) < eye.Size().x;
  }

  void SetDown(SceneObject& box, Picture& onFace, Image eye, Vec3 offset, Vec2 tip) {
    if (_heldEyeSprite == eye && (IsWithinBounds(onFace, offset) || IsNear(onFace, tip))) {
      onFace.Object().SetActive(true);
      AudioManager::Instance().PlaySound(ESound::StampMaker_Put_in);
    } else if (!onFace.Object().IsActive()) {
      box.SetActive(true);
    }
  }

  Ref<Picture> _leftEyeBox;
  Ref<Picture> _rightEyeBox;
  Image _leftEyeSprite;
  Image _rightEyeSprite;
  Ref<Picture> _leftEyeSR;
  Ref<Picture> _rightEyeSR;
  Ref<Picture> _eyeSR;  // in the tip
  Vec3 _offsetPickUp;
  Vec3 _offsetDropLeftEye;
  Vec3 _offsetDropRightEye;
  int _baseEyeSortingOrder = 0;
  bool _isHoldingEye = false;
  Image _heldEyeSprite;

  BOOST_DESCRIBE_CLASS(EyeTweezer, (Item), (), (),
                       (_leftEyeBox, _rightEyeBox, _leftEyeSprite, _rightEyeSprite, _leftEyeSR, _rightEyeSR,
                        _eyeSR, _offsetPickUp, _offsetDropLeftEye, _offsetDropRightEye))
};
CONTENT_TYPE(EyeTweezer);

// The box stays, and the lashes in it follow the finger.
class EyelashBox : public EquippableItem {
 public:
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(0); }

  void OnWake() override {
    EquippableItem::OnWake();
    _basePosition = _eyelashes->LocalPosition();
  }
  void OnStartDrag() override {
    RaiseOrder();
    LiftLashes(ADDITION_SORTING_ORDER, 1.1f);
  }
  void OnDrag(Vec3 point) override { _eyelashes->SetPosition(point + _dragOffset); }
  void OnDrop() override {
    EquippableItem::OnDrop();
    GlideHome::ToLocal(*_eyelashes, _basePosition);
    LiftLashes(-ADDITION_SORTING_ORDER, 1);
  }

 private:
  // The order is changed by a difference and not set outright, so each lift needs one matching
  // call with the negative amount, or the lashes would drift up or down the layers.
  void LiftLashes(int orders, float scale) {
    _eyelashes->SetOrder(_eyelashes->Order() + orders);
    KillTweens(_eyelashes->Object());
    Scale(*_eyelashes, scale, 0.2f);
  }

  Ref<Picture> _eyelashes;
  Vec3 _basePosition;  // in the box, which may still be sliding in when they come back

  BOOST_DESCRIBE_CLASS(EyelashBox, (EquippableItem), (), (), (_eyelashes))
};
CONTENT_TYPE(EyelashBox);

// Worn for a countdown, during which nothing can be taken.
class Mask : public Item {
 public:
  // Raised with true when the wearing begins and with false when it ends. Whoever blocks input on
  // it depends on both.
  static inline Event<bool> OnWearMask;

  bool IsDraggable() override { return PickFreely(); }
  void OnDrop() override {
    Item::OnDrop();
    if (IsWithinBounds(*_papayaSR)) Run(WearMask());
  }

 private:
  // The clock shows for two seconds, the same length as the countdown text, so the two must be
  // changed together. The mask then drops out of view in half a second before the face gets its
  // plain tint.
  Task WearMask() {
    OnWearMask.Raise(true);
    Object().SetActive(false);
    _maskGO->SetActive(true);
    ShowClock(true);
    TweenCountdownText();
    co_await Seconds(2);
    ShowClock(false);
    co_await MoveY(*_maskGO, -20, 0.5f).Ease(EEase::Linear);
    _maskGO->SetActive(false);
    _papayaSR->SetTint({1, 1, 1, 1});
    // The block is lifted before the item reports that it is complete.
    OnWearMask.Raise(false);
    Complete();
  }

  void ShowClock(bool isShown) {
    _clockGO->SetActive(isShown);
    _timeTMP->Object().SetActive(isShown);
  }

  void TweenCountdownText() {
    LoopSounds::Of(*_clockGO).Play(ESound::SFX_Count_Down);
    // Rounding makes the text show 2 for the first half second, 1 for the next second and 0 for
    // the last half.
    Animate(*this, 2, 0, 2, [this](float left) { _timeTMP->SetText(std::to_string(std::lround(left))); })
        .Ease(EEase::Linear)
        .OnComplete({this, [this] { LoopSounds::Of(*_clockGO).StopAll(); }});
  }

  Ref<Picture> _papayaSR;
  Ref<SceneObject> _maskGO;
  Ref<SceneObject> _clockGO;
  Ref<Label> _timeTMP;

  BOOST_DESCRIBE_CLASS(Mask, (Item), (), (), (_papayaSR, _maskGO, _clockGO, _timeTMP))
};
CONTENT_TYPE(Mask);

class LevelCanvas : public Component {
 public:
  void OnEnabled() override { Mask::OnWearMask.Add(this, &LevelCanvas::Mask_OnWearMask); }
  // The event is static and outlives this component, so a handler left in it would still be called
  // after the canvas is gone.
  void OnDisabled() override { Mask::OnWearMask.Remove(this, &LevelCanvas::Mask_OnWearMask); }

 private:
  void Mask_OnWearMask(bool value) { _blockRaycastGO->SetActive(value); }

  Ref<SceneObject> _blockRaycastGO;

  BOOST_DESCRIBE_CLASS(LevelCanvas, (Component), (), (), (_blockRaycastGO))
};
CONTENT_TYPE(LevelCanvas);

}  // namespace Tovari::Level::Papaya
