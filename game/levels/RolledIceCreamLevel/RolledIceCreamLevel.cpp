// The level, and the picture story that opens it.
#include "game/kits/condition/ConditionStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

namespace Tovari::Brelmo::IceCream1 {

// Its last step wins it.
class LevelLamKem1 : public GameLevel {
  BOOST_DESCRIBE_CLASS(LevelLamKem1, (GameLevel), (), (), ())
};
CONTENT_TYPE(LevelLamKem1);

class StepStory : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    Run(OnPlayTransition());
  }

  void OnFirstFrame() override {
    // The story is shown with the camera at x -7.5; Step1 later brings its local x to 0.
    CameraController::Instance().SetPosition(-7.5f, 1);
    CameraController::Instance().SetSize(5, false);
  }

 private:
  Task OnPlayTransition() {
    co_await RealSeconds(0.5);
    // The covers empty side by side, as none is awaited. The wait below equals the 2 seconds given
    // to each fill, so the step ends about when they are empty, 2.5 seconds after it began.
    for (const auto& cover : _transitionIMG) Fill(*cover, 0, 2);
    co_await RealSeconds(2);
    EndStep();
  }

  std::vector<Ref<Picture>> _transitionIMG;

  BOOST_DESCRIBE_CLASS(StepStory, (Vessar::ConditionStep), (), (), (_transitionIMG))
};
CONTENT_TYPE(StepStory);

}  // namespace Tovari::Brelmo::IceCream1
