/*
 * Tests delivery under stress: messages must arrive exactly once although the server fails at
 * random and the game is paused, restarted and killed, and sending must not hold up a frame when
 * no answer comes. In the first test the server's handler counts names on its side while the test
 * drives the game, so both take the same mutex.
 */
#include <nlohmann/json.hpp>
#include <random>
#include <set>

#include "game/publisher/ZLogs.h"
#include "tests/publisher/PublisherGame.h"

namespace {

class DeliveryTest : public PublisherGame {};

// The server fails in every way, and the game pauses, quits and is killed: each message arrives, and none
// that was acknowledged arrives again.
TEST_F(DeliveryTest, NothingIsLostAndNothingRepeated) {
  // A fixed seed repeats the series of draws on each run, though the timing of the threads still
  // varies.
  std::mt19937 chance(7);
  std::mutex guard;
  std::map<std::string, int> acknowledged;
  answer = [&](const TestServer::Request& request) -> TestServer::Answer {
    if (request.path != "/batch/event-log-v2") return GoodAnswer(request);
    std::scoped_lock lock(guard);
    switch (chance() % 10) {
      case 0:
        return {503, "later"};
      case 1:
        return {200, ""};
      // Nothing is counted for this empty answer, so the game must take it as a failure and send
      // the batch again.
      case 2:
        return {.manner = TestServer::Manner::HangUp};
      default:
        break;
    }
    // A batch is an array of texts, each an envelope in JSON whose data is once more JSON in a
    // text. Messages without an event name, which the game sends by itself, are passed over.
    for (const Json& envelope : Json::parse(request.body)) {
      Json message = Json::parse(Json::parse(envelope.get<std::string>()).at("data").get<std::string>());
      if (message.contains("eventName$")) ++acknowledged[message["eventName$"]];
    }
    return GoodAnswer(request);
  };

  Start();
  constexpr int kMessages = 10000;
  int sent = 0;
  auto arrived = [&] {
    std::scoped_lock lock(guard);
    return static_cast<int>(acknowledged.size());
  };
  std::mt19937 fate(8);
  while (sent < kMessages) {
    // Never more than the queue holds.
    for (int i = 0; i < 90 && sent < kMessages; ++i) ZEventLog(std::to_string(sent++), {}).Send();
    // Waiting for all that was sent before adding 90 more keeps old and new together within the
    // queue, which drops its oldest when full.
    while (arrived() < sent) {
      // Four of the 24 draws disturb the game; after the others just time and frames pass.
      switch (fate() % 24) {
        case 0:
          World::AppPause(true);
          RunFrames(3);
          World::AppPause(false);
          break;
        case 1:
          Restart();
          break;
        case 2:
          Kill();
          Start();
          break;
        case 3:  // in the background
          World::AppPause(true);
          Kill();
          Start();
          break;
        default:
          break;
      }
      Pass(15);
      RunFrames(20);
    }
  }
  std::scoped_lock lock(guard);
  EXPECT_EQ(acknowledged.size(), static_cast<std::size_t>(kMessages));
  for (const auto& [name, times] : acknowledged) EXPECT_EQ(times, 1) << name;
}

// The server takes everything and never answers.
TEST_F(DeliveryTest, TheFrameNeverWaitsForTheServer) {
#if defined(__SANITIZE_ADDRESS__) || defined(__SANITIZE_THREAD__)
  constexpr double kLimit = 20;  // milliseconds; the sanitizers take their time
#else
  constexpr double kLimit = 0.1;
#endif
  Start();
  answer = [](const TestServer::Request&) -> TestServer::Answer {
    return {.manner = TestServer::Manner::KeepWaiting};
  };
  // Otherwise Kill would wait up to 20 seconds for requests that are never answered, and Quit
  // would exceed its limit below.
  canFinish = false;
  std::vector<double> times;
  auto measure = [&](auto call) {
    auto start = std::chrono::steady_clock::now();
    call();
    times.push_back(
        std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
  };
  // Other work on the machine holds up some of the rounds, but what the calls themselves wait for, all.
  double quickest = kLimit;
  double longest = 0;
  for (int round = 0; round < 20; ++round) {
    times.clear();
    for (int i = 0; i < 25; ++i) {
      measure([&] { ZLevelLog(i, "easy", LevelStatus::Pass, TimeSpan(0)).Send(); });
      measure([&] { ZAdLog(AdType::Reward, "hint", i, 0.5).Send(); });
      World::Frame();
    }
    std::ranges::sort(times);
    // A round has 50 times, so this is index 45, the 46th in order: the slowest four may be
    // disturbed. The best round counts, and it must come below kLimit, where quickest began.
    quickest = std::min(quickest, times[times.size() * 9 / 10]);
    longest = std::max(longest, times.back());
    // Moving the clock makes batches fall due, so that requests are hanging while the next rounds
    // are measured.
    if (round % 4 == 0) Pass(15);
  }
  EXPECT_LT(quickest, kLimit);
  EXPECT_LT(longest, 2000) << "it waited for an answer";

  times.clear();
  measure([&] { Quit(); });
  EXPECT_LT(times.back(), 5000) << "nor does its end";
}

}  // namespace
