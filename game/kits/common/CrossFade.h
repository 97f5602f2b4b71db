#pragma once
#include "engine/motion/Tween.h"

// Raw becomes cooked: one list of pictures fades out while the other fades in. It is one tween, which can be
// paused, awaited or be part of a sequence, and takes its time also where the lists are empty.
template <class Out, class In>
Sequence CrossFade(Living& owner, const std::vector<Ref<Out>>& out, const std::vector<Ref<In>>& in,
                   float seconds, EEase ease = EEase::Default) {
  Sequence fades(owner);
  fades.Wait(seconds);
  for (const Ref<Out>& visual : out) fades.At(0, Fade(*visual, 0, seconds).Ease(ease));
  for (const Ref<In>& visual : in) fades.At(0, Fade(*visual, 1, seconds).Ease(ease));
  return fades;
}

inline Sequence CrossFade(Living& owner, Visual& out, Visual& in, float seconds,
                          EEase ease = EEase::Default) {
  return CrossFade(owner, std::vector<Ref<Visual>>{out}, std::vector<Ref<Visual>>{in}, seconds, ease);
}
