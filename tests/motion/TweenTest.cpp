/*
 * Runs tweens and sequences on a prop, frame by frame, and checks places, callbacks and waiting
 * tasks. A tween starts by itself once it is made; the chained settings take effect because no
 * frame has run yet. Sixty frames make a second, so most durations are whole numbers of frames and
 * the expected places can be worked out by hand. The actor owns the callbacks and tasks, which
 * write words into heard.
 */
#include "engine/motion/Tween.h"

#include <gtest/gtest.h>

#include "engine/scene/World.h"

namespace {

std::string heard;

class Actor : public Component {
 public:
  // The word comes only after a normal end. When the tween is killed, the task ends at the await
  // and adds nothing.
  Task WaitFor(Tween tween) {
    co_await tween;
    heard += "waited ";
  }
  Task StepByStep(SceneObject& prop) {
    for (int i = 1; i <= 3; ++i) co_await MoveX(prop, static_cast<float>(i), 0);
    heard += "arrived ";
  }
  Callback<> Says(std::string word) {
    return {this, [word] { heard += word + " "; }};
  }
};

class TweenTest : public testing::Test {
 protected:
  // Some tests stop the clock, which all tests share, so its scale is set back here even if a
  // check has failed.
  void TearDown() override {
    Clock::SetTimeScale(1);
    World::Clear();
    heard.clear();
  }
  void Frames(int count) {
    for (int i = 0; i < count; ++i) World::Frame();
  }
  std::string Heard() { return std::exchange(heard, {}); }

  SceneObject& prop = World::NewObject("prop");
  Actor& actor = World::NewObject("actor").Add<Actor>();
};

TEST_F(TweenTest, ReadsItsStartWhenItsTurnComesAndCallsInOrder) {
  Tween move = Move(prop, {4, 0}, 0.1f)
                   .Delay(0.1f)
                   .Ease(EEase::Linear)
                   .OnStart(actor.Says("start"))
                   .OnComplete(actor.Says("done"));
  actor.Run(actor.WaitFor(move));
  prop.SetPosition({2, 0});  // moved after the tween was made
  Frames(5);
  // The delay is 6 frames, so after 5 the tween hasn't touched the prop.
  EXPECT_EQ(prop.Position(), Vec3(2, 0));
  Frames(4);
  // Three frames after the delay are half of the tween. From the later place 2 to 4 that is 3; a
  // start read when the tween was made, 0, would give 2.
  EXPECT_NEAR(prop.Position().x, 3, 1e-4);
  EXPECT_EQ(Heard(), "start ");
  // A tween goes on while its target is inactive.
  prop.SetActive(false);
  Frames(3);
  EXPECT_EQ(prop.Position(), Vec3(4, 0));
  // The callback runs before the task that waited for the same tween.
  EXPECT_EQ(Heard(), "done waited ");
  EXPECT_FALSE(move.IsActive());
}

TEST_F(TweenTest, GoesTheWayThatItWasTold) {
  SceneObject& parent = World::NewObject("parent");
  parent.SetPosition({10, 0});
  prop.SetParent(&parent, false);
  struct Case {
    const char* name;
    std::function<Tween()> make;
    std::function<float()> read;
    float start, middle, end;
  };
  auto x = [&] { return prop.Position().x; };
  auto angle = [&] { return prop.Angle(); };
  // Each case is read at the start, after 6 frames and after 12. The parent stands at x 10, so
  // world and local goals differ by 10.
  for (const Case& one : std::vector<Case>{
           {"world",
            [&] {
              return Move(prop, {12, 0}, 0.2f);
            },
            x, 10, 11, 12},
           {"local",
            [&] {
              return Move(prop, {2, 0}, 0.2f).Local();
            },
            x, 10, 11, 12},
           {"one axis by", [&] { return MoveX(prop, 2, 0.2f).By(); }, x, 10, 11, 12},
           {"from", [&] { return MoveX(prop, 2, 0.2f).From().Local(); }, x, 12, 11, 10},
           {"from by", [&] { return MoveX(prop, -2, 0.2f).From().By(); }, x, 8, 9, 10},
           {"at speed",
            [&] {
              // With AtSpeed() the last number is units per second: 2 units at 10 per second take
              // the same 0.2 s as the other cases.
              return Move(prop, {12, 0}, 10).AtSpeed();
            },
            x, 10, 11, 12},
           {"shortest turn", [&] { return Turn(prop, 270, 0.2f); }, angle, 0, -45, -90},
           {"turn as written",
            [&] {
              // Turn() takes the short way, so its 270 is 90 back and ends at -90. TurnTo() goes
              // through all the degrees as written.
              return TurnTo(prop, {0, 0, 270}, 0.2f);
            },
            angle, 0, 135, 270},
           {"full turn", [&] { return TurnBy(prop, -720, 0.2f); }, angle, 0, -360, -720},
           {"hop",
            [&] {
              return Jump(prop, {12, 0}, 3, 1, 0.2f);
            },
            [&] { return prop.Position().y; }, 0, 3, 0},
           {"path",
            [&] {
              // The two legs are 2 long each. Half of the time is spent to the corner at (12, 0),
              // so y is still 0 there.
              return Follow(prop, {{12, 0}, {12, 2}}, 0.2f, false);
            },
            [&] { return prop.Position().y; }, 0, 0, 2},
           {"closed path",
            [&] {
              // Closing the path adds the way back to the start, so the only point is reached at
              // half time.
              return Follow(prop, {{12, 0}}, 0.2f, true, true);
            },
            x, 10, 12, 10},
       }) {
    SCOPED_TRACE(one.name);
    // The prop is put back before the tween is made, because "from" cases move it as soon as they
    // are made.
    prop.SetLocalPosition({});
    prop.SetAngle(0);
    one.make().Ease(EEase::Linear);
    // No frame has run here, so From() must have set its first value by itself: 12 for a local 2,
    // and 8 for -2 by.
    EXPECT_NEAR(one.read(), one.start, 1e-3);
    Frames(6);
    EXPECT_NEAR(one.read(), one.middle, 1e-3);
    Frames(6);
    EXPECT_NEAR(one.read(), one.end, 1e-3);
  }
}

TEST_F(TweenTest, LastStartedWinsAndKillingNeverCompletes) {
  MoveX(prop, 6, 0.1f);
  Tween second = MoveX(prop, -6, 0.05f).Ease(EEase::Linear).OnComplete(actor.Says("done"));
  Picture& picture = World::NewObject("picture").Add<Picture>();
  Fade(picture, 0, 0);
  Frames(2);
  EXPECT_EQ(picture.Alpha(), 0);
  // Both tweens write x in each frame, and the one started later has the last word: two of its 3
  // frames lead to about -4.
  EXPECT_LT(prop.Position().x, -1);
  actor.Run(actor.WaitFor(second));
  Running after = actor.After(1, [] {});
  // Killed one frame before its end, it tells neither the callback nor the waiting task, and the
  // first tween takes x to 6. The actor's other task isn't touched.
  second.Kill();
  Frames(5);
  EXPECT_EQ(prop.Position().x, 6);
  EXPECT_EQ(Heard(), "");
  EXPECT_TRUE(after.IsGoing());

  Tween replaced = MoveX(prop, 1, 1);
  // Replace() ends the tween that already moves the same thing. Even with a duration of 0 the new
  // one acts only in the next frame, so x is still 6 until then.
  MoveX(prop, 2, 0).Replace().OnComplete(actor.Says("at once"));
  EXPECT_FALSE(replaced.IsActive());
  EXPECT_EQ(prop.Position().x, 6);
  Frames(1);
  EXPECT_EQ(prop.Position().x, 2);
  EXPECT_EQ(Heard(), "at once ");

  MoveX(prop, 8, 1).OnComplete(actor.Says("completed")).Complete();
  // Complete() jumps to the end and calls back at once, without a frame.
  EXPECT_EQ(prop.Position().x, 8);
  EXPECT_EQ(Heard(), "completed ");
}

TEST_F(TweenTest, LivesWithItsTargetAndStandsStillInAPause) {
  Tween game = MoveX(prop, 1, 0);
  Tween real = MoveY(prop, 1, 0).RealTime();
  // At scale 0 a tween of game time doesn't even finish a duration of 0, while one in real time
  // does.
  Clock::SetTimeScale(0);
  Frames(1);
  EXPECT_TRUE(game.IsActive());
  EXPECT_FALSE(real.IsActive());
  Running waiter = actor.Run(actor.WaitFor(game));
  World::Destroy(prop);
  // Destroying the target ends its tween at once, before the next frame, and the waiting task goes
  // without "waited".
  EXPECT_FALSE(game.IsActive());
  Frames(2);
  EXPECT_FALSE(waiter.IsGoing());
  EXPECT_EQ(Heard(), "");
}

TEST_F(TweenTest, NoWaitEndsInItsOwnFrame) {
  actor.Run(actor.StepByStep(prop));
  // Each move has a duration of 0 but still takes a frame of its own, so the three steps are seen
  // one by one and the task goes on in the fourth frame.
  for (float x : {1.0f, 2.0f, 3.0f}) {
    Frames(1);
    EXPECT_EQ(prop.Position().x, x);
  }
  Frames(1);
  EXPECT_EQ(Heard(), "arrived ");
}

TEST_F(TweenTest, LoopsRestartReturnOrGoOn) {
  for (auto [loop, afterOne, end] : {std::tuple{ELoop::Restart, 0.5f, 1.0f},
                                     {ELoop::BackAndForth, 0.5f, 1.0f},
                                     {ELoop::Incremental, 1.5f, 3.0f}}) {
    prop.SetPosition({});
    int passes = 0;
    MoveX(prop, 1, 0.1f).Ease(EEase::Linear).Loops(3, loop).OnPass({&actor, [&] { ++passes; }});
    Frames(9);
    // Nine frames are one and a half passes: Restart is halfway again, BackAndForth halfway back,
    // Incremental at 1 + 0.5.
    EXPECT_NEAR(prop.Position().x, afterOne, 1e-3);
    EXPECT_EQ(passes, 1);
    Frames(9);
    // After three passes BackAndForth stands at the far end, since the third goes forwards, and
    // Incremental has come to 3.
    EXPECT_NEAR(prop.Position().x, end, 1e-3);
    EXPECT_EQ(passes, 3);
  }
  // Keep() lets the tween be used after its end. It remembers the start 3, where the last loop
  // left the prop.
  Tween kept = MoveX(prop, 9, 0.1f).Keep();
  Frames(10);
  EXPECT_EQ(prop.Position().x, 9);
  kept.Restart();
  EXPECT_EQ(prop.Position().x, 3);
  Frames(10);
  EXPECT_EQ(prop.Position().x, 9);
  // Rewind() goes to the start and stays there, unlike Restart(), which plays.
  kept.Rewind();
  Frames(2);
  EXPECT_EQ(prop.Position().x, 3);
}

TEST_F(TweenTest, ShakesAndPunchesEndWhereTheyBegan) {
  prop.SetPosition({1, 2});
  // The strength in y is 0, so y must stay exactly 2 all the time.
  Tween shake = ShakePosition(prop, 0.2f, {0.2f, 0}, 5);
  float farthest = 0;
  for (int i = 0; i < 12; ++i) {
    Frames(1);
    farthest = std::max(farthest, std::abs(prop.Position().x - 1));
    EXPECT_EQ(prop.Position().y, 2);
  }
  EXPECT_FALSE(shake.IsActive());
  EXPECT_GT(farthest, 0.08f);
  EXPECT_EQ(prop.Position(), Vec3(1, 2));

  // Tapped again and again, killed in the middle, carried away meanwhile.
  for (int i = 0; i < 5; ++i) {
    // A punch lasts about 22 frames and a new one comes every 4, so several overlap. Each must
    // take back only what it added, or the scale would drift from 1.
    PunchScale(prop, {0.1f, 0.1f, 0.1f}, 0.36f, 1);
    Frames(4);
    EXPECT_GT(prop.Scale().x, 1.01f);
  }
  PunchAngle(prop, 20, 0.3f);
  ShakePosition(prop, 0.3f, {0.3f, 0.3f});
  Frames(2);
  // A shake is an offset on top of the place, so moving the prop meanwhile holds: after the kill
  // it stands at exactly (5, 5).
  prop.SetPosition({5, 5});
  Frames(3);
  KillTweens(prop);
  EXPECT_EQ(prop.Scale(), Vec3(1, 1, 1));
  EXPECT_EQ(prop.Angle(), 0);
  EXPECT_EQ(prop.Position(), Vec3(5, 5));
}

TEST_F(TweenTest, PartsOfASequenceBeginWhenTheirTurnComes) {
  Tween sequence = Sequence(actor)
                       .Call(actor.Says("first"))
                       .Then(MoveX(prop, 1, 0.1f).By())
                       .With(MoveY(prop, 3, 0.05f).OnStart(actor.Says("up")))
                       .Then(MoveX(prop, 20, 10).By().AtSpeed().Ease(EEase::Linear))  // takes 2 s
                       .Wait(0.1f)
                       .Call(actor.Says("last"))
                       .CallAt(0.05f, actor.Says("early"))
                       .OnComplete(actor.Says("done"));
  prop.SetPosition({1, 0});
  // The parts take 0.1 + 2 + 0.1 s; With() runs beside the first move and adds nothing. The move
  // at speed must know its 2 s before it starts.
  EXPECT_NEAR(sequence.Duration(), 2.2f, 1e-3);
  actor.Run(actor.WaitFor(sequence));
  Frames(6);
  EXPECT_EQ(Heard(), "first up early ");
  // The first move began from x 1, set after the sequence was made, and ended at 2.
  EXPECT_EQ(prop.Position(), Vec3(2, 3));
  Frames(60);
  // At 66 frames the second move has run for 1 s at 10 per second: 2 + 10.
  EXPECT_NEAR(prop.Position().x, 12, 1e-2);
  Frames(66);
  EXPECT_NEAR(prop.Position().x, 22, 1e-3);
  EXPECT_EQ(Heard(), "last done waited ");
}

// Sums of frames fall a little before or behind the moment of a call.
TEST_F(TweenTest, ASequenceCallsOnceWhereAFrameMeetsTheCall) {
  Sequence(actor)
      .Wait(1.3f)
      .CallAt(0.3f, actor.Says("one"))
      .CallAt(0.6f, actor.Says("two"))
      .CallAt(1.2f, actor.Says("three"));
  Frames(80);
  EXPECT_EQ(Heard(), "one two three ");
}

TEST_F(TweenTest, SequencesLoopBothWaysNestAndTakeOneEase) {
  Tween blink = Sequence(actor)
                    .Call(actor.Says("shut"))
                    .Wait(0.05f)
                    .Call(actor.Says("open"))
                    .Then(MoveX(prop, 1, 0.05f).Ease(EEase::Linear))
                    .Then(MoveX(prop, 5, 0))
                    .Loops(-1, ELoop::BackAndForth)
                    .Paused();
  Frames(3);
  EXPECT_EQ(Heard(), "");
  blink.Resume();
  Frames(5);
  // "shut" stands at 0 s and "open" at 0.05 s, which is the third frame; the pause before had held
  // back even the first.
  EXPECT_EQ(Heard(), "shut open ");
  Frames(1);
  EXPECT_EQ(prop.Position().x, 5);
  Frames(6);
  EXPECT_EQ(prop.Position().x, 0);
  // The pass back meets the calls in reverse order and undoes the moves, from 5 over 1 to 0.
  EXPECT_EQ(Heard(), "open shut ");
  Frames(6);
  EXPECT_EQ(prop.Position().x, 5);
  // "shut" lies on the turning point and was told on the way back, so it isn't told a second time
  // on the way forth.
  EXPECT_EQ(Heard(), "open ");
  // This one loops without end and would go on moving the prop below.
  blink.Kill();

  prop.SetPosition({});
  Sequence inner(actor);
  inner.Then(MoveX(prop, 1, 0.1f).By()).Then(MoveX(prop, 1, 0.1f).By()).Loops(2, ELoop::Restart);
  Tween outer = Sequence(actor).Wait(0.1f).Then(inner).Ease(EEase::InQuad).Loops(2, ELoop::Incremental);
  // Inner has two moves of 0.1 s and two passes, so 0.4 s, and the wait of outer makes it 0.5.
  EXPECT_NEAR(outer.Duration(), 0.5f, 1e-4);
  Frames(15);  // half of the time, a quarter of the way: 0.125 s
  // Of these 0.125 s the wait takes 0.1, which leaves a quarter of the first move. That one has
  // the usual ease OutQuad.
  EXPECT_NEAR(prop.Position().x, Eased(EEase::OutQuad, 0.25f), 1e-2);
  Frames(16);
  // Frame 31 is just into the second pass of outer. Restart had put inner back to 0, so one pass
  // comes to 2, and Incremental adds another 2 by frame 60.
  EXPECT_NEAR(prop.Position().x, 2, 1e-2);
  Frames(29);
  EXPECT_NEAR(prop.Position().x, 4, 1e-2);
  EXPECT_FALSE(outer.IsActive());
}

TEST_F(TweenTest, CallbacksMayEndWhatRunsThem) {
  // Declared before it is assigned, so that the callback inside can hold a reference to it.
  Tween sequence;
  sequence = Sequence(actor)
                 .Then(MoveX(prop, 1, 0.05f).OnComplete({&actor, [&] { sequence.Kill(); }}))
                 .Call(actor.Says("never"));
  Tween self = MoveY(prop, 1, 0.1f).OnComplete(actor.Says("never"));
  // It ends itself in its first update, so its OnComplete isn't told.
  self.OnUpdate({&actor, [&] { self.Kill(); }});
  Tween again = Animate(actor, 0, 1, 0.05f, [](float) {});
  int runs = 0;
  again.OnComplete({&actor, [&] {
                      // Restarting from its own OnComplete is allowed: two restarts make three
                      // runs.
                      if (++runs < 3) again.Restart();
                    }});
  Frames(20);
  EXPECT_EQ(Heard(), "");
  EXPECT_FALSE(sequence.IsActive() || self.IsActive() || again.IsActive());
  EXPECT_EQ(runs, 3);

  // What was ended inside a sequence is really gone when that starts again.
  Sequence inner(actor);
  inner.Then(MoveY(prop, 9, 0.1f));
  Tween outer = Sequence(actor).Then(inner).Wait(0.1f);
  // Inner already belongs to outer, which keeps its full time but must not move the prop, even
  // after a restart.
  inner.Kill();
  Frames(2);
  outer.Restart();
  Frames(12);
  EXPECT_FALSE(outer.IsActive());
  EXPECT_NE(prop.Position().y, 9);

  // A killed target leaves the sequence, which goes on with the rest.
  Sequence(actor).Then(MoveX(prop, 9, 0.1f)).Call(actor.Says("rest"));
  // Only the move is taken out. Its 0.1 s still pass before "rest" is called, and x stays at 1.
  KillTweens(prop);
  Frames(7);
  EXPECT_EQ(prop.Position().x, 1);
  EXPECT_EQ(Heard(), "rest ");
}

}  // namespace
