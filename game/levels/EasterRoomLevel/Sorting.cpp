/*
 * Runs the steps in which things are dragged or turned into place. A step hands itself to its
 * items through Init. A dragged item that is let go looks for a free place in reach: a hit settles
 * it and uses up the place, a miss costs a heart and sends it back. Paintings are set straight by
 * a touch or by turning and can't fail. Each finished item raises the step's count, and when that
 * equals the number of listed items the step raises CountAction.
 */
#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/levels/EasterRoomLevel/ItemDraggable.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

// The steps in which things go to their places, and those things.
namespace Tovari::EasterCleanLevel {

// Tells a press, and stays where it hangs.
class PictureNoDrag : public ItemDraggable {
 public:
  // The empty bodies cut off what the base does on release and in each frame; OnColliderDown is
  // still inherited.
  void OnColliderUp() override {}
  void OnFrame() override {}

  BOOST_DESCRIBE_CLASS(PictureNoDrag, (ItemDraggable), (), (), ())
};
CONTENT_TYPE(PictureNoDrag);

class SortingStep;

// A thing that belongs on one of its places. Dropped anywhere else it costs a heart, unless it still waits
// for another thing.
class SortingItem : public Component {
 public:
  Event<> OnDone;
  // Read by things that wait for this one, and by the floor step to choose the next hand.
  bool OnPosition = false;

  void Init(SortingStep& step);
  virtual void OnBeginDrag() = 0;
  virtual void OnEndDrag() = 0;

  void OnDragCorrect() {
    HeartHandler::Instance().ReadyForNextStep();
    HeartHandler::Instance().Correct();
  }

  void OnDragWrong() {
    HeartHandler::Instance().Wrong();
    // Untouchable until it is back, so it can't be grabbed on the way. KillTweens has to come
    // before the two new tweens, or it would stop them as well.
    draggable->SetInteractable(false);
    KillTweens(Object());
    Scale(*this, 1, 0.5f);  // its way back to its size was among them
    Move(*this, _cachecPosition, 0.5f).OnComplete({this, [this] { draggable->SetInteractable(true); }});
  }

  void OnWake() override {
    _cachedSortingOrder = defaultSortingOrder = image->Order();
    draggable->OnBeginDrag.Add(this, &SortingItem::OnBeginDrag);
    draggable->OnEndDrag.Add(this, &SortingItem::OnEndDrag);
  }

 protected:
  static constexpr int kHeldOrder = 10;

  // Clears the verdict of the last drop, so that Judge sees only what this one achieved.
  void LetGo() {
    _isCorrect = false;
    image->SetOrder(_cachedSortingOrder);
    tween.Kill();
  }
  bool IsWaiting() const { return _preCondition && !_preCondition->OnPosition; }
  // A place may be hidden first and destroyed later, as in GlideTo, so hidden and destroyed ones
  // both count as taken.
  static bool IsFree(const Ref<SceneObject>& point) {
    return point && point->IsLiving() && point->IsActive();
  }
  bool IsInReach(const SceneObject& point) const { return WayTo(*this, point) <= distance; }

  void Settle() {
    // OnPosition turns true here, before any glide is over, so a thing that waits for this one may
    // be placed from now on.
    _isCorrect = OnPosition = true;
    tween = Turn(*this, 0, 0.2f).Ease(EEase::Linear);
    image->SetOrder(_targetSortingOrder);
    draggable->Disable();
  }
  void Judge() { _isCorrect ? OnDragCorrect() : OnDragWrong(); }

  Ref<SortingStep> _conditionStep;
  Ref<Picture> image = ".";
  Ref<ItemDraggable> draggable = ".";
  int _targetSortingOrder = 4;
  float distance = 1;
  std::vector<Ref<SceneObject>> correctPoints;
  Ref<SortingItem> _preCondition;
  int _cachedSortingOrder = 0;
  int defaultSortingOrder = 0;
  Tween tween;
  bool _isCorrect = false;
  Vec3 _cachecPosition;

  BOOST_DESCRIBE_CLASS(SortingItem, (Component), (OnDone, OnPosition),
                       (image, draggable, _targetSortingOrder, distance, correctPoints, _preCondition), ())
};
CONTENT_TYPE(SortingItem);

// Over when each of its things has reported.
class SortingStep : public Vessar::ConditionStep {
 public:
  int DoneObjectCount() const { return _doneObjectCount; }
  void SetDoneObjectCount(int count) {
    _doneObjectCount = count;
    OnDoneObjectChange();
  }
  void CountDone() { SetDoneObjectCount(DoneObjectCount() + 1); }
  void OnDoneObjectChange() {
    // Tests for equality at each change, so an item must count exactly once: with six items the
    // sixth call raises the action.
    if (_doneObjectCount == std::ssize(_sortingItemList)) StepConditionDetector::CountAction.Raise();
  }
  void PlayPickUpSound() { _pickUpSound->Play(); }
  void PlayCorrectSound() { _correctPositionSound->Play(); }

 protected:
  void InitItems() {
    for (const auto& item : _sortingItemList) item->Init(*this);
  }

 private:
  std::vector<Ref<SortingItem>> _sortingItemList;
  int _doneObjectCount = 0;
  Ref<PlaySound> _pickUpSound;
  Ref<PlaySound> _correctPositionSound;

  BOOST_DESCRIBE_CLASS(SortingStep, (Vessar::ConditionStep), (), (),
                       (_sortingItemList, _pickUpSound, _correctPositionSound))
};
CONTENT_TYPE(SortingStep);

void SortingItem::Init(SortingStep& step) {
  _conditionStep = step;
  // The spot a wrong drop returns to. Init must therefore run while the thing still lies where it
  // started.
  _cachecPosition = Position();
}

// A thing on the floor, and the hand that takes it home.
struct StrewnThing {
  Ref<SortingItem> Item;
  Ref<SceneObject> Hand;

  BOOST_DESCRIBE_CLASS(StrewnThing, (), (Item, Hand), (), ())
};

// The floor is cleared first: a hand calls for one thing after the other. The paintings may be set straight
// at any time, and call when nothing else is left.
class EasterCleanStep1Sort : public SortingStep {
 public:
  Event<> OnFloorClear;

  void StartStep() override {
    SortingStep::StartStep();
    InitItems();
    for (const StrewnThing& thing : _strewn) thing.Item->OnDone.Add(this, &EasterCleanStep1Sort::CallForNext);
    CallForNext();
  }

 private:
  // Shows the hand of the first thing in list order that isn't in place, and hides the others. If
  // the second is placed before the first, the hand stays with the first. When none is left, next
  // equals end, so no hand matches and all go dark.
  void CallForNext() {
    auto next = std::ranges::find_if(_strewn, [](const auto& thing) { return !thing.Item->OnPosition; });
    for (auto thing = _strewn.begin(); thing != _strewn.end(); ++thing) thing->Hand->SetActive(thing == next);
    if (next == _strewn.end()) OnFloorClear.Raise();
  }

  std::vector<StrewnThing> _strewn;

  BOOST_DESCRIBE_CLASS(EasterCleanStep1Sort, (SortingStep), (OnFloorClear), (), (_strewn))
};
CONTENT_TYPE(EasterCleanStep1Sort);

// Grows in the hand, and glides onto its place.
class Step1SortingItem : public SortingItem {
 public:
  void OnBeginDrag() override {
    Scale(*this, 1.1f, 0.5f).Replace();
    _conditionStep->PlayPickUpSound();
    image->SetOrder(kHeldOrder);
  }

  void OnEndDrag() override {
    LetGo();
    Scale(*this, 1, 0.5f).Replace();
    // Leaves before Judge: the thing stays where it was dropped, and no heart is lost.
    if (IsWaiting()) return;
    auto point =
        std::ranges::find_if(correctPoints, [&](const auto& one) { return IsFree(one) && IsInReach(*one); });
    // Judge follows at once and reads _isCorrect, so it counts on GlideTo having run as far as its
    // first wait, by which time Settle has set it.
    if (point != correctPoints.end()) Run(GlideTo(*point));
    Judge();
  }

 private:
  Task GlideTo(Ref<SceneObject> point) {
    Settle();
    point->SetActive(false);  // no other thing may take it meanwhile
    co_await Move(*this, point->Position(), 0.2f);
    OnDone.Raise();
    World::Destroy(*point);
    _conditionStep->PlayCorrectSound();
    // Counted on arrival, so the step can't be completed by a thing that is still gliding.
    _conditionStep->CountDone();
  }

  BOOST_DESCRIBE_CLASS(Step1SortingItem, (SortingItem), (), (), ())
};
CONTENT_TYPE(Step1SortingItem);

class Step1TableCloth : public Step1SortingItem {
 public:
  void OnBeginDrag() override {
    Step1SortingItem::OnBeginDrag();
    // Must follow the base call, which sets 10. At 6 the cloth is held above things settled at the
    // default order of 4, but below where other things are held.
    image->SetOrder(6);
  }
  void OnEndDrag() override {
    image->SetOrder(defaultSortingOrder);
    Step1SortingItem::OnEndDrag();
  }

  BOOST_DESCRIBE_CLASS(Step1TableCloth, (Step1SortingItem), (), (), ())
};
CONTENT_TYPE(Step1TableCloth);

// One touch sets it straight.
class Step1Picture : public Step1SortingItem {
 public:
  void OnBeginDrag() override { Run(Straighten()); }
  void OnEndDrag() override {}

 private:
  Task Straighten() {
    // Off before anything else, so a second touch can't count the painting twice. It is counted as
    // soon as it is touched, while OnDone waits for the turn.
    Object().Get<Collider>()->SetEnabled(false);
    _conditionStep->CountDone();
    OnPosition = true;
    Scale(*this, 1.1f, 0.2f);
    co_await Turn(*this, 0, 0.5f).Ease(EEase::InBack);
    Scale(*this, 1, 0.2f).Delay(0.2f);
    OnDone.Raise();
  }

  BOOST_DESCRIBE_CLASS(Step1Picture, (Step1SortingItem), (), (), ())
};
CONTENT_TYPE(Step1Picture);

// Turns with the finger that moves around its middle, and holds when it comes to hang straight, or is let go
// nearly so.
class PictureItem : public Step1SortingItem {
 public:
  void OnBeginDrag() override { _conditionStep->PlayPickUpSound(); }
  // Empty, so letting go never reaches Judge and a painting can't cost a heart.
  void OnEndDrag() override {}

  void OnColliderDown() override { isDragging = !_isDone; }

  void OnFrame() override {
    if (!isDragging) return;
    lastPosition = std::exchange(touchPosition, Pointer::WorldPosition());
    Vec3 way = touchPosition - lastPosition;
    // A finger at rest gives almost no length to divide by, so it counts as no direction at all
    // and the turning effect stops.
    direction = way.Length() > 0.00001f ? way.Normalized() : Vec3();
    // The two flips make movement counter-clockwise round the middle add up to a positive turn.
    // Above and to the right of it, a way of (-0.7, 0.7) becomes (0.7, 0.7), which turns by 1.4
    // times the step.
    if (touchPosition.y >= Position().y) direction.x = -direction.x;
    if (touchPosition.x <= Position().x) direction.y = -direction.y;
    // Acts on a change only, so sound and effect start once for a movement and not in each frame.
    if (isEffecting != (direction != Vec3())) ShowTurning(!isEffecting);
    const float tilt = DeltaAngle(0, Object().Angle());
    const float turned = tilt + PerFrame(force) * (direction.x + direction.y);
    // A change of sign means the painting swung through straight. A tilt of 0.8 with a turn of -1
    // gives -0.2, so it is set to 0 and let go as if the finger had been lifted.
    const bool isPastStraight = std::abs(tilt) < 90 && tilt * turned < 0;
    Object().SetAngle(isPastStraight ? 0 : turned);
    if (isPastStraight) OnColliderUp();
  }

  // Within 5 degrees it is pulled straight and held; at 6 it stays tilted and can be turned again.
  // OnFrame may call this before the finger is lifted, and the real release then returns at the
  // first line, so Hold is scheduled once.
  void OnColliderUp() override {
    if (_isDone) return;
    isDragging = false;
    ShowTurning(false);
    _isDone = std::abs(DeltaAngle(0, Object().Angle())) <= 5;
    if (_isDone) Turn(*this, 0, 0.2f).OnComplete({this, &PictureItem::Hold});
  }

 private:
  void ShowTurning(bool isTurning) {
    isEffecting = isTurning;
    if (isTurning) {
      AudioManager::Instance().PlaySound(ESound::picture_move);
      effect->Play();
    } else {
      effect->Stop();
      AudioManager::Instance().StopSound(ESound::picture_move);
    }
  }

  void Hold() {
    AudioManager::Instance().PlaySound(ESound::click_volumn_boost);
    VibrationManager::Instance().Vibrate(100);
    Object().Get<Collider>()->SetEnabled(false);
    _conditionStep->CountDone();
    OnDone.Raise();
  }

  Vec3 touchPosition;
  Vec3 lastPosition;
  Vec3 direction;
  Ref<Effect> effect;
  bool isDragging = false;
  bool isEffecting = false;
  float force = 1;  // degrees for each 60th of a second in which the finger moves
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(PictureItem, (Step1SortingItem), (), (), (effect, force, _isDone))
};
CONTENT_TYPE(PictureItem);

// The room makes way for the table.
class EasterCleanStep4TablePrepare : public SortingStep {
 public:
  void InitStep() override {
    SortingStep::InitStep();
    // Hidden from the start, so the table doesn't show during the steps before this one.
    ShowTable(false);
  }

  void StartStep() override {
    SortingStep::StartStep();
    ShowTable(true);
    _goOldStepStuff->SetActive(false);
    _goOldStaticStuff->SetActive(false);
    InitItems();
  }

 protected:
  void Finish() override {
    SortingStep::Finish();
    // The base Finish has already run, so the blink comes 0.4 seconds later without holding the
    // step back.
    AfterReal(0.4f, [this] {
      AudioManager::Instance().PlaySound(ESound::SFX_Blink);
      _fxBlink->Play();
    });
  }

 private:
  void ShowTable(bool isShown) {
    _goSecondCanvas->SetActive(isShown);
    _goStepItems->SetActive(isShown);
  }

  Ref<SceneObject> _goSecondCanvas;
  Ref<SceneObject> _goOldStepStuff;
  Ref<SceneObject> _goOldStaticStuff;
  Ref<SceneObject> _goStepItems;
  Ref<Effect> _fxBlink;

  BOOST_DESCRIBE_CLASS(EasterCleanStep4TablePrepare, (SortingStep), (), (),
                       (_goSecondCanvas, _goOldStepStuff, _goOldStaticStuff, _goStepItems, _fxBlink))
};
CONTENT_TYPE(EasterCleanStep4TablePrepare);

// Jumps onto its place.
class Step4SortingItem : public SortingItem {
 public:
  void OnBeginDrag() override {
    _conditionStep->PlayPickUpSound();
    image->SetOrder(kHeldOrder);
  }

  void OnEndDrag() override {
    LetGo();
    // Still waiting for another thing: it only tilts, and Judge is skipped, so no heart is lost.
    if (IsWaiting()) return Tilt();
    for (const auto& point : correctPoints) {
      // JumpTo sets _isCorrect through Settle, so the places after a hit are passed over and one
      // drop uses up one place.
      if (_isCorrect || !IsFree(point)) continue;
      IsInReach(*point) ? JumpTo(*point) : Tilt();
    }
    Judge();
  }

 private:
  void Tilt() { tween = Turn(*this, static_cast<float>(Random::Range(-30, 30)), 0.1f).Ease(EEase::Linear); }

  // Works without a wait, so _isCorrect is set by the time Judge reads it. The count goes up
  // first: for the last thing, CountAction is raised before OnPosition is true and before OnDone.
  // The position is read before the place is destroyed.
  void JumpTo(SceneObject& point) {
    _conditionStep->CountDone();
    _conditionStep->PlayCorrectSound();
    SetPosition(point.Position());
    World::Destroy(point);
    Settle();
    OnDone.Raise();
  }

  BOOST_DESCRIBE_CLASS(Step4SortingItem, (SortingItem), (), (), ())
};
CONTENT_TYPE(Step4SortingItem);

}  // namespace Tovari::EasterCleanLevel
