/*
 * Draws what the customer wants when the level starts, and works out the largest syrup and ice
 * quantities that can be ordered. The controller fills the shared CustomerOrder before it hands
 * over to the base class, and steps of the level then read the drawn order through their own
 * references. A phase class retires the tool of a finished scratch step.
 */
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "game/kits/phase/RetireTool.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/kits/pouring/StallController.h"
#include "game/levels/MilkTeaLevel/CustomerOrder.h"
#include "game/shell/level/CameraController.h"

namespace Tovari::MilkTeaLevel {

namespace {

// The count starts at 1, so an empty list or one with only zeros gives 1, while quantities 0, 2
// and 3 give 3.
int Most(const auto& orders) {
  int most = 1;
  for (const auto& order : orders) most = std::max(most, order.Quantity);
  return most;
}

}  // namespace

CONTENT_TYPE(CustomerOrder);

void CustomerOrder::RandomOrder() {
  // The two draws are independent, so any syrup can come with any amount of ice.
  _syrupOrderIndex = Random::Range(0, static_cast<int>(_syrupOrderList.size()));
  _iceCubeOrderIndex = Random::Range(0, static_cast<int>(_iceCubeOrderList.size()));
}

int CustomerOrder::MostPumps() const { return Most(_syrupOrderList); }
int CustomerOrder::MostCubes() const { return Most(_iceCubeOrderList); }

void CustomerOrder::OnWake() {
  // Checked on waking because the getters index with at(), which throws on an empty list.
  if (_syrupOrderList.empty()) Log::Error(Path() + ": _syrupOrderList has no order");
  if (_iceCubeOrderList.empty()) Log::Error(Path() + ": _iceCubeOrderList has no order");
}

// A ticket tells what the customer wants, and the drink is mixed, shaken and served to it.
class MilkTeaStepController : public Pouring::StallController {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(5, false);
    // Drawn before the base class call, so that whatever this starts sees the new order and not
    // the one at index 0.
    _customerOrder->RandomOrder();
    GameLevel::StartLevel();
  }

  void StopAllSoundInLevel() override {
    using enum ESound;
    StopSounds({MilkTea_Cream, MilkTea_Ice_cube, MilkTea_Milk_Pouring, MilkTea_Nuts, MilkTea_Pour_In_Cup,
                MilkTea_Printer, MilkTea_Shaking, MilkTea_Syrup_Drop, MilkTea_Typing});
  }

 private:
  Ref<CustomerOrder> _customerOrder;

  BOOST_DESCRIBE_CLASS(MilkTeaStepController, (Pouring::StallController), (), (), (_customerOrder))
};
CONTENT_TYPE(MilkTeaStepController);

class MakeMilkTea : public StepBasePhase2 {
 public:
  // The tool of a scratch step can't be taken any more when that is over.
  void SubcribeScratchStep(MiniStepBase& miniStep) { RetireToolAfter(miniStep, false); }

  BOOST_DESCRIBE_CLASS(MakeMilkTea, (StepBasePhase2), (SubcribeScratchStep), (), ())
};
CONTENT_TYPE(MakeMilkTea);

}  // namespace Tovari::MilkTeaLevel
