#include "engine/motion/Transition.h"

#include "engine/draw/Canvas.h"
#include "engine/motion/Tween.h"
#include "engine/scene/World.h"

namespace {

constexpr int kOrder = 1;           // over the interface; a canvas that may open over it takes a higher one
constexpr Vec2 kCover{2800, 3000};  // hides any screen, though its ends are round

// What is there while a transition runs.
Ref<SceneObject>& Cover() {
  static auto& cover = *new Ref<SceneObject>;
  return cover;
}

Picture& AddSheet(SceneObject& cover, const char* name, Color color) {
  SceneObject& object = World::NewObject(name, &cover);
  object.SetLocalPosition({0, -kCover.y});
  auto& sheet = object.Add<Picture>();
  sheet.SetImage(Image::Panel({.color = color, .radius = kCover.x / 2}));
  sheet.SetSize(kCover);
  sheet.SetTakesHits(true);  // nobody presses what is about to go
  return sheet;
}

}  // namespace

// Two sheets rise from below, the second over the first. When nothing can be seen any more they go on
// upwards.
bool Transition::Run(const TransitionSettings& settings, float delay, Callback<> onCovered,
                     Callback<> onDone) {
  if (IsRunning()) return false;
  SceneObject& cover = World::NewObject("Transition");
  World::KeepAlive(cover);
  Cover() = cover;
  cover.Add<Canvas>().SetOrder(kOrder);
  Picture& first = AddSheet(cover, "First", settings.color);
  Picture& second = AddSheet(cover, "Second", Color::Hex(0xfff8ee));
  second.SetOrder(1);
  auto& icon = World::NewObject("Icon", &second.Object()).Add<Picture>();
  icon.SetImage("paw-prints");
  icon.SetWidth(300);
  icon.SetOrder(2);
  icon.SetAlpha(0.3f);

  auto slide = [&](Picture& sheet, float to, float share, EEase ease) {
    return MoveY(sheet, to, settings.seconds * share).Local().Ease(ease);
  };
  constexpr float kStagger = 0.3f;
  Sequence(cover)
      .Wait(delay)
      .Then(slide(first, 0, 1 - kStagger, EEase::OutQuad))
      .With(slide(second, 0, 1 - kStagger, EEase::OutQuad).Delay(settings.seconds * kStagger))
      .Call(std::move(onCovered))
      .Wait(0.05f)  // the first frame of what is new may take a little longer
      .Then(slide(second, kCover.y, 1 - kStagger, EEase::InQuad))
      .With(slide(first, kCover.y, 1 - kStagger, EEase::InQuad).Delay(settings.seconds * kStagger))
      .RealTime()
      .OnComplete({&cover, [onDone = std::move(onDone)] {
                     Clear();
                     onDone();
                   }});
  return true;
}

bool Transition::IsRunning() { return Cover() && Cover()->IsLiving(); }

void Transition::Clear() {
  if (IsRunning()) World::Destroy(*Cover());
}
