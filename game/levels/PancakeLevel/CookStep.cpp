/*
 * Runs the cooking as a chain of stages, driven by the tools' events and by a look on each frame
 * at what touches what. `_currentObjectKey` names what the step waits for, and the handlers move
 * it on as work gets done. A first-stage pick that doesn't match it is dropped at once. The pan
 * keeps the progress of oil, ingredients, stirring and batter, and the handlers ask it whether a
 * task is finished. Later props slide in first and are enabled afterwards, because enabling stores
 * the position they then have.
 */
#include "game/levels/PancakeLevel/CookingTools.h"
#include "game/levels/PancakeLevel/Pan.h"
#include "game/levels/PancakeLevel/ViewStep.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace Cooking::BanhXeo {

// From the match to the tray in four stages, whose props slide through below the pan: frying, batter and
// scallions, the lid, serving. Only in the first can a pick be wrong.
class CookStep : public ViewStep {
 public:
  // What the step waits for. The three dishes share PutIngredients, so their order is free; None
  // stands between tasks.
  enum class ObjectKey { None, Match, Oil, PutIngredients, Spoon, BatterBowl, GrabSpoon };
  BOOST_DESCRIBE_NESTED_ENUM(ObjectKey, None, Match, Oil, PutIngredients, Spoon, BatterBowl, GrabSpoon)

  void StartStep() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void CheckIsPickedUpObjectValid(ICookStepObject& object);
  bool IsSpoonUpNext(const ICookStepObject& object) const;
  ObjectKey KeyOf(const ICookStepObject& object) const;
  bool IsAtPan(const CookingTool& tool) const { return tool.Touches(*_pan->HitBox); }

  void OnPickedUpMatch() { _matchBox->ChangeState(true); }
  void HandleMatchMoving();
  void OnDropMatch();
  void OnOilBottleDropped();
  void OnOilBottlePouring();
  void OnDropPorkDish() { PourDish(*_porkDish, &Pan::AddPork); }
  void OnDropShrimpDish() { PourDish(*_shrimpDish, &Pan::AddShrimp); }
  void OnDropOnionDish() { PourDish(*_onionDish, &Pan::AddOnions); }
  void PourDish(IngredientDish& dish, void (Pan::*add)());
  void HandleSpoonMoving();
  void OnSpoonDropped();
  void RemoveFirstStageObjects();
  void MoveSecondStageObjects();

  void OnDropBatterBowl();
  void OnPourBatterBowl();
  void OnPickedUpScallionDish();
  void OnDropScallionDish();
  void CheckDoneSecondStage();
  void HideSecondStageObjects();
  void ShowThirdStageObjects();

  void OnDropPanLid();
  void Bake();
  void HandleGrabSpoonMoving();
  void OnGrabSpoonDropped();

  Ref<Stove> _stove;
  Ref<Pan> _pan;
  Ref<SceneObject> _firstStageObjectsParent, _secondStageObjectsParent;
  Ref<SceneObject> _thirdObjectsParent, _fourthObjectsParent;
  Ref<Match> _match;
  Ref<MatchBox> _matchBox;
  Ref<OilBottle> _oilBottle;
  Ref<PorkDish> _porkDish;
  Ref<ShrimpDish> _shrimpDish;
  Ref<OnionDish> _onionDish;
  Ref<StirSpoon> _spoon;
  Ref<Step3::BatterBowl> _batterBowl;
  Ref<Step3::ScallionDish> _scallionDish;
  Ref<PanLid> _panLid;
  Ref<GrabSpoon> _grabSpoon;
  Ref<CakeTray> _cakeTray;
  ObjectKey _currentObjectKey = ObjectKey::None;
  Vec3 _lastSpoonPosition;  // zero until the spoon has been in the pan
  int _emptiedVessels = 0;  // of the second stage, and back in their places

  BOOST_DESCRIBE_CLASS(CookStep, (ViewStep), (), (),
                       (_stove, _pan, _firstStageObjectsParent, _match, _matchBox, _oilBottle, _porkDish,
                        _shrimpDish, _onionDish, _spoon, _secondStageObjectsParent, _batterBowl,
                        _scallionDish, _thirdObjectsParent, _panLid, _fourthObjectsParent, _grabSpoon,
                        _cakeTray, _currentObjectKey))
};
CONTENT_TYPE(CookStep);

namespace {

// In from the right, or out to the left.
Tween Slide(SceneObject& stage, float delay = 0) {
  stage.SetActive(true);
  // A relative move by -20 at speed 20, so it lasts one second. Being relative, the same call
  // brings a waiting stage in and takes a finished one out.
  return MoveX(stage, -20, 20).By().AtSpeed().Delay(delay);
}

void SlideOut(SceneObject& stage, float delay = 0) {
  // Switched off only when the slide is over, or the props would vanish on the spot.
  Slide(stage, delay).OnComplete({&stage, [&stage] { stage.SetActive(false); }});
}

void Refuse(ICookStepObject& object) {
  HeartHandler::Instance().Wrong();
  object.DropImmediately();
}

}  // namespace

void CookStep::StartStep() {
  ShowView(11);
  _currentObjectKey = ObjectKey::Match;
}

void CookStep::OnFirstFrame() {
  for (const auto& tool :
       std::vector<Ref<GatedTool>>{_match, _oilBottle, _porkDish, _shrimpDish, _onionDish, _spoon})
    tool->PickedUp.Add(this, &CookStep::CheckIsPickedUpObjectValid);
  _match->PickedUp.Add(this, &CookStep::OnPickedUpMatch);
  _match->Dropped.Add(this, &CookStep::OnDropMatch);
  _oilBottle->Dropped.Add(this, &CookStep::OnOilBottleDropped);
  _oilBottle->Pouring.Add(this, &CookStep::OnOilBottlePouring);
  _porkDish->Dropped.Add(this, &CookStep::OnDropPorkDish);
  _shrimpDish->Dropped.Add(this, &CookStep::OnDropShrimpDish);
  _onionDish->Dropped.Add(this, &CookStep::OnDropOnionDish);
  _spoon->Dropped.Add(this, &CookStep::OnSpoonDropped);
  _batterBowl->Dropped.Add(this, &CookStep::OnDropBatterBowl);
  _batterBowl->Pouring.Add(this, &CookStep::OnPourBatterBowl);
  _scallionDish->PickedUp.Add(this, &CookStep::OnPickedUpScallionDish);
  _scallionDish->Dropped.Add(this, &CookStep::OnDropScallionDish);
  _panLid->Dropped.Add(this, &CookStep::OnDropPanLid);
  _grabSpoon->Dropped.Add(this, &CookStep::OnGrabSpoonDropped);
}

void CookStep::OnFrame() {
  HandleMatchMoving();
  HandleSpoonMoving();
  HandleGrabSpoonMoving();
}

void CookStep::CheckIsPickedUpObjectValid(ICookStepObject& object) {
  if (KeyOf(object) == _currentObjectKey) return;
  // A wrong pick counts as a mistake, but a spoon taken slightly too early is only put back.
  IsSpoonUpNext(object) ? object.DropImmediately() : Refuse(object);
}

// The last dish is still being emptied. That is no mistake.
bool CookStep::IsSpoonUpNext(const ICookStepObject& object) const {
  if (&object != _spoon.OrNull() || _currentObjectKey != ObjectKey::PutIngredients) return false;
  // A dish loses its drag when its pour begins, while the key changes only when the last one has
  // emptied. With pork and shrimp in the pan and the onions still on their way, all three are off
  // and the spoon is forgiven; with one dish untouched it is refused.
  return !_porkDish->Draggable->IsEnabled() && !_shrimpDish->Draggable->IsEnabled() &&
         !_onionDish->Draggable->IsEnabled();
}

CookStep::ObjectKey CookStep::KeyOf(const ICookStepObject& object) const {
  if (&object == _match.OrNull()) return ObjectKey::Match;
  if (&object == _oilBottle.OrNull()) return ObjectKey::Oil;
  // Whatever is not the match, the bottle or the spoon counts as a dish, so a new gated tool needs
  // its own line here.
  return &object == _spoon.OrNull() ? ObjectKey::Spoon : ObjectKey::PutIngredients;
}

// ---- Frying

void CookStep::HandleMatchMoving() {
  if (!_match->IsMoving()) return;
  // The match has to touch the box before it can light the stove. The tests for fire already
  // burning make each lighting happen once, not on every frame of contact.
  if (!_match->IsOnFire() && _match->Touches(*_matchBox->HitBox)) _match->SetOnFire(true);
  if (_match->IsOnFire() && !_stove->IsOnFire() && _match->Touches(*_stove->HitBox)) _stove->SetOnFire();
}

void CookStep::OnDropMatch() {
  _matchBox->ChangeState(false);
  // Dropped before the stove burns, the match stays the expected tool and can be taken again. The
  // key moves on at the drop, not at the lighting.
  if (!_stove->IsOnFire()) return;
  HeartHandler::Instance().Correct();
  _match->OnCompleteMission();
  _currentObjectKey = ObjectKey::Oil;
}

void CookStep::OnOilBottleDropped() {
  if (!IsAtPan(*_oilBottle)) return;
  // The pan's hit box stays off from here until OnOilBottlePouring finds the oil complete and
  // turns it on again.
  _pan->HitBox->SetEnabled(false);
  _oilBottle->SetToPouringState(_pan->OilPlaceholderPosition());
}

void CookStep::OnOilBottlePouring() {
  // Comes once for each frame in which oil flows, so the pan fills bit by bit and the rest runs
  // only on the frame that completes it.
  _pan->DoFillOil();
  if (!_pan->IsPourOilCompleted()) return;
  _oilBottle->OnCompletePour();
  _pan->HitBox->SetEnabled(true);
  _currentObjectKey = ObjectKey::PutIngredients;
}

void CookStep::PourDish(IngredientDish& dish, void (Pan::*add)()) {
  if (!IsAtPan(dish)) return;
  // Runs in the middle of the dish's animation, when it has tilted, not at the drop. Only the pour
  // that completes the set lets the spoon in, whichever dish that is.
  Callback<> onPoured(this, [this, add] {
    (*_pan.*add)();
    if (!_pan->IsPutAllIngredients()) return;
    _currentObjectKey = ObjectKey::Spoon;
    _pan->StarStirring();
  });
  dish.PlayAnimationPourDish(_pan->DishPlaceholderPosition(), onPoured);
}

void CookStep::HandleSpoonMoving() {
  if (_currentObjectKey != ObjectKey::Spoon || !IsAtPan(*_spoon)) return;
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Kimbap_moveitem);
  Vec3 position = _spoon->Position();
  // The first touch only sets the starting point: the distance is then 0 and nothing is stirred.
  if (_lastSpoonPosition == Vec3()) _lastSpoonPosition = position;
  // The old point is kept until a stroke counts, so small moves add up. At 0.06 from it nothing
  // happens; at 0.12 the pan is stirred once and the point moves there.
  if (Distance(position, _lastSpoonPosition) <= 0.1f) return;
  _pan->StirIngredients();
  _lastSpoonPosition = position;
  // On its way home it may do the last stroke by itself, and then no drop would follow.
  if (!_spoon->Draggable->IsDragging()) OnSpoonDropped();
}

void CookStep::OnSpoonDropped() {
  // Dropped too early, the spoon may be taken again and the stirring goes on. The key stays at
  // Spoon until the spoon is home, and only then do the stages change.
  if (_pan->IsStirring() || _currentObjectKey != ObjectKey::Spoon) return;
  HeartHandler::Instance().Correct();
  Callback<> onHome(this, [this] {
    _currentObjectKey = ObjectKey::None;
    RemoveFirstStageObjects();
    MoveSecondStageObjects();
  });
  _spoon->OnCompleteStirring(onHome);
}

void CookStep::RemoveFirstStageObjects() { SlideOut(*_firstStageObjectsParent); }

void CookStep::MoveSecondStageObjects() {
  // Enabled on arrival, since Enable stores the current position; earlier it would store a point
  // on the way in.
  Callback<> onArrival(this, [this] {
    _batterBowl->Enable();
    _scallionDish->Enable();
  });
  Slide(*_secondStageObjectsParent).OnComplete(onArrival);
}

// ---- Batter and scallions

void CookStep::OnDropBatterBowl() {
  if (!IsAtPan(*_batterBowl)) return;
  // Dragging ends here and holding begins on arrival, when OnStartPouring switches it on, so the
  // bowl is not dragged and tilted at once.
  _currentObjectKey = ObjectKey::BatterBowl;
  _batterBowl->Draggable->SetEnabled(false);
  Travel(*_batterBowl, _pan->BatterPlaceholderPosition(), 10)
      .OnComplete({&*_batterBowl, &Step3::BatterBowl::OnStartPouring});
}

void CookStep::OnPourBatterBowl() {
  _pan->OnPourBatter();
  // Like the oil, batter comes once per flowing frame. The bowl reports to CheckDoneSecondStage
  // only when it is back home.
  if (!_pan->IsPourBatterCompleted()) return;
  _currentObjectKey = ObjectKey::None;
  HeartHandler::Instance().Correct();
  _batterBowl->OnCompletePouring({this, &CookStep::CheckDoneSecondStage});
}

void CookStep::OnPickedUpScallionDish() {
  if (_batterBowl->IsPouringState() && _currentObjectKey == ObjectKey::None) Refuse(*_scallionDish);
}

void CookStep::OnDropScallionDish() {
  if (!IsAtPan(*_scallionDish)) return;
  // The scallions go in at the tilt, the count goes up at the return. That way the dish is out of
  // the pan before its stage can slide off.
  _scallionDish->PlayAnimationPourDish(_pan->DishPlaceholderPosition(), {&*_pan, &Pan::AddScallions},
                                       {this, &CookStep::CheckDoneSecondStage});
}

// Both may be on their way home at once, with all in the pan: the stage changes with the second.
void CookStep::CheckDoneSecondStage() {
  // The count goes up before anything else is tested. The first vessel home makes it 1 and
  // returns, whichever it is; the second makes it 2 and goes on. Any later call would find more
  // than 2, so the stage can't change twice.
  if (++_emptiedVessels != 2 || !_pan->IsAddScallion() || !_pan->IsPourBatterCompleted()) return;
  HideSecondStageObjects();
  ShowThirdStageObjects();
}

void CookStep::HideSecondStageObjects() { SlideOut(*_secondStageObjectsParent, 0.5f); }

void CookStep::ShowThirdStageObjects() {
  Callback<> onArrival(this, [this] {
    _panLid->Enable();
    _currentObjectKey = ObjectKey::None;
  });
  // The same 0.5 s delay as the stage going out, so both move together.
  Slide(*_thirdObjectsParent, 0.5f).OnComplete(onArrival);
}

// ---- Baking and serving

void CookStep::OnDropPanLid() {
  if (!IsAtPan(*_panLid)) return;
  _panLid->HitBox->SetEnabled(false);
  _panLid->Draggable->SetEnabled(false);
  Travel(*_panLid, _pan->LidPlaceholderPosition(), 10).OnComplete({this, &CookStep::Bake});
}

void CookStep::Bake() {
  // The serving props come in while the cake bakes, but `_grabSpoon` is enabled only after baking
  // has ended and the lid is gone.
  Slide(*_fourthObjectsParent);
  Callback<> onUncovered(this, [this] {
    _currentObjectKey = ObjectKey::GrabSpoon;
    _grabSpoon->Enable();
  });
  // The callback is captured by copy because it is used long after this method has returned.
  _pan->DoCookBanhXeo({this, [this, onUncovered] { _panLid->PlayRemoveLidAnimation(onUncovered); }});
}

void CookStep::HandleGrabSpoonMoving() {
  if (_currentObjectKey != ObjectKey::GrabSpoon || !_grabSpoon->Draggable->IsDragging()) return;
  // Reaching the pan moves the cake onto the spoon by hiding one picture and showing the other.
  // The drag goes on, and the tray is looked for in the same pass.
  if (IsAtPan(*_grabSpoon)) {
    _pan->SetActiveCake(false);
    _grabSpoon->SetActiveCake(true);
  }
  if (!_grabSpoon->CakeHitBox->Touches(*_cakeTray->HitBox)) return;
  _grabSpoon->SetActiveCake(false);
  _cakeTray->ShowCake();
  // Ends the polling, so the tray is filled and the success reported once, though the finger may
  // still be dragging.
  _currentObjectKey = ObjectKey::None;
  HeartHandler::Instance().Correct();
}

void CookStep::OnGrabSpoonDropped() {
  // The level ends at the drop, not when the cake reaches the tray. A drop anywhere else puts the
  // cake back in the pan, and the player starts serving again.
  if (_cakeTray->IsShowCake()) {
    LevelManager::Instance().BeginEnding();
    _grabSpoon->Disable();
    return LeaveView(2);
  }
  _grabSpoon->SetActiveCake(false);
  _pan->SetActiveCake(true);
}

}  // namespace Cooking::BanhXeo
