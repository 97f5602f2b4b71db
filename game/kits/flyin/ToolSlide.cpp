/*
 * Slides tools on and off the screen and keeps them from being dragged meanwhile. Each move begins
 * with `Lock`, which ends the running slide and blocks the three kinds of draggable found on the
 * object. An arrival runs `Settle`, which sets their start positions and lets them be dragged
 * again. A tool that is parked or has left stays locked until it is brought in.
 */
#include "game/kits/flyin/ToolSlide.h"

#include "game/kits/common/ToolDrag.h"
#include "game/kits/phase/DraggableObject.h"
#include "game/kits/polling/PollingDrag.h"

CONTENT_TYPE(ToolSlide);

ToolSlide& ToolSlide::Of(SceneObject& object) {
  if (Ref<ToolSlide> slide = object.Get<ToolSlide>()) return *slide;
  ToolSlide& slide = object.Add<ToolSlide>();
  // The first call for an object fixes its home, so it must come while the tool still stands
  // there. Later calls return the same component and keep that home.
  slide._home = object.LocalPosition();
  return slide;
}

void ToolSlide::Park(float x) {
  Lock();
  SetPosition(Position().WithX(x));
}

Tween ToolSlide::In(float seconds, Callback<> onArrived) {
  Object().SetActive(true);
  Lock();
  // `_home` is a local position, hence `Local`. `Settle` is added ahead of `onArrived`, which may
  // then rely on a tool that can be dragged.
  return _slide = Move(*this, _home, seconds)
                      .Local()
                      .OnComplete({this, &ToolSlide::Settle})
                      .OnComplete(std::move(onArrived));
}

Tween ToolSlide::Out(float x, float seconds, Callback<> onGone) {
  Lock();
  Callback<> hide(this, [this] { Object().SetActive(false); });
  return _slide = MoveX(*this, x, seconds).OnComplete(hide).OnComplete(std::move(onGone));
}

void ToolSlide::Lock() {
  _slide.Kill();
  for (const auto& tool : Object().FindAll<ToolDrag>()) tool->Lock();
  for (const auto& tool : Object().FindAll<DraggableObject>()) {
    tool->SetActiveDrag(false);
    tool->ForceStopDrag();
    tool->BackToOriginScale();
  }
  for (const auto& tool : Object().FindAll<PolledItem>()) tool->SetCanDrag(false);
}

void ToolSlide::Settle() {
  for (const auto& tool : Object().FindAll<ToolDrag>()) tool->ResetStartPosition();
  for (const auto& tool : Object().FindAll<DraggableObject>()) {
    // The place is set before dragging is allowed, so that no drag begins with a start position
    // from before the slide.
    tool->SetInitPosition();
    tool->SetActiveDrag(true);
  }
  for (const auto& tool : Object().FindAll<PolledItem>()) {
    tool->RecordStartPosition();
    tool->SetCanDrag(true);
  }
}

void ToolSlide::Park(const std::vector<Ref<SceneObject>>& tools, float x) {
  // `Of` runs before the tool is moved, so even a first call here takes the home from its proper
  // place.
  for (const auto& tool : tools) Of(*tool).Park(x);
}

// Tweens of one length end in the order in which they were made.
void ToolSlide::In(Component& owner, const std::vector<Ref<SceneObject>>& tools, float seconds,
                   Callback<> onArrived) {
  for (const auto& tool : tools) Of(*tool).In(seconds);
  // Made after the slides, so it calls back once for the whole group, when they have settled. With
  // no tools it still waits and calls.
  Sequence(owner).Wait(seconds).OnComplete(std::move(onArrived));
}

void ToolSlide::Out(Component& owner, const std::vector<Ref<SceneObject>>& tools, float x, float seconds,
                    Callback<> onGone) {
  for (const auto& tool : tools) Of(*tool).Out(x, seconds);
  Sequence(owner).Wait(seconds).OnComplete(std::move(onGone));
}
