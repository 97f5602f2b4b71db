// The roll is cut into six by swipes to and fro; each piece is filled and pressed with the mould.
#include "engine/draw/Paint.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/condition/SwipeDetector.h"
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"

namespace Tovari::MoonCakeLevel::Step3 {

enum class ObjectType { DoughPart, Filling1, Filling2, Filling3, CakeMold };
BOOST_DESCRIBE_ENUM(ObjectType, DoughPart, Filling1, Filling2, Filling3, CakeMold)

class DoughCutter : public LevelObject<ObjectType> {
 public:
  enum class EState { Down, Left, Right };

  // Down is shown while the knife moves on to the next cut. Any state but Down and Left gets the
  // right-hand picture.
  void ChangeState(EState state) {
    _spriteRenderer->SetImage(state == EState::Down   ? _downSprite
                              : state == EState::Left ? _leftSprite
                                                      : _rightSprite);
  }

 private:
  Ref<Picture> _spriteRenderer = ".";
  Image _leftSprite;
  Image _rightSprite;
  Image _downSprite;

  BOOST_DESCRIBE_CLASS(DoughCutter, (LevelObject<ObjectType>), (), (),
                       (_spriteRenderer, _leftSprite, _rightSprite, _downSprite))
};
CONTENT_TYPE(DoughCutter);

// A press and release on the collider make a swipe, and a swipe in the wanted direction makes a
// cut. The wanted direction turns round after each cut, so the player has to go to and fro,
// starting to the right.
class CutDoughController : public Component {
 public:
  Event<> CutCompleted;

  void StartCutDough() { _boxCollider2D->SetEnabled(true); }
  // A swipe the wrong way, or one made during a cut, is dropped and not kept for later.
  void OnDrag(SwipeDirection swipeDirection) {
    if (!_isPlayingAnimation && swipeDirection == _curSwipeDirection) DoCutDough();
  }

  void OnColliderDown() override {
    _startPos = Pointer::WorldPosition().XY();
    _isDragging = true;
  }
  void OnColliderUp() override {
    _currentPos = Pointer::WorldPosition().XY();
    // A release counts only after a press on this collider, and uses that press up.
    if (std::exchange(_isDragging, false)) DetectDragDirection();
  }

 private:
  // Only the horizontal way matters, and it must be more than 3 units: from x -2 to 2 is 4, a
  // swipe to the right, while -1 to 2 is exactly 3 and does nothing.
  void DetectDragDirection() {
    float way = _currentPos.x - _startPos.x;
    if (std::abs(way) > 3) OnDrag(way > 0 ? SwipeDirection::Right : SwipeDirection::Left);
  }

  // The count goes up before the call, so the animation gets cut numbers from 1 and takes 1 off
  // for its list indexes.
  void DoCutDough() { Run(PlayCutDoughAnimation(++_doughtCutCount)); }

  // The last cut leaves two pieces.
  Task PlayCutDoughAnimation(int doughCutCount) {
    // Read once at the start, because the field is turned round at the end of the cut.
    const bool goesLeft = _curSwipeDirection == SwipeDirection::Left;
    const bool isLast = doughCutCount == kCakes - 1;
    _isPlayingAnimation = true;
    _boxCollider2D->SetEnabled(false);
    // Worked out before the knife moves to x 0. From -4.5 a cut to the right goes through 0 to
    // 4.5, and the next cut to the left brings it back to -4.5.
    float otherSide = _doughCutter->Position().x + (goesLeft ? -9.0f : 9.0f);
    co_await MoveX(*_doughCutter, 0, 0.5f).Ease(EEase::Linear);
    // The knife is in the middle now, so the roll gets shorter as the piece appears. Five cuts use
    // indexes 0 to 4, and at() throws if the list has fewer scales.
    _longDough->SetScale(_longDough->Scale().WithY(_loughDoughScaleYValues.at(doughCutCount - 1)));
    _smallDoughs.at(doughCutCount - 1)->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::MoonCake_CutDough);
    if (isLast) _smallDoughs.back()->SetActive(true);
    co_await MoveX(*_doughCutter, otherSide, 0.5f).Ease(EEase::Linear);
    // Returns with the flag still set and the collider off, so no sixth cut can start.
    if (isLast) {
      co_await OnCutComplete();
      co_return;
    }
    _doughCutter->ChangeState(DoughCutter::EState::Down);
    // By() makes the move relative: each cut is 2.4 lower than the one before.
    co_await MoveY(*_doughCutter, -2.4f, 0.5f).By();
    _doughCutter->ChangeState(goesLeft ? DoughCutter::EState::Right : DoughCutter::EState::Left);
    _isPlayingAnimation = false;
    _curSwipeDirection = goesLeft ? SwipeDirection::Right : SwipeDirection::Left;
    // The collider comes back last, when the flag and the new direction are already set for the
    // next swipe.
    StartCutDough();
  }

  Task OnCutComplete() {
    FadeAway(*_doughCutter, {}, kFlight);
    _longDough->SetActive(false);
    Tween last;
    for (std::size_t i = 0; i < _smallDoughs.size(); ++i)
      last = Move(*_smallDoughs[i], _smallDoughsTargets.at(i)->Position(), kFlight);
    co_await last;
    Object().SetActive(false);
    CutCompleted.Raise();
  }

  Ref<Collider> _boxCollider2D = ".";
  Ref<DoughCutter> _doughCutter;
  Ref<SceneObject> _longDough;
  // One height of the long roll for each cut, in cutting order.
  std::vector<float> _loughDoughScaleYValues;
  std::vector<Ref<SceneObject>> _smallDoughs;
  std::vector<Ref<SceneObject>> _smallDoughsTargets;
  int _doughtCutCount = 0;
  Vec2 _startPos;
  Vec2 _currentPos;
  bool _isDragging = false;
  bool _isPlayingAnimation = false;
  SwipeDirection _curSwipeDirection = SwipeDirection::Right;

  BOOST_DESCRIBE_CLASS(CutDoughController, (Component), (CutCompleted, OnDrag), (),
                       (_boxCollider2D, _doughCutter, _longDough, _loughDoughScaleYValues, _smallDoughs,
                        _smallDoughsTargets, _doughtCutCount, _curSwipeDirection))
};
CONTENT_TYPE(CutDoughController);

// It takes the colour of its filling, and keeps it in the mould.
class DoughPart : public LevelObject<ObjectType> {
 public:
  Event<> OnPutFilling;
  Event<> OnMolded;

  bool IsFillingPutted() const { return _isFillingPutted; }
  bool IsMolded() const { return _isMolded; }

  // Only the first filling counts. Its type gives the index for both the wrapped picture and the
  // colour: Filling3 is 2, Filling2 is 1 and any other type is 0.
  void Wrap(ObjectType type) {
    if (std::exchange(_isFillingPutted, true)) return;
    _filling = type == ObjectType::Filling3 ? 2 : type == ObjectType::Filling2 ? 1 : 0;
    Show(_wrappedSprite.at(_filling));
    OnPutFilling.Raise();
  }
  // The picture follows _moldType, but the colour still follows the filling, so the part should
  // have been wrapped first. A second press does nothing.
  void Mold() {
    if (std::exchange(_isMolded, true)) return;
    Show(_moldedSprite.at(_moldType));
    OnMolded.Raise();
  }

 private:
  void Show(Image image) { _spriteRenderer->SetImage(Paint::With("food=" + _colors.at(_filling), image)); }

  std::vector<Image> _wrappedSprite;
  std::vector<std::string> _colors;  // for each filling
  // Index into _moldedSprite.
  int _moldType = 0;
  std::vector<Image> _moldedSprite;
  Ref<Picture> _spriteRenderer = ".";
  int _filling = 0;
  bool _isFillingPutted = false;
  bool _isMolded = false;

  BOOST_DESCRIBE_CLASS(DoughPart, (LevelObject<ObjectType>), (OnPutFilling, OnMolded), (),
                       (_wrappedSprite, _colors, _moldType, _moldedSprite, _spriteRenderer))
};
CONTENT_TYPE(DoughPart);

class Filling : public DraggedObject<ObjectType> {
 public:
  // Its bowl swings close to the dough when it flies in: only a carried filling counts.
  void OnTriggerEnter(Collider& other) override {
    Ref<DoughPart> part = other.Object().Get<DoughPart>();
    // A part that is already filled leaves the filling in the hand, still good for another one.
    if (!part || part->IsFillingPutted() || !_draggable->IsDragging()) return;
    part->Wrap(Type);
    // The filling is used up, so it can't fill a second part.
    SetActive(false);
    AudioManager::Instance().PlaySound(ESound::MoonCake_PutFilling);
  }

  BOOST_DESCRIBE_CLASS(Filling, (DraggedObject<ObjectType>), (), (), ())
};
CONTENT_TYPE(Filling);

class FillingBowl : public LevelObject<ObjectType> {
 public:
  int Index() const { return _index; }
  // The bowl itself isn't dragged, so the switch is passed on to the fillings in it.
  void SetInteractable(bool canInteractable) override {
    for (const auto& filling : _fillings) filling->SetInteractable(canInteractable);
  }

 private:
  int _index = 0;
  std::vector<Ref<Filling>> _fillings;

  BOOST_DESCRIBE_CLASS(FillingBowl, (LevelObject<ObjectType>), (), (), (_index, _fillings))
};
CONTENT_TYPE(FillingBowl);

class CakeMold : public DraggedObject<ObjectType> {
 public:
  // Each enabling records the position at that moment, which PlayMoldAnimation later glides to;
  // disabling leaves the record alone.
  void SetInteractable(bool canInteractable) override {
    if (canInteractable) _oldPosition = Position();
    DraggedObject::SetInteractable(canInteractable);
  }

  void OnTriggerEnter(Collider& other) override {
    Ref<DoughPart> part = other.Object().Get<DoughPart>();
    // While the mould is pressing, its glide may bring it over other parts, and the flag keeps
    // those from being pressed as well.
    if (!part || part->IsMolded() || _isAnimate) return;
    part->Mold();
    AudioManager::Instance().PlaySound(ESound::MoonCake_MoldCake);
    Run(PlayMoldAnimation(part->Position()));
    VibrationManager::Instance().Vibrate(500);
  }

 protected:
  void OnPickUp() override {
    // In the hand the collider is 3 by 3 instead of 6 by 3.5, so the mould must come closer to a
    // part before it touches.
    _boxCollider2D->SetSize({3, 3});
    _spriteRenderer->SetImage(_pickUpSprite);
  }
  void OnDrop() override {
    _boxCollider2D->SetSize({6, 3.5f});
    _spriteRenderer->SetImage(_defaultSprite);
  }

 private:
  Task PlayMoldAnimation(Vec3 doughPos) {
    _isAnimate = true;
    GlideHome::To(*this, doughPos);
    SetInteractable(false);
    _spriteRenderer->SetImage(_moldSprite);
    co_await Seconds(1);
    GlideHome::To(*this, _oldPosition);
    // Called directly to bring back the resting picture and collider size after the press.
    OnDrop();
    _isAnimate = false;
    SetInteractable(true);
  }

  Ref<Collider> _boxCollider2D = ".";
  Ref<Picture> _spriteRenderer = ".";
  Image _defaultSprite;
  Image _pickUpSprite;
  Image _moldSprite;
  Vec3 _oldPosition;
  bool _isAnimate = false;

  BOOST_DESCRIBE_CLASS(CakeMold, (DraggedObject<ObjectType>), (), (),
                       (_boxCollider2D, _spriteRenderer, _defaultSprite, _pickUpSprite, _moldSprite))
};
CONTENT_TYPE(CakeMold);

// Moves through its sub-steps by counting events: the cut roll brings the bowls, six filled parts
// bring the mould and six pressed cakes end the step.
class MoonCakeStep3 : public PropStep {
 public:
  enum class ESubStep { CutDough, PutFillings, MoldCake, End };

  void StartStep() override {
    PropStep::StartStep();
    ChangeState(ESubStep::CutDough);
  }

  // Only runs what a sub-step does on entry. The current sub-step isn't stored, so a second call
  // with the same value would do it all again.
  void ChangeState(ESubStep subStep) {
    switch (subStep) {
      case ESubStep::CutDough:
        ZoomTo(15);
        _cutDoughController->StartCutDough();
        break;
      case ESubStep::PutFillings:
        ZoomTo(12);
        for (const auto& part : _doughParts) part->SetActive(true);
        for (const auto& bowl : _fillingBowls) PlayFlyInAnimation(*bowl, MoveDirection::Left, 15, kFlight);
        break;
      case ESubStep::MoldCake:
        PlayFlyInAnimation(*_cakeMold, MoveDirection::Up, 10, kFlight);
        break;
      case ESubStep::End:
        Run(ClearAway());
        break;
    }
  }

  void OnEnabled() override {
    Listen(*_cutDoughController, _cutDoughController->CutCompleted, &MoonCakeStep3::OnCutDoughCompleted);
    for (const auto& part : _doughParts) {
      Listen(*part, part->OnPutFilling, &MoonCakeStep3::OnFillDough);
      Listen(*part, part->OnMolded, &MoonCakeStep3::OnMoldedCake);
    }
  }

 private:
  void OnCutDoughCompleted() { ChangeState(ESubStep::PutFillings); }

  void OnFillDough() {
    // Each part raises the event once, so the count reaches six only when six different parts are
    // filled.
    if (++_doughCompleteCount == kCakes) OnFillAllDough();
  }

  void OnFillAllDough() {
    for (const auto& bowl : _fillingBowls)
      MoveX(*bowl, 10, 0.5f).By().OnComplete({this, [bowl] { bowl->SetActive(false); }});
    Tween last;
    for (std::size_t i = 0; i < _doughTransformMovings.size(); ++i)
      last = Move(*_doughParts.at(i), _doughTransformMovings[i]->Position(), 0.5f);
    // All moves take 0.5 seconds, so the last one stands for them all, and the mould comes when
    // the parts are in place.
    last.OnComplete({this, [this] { ChangeState(ESubStep::MoldCake); }});
  }

  void OnMoldedCake() {
    VibrationManager::Instance().Vibrate();
    if (++_moldedCakeCount != kCakes) return;
    FadeAway(*_cakeMold, {}, kFlight);
    ChangeState(ESubStep::End);
  }

  // The first second lets the last press be seen. The second one outlasts the flight of 0.8
  // seconds, so the cakes are gone before the step hides.
  Task ClearAway() {
    co_await Seconds(1);
    for (const auto& part : _doughParts) PlayFlyOutAnimation(*part, MoveDirection::Down, 20, kFlight);
    co_await Seconds(1);
    EndAndHide();
  }

  Ref<CutDoughController> _cutDoughController;
  std::vector<Ref<SceneObject>> _doughTransformMovings;
  std::vector<Ref<DoughPart>> _doughParts;
  std::vector<Ref<FillingBowl>> _fillingBowls;
  Ref<CakeMold> _cakeMold;
  int _doughCompleteCount = 0;
  int _moldedCakeCount = 0;

  BOOST_DESCRIBE_CLASS(MoonCakeStep3, (PropStep), (), (),
                       (_cutDoughController, _doughTransformMovings, _doughParts, _fillingBowls, _cakeMold,
                        _doughCompleteCount, _moldedCakeCount))
};
CONTENT_TYPE(MoonCakeStep3);

}  // namespace Tovari::MoonCakeLevel::Step3
