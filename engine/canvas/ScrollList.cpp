/*
 * Shows a long list with few objects: row heights are summed into `_tops`, and ShowRows gives a
 * view to those rows that the current `_offset` brings into sight. Finger, wheel, inertia and
 * jumps do no more than change `_offset` and `_speed`; OnFrame reads the input first, rolls if no
 * finger is down, then places the rows. Views of rows that leave go to `_spareViews` and are
 * filled again for others. Reload must run when the number or heights of rows change, since
 * `_tops` is built nowhere else.
 */
#include "engine/canvas/ScrollList.h"

#include "engine/canvas/CanvasPlace.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"

CONTENT_TYPE(ScrollList);

void ScrollList::OnWake() {
  auto& picture = Object().GetOrAdd<Picture>();
  picture.SetTakesHits(true);  // the gaps between rows can be dragged too
  // Rows that are half in sight end at the list's edge.
  auto& group = Object().GetOrAdd<DrawGroup>();
  group.SetOrder(picture.Order());
  group.SetMasking(EMasking::Inside);
  // A child carries the mask, sized by CanvasPlace to the list's own picture.
  SceneObject& edge = World::NewObject("Edge", &Object());
  edge.Add<Picture>().SetImage(Image::Panel({.radius = 0}));
  edge.Add<Mask>();
  auto& place = edge.Add<CanvasPlace>();
  place.SetFull({});
  place.Update();
}

void ScrollList::SetSource(Ref<IListSource> source) {
  _source = source;
  Reload();
}

void ScrollList::Reload() {
  // Holds one entry more than there are rows: heights 50 and 80 give {0, 50, 130}.
  _tops = {0};
  for (int row = 0; _source && row < _source->RowCount(); ++row)
    _tops.push_back(_tops.back() + _source->RowHeight(row));
  while (!_views.empty()) HideRow(_views.begin()->first);
  _jump.Kill();
  _offset = _speed = 0;
  ShowRows();
}

void ScrollList::Refresh() {
  for (const auto& [row, view] : _views) _source->ShowRow(row, *view);
}

void ScrollList::JumpTo(int row, Callback<> onDone, float seconds) {
  _speed = 0;
  // The last index is the end of the last row, and an empty list still has index 0.
  row = std::clamp(row, 0, static_cast<int>(_tops.size()) - 1);
  float goal = std::min(_tops[row], LongestWay());
  auto move = [this](float offset) {
    _offset = offset;
    ShowRows();
  };
  // Two jumps at once would both write `_offset`.
  _jump.Kill();
  if (seconds > 0) {
    _jump = Animate(*this, _offset, goal, seconds, move).RealTime().OnComplete(onDone);
  } else {
    move(goal);
    onDone();
  }
}

Ref<SceneObject> ScrollList::RowView(int row) const {
  auto view = _views.find(row);
  return view == _views.end() ? nullptr : view->second;
}

void ScrollList::OnFrame() {
  FollowFinger();
  FollowWheel();
  if (!_finger) Roll();
  ShowRows();
}

void ScrollList::FollowFinger() {
  Ref<SceneObject> pressed = Pointer::PressedPicture();
  if (!pressed || !pressed->IsBelow(Object())) {
    _finger.reset();
    _isScrolling = false;
    return;
  }
  constexpr float kThreshold = 24;  // a tap may tremble
  float now = Object().ToLocal(Pointer::PositionFor(*this)).y;
  if (!_finger) {
    _pressedAt = now;
    _jump.Kill();
    // A press that stops a fast list counts as scrolling at once, so it doesn't click the row
    // under it.
    _isScrolling = std::abs(_speed) > 100;  // the finger stops it
  }
  // Zero in the first frame of a press, as there is no earlier position to compare with.
  float way = now - _finger.value_or(now);
  _finger = now;
  _isScrolling |= std::abs(now - _pressedAt) > kThreshold;
  if (!_isScrolling) return;
  Pointer::DropClick();
  bool isBeyond = _offset < 0 || _offset > LongestWay();
  _offset += isBeyond ? way / 2 : way;
  // Smooths the speed over frames: from rest, 10 units in 0.02 seconds are 500 a second, of which
  // 200 are taken.
  if (Clock::RealDelta() > 0) _speed = Lerp(_speed, way / Clock::RealDelta(), 0.4f);
}

// A notch is a small flick. What lies over the list keeps the wheel off as it keeps a finger off.
void ScrollList::FollowWheel() {
  constexpr float kFlick = 900;  // units a second
  if (Pointer::Wheel() == 0 || _finger) return;
  Ref<SceneObject> target = Pointer::TargetAt(Pointer::Position());
  if (!target || !target->IsBelow(Object())) return;
  _jump.Kill();
  // With the decay in Roll, 900 units a second carry the list about 300 units if no end is in the
  // way.
  _speed -= Pointer::Wheel() * kFlick;
}

// Goes on by itself, ever slower; beyond its ends it comes back.
void ScrollList::Roll() {
  float seconds = Clock::RealDelta();
  _offset += _speed * seconds;
  _speed *= std::exp(-3 * seconds);
  float end = std::clamp(_offset, 0.0f, LongestWay());
  // A running jump sets the offset itself, so the pull back to the end would work against it.
  if (end == _offset || _jump) return;
  _speed *= std::exp(-12 * seconds);
  _offset = Lerp(_offset, end, 1 - std::exp(-12 * seconds));
  // The pull slows down as it nears the end, so the last half unit is skipped.
  if (std::abs(_offset - end) < 0.5f) _offset = end;
}

void ScrollList::ShowRows() {
  Bounds view = View();
  auto isInSight = [&](int row) { return _tops[row + 1] > _offset && _tops[row] < _offset + view.Size().y; };
  // Gathered first, because HideRow erases from the map that the loop walks. Hiding comes before
  // showing so that the freed views serve the new rows in the same pass.
  std::vector<int> gone;
  for (const auto& [row, shown] : _views) {
    if (!isInSight(row)) gone.push_back(row);
  }
  for (int row : gone) HideRow(row);
  for (int row = 0; row + 1 < static_cast<int>(_tops.size()); ++row) {
    if (!isInSight(row)) continue;
    Ref<SceneObject>& shown = _views[row];
    if (!shown) {
      if (_spareViews.empty()) _spareViews.emplace_back(_row.Make(&Object()));
      shown = _spareViews.back();
      _spareViews.pop_back();
      shown->SetActive(true);
      _source->ShowRow(row, *shown);
    }
    // Offsets grow downwards from the top of the view, while y grows upwards: with the top at 200,
    // a row from 0 to 50 sits at 175.
    float middle = (_tops[row] + _tops[row + 1]) / 2;
    shown->SetLocalPosition({view.Center().x, view.max.y - middle + _offset});
  }
}

void ScrollList::HideRow(int row) {
  // Copied before the entry that holds it is erased.
  Ref<SceneObject> view = _views[row];
  _views.erase(row);
  if (!view) return;
  view->SetActive(false);
  _spareViews.push_back(view);
}

bool ScrollList::LetsThrough(Vec3 worldPoint) const { return View().Contains(Object().ToLocal(worldPoint)); }

Bounds ScrollList::View() const {
  Ref<Picture> picture = Object().Get<Picture>();
  return picture ? picture->Box() : Bounds();
}

// Rows of 1000 with 50 below them in a view of 400 can move 650; a list shorter than its view
// can't move.
float ScrollList::LongestWay() const { return std::max(0.0f, _tops.back() + _endRoom - View().Size().y); }
