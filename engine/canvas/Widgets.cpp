#include "engine/canvas/Widgets.h"

void Button::SetInteractable(bool interactable) { _interactable = interactable; }
void Button::Click() { OnClick.Raise(); }
void Button::OnPointerDown() {}
void Button::OnPointerUp() {}
void Button::OnPointerClick() { OnClick.Raise(); }
void Button::OnDisabled() {}

void Toggle::SetOn(bool on) {
  if (on == _isOn) return;
  SetOnSilently(on);
  OnChanged.Raise(on);
}
void Toggle::SetOnSilently(bool on) {
  _isOn = on;
  Show();
}
void Toggle::OnPointerClick() { SetOn(!_isOn); }
void Toggle::OnEnabled() { Show(); }
void Toggle::Show() {
  if (_on) _on->SetActive(_isOn);
  if (_off) _off->SetActive(!_isOn);
}

void ProgressBar::SetValue(float value) { _value = value; }
void ProgressBar::OnEnabled() {}
void Slider::OnFrame() {}

float CanvasGroup::Alpha() const { return 1; }
void CanvasGroup::SetAlpha(float) {}

void ScrollList::SetSource(Ref<IListSource> source) { _source = source; }
void ScrollList::Reload() {}
void ScrollList::Refresh() {}
void ScrollList::JumpTo(int, Callback<> onDone, float) { onDone(); }
Ref<SceneObject> ScrollList::RowView(int) const { return {}; }
bool ScrollList::IsScrolling() const { return false; }
void ScrollList::OnWake() {}
void ScrollList::OnFrame() {}
