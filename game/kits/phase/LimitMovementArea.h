#pragma once
#include "engine/scene/Describe.h"

// The corners of a box: upper right and lower left.
class LimitObjectHolder : public Component {
 public:
  SceneObject& TfMax() const { return *_tfMax; }
  SceneObject& TfMin() const { return *_tfMin; }

 private:
  Ref<SceneObject> _tfMax;
  Ref<SceneObject> _tfMin;

  BOOST_DESCRIBE_CLASS(LimitObjectHolder, (Component), (), (), (_tfMax, _tfMin))
};

// Keeps its object inside a box: a tool stays on the edge while the finger goes on. In the template it stands
// behind the draggable.
class LimitMovementArea : public Component {
 public:
  void OnFrame() override;

 private:
  Ref<LimitObjectHolder> _limitObjectHolder;

  BOOST_DESCRIBE_CLASS(LimitMovementArea, (Component), (), (), (_limitObjectHolder))
};
