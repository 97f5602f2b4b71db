#pragma once
#include "engine/scene/Describe.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/GlideHome.h"

// A thing that a polling controller can pick. It says itself whether the finger hits it.
class PolledItem : public Component {
 public:
  // Asked once for each press, until one says yes: an item may judge the pick here.
  virtual bool IsDraggable() = 0;
  virtual void OnStartDrag() {}
  virtual void OnDrag(Vec3 point) { SetPosition(point + _dragOffset); }
  virtual void OnDrop() {}

  void SetCanDrag(bool canDrag) { _canDrag = canDrag; }
  // It belongs here from now on.
  void RecordStartPosition() { _startPosition = Position(); }

  void OnWake() override { RecordStartPosition(); }

 protected:
  void ResetPosition() { GlideHome::To(*this, _startPosition); }
  static Vec3 GetMouseWorldPosition() { return Pointer::WorldPosition(); }

  Vec3 _dragOffset;
  bool _canDrag = true;
  Vec3 _startPosition;  // where it woke

  BOOST_DESCRIBE_CLASS(PolledItem, (Component), (), (_dragOffset, _canDrag), ())
};

// Looks for the finger by itself, once a frame, and moves one item of its list with it. Each family of items
// has its own events, which all its controllers share.
template <class TItem>
class PollingDragController : public Component {
 public:
  static inline Event<TItem&> OnDragStart;
  static inline Event<TItem&> OnDrop;

  bool IsUpdate() const { return _isUpdate; }
  // Off, as at first, it doesn't look.
  void SetIsUpdate(bool isUpdate) { _isUpdate = isUpdate; }
  // Forgets what it holds, and tells nobody.
  void ForceDropItem() { _curItem = nullptr; }

  void OnFrame() override {
    if (!_isUpdate) return;
    if (!Pointer::IsOverUi()) {
      if (Pointer::IsDown()) Pick();
      if (_curItem) _curItem->OnDrag(DragPoint());
    }
    // Over the interface too, and when it was let go while nobody looked: the item would stick to the finger.
    if (!Pointer::IsHeld()) Drop();
  }

 protected:
  // Of those that can be picked now, the first in the list.
  virtual Ref<TItem> Choose() const {
    auto found = std::ranges::find_if(_items, CanPick);
    return found == _items.end() ? nullptr : *found;
  }
  static bool CanPick(const Ref<TItem>& item) {
    return item && item->Object().IsShown() && item->IsDraggable();
  }

  void Pick() {
    Ref<TItem> item = Choose();
    if (!item) return;
    _curItem = item;
    item->OnStartDrag();
    OnDragStart.Raise(*item);
  }

  Vec3 DragPoint() const {
    Vec3 finger = Pointer::WorldPosition();
    return {std::min(std::max(finger.x, _minBounds.x), _maxBounds.x),
            std::min(std::max(finger.y, _minBounds.y), _maxBounds.y)};
  }

  void Drop() {
    Ref<TItem> item = _curItem;
    if (item) item->OnDrop();
    if (item) OnDrop.Raise(*item);
    _curItem = nullptr;
  }

  Vec2 _minBounds{std::numeric_limits<float>::lowest(), std::numeric_limits<float>::lowest()};
  Vec2 _maxBounds{std::numeric_limits<float>::max(), std::numeric_limits<float>::max()};
  std::vector<Ref<TItem>> _items;
  bool _isUpdate = false;
  Ref<TItem> _curItem;

  BOOST_DESCRIBE_CLASS(PollingDragController, (Component), (SetIsUpdate, ForceDropItem),
                       (_minBounds, _maxBounds, _items), ())
};
