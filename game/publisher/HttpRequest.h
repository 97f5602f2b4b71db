#pragma once
#include <atomic>
#include <chrono>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "game/publisher/Sequence.h"
#include "game/publisher/ZAction.h"

using HttpHeaders = std::vector<std::pair<std::string, std::string>>;

// One request, one attempt. `Invoke` waits for the answer: on worker threads only. It never throws; what went
// wrong stays in `Exception`.
class HttpRequest : public StartAction, public IResult<std::optional<std::string>> {
 public:
  HttpHeaders Headers;
  std::string JsonBody;     // a blank one isn't sent
  std::string RequestType;  // "POST"
  TimeSpan Timeout = std::chrono::seconds(100);
  std::string URL;
  bool HttpVersion2 = false;

  void Invoke() override;
  std::exception_ptr Exception() const override { return _isOver ? _exception : nullptr; }
  bool Done() const override { return _isOver && !_exception; }
  // The body of a good answer; nothing when there was none.
  std::optional<std::string> Result() const override { return _isOver ? _result : std::nullopt; }
  std::optional<std::string> InvokeAndGet();

 private:
  std::exception_ptr _exception;
  std::optional<std::string> _result;
  std::atomic<bool> _isOver = false;  // before that, only the worker touches the others
};

// A request as a sequence; its result is the text of the answer.
class HttpSequence : public Sequences::SequenceOf<std::string> {
 public:
  HttpSequence(std::string requestType, std::string url, std::string jsonBody, HttpHeaders headers = {});

 protected:
  std::shared_ptr<Sequences::IEnumerator> Enumerator() override { return Body(); }

 private:
  Sequences::Routine Body();
  std::shared_ptr<HttpRequest> _request = std::make_shared<HttpRequest>();
};

// Whether the device reaches the internet. The result is false when it doesn't, and done in both cases.
class NetCheckRequest : public StartAction, public IResult<bool> {
 public:
  int TimeoutMs = 10000;

  void Invoke() override;
  std::exception_ptr Exception() const override { return _isDone ? _exception : nullptr; }
  bool Done() const override { return _isDone; }
  bool Result() const override { return _isDone && _result; }
  bool InvokeAndGet();

 private:
  std::exception_ptr _exception;
  bool _result = false;
  std::atomic<bool> _isDone = false;
};

// Fetches a file. `Invoke` returns at once; the download is done when the whole file is there.
class FileGetRequest : public StartAction {
 public:
  FileGetRequest(std::string url, std::string destination)
      : _url(std::move(url)), _destination(std::move(destination)) {}

  void Invoke() override;
  std::exception_ptr Exception() const override;
  bool Done() const override;
  int Progress() const;  // 0 to 100

 private:
  // Outlives the request when that is dropped before the end.
  struct State {
    std::mutex guard;
    std::exception_ptr exception;
    bool isDone = false;
    int progress = 0;
  };

  std::string _url;
  std::string _destination;
  std::shared_ptr<State> _state = std::make_shared<State>();
};
