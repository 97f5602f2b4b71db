/*
 * Tests the syrup step of a milk tea level, once for the messages it gives when its data has gaps
 * and once for pumps that come after its last one. MakeSyrup builds the step around a given order,
 * with a single pump clip.
 */
#include "game/kits/phase/MiniStepBase.h"
#include "tests/HeardLog.h"
#include "tests/kits/KitTest.h"

namespace {

class MilkTeaTest : public KitTest {
 protected:
  // The syrup's step, with a clip for one pump.
  SceneObject& MakeSyrup(const std::string& orders) {
    // The order sits on the level's root, which is what the path "/" in _customerOrder points to.
    return Make(R"json("camera": 5, "Tovari::MilkTeaLevel::CustomerOrder": )json" + orders, R"json(
        "Bottle": { "zone": [1, 1], "Tovari::MilkTeaLevel::SyrupBottle": {} },
        "Pump": { "Tovari::QoxCommon::AnimationEvent": {},
          "clips": { "PourSyrup_1": { "length": 0.2, "moments": { "end": [".EndAnimation()"] } } } },
        "Pour": { "Tovari::MilkTeaLevel::PourSyrup": { "draggableObjects": "Bottle", "_customerOrder": "/",
          "_syrupBottle": "Bottle", "_animation": "Pump", "_tfMoveTo": "Pump" } })json");
  }
};

TEST_F(MilkTeaTest, AnEmptyListAndAMissingClipAreToldAtLoad) {
  // Set up before the level is made, because the messages come while it loads.
  HeardLog log;
  // Two pumps are ordered where just the clip for one exists, and the ice cube list is left out,
  // so both gaps must be named.
  MakeSyrup(R"({ "_syrupOrderList": [{ "Quantity": 2 }] })");
  std::string told = log.Take();
  EXPECT_NE(told.find("_iceCubeOrderList has no order"), std::string::npos) << told;
  EXPECT_NE(told.find("PourSyrup_2"), std::string::npos) << told;
}

TEST_F(MilkTeaTest, NoPumpMoreWhileTheStepEnds) {
  SceneObject& level = MakeSyrup(R"({ "_syrupOrderList": [{ "Quantity": 1 }], "_iceCubeOrderList": [{}] })");
  auto pour = level.FindObject("Pour")->Get<MiniStepBase>();
  DraggableObject& bottle = pour->GetDraggableObject(0);
  pour->StartStep();
  bottle.onDone.Raise();
  Wait(0.5f);
  ASSERT_TRUE(pour->IsEnding());

  // The order of one pump is filled and the step is ending. Another drag, raised straight through
  // the bottle's events, must not start a pump, and the bottle stays shown.
  bottle.onBeginDrag.Raise();
  bottle.onDone.Raise();
  Wait(1);
  EXPECT_TRUE(bottle.Object().IsShown());
}

}  // namespace
