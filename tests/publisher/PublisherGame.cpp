/*
 * Runs the publisher within a test against a local server, with its own clock, time zone and an
 * emptied data folder. Start, Kill and Quit take the game through its life, RunUntil and RunFrames
 * drive its frames, and the destructor undoes what the constructor set up. Log lines may come from
 * several threads, so they are gathered under _guard until Lines or Errors takes them away.
 */
#include "tests/publisher/PublisherGame.h"

#include <chrono>
#include <thread>

#include "engine/base/Files.h"
#include "game/publisher/Publisher.h"
#include "game/publisher/ZSingleton.h"
#include "game/publisher/ZWorkers.h"

PublisherGame::PublisherGame() {
  std::filesystem::remove_all(Files::DataFolder() / "data");
  Clock::SetUtcMillis(kStart);
  setenv("TZ", "ICT-7", 1);
  tzset();
  // The member is looked up at each request, so a test can exchange answer while the server runs.
  server = std::make_unique<TestServer>([this](const auto& request) { return answer(request); });
  Log::Listen([this](Log::Level level, std::string_view text) {
    std::scoped_lock lock(_guard);
    _lines.emplace_back(text);
    // An error goes into both lists, so taking the lines leaves the errors in place.
    if (level == Log::Level::Error) _errors.emplace_back(text);
  });
}

PublisherGame::~PublisherGame() {
  // The publisher may log until its end and the listener uses this object, so the game ends first
  // and the listener goes after it.
  Kill();
  Log::Listen(nullptr);
  Clock::SetUtcMillis(-1);
  unsetenv("TZ");
  tzset();
}

TestServer::Answer PublisherGame::GoodAnswer(const TestServer::Request& request) {
  if (request.path.ends_with("/get-config")) return {200, R"({"configs": {}})"};
  if (request.path.find("/batch/") != std::string::npos)
    return {200, R"({"successCount": 1, "failCount": 0})"};
  return {200, "Request processed successfully.\r\n"};
}

void PublisherGame::Start() {
  PublisherSettings& used = PublisherSettings::Instance();
  used.eventLogHost = used.configHost = server->Address();
  // Comes after the hosts, so that a test can replace them, and before the start, which is to find
  // the final settings.
  settings(used);
  Publisher::StartBeforeScenes();
  Publisher::StartAfterScene();
  RunUntil(&ZenhalMain::InitComplete);
}

void PublisherGame::Kill() {
  // Between two requests: what an answer on its way would have said is anybody's guess.
  if (canFinish) ZSingleton<ZWorkers>::Instance().Finish(std::chrono::seconds(20));
  Publisher::End();
  World::Clear();
}

// Unlike a bare Kill, this tells the game first, so it can store or send what it still holds.
void PublisherGame::Quit() {
  World::AppQuit();
  Kill();
}

void PublisherGame::RunUntil(const std::function<bool()>& holds) {
  // Measured on the steady clock, because the tests move the game's own clock back and forth.
  auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
  while (!holds()) {
    if (std::chrono::steady_clock::now() > end) {
      // This does not end the test: the caller goes on and must cope with a condition that does
      // not hold.
      ADD_FAILURE() << "this never came";
      return;
    }
    World::Frame();
    std::this_thread::sleep_for(std::chrono::microseconds(100));
  }
}

void PublisherGame::RunFrames(int count) {
  for (int i = 0; i < count; ++i) World::Frame();
}

void PublisherGame::Pass(std::int64_t seconds) { Clock::SetUtcMillis(Clock::UtcMillis() + seconds * 1000); }

std::vector<std::string> PublisherGame::Bodies(const std::string& path) const {
  std::vector<std::string> bodies;
  for (const auto& request : server->Requests()) {
    if (request.path == path) bodies.push_back(request.body);
  }
  return bodies;
}

// Gives the bodies of a path one after the other, with _read counting those handed out, so one
// that came before the call is not missed. After a timeout it gives an empty text and the count
// stays.
std::string PublisherGame::NextBody(const std::string& path) {
  std::size_t& read = _read[path];
  RunUntil([&] { return Bodies(path).size() > read; });
  auto bodies = Bodies(path);
  return read < bodies.size() ? bodies[read++] : "";
}

std::vector<std::string> PublisherGame::Lines() {
  std::scoped_lock lock(_guard);
  return std::exchange(_lines, {});
}

std::vector<std::string> PublisherGame::Errors() {
  std::scoped_lock lock(_guard);
  return std::exchange(_errors, {});
}
