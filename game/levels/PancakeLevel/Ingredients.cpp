/*
 * Takes the batter from loose ingredients to a whisked mix. A prop hears its DragHandler: a pick
 * out of turn costs a heart, and a drop at the bowl leads through OnDrop to the prop's own
 * OnAccepted. After that the pouring props wait for a hold, the pinches for one press and the
 * spoon for nothing, and BowlFilled tells that the work is done. The whisk takes the same road,
 * but drives Bowl::Whisk by the finger's movement. For props that wait for the finger,
 * _isPouringState or _isWhiskingState must be set before a press starts any work.
 */
#include "game/levels/PancakeLevel/Ingredients.h"

#include "engine/scene/Clock.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/shell/level/HeartHandler.h"

namespace Cooking::BanhXeo {

CONTENT_TYPE(Bowl);
CONTENT_TYPE(BowlIngredient);
CONTENT_TYPE(HeldIngredient);
CONTENT_TYPE(FlourBag);
CONTENT_TYPE(CoconutMilkBottle);
CONTENT_TYPE(WaterBottle);
CONTENT_TYPE(TurmericPowderSpoon);
CONTENT_TYPE(PinchIngredient);
CONTENT_TYPE(SeasoningPowder);
CONTENT_TYPE(Salt);
CONTENT_TYPE(Whisk);

namespace {

constexpr int kInFront = 100;
constexpr int kAtRest = 50;
constexpr float kTipSeconds = 0.3f;

}  // namespace

// ---- The bowl

float Bowl::Pour(Picture& layer) {
  // Alpha grows by one a second, so a layer that starts at 0 is full after one second of flow,
  // however often the pouring is interrupted.
  layer.SetAlpha(layer.Alpha() + Clock::DeltaTime());
  return layer.Alpha();
}

bool Bowl::Whisk() {
  constexpr float kSeconds = 3.5f;
  _batterProgress += Clock::DeltaTime();
  // A stage lasts half a second. At 0.25 s the ingredient layers and the first batter picture are
  // both at alpha 0.5; at 1.25 s `stages` is 2.5, so picture 2 is shown at alpha 0.5.
  float stages = 2 * _batterProgress;
  float mixed = Clamp01(stages);
  for (const auto& layer : {FlourSpriteRenderer, TurmericSpriteRenderer, CoconutMilkSpriteRenderer,
                            SeasoningPowderSpriteRenderer, SaltSpriteRenderer, WaterSpriteRenderer})
    layer->SetTint(Color().WithAlpha(1 - mixed));
  BatterRenderers.at(0)->SetTint(Color().WithAlpha(mixed));
  if (stages > 1) {
    // `stages` runs up to 7 and there are six pictures, hence the cap at 5. On the last frame the
    // remainder would be near 0 again, so the alpha is set to 1 outright.
    Picture& stage = *BatterRenderers.at(std::min(static_cast<int>(stages), 5));
    stage.Object().SetActive(true);
    stage.SetAlpha(_batterProgress >= kSeconds ? 1 : std::fmod(stages, 1.0f));
  }
  ProgressBar->SetScale(ProgressBar->Scale().WithX(_batterProgress / kSeconds));
  return _batterProgress >= kSeconds;
}

// ---- All ingredients

void BowlIngredient::SetCurrentIngredient(bool isCurrent) {
  _isCurrentIngredient = isCurrent;
  SortingHandler->SetSortingLayer(isCurrent ? kInFront : kAtRest);
}

void BowlIngredient::OnFirstFrame() {
  // Bound through the base, yet the calls are virtual: the whisk's own OnPick and OnDrop are
  // reached from here.
  Draggable->DragBegin.Add(this, &BowlIngredient::OnPick);
  Draggable->DragEnd.Add(this, &BowlIngredient::OnDrop);
}

void BowlIngredient::OnPick() {
  if (_isCurrentIngredient) return;
  HeartHandler::Instance().Wrong();
  // This tells `DragEnd`, so OnDrop runs for a wrong pick too.
  Draggable->OnTimeout();
}

void BowlIngredient::OnDrop() {
  if (WayTo(*this, *_bowl) >= Reach() && !IsHeldOver(*this, *_bowl->WaterSpriteRenderer)) return;
  _isCurrentIngredient = false;
  // Ends the glide home that began with the drop, before OnAccepted sends the prop elsewhere.
  Draggable->SetEnabled(false);
  OnAccepted();
}

void BowlIngredient::SettleAt(SceneObject& placeHolder) {
  // A press made on the way does not count: StartHold finds _isPouringState still false, and the
  // finger must press again after the arrival.
  Travel(*this, placeHolder.Position(), kTravelSpeed).OnComplete({this, [this] { _isPouringState = true; }});
  StartPouring.Raise();
}

void BowlIngredient::GoHome(Callback<> onHome) {
  Draggable->ReturnToStartPosition({this, [this, onHome] {
                                      // Named by class to pass over the whisk's override, which
                                      // leaves the sorting layer alone. So the whisk too goes back
                                      // to kAtRest.
                                      BowlIngredient::SetCurrentIngredient(false);
                                      onHome();
                                    }});
}

// ---- Those that pour

void HeldIngredient::OnFirstFrame() {
  BowlIngredient::OnFirstFrame();
  HoldHandler->StartHold.Add(this, [this] { _isPouring = _isPouringState; });
  HoldHandler->StopHold.Add(this, [this] { _isPouring = false; });
}

void HeldIngredient::OnFrame() {
  if (!_isPouringState) return;
  // Flows only once fully tilted: the flour bag needs half a second for its 60 degrees at 120 a
  // second. Let go, it turns back towards 0 and the flow stops at once.
  bool isFlowing = TiltTowards(*this, _isPouring ? _tilt : 0, 120) && _isPouring;
  // AddToBowl changes the bowl, so it must stay behind `isFlowing`, which keeps it from being
  // called while nothing flows.
  bool isFull = isFlowing && AddToBowl() >= 1;
  SoundWhile(isFlowing && !isFull, _sound);
  ShowFlow(isFlowing && !isFull);
  if (!isFull) return;
  _isPouringState = false;
  HoldHandler->SetEnabled(false);
  OnFull();
}

void FlourBag::ShowFlow(bool isFlowing) {
  _normalRenderer->SetActive(!isFlowing);
  _pouringRenderer->SetActive(isFlowing);
  _flowRenderer->SetActive(isFlowing);
}

void FlourBag::OnFull() {
  GoHome();
  Turn(*this, 0, kTipSeconds);
  BowlFilled.Raise();
}

void CoconutMilkBottle::OnFull() {
  // Unlike the flour bag, which reports as it sets off, the bottle reports only when it is home.
  GoHome({this, [this] { BowlFilled.Raise(); }});
  Turn(*this, 0, kTipSeconds);
}

void WaterBottle::OnAccepted() {
  // Set at once and not on arrival, so a press made while the bottle still travels already pours.
  _isPouringState = true;
  Travel(*this, _bowl->WaterPlaceHolder->Position(), kTravelSpeed);
  StartPouring.Raise();
}

void WaterBottle::ShowFlow(bool isFlowing) {
  _normalSpriteRenderer->SetActive(!isFlowing);
  _pouringSpriteRenderer->SetActive(isFlowing);
}

void WaterBottle::OnFull() {
  // ShowFlow(false) has just shown the full bottle again in this same frame; it gives way to the
  // empty one.
  _normalSpriteRenderer->SetActive(false);
  _emptySpriteRenderer->SetActive(true);
  GoHome();
  BowlFilled.Raise();
}

// ---- Those that tip

Task TurmericPowderSpoon::Tip() {
  StartPouring.Raise();
  co_await Travel(*this, _bowl->TurmericPlaceHolder->Position(), kTravelSpeed);
  co_await Turn(*this, 20, kTipSeconds);
  PlaySound(ESound::SFX_Boba_Shake);
  // Not awaited: the bowl's layer fades in over the same 0.8 seconds in which the spoon's powder
  // fades out.
  _bowl->PlayFillTurmericAnimation();
  co_await Fade(*_turmericPowderSpriteRenderer, 0, 0.8f);
  _turmericPowderSpriteRenderer->Object().SetActive(false);
  co_await Turn(*this, 0, kTipSeconds);
  GoHome();
  BowlFilled.Raise();
}

void PinchIngredient::OnFirstFrame() {
  BowlIngredient::OnFirstFrame();
  HoldHandler->StartHold.Add(this, [this] {
    // The exchange lets one press through; a second could start another Tip on top of the first.
    if (std::exchange(_isPouringState, false)) Run(Tip());
  });
}

Task PinchIngredient::Tip() {
  HoldHandler->SetEnabled(false);
  co_await Turn(*this, -60, kTipSeconds);
  PlaySound(ESound::SFX_Boba_Shake);
  _saltRenderer->SetAngle(0);
  _saltRenderer->SetActive(true);
  co_await Travel(*_saltRenderer, Layer().Position(), 3);
  Turn(*this, 0, kTipSeconds);
  GoHome();
  _saltRenderer->SetActive(false);
  // The layer appears as the fallen pinch is hidden, and so takes its place.
  Layer().Object().SetActive(true);
  BowlFilled.Raise();
}

// ---- The whisk

void Whisk::OnFirstFrame() {
  BowlIngredient::OnFirstFrame();
  HoldHandler->StartHold.Add(this, [this] {
    _lastPosition = Pointer::Position();
    _isWhisking = _isWhiskingState;
  });
  HoldHandler->StopHold.Add(this, [this] { _isWhisking = false; });
}

void Whisk::OnPick() {
  // Must come before the base call: a wrong pick ends the drag in there, and OnDrop then puts the
  // layer back to kAtRest.
  SortingHandler->SetSortingLayer(kInFront);
  BowlIngredient::OnPick();
}

void Whisk::OnDrop() {
  BowlIngredient::OnDrop();
  if (!_isWhiskingState) SortingHandler->SetSortingLayer(kAtRest);
}

void Whisk::OnAccepted() {
  SetWhiskingState(true);
  Vec3 start = _bowl->WhiskPlaceHolder->Position();
  GlideHome::To(*this, start);
  // The way ends where it starts, so the endless loop has no jump. It stays paused until OnFrame
  // sees the finger move.
  std::vector way{start, start + Vec3(1.75f, 0.6f), start + Vec3(2.75f, 0), start + Vec3(1.75f, -0.1f),
                  start};
  _whiskingTween = Follow(*this, way, kTravelSpeed).AtSpeed().Loops(-1).Paused();
  _bowl->ProgressBarParent->SetActive(true);
  StartWhisking.Raise();
}

void Whisk::OnFrame() {
  if (!_isWhiskingState) return;
  // _lastPosition is renewed only on movement, so a slow creep adds up until it passes 0.1 pixels.
  bool isMoving = _isWhisking && Distance(Pointer::Position(), _lastPosition) > 0.1f;
  SoundWhile(isMoving, ESound::SFX_Wiping);
  if (!isMoving) return _whiskingTween.Pause();
  _whiskingTween.Resume();
  _lastPosition = Pointer::Position();
  if (!_bowl->Whisk()) return;
  SetWhiskingState(false);
  // The loop has no end of its own and would pull against the glide home.
  _whiskingTween.Kill();
  GoHome({this, [this] { WhiskingCompleted.Raise(); }});
}

void Whisk::SetWhiskingState(bool isWhiskingState) {
  _isWhiskingState = isWhiskingState;
  // Cleared on entering as well as on leaving, so a hold counts only if it starts while the whisk
  // is at work.
  _isWhisking = false;
  _normalSpriteRenderer->SetActive(!isWhiskingState);
  _whiskingSpriteRenderer->SetActive(isWhiskingState);
}

}  // namespace Cooking::BanhXeo
