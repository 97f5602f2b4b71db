/*
 * Plays clips, tweens of templates, screen transitions and acts on small scenes made from JSON,
 * and compares poses and events after counted frames. Sixty frames make a second, so 6 of them are
 * 0.1 s. The callbacks append words to the shared string heard, and Heard() returns and empties
 * it, so each check sees only what was told since the one before. Errors of the log are gathered
 * in the fixture.
 */
#include "engine/motion/Clip.h"

#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/motion/Transition.h"
#include "engine/motion/TweenPlayer.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

namespace {

std::string heard;
std::string Heard() { return std::exchange(heard, {}); }

class Listener : public Component {
 public:
  // The handlers are bound to this listener. Their order in the string shows the order of the
  // events, for example that the moment "end" is told before the clip is over.
  void Hear(ClipPlayer& player) {
    player.OnBegin.Add(this, [](std::string clip) { heard += "begin:" + clip + " "; });
    player.OnMoment.Add(this, [](std::string name) { heard += name + " "; });
    player.OnEnd.Add(this, [](std::string clip) { heard += "over:" + clip + " "; });
  }
  // The word is added only when the run comes to its end. If the clip is broken off, the task is
  // dropped at the await and says nothing.
  Task WaitFor(ClipRun run) {
    co_await run;
    heard += "waited ";
  }
  Callback<> Says(std::string word) {
    return {this, [word] { heard += word + " "; }};
  }
};

class ClipTest : public testing::Test {
 protected:
  void SetUp() override {
    Log::Listen([this](Log::Level level, std::string_view text) {
      if (level == Log::Level::Error) errors += text;
    });
  }
  // The log handler points to this fixture and the sound player to the listener, so both are taken
  // out before the world is emptied and the fixture goes.
  void TearDown() override {
    SetOncePlayer({});
    Log::Listen(nullptr);
    World::Clear();
    heard.clear();
  }

  // Content::Make reads from a path, so the text goes through a file. Each call writes over the
  // last one, which is fine because the content is made at once.
  static SceneObject& Make(const std::string& text) {
    Files::Path file = Files::DataFolder() / "clips.json";
    Files::Write(file, text);
    return Content::Make(file.string());
  }
  static void Frames(int count) {
    for (int i = 0; i < count; ++i) World::Frame();
  }

  Listener& listener = World::NewObject("listener").Add<Listener>();
  std::string errors;
};

// The first number of a key is its time in seconds. Values of "at" are added to where the part
// stood, so a Flap that starts at (5, 0) ends Peel at (5, 3), while "angle" and "active" are set
// as written.
constexpr const char* kBox = R"json({ "Box": {
  "clips": {
    "Peel": { "length": 0.2,
      "Flap": { "at": [[0, 0, 0], [0.2, 0, 3]], "angle": [[0, 0], [0.1, 90]], "active": [[0.15, false]] },
      "sounds": { "0.1": "SFX_Cut" },
      "moments": { "half": 0.1, "end": "Lid.SetActive(true)" } },
    "Wave": { "length": 0.1, "loop": true, "Flap": { "at": [[0, 0, 0], [0.05, 1, 0], [0.1, 0, 0]] } },
    "idle": { "length": 0.1, "Lid": { "scale": [[0, 1], [0.1, 2]] } } },
  "children": { "Flap": { "at": [5, 0] }, "Lid": { "active": false } } } })json";

TEST_F(ClipTest, MovesWhatItNamesAndTellsItsMomentsOnce) {
  SceneObject& box = Make(kBox);
  SetOncePlayer({&listener, [](const SoundClip& clip) { heard += clip.Name() + " "; }});
  ClipPlayer& player = *box.Get<ClipPlayer>();
  SceneObject& flap = *box.FindObject("Flap");
  listener.Hear(player);
  listener.Run(listener.WaitFor(player.Play("Peel")));
  // Play() itself tells nothing; the first events come with the next frame.
  EXPECT_EQ(Heard(), "");
  Frames(6);
  // After 6 frames the clip is at 0.1 s, where both the sound and the moment "half" are due. Flap
  // is halfway up to 3 and has reached its last angle.
  EXPECT_EQ(Heard(), "begin:Peel SFX_Cut half ");
  EXPECT_NEAR(flap.Position().y, 1.5f, 1e-3);
  EXPECT_EQ(flap.Angle(), 90);
  player.Pause();
  // Ten frames are more than the 0.1 s that is left, so a clip that ran on in the pause would be
  // over by now.
  Frames(10);
  EXPECT_FALSE(player.IsPlaying());
  player.Resume();
  Frames(6);
  EXPECT_EQ(Heard(), "end over:Peel waited ");
  EXPECT_EQ(flap.Position(), Vec3(5, 3));  // the last pose stays
  EXPECT_FALSE(flap.IsActive());
  EXPECT_TRUE(box.FindObject("Lid")->IsActive());

  // Again, it begins where it began before; another clip adds to where things stand now.
  player.Play("Peel");
  // The pose of time 0 is set inside Play(), before any frame runs.
  EXPECT_EQ(flap.Position(), Vec3(5, 0));
  Frames(12);
  player.Play("Wave");
  Frames(3);
  // Peel has left Flap at (5, 3), and 3 frames bring Wave to its peak of 1 at 0.05 s, so x is 5 +
  // 1 and y stays.
  EXPECT_NEAR(flap.Position().x, 6, 1e-3);
  EXPECT_EQ(flap.Position().y, 3);
}

TEST_F(ClipTest, LoopsUntilAnotherTakesItsPlace) {
  SceneObject& box = Make(kBox);
  ClipPlayer& player = *box.Get<ClipPlayer>();
  SceneObject& flap = *box.FindObject("Flap");
  listener.Hear(player);
  player.SetBool("Wave", true);
  Frames(15);
  // Fifteen frames of a clip of 6 are two whole passes and half of a third. The beginning is told
  // once, but the end is told after each pass.
  EXPECT_EQ(Heard(), "begin:Wave end over:Wave end over:Wave ");
  EXPECT_NEAR(flap.Position().x, 6, 1e-3);
  Running waiter = listener.Run(listener.WaitFor(player.Play("Wave")));
  // Switching the bool off goes to idle at once. The offset that Wave had added is taken back, and
  // whoever waited for Wave is dropped without "waited".
  player.SetBool("Wave", false);
  EXPECT_EQ(player.Current(), "idle");
  EXPECT_EQ(flap.Position(), Vec3(5, 0));  // what was broken off leaves nothing behind
  EXPECT_FALSE(waiter.IsGoing());
  Frames(1);
  EXPECT_EQ(Heard(), "begin:idle ");

  player.SetTrigger("Peel");
  // An inactive object holds its clip, so not even the beginning is told until it is shown again.
  box.SetActive(false);
  Frames(20);
  EXPECT_EQ(Heard(), "");
  box.SetActive(true);
  Frames(13);
  // Peel takes 12 frames and idle begins with the 13th. No sound is heard because this test sets
  // no player for sounds.
  EXPECT_EQ(Heard(), "begin:Peel half end over:Peel begin:idle ");

  // A clone moves its own parts.
  SceneObject& copy = Content::Clone(box);
  // Pose() sets the pose of a given time without playing. At 0.2 s Peel adds (0, 3), which must go
  // to the clone's Flap and not to the one it was copied from.
  copy.Get<ClipPlayer>()->Pose("Peel", 0.2f);
  EXPECT_EQ(copy.FindObject("Flap")->LocalPosition(), flap.LocalPosition() + Vec3(0, 3));
}

TEST_F(ClipTest, CharactersIdleWhenTheyAreShownAndChangeTheirSkin) {
  SceneObject& cat = Make(R"json({ "Cat": { "active": false,
    "figure": {
      "idle": { "length": 0.1, "Body": { "angle": [[0, 0], [0.05, 8], [0.1, 0]] } },
      "skins": { "Tiger": { "Body": "tiger" } } },
    "children": { "Body": { "Picture": {} } } } })json");
  ClipPlayer& player = *cat.Get<ClipPlayer>();
  EXPECT_FALSE(player.IsPlaying());
  cat.SetActive(true);
  Frames(9);
  // Nine frames are one pass of 6 and half of the next, where the angle is 8. So a figure starts
  // idle when shown and loops it, though the template asks for neither.
  EXPECT_NEAR(cat.Child(0)->Angle(), 8, 1e-3);
  player.SetSkin("Tiger");
  EXPECT_EQ(cat.Child(0)->Get<Picture>()->Image().Name(), "tiger");
  EXPECT_EQ(errors, "");
}

TEST_F(ClipTest, AMomentMayGiveACharacterNewClips) {
  SceneObject& box = Make(R"json({ "Box": { "clips": {
    "Turn": { "length": 1, "moments": { "first": 0.1, "second": 0.2 } } } } })json");
  ClipPlayer& player = *box.Get<ClipPlayer>();
  player.OnMoment.Add(&listener, [&](std::string name) {
    heard += name + " ";
    // This replaces the clips while the player is still going through the moments of one of them.
    // "second" must not be told afterwards, as its clip is gone.
    player.SetClips({}, true);
  });
  player.Play("Turn");
  Frames(70);
  EXPECT_EQ(Heard(), "first ");
  EXPECT_FALSE(player.IsPlaying());
}

TEST_F(ClipTest, AMissingClipEndsSoThatNobodyWaitsForEver) {
  SceneObject& box = Make(kBox);
  ClipPlayer& player = *box.Get<ClipPlayer>();
  listener.Hear(player);
  // An unknown name logs an error and then behaves like a clip of length 0, with all its events in
  // one frame, so the waiting task goes on.
  listener.Run(listener.WaitFor(player.Play("Pele")));
  EXPECT_NE(errors.find("there is no clip \"Pele\""), std::string::npos);
  Frames(1);
  EXPECT_EQ(Heard(), "begin:Pele end over:Pele waited ");
  EXPECT_EQ(player.Length("Pele"), 0);
}

TEST_F(ClipTest, MistakesInClipsAreFound) {
  // Each text breaks one rule, among them: a length is needed, parts must exist, times of keys may
  // not go back from 1 to 0.5, and a sound at 1.5 lies beyond a length of 1.
  for (const char* clip : {
           R"json({ "Flap": {} })json",
           R"json({ "length": 1, "Flop": {} })json",
           R"json({ "length": 1, "Flap": { "at": [[1, 0, 0], [0.5, 0, 0]] } })json",
           R"json({ "length": 1, "Flap": { "alpha": [[0, 1]] } })json",
           R"json({ "length": 1, "moments": { "pop": "Flap.SetActive(true)" } })json",
           R"json({ "length": 1, "sounds": { "1.5": "SFX_Cut" } })json",
       }) {
    std::string box = R"json({ "Box": { "children": { "Flap": {} }, "clips": { "Peel": )json";
    EXPECT_THROW(Make(box + clip + "} } }"), Content::Mistake) << clip;
  }
}

TEST_F(ClipTest, TemplatesDescribeTweensToo) {
  // Two of the tweens name Egg as their target and the first, without a target, moves Pan. With
  // "by" it goes from 1 to 1 + 2 = 3.
  SceneObject& pan = Make(R"json({ "Pan": { "TweenPlayer": { "_tweens": [
      { "kind": "MoveX", "to": 2, "seconds": 0.1, "ease": "Linear", "by": true, "id": "fry" },
      { "kind": "Scale", "to": 3, "seconds": 0.1, "target": "Egg" },
      { "kind": "Follow", "path": [[0, 2], [2, 2]], "seconds": 0.1, "target": "Egg" } ] },
    "at": [1, 0], "children": { "Egg": {} } } })json");
  TweenPlayer& player = *pan.Get<TweenPlayer>();
  player.OnComplete.Add(listener.Says("complete"));
  Frames(2);
  // Nothing plays until it is asked to.
  EXPECT_EQ(pan.Position().x, 1);
  player.PlayById("fry");
  Frames(3);
  // Three of the 6 frames are half of the way from 1 to 3; only the tween with this id has moved.
  EXPECT_NEAR(pan.Position().x, 2, 1e-3);
  player.Pause();
  Frames(3);
  // Play() carries "fry" on from its middle and starts the other two. OnComplete is told once for
  // all of them, not once per tween.
  player.Play();
  Frames(6);
  EXPECT_EQ(Heard(), "complete ");
  EXPECT_EQ(pan.Position().x, 3);
  EXPECT_EQ(pan.Child(0)->Scale(), Vec3(3, 3, 3));
  EXPECT_EQ(pan.Child(0)->LocalPosition(), Vec3(2, 2));
  player.Rewind();
  EXPECT_EQ(pan.Position().x, 1);
  EXPECT_EQ(pan.Child(0)->Scale(), Vec3(1, 1, 1));
  player.Restart();
  // The killed tween stays out of this round, so Pan remains at 1, but the others still finish and
  // complete the player.
  player.KillById("fry");
  Frames(6);
  EXPECT_EQ(pan.Position().x, 1);
  EXPECT_EQ(Heard(), "complete ");
}

TEST_F(ClipTest, TweensOfTemplatesPlayBackwardsFromWhereTheyAre) {
  SceneObject& arm = Make(R"json({ "Arm": { "TweenPlayer": { "_tweens": [
      { "kind": "MoveX", "to": 6, "seconds": 0.1, "ease": "Linear" } ] } } })json");
  TweenPlayer& player = *arm.Get<TweenPlayer>();
  player.OnComplete.Add(listener.Says("complete"));
  // With nothing behind it there is no way to go back, and this call must not spoil the Play()
  // after it.
  player.PlayBackwards();  // it has never played
  player.Play();
  Frames(9);
  EXPECT_EQ(Heard(), "complete ");
  player.PlayBackwards();
  Frames(4);
  // The arm moves 1 per frame, so 4 frames back from 6 make 2. One frame forwards then makes 3,
  // without a jump to either end.
  EXPECT_NEAR(arm.Position().x, 2, 1e-3);
  player.Play();
  Frames(1);
  EXPECT_NEAR(arm.Position().x, 3, 1e-3);
  player.PlayBackwards();
  Frames(9);
  EXPECT_EQ(arm.Position().x, 0);
  EXPECT_FALSE(player.IsPlaying());
  // Arriving at the start is an end too, but it doesn't count as completing.
  EXPECT_EQ(Heard(), "");
  player.Restart();
  Frames(6);
  EXPECT_EQ(arm.Position().x, 6);
}

TEST_F(ClipTest, TransitionsAreRefusedWhileOneRuns) {
  Clock::SetTimeScale(0);  // a pause doesn't leave the cover over the screen
  EXPECT_TRUE(Transition::Run(listener.Says("covered"), listener.Says("done"), 0.1f));
  // A refused run returns false and drops its callbacks, so "never" must not turn up later.
  EXPECT_FALSE(Transition::Run(listener.Says("never")));
  Frames(30);
  // The cover is not yet closed after 30 frames and is by 40; the second callback follows within
  // 40 more.
  EXPECT_EQ(Heard(), "");
  Frames(10);
  EXPECT_EQ(Heard(), "covered ");
  Frames(40);
  EXPECT_EQ(Heard(), "done ");
  EXPECT_FALSE(Transition::IsRunning());
  Transition::Run(listener.Says("never"));
  // Clear() drops the running transition with its callbacks; the 90 frames are longer than the
  // whole run above took.
  Transition::Clear();
  Frames(90);
  EXPECT_EQ(Heard(), "");
  // The clock is shared between tests, and this fixture's TearDown doesn't set its scale.
  Clock::SetTimeScale(1);
}

TEST_F(ClipTest, ActsLeaveNothingBehindStandStillWithTheirClipAndGoOnAfterIt) {
  // The clip starts "stretch" at 0 s and "hop" at 1 s on Doll. Each act has a length of its own,
  // which need not fit that of the clip.
  SceneObject& stage = Make(R"({ "Stage": {
    "clips": { "Show": { "length": 2, "Doll": { "act": [[0, "stretch"], [1, "hop"]] } } },
    "children": { "Doll": { "children": { "Arm": { "at": [1, 0] }, "Leg": {} }, "acts": {
      "idle": { "length": 1, "loop": true },
      "stretch": { "length": 0.5, "Arm": { "at": [[0.5, 2, 0]], "scale": [[0, 3]], "active": [[0.4, false]] } },
      "hop": { "length": 2, "then": "idle", "Leg": { "at": [[0, 0, 0], [2, 0, 4]] } } } } } } })");
  ClipPlayer& player = *stage.Get<ClipPlayer>();
  SceneObject& arm = *stage.FindObject("Arm");
  SceneObject& leg = *stage.FindObject("Leg");
  player.Play("Show");
  Frames(50);
  // At frame 50 stretch has been over since 0.5 s, but its last pose holds until the next act: 1 +
  // 2 = 3.
  EXPECT_EQ(arm.LocalPosition().x, 3);
  Frames(15);
  // Hop began at frame 60. It doesn't name Arm, which goes back to its place over some frames
  // instead of jumping there at once.
  EXPECT_GT(arm.LocalPosition().x, 1.5f) << "it blends";
  Frames(25);
  // By frame 90 nothing of stretch is left: place, scale and activity are those of the template.
  EXPECT_EQ(arm.LocalPosition().x, 1);
  EXPECT_EQ(arm.Scale().x, 1);
  EXPECT_TRUE(arm.IsActive());

  player.Pause();
  float height = leg.LocalPosition().y;
  Frames(30);
  EXPECT_EQ(leg.LocalPosition().y, height);
  player.Resume();
  Frames(60);
  EXPECT_FALSE(player.IsPlaying());
  // The clip ended at 2 s, and hop, begun at 1 s, runs until 3 s. At frame 150 it is 1.5 s old and
  // still moves Leg.
  EXPECT_GT(leg.LocalPosition().y, 3);
  Frames(60);
  // Frame 210 is past the end of hop, so "then" has led to idle, which lets Leg return to 0.
  EXPECT_EQ(leg.LocalPosition().y, 0);
  EXPECT_EQ(errors, "");

  // Misspelt names of skins and acts must be refused when the content is made, whether they stand
  // on the object or in a key of a clip.
  for (std::string wrong : {R"("skin": "cok")", R"("act": "wlak")",
                            R"("clips": { "A": { "length": 1, ".": { "act": [[0, "wlak"]] } } })"})
    EXPECT_THROW(Make(R"({ "Cat": { "like": "props/cast/cat", )" + wrong + "} }"), Content::Mistake) << wrong;
}

}  // namespace
