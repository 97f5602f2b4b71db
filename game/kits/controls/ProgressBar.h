#pragma once
#include "game/kits/common/FillBar.h"

namespace LevelMatcha {

// A bar that is set, or fills by itself in game time.
class ProgressBar : public Component {
 public:
  // Shown, it starts empty.
  void SetActive(bool isActive) {
    _filling.Stop();
    _filling.Show(Object(), *_progressValue, isActive);
  }
  void SetProgress(float value) { _filling.Set(*_progressValue, value); }
  void LoadProgress(float duration, Callback<> onComplete = {}) {
    _filling.Load(*_progressValue, duration, std::move(onComplete));
  }
  void PauseProgress() { _filling.Pause(); }
  void ResumeProgress() { _filling.Resume(); }

 private:
  Ref<Picture> _progressValue = ".";
  FillBar _filling;

  BOOST_DESCRIBE_CLASS(ProgressBar, (Component),
                       (SetActive, SetProgress, LoadProgress, PauseProgress, ResumeProgress), (),
                       (_progressValue))
};

}  // namespace LevelMatcha
