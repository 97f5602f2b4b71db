#pragma once
#include "engine/scene/Describe.h"

namespace Framework {

// Works out a camera size for the shape of the screen, once when it wakes, and tells it.
class AdaptiveResolution : public Component {
 public:
  // One class of shapes: those above `minAspect`, long side over short side.
  struct AdaptiveInfo {
    std::string name;
    float minAspect = 0;
    bool manualSetSize = false;  // takes the sizes below instead of the scaled base sizes
    float manualOrthoSize = 10;
    float manualPerspectiveSize = 60;

    BOOST_DESCRIBE_CLASS(AdaptiveInfo, (),
                         (name, minAspect, manualSetSize, manualOrthoSize, manualPerspectiveSize), (), ())
  };

  static inline Event<float, float> OnAdapt;  // orthographic and perspective size
  Event<float> OnAdaptOrthoSize;
  Event<float> OnAdaptPerspectiveSize;

  float CurAspect() const { return _curAspect; }
  float AspectScale() const { return _aspectScale; }
  float CurOrthoSize() const { return _curOrthoSize; }
  float CurPerspectiveSize() const { return _curPerspectiveSize; }

  void OnWake() override;

 private:
  void Adapt();

  float _baseAspect = 16.0f / 9;
  float _baseOrthoSize = 10;
  float _basePerspectiveSize = 60;
  bool _isInvert = false;
  std::vector<AdaptiveInfo> _adaptiveInfos = {{.name = "IphoneX", .minAspect = 2},
                                              {.name = "Iphone8", .minAspect = 1.7f},
                                              {.name = "Ipad", .minAspect = 1.3f}};

  float _curAspect = 0;
  float _aspectScale = 0;
  float _curOrthoSize = 0;
  float _curPerspectiveSize = 0;

  BOOST_DESCRIBE_CLASS(AdaptiveResolution, (Component), (OnAdaptOrthoSize, OnAdaptPerspectiveSize), (),
                       (_baseAspect, _baseOrthoSize, _basePerspectiveSize, _isInvert, _adaptiveInfos))
};

}  // namespace Framework
