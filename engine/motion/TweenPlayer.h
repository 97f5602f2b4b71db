#pragma once
#include "engine/motion/Tween.h"

enum class ETween {
  Move,
  MoveX,
  MoveY,
  Turn,  // to the angle as it is written
  Scale,
  ScaleX,
  ScaleY,
  Jump,    // to a place, then the height
  Follow,  // along `path`
  ShakePosition,
  ShakeAngle,
  PunchPosition,
  PunchAngle,
  PunchScale,
  Fade,
  Tint,
  Fill,
  Size,
};
BOOST_DESCRIBE_ENUM(ETween, Move, MoveX, MoveY, Turn, Scale, ScaleX, ScaleY, Jump, Follow, ShakePosition,
                    ShakeAngle, PunchPosition, PunchAngle, PunchScale, Fade, Tint, Fill, Size)

// Tweens that a template describes. They rest until code or a call plays them, or with `_autoPlay` until
// their object is shown for the first time:
//
//   "TweenPlayer": {
//     "_tweens": [{"kind": "Scale", "to": 1.2, "seconds": 0.3, "loops": 4, "loop": "BackAndForth"}],
//     "OnComplete": "Step.OnStirred()"}
struct TweenPart {
  ETween kind = ETween::Move;
  std::vector<float> to;  // as many numbers as the kind needs; one scale is enough for all axes
  std::vector<Vec3> path;
  bool smooth = true;   // a curve through the points of the path, not straight lines
  bool closed = false;  // back to where it began
  Ref<SceneObject> target = ".";
  float seconds = 1;
  float delay = 0;
  EEase ease = EEase::Default;
  int loops = 1;  // -1 goes on for ever
  ELoop loop = ELoop::Restart;
  bool by = false;     // adds to where it begins
  bool from = false;   // comes from there
  bool world = false;  // places and angles of the world, not of the parent
  bool realTime = false;
  std::string id;

  BOOST_DESCRIBE_CLASS(TweenPart, (),
                       (kind, to, path, smooth, closed, target, seconds, delay, ease, loops, loop, by, from,
                        world, realTime, id),
                       (), ())
};

// Every operation is about all of its tweens, or with `ById` about those of one id.
class TweenPlayer : public Component {
 public:
  void Play() { PlayById(""); }  // goes on after a pause, and does nothing once all have completed
  // From where they are back to their beginning, where `Play` finds them. That is no `OnComplete`.
  void PlayBackwards() { PlayBackwardsById(""); }
  void Pause() { PauseById(""); }
  void Resume() { PlayById(""); }
  void Restart() { RestartById(""); }
  void Rewind() { RewindById(""); }  // back to the beginning, and paused
  void Kill() { KillById(""); }      // stops where it is
  void PlayById(const std::string& id);
  void PlayBackwardsById(const std::string& id);
  void PauseById(const std::string& id);
  void RestartById(const std::string& id);
  void RewindById(const std::string& id);
  void KillById(const std::string& id);
  bool IsPlaying() const;
  // Of the longest one, with its delay and all its passes but endless ones.
  float Duration() const;

  Event<> OnComplete;  // when the last one that was playing is done

  void OnWake() override;

 private:
  template <class F>
  void ForEach(const std::string& id, F act);
  Tween Make(const TweenPart& part);

  std::vector<TweenPart> _tweens;
  bool _autoPlay = false;
  std::vector<Tween> _running;  // one for each, once it has played

  BOOST_DESCRIBE_CLASS(TweenPlayer, (Component),
                       (Play, PlayBackwards, PlayBackwardsById, Pause, Resume, Restart, Rewind, Kill,
                        PlayById, PauseById, RestartById, RewindById, KillById, OnComplete),
                       (), (_tweens, _autoPlay))
};
