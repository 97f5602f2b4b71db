/*
 * Puts dragged pieces in their places. A release is measured against the target of its piece; if
 * it is near enough, SetInPlace snaps the piece there and locks it, and the step counts it.
 * StepDropGold handles a list of pieces and reports once, when the last one is placed.
 * StepDropApple reuses that, but starts it only after its pieces have slid in. StepDropGem handles
 * one piece, which is also judged as a tool.
 */
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/flyin/ToolSlide.h"
#include "game/kits/lifting/DraggableExtend.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace Quilmar::LevelTreasure {
namespace {

// The piece is in its place for good.
void SetInPlace(Vessar::Draggable& piece, const SceneObject& target, int order, const Ref<Effect>& fxFocus) {
  // The effect is optional, but the piece must have a Picture, whose order is set below.
  if (fxFocus) fxFocus->Play();
  VibrationManager::Instance().Vibrate(150);
  AudioManager::Instance().PlaySound(ESound::Treasure_Drop);
  piece.SetCantBack();
  piece.SetPosition(target.Position());
  piece.Object().Get<Picture>()->SetOrder(order);
  piece.Disable();
}

}  // namespace

// Each piece is dropped near its own place, in any order.
class StepDropGold : public Vessar::ConditionStep {
 public:
  struct ItemInfo {
    Ref<LevelVacuumSuction::Draggable> Draggable;
    Ref<SceneObject> Target;
    int TargetOrder = 0;
    Ref<Effect> FxFocus;
    BOOST_DESCRIBE_CLASS(ItemInfo, (), (Draggable, Target, TargetOrder, FxFocus), (), ())
  };

  void StartStep() override {
    ConditionStep::StartStep();
    // Starts from zero each time, as the total is compared with the number of items.
    _count = 0;
    for (const ItemInfo& item : _items) {
      // The handler keeps a reference into _items, so the list must not grow or be reordered until
      // Finish ends the listeners.
      _listeners.Add(&*item.Draggable, item.Draggable->OnEndDrag, this, [this, &item] { OnEndDrag(item); });
    }
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _listeners.End();
  }

  std::vector<ItemInfo> _items;

 private:
  void OnEndDrag(const ItemInfo& item) {
    if (!item.Draggable->IsDragging()) return;  // a pause also ends the drags that nobody makes
    // Depth is left out, and the limit itself is too far: with a distance of 2, a piece off by (1,
    // 1) is about 1.41 away and fits, while one off by (0, 2) does not.
    if ((item.Draggable->Position() - item.Target->Position()).XY().Length() >= _distance) return;
    SetInPlace(*item.Draggable, *item.Target, item.TargetOrder, item.FxFocus);
    // Count is called once for the whole list: with three items, the first two drops give 1 and 2,
    // and the third makes 3 equal to 3.
    if (++_count == std::ssize(_items)) Count();
  }

  float _distance = 2;
  int _count = 0;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(StepDropGold, (Vessar::ConditionStep), (), (_items), (_distance))
};
CONTENT_TYPE(StepDropGold);

// The apple comes apart, and its pieces are mounted on a board. They can be taken when they have arrived.
class StepDropApple : public StepDropGold {
 public:
  void InitStep() override {
    StepDropGold::InitStep();
    // The place is stored before the board is moved aside, since StartStep brings it back there.
    // WithX changes x alone, so the board comes in level.
    _woodPosition = _wood->Position();
    _wood->SetPosition(_woodPosition.WithX(15));
    ToolSlide::Park(Pieces(), 10);
    for (const ItemInfo& item : _items) item.Draggable->SetCantBack();
  }

  void StartStep() override {
    _apple->SetActive(false);
    Move(*_wood, _woodPosition, 0.5f);
    for (const ItemInfo& item : _items) item.Draggable->SetCanBack();
    // The base start waits for the end of the slide, so no release is listened for while the
    // pieces are still on their way.
    ToolSlide::In(*this, Pieces(), 0.5f, {this, [this] { StepDropGold::StartStep(); }});
  }

 private:
  std::vector<Ref<SceneObject>> Pieces() const {
    std::vector<Ref<SceneObject>> pieces;
    for (const ItemInfo& item : _items) pieces.emplace_back(item.Draggable->Object());
    return pieces;
  }

  Ref<SceneObject> _apple;
  Ref<SceneObject> _wood;
  Vec3 _woodPosition;

  BOOST_DESCRIBE_CLASS(StepDropApple, (StepDropGold), (), (), (_apple, _wood))
};
CONTENT_TYPE(StepDropApple);

// The gem lies among the tools from the start, and is judged like them.
class StepDropGem : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _gemDraggable->OnBeginDrag.Add(this, &StepDropGem::OnCorrectStep);
    _gemDraggable->SetCantBack();
  }

  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _gemDraggable->OnEndDrag.Add(this, &StepDropGem::OnEndDrag);
    _gemDraggable->SetCanBack();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _gemDraggable->OnEndDrag.Remove(this, &StepDropGem::OnEndDrag);
  }

 private:
  void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_gemDraggable); }

  void OnEndDrag() {
    // In a real release IsDragging still reads true, which tells it from an end raised by a pause.
    if (!_gemDraggable->IsDragging()) return;
    // This is the full distance with depth: 1.5 off in the plane and 1.5 in depth makes about
    // 2.12, which is outside a limit of 2.
    if ((_gemDraggable->Position() - _target->Position()).Length() >= _distance) return;
    SetInPlace(*_gemDraggable, *_target, _targetOrder, _fxFocus);
    Count();
  }

  Ref<Vessar::Draggable> _gemDraggable;
  Ref<SceneObject> _target;
  int _targetOrder = 0;
  float _distance = 2;
  Ref<Effect> _fxFocus;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(StepDropGem, (Vessar::ConditionStep), (), (),
                       (_gemDraggable, _target, _targetOrder, _distance, _fxFocus))
};
CONTENT_TYPE(StepDropGem);

}  // namespace Quilmar::LevelTreasure
