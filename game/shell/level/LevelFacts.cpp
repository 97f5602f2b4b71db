#include "engine/scene/Content.h"
#include "game/shell/level/CameraController.h"

namespace {

// What the level table reads of a level before it is played.
const Content::Keys facts({"icon", "hearts"}, nullptr);

}  // namespace

// Looks at the level as it was laid out for an upright 9:16 screen: other screens show more, never less.
class LevelView : public Component {
 public:
  void SetSize(float size) { _size = size; }
  void OnWake() override { CameraController::Instance().SetSizeHasClamp(_size, true); }

 private:
  float _size = 10;

  BOOST_DESCRIBE_CLASS(LevelView, (Component), (), (), (_size))
};
CONTENT_TYPE(LevelView);

namespace {

void MakeView(SceneObject& object, const Json& node, ContentReader& reader) {
  float size = 0;
  if (ReadKey(size, node, "camera", reader)) object.GetOrAdd<LevelView>().SetSize(size);
}

// Half the height that the level is laid out for, in world units.
const Content::Keys camera({"camera"}, &MakeView);

}  // namespace
