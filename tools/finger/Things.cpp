/*
 * Tells what a player could make out about an object: where it is on the screen, whether it is
 * seen, and whether and where a press would reach it. PressPoint rules out hidden and locked
 * objects first, then tries points across the box with IsReachedAt, which asks the Pointer what is
 * hit there. Obstacle tests in the same order to name what is in the way. Locking rests on the
 * object's own components: their hooks, switches and colliders.
 */
#include "tools/finger/Things.h"

#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/OwnHook.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/kits/phase/DraggableObject.h"
#include "game/kits/polling/PollingDrag.h"
#include "tools/finger/Field.h"

namespace {

// The described fields by which a class says that it can't be taken now.
constexpr const char* kSwitches[] = {"_canDrag",         "canDrag",   "_isInteractable", "_interactable",
                                     "_canInteractable", "_isActive", "_active"};

bool HearsCollider(Component& component) {
  return HasOwnHook(component, &Component::OnColliderDown) ||
         HasOwnHook(component, &Component::OnColliderDrag) ||
         HasOwnHook(component, &Component::OnColliderUp) ||
         HasOwnHook(component, &Component::OnColliderClick);
}

bool HearsPicture(Component& component) {
  return HasOwnHook(component, &Component::OnPointerDown) ||
         HasOwnHook(component, &Component::OnPointerClick);
}

bool IsPolled(Component& component) { return dynamic_cast<PolledItem*>(&component); }

bool Listens(Component& component) {
  return HearsCollider(component) || HearsPicture(component) || IsPolled(component);
}

template <class Test>
bool AnyComponent(const SceneObject& object, Test test) {
  return std::ranges::any_of(object.Components(), [&](const auto& component) { return test(*component); });
}

bool HasColliderOff(const SceneObject& object) {
  auto isOn = [](Component& component) {
    return dynamic_cast<Collider*>(&component) && component.IsEnabled();
  };
  // False without a collider, and also as soon as one of several is enabled.
  return object.Get<Collider>() && !AnyComponent(object, isOn);
}

bool TakesHits(const SceneObject& object) {
  Ref<Picture> picture = object.Get<Picture>();
  return picture && picture->TakesHits();
}

bool WouldAnswer(Component& component) {
  if (!Listens(component)) return false;
  for (const char* name : kSwitches) {
    // A field that the class lacks yields no number, which is not equal to 0 and so locks nothing.
    if (Field::Of(component, name).Number() == 0) return false;
  }
  // A polled item looks for the finger by itself, so whether it is enabled and what its collider
  // does are not asked.
  if (IsPolled(component)) return true;
  auto* drag = dynamic_cast<DraggableObject*>(&component);
  if (!component.IsEnabled() || (drag && !drag->IsActiveDrag())) return false;
  // A picture that takes hits answers even while the collider is off. An object with no collider
  // at all passes as well.
  return (HearsPicture(component) && TakesHits(component.Object())) || !HasColliderOff(component.Object());
}

// Points of a box, from its middle outwards; then a close grid, for what is thin or mostly covered.
const std::vector<Vec2>& SharesOfBox() {
  static const std::vector<Vec2> shares = [] {
    std::vector<Vec2> points{{}};
    for (float reach : {0.2f, 0.375f}) {
      for (int turn = 0; turn < 8; ++turn)
        points.push_back(Turned({reach, 0}, static_cast<float>(turn) * 45));
    }
    // Shares are parts of the box's size, with the edge at 0.5. Each axis runs from -0.45 to 0.45
    // in 7 values; stopping at 0.5 leaves room for rounding. With the middle and two rings of 8
    // that makes 66 points.
    for (float y = -0.45f; y < 0.5f; y += 0.15f) {
      for (float x = -0.45f; x < 0.5f; x += 0.15f) points.emplace_back(x, y);
    }
    return points;
  }();
  return shares;
}

bool IsOnScreen(Vec2 pixel) { return Bounds{{}, Screen::Size()}.Contains(pixel); }

bool IsFadedOut(const SceneObject& object) {
  for (const SceneObject* above = &object; above; above = above->Parent()) {
    Ref<DrawGroup> group = above->Get<DrawGroup>();
    if (group && group->Alpha() <= 0) return true;
  }
  return false;
}

}  // namespace

const Camera& CameraOf(const SceneObject& object) {
  Ref<Canvas> canvas = object.FindAbove<Canvas>();
  return canvas && canvas->Kind() == ECanvas::Interface ? Camera::Ui() : Camera::Level();
}

Vec2 PixelOf(const SceneObject& object) { return CameraOf(object).ToScreen(object.Position()); }

Bounds BoxOf(const SceneObject& object) {
  if (Ref<Collider> collider = object.Get<Collider>()) return collider->WorldBounds();
  if (Ref<Picture> picture = object.Get<Picture>()) return picture->WorldBounds();
  if (Ref<Label> label = object.Get<Label>()) return label->WorldBounds();
  if (Ref<Collider> collider = object.Find<Collider>()) return collider->WorldBounds();
  if (Ref<Picture> picture = object.Find<Picture>()) return picture->WorldBounds();
  return {object.Position().XY(), object.Position().XY()};
}

bool IsSeen(const SceneObject& object) {
  if (!object.IsShown() || IsFadedOut(object)) return false;
  bool isDrawn = false;
  for (const Ref<Visual>& visual : object.FindAll<Visual>()) {
    if (!dynamic_cast<Picture*>(visual.OrNull()) && !dynamic_cast<Label*>(visual.OrNull())) continue;
    isDrawn = true;
    Bounds box = visual->WorldBounds();
    if (visual->IsRunning() && visual->Alpha() > 0 && !box.IsEmpty() && !IsFadedOut(visual->Object()) &&
        box.Overlaps(CameraOf(visual->Object()).Visible()))
      return true;
  }
  // An object with neither picture nor label counts as seen once it is shown; one whose pictures
  // and labels all failed the tests does not.
  return !isDrawn;
}

bool TakesPresses(const SceneObject& object) { return AnyComponent(object, Listens); }

bool IsLocked(const SceneObject& object) {
  // One component that would answer is enough to unlock the object. If none listens, the collider
  // alone decides.
  return TakesPresses(object) ? !AnyComponent(object, WouldAnswer) : HasColliderOff(object);
}

// What looks for the finger by itself is no target of the pointer: then only nothing else may be.
bool IsReachedAt(const SceneObject& object, Vec2 pixel) {
  if (!IsOnScreen(pixel)) return false;
  Ref<SceneObject> target = Pointer::TargetAt(pixel);
  if (target && target->IsBelow(object)) return true;
  Ref<Collider> collider = object.Get<Collider>();
  // An object that hears through its collider has to be found by the pointer, and it was not. A
  // polled one goes on to the tests below.
  if (collider && AnyComponent(object, HearsCollider) && !AnyComponent(object, IsPolled)) return false;
  if (collider && collider->IsRunning() && !collider->Contains(CameraOf(object).ToWorld(pixel))) return false;
  // The press may hit nothing, or something that the object itself hangs below, but no stranger.
  return !target || object.IsBelow(*target);
}

std::optional<Vec2> PressPoint(const SceneObject& object) {
  if (!object.IsShown() || IsFadedOut(object) || IsLocked(object)) return {};
  Bounds box = BoxOf(object);
  const Camera& camera = CameraOf(object);
  for (Vec2 share : SharesOfBox()) {
    // A box around (4, 2) of size (2, 1) with the share (0.2, 0) gives the world point (4.4, 2),
    // which the camera then turns into a pixel.
    Vec2 pixel = camera.ToScreen(box.Center() + Vec2(share.x * box.Size().x, share.y * box.Size().y));
    if (IsReachedAt(object, pixel)) return pixel;
  }
  return {};
}

std::string Obstacle(const SceneObject& object) {
  if (!object.IsShown() || IsFadedOut(object)) return "is hidden";
  if (IsLocked(object)) return HasColliderOff(object) ? "is locked (its collider is off)" : "is locked";
  // Only the middle is looked at from here on, so the cover that is named is the one there, though
  // PressPoint tries the other points too.
  Vec2 pixel = CameraOf(object).ToScreen(BoxOf(object).Center());
  if (!IsOnScreen(pixel)) return "is off the screen";
  Ref<SceneObject> cover = Pointer::TargetAt(pixel);
  return cover ? "is covered by " + cover->Path() : "takes no press";
}
