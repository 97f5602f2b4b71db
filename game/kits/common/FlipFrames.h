#pragma once
#include "engine/motion/Tween.h"

// Frame by frame, all of them within `seconds`. The time says which one is due, so that nothing drifts and
// several flips of one length end together. The first shows at once and the last stays. Each is a tween: it
// can be paused and awaited, goes round with `Loops`, and takes its time also where there are no frames.
inline Tween FlipFrames(Living& owner, std::size_t count, float seconds,
                        std::function<void(std::size_t)> show) {
  if (count > 0) show(0);
  auto showDue = [count, show, shown = std::size_t{0}](float frame) mutable {
    std::size_t due = std::min(static_cast<std::size_t>(frame), count - 1);
    if (count > 0 && std::exchange(shown, due) != due) show(due);
  };
  return Animate(owner, 0, static_cast<float>(count), seconds, showDue).Ease(EEase::Linear);
}

// One picture takes the images in turn.
inline Tween FlipFrames(Picture& picture, const std::vector<Image>& frames, float seconds) {
  return FlipFrames(picture, frames.size(), seconds,
                    [&picture, frames](std::size_t i) { picture.SetImage(frames[i]); });
}

// Of these objects, or these components' objects, only one is shown; without an index, none.
template <class T>
void ShowFrame(const std::vector<Ref<T>>& frames, std::optional<std::size_t> index) {
  for (std::size_t i = 0; i < frames.size(); ++i) static_cast<SceneObject&>(*frames[i]).SetActive(i == index);
}

// Each is shown alone in its turn.
template <class T>
Tween FlipFrames(Living& owner, const std::vector<Ref<T>>& frames, float seconds) {
  return FlipFrames(owner, frames.size(), seconds, [frames](std::size_t i) { ShowFrame(frames, i); });
}
