/*
 * Takes a cake from flat dough through two bakes to its mat. The pan's status drives it: the dough
 * makes it a first layer, the oven bakes that, the topping makes it raw again, and the second bake
 * brings the mat. The machine reads this status to judge the door and to choose what follows a
 * bake, and calls back into the pan and the step. The step hands itself to pan, bowl and machine
 * in InitStep and ends when the cake reaches the mat.
 */
#include "game/levels/EasterCakeLevel/Baking.h"

#include "game/framework/UIManager.h"

namespace EasterMakingCakeLevel {

CONTENT_TYPE(BakerButton);
CONTENT_TYPE(BakerMachine);
CONTENT_TYPE(PanDraggable);
CONTENT_TYPE(FlatDoughDraggable);
CONTENT_TYPE(BakeTheCakeStep2);

namespace {
constexpr float kAway = 20;
}

// The present place is the goal, so the object must be at rest when this is called. With an offset
// of {0, 20} and a place at y 3 it starts at 23 and comes down to 3.
Tween SlideIn(SceneObject& object, Vec3 from) {
  Vec3 place = object.LocalPosition();
  object.SetLocalPosition(place + from);
  object.SetActive(true);
  return Move(object, place, 1).Local().Delay(0.2f);
}

// ---- The oven

void BakerButton::OnColliderDown() {
  if (!UIManager::Instance().IsPointerOverUIObject()) OnTouch.Raise();
}

void BakerMachine::OnFirstFrame() {
  _pan->SetBakerMachine(*this);
  _bakeButton->SetInteractable(false);
}

void BakerMachine::OnDisabled() {
  if (_soundOven) _soundOven->Stop();
}

void BakerMachine::OpenDoor() {
  // A raw cake in the oven keeps the door shut until it is baked. A baked one is handed back to
  // the player when the door opens.
  bool isRaw = _pan->Status() == CakeStatus::FirstLayer || _pan->Status() == CakeStatus::PurpleTopping;
  if (!_canInteract || (_haveCake && isRaw)) return ReportWrong();
  SetDoor(true);
  if (std::exchange(_haveCake, false)) _pan->SetInteractable(true);
}

void BakerMachine::CloseDoor() {
  if (_canInteract) SetDoor(false);
}

void BakerMachine::SetDoor(bool isOpen) {
  PlayOnce(ESound::emc_Pick_up);
  _isOpen = isOpen;
  _goDoorOpen->SetActive(isOpen);
  _goDoorClose->SetActive(!isOpen);
  _openButton->SetInteractable(!isOpen);
  _closeButton->SetInteractable(isOpen);
}

void BakerMachine::PutCakeIn() {
  _haveCake = true;
  _bakeButton->SetInteractable(true);
}

void BakerMachine::TurnOn(bool& mode, SceneObject& knob) {
  // The exchange stands last, so a refused turn leaves the mode off, and a mode that is already on
  // is not turned again.
  if (!_canInteract || !_haveCake || std::exchange(mode, true)) return;
  PlayOnce(ESound::emc_BtnClick);
  Turn(knob, -45, 0.5f).Local();
}

void BakerMachine::TurnMachineOn(bool /*isOn*/) {
  // An open door, an empty oven or a locked machine is passed over in silence; only a missing mode
  // counts as a mistake.
  if (!_canInteract || !_haveCake || _isOpen) return;
  if (!AreModesOn()) return ReportWrong();
  ReportCorrect();
  _baking = Run(Bake());
}

Task BakerMachine::Bake() {
  constexpr float kSeconds = 3;
  PlayOnce(ESound::emc_button_mp3_cut);
  _soundOven->Object().SetActive(true);
  _soundOven->Play();
  // With both buttons off, no second bake and no opened door can come between. The bake button
  // comes back with the next PutCakeIn.
  _bakeButton->SetInteractable(false);
  _openButton->SetInteractable(false);
  _clock->SetActive(true);
  _clock->LoadProgress(kSeconds);
  co_await Seconds(kSeconds);

  _clock->SetActive(false);
  Turn(*_tfButton1, -1, 0.5f).Local();
  Turn(*_tfButton2, -1, 0.5f).Local();
  _mode1On = _mode2On = false;
  // Read before the pan changes it. After the first bake pan and machine stay locked until the
  // topping is poured and GoToCounter frees both; after the second the pan calls for the mat.
  if (_pan->Status() == CakeStatus::FirstLayer) {
    _step2->ShowIngredient();
    _pan->BakeFirstLayer();
    _pan->SetInteractable(false);
    _canInteract = false;
  } else {
    _pan->BakePurpleLayer();
  }
  _openButton->SetInteractable(true);
  PlayOnce(ESound::emc_ting);
  _soundOven->Stop();
  _soundOven->Object().SetActive(false);
}

// ---- The pan

void PanDraggable::OnWake() {
  ItemDraggable::OnWake();
  for (const auto& layer : {_goFirstLayer, _goBakedFirstLayer, _goBakedPurpleLayer}) layer->SetActive(false);
  SetInteractable(false);
  _bowlDraggable->SetConditionPan(*this);
}

void PanDraggable::AddFirstLayer() {
  _goFirstLayer->SetActive(true);
  _status = CakeStatus::FirstLayer;
  Run(GoToCounter());
}

// The topping may have been poured while the pan stood in the shut oven.
void PanDraggable::AddPurpleLayer() {
  _status = CakeStatus::PurpleTopping;
  _bakerMachine->GetCakeOut();
  Run(GoToCounter());
}

Task PanDraggable::GoToCounter() {
  _bakerMachine->SetInteract(false);
  SetInteractable(false);
  co_await Move(*this, _tfLowPos->Position(), 0.5f);
  _bakerMachine->SetInteract(true);
  SetInteractable(true);
  // Taken on arrival, so that a failed drop returns the pan to the counter and not to where it
  // came from.
  UpdateFallbackPos();
}

void PanDraggable::BakeFirstLayer() {
  if (_status != CakeStatus::FirstLayer) return;
  _goFirstLayer->SetActive(false);
  _goBakedFirstLayer->SetActive(true);
  _status = CakeStatus::BakedFirstLayer;
}

void PanDraggable::BakePurpleLayer() {
  if (_status != CakeStatus::PurpleTopping) return;
  _goPurpleLayer->SetActive(false);
  _goBakedPurpleLayer->SetActive(true);
  _status = CakeStatus::BakedPurpleTopping;
  _step2->ShowMat();
  UpdateFallbackPos();
}

void PanDraggable::OnColliderDown() {
  ItemDraggable::OnColliderDown();
  SetSortingOrder(9);
}

void PanDraggable::OnRelease() {
  SetSortingOrder(3);
  // Where the pan may go depends on its status: fully baked to the mat, with a bare baked layer
  // nowhere, otherwise to the oven.
  bool isPlaced = _status == CakeStatus::BakedPurpleTopping
                      ? TryMat()
                      : _status != CakeStatus::BakedFirstLayer && TryOven();
  if (!isPlaced) GlideHome::ToLocal(*this, _cachedPos);
}

bool PanDraggable::TryOven() {
  if (!IsWithin(_distance, *_tfBakeMachine)) return false;
  // Out of range is no mistake, but a shut door in range is. Both send the pan back.
  if (!_bakerMachine->IsOpen()) {
    ReportWrong();
    return false;
  }
  GlideHome::To(*this, _tfBakeMachine->Position());
  SetInteractable(false);
  _bakerMachine->PutCakeIn();
  ReportCorrect();
  return true;
}

bool PanDraggable::TryMat() {
  if (!IsWithin(3 * _distance, _step2->Mat())) return false;
  SetInteractable(false);
  MoveY(*_bakerMachine, kAway, 1).Local().By();
  _step2->PutCakeInMat();
  ReportCorrect();
  return true;
}

void FlatDoughDraggable::OnRelease() {
  if (IsWithin(_distance, *_pan)) {
    _pan->AddFirstLayer();
    _goCakeLayerAfter->SetActive(false);
    Disable();
    MoveX(*_tfCuttingBoard, kAway, 1);
    ReportCorrect();
  } else {
    ReportWrong();
  }
  GlideHome::ToLocal(*this, _cachedPos);
}

// ---- The step

void BakeTheCakeStep2::InitStep() {
  ConditionStep::InitStep();
  for (const auto& later : {_goPlaceMat, _goBakeCake, _goPan, _goBowl, _goCake}) later->SetActive(false);
  for (const auto& [ingredient, way] : WaysOut()) ingredient->SetActive(false);
  _bowl->Object().SetActive(false);
  _bakerMachine->SetConditionStep(*this);
  _bowl->SetConditionStep(*this);
  _pan->SetStep2(*this);
  _flatDoughDraggable->SetInteractable(false);
}

void BakeTheCakeStep2::StartStep() {
  ConditionStep::StartStep();
  _goMakeDough->SetActive(false);
  _goBakeCake->SetActive(true);
  Move(*_goCuttingBoard, _tfCuttingBoard->Position(), 1);
  SlideIn(*_goPan, {0, kAway});
  // The dough is unlocked once the machine has arrived, because dropping it on the pan sets the
  // pan moving and makes it call the machine.
  SlideIn(*_bakerMachine, {0, kAway}).OnComplete({this, [this] {
                                                    _flatDoughDraggable->SetInteractable(true);
                                                  }});
}

// One list serves both directions: SlideIn takes the offset as the start and HideIngredient as a
// relative goal, so things leave by the side they came from. A thing in _tfFlyLeft starts 20 to
// the left of its place.
std::vector<std::pair<Ref<SceneObject>, Vec3>> BakeTheCakeStep2::WaysOut() const {
  std::vector<std::pair<Ref<SceneObject>, Vec3>> ways;
  for (const auto& ingredient : _tfFlyLeft) ways.emplace_back(ingredient, Vec3(-kAway, 0));
  for (const auto& ingredient : _tfFlyRight) ways.emplace_back(ingredient, Vec3(kAway, 0));
  for (const auto& ingredient : _tfFlyDown) ways.emplace_back(ingredient, Vec3(0, -kAway));
  return ways;
}

void BakeTheCakeStep2::ShowIngredient() {
  for (const auto& [ingredient, way] : WaysOut()) SlideIn(*ingredient, way);
  SlideIn(*_bowl, {0, -kAway});
}

void BakeTheCakeStep2::HideIngredient() {
  // The list is gone when the tweens end, so each callback keeps its own copy of the reference.
  for (const auto& [ingredient, way] : WaysOut())
    Move(*ingredient, way, 1).By().OnComplete({this, [gone = ingredient] { gone->SetActive(false); }});
}

void BakeTheCakeStep2::ShowMat() {
  _pan->SetInteractable(false);
  // The mat comes in small; PutCakeInMat brings it to scale 1.
  _goPlaceMat->SetScale(0.63f);
  // Who has opened the door meanwhile may have the pan in the hand, where unlocking would drop it.
  SlideIn(*_goPlaceMat, {0, -kAway}).OnComplete({this, [this] {
                                                   if (!_pan->IsInteractable()) _pan->SetInteractable(true);
                                                 }});
}

void BakeTheCakeStep2::PutCakeInMat() {
  _pan->Disable();
  _pan->Object().SetActive(false);
  _goCake->SetActive(true);
  // These two tweens run on after EndStep, which does not wait for them.
  Move(*_goPlaceMat, _tfMatAfter->Position(), 1);
  Scale(*_goPlaceMat, 1, 1);
  EndStep();
}

}  // namespace EasterMakingCakeLevel
