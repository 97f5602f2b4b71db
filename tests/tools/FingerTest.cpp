/*
 * Tests the finger that plays a level from a written script. Each test builds a small level from
 * JSON, mostly of toys that report presses and can be dragged, locked or made to cost hearts. Play
 * reads the script, lets a new Finger carry it out and returns its trouble, which is empty when
 * all went well. The level stays between two plays, so a later script goes on from where the
 * earlier one left it. Scripts see a toy through its described fields, and the level's own calls
 * change them in between.
 */
#include <gmock/gmock.h>

#include "engine/canvas/Widgets.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Pointer.h"
#include "game/shell/level/Step.h"
#include "tests/kits/KitTest.h"
#include "tools/finger/Finger.h"

using testing::HasSubstr;

namespace FingerTests {

enum class EFruit { Apple, Pear, Plum };
// Lets levels and scripts write the values by name, as in "Plum".
BOOST_DESCRIBE_ENUM(EFruit, Apple, Pear, Plum)

// Tells what the finger does with it, and follows if it is to.
class Toy : public Component {
 public:
  Event<> OnDown;
  Event<> OnUp;

  // Moves on through _order, for scripts that look up _order[_next].
  void Next() { ++_next; }
  // Ends the step "Apple", as scripts may label their lines with the values of _currentState.
  void Ripen() { _currentState = EFruit::Plum; }
  void Unlock() { _canDrag = true; }
  void Hurt() { HeartHandler::Instance().Wrong(); }
  void Lift(float by) { SetPosition(Position() + Vec3(0, by)); }

  void OnFirstFrame() override {
    if (_unlocksAfter > 0) After(_unlocksAfter, [this] { Unlock(); });
  }
  // Sinks by _sinks units a second; with the usual 0 it stays where it is.
  void OnFrame() override { Lift(-_sinks * Clock::DeltaTime()); }
  void OnColliderDown() override {
    _last = Pointer::WorldPosition();
    // A locked toy feels the press but tells nobody, so no OnDown is heard from it.
    if (_canDrag) OnDown.Raise();
  }
  void OnColliderDrag() override {
    Vec3 now = Pointer::WorldPosition();
    // The exchange hands over the old place while storing the new one. The way grows even when the
    // toy doesn't follow, which lets a crank count its turning.
    _way += Distance(std::exchange(_last, now), now);
    if (_follows) SetPosition(now);
  }
  void OnColliderUp() override { OnUp.Raise(); }

 private:
  bool _follows = true;
  bool _canDrag = true;
  float _unlocksAfter = 0;
  float _sinks = 0;
  float _way = 0;
  std::vector<EFruit> _order;
  int _next = 0;
  Ref<SceneObject> _home;
  EFruit _currentState = EFruit::Apple;
  // Left out of the description below on purpose of a test: a script that asks for it is told
  // there is no such field.
  Vec3 _last;

  BOOST_DESCRIBE_CLASS(Toy, (Component), (OnDown, OnUp, Next, Ripen, Unlock, Hurt, Lift), (),
                       (_follows, _canDrag, _unlocksAfter, _sinks, _way, _order, _next, _home, _currentState))
};
CONTENT_TYPE(Toy);

}  // namespace FingerTests

namespace {

class FingerTest : public KitTest {
 protected:
  // "TOY" stands for a box that can be pressed, and opens its fields.
  void Set(std::string children, const std::string& components = "") {
    // Ends because the text put in contains "Toy" but never "TOY".
    for (std::size_t at; (at = children.find("TOY")) != children.npos;)
      children.replace(at, 3, R"("collider": { "size": [1, 1] }, "FingerTests::Toy":)");
    _level = Make(components, children);
  }
  // What went wrong.
  std::string Play(const char* script) {
    Finger& finger = World::NewObject("Finger").Add<Finger>();
    // Kept short, as several tests wait for the finger to give up.
    finger.patience = 3;
    finger.Play(ReadScript(script), [this] { return _level.OrNull(); });
    while (!finger.IsDone()) World::Frame();
    return finger.Trouble();
  }
  SceneObject& Named(const char* name) { return *_level->FindObject(name); }
  float Apart(const char* one, const char* other) {
    return Distance(Named(one).Position(), Named(other).Position());
  }

  Ref<SceneObject> _level;
};

TEST(Script, MistakesAreToldWithTheirLine) {
  for (auto [script, told] : {std::pair("swipe Lid lefft", "\"lefft\" isn't"),
                              {"tap A\n\nhold Jug", "line 3: would never end"},
                              {"tap, again", "wants a name"},
                              {"drag A", "wants \"to\""},
                              {"tap Jar{Order._id", "an open brace"},
                              {"see Jug > 3", "can be compared"},
                              {"Go: wrong wait 1", "presses something"},
                              {"tap A B", "too much"}}) {
    EXPECT_THAT([=] { ReadScript(script); }, testing::ThrowsMessage<ScriptMistake>(HasSubstr(told)))
        << script;
  }
}

TEST_F(FingerTest, AStarTakesEachThatCanBeTakenToItsOwnPlace) {
  // The pieces lie 0.1 apart with colliders 1 wide, so they overlap and the finger has to get hold
  // of the right one. PieceHolder fits the name Piece* as well but can't be taken, so it must be
  // passed over.
  Set(R"j("Piece#": { "repeat": 3, "at": [0, -5], "spread": [0.1, 0], TOY {} },
          "PieceHolder": {}, "Spot#": { "repeat": 3, "at": [0, 4], "spread": [-3, 0] })j");
  EXPECT_EQ(Play("drag Piece* to Spot*"), "");
  EXPECT_LT(Apart("Piece1", "Spot1") + Apart("Piece2", "Spot2") + Apart("Piece3", "Spot3"), 0.2f);
}

TEST_F(FingerTest, NamesAreMadeOfWhatTheLevelAsksFor) {
  Set(R"j("Skewer": { "at": [0, 5], TOY { "_order": ["Plum", "Apple", "Plum"] } },
          "Take#": { "repeat": [{ "#": "Apple" }, { "#": "Plum" }], "spread": [3, 0],
                     TOY { "_home": "Skewer", "OnDown": ["Ear.Hear(\"#\")", "Skewer.Next()"] } })j");
  // The name is worked out again for each tap: Plum, Apple, Plum. A list compares by its length,
  // so the taps end when _next is 3. The drag then presses TakePlum once more, which is the fourth
  // word heard.
  EXPECT_EQ(Play("tap Take{Skewer._order[_next]}, until {Skewer._next} = {Skewer._order}\n"
                 "drag TakePlum to {._home}\nsee TakePlum on Skewer"),
            "");
  EXPECT_EQ(Heard(), "Plum Apple Plum Plum");
  EXPECT_THAT(Play("tap Take{Skewer._last}"), HasSubstr("no field _last is described"));
}

TEST_F(FingerTest, WaitsWhileAThingIsLocked) {
  // It unlocks after 2 seconds, within the patience of 3, so the first tap waits and succeeds.
  // Letting go switches the collider off for good, and the second tap waits in vain.
  Set(R"j("Jar": { TOY { "_canDrag": false, "_unlocksAfter": 2, "OnDown": ["Ear.Hear(\"jar\")"],
                         "OnUp": ["Jar:Collider.SetEnabled(false)"] } })j");
  EXPECT_THAT(Play("tap Jar\ntap Jar"), HasSubstr("line 2, tap: Jar is locked"));
  EXPECT_EQ(Heard(), "jar");
}

TEST_F(FingerTest, AWrongPickCostsExactlyOneHeart) {
  // The three cost no heart, one on the press, and two, one on the press and one on the release.
  // Only the middle one is a proper wrong pick.
  Set(R"j("None": { TOY {} }, "One": { "at": [2, 0], TOY { "OnDown": [".Hurt()"] } },
          "Two": { "at": [4, 0], TOY { "OnDown": [".Hurt()"], "OnUp": [".Hurt()"] } })j");
  EXPECT_EQ(Play("wrong drag One to None"), "");
  EXPECT_THAT(Play("wrong tap None"), HasSubstr("costs no heart"));
  EXPECT_THAT(Play("wrong tap Two"), HasSubstr("costs 2 hearts"));
}

TEST_F(FingerTest, RubbingNeedsNoToolButACardThatChanges) {
  Set(R"j("Egg": { "picture": "egg", "width": 4, "scratch": { "brush": 1 } }, "Cloth": { "at": [0, -6], TOY {} })j");
  // The card takes no input yet, so rubbing leaves it as it was, and that has to be reported.
  EXPECT_THAT(Play("rub Cloth over Egg"), HasSubstr("Egg does not change"));
  Named("Cloth").SetActive(false);
  Named("Egg").Get<ScratchCard>()->SetInput(true);
  // The second rub finds the card already done and must not take that for a failure.
  EXPECT_EQ(Play("rub over Egg\nrub over Egg"), "");
  EXPECT_GT(Named("Egg").Get<ScratchCard>()->Progress(), 0.99f);
}

TEST_F(FingerTest, SeesNothingThatIsFadedOutOrOffTheScreen) {
  Set(R"j("Popup": { "CanvasGroup": {}, "children": { "Egg": { "picture": "egg", "width": 2 } } },
          "Away": { "at": [40, 0], "picture": "egg", "width": 2 })j");
  // The popup has no picture of its own and is seen through its child. Fading the group below
  // hides the egg though the egg itself is unchanged.
  EXPECT_EQ(Play("see Popup\nsee no Away"), "");
  Named("Popup").Get<CanvasGroup>()->SetAlpha(0);
  EXPECT_THAT(Play("see Egg"), HasSubstr("does not see Egg"));
}

TEST_F(FingerTest, HeldGesturesGoOnUntilTheirEnd) {
  Set(R"j("Spoon": { "at": [0, -5], TOY {} }, "Crank": { "at": [3, -5], TOY { "_follows": false } },
          "Pot": { "at": [0, 3] }, "Dot#": { "repeat": 3, "at": [0, 7], "spread": [2, 0] })j");
  // The spoon circles the pot at a distance of 2 and stays there. The crank doesn't move, so its
  // way is what tells when to stop.
  EXPECT_EQ(Play("stir Spoon in Pot 2, for 2\nstir Crank, until {Crank._way} > 30"), "");
  EXPECT_NEAR(Apart("Spoon", "Pot"), 2, 0.1f);
  EXPECT_EQ(Play("rub Spoon along Dot*, for 1\ndrag Spoon along Dot*\nsee Dot3 on Spoon\n"
                 "drag Spoon by 0 -9, slowly, until Spoon below Pot"),
            "");
  // From the last dot at y = 7 the whole way would end at -2; the condition stops the spoon as it
  // passes the pot at 3.
  EXPECT_NEAR(Named("Spoon").Position().y, 3, 0.2f);
  // The pot never goes away, so holding on runs out of patience.
  EXPECT_THAT(Play("hold Spoon, until no Pot"), HasSubstr("does not come to no Pot"));
}

TEST_F(FingerTest, KeepsAGaugeInTheGreen) {
  // The arrow sinks 1 a second and each tap lifts it by 0.6. The green reaches 0.8 up and down
  // from its middle, so for 20 seconds the finger has to tap often enough but not too often.
  Set(R"j("Fan": { "at": [0, -5], TOY { "OnDown": ["Arrow.Lift(0.6)"] } },
          "Arrow": { TOY { "_sinks": 1 } }, "Green": { "collider": { "size": [2, 1.6] } })j");
  EXPECT_EQ(Play("tap Fan, when Arrow below Green, for 20, until not Arrow on Green"), "");
  EXPECT_LT(Apart("Arrow", "Green"), 0.8f);
}

TEST_F(FingerTest, LinesEndWithTheStepOfALevelsOwnMachine) {
  Set(R"j("Left": { TOY { "OnDown": ["Ear.Hear(\"left\")", ".Next()"] } },
          "Right": { "at": [2, 0], "collider": { "size": [1, 1] }, "ObjectClickHandler": {
                     "OnClick": ["Ear.Hear(\"right\")", "Left.Ripen()"] } })j");
  EXPECT_THAT(Play("Apple: tap Left\ntap Right, if {Left._next} = 2\nagain\ntap Left\nPlum: tap Nothing"),
              HasSubstr("there is no Nothing; line 4 was left out, for its step was over (running: Plum)"));
  EXPECT_EQ(Heard(), "left left right");
}

TEST_F(FingerTest, AStuckPlayTellsTheConditionsLeft) {
  Set(R"j("Web": { TOY { "OnDown": ["/.OnCount()"] } }, "Sweep": { "Vessar::ConditionStep": { "ConditionCount": 3 } })j",
      R"("Vessar::StepConditionDetector": {})");
  // Nothing else starts the step in so small a level. One tap on Web then counts one condition of
  // three, and the missing Broom makes the finger tell of the two left.
  Named("Sweep").Get<Step>()->StartStep();
  EXPECT_THAT(Play("Sweep: tap Web\ntap Broom"), HasSubstr("Sweep with 2 of 3 conditions left"));
}

}  // namespace
