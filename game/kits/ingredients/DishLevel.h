#pragma once
#include "game/kits/phase/StepController.h"

namespace Cooking::QoxCommon {

// The root of a level that cooks under a camera of 5, and ends with its effect and a chime.
class DishLevel : public ::QoxCommon::StepController {
 public:
  void StartLevel() override;
  void EndLevel() override;

  BOOST_DESCRIBE_CLASS(DishLevel, (::QoxCommon::StepController), (), (), ())
};

}  // namespace Cooking::QoxCommon
