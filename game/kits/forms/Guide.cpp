#include <nlohmann/json.hpp>

#include "engine/base/Device.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Silhouette.h"
#include "engine/motion/Ease.h"
#include "engine/motion/Transition.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/kits/common/Cards.h"
#include "game/kits/forms/Seen.h"
#include "game/kits/forms/Tool.h"
#include "game/kits/phase/DraggableObject.h"
#include "game/shell/level/LevelManager.h"

namespace Forms {
namespace {

// One gesture of what a template says under "guide", by the names of things.
struct GuideFacts {
  Ref<SceneObject> from;  // what is carried: to places, or to where it rubs or stirs
  std::vector<Ref<SceneObject>> to;
  Ref<SceneObject> onto;   // a pale copy of what is carried, which that melts into
  Ref<SceneObject> takes;  // lies at the first of these, and goes along from there
  Ref<SceneObject> tap, hold, rub, stir, swipe, shake;
  std::string way = "up";  // of a swipe
  float lifted = 0;        // how far above the finger a thing floats that is carried
  bool shakePhone = false;
  float after = 1.2f;  // seconds of hesitation

  BOOST_DESCRIBE_CLASS(GuideFacts, (),
                       (from, to, onto, takes, tap, hold, rub, stir, swipe, shake, way, lifted, shakePhone,
                        after),
                       (), ())
};

constexpr float kComing = 0.45f;  // seconds until the hand presses
constexpr float kGoing = 0.4f;
constexpr float kRest = 0.5f;
constexpr float kTurn = 2 * std::numbers::pi_v<float>;

// Its own picture, else its collider, else its mark, else what is below it.
Bounds AreaOf(const SceneObject& object) {
  if (Ref<Picture> picture = object.Get<Picture>()) return picture->WorldBounds();
  if (Ref<Collider> collider = object.Get<Collider>()) return collider->WorldBounds();
  Ref<Visual> mark = object.Get<Visual>();
  return mark && !mark->WorldBounds().IsEmpty() ? mark->WorldBounds() : SeenBounds(object);
}

// What is seen of it, however large its picture's frame is; of what is half done only where most is left.
Bounds AreaLeft(const SceneObject& object) {
  Ref<ScratchCard> card = object.Get<ScratchCard>();
  const Bounds whole = card ? card->Area() : AreaOf(object);
  std::optional<Vec2> left = card && Cards::IsDone(*card, 0.5f) ? card->MostLeft() : std::nullopt;
  return left ? Bounds::Around(*left, whole.Size() * 0.4f) : whole;
}

void CheckGesture(const Json& json, ContentReader& reader) {
  int gestures = 0;
  for (const char* key : {"to", "onto", "tap", "hold", "rub", "stir", "swipe", "shake", "shakePhone"})
    gestures += json.contains(key);
  if (gestures != 1) reader.Fail("wants one of to, onto, tap, hold, rub, stir, swipe, shake and shakePhone");
  if ((json.contains("to") || json.contains("onto")) && !json.contains("from"))
    reader.Fail("wants to know \"from\" where");
}

// What is pressed; nothing where the phone itself is shaken.
Ref<SceneObject> PressedBy(const GuideFacts& gesture) {
  for (const Ref<SceneObject>& one :
       {gesture.from, gesture.tap, gesture.hold, gesture.rub, gesture.stir, gesture.swipe, gesture.shake}) {
    if (one) return one;
  }
  return {};
}

// A piece that lies where it belongs; a tool comes back from there.
bool IsDone(const GuideFacts& gesture) {
  Ref<SceneObject> place = gesture.to.empty() ? gesture.onto : gesture.to.back();
  if (!gesture.from || !place || TipOf(*gesture.from)) return false;
  return AreaOf(*place).Contains(AreaOf(*gesture.from).Center());
}

// Its step keeps it from being taken.
bool IsLocked(const SceneObject& thing) {
  Ref<DraggableObject> drag = thing.Get<DraggableObject>();
  Ref<Collider> collider = thing.Get<Collider>();
  return (drag && !drag->IsActiveDrag()) || (collider && !collider->IsEnabled());
}

bool IsInView(const Ref<SceneObject>& object) {
  return object && Camera::Level().Visible().Contains(AreaOf(*object).Center());
}

bool IsWanted(const GuideFacts& gesture) {
  if (gesture.shakePhone) return true;
  Ref<SceneObject> pressed = PressedBy(gesture);
  if (!IsInView(pressed) || !(pressed->IsShown() || pressed == gesture.rub)) return false;
  if (gesture.from && IsLocked(*gesture.from)) return false;
  if (gesture.onto && !(IsInView(gesture.onto) && gesture.onto->IsShown())) return false;
  const bool takesFirst = gesture.takes && !gesture.to.empty() && gesture.takes == gesture.to.front();
  if (takesFirst && !gesture.takes->IsShown()) return false;
  return std::ranges::all_of(gesture.to, &IsInView) && !IsDone(gesture);
}

bool LeadsToGone(const GuideFacts& gesture) {
  return std::ranges::any_of(gesture.to, [](const auto& place) { return place && !place->IsShown(); });
}

// The finger presses what it points at. Who lets go too early of what wants a hold needs the hand again.
bool IsHeeded(const GuideFacts& gesture) {
  Ref<SceneObject> pressed = PressedBy(gesture);
  if (!pressed || gesture.hold) return false;
  Bounds area = AreaOf(*pressed);
  Vec2 margin = Vec2(kFingertip, kFingertip) * ScreenUnit();
  return Bounds::Around(area.Center(), area.Size() + margin).Contains(Pointer::WorldPosition());
}

// How far to move it so that a finger can be everywhere in it.
Vec2 IntoView(const Bounds& area) {
  const Bounds screen = Camera::Level().Visible();
  const Vec2 rim = Vec2(0.3f, 0.3f) * ScreenUnit();
  Vec2 low = screen.min + rim - area.min, high = screen.max - rim - area.max;
  return {std::clamp(0.0f, low.x, std::max(low.x, high.x)), std::clamp(0.0f, low.y, std::max(low.y, high.y))};
}

// A phone rocks. A desktop can't be shaken, so a card beside it shows the key and the mouse that stand in.
void DrawShake(float time, Painter& painter) {
  static const Image phone = MarkNamed("phone"), card = MarkNamed("shake-desktop");
  static const bool isDesktop = Device::Model() == "PC";
  const float unit = ScreenUnit();
  const Color tint = Color().WithAlpha(Clamp01(time * 4));
  const Vec2 middle = Camera::Level().Position().XY() + Vec2(0, -7.4f) * unit;
  float swing = std::sin(time * kTurn * 3.5f) * Clamp01(2 * std::sin(time * kTurn / 2) + 1);
  DrawMark(painter, phone, middle + Vec2(swing * 0.3f - (isDesktop ? 2.9f : 0), 0) * unit, 3.6f * unit, tint,
           swing * -12);
  if (isDesktop) DrawMark(painter, card, middle + Vec2(2, 0) * unit, 5.4f * unit, tint);
}

// A pale copy of what is taken goes along.
void DrawCarried(Ref<SceneObject> carried, Vec2 moved, float alpha, Painter& painter) {
  if (!carried) return;
  for (const Picture* picture : PicturesOf(*carried)) {
    SceneObject::Affine place = picture->Object().WorldTransform();
    place.origin += moved;
    picture->DrawAt(place, picture->Tint().WithAlpha(alpha * Clamp01(picture->Alpha())), painter);
  }
}

// What the pressing finger does, leg by leg.
struct Stroke {
  struct Leg {
    float seconds;
    std::function<Vec2(float share)> at;
  };
  Vec2 start;
  std::vector<Leg> legs{};
  Bounds rubbed{};   // what the working end passes over, to and fro
  Bounds stirred{};  // or round and round

  void Add(float seconds, std::function<Vec2(float)> at) { legs.push_back({seconds, std::move(at)}); }
  void GoTo(Vec2 to, float seconds) {
    Add(seconds,
        [from = At(Seconds()), to](float share) { return Lerp(from, to, Eased(EEase::InOutSine, share)); });
  }
  float Seconds() const {
    float sum = 0;
    for (const Leg& leg : legs) sum += leg.seconds;
    return sum;
  }
  Vec2 At(float time) const {
    for (const Leg& leg : legs) {
      if (time < leg.seconds || &leg == &legs.back()) return leg.at(Clamp01(time / leg.seconds));
      time -= leg.seconds;
    }
    return start;
  }
  // How far to the left and to the right it leads.
  Vec2 Width() const {
    Vec2 width(start.x, start.x);
    for (float time = 0; time <= Seconds(); time += 0.1f) {
      float x = At(time).x;
      width = {std::min(width.x, x), std::max(width.y, x)};
    }
    return width;
  }
};

constexpr float kLiftedHand = 2.15f;  // its width, in units of the screen

// How much more of it would lie beyond the right edge, if it came from there, than beyond the left one.
float LeftHandGain(const Stroke& stroke) {
  const Bounds screen = Camera::Level().Visible();
  const float width = kLiftedHand * ScreenUnit();
  const auto [left, right] = stroke.Width();
  return right + width - screen.max.x - std::max(screen.min.x - left + width, 0.0f);
}

// Whole on every screen: near the lower edge it comes from the side, and near the right one from the left.
void DrawHand(Painter& painter, Vec2 at, bool isLeft, float lifted, float alpha) {
  static const Image hand = MarkNamed("hand");
  // For a width of one: how long it is, and how far its picture's middle lies from its fingertip.
  constexpr float kLength = 1.12f;
  constexpr Vec2 kPalm{0.135f, -0.56f};
  const float unit = ScreenUnit(), width = Lerp(1.9f, kLiftedHand, lifted) * unit;
  float room = (at.y - Camera::Level().Visible().min.y) / width - 0.25f;
  float lean = std::acos(Clamp01(room / kLength)) * 360 / kTurn;
  float angle = std::max(lean, Lerp(26.0f, 18.0f, lifted));
  Vec2 across = Turned({1, 0}, angle), up = Turned({0, 1}, angle);
  at += Vec2(0.2f, -0.3f) * lifted * unit;
  Vec2 palm = (across * kPalm.x + up * kPalm.y) * width;
  if (isLeft) {
    across.x = -across.x;
    up.x = -up.x;
    palm.x = -palm.x;
  }
  painter.DrawImage(hand, {across, up, at + palm}, Bounds::Around({}, {width, width * hand.Aspect()}),
                    {.tint = Color().WithAlpha(alpha)});
}

}  // namespace

// The hand for those who hesitate. On a step's object it shows during that step, elsewhere whenever its
// object is shown. It goes at the first press, and comes back: soon if that press missed what it points at,
// or let go too early of what wants a hold, else when nothing has been pressed for a while.
class Guide : public Visual {
 public:
  Guide() { _order = kOverAll; }

  void OnEnabled() override { Reset(); }
  void OnFrame() override;
  void Draw(Painter& painter) const override;
  static void Make(SceneObject& object, const Json& node, ContentReader& reader);
  void BelongToMark(bool holds);
  static Ref<SceneObject> PointedAt() {
    return _lastOut && _lastOut->IsOut() ? _lastOut->Pressed() : Ref<SceneObject>();
  }

 private:
  void Reset();
  bool IsOut() const { return _time > _facts.after && Object().IsShown(); }
  Ref<SceneObject> Pressed() const { return PressedBy(_facts); }
  bool FindWanted();
  void TurnToLeastRubbed();
  bool WaitsForAnother() const;
  bool LeadsToSilhouette() const;
  Stroke Plan() const;
  void DrawWhatGoesAlong(Painter& painter, const Stroke& stroke, float held, float alpha) const;

  std::vector<GuideFacts> _gestures;  // the first that is still wanted is shown
  GuideFacts _facts;                  // of that one
  float _time = 0;                    // since the player could have begun
  bool _isHeeded = false;
  bool _isAwaited = false;  // by a pale shape where it goes
  bool _isLeft = false;     // the hand comes from there
  bool _isOfMark = false;
  static inline Ref<Guide> _lastOut;

  BOOST_DESCRIBE_CLASS(Guide, (Visual), (), (), (_gestures))
};

const Content::Keys guideKeys({"guide"}, &Guide::Make);

void Guide::Make(SceneObject& object, const Json& node, ContentReader& reader) {
  auto& guide = object.GetOrAdd<Guide>();
  reader.Later([&] {
    guide.SetOrder(kOverAll);  // an "order" beside it is the object's
    guide._isOfMark = false;
    reader.Under("guide", [&] {
      const Json& json = node["guide"];
      ReadValue(guide._gestures, json, reader);
      for (const Json& gesture : json.is_array() ? json : Json::array({json})) CheckGesture(gesture, reader);
      for (const GuideFacts& gesture : guide._gestures) {
        if (WayNamed(gesture.way) == Vec2()) reader.Fail("a way is left, right, up or down");
      }
    });
  });
}

void Guide::BelongToMark(bool holds) {
  _isOfMark = true;
  (holds ? _gestures.emplace_back().hold : _gestures.emplace_back().tap) = Object();
}

Ref<SceneObject> PointedAt() { return Guide::PointedAt(); }

void AddHand(SceneObject& mark, bool holds) {
  if (!mark.Get<Guide>()) mark.GetOrAdd<Guide>().BelongToMark(holds);
}

void Guide::Reset() {
  _time = 0;
  _isHeeded = false;
}

// Stays with one for as long as that is wanted. Where its place is gone, the same tool has more to do at one
// that is still there.
bool Guide::FindWanted() {
  if (!IsWanted(_facts)) {
    auto wanted = std::ranges::find_if(_gestures, &IsWanted);
    if (wanted == _gestures.end()) return false;
    _facts = *wanted;
  }
  if (!LeadsToGone(_facts)) return true;
  auto next = std::ranges::find_if(_gestures, [this](const GuideFacts& one) {
    return one.from == _facts.from && !one.to.empty() && !LeadsToGone(one) && IsWanted(one);
  });
  if (next != _gestures.end()) _facts = *next;
  return true;
}

// Of several surfaces for the same tool, the one that has been worked on least.
void Guide::TurnToLeastRubbed() {
  auto done = [](const GuideFacts& one) {
    Ref<ScratchCard> card = one.rub->Get<ScratchCard>();
    return card ? Cards::WorkDone(*card) : 0;
  };
  for (const GuideFacts& one : _gestures) {
    if (one.rub && one.from == _facts.from && IsWanted(one) && done(one) < done(_facts)) _facts = one;
  }
}

void Guide::OnFrame() {
  Ref<Step> step = Object().Get<Step>();
  if (LevelManager::Instance().IsOver() ||
      (step && (step->StepState() != StepState::Playing || step->IsEnding())))
    return Reset();
  bool isPressing = Pointer::IsHeld() && !Pointer::IsTaken();
  bool isWanted = FindWanted();
  if (isPressing && isWanted && Pointer::IsDown()) _isHeeded |= std::ranges::any_of(_gestures, &IsHeeded);
  bool isBusy = isPressing || !isWanted || ::Transition::IsRunning() || WaitsForAnother();
  bool wasOut = IsOut();
  _time = !isBusy ? _time + Clock::DeltaTime() : _isHeeded ? std::min(_facts.after - kSilence, 0.0f) : 0;
  if (!IsOut()) return;
  _lastOut = *this;
  if (!wasOut) {
    if (_facts.rub) TurnToLeastRubbed();
    _isHeeded = false;
    _isAwaited = LeadsToSilhouette();
  }
  if (!Pressed()) return;
  // Where both sides are as good, it doesn't jump from one to the other.
  float gain = LeftHandGain(Plan());
  if (!wasOut || std::abs(gain) > 0.4f * ScreenUnit()) _isLeft = gain > 0;
}

// One hand at a time. That of a mark makes way for any other.
bool Guide::WaitsForAnother() const {
  return _lastOut && &*_lastOut != this && _lastOut->IsOut() && (_isOfMark || !_lastOut->_isOfMark);
}

bool Guide::LeadsToSilhouette() const {
  const SceneObject* level = &Object();
  while (level->Parent()) level = level->Parent();
  std::vector<Ref<Silhouette>> shapes = level->FindAll<Silhouette>();
  return std::ranges::any_of(_facts.to, [&](const Ref<SceneObject>& place) {
    return place && std::ranges::any_of(shapes, [&](const Ref<Silhouette>& shape) {
             return shape->Object().IsShown() && shape->WorldBounds().Contains(AreaOf(*place).Center());
           });
  });
}

// Made anew for each frame, since things move.
Stroke Guide::Plan() const {
  const GuideFacts& it = _facts;
  const float unit = ScreenUnit();
  Stroke stroke{AreaOf(*Pressed()).Center()};
  if (it.tap || it.hold) {
    const Bounds area = AreaOf(*Pressed());
    for (const SceneObject* owner : {&Object(), &*Pressed()}) {
      if (std::optional<Vec2> mark = MarkedPlace(*owner); mark && area.Contains(*mark)) stroke.start = *mark;
    }
  }
  Vec2 grip;  // from the working end to the finger
  if (Ref<SceneObject> tip = it.from ? TipOf(*it.from) : nullptr) {
    stroke.start += (stroke.start - tip->Position().XY()) * 0.35f;
    grip = stroke.start - tip->Position().XY();
  }
  grip.y -= it.lifted;
  auto workOn = [&](const SceneObject& thing, float seconds, auto way) {
    Bounds area = it.rub ? AreaLeft(thing) : AreaOf(thing);
    // A round must be seen beside the hand.
    Vec2 least = it.stir ? Vec2(1.5f, 1) : Vec2(0.8f, 0.5f);
    // Who rubs just where the hand does has done enough.
    float share = it.rub ? 0.36f : 0.27f, most = (it.rub ? 3.4f : 2.2f) * unit;
    Vec2 reach(std::clamp(area.Size().x * share, least.x * unit, most),
               std::clamp(area.Size().y * share, least.y * unit, most));
    Bounds place = Bounds::Around(area.Center(), reach * 2);
    place = Bounds::Around(area.Center() + IntoView({place.min + grip, place.max + grip}), reach * 2);
    auto at = [=](float share) { return way(place, share) + grip; };
    if (it.from) stroke.GoTo(at(0), 0.8f);
    stroke.Add(seconds, at);
    if (it.rub) stroke.rubbed = place;
    if (it.stir) stroke.stirred = place;
  };
  for (const Ref<SceneObject>& place : it.to) {
    if (!place) continue;
    Vec2 at = AreaOf(*place).Center() + grip;
    stroke.GoTo(at + IntoView({at, at}), stroke.legs.empty() ? 1.1f : 0.6f);
  }
  if (it.onto) {
    Vec2 hold = stroke.start - AreaOf(*it.from).Center() - Vec2(0, it.lifted);
    stroke.GoTo(AreaOf(*it.onto).Center() + Turned(hold, it.onto->Angle() - it.from->Angle()), 1.1f);
  }
  auto within = [](const Bounds& place, Vec2 way) {
    return place.Center() + Vec2(way.x * place.Size().x, way.y * place.Size().y) * 0.5f;
  };
  if (it.rub) workOn(*it.rub, 2, RubbingAt);
  if (it.stir) {
    workOn(*it.stir, 2, [=](const Bounds& place, float share) { return StirringAt(place, 2 * share); });
  }
  if (it.shake) {
    workOn(*it.shake, 1.3f, [=](const Bounds& place, float share) {
      return within(place, {0, std::sin(share * kTurn * 4) * 0.7f});
    });
  }
  if (it.swipe) {
    Vec2 half = WayNamed(it.way) * 1.9f * unit;
    stroke.start -= half;
    stroke.GoTo(stroke.start + half * 2, 0.6f);
  }
  stroke.GoTo(stroke.At(stroke.Seconds()), it.hold ? 1.5f : 0.12f);
  return stroke;
}

void Guide::DrawWhatGoesAlong(Painter& painter, const Stroke& stroke, float held, float alpha) const {
  const Vec2 at = stroke.At(held);
  // Two pale shapes, one over the other, would be a muddle, and so would a pale one on its zigzag.
  float shown = alpha * (_isAwaited ? 0.7f : _facts.rub ? 0.8f : 0.55f);
  if (float first = stroke.legs.front().seconds; held > first)
    DrawCarried(_facts.takes, at - stroke.At(first), shown, painter);
  // So it isn't seen near the thing itself, nor near the silhouette that it goes to; halfway it always is.
  if (_facts.from) {
    Vec2 size = AreaOf(*_facts.from).Size();
    const float half = (stroke.At(stroke.legs.front().seconds) - stroke.start).Length() / 2;
    auto clear = [&](Vec2 end, float length) {
      return Clamp01(2 * (at - end).Length() / std::max(std::min(length, half), 0.1f * ScreenUnit()) - 1);
    };
    shown *= clear(stroke.start, std::min(size.x, size.y));
    if (_facts.onto) shown *= clear(stroke.At(stroke.Seconds()), std::max(size.x, size.y));
  }
  float taken = Clamp01(held * 4);
  DrawCarried(_facts.from ? _facts.from : _facts.shake, at - stroke.start + Vec2(0, _facts.lifted * taken),
              shown * taken, painter);
}

void Guide::Draw(Painter& painter) const {
  static const Image ring = MarkNamed("ring");
  const float unit = ScreenUnit();
  float time = _time - _facts.after;
  if (time <= 0) return;
  if (_facts.shakePhone) DrawShake(time, painter);
  if (!Pressed()) return;
  Stroke stroke = Plan();
  float seconds = stroke.Seconds();
  float held = std::fmod(time, kComing + seconds + kGoing + (_facts.tap ? 0 : kRest)) - kComing;
  float lifted = Eased(EEase::InOutSine, Clamp01(std::max(-held, held - seconds) / 0.25f));
  float alpha = Clamp01(_facts.tap ? time * 5 : std::min(held + kComing, seconds + kGoing - held) * 5);
  Vec2 at = stroke.At(held);

  if (_facts.rub) DrawRubbing(painter, stroke.rubbed, Color().WithAlpha(alpha));
  if (_facts.stir) DrawStirring(painter, stroke.stirred, Color().WithAlpha(alpha));
  if (held > 0) {
    if (!_facts.tap && !_facts.hold) DrawWhatGoesAlong(painter, stroke, held, alpha);
    for (float then = 0; then < std::min(held, seconds); then += 0.06f) {
      float fresh = 1 - Clamp01((held - then) / 0.7f);
      painter.DrawDisc({}, Bounds::Around(stroke.At(then), Vec2(0.34f, 0.34f) * unit * fresh),
                       Color().WithAlpha(0.8f * alpha));
    }
    if (float spread = held / 0.5f; spread < 1)
      DrawMark(painter, ring, stroke.At(0), Lerp(0.7f, 2.2f, spread) * unit, Color().WithAlpha(1 - spread));
    if (_facts.hold && !HasHoldMark(*_facts.hold) && !HasHoldMark(Object()))
      DrawHold(painter, at, 1.9f * unit, held / seconds, Color().WithAlpha(alpha));
  }
  DrawHand(painter, at, _isLeft, lifted, alpha);
}

}  // namespace Forms

CONTENT_TYPE(Forms::Guide);
