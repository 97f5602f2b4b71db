/*
 * Turns scroll positions between 0 and 1 into places of the content, and back. Both directions
 * rest on the same two measures: the room left once the window is taken from the scaled content,
 * and the content's lower left corner relative to its pivot. The focus helpers first work out the
 * position that brings a point or an item to the middle, then hand it to the setter, which moves
 * the content at once. Local positions are counted from the middle of the window.
 */
#include "game/framework/ScrollRectExtension.h"

#include "game/framework/IListExtension.h"

namespace Framework {
namespace {

// Size as the window sees it, so a content of 400 at scale 1.5 counts as 600. The object's own
// scale is the only one applied.
Vec2 ContentSize(const ScrollRect& view) {
  Vec2 size = view.content->Size();
  Vec3 scale = view.content->Object().Scale();
  return {size.x * scale.x, size.y * scale.y};
}

// The content's lower left corner, as seen from its own place.
Vec2 Corner(const ScrollRect& view) {
  // With a size of 1000 and a pivot of 0.5 the corner lies at -500; with a pivot of 0 it is the
  // place itself.
  Vec2 size = ContentSize(view), pivot = view.content->Pivot();
  return {-size.x * pivot.x, -size.y * pivot.y};
}

// The focus comes unscaled, the content already scaled. For a focus of 500, scale 1, content 1000
// and window 200 this is (500 - 100) / 800 = 0.5. A focus of 50 would give a negative value and is
// clamped to 0, so the window never leaves the content. The content must be larger than the
// window, or the divisor is 0 or negative; the caller checks that.
float Focused(float focus, float scale, float content, float window) {
  return Clamp01((focus * scale - window / 2) / (content - window));
}

}  // namespace

// An axis on which the content fits has room 0 rather than a negative one, which the getter tests
// before it divides.
Vec2 ScrollRect::Room() const {
  Vec2 room = ContentSize(*this) - viewport->Size();
  return {std::max(room.x, 0.0f), std::max(room.y, 0.0f)};
}

// Adding half the window turns the corner's place into its distance from the window's lower left
// corner. For content 1000, window 200, pivot 0.5 and local x 0 the corner is -500 + 100 = -400
// and the room 800, which gives 0.5. The result isn't clamped, so a content moved past its edge
// reads below 0 or above 1. Without room it is 0.
Vec2 ScrollRect::NormalizedPosition() const {
  Vec2 room = Room();
  Vec2 corner = content->LocalPosition().XY() + Corner(*this) + viewport->Size() / 2;
  return {room.x > 0 ? -corner.x / room.x : 0, room.y > 0 ? -corner.y / room.y : 0};
}

// Inverse of the getter: 0.5 in the same example gives -400 - 100 = -500, and taking off the
// corner of -500 leaves local x 0. On an axis without room each position puts the two lower left
// corners together. Neither a range nor the axis switches are checked here.
void ScrollRect::SetNormalizedPosition(Vec2 position) {
  Vec2 room = Room();
  Vec2 corner = Vec2(-room.x * position.x, -room.y * position.y) - viewport->Size() / 2;
  content->SetLocalPosition(corner - Corner(*this));
}

namespace ScrollRectExtension {

Vec2 CalculateFocusedScrollPosition(const ScrollRect& scrollView, Vec2 focusPoint) {
  // Starting from the present position leaves an axis unchanged if it is switched off or its
  // content fits the window.
  Vec2 position = scrollView.NormalizedPosition();
  Vec2 content = ContentSize(scrollView), window = scrollView.viewport->Size();
  Vec3 scale = scrollView.content->Object().Scale();
  if (scrollView.horizontal && window.x < content.x) {
    position.x = Focused(focusPoint.x, scale.x, content.x, window.x);
  }
  if (scrollView.vertical && window.y < content.y) {
    position.y = Focused(focusPoint.y, scale.y, content.y, window.y);
  }
  return position;
}

Vec2 CalculateFocusedScrollPosition(const ScrollRect& scrollView, const Visual& item) {
  const Picture& content = *scrollView.content;
  Vec2 size = content.Size(), pivot = content.Pivot();
  // Local coordinates count from the pivot, focus points from the lower left, hence the size times
  // pivot added below. With a width of 400 and a pivot of 0.5, a middle at -100 becomes 100. The
  // size stays unscaled because the scale is applied later.
  Vec2 middle = content.Object().ToLocal(item.WorldBounds().Center()).XY();
  return CalculateFocusedScrollPosition(scrollView, middle + Vec2(size.x * pivot.x, size.y * pivot.y));
}

void FocusAtPoint(ScrollRect& scrollView, Vec2 focusPoint) {
  scrollView.SetNormalizedPosition(CalculateFocusedScrollPosition(scrollView, focusPoint));
}

void FocusOnItem(ScrollRect& scrollView, const Visual& item) {
  scrollView.SetNormalizedPosition(CalculateFocusedScrollPosition(scrollView, item));
}

void ScrollTo(ScrollRect& scrollRect, int index, const std::vector<Ref<Visual>>& items) {
  // An index outside the list leaves the view where it is.
  if (IsIndexOutOfList(items, index)) return;
  float x = scrollRect.NormalizedPosition().x;
  // Tested before the first item, so the sole item of a list scrolls to the bottom. Both ends keep
  // x, while an item between them may move both axes.
  if (index == static_cast<int>(items.size()) - 1) return scrollRect.SetNormalizedPosition({x, 0});
  if (index == 0) return scrollRect.SetNormalizedPosition({x, 1});
  FocusOnItem(scrollRect, *items[index]);
}

}  // namespace ScrollRectExtension

CONTENT_TYPE(ScrollRect);

}  // namespace Framework
