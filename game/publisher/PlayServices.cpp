/*
 * Keeps two running measures, the play time and the days of play, and reports them as log
 * messages. Play time is counted in stretches: `lastPause` marks where the present one began, and
 * a game stop reports it and begins the next. The day count compares today with the login date
 * kept in `ZDataPool`. Each `Init` hooks into the events of `ZGameObj` or the pool and has to run
 * before its numbers mean anything.
 */
#include "game/publisher/PlayServices.h"

#include "engine/base/Limits.h"
#include "game/publisher/LogWrapper.h"
#include "game/publisher/ZDataPool.h"
#include "game/publisher/ZLogs.h"
#include "game/publisher/ZWorkers.h"

namespace PlayTimeCheckService {
namespace {

const std::string kTotalTime = "USER_TOTAL_TIME";

struct PlayTime {
  const std::string uid = NewUuid();
  std::atomic<std::int64_t> startTime = ZTime::CurrentTimeSec();
  std::atomic<std::int64_t> lastPause = ZTime::CurrentTimeSec();  // when this stretch began
};

PlayTime& ThePlayTime() { return ZSingleton<PlayTime>::Instance(); }

void SaveTotalTime() {
  // Built before `lastPause` moves, because the length is measured from it: begun at 100 and
  // stopped at 160, the stretch is 60 seconds.
  ZSessionLog message(kTotalTime, std::chrono::seconds(CurrentSessionTime()));
  // This stretch is in the total now. A window without the focus plays on, and reports.
  ThePlayTime().lastPause = ZTime::CurrentTimeSec();
  ZSingleton<ZWorkers>::Instance().Run([message] {
    Quietly([&] {
      DataWrapper(message).Send();
      if (AnalyticConfigs::Instance()->zCoreAnalyticTesting) TestWrapper(message).Send();
    });
  });
}

}  // namespace

void Init() {
  PlayTime& time = ThePlayTime();
  // Assigning to an atomic returns the value, so both fields get the same second from one reading
  // of the clock.
  time.lastPause = time.startTime = ZTime::CurrentTimeSec();
  ZGameObj::OnGameStop().Add(SaveTotalTime);
  ZGameObj::OnGameContinue().Add([&time] { time.lastPause = ZTime::CurrentTimeSec(); });
}

const std::string& SessionUid() { return ThePlayTime().uid; }
std::int64_t SessionStartTime() { return ThePlayTime().startTime; }

std::int64_t CurrentSessionTime() {
  // A clock that was set back must not take away what was played.
  return std::max<std::int64_t>(0, ZTime::CurrentTimeSec() - ThePlayTime().lastPause);
}

std::int64_t SessionsSum() {
  // The kept total lacks the present stretch: 300 kept and 40 running give 340.
  return AddCapped(ZDataPool::Instance().GetOrDefault<std::int64_t>(ZSessionLog::TotalTimeKey(kTotalTime), 0),
                   CurrentSessionTime());
}

}  // namespace PlayTimeCheckService

namespace RetentionCheckService {
namespace {

const std::string kLatestLoginDate = "LATEST_DATE";

void CountDay() {
  ZPlayerInfoRepo::SetActiveDays(AddCapped(ActiveDays(), 1));
  // The flag is shared by the copies of this function in `WaitInit` and in `OnGameStop`.
  // `exchange` lets just the first caller send, even if a worker and the stop event come together.
  auto report = [isSent = std::make_shared<std::atomic<bool>>(false)] {
    if (!isSent->exchange(true)) ZRetentionLog(FirstLoginDate()).Send();
  };
  std::make_shared<WaitInit>(report)->Schedule();
  // A player who leaves before the configuration has answered was here all the same.
  ZGameObj::OnGameStop().Add([report] { Quietly(report); });
}

}  // namespace

void Init() {
  // Must come before the save: with today's date already kept, `RetentionChanged` would see no new
  // day.
  Refresh();
  ZDataPool::Instance().Save(kLatestLoginDate, ZTime::Now());
}

void Refresh() {
  ZDataPool::Instance().Compute<ZDateTime>(kLatestLoginDate, [](bool present, ZDateTime latest) {
    // Without a kept date this is the first count, so the day counts without a comparison.
    if (!present || RetentionChanged()) CountDay();
    return present ? latest : FirstLoginDate();
  });
}

int Retention() {
  // Calendar days, not spans of 24 hours: from 23:50 on day 100 to 00:10 on day 101 is 1. A clock
  // before the first login gives 0.
  return static_cast<int>(std::max<std::int64_t>(0, ZTime::Now().DayNumber() - FirstLoginDate().DayNumber()));
}

bool RetentionChanged() {
  ZDateTime latest = ZDataPool::Instance().GetOrDefault(kLatestLoginDate, FirstLoginDate());
  // With day 12 kept, 13 is a change, but 12 is not, nor is 11 after the clock was set back.
  return ZTime::Now().DayNumber() > latest.DayNumber();
}

int ActiveDays() { return ZPlayerInfoRepo::ActiveDays(); }
ZDateTime FirstLoginDate() { return ZPlayerInfoRepo::FirstLoginDate(); }

}  // namespace RetentionCheckService
