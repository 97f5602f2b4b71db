#include "engine/scene/Content.h"

#include <nlohmann/json.hpp>
namespace {

// The calls that a template lists under "shown" and "hidden".
class VisibilityCalls : public Component {
 public:
  void OnEnabled() override { _onShown.Raise(); }
  void OnDisabled() override {
    // An object that ends takes others with it: there is nobody left to call.
    if (!Object().IsEnding()) _onHidden.Raise();
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    auto& calls = object.Add<VisibilityCalls>();
    reader.Later([&calls, &node, &reader] {
      ReadKey(calls._onShown, node, "shown", reader);
      ReadKey(calls._onHidden, node, "hidden", reader);
    });
  }

 private:
  Event<> _onShown;
  Event<> _onHidden;

  BOOST_DESCRIBE_CLASS(VisibilityCalls, (Component), (), (), (_onShown, _onHidden))
};
CONTENT_TYPE(VisibilityCalls);

const Content::Keys keys({"shown", "hidden"}, &VisibilityCalls::Make);

}  // namespace
