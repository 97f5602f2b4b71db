#pragma once
#include <charconv>
#include <stdexcept>

#include "engine/scene/Describe.h"
#include "game/framework/IListExtension.h"
#include "game/framework/StringExtension.h"

class Camera;
class CanvasGroup;
class Collider;
class Image;
class Picture;
class Visual;
enum class EEase;

namespace FrameWorkUtility {

// Shows a panel, or hides it and lets the finger through.
void SetActive(CanvasGroup& canvasGroup, bool isActive);

// The value of this name, case ignored, or of this number.
template <class T>
T ToEnum(std::string_view value) {
  static const auto names = EnumNames<T>::All();
  for (const auto& [one, name] : names) {
    if (Framework::StringExtension::IsMatchWith(name, value, Framework::EStringMatchType::Exactly_IgnoreCase))
      return one;
  }
  int number = 0;
  auto [end, fault] = std::from_chars(value.data(), value.data() + value.size(), number);
  if (value.empty() || fault != std::errc() || end != value.data() + value.size()) {
    throw std::invalid_argument("\"" + std::string(value) + "\" is no " + NameOfType(typeid(T)));
  }
  return static_cast<T>(number);
}

// In place.
template <class T>
void Shuffle(std::vector<T>& list) {
  for (int n = static_cast<int>(list.size()); n > 1; --n) std::swap(list[Random::Range(0, n)], list[n - 1]);
}
// A shuffled copy.
template <class T>
std::vector<T> Shuffle(const std::vector<T>& source) {
  std::vector<T> shuffled = source;
  Shuffle(shuffled);
  return shuffled;
}

// As many as there are, up to `count`, in a new order.
template <class T>
std::vector<T> PickRandom(const std::vector<T>& source, int count) {
  std::vector<T> picked = Shuffle(source);
  if (static_cast<int>(picked.size()) > count)
    picked.erase(picked.begin() + std::max(count, 0), picked.end());
  return picked;
}
template <class T>
T PickRandom(const std::vector<T>& source) {
  return RandomItem(source);
}

// ---- Places and angles

float sign(Vec2 p1, Vec2 p2, Vec2 p3);
bool PointInTriangle(Vec2 pt, Vec2 v1, Vec2 v2, Vec2 v3);  // edges are inside
float WrapAngle(float angle);                              // above 180 it turns the other way round
float UnwrapAngle(float angle);                            // never below 0
Vec3 WrapRotation(const SceneObject& tf);
void SetLayerRecursively(SceneObject& obj, const std::string& layer);
// Turns the object's right side towards the target, by a share of the way.
void SmoothLookAt(SceneObject& tf, const SceneObject& target, float damping);
Running SmoothLookAtInSeconds(Component& self, SceneObject& tf, const SceneObject& target, float duration,
                              std::function<void()> OnCompleted = {});

// ---- Looks

void ChangeTextureProp(Picture& renderer, const Image& tex);
void ChangeColorProp(Visual& renderer, Color color);
void SetColor(Visual& renderer, Color color);
Running LerpColor(Component& self, Visual& renderer, Color color1, Color color2, float duration,
                  std::function<void()> OnCompleted = {});
void IsVisible(CanvasGroup& canvasGroup, bool isVisible, float minAlpha);
bool IsVisible(const Camera& camera, Vec3 position);
bool IsObjectVisible(const Camera& camera, const Visual& renderer);

// ---- Tweens

void DoTransform(SceneObject& tf, const SceneObject& target, float duration, float delay,
                 Callback<> OnCompleted = {});
void DoLocalTransform(SceneObject& tf, const SceneObject& target, float duration, float delay,
                      Callback<> OnCompleted = {});
void DOPunchScaleEff(Ref<SceneObject> target, float punch, EEase ease);
// A bar's width, as a share of the whole.
void DOProgress(Picture& rtf, float max, float percent, Component& owner, float duration);

// ---- Calls later, unless the component's object is hidden or destroyed before

Running OnEndOfFrame(Component& self, std::function<void()> Callback);
Running OnUpdate(Component& self, std::function<void()> Callback);
Running InUpdates(Component& self, int updates, std::function<void()> Callback);
Running OnFixedTick(Component& self, std::function<void()> Callback);
Running InFixedTicks(Component& self, int ticks, std::function<void()> Callback);
Running InSeconds(Component& self, float seconds, std::function<void()> Callback);
// Again and again; the first time after `seconds` + `interval`.
Running InSecondsInterval(Component& self, float seconds, float interval, std::function<void()> Callback);

// ---- Rays from one point to a row of others, `distance` apart. They meet colliders on this layer.

void MutipleRayCastAll(std::vector<Ref<Collider>>& result, Vec3 original, Vec3 point1, Vec3 point2,
                       float distance, const std::string& layer);
Ref<Collider> MutipleRayCast(Vec3 original, Vec3 point1, Vec3 point2, float distance,
                             const std::string& layer);

// ---- Texts and chance

std::string ToString(std::int64_t num);       // "12K", "3M", "1B"
std::string ToPercent(float num, int digit);  // "12.5%"
std::string IntToBinaryString(int input, int stringLength);
std::string LogVector2(Vec2 vector2);
void Log(const std::exception& excep);
bool GetRating(float target);  // true with this probability

}  // namespace FrameWorkUtility
