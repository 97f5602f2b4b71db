/*
 * Turns the showing and hiding of an object into a drawn way in or out. Arrive and Leave mostly
 * just switch the object; OnEnabled and OnDisabled react to that and start the tween, so hiding by
 * other code is animated too. _isAway links the two directions: a departure sets it, and the next
 * enabling uses it up.
 */
#include "game/kits/forms/Arrival.h"

#include <nlohmann/json.hpp>

#include "engine/draw/Camera.h"
#include "engine/draw/Displacement.h"
#include "engine/scene/Content.h"
#include "game/kits/forms/Seen.h"

CONTENT_TYPE(Forms::Arrival);

namespace Forms {
namespace {

constexpr float kPopSeconds = 0.32f;
constexpr float kSlideSeconds = 0.5f;
constexpr float kLeaveSeconds = 0.35f;

// The shortest way that takes a box out of sight over this edge.
Vec2 WayOut(const Bounds& box, EEntrance edge) {
  Bounds screen = Camera::Level().Visible();
  float shadow = ScreenUnit() * 0.5f;
  switch (edge) {
    case EEntrance::Left:
      // With the screen's left edge at -5, a box reaching to 1 and a shadow of 0.5, it moves by
      // -6.5. The min with 0 keeps a box that is already outside from being pulled back in.
      return {std::min(screen.min.x - box.max.x - shadow, 0.0f), 0};
    case EEntrance::Right:
      return {std::max(screen.max.x - box.min.x + shadow, 0.0f), 0};
    case EEntrance::Top:
      return {0, std::max(screen.max.y - box.min.y + shadow, 0.0f)};
    default:
      return {0, std::min(screen.min.y - box.max.y - shadow, 0.0f)};
  }
}

// At 0 it is away, at 1 in its place, and beyond it overshoots.
Displacement::Shift OnTheWay(const Bounds& box, EEntrance entrance, float share) {
  if (entrance == EEntrance::Pop) return Displacement::Around(box.Center(), share);
  float left = share > 1 ? (1 - share) * 0.35f : 1 - share;  // a tenth of a long way would be too much
  return Displacement::Around({}, 1, WayOut(box, entrance) * left);
}

const Content::Keys arrivalKeys({"arrive", "leave"}, &Arrival::Make);

}  // namespace

void Arrival::Make(SceneObject& object, const Json& node, ContentReader& reader) {
  auto& arrival = object.GetOrAdd<Arrival>();
  if (const Json* json = FindKey(node, "arrive")) {
    reader.Under("arrive", [&] {
      bool waits = json->is_array() && json->size() == 2;
      arrival._from = ReadWord<EEntrance>(waits ? (*json)[0] : *json, reader);
      if (waits) ReadValue(arrival._delay, (*json)[1], reader);
    });
  }
  if (const Json* json = FindKey(node, "leave"))
    reader.Under("leave", [&] { arrival._to = ReadWord<EEntrance>(*json, reader); });
}

void Arrival::Arrive() {
  // Set before the switch, because OnEnabled consumes it; so it also comes in after a hide that
  // had no "leave".
  if (!Object().IsShown()) _isAway = true;
  Object().SetActive(true);
}

void Arrival::Leave() {
  bool wasShown = Object().IsShown();
  Object().SetActive(false);
  // With a "leave", OnDisabled has taken this over. A second call finds it hidden and starts
  // nothing.
  if (wasShown && _to == EEntrance::None && !Object().IsShown())
    ShowGoing(_from == EEntrance::None ? EEntrance::Pop : _from);
}

void Arrival::OnEnabled() {
  _way.Kill();
  Displacement::Clear(*this);
  if (std::exchange(_isAway, false) && _from != EEntrance::None) ShowComing();
}

void Arrival::OnDisabled() {
  if (_to != EEntrance::None && !Object().IsShown() && !Object().IsEnding()) ShowGoing(_to);
}

// It is measured in every frame, since code may still put it elsewhere.
void Arrival::ShowComing() {
  auto show = [this](float share) {
    Displacement::Set(*this, Object(), OnTheWay(SeenBounds(Object()), _from, share));
  };
  // Scale 0 keeps it unseen during the delay, when it would otherwise stand in its place.
  Displacement::Set(*this, Object(), Displacement::Around({}, 0));
  _way = Animate(*this, 0, 1, _from == EEntrance::Pop ? kPopSeconds : kSlideSeconds, show)
             .Delay(_delay)
             .Ease(EEase::OutBack)
             .OnComplete({this, [this] { Displacement::Clear(*this); }});
}

// It goes from where it was last seen, even if code takes it home meanwhile.
void Arrival::ShowGoing(EEntrance exit) {
  _isAway = true;
  _way.Kill();
  auto show = [this, exit, box = SeenBounds(Object()), last = Position().XY()](float share) {
    Displacement::Shift shift = OnTheWay(box, exit, share);
    // Cancels moves made since it was hidden: last seen at x 3 and now at 1, it is shifted by 2
    // more, scaled along with the pop.
    shift.origin += shift.Turn(last - Position().XY());
    Displacement::Set(*this, Object(), shift, true);
  };
  show(1);
  _way =
      Animate(*this, 1, 0, kLeaveSeconds, show).Ease(EEase::InBack).OnComplete({this, [this] {
                                                                                  Displacement::Clear(*this);
                                                                                }});
}

}  // namespace Forms
