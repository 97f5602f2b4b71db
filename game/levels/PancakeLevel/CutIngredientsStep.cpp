/*
 * Runs the cutting step as a small state machine: a drop on the board starts a kind, the knife
 * cuts it, and a drop on its dish ends it. Props raise events, and the handlers here check them
 * against the current phase before they move anything. Pork, scallion and onion are cut by taps
 * that the board reports once the knife has arrived; a shrimp is cut by the drop of the knife
 * itself. The phase returns to None only when the kind is plated, and then the step looks whether
 * everything is done.
 */
#include "game/levels/PancakeLevel/CuttingProps.h"
#include "game/levels/PancakeLevel/ViewStep.h"
#include "game/shell/level/HeartHandler.h"

namespace Cooking::BanhXeo {

// Pork, shrimps, scallion and onion are cut in any order. Once a kind is on the board, only that and the
// knife may be taken until it is back on its dish.
class CutIngredientsStep : public ViewStep {
 public:
  // Each kind has a cutting phase, in which the knife may be taken, and a plating phase, in which
  // it may not.
  enum class Phase {
    None,
    CuttingPork,
    PutPorkToDish,
    CuttingShrimp,
    PutShrimpToDish,
    CuttingScallion,
    PutScallionToDish,
    CuttingOnion,
    PutOnionToDish
  };
  BOOST_DESCRIBE_NESTED_ENUM(Phase, None, CuttingPork, PutPorkToDish, CuttingShrimp, PutShrimpToDish,
                             CuttingScallion, PutScallionToDish, CuttingOnion, PutOnionToDish)

  void StartStep() override;
  void CheckForComplete();

 private:
  using enum Phase;

  void OnIngredientPickedUp(ICutIngredient& ingredient);
  bool MayBeTaken(const ICutIngredient& ingredient) const;
  void OnKnifePickedUp();
  void OnKnifeDropped();
  void OnTapOnCuttingBoard();
  template <class Vegetable>
  void Chop(Vegetable& vegetable);

  void OnPorkDropped();
  void OnShrimpDropped(Shrimp& shrimp);
  void OnScallionDropped();
  void OnOnionDropped();
  void OnPorkEndCutting() { EndChopping(PutPorkToDish, *_pork, *_porkDish); }
  void OnScallionEndCutting() { EndChopping(PutScallionToDish, *_scallion, *_scallionDish); }
  void OnOnionEndCutting() { EndChopping(PutOnionToDish, *_onion, *_onionDish); }
  void OnShrimpCut();

  bool IsOnBoard(const BoardProp& prop) const { return prop.Touches(*_cuttingBoard->BoxCollider); }
  // The count goes up at the cut, so 0, 1 and 2 give the shrimp to cut next. After the third cut
  // it is 3, and the limit keeps the index at 2.
  Shrimp& CurrentShrimp() const { return *_shrimps.at(std::min(_shrimpCutCount, 2)); }
  void BeginCutting(Phase phase, CutIngredient& ingredient);
  void EndChopping(Phase phase, CutIngredient& ingredient, Collider& dish);
  void BeginPlating(Phase phase, CutIngredient& ingredient, Collider& dish);
  void OnKindPlated();
  void ShowWanted();

  Ref<Knife> _knife;
  Ref<CuttingBoard> _cuttingBoard;
  Ref<Collider> _porkDish, _shrimpDish, _scallionDish, _onionDish;
  Ref<Pork> _pork;
  // Filled in the order of cutting, so the place does not depend on which shrimp it is.
  std::vector<Ref<SceneObject>> _shrimpPositions;
  std::vector<Ref<Shrimp>> _shrimps;
  Ref<Scallion> _scallion;
  Ref<Onion> _onion;
  // Decides which picks are refused and what a drop means, so it must change together with the
  // colliders that BeginPlating and OnKindPlated switch.
  Phase _currentPhase = None;
  // Runs from 0 to 3 and counts cuts, not shrimps on the dish: during PutShrimpToDish it already
  // includes the one being carried.
  int _shrimpCutCount = 0;
  std::vector<Ref<SceneObject>> _wanted;  // on a bare board: pork, onion, scallion, shrimp

  BOOST_DESCRIBE_CLASS(CutIngredientsStep, (ViewStep), (), (),
                       (_knife, _cuttingBoard, _porkDish, _pork, _shrimpDish, _shrimpPositions, _shrimps,
                        _scallionDish, _scallion, _onionDish, _onion, _currentPhase, _shrimpCutCount,
                        _wanted))
};
CONTENT_TYPE(CutIngredientsStep);

void CutIngredientsStep::StartStep() {
  using Self = CutIngredientsStep;
  ShowView(10);
  for (const auto& shrimp : _shrimps) {
    shrimp->PickedUp.Add(this, &Self::OnIngredientPickedUp);
    // The shrimps share one handler, so each subscription captures which shrimp it speaks for.
    // Their EndCutting is not needed here, since OnShrimpCut starts the plating itself.
    shrimp->Dropped.Add(this, [this, shrimp] { OnShrimpDropped(*shrimp); });
  }
  _cuttingBoard->Tap.Add(this, &Self::OnTapOnCuttingBoard);
  _knife->Dropped.Add(this, &Self::OnKnifeDropped);
  _knife->PickedUp.Add(this, &Self::OnKnifePickedUp);
  auto listen = [this](CutIngredient& ingredient, auto onDropped, auto onEndCutting) {
    ingredient.PickedUp.Add(this, &Self::OnIngredientPickedUp);
    ingredient.Dropped.Add(this, onDropped);
    ingredient.EndCutting.Add(this, onEndCutting);
  };
  listen(*_pork, &Self::OnPorkDropped, &Self::OnPorkEndCutting);
  listen(*_scallion, &Self::OnScallionDropped, &Self::OnScallionEndCutting);
  listen(*_onion, &Self::OnOnionDropped, &Self::OnOnionEndCutting);
}

void CutIngredientsStep::CheckForComplete() {
  // These turn true at the last cut, before plating. It is the call from OnKindPlated that makes
  // sure the last kind has left the board.
  if (_pork->IsCutDone() && _scallion->IsCutDone() && _onion->IsCutDone() && _shrimpCutCount >= 3)
    LeaveView();
}

// ---- Picks

void CutIngredientsStep::OnIngredientPickedUp(ICutIngredient& ingredient) {
  // A refused pick is dropped from within its own pick event. The Dropped handler then runs in a
  // phase that matches none of its branches, so the ingredient just glides home.
  if (MayBeTaken(ingredient)) return;
  HeartHandler::Instance().Wrong();
  ingredient.DropImmediately();
}

// Goes by address, and whatever is not the pork, the scallion or the onion counts as a shrimp. In
// PutOnionToDish, for example, the pork fits neither of its own phases and is refused, while in
// None each kind passes.
bool CutIngredientsStep::MayBeTaken(const ICutIngredient& ingredient) const {
  auto isIn = [this](Phase cutting, Phase plating) {
    return _currentPhase == None || _currentPhase == cutting || _currentPhase == plating;
  };
  if (&ingredient == _pork.OrNull()) return isIn(CuttingPork, PutPorkToDish);
  if (&ingredient == _scallion.OrNull()) return isIn(CuttingScallion, PutScallionToDish);
  if (&ingredient == _onion.OrNull()) return isIn(CuttingOnion, PutOnionToDish);
  return isIn(CuttingShrimp, PutShrimpToDish);
}

void CutIngredientsStep::OnKnifePickedUp() {
  for (Phase cutting : {CuttingPork, CuttingShrimp, CuttingScallion, CuttingOnion}) {
    if (_currentPhase == cutting) return;
  }
  HeartHandler::Instance().Wrong();
  _knife->DropImmediately();
}

// ---- The knife at work

void CutIngredientsStep::OnKnifeDropped() {
  Knife& knife = *_knife;
  // Runs when the knife has arrived, so no tap can cut before that. The scallion's collider had to
  // stay on until now because the knife is dropped against it; pork and onion lose theirs as they
  // are laid on the board.
  Callback<> takeTaps(this, [this] {
    if (_currentPhase == CuttingScallion) _scallion->BoxCollider->SetEnabled(false);
    _cuttingBoard->HoldHandler->SetEnabled(true);
  });
  // Taking the knife out of reach also stops the move home that its drag handler began on release,
  // which would otherwise pull against the travel to the cut.
  auto raiseKnife = [&] {
    knife.SetInReach(false);
    knife.SwitchToCutMode();
  };
  if (_currentPhase == CuttingPork && IsOnBoard(knife)) {
    raiseKnife();
    _pork->AddKnifeToCutPosition(knife, takeTaps);
  } else if (_currentPhase == CuttingScallion && knife.Touches(*_scallion->BoxCollider)) {
    raiseKnife();
    Travel(knife, _scallion->GetCurrentKnifePosition(), 5).OnComplete(takeTaps);
  } else if (_currentPhase == CuttingOnion && IsOnBoard(knife)) {
    raiseKnife();
    Travel(knife, _onion->GetCurrentKnifePosition(), 5).OnComplete(takeTaps);
  } else if (_currentPhase == CuttingShrimp && knife.Touches(*CurrentShrimp().BoxCollider)) {
    // No cut mode and no taps here: the shrimp animation changes the mode itself, and the strike
    // follows as soon as the knife arrives.
    knife.SetInReach(false);
    Callback<> strike(this, [this] {
      _knife->PlayCutShrimpAnimation({&CurrentShrimp(), &Shrimp::PlayRemoveRedundantAnimation},
                                     {this, &CutIngredientsStep::OnShrimpCut});
    });
    Travel(knife, CurrentShrimp().Position(), 5).OnComplete(strike);
  }
}

template <class Vegetable>
void CutIngredientsStep::Chop(Vegetable& vegetable) {
  // A tap during a chop or on the way to the next cut is dropped, not queued.
  if (_knife->IsPlayingCutAnimation()) return;
  Callback<> cutDone(this, [this, chopped = Ref(vegetable)] {
    chopped->DoKnifeCut();
    // The last cut has already sent the knife home through EndCutting. A new position would kill
    // that move, and the knife would never come back into reach.
    if (!chopped->IsCutDone()) _knife->SetNewCutPosition(chopped->GetCurrentKnifePosition());
  });
  _knife->PlayCutScallionAnimation(cutDone);
}

void CutIngredientsStep::OnTapOnCuttingBoard() {
  if (_currentPhase == CuttingPork && !_pork->IsPlayingCutAnimation()) _pork->DoKnifeCutting(*_knife);
  if (_currentPhase == CuttingScallion) Chop(*_scallion);
  if (_currentPhase == CuttingOnion) Chop(*_onion);
}

void CutIngredientsStep::OnShrimpCut() {
  // Fetched before the count goes up: with the count at 0 this is shrimp 0, but one line later
  // CurrentShrimp would give shrimp 1.
  Shrimp& shrimp = CurrentShrimp();
  ++_shrimpCutCount;
  // Between shrimps the knife waits beside the board; it goes home only after the third is plated.
  Travel(*_knife, _cuttingBoard->KnifePlaceholder->Position(), 8);
  BeginPlating(PutShrimpToDish, shrimp, *_shrimpDish);
  shrimp.FinishCutting();
}

// ---- To the board, and back to the dish

void CutIngredientsStep::OnPorkDropped() {
  if (_currentPhase == None && IsOnBoard(*_pork)) {
    BeginCutting(CuttingPork, *_pork);
    _pork->OnDroppedToCuttingBoard(_cuttingBoard->Position());
  } else if (_currentPhase == PutPorkToDish && _pork->Touches(*_porkDish)) {
    _porkDish->SetEnabled(false);
    // The phase stays PutPorkToDish until the pork lands, so no other kind can be started while it
    // is on its way.
    _pork->OnDropBackToDish(_porkDish->Position(), {this, &CutIngredientsStep::OnKindPlated});
    _pork->PutOnDish.Raise();
  }
}

void CutIngredientsStep::OnShrimpDropped(Shrimp& shrimp) {
  // CuttingShrimp is accepted too, because the second and third shrimp come to the board in that
  // phase. One that is already cut cannot go back.
  if ((_currentPhase == None || _currentPhase == CuttingShrimp) && !shrimp.IsCutDone() && IsOnBoard(shrimp)) {
    BeginCutting(CuttingShrimp, shrimp);
    shrimp.SettleAt(_cuttingBoard->ShrimpPlaceholder->Position(), 0.3f);
  } else if (_currentPhase == PutShrimpToDish && shrimp.Touches(*_shrimpDish)) {
    _shrimpDish->SetEnabled(false);
    shrimp.SetInReach(false);
    // The count already includes this shrimp, so the first one, at count 1, takes place 0. The
    // negative growth undoes what it gained on the board.
    shrimp.SettleAt(_shrimpPositions.at(_shrimpCutCount - 1)->Position(), -0.3f);
    shrimp.PutOnDish.Raise();
    if (_shrimpCutCount >= 3) {
      _knife->BackToDefaultPos();
      return OnKindPlated();
    }
    // Back to CuttingShrimp and not to None, so that no other kind can be started before all three
    // shrimps are done.
    _cuttingBoard->BoxCollider->SetEnabled(true);
    CurrentShrimp().SetInReach(true);
    _currentPhase = CuttingShrimp;
  }
}

void CutIngredientsStep::OnScallionDropped() {
  if (_currentPhase == None && IsOnBoard(*_scallion)) {
    BeginCutting(CuttingScallion, *_scallion);
    _scallion->OnDroppedToCuttingBoard(_cuttingBoard->ScallionPlaceholder->Position());
  } else if (_currentPhase == PutScallionToDish && _scallion->Touches(*_scallionDish)) {
    // As with the pork, the kind counts as plated only on arrival.
    _scallion->OnDropBackToDish(_scallionDish->Position(), {this, &CutIngredientsStep::OnKindPlated});
    _scallion->PutOnDish.Raise();
  }
}

void CutIngredientsStep::OnOnionDropped() {
  if (_currentPhase == None && IsOnBoard(*_onion)) {
    BeginCutting(CuttingOnion, *_onion);
    _onion->SetInReach(false);
    _onion->SettleAt(_cuttingBoard->Position(), 0.3f);
  } else if (_currentPhase == PutOnionToDish && _onion->Touches(*_onionDish)) {
    _onionDish->SetEnabled(false);
    _onion->SetInReach(false);
    _onion->SettleAt(_onionDish->Position(), -0.3f);
    _onion->PutOnDish.Raise();
    // Called at once, so the next kind may be taken while the onion is still settling.
    OnKindPlated();
  }
}

void CutIngredientsStep::BeginCutting(Phase phase, CutIngredient& ingredient) {
  _currentPhase = phase;
  // The knife may still be on its way home from the kind before; then it comes into reach on
  // arrival.
  _knife->Offer();
  ingredient.PutOnBoard.Raise();
}

// Left on, the board's taps would cut the next kind without a knife.
void CutIngredientsStep::EndChopping(Phase phase, CutIngredient& ingredient, Collider& dish) {
  _knife->BackToDefaultPos();
  _cuttingBoard->HoldHandler->SetEnabled(false);
  BeginPlating(phase, ingredient, dish);
}

void CutIngredientsStep::BeginPlating(Phase phase, CutIngredient& ingredient, Collider& dish) {
  _currentPhase = phase;
  // Board and dish take turns: while a cut kind waits for its dish the board's collider is off,
  // and OnKindPlated turns it on again for the next one.
  _cuttingBoard->BoxCollider->SetEnabled(false);
  ingredient.SetInReach(true);
  dish.SetEnabled(true);
}

void CutIngredientsStep::OnKindPlated() {
  _cuttingBoard->BoxCollider->SetEnabled(true);
  // Must be None before the next pick, or MayBeTaken would refuse every other kind.
  _currentPhase = None;
  ShowWanted();
  CheckForComplete();
}

// The board asks for one of the kinds that are still whole.
void CutIngredientsStep::ShowWanted() {
  // The order must match that of _wanted, since the index found here is used there.
  const bool isDone[]{_pork->IsCutDone(), _onion->IsCutDone(), _scallion->IsCutDone(), _shrimpCutCount >= 3};
  // With pork and scallion done the list reads true, false, true, false, so next is 1, the onion.
  // With all done it is 4, past the end of four entries, and nothing is shown.
  auto next = std::ranges::find(isDone, false) - std::begin(isDone);
  if (next < std::ssize(_wanted)) _wanted[next]->SetActive(true);
}

}  // namespace Cooking::BanhXeo
