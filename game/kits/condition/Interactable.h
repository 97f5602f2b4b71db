#pragma once
#include "engine/scene/Describe.h"

// Passes the presses on its collider on, those over the interface excepted.
class Interactable : public Component {
 public:
  Event<> _onMouseDown;
  Event<> _onMouseUp;

  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  bool _oneWay = false;  // tells only the first press, and no release
  bool _active = true;

  BOOST_DESCRIBE_CLASS(Interactable, (Component), (_onMouseDown, _onMouseUp), (_oneWay, _active), ())
};
