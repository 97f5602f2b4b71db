/*
 * Makes running tweens out of described parts and steers them by id. Parts and handles are two
 * lists matched by index; `ForEach` brings the second to the size of the first, then hands out the
 * pairs. A handle is empty until `PlayById` fills it through `Make` and `Start`, and since `Make`
 * keeps completed tweens, later operations reach the same tween instead of a new one. Each
 * completion asks the handles whether it is time to raise `OnComplete`.
 */
#include "engine/motion/TweenPlayer.h"

#include "engine/motion/Motion.h"

CONTENT_TYPE(TweenPlayer);

namespace {

// Numbers left out count as 0, so a list that is too short for its kind is not read past its end.
float Number(const TweenPart& part, std::size_t i) { return i < part.to.size() ? part.to[i] : 0; }
Vec3 Place(const TweenPart& part) { return {Number(part, 0), Number(part, 1), Number(part, 2)}; }
Vec3 Factors(const TweenPart& part) {
  float one = Number(part, 0);
  return part.to.size() > 1 ? Place(part) : Vec3(one, one, one);
}

Tween Start(const TweenPart& part) {
  SceneObject& target = *part.target;
  float first = Number(part, 0);
  switch (part.kind) {
    case ETween::Move:
      return Move(target, Place(part), part.seconds);
    case ETween::MoveX:
      return MoveX(target, first, part.seconds);
    case ETween::MoveY:
      return MoveY(target, first, part.seconds);
    case ETween::Turn:
      return TurnTo(target, {0, 0, first}, part.seconds);
    case ETween::Scale:
      return Scale(target, Factors(part), part.seconds);
    case ETween::ScaleX:
      return ScaleX(target, first, part.seconds);
    case ETween::ScaleY:
      return ScaleY(target, first, part.seconds);
    case ETween::Jump:
      // {3, 1, 2} lands at x 3 and y 1, in one hop of height 2.
      return Jump(target, {first, Number(part, 1)}, Number(part, 2), 1, part.seconds);
    case ETween::Follow:
      return Follow(target, part.path, part.seconds, part.smooth, part.closed);
    case ETween::ShakePosition:
      return ShakePosition(target, part.seconds, Place(part));
    case ETween::ShakeAngle:
      return ShakeAngle(target, part.seconds, first);
    case ETween::PunchPosition:
      return PunchPosition(target, Place(part), part.seconds);
    case ETween::PunchAngle:
      return PunchAngle(target, first, part.seconds);
    case ETween::PunchScale:
      return PunchScale(target, Factors(part), part.seconds);
    case ETween::Fade:
      return Fade(*target.Get<Visual>(), first, part.seconds);
    case ETween::Tint:
      return Tint(*target.Get<Visual>(),
                  {first, Number(part, 1), Number(part, 2), part.to.size() > 3 ? part.to[3] : 1},
                  part.seconds);
    case ETween::Fill:
      return Fill(*target.Get<Picture>(), first, part.seconds);
    case ETween::Size:
      return Resize(*target.Get<Picture>(), {first, Number(part, 1)}, part.seconds);
  }
  return {};
}

}  // namespace

void TweenPlayer::OnWake() {
  if (_autoPlay) Play();
}

Tween TweenPlayer::Make(const TweenPart& part) {
  Tween tween = Start(part).Delay(part.delay).Loops(part.loops, part.loop).Keep();
  if (part.ease != EEase::Default) tween.Ease(part.ease);
  // Tweens run in world space unless told otherwise, parts in the parent's, so the flag is turned
  // round here.
  if (!part.world) tween.Local();
  if (part.by) tween.By();
  if (part.from) tween.From();
  if (part.realTime) tween.RealTime();
  return tween.OnComplete({this, [this] {
                             // With parts of 0.3 and 0.5 seconds played together, the first to
                             // complete finds the other still playing and stays silent; the second
                             // raises the event.
                             if (!IsPlaying()) OnComplete.Raise();
                           }});
}

template <class F>
void TweenPlayer::ForEach(const std::string& id, F act) {
  _running.resize(_tweens.size());
  for (std::size_t i = 0; i < _tweens.size(); ++i) {
    if (id.empty() || _tweens[i].id == id) act(_tweens[i], _running[i]);
  }
}

void TweenPlayer::PlayById(const std::string& id) {
  ForEach(id, [this](const TweenPart& part, Tween& tween) {
    if (tween.Exists()) {
      // An earlier `PlayBackwards` may have left it running towards its beginning.
      SetBackwards(tween, false);
      tween.Resume();
    } else {
      tween = Make(part);
    }
  });
}

void TweenPlayer::PlayBackwardsById(const std::string& id) {
  ForEach(id, [](const TweenPart&, Tween& tween) {
    SetBackwards(tween, true);
    tween.Resume();
  });
}

void TweenPlayer::RestartById(const std::string& id) {
  // Rewinding leaves a tween paused, so playing has to come second; it also makes anew those that
  // were killed.
  RewindById(id);
  PlayById(id);
}

void TweenPlayer::PauseById(const std::string& id) {
  ForEach(id, [](const TweenPart&, Tween& tween) { tween.Pause(); });
}
void TweenPlayer::RewindById(const std::string& id) {
  ForEach(id, [](const TweenPart&, Tween& tween) { tween.Rewind(); });
}
void TweenPlayer::KillById(const std::string& id) {
  ForEach(id, [](const TweenPart&, Tween& tween) { tween.Kill(); });
}

bool TweenPlayer::IsPlaying() const {
  return std::ranges::any_of(_running, [](Tween tween) { return tween.IsPlaying(); });
}

float TweenPlayer::Duration() const {
  float longest = 0;
  // Parts count as started together, so the longest decides: a delay of 0.5, 2 seconds and 3 loops
  // make 6.5. An endless part (-1) counts as one pass.
  for (const TweenPart& part : _tweens)
    longest = std::max(longest, part.delay + part.seconds * static_cast<float>(std::max(part.loops, 1)));
  return longest;
}
