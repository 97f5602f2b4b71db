#include "game/framework/MonoSingleton.h"

// Places in a scene that hold nothing of their own.
class FlashManager : public MonoSingleton<FlashManager> {
  BOOST_DESCRIBE_CLASS(FlashManager, (MonoSingleton<FlashManager>), (), (), ())
};
CONTENT_TYPE(FlashManager);

namespace Framework {

class Invoker : public MonoSingleton<Invoker> {
  BOOST_DESCRIBE_CLASS(Invoker, (MonoSingleton<Invoker>), (), (), ())
};
CONTENT_TYPE(Invoker);

class SelectionBase : public Component {
  BOOST_DESCRIBE_CLASS(SelectionBase, (Component), (), (), ())
};
CONTENT_TYPE(SelectionBase);

}  // namespace Framework
