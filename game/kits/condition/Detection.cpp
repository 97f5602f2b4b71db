#include "game/kits/condition/Detection.h"

namespace Vessar {
CONTENT_TYPE(Detectable);
CONTENT_TYPE(Detector);
}  // namespace Vessar

namespace Tovari {

// Marks objects in templates.
class detectable : public Component {
  BOOST_DESCRIBE_CLASS(detectable, (Component), (), (), ())
};
CONTENT_TYPE(detectable);

}  // namespace Tovari
