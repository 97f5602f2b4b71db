/*
 * Unpacks a delivery box in a small room and checks when a thing counts as placed and when the box
 * leaves. SetUp plays the level and waits for the box to land; from then on taps on the box bring
 * out the next thing, and a drag puts it down. A thing is a step of the level with its own spot to
 * reach.
 */
#include "game/kits/decor/HomeDecorLevel.h"
#include "tests/kits/KitTest.h"

namespace {

class DecorTest : public KitTest {
 protected:
  // A shelf, a vase that belongs on it and a rug, in a box that has landed.
  void SetUp() override {
    KitTest::SetUp();
    // The shared names tie shelf, vase and rug to their spots; the vase also has the shelf as its
    // precondition.
    _room = Make(R"json("CameraController": {}, "Vessar::StepConditionDetector": {}, "HomeDecorLevel": {
        "stepList": "Thing*", "_blingEffect": "Bling", "_deliveryBox": "Box",
        "_limitTopLeft": "TopLeft", "_limitBottomRight": "BottomRight" })json",
                 R"json("Bling": { "effect": "shine" },
        "Box": { "like": "props/decor/box", "at": [3, -6], "DeliveryBox": { "OnLanded": [] } },
        "TopLeft": { "at": [-3, -3] }, "BottomRight": { "at": [0, -7] },
        "Spot-#": { "repeat": [{ "#": "shelf" }, { "#": "vase", "at": [0, 3] }, { "#": "rug", "at": [3, 0] }] },
        "Thing-#": { "like": "props/decor/thing", "picture": "cookie", "width": 1,
          "HomeDecorConditionStep": { "distance": 0.5, "correctPoints": "Spot-#", "_delayToNextStep": 1,
            "_autoDisableWhenStepEnd": false, "OnStepEnded": ["Ear.Hear(\"#\")"] },
          "repeat": [{ "#": "shelf" },
                     { "#": "vase", "HomeDecorConditionStep": { "_preCondition": "Thing-shelf" } },
                     { "#": "rug" }] })json")
                .Get<HomeDecorLevel>();
    _room->Play();
    Wait(3);
  }

  void TapBox() {
    Drag({3, -5.5f}, {3, -5.5f});
    Wait(0.5f);
  }

  // Takes the next thing out and drops it there: things land anywhere, also on each other.
  HomeDecorConditionStep& Unpack(const std::string& name, Vec3 to) {
    TapBox();
    SceneObject& thing = *_room->Object().FindObject("Thing-" + name);
    // Starts from where the thing lies now, as it has just come out of the box.
    Drag(thing.Position(), to);
    return *thing.Get<HomeDecorConditionStep>();
  }

  Ref<HomeDecorLevel> _room;
};

TEST_F(DecorTest, AThingWaitsInItsPlaceForWhatItStandsOnAndCountsBetweenTwoSteps) {
  TapBox();
  auto& shelf = Unpack("shelf", {-3, 0});
  auto& vase = Unpack("vase", {0, 3});
  Wait(0.3f);
  // The vase lies on its spot, but the shelf is still at (-3, 0) instead of (0, 0), so the vase
  // doesn't count yet.
  EXPECT_FALSE(vase.OnPosition);
  EXPECT_LT(FlatDistance(vase.Position(), Vec3(0, 3)), 0.05f);
  Drag(shelf.Position(), {});
  Wait(0.3f);
  EXPECT_TRUE(vase.OnPosition);
  // The vase found its place within the 1 s delay that follows the shelf's end, and must be
  // counted nonetheless.
  Wait(3);
  EXPECT_EQ(Heard(), "shelf vase");
}

TEST_F(DecorTest, TheTapAfterTheLastThingSendsTheBoxAway) {
  SceneObject& box = *_room->Object().FindObject("Box");
  // Four taps for three things: the first takes nothing out, which is why the test above taps once
  // before its first Unpack.
  for (int tap = 0; tap < 4; ++tap) TapBox();
  EXPECT_TRUE(_room->IsAllItemPullOut());
  EXPECT_FLOAT_EQ(box.Position().x, 3);
  TapBox();
  TapBox();
  EXPECT_FLOAT_EQ(box.Position().x, 20);
}

}  // namespace
