#pragma once
#include "engine/touch/Collider.h"

namespace QuilMar::HorseShoe {

// A spot on a hoof: the first waits for the razor, the other for the pliers.
class DotObject : public Component {
 public:
  Event<> OnTriggerRazor;
  Event<> OnTriggerPliers;

  void OnTriggerEnter(Collider& other) override;

 private:
  bool _dot1 = false;

  BOOST_DESCRIBE_CLASS(DotObject, (Component), (OnTriggerRazor, OnTriggerPliers), (), (_dot1))
};

}  // namespace QuilMar::HorseShoe
