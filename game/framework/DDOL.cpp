#include "engine/scene/Describe.h"
#include "engine/scene/World.h"

// Keeps its object when the scene changes.
class DDOL : public Component {
 public:
  void OnWake() override { World::KeepAlive(Object()); }

  BOOST_DESCRIBE_CLASS(DDOL, (Component), (), (), ())
};
CONTENT_TYPE(DDOL);
