/*
 * A tap on the book makes one ItemSort from a shuffled list. The picture rises, can be dragged
 * once the rise ends, and is measured against its goal when let go. A hit uses up the goal and
 * reports to StepSort, which ends when the reports equal the length of the original list. NextMove
 * keeps no account of this: in each frame it works out the hint again from the goals still open
 * among its object's children.
 */
#include "engine/base/Random.h"
#include "engine/canvas/Widgets.h"
#include "game/framework/AudioManager.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/sorting/Placement.h"
#include "game/kits/sorting/StillLevel.h"
#include "game/kits/sorting/WorldDraggable.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelWorldSort {

class StepSort;

struct ItemData {
  Image Sprite;
  Ref<SceneObject> TargetPoint;
  int TargetSortingOrder = 0;

  BOOST_DESCRIBE_CLASS(ItemData, (), (Sprite, TargetPoint, TargetSortingOrder), (), ())
};

// A picture out of the book. It rises, and can then be carried to its place on the map.
class ItemSort : public Component {
 public:
  // SetSprite locks dragging and RandomMove unlocks it when the rise ends, so the picture can't be
  // caught on its way up. The object must already be in position, because the rise starts from its
  // present local y.
  ItemSort& Setup(Image sprite, Ref<SceneObject> point, Ref<StepSort> step) {
    _stepSort = step;
    // At its full scale it is as wide as the shape that marks its place.
    _spriteRenderer->SetWidth(point->Get<Picture>()->Size().x / _fullScale);
    return SetSprite(sprite).AddCorrectPoint(point).RandomMove();
  }

  ItemSort& SetSprite(Image sprite) {
    _spriteRenderer->SetImage(sprite);
    _itemDraggable->SetInteractable(false);
    return *this;
  }

  ItemSort& AddCorrectPoint(Ref<SceneObject> point) {
    // A point that is already in the list is not added again.
    if (std::ranges::find(_correctPoints, point) == _correctPoints.end()) _correctPoints.push_back(point);
    return *this;
  }

  ItemSort& RandomMove() {
    float y = Object().LocalPosition().y;
    // From a local y of 2 the picture ends between 2.5 and 3.
    MoveY(*this, Random::Range(y + 0.5f, y + 1), 0.5f).Local().OnComplete({this, &ItemSort::EndRise});
    return *this;
  }

  // GlobalOrder is shared by all draggables and is set one above this picture: order 5 leaves it
  // at 6. The collider is fitted here too, so call this after Setup has given the picture its
  // image and width.
  ItemSort& SetSortingOrder(int order) {
    _spriteRenderer->SetOrder(order);
    ItemDraggable::GlobalOrder = order + 1;
    UpdateSize();
    return *this;
  }

  ItemSort& SetTargetSortingOrder(int order) {
    _targetSortingOrder = order;
    return *this;
  }

  ItemSort& SetLimit(Ref<SceneObject> topLeft, Ref<SceneObject> botRight) {
    _itemDraggable->SetLimit(topLeft, botRight);
    return *this;
  }

  void UpdateSize() { _collider2D->SetSize(_spriteRenderer->Size()); }
  // Empty once it is placed.
  Ref<SceneObject> Goal() const { return Placement::FirstFree(_correctPoints); }

  // The hand that leads to its place.
  void ShowHand(bool isShown) {
    // A placed picture has no goal; its aim then stays put, but the hand can still be hidden.
    if (Ref<SceneObject> goal = Goal()) _aim->SetPosition(goal->Position());
    _hand->SetActive(isShown);
  }

  void OnWake() override {
    // This must be read before SpawnItem sets the scale to 0.6, or Setup would divide by the
    // smaller value. With a full scale of 1.5, a shape 3 wide gives a picture 2 wide, which covers
    // 3 again at full scale.
    _fullScale = Object().Scale().x;
    _itemDraggable->OnEndDrag.Add(this, &ItemSort::OnEndDrag);
  }

 private:
  void EndRise() { _itemDraggable->SetInteractable(true); }
  void OnEndDrag();

  // The farthest from its goal that a picture may be let go and still count; a gap exactly this
  // long is a hit.
  float _distance = 0;
  int _targetSortingOrder = 0;
  Ref<Effect> _fx;
  Placement::Points _correctPoints;
  Ref<ItemDraggable> _itemDraggable = ".";
  Ref<Picture> _spriteRenderer = ".";
  Ref<Collider> _collider2D = ".";
  Ref<StepSort> _stepSort;
  Ref<SceneObject> _hand;
  Ref<SceneObject> _aim;
  float _fullScale = 1;

  BOOST_DESCRIBE_CLASS(ItemSort, (Component), (), (),
                       (_distance, _targetSortingOrder, _fx, _correctPoints, _itemDraggable, _spriteRenderer,
                        _collider2D, _hand, _aim))
};
CONTENT_TYPE(ItemSort);

// Each tap on the book brings out one picture, in a random order. It is over when all are on the map.
class StepSort : public Step {
 public:
  void StartStep() override {
    _count = 0;
    _btnBook->OnClick.Add(this, &StepSort::SpawnItem);
    // The shuffle gets a const view, so the original list keeps its order and its length, which
    // CheckEndStep needs.
    _itemDataListShuffled = FrameWorkUtility::Shuffle(std::as_const(_itemDataList));
    Step::StartStep();
  }

  void SpawnItem() {
    if (_itemDataListShuffled.empty()) return;
    // Copied, because the erase below would leave a reference to the front naming another item.
    ItemData data = _itemDataListShuffled.front();
    _itemDataListShuffled.erase(_itemDataListShuffled.begin());
    const auto& spawnPoint = Random::Range(0, 2) == 0 ? _itemSpawnPoint : _mapSpawnPoint;
    ItemSort& item = _itemSortPrefab.Make(&*_holder);
    item.SetPosition(spawnPoint->Position());
    item.Object().SetScale(0.6f);
    // Position is set before Setup, which starts the rise from it. With the default start the
    // pictures get orders 5, 6, 7 and so on.
    item.Setup(data.Sprite, data.TargetPoint, this)
        .SetLimit(_limitTopLeft, _limitBotRight)
        .SetSortingOrder(_order++)
        .SetTargetSortingOrder(data.TargetSortingOrder);
    AudioManager::Instance().PlaySound(ESound::WorldSort_Spawn_Items);
    VibrationManager::Instance().Vibrate(150);
    // The book goes with its last picture, but the step lasts until the pictures already out are
    // placed.
    if (_itemDataListShuffled.empty()) _btnBook->Object().SetActive(false);
  }

  void CheckEndStep() {
    // Compared with the full list, not the one that shrinks: with 3 items the third report ends
    // the step. Each picture must report once, which OnEndDrag ensures by leaving early when no
    // goal is left.
    if (++_count == std::ssize(_itemDataList)) EndStep();
  }

 private:
  Ref<SceneObject> _holder;
  Ref<Button> _btnBook;
  Template<ItemSort> _itemSortPrefab;
  Ref<SceneObject> _itemSpawnPoint;
  Ref<SceneObject> _mapSpawnPoint;
  Ref<SceneObject> _limitTopLeft;
  Ref<SceneObject> _limitBotRight;
  std::vector<ItemData> _itemDataList;
  std::vector<ItemData> _itemDataListShuffled;  // those still in the book
  int _count = 0;
  int _order = 5;

  BOOST_DESCRIBE_CLASS(StepSort, (Step), (), (),
                       (_holder, _btnBook, _itemSortPrefab, _itemSpawnPoint, _mapSpawnPoint, _limitTopLeft,
                        _limitBotRight, _itemDataList, _count, _order))
};
CONTENT_TYPE(StepSort);

// Defined below StepSort because the call to CheckEndStep needs the complete class. A miss leaves
// the goal open, so the picture can be tried again.
void ItemSort::OnEndDrag() {
  Ref<SceneObject> point = Goal();
  if (!point) return;
  if (WayTo(*this, *point) > _distance) {
    AudioManager::Instance().PlaySound(ESound::ChargingSort_Wrong_Position);
    return;
  }
  _itemDraggable->PlaceAt(*point, _targetSortingOrder);
  // Taken out before the step is told, so a picture with one point has no goal by the time the
  // step may end, and NextMove passes it over.
  std::erase(_correctPoints, point);
  _stepSort->CheckEndStep();
  AudioManager::Instance().PlaySound(ESound::ChargingSort_Correct_Position);
  _fx->Play();
}

// Marks one thing at a time: the newest picture that waits has its hand, and when none waits the book has
// its ring.
class NextMove : public Component {
 public:
  void OnFrame() override {
    Ref<ItemSort> next;
    // The loop doesn't stop at the first match, so the last child with an open goal wins: of A, B
    // and C with C placed, it is B.
    for (SceneObject* picture : Object().Children()) {
      Ref<ItemSort> item = picture->Get<ItemSort>();
      if (item && item->Goal()) next = item;
    }
    _ring->SetActive(!next && _book->IsShown());
    // The former leader hides its hand before the lead passes on, or two hands would show at once.
    if (_led && _led != next) _led->ShowHand(false);
    _led = next;
    // Repeated in each frame, so the aim is put back on the goal while the picture is carried.
    if (_led) _led->ShowHand(true);
  }

 private:
  Ref<SceneObject> _book;
  Ref<SceneObject> _ring;
  Ref<ItemSort> _led;

  BOOST_DESCRIBE_CLASS(NextMove, (Component), (), (), (_book, _ring))
};
CONTENT_TYPE(NextMove);

class WorldSortLevel : public StillLevel {
  BOOST_DESCRIBE_CLASS(WorldSortLevel, (StillLevel), (), (), ())
};
CONTENT_TYPE(WorldSortLevel);

}  // namespace LevelWorldSort
