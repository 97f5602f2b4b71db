/*
 * Covers how the publisher layer starts, stops and continues, how its actions share threads, and
 * how it stores values and logs. StartTest moves the world by hand and needs no server, while
 * ActionsTest runs on PublisherGame, since workers finish in their own time and RunUntil has to
 * wait for them. Services, events and singletons are global, so the plain tests end the singletons
 * themselves; the store test also does so to make the pool read its file again.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZMonoSingleton.h"
#include "game/publisher/ZThreadService.h"
#include "game/publisher/ZenhalLog.h"
#include "tests/publisher/PublisherGame.h"

namespace {

// Says when it runs; breaks if its name says so.
struct Service : IZInit {
  explicit Service(std::string itsName) : name(std::move(itsName)) {}
  Sequences::Routine Init() override {
    // Notes the state at the moment of the start, which shows whether an earlier failure is
    // already known to the next service.
    said += name + (ZenhalMain::InitState() == ExecState::Failed ? "(failed) " : " ");
    co_yield {};
    if (name == "broken") throw std::runtime_error(name);
  }
  std::string name;
  // Shared by all services, because the factories make them and the test holds none; it must be
  // cleared before use.
  static inline std::string said;
};

class StartTest : public testing::Test {
 protected:
  ~StartTest() override {
    World::Clear();
    ZSingletons::End();
  }
};

TEST_F(StartTest, ABrokenServiceHoldsUpNoOther) {
  Service::said.clear();
  // The order of adding is the order of running. The factories take the name by value, as they may
  // be called after the loop has ended.
  for (const char* name : {"first", "broken", "last"})
    ZGenerics::Add<IZInit>([name] { return std::make_shared<Service>(name); });
  int completed = 0;
  ZenhalMain::OnInitComplete().Add([&] { ++completed; });
  ZenhalMain::Init();
  EXPECT_EQ(ZenhalMain::InitState(), ExecState::Processing);
  // Neither a call during the start nor one after it may begin again: each name stands once in the
  // text and completion is told once.
  ZenhalMain::Init();
  for (int i = 0; i < 20; ++i) World::Frame();
  ZenhalMain::Init();
  EXPECT_EQ(Service::said, "first broken last(failed) ");
  EXPECT_TRUE(ZenhalMain::InitComplete());
  EXPECT_EQ(completed, 1);
}

TEST_F(StartTest, EachStopAndContinueIsToldOnce) {
  // Services and events write into the same text, so it shows their order: the stop event before
  // the terminal service, the pioneer before the continue event.
  std::string heard;
  struct Pioneer : IPioneerService {
    explicit Pioneer(std::string& itsText) : text(itsText) {}
    void OnPreContinue() override { text += "pioneer "; }
    std::string& text;
  };
  struct Terminal : ITerminalService {
    explicit Terminal(std::string& itsText) : text(itsText) {}
    void OnPostStop() override { text += "terminal "; }
    std::string& text;
  };
  ZGenerics::Add<IPioneerService>([&] { return std::make_shared<Pioneer>(heard); });
  ZGenerics::Add<ITerminalService>([&] { return std::make_shared<Terminal>(heard); });
  ZGameObj::Instance();
  ZGameObj::OnGameStop().Add([&] { heard += "stop "; });
  ZGameObj::OnGameContinue().Add([&] { heard += "continue "; });
  // Throws on each update; what follows shows that stops and continues still get through.
  ZGameObj::OnUpdate().Add([&] { throw std::runtime_error("swallowed"); });

  // The game hasn't stopped yet, so gaining focus continues nothing.
  World::AppFocus(true);
  World::Frame();
  EXPECT_EQ(heard, "");
  // Lost focus and pause together make one stop, and their return one continue. The exchange
  // empties the text between the two.
  World::AppFocus(false);
  World::AppPause(true);
  EXPECT_EQ(std::exchange(heard, ""), "stop terminal ");
  World::AppPause(false);
  World::AppFocus(true);
  EXPECT_EQ(std::exchange(heard, ""), "pioneer continue ");
  World::AppQuit();
  EXPECT_EQ(heard, "stop terminal ");
}

struct Single : ZMonoSingleton<Single> {};

TEST_F(StartTest, ASecondSingleGivesWay) {
  Single& first = Single::Instance();
  // The component that comes second is removed from its object, and Instance keeps giving the
  // first.
  SceneObject& object = World::NewObject("second");
  object.Add<Single>();
  EXPECT_FALSE(object.Get<Single>());
  EXPECT_EQ(&Single::Instance(), &first);
}

class ActionsTest : public PublisherGame {};

TEST_F(ActionsTest, WorkersAndTheMainThreadShareTheWork) {
  std::atomic<int> runs = 0;
  MainThreadActionOf<int> early([] { return 1; });
  EXPECT_EQ(early.TryInvoke(), std::nullopt) << "nobody knows the main thread yet";
  Start();

  auto main = std::this_thread::get_id();
  auto repeat = std::make_shared<RepeatAction>(
      [&] {
        EXPECT_NE(std::this_thread::get_id(), main);
        ++runs;
      },
      std::chrono::seconds(15));
  // Adds 100 where the repeated action adds 1, so a single number tells both: 1 at once, 2 after
  // 15 seconds, 102 after 20.
  auto delayed = std::make_shared<DelayAction>([&] { runs += 100; }, std::chrono::seconds(20));
  repeat->Schedule();
  delayed->Schedule();
  RunUntil([&] { return runs == 1; });
  // Frames alone must not bring the next run; that takes time on the calendar.
  RunFrames(60);
  EXPECT_EQ(runs, 1);
  Pass(15);
  RunUntil([&] { return runs == 2; });
  Pass(5);
  RunUntil([&] { return runs == 102; });
  // The repeated action runs again at once and doesn't wait a day for the old time to return. The
  // delayed one has had its run, so the sum is 103 and not 203.
  Pass(-86400);  // the clock is set back
  RunUntil([&] { return runs == 103; });
  repeat->Cancel();
  Pass(100);
  RunFrames(60);
  EXPECT_EQ(runs, 103);

  // From a worker: on the main thread, and the caller gets the result or the error.
  std::atomic<int> result = 0;
  // The worker needs the main thread for its results, so the frames of RunUntil below must go on
  // meanwhile.
  std::make_shared<UnitAction>([&] {
    auto good = std::make_shared<MainThreadActionOf<int>>([&] {
      EXPECT_EQ(std::this_thread::get_id(), main);
      return 7;
    });
    auto bad = std::make_shared<MainThreadActionOf<int>>([]() -> int { throw std::runtime_error("bad"); });
    int got = good->TryInvoke().value_or(0);
    EXPECT_THROW(bad->TryInvoke(), std::runtime_error);
    // Becomes 7 only after the good result has come back and the error of the other action was
    // caught here.
    result = WaitInitOf<int>([got] { return got; }).InvokeAndGet().value_or(0);
  })->Schedule();
  RunUntil([&] { return result == 7; });
}

TEST(PublisherStoreTest, KeepsValuesAsTheyAreWritten) {
  std::filesystem::remove_all(Files::DataFolder() / "data");
  Files::Path file = Files::DataFolder() / "data" / "Sdk" / "Data.txt";
  auto& pool = ZDataPool::Instance();
  pool.Save("number", 5);
  pool.Save("text", std::string("abc"));
  EXPECT_EQ(pool.GetOrDefault("number", 0), 5);
  EXPECT_EQ(pool.GetOrSet("text", 8), 8) << "a text is no number";
  pool.Save("text", std::string("a\"c"));
  // An absent key is computed with present as false, which gives 2; an empty optional then removes
  // the key.
  EXPECT_EQ(pool.Compute<int>("gone", [](bool present, int) { return present ? 1 : 2; }), 2);
  pool.Compute<int>("gone", [](bool, int) { return std::optional<int>(); });
  EXPECT_FALSE(pool.HasKey("gone"));
  // Here a value of another type is an error, unlike in GetOrSet above, which answers with the
  // given number.
  EXPECT_THROW(pool.ComputeIfAbsent<int>("text", [] { return 1; }), std::runtime_error);
  // The pair holds the value from before the change, 5, while 6 is what gets stored.
  EXPECT_EQ(pool.ComputeIfPresent<int>("number", [](int number) { return number + 1; }), std::pair(true, 5));
  pool.OnPostStop();
  // Each value is JSON text within a JSON string, so a quote in a text is escaped twice: a"c
  // becomes "a\"c" and is then escaped again.
  EXPECT_EQ(Files::Read(file), R"({"number":"6","text":"\"a\\\"c\""})");

  // Ends the pool, so the next Instance has to take its values from the file.
  ZSingletons::End();
  EXPECT_EQ(ZDataPool::Instance().GetOrDefault("number", 0), 6);
  ZSingletons::End();
  Files::Write(file, R"({"number":null,"other":"1"})");
  EXPECT_FALSE(ZDataPool::Instance().HasKey("number"));
  EXPECT_TRUE(ZDataPool::Instance().HasKey("other"));
  ZSingletons::End();
  // A file that breaks off counts as empty, and its content is kept unchanged under another name.
  Files::Write(file, R"({"number":"6)");
  EXPECT_FALSE(ZDataPool::Instance().HasKey("number"));
  EXPECT_EQ(Files::Read(file.string() + ".bad-1"), R"({"number":"6)");
  ZSingletons::End();
  // Something else in its place must not keep later values away.
  std::filesystem::create_directories(file / "strange");
  ZDataPool::Instance().Save("number", 7);
  ZDataPool::Instance().OnPostStop();
  ZSingletons::End();
  EXPECT_EQ(ZDataPool::Instance().GetOrDefault("number", 0), 7);
  ZSingletons::End();
}

TEST(PublisherStoreTest, LoggersColourTheirLines) {
  std::string heard;
  Log::Listen([&](Log::Level, std::string_view text) { heard = text; });
  CoreLogger::Info("hello");
  EXPECT_EQ(heard, "<color=#ecbd77> hello </color>");
  // The listener refers to a local string, so it must be taken away before the test returns.
  Log::Listen(nullptr);
  ZSingletons::End();
}

}  // namespace
