#pragma once
#include <string>
#include <vector>

#include "game/publisher/PlainLog.h"
#include "game/publisher/ZenhalConfig.h"

// The publisher's switches for its event log.
class AnalyticConfig : public ZenhalConfig {
 public:
  bool zCoreAnalyticShouldNotSendLogToServer;
  bool zCoreAnalyticTesting;  // every message goes to the test addresses too
  std::string zCoreAnalyticTestingSingleUrl;
  std::string zCoreAnalyticTestingBatchUrl;
  bool zCoreAnalyticTestHttpV2;

  AnalyticConfig();
};
BOOST_DESCRIBE_STRUCT(AnalyticConfig, (),
                      (zCoreAnalyticShouldNotSendLogToServer, zCoreAnalyticTesting,
                       zCoreAnalyticTestingSingleUrl, zCoreAnalyticTestingBatchUrl, zCoreAnalyticTestHttpV2))

namespace AnalyticConfigs {

std::shared_ptr<const AnalyticConfig> Instance();
// From then on a new configuration takes effect when it arrives.
void AssignEvent();

}  // namespace AnalyticConfigs

// One request to the event log.
class LogWrapper {
 public:
  virtual ~LogWrapper() = default;
  virtual std::string URL() const = 0;
  // Waits for the answer: on worker threads only. Throws when it was none or a bad one. Where sending is
  // switched off, or no host is set, it does nothing.
  void Send() const;
  static bool IsSwitchedOff();

 protected:
  explicit LogWrapper(std::string itsData) : data(std::move(itsData)) {}

  virtual std::string Body() const = 0;
  virtual void ValidateResponse(const std::string& response) const = 0;

  std::string data;
};

// A message in its envelope.
class DataWrapper : public LogWrapper {
 public:
  explicit DataWrapper(const IDataLog& message) : DataWrapper(message, message.Event()) {}
  DataWrapper(const IDataLog& message, std::string event);
  DataWrapper(std::string data, std::int64_t clientSendTime, std::string event);

  std::string URL() const override;
  std::string ToJson() const;

 protected:
  std::string Body() const override { return ToJson(); }
  void ValidateResponse(const std::string& response) const override;

 private:
  std::int64_t clientSendTime;
  std::string event;
  std::string packageName;
  std::string platform;
};

class TestWrapper : public DataWrapper {
 public:
  using DataWrapper::DataWrapper;
  std::string URL() const override;
};

// What the event log says of a batch.
struct MessageProcessErrorInfo {
  std::string exception;
  std::string data;
};
BOOST_DESCRIBE_STRUCT(MessageProcessErrorInfo, (), (exception, data))

struct BatchProcessResponse {
  int successCount = 0;
  int failCount = 0;
  std::vector<MessageProcessErrorInfo> errors;
};
BOOST_DESCRIBE_STRUCT(BatchProcessResponse, (), (successCount, failCount, errors))

// Many envelopes in one request, each as a text.
class BatchWrapper : public LogWrapper {
 public:
  explicit BatchWrapper(const std::vector<DataWrapper>& wrappers);
  std::string URL() const override;

 protected:
  std::string Body() const override { return data; }
  void ValidateResponse(const std::string& response) const override;
};

class BatchTestWrapper : public BatchWrapper {
 public:
  using BatchWrapper::BatchWrapper;
  std::string URL() const override;
};
