#include <nlohmann/json.hpp>

#include "engine/draw/Camera.h"
#include "engine/draw/Displacement.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "game/framework/AudioManager.h"
#include "game/kits/forms/Arrival.h"
#include "game/kits/forms/Seen.h"
#include "game/kits/forms/Tool.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/Outro.h"

namespace Forms {
namespace {

// What a template says under "ending".
struct EndingFacts {
  std::vector<Ref<SceneObject>> result;  // they move as one
  std::vector<Ref<SceneObject>> leave;   // besides the tools
  float width = 0.8f;  // the share of the screen's width that it fills; 0 leaves it where it is
  Vec2 at{0, 0.02f};   // from the screen's middle, in shares of its width and height
  float seen = 2;      // seconds from its arrival to the popup
  bool chime = true;   // off where the level rings for its result itself
  Event<> begin;
  Event<> shine;  // when it has arrived

  BOOST_DESCRIBE_CLASS(EndingFacts, (), (result, leave, width, at, seen, chime, begin, shine), (), ())
};

constexpr float kToolsGo = 0.2f;  // seconds before the result sets off
constexpr float kResultComes = 0.6f;
constexpr float kMostHeight = 0.62f;  // of the screen's

// Where it lies among all that the level draws.
int OuterOrder(const Picture& picture) {
  int order = picture.Order();
  for (const SceneObject* above = &picture.Object(); above; above = above->Parent()) {
    if (Ref<DrawGroup> group = above->Get<DrawGroup>()) order = group->Order();
  }
  return order;
}

}  // namespace

// The last picture of a level: tools leave, the result comes to the middle and shines. It begins with the
// win, whoever calls that, and the popup waits until it has been seen.
class Ending : public Component, public Outro {
 public:
  // For levels that show their result a while before they win.
  void ShowEnding() { BeginOutro(); }

  float BeginOutro() override {
    if (!_began) {
      _began = Clock::Time();
      Run(Show());
    }
    return kToolsGo + kResultComes + _facts.seen - static_cast<float>(Clock::Time() - *_began);
  }

  static void Make(SceneObject& object, const Json& node, ContentReader& reader) {
    auto& ending = object.GetOrAdd<Ending>();
    reader.Later([&] {
      ReadKey(ending._facts, node, "ending", reader);
      if (!node["ending"].contains("result")) reader.Fail("ending: wants a \"result\"");
    });
  }

 private:
  Task Show() {
    std::erase_if(_facts.result, [](const Ref<SceneObject>& one) { return !one; });
    ClearAway();
    for (const Ref<SceneObject>& one : _facts.result) one->SetActive(true);
    _facts.begin.Raise();
    co_await Seconds(kToolsGo);
    co_await Animate(*this, 0, 1, kResultComes, [this](float share) { Bring(share); }).Ease(EEase::OutBack);
    Shine();
    _facts.shine.Raise();
  }

  void ClearAway() {
    std::vector<Ref<SceneObject>> leaving = _facts.leave;
    for (const Ref<Tool>& tool : Level().FindAll<Tool>()) {
      auto belongs = [&](const Ref<SceneObject>& one) {
        return tool->Object().IsBelow(*one) || one->IsBelow(*tool);
      };
      if (std::ranges::none_of(_facts.result, belongs)) leaving.emplace_back(tool->Object());
    }
    for (const Ref<SceneObject>& one : leaving) {
      if (one && one->IsShown()) Arrival::SendOff(*one);
    }
  }

  SceneObject& Level() const {
    Ref<BaseLevel> level = Object().FindAbove<BaseLevel>();
    return level ? level->Object() : Object();
  }

  // Only its drawing moves, so that whatever clips and steps still do to it goes on.
  void Bring(float share) {
    Bounds box;
    for (const Ref<SceneObject>& one : _facts.result) {
      if (one) box = box.With(SeenBounds(*one));
    }
    _goal = box;
    if (_facts.width <= 0 || box.IsEmpty()) return;
    Vec2 screen = Vec2(11.25f, 20) * ScreenUnit();
    float scale = std::min(screen.x * _facts.width / box.Size().x, screen.y * kMostHeight / box.Size().y);
    Vec2 middle = Camera::Level().Position().XY() + Vec2(_facts.at.x * screen.x, _facts.at.y * screen.y);
    _goal = Bounds::Around(middle, box.Size() * scale);
    auto shift =
        Displacement::Around(box.Center(), Lerp(1.0f, scale, share), (middle - box.Center()) * share);
    for (const Ref<SceneObject>& one : _facts.result) {
      auto holds = [&](const Ref<SceneObject>& other) {
        return other && other != one && one->IsBelow(*other);
      };
      if (one && std::ranges::none_of(_facts.result, holds)) Displacement::Set(*this, *one, shift);
    }
  }

  void Shine() {
    if (_facts.chime) AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    const float unit = ScreenUnit();
    int backmost = kOverAll;
    for (const Ref<SceneObject>& one : _facts.result) {
      if (!one) continue;
      for (const Picture* picture : PicturesOf(*one)) backmost = std::min(backmost, OuterOrder(*picture));
    }
    auto& rays = NewLight("EndingRays", {}, 0).Add<Picture>();
    rays.SetImage(MarkNamed("rays"));
    rays.SetWidth(std::max({_goal.Size().x, _goal.Size().y, 6 * unit}) * 1.9f);
    rays.SetOrder(backmost);
    Scale(rays, 1, 0.5f);
    TurnBy(rays, -360, 30).Ease(EEase::Linear).Loops(-1);

    for (Vec2 corner : {Vec2(-1, 0.8f), Vec2(1, 0.5f), Vec2(-0.2f, -0.8f)}) {
      Vec2 way(corner.x * _goal.Size().x * 0.3f, corner.y * _goal.Size().y * 0.3f);
      auto& sparkle = NewLight("EndingSparkle", way, unit * 0.85f).Add<Effect>();
      sparkle.SetLook("sparkle");
      sparkle.SetOrder(kOverAll);
      sparkle.Play();
      After(1.1f + corner.x * 0.2f, [sparkle = Ref(sparkle)] { sparkle->Play(); });
    }
  }

  // A little deeper than the result: of the same order, it lies just behind.
  SceneObject& NewLight(std::string name, Vec2 way, float scale) {
    SceneObject& light = World::NewObject(std::move(name), &Level());
    light.SetPosition(Vec3(_goal.Center() + way).WithZ(1));
    light.SetScale(scale);
    return light;
  }

  EndingFacts _facts;
  std::optional<double> _began;
  Bounds _goal;  // where the result is drawn in the end

  BOOST_DESCRIBE_CLASS(Ending, (Component), (ShowEnding), (), (_facts))
};

const Content::Keys endingKeys({"ending"}, &Ending::Make);

}  // namespace Forms

CONTENT_TYPE(Forms::Ending);
