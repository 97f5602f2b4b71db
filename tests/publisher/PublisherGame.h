#pragma once
#include <gtest/gtest.h>

#include <functional>
#include <mutex>
#include <string>
#include <vector>

#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZenhalMain.h"
#include "tests/publisher/TestServer.h"

// A game with nothing in it but the publisher layer, a calendar that the test sets, and a server.
class PublisherGame : public testing::Test {
 protected:
  static constexpr std::int64_t kStart = 1'700'000'000'000;  // 14 November in UTC, for the player the 15th

  PublisherGame();
  ~PublisherGame() override;

  // Answers every request; a test may set its own. Called on the server's threads, one at a time.
  std::function<TestServer::Answer(const TestServer::Request&)> answer = &GoodAnswer;
  static TestServer::Answer GoodAnswer(const TestServer::Request& request);

  // Starts the layer and waits until it is ready.
  void Start();
  // Nothing is saved, as when the system ends the process.
  void Kill();
  void Quit();
  void Restart() {
    Quit();
    Start();
  }

  // Frames until the test holds; a failure after some seconds.
  void RunUntil(const std::function<bool()>& holds);
  void RunFrames(int count);
  // Lets time pass on the calendar.
  void Pass(std::int64_t seconds);
  // The bodies of all requests to this path so far.
  std::vector<std::string> Bodies(const std::string& path) const;
  // Waits for the next request to the path and returns its body.
  std::string NextBody(const std::string& path);
  // What was logged since the last call: all of it, or the errors alone.
  std::vector<std::string> Lines();
  std::vector<std::string> Errors();

  std::unique_ptr<TestServer> server;
  bool canFinish = true;  // false where the server leaves requests hanging
  // Set before each start; empty hosts stand for the server's address.
  std::function<void(PublisherSettings&)> settings = [](PublisherSettings&) {};

 private:
  std::map<std::string, std::size_t> _read;
  std::mutex _guard;
  std::vector<std::string> _lines;
  std::vector<std::string> _errors;
};
