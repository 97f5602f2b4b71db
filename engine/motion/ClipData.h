#pragma once
#include "engine/draw/Picture.h"
#include "engine/sound/Sound.h"

// A value that glides smoothly from key to key.
class ClipCurve {
 public:
  struct Key {
    float time;
    Vec3 value;
  };
  std::vector<Key> keys;

  explicit operator bool() const { return !keys.empty(); }
  // What a loop leaves off elsewhere than where it begins, a wheel, keeps its speed at both ends.
  Vec3 At(float time, bool loops) const;

 private:
  Vec3 Slope(std::size_t key, bool loops) const;
};

// What a clip does to one object.
struct ClipTrack {
  Ref<SceneObject> target;
  ClipCurve place;  // added to where it stands
  ClipCurve angles;
  ClipCurve scale;
  ClipCurve alpha;
  std::vector<std::pair<float, Image>> pictures;
  std::vector<std::pair<float, bool>> active;
  std::vector<std::pair<float, std::string>> acts;  // of the target's `Actor`, each from its time on
};

// The key that holds at a time; null before the first.
template <class T>
const std::pair<float, T>* LatestKey(const std::vector<std::pair<float, T>>& keys, float seconds) {
  constexpr float kTolerance = 1e-4f;  // sums of frames are not exact
  auto next = std::ranges::find_if(keys, [&](const auto& key) { return key.first > seconds + kTolerance; });
  return next == keys.begin() ? nullptr : &*std::prev(next);
}

struct ClipMoment {
  float time = 0;
  std::string name;  // none for a mere sound
  SoundClip sound;
  std::shared_ptr<Event<>> calls;  // what the template bound to it
};

struct ClipData {
  std::string name;
  float length = 0;
  std::optional<bool> loops;
  std::string then;  // what follows it in a loop; without one the last pose stays
  std::vector<ClipTrack> tracks;
  std::vector<ClipMoment> moments;  // in order of time
};

struct ClipSkin {
  std::string name;
  std::vector<std::pair<Ref<Picture>, Image>> pictures;
};

// All that a template says under `clips` or `figure`:
//
//   "clips": {"Peel": {
//     "length": 0.4, "loop": true,                 // or "then": "idle"
//     "Flap": {"at": [[0, 0, 0], [0.4, 0, 3]],   // an object: keys of time and value; "." is this one
//              "angle": …, "scale": …, "alpha": …, "picture": [[0.2, "open"]], "active": [[0.3, false]]},
//     "Cat": {"act": [[0, "walk"], [0.3, "eat"]]},  // a character's acts: see Actor.h
//     "sounds": {"0.1": "SFX_Cut"},
//     "moments": {"pop": 0.2,                      // a name and its time,
//                 "cut": [0.3, "Step.OnCut()"],    // and what to call then;
//                 "end": "Step.OnPeeled()"}}}      // the end has its own time
//
// The entry "skins" holds other pictures by object: {"Gold": {"Body": "body-gold"}}.
struct ClipSet {
  std::vector<ClipData> clips;
  std::vector<ClipSkin> skins;

  const ClipData* Find(std::string_view name) const;
  const ClipSkin* FindSkin(std::string_view name) const;
};

template <>
struct FieldTraits<ClipSet> {
  static void Read(ClipSet& set, const Json& json, ContentReader& reader);
  static void Copy(ClipSet& to, const ClipSet& from, ContentCopier& copier);
};
