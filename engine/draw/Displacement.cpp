/*
 * Keeps a flat list of shifts, each tied to whoever set it and to the object it moves, and
 * composes them when asked where an object is drawn. An entry counts while both its ends live;
 * dead ones leave the list at the next Drop. Lingering entries decide what is collected for
 * drawing, so their coming and going also reports a changed order.
 */
#include "engine/draw/Displacement.h"

#include "engine/scene/WorldKeeper.h"

namespace Displacement {
namespace {

struct Entry {
  Ref<Living> by;
  Ref<SceneObject> object;
  Shift shift;
  bool lingers;

  explicit operator bool() const { return by && object; }
};

std::vector<Entry>& Entries() {
  static auto& entries = *new std::vector<Entry>;
  return entries;
}

template <class Test>
void Drop(Test test) {
  std::erase_if(Entries(), [&](const Entry& entry) {
    bool goes = !entry || test(entry);
    if (goes && entry.lingers) WorldKeeper::OrderChanged();
    return goes;
  });
}

}  // namespace

Shift Around(Vec2 point, float scale, Vec2 moved) {
  // The point itself stays put: at 10 with scale 2 the origin is -10, and 2 * 10 - 10 is 10 again.
  return {{scale, 0}, {0, scale}, point * (1 - scale) + moved};
}

void Set(Living& by, SceneObject& object, const Shift& shift, bool lingers) {
  auto isSame = [&](const Entry& entry) { return entry.by == &by && entry.object == &object; };
  auto known = std::ranges::find_if(Entries(), isSame);
  if (known != Entries().end() && known->lingers == lingers) {
    known->shift = shift;
    return;
  }
  Drop(isSame);
  Entries().push_back({by, object, shift, lingers});
  if (lingers) WorldKeeper::OrderChanged();
}

void Clear(const Living& by) {
  Drop([&](const Entry& entry) { return entry.by == &by; });
}

Shift Of(const SceneObject& object) {
  Shift all;
  // From the object upwards: the nearest shift acts first, and those of its parents act on the
  // result.
  for (const SceneObject* above = &object; above && !Entries().empty(); above = above->Parent()) {
    for (const Entry& entry : Entries()) {
      if (entry.object != above || !entry) continue;
      all = {entry.shift.Turn(all.right), entry.shift.Turn(all.up), entry.shift.Apply(all.origin)};
    }
  }
  return all;
}

bool Lingers(const SceneObject& object) {
  return std::ranges::any_of(
      Entries(), [&](const Entry& entry) { return entry.lingers && entry && entry.object == &object; });
}

bool LingersBelow(const SceneObject& object) {
  return std::ranges::any_of(
      Entries(), [&](const Entry& entry) { return entry.lingers && entry && entry.object->IsBelow(object); });
}

}  // namespace Displacement
