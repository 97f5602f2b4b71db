#pragma once
#include "engine/draw/Picture.h"

namespace Forms {

// What a template says under "tool".
struct ToolFacts {
  // The width for which `Tip` and the parts are laid out, for a camera of 10. They grow with the width that a
  // level gives; without one the tool fits the level's camera.
  float drawn = 0;
  // Its other pictures and effects. They keep to its own picture's order and alpha, which is all that most
  // draggables lift and fade.
  std::vector<Ref<SceneObject>> parts;
  bool atTip = false;  // its place is that of its tip, for steps that work with the tool's own place

  BOOST_DESCRIBE_CLASS(ToolFacts, (), (drawn, parts, atTip), (), ())
};

// A thing for the hand. It has no say in how it is dragged: any kit's draggable may stand beside it.
class Tool : public Component {
 public:
  void OnFrame() override;
  static void Make(SceneObject& object, const Json& node, ContentReader& reader);

 private:
  void Resize(float factor);
  void MoveTipToOrigin(const SceneObject& tip);

  ToolFacts _facts;
  float _alpha = 1;  // as last given to the parts

  BOOST_DESCRIBE_CLASS(Tool, (Component), (), (), (_facts))
};

// Its child of this name, where it has one.
Ref<SceneObject> TipOf(const SceneObject& tool);

}  // namespace Forms
