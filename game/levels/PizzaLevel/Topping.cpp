/*
 * Carries the pizza from bare dough to complete. Two spoons must be dipped before they can spread;
 * when the spreading is finished each hides itself and sets the next step, tomato leading to
 * cheese and cheese to toppings. Loose pieces dropped on the dough vanish, and the pizza switches
 * on its own picture in their place. Once sausage and basil have both reached their maximum, the
 * pizza calls the callback it got through SetData, so that call has to come before the others.
 */
#include "game/levels/PizzaLevel/Pizza.h"

// Sauce, cheese, sausage and basil.
namespace PizzaLevel {

CONTENT_TYPE(Pizza);

void Pizza::SetData(Core::StepController& stepController, Callback<> onPizzaCompleted) {
  _stepController = stepController;
  _onPizzaCompleted = std::move(onPizzaCompleted);
}

// The step is set here, so the piece that was dropped does not need to know what follows.
void Pizza::ToggleDough(bool value) {
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Place);
  _dough->Object().SetActive(value);
  SetStep(*_stepController, EStepName::RollingPin);
}

void Pizza::ToggleCheeseTopping(bool value) {
  _cheese->Object().SetActive(value);
  // Hiding the cheese is silent and leaves the step as it is.
  if (!value) return;
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Place);
  SetStep(*_stepController, EStepName::ApplyTopping);
}

// The count belongs to the caller and is the index of the next hidden piece. With three pieces and
// a count of 1, pieces[1] appears and the count becomes 2.
void Pizza::AddTopping(const std::vector<Ref<Picture>>& pieces, int& count) {
  // At a count of 3 out of 3 this returns before the check below, so a surplus piece cannot report
  // the pizza complete a second time.
  if (IsIndexOutOfList(pieces, count)) return;
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Place);
  pieces[count++]->Object().SetActive(true);
  if (IsMaxBasil() && IsMaxSausage()) _onPizzaCompleted();
}

// The ways out of this step and the next two lie elsewhere in this code: in the spoons'
// WhenSpreadGoTo, in ToggleCheeseTopping and in the completion callback.
PLAIN_STEP(StepApplyTomato, EStepName::ApplyTomato);

PLAIN_STEP(StepApplyCheese, EStepName::ApplyCheese);

PLAIN_STEP(StepApplyTopping, EStepName::ApplyTopping);

class IngredientBowl : public Component {
 public:
  bool IsWithinBounds(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }
  void ToggleSpriteRenderer(bool isShown) { _spriteRenderer->Object().SetActive(isShown); }

 private:
  Ref<Picture> _spriteRenderer;  // what is in it

  BOOST_DESCRIBE_CLASS(IngredientBowl, (Component), (), (), (_spriteRenderer))
};
CONTENT_TYPE(IngredientBowl);

// Spreads nothing until it has been dipped into its bowl; one load is enough for the whole pizza.
class IngredientSpoon : public DraggableScratchItem {
 public:
  void OnWake() override {
    DraggableScratchItem::OnWake();
    // Kept from the resting pose, because the spoon is turned straight in the hand and OnDrop
    // needs the old angle.
    _baseRotation = _spriteRenderer->Object().Angles();
  }
  void OnStartDrag() override {
    DraggableScratchItem::OnStartDrag();
    // Off on the first drag, so that a dry spoon leaves the card alone. After a dip the flag stays
    // set, and later drags can spread at once.
    ToggleScratchCardInput(_hasIngredient);
    _spriteRenderer->Object().SetAngles({});
  }
  void OnDrag(Vec3 point) override {
    DraggableScratchItem::OnDrag(point);
    // The bowl is tested at the finger's point plus the drag offset. Once loaded, the spoon skips
    // all that follows, so the bowl is emptied and the sound played a single time.
    if (_hasIngredient || !_ingredientBowl->IsWithinBounds(point + _dragOffset)) return;
    _hasIngredient = true;
    _ingredientOnSpoon->SetAlpha(1);
    _ingredientBowl->ToggleSpriteRenderer(false);
    ToggleScratchCardInput(true);
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pizza_flip_a_meat);
  }
  void OnDrop() override {
    DraggableScratchItem::OnDrop();
    _spriteRenderer->Object().SetAngle(_baseRotation.z);
  }

 protected:
  // Meant for OnWake of the derived spoons, which differ in the step they name. The step is
  // captured by value because the callback runs long after this call has returned.
  void WhenSpreadGoTo(EStepName step) {
    OnDragCompleted({this, [this, step] {
                       Object().SetActive(false);
                       SetStep(*_stepController, step);
                     }});
  }

  Ref<Picture> _ingredientOnSpoon;

 private:
  Ref<Core::StepController> _stepController = "/";
  Ref<IngredientBowl> _ingredientBowl;
  Vec3 _baseRotation;
  bool _hasIngredient = false;

  BOOST_DESCRIBE_CLASS(IngredientSpoon, (DraggableScratchItem), (), (_ingredientOnSpoon),
                       (_stepController, _ingredientBowl, _hasIngredient))
};
CONTENT_TYPE(IngredientSpoon);

// Its load fades as the sauce comes onto the dough.
class TomatoSpoon : public IngredientSpoon {
 public:
  void OnWake() override {
    IngredientSpoon::OnWake();
    WhenSpreadGoTo(EStepName::ApplyCheese);
  }
  void OnStartDrag() override {
    IngredientSpoon::OnStartDrag();
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick);
    SetOrders(pickupSortingOrder);
  }
  void OnDrop() override {
    IngredientSpoon::OnDrop();
    SetOrders(dropSortingOrder);
  }
  void OnScratchProgress(float progress) override {
    // Stores the new progress and compares it with the old, so a report without change makes no
    // sound and leaves the load alone.
    if (std::exchange(_progress, progress) == progress) return;
    PlayScratchSound(ESound::SFX_Wiping_Update);
    BlurIngredientOnSpoon(progress);
  }
  void BlurIngredientOnSpoon(float progress) { _ingredientOnSpoon->SetAlpha(progress); }

 private:
  void SetOrders(int order) {
    _spriteRenderer->SetOrder(order);
    // One above the spoon, so the load is drawn over it both in the hand and at rest.
    _ingredientOnSpoon->SetOrder(order + 1);
  }

  BOOST_DESCRIBE_CLASS(TomatoSpoon, (IngredientSpoon), (), (), ())
};
CONTENT_TYPE(TomatoSpoon);

class CheeseSpoon : public IngredientSpoon {
 public:
  void OnWake() override {
    IngredientSpoon::OnWake();
    // Leads to the same step that Pizza::ToggleCheeseTopping sets, so cheese spread by spoon and
    // cheese dropped as a piece go on alike.
    WhenSpreadGoTo(EStepName::ApplyTopping);
  }
  void OnStartDrag() override {
    IngredientSpoon::OnStartDrag();
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick);
  }
  void OnScratchProgress(float progress) override {
    if (std::exchange(_progress, progress) != progress) PlayScratchSound(ESound::SFX_Wiping);
  }

  BOOST_DESCRIBE_CLASS(CheeseSpoon, (IngredientSpoon), (), (), ())
};
CONTENT_TYPE(CheeseSpoon);

// Dropped on the dough it is gone, and the pizza shows it instead.
class Topping : public DraggableCookingItem {
 public:
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick_Fruit);
  }
  void OnDrop() override {
    // A miss is left to the base class and does not touch the pizza, so the piece stays in play.
    if (!IsWithinBounds(_pizza->Dough())) return DraggableCookingItem::OnDrop();
    AddTo(*_pizza);
    Object().SetActive(false);
  }

 private:
  // The one thing a kind of topping has to supply. It is called after the bounds check and before
  // the piece is hidden, and for the last sausage or basil it also sets off the pizza's
  // completion.
  virtual void AddTo(Pizza& pizza) = 0;

  Ref<Pizza> _pizza;

  BOOST_DESCRIBE_CLASS(Topping, (DraggableCookingItem), (), (), (_pizza))
};
CONTENT_TYPE(Topping);

class Cheese : public Topping {
  void AddTo(Pizza& pizza) override { pizza.ToggleCheeseTopping(true); }
  BOOST_DESCRIBE_CLASS(Cheese, (Topping), (), (), ())
};
CONTENT_TYPE(Cheese);

class Sausage : public Topping {
  void AddTo(Pizza& pizza) override { pizza.AddSausageTopping(); }
  BOOST_DESCRIBE_CLASS(Sausage, (Topping), (), (), ())
};
CONTENT_TYPE(Sausage);

class Basil : public Topping {
  void AddTo(Pizza& pizza) override { pizza.AddBasilTopping(); }
  BOOST_DESCRIBE_CLASS(Basil, (Topping), (), (), ())
};
CONTENT_TYPE(Basil);

}  // namespace PizzaLevel
