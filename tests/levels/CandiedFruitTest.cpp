/*
 * Lays two sticks on a tray that has a single slot, to check that the step still ends and that the
 * stick left over can still be dragged.
 */
#include "game/kits/phase/MiniStepBase.h"
#include "tests/HeardLog.h"
#include "tests/kits/KitTest.h"

namespace {

class CandiedFruitTest : public KitTest {};

TEST_F(CandiedFruitTest, AStickThatFindsNoSlotStaysInTheHand) {
  SceneObject& level = Make(R"json("camera": 5)json", R"json(
      "Tray": { "Tovari::TanghuluLevel::StickHolder": { "_tfStickList": "Slot" } },
      "Slot": { "active": false },
      "Stick#": { "repeat": 2, "collider": "box", "Tovari::TanghuluLevel::Stick": {} },
      "Lay": { "Tovari::TanghuluLevel::PutStickToTray": { "draggableObjects": "Stick*", "_stickHolder": "Tray" } })json");
  auto lay = level.FindObject("Lay")->Get<MiniStepBase>();
  lay->StartStep();
  HeardLog log;
  // The done events are raised by hand. The first stick takes the slot and the second finds none,
  // which must pass without a word in the log.
  lay->GetDraggableObject(0).onDone.Raise();
  lay->GetDraggableObject(1).onDone.Raise();
  EXPECT_EQ(log.Take(), "");
  Wait(0.3f);
  EXPECT_TRUE(lay->IsEnding());
  EXPECT_TRUE(lay->GetDraggableObject(1).IsActiveDrag());
}

}  // namespace
