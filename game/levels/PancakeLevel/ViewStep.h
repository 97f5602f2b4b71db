#pragma once
#include "game/kits/common/TransitionWhenFree.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/Step.h"

namespace Cooking::BanhXeo {

// A step whose own object holds its whole view. It ends behind a cover, and without a sound.
class ViewStep : public Step {
 protected:
  void ShowView(float cameraSize) {
    Object().SetActive(true);
    Step::StartStep();
    CameraController::Instance().SetSize(cameraSize, true);
  }

  void LeaveView(float delay = 0) {
    Callback<> onCovered(this, [this] {
      Object().SetActive(false);
      InvokeEndStep();
    });
    TransitionWhenFree(*this, _transition, onCovered, {}, delay);
  }

 private:
  TransitionSettings _transition;

  BOOST_DESCRIBE_CLASS(ViewStep, (Step), (), (), (_transition))
};

}  // namespace Cooking::BanhXeo
