/*
 * Finds the class of shapes that the screen falls in, derives both camera sizes from it and raises
 * them as events.
 */
#include "game/framework/AdaptiveResolution.h"

#include "game/framework/DeviceInfo.h"

namespace Framework {

void AdaptiveResolution::OnWake() {
  // Highest limit first, so the search stops at the closest one: 2.1 is above 2, 1.7 and 1.3, and
  // takes 2.
  std::ranges::stable_sort(_adaptiveInfos, std::greater(), &AdaptiveInfo::minAspect);
  Adapt();
}

void AdaptiveResolution::Adapt() {
  float aspect = DeviceInfo::LongToShort();
  if (aspect == _curAspect) return;
  _curAspect = aspect;
  _aspectScale = _isInvert ? _baseAspect / aspect : aspect / _baseAspect;
  auto info = std::ranges::find_if(_adaptiveInfos, [&](const auto& one) { return aspect > one.minAspect; });
  // A shape above none of the limits raises nothing and leaves both sizes as they were.
  if (info == _adaptiveInfos.end()) return;
  _curOrthoSize = info->manualSetSize ? info->manualOrthoSize : _baseOrthoSize * _aspectScale;
  _curPerspectiveSize =
      info->manualSetSize ? info->manualPerspectiveSize : _basePerspectiveSize * _aspectScale;
  OnAdapt.Raise(_curOrthoSize, _curPerspectiveSize);
  OnAdaptOrthoSize.Raise(_curOrthoSize);
  OnAdaptPerspectiveSize.Raise(_curPerspectiveSize);
}

CONTENT_TYPE(AdaptiveResolution);

}  // namespace Framework
