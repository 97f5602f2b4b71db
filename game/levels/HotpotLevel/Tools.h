#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/IngredientActions.h"
#include "game/kits/phase/MiniStepBase.h"

namespace LevelHotpot {

enum class ToolInCup { Spoon, Chopstick };
BOOST_DESCRIBE_ENUM(ToolInCup, Spoon, Chopstick)

// The picture of one tool standing in the cup.
struct ToolInfor {
  LevelHotpot::ToolInCup ToolInCup = LevelHotpot::ToolInCup::Spoon;
  Ref<SceneObject> GoTool;
  BOOST_DESCRIBE_CLASS(ToolInfor, (), (ToolInCup, GoTool), (), ())
};

class Cup : public Component {
 public:
  Ref<SceneObject> GetTool(ToolInCup type) const;

 private:
  std::vector<ToolInfor> _toolInforList;

  BOOST_DESCRIBE_CLASS(Cup, (Component), (), (), (_toolInforList))
};

// The player brings a thing to its target, where it flies into place for good. Let go elsewhere, it goes
// back.
void Bring(MiniStepBase& step, DraggableObject& thing, Ref<SceneObject> place, Callback<> onPlaced);

// Once its bottle is in place, a handle over it tilts and pours it.
class PourStep : public MiniStepBase {
 protected:
  virtual void OnPouring(bool isPouring) = 0;
  void OfferHandle(Cooking::QoxCommon::DragIngredient& ingredient, SceneObject& place);
  // Whoever pours, stops.
  void TakeHandleAway();

  Ref<Cooking::QoxCommon::PourObject> _pourObject;

  BOOST_DESCRIBE_CLASS(PourStep, (MiniStepBase), (), (), (_pourObject))
};

}  // namespace LevelHotpot
