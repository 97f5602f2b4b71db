#pragma once
#include "engine/motion/Tween.h"

// What bars and clocks do with the picture that fills them.
class FillBar {
 public:
  // Shown, it starts empty. What waits for it to be full goes on waiting.
  void Show(SceneObject& bar, Picture& image, bool isShown) {
    bar.SetActive(isShown);
    if (isShown) image.SetFillAmount(0);
  }
  void Set(Picture& image, float share) {
    _filling.Kill();
    image.SetFillAmount(share);
  }
  // Evenly to the full, in game time.
  void Load(Picture& image, float seconds, Callback<> onComplete = {}) {
    _filling = Fill(image, 1, seconds).Ease(EEase::Linear).OnComplete(std::move(onComplete));
  }
  void Stop() const { _filling.Kill(); }
  void Pause() const { _filling.Pause(); }
  void Resume() const { _filling.Resume(); }

 private:
  Tween _filling;
};
