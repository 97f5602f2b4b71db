/*
 * Keeps scheduled notifications in a JSON file and shows them as toasts, and plays the service
 * that asks for a rating. The pending list is read when the component wakes, and changes to it go
 * through Keep, which puts off the writing so that many changes share one write. Once a second,
 * Watch takes out what has fallen due. The list must stay a JSON array, since the erasing code
 * takes a reference to it as one.
 */
#include <nlohmann/json.hpp>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Limits.h"
#include "engine/base/SafeJson.h"
#include "engine/scene/Clock.h"
#include "game/services/local/LocalService.h"
#include "game/services/outside/Phone.h"

using LocalSettings::MoodOf;

namespace {

constexpr char kNotifications[] = "notifications";
constexpr char kReview[] = "review";

// Checks for an object first, because value() throws on anything else. A missing key gives null,
// which fails the type test, so entries that pass can be read without a type error in "id", "at"
// and "body".
bool IsNotification(const Json& stored) {
  return stored.is_object() && stored.value("id", Json()).is_number_integer() &&
         stored.value("at", Json()).is_number_integer() && stored.value("body", Json()).is_string();
}

std::int64_t Now() {
  // Goes through DateTime and back so that the result is on the same scale as the "at" that
  // Schedule stores, and the two can be compared.
  return FrameWorkUtility::DateTimeToUnix(FrameWorkUtility::UnixTimeToDateTime(Clock::UtcMillis() / 1000));
}

}  // namespace

// Keeps the pending notifications in the data folder, and shows those that fall due while the game runs.
class LocalNotifications : public LocalService, public INotifications {
 public:
  void OnWake() override {
    Provide();
    Json stored = ParseSafely(Files::Read(File()).value_or(""));
    for (const Json& one : stored) {
      if (IsNotification(one)) _pending.push_back(one);
    }
    // Writes the file back only if entries were left out; text that couldn't be parsed is not
    // overwritten at this point.
    if (!stored.is_discarded() && stored != _pending) Keep();
    // The result is ignored: what fell due while the game was closed is dropped without a toast.
    DropPassed();
    Run(Watch());
  }

  void Initialize(const std::vector<Channel>& /*channels*/) override {}
  void RequestPermission() override {}
  int Schedule(const Notification& notification) override {
    if (MoodOf(kNotifications) == EMood::Failing) throw std::runtime_error("notifications fail");
    // New entries go to the end, so the last one's id is the one to count on from: after 7 comes
    // 8. An empty list starts at 1 again.
    int id = _pending.empty() ? 1 : AddCapped(_pending.back().value("id", 0), 1);
    _pending.push_back({{"id", id},
                        {"at", FrameWorkUtility::DateTimeToUnix(notification.time)},
                        {"title", notification.title},
                        {"body", notification.body},
                        {"channel", notification.channel}});
    Keep();
    return id;
  }
  void Cancel(int id) override {
    std::erase_if(_pending.get_ref<Json::array_t&>(),
                  [&](const Json& one) { return one.value("id", 0) == id; });
    Keep();
  }
  void CancelAll() override {
    // An empty array and not null, which get_ref would throw on.
    _pending = Json::array();
    Keep();
  }
  bool HasOpenedApp() const override { return false; }
  void RemoveShown() override {}

  void OnAppQuit() override {
    // The delayed write would not get its turn any more, so the last changes are saved here.
    if (_writing) Write();
  }

 private:
  static Files::Path File() { return Files::DataFolder() / "notifications.json"; }

  // A month's reminders come in one frame, and go to the disk in one go.
  void Keep() {
    // While a write is waiting, further changes need no other: Write takes the list as it is by
    // then.
    if (!_writing) _writing = AfterReal(0, [this] { Write(); });
  }
  void Write() const { Files::Write(File(), _pending.dump(1)); }

  Task Watch() {
    for (;;) {
      co_await RealSeconds(1);
      // A machine that slept may wake to many: the newest says enough.
      Json newest = DropPassed();
      // A refusing service still loses its due notifications, but shows none.
      if (!newest.is_null() && MoodOf(kNotifications) != EMood::Refusing)
        Device::ShowToast(newest.value("body", ""));
    }
  }

  // Returns the newest of them.
  Json DropPassed() {
    auto timeOf = [](const Json& one) { return one.value("at", std::int64_t{0}); };
    std::int64_t now = Now();
    Json newest;
    // With now at 100 and entries at 40, 90 and 120, the first two are removed, the one at 90 is
    // returned and the one at 120 stays. Of two with the same time, the later in the list wins.
    // Null is returned when nothing was due.
    std::erase_if(_pending.get_ref<Json::array_t&>(), [&](const Json& one) {
      if (timeOf(one) > now) return false;
      if (newest.is_null() || timeOf(one) >= timeOf(newest)) newest = one;
      return true;
    });
    if (!newest.is_null()) Keep();
    return newest;
  }

  Json _pending = Json::array();
  Running _writing;

  BOOST_DESCRIBE_CLASS(LocalNotifications, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalNotifications);

class LocalReview : public LocalService, public IReviewService {
 public:
  void OnWake() override { Provide(); }
  void Request(Callback<std::optional<std::string>> onDone) override {
    Answer(kReview, [onDone] {
      bool fails = MoodOf(kReview) == EMood::Failing;
      // Nothing is brought only when the service fails. A refusing one gets through here and is
      // turned down in Launch.
      onDone(fails ? std::nullopt : std::optional<std::string>("review"));
    });
  }
  void Launch(const std::string& /*review*/, Callback<bool> onDone) override {
    Answer(kReview, [onDone] {
      bool isGood = MoodOf(kReview) != EMood::Refusing;
      if (isGood) Device::ShowToast("Thank you for your stars!");
      onDone(isGood);
    });
  }

 private:
  BOOST_DESCRIBE_CLASS(LocalReview, (LocalService), (), (), ())
};
CONTENT_TYPE(LocalReview);
