// The small boxes go to their own places in the gift box. Closing its lid wins the level.
#include "engine/draw/Effect.h"
#include "engine/draw/Shapes.h"
#include "game/kits/common/GlideHome.h"
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::MoonCakeLevel::Step6 {

enum class ObjectType { Box1, Box2, Box3, Box4, Box5, Box6, BoxLid, BoxSlot, BigBox };
BOOST_DESCRIBE_ENUM(ObjectType, Box1, Box2, Box3, Box4, Box5, Box6, BoxLid, BoxSlot, BigBox)

namespace {

void TellPlaced(Event<>& placed) {
  AudioManager::Instance().PlaySound(ESound::MoonCake_DropItem);
  VibrationManager::Instance().Vibrate();
  placed.Raise();
}

}  // namespace

class BigBoxSlot : public LevelObject<ObjectType> {
 public:
  bool IsPut() const { return _isPut; }
  // Each slot takes one box type, so a box can't be packed in a neighbour's place.
  bool IsFor(const LevelObject<ObjectType>& smallBox) const { return smallBox.Type == _correctBoxType; }

  // Leaves everything unchanged and returns false if the slot is taken, the type is wrong or the
  // box is more than 3 units away; exactly 3 still fits. On success the slot stays taken for good,
  // since nothing here clears the flag.
  bool Put(LevelObject<ObjectType>& smallBox) {
    if (IsPut() || !IsFor(smallBox) || FlatDistance(smallBox.Position(), Position()) > 3) return false;
    _isPut = true;
    GlideHome::To(smallBox, Position());
    return true;
  }

 private:
  ObjectType _correctBoxType = ObjectType::Box1;
  bool _isPut = false;

  BOOST_DESCRIBE_CLASS(BigBoxSlot, (LevelObject<ObjectType>), (), (), (_correctBoxType))
};
CONTENT_TYPE(BigBoxSlot);

class SmallBox : public DraggedObject<ObjectType> {
 public:
  Event<> OnPutCorrectSlot;

  // Dragging and the collider are switched together, so a packed box keeps neither.
  void SetInteractable(bool canInteractable) override {
    DraggedObject::SetInteractable(canInteractable);
    _boxCollider2D->SetEnabled(canInteractable);
  }

  // Its own slot isn't forgotten for a neighbour or a loose box that it touches as well.
  void OnTriggerStay(Collider& other) override {
    if (_currentSlotColliding && _currentSlotColliding->IsFor(*this)) return;
    // An object that is no slot leaves this empty. Nothing clears it when the box moves away, so a
    // drop far from the slot is turned down by the distance test in Put.
    _currentSlotColliding = other.Object().Get<BigBoxSlot>();
  }

 protected:
  void OnPickUp() override {
    // Kept from the first pick-up only, so that later drags from elsewhere on the table don't move
    // the home.
    if (!_home) _home = Position();
    Lift(kLayer);
  }
  void OnDrop() override { OnDropBox(); }

 private:
  static constexpr int kLayer = 15;  // from the gift box to the table, and from there to the hand

  // The order goes back to its table value first, and down once more if the box is packed: 20
  // becomes 35 in the hand, 20 on the table and 5 in the gift box.
  void OnDropBox() {
    Lift(-kLayer);
    // A loose box stays where it is let go, but none hides another.
    if (!_currentSlotColliding || !_currentSlotColliding->Put(*this)) {
      if (!LooseBoxesHere().empty()) GoHome();
      return;
    }
    // Loose boxes lying over the slot are sent home so they don't cover the packed one. This comes
    // before SetInteractable(false), because the search uses this box's own collider.
    for (const auto& box : LooseBoxesHere()) box->GoHome();
    SetInteractable(false);
    Lift(-kLayer);
    TellPlaced(OnPutCorrectSlot);
  }

  // A box that was never picked up has no home yet, and stays where it is.
  void GoHome() {
    if (_home) GlideHome::To(*this, *_home);
  }

  // Touching isn't enough: the centres must be less than 3 apart, so boxes that overlap only at
  // the edges may lie side by side.
  std::vector<Ref<SmallBox>> LooseBoxesHere() const {
    std::vector<Ref<SmallBox>> boxes;
    for (const auto& other : _boxCollider2D->Overlaps({})) {
      Ref<SmallBox> box = other->Object().Get<SmallBox>();
      if (box && FlatDistance(box->Position(), Position()) < 3) boxes.push_back(box);
    }
    return boxes;
  }

  // Box and lid shift by the same amount, which keeps their order relative to each other.
  void Lift(int orders) {
    for (const auto& part : {_boxSpriteRenderer, _lidSpriteRenderer}) part->SetOrder(part->Order() + orders);
  }

  Ref<Picture> _boxSpriteRenderer = ".";
  Ref<Picture> _lidSpriteRenderer;
  Ref<Collider> _boxCollider2D = ".";
  Ref<BigBoxSlot> _currentSlotColliding;
  std::optional<Vec3> _home;  // on the table

  BOOST_DESCRIBE_CLASS(SmallBox, (DraggedObject<ObjectType>), (OnPutCorrectSlot), (),
                       (_boxSpriteRenderer, _lidSpriteRenderer, _boxCollider2D))
};
CONTENT_TYPE(SmallBox);

class BoxLid : public DraggedObject<ObjectType> {
 public:
  Event<> OnCloseCorrectly;

  // The lid closes as soon as it comes within 0.5 of its place, even while still carried. The flag
  // then keeps later steps from raising the event again.
  void OnPhysicsStep() override {
    if (_isClosed || FlatDistance(Position(), _correctPosition) >= 0.5f) return;
    SetInteractable(false);
    Object().SetAngle(0);
    GlideHome::To(*this, _correctPosition);
    _isClosed = true;
    TellPlaced(OnCloseCorrectly);
  }

 protected:
  void OnPickUp() override { Object().SetAngle(0); }
  void OnDrop() override { Object().SetAngle(10); }

 private:
  Vec3 _correctPosition;
  bool _isClosed = false;

  BOOST_DESCRIBE_CLASS(BoxLid, (DraggedObject<ObjectType>), (OnCloseCorrectly), (), (_correctPosition))
};
CONTENT_TYPE(BoxLid);

class MoonCakeStep6 : public PropStep {
 public:
  void StartStep() override {
    PropStep::StartStep();
    Run(BringBigBox());
  }

  void OnEnabled() override {
    for (const auto& box : _boxes) Listen(*box, box->OnPutCorrectSlot, &MoonCakeStep6::OnPutBoxCorrectly);
    Listen(*_boxLid, _boxLid->OnCloseCorrectly, &MoonCakeStep6::OnPutBoxLidCorrectly);
  }

 private:
  // The small boxes stay locked until the gift box has arrived, so none can be dropped on a slot
  // that is still moving.
  Task BringBigBox() {
    _correctBoxesCount = 0;
    for (const auto& box : _boxes) box->SetInteractable(false);
    _bigBox->SetPosition(_bigBox->Position().WithX(-10));
    co_await MoveX(*_bigBox, 0, 1).Ease(EEase::OutBack);
    for (const auto& box : _boxes) box->SetInteractable(true);
  }

  void OnPutBoxCorrectly() {
    if (++_correctBoxesCount == kCakes) Run(ShowBoxLid());
  }

  Task ShowBoxLid() {
    // Locked before it is shown, so it can't be grabbed while it slides in.
    _boxLid->SetInteractable(false);
    _boxLid->SetActive(true);
    co_await SlideInFrom(*_boxLid, 10, 1);
    _boxLid->SetInteractable(true);
  }

  void OnPutBoxLidCorrectly() { Run(PlayFinishLevelAnimation()); }

  Task PlayFinishLevelAnimation() {
    LevelManager::Instance().WinLevel(5);
    for (const auto& box : _boxes) box->SetActive(false);
    // Neither move is awaited: lid and box travel together for 1 second, and the wait of 1.5
    // seconds outlasts them.
    MoveY(*_boxLid, 0, 1);
    MoveY(*_bigBox, 0, 1);
    co_await Seconds(1.5);
    _endScreen->Object().SetActive(true);
    // Set to clear before the fade, which then runs from 0 to 1.
    _endScreen->SetAlpha(0);
    Fade(*_endScreen, 1, 1);
    AudioManager::Instance().PlaySound(ESound::MoonCake_Blink);
    _blinkFx->Play();
  }

  Ref<SceneObject> _bigBox;
  std::vector<Ref<SmallBox>> _boxes;
  Ref<BoxLid> _boxLid;
  Ref<DrawGroup> _endScreen;
  Ref<Effect> _blinkFx;
  int _correctBoxesCount = 0;

  BOOST_DESCRIBE_CLASS(MoonCakeStep6, (PropStep), (), (), (_bigBox, _boxes, _boxLid, _endScreen, _blinkFx))
};
CONTENT_TYPE(MoonCakeStep6);

}  // namespace Tovari::MoonCakeLevel::Step6
