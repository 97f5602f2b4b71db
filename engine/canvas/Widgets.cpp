/*
 * Gives pictures on a canvas their behaviour under the finger: buttons, toggles, bars, sliders and
 * panels. Button, Toggle and Slider make their picture take hits on waking, and before they act
 * they ask PanelsAreInteractable, which looks for a resting CanvasGroup on the object and all its
 * parents. State that came with the template is shown by OnEnabled in Toggle and ProgressBar.
 */
#include "engine/canvas/Widgets.h"

#include "engine/draw/Canvas.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Clock.h"
#include "engine/touch/Pointer.h"

CONTENT_TYPE(Button);
CONTENT_TYPE(Toggle);
CONTENT_TYPE(ProgressBar);
CONTENT_TYPE(Slider);
CONTENT_TYPE(PointerEvents);
CONTENT_TYPE(CanvasGroup);

namespace {

// A finger needs some room, however small the picture is.
void TakeHits(SceneObject& object) {
  Ref<Picture> picture = object.Get<Picture>();
  if (!picture) return;
  picture->SetTakesHits(true);
  constexpr float kFinger = 110;
  // A hit size that was set already is kept, and objects outside a canvas get none.
  if (object.FindAbove<Canvas>() && picture->HitSize() == Vec2()) picture->SetHitSize({kFinger, kFinger});
}

// No panel that it stands on rests.
bool PanelsAreInteractable(const SceneObject& object) {
  for (const SceneObject* above = &object; above; above = above->Parent()) {
    Ref<CanvasGroup> group = above->Get<CanvasGroup>();
    if (group && !group->IsInteractable()) return false;
  }
  return true;
}

}  // namespace

// ---- Button

void Button::OnWake() { TakeHits(Object()); }

void Button::SetInteractable(bool interactable) {
  constexpr float kFaded = 0.4f;
  _interactable = interactable;
  if (_fadesWhenOff) Object().GetOrAdd<DrawGroup>().SetAlpha(interactable ? 1 : kFaded);
}

bool Button::Answers() const { return _interactable && PanelsAreInteractable(Object()); }

void Button::Click() {
  if (Answers()) OnClick.Raise();
}

void Button::OnPointerClick() {
  constexpr double kQuick = 0.3;
  constexpr float kSamePlace = 60;
  // Shared by all buttons, since the two taps to compare fall on different ones.
  static struct {
    Ref<Button> button;
    Vec2 place;
    double time = 0;
  } last;
  bool isSecondTap = last.button && last.button != this && Clock::RealTime() - last.time < kQuick &&
                     (Pointer::Position() - last.place).Length() < kSamePlace;
  // Set for refused taps too, but button and place are not. After a tap on A at 0 seconds, taps on
  // B in the same place at 0.2 and 0.45 are both refused, the second being 0.25 after the first.
  last.time = Clock::RealTime();
  if (isSecondTap) return;
  last.button = *this;
  last.place = Pointer::Position();
  Click();
}

void Button::OnPointerDown() {
  if (!Answers()) return;
  if (!_spring) {
    if (HasTweens(Object())) return;  // it is moved by somebody else: where it rests isn't known
    // Read only while no spring runs; otherwise a quick second press would take a half-shrunk
    // scale for the resting one.
    _restScale = Object().Scale();
  }
  _pressed = true;
  _spring.Kill();
  _spring = Scale(Object(), _restScale * 0.9f, 0.06f).RealTime();
}

void Button::OnPointerUp() {
  // A press that OnPointerDown turned down has nothing to release.
  if (!std::exchange(_pressed, false)) return;
  _spring.Kill();
  _spring = Scale(Object(), _restScale, 0.25f).Ease(EEase::OutBack).RealTime();
}

void Button::OnDisabled() {
  if (!std::exchange(_pressed, false) && !_spring) return;
  _spring.Kill();
  // Set at once, so that the button isn't still shrunk when it is enabled again.
  Object().SetScale(_restScale);
}

// ---- Toggle

void Toggle::OnWake() { TakeHits(Object()); }

void Toggle::SetOn(bool on) {
  if (on == _isOn) return;
  SetOnSilently(on);
  OnChanged.Raise(on);
}

void Toggle::SetOnSilently(bool on) {
  _isOn = on;
  Show();
}

void Toggle::OnPointerClick() {
  if (PanelsAreInteractable(Object())) SetOn(!_isOn);
}

void Toggle::OnEnabled() { Show(); }

void Toggle::Show() {
  if (_on) _on->SetActive(_isOn);
  if (_off) _off->SetActive(!_isOn);
}

// ---- Bar and slider

void ProgressBar::SetValue(float value) {
  _value = Clamp01(value);
  if (_fill) _fill->SetFillAmount(_value);
}

void ProgressBar::OnEnabled() { SetValue(_value); }

void Slider::OnWake() { TakeHits(Object()); }

void Slider::OnFrame() {
  if (!_fill) return;
  Bounds box = _fill->Box();
  if (Pointer::PressedPicture() == &Object() && PanelsAreInteractable(Object())) {
    float x = _fill->Object().ToLocal(Pointer::PositionFor(*this)).x;
    float before = _value;
    // In a box from -50 to 50, x = 25 gives 0.75. SetValue clamps, so a finger held beyond the end
    // raises no further events.
    SetValue((x - box.min.x) / box.Size().x);
    if (_value != before) OnChanged.Raise(_value);
  }
  if (_knob)
    _knob->SetPosition(_fill->Object().ToWorld({Lerp(box.min.x, box.max.x, _value), box.Center().y}));
}

// ---- Panel

float CanvasGroup::Alpha() const {
  Ref<DrawGroup> group = Object().Get<DrawGroup>();
  return group ? group->Alpha() : 1;
}

void CanvasGroup::SetAlpha(float alpha) {
  // Comparing first spares a panel without a DrawGroup from getting one just to be set to 1.
  if (alpha != Alpha()) Drawn().SetAlpha(alpha);
}

void CanvasGroup::IgnoreEarlyTap() {
  constexpr float kEarly = 0.3f;
  SetInteractable(false);
  AfterReal(kEarly, [this] { SetInteractable(true); });
}
