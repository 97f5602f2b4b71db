/*
 * Checks how coroutine bodies nest, fail, combine and run under the engine. Most tests step a
 * sequence by hand through MoveNext and count the steps; the last hands it to ZGameObj and lets
 * World::Frame drive it. The fixture's flag tells whether an outer body got past its inner one.
 */
#include "game/publisher/Sequence.h"

#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "game/publisher/ZGameObj.h"

using namespace Sequences;

namespace {

Routine Count(int to) {
  for (int i = 1; i <= to; ++i) {
    Json number = i;
    co_yield number;
  }
}

Routine Break() {
  co_yield {};
  throw std::runtime_error("broken");
}

Routine Outer(std::shared_ptr<IEnumerator> inner, bool& wentOn) {
  co_yield inner;
  wentOn = true;
  Json end = "end";
  co_yield end;
}

// How many steps it answers with true.
int StepsOf(IEnumerator& sequence) {
  // The cap turns a sequence that doesn't end into a wrong number, where the test would otherwise
  // hang.
  int steps = 0;
  while (steps < 100 && sequence.MoveNext()) ++steps;
  return steps;
}

class SequenceTest : public testing::Test {
 protected:
  ~SequenceTest() override {
    World::Clear();
    ZSingletons::End();
  }
  bool wentOn = false;
};

TEST_F(SequenceTest, AnInnerBodyRunsToItsEndFirst) {
  std::shared_ptr<IEnumerator> inner = Count(3);
  SequenceWrap sequence(Outer(inner, wentOn));
  // The inner body yields three values yet holds the outer one for five steps, and Current gives
  // the body, not its numbers.
  for (int i = 0; i < 5; ++i) {
    EXPECT_TRUE(sequence.MoveNext());
    EXPECT_EQ(std::get<std::shared_ptr<IEnumerator>>(sequence.Current()), inner);
    EXPECT_FALSE(wentOn);
  }
  EXPECT_EQ(StepsOf(sequence), 2);
  EXPECT_EQ(sequence.Result(), "end");
  sequence.Cancel();
  EXPECT_FALSE(sequence.Failed()) << "what is done can't be cancelled";
}

TEST_F(SequenceTest, AnErrorIsToldOrStopsIt) {
  int told = 0;
  // With a handler the error is told and the outer body goes on; without one, as below, the
  // sequence stops as failed.
  SequenceWrap telling(Outer(Break(), wentOn), [&](std::exception_ptr) { ++told; });
  StepsOf(telling);
  EXPECT_TRUE(wentOn && telling.Done() && !telling.Failed());
  EXPECT_EQ(told, 1);

  wentOn = false;
  SequenceWrap stopping(Outer(Break(), wentOn));
  StepsOf(stopping);
  EXPECT_TRUE(stopping.Failed() && !wentOn);
  try {
    stopping.Result();
    ADD_FAILURE() << "the error was lost";
  } catch (const SequenceCancelException& fault) {
    EXPECT_STREQ(fault.what(), "Sequence stopped on request");
  }
  EXPECT_TRUE(stopping.TryContinue());
  EXPECT_TRUE(stopping.MoveNext() && !wentOn);  // drops the broken body
  EXPECT_TRUE(stopping.MoveNext() && wentOn);
}

TEST_F(SequenceTest, SeveralRunTogetherOrInAChain) {
  EXPECT_EQ(StepsOf(*std::make_shared<WaitForFrame>(3)), 4);

  auto two = [] { return std::make_shared<WaitForFrame>(1); };   // done after 2 steps
  auto four = [] { return std::make_shared<WaitForFrame>(3); };  // done after 4 steps
  // They advance side by side: five steps are the longer one's four and one more, while a chain
  // would need at least six.
  MultiSequence all({two(), four()});
  EXPECT_EQ(StepsOf(all), 5);

  auto slow = four();
  MultiSequence race({two(), slow});
  // Ends with the shorter wait, after its two steps, and leaves the other one failed.
  Routine first = race.WaitOne();
  EXPECT_EQ(StepsOf(first), 2);
  EXPECT_TRUE(slow->Failed());

  auto last = two();
  ChainSequence chain({two(), std::make_shared<SequenceWrap>(Break()), last});
  StepsOf(chain);
  EXPECT_TRUE(chain.Done() && !chain.Failed() && !last->Done()) << "an error ends the chain quietly";
}

Routine WaitASecond(bool& over) {
  YieldInstruction second = Seconds(1);
  co_yield second;
  over = true;
}

TEST_F(SequenceTest, TheEngineRunsItAndItsWaits) {
  ZGameObj::Instance().RunSequence(std::make_shared<SequenceWrap>(WaitASecond(wentOn)));
  // A second isn't over after 59 frames but must be by the 64th.
  for (int i = 0; i < 59; ++i) World::Frame();
  EXPECT_FALSE(wentOn);
  for (int i = 0; i < 5; ++i) World::Frame();
  EXPECT_TRUE(wentOn);

  // Within others it takes no longer, but for the frames in which they hand over.
  wentOn = false;
  std::shared_ptr<Sequence> chain = std::make_shared<SequenceWrap>(WaitASecond(wentOn));
  // Each pass wraps the chain once more; 75 frames leave 11 for handing over beyond the 64 above.
  for (int depth = 0; depth < 3; ++depth) chain = std::make_shared<ChainSequence>(SequenceList{chain});
  ZGameObj::Instance().RunSequence(chain);
  for (int i = 0; i < 75; ++i) World::Frame();
  EXPECT_TRUE(wentOn);
}

}  // namespace
