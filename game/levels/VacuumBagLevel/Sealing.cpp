/*
 * Seals the packed bags one by one, swaps the machine for the tray and sorts the bags into it. A
 * round of StepSuction goes from a bag dropped on the nozzle, through the machine's button and a
 * one-second routine, to the bag being dragged off again, which counts. StepDragTray shrinks the
 * machine away while the tray is placed. StepSort then waits for every bag. StepSuction and
 * StepSort go through the whole item list, so each item must have its Zip before they start.
 */
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/levels/VacuumBagLevel/VacuumBagLevel.h"
#include "game/shell/level/HeartHandler.h"

// The air is sucked out of the bags, and they are sorted into the tray.
namespace Quilmar::LevelVacuumSuction {

// Shows the machine as on or off and passes on its button. The button is locked except between the
// placing of a bag and the press.
class VacuumMachine : public Component {
 public:
  Event<> OnMachineTurnedOn;

  void TurnOnMachine() {
    AudioManager::Instance().PlaySound(ESound::VacuumSuction_Turn_on);
    _sprite->SetImage(_machineOn);
    // Locked at once, so that a second press cannot start a second run on the same bag.
    SetInteractable(false);
  }
  void TurnOffMachine() {
    AudioManager::Instance().PlaySound(ESound::VacuumSuction_Done);
    // The button stays locked here; StepSuction unlocks it when the next bag is on the nozzle.
    _sprite->SetImage(_machineOff);
  }
  void OnHide(Callback<> onComplete) {
    KillTweens(Object());
    Scale(*this, 0, 0.5f).Ease(EEase::InBack).OnComplete({this, [this, onComplete] {
                                                            // The object is switched off before the caller is
                                                            // told, so the callback finds the machine already
                                                            // gone.
                                                            Object().SetActive(false);
                                                            onComplete();
                                                          }});
  }
  void SetInteractable(bool isInteractable) { _buttonOn->SetInteractable(isInteractable); }

  void OnWake() override {
    _buttonOn->OnButtonPressed.Add(this, &VacuumMachine::OnButtonPressed);
    _sprite->SetImage(_machineOff);
  }
  void OnFirstFrame() override { SetInteractable(false); }

 private:
  void OnButtonPressed() {
    TurnOnMachine();
    OnMachineTurnedOn.Raise();
  }

  Ref<Picture> _sprite = ".";
  Image _machineOn;
  Image _machineOff;
  Ref<ButtonObject> _buttonOn;

  BOOST_DESCRIBE_CLASS(VacuumMachine, (Component), (OnMachineTurnedOn, SetInteractable), (),
                       (_sprite, _machineOn, _machineOff, _buttonOn))
};
CONTENT_TYPE(VacuumMachine);

// Any one loose bag is put on the nozzle, sealed, and taken off again.
class StepSuction : public Vessar::ConditionStep {
 public:
  Event<> OnZipPlaced;
  Event<> OnZipSealed;

  void InitStep() override {
    ConditionStep::InitStep();
    _vacuumSuctionLevel = Object().FindAbove<VacuumSuctionLevel>();
  }
  void StartStep() override {
    ConditionStep::StartStep();
    for (const auto& item : _vacuumSuctionLevel->ItemList()) {
      // Sealed bags are left out, so each further round offers one bag fewer.
      if (!item.Zip->IsSuction()) Offer(item.Zip);
    }
    _canSuction = true;
    _vacuumMachine->OnMachineTurnedOn.Add(this, &StepSuction::OnMachineTurnedOn);
  }

  void OnFrame() override {
    // With a bag chosen and the nozzle taken, the step waits for that bag to be pulled off.
    if (stepState != ::StepState::Playing || !_currentZip || _canSuction) return;
    if (!_currentZip->ZipDraggable().IsDragging()) return;
    // The bag must be farther than the limit: at exactly 1.5 it still counts as on the nozzle.
    if (FlatDistance(_currentZip->Position(), _targetPoint->Position()) <= _distance) return;
    // The exchange empties _currentZip first, so the next frame returns early and the bag counts
    // once. LeaveMachine makes the bag go to its shelf when it is let go.
    std::exchange(_currentZip, {})->LeaveMachine();
    Count();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _vacuumMachine->OnMachineTurnedOn.Remove(this, &StepSuction::OnMachineTurnedOn);
  }

 private:
  void Offer(Ref<Zip> zip) {
    if (!_firstLooseZip) _firstLooseZip = zip;
    zip->ZipDraggable().OnBeginDrag.Add(this, [this, zip] {
      // While the nozzle is taken, picking up another bag must not replace the one that is being
      // sealed.
      if (_canSuction) _currentZip = zip;
    });
    zip->ZipDraggable().OnEndDrag.Add(this, [this, zip] { OnEndDragCallback(zip); });
    zip->ZipDraggable().SetInteractable(true);
  }

  void OnEndDragCallback(Ref<Zip> zip) {
    // A pause also lets go of those that lie idle.
    if (!_canSuction || !zip->ZipDraggable().IsDragging()) return;
    // A release away from the nozzle forgets the choice; the next pick sets it anew.
    if (zip != _currentZip || !IsNear(*zip, *_targetPoint, _distance)) {
      _currentZip = {};
      return;
    }
    AudioManager::Instance().PlaySound(ESound::drop);
    zip->ZipDraggable().SetCantBack();
    // The bag listens to the same release and may have set off for its shelf. This stops that move
    // and keeps a new one from starting.
    zip->StayHere();
    zip->SetPosition(_targetPoint->Position());
    zip->ZipDraggable().SetOrder(false).SetSortingOrder(_targetSortingOrder).SetInteractable(false);
    // The layers go down in steps of one: with a target order of 10, the bag is at 10, its sealed
    // picture at 9 and its contents at 8.
    zip->SetSortingOrder(_targetSortingOrder - 1, _targetSortingOrder - 2);
    _vacuumMachine->SetInteractable(true);
    // Closes the nozzle to other bags and lets OnFrame begin to watch this one.
    _canSuction = false;
    OnZipPlaced.Raise();
  }

  void OnMachineTurnedOn() { StartRoutine(StartSuction()); }
  Task StartSuction() {
    _currentZip->StartSuction();
    LoopSounds::Of(*this).Play(ESound::Vacuum);
    // As long as the fades in Zip::StartSuction, so the bag is fully sealed when it can be taken.
    co_await Seconds(1);
    // The bag can be dragged only from here on. Nothing below waits again, so OnFrame cannot empty
    // _currentZip between these lines.
    _currentZip->ZipDraggable().SetOrder(true).SetInteractable(true);
    // This mark makes later rounds pass the bag over.
    _currentZip->SetIsSuction(true);
    _vacuumMachine->TurnOffMachine();
    LoopSounds::Of(*this).Stop(ESound::Vacuum);
    OnZipSealed.Raise();
  }

  Ref<VacuumMachine> _vacuumMachine;
  Ref<SceneObject> _targetPoint;  // the nozzle
  float _distance = 1.5f;
  int _targetSortingOrder = 0;
  Ref<VacuumSuctionLevel> _vacuumSuctionLevel;
  Ref<Zip> _currentZip;
  Ref<Zip> _firstLooseZip;   // the one that the hint shows
  bool _canSuction = false;  // the nozzle is free

  BOOST_DESCRIBE_CLASS(StepSuction, (Vessar::ConditionStep), (OnZipPlaced, OnZipSealed), (),
                       (_vacuumMachine, _targetPoint, _distance, _targetSortingOrder, _currentZip,
                        _firstLooseZip, _canSuction))
};
CONTENT_TYPE(StepSuction);

// The machine makes room for the tray.
class StepDragTray : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _defaultToolPos = _trayDraggable->LocalPosition();
    _trayDraggable->OnBeginDrag.Add(this, &StepDragTray::OnCorrectStep);
  }
  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    // A quick hand has placed the tray before the machine is gone.
    _vacuumMachine->OnHide({this, [this] { _trayDraggable->SetInteractable(_trayDraggable->IsEnabled()); }});
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_trayDraggable->IsDragging()) return;
    // Only the distance counts here; unlike IsNear, the picture of the target does not widen the
    // reach.
    if (WayTo(*_trayDraggable, *_targetPoint) >= _distance) return;
    _trayDraggable->SetCantBack();
    _trayDraggable->SetOrder(false).SetSortingOrder(_targetSortingOrder).Disable();
    _trayDraggable->SetPosition(_targetPoint->Position());
    // Has to come before the scaling, which it would otherwise end as well.
    KillTweens(_trayDraggable->Object());
    // The step counts only when the half second of scaling is over.
    Scale(*_trayDraggable, 1, 0.5f).Ease(EEase::OutBack).OnComplete({this, [this] { Count(); }});
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _trayDraggable->OnBeginDrag.Remove(this, &StepDragTray::OnCorrectStep);
  }

 private:
  void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_trayDraggable, _defaultToolPos); }

  Ref<VacuumMachine> _vacuumMachine;
  Ref<Draggable> _trayDraggable;
  Ref<SceneObject> _targetPoint;
  float _distance = 2;
  int _targetSortingOrder = 0;
  Vec3 _defaultToolPos;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(StepDragTray, (Vessar::ConditionStep), (), (),
                       (_vacuumMachine, _trayDraggable, _targetPoint, _distance, _targetSortingOrder))
};
CONTENT_TYPE(StepDragTray);

// Each bag goes to the place of its item, in any order.
class StepSort : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _correctCount = 0;
    for (const auto& item : _vacuumSuctionLevel->ItemList()) {
      // Two switches share this name. The bag's own goes off, so a release no longer resets the
      // orders of its contents, while the one of its Draggable goes on two lines below.
      item.Zip->SetOrder(false);
      item.Zip->ZipDraggable().OnEndDrag.Add(this, [this, &item] { OnEndDragCallback(item); });
      item.Zip->ZipDraggable().SetOrder(true).SetInteractable(true);
    }
  }

  void OnWake() override { _vacuumSuctionLevel = Object().FindAbove<VacuumSuctionLevel>(); }

 private:
  void OnEndDragCallback(const VacuumSuctionLevel::ItemInfo& item) {
    Draggable& drag = item.Zip->ZipDraggable();
    SceneObject& bag = drag.Object();
    // Besides the distance, a bag fits when it lies on the picture of the place or up to half a
    // unit beside it.
    if (!drag.IsDragging() || !IsNear(bag, *item.CorrectPosition, _distance)) return;
    item.Zip->StayHere();
    drag.SetScale(false).SetOrder(false).SetCantBack();
    bag.SetParent(&*item.CorrectPosition);
    // Cleared after the change of parent, so that the bag takes over the position and turn of its
    // place.
    bag.SetLocalPosition({});
    bag.SetLocalAngles({});
    // Zip::OnFrame sets the scale in every frame while the bag is enabled. This value lasts
    // because the bag is disabled further down.
    bag.SetScale(1);
    bag.Child(0)->SetScale(1);
    item.Zip->SetSortingOrder(_targetSortingOrder);
    item.Zip->PlayEffect();
    // This also removes the handlers that the bag added for itself, so it no longer changes its
    // layers or heads for the shelf.
    drag.OnBeginDrag.RemoveAll();
    drag.OnEndDrag.RemoveAll();
    drag.Disable();
    AudioManager::Instance().PlaySound(ESound::VacuumSuction_Put_Into_Plastic);
    // Reports once for the whole list: with four bags, the fourth makes 4 equal to 4.
    if (++_correctCount == std::ssize(_vacuumSuctionLevel->ItemList())) Count();
  }

  float _distance = 1.5f;
  int _targetSortingOrder = 0;
  Ref<VacuumSuctionLevel> _vacuumSuctionLevel;
  int _correctCount = 0;

  BOOST_DESCRIBE_CLASS(StepSort, (Vessar::ConditionStep), (), (), (_distance, _targetSortingOrder))
};
CONTENT_TYPE(StepSort);

}  // namespace Quilmar::LevelVacuumSuction
