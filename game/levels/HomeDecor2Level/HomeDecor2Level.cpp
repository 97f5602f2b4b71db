#include "game/kits/decor/HomeDecorLevel.h"

namespace HomeDecor2Level {

// A glasshouse, with plants and a place for tea.
class HomeDecor2Level : public HomeDecorLevel {
  BOOST_DESCRIBE_CLASS(HomeDecor2Level, (HomeDecorLevel), (), (), ())
};
CONTENT_TYPE(HomeDecor2Level);

}  // namespace HomeDecor2Level
