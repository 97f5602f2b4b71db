#pragma once
#include <memory>
#include <mutex>
#include <string>

#include "game/publisher/LogWrapper.h"
#include "game/publisher/ZAction.h"
#include "game/publisher/ZFile.h"

// Keeps messages until the event log has taken them: up to 101, the newest. Every 15 seconds a worker sends
// all of them at once; what isn't acknowledged stays for the next time.
//
// While the game is stopped they lie in the store. A journal beside it notes each message that comes and each
// that has arrived, so that a game that is killed neither loses nor repeats one.
class LogUploader {
 public:
  // Any thread.
  void Enqueue(std::shared_ptr<const PlainLog> message);

 protected:
  using Messages = std::vector<std::shared_ptr<const PlainLog>>;

  // `cachedRequestList` names the entry of the store; `sendBatch` throws when the messages didn't arrive.
  LogUploader(const std::string& cachedRequestList, std::function<bool()> isOn,
              std::function<void(const std::vector<DataWrapper>&)> sendBatch);

 private:
  void FlushQueue();
  void SaveRequest();
  void LoadRequests();
  // Brings what a killed game left in the journal back into the store.
  void Recover();
  void Note(const Json& line) const;
  // They need no further care: they have arrived, or gave way to newer ones.
  void Forget(const Messages& messages);

  const std::string _cachedRequestList;
  const std::function<bool()> _isOn;
  const std::function<void(const std::vector<DataWrapper>&)> _sendBatch;
  const ZFile _journal;
  std::mutex _moving;  // messages go from the queue to the store and back all together
  ZLimitQueue<std::shared_ptr<const PlainLog>> _waitingQueue{100};
  std::shared_ptr<RepeatAction> _flushing;
};

class LogSendService : public LogUploader, public ZSingleton<LogSendService> {
 public:
  LogSendService();
};

// Sends copies to the test addresses while the publisher has switched testing on.
class TestLogSendService : public LogUploader, public ZSingleton<TestLogSendService> {
 public:
  TestLogSendService();
};
