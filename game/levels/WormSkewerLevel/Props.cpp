#include "game/levels/WormSkewerLevel/Props.h"

#include "engine/touch/Pointer.h"
#include "game/kits/phase/DragObjectHelper.h"

namespace Tovari::CoconutWormLevel {

CONTENT_TYPE(Worm);
CONTENT_TYPE(SkeweredWorm);
CONTENT_TYPE(WormController);
CONTENT_TYPE(WormSkewer);
CONTENT_TYPE(WormSkewerController);
CONTENT_TYPE(EatingSkewer);
CONTENT_TYPE(FoodTong);
CONTENT_TYPE(Matchstick);
CONTENT_TYPE(Shaker);
CONTENT_TYPE(Soap);
CONTENT_TYPE(Spice);
CONTENT_TYPE(Knife);
CONTENT_TYPE(WaterWire);

namespace {

template <class T>
void ShowNext(const std::vector<Ref<T>>& things) {
  auto next = std::ranges::find_if(things, [](const Ref<T>& one) { return !one->Object().IsActive(); });
  if (next != things.end()) (*next)->Object().SetActive(true);
}

}  // namespace

void Worm::ResetPosition(Callback<> callback) {
  bool couldDrag = CanDrag();
  SetCanDrag(false);
  Move(*this, _wayHome.Home(), resetTime).Local().OnComplete({this, [this, couldDrag, callback] {
                                                                SetCanDrag(couldDrag);
                                                                callback();
                                                              }});
}

void Worm::CheckCollider() {
  results = detectCollider2D->Overlaps(contactFilter);
  if (results.empty()) return;
  Ref<SkeweredWorm> slot = results.front()->Object().Get<SkeweredWorm>();
  if (!slot || slot->IsSkewered()) return;
  slot->SetSkeweredWorm();
  onDone.Raise();
}

void Worm::SetModelClean(bool isClean) {
  goModelClean->SetActive(isClean);
  goModelDirty->SetActive(!isClean);
}

void SkeweredWorm::SetSkeweredWorm() {
  _isSkewered = true;
  imgWorm->Object().SetActive(true);
}

void WormController::SetActiveSingleWorm() { ShowNext(wormList); }

void WormController::SetDragAllWorm(bool canDrag) {
  for (const auto& worm : wormList) worm->SetCanDrag(canDrag);
}

void WormController::SetAllWormClean(bool isClean) {
  for (const auto& worm : wormList) worm->SetModelClean(isClean);
}

void WormSkewer::SetSkewerGrilled(float grilledTime, Callback<> onCompleted) {
  Fade(*imgGrilled, 1, grilledTime).OnComplete(std::move(onCompleted));
}

void WormSkewerController::SetGrilledSkewer(float duration, Callback<> onCompleted) {
  for (const auto& skewer : skewerList) skewer->SetSkewerGrilled(duration, onCompleted);
}

void WormSkewerController::SetActiveSingleWormSkewer() { ShowNext(skewerList); }

void EatingSkewer::OnPointerDown() {
  if (CanDrag()) _startPosition = Pointer::WorldPosition().XY();
}

void EatingSkewer::OnPointerUp() {
  std::optional<Vec2> start = std::exchange(_startPosition, std::nullopt);
  if (!CanDrag() || !start) return;
  Vec2 pull = Pointer::WorldPosition().XY() - *start;
  if (pull.Length() >= _distanceDragToEat && pull.y <= 0) onDone.Raise();
}

void FoodTong::CheckCollider() {
  ChangeContactFilterLayer(_isPickup ? _dropLayer : _pickupLayer);
  results = detectCollider2D->Overlaps(contactFilter);
  if (results.empty()) return;
  _isPickup = !_isPickup;
  if (_isPickup) return _onPickup();
  _onDrop();
  if (++_currentDropCount >= _dropCount) onDone.Raise();
}

void FoodTong::SetModelFootTong(bool isPickingUp) {
  _goFootTongWorm->SetActive(isPickingUp);
  _goFootTongEmpty->SetActive(!isPickingUp);
}

void FoodTong::SetInteract(Callback<> onPickup, Callback<> onDrop) {
  _onPickup = std::move(onPickup);
  _onDrop = std::move(onDrop);
}

void Matchstick::CheckCollider() {
  ChangeContactFilterLayer(_isFiring ? _lightTheStoveLayer : _getFireLayer);
  if (detectCollider2D->Overlaps(contactFilter).empty()) return;
  std::exchange(_isFiring, true) ? onDone.Raise() : _onGetLight();
}

void Shaker::SetSprinkling(bool isSprinkling) {
  goSprinkling->SetActive(isSprinkling);
  goNormal->SetActive(!isSprinkling);
}

void PutAway(DragAndDropByEventTrigger& tool) {
  tool.Object().SetActive(false);
  tool.SetCanDrag(false);
}

void SlideIn(DragAndDropByEventTrigger& tool, Callback<> onArrived) {
  tool.Object().SetActive(true);
  tool.StartPosition({&tool, [&tool, onArrived] {
                        tool.SetCanDrag(true);
                        onArrived();
                      }});
}

void Retire(DragAndDropByEventTrigger& tool) {
  tool.SetCanDrag(false);
  tool.RemoveAllEvent();
}

void FadeOut(DragAndDropByEventTrigger& tool, Callback<> onGone) {
  Retire(tool);
  DragObjectHelper::FadeAway(tool, 0.5f, std::move(onGone));
}

}  // namespace Tovari::CoconutWormLevel
