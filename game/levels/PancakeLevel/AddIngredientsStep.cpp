/*
 * Leads the player through filling and whisking the bowl. Each ingredient's BowlFilled makes the
 * next one current, and the whisk's completion leaves the view. The list gives the order at first,
 * then shrinks to what has not been poured yet.
 */
#include "game/levels/PancakeLevel/Ingredients.h"
#include "game/levels/PancakeLevel/ViewStep.h"

namespace Cooking::BanhXeo {

// Six things go into the bowl in the order of the recipe, and are whisked. While one pours, the others can't
// be taken.
class AddIngredientsStep : public ViewStep {
 public:
  void StartStep() override {
    ShowView(10);
    _flourBag->SetCurrentIngredient(true);
  }

  void OnFirstFrame() override {
    _ingredients = {
        _flourBag, _turmericPowderSpoon, _coconutMilkBottle, _waterBottle, _seasoningPowder, _salt, _whisk};
    // Seven entries give turns 0 to 5, the last linking salt to the whisk. The handlers hold the
    // ingredients themselves, not indices, because the list shrinks as they pour.
    for (std::size_t turn = 0; turn + 1 < _ingredients.size(); ++turn) {
      Ref<BowlIngredient> one = _ingredients[turn], next = _ingredients[turn + 1];
      one->StartPouring.Add(this, [this, one] { OnStartPouring(one); });
      one->BowlFilled.Add(this, [this, next] { OnBowlFilled(*next); });
    }
    _whisk->WhiskingCompleted.Add(this, &AddIngredientsStep::OnWhiskComplete);
  }

 private:
  void OnStartPouring(const Ref<BowlIngredient>& ingredient) {
    // Taken out for good, so that SetDraggable(true) in OnBowlFilled doesn't make a used
    // ingredient draggable again.
    std::erase(_ingredients, ingredient);
    SetDraggable(false);
  }

  void OnBowlFilled(BowlIngredient& next) {
    SetDraggable(true);
    next.SetCurrentIngredient(true);
  }

  void OnWhiskComplete() { LeaveView(); }

  void SetDraggable(bool isDraggable) {
    for (const auto& ingredient : _ingredients) ingredient->Draggable->SetEnabled(isDraggable);
  }

  Ref<FlourBag> _flourBag;
  Ref<TurmericPowderSpoon> _turmericPowderSpoon;
  Ref<CoconutMilkBottle> _coconutMilkBottle;
  Ref<SeasoningPowder> _seasoningPowder;
  Ref<Salt> _salt;
  Ref<WaterBottle> _waterBottle;
  Ref<Whisk> _whisk;
  std::vector<Ref<BowlIngredient>> _ingredients;  // not used yet

  BOOST_DESCRIBE_CLASS(AddIngredientsStep, (ViewStep), (), (),
                       (_flourBag, _turmericPowderSpoon, _coconutMilkBottle, _seasoningPowder, _salt,
                        _waterBottle, _whisk))
};
CONTENT_TYPE(AddIngredientsStep);

}  // namespace Cooking::BanhXeo
