/*
 * Turns fed finger positions, wheel notches and shakes into one steady state a frame, and tells
 * components what was pressed, dragged, released, clicked or hovered. The Feed functions only
 * store; in the touch phase Touch takes a sample, finds the picture under the finger, decides
 * whether the interface takes the press, then tells colliders and after them pictures. All of it
 * shares the one Books, which the public questions read too. A press is remembered until its
 * release, so that both go to the same object.
 */
#include "engine/touch/Pointer.h"

#include <deque>
#include <typeindex>

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/DrawTree.h"
#include "engine/scene/OwnHook.h"
#include "engine/scene/QuickCast.h"
#include "engine/scene/World.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Falling.h"
#include "engine/touch/HitGate.h"
#include "engine/touch/Tell.h"
#include "engine/touch/Triggers.h"

namespace Pointer {
namespace {

struct Sample {
  Vec2 position;
  bool held = false;
};

struct Books {
  std::deque<Sample> fed;
  Sample now;
  bool isDown = false;
  bool isUp = false;
  Ref<SceneObject> pressedCollider;
  Ref<SceneObject> pressedPicture;
  Ref<SceneObject> hovered;
  bool clickIsDropped = false;
  bool isTaken = false;
  float fedWheel = 0;
  float wheel = 0;

  Vec3 acceleration{0, -1, 0};
  bool shakeKey = false;
  bool rightButton = false;
  double shakesUntil = -1;  // in real time, after a quick stroke
};

// Outlives every static object.
Books& AllBooks() {
  static Books& books = *new Books;
  return books;
}

// Takes what was fed up to the next press or release: each gets a frame of its own.
void TakeSample() {
  Books& books = AllBooks();
  Sample before = books.now;
  while (!books.fed.empty() && books.now.held == before.held) {
    books.now = books.fed.front();
    books.fed.pop_front();
  }
  books.isDown = books.now.held && !before.held;
  books.isUp = !books.now.held && before.held;
  books.wheel = std::exchange(books.fedWheel, 0.0f);

  constexpr float kQuick = 1.5f;  // screen heights a second
  float way = (books.now.position - before.position).Length() / Screen::Size().y;
  // The way is a share of the screen's height, so the limit fits any resolution: at 60 frames a
  // second it is 1.5 / 60 = 0.025, or 25 pixels of 1000.
  if (books.rightButton && way > kQuick * Clock::RealDelta()) books.shakesUntil = Clock::RealTime() + 0.15;
}

// ---- What lies under the finger

Camera& EyeOf(const SceneObject& object) {
  Ref<Canvas> canvas = object.FindAbove<Canvas>();
  return canvas && canvas->Kind() == ECanvas::Interface ? Camera::Ui() : Camera::Level();
}

bool Covers(const Picture& picture, Vec3 point) {
  const SceneObject::Affine& place = picture.Object().WorldTransform();
  // With right and up on one line the place has no inverse, which ToLocal would need.
  if (place.right.x * place.up.y == place.right.y * place.up.x) return false;  // shrunk to nothing
  if (picture.Contains(point)) return true;
  // The hit area is in the picture's own units, so the point is brought to local space for it,
  // whereas Contains takes the world point.
  Bounds area = Bounds::Around(picture.Box().Center(), picture.HitSize());
  return !area.IsEmpty() && area.Contains(picture.Object().ToLocal(point));
}

// One closed gate on the object or anywhere above it is enough to block the hit; a gate that is
// not running has no say.
bool GatesAreOpen(const SceneObject& object, Vec3 point) {
  for (const SceneObject* above = &object; above; above = above->Parent()) {
    for (const auto& component : above->Components()) {
      const auto* gate = QuickCast<HitGate>(*component);
      if (gate && component->IsRunning() && !gate->LetsThrough(point)) return false;
    }
  }
  return true;
}

// The front-most picture under the finger that takes hits and passes the test; null if there is none.
template <class Test>
Picture* FindHit(Test test) {
  // The interface is searched through first, and any hit there hides the whole level. Each round
  // has its own camera, so the same finger gives another world point.
  for (ECanvas where : {ECanvas::Interface, ECanvas::Level}) {
    const Camera& eye = where == ECanvas::Level ? Camera::Level() : Camera::Ui();
    Vec3 point = eye.ToWorld(Position());
    Picture* front = nullptr;
    const DrawTree* arranged = nullptr;
    for (Picture* picture : DrawTree::PicturesOf(where)) {
      if (!picture->TakesHits() || !Covers(*picture, point) || !test(*picture) ||
          !GatesAreOpen(*picture, point))
        continue;
      // The draw order is asked for only once a second candidate turns up. From then on arranged
      // is set whenever front is, which the next line relies on.
      if (front && !arranged) arranged = &DrawTree::Now();
      if (!front || arranged->IsBefore(*picture, *front)) front = picture;
    }
    if (front) return front;
  }
  return nullptr;
}

// Whether a press on the object would reach anybody.
bool AnswersPresses(const SceneObject& object) {
  // The answer is kept for each component type, as the hooks belong to the type. Whether a
  // component runs can change at any time and is asked before the lookup.
  static std::unordered_map<std::type_index, bool> known;
  return std::ranges::any_of(object.Components(), [](const auto& component) {
    if (!component->IsRunning()) return false;
    auto [entry, isNew] = known.try_emplace(typeid(*component));
    if (isNew) {
      entry->second = HasOwnHook(*component, &Component::OnColliderDown) ||
                      HasOwnHook(*component, &Component::OnColliderDrag) ||
                      HasOwnHook(*component, &Component::OnColliderUp) ||
                      HasOwnHook(*component, &Component::OnColliderClick);
    }
    return entry->second;
  });
}

bool IsOver(const Collider& collider) { return collider.Contains(PositionFor(collider)); }

SceneObject* TopCollider() {
  SceneObject* top = nullptr;
  for (const Triggers::Runner& runner : Triggers::Running()) {
    if (!IsOver(*runner.collider)) continue;
    SceneObject& object = runner.collider->Object();
    if (AnswersPresses(object) && (!top || IsInFront(object, *top))) top = &object;
  }
  return top;
}

// ---- Who hears of it

void Tell(Ref<SceneObject> object, void (Component::*hook)()) {
  if (!object) return;
  TellAll(
      *object, [](const Component& component) { return component.IsRunning(); },
      [&](Component& component) { (component.*hook)(); });
}

void TellColliders() {
  Books& books = AllBooks();
  if (books.isDown) {
    // A press the interface has taken stores null, so the drags and the release that follow reach
    // no collider either.
    books.pressedCollider = books.isTaken ? nullptr : TopCollider();
    Tell(books.pressedCollider, &Component::OnColliderDown);
  } else if (books.now.held) {
    Tell(books.pressedCollider, &Component::OnColliderDrag);
  } else if (books.isUp) {
    Ref<SceneObject> pressed = std::exchange(books.pressedCollider, nullptr);
    if (!pressed) return;
    // Worked out before anyone hears of the release, because a hook may move the object or switch
    // it off. Any one of the object's colliders under the finger will do for a click.
    bool isOver = std::ranges::any_of(Triggers::Running(), [&](const Triggers::Runner& runner) {
      return pressed == &runner.collider->Object() && IsOver(*runner.collider);
    });
    Tell(pressed, &Component::OnColliderUp);
    if (isOver) Tell(pressed, &Component::OnColliderClick);
  }
}

void TellPictures(Ref<SceneObject> hit) {
  Books& books = AllBooks();
  // Hovering is settled before the press, so an object hears that the pointer entered before it
  // hears of the press.
  if (books.hovered != hit) {
    Tell(std::exchange(books.hovered, hit), &Component::OnPointerExit);
    Tell(hit, &Component::OnPointerEnter);
  }
  if (books.isDown) {
    books.clickIsDropped = false;
    books.pressedPicture = hit;
    Tell(hit, &Component::OnPointerDown);
  } else if (books.isUp) {
    Ref<SceneObject> pressed = std::exchange(books.pressedPicture, nullptr);
    // DropClick has already told the release, so neither a second one nor a click may follow.
    if (books.clickIsDropped) return;
    Tell(pressed, &Component::OnPointerUp);
    if (pressed == hit) Tell(pressed, &Component::OnPointerClick);
  }
}

void Touch() {
  TakeSample();
  Picture* picture = FindHit([](const Picture&) { return true; });
  Ref<SceneObject> hit = picture ? &picture->Object() : nullptr;
  // Decided only at the press and kept until the next one, so sliding off a button does not hand
  // the finger to the level. It must come before TellColliders, which reads it.
  if (AllBooks().isDown) AllBooks().isTaken = hit && &EyeOf(*hit) == &Camera::Ui();
  TellColliders();
  TellPictures(hit);
}

// Only its making matters: it enters the steps before the program's main part runs. Falling goes
// first, so that Triggers sees bodies where this frame's fall has put them.
[[maybe_unused]] const bool hasShares = [] {
  World::During(World::Phase::Physics, [] {
    Falling::Step();
    Triggers::Step();
  });
  World::During(World::Phase::Touch, &Touch);
  return true;
}();

}  // namespace

Vec2 Position() { return AllBooks().now.position; }
bool IsDown() { return AllBooks().isDown; }
bool IsHeld() { return AllBooks().now.held; }
bool IsUp() { return AllBooks().isUp; }
Vec3 WorldPosition() { return Camera::Level().ToWorld(Position()); }
Vec3 PositionFor(const SceneObject& object) { return EyeOf(object).ToWorld(Position()); }

bool IsOverUi(std::string_view layer) {
  return FindHit([&](const Picture& picture) {
    if (layer.empty()) return true;
    // The layer may be set on the picture's object or on anything above it.
    const SceneObject* object = &picture.Object();
    while (object && object->Layer() != layer) object = object->Parent();
    return object != nullptr;
  });
}

bool IsTaken() { return AllBooks().now.held && AllBooks().isTaken; }
Ref<SceneObject> PressedPicture() { return AllBooks().pressedPicture; }
Ref<SceneObject> TargetAt(Vec2 pixel) {
  // FindHit and TopCollider read the shared position, so it is swapped for the asked pixel and
  // must be put back before returning.
  Vec2 before = std::exchange(AllBooks().now.position, pixel);
  Picture* picture = FindHit([](const Picture&) { return true; });
  SceneObject* target = picture ? &picture->Object() : nullptr;
  // An interface picture keeps its place; otherwise a collider that answers presses goes before a
  // picture of the level.
  if (!target || &EyeOf(*target) != &Camera::Ui()) {
    if (SceneObject* collider = TopCollider()) target = collider;
  }
  AllBooks().now.position = before;
  return target;
}
float Wheel() { return AllBooks().wheel; }
void DropClick() {
  // The exchange lets only the first call in a press tell the release; the next press clears the
  // mark.
  if (!std::exchange(AllBooks().clickIsDropped, true))
    Tell(AllBooks().pressedPicture, &Component::OnPointerUp);
}

Vec3 Acceleration() {
  const Books& books = AllBooks();
  if (!books.shakeKey && Clock::RealTime() > books.shakesUntil) return books.acceleration;
  // There and back, six frames each way.
  return books.acceleration + Vec3(Clock::Frame() / 6 % 2 == 0 ? 3.0f : -3.0f, 0);
}

void Feed(Vec2 position, bool held) {
  // Half a fingertip: so that enough of what is dropped at the edge stays in reach.
  constexpr float kRim = 24;
  Vec2 most = Screen::Size() - Vec2(kRim, kRim);
  // Queued and not applied at once, so that a quick tap between two frames is not lost.
  AllBooks().fed.push_back(
      {{std::clamp(position.x, kRim, most.x), std::clamp(position.y, kRim, most.y)}, held});
}
void FeedWheel(float notches) { AllBooks().fedWheel += notches; }
void FeedAcceleration(Vec3 acceleration) { AllBooks().acceleration = acceleration; }
void FeedShake(bool key, bool rightButton) {
  AllBooks().shakeKey = key;
  AllBooks().rightButton = rightButton;
}

// Forgets a press under way and all that is still queued, without telling any object of a release.
void Reset() { AllBooks() = {}; }

}  // namespace Pointer
