/*
 * Queues log messages, sends them in batches and keeps them on disk meanwhile. With a host set, a
 * message is noted in the journal before it is queued, and its identity is noted once it was sent
 * or pushed out. Stopping the game moves the queue into the store, continuing moves it back.
 * FlushQueue works on a copy of the queue, so messages stay there until the batch has gone
 * through.
 */
#include "game/publisher/LogSendService.h"

#include <set>
#include <sstream>

#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZDataPool.h"

namespace {

// Without one, nothing is worth a note.
bool HasHost() { return !PublisherSettings::Instance().eventLogHost.empty(); }

// Empty for what is no message.
std::string IdentityOf(const Json& saved) {
  auto uuid = saved.find("uuid");
  return uuid != saved.end() && uuid->is_string() ? uuid->get<std::string>() : "";
}

Json Without(const std::set<std::string>& gone, const Json& saved) {
  Json rest = Json::array();
  for (const Json& message : saved) {
    if (!gone.contains(IdentityOf(message))) rest.push_back(message);
  }
  return rest;
}

}  // namespace

LogUploader::LogUploader(const std::string& cachedRequestList, std::function<bool()> isOn,
                         std::function<void(const std::vector<DataWrapper>&)> sendBatch)
    : _cachedRequestList(cachedRequestList),
      _isOn(std::move(isOn)),
      _sendBatch(std::move(sendBatch)),
      _journal("Sdk/" + cachedRequestList) {
  // Recover must come first: it puts the journal's messages into the store, from which
  // LoadRequests then fills the queue.
  Recover();
  LoadRequests();
  _flushing = std::make_shared<RepeatAction>([this] { FlushQueue(); }, std::chrono::seconds(15));
  _flushing->Schedule();
  ZGameObj::OnGameStop().Add([this] { SaveRequest(); });
  ZGameObj::OnGameContinue().Add([this] { LoadRequests(); });
}

void LogUploader::Enqueue(std::shared_ptr<const PlainLog> message) {
  // Noted before it is queued, so that a game killed between the two steps still finds it in the
  // journal.
  if (HasHost()) Note(SaveLog(*message));
  // A full queue hands back the message that gave way. Forget notes it as gone, or Recover would
  // bring it back.
  if (auto dropped = _waitingQueue.Enqueue(std::move(message))) Forget({*dropped});
}

void LogUploader::FlushQueue() {
  Messages messages = _waitingQueue.ToList();
  if (messages.empty() || !_isOn()) return;
  try {
    std::vector<DataWrapper> wrappers;
    for (const auto& message : messages) wrappers.push_back(message->Wrap());
    _sendBatch(wrappers);
  } catch (const std::exception&) {
    return;  // they stay for the next time
  }
  Forget(messages);
}

void LogUploader::SaveRequest() {
  std::scoped_lock lock(_moving);
  Json list = Json::array();
  for (const auto& message : _waitingQueue.Clear()) list.push_back(SaveLog(*message));
  ZDataPool::Instance().Save(_cachedRequestList, list);
}

void LogUploader::LoadRequests() {
  std::scoped_lock lock(_moving);
  Json list;
  ZDataPool::Instance().ComputeIfPresent<Json>(_cachedRequestList, [&](const Json& saved) {
    list = saved;
    return Json();
  });
  try {
    Messages messages;
    // All are read before the first is queued. If one throws, none is queued and the saved entry
    // is deleted.
    for (const Json& saved : list) messages.push_back(LoadLog(saved));
    _waitingQueue.EnqueueAll(std::move(messages));
  } catch (const std::exception&) {
    ZDataPool::Instance().Delete(_cachedRequestList);
  }
}

void LogUploader::Recover() {
  auto journal = _journal.Load();
  if (!journal) return;
  ZDataPool& pool = ZDataPool::Instance();
  Json list = pool.GetOrDefault<Json>(_cachedRequestList, {});
  if (!list.is_array()) list = Json::array();
  std::set<std::string> known;
  for (const Json& message : list) known.insert(IdentityOf(message));
  std::set<std::string> gone;
  std::istringstream lines(*journal);
  for (std::string text; std::getline(lines, text);) {
    Json line = JsonUtil::ParseAnswer(text);  // any may be cut off
    // A list holds identities that are done with; an object is a message. The lines {"uuid":"a"},
    // {"uuid":"b"} and ["a"] leave only b.
    if (line.is_array()) {
      for (const Json& identity : line) {
        if (identity.is_string()) gone.insert(identity.get<std::string>());
      }
    } else if (std::string identity = IdentityOf(line); !identity.empty() && known.insert(identity).second) {
      list.push_back(line);
    }
  }
  pool.Save(_cachedRequestList, Without(gone, list));
  // The journal goes only after the store has been written. If the game dies in between, both
  // remain and the identities sort out the duplicates next time.
  if (pool.Write()) Quietly([&] { _journal.Delete(); });
}

// The line before may have been cut off, by a full disk or the end of the game: this one must not join it.
void LogUploader::Note(const Json& line) const { _journal.Append("\n" + JsonUtil::ToJson(line)); }

void LogUploader::Forget(const Messages& messages) {
  std::set<std::string> gone;
  for (const auto& message : messages) gone.insert(message->Identity());
  // The set is written as a list, the form by which Recover tells it from a message.
  if (HasHost()) Note(gone);
  // Without the lock, messages on their way between queue and store could be missed by both
  // removals. Both places are searched because the game may have stopped while the batch was under
  // way.
  std::scoped_lock lock(_moving);
  _waitingQueue.RemoveAll([&](const auto& message) { return gone.contains(message->Identity()); });
  ZDataPool::Instance().ComputeIfPresent<Json>(
      _cachedRequestList, [&](const Json& saved) { return saved.is_array() ? Without(gone, saved) : saved; });
}

// This queue is always on. When LogWrapper has sending switched off, Send returns without
// throwing, and the messages are forgotten like sent ones.
LogSendService::LogSendService()
    : LogUploader(
          "Request_Queue", [] { return true; },
          [](const std::vector<DataWrapper>& wrappers) { BatchWrapper(wrappers).Send(); }) {}

// Has its own store entry and journal. While testing is off, messages wait in the queue instead of
// being sent.
TestLogSendService::TestLogSendService()
    : LogUploader(
          "Request_Queue_Test", [] { return AnalyticConfigs::Instance()->zCoreAnalyticTesting; },
          [](const std::vector<DataWrapper>& wrappers) { BatchTestWrapper(wrappers).Send(); }) {}
