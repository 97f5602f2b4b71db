#include "game/kits/dragstep/DragStepItem.h"
#include "game/levels/SteakLevel/SteakLevel.h"
#include "game/shell/level/HeartHandler.h"

// Tools for a polling drag controller, such as the pepper mill. All others are taken by their colliders.
namespace LevelSteak {

class Item : public Tovari::Cooking::DragStepItem {
 public:
  Item() { _canInteract = true; }

  void Init(Step& step) { _step = step; }
  void OnPickCorrect() { HeartHandler::Instance().Correct(); }

  // The picture's box counts as larger by the drag offset, and by `offsetDrop`.
  bool IsWithinBounds(const Picture& sprite, Vec3 offsetDrop = {}) const {
    Bounds box = sprite.WorldBounds();
    return Bounds::Around(box.Center(), box.Size() + (_dragOffset + offsetDrop).XY())
        .Contains(SteakLevel::GetMouseWorldPosition());
  }

  bool IsDraggable() override { return IsWithinBounds(*_spriteRenderer) && _canDrag; }
  void OnStartDrag() override {
    KillTweens(Object());
    DragStepItem::OnStartDrag();
  }
  void OnDrop() override {
    KillTweens(Object());
    DragStepItem::OnDrop();
  }

 protected:
  void ScaleTo(float scale) override { Scale(*this, scale, 0.2f); }

  Ref<Step> _step;

  BOOST_DESCRIBE_CLASS(Item, (Tovari::Cooking::DragStepItem), (), (), ())
};
CONTENT_TYPE(Item);

// Done when it is dropped on its target after a second over it.
class Salt : public Item {
 public:
  void OnFrame() override {
    bool isOver = IsDraggable() && IsWithinBounds(*_targetSR);
    if (isOver) _timer += Clock::DeltaTime();
    if (std::exchange(_isOver, isOver) != isOver) (isOver ? OnWork : OnRest).Raise();
  }

  void OnDrop() override {
    Item::OnDrop();
    if (!IsWithinBounds(*_targetSR) || _timer < 1) return;
    Complete();
    _canDrag = false;
    OnSalted.Raise();
  }

 private:
  Event<> OnWork;
  Event<> OnRest;
  Event<> OnSalted;
  Ref<Picture> _targetSR;
  float _timer = 0;
  bool _isOver = false;

  BOOST_DESCRIBE_CLASS(Salt, (Item), (), (), (OnWork, OnRest, OnSalted, _targetSR))
};
CONTENT_TYPE(Salt);

}  // namespace LevelSteak
