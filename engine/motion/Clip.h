#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Describe.h"

struct ClipData;

// One run of a clip, to await: the task goes on in the update in which the clip ends.
struct ClipRun {
  std::uint64_t id = 0;
  bool IsPlaying() const;
  void TellWhenOver(TaskWaiter waiter) const;
};

// Plays the clips that its template describes: one at a time, a new one takes the place of the old. It serves
// keyframe clips, state machines (a bool plays the clip of its name) and animated characters alike.
//
// Places and angles are added to where the object stands when the clip begins. The last pose stays. Every
// clip has the moment "end" at its length; it comes once, also after pause and resume. A missing clip logs an
// error and ends at the next update, so that nobody waits for ever.
class ClipPlayer : public Component {
 public:
  ClipRun Play(const std::string& clip);
  ClipRun PlayLooped(const std::string& clip);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;
  // The clip that plays, or played last.
  const std::string& Current() const { return _current; }
  float Time() const;
  void SetTime(float seconds);
  // Shows a clip's pose at a time and calls nothing.
  void Pose(const std::string& clip, float seconds);
  bool Has(const std::string& clip) const;
  float Length(const std::string& clip) const;  // 0 if there is none

  float Speed() const { return _speed; }
  void SetSpeed(float speed) { _speed = speed; }
  // On, plays the clip of this name in a loop; off, goes back to "idle", if there is one.
  void SetBool(const std::string& name, bool value);
  bool GetBool(const std::string& name) const;
  void SetTrigger(const std::string& name);
  // Another look for a character, by name: its pictures are exchanged.
  void SetSkin(const std::string& skin);

  Event<std::string> OnBegin;   // the clip's name
  Event<std::string> OnMoment;  // the name of each moment, "end" included
  Event<std::string> OnEnd;     // the clip's name; at the end of each pass of a looped one

  void OnWake() override;
  void OnEnabled() override;
  void OnTeardown() override;

 private:
  std::shared_ptr<const ClipData> _data;
  std::string _current;
  std::string _playsWhenShown;
  float _speed = 1;

  BOOST_DESCRIBE_CLASS(ClipPlayer, (Component),
                       (Play, PlayLooped, Stop, Pause, Resume, SetBool, SetTrigger, SetSkin, SetSpeed,
                        OnBegin, OnMoment, OnEnd),
                       (), (_playsWhenShown, _speed))
};
