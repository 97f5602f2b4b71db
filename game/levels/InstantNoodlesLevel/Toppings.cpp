/*
 * Cuts the toppings on a board and then serves them into the soup. On the board, taps become knife
 * strokes; when the last is done the knife leaves and raises OnCutDone, and the board step brings
 * its knife tool back. Serving is driven by a count of finished toppings, which first changes the
 * dishes and finally starts the presentation that ends the step.
 */
#include "game/kits/board/CuttingBoard.h"
#include "game/kits/common/KnifeStroke.h"
#include "game/levels/InstantNoodlesLevel/Noodles.h"

namespace Noodles {

// This type and the two below take all their behaviour from their kit bases and add only a type of
// their own.
class TomatoItem : public BoardIngredient {
  BOOST_DESCRIBE_CLASS(TomatoItem, (BoardIngredient), (), (), ())
};
CONTENT_TYPE(TomatoItem);

class SaladItem : public BoardIngredient {
  BOOST_DESCRIBE_CLASS(SaladItem, (BoardIngredient), (), (), ())
};
CONTENT_TYPE(SaladItem);

class KnifeTool : public BoardKnife {
  BOOST_DESCRIBE_CLASS(KnifeTool, (BoardKnife), (), (), ())
};
CONTENT_TYPE(KnifeTool);

// Cuts a slice for each tap, and leaves after the last.
class KnifeInBoard : public Component, public KnifeStroke {
 public:
  Event<> OnCutDone;

  void OnColliderDown() override { Stroke(*this, EKnifeRest::Up, {this, &KnifeInBoard::OnDoneCut}); }

 private:
  // The slices are hidden as the ingredient that can be served grows to full size in their place.
  void OnDoneCut() {
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    Scale(*_ingredientInterac, 1, 0.2f);
    for (const auto& slice : _listIngredientCut) slice->SetActive(false);
    // The delay matches the 0.2 seconds of growth, so the knife leaves when the ingredient has its
    // full size.
    AfterReal(0.2f, [this] { Run(OnResetPosition()); });
  }

  Task OnResetPosition() {
    // Not awaited: it takes the same half second as the move below, whose await covers both.
    Turn(*this, 90, 0.5f);
    co_await Move(*this, _posMoveInit->Position(), 0.5f);
    _ingredient->SetActive(false);
    Object().SetActive(false);
    // Raised after this knife is hidden, so it is gone before the listener shows the knife tool.
    OnCutDone.Raise();
    Log::Info("Done");
  }

  Ref<SceneObject> _ingredient;
  Ref<IngredientInterac> _ingredientInterac;
  Ref<SceneObject> _posMoveInit;

  BOOST_DESCRIBE_CLASS(KnifeInBoard, (Component, KnifeStroke), (), (),
                       (_ingredient, _ingredientInterac, _posMoveInit))
};
CONTENT_TYPE(KnifeInBoard);

// Four toppings are cut.
class Step4Noodles : public CuttingBoardStep {
 public:
  void StartStep() override {
    TryNextHint();
    CuttingBoardStep::StartStep();
    _bgStep4->SetActive(true);
    _step3->SetActive(false);
    for (const auto& knife : _listKnifeInBoard) knife->OnCutDone.Add(this, &Step4Noodles::OnCutDone);
  }

 protected:
  int IngredientCount() const override { return 4; }

 private:
  // Shared by the knives in the list: whichever has finished, the same tool comes back.
  void OnCutDone() { _knifeTool->Object().SetActive(true); }

  std::vector<Ref<KnifeInBoard>> _listKnifeInBoard;
  Ref<SceneObject> _step3;
  Ref<SceneObject> _bgStep4;

  BOOST_DESCRIBE_CLASS(Step4Noodles, (CuttingBoardStep), (), (), (_listKnifeInBoard, _step3, _bgStep4))
};
CONTENT_TYPE(Step4Noodles);

// Six toppings go into the soup: four from the plate, and two from the bowl that takes its place.
class StepInteracable : public Step {
 public:
  // The last topping lies in the soup, which is presented now.
  Event<> OnAllServed;

  void StartStep() override {
    Step::StartStep();
    TryNextHint();
    Object().SetActive(true);
    for (const auto& topping : _listIngredient) topping->OnComplete.Add(this, &StepInteracable::OnComplete);
  }

 private:
  // Comparing for equality lets each stage start once: the fourth topping changes the dishes, the
  // sixth starts the presentation half a second later. The toppings must bring six completions
  // between them, or the step does not reach its end.
  void OnComplete() {
    ++_countDone;
    if (_countDone == 4) Run(ChangeDishes());
    if (_countDone == 6) AfterReal(0.5f, [this] { Run(Present()); });
  }

  // The plate has left before the bowl moves in, and the chopsticks appear only when the bowl is
  // in place.
  Task ChangeDishes() {
    co_await MoveX(*_tfPlate, -10, 1).Local();
    co_await MoveX(*_tfBowl, -1, 0.5f).Local();
    _objChopStick->SetActive(true);
  }

  Task Present() {
    // Raised before the first await, so listeners can act while the soup has not yet begun to
    // move.
    OnAllServed.Raise();
    _fxSmoke->Play();
    co_await MoveY(*this, 2.5f, 1).Local().Ease(EEase::InBack);
    // The coroutine is over here, but the step is not: EndStep waits in Shine for the zoom to
    // finish.
    CameraController::Instance().SetSizeWithTween(7, 1, 0.3f, {this, &StepInteracable::Shine});
  }

  void Shine() {
    _fxBlink->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    Log::Info("Done");
    EndStep();
  }

  std::vector<Ref<IngredientInterac>> _listIngredient;
  Ref<SceneObject> _tfPlate;
  Ref<SceneObject> _tfBowl;
  Ref<SceneObject> _objChopStick;
  Ref<Effect> _fxBlink;
  Ref<Effect> _fxSmoke;
  int _countDone = 0;

  BOOST_DESCRIBE_CLASS(StepInteracable, (Step), (OnAllServed), (),
                       (_listIngredient, _tfPlate, _tfBowl, _objChopStick, _fxBlink, _fxSmoke))
};
CONTENT_TYPE(StepInteracable);

}  // namespace Noodles
