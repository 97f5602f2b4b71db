/*
 * Drives the phone services through a pretended clock and reads back what they leave behind:
 * notifications.json, toasts and log lines. A test sets the time first and then starts or
 * restarts, since the schedule is made at the start. Clock, consent and data folder are shared
 * with the fixture below it, which wipes the folder around the test.
 */
#include <nlohmann/json.hpp>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "game/services/ReviewClient.h"
#include "game/services/local/LocalConsent.h"
#include "game/services/outside/Phone.h"
#include "tests/services/ServicesTest.h"

class PhoneTest : public ServicesTest {
 protected:
  PhoneTest() { LocalConsent::Settle(); }
  ~PhoneTest() override { Clock::SetUtcMillis(-1); }

  // On the player's clock.
  static void SetTime(const std::string& time) {
    // The wanted time is first read as if it were UTC, and the round trip shows how far the local
    // zone shifts it. Subtracting that shift gives the real instant: two hours east of UTC, 12:30
    // comes back as 14:30, so the clock is set to 10:30 UTC.
    auto wanted = Framework::TimeUtilities::ConvertTimeString(time);
    std::int64_t seconds = FrameWorkUtility::DateTimeToUnix(wanted);
    auto shifted = FrameWorkUtility::DateTimeToUnix(FrameWorkUtility::UnixTimeToDateTime(seconds));
    Clock::SetUtcMillis((2 * seconds - shifted) * 1000);
  }
  // "15 12:00, 15 21:00, …"
  static std::string Reminders() {
    std::string list;
    Json stored = Json::parse(Files::Read(Files::DataFolder() / "notifications.json").value_or("[]"));
    for (const Json& one : stored) {
      // The stored number is split without any zone shift, so it has to count local time already.
      // Day 20630 at 21:00 becomes "26 21".
      std::int64_t at = one["at"];
      list += fmt::format("{}{} {}", list.empty() ? "" : ", ", at / 86400 - kFirstDay, at / 3600 % 24);
    }
    return list;
  }
  static constexpr std::int64_t kFirstDay = 20604;  // the last of May 2026
};

TEST_F(PhoneTest, EachMonthsFirstStartSchedulesItsReminders) {
  SetTime("06/26/2026 12:30:00");  // a Friday
  Start();
  Wait(0.1f);
  const std::string rest =
      "27 11, 27 15, 27 19, 27 22, 28 11, 28 15, 28 19, 28 22, 29 12, 29 21, 30 12, 30 21";
  EXPECT_EQ(Reminders(), "26 21, " + rest);
  SetTime("06/27/2026 16:00:00");
  Restart();
  Wait(0.1f);
  EXPECT_EQ(Reminders(), rest.substr(rest.find("27 19"))) << "what has passed is gone, the rest stays";
  // The last reminder of that Friday would be at 21:00, and one due at this very moment is no
  // longer scheduled.
  SetTime("07/31/2026 21:00:00");
  Restart();
  Wait(0.1f);
  EXPECT_EQ(Reminders(), "");
  SetTime("06/30/2026 08:00:00");
  Restart();
  Wait(0.1f);
  EXPECT_EQ(Reminders(), "") << "a clock set back schedules nothing";
  EXPECT_EQ(Errors(), std::vector<std::string>());
}

// The player shuts the lid on a Friday and opens it on Sunday.
TEST_F(PhoneTest, OfOverdueRemindersOnlyTheNewestIsShown) {
  SetTime("06/26/2026 12:30:00");
  Start();
  Wait(1.1f);
  EXPECT_EQ(Toasts(), std::vector<std::string>());
  SetTime("06/28/2026 15:30:00");
  // Its text must be read before the next frames run, because showing it also removes it from the
  // file.
  std::string newest;
  for (const Json& one :
       Json::parse(Files::Read(Files::DataFolder() / "notifications.json").value_or("[]"))) {
    if (one["at"].get<std::int64_t>() / 3600 == (kFirstDay + 28) * 24 + 15) newest = one["body"];
  }
  Wait(1.1f);
  EXPECT_EQ(Toasts(), std::vector<std::string>{newest});
  EXPECT_EQ(Reminders(), "28 19, 28 22, 29 12, 29 21, 30 12, 30 21");
}

TEST_F(PhoneTest, ReviewsFallBackToTheStoreOnce) {
  std::vector<std::string> opened;
  Start();
  for (const char* mood : {"ready", "refusing", "failing"}) {
    Set("review", mood);
    opened.clear();
    Log::Listen([&](Log::Level, std::string_view text) {
      if (text.starts_with("opens ")) opened.emplace_back(text);
    });
    World::Find<ReviewClient>()->StartRequestReview();
    Wait(1);
    EXPECT_EQ(opened.size(), mood == std::string("ready") ? 0 : 1) << mood;
  }
  EXPECT_EQ(Toasts(), std::vector<std::string>{"Thank you for your stars!"});
}
