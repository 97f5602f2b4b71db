#include "engine/scene/Describe.h"
#include "engine/scene/World.h"
#include "game/framework/DelayedCallExtension.h"

namespace Framework {

// Calls what its template binds, some time after each time it is shown.
class AutoInvokeWithDelay : public Component {
 public:
  Event<> OnInvoke;

  void DestroySelf() { World::Destroy(Object()); }

  void OnEnabled() override {
    auto invoke = _useRealtime ? &InvokeDelayRealtime : &InvokeDelay;
    invoke(*this, _delay, [this] { OnInvoke.Raise(); });
  }

 private:
  float _delay = 0;
  bool _useRealtime = false;

  BOOST_DESCRIBE_CLASS(AutoInvokeWithDelay, (Component), (OnInvoke, DestroySelf), (), (_delay, _useRealtime))
};
CONTENT_TYPE(AutoInvokeWithDelay);

}  // namespace Framework
