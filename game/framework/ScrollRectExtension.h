#pragma once
#include "engine/draw/Picture.h"

namespace Framework {

// Moves a content larger than its window. Positions go from 0, left or bottom, to 1.
class ScrollRect : public Component {
 public:
  Vec2 NormalizedPosition() const;
  void SetNormalizedPosition(Vec2 position);

  bool horizontal = true;
  bool vertical = true;
  Ref<Picture> content;
  Ref<Picture> viewport;

 private:
  Vec2 Room() const;  // how far the content can move

  BOOST_DESCRIBE_CLASS(ScrollRect, (Component), (horizontal, vertical, content, viewport), (), ())
};

namespace ScrollRectExtension {

// Where a point of the content, counted from its lower left, or a thing in it stands in the middle.
Vec2 CalculateFocusedScrollPosition(const ScrollRect& scrollView, Vec2 focusPoint);
Vec2 CalculateFocusedScrollPosition(const ScrollRect& scrollView, const Visual& item);
void FocusAtPoint(ScrollRect& scrollView, Vec2 focusPoint);
void FocusOnItem(ScrollRect& scrollView, const Visual& item);
// The last item scrolls to the bottom, the first to the top, any other into the middle.
void ScrollTo(ScrollRect& scrollRect, int index, const std::vector<Ref<Visual>>& items);

}  // namespace ScrollRectExtension
}  // namespace Framework
