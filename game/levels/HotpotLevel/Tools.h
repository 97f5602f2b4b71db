#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/BringSteps.h"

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

// A press on it takes its tool.
class BowlOfMeat : public Component {
 public:
  void OnPointerDown() override { _tool->OnPointerDown(); }
  void OnPointerUp() override { _tool->OnPointerUp(); }

 private:
  Ref<DragAndDropByInterface> _tool;

  BOOST_DESCRIBE_CLASS(BowlOfMeat, (Component), (), (), (_tool))
};

}  // namespace LevelHotpot
