/*
 * Packs log messages into envelopes, posts them to the event log and judges the answer. Send takes
 * the address and body from the subclass, throws when no text came back, and hands other answers
 * to ValidateResponse, which merely logs rejections. The switches are a shared snapshot that
 * Update replaces as a whole under a lock, so a reader keeps a consistent one for as long as it
 * holds the pointer.
 */
#include "game/publisher/LogWrapper.h"

#include "engine/base/Limits.h"
#include "engine/base/Log.h"
#include "game/publisher/HttpRequest.h"
#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZDeviceInfoRepo.h"

namespace {

std::string LogAddress(const char* path) { return PublisherSettings::Instance().eventLogHost + path; }

struct Switches {
  std::mutex guard;
  std::shared_ptr<const AnalyticConfig> config;
};

Switches& TheSwitches() { return ZSingleton<Switches>::Instance(); }

void Update() {
  auto config = ZenhalConfig::Instance<AnalyticConfig>();
  // Messages must not go wherever somebody on the way likes.
  AnalyticConfig own;
  // The addresses are corrected in a copy, since the configuration itself is shared. An address
  // that isn't secure falls back to the default in `own`.
  auto safe = std::make_shared<AnalyticConfig>(*config);
  if (!IsSecureAddress(safe->zCoreAnalyticTestingSingleUrl))
    safe->zCoreAnalyticTestingSingleUrl = own.zCoreAnalyticTestingSingleUrl;
  if (!IsSecureAddress(safe->zCoreAnalyticTestingBatchUrl))
    safe->zCoreAnalyticTestingBatchUrl = own.zCoreAnalyticTestingBatchUrl;
  // Locked only for the exchange, after the new snapshot is complete.
  std::scoped_lock lock(TheSwitches().guard);
  TheSwitches().config = safe;
}

void LogRejected(const std::string& what, const std::string& why) {
  Log::Error(Excerpt(what) + " has been sent failed with the response of: " + Excerpt(why));
}

}  // namespace

// These defaults come from the app's settings; the two addresses also replace insecure ones in
// Update.
AnalyticConfig::AnalyticConfig()
    : zCoreAnalyticShouldNotSendLogToServer(PublisherSettings::Instance().shouldNotSendLogToServer),
      zCoreAnalyticTesting(PublisherSettings::Instance().testing),
      zCoreAnalyticTestingSingleUrl(LogAddress("/fake/event-log-v2")),
      zCoreAnalyticTestingBatchUrl(LogAddress("/batch/fake/event-log-v2")),
      zCoreAnalyticTestHttpV2(PublisherSettings::Instance().testHttpV2) {}

std::shared_ptr<const AnalyticConfig> AnalyticConfigs::Instance() {
  Switches& switches = TheSwitches();
  std::unique_lock lock(switches.guard);
  if (!switches.config) {
    // Update takes the same mutex, which isn't recursive, so keeping it would deadlock. Two
    // threads may both get here; the later snapshot then stays.
    lock.unlock();
    Update();
    lock.lock();
  }
  return switches.config;
}

void AnalyticConfigs::AssignEvent() { ZenhalConfig::OnUpdateFromNet().Add(Update); }

bool LogWrapper::IsSwitchedOff() {
  // Without a host the configuration isn't even looked at.
  return PublisherSettings::Instance().eventLogHost.empty() ||
         AnalyticConfigs::Instance()->zCoreAnalyticShouldNotSendLogToServer;
}

void LogWrapper::Send() const {
  if (IsSwitchedOff()) return;
  HttpRequest request;
  request.RequestType = "POST";
  request.URL = URL();
  request.JsonBody = Body();
  request.Timeout = std::chrono::seconds(60);
  request.HttpVersion2 = AnalyticConfigs::Instance()->zCoreAnalyticTestHttpV2;
  std::string response = request.InvokeAndGet().value_or("");
  // A failure and an empty body both end up here; the stored exception, if there is one, tells
  // more and goes first.
  if (response.empty()) {
    if (request.Exception()) std::rethrow_exception(request.Exception());
    throw ZSdkException("the event log answered nothing");
  }
  // Removes control characters such as a final line break, which would spoil the exact comparison
  // in DataWrapper. The letter is unsigned because bytes above 127 could otherwise be negative and
  // be erased too.
  std::erase_if(response, [](unsigned char letter) { return letter < 32 || letter == 127; });
  ValidateResponse(response);
}

// The time sent is that of the message's creation, so a late or repeated attempt doesn't change
// it.
DataWrapper::DataWrapper(const IDataLog& message, std::string itsEvent)
    : DataWrapper(JsonUtil::ToJson(message.ToDictionary()), message.CreatedTime(), std::move(itsEvent)) {}

DataWrapper::DataWrapper(std::string itsData, std::int64_t sendTime, std::string itsEvent)
    : LogWrapper(std::move(itsData)),
      clientSendTime(sendTime),
      event(std::move(itsEvent)),
      packageName(ZDeviceInfoRepo::PackageName()),
      platform(ZDeviceInfoRepo::Platform()) {}

std::string DataWrapper::URL() const { return LogAddress("/event-log-v2"); }

std::string DataWrapper::ToJson() const {
  // `data` is already JSON text and goes in as a string: {"a":1} arrives as "{\"a\":1}". URL() is
  // virtual, so a TestWrapper names its test address here.
  return JsonUtil::ToJson({{"clientSendTime", clientSendTime},
                           {"event", event},
                           {"packageName", packageName},
                           {"platform", platform},
                           {"data", data},
                           {"URL", URL()}});
}

void DataWrapper::ValidateResponse(const std::string& response) const {
  // A different answer is logged, not thrown, so for the caller of Send the message has been
  // delivered.
  if (response != "Request processed successfully.") LogRejected(event, response);
}

std::string TestWrapper::URL() const { return AnalyticConfigs::Instance()->zCoreAnalyticTestingSingleUrl; }

BatchWrapper::BatchWrapper(const std::vector<DataWrapper>& wrappers) : LogWrapper("") {
  Json batch = Json::array();
  // ToJson gives a text, so the batch is a list of strings, not of objects.
  for (const DataWrapper& wrapper : wrappers) batch.push_back(wrapper.ToJson());
  data = JsonUtil::ToJson(batch);
}

std::string BatchWrapper::URL() const { return LogAddress("/batch/event-log-v2"); }

void BatchWrapper::ValidateResponse(const std::string& response) const {
  Quietly([&] {
    // Messages refused one by one are only logged; the uploader then forgets the whole batch,
    // these included.
    for (const auto& error : JsonUtil::FromJson<BatchProcessResponse>(response).errors)
      LogRejected(error.data, error.exception);
  });
}

// Only the address differs from the normal batch; the envelopes inside still name the normal
// single address.
std::string BatchTestWrapper::URL() const {
  return AnalyticConfigs::Instance()->zCoreAnalyticTestingBatchUrl;
}
