/*
 * Holds the touch rules of the pieces in a worm level. A matchstick, a worm and an eating skewer
 * each decide when their condition is met and report it through `onDone`, leaving what follows to
 * the listener. The other methods switch models, fade in the grilled look or silence sounds.
 */
#include "game/kits/skewers/Skewers.h"

#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"

namespace CoconutWorms {

CONTENT_TYPE(FoodTong);
CONTENT_TYPE(Matchstick);
CONTENT_TYPE(Worm);
CONTENT_TYPE(WormSkewer);
CONTENT_TYPE(WormSkewerController);
CONTENT_TYPE(EatingSkewer);

void FoodTong::SetModelFootTong(bool isPickingUp) {
  _goFootTongEmpty->SetActive(!isPickingUp);
  _goFootTongWorm->SetActive(isPickingUp);
}

void Matchstick::CheckCollider() {
  // The filter must be set before the query, as the state decides which layers can be hit.
  ChangeContactFilterLayer(_isFiring ? _lightTheStoveLayer : _getFireLayer);
  results = detectCollider2D->Overlaps(contactFilter);
  if (results.empty()) return;
  // `exchange` gives the old state: the first touch finds false, so it lights the match and calls
  // `_onGetLight`. A touch in a later check finds true and raises `onDone`.
  std::exchange(_isFiring, true) ? onDone.Raise() : _onGetLight();
}

// ---- Worms

void Worm::ResetPosition(Callback<> callback) {
  // Dragging is off during the flight and then returns to its former state, so a locked worm stays
  // locked.
  bool couldDrag = CanDrag();
  SetCanDrag(false);
  Move(*this, _wayHome.Home(), resetTime).Local().OnComplete({this, [this, couldDrag, callback] {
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
  auto free =
      std::ranges::find_if(results, [this](const auto& touched) { return IsThreadedOn(touched->Object()); });
  if (free == results.end()) return;
  // The accepted hit goes to the front, where a listener can find it: A, B, C with C accepted
  // becomes C, B, A.
  std::iter_swap(results.begin(), free);
  onDone.Raise();
}

// ---- Skewers

void WormSkewer::SetSkewerGrilled(float grilledTime, Callback<> onCompleted) {
  Fade(*imgGrilled, 1, grilledTime).OnComplete(std::move(onCompleted));
}

void WormSkewerController::SetGrilledSkewer(float duration, const Callback<>& onCompleted) {
  for (const auto& skewer : skewerList) skewer->SetSkewerGrilled(duration, onCompleted);
}

void EatingSkewer::OnPointerDown() {
  if (CanDrag()) _startPosition = Pointer::WorldPosition().XY();
}

void EatingSkewer::OnPointerUp() {
  // Cleared even when dragging is off, so an old press is never measured against a later release.
  std::optional<Vec2> start = std::exchange(_startPosition, std::nullopt);
  if (!CanDrag() || !start) return;
  Vec2 pull = Pointer::WorldPosition().XY() - *start;
  // With a distance of 1, a pull of (0.8, -0.7) is about 1.06 long and counts. (0.8, 0.7) goes up
  // and doesn't; a level pull does.
  if (pull.Length() >= _distanceDragToEat && pull.y <= 0) onDone.Raise();
}

void StopSounds() {
  using enum ESound;
  for (ESound sound : {SFX_Attach_Worm, SFX_Bamboo_Cutting, SFX_Eat_Worm, SFX_Fire_Grilled, SFX_Matchstick,
                       SFX_Pickup_Worm, Worm_Put_Up, SFX_Soap_Spawn, SFX_Sprinkling_Spice, SFX_Water_Spray}) {
    AudioManager::Instance().StopSound(sound);
  }
}

}  // namespace CoconutWorms
