#include "engine/draw/Shapes.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/sorting/Placement.h"
#include "game/kits/sorting/StillLevel.h"
#include "game/kits/sorting/WorldDraggable.h"

namespace ChargingLevel {

using LevelWorldSort::ItemDraggable;
class StepPointSort;

// A thing with one place. Where that is a port of a hub, it is plugged in; elsewhere it is put down.
class StepNormalSort : public Vessar::ConditionStep {
 public:
  // This very thing has found its place, whichever step that counts for.
  Event<> OnPlaced;

  void OnWake() override {
    itemDraggable->OnBeginDrag.Add(this, &StepNormalSort::OnBeginDragCallback);
    itemDraggable->OnEndDrag.Add(this, &StepNormalSort::OnEndDragCallback);
  }

 protected:
  virtual void OnBeginDragCallback() {}
  virtual void OnEndDragCallback();

  virtual void HandleNormalSort(SceneObject& point) {
    itemDraggable->PlaceAt(point, targetSortingOrder);
    _fx->Play();
    TellPlaced();
  }

  bool IsHeld() const { return itemDraggable->IsDragging(); }

  // Its first place, if it lies near enough.
  Ref<SceneObject> FirstInReach() {
    Ref<SceneObject> point = Placement::FirstFree(correctPoints);
    return point && WayTo(*this, *point) <= distance ? point : Ref<SceneObject>();
  }

  // The same for a drop: a miss is heard.
  Ref<SceneObject> JudgeDrop() {
    Ref<SceneObject> point = FirstInReach();
    if (!point && Placement::FirstFree(correctPoints)) PlayMiss();
    return point;
  }

  static void PlayMiss() { AudioManager::Instance().PlaySound(ESound::ChargingSort_Wrong_Position); }

 private:
  void HandlePointSort(StepPointSort& hub, SceneObject& point);

  void TellPlaced() {
    AudioManager::Instance().PlaySound(ESound::ChargingSort_Correct_Position);
    Placement::Count(*this);
    OnPlaced.Raise();
  }

  float distance = 0;
  int targetSortingOrder = 0;
  Ref<Effect> _fx;
  Placement::Points correctPoints;
  Ref<ItemDraggable> itemDraggable = ".";

  BOOST_DESCRIBE_CLASS(StepNormalSort, (Vessar::ConditionStep), (OnPlaced), (),
                       (distance, targetSortingOrder, _fx, correctPoints, itemDraggable))
};
CONTENT_TYPE(StepNormalSort);

// A hub. It can be carried at any time, but its place takes it only when every port is filled.
class StepPointSort : public StepNormalSort {
 public:
  void OnWake() override {
    _count = 0;
    _defaultPointOrder = _points.at(0)->Order();
    StepNormalSort::OnWake();
  }

  // One more port is filled.
  void ReadyToSort() {
    if (++_count != std::ssize(_points)) return;
    for (const auto& port : _points) port->Object().SetActive(false);
    _canSort = true;
    _spriteRenderer->SetImage(_targetSprite);
    SettleWhereItLies();
  }

 protected:
  // The pick gives the hub the next order right after this; its ports stay above it.
  void OnBeginDragCallback() override {
    for (const auto& port : _points) port->SetOrder(ItemDraggable::GlobalOrder + 2);
    if (_sortingGroup) _sortingGroup->SetEnabled(false);
  }

  void OnEndDragCallback() override {
    if (Ref<SceneObject> point = JudgeDrop()) HandleNormalSort(*point);
    for (const auto& port : _points) {
      if (port->Object().IsActive()) port->SetOrder(_defaultPointOrder);
    }
    if (_sortingGroup) _sortingGroup->SetEnabled(true);
  }

  void HandleNormalSort(SceneObject& point) override {
    if (!_canSort) return PlayMiss();
    StepNormalSort::HandleNormalSort(point);
  }

 private:
  // Filled in its own place, it needn't be carried there.
  void SettleWhereItLies() {
    if (IsHeld()) return;
    Ref<SceneObject> point = FirstInReach();
    if (!point) return;
    Turn(*this, 0, 0.1f).Replace();
    HandleNormalSort(*point);
  }

  std::vector<Ref<Picture>> _points;
  Image _targetSprite;
  int _count = 0;
  bool _canSort = false;
  Ref<Picture> _spriteRenderer = ".";
  Ref<DrawGroup> _sortingGroup;
  int _defaultPointOrder = 0;

  BOOST_DESCRIBE_CLASS(StepPointSort, (StepNormalSort), (), (),
                       (_points, _targetSprite, _canSort, _spriteRenderer, _sortingGroup))
};
CONTENT_TYPE(StepPointSort);

void StepNormalSort::OnEndDragCallback() {
  Ref<SceneObject> point = JudgeDrop();
  if (!point) return;
  Ref<StepPointSort> hub = point->FindAbove<StepPointSort>();
  if (hub && hub->Object().IsShown()) return HandlePointSort(*hub, *point);
  HandleNormalSort(*point);
}

void StepNormalSort::HandlePointSort(StepPointSort& hub, SceneObject& point) {
  itemDraggable->Disable();
  Object().SetActive(false);
  point.SetActive(true);
  TellPlaced();
  hub.AfterReal(0.05f, [&hub] { hub.ReadyToSort(); });
}

// The battery on the station, which fills a little with everything that is put away.
class Gauge : public Component {
 public:
  void Rise() {
    _share += 1.0f / static_cast<float>(_rises);
    Fill(*_fill, Clamp01(_share), 0.3f);
  }

 private:
  Ref<Picture> _fill = ".";
  int _rises = 1;  // until it is full
  float _share = 0;

  BOOST_DESCRIBE_CLASS(Gauge, (Component), (Rise), (), (_fill, _rises))
};
CONTENT_TYPE(Gauge);

class ChargingSortLevel : public LevelWorldSort::StillLevel {
  BOOST_DESCRIBE_CLASS(ChargingSortLevel, (LevelWorldSort::StillLevel), (), (), ())
};
CONTENT_TYPE(ChargingSortLevel);

}  // namespace ChargingLevel
