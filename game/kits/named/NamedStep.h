#pragma once
#include "game/kits/named/Step.h"

// For levels whose steps go by the names of an enumeration.
namespace Core {

template <class EStepName>
void SetStep(StepController& controller, EStepName step) {
  controller.SetStep(std::string(NameOf(step)));
}

template <auto kName, class Base = Step>
class NamedStep : public Base {
 public:
  std::string Id() const override { return std::string(NameOf(kName)); }

 protected:
  void GoTo(decltype(kName) step) { SetStep(*this->_stepController, step); }
};

}  // namespace Core

// A step that only shows what the template puts under it.
#define PLAIN_STEP(Class, kName)                          \
  class Class : public Core::NamedStep<kName> {           \
    BOOST_DESCRIBE_CLASS(Class, (Core::Step), (), (), ()) \
  };                                                      \
  CONTENT_TYPE(Class)
