/*
 * Gives each `Living` a slot in shared tables, by which handles find out whether it still exists.
 * A handle remembers slot and generation; the end of a `Living` raises the generation, so older
 * handles fail even after the slot is reused.
 */
#include "engine/base/Ref.h"

#include <boost/core/demangle.hpp>
#include <vector>

namespace {

// Slot 0 is never given out, so an empty handle is never good. The tables outlive every static object.
struct Slots {
  std::vector<std::uint32_t> generations{0};
  std::vector<Living*> living{nullptr};
  std::vector<std::uint32_t> unused;
};

Slots& AllSlots() {
  static Slots& slots = *new Slots;
  return slots;
}

}  // namespace

Living::Living() {
  Slots& slots = AllSlots();
  if (slots.unused.empty()) {
    _slot = static_cast<std::uint32_t>(slots.generations.size());
    slots.generations.push_back(1);
    slots.living.push_back(this);
  } else {
    _slot = slots.unused.back();
    slots.unused.pop_back();
    slots.living[_slot] = this;
  }
}

Living::~Living() {
  Slots& slots = AllSlots();
  // If slot 5 was at 1, old handles hold (5, 1) while the successor's get (5, 2). The pointer left
  // in `living` isn't handed out, as `OrNull` compares generations first.
  ++slots.generations[_slot];
  slots.unused.push_back(_slot);
}

LifeHandle::LifeHandle(const Living& living)
    : slot(living._slot), generation(AllSlots().generations[living._slot]) {}

bool LifeHandle::IsGood() const { return slot != 0 && AllSlots().generations[slot] == generation; }

Living* LifeHandle::OrNull() const { return IsGood() ? AllSlots().living[slot] : nullptr; }

void ThrowMissingReference(const std::type_info& type) {
  throw MissingReference("a reference to " + boost::core::demangle(type.name()) + " is empty");
}
