#pragma once
#include "game/kits/common/LiesOn.h"
#include "game/levels/PizzaLevel/PizzaLevel.h"

namespace PizzaLevel {

BOOST_DEFINE_ENUM_CLASS(EIngredientType, None, Sugar, Yeast, Flour)

// Counts the portions that are spooned into it, and shows a heap for each ingredient.
class Bowl : public Component {
 public:
  struct IngredientVisual {
    Ref<Picture> TargetVisual;
    EIngredientType Type = EIngredientType::None;
    std::vector<Image> Sprites;  // one for each portion that it wants
    BOOST_DESCRIBE_CLASS(IngredientVisual, (), (TargetVisual, Type, Sprites), (), ())
  };

  // For the template's hands and hints; it comes before the step's callback.
  Event<> OnFull;

  void AddIngredent(EIngredientType type);
  void UpdateIngredientVisual(EIngredientType type);
  bool IsFull() const;
  bool IsHitBowl(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }
  bool IsBelow(const SceneObject& vessel) const { return IsHeldOver(vessel, *_spriteRenderer); }
  void SetCallbackOnFull(Callback<> action) { _onCompleted = std::move(action); }

  void OnWake() override;

 private:
  const IngredientVisual* VisualOf(EIngredientType type) const;

  Ref<Picture> _spriteRenderer = ".";
  Callback<> _onCompleted;
  std::vector<IngredientVisual> _ingredientVisuals;
  std::map<EIngredientType, int> _ingredientCounts;

  BOOST_DESCRIBE_CLASS(Bowl, (Component), (OnFull), (), (_spriteRenderer, _ingredientVisuals))
};

}  // namespace PizzaLevel
