#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/motion/ClipData.h"

// One run of a clip, to await: the task goes on in the update in which the clip ends. It ends with a clip
// that is stopped, or that another one takes the place of.
struct ClipRun {
  std::uint64_t id = 0;
  bool IsPlaying() const;
  void TellWhenOver(TaskWaiter waiter) const;
};

// Plays the clips that its template describes: one at a time, a new one takes the place of the old. It serves
// keyframe clips, state machines (a bool plays the clip of its name) and animated characters alike.
//
// Places and angles are added to where the object stands when the clip begins; a clip that is played again
// begins where it began before. The last pose stays. Every clip has the moment "end" at its length; it comes
// once, also after pause and resume. A missing clip logs an error and ends at the next update, so that nobody
// waits for ever. Clips stand still while their object is hidden or the game is paused.
class ClipPlayer : public Component {
 public:
  // In a loop where the clip says so.
  ClipRun Play(const std::string& clip);
  ClipRun PlayLooped(const std::string& clip);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;  // not while it is paused
  // The clip that plays, or played last.
  const std::string& Current() const { return _current; }
  float Time() const { return _time; }
  void SetTime(float seconds);  // calls nothing
  // Shows a clip's pose at a time and calls nothing.
  void Pose(const std::string& clip, float seconds);
  // Everything back to where it stood before the clips.
  void ResetPose();
  bool Has(const std::string& clip) const { return Find(clip) != nullptr; }
  float Length(const std::string& clip) const;  // 0 if there is none
  const std::vector<ClipData>& Clips() const { return _clips.clips; }

  float Speed() const { return _speed; }
  void SetSpeed(float speed) { _speed = speed; }
  // On, plays the clip of this name, in a loop unless the clip says otherwise; off, goes back to "idle", or
  // to the pose before.
  void SetBool(const std::string& name, bool value);
  bool GetBool(const std::string& name) const;
  // Plays the clip of this name once, then "idle", if there is one.
  void SetTrigger(const std::string& name);
  // Another look for a character, by name: its pictures are exchanged.
  void SetSkin(const std::string& skin);

  Event<std::string> OnBegin;   // the clip's name
  Event<std::string> OnMoment;  // the name of each moment, "end" included
  Event<std::string> OnEnd;     // the clip's name; at the end of each pass of a looped one

  void OnEnabled() override;
  void OnTeardown() override;

  // What the template says. It ends what plays; a figure also plays "idle" whenever it is shown.
  void SetClips(ClipSet clips, bool isFigure);
  // Clips and skins that it falls back on: the acts of a character.
  void SetStock(ClipSet stock) { _stock = std::move(stock); }
  void AddWaiter(TaskWaiter waiter) { _waiters.push_back(waiter); }

 private:
  friend class ClipKeeper;

  // Where the clips have put something, and where it would stand without them.
  struct Offset {
    Vec3 center;
    Vec3 shown;
    bool isKnown = false;
  };
  struct Part {
    Ref<SceneObject> object;
    Offset place;
    Offset angles;
  };

  const ClipData* Find(const std::string& clip) const;
  ClipRun Begin(const std::string& clip, std::optional<bool> loops);
  void BreakOff();
  void ReleaseActors() const;
  void Advance(float seconds);
  // False if a listener has changed what plays.
  bool TellMoments(const ClipData& clip, float until);
  bool EndPass(float length);
  void Show(const ClipData& clip, float seconds);
  void FindCenters(const ClipData& clip);
  void FindCenter(Offset& offset, Vec3 present, bool isAgain) const;
  Part& PartOf(SceneObject& object);

  ClipSet _clips;
  ClipSet _stock;
  std::vector<ClipSet> _replaced;  // one of them may just be telling a moment
  std::string _playsWhenShown;
  float _speed = 1;

  std::string _current;
  std::string _then;  // plays when the present one is over
  std::uint64_t _run = 0;
  float _time = 0;
  float _told = 0;  // up to when moments have been told
  bool _loops = false;
  bool _playing = false;
  bool _paused = false;
  bool _begins = false;
  bool _reachedEnd = false;
  std::vector<std::string> _switchedOn;
  std::vector<Part> _parts;
  std::vector<TaskWaiter> _waiters;

  BOOST_DESCRIBE_CLASS(ClipPlayer, (Component),
                       (Play, PlayLooped, Stop, Pause, Resume, ResetPose, SetBool, SetTrigger, SetSkin,
                        SetSpeed, OnBegin, OnMoment, OnEnd),
                       (), (_clips, _stock, _playsWhenShown, _speed))
};
