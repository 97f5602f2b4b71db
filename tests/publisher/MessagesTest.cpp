/*
 * Checks what the publisher sends and stores: the exact text of a batch, counters, sending again,
 * the stored queue, play time, player data, attribution and single HTTP requests. A test typically
 * creates messages, then NextBatch moves the clock so that they fall due, waits for the body at
 * the server and unpacks it. Tests that compare whole batches begin with StartQuietly, or the
 * message of the day's first start would mix with theirs. How the game takes a request's end is
 * steered through the server's answer.
 */
#include <fstream>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "game/publisher/Attribution.h"
#include "game/publisher/DWHLog.h"
#include "game/publisher/HttpRequest.h"
#include "game/publisher/LogSendService.h"
#include "game/publisher/PlayServices.h"
#include "game/publisher/Publisher.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZDeviceInfoRepo.h"
#include "tests/publisher/PublisherGame.h"

namespace {

// The body here is an array of envelopes, while kSingle takes one bare envelope, as a pause sends
// it.
constexpr char kBatch[] = "/batch/event-log-v2";
constexpr char kSingle[] = "/event-log-v2";

// A text inside JSON.
std::string Quoted(const std::string& text) {
  std::string quoted = "\"";
  // Only quotes and backslashes are escaped, which is enough for texts without control characters.
  for (char letter : text) quoted += (letter == '"' || letter == '\\' ? "\\" : "") + std::string(1, letter);
  return quoted + "\"";
}

// The data of an envelope is a text that holds JSON itself, hence two parses.
Json MessageIn(const std::string& envelope) {
  return Json::parse(Json::parse(envelope).at("data").get<std::string>());
}

class MessagesTest : public PublisherGame {
 protected:
  // Starts on a day on which the game was started before, so that nothing is sent by itself.
  void StartQuietly() {
    Start();
    // Marks the first start's own batch as read, so that the next one taken belongs to the test.
    // The restart makes this session 2, which the expected sessionId shows.
    NextBody(kBatch);
    Restart();
  }
  // Moves the clock far enough for a batch to fall due and gives its messages, oldest first. If
  // none comes in time, NextBody gives an empty text, and parsing that throws and fails the test.
  std::vector<Json> NextBatch() {
    Pass(15);
    std::vector<Json> messages;
    for (const Json& envelope : Json::parse(NextBody(kBatch))) messages.push_back(MessageIn(envelope));
    return messages;
  }
};

TEST_F(MessagesTest, ABatchIsExactlyAsTheServerReadsIt) {
  StartQuietly();
  // 12.9 seconds are sent as a duration of 12: they are cut, not rounded.
  ZLevelLog message(7, "easy", LevelStatus::Start, std::chrono::milliseconds(12900));
  message.Send();
  std::string device = ZDeviceInfoRepo::DeviceId();
  // Compared as text, so the order of the keys and forms such as 0.0 count. What differs from run
  // to run, like the uuid, is taken from the message itself.
  std::string data =
      R"({"currentLevel$":7,"difficulty$":"easy","status$":5,"duration":12,"failCount":0,"playCount":1,)"
      R"("appVersion$":"1.0.0","abTestingValue$":"","retentionDay$":0,"level$":0,"sessionId":2,"sessionUid":")" +
      PlayTimeCheckService::SessionUid() + R"(","adCount":0,"interAdCount":0,"rewardAdCount":0,"uuid":")" +
      message.uuid + R"(","sessionsSum":)" + std::to_string(message.sessionsSum) +
      R"(,"activeDays":1,"apiId":0,"accountId$$":")" + device +
      R"(","installVersion$":"1.0.0","installDay$":"2023-11-14","deviceId":")" + device + R"(","deviceOs":)" +
      Quoted(ZDeviceInfoRepo::DeviceOs()) +
      R"(,"deviceName":"pc","deviceModel":"pc","screenWidth":0,"screenHeight":0,"screenDpi":0.0,"deviceGpu":"",)"
      R"("deviceCpu":)" +
      Quoted(ZDeviceInfoRepo::DeviceCpu()) + R"(,"language":")" + ZDeviceInfoRepo::Language() +
      R"(","advertisingId":"","idFv":")" + Device::Id() +
      R"(","appsflyerIsFirstLaunch":false,"appsflyerIsRetargeting":false})";
  // The data is quoted inside the envelope, and the envelope once more inside the batch, so quotes
  // within the data carry the backslashes of both rounds.
  std::string envelope =
      R"({"clientSendTime":)" + std::to_string(message.CreatedTime()) +
      R"(,"event":"z_sdk_level_data","packageName":"com.handmadedays.game","platform":"android",)"
      R"("data":)" +
      Quoted(data) + R"(,"URL":")" + server->Address() + R"(/event-log-v2"})";
  Pass(15);
  EXPECT_EQ(NextBody(kBatch), "[" + Quoted(envelope) + "]");
  auto request = server->Requests().back();
  EXPECT_EQ(request.method, "POST");
  EXPECT_EQ(request.headers["content-type"], "application/json");
}

// Whatever was stored, they stop at the end.
TEST_F(MessagesTest, FullCountersStayFull) {
  constexpr int kMost = std::numeric_limits<int>::max();
  constexpr std::int64_t kMostSeconds = std::numeric_limits<std::int64_t>::max();
  StartQuietly();
  // Plays are stored by level and difficulty together. One more play on top of this would overflow
  // an int.
  ZDataPool::Instance().Save("Play_Count_Level_7_Difficulty_easy", kMost);
  ZDataPool::Instance().Save(ZSessionLog::TotalTimeKey("USER_TOTAL_TIME"), kMostSeconds);
  ZPlayerInfoRepo::Ad::SetAdCountOf(AdType::Interstitial, kMost);
  ZPlayerInfoRepo::Ad::SetAdCountOf(AdType::Reward, kMost);
  // Gives the session some seconds, so that the sum would overflow if it were simply added up.
  Pass(5);
  ZLevelLog level(7, "easy", LevelStatus::Start, TimeSpan(0));
  level.Send();
  EXPECT_EQ(level.playCount, kMost);
  EXPECT_EQ(level.sessionsSum, kMostSeconds);
  EXPECT_EQ(ZAdLog(AdType::Reward, {}, {}, {}).adCount, kMost);
  EXPECT_EQ(ZSessionLog("USER_TOTAL_TIME", std::chrono::seconds(9), {}).modeTotalTime, kMostSeconds);
}

TEST_F(MessagesTest, LevelsAdsAndFunnelsCount) {
  StartQuietly();
  using enum LevelStatus;
  // The order matters: the same level is failed before and after its first pass, and started
  // twice.
  for (LevelStatus status : {Start, Fail, Pass, Start, Pass, Fail})
    ZLevelLog(7, "easy", status, TimeSpan(0)).Send();
  ZLevelLog(-3, "hard", Fail, TimeSpan(0), 2).Send();
  ZAdLog(AdType::Reward, {}, "exact", "", -0.5, "net", {}, {}, {}).Send();
  ZAdLog(AdType::Banner, "home", 4, 1.5).Send();
  // A funnel that begins at 2 is reported as out of order, and so is "other" beginning at 1; the
  // step from 2 to 3 is not.
  ZFunnelLog("tutorial", "begin", 2).Send();
  ZFunnelLog("tutorial", "end", 3).Send();
  // ZFunnelLog complains about a repeated step but sends it all the same, while ZFilteredFunnelLog
  // complains and drops it.
  ZFunnelLog("tutorial", "end", 3).Send();
  ZFilteredFunnelLog("tutorial", "end", 3).Send();  // again: not sent
  ZFilteredFunnelLog("other", "begin", 1).Send();   // out of order: not sent
  DWHLog::Log().LevelLog(9, 12, 0, "easy", Start);
  DWHLog::Log().ResourceLog(11, FlowType::Sink, "item", "id", "coins", -5);
  ZEventLog("tap", Json::object()).Send();
  EXPECT_EQ(Errors(),
            (std::vector<std::string>{
                "Dwh Log invalid logic : Funnel tutorial not created in order in this device instance",
                "Dwh Log invalid logic : This device already joined the funnel tutorial of the priority 3",
                "Dwh Log invalid logic : This device already joined the funnel tutorial of the priority 3",
                "Dwh Log invalid logic : Funnel other not created in order in this device instance, this log "
                "won't be sent to server"}));

  auto sent = NextBatch();
  // Seven levels, two ads, three funnel steps, two messages through DWHLog and one event make 15;
  // the two filtered steps are missing. The indexes below rely on this order, so a different count
  // ends the test.
  ASSERT_EQ(sent.size(), 15u);
  std::vector<std::vector<int>> levels;  // status, failures, plays, highest level
  for (int i = 0; i < 7; ++i) {
    const Json& level = sent[i];
    levels.push_back({level["status$"], level["failCount"], level["playCount"], level["level$"]});
    // Messages are numbered from 0 after a start, in the order of their creation.
    EXPECT_EQ(level["apiId"], i);
  }
  // A Start raises the plays and a Fail the failures; the first Pass makes 7 the highest level.
  // Once the level is passed, another Pass is sent as 2 instead of 1 and a Fail as 3 instead of 0.
  // The last row is another level and difficulty, so its counts begin anew, with one failure and
  // no play.
  EXPECT_EQ(
      levels,
      (std::vector<std::vector<int>>{
          {5, 0, 1, 0}, {0, 1, 1, 0}, {1, 1, 1, 7}, {5, 1, 2, 7}, {2, 1, 2, 7}, {3, 2, 2, 7}, {0, 1, 0, 7}}));
  // The level was given as -3; negative levels are sent as 0.
  EXPECT_EQ(sent[6]["currentLevel$"], 0);
  EXPECT_EQ(sent[6]["wave"], 2);

  const Json& reward = sent[7];
  EXPECT_TRUE(reward["adWhere$"].is_null());
  // The revenue of -0.5 is raised to 0. The message already counts its own ad in typeCount and
  // adCount, while rewardAdCount is still 0.
  EXPECT_EQ(reward["adRev"], 0);
  EXPECT_EQ(reward["typeCount"], 1);
  EXPECT_EQ(reward["adCount"], 1);
  EXPECT_EQ(reward["rewardAdCount"], 0);
  EXPECT_FALSE(reward.contains("adMediation") || reward.contains("adLtv"));
  // The short constructor passes its value as adLtv, the long one as adRev; the key that does not
  // apply is left out instead of sent as null.
  EXPECT_EQ(sent[8]["adLtv"], 1.5);
  EXPECT_FALSE(sent[8].contains("adRev"));
  EXPECT_EQ(sent[9]["funnelDay$"], sent[10]["funnelDay$"]);
  EXPECT_EQ(sent[12]["wave"], 0);
  EXPECT_EQ(sent[13]["currency$"], "coins");
  // The -5 given above is sent as 0, like the other negative values.
  EXPECT_EQ(sent[13]["amount"], 0);
  EXPECT_EQ(sent[13]["level$"], 11);
  EXPECT_TRUE(sent[14]["paramsStr"].is_null());
}

TEST_F(MessagesTest, FailedBatchesAreSentAgainWithNewerMessages) {
  StartQuietly();
  // Atomic, because the test changes it while the server's handler reads it.
  std::atomic<int> status = 500;
  answer = [&](const TestServer::Request& request) {
    if (request.path != kBatch) return GoodAnswer(request);
    if (status == 200)
      return TestServer::Answer{
          200, R"({"successCount":0,"failCount":2,"errors":[{"exception":null,"data":"y"},{"exception":")" +
                   std::string(5000, 'o') + R"(","data":"x"}]})"};
    return TestServer::Answer{status, status == 204 ? "" : "no"};
  };
  ZEventLog("first", {}).Send();
  // The server has seen this batch but refused it, so the same message must come again in the next
  // one.
  EXPECT_EQ(NextBatch().size(), 1u);
  status = 204;  // good, but empty: that is no answer either
  EXPECT_EQ(NextBatch().size(), 1u);
  status = 200;
  ZEventLog("second", {}).Send();
  // The 204 did not acknowledge "first" either, so it travels again, ahead of the newer message.
  auto sent = NextBatch();
  ASSERT_EQ(sent.size(), 2u);
  EXPECT_EQ(sent[0]["eventName$"], "first");
  RunFrames(5);
  std::vector<std::string> errors;
  // Errors empties its list at each call, so what comes in over several frames is gathered here
  // until both are there.
  RunUntil([&] {
    std::ranges::move(Errors(), std::back_inserter(errors));
    return errors.size() == 2;
  });
  // A null exception becomes an empty text, and the 5000 letters are cut to 200 with an ellipsis
  // behind them.
  EXPECT_EQ(errors, (std::vector<std::string>{
                        "y has been sent failed with the response of: ",
                        "x has been sent failed with the response of: " + std::string(200, 'o') + "…"}));

  // Only the newest fit.
  for (int i = 0; i < 150; ++i) ZEventLog(std::to_string(i), {}).Send();
  sent = NextBatch();
  // Of 0 to 149 the oldest 49 are dropped, which leaves the 101 from 49 to 149.
  ASSERT_EQ(sent.size(), 101u);
  EXPECT_EQ(sent[0]["eventName$"], "49");
}

TEST_F(MessagesTest, APauseKeepsWhatWaitsInTheStore) {
  StartQuietly();
  for (const char* name : {"a", "b", "c"}) ZEventLog(name, {}).Send();
  World::AppPause(true);
  Json store = Json::parse(*Files::Read(Files::DataFolder() / "data/Sdk/Data.txt"));
  // The store holds the queue as a text, so it needs a parse of its own.
  Json queue = Json::parse(store["Request_Queue"].get<std::string>());
  ASSERT_EQ(queue.size(), 3u);
  EXPECT_EQ(queue[0]["$type"], "ZEventLog");
  EXPECT_EQ(queue[2]["Event"], "z_sdk_event_data");
  World::AppPause(false);
  // On the return the stored copy is taken out, or the same messages could be read from it a
  // second time.
  EXPECT_TRUE(ZDataPool::Instance().GetOrDefault<Json>("Request_Queue", 0).is_null());
  auto sent = NextBatch();
  ASSERT_EQ(sent.size(), 3u);
  EXPECT_EQ(sent[2]["eventName$"], "c");
  EXPECT_EQ(sent[2]["apiId"], 2);
  // The three messages took the numbers 0 to 2 and keep them, but reading them back took 3 to 5.
  EXPECT_EQ(ZEventLog("d", {}).apiId, 6) << "reading one back uses up a number";
}

TEST_F(MessagesTest, ACutJournalLosesNoOtherMessage) {
  StartQuietly();
  ZEventLog("a", {}).Send();
  // What a full disk leaves of a line; and what was never one.
  std::ofstream(Files::DataFolder() / "data/Sdk/Request_Queue.txt", std::ios::app)
      << "\n[7]\n{\"uuid\":7}\n{\"$type\":\"ZEve";
  // The cut line above has no line end. Unless this message starts on a line of its own, it is
  // lost together with the broken one.
  ZEventLog("b", {}).Send();
  // Kill gives the game no pause or quit in which to store its queue, so both messages have to
  // come back from the journal.
  Kill();
  Start();
  auto sent = NextBatch();
  ASSERT_EQ(sent.size(), 2u);
  EXPECT_EQ(sent[1]["eventName$"], "b");
}

TEST_F(MessagesTest, SwitchesDecideWhereMessagesGo) {
  // Start runs this before the publisher starts, so a new function takes effect with the next
  // start.
  settings = [](PublisherSettings& used) { used.testing = true; };
  Start();
  Json twin = Json::parse(NextBody("/batch/fake/event-log-v2"));
  EXPECT_EQ(twin, Json::parse(NextBody(kBatch))) << "the same message in the same envelope";

  settings = [](PublisherSettings& used) { used.shouldNotSendLogToServer = true; };
  Restart();
  std::size_t before = Bodies(kBatch).size();
  ZEventLog("dropped", {}).Send();
  // There is nothing to wait for when nothing should come, so time and frames give a batch the
  // chance to show itself.
  Pass(15);
  RunFrames(100);
  // Start fills in both hosts before it runs this, so what is set here wins.
  settings = [](PublisherSettings& used) { used.eventLogHost = used.configHost = ""; };
  Restart();
  ZEventLog("dropped", {}).Send();
  Pass(15);
  RunFrames(100);
  Quit();
  // Counted after Quit, so that anything sent on the way out would be noticed too.
  EXPECT_EQ(Bodies(kBatch).size(), before);
}

TEST_F(MessagesTest, PlayTimeAndDaysAreCounted) {
  Start();
  // In TZ a minus means east of Greenwich, so ICT-7 is seven hours ahead of UTC. The local day is
  // already the 15th, while installDay$ in the batch test is the 14th.
  EXPECT_EQ(MessageIn(Json::parse(NextBody(kBatch))[0])["localDate"], "2023-11-15");
  // Plays for some seconds, pauses, and gives the session message which that pause sends. The game
  // goes on only once the message has come, so those of two calls cannot be mixed up.
  auto playFor = [&](int seconds) {
    Pass(seconds);
    EXPECT_GE(PlayTimeCheckService::CurrentSessionTime(), seconds);
    std::int64_t sum = PlayTimeCheckService::SessionsSum();
    World::AppPause(true);
    EXPECT_NEAR(PlayTimeCheckService::SessionsSum(), sum, 3) << "a stop counts nothing twice";
    Json message = MessageIn(NextBody(kSingle));
    World::AppPause(false);
    return message;
  };
  playFor(0);  // whatever the start took
  Json first = playFor(90);
  EXPECT_EQ(first["gameMode$"], "USER_TOTAL_TIME");
  EXPECT_NEAR(first["sessionTime"].get<int>(), 90, 3);
  Json second = playFor(30);
  EXPECT_NEAR(second["sessionTime"].get<int>(), 30, 3);
  // A pause reports the time since the last return, and the total grows by just that: after
  // sessions of 90 and 30 seconds the second message says about 30, not 120.
  EXPECT_EQ(second["modeTotalTime"], first["modeTotalTime"].get<int>() + second["sessionTime"].get<int>());
  // The clock now stands before the start of the session. A negative time must not be taken off
  // the total.
  Clock::SetUtcMillis(kStart - 5000);
  World::AppPause(true);
  EXPECT_EQ(PlayTimeCheckService::SessionsSum(), second["modeTotalTime"]) << "the clock was set back";
  World::AppPause(false);

  // Another start on the same day says nothing, one on the next day does.
  Clock::SetUtcMillis(kStart + 1000);
  Restart();
  EXPECT_EQ(ZPlayerInfoRepo::ActiveDays(), 1);
  std::size_t before = Bodies(kBatch).size();
  Pass(86400);
  Restart();
  EXPECT_EQ(ZPlayerInfoRepo::ActiveDays(), 2);
  EXPECT_EQ(RetentionCheckService::Retention(), 1);
  RunUntil([&] { return Bodies(kBatch).size() == before + 1; });

  // Who leaves before the configuration has answered is counted too, and only once.
  Pass(86400);
  Quit();
  // The steps of Start without its wait for InitComplete, so that the game can be left while the
  // configuration is still on its way.
  PublisherSettings::Instance().eventLogHost = server->Address();
  Publisher::StartBeforeScenes();
  Publisher::StartAfterScene();
  RunFrames(1);
  EXPECT_FALSE(ZenhalMain::InitComplete());
  Restart();
  EXPECT_EQ(ZPlayerInfoRepo::ActiveDays(), 3);
  RunUntil([&] { return Bodies(kBatch).size() == before + 2; });
  EXPECT_NE(Bodies(kBatch).back().find("localDate"), std::string::npos);
}

TEST_F(MessagesTest, PlayersAndDevicesAreRemembered) {
  EXPECT_FALSE(ZDeviceInfoRepo::IsUsableId("UNKNOWN") || ZDeviceInfoRepo::IsUsableId("abc"));
  Start();
  std::string device = ZDeviceInfoRepo::DeviceId();
  EXPECT_EQ(device.size(), 40u);
  // Compared in whole minutes, since a little time may pass between setting the clock and the
  // first start.
  EXPECT_EQ(ZPlayerInfoRepo::FirstLogInMillis() / 60000, kStart / 60000);
  EXPECT_EQ(ZPlayerInfoRepo::SessionId(), 1);
  ZPlayerInfoRepo::SetMaxPassedLevel(5);
  // A lower level does not replace the highest one: 5 must still be there after the restart.
  ZPlayerInfoRepo::SetMaxPassedLevel(3);
  ZPlayerInfoRepo::SelfDefine::AddProperty("b", 1);
  // Adds to the properties instead of replacing them, so "b" is still found below.
  ZPlayerInfoRepo::SelfDefine::AddProperties({{"a", 2}});
  EXPECT_EQ(ZPlayerInfoRepo::Ad::IncrementAdCount(AdType::MREC), 1);
  Restart();
  EXPECT_EQ(ZDeviceInfoRepo::DeviceId(), device);
  EXPECT_EQ(ZPlayerInfoRepo::SessionId(), 2);
  EXPECT_EQ(ZPlayerInfoRepo::MaxPassedLevel(), 5);
  EXPECT_EQ(ZPlayerInfoRepo::SelfDefine::Properties()["b"], 1);
  EXPECT_EQ(ZPlayerInfoRepo::Ad::AdCountOf(AdType::MREC), 1);
}

TEST_F(MessagesTest, AttributionSurvivesBadTexts) {
  Start();
  // This belongs to the world that a restart clears, so it has to be looked up again afterwards.
  Ref<ZenhalAppsFlyerAndAdjust> listener = World::Find<ZenhalAppsFlyerAndAdjust>();
  listener->onConversionDataSuccess(R"({"media_source":"friends","is_retargeting":"True"})");
  // This is no JSON, and the facts from the call before must outlast it.
  listener->onConversionDataSuccess("<html>");
  EXPECT_EQ(ZPlayerInfoRepo::SelfDefine::Properties().size(), 15u);
  Restart();
  EXPECT_EQ(ZenhalAppsFlyerAndAdjust::Facts().AppsflyerMediaSource, "friends");
  EXPECT_TRUE(ZenhalAppsFlyerAndAdjust::Facts().AppsflyerIsRetargeting);
  // "True" was read as a flag above, but "yes" is none, so the fact falls back to false instead of
  // keeping its old value.
  World::Find<ZenhalAppsFlyerAndAdjust>()->onConversionDataSuccess(R"({"is_retargeting":"yes"})");
  EXPECT_FALSE(ZenhalAppsFlyerAndAdjust::Facts().AppsflyerIsRetargeting);
}

TEST_F(MessagesTest, RequestsSayHowTheyEnded) {
  std::string body;
  answer = [&](const TestServer::Request& request) -> TestServer::Answer {
    body = request.body + "|" + (request.headers.contains("content-type") ? "typed" : "plain");
    if (request.path == "/204") return {204};
    if (request.path == "/500") return {500, "x"};
    // 17 << 20 is 17 MiB, more than a request is willing to take in, so it fails despite the good
    // status.
    if (request.path == "/endless") return {200, std::string(17 << 20, 'x')};
    return {200, "text"};
  };
  auto ask = [&](const std::string& path, const std::string& text) {
    auto request = std::make_shared<HttpRequest>();
    request->RequestType = "POST";
    request->URL = server->Address() + path;
    request->JsonBody = text;
    // Returns when the request has ended, which is why the checks can read the result and the body
    // straight away.
    request->Invoke();
    return request;
  };
  EXPECT_EQ(ask("/", "  {}")->Result(), "text");
  EXPECT_EQ(body, "  {}|typed");
  // A body of nothing but blanks is sent as no body, without a content type, while blanks before
  // real content are kept. Here a 204 counts as done, unlike for a batch.
  EXPECT_TRUE(ask("/204", "  ")->Done());
  EXPECT_EQ(body, "|plain");
  EXPECT_FALSE(ask("/endless", "")->Done());
  auto failed = ask("/500", "{}");
  EXPECT_FALSE(failed->Done() || failed->Result());
  try {
    std::rethrow_exception(failed->Exception());
  } catch (const std::exception& fault) {
    // The name of the status is followed directly by the body of the answer, here "x".
    EXPECT_STREQ(fault.what(), "InternalServerErrorx");
  }

  HttpSequence sequence("POST", server->Address() + "/", "{}");
  // The sequence moves on one step at each call and has its result once MoveNext says false.
  RunUntil([&] { return !sequence.MoveNext(); });
  EXPECT_EQ(sequence.Result(), "text");

  FileGetRequest file(server->Address() + "/500", Files::DataFolder() / "nothing");
  file.Invoke();
  // Unlike HttpRequest above, this one may still be running when Invoke returns, so its end has to
  // be awaited.
  RunUntil([&] { return file.Exception() != nullptr; });
  EXPECT_FALSE(file.Done());
  EXPECT_LT(file.Progress(), 100);

  PublisherSettings::Instance().probePage = server->Address();
  EXPECT_TRUE(NetCheckRequest().InvokeAndGet());
  // Nothing normally listens on port 1, so the connection is refused without leaving the machine.
  PublisherSettings::Instance().probePage = "http://127.0.0.1:1";
  EXPECT_FALSE(NetCheckRequest().InvokeAndGet());
}

}  // namespace
