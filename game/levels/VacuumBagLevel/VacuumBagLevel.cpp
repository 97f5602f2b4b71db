/*
 * Gives the bags their behaviour and frames the level. A bag sizes itself by its distance from the
 * work place, comes to the front when picked, and returns to its shelf on release while _isOut is
 * set; the steps change that flag through PutOnShelf, StayHere and LeaveMachine. The level starts
 * its check step by hand and ends with a zoom before the win.
 */
#include "game/levels/VacuumBagLevel/VacuumBagLevel.h"

#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Quilmar::LevelVacuumSuction {

CONTENT_TYPE(Zip);
CONTENT_TYPE(StepCheckZip);
CONTENT_TYPE(VacuumSuctionLevel);

void Zip::SetItemSprite(Draggable& item) {
  _itemSprite = item.Object().Get<Picture>();
  // Call this once the item has its final order, since releases go back to the value stored here.
  _defaultItemOrder = _itemSprite->Order();
}

void Zip::SetSortingOrder(int order, int itemOrder) {
  SetSortingOrder(order);
  _itemSprite->SetOrder(itemOrder);
}

// Within one second the loose picture and the contents fade out while the sealed picture fades in.
// All three pictures must be set by then.
void Zip::StartSuction() {
  Fade(*_sprite, 0, 1);
  Fade(*_sealedSprite, 1, 1);
  Fade(*_itemSprite, 0, 1);
  Scale(*_itemSprite, 0.72f, 1);
}

void Zip::PlayEffect() {
  _fx->Play();
  VibrationManager::Instance().Vibrate(100);
}

void Zip::PutOnShelf() {
  _isOut = true;
  // A held bag is only marked; its release then starts the move. A loose bag waits 0.45 seconds, a
  // sealed one leaves at once.
  if (!_zipDraggable->IsDragging()) _wayToShelf = Move(*this, _shelf, 0.4f).Delay(_isSuction ? 0 : 0.45f);
}

void Zip::StayHere() {
  _isOut = false;
  _wayToShelf.Kill();
}

void Zip::OnWake() {
  _sealedSprite = Object().Child(0)->Get<Picture>();
  // Read before OnFrame first changes the scale: the size in the scene is the small one.
  _smallScale = Object().Scale().x;
  _zipDraggable->OnBeginDrag.Add(this, &Zip::OnBeginDrag);
  _zipDraggable->OnEndDrag.Add(this, &Zip::OnEndDrag);
}

void Zip::OnFrame() {
  if (!_zipDraggable->IsEnabled()) return;  // it lies in the tray
  // Up to 0.8 away the bag is at full size, from 3.8 on it is small. At 2.3 the result is 0.5, so
  // a small scale of 0.6 gives 0.8.
  float away = _workPlace ? (FlatDistance(Position(), _workPlace->Position()) - 0.8f) / 3 : 1;
  float wanted = Lerp(1.0f, _smallScale, std::clamp(away, 0.0f, 1.0f));
  // Closes part of the gap per frame: a third at 60 frames per second, and all of it from 0.05
  // seconds on. The cap prevents overshooting.
  Object().SetScale(Lerp(Object().Scale().x, wanted, std::min(1.0f, Clock::DeltaTime() * 20)));
}

void Zip::OnBeginDrag() {
  _wayToShelf.Kill();
  // An empty bag has no contents to bring forward.
  if (_itemSprite) SetSortingOrder(Draggable::GlobalOrder, Draggable::GlobalOrder);
}

void Zip::OnEndDrag() {
  if (!_zipDraggable->IsDragging()) return;  // a pause must not lift it out of the machine
  if (_itemSprite && _canOrder) SetSortingOrder(_defaultItemOrder + 1, _defaultItemOrder);
  if (_isOut) _wayToShelf = Move(*this, _shelf, 0.4f);
}

void StepCheckZip::InitStep() {
  _defaultToolPos = _zipDraggable->LocalPosition();
  _zipDraggable->OnBeginDrag.Add(this, &StepCheckZip::OnCorrectStep);
  SetInteractable(false);
}

void StepCheckZip::Finish() {
  Step::Finish();
  SetInteractable(true);
}

void StepCheckZip::OnCorrectStep() {
  _judge.Judge(stepState == ::StepState::Playing, *_zipDraggable, _defaultToolPos);
}

void VacuumSuctionLevel::OnWake() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(10, false);
}

void VacuumSuctionLevel::StartLevel() {
  GameLevel::StartLevel();
  // InitStep comes first, as it stores the home position that wrong picks are judged with.
  _stepCheckZip->InitStep();
  _stepCheckZip->StartStep();
  HeartHandler::Instance().ShowHeart(true);
  std::vector<Ref<SceneObject>> items;
  for (const ItemInfo& item : _itemList) items.emplace_back(item.ItemDraggable->Object());
  StartRoutine(Utilities::CRAppearAnim(*this, items, static_cast<int>(items.size()), 0.15f, 0.2f));
}

void VacuumSuctionLevel::EndLevel() { Run(ShowResult()); }

Task VacuumSuctionLevel::ShowResult() {
  co_await Zoom(CameraController::Instance().Camera(), 8, 1);
  _blinkParticle->Play();
  // The base ending waits for the zoom, although EndLevel itself has long returned.
  GameLevel::EndLevel();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  LevelManager::Instance().WinLevel(1);
}

}  // namespace Quilmar::LevelVacuumSuction
