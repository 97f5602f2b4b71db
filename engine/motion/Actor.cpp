/*
 * Shows a character in one act at a time, by laying that act's tracks over the poses its objects
 * had before the first act was shown. A frame adds to the act's time unless a clip directs it, and
 * each showing works the poses out afresh from their rest. The same acts go to the `ClipPlayer`
 * beside it as stock clips that only call `Direct`, so playing one there comes back here. The
 * joints are gathered at the first showing, not while the template is read.
 */
#include "engine/motion/Actor.h"

#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "engine/motion/Clip.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

CONTENT_TYPE(Actor);

namespace {

constexpr float kBlendSeconds = 0.18f;

// For each act a clip that does nothing but direct it.
ClipSet ClipsOf(const ClipSet& acts, SceneObject& actor) {
  ClipSet set{{}, acts.skins};
  for (const ClipData& act : acts.clips) {
    ClipData& clip = set.clips.emplace_back(act);
    // What follows an act is found by `Show` in the acts themselves; the player's clip must not go
    // on to it as well.
    clip.then.clear();
    clip.tracks.assign(1, {});
    clip.tracks[0].target = actor;
    clip.tracks[0].acts = {{0, act.name}};
  }
  return set;
}

void MakeActor(SceneObject& object, const Json& node, ContentReader& reader) {
  Actor& actor = object.GetOrAdd<Actor>();
  ClipPlayer& player = object.GetOrAdd<ClipPlayer>();
  reader.Later([&actor, &player, &node, &reader] {
    ClipSet acts;
    ReadKey(acts, node, "acts", reader);
    std::string first = "idle";
    ReadKey(first, node, "act", reader);
    if (!acts.Find(first)) reader.Fail("there is no act \"" + first + "\"");
    // Copied from the acts before they are moved away below, and set before the skin, since
    // `SetSkin` searches the stock too.
    player.SetStock(ClipsOf(acts, actor));
    if (std::string skin; ReadKey(skin, node, "skin", reader)) {
      if (!acts.FindSkin(skin)) reader.Fail("there is no skin \"" + skin + "\"");
      player.SetSkin(skin);
    }
    actor.SetActs(std::move(acts), std::move(first));
  });
}
const Content::Keys keys({"acts", "act", "skin"}, &MakeActor);

std::string MissingAct(Component& actor, void* const* arguments) {
  const auto& act = *static_cast<const std::string*>(arguments[0]);
  return dynamic_cast<Actor&>(actor).Acts().Find(act) ? "" : "there is no act \"" + act + "\"";
}
const Content::CallCheck actCheck(&ContentTypeOf<Actor>, {"Act"}, &MissingAct);

}  // namespace

void Actor::SetActs(ClipSet acts, std::string first) {
  _acts = std::move(acts);
  _act = std::move(first);
  // It pointed into the old acts. While it is null, the next act appears without a blend.
  _shown = nullptr;
}

void Actor::OnWake() {
  for (const auto& [thing, joint] : _mounts) {
    if (thing && joint) thing->SetParent(joint.OrNull(), false);
  }
}

void Actor::OnEnabled() { Show(); }

void Actor::OnFrame() {
  if (_isDirected) return;
  _time += Clock::DeltaTime();
  Show();
}

void Actor::Act(const std::string& act) {
  if (!_acts.Find(act)) return Log::Error(fmt::format("{}: there is no act \"{}\"", Path(), act));
  Direct(act, 0);
  CarryOn();
}

void Actor::Direct(const std::string& act, float seconds) {
  _act = act;
  _time = seconds;
  _isDirected = true;
  Show();
}

void Actor::FindJoints() {
  for (const ClipData& act : _acts.clips) {
    for (const ClipTrack& track : act.tracks) {
      SceneObject* object = track.target.OrNull();
      if (!object) continue;
      auto joint = std::ranges::find(_joints, object, [](const Joint& one) { return one.object.OrNull(); });
      if (joint == _joints.end()) {
        // The rest is how the object stands now, so this has to run before an act has moved it.
        Pose rest{object->LocalPosition(), object->LocalAngles(), object->Scale(), 1, {}, object->IsActive()};
        if (Ref<Visual> visual = object->Get<Visual>()) rest.alpha = visual->Alpha();
        if (Ref<Picture> picture = object->Get<Picture>()) rest.image = picture->Image();
        joint = _joints.insert(joint, {*object, rest, rest, rest});
      }
      // Gathered over all acts: what fades in one gets its alpha set in the others too, and so
      // returns to its rest.
      joint->fades |= static_cast<bool>(track.alpha);
      joint->changesPicture |= !track.pictures.empty();
    }
  }
}

void Actor::Show() {
  const ClipData* act = _acts.Find(_act);
  if (!act) return;
  // Time beyond the end counts for the next act: at 2.05 s of a 2 s act, the next one stands at
  // 0.05 s.
  if (const ClipData* next = _time > act->length ? _acts.Find(act->then) : nullptr) {
    _time -= act->length;
    _act = next->name;
    act = next;
  }
  if (_joints.empty()) FindJoints();
  if (act != _shown) {
    // A blend starts from what was last shown, even if that was half blended itself. The first act
    // has nothing to come from.
    _blends = std::exchange(_shown, act) != nullptr;
    for (Joint& joint : _joints) joint.before = joint.shown;
  }
  _blends &= _time < kBlendSeconds;
  float share = _blends ? _time / kBlendSeconds : 1;
  // Eases in and out: 0.045 s is a quarter of the blend and gives 0.25 * 0.25 * 2.5, about 0.16,
  // so 84% of the old pose is left.
  share *= share * (3 - 2 * share);
  bool loops = act->loops.value_or(false) && act->length > 0;
  float seconds = loops ? std::fmod(_time, act->length) : _time;
  for (Joint& joint : _joints) {
    if (!joint.object) continue;
    Pose pose = joint.rest;
    for (const ClipTrack& track : act->tracks) {
      if (track.target == joint.object) Follow(track, seconds, loops, pose);
    }
    // Only these three blend; alpha, picture and activity change at once.
    for (Vec3 Pose::*part : {&Pose::place, &Pose::angles, &Pose::scale})
      pose.*part += (joint.before.*part - pose.*part) * (1 - share);
    Take(joint, pose);
  }
}

void Actor::Follow(const ClipTrack& track, float seconds, bool loops, Pose& pose) {
  // Places and angles are offsets from the rest, while the other tracks replace what is there.
  if (track.place) pose.place += track.place.At(seconds, loops);
  if (track.angles) pose.angles += track.angles.At(seconds, loops);
  if (track.scale) pose.scale = track.scale.At(seconds, loops);
  if (track.alpha) pose.alpha = track.alpha.At(seconds, loops).x;
  if (const auto* key = LatestKey(track.pictures, seconds)) pose.image = key->second;
  if (const auto* key = LatestKey(track.active, seconds)) pose.isActive = key->second;
}

// Pictures and alphas that no act changes are left to skins and to the level.
void Actor::Take(Joint& joint, const Pose& pose) {
  SceneObject& object = *joint.object;
  object.SetLocalPosition(pose.place);
  object.SetLocalAngles(pose.angles);
  object.SetScale(pose.scale);
  if (joint.fades) object.Get<Visual>()->SetAlpha(pose.alpha);
  if (joint.changesPicture) object.Get<Picture>()->SetImage(pose.image);
  // Compared with what was last shown, not with the object: a switch made elsewhere lasts until
  // the acts call for a change.
  if (pose.isActive != joint.shown.isActive) object.SetActive(pose.isActive);
  joint.shown = pose;
}
