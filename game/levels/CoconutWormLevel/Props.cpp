#include "game/levels/CoconutWormLevel/Props.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"

namespace Cooking::CoconutWormLevel {

CONTENT_TYPE(Knife);
CONTENT_TYPE(WaterWire);
CONTENT_TYPE(FoodTong);
CONTENT_TYPE(Matchstick);
CONTENT_TYPE(SkeweredWorm);
CONTENT_TYPE(Worm);
CONTENT_TYPE(WormController);
CONTENT_TYPE(WormSkewer);
CONTENT_TYPE(WormSkewerController);
CONTENT_TYPE(EatingSkewer);
CONTENT_TYPE(Soap);
CONTENT_TYPE(BakingSoda);
CONTENT_TYPE(Spice);

namespace {
template <class T>
void ShowFirstHidden(const std::vector<Ref<T>>& things) {
  auto hidden = std::ranges::find_if(things, [](const Ref<T>& thing) { return !thing->Object().IsActive(); });
  if (hidden != things.end()) (*hidden)->Object().SetActive(true);
}
}  // namespace

void FoodTong::SetInteract(Callback<> onPickup, Callback<> onDrop) {
  _onPickup = std::move(onPickup);
  _onDrop = std::move(onDrop);
}

void FoodTong::SetModelFootTong(bool isPickingUp) {
  _goFootTongEmpty->SetActive(!isPickingUp);
  _goFootTongWorm->SetActive(isPickingUp);
}

void FoodTong::CheckCollider() {
  results = detectCollider2D->Overlaps({_isPickup ? _dropLayer : _pickupLayer});
  if (results.empty()) return;
  (_isPickup ? _onDrop : _onPickup)();
  _isPickup = !_isPickup;
  if (!_isPickup && ++_currentDropCount >= _dropCount) onDone.Raise();
}

void Matchstick::CheckCollider() {
  results = detectCollider2D->Overlaps({_isFiring ? _lightTheStoveLayer : _getFireLayer});
  if (results.empty()) return;
  if (_isFiring) return onDone.Raise();
  _onGetLight();
  _isFiring = true;
}

// ---- Worms

void SkeweredWorm::SetSkeweredWorm(const Callback<>& actionLeft, const Callback<>& actionRight) const {
  AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  (_isLeftSide ? actionLeft : actionRight)();
}

void Worm::ResetPosition(Callback<> callback) {
  bool couldDrag = CanDrag();
  SetCanDrag(false);
  Move(*this, _homeInTray, resetTime).Local().OnComplete({this, [this, couldDrag, callback] {
                                                            SetCanDrag(couldDrag);
                                                            callback();
                                                          }});
}

void Worm::SetModelClean(bool isClean) {
  goModelClean->SetActive(isClean);
  goModelDirty->SetActive(!isClean);
}

void Worm::CheckCollider() {
  results = detectCollider2D->Overlaps(contactFilter);
  if (results.empty()) return;
  Ref<SkeweredWorm> skewer = results.front()->Object().Get<SkeweredWorm>();
  if (!skewer || skewer->IsSkewered()) return;
  skewer->SetSkeweredWorm({this, [this] { _isLeftSide = true; }}, {this, [this] { _isLeftSide = false; }});
  onDone.Raise();
}

void WormController::SetActiveSingleWorm() { ShowFirstHidden(wormList); }

void WormController::SetDragAllWorm(bool canDrag) {
  for (auto& worm : wormList) worm->SetCanDrag(canDrag);
}

void WormController::SetAllWormClean(bool isClean) {
  for (auto& worm : wormList) worm->SetModelClean(isClean);
}

// ---- Skewers

void WormSkewer::SetSkewerGrilled(float grilledTime, Callback<> onCompleted) {
  Fade(*imgGrilled, 1, grilledTime).OnComplete(std::move(onCompleted));
}

void WormSkewerController::SetActiveSingleWormSkewer() { ShowFirstHidden(skewerList); }

void WormSkewerController::SetGrilledSkewer(float duration, const Callback<>& onCompleted) {
  for (auto& skewer : skewerList) skewer->SetSkewerGrilled(duration, onCompleted);
}

void EatingSkewer::OnPointerDown() {
  if (CanDrag()) _startPosition = Pointer::WorldPosition();
}

void EatingSkewer::OnPointerUp() {
  if (!CanDrag()) return;
  Vec3 end = Pointer::WorldPosition();
  if (Distance(end, _startPosition) >= _distanceDragToEat && end.y <= _startPosition.y) onDone.Raise();
}

}  // namespace Cooking::CoconutWormLevel
