#pragma once
#include "engine/motion/Tween.h"

// What one tween changes. The tween says when, the motion says what.
class Motion {
 public:
  // `kind` tells motions of one property apart from others; null for those that only their handle can end.
  Motion(Living& target, const void* kind) : target(target), kind(kind) {}
  virtual ~Motion() = default;

  // Reads where it starts; runs after the delay.
  virtual void Begin() {}
  // Shows the state at a share of a pass. `passes` is how many ways it has already gone on (incremental).
  virtual void Show(float share, int passes) = 0;
  // Goes to the share at which another pass begins, in silence.
  virtual void StartPass(float /*share*/, ELoop) {}
  // `From()`: takes the present state as its end and jumps to the start; and back again.
  virtual void JumpToStart() {}
  virtual void JumpBack() {}
  // Units or degrees from start to end, once it has begun.
  virtual float Way() const { return 0; }
  // Forgets where it started.
  virtual void Reset() {}
  virtual void OnEnded() {}

  Ref<Living> target;
  const void* kind;
  bool local = false;
  bool by = false;
  bool from = false;
};

Tween StartMotion(std::unique_ptr<Motion> motion, float seconds, EEase usualEase = EEase::Default);

// Turns a tween round, a kept one also after its end. Back at its beginning it pauses and faces forwards
// again.
void SetBackwards(Tween tween, bool isBackwards);
