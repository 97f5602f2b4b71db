#include "game/framework/FrameWorkUtility.h"

#include "engine/base/Log.h"
#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/scene/World.h"
#include "engine/touch/Collider.h"
#include "game/framework/DelayedCallExtension.h"

namespace FrameWorkUtility {

void SetActive(CanvasGroup& canvasGroup, bool isActive) { IsVisible(canvasGroup, isActive, 0); }

float sign(Vec2 p1, Vec2 p2, Vec2 p3) {
  return (p1.x - p3.x) * (p2.y - p3.y) - (p2.x - p3.x) * (p1.y - p3.y);
}

bool PointInTriangle(Vec2 pt, Vec2 v1, Vec2 v2, Vec2 v3) {
  auto [least, most] = std::minmax({sign(pt, v1, v2), sign(pt, v2, v3), sign(pt, v3, v1)});
  return least >= 0 || most <= 0;
}

float WrapAngle(float angle) {
  float rest = std::fmod(angle, 360.0f);
  return rest > 180 ? rest - 360 : rest;
}

float UnwrapAngle(float angle) { return angle >= 0 ? angle : 360 - std::fmod(-angle, 360.0f); }

Vec3 WrapRotation(const SceneObject& tf) {
  Vec3 angles = tf.Angles();
  auto wrapped = [](float angle) { return WrapAngle(WrappedAngle(angle)); };
  return {wrapped(angles.x), wrapped(angles.y), wrapped(angles.z)};
}

void SetLayerRecursively(SceneObject& obj, const std::string& layer) {
  obj.SetLayer(layer);
  for (SceneObject* child : obj.Children()) SetLayerRecursively(*child, layer);
}

void SmoothLookAt(SceneObject& tf, const SceneObject& target, float damping) {
  Vec3 way = target.Position() - tf.Position();
  float turn = DeltaAngle(tf.Angle(), Degrees(std::atan2(way.y, way.x)));
  tf.SetAngle(tf.Angle() + turn * Clamp01(Clock::DeltaTime() * damping));
}

namespace {

// Calls `step` each frame with the share of the time that has passed.
Task OverTime(Component&, float duration, std::function<void(float)> step,
              std::function<void()> OnCompleted) {
  for (float t = 0; t < 1;) {
    t += Clock::DeltaTime() / duration;
    step(Clamp01(t));
    co_await NextFrame();
  }
  if (OnCompleted) OnCompleted();
}

Task AtIntervals(Component& self, float seconds, float interval, std::function<void()> Callback) {
  co_await Seconds(seconds);
  while (self.Object().IsShown()) {
    co_await Seconds(interval);
    if (Callback) Callback();
  }
}

}  // namespace

Running SmoothLookAtInSeconds(Component& self, SceneObject& tf, const SceneObject& target, float duration,
                              std::function<void()> OnCompleted) {
  auto turn = [tf = Ref(tf), target = Ref(target)](float t) {
    Vec3 way = target->Position() - tf->Position();
    tf->SetAngle(tf->Angle() + DeltaAngle(tf->Angle(), Degrees(std::atan2(way.y, way.x))) * t);
  };
  return self.StartRoutine(OverTime(self, duration, turn, std::move(OnCompleted)));
}

Running LerpColor(Component& self, Visual& renderer, Color color1, Color color2, float duration,
                  std::function<void()> OnCompleted) {
  auto blend = [=, renderer = Ref(renderer)](float t) {
    renderer->SetTint(Lerp(color1, color2, t * t * (3 - 2 * t)));
  };
  return self.StartRoutine(OverTime(self, duration, blend, std::move(OnCompleted)));
}

void ChangeTextureProp(Picture& renderer, const Image& tex) { renderer.SetImage(tex); }
void ChangeColorProp(Visual& renderer, Color color) { renderer.SetTint(color); }
void SetColor(Visual& renderer, Color color) { renderer.SetTint(color); }

void IsVisible(CanvasGroup& canvasGroup, bool isVisible, float minAlpha) {
  canvasGroup.SetAlpha(isVisible ? 1 : minAlpha);
  canvasGroup.SetBlocksHits(isVisible);
}

bool IsVisible(const Camera& camera, Vec3 position) { return camera.Visible().Contains(position); }

bool IsObjectVisible(const Camera& camera, const Visual& renderer) {
  return camera.Visible().Overlaps(renderer.WorldBounds());
}

void DoTransform(SceneObject& tf, const SceneObject& target, float duration, float delay,
                 Callback<> OnCompleted) {
  Move(tf, target.Position(), duration).Delay(delay);
  Turn(tf, target.Angle(), duration).Delay(delay).OnComplete(std::move(OnCompleted));
}

void DoLocalTransform(SceneObject& tf, const SceneObject& target, float duration, float delay,
                      Callback<> OnCompleted) {
  Move(tf, target.LocalPosition(), duration).Local().Delay(delay);
  Turn(tf, target.LocalAngles().z, duration).Local().Delay(delay).OnComplete(std::move(OnCompleted));
}

void DOPunchScaleEff(Ref<SceneObject> target, float punch, EEase ease) {
  if (!target) return;
  KillTweens(*target);
  PunchScale(*target, {punch, punch, punch}, 0.15f, 2, 1).Ease(ease);
}

void DOProgress(Picture& rtf, float max, float percent, Component& owner, float duration) {
  Vec2 before = rtf.Size(), after(max * percent, before.y);
  if (duration <= 0) return rtf.SetSize(after);
  auto grow = [=, rtf = Ref(rtf)](float t) { rtf->SetSize(Lerp(before, after, t)); };
  owner.StartRoutine(OverTime(owner, duration, grow, {}));
}

Running OnEndOfFrame(Component& self, std::function<void()> Callback) {
  return InUpdates(self, 1, std::move(Callback));
}
Running OnUpdate(Component& self, std::function<void()> Callback) {
  return InUpdates(self, 1, std::move(Callback));
}
Running InUpdates(Component& self, int updates, std::function<void()> Callback) {
  return InvokeDelayFrame(self, updates, std::move(Callback));
}
Running OnFixedTick(Component& self, std::function<void()> Callback) {
  return InFixedTicks(self, 1, std::move(Callback));
}
Running InFixedTicks(Component& self, int ticks, std::function<void()> Callback) {
  return InvokeDelay(self, static_cast<float>(ticks) * Clock::kFrame, std::move(Callback));
}
Running InSeconds(Component& self, float seconds, std::function<void()> Callback) {
  return InvokeDelay(self, seconds, std::move(Callback));
}
Running InSecondsInterval(Component& self, float seconds, float interval, std::function<void()> Callback) {
  return self.StartRoutine(AtIntervals(self, seconds, interval, std::move(Callback)));
}

void MutipleRayCastAll(std::vector<Ref<Collider>>& result, Vec3 original, Vec3 point1, Vec3 point2,
                       float distance, const std::string& layer) {
  constexpr float kStep = 0.05f;  // along a ray
  result.clear();
  std::vector<Ref<Collider>> colliders;
  for (SceneObject* root : World::Roots()) {
    for (const auto& collider : root->FindAll<Collider>()) {
      if (collider->IsRunning() && collider->Object().Layer() == layer) colliders.push_back(collider);
    }
  }
  Vec3 row = point2 - point1;
  for (float at = 0; at <= row.Length(); at += distance) {
    Vec3 ray = point1 + row.Normalized() * at - original;
    for (float along = 0; along <= ray.Length(); along += kStep) {
      std::erase_if(colliders, [&](const Ref<Collider>& collider) {
        if (!collider->Contains(original + ray.Normalized() * along)) return false;
        result.push_back(collider);
        return true;
      });
    }
  }
}

Ref<Collider> MutipleRayCast(Vec3 original, Vec3 point1, Vec3 point2, float distance,
                             const std::string& layer) {
  std::vector<Ref<Collider>> hits;
  MutipleRayCastAll(hits, original, point1, point2, distance, layer);
  return hits.empty() ? Ref<Collider>() : hits.front();
}

std::string ToString(std::int64_t num) {
  constexpr std::pair<std::int64_t, char> kUnits[] = {{1'000'000'000, 'B'}, {1'000'000, 'M'}, {1'000, 'K'}};
  if (num >= -10'000 && num <= 10'000) return std::to_string(num);
  for (auto [unit, letter] : kUnits) {
    if (num / unit != 0) return std::to_string(num / unit) + letter;
  }
  return std::to_string(num);
}

std::string ToPercent(float num, int digit) { return fmt::format("{:.{}f}%", num * 100, digit); }

std::string IntToBinaryString(int input, int stringLength) {
  return fmt::format("{:0>{}}", fmt::format("{:b}", static_cast<unsigned>(input)), stringLength);
}

std::string LogVector2(Vec2 vector2) { return fmt::format("{}  {}", vector2.x, vector2.y); }

void Log(const std::exception& excep) { ::Log::Error(std::string("[Exception]") + excep.what()); }

bool GetRating(float target) { return Random::Range(0.0f, 1.0f) <= target; }

}  // namespace FrameWorkUtility
