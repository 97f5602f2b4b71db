/*
 * Runs HTTP requests through libcurl, either blocking the caller (`Send`) or on one thread per
 * file (`Download`). Both set up an easy handle, which `Perform` drives on a `Line`: a multi
 * handle taken from a pool, so that connections are used again. A download's worker leaves its
 * progress and its end in atomics, and its callbacks run inside `Update`, on the thread that calls
 * it. `AbortAll` empties the set of open lines, which makes running requests return, and waits for
 * the downloads. Until `Allow`, further requests fail at once.
 */
#include "engine/base/Http.h"

#include <curl/curl.h>

#include <atomic>
#include <fstream>
#include <mutex>
#include <set>
#include <system_error>
#include <thread>

#include "engine/base/Files.h"
#include "engine/base/Guard.h"

namespace Http {
namespace {

using EasyHandle = std::unique_ptr<CURL, decltype(&curl_easy_cleanup)>;
using MultiHandle = std::unique_ptr<CURLM, decltype(&curl_multi_cleanup)>;
using HeaderList = std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)>;

constexpr char kAborted[] = "the game is ending";
constexpr std::size_t kLongest = 16 << 20;  // an answer without an end must fill neither memory nor disk

// Covers the three variables below and `fetches`. Workers take it too, so nobody may hold it while
// waiting for one.
std::mutex guard;
std::set<CURLM*> open;          // what `AbortAll` has to wake
std::vector<MultiHandle> idle;  // each keeps its connections for the next request
bool aborted = false;

// A way out to the servers, which `AbortAll` closes wherever its request stands.
class Line {
 public:
  Line() {
    std::scoped_lock lock(guard);
    if (!idle.empty()) {
      _handle = std::move(idle.back());
      idle.pop_back();
    } else {
      _handle.reset(curl_multi_init());
    }
    // After `AbortAll` a new line is never open, and `Perform` gives up before it sends anything.
    if (!aborted) open.insert(Handle());
  }
  ~Line() {
    std::scoped_lock lock(guard);
    // A line that was aborted is no longer in the set; its handle isn't pooled but cleaned up with
    // this object.
    if (open.erase(Handle()) > 0) idle.push_back(std::move(_handle));
  }
  CURLM* Handle() const { return _handle.get(); }
  bool IsOpen() const {
    std::scoped_lock lock(guard);
    return open.contains(Handle());
  }

 private:
  MultiHandle _handle{nullptr, &curl_multi_cleanup};
};

std::size_t AppendText(const char* bytes, std::size_t, std::size_t count, void* text) {
  auto& body = *static_cast<std::string*>(text);
  // Taking fewer bytes than were offered makes curl end the transfer with a write error.
  if (body.size() + count > kLongest) return 0;
  body.append(bytes, count);
  return count;
}

EasyHandle NewHandle(const std::string& address) {
  // A static is initialized once even when several threads arrive together, and each later call
  // sees the same result.
  static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
  EasyHandle handle(started == CURLE_OK ? curl_easy_init() : nullptr, &curl_easy_cleanup);
  if (!handle) throw std::bad_alloc();
  bool secure = address.starts_with("https:");
  curl_easy_setopt(handle.get(), CURLOPT_URL, address.c_str());
  curl_easy_setopt(handle.get(), CURLOPT_PROTOCOLS_STR, "http,https");
  // A request that began encrypted may not be redirected to plain HTTP.
  curl_easy_setopt(handle.get(), CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
  curl_easy_setopt(handle.get(), CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(handle.get(), CURLOPT_MAXREDIRS, 5L);
  // Keeps curl from using signals for its timeouts, which doesn't go with several threads.
  curl_easy_setopt(handle.get(), CURLOPT_NOSIGNAL, 1L);
  return handle;
}

// Runs the request until it ends or `AbortAll` ends it, and says why no answer came.
std::string Perform(CURL* request) {
  Line line;
  curl_multi_add_handle(line.Handle(), request);
  // Stays if the loop ends before curl reports that the request is done.
  CURLcode result = CURLE_ABORTED_BY_CALLBACK;
  int running = 1;
  while (running > 0 && line.IsOpen()) {
    if (curl_multi_perform(line.Handle(), &running) != CURLM_OK) break;
    // Sleeps until data arrives, `AbortAll` wakes the handle or a second has passed.
    if (running > 0) curl_multi_poll(line.Handle(), nullptr, 0, 1000, nullptr);
  }
  int left = 0;
  while (CURLMsg* message = curl_multi_info_read(line.Handle(), &left)) {
    if (message->msg == CURLMSG_DONE) result = message->data.result;
  }
  bool cut = !line.IsOpen();
  // A name that is still being looked up would hold up the end of the game.
  if (cut) curl_easy_setopt(request, CURLOPT_QUICK_EXIT, 1L);
  // The request must leave the multi handle before that returns to the pool and before the caller
  // frees the request.
  curl_multi_remove_handle(line.Handle(), request);
  // An answer that was complete before the abort still counts.
  if (result == CURLE_OK) return {};
  return cut ? kAborted : curl_easy_strerror(result);
}

int StatusOf(CURL* request) {
  long status = 0;
  curl_easy_getinfo(request, CURLINFO_RESPONSE_CODE, &status);
  return static_cast<int>(status);
}

// One file on its way, with a thread of its own.
class Fetch {
 public:
  Fetch(std::string address, std::filesystem::path goal, std::function<void(float)> onProgress,
        std::function<void(const std::string&)> onDone)
      : _onProgress(std::move(onProgress)), _onDone(std::move(onDone)) {
    // The thread holds `this`, so a `Fetch` must stay where it was made; the list therefore stores
    // pointers.
    _worker = std::jthread([this, address = std::move(address), goal = std::move(goal)] {
      _error = Run(address, goal);
      // Set last: whoever sees it true may read `_error`, which the worker doesn't touch any more.
      _isDone = true;
    });
  }

  // True once it has reported its end.
  bool Update() {
    // Read before the share: once this is true the share is final, and the last progress is
    // reported before the end.
    bool isDone = _isDone;
    float share = _share;
    if (share != std::exchange(_reported, share) && _onProgress) Guard(nullptr, [&] { _onProgress(share); });
    if (!isDone) return false;
    if (_onDone) Guard(nullptr, [&] { _onDone(_error); });
    return true;
  }

  void Wait() {
    if (_worker.joinable()) _worker.join();
  }

 private:
  std::string Run(const std::string& address, const std::filesystem::path& goal) {
    std::filesystem::path fresh = Files::Beside(goal);
    std::error_code error;
    std::filesystem::create_directories(goal.parent_path(), error);
    std::string fault = Load(address, fresh);
    if (fault.empty()) {
      // The goal changes only here, after a complete load; until then an older file stays in its
      // place.
      std::filesystem::rename(fresh, goal, error);
      if (error) fault = error.message();
    }
    if (!fault.empty()) std::filesystem::remove(fresh, error);
    return fault;
  }

  std::string Load(const std::string& address, const std::filesystem::path& fresh) {
    std::ofstream file(fresh, std::ios::binary);
    EasyHandle request = NewHandle(address);
    curl_easy_setopt(request.get(), CURLOPT_WRITEFUNCTION, &WriteFile);
    curl_easy_setopt(request.get(), CURLOPT_WRITEDATA, &file);
    curl_easy_setopt(request.get(), CURLOPT_XFERINFOFUNCTION, &KeepShare);
    curl_easy_setopt(request.get(), CURLOPT_XFERINFODATA, this);
    curl_easy_setopt(request.get(), CURLOPT_NOPROGRESS, 0L);
    // A large file may take its time, but not stand still.
    curl_easy_setopt(request.get(), CURLOPT_CONNECTTIMEOUT, 30L);
    curl_easy_setopt(request.get(), CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(request.get(), CURLOPT_LOW_SPEED_TIME, 30L);
    curl_easy_setopt(request.get(), CURLOPT_FAILONERROR, 1L);
    std::string fault = Perform(request.get());
    int status = StatusOf(request.get());
    // Asked before the other faults, so that a 404 is reported by its number and not in curl's
    // words. 0 means that no answer came.
    if (status != 0 && status != 200) return fmt::format("the answer was {}", status);
    // `WriteFile` stopped the transfer in this case; the position tells why, where curl would only
    // speak of a failed write.
    if (file.tellp() > static_cast<std::streamoff>(kLongest)) return "the file is too large";
    if (!fault.empty()) return fault;
    // Closing writes out what is still buffered, so the stream's state tells the truth only
    // afterwards.
    file.close();
    return file ? "" : "the file can't be written";
  }

  static std::size_t WriteFile(const char* bytes, std::size_t, std::size_t count, void* file) {
    auto& stream = *static_cast<std::ofstream*>(file);
    stream.write(bytes, static_cast<std::streamsize>(count));
    return stream && stream.tellp() <= static_cast<std::streamoff>(kLongest) ? count : 0;
  }

  static int KeepShare(void* fetch, curl_off_t whole, curl_off_t loaded, curl_off_t, curl_off_t) {
    // The whole is 0 while the size is unknown. 50 of 200 bytes give a share of 0.25.
    if (whole > 0)
      static_cast<Fetch*>(fetch)->_share = static_cast<float>(loaded) / static_cast<float>(whole);
    // Any other value would make curl end the transfer.
    return 0;
  }

  std::function<void(float)> _onProgress;
  std::function<void(const std::string&)> _onDone;
  std::string _error;
  std::atomic<float> _share = 0;
  float _reported = 0;
  std::atomic<bool> _isDone = false;
  std::jthread _worker;  // last, so that it ends before what it uses
};

std::vector<std::unique_ptr<Fetch>> fetches;  // changed under `guard`

void WaitForFetches() {
  std::vector<Fetch*> present;
  {
    // The lock is given up before the waiting, because a worker needs it to open and close its
    // `Line`. The plain pointers hold as long as no `Update` destroys a fetch meanwhile.
    std::scoped_lock lock(guard);
    for (const auto& fetch : fetches) present.push_back(fetch.get());
  }
  for (Fetch* fetch : present) fetch->Wait();
}

}  // namespace

Reply Send(const Request& request) {
  Reply reply;
  EasyHandle handle = NewHandle(request.address);
  CURL* curl = handle.get();
  // 2.5 seconds become 2500; curl takes 0 as no limit.
  curl_easy_setopt(curl, CURLOPT_TIMEOUT_MS, static_cast<long>(request.timeoutSeconds * 1000));
  curl_easy_setopt(curl, CURLOPT_HTTP_VERSION,
                   static_cast<long>(request.http2 ? CURL_HTTP_VERSION_2TLS : CURL_HTTP_VERSION_1_1));
  // Where a server has moved, it gets what was sent, not a question without a body.
  curl_easy_setopt(curl, CURLOPT_POSTREDIR, static_cast<long>(CURL_REDIR_POST_301 | CURL_REDIR_POST_302));
  curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &AppendText);
  curl_easy_setopt(curl, CURLOPT_WRITEDATA, &reply.body);
  if (request.method == "HEAD") {
    curl_easy_setopt(curl, CURLOPT_NOBODY, 1L);
  } else if (request.method == "POST" || !request.body.empty()) {
    // With the size given, a body may contain zero bytes. curl doesn't copy the body, so `request`
    // has to outlast `Perform`, as it does here.
    curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
    curl_easy_setopt(curl, CURLOPT_POSTFIELDS, request.body.c_str());
  }
  // Only the name in the request line changes: a PUT with a body is set up like a POST and renamed
  // here.
  if (request.method != "POST" && request.method != "HEAD")
    curl_easy_setopt(curl, CURLOPT_CUSTOMREQUEST, request.method.c_str());

  // A large body goes out at once, without asking first whether it may.
  HeaderList headers(curl_slist_append(nullptr, "Expect:"), &curl_slist_free_all);
  // Nor does it claim a type that nobody gave.
  if (request.body.empty()) curl_slist_append(headers.get(), "Content-Type:");
  for (const auto& [name, value] : request.headers) {
    // Appending to a list that has a first entry returns that same entry, so the result needn't be
    // kept.
    curl_slist_append(headers.get(), fmt::format("{}: {}", name, value).c_str());
  }
  curl_easy_setopt(curl, CURLOPT_HTTPHEADER, headers.get());

  reply.error = Perform(curl);
  // An error status such as 404 is an answer too and leaves `error` empty, since
  // `CURLOPT_FAILONERROR` isn't set here.
  if (reply.error.empty()) reply.status = StatusOf(curl);
  return reply;
}

void Download(std::string address, std::filesystem::path goal, std::function<void(float)> onProgress,
              std::function<void(const std::string&)> onDone) {
  // The worker starts here, before the lock is taken, as it needs the same mutex.
  auto fetch =
      std::make_unique<Fetch>(std::move(address), std::move(goal), std::move(onProgress), std::move(onDone));
  std::scoped_lock lock(guard);
  fetches.push_back(std::move(fetch));
}

void AbortAll() {
  {
    std::scoped_lock lock(guard);
    aborted = true;
    idle.clear();
    // Emptying the set makes `IsOpen` false, and the wake-up cuts the poll short. Under the lock
    // no `Line` can take its handle away meanwhile.
    for (CURLM* handle : std::exchange(open, {})) curl_multi_wakeup(handle);
  }
  // At the program's end the libraries clean up before our threads would be waited for.
  WaitForFetches();
}

void Allow() {
  WaitForFetches();  // those that were asked for meanwhile
  std::scoped_lock lock(guard);
  // Comes after the wait: a worker that had no `Line` yet would otherwise load its file after all.
  aborted = false;
}

void Update() {
  std::unique_lock lock(guard);
  if (fetches.empty()) return;
  // Taken out of the list so that the callbacks run without the lock and may call `Download`.
  auto present = std::exchange(fetches, {});
  lock.unlock();
  std::erase_if(present, [](const auto& fetch) { return fetch->Update(); });
  lock.lock();
  // Put back in front of what the callbacks added, which keeps the order of asking.
  fetches.insert(fetches.begin(), std::make_move_iterator(present.begin()),
                 std::make_move_iterator(present.end()));
}

}  // namespace Http
