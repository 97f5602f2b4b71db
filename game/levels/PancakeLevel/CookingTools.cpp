/*
 * Gives the cooking props their own behaviour: tilting, pouring, lighting, and going home when
 * done. They don't decide what comes next; they raise events or run the callbacks handed to them,
 * and the cooking step answers by calling their completion methods. Drag and hold are switched on
 * and off in turn, so a vessel is first carried to the pan and then held to pour.
 */
#include "game/levels/PancakeLevel/CookingTools.h"

namespace Cooking::BanhXeo {

CONTENT_TYPE(CookingTool);
CONTENT_TYPE(GatedTool);
CONTENT_TYPE(Match);
CONTENT_TYPE(MatchBox);
CONTENT_TYPE(OilBottle);
CONTENT_TYPE(IngredientDish);
CONTENT_TYPE(PorkDish);
CONTENT_TYPE(ShrimpDish);
CONTENT_TYPE(OnionDish);
CONTENT_TYPE(StirSpoon);
CONTENT_TYPE(PanLid);
CONTENT_TYPE(GrabSpoon);

namespace {

constexpr float kTurnSeconds = 0.2f;

// One frame of a vessel that tilts while it is held; true while it flows.
bool TiltToPour(SceneObject& vessel, const HoldHandler& hold, float angle) {
  // The tilt comes first in the test so that it runs on released frames too and brings the vessel
  // back towards 0. Holding is asked again because reaching 0 after a release must not count as
  // flowing.
  bool isFlowing = TiltTowards(vessel, hold.IsHolding() ? angle : 0, 200) && hold.IsHolding();
  SoundWhile(isFlowing, ESound::SFX_Pour_Oil);
  return isFlowing;
}

}  // namespace

void CookingTool::OnFirstFrame() {
  CarriedProp::OnFirstFrame();
  _defaultPosition = Position();
}

void CookingTool::Enable() {
  Draggable->SetEnabled(true);
  // Replaces the position from the first frame, taken before the prop's stage slid in. Call this
  // only when the slide is over.
  _defaultPosition = Position();
}

// ---- Fire

void Match::SetOnFire(bool isOnFire) {
  _fire->SetActive(isOnFire);
  if (isOnFire) PlaySound(ESound::SFX_Matchstick);
}

void Match::OnCompleteMission() {
  Draggable->SetEnabled(false);
  Scale(*this, 0.0f, 0.3f).OnComplete({this, [this] { Object().SetActive(false); }});
}

void MatchBox::ChangeState(bool isMovingMatch) {
  _normalRenderer->SetEnabled(!isMovingMatch);
  _matchRenderer->SetEnabled(isMovingMatch);
}

// ---- Oil

void OilBottle::OnFirstFrame() {
  GatedTool::OnFirstFrame();
  TapHeadHandler->StartHold.Add(this, &OilBottle::RemoveHead);
}

void OilBottle::SetToPouringState(Vec3 position) {
  Draggable->SetEnabled(false);
  // The cap can be tapped only once the bottle has arrived, and the bottle held only once the cap
  // is off.
  Travel(*this, position, 5).OnComplete({this, [this] { TapHeadHandler->SetEnabled(true); }});
}

void OilBottle::RemoveHead() {
  // The exchange returns the old value: false on the first tap, true on later ones, so the cap
  // comes off once.
  if (std::exchange(_isRemovedHead, true)) return;
  PlaySound(ESound::SFX_Open_Cap);
  TapHeadHandler->SetEnabled(false);
  Fade(*_head, 0, 0.3f);
  MoveY(*_head, 1, 0.3f).By().OnComplete({this, [this] { HoldBottleHandler->SetEnabled(true); }});
}

void OilBottle::OnFrame() {
  bool isFlowing = TiltToPour(*this, *HoldBottleHandler, -110);
  // Shown before the event is raised: a listener may answer with OnCompletePour, which hides the
  // flow, and showing it afterwards would bring it back.
  ShowFlow(isFlowing);
  if (isFlowing) Pouring.Raise();
}

void OilBottle::ShowFlow(bool isFlowing) {
  _bottleRenderer->SetImage(isFlowing ? _pouringSprite : _defaultSprite);
  _flowRenderer->SetActive(isFlowing);
}

void OilBottle::OnCompletePour() {
  SetEnabled(false);
  HoldBottleHandler->SetEnabled(false);
  ShowFlow(false);
  Turn(*this, 0, kTurnSeconds).OnComplete({this, [this] { GoHome(); }});
  Poured.Raise();
}

// ---- Dishes and spoon

void IngredientDish::PlayAnimationPourDish(Vec3 dishPlaceHolder, Callback<> onPoured, Callback<> returned) {
  Draggable->SetEnabled(false);
  Run(Pour(dishPlaceHolder, std::move(onPoured), std::move(returned)));
}

// The callbacks are taken by value because the coroutine outlives the call that started it.
Task IngredientDish::Pour(Vec3 dishPlaceHolder, Callback<> onPoured, Callback<> returned) {
  co_await Travel(*this, dishPlaceHolder, 10);
  co_await TurnBy(*this, -20, kTurnSeconds);
  onPoured();
  _ingredients->SetActive(false);
  // Not awaited, so the dish straightens while it travels; `returned` waits for the way home.
  Turn(*this, 0, kTurnSeconds);
  co_await GoHome();
  returned();
}

void StirSpoon::OnDragBegin() {
  ShowPicked(true);
  GatedTool::OnDragBegin();
}

void StirSpoon::ShowPicked(bool isPicked) {
  _normalRenderer->SetActive(!isPicked);
  _pickedRenderer->SetActive(isPicked);
}

void StirSpoon::OnCompleteStirring(Callback<> complete) {
  HitBox->SetEnabled(false);
  Draggable->SetEnabled(false);
  GoHome().OnComplete(complete);
}

// ---- Lid and spatula

void PanLid::PlayRemoveLidAnimation(Callback<> action) {
  Callback<> onGone(this, [this, action] {
    Object().SetActive(false);
    action();
  });
  MoveY(*this, 3, 0.3f).By();
  // Both tweens last 0.3 s, but only the fade carries the callback, so `action` runs once.
  Fade(*_renderer, 0, 0.3f).OnComplete(onGone);
}

void GrabSpoon::OnFirstFrame() {
  CookingTool::OnFirstFrame();
  // Off until Enable, because it slides in while the cake is still baking.
  Draggable->SetEnabled(false);
}

void GrabSpoon::Disable() {
  Draggable->SetEnabled(false);
  GoHome();
}

}  // namespace Cooking::BanhXeo

namespace Cooking::BanhXeo::Step3 {

CONTENT_TYPE(ScallionDish);
CONTENT_TYPE(BatterBowl);

void BatterBowl::OnFirstFrame() {
  CookingTool::OnFirstFrame();
  Draggable->SetEnabled(false);
  HoldHandler->SetEnabled(false);
}

void BatterBowl::OnStartPouring() {
  HoldHandler->SetEnabled(true);
  _isPouringState = true;
}

void BatterBowl::OnFrame() {
  if (!_isPouringState) return;
  bool isFlowing = TiltToPour(*this, *HoldHandler, -30);
  _flowRenderer->SetActive(isFlowing);
  if (isFlowing) Pouring.Raise();
}

void BatterBowl::OnCompletePouring(Callback<> returned) {
  HoldHandler->SetEnabled(false);
  // Makes OnFrame return early, so its tilt no longer works against the turn back to 0 below.
  _isPouringState = false;
  GoHome().OnComplete(returned);
  Turn(*this, 0, kTurnSeconds);
  _flowRenderer->SetActive(false);
  Poured.Raise();
}

}  // namespace Cooking::BanhXeo::Step3
