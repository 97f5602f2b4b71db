/*
 * Runs HTTP exchanges on the calling thread and keeps the outcome, a body or an exception, in the
 * request object for others to poll. Plain requests and the connectivity check both go through
 * Ask, which throws on a transport error or a bad status; their Invoke catches that. The outcome
 * is written first and the atomic flag last, while the getters look at the flag first, so a poller
 * on another thread sees finished values. HttpSequence hands such a request to a worker and yields
 * until it is over. The file download reports through callbacks into a state shared under a mutex.
 */
#include "game/publisher/HttpRequest.h"

#include "engine/base/Device.h"
#include "engine/base/Http.h"
#include "engine/base/Limits.h"
#include "engine/base/Log.h"
#include "game/publisher/PublisherSettings.h"
#include "game/publisher/ZSingleton.h"
#include "game/publisher/ZWorkers.h"

namespace {

std::string StatusName(int status) {
  // Built once, at the first call. A status that isn't listed is given as its number: 418 becomes
  // "418".
  static const std::map<int, const char*> names = {
      {300, "MultipleChoices"},
      {301, "MovedPermanently"},
      {302, "Found"},
      {303, "SeeOther"},
      {304, "NotModified"},
      {305, "UseProxy"},
      {307, "TemporaryRedirect"},
      {308, "PermanentRedirect"},
      {400, "BadRequest"},
      {401, "Unauthorized"},
      {402, "PaymentRequired"},
      {403, "Forbidden"},
      {404, "NotFound"},
      {405, "MethodNotAllowed"},
      {406, "NotAcceptable"},
      {407, "ProxyAuthenticationRequired"},
      {408, "RequestTimeout"},
      {409, "Conflict"},
      {410, "Gone"},
      {411, "LengthRequired"},
      {412, "PreconditionFailed"},
      {413, "RequestEntityTooLarge"},
      {414, "RequestUriTooLong"},
      {415, "UnsupportedMediaType"},
      {416, "RequestedRangeNotSatisfiable"},
      {417, "ExpectationFailed"},
      {421, "MisdirectedRequest"},
      {422, "UnprocessableEntity"},
      {423, "Locked"},
      {424, "FailedDependency"},
      {426, "UpgradeRequired"},
      {428, "PreconditionRequired"},
      {429, "TooManyRequests"},
      {431, "RequestHeaderFieldsTooLarge"},
      {451, "UnavailableForLegalReasons"},
      {500, "InternalServerError"},
      {501, "NotImplemented"},
      {502, "BadGateway"},
      {503, "ServiceUnavailable"},
      {504, "GatewayTimeout"},
      {505, "HttpVersionNotSupported"},
      {506, "VariantAlsoNegotiates"},
      {507, "InsufficientStorage"},
      {508, "LoopDetected"},
      {510, "NotExtended"},
      {511, "NetworkAuthenticationRequired"},
  };
  auto found = names.find(status);
  return found == names.end() ? std::to_string(status) : found->second;
}

// Throws when there was no good answer.
std::string Ask(const Http::Request& request) {
  Http::Reply reply = Http::Send(request);
  // The status counts only when the exchange itself went through, so the transport error comes
  // first.
  if (!reply.error.empty()) throw ZSdkException(reply.error);
  if (!reply.IsGood()) throw ZSdkException(StatusName(reply.status) + Excerpt(reply.body));
  // A member of a local isn't moved by a plain return; without the move the whole body would be
  // copied.
  return std::move(reply.body);
}

}  // namespace

void HttpRequest::Invoke() {
  try {
    // The timeout becomes fractional seconds, so 1500 ms is passed on as 1.5.
    Http::Request request{.method = RequestType,
                          .address = URL,
                          .headers = {{"Connection", "keep-alive"}},
                          .timeoutSeconds = std::chrono::duration<double>(Timeout).count(),
                          .http2 = HttpVersion2};
    if (JsonBody.find_first_not_of(" \t\r\n") != std::string::npos) {
      request.headers.emplace_back("Content-Type", "application/json");
      request.body = JsonBody;
    }
    // The caller's headers are appended, not merged: a Content-Type among them stands beside the
    // one set above.
    request.headers.insert(request.headers.end(), Headers.begin(), Headers.end());
    _result = Ask(request);
  } catch (...) {
    _exception = std::current_exception();
  }
  // Must stay the last step, after failures too: it publishes the two fields above to the polling
  // thread.
  _isOver = true;
}

// Gives nothing after a failure; the reason is then in Exception().
std::optional<std::string> HttpRequest::InvokeAndGet() {
  Invoke();
  return _result;
}

HttpSequence::HttpSequence(std::string requestType, std::string url, std::string jsonBody,
                           HttpHeaders headers) {
  _request->RequestType = std::move(requestType);
  _request->URL = std::move(url);
  _request->JsonBody = std::move(jsonBody);
  _request->Headers = std::move(headers);
}

Sequences::Routine HttpSequence::Body() {
  // A flag of its own, because the request's Done() stays false after a failure and the loop below
  // would never end. The worker's lambda shares ownership of both objects, so they last until it
  // has finished, even if the sequence is dropped.
  auto isOver = std::make_shared<std::atomic<bool>>(false);
  ZSingleton<ZWorkers>::Instance().Run([request = _request, isOver] {
    request->Invoke();
    *isOver = true;
  });
  while (!*isOver) co_yield {};
  // Brings the worker's failure over to whoever runs the sequence. Past this line the result holds
  // a value.
  if (_request->Exception()) std::rethrow_exception(_request->Exception());
  // The answer is wrapped as a JSON string, not parsed.
  Json text = *_request->Result();
  co_yield text;
}

void NetCheckRequest::Invoke() {
  const PublisherSettings& settings = PublisherSettings::Instance();
  std::string language = Device::Language();
  try {
    // A prefix is enough, so "fa-IR" picks the same page as "fa". Dividing by 1000.0 keeps
    // fractions: 2500 ms gives 2.5 seconds.
    Ask({.address = language.starts_with("fa")   ? settings.probePagePersian
                    : language.starts_with("zh") ? settings.probePageChinese
                                                 : settings.probePage,
         .headers = {{"Connection", "close"}},
         .timeoutSeconds = TimeoutMs / 1000.0});
    // Any good answer will do, and its body is ignored. A 404 throws in Ask and so counts as not
    // reached.
    _result = true;
  } catch (...) {
    _exception = std::current_exception();
    _result = false;
  }
  _isDone = true;
}

bool NetCheckRequest::InvokeAndGet() {
  Invoke();
  return _result;
}

void FileGetRequest::Invoke() {
  // The callbacks hold the state, not `this`, so they can still run after the request is gone.
  Http::Download(
      _url, _destination,
      [state = _state](float share) {
        std::scoped_lock lock(state->guard);
        // Cut off, not rounded: 0.999 gives 99. A share of 1 gives 100 before the end is reported,
        // so Done() is what tells that the file is complete.
        state->progress = static_cast<int>(share * 100);
      },
      [state = _state](const std::string& error) {
        std::scoped_lock lock(state->guard);
        if (error.empty()) {
          state->progress = 100;
          state->isDone = true;
        } else {
          // isDone stays false here; whoever waits must look at Exception() as well.
          state->exception = std::make_exception_ptr(ZSdkException(error));
        }
      });
}

std::exception_ptr FileGetRequest::Exception() const {
  std::scoped_lock lock(_state->guard);
  return _state->exception;
}

bool FileGetRequest::Done() const {
  std::scoped_lock lock(_state->guard);
  return _state->isDone;
}

int FileGetRequest::Progress() const {
  std::scoped_lock lock(_state->guard);
  return _state->progress;
}
