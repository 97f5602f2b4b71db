#include "engine/base/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/polling/PollingDrag.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Quorin::Level::RoomSort {
namespace {

bool IsOverInterface() { return UIManager::Instance().IsPointerOverUIObject(); }

void Punch(SceneObject& object) {
  KillTweens(object);
  object.SetScale(1);
  PunchScale(object, {0.1f, 0.1f, 0.1f}, 0.2f);
}

void ConfirmDrop() {
  VibrationManager::Instance().Vibrate(60);
  AudioManager::Instance().PlaySound(ESound::Correct_Position);
}

}  // namespace

// A picture's box, grown in all three directions.
struct HitBox {
  const Picture& picture;
  Vec3 growth{};

  bool Contains(Vec3 point) const {
    Bounds box = picture.WorldBounds();
    return Bounds::Around(box.Center(), box.Size() + growth.XY()).Contains(point) &&
           std::abs(point.z - picture.Position().z) <= growth.z / 2;
  }
};

// Its middle jumps to the finger, and waits while that is over the interface.
class DraggableItem : public PolledItem {
 public:
  void OnDrag(Vec3 point) override {
    if (!IsOverInterface()) SetPosition(point);
  }

  BOOST_DESCRIBE_CLASS(DraggableItem, (PolledItem), (), (), ())
};
CONTENT_TYPE(DraggableItem);

// Picks the first of its list that lies under the finger. The interface is the items' concern.
class DragController : public PollingDragController<DraggableItem> {
 public:
  void Init(std::vector<Ref<DraggableItem>> items, bool isUpdate) {
    _items = std::move(items);
    SetIsUpdate(isUpdate);
  }

  void OnFrame() override {
    if (!IsUpdate()) return;
    if (Pointer::IsDown()) Pick();
    if (_curItem) _curItem->OnDrag(DragPoint());
    if (!Pointer::IsHeld()) Drop();
  }

  BOOST_DESCRIBE_CLASS(DragController, (PollingDragController<DraggableItem>), (), (), ())
};
CONTENT_TYPE(DragController);

class RoomSortLevelController;

// A thing with two poses: as it lies about, and in its place. It is carried as it will look there.
class RoomSortItem : public DraggableItem {
 public:
  static constexpr int ADDITION_SORTING_ORDER = 100;

  struct ItemData {
    Vec3 LocalPosition;
    Vec3 Rotation;
    Vec3 LocalScale{1, 1, 1};
    int SortingOrder = 0;

    BOOST_DESCRIBE_CLASS(ItemData, (), (LocalPosition, Rotation, LocalScale, SortingOrder), (), ())
  };

  Event<> OnBeginDrag;
  Event<> OnDropItem;  // anywhere but in its place
  Event<> OnSorted;

  void Init(RoomSortLevelController& controller);
  bool IsSorted() const { return _isSorted; }
  bool IsWithinBounds() const { return GetBounds().Contains(GetMouseWorldPosition()); }
  void SetCorrectItemData() { _correctItemData = NewItemData(); }
  void SetBaseItemData() { _baseItemData = NewItemData(); }

  bool IsDraggable() override { return _isDraggable && IsWithinBounds(); }
  void OnStartDrag() override {
    if (IsOverInterface()) return;
    OnBeginDrag.Raise();
    TakeLook(_correctItemData, _spriteRenderer->Order() + ADDITION_SORTING_ORDER);
  }
  void OnDrop() override;

 private:
  HitBox GetBounds() const { return {*_spriteRenderer, offset}; }
  ItemData NewItemData() const {
    return {Object().LocalPosition(), Object().Angles(), Object().Scale(), _spriteRenderer->Order()};
  }
  void TakeLook(const ItemData& pose, int order) {
    Object().SetLocalAngles(pose.Rotation);
    Object().SetScale(pose.LocalScale);
    _spriteRenderer->SetOrder(order);
  }
  void TakePose(const ItemData& pose) {
    TakeLook(pose, pose.SortingOrder);
    Object().SetLocalPosition(pose.LocalPosition);
    Object().SetAngles(pose.Rotation);
  }
  // The order comes from the record: a press on the interface picks a thing without raising it.
  void PutDown() { TakeLook(_baseItemData, _baseItemData.SortingOrder); }

  Ref<Picture> _spriteRenderer = ".";
  Ref<Effect> _focusParticle;
  ItemData _correctItemData;
  ItemData _baseItemData;
  bool _isDraggable = false;
  Vec3 offset;  // by which the box that takes the finger is larger than the picture's
  bool _isSorted = false;
  Ref<RoomSortLevelController> _controller;

  BOOST_DESCRIBE_CLASS(RoomSortItem, (DraggableItem),
                       (OnBeginDrag, OnDropItem, OnSorted, SetCorrectItemData, SetBaseItemData), (),
                       (_spriteRenderer, _focusParticle, _correctItemData, _baseItemData, _isDraggable,
                        offset, _isSorted))
};

// Gone once it is dropped on the bin. Each pick brings it further to the front, where it stays.
class RoomSortTrash : public DraggableItem {
 public:
  static constexpr int ADDITION_SORTING_ORDER = 100;

  Event<> OnBeginDrag;
  Event<> OnDropItem;

  void Init(RoomSortLevelController& controller);

  bool IsDraggable() override { return GetBounds().Contains(GetMouseWorldPosition()) && Object().IsActive(); }
  void OnStartDrag() override {
    if (IsOverInterface()) return;
    OnBeginDrag.Raise();
    _spriteRenderer->SetOrder(_spriteRenderer->Order() + ADDITION_SORTING_ORDER);
  }
  void OnDrop() override;

 private:
  HitBox GetBounds() const { return {*_spriteRenderer, offset}; }

  Ref<Picture> _spriteRenderer = ".";
  Vec3 offset;
  Ref<RoomSortLevelController> _controller;

  BOOST_DESCRIBE_CLASS(RoomSortTrash, (DraggableItem), (OnBeginDrag, OnDropItem), (),
                       (_spriteRenderer, offset))
};

// No steps: it is won when all things are in their places and the trash is in the bin.
class RoomSortLevelController : public GameLevel {
 public:
  void Play() override { Init(); }

  void Init() {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(6, true);
    std::vector<Ref<DraggableItem>> candidates;
    for (const auto& item : _items) {
      item->Init(*this);
      candidates.emplace_back(*item);
    }
    for (const auto& trash : _trashes) {
      trash->Init(*this);
      candidates.emplace_back(*trash);
    }
    _dragController->Init(std::move(candidates), true);
  }

  void CheckWin() {
    if (!std::ranges::all_of(_items, [](const auto& item) { return item->IsSorted(); })) return;
    if (std::ranges::any_of(_trashes, [](const auto& trash) { return trash->Object().IsActive(); })) return;
    Log::Info("Win");
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    _fxBlinkWin->Play();
    LevelManager::Instance().WinLevel(2);
  }

  bool IsWithinTrashBin(Vec3 position) const { return HitBox{*_trashBin}.Contains(position); }
  void DOPunchScaleTrashBin() {
    Punch(_trashBin->Object());
    _trashBinFX->Play();
  }

  // For laying out a room: the things' present poses become their records.
  void SetItemsCorrectPosition() {
    for (const auto& item : _items) item->SetCorrectItemData();
  }
  void SetItemsBasePosition() {
    for (const auto& item : _items) item->SetBaseItemData();
  }

 private:
  std::vector<Ref<RoomSortItem>> _items;
  std::vector<Ref<RoomSortTrash>> _trashes;
  Ref<Picture> _trashBin;
  Ref<Effect> _trashBinFX;
  Ref<Effect> _fxBlinkWin;
  Ref<DragController> _dragController = ".";

  BOOST_DESCRIBE_CLASS(RoomSortLevelController, (GameLevel), (SetItemsCorrectPosition, SetItemsBasePosition),
                       (), (_items, _trashes, _trashBin, _trashBinFX, _fxBlinkWin, _dragController))
};
CONTENT_TYPE(RoomSortItem);
CONTENT_TYPE(RoomSortTrash);
CONTENT_TYPE(RoomSortLevelController);

void RoomSortItem::Init(RoomSortLevelController& controller) {
  _controller = controller;
  _isSorted = false;
  TakePose(_baseItemData);
}

void RoomSortItem::OnDrop() {
  // Over the interface it isn't judged. Left upright and in front, it would pass for a placed thing.
  if (IsOverInterface()) return PutDown();
  if (Distance(Object().LocalPosition(), _correctItemData.LocalPosition) >= 1) {
    OnDropItem.Raise();
    AudioManager::Instance().PlaySound(ESound::Wrong_Position);
    return PutDown();
  }
  ConfirmDrop();
  _isDraggable = false;
  _isSorted = true;
  TakePose(_correctItemData);
  _focusParticle->Play();
  Punch(_spriteRenderer->Object());
  OnSorted.Raise();
  _controller->CheckWin();
}

void RoomSortTrash::Init(RoomSortLevelController& controller) { _controller = controller; }

void RoomSortTrash::OnDrop() {
  if (IsOverInterface()) return;
  OnDropItem.Raise();
  if (!_controller->IsWithinTrashBin(Position())) {
    AudioManager::Instance().PlaySound(ESound::Wrong_Position);
    return;
  }
  ConfirmDrop();
  _controller->DOPunchScaleTrashBin();
  Object().SetActive(false);
  _controller->CheckWin();
}

// Two sounds of the room's own choice, called for by the names of the right and the wrong drop.
class RoomSortAudioController : public Component {
 public:
  void PlaySound(ESound sound) {
    if (sound != ESound::Correct_Position && sound != ESound::Wrong_Position) return;
    std::size_t index = sound == ESound::Correct_Position ? 0 : 1;
    if (index < _playSounds.size()) _playSounds[index]->Play();
  }

 private:
  std::vector<Ref<::PlaySound>> _playSounds;

  BOOST_DESCRIBE_CLASS(RoomSortAudioController, (Component), (PlaySound), (), (_playSounds))
};
CONTENT_TYPE(RoomSortAudioController);

// A light switch, just to play with.
class LightRoomSort : public Component {
 public:
  void OnColliderDown() override {
    if (IsOverInterface()) return;
    AudioManager::Instance().PlaySound(ESound::Turn_on_Switch);
    _isLight = !_isLight;
    _spriteLight->SetEnabled(_isLight);
  }

  void OnWake() override { _spriteLight->SetEnabled(_isLight); }

 private:
  Ref<Picture> _spriteLight;
  bool _isLight = false;

  BOOST_DESCRIBE_CLASS(LightRoomSort, (Component), (), (), (_spriteLight, _isLight))
};
CONTENT_TYPE(LightRoomSort);

namespace Room {

// Fits a room to the camera's frame, which is the same on every screen, and its wall to all that may be seen.
class AutoResponsive : public Component {
 public:
  void OnWake() override {
    const Camera& camera = Camera::Level();
    float fit = standardResolution / (camera.Frame().Size().y / camera.Frame().Size().x);
    if (fit < 1) Object().SetScale(Vec3(Object().Scale().XY() * fit).WithZ(1));
    if (_background) _background->SetSize(camera.MostVisible().Size());
  }

 private:
  float standardResolution = 1.7777778f;  // height by width of what the room was laid out for
  Ref<Picture> _background;

  BOOST_DESCRIBE_CLASS(AutoResponsive, (Component), (), (), (standardResolution, _background))
};
CONTENT_TYPE(AutoResponsive);

}  // namespace Room
}  // namespace Quorin::Level::RoomSort
