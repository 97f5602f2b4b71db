#include "game/kits/ingredients/DishLevel.h"

namespace MakingCakeLevel {

// A carrot cake that becomes a little garden, in three phases. The template asks for the win.
class EasterMakingCakeLevel : public ::Cooking::QoxCommon::DishLevel {
  BOOST_DESCRIBE_CLASS(EasterMakingCakeLevel, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(EasterMakingCakeLevel);

}  // namespace MakingCakeLevel
