/*
 * Holds the car wash steps in which things are picked up: trash goes into a bin, seats fly out and
 * are later put back. Carrying is written once, in a template that picks, moves and drops one item
 * and asks the concrete step what can be picked, where it belongs and what follows. Removing the
 * seats works by taps and stands apart from it. Each step shows its own object on entering and
 * hides it on leaving, and sends the controller on when its last item is dealt with.
 */
#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/levels/CarWashLevel/CarWashLevel.h"
#include "game/levels/CarWashLevel/Props.h"

namespace CarWashLevel {

using enum ECarWashStepType;

constexpr int ADDITION_SORTING_VALUE = 15;  // what is lifted lies above the rest

// The finger carries one thing at a time. What is dropped beside its goal is back where it lay.
template <class Item>
class CarWashCarryStep : public CarWashBaseStep {
 public:
  void OnEnter() override {
    CarWashBaseStep::OnEnter();
    Object().SetActive(true);
    _baseTrashPositions.clear();
    // The places are stored in the order of Items(), and Drop() looks them up by index, so that
    // list must not change while the step runs.
    for (const auto& item : Items()) _baseTrashPositions.push_back(item->Position().XY());
    _doneCount = 0;
  }

  void OnUpdate() override {
    // Sliding onto the interface counts as letting go, so an item is not dragged across buttons.
    if (_curItem && UIManager::Instance().IsPointerOverUIObject()) return Drop();
    if (!_curItem && Pointer::IsDown()) Pick();
    if (_curItem) _curItem->SetPosition(Pointer::WorldPosition().WithZ(0));
    // Checked after picking and moving, so that a press and release within one frame still drops
    // the item instead of leaving it stuck to the finger.
    if (_curItem && Pointer::IsUp()) Drop();
  }

  void OnExit() override {
    CarWashBaseStep::OnExit();
    Object().SetActive(false);
  }

 protected:
  virtual const std::vector<Ref<Item>>& Items() const = 0;
  virtual bool CanPick(const Item& item, Vec3 point) const = 0;
  virtual float HeldScale() const = 0;
  // Takes the item in if it lies where it belongs.
  virtual bool TakeIn(Item& item, int index) = 0;
  virtual void OnAllDone() = 0;

 private:
  void Pick() {
    // Where items overlap, the one that comes first in the list is taken, whichever is drawn on
    // top.
    auto found = std::ranges::find_if(
        Items(), [&](const auto& item) { return CanPick(*item, Pointer::WorldPosition()); });
    if (found == Items().end()) return;
    _curItem = *found;
    _curItem->SetScale(HeldScale());
    _curItem->PlaySound();
    _curItem->SetSortingOrder(ADDITION_SORTING_VALUE);
  }

  void Drop() {
    // The hand is emptied before anything else, so the item is no longer carried when TakeIn() or
    // OnAllDone() run.
    Ref<Item> item = std::exchange(_curItem, {});
    auto index = static_cast<int>(std::ranges::find(Items(), item) - Items().begin());
    item->SetScale(1);
    item->SetSortingOrder(-ADDITION_SORTING_VALUE);
    // TakeIn() judges the item where it was dropped, so it has to come before the glide home. A
    // refused item isn't counted and can be tried again.
    if (!TakeIn(*item, index)) return GlideHome::To(*item, _baseTrashPositions.at(index));
    item->SetActive(false);
    // Just accepted items count. With three of them, the third one taken in calls OnAllDone(),
    // however many misses came between.
    if (++_doneCount == static_cast<int>(Items().size())) OnAllDone();
  }

  std::vector<Vec2> _baseTrashPositions;
  Ref<Item> _curItem;
  int _doneCount = 0;

  BOOST_DESCRIBE_CLASS(CarWashCarryStep, (CarWashBaseStep), (), (), ())
};

// ---- Trash

class CarWashRemoveTrashStep : public CarWashCarryStep<CarWashTrash> {
 protected:
  virtual ECarWashStepType Next() const = 0;

 private:
  const std::vector<Ref<CarWashTrash>>& Items() const override { return _trashes; }
  bool CanPick(const CarWashTrash& item, Vec3 point) const override { return item.CanDrag(point); }
  float HeldScale() const override { return 1.3f; }
  bool TakeIn(CarWashTrash& item, int /*index*/) override {
    // The test comes first, so a miss makes no sound and doesn't shake the bin.
    if (!_trashBin->IsWithinTrashBin(item.Position())) return false;
    AudioHelper::PlaySoundIfNotPlaying(ESound::drop);
    _trashBin->PunchScale();
    return true;
  }
  void OnAllDone() override {
    // The next step waits for the half second in which the bin fades. Changing at once would hide
    // this step's object in the middle of it.
    _trashBin->FadeTo(0, 0.5f, {this, [this] { _controller->ChangeStep(Next(), 0); }});
  }

  std::vector<Ref<CarWashTrash>> _trashes;
  Ref<CarWashTrashBin> _trashBin;

  BOOST_DESCRIBE_CLASS(CarWashRemoveTrashStep, (CarWashCarryStep<CarWashTrash>), (), (),
                       (_trashes, _trashBin))
};
CONTENT_TYPE(CarWashRemoveTrashStep);

// Goes into the car first.
class CarWashRemoveTrashTopStep : public CarWashRemoveTrashStep {
 public:
  ECarWashStepType StepType() const override { return RemoveTrashTop; }

  // The view zooms into the car before the trash appears. The base call comes first because it
  // shows the step's object and notes where the trash lies; the trash is then hidden until the
  // zoom is over.
  void OnEnter() override {
    CarWashRemoveTrashStep::OnEnter();
    ShowInside(false);
    SceneObject& car = *_carSprite;
    // An older tween on the car would work against the zoom. With it gone and the scale set back
    // to 1, the zoom runs from 1 to 1.5 every time.
    KillTweens(car);
    car.SetScale(1);
    Scale(car, 1.5f, 0.5f).Ease(EEase::Linear).OnComplete({this, [this] { ShowInside(true); }});
  }

 private:
  ECarWashStepType Next() const override { return ApplyFoamInterior; }

  // Outside and inside views are swapped as one, so the closed car and the trash within it are not
  // shown together.
  void ShowInside(bool isInside) {
    _carSprite0->SetActive(isInside);
    _trashParent->SetActive(isInside);
    _carSprite->Object().SetActive(!isInside);
  }

  Ref<SceneObject> _trashParent;
  Ref<SceneObject> _carSprite0;
  Ref<Picture> _carSprite;

  BOOST_DESCRIBE_CLASS(CarWashRemoveTrashTopStep, (CarWashRemoveTrashStep), (), (),
                       (_trashParent, _carSprite0, _carSprite))
};
CONTENT_TYPE(CarWashRemoveTrashTopStep);

class CarWashRemoveTrashBottomStep : public CarWashRemoveTrashStep {
 public:
  ECarWashStepType StepType() const override { return RemoveTrashBottom; }

 private:
  ECarWashStepType Next() const override { return VacuumCar; }

  BOOST_DESCRIBE_CLASS(CarWashRemoveTrashBottomStep, (CarWashRemoveTrashStep), (), (), ())
};
CONTENT_TYPE(CarWashRemoveTrashBottomStep);

// ---- Seats

// A tap lets a seat fly off over the top of the screen.
class CarWashRemoveChairStep : public CarWashBaseStep {
 public:
  ECarWashStepType StepType() const override { return RemoveChair; }

  void OnEnter() override {
    CarWashBaseStep::OnEnter();
    Object().SetActive(true);
  }

  void OnUpdate() override {
    if (!Pointer::IsDown() || UIManager::Instance().IsPointerOverUIObject()) return;
    Vec3 point = Pointer::WorldPosition();
    // A seat already flying is passed over, or a second tap on it would count it twice and end the
    // step with a seat still in the car.
    auto seat = std::ranges::find_if(
        _chairs, [&](const auto& one) { return !one->IsTweening() && one->SpriteBounds().Contains(point); });
    if (seat == _chairs.end()) return;
    // The seat's own height is added so that it leaves the view completely: with the top at 5 and
    // a seat 2 high it flies to 7.
    float beyondTheTop = Camera::Level().Visible().max.y + (*seat)->SpriteBounds().Size().y;
    (*seat)->ScaleAndMove(1.5f, {(*seat)->LocalPosition().x, beyondTheTop});
    (*seat)->SetSortingOrder(ADDITION_SORTING_VALUE);
    (*seat)->PlaySound();
    if (++_chairRemoveCount < static_cast<int>(_chairs.size())) return;
    // The last seat tapped has only just taken off, and earlier ones may still be flying. Leaving
    // hides this step's object, so the change waits until none of them moves.
    InvokeDelayUntil(
        *this,
        [this] { return std::ranges::none_of(_chairs, [](const auto& one) { return one->IsTweening(); }); },
        [this] { _controller->ChangeStep(RemoveTrashBottom, 0); });
  }

  void OnExit() override {
    CarWashBaseStep::OnExit();
    Object().SetActive(false);
  }

 private:
  std::vector<Ref<CarWashChair>> _chairs;
  int _chairRemoveCount = 0;

  BOOST_DESCRIBE_CLASS(CarWashRemoveChairStep, (CarWashBaseStep), (), (), (_chairs))
};
CONTENT_TYPE(CarWashRemoveChairStep);

// Each clean seat goes back to its own place.
class CarWashAddChairStep : public CarWashCarryStep<CarWashChair> {
 public:
  ECarWashStepType StepType() const override { return AddChair; }

 private:
  const std::vector<Ref<CarWashChair>>& Items() const override { return _chairs; }
  bool CanPick(const CarWashChair& item, Vec3 point) const override {
    // A seat that has been put back is hidden but stays in the list. Without this test it could be
    // picked and counted again.
    return item.Object().IsShown() && item.SpriteBounds().Contains(point) &&
           !UIManager::Instance().IsPointerOverUIObject();
  }
  float HeldScale() const override { return 1.2f; }
  bool TakeIn(CarWashChair& item, int index) override {
    // The places must be listed in the same order as the seats, since a seat fits just the place
    // with its own index.
    CarWashChair& place = *_maskChairs.at(index);
    // Either test is enough. At 0.4 the seat is taken even if its position is outside the picture
    // of the place; at 0.8 it is taken just when its position lies within that picture.
    if (WayTo(item, place) >= 0.5f && !place.SpriteBounds().Contains(item.Position())) return false;
    AudioHelper::PlaySoundIfNotPlaying(ESound::CarWash_Switch);
    // The seat at the place is shown here and Drop() hides the carried one straight after, so the
    // two change over without a gap.
    place.SetActive(true);
    return true;
  }
  void OnAllDone() override { _controller->ChangeStep(CleanDirtUnderCar, 0); }

  std::vector<Ref<CarWashChair>> _chairs;
  std::vector<Ref<CarWashChair>> _maskChairs;

  BOOST_DESCRIBE_CLASS(CarWashAddChairStep, (CarWashCarryStep<CarWashChair>), (), (), (_chairs, _maskChairs))
};
CONTENT_TYPE(CarWashAddChairStep);

}  // namespace CarWashLevel
