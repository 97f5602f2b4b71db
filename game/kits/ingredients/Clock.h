#pragma once
#include "game/kits/common/FillBar.h"

namespace QoxCommon {}

namespace Cooking::QoxCommon {

// Levels of this namespace mean the phase kit's classes as well.
using namespace ::QoxCommon;

// A round clock that fills while something cooks, in game time.
class Clock : public Component {
 public:
  // Shown, it starts empty.
  void SetActive(bool isActive) { _fill.Show(Object(), *_circle, isActive); }
  void LoadProgress(float duration, Callback<> onComplete = {}) {
    _fill.Load(*_circle, duration, std::move(onComplete));
  }

 private:
  Ref<Picture> _circle = ".";
  FillBar _fill;

  BOOST_DESCRIBE_CLASS(Clock, (Component), (SetActive, LoadProgress), (), (_circle))
};

// The same as a straight bar, which can also show a share.
class Progress : public Component {
 public:
  void SetActive(bool isActive) { _fill.Show(Object(), *_bar, isActive); }
  void UpdateProgress(float progress) { _fill.Set(*_bar, progress); }
  void UpdateByTween(float duration) { _fill.Load(*_bar, duration); }

 private:
  Ref<Picture> _bar = ".";
  FillBar _fill;

  BOOST_DESCRIBE_CLASS(Progress, (Component), (SetActive, UpdateProgress, UpdateByTween), (), (_bar))
};

}  // namespace Cooking::QoxCommon
