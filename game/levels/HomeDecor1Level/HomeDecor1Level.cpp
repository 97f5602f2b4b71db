#include "game/kits/decor/HomeDecorLevel.h"

namespace HomeDecor1Level {

// A bedroom under the roof, on a winter's night.
class HomeDecor1Level : public HomeDecorLevel {
  BOOST_DESCRIBE_CLASS(HomeDecor1Level, (HomeDecorLevel), (), (), ())
};
CONTENT_TYPE(HomeDecor1Level);

}  // namespace HomeDecor1Level
