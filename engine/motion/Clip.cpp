/*
 * Plays clips on objects of the scene, one at a time for each player, and tells others how far
 * they have come. `Begin` breaks off what ran, settles the centres that offsets count from and
 * hands the player to the keeper, which calls `Advance` in the motion phase. There the pose is
 * shown first, then moments are told, and at the end the clip loops, stops or gives way to the one
 * that follows. Handlers may start, stop or replace clips on the way, so the run's number and
 * `_playing` are compared before the work goes on.
 */
#include "engine/motion/Clip.h"

#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "engine/motion/Actor.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

CONTENT_TYPE(ClipPlayer);

namespace {

constexpr float kClipTolerance = 1e-4f;  // sums of frames are not exact
// Where `_told` stands before a pass. Moments count only if they lie after it, so one at 0 is
// still to come.
constexpr float kBefore = -1;
constexpr int kMostPasses = 8;  // in one frame

template <bool isFigure>
void MakeClips(SceneObject& object, const Json& node, ContentReader& reader) {
  const char* key = isFigure ? "figure" : "clips";
  ClipPlayer& player = object.GetOrAdd<ClipPlayer>();
  reader.Under(key, [&] {
    reader.Later([&player, &reader, json = node.at(key)] {
      ClipSet clips;
      ReadValue(clips, json, reader);
      player.SetClips(std::move(clips), isFigure);
    });
  });
}

const Content::Keys clipKeys({"clips"}, &MakeClips<false>);
std::string MissingClip(Component& player, void* const* arguments) {
  const auto& clip = *static_cast<const std::string*>(arguments[0]);
  return dynamic_cast<ClipPlayer&>(player).Has(clip) ? "" : "there is no clip \"" + clip + "\"";
}
const Content::CallCheck clipCheck(&ContentTypeOf<ClipPlayer>, {"Play", "PlayLooped"}, &MissingClip);

const Content::Keys figureKeys({"figure"}, &MakeClips<true>);

}  // namespace

// Knows the players whose clips are under way.
class ClipKeeper {
 public:
  static void Add(ClipPlayer& player) {
    if (std::ranges::find(Players(), &player) == Players().end()) Players().emplace_back(player);
  }

  static ClipPlayer* PlayerOf(ClipRun run) {
    for (const auto& player : Players()) {
      // A pause leaves `_playing` true, so a paused run is not over and its waiters keep waiting.
      if (player && player->_playing && player->_run == run.id) return player.OrNull();
    }
    return nullptr;
  }

  static void Update() {
    std::size_t count = Players().size();  // what begins meanwhile has its first turn in the next frame
    // By index, since a handler may begin another player's clip and make the list grow.
    for (std::size_t i = 0; i < count; ++i) {
      ClipPlayer* player = Players()[i].OrNull();
      if (player && player->IsPlaying() && player->IsRunning() && Clock::DeltaTime() > 0)
        player->Advance(Clock::DeltaTime());
    }
    std::erase_if(Players(), [](const auto& player) { return !player || !player->_playing; });
  }

 private:
  static std::vector<Ref<ClipPlayer>>& Players() {
    static auto& players = *new std::vector<Ref<ClipPlayer>>;
    return players;
  }
};

namespace {
const bool areClipsUpdated = (World::During(World::Phase::Motion, &ClipKeeper::Update), true);
}

bool ClipRun::IsPlaying() const { return ClipKeeper::PlayerOf(*this) != nullptr; }

void ClipRun::TellWhenOver(TaskWaiter waiter) const {
  if (ClipPlayer* player = ClipKeeper::PlayerOf(*this)) {
    player->AddWaiter(waiter);
  } else {
    // The run has ended or was broken off already, so nobody would ever wake this waiter.
    waiter.GoOn();
  }
}

void ClipPlayer::SetClips(ClipSet clips, bool isFigure) {
  // Comes before the exchange, as the actors to release are found through the old clips.
  BreakOff();
  // The old set is kept until the next `Advance`: a handler may replace the clips while
  // `TellMoments` still reads one of them.
  _replaced.push_back(std::exchange(_clips, std::move(clips)));
  if (isFigure && _playsWhenShown.empty() && _clips.Find("idle")) _playsWhenShown = "idle";
}

const ClipData* ClipPlayer::Find(const std::string& clip) const {
  const ClipData* own = _clips.Find(clip);
  return own ? own : _stock.Find(clip);
}

void ClipPlayer::OnEnabled() {
  if (!_playsWhenShown.empty() && !_playing)
    Begin(_playsWhenShown, _playsWhenShown == "idle" ? std::optional(true) : std::nullopt);
}

void ClipPlayer::OnTeardown() { BreakOff(); }

// ---- What plays

ClipRun ClipPlayer::Play(const std::string& clip) { return Begin(clip, {}); }
ClipRun ClipPlayer::PlayLooped(const std::string& clip) { return Begin(clip, true); }

ClipRun ClipPlayer::Begin(const std::string& name, std::optional<bool> loops) {
  // Shared by all players, so that the bare number in a `ClipRun` leads to one player only.
  static std::uint64_t lastRun = 0;
  BreakOff();
  const ClipData* clip = Find(name);
  if (clip) {
    // Has to come before `_current` and `_reachedEnd` change: the centres depend on which clip was
    // last and whether it came to its end.
    FindCenters(*clip);
  } else {
    Log::Error(fmt::format("{}: there is no clip \"{}\"", Path(), name));
  }
  if (clip) _then = clip->then;
  _current = name;
  _run = ++lastRun;
  _loops = clip && loops.value_or(clip->loops.value_or(false));
  // Set for a missing clip too: it has length 0 and is over at its first `Advance`, so nobody
  // waits for it in vain.
  _playing = _begins = true;
  _paused = _reachedEnd = false;
  _time = 0;
  _told = kBefore;
  ClipKeeper::Add(*this);
  if (clip) Show(*clip, 0);
  return {_run};
}

void ClipPlayer::ReleaseActors() const {
  const ClipData* clip = Find(_current);
  if (!clip) return;
  for (const ClipTrack& track : clip->tracks) {
    if (Ref<Actor> actor = track.target && !track.acts.empty() ? track.target->Get<Actor>() : nullptr)
      actor->CarryOn();
  }
}

void ClipPlayer::BreakOff() {
  ReleaseActors();
  _playing = _paused = false;
  _then.clear();
  // The list is emptied before the first is told, so that whatever a waiter starts can gather
  // waiters of its own.
  for (TaskWaiter waiter : std::exchange(_waiters, {})) waiter.End();
}

void ClipPlayer::Stop() { BreakOff(); }
void ClipPlayer::Pause() { _paused = true; }
void ClipPlayer::Resume() { _paused = false; }
bool ClipPlayer::IsPlaying() const { return _playing && !_paused; }

void ClipPlayer::Advance(float seconds) {
  _replaced.clear();
  std::uint64_t run = _run;
  if (std::exchange(_begins, false)) OnBegin.Raise(_current);
  // If a handler stopped this run or began another, these seconds are not for it.
  if (_run != run || !_playing) return;
  const ClipData* clip = Find(_current);
  float length = clip ? clip->length : 0;
  _time += seconds * _speed;
  if (clip) Show(*clip, std::min(_time, length));
  // A clip far shorter than a frame would loop in it for ever.
  for (int pass = 0; pass < kMostPasses; ++pass) {
    // A loop of 0.5 s that gets to 0.59 s has shown its end; it tells what is left up to 0.5, then
    // shows 0.09 s of the next pass and tells its moments up to there.
    if (clip && !TellMoments(*clip, std::min(_time + kClipTolerance, length))) return;
    if (_time < length - kClipTolerance || !EndPass(length)) return;
    Show(*clip, _time);
  }
  _time = 0;
}

bool ClipPlayer::TellMoments(const ClipData& clip, float until) {
  std::uint64_t run = _run;
  // Noted before any handler runs, so that a clip begun by one keeps its own `_told`.
  float from = std::exchange(_told, until);
  for (const ClipMoment& moment : clip.moments) {
    // The start is left out and the end is in, so a moment on the border of two frames is told
    // once.
    if (moment.time <= from || moment.time > until) continue;
    if (moment.sound) PlayOnce(moment.sound);
    if (moment.calls) moment.calls->Raise();
    if (!moment.name.empty() && _run == run && _playing) OnMoment.Raise(moment.name);
    if (_run != run || !_playing) return false;
  }
  return true;
}

// True if another pass begins.
bool ClipPlayer::EndPass(float length) {
  std::uint64_t run = _run;
  if (_loops && length > 0) {
    OnEnd.Raise(_current);
    if (_run != run || !_playing) return false;
    _time = std::max(0.0f, _time - length);
    _told = kBefore;
    return true;
  }
  _time = length;
  _playing = false;
  _reachedEnd = true;
  ReleaseActors();
  // Taken out before the handlers run: if one begins a clip, `BreakOff` would end these waiters as
  // if this run had been cut short, and would clear what follows.
  std::vector<TaskWaiter> waiters = std::exchange(_waiters, {});
  std::string then = std::exchange(_then, {});
  if (!Has(_current)) OnMoment.Raise("end");
  OnEnd.Raise(_current);
  // Only if no handler has begun something else. What follows loops, whatever its own setting
  // says.
  if (_run == run && !_playing && !then.empty()) Begin(then, true);
  // Comes last, so that a clip started by a waiter replaces the following one and not the other
  // way round.
  for (TaskWaiter waiter : waiters) waiter.GoOn();
  return false;
}

void ClipPlayer::SetTime(float seconds) {
  const ClipData* clip = Find(_current);
  if (!clip) return;
  _time = std::clamp(seconds, 0.0f, clip->length);
  // Moments that a jump forward passes over are not told; after a jump back they are told again.
  _told = std::min(_time, clip->length - kClipTolerance);  // the end is still to come
  Show(*clip, _time);
}

void ClipPlayer::Pose(const std::string& name, float seconds) {
  BreakOff();
  const ClipData* clip = Find(name);
  if (!clip) return;
  FindCenters(*clip);
  _current = name;
  _time = seconds;
  // A pose counts as broken off: the next clip puts things back first, unless it is the same one.
  _reachedEnd = false;
  Show(*clip, seconds);
}

float ClipPlayer::Length(const std::string& clip) const {
  const ClipData* data = Find(clip);
  return data ? data->length : 0;
}

// ---- States and skins

void ClipPlayer::SetBool(const std::string& name, bool value) {
  if (GetBool(name) == value) return;
  if (value) {
    _switchedOn.push_back(name);
    Begin(name, Has(name) ? Find(name)->loops.value_or(true) : false);
    return;
  }
  std::erase(_switchedOn, name);
  // If another clip plays, the state just leaves the list. Otherwise the latest one still on takes
  // over: with "walk" and then "carry" on, switching "carry" off brings "walk" back.
  if (_current != name) return;
  if (!_switchedOn.empty()) {
    Begin(_switchedOn.back(), true);
  } else if (Has("idle")) {
    Begin("idle", true);
  } else {
    BreakOff();
    ResetPose();
  }
}

bool ClipPlayer::GetBool(const std::string& name) const {
  return std::ranges::find(_switchedOn, name) != _switchedOn.end();
}

void ClipPlayer::SetTrigger(const std::string& name) {
  Begin(name, false);
  // Has to follow `Begin`, which fills `_then` from the clip.
  if (Has("idle")) _then = "idle";
}

void ClipPlayer::SetSkin(const std::string& name) {
  const ClipSkin* skin = _clips.FindSkin(name);
  if (!skin) skin = _stock.FindSkin(name);
  if (!skin) {
    Log::Error(fmt::format("{}: there is no skin \"{}\"", Path(), name));
    return;
  }
  for (const auto& [picture, image] : skin->pictures) {
    if (picture) picture->SetImage(image);
  }
}

// ---- Poses

ClipPlayer::Part& ClipPlayer::PartOf(SceneObject& object) {
  auto found = std::ranges::find(_parts, &object, [](const Part& part) { return part.object.OrNull(); });
  if (found != _parts.end()) return *found;
  // May move the other parts in memory, so a reference from an earlier call must not be used after
  // this.
  return _parts.emplace_back(Part{object, {}, {}});
}

// A clip that was broken off leaves nothing behind; one that reached its end has put things where they now
// stand, unless it is the same again. What somebody else has moved stands where it was put.
void ClipPlayer::FindCenter(Offset& offset, Vec3 present, bool isAgain) const {
  // Say a clip moves a thing from 10 to 13 and ends. Another clip then counts from 13, but the
  // same one counts from 10 again, so repeating it doesn't make the thing wander off.
  if (!offset.isKnown || !(present == offset.shown) || (_reachedEnd && !isAgain)) offset.center = present;
  offset.isKnown = true;
}

void ClipPlayer::FindCenters(const ClipData& clip) {
  bool isAgain = clip.name == _current;
  // Done before the loop, because the centres are read from where things stand. Something cut
  // short at 11.5 on its way from 10 is back at 10 by then.
  if (!_reachedEnd && !isAgain) ResetPose();
  for (const ClipTrack& track : clip.tracks) {
    if (!track.target) continue;
    Part& part = PartOf(*track.target);
    if (track.place) FindCenter(part.place, track.target->LocalPosition(), isAgain);
    if (track.angles) FindCenter(part.angles, track.target->LocalAngles(), isAgain);
  }
}

void ClipPlayer::ResetPose() {
  for (Part& part : _parts) {
    if (!part.object) continue;
    // What no longer stands where a clip put it was moved by somebody else, and is left alone.
    // Scales, alphas, pictures and activity are not put back.
    if (part.place.isKnown && part.object->LocalPosition() == part.place.shown)
      part.object->SetLocalPosition(part.place.shown = part.place.center);
    if (part.angles.isKnown && part.object->LocalAngles() == part.angles.shown)
      part.object->SetLocalAngles(part.angles.shown = part.angles.center);
  }
}

void ClipPlayer::Show(const ClipData& clip, float seconds) {
  for (const ClipTrack& track : clip.tracks) {
    SceneObject* target = track.target.OrNull();
    if (!target) continue;
    Part& part = PartOf(*target);
    // Counted from the centre and not from the last place, so that offsets don't add up from frame
    // to frame.
    if (track.place)
      target->SetLocalPosition(part.place.shown = part.place.center + track.place.At(seconds, _loops));
    if (track.angles)
      target->SetLocalAngles(part.angles.shown = part.angles.center + track.angles.At(seconds, _loops));
    if (track.scale) target->SetScale(track.scale.At(seconds, _loops));
    if (Ref<Visual> visual = track.alpha ? target->Get<Visual>() : nullptr)
      visual->SetAlpha(track.alpha.At(seconds, _loops).x);
    if (const auto* key = LatestKey(track.pictures, seconds)) {
      if (Ref<Picture> picture = target->Get<Picture>()) picture->SetImage(key->second);
    }
    if (const auto* key = LatestKey(track.active, seconds)) target->SetActive(key->second);
    // The act's own time starts at its key: with "talk" at 2.4 s, the clip's 3.0 s shows 0.6 s of
    // it. The actor stays directed until `ReleaseActors`.
    if (const auto* key = LatestKey(track.acts, seconds))
      target->Get<Actor>()->Direct(key->second, std::max(0.0f, seconds - key->first));
  }
}
