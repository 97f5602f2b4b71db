#include "game/services/NotificationManager.h"

#include <random>

#include "engine/base/Device.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"
#include "engine/scene/Clock.h"
#include "game/services/OnlyOne.h"

CONTENT_TYPE(NotificationManager);

namespace {

using std::chrono::days;
using std::chrono::floor;
using std::chrono::hours;
using std::chrono::local_days;
using std::chrono::weekday;
using std::chrono::year_month_day;

constexpr char kAsked[] = "noti";
constexpr char kMonth[] = "monthNoti";
constexpr char kYear[] = "YeahNoti";  // stored so on every device

const std::vector<NotiDataConfig> kWeekend = {{11, NotiType::WEEKEND_11AM},
                                              {15, NotiType::WEEKEND_15PM},
                                              {19, NotiType::WEEKEND_19PM},
                                              {22, NotiType::WEEKEND_22PM}};

Framework::DateTime Now() { return FrameWorkUtility::UnixTimeToDateTime(Clock::UtcMillis() / 1000); }

// Not the levels' chance: how often it is asked depends on the day, and a seed must give the same game.
std::size_t AnyOf(std::size_t count) {
  static std::minstd_rand chance(std::random_device{}());
  return count ? chance() % count : 0;
}

int MonthOf(year_month_day date) { return static_cast<int>(static_cast<unsigned>(date.month())); }
int YearOf(year_month_day date) { return static_cast<int>(date.year()); }

}  // namespace

const NotificationConfig::NotiData* NotificationConfig::FindByType(NotiType type) const {
  auto found = std::ranges::find(dataList, type, &NotiData::notiType);
  return found == dataList.end() ? nullptr : &*found;
}

void NotificationManager::OnFirstFrame() {
  if (!BecomeOnly(instance, *this)) return;
  World::KeepAlive(Object());
  RegisterChannels();
  if (!Settings::Has(kAsked)) {
    INotifications::Instance().RequestPermission();
    Settings::SetInt(kAsked, 0);
  }
  monthNoti = Settings::GetInt(kMonth);
  yearNoti = Settings::GetInt(kYear);
  year_month_day today(floor<days>(Now()));
  bool isLaterMonth = YearOf(today) == yearNoti && MonthOf(today) > monthNoti;
  if ((monthNoti == 0 && yearNoti == 0) || YearOf(today) > yearNoti || isLaterMonth) ScheduleNotification();
  if (INotifications::Instance().HasOpenedApp()) INotifications::Instance().RemoveShown();
}

void NotificationManager::RegisterChannels() {
  if (std::exchange(isInited, true)) return;
  std::vector<INotifications::Channel> channels;
  for (const auto& entry : data.dataList)
    channels.push_back({entry.channelID, entry.channelName, entry.channelDes});
  INotifications::Instance().Initialize(channels);
}

void NotificationManager::ScheduleNotification() {
  RegisterChannels();
  NotificationSchedule();
}

void NotificationManager::NotificationSchedule() {
  INotifications::Instance().CancelAll();
  Framework::DateTime now = Now();
  local_days today = floor<days>(now);
  auto hour = floor<hours>(now - today).count();
  year_month_day date(today);
  monthNoti = MonthOf(date);
  yearNoti = YearOf(date);
  Settings::SetInt(kMonth, monthNoti);
  Settings::SetInt(kYear, yearNoti);

  local_days last(date.year() / date.month() / std::chrono::last);
  for (dateValue = today; dateValue <= last; dateValue += days(1)) {
    // Of today, only the hours that are still to come.
    auto isToCome = [&](int slot) { return dateValue > today || slot > hour; };
    if (CheckWeekend(dateValue)) {
      Trace::Write(
          fmt::format("===date: {0}", weekday(dateValue) == std::chrono::Saturday ? "Saturday" : "Sunday"));
      std::vector<NotiDataConfig> slots = kWeekend;
      std::erase_if(slots, [&](const NotiDataConfig& slot) { return !isToCome(slot.time); });
      SetUpNotiWeekend(slots, false);
    } else if (isToCome(target12am)) {
      SetUpNoti12amAnd9pm(NotiType::DAILY_12_AM, NotiType::DAILY_9_PM, false);
    } else if (isToCome(target9pm)) {
      SendNotification(NotiType::DAILY_9_PM, FireTime(target9pm, false));
    }
  }
}

bool NotificationManager::CheckWeekend(local_days date) {
  return weekday(date) == std::chrono::Saturday || weekday(date) == std::chrono::Sunday;
}

Framework::DateTime NotificationManager::FireTime(int hour, bool isNextMonth) const {
  if (!isNextMonth) return dateValue + hours(hour);
  year_month_day date = year_month_day(dateValue) + std::chrono::months(1);
  // A shorter month has no such day: its last one, then.
  if (!date.ok()) date = date.year() / date.month() / std::chrono::last;
  return local_days(date) + hours(hour);
}

void NotificationManager::SetUpNoti12amAnd9pm(NotiType first, NotiType second, bool isNextMonth) {
  if (first != NotiType::NONE) SendNotification(first, FireTime(target12am, isNextMonth));
  SendNotification(second, FireTime(target9pm, isNextMonth));
}

void NotificationManager::SetUpNotiWeekend(const std::vector<NotiDataConfig>& slots, bool isNextMonth) {
  for (const NotiDataConfig& slot : slots) SendNotification(slot.type, FireTime(slot.time, isNextMonth));
}

void NotificationManager::SendNotification(NotiType type, Framework::DateTime time) {
  Guard(this, [&] {
    const NotificationConfig::NotiData* entry = data.FindByType(type);
    if (!entry) return;
    const std::string& body = contents.at(AnyOf(contents.size()));
    SendNotification(Device::AppName(), body, time, {}, false, entry->channelID, entry->smallIconName,
                     entry->largeIconName);
  });
}

void NotificationManager::SendNotification(const std::string& title, const std::string& body,
                                           Framework::DateTime deliveryTime, std::optional<int> badgeNumber,
                                           bool /*reschedule*/, const std::string& channelID,
                                           const std::string& smallIcon, const std::string& largeIcon) {
  INotifications::Instance().Schedule({.title = title,
                                       .body = body,
                                       .channel = channelID.empty() ? channelId : channelID,
                                       .time = deliveryTime,
                                       .smallIcon = smallIcon,
                                       .largeIcon = largeIcon,
                                       .badge = badgeNumber});
}

void NotificationManager::CancelPendingNotificationItem(const INotifications::Notification& notification) {
  INotifications::Instance().Cancel(notification.id);
}
