#pragma once
#include <chrono>

#include "engine/scene/Describe.h"
#include "game/services/outside/Phone.h"

enum class NotiType {
  NONE,
  DAILY_12_AM,
  DAILY_9_PM,
  DAILY_RW_AVAILABLE_12,
  DAILY_RW_AVAILABLE_9,
  OFFLINE_3_DAY,
  STAGE_REQUIRE_12,
  STAGE_REQUIRE_9,
  WEEKEND_11AM,
  WEEKEND_15PM,
  WEEKEND_19PM,
  WEEKEND_22PM
};
BOOST_DESCRIBE_ENUM(NotiType, NONE, DAILY_12_AM, DAILY_9_PM, DAILY_RW_AVAILABLE_12, DAILY_RW_AVAILABLE_9,
                    OFFLINE_3_DAY, STAGE_REQUIRE_12, STAGE_REQUIRE_9, WEEKEND_11AM, WEEKEND_15PM,
                    WEEKEND_19PM, WEEKEND_22PM)

// How each kind of reminder is shown.
struct NotificationConfig {
  struct NotiData {
    std::string channelID;
    std::string channelName;
    std::string channelDes;
    bool canShowBadge = false;
    bool canBypassDnd = false;
    bool enableLights = false;
    bool enableVibration = false;
    std::vector<int> virationPattern;  // in milliseconds
    int explicitID = 0;
    std::string title;
    std::string content;
    std::string group;
    std::string smallIconName;
    std::string largeIconName;
    NotiType notiType = NotiType::NONE;

    BOOST_DESCRIBE_CLASS(NotiData, (),
                         (channelID, channelName, channelDes, canShowBadge, canBypassDnd, enableLights,
                          enableVibration, virationPattern, explicitID, title, content, group, smallIconName,
                          largeIconName, notiType),
                         (), ())
  };

  std::vector<NotiData> dataList;

  // Null if there is none.
  const NotiData* FindByType(NotiType type) const;

  BOOST_DESCRIBE_CLASS(NotificationConfig, (), (dataList), (), ())
};

// A reminder at this hour of the day.
struct NotiDataConfig {
  int time = 0;
  NotiType type = NotiType::NONE;
};

// Reminds the player of the game: each month's first start schedules the reminders of the month's other days.
class NotificationManager : public Component {
 public:
  static inline Ref<NotificationManager> instance;

  void ScheduleNotification();
  void SendNotification(NotiType type, Framework::DateTime time);
  void SendNotification(const std::string& title, const std::string& body, Framework::DateTime deliveryTime,
                        std::optional<int> badgeNumber = {}, bool reschedule = false,
                        const std::string& channelID = "", const std::string& smallIcon = "",
                        const std::string& largeIcon = "");
  void CancelPendingNotificationItem(const INotifications::Notification& notification);
  static bool CheckWeekend(std::chrono::local_days date);

  void OnFirstFrame() override;

 private:
  void RegisterChannels();
  void NotificationSchedule();
  // The scheduled day at this hour, or the same day a month later.
  Framework::DateTime FireTime(int hour, bool isNextMonth) const;
  void SetUpNoti12amAnd9pm(NotiType first, NotiType second, bool isNextMonth);
  void SetUpNotiWeekend(const std::vector<NotiDataConfig>& slots, bool isNextMonth);

  NotificationConfig data;
  std::vector<std::string> contents;  // what reminders say; each takes one by chance
  std::string channelId = "default_channel";
  int target12am = 12;  // noon
  int target9pm = 21;

  bool isInited = false;
  int monthNoti = 0;  // of the latest schedule
  int yearNoti = 0;
  std::chrono::local_days dateValue{};

  BOOST_DESCRIBE_CLASS(NotificationManager, (Component), (ScheduleNotification), (),
                       (data, contents, channelId, target12am, target9pm))
};
