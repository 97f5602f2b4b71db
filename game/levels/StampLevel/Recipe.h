#pragma once
#include "game/shell/level/GameLevel.h"

namespace StampLevel {

enum class EStampIngredient {
  White,
  Yellow,
  LightOrange,
  LightCoral,
  Red,
  LightPink,
  Black,
  DarkBlue,
  Purple,
  Teal,
  LightGreen,
  Gold
};
BOOST_DESCRIBE_ENUM(EStampIngredient, White, Yellow, LightOrange, LightCoral, Red, LightPink, Black, DarkBlue,
                    Purple, Teal, LightGreen, Gold)
enum class EStampMedalStyle { SnowFlakes, Crown, Star };
BOOST_DESCRIBE_ENUM(EStampMedalStyle, SnowFlakes, Crown, Star)
enum class EStampStep { AddIngredients, Cooking, Sealing };

struct StampMakerRecipeData {
  std::vector<EStampIngredient> Ingredients;  // in any order
  EStampMedalStyle Style = EStampMedalStyle::SnowFlakes;
  bool NeedScratchCard = false;  // it is gilded with the pen before it can be taken

  bool Has(EStampIngredient color) const {
    return std::ranges::find(Ingredients, color) != Ingredients.end();
  }

  BOOST_DESCRIBE_CLASS(StampMakerRecipeData, (), (Ingredients, Style, NeedScratchCard), (), ())
};

// No style may come twice: a seal is used up, and a slot of the tray is filled once.
struct StampMakerLevelConfigSO {
  std::vector<StampMakerRecipeData> LevelDatas;

  const StampMakerRecipeData& GetRecipeData(int levelIndex) const { return LevelDatas.at(levelIndex); }

  BOOST_DESCRIBE_CLASS(StampMakerLevelConfigSO, (), (LevelDatas), (), ())
};

class StampMakerLevelController;

// A part of the desk that reads the recipe, or hands the turn on.
class Station : public Component {
 public:
  void SetController(StampMakerLevelController& controller) { _controller = &controller; }

 protected:
  StampMakerLevelController* _controller = nullptr;  // the level's root, which ends with its stations

  BOOST_DESCRIBE_CLASS(Station, (Component), (), (), ())
};

}  // namespace StampLevel
