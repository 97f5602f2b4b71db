/*
 * Serves the slices on the tray and lays the table with its props. StepSort slides the tray in and
 * then frees one slice at a time: a placed slice is hidden, a slot on the tray is shown in its
 * stead, and the next slice is unlocked. StepDecor3 keeps its props hidden until its turn, then
 * slides them in with overlapping moves and ends after the last.
 */
#include "game/framework/AudioManager.h"
#include "game/levels/RiceRollLevel/LevelKimbap.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelKimbap {

// The slices go onto the tray, one after another, each to any free place.
class StepSort : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    _kimbapHolder->SetActive(false);
    _tray->SetLocalPosition(_startTrayPos->LocalPosition()).SetActiveCollider(false).SetActive(false);
    _count = 0;
  }

  void StartStep() override {
    Object().FindAbove<GameLevel>()->TryNextHint();
    Step::StartStep();
    _kimbapHolder->SetActive(true);
    // No slice can be dragged while the tray is on its way; ShowTray frees the first one on
    // arrival.
    SetInteractableAllSushi(false);
    Run(ShowTray());
  }

  void PlaceOnTray(Ref<Draggable> draggable) {
    // A drop must touch its target and also lie near a free slot. If either fails, the method
    // leaves without changing anything, so the slice can be tried again.
    if (!HasContact(*draggable)) return;
    Ref<SceneObject> slot = FreeSlotNear(*draggable, _tray->KimbapList(), _distanceToPlace);
    if (!slot) return;
    draggable->SetReturnToStartPosition(false);
    draggable->SetActive(false);
    slot->SetActive(true);
    ++_count;
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
    VibrationManager::Instance().Vibrate(kBuzz);
    // The count is also the index of the next slice. With three slices, the first drop makes it 1
    // and unlocks index 1; the third makes it 3 and ends the step before the list is read past its
    // end.
    if (_count >= std::ssize(_kimbapList)) return EndStep();
    _kimbapList[_count]->SetInteractable(true);
  }

  void SetInteractableAllSushi(bool isInteractable) {
    for (const auto& slice : _kimbapList) slice->SetInteractable(isInteractable);
  }

 private:
  Task ShowTray() {
    _tray->SetActive(true);
    co_await SlideX(*_tray, 0, 1);
    _tray->SetActiveCollider(true);
    // An empty list throws here.
    _kimbapList.at(0)->SetInteractable(true);
  }

  Ref<SceneObject> _kimbapHolder;
  Ref<Tray> _tray;
  Ref<SceneObject> _startTrayPos;
  float _distanceToPlace = 0.3f;
  std::vector<Ref<Draggable>> _kimbapList;
  int _count = 0;

  BOOST_DESCRIBE_CLASS(StepSort, (Step), (PlaceOnTray, SetInteractableAllSushi), (),
                       (_kimbapHolder, _tray, _startTrayPos, _distanceToPlace, _kimbapList))
};
CONTENT_TYPE(StepSort);

// The table lays itself around the tray.
class StepDecor3 : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    for (const auto& prop : {_decorTop, _bowl1, _bowl2, _bowl3, _bowl4, _chopsticks}) prop->SetActive(false);
  }

  void StartStep() override {
    Step::StartStep();
    Run(ShowDecor());
  }

 private:
  Task ShowDecor() {
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    // Awaited alone, so the rest waits until the top is in place.
    co_await Bring(*_decorTop, 0);
    // From here the moves overlap: the first bowl and the chopsticks start at 0 seconds, the
    // others at 0.2, 0.4 and 0.6. They share one duration, so the last to start is the last to
    // arrive, and awaiting it alone is enough. With a duration of 0.5 they arrive at 0.5, 0.7, 0.9
    // and 1.1.
    Bring(*_bowl1, 0.5f);
    Bring(*_chopsticks, 1.5f);
    co_await Seconds(0.2f);
    Bring(*_bowl2, -0.2f);
    co_await Seconds(0.2f);
    Bring(*_bowl3, -1);
    co_await Seconds(0.2f);
    co_await Bring(*_bowl4, -2);
    VibrationManager::Instance().Vibrate(kBuzz);
    EndStep();
  }

  Tween Bring(SceneObject& prop, float x) {
    prop.SetActive(true);
    return SlideX(prop, x, _moveDuration);
  }

  Ref<SceneObject> _decorTop;
  Ref<SceneObject> _bowl1;
  Ref<SceneObject> _bowl2;
  Ref<SceneObject> _bowl3;
  Ref<SceneObject> _bowl4;
  Ref<SceneObject> _chopsticks;
  float _moveDuration = 0;

  BOOST_DESCRIBE_CLASS(StepDecor3, (Step), (), (),
                       (_decorTop, _bowl1, _bowl2, _bowl3, _bowl4, _chopsticks, _moveDuration))
};
CONTENT_TYPE(StepDecor3);

}  // namespace LevelKimbap
