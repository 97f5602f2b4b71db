#pragma once
#include <map>

#include "engine/draw/Picture.h"
#include "engine/motion/Tween.h"
#include "engine/touch/HitGate.h"

// What a recycled list shows: it asks for the rows that are in sight only.
class IListSource {
 public:
  virtual ~IListSource() = default;
  virtual int RowCount() = 0;
  virtual float RowHeight(int row) = 0;
  // Fills a row made from the list's template.
  virtual void ShowRow(int row, SceneObject& view) = 0;
};

// A list that scrolls by dragging and by the mouse wheel, with inertia, and uses its row views again. It
// shows as much as its object's picture is large.
class ScrollList : public Component, public HitGate {
 public:
  void SetSource(Ref<IListSource> source);  // and shows it from the top
  void Reload();                            // from the top
  void Refresh();                           // the rows in sight, in place
  // Puts the row at the top of what is in sight, as far as the list reaches.
  void JumpTo(int row, Callback<> onDone = {}, float seconds = 0);
  // The view of a row in sight; empty for the others.
  Ref<SceneObject> RowView(int row) const;
  // Whether the finger moves it. A tap on a row's button counts only if the finger didn't.
  bool IsScrolling() const { return _isScrolling; }

  void OnWake() override;
  void OnFrame() override;
  // What sticks out of the list can't be hit.
  bool LetsThrough(Vec3 worldPoint) const override;

 private:
  Bounds View() const;
  float LongestWay() const;
  void FollowFinger();
  void FollowWheel();
  void Roll();
  void ShowRows();
  void HideRow(int row);

  Template<SceneObject> _row;
  float _endRoom = 0;  // below the last row
  Ref<IListSource> _source;
  std::vector<float> _tops{0};  // of each row, and the end of the last
  std::map<int, Ref<SceneObject>> _views;
  std::vector<Ref<SceneObject>> _spareViews;
  float _offset = 0;  // how far the list was moved up
  float _speed = 0;   // units a second
  std::optional<float> _finger;
  float _pressedAt = 0;
  bool _isScrolling = false;
  Tween _jump;

  BOOST_DESCRIBE_CLASS(ScrollList, (Component), (Reload, Refresh), (), (_row, _endRoom))
};
