#pragma once
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

// Answers a tap on its object's picture. It dips while pressed.
class Button : public Component {
 public:
  Event<> OnClick;
  bool IsInteractable() const { return _interactable; }
  void SetInteractable(bool interactable);
  // What a tap does, for plays and tests.
  void Click();

  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerClick() override;
  void OnDisabled() override;

 private:
  bool _interactable = true;
  Vec3 _restScale;
  bool _pressed = false;

  BOOST_DESCRIBE_CLASS(Button, (Component), (OnClick, SetInteractable, Click), (), (_interactable))
};

// A switch between two states; shows `_on` or `_off`.
class Toggle : public Component {
 public:
  Event<bool> OnChanged;
  bool IsOn() const { return _isOn; }
  void SetOn(bool on);  // raises the event if it changes
  void SetOnSilently(bool on);
  void OnPointerClick() override;
  void OnEnabled() override;

 private:
  void Show();
  bool _isOn = false;
  Ref<SceneObject> _on;
  Ref<SceneObject> _off;

  BOOST_DESCRIBE_CLASS(Toggle, (Component), (OnChanged, SetOn), (), (_isOn, _on, _off))
};

// Shows a share from 0 to 1 by how far its picture is filled.
class ProgressBar : public Component {
 public:
  float Value() const { return _value; }
  void SetValue(float value);
  void OnEnabled() override;

 protected:
  Ref<Picture> _fill = ".";
  float _value = 0;

  BOOST_DESCRIBE_CLASS(ProgressBar, (Component), (SetValue), (_fill, _value), ())
};

// A bar that the finger sets, with a knob that rides on its end. Its object's picture takes the hits.
class Slider : public ProgressBar {
 public:
  Event<float> OnChanged;  // by the finger only
  void OnFrame() override;

 private:
  Ref<SceneObject> _knob;

  BOOST_DESCRIBE_CLASS(Slider, (ProgressBar), (OnChanged), (), (_knob))
};

// What can be listened to on any picture that takes hits, with entries that come and go.
class PointerEvents : public Component {
 public:
  Event<> OnDown;
  Event<> OnUp;
  Event<> OnClick;
  void OnPointerDown() override { OnDown.Raise(); }
  void OnPointerUp() override { OnUp.Raise(); }
  void OnPointerClick() override { OnClick.Raise(); }

  BOOST_DESCRIBE_CLASS(PointerEvents, (Component), (OnDown, OnUp, OnClick), (), ())
};

// A panel's common switches. Alpha 0 is still hit.
class CanvasGroup : public Component {
 public:
  float Alpha() const;
  void SetAlpha(float alpha);
  // Off, the finger passes through everything below.
  bool BlocksHits() const { return _blocksHits; }
  void SetBlocksHits(bool blocks) { _blocksHits = blocks; }
  // Off, its buttons rest.
  bool IsInteractable() const { return _interactable; }
  void SetInteractable(bool interactable) { _interactable = interactable; }

 private:
  bool _blocksHits = true;
  bool _interactable = true;

  BOOST_DESCRIBE_CLASS(CanvasGroup, (Component), (SetAlpha, SetBlocksHits, SetInteractable), (),
                       (_blocksHits, _interactable))
};

// What a recycled list shows: it asks for the rows that are in sight only.
class IListSource {
 public:
  virtual ~IListSource() = default;
  virtual int RowCount() = 0;
  virtual float RowHeight(int row) = 0;
  // Fills a row made from the list's template.
  virtual void ShowRow(int row, SceneObject& view) = 0;
};

// A list that scrolls by dragging, with inertia, and uses its row views again.
class ScrollList : public Component {
 public:
  void SetSource(Ref<IListSource> source);
  void Reload();   // from the top
  void Refresh();  // the rows in sight, in place
  void JumpTo(int row, Callback<> onDone = {}, float seconds = 0);
  // The view of a row in sight; empty for the others.
  Ref<SceneObject> RowView(int row) const;
  // A tap on a row's button counts only if the finger didn't scroll.
  bool IsScrolling() const;

  void OnWake() override;
  void OnFrame() override;

 private:
  Template<SceneObject> _row;
  Vec2 _viewSize{1080, 1500};
  Ref<IListSource> _source;
  float _offset = 0;
  float _speed = 0;
  std::vector<Ref<SceneObject>> _views;

  BOOST_DESCRIBE_CLASS(ScrollList, (Component), (Reload, Refresh), (), (_row, _viewSize))
};
