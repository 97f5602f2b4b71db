#pragma once
#include "engine/motion/Tween.h"

namespace Forms {

// How a thing comes and goes: it pops, or slides over an edge of the screen.
enum class EEntrance { None, Pop, Left, Right, Top, Bottom };
BOOST_DESCRIBE_ENUM(EEntrance, None, Pop, Left, Right, Top, Bottom)

// Lets its object, with all below it, come onto the screen and leave it. Only the drawing moves: for code,
// homes and colliders the object is in its place from the moment it is shown, and gone when it is hidden.
//
//   "arrive": "pop"                    when it is shown for the first time, and again after it has left
//   "arrive": ["right", 0.2]           after so many seconds
//   "leave": "left"                    whenever it is hidden, by whomever
class Arrival : public Component {
 public:
  // Lets any object leave, whether its template says how or not.
  static void SendOff(SceneObject& object) { object.GetOrAdd<Arrival>().Leave(); }

  // Shows it.
  void Arrive();
  // Hides it. Without a "leave" it goes the way it came.
  void Leave();

  void OnEnabled() override;
  void OnDisabled() override;
  static void Make(SceneObject& object, const Json& node, ContentReader& reader);

 private:
  void ShowComing();
  void ShowGoing(EEntrance exit);

  EEntrance _from = EEntrance::None;
  EEntrance _to = EEntrance::None;
  float _delay = 0;
  bool _isAway = true;
  Tween _way;

  BOOST_DESCRIBE_CLASS(Arrival, (Component), (Arrive, Leave), (), (_from, _to, _delay))
};

}  // namespace Forms
