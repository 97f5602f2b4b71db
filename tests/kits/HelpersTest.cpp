/*
 * Tests the helpers that kits share: knife strokes, held work, tilting bottles, frame animations,
 * sliding trays, judged picks and queued transitions. Each test attaches a helper to a few
 * objects, plays it with a simulated finger frame by frame, and reads the outcome from the scene,
 * from counters or from the words that callbacks pass to Hear. Several tests pause and continue
 * the level midway, because a pause has to end a hold even though the finger stays down.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/KnifeStroke.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/common/TiltPour.h"
#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/flyin/ToolSlide.h"
#include "game/kits/phase/DraggableObject.h"
#include "game/shell/level/LevelManager.h"
#include "tests/kits/KitTest.h"

// A bare knife for the stroke helper: it adds nothing but counters, so the test can tell finished
// cuts from the end of the whole series. Its description lists KnifeStroke as a base, through
// which the template fills fields such as `_mask`.
struct TappedKnife : Component, KnifeStroke {
  void Tap() {
    // The first callback runs when the series is over, the second at each cut.
    Stroke(*this, EKnifeRest::Up, {this, [this] { ++ends; }}, {this, [this] { ++cuts; }});
  }
  int cuts = 0;
  int ends = 0;
  BOOST_DESCRIBE_CLASS(TappedKnife, (Component, KnifeStroke), (), (), ())
};
CONTENT_TYPE(TappedKnife);

namespace {

class KitHelpersTest : public KitTest {
 protected:
  // No frame passes between the two calls, so whatever changes was done by the pause itself and
  // not by time.
  static void PauseAndGoOn() {
    LevelManager::Instance().PauseTime();
    LevelManager::Instance().ContinueTime();
  }
  static bool IsHeard(ESound sound) { return AudioManager::Instance().IsSoundPlaying(sound); }
};

TEST_F(KitHelpersTest, VeryFastTapsMakeEachCutOnceAndNoMore) {
  SceneObject& level = Make("", R"json(
    "Mask": {},
    "Knife": { "TappedKnife": { "_mask": "Mask", "_listPosXMask": [1, 2], "_listPosXKnife": [3, 4] } })json");
  TappedKnife& knife = *level.Find<TappedKnife>();
  // One tap per frame is far faster than a stroke. The lists hold two places, so 30 taps may give
  // two cuts and one end, with the knife resting at the last x, 4, and back at height 0.
  for (int i = 0; i < 30; ++i) {
    knife.Tap();
    Frames(1);
  }
  Frames(30);
  EXPECT_EQ(knife.cuts, 2);
  EXPECT_EQ(knife.ends, 1);
  EXPECT_NEAR(knife.LocalPosition().x, 4, 0.001f);
  EXPECT_NEAR(knife.LocalPosition().y, 0, 0.001f);
}

TEST_F(KitHelpersTest, StirringCountsOnlyWhileTheFingerMovesAndAPauseEndsTheHold) {
  SceneObject& level = Make("", R"json(
    "Bowl": { "picture": "cookie", "size": [4, 4], "collider": "box", "ButtonObject": {} })json");
  ButtonObject& bowl = *level.Find<ButtonObject>();
  Picture& batter = *bowl.Object().Get<Picture>();
  // Joins the parts: the button's two events open and close the hold, movement lets time run, and
  // that time drives a linear fade of one second. Alpha therefore shows directly how long the
  // stirring has counted.
  HeldWork& work = HeldWork::Of(level)
                       .HeldBetween(bowl.OnButtonPressed, bowl.OnButtonReleased)
                       .WhileMoving()
                       .Drives(Fade(batter, 0, 1).Ease(EEase::Linear))
                       .Sounds(ESound::SFX_Wiping);
  auto stir = [](int frames) {
    // Alternates between x 1 and 0. The finger was last at 0, so it moves in the very first frame
    // too, and both points lie on the bowl.
    for (int i = 0; i < frames; ++i) Hold({i % 2 ? 0.f : 1.f, 0});
  };
  Hold({});
  Frames(10);
  // Ten frames of holding still have counted for nothing.
  EXPECT_EQ(batter.Alpha(), 1);
  stir(30);
  EXPECT_TRUE(IsHeard(ESound::SFX_Wiping));
  Frames(10);
  // 30 moving frames are half a second, so alpha is 0.5. The ten still frames after them add
  // nothing and silence the sound.
  EXPECT_NEAR(batter.Alpha(), 0.5f, 0.02f);
  EXPECT_FALSE(IsHeard(ESound::SFX_Wiping));
  PauseAndGoOn();
  // The finger is still down, but the pause ended the hold, so this stirring is ignored until a
  // new press.
  stir(10);
  EXPECT_NEAR(batter.Alpha(), 0.5f, 0.02f);
  Release();
  Hold({});
  stir(10);
  // After the new press ten frames counted, 0.5 less 10/60, which is 0.33. Once the work has
  // ended, pressing and stirring again changes neither alpha nor sound.
  work.End();
  Release();
  stir(10);
  EXPECT_NEAR(batter.Alpha(), 0.33f, 0.03f);
  EXPECT_FALSE(IsHeard(ESound::SFX_Wiping));
}

TEST_F(KitHelpersTest, ABottlePoursWhileItIsHeldAndOpen) {
  SceneObject& level = Make("", R"json(
    "Bottle": { "picture": "cookie", "size": [4, 4], "collider": "box",
      "ButtonObject": { "OnButtonPressed": "Press()" }, "HeldWork": { "OnWorking": "SetPouring($)" },
      "TiltPour": { "_way": { "vessel": ".", "stream": "Stream", "sound": "SFX_Pour_Oil" }, "_canPour": false,
        "OnPouring": "Ear.HearAbout($)", "OnUpright": "Ear.Hear(\"upright\")" },
      "children": { "Stream": { "active": false } } })json");
  TiltPour& bottle = *level.Find<TiltPour>();
  Hold({});
  Wait(1.2f);
  // A bottle that may not pour still tilts fully, but tells nothing.
  EXPECT_NEAR(bottle.Object().Angle(), 55, 0.1f);
  EXPECT_EQ(Heard(), "");
  Release();
  bottle.SetCanPour(true);
  Hold({});  // before it stands upright
  Wait(1.2f);
  // Only "yes" is heard: a press that catches the bottle on its way back cancels the "upright" it
  // would have told.
  EXPECT_EQ(Heard(), "yes");
  EXPECT_TRUE(IsHeard(ESound::SFX_Pour_Oil));
  PauseAndGoOn();
  // Stream and sound stop within the pause itself, whereas the bottle needs some time to stand up.
  // That is why "no" comes before "upright".
  EXPECT_FALSE(level.FindObject("Stream")->IsActive());
  EXPECT_FALSE(IsHeard(ESound::SFX_Pour_Oil));
  Wait(0.6f);
  EXPECT_EQ(Heard(), "no upright");
  // Already upright, so there is nothing to wait for and the callback runs within the call.
  bottle.Stop({&bottle, [] { Hear("already"); }});
  EXPECT_EQ(Heard(), "already");
}

TEST_F(KitHelpersTest, FramesKeepTheirTimeAndEmptyListsTakeIt) {
  SceneObject& level =
      Make("", R"json("Frames": { "children": { "Frame#": { "repeat": 7, "picture": "cookie" } } })json");
  std::vector<Ref<Picture>> frames = level.FindAll<Picture>();
  std::vector<Ref<Picture>> none;
  // Half a second is 30 frames for all three. The tweens over empty lists must last just as long,
  // so that whatever follows them keeps its time.
  std::vector<Tween> all{FlipFrames(level, frames, 0.5f), FlipFrames(level, none, 0.5f),
                         CrossFade(level, none, none, 0.5f)};
  auto shown = [&] {
    std::string marks;
    for (const auto& frame : frames) marks += frame->Object().IsActive() ? "x" : "-";
    return marks;
  };
  EXPECT_EQ(shown(), "x------");
  // Halfway through, the middle one of the seven frames shows.
  Frames(15);
  EXPECT_EQ(shown(), "---x---");
  Frames(14);
  // After 29 frames all three still run, and the 30th ends them together.
  EXPECT_TRUE(std::ranges::all_of(all, &Tween::IsActive));
  Frames(1);
  EXPECT_TRUE(std::ranges::none_of(all, &Tween::IsActive));
  EXPECT_EQ(shown(), "------x");
}

TEST_F(KitHelpersTest, ToolsCannotBeTakenOnTheirWayAndKnowTheirHomeAfterwards) {
  for (const char* drag : {R"("collider": "box", "Vessar::Draggable": {})", R"("DragAndDropByInterface": {})",
                           R"("collider": "box", "DragAndDropByCollider": {})"}) {
    SCOPED_TRACE(drag);
    // The tool is 30 units wide so that a finger at x 1 touches it even while it is 10 units away.
    // A failed pick then means that it was refused, not missed.
    SceneObject& level = Make("", fmt::format(R"json("Tray": {{ "at": [1, 0], "active": false, "children": {{
      "Tool": {{ "picture": "cookie", "size": [30, 2], {} }} }} }})json",
                                              drag));
    std::vector<Ref<SceneObject>> trays{level.FindObject("Tray")};
    SceneObject& tool = *level.FindObject("Tool");
    ToolSlide::Park(trays, 10);
    ToolSlide::In(*level.Find<Ear>(), trays, 0.5f,
                  {&level, [&] { Hear(fmt::format("at {}", tool.Position().x)); }});
    Frames(5);
    // Falls into the slide, so the tool must not follow. Neither this nor the pause may shift the
    // place where it arrives.
    Drag({1, 0}, {1, 5});
    PauseAndGoOn();
    Wait(0.5f);
    EXPECT_EQ(Heard(), "at 1");
    EXPECT_EQ(tool.Position(), Vec3(1, 0));
    Drag({1, 0}, {1, 5});
    // The phase tools wait to be sent home, here without any duration. The other kind has no
    // DraggableObject and must be home by itself after the drop.
    if (Ref<DraggableObject> phased = tool.Get<DraggableObject>()) phased->ResetPosition(0.0f);
    EXPECT_EQ(tool.Position(), Vec3(1, 0));
    Hold({1, 0});
    Hold({1, 1});
    EXPECT_NEAR(tool.Position().y, 1, 0.01f);
    // Sends the tray off while the tool is in the hand. From here on the finger no longer moves
    // it, so y stays at 1 although the finger goes to 5.
    ToolSlide::Of(*trays[0]).Out(-10);
    Hold({1, 5});
    Wait(0.5f);
    Release();
    EXPECT_NEAR(tool.Position().y, 1, 0.01f);
    EXPECT_NEAR(tool.Scale().x, 1, 1e-4);
    EXPECT_FALSE(tool.IsShown());
    World::Destroy(level);
  }
}

TEST_F(KitHelpersTest, AToolOutOfTurnCostsAHeartAndEndsUpAsItLay) {
  SceneObject& level = Make("", R"json(
    "Knife": { "at": [1, 0], "picture": "cookie", "size": [2, 2], "collider": "box", "Vessar::Draggable": {} }
  )json");
  auto& knife = *level.Find<Vessar::Draggable>();
  PickJudge judge;
  bool isItsTurn = false;
  // Judged at the start of a drag, with the turn read at that moment through the reference, so the
  // test can change it between picks.
  knife.OnBeginDrag.Add(&level, [&] { judge.Judge(isItsTurn, knife); });
  Drag({1, 0}, {3, 3});
  Drag({1, 0}, {3, 3});  // while it shakes
  Wait(0.5f);
  // Both picks cost a heart, 5 to 3, and the second one, which interrupts the shaking, must not
  // leave the knife displaced or scaled.
  EXPECT_EQ(Hearts(), 3);
  EXPECT_EQ(knife.Position(), Vec3(1, 0));
  EXPECT_EQ(knife.Object().Scale().XY(), Vec2(1, 1));
  isItsTurn = true;
  Hold({1, 0});
  Hold({3, 3});
  EXPECT_EQ(Hearts(), 3);
  EXPECT_NEAR(knife.Position().y, 3, 0.01f);
}

TEST_F(KitHelpersTest, ATransitionWaitsForTheOneThatRuns) {
  Ear& ear = *Make("", R"("Nothing": {})").Find<Ear>();
  // Both are asked for in the same frame. The second waits for the first, so their words come one
  // at a time.
  for (const char* word : {"first", "second"}) TransitionWhenFree(ear, {}, {&ear, [word] { Hear(word); }});
  Wait(1);
  EXPECT_EQ(Heard(), "first");
  Wait(1.2f);
  EXPECT_EQ(Heard(), "second");
}

TEST_F(KitHelpersTest, AButtonIsReleasedOverTheInterfaceToo) {
  SceneObject& level = Make("", R"json(
    "Knob": { "picture": "cookie", "size": [2, 2], "collider": "box",
      "ButtonObject": { "OnButtonReleased": "Ear.Hear(\"up\")" } },
    "Panel": { "at": [0, 5], "picture": "cookie", "size": [2, 2] })json");
  // The panel takes hits at the point of release, so the button cannot rely on the finger still
  // being over it to notice that it was let go.
  level.FindObject("Panel")->Get<Picture>()->SetTakesHits(true);
  Drag({}, {0, 5});
  EXPECT_EQ(Heard(), "up");
  EXPECT_FALSE(level.Find<ButtonObject>()->IsPressed());
}

}  // namespace
