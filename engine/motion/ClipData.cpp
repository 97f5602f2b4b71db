/*
 * Turns the JSON of a template into clips and skins, works out the value of a curve at a time, and
 * copies a set for another object. Reading goes down from the set to a clip, its tracks and
 * moments, and at last to lists of keys. What breaks a rule goes to `reader.Fail`, and the steps
 * after such a check take it as passed. The order of keys and moments that is settled here is what
 * the searches by time count on.
 */
#include "engine/motion/ClipData.h"

#include <charconv>
#include <nlohmann/json.hpp>

#include "engine/motion/Actor.h"
#include "engine/scene/Content.h"

// Change per second at a key, which gives the curve its tangent there. At the first and last key
// it is zero, so the motion starts and stops softly, unless a loop ends on another value than it
// began with; then it is the speed of the outermost stretch. `At` asks only with two keys or more.
Vec3 ClipCurve::Slope(std::size_t key, bool loops) const {
  auto between = [&](std::size_t i) {
    return (keys[i + 1].value - keys[i].value) / std::max(keys[i + 1].time - keys[i].time, 1e-4f);
  };
  std::size_t last = keys.size() - 1;
  if (key == 0 || key == last) {
    bool isWheel = loops && !(keys.front().value == keys.back().value);
    return isWheel ? between(key == 0 ? 0 : last - 1) : Vec3();
  }
  // The harmonic mean leans to the slower side: speeds of 1 and 3 meet at 1.5, speeds of 1 and -2
  // at 0. With equal signs the sum below is not zero, so the division holds.
  Vec3 before = between(key - 1);
  Vec3 after = between(key);
  // It rests where it turns back, and never swings beyond a key.
  auto meet = [](float a, float b) { return a * b <= 0 ? 0 : 2 * a * b / (a + b); };
  return {meet(before.x, after.x), meet(before.y, after.y), meet(before.z, after.z)};
}

// Needs at least one key. Before the first key and from the last one on, the value of that key
// holds.
Vec3 ClipCurve::At(float time, bool loops) const {
  auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  // `next` is the first key later than `time`, so `span` is above zero. Slopes are per second
  // while `t` runs from 0 to 1, hence the factor `span`. With resting ends and values 0 and 10, a
  // quarter of the way gives 1.5625 and half of it gives 5.
  auto i = static_cast<std::size_t>(next - keys.begin()) - 1;
  float span = next->time - keys[i].time;
  float t = (time - keys[i].time) / span;
  float t2 = t * t;
  float t3 = t2 * t;
  return keys[i].value * (2 * t3 - 3 * t2 + 1) + Slope(i, loops) * (span * (t3 - 2 * t2 + t)) +
         next->value * (3 * t2 - 2 * t3) + Slope(i + 1, loops) * (span * (t3 - t2));
}

// Null if there is none; of two with one name the first counts. The pointer leads into the vector
// and is void once that grows or is replaced.
const ClipData* ClipSet::Find(std::string_view name) const {
  auto found = std::ranges::find(clips, name, &ClipData::name);
  return found == clips.end() ? nullptr : &*found;
}

const ClipSkin* ClipSet::FindSkin(std::string_view name) const {
  auto found = std::ranges::find(skins, name, &ClipSkin::name);
  return found == skins.end() ? nullptr : &*found;
}

namespace {

float ReadNumber(const Json& json, ContentReader& reader) {
  float number = 0;
  ReadValue(number, json, reader);
  return number;
}

// Calls `read(time, key)` for each key of a track: a list that begins with its time.
template <class F>
void ReadKeys(const Json& json, std::size_t least, std::size_t most, ContentReader& reader, F read) {
  // `least` and `most` count the values after the time, so a key has one entry more than they say.
  if (!json.is_array()) reader.Fail("wants a list of keys, each a list of time and value");
  // Starting below zero lets the first key stand at 0. Times must rise strictly: a second key at
  // the same time is refused.
  float last = -1;
  for (const Json& key : json) {
    if (!key.is_array() || key.size() < least + 1 || key.size() > most + 1)
      reader.Fail("wants a list of keys, each a list of time and value");
    float time = ReadNumber(key[0], reader);
    if (time <= last) reader.Fail("wants its keys in order of time");
    last = time;
    read(time, key);
  }
}

// Numbers that a key leaves out are 0: [0.4, 2, 3] gives the value {2, 3, 0}. `most` must not be
// above 3, the size of the array.
ClipCurve ReadCurve(const Json& json, std::size_t least, std::size_t most, ContentReader& reader) {
  ClipCurve curve;
  ReadKeys(json, least, most, reader, [&](float time, const Json& key) {
    std::array<float, 3> numbers{};
    for (std::size_t i = 1; i < key.size(); ++i) numbers[i - 1] = ReadNumber(key[i], reader);
    curve.keys.push_back({time, {numbers[0], numbers[1], numbers[2]}});
  });
  return curve;
}

ClipCurve ReadAngles(const Json& json, ContentReader& reader) {
  ClipCurve curve = ReadCurve(json, 1, 3, reader);
  for (std::size_t i = 0; i < curve.keys.size(); ++i) {
    // Size 2 is a time and one number, which means a turn about z: [0.2, 90] becomes {0, 0, 90}.
    // Entry and key share an index because each entry has added one key, in order.
    if (json[i].size() == 2) curve.keys[i].value = {0, 0, curve.keys[i].value.x};
  }
  return curve;
}

ClipCurve ReadScale(const Json& json, ContentReader& reader) {
  ClipCurve curve = ReadCurve(json, 1, 3, reader);
  for (std::size_t i = 0; i < curve.keys.size(); ++i) {
    Vec3& value = curve.keys[i].value;
    // One number scales all axes alike, so [0, 2] gives {2, 2, 2}. With two, z has to become 1, as
    // the 0 left by `ReadCurve` would flatten the object: [0, 2, 3] gives {2, 3, 1}.
    if (json[i].size() == 2) value = {value.x, value.x, value.x};
    if (json[i].size() == 3) value.z = 1;
  }
  return curve;
}

// The check of the names is put off, so it keeps its own copy of the name: the track's list may
// grow or move before then. The reader is held by reference and must still be there when the check
// runs.
void ReadActs(ClipTrack& track, const Json& json, ContentReader& reader) {
  Ref<Actor> actor = track.target->Get<Actor>();
  if (!actor) reader.Fail("\"" + track.target->Name() + "\" has no acts");
  ReadKeys(json, 1, 1, reader, [&](float time, const Json& one) {
    std::string& act = track.acts.emplace_back(time, "").second;
    ReadValue(act, one[1], reader);
    // Its acts may be read after this clip.
    reader.Later([actor, act, &reader] {
      if (!actor->Acts().Find(act)) reader.Fail("there is no act \"" + act + "\"");
    });
  });
}

ClipTrack ReadTrack(const std::string& name, const Json& json, ContentReader& reader) {
  ClipTrack track;
  // The name is wrapped as JSON so that the object is found by the same reading as any other
  // reference in a template.
  ReadValue(track.target, Json(name), reader);
  if (!json.is_object()) reader.Fail("wants an object with tracks");
  for (const auto& [key, value] : json.items()) {
    reader.Under(key, [&, &key = key, &value = value] {
      if (key == "at") {
        track.place = ReadCurve(value, 2, 3, reader);
      } else if (key == "angle") {
        track.angles = ReadAngles(value, reader);
      } else if (key == "scale") {
        track.scale = ReadScale(value, reader);
      } else if (key == "alpha") {
        // The kind of object is checked while reading, so a track that cannot work is reported
        // here and not when the clip plays.
        if (!track.target->Get<Visual>()) reader.Fail("\"" + name + "\" has no picture");
        track.alpha = ReadCurve(value, 1, 1, reader);
      } else if (key == "picture") {
        if (!track.target->Get<Picture>()) reader.Fail("\"" + name + "\" has no picture");
        ReadKeys(value, 1, 1, reader, [&](float time, const Json& one) {
          ReadValue(track.pictures.emplace_back(time, Image()).second, one[1], reader);
        });
      } else if (key == "active") {
        ReadKeys(value, 1, 1, reader, [&](float time, const Json& one) {
          ReadValue(track.active.emplace_back(time, false).second, one[1], reader);
        });
      } else if (key == "act") {
        ReadActs(track, value, reader);
      } else {
        reader.Fail("a clip has no such track");
      }
    });
  }
  return track;
}

void ReadSounds(ClipData& clip, const Json& json, ContentReader& reader) {
  if (!json.is_object()) reader.Fail("wants an object of times and sounds");
  for (const auto& [time, sound] : json.items()) {
    reader.Under(time, [&, &time = time, &sound = sound] {
      ClipMoment& moment = clip.moments.emplace_back();
      const char* end = time.data() + time.size();
      // The whole text must be a number: "0.1s" stops at the "s" and is refused. The moments need
      // no order yet, as `ReadClip` sorts them.
      if (std::from_chars(time.data(), end, moment.time).ptr != end) reader.Fail("is no time");
      ReadValue(moment.sound, sound, reader);
    });
  }
}

void ReadMoments(ClipData& clip, const Json& json, ContentReader& reader) {
  if (!json.is_object()) reader.Fail("wants an object of names");
  for (const auto& [name, value] : json.items()) {
    reader.Under(name, [&, &name = name, &value = value] {
      // The clip's length is the time to begin with, so it must have been read before. A bare
      // number or the first number of a list replaces it; only "end" may do without.
      ClipMoment moment{clip.length, name, {}, std::make_shared<Event<>>()};
      bool hasTime = value.is_number() || (value.is_array() && !value.empty() && value[0].is_number());
      if (!hasTime && name != "end") reader.Fail("wants its time first");
      if (hasTime) moment.time = ReadNumber(value.is_array() ? value[0] : value, reader);
      if (value.is_array()) {
        // The list is copied because the JSON is const. Without its time, [0.3, "Step.OnCut()"]
        // leaves just the calls; a list with nothing else binds none.
        Json calls = value;
        if (hasTime) calls.erase(0);
        if (!calls.empty()) ReadValue(*moment.calls, calls, reader);
      } else if (!hasTime) {
        ReadValue(*moment.calls, value, reader);
      }
      clip.moments.push_back(std::move(moment));
    });
  }
}

ClipData ReadClip(const std::string& name, const Json& json, ContentReader& reader) {
  ClipData clip;
  clip.name = name;
  if (!json.is_object()) reader.Fail("wants an object with a length and tracks");
  // Read ahead of the loop, since the moments need it and may come before it in the JSON.
  if (!ReadKey(clip.length, json, "length", reader)) reader.Fail("wants a \"length\"");
  for (const auto& [key, value] : json.items()) {
    if (key == "length") continue;
    reader.Under(key, [&, &key = key, &value = value] {
      if (key == "loop") {
        ReadValue(clip.loops.emplace(), value, reader);
      } else if (key == "then") {
        ReadValue(clip.then, value, reader);
      } else if (key == "sounds") {
        ReadSounds(clip, value, reader);
      } else if (key == "moments") {
        ReadMoments(clip, value, reader);
      } else {
        // Any other key is taken for an object's name, so an object called "loop" or "sounds"
        // cannot have a track.
        clip.tracks.push_back(ReadTrack(key, value, reader));
      }
    });
  }
  // With this every clip has a last moment, and `back()` below has something to return. The sort
  // is stable: moments of one time stay in the order they were added, so an "end" added here comes
  // after the others at the clip's length.
  if (std::ranges::find(clip.moments, "end", &ClipMoment::name) == clip.moments.end())
    clip.moments.push_back({clip.length, "end", {}, nullptr});
  std::ranges::stable_sort(clip.moments, {}, &ClipMoment::time);
  if (clip.moments.back().time > clip.length) reader.Fail("something is to happen after its end");
  return clip;
}

ClipSkin ReadSkin(const std::string& name, const Json& json, ContentReader& reader) {
  ClipSkin skin{name, {}};
  if (!json.is_object()) reader.Fail("wants an object of names and pictures");
  for (const auto& [part, picture] : json.items()) {
    reader.Under(part, [&, &part = part, &picture = picture] {
      auto& [target, image] = skin.pictures.emplace_back();
      ReadValue(target, Json(part), reader);
      ReadValue(image, picture, reader);
    });
  }
  return skin;
}

}  // namespace

void FieldTraits<ClipSet>::Read(ClipSet& set, const Json& json, ContentReader& reader) {
  if (!json.is_object()) reader.Fail("wants an object of clips");
  for (const auto& [name, value] : json.items()) {
    reader.Under(name, [&, &name = name, &value = value] {
      if (name != "skins") {
        const std::string& then = set.clips.emplace_back(ReadClip(name, value, reader)).then;
        // Looks in the JSON and not in the set, because the clip that follows may not have been
        // read yet.
        if (!then.empty() && !json.contains(then)) reader.Fail("there is no clip \"" + then + "\"");
        return;
      }
      for (const auto& [skin, pictures] : value.items()) {
        reader.Under(skin, [&, &skin = skin, &pictures = pictures] {
          set.skins.push_back(ReadSkin(skin, pictures, reader));
        });
      }
    });
  }
}

// The plain copy still points at the objects of the source, so each reference is then exchanged
// through the copier. Its old value is passed as a separate `Ref`, as source and destination are
// the same field.
void FieldTraits<ClipSet>::Copy(ClipSet& to, const ClipSet& from, ContentCopier& copier) {
  to = from;
  for (ClipData& clip : to.clips) {
    for (ClipTrack& track : clip.tracks) CopyValue(track.target, Ref(track.target), copier);
    for (ClipMoment& moment : clip.moments) {
      // Copied moments share their calls with the source until they get an event of their own;
      // otherwise both sets would call the same objects. Mere sounds and an added "end" have none.
      if (!moment.calls) continue;
      auto calls = std::make_shared<Event<>>();
      CopyValue(*calls, *moment.calls, copier);
      moment.calls = std::move(calls);
    }
  }
  for (ClipSkin& skin : to.skins) {
    for (auto& [target, image] : skin.pictures) CopyValue(target, Ref(target), copier);
  }
}
