#pragma once
#include "engine/scene/Describe.h"

// The cat's paws knead: right and left press in turn. It finds the poses of `props/cast/kneading` by itself.
class CatHandMix : public Component {
 public:
  void SqueezeHand();

 private:
  Ref<SceneObject> _goHandNormal = "PawsResting";
  Ref<SceneObject> _goHandHoldLeft = "PawsPressLeft";
  Ref<SceneObject> _goHandHoldRight = "PawsPressRight";
  bool _isSqueezeLeft = false;

  BOOST_DESCRIBE_CLASS(CatHandMix, (Component), (SqueezeHand), (),
                       (_goHandNormal, _goHandHoldLeft, _goHandHoldRight, _isSqueezeLeft))
};
