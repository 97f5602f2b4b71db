#pragma once
#include "game/framework/Sounds.h"
#include "game/kits/phase/StepController.h"

namespace Tovari::Pouring {

// The root of a level that sparkles at its end, lets go of everything on pause, and falls silent when lost.
class StallController : public ::QoxCommon::StepController {
 public:
  void EndLevel() override;
  void OnLevelStateChange(ELevelState state) override;

 protected:
  static void StopSounds(std::initializer_list<ESound> sounds);

  BOOST_DESCRIBE_CLASS(StallController, (::QoxCommon::StepController), (), (), ())
};

}  // namespace Tovari::Pouring
