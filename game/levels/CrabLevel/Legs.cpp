// The legs come off, lose both their ends, and their meat is pushed out.
#include "game/kits/common/GlideHome.h"
#include "game/levels/CrabLevel/CrabLevel.h"

namespace Tovari::CrabLevel::Step1 {

enum class ObjectType { Scissor, CrabLeg, CrabMeat, MeatRemover };
BOOST_DESCRIBE_ENUM(ObjectType, Scissor, CrabLeg, CrabMeat, MeatRemover)

// Meat and remover rise together.
constexpr float kPushWay = 1.2f;
constexpr float kPushSeconds = 1.5f;

class CrabLeg : public LevelObject<ObjectType> {
 public:
  Event<> OnCut;

  void SetInteractable(bool canInteractable) override { _boxCollider2D->SetEnabled(canInteractable); }
  // The collider goes off in the same call, so that the leg is not found again. The step counts
  // cuts up to fixed sums, and a leg cut twice would bring the next turn too early.
  void Cut() {
    OnCut.Raise();
    PlayAnimationCut();
    SetInteractable(false);
  }

 private:
  void PlayAnimationCut() {
    if (_isFadeAway) Fade(*_spriteRenderer, 0, 1);
    // The direction gives the sign and _moveValue the distance: with 0.5, Left moves x by -0.5 and
    // Up moves y by 0.5.
    bool isBack = _moveDirection == MoveDirection::Left || _moveDirection == MoveDirection::Down;
    bool isSideways = _moveDirection == MoveDirection::Left || _moveDirection == MoveDirection::Right;
    // In its parent, which may still be sliding in.
    (isSideways ? MoveX : MoveY)(*this, isBack ? -_moveValue : _moveValue, 1).Local().By();
  }

  MoveDirection _moveDirection = MoveDirection::Left;
  bool _isFadeAway = false;
  float _moveValue = 0;
  Ref<Picture> _spriteRenderer = ".";
  Ref<Collider> _boxCollider2D = ".";

  BOOST_DESCRIBE_CLASS(CrabLeg, (LevelObject<ObjectType>), (OnCut), (),
                       (_moveDirection, _isFadeAway, _moveValue, _spriteRenderer, _boxCollider2D))
};
CONTENT_TYPE(CrabLeg);

class ScissorHead : public Component {
 public:
  Event<> OnCut;

  void OnWake() override { _draggable = Object().FindAbove<LevelUtilities::Draggable>(); }
  void OnFrame() override {
    // The place is noted in frames without a drag too. Otherwise the first frame of a new drag
    // would sweep from where the last one ended.
    Vec3 from = std::exchange(_place, Position());
    if (_draggable->IsDragging()) CutBetween(from, _place);
  }
  void OnTriggerEnter(Collider& other) override { CutLegOf(other); }

 private:
  // A quick hand is past a leg from one frame to the next.
  void CutBetween(Vec3 from, Vec3 to) {
    constexpr float kStride = 0.3f;
    // A way of 1 gives 4 strides, with tests at a quarter, a half and three quarters. The end
    // itself is left to OnTriggerEnter. Below 0.3 there is one stride at most and the loop does
    // not run, which also spares a division by zero when the head stands still.
    int strides = static_cast<int>(std::ceil(Distance(from, to) / kStride));
    for (int i = 1; i < strides; ++i) {
      SetPosition(Lerp(from, to, static_cast<float>(i) / static_cast<float>(strides)));
      for (const auto& other : _boxCollider2D->Overlaps()) CutLegOf(*other);
    }
    // The head itself was moved about for the tests, so it must be put back where the scissors
    // hold it.
    SetPosition(to);
  }
  void CutLegOf(const Collider& other) {
    Ref<CrabLeg> leg = other.Object().Get<CrabLeg>();
    if (!leg) return;
    leg->Cut();
    OnCut.Raise();
  }

  Ref<Collider> _boxCollider2D = ".";
  Ref<LevelUtilities::Draggable> _draggable;
  Vec3 _place;  // in the frame before

  BOOST_DESCRIBE_CLASS(ScissorHead, (Component), (OnCut), (), (_boxCollider2D))
};
CONTENT_TYPE(ScissorHead);

class Scissor : public DraggedObject<ObjectType> {
 public:
  void MoveToDefaultPosition() { GlideHome::To(*this, _draggable->GetPickupPosition()); }

  void OnEnabled() override {
    DraggedObject::OnEnabled();
    Listen(*_head, _head->OnCut, [this] { PlayCutAnimation(); });
  }

 private:
  void PlayCutAnimation() {
    VibrationManager::Instance().Vibrate();
    // One quick sweep can cut several legs, so the sound is not started over itself.
    AudioHelper::PlaySoundIfNotPlaying(ESound::CrabLevel_Scissors);
    _animator->Play("Cut");
  }

  Ref<ScissorHead> _head;
  Ref<ClipPlayer> _animator = ".";

  BOOST_DESCRIBE_CLASS(Scissor, (DraggedObject<ObjectType>), (), (), (_head, _animator))
};
CONTENT_TYPE(Scissor);

class CrabMeat : public LevelObject<ObjectType> {
 public:
  Event<> OnTaken;

  void SetInteractable(bool canInteractable) override { _boxCollider2D->SetEnabled(canInteractable); }
  void RemoveMeat(Callback<> onCompleted) {
    AudioManager::Instance().PlaySound(ESound::CrabLevel_PushMeat);
    PlayRemoveAnimation(std::move(onCompleted));
    SetInteractable(false);
    // Told at the start of the push, not at its end, so the last taken meat is still rising when
    // the step starts its End turn.
    OnTaken.Raise();
  }

  // If the meat is hidden in the middle of its push, the sound does not go on without it.
  void OnDisabled() override { AudioManager::Instance().StopSound(ESound::CrabLevel_PushMeat); }

 private:
  void PlayRemoveAnimation(Callback<> onCompleted) {
    MoveY(*this, kPushWay, kPushSeconds).By().OnComplete(std::move(onCompleted));
  }

  Ref<Collider> _boxCollider2D = ".";

  BOOST_DESCRIBE_CLASS(CrabMeat, (LevelObject<ObjectType>), (OnTaken), (), (_boxCollider2D))
};
CONTENT_TYPE(CrabMeat);

class CrabMeatRemoverHead : public Component {
 public:
  Event<Vec3> OnRemove;

  void SetInteractable(bool canInteractable) { _boxCollider2D->SetEnabled(canInteractable); }
  void OnTriggerEnter(Collider& other) override { Run(Push(other.Object().Get<CrabMeat>())); }

 private:
  // Of two legs that are touched at once, only the first is emptied.
  Task Push(Ref<CrabMeat> meat) {
    co_await NextFrame();
    // _crabMeat is the meat being pushed, and stays set until its rise is over. A second touch in
    // that time ends here, as does one of something that is no meat.
    if (!meat || _crabMeat) co_return;
    _crabMeat = meat;
    // Off until the remover's own SetInteractable(true), at the end of its push.
    SetInteractable(false);
    meat->RemoveMeat({this, [this] { _crabMeat = {}; }});
    OnRemove.Raise(meat->Position());
  }

  Ref<Collider> _boxCollider2D = ".";
  Ref<CrabMeat> _crabMeat;

  BOOST_DESCRIBE_CLASS(CrabMeatRemoverHead, (Component), (), (), (_boxCollider2D))
};
CONTENT_TYPE(CrabMeatRemoverHead);

class CrabMeatRemover : public DraggedObject<ObjectType> {
 public:
  void SetInteractable(bool canInteractable) override {
    DraggedObject::SetInteractable(canInteractable);
    _head->SetInteractable(canInteractable);
  }

  void OnEnabled() override {
    DraggedObject::OnEnabled();
    Listen(*_head, _head->OnRemove, [this](Vec3 place) { Run(PlayRemoveAnimation(place)); });
  }

 private:
  Task PlayRemoveAnimation(Vec3 crabMeatPosition) {
    constexpr int kInsideTheLeg = 4;
    // Home and order are read before anything changes, so that both can be restored after the
    // push.
    Vec3 home = _draggable->GetPickupPosition();
    int order = _spriteRenderer->Order();
    SetInteractable(false);
    _spriteRenderer->SetOrder(kInsideTheLeg);
    GlideHome::To(*this, crabMeatPosition + Vec3(0, -1, 0));
    // The same way and time as the meat's own rise, so that the tool keeps pace with it. The
    // remover cannot be used again until this is over.
    co_await MoveY(*this, kPushWay, kPushSeconds).By();
    GlideHome::To(*this, home);
    _spriteRenderer->SetOrder(order);
    SetInteractable(true);
  }

  Ref<CrabMeatRemoverHead> _head;
  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(CrabMeatRemover, (DraggedObject<ObjectType>), (), (), (_head, _spriteRenderer))
};
CONTENT_TYPE(CrabMeatRemover);

class CrabLevelStep1 : public PropStep {
 public:
  enum class Turn { None, CutLegGroups, CutLegsHeadAndBot, TakeMeat, End };

  void StartStep() override {
    PropStep::StartStep();
    StartTurn(Turn::CutLegGroups);
  }

  void OnEnabled() override {
    // Both groups report to one handler, so a single count runs through the two turns of cutting.
    for (const auto& legs : {_firstCrabLegs, _secondCrabLegs}) {
      for (const auto& leg : legs) Listen(*leg, leg->OnCut, &CrabLevelStep1::OnCutCrabLeg);
    }
    for (const auto& meat : _crabMeats) Listen(*meat, meat->OnTaken, &CrabLevelStep1::OnTakeCrabMeat);
  }

 private:
  void StartTurn(Turn turn) {
    switch (turn) {
      case Turn::CutLegGroups:
        SlideInFrom(*_cuttingBoard, -5, 1);
        SlideInFrom(*_fullCrab, -5, 1);
        PlayFlyInAnimation(*_scissor, MoveDirection::Up, 5, kFlight);
        break;
      case Turn::CutLegsHeadAndBot:
        MoveX(*_fullCrab, 5, 1).By().OnComplete({this, [this] { _fullCrab->SetActive(false); }});
        // BringLegs switched the scissors off; they work again when the legs have stopped sliding.
        SlideInFrom(*_crabLegsGroup, -5, 1).OnComplete({this, [this] { _scissor->SetInteractable(true); }});
        _crabLegsGroup->SetActive(true);
        break;
      case Turn::TakeMeat:
        FadeAway(*_scissor, {}, kFlight);
        for (const auto& meat : _crabMeats) meat->SetInteractable(true);
        _meatRemover->SetActive(true);
        _meatRemover->SetInteractable(true);
        break;
      case Turn::End:
        Run(ClearAway());
        break;
      case Turn::None:
        break;
    }
  }

  // Two cuts take the leg groups off. Sixteen more, for both ends of eight legs, make 18. Each sum
  // is met once, so neither change of turn starts twice.
  void OnCutCrabLeg() {
    ++_crabLegsCut;
    if (_crabLegsCut == 2) Run(BringLegs());
    if (_crabLegsCut == 18) StartTurn(Turn::TakeMeat);
  }

  void OnTakeCrabMeat() {
    if (++_crabMeatTaken >= 8) StartTurn(Turn::End);
  }

  // The scissors are switched off first, so nothing is cut during the change. The second of
  // waiting matches the one in which the cut legs move away.
  Task BringLegs() {
    _scissor->SetInteractable(false);
    co_await Seconds(1);
    _scissor->MoveToDefaultPosition();
    StartTurn(Turn::CutLegsHeadAndBot);
  }

  Task ClearAway() {
    // The last push has only just begun and takes 1.5 seconds, so it is over before the remover
    // fades.
    co_await Seconds(2);
    FadeAway(*_meatRemover, {}, kFlight);
    MoveX(*_crabLegsGroup, 5, 1).By();
    // Long enough for the fade of 0.8 seconds and the slide of 1.
    co_await Seconds(1);
    EndAndHide();
  }

  Ref<SceneObject> _cuttingBoard;
  Ref<SceneObject> _fullCrab;
  Ref<Scissor> _scissor;
  Ref<SceneObject> _crabLegsGroup;
  std::vector<Ref<CrabLeg>> _firstCrabLegs;
  std::vector<Ref<CrabLeg>> _secondCrabLegs;
  Ref<CrabMeatRemover> _meatRemover;
  std::vector<Ref<CrabMeat>> _crabMeats;
  int _crabLegsCut = 0;
  int _crabMeatTaken = 0;

  BOOST_DESCRIBE_CLASS(CrabLevelStep1, (PropStep), (), (),
                       (_cuttingBoard, _fullCrab, _scissor, _crabLegsGroup, _firstCrabLegs, _secondCrabLegs,
                        _meatRemover, _crabMeats, _crabLegsCut, _crabMeatTaken))
};
CONTENT_TYPE(CrabLevelStep1);

}  // namespace Tovari::CrabLevel::Step1
