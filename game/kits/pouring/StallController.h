#pragma once
#include "game/framework/Sounds.h"
#include "game/kits/ingredients/DishLevel.h"

namespace Tovari::Pouring {

// The root of a level at a stall: it names the sounds that fall silent when it ends or is lost.
class StallController : public ::Cooking::QoxCommon::DishLevel {
 protected:
  static void StopSounds(std::initializer_list<ESound> sounds);

  BOOST_DESCRIBE_CLASS(StallController, (::Cooking::QoxCommon::DishLevel), (), (), ())
};

}  // namespace Tovari::Pouring
