/*
 * Gives off short-lived bits and draws them from a formula instead of moving them. A bit stores
 * its birth time, a number and the object's place at that moment; DrawBit works out position,
 * size, angle and color from these and the look, so OnFrame has just to advance the time, drop the
 * old and give new ones. Play fills the debt of bits that the next frame pays.
 */
#include "engine/draw/Effect.h"

#include "engine/draw/Canvas.h"
#include "engine/draw/Painter.h"
#include "engine/scene/World.h"

CONTENT_TYPE(Effect);

namespace {

constexpr std::size_t kMostBits = 240;

// A number from 0 to 1 that belongs to a bit for life. The game's own chance stays untouched, so that what is
// drawn never changes what happens.
float Chance(std::uint32_t seed, std::uint32_t which) {
  // The same seed and index give the same number in every frame, so a bit doesn't flicker between
  // values.
  std::uint32_t mixed = (seed + which * 0x9e3779b9u) * 0x85ebca6bu;
  mixed = (mixed ^ mixed >> 13) * 0xc2b2ae35u;
  return static_cast<float>((mixed ^ mixed >> 16) & 0xffffff) / 0xffffff;
}

const Image& ImageOf(const EffectLook& look) {
  static auto& images = *new std::unordered_map<const EffectLook*, Image>;
  // Kept by the look's address, so looks must stay where they are. Without a shape the image stays
  // empty, and DrawBit draws a disc.
  auto [entry, isNew] = images.try_emplace(&look);
  if (isNew && !look.shape.empty()) entry->second = Image(fmt::format("engine/draw/art/{}.svg", look.shape));
  return entry->second;
}

Color ColorOf(const EffectLook& look, float chance) {
  // Counts the colors before the first 0. With two, a chance of 0.7 gives index 1; a chance of 1
  // would give 2 and is held at 1.
  auto count = std::ranges::find(look.colors, 0u) - look.colors.begin();
  return Color::Hex(look.colors[std::min(static_cast<std::size_t>(chance * static_cast<float>(count)),
                                         static_cast<std::size_t>(count - 1))]);
}

}  // namespace

void Effect::Play() {
  for (Ref<Effect> effect : Object().FindAll<Effect>()) {
    if (effect->_playing || !effect->IsRunning()) continue;
    effect->_playing = true;
    effect->_playedFor = 0;
    const EffectLook* look = FindEffectLook(effect->_name);
    effect->_due = look ? static_cast<float>(look->burst) : 0;
  }
}

void Effect::Stop() {
  for (Ref<Effect> effect : Object().FindAll<Effect>()) effect->_playing = false;
}

void Effect::StopAndClear() {
  for (Ref<Effect> effect : Object().FindAll<Effect>()) {
    effect->_playing = false;
    effect->_bits.clear();
  }
}

void Effect::OnEnabled() {
  if (_playsWhenShown) Play();
}

void Effect::OnDisabled() {
  _playing = false;
  _bits.clear();
}

void Effect::OnFrame() {
  const EffectLook* look = _playing || !_bits.empty() ? FindEffectLook(_name) : nullptr;
  if (!look) return;
  _time += Clock::DeltaTime();
  // Index 0 must stay the first chance that DrawBit takes, or bits would vanish before or after
  // their fade ends.
  std::erase_if(_bits,
                [&](const Bit& bit) { return _time - bit.born > look->life.At(Chance(bit.chance, 0)); });
  if (!_playing) return;
  _due += look->rate * Clock::DeltaTime();
  _playedFor += Clock::DeltaTime();
  Give(static_cast<int>(_due));
  // The fraction is carried over: at 10 bits a second and 60 frames, about every sixth frame gives
  // one.
  _due -= std::floor(_due);
  if (look->duration <= 0 || _playedFor < look->duration) return;
  _playing = _loops.value_or(false);
  _playedFor = 0;
  // For a loop this is the burst of the next round; otherwise it is overwritten by the next Play.
  _due += static_cast<float>(look->burst);
}

void Effect::Give(int count) {
  static std::uint32_t number = 0;
  // Bits beyond the limit are lost, not put off, since the caller has already taken them from the
  // debt.
  for (int i = 0; i < count && _bits.size() < kMostBits; ++i)
    _bits.push_back({_time, ++number, Object().WorldTransform()});
}

Bounds Effect::WorldBounds() const {
  const EffectLook* look = FindEffectLook(_name);
  return BoundsOf(Object().WorldTransform(), Bounds::Around({}, look ? look->area * 2 : Vec2()));
}

void Effect::Draw(Painter& painter) const {
  for (const Bit& bit : _bits) DrawBit(bit, painter);
}

void Effect::DrawBit(const Bit& bit, Painter& painter) const {
  const EffectLook& look = *FindEffectLook(_name);
  std::uint32_t next = 0;
  auto chance = [&] { return Chance(bit.chance, next++); };
  float life = look.life.At(chance());
  float age = _time - bit.born;
  float share = Clamp01(age / life);

  // Neighbours in time are no neighbours in place: bits born one after the other don't hide each other.
  float across = static_cast<float>(bit.chance) * 0.618034f;
  // Steps of the golden ratio spread the births: numbers 1, 2 and 3 fall at 0.62, 0.24 and 0.85 of
  // the width.
  Vec2 at(((across - std::floor(across)) * 2 - 1) * look.area.x, (chance() * 2 - 1) * look.area.y);
  // With drag the way nears speed / drag: at drag 2 it is 0.43 after one second and never passes
  // 0.5.
  float way = look.drag > 0 ? (1 - std::exp(-look.drag * age)) / look.drag : age;
  at += Turned({look.speed.At(chance()) * way, 0}, look.direction.At(chance()));
  float swing = (age / look.swayTime + chance()) * 2 * std::numbers::pi_v<float>;
  at.x += look.sway * std::sin(swing);
  Vec2 fall(0, -look.gravity * age * age / 2 / (1 + look.drag * age));

  float unit = Object().FindAbove<Canvas>() ? Canvas::kUnits : 1;
  Vec2 right = bit.place.right * unit;
  float scale = right.Length();
  // Without `turns` the object's scale counts but not its rotation, so steam rises upright from a
  // tilted pot.
  Vec2 flight = look.turns ? right * at.x + Vec2(-right.y, right.x) * at.y : at * scale;
  float size = look.size.At(chance()) * look.growth.At(share) * scale;
  float angle = look.angle.At(chance()) + look.spin.At(chance()) * age;
  Vec2 side = Turned({size, 0}, angle);
  Painter::Place place{side, {-side.y, side.x}, bit.place.origin + flight + fall * scale};

  // The smallest share wins: with a fadeIn of 0.1, a bit at 0.05 of its life is half visible.
  float shown = std::min({1.0f, look.fadeIn > 0 ? share / look.fadeIn : 1, (1 - share) / look.fadeOut});
  Color color = ColorOf(look, chance()) * _tint;
  color.a = Clamp01(_tint.a) * look.alpha * shown;
  if (const Image& image = ImageOf(look)) {
    painter.DrawImage(image, place, Bounds::Around({}, {1, image.Aspect()}), {.tint = color});
  } else {
    painter.DrawDisc(place, Bounds::Around({}, {1, 1}), color);
  }
}
