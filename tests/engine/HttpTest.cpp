/*
 * Tests the HTTP client against a test server. Serve picks the answer by path, including ones that
 * hang up, keep waiting or send too much. Http::Send returns a reply or an error, while a download
 * reports through a callback, which Fetch waits for by calling Http::Update. The last test stops
 * the client with AbortAll and must open it again with Allow.
 */
#include "engine/base/Http.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/base/Files.h"
#include "tests/publisher/TestServer.h"

namespace {

using Manner = TestServer::Manner;

TestServer::Answer Serve(const TestServer::Request& request) {
  // Header names are looked up in small letters, though the test sends X-Kind.
  if (request.path == "/echo")
    return {201, request.method + " " + request.headers.at("x-kind") + " " + request.body};
  if (request.path == "/moved") return {.status = 301, .location = "/echo"};
  if (request.path == "/file") return {200, std::string(100000, 'f')};
  if (request.path == "/endless") return {200, std::string(17 << 20, 'f')};
  if (request.path == "/gone") return {.manner = Manner::HangUp};
  if (request.path == "/slow") return {.manner = Manner::KeepWaiting};
  return {404, "nothing here"};
}

// Waits for the end of one download and returns what it reported.
std::string Fetch(const std::string& address, const Files::Path& goal) {
  std::string end = "never ended";
  bool done = false;
  Http::Download(address, goal, nullptr, [&](const std::string& error) {
    end = error;
    done = true;
  });
  // Gives up after 5000 rounds of at least a millisecond; the caller then sees "never ended"
  // instead of hanging.
  for (int i = 0; i < 5000 && !done; ++i) {
    Http::Update();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  return end;
}

TEST(HttpTest, SaysWhatCameBackOrWhyNothingDid) {
  TestServer server(Serve);
  auto reply = Http::Send({"POST", server.Address() + "/echo", {{"X-Kind", "loud"}}, "hello"});
  EXPECT_TRUE(reply.IsGood());
  EXPECT_EQ(reply.status, 201);
  EXPECT_EQ(reply.body, "POST loud hello");
  reply = Http::Send({"POST", server.Address() + "/moved", {{"X-Kind", "loud"}}, "hello"});
  EXPECT_EQ(reply.body, "POST loud hello") << "a redirect must not lose what was sent";

  reply = Http::Send({.address = server.Address() + "/missing"});
  // An answer of 404 is not good, but it is an answer: it has a status and no error. Status 0 with
  // an error, as below, means that none came.
  EXPECT_FALSE(reply.IsGood());
  EXPECT_EQ(reply.status, 404);
  EXPECT_EQ(reply.error, "");

  for (const auto& request :
       {Http::Request{.address = server.Address() + "/gone"},
        Http::Request{.address = server.Address() + "/slow", .timeoutSeconds = 0.05},
        Http::Request{.address = "http://127.0.0.1:1/"}, Http::Request{.address = "file:///etc/hosts"}}) {
    reply = Http::Send(request);
    EXPECT_EQ(reply.status, 0) << request.address;
    EXPECT_NE(reply.error, "") << request.address;
  }
}

TEST(HttpTest, DownloadsWholeFilesOrNone) {
  TestServer server(Serve);
  Files::Path folder = Files::DataFolder() / "downloads";
  EXPECT_EQ(Fetch(server.Address() + "/file", folder / "file"), "");
  EXPECT_EQ(Files::Read(folder / "file"), std::string(100000, 'f'));
  EXPECT_NE(Fetch(server.Address() + "/missing", folder / "missing"), "");
  EXPECT_NE(Fetch(server.Address() + "/gone", folder / "gone"), "");
  EXPECT_EQ(Fetch(server.Address() + "/endless", folder / "endless"), "the file is too large");
  // Entries are counted, so a half-written file left behind by a failed download would show here.
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 1);
}

TEST(HttpTest, TheEndOfTheGameWaitsForNoAnswer) {
  TestServer server(Serve);
  Http::Reply reply;
  std::jthread worker([&] { reply = Http::Send({.address = server.Address() + "/slow"}); });
  std::string end;
  Http::Download(server.Address() + "/slow", Files::DataFolder() / "slow", nullptr,
                 [&](const std::string& error) { end = error; });
  while (server.Requests().size() < 2) std::this_thread::yield();
  // Both requests have reached the server by now, so what is measured is the abort and not the
  // connecting.
  auto start = std::chrono::steady_clock::now();
  Http::AbortAll();
  Http::Update();
  EXPECT_NE(end, "") << "no thread of a download may outlive the game";
  // The worker writes reply, so it must have ended before reply is read.
  worker.join();
  EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(1));
  EXPECT_NE(reply.error, "");
  // After AbortAll new requests fail too, until Allow; without that, later tests in this process
  // would get no answers.
  EXPECT_NE(Http::Send({.address = server.Address() + "/echo"}).error, "");
  Http::Allow();
  EXPECT_EQ(Http::Send({.address = server.Address() + "/missing"}).status, 404);
}

}  // namespace
