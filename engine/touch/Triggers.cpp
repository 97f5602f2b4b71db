#include "engine/touch/Triggers.h"

#include "engine/scene/WorldKeeper.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Tell.h"
#include "engine/touch/WorldShape.h"

namespace Triggers {
namespace {

using Pair = std::pair<std::uint64_t, std::uint64_t>;  // the numbers of both, the smaller first

// Two colliders that overlap, and whether their objects know it yet.
struct Contact {
  Collider* colliders[2];
  bool told[2] = {false, false};
};

struct Books {
  std::vector<Runner> running;
  std::map<Pair, Contact> contacts;
  std::uint64_t lastNumber = 0;
  std::uint64_t carriersOf = 0;  // the version of the tree that the carriers were found in
};

// Outlives every static object.
Books& AllBooks() {
  static Books& books = *new Books;
  return books;
}

Collider* Numbered(std::uint64_t number) {
  const auto& running = AllBooks().running;
  auto found = std::ranges::lower_bound(running, number, {}, &Runner::number);
  return found != running.end() && found->number == number ? found->collider : nullptr;
}

void FindCarriers() {
  Books& books = AllBooks();
  if (books.carriersOf == WorldKeeper::OrderVersion()) return;
  books.carriersOf = WorldKeeper::OrderVersion();
  for (Runner& runner : books.running) runner.carrier = runner.collider->Carrier();
}

// Sorted by their left edges, so that only neighbours need a closer look.
std::vector<Pair> FindTouching() {
  struct Entry {
    Bounds bounds;
    const Body* carrier;
    const Runner* runner;
  };
  std::vector<Entry> entries;
  std::vector<Pair> touching;
  const auto& running = Running();
  if (std::ranges::none_of(running, [](const Runner& runner) { return runner.carrier; })) return touching;
  entries.reserve(running.size());
  for (const Runner& runner : running) {
    const WorldShape& shape = runner.collider->InWorld();
    if (!shape.pieces.empty()) entries.push_back({shape.bounds, runner.carrier, &runner});
  }
  std::ranges::sort(entries, {}, [](const Entry& entry) { return entry.bounds.min.x; });
  for (auto one = entries.begin(); one != entries.end(); ++one) {
    for (auto two = one + 1; two != entries.end() && two->bounds.min.x <= one->bounds.max.x; ++two) {
      if (one->carrier == two->carrier || !one->bounds.Overlaps(two->bounds)) continue;
      const Collider& collider = *one->runner->collider;
      const Collider& other = *two->runner->collider;
      if (&collider.Object() == &other.Object() || !collider.InWorld().Overlaps(other.InWorld())) continue;
      touching.push_back(std::minmax(one->runner->number, two->runner->number));
    }
  }
  std::ranges::sort(touching);
  return touching;
}

using Hook = void (Component::*)(Collider&);

// Tells both objects, as long as the two are in contact.
void TellBoth(Pair pair, Hook hook) {
  auto& contacts = AllBooks().contacts;
  for (int side : {0, 1}) {
    auto contact = contacts.find(pair);
    if (contact == contacts.end()) return;
    contact->second.told[side] = true;
    Collider& other = *contact->second.colliders[1 - side];
    auto hears = [&](const Component& component) { return contacts.contains(pair) && component.IsRunning(); };
    TellAll(contact->second.colliders[side]->Object(), hears,
            [&](Component& component) { (component.*hook)(other); });
  }
}

// An end also reaches those on an object that was just hidden: what an entering started must stop.
void End(Pair pair) {
  auto ended = AllBooks().contacts.extract(pair);
  if (ended.empty()) return;
  Contact& contact = ended.mapped();
  for (int side : {0, 1}) {
    SceneObject& object = contact.colliders[side]->Object();
    if (!contact.told[side] || object.IsEnding()) continue;
    auto hears = [](const Component& component) { return component.IsEnabled() && component.IsLiving(); };
    TellAll(object, hears,
            [&](Component& component) { component.OnTriggerExit(*contact.colliders[1 - side]); });
  }
}

}  // namespace

const std::vector<Runner>& Running() {
  FindCarriers();
  return AllBooks().running;
}

void Add(Collider& collider) {
  Books& books = AllBooks();
  books.running.push_back({++books.lastNumber, &collider, nullptr});
  books.carriersOf = 0;
}

void Remove(Collider& collider) {
  Books& books = AllBooks();
  auto runner = std::ranges::find(books.running, &collider, &Runner::collider);
  if (runner == books.running.end()) return;
  std::uint64_t number = runner->number;
  books.running.erase(runner);
  std::vector<Pair> ending;
  for (const auto& [pair, contact] : books.contacts) {
    if (pair.first == number || pair.second == number) ending.push_back(pair);
  }
  for (Pair pair : ending) End(pair);
}

void Step() {
  auto& contacts = AllBooks().contacts;
  std::vector<Pair> touching = FindTouching();
  std::vector<Pair> before;
  for (const auto& [pair, contact] : contacts) before.push_back(pair);

  // Whoever goes from one thing to the next leaves the first before it enters the second.
  for (Pair pair : before) {
    if (!std::ranges::binary_search(touching, pair)) End(pair);
  }
  for (Pair pair : touching) {
    if (std::ranges::binary_search(before, pair)) continue;
    Collider* one = Numbered(pair.first);
    Collider* two = Numbered(pair.second);
    if (!one || !two) continue;  // a handler has just switched it off
    contacts[pair] = {{one, two}};
    TellBoth(pair, &Component::OnTriggerEnter);
  }
  for (Pair pair : before) {
    if (contacts.contains(pair)) TellBoth(pair, &Component::OnTriggerStay);
  }
}

}  // namespace Triggers
