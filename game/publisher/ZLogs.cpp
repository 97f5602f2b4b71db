/*
 * Builds the messages of each kind, lists the fields they carry, and converts them to JSON and
 * back. Making or sending a message often has lasting effects: ad counts, play time, funnel steps
 * and first passes are updated in the store or the player's data, so a message shouldn't be made
 * just to look at it. Updates of one key in ZDataPool go through Compute, which keeps reading and
 * writing together. LoadLog starts from a default-made message and writes the saved fields into
 * it, so the constructors that count aren't run again.
 */
#include "game/publisher/ZLogs.h"

#include "engine/base/Limits.h"
#include "engine/base/Log.h"
#include "game/publisher/LogFields.h"
#include "game/publisher/ZDataPool.h"

namespace {

// Cuts off the fraction: 59.9 seconds give 59.
int WholeSeconds(TimeSpan time) {
  return static_cast<int>(std::chrono::duration_cast<std::chrono::seconds>(time).count());
}

// Funnel "shop" and priority 2 give "shop2". The steps already stored are found by this form, so
// changing it would make devices join their funnels again.
std::string StepKey(const std::string& funnel, int priority) { return funnel + std::to_string(priority); }

// A step counts as out of order when the one before it was never reached.
bool IsInOrder(const std::string& funnel, int priority) {
  // Only the direct predecessor is looked for: step 3 needs step 2, and step 0 needs nothing.
  return priority == 0 || ZDataPool::Instance().HasKey(StepKey(funnel, priority - 1));
}

// Records the step's first time; false when there was one.
bool JoinFunnel(const std::string& funnel, int priority) {
  bool isFirst = false;
  // Test and record are one step on the key, so of two threads reaching the same step only one
  // gets true. A repeated step has its first time written back unchanged.
  ZDataPool::Instance().Compute<ZDateTime>(StepKey(funnel, priority),
                                           [&](bool present, ZDateTime first) -> ZDateTime {
                                             isFirst = !present;
                                             return present ? first : ZTime::Now().ToUtc();
                                           });
  if (!isFirst) {
    Log::Error(
        fmt::format("Dwh Log invalid logic : This device already joined the funnel {0} of the priority {1}",
                    funnel, priority));
  }
  return isFirst;
}

template <class T>
std::pair<std::string, std::shared_ptr<PlainLog> (*)()> MakerOf() {
  // The lambda captures nothing, which lets it convert to the plain function pointer that the map
  // in LoadLog holds.
  return {T::kType, []() -> std::shared_ptr<PlainLog> { return std::make_shared<T>(); }};
}

}  // namespace

std::span<const LogField> ZAdLog::OwnFields() {
  // Must be static, since the returned span points into the table and outlives the call. The same
  // holds for the other tables below.
  static constexpr LogField kFields[] = {
      Field<&ZAdLog::type>("type", {.Name = "type$"}),
      Field<&ZAdLog::adWhere>("adWhere", {.Name = "adWhere$"}),
      Field<&ZAdLog::typeCount>("typeCount"),
      Field<&ZAdLog::adPrecision>("adPrecision", {.RemoveIfNull = true}),
      Field<&ZAdLog::adCountry>("adCountry", {.RemoveIfNull = true}),
      Field<&ZAdLog::adNetwork>("adNetwork", {.RemoveIfNull = true}),
      Field<&ZAdLog::adMediation>("adMediation", {.RemoveIfNull = true}),
      Field<&ZAdLog::adRev>("adRev", {.RemoveIfNull = true}),
      Field<&ZAdLog::currentLevel>("currentLevel", {.RemoveIfNull = true})};
  return kFields;
}

ZAdLog::ZAdLog(AdType itsType, std::optional<std::string> where, std::optional<int> itsLevel,
               std::optional<double> ltv)
    : type(itsType), adWhere(std::move(where)), currentLevel(itsLevel) {
  // Without a value the player's stored one isn't touched.
  if (ltv) {
    adLtv = ltv;
    ZPlayerInfoRepo::Ad::SetAdLtv(ltv);
  }
  // Counted when the message is made, whether or not it is sent afterwards.
  typeCount = ZPlayerInfoRepo::Ad::IncrementAdCount(type);
  if (type == AdType::Interstitial || type == AdType::Reward) adCount = AddCapped(adCount, 1);
}

// The other constructor does the counting, so an ad with revenue details is still counted once.
ZAdLog::ZAdLog(AdType itsType, std::optional<std::string> where, std::optional<std::string> precision,
               std::optional<std::string> country, double revenue, std::optional<std::string> network,
               std::optional<std::string> mediation, std::optional<int> itsLevel, std::optional<double> ltv)
    : ZAdLog(itsType, std::move(where), itsLevel, ltv) {
  adPrecision = std::move(precision);
  adCountry = std::move(country);
  adNetwork = std::move(network);
  adMediation = std::move(mediation);
  adRev = CheckNumberNonNegative(revenue);
}

std::span<const LogField> ZLevelLog::OwnFields() {
  static constexpr LogField kFields[] = {
      Field<&ZLevelLog::currentLevel>("currentLevel", {.Name = "currentLevel$"}),
      Field<&ZLevelLog::difficulty>("difficulty", {.Name = "difficulty$"}),
      Field<&ZLevelLog::status>("status", {.Name = "status$"}),
      Field<&ZLevelLog::duration>("duration"),
      Field<&ZLevelLog::failCount>("failCount"),
      Field<&ZLevelLog::playCount>("playCount"),
      Field<&ZLevelLog::wave>("wave", {.RemoveIfNull = true})};
  return kFields;
}

// The status is only provisional here: Send may turn it into a replay, and it fills in both
// counts.
ZLevelLog::ZLevelLog(int itsLevel, const std::string& itsDifficulty, LevelStatus itsStatus, TimeSpan time,
                     std::optional<int> itsWave)
    : currentLevel(CheckNumberNonNegative(itsLevel)),
      difficulty(itsDifficulty),
      status(itsStatus),
      duration(WholeSeconds(time)),
      wave(itsWave) {}

// Level 12 with difficulty "Hard" gives "12_Difficulty_Hard". This ends three kinds of store keys,
// so passes and counts are kept apart for each difficulty.
std::string ZLevelLog::LevelId() const {
  return std::to_string(currentLevel) + "_Difficulty_" + difficulty.value_or("");
}

// Settles the status, the highest level and the counts against the store just before sending. Each
// call counts: sending one Pass message twice makes the second a ReplayPass, and a Start message
// would add two plays.
void ZLevelLog::Send() {
  ZDataPool& pool = ZDataPool::Instance();
  pool.Compute<std::int64_t>("HasPassedLevel_" + LevelId(),
                             [&](bool present, std::int64_t firstPass) -> std::optional<std::int64_t> {
                               // The key exists once the level has been passed on this difficulty,
                               // and holds the time of that first pass. From then on Fail and Pass
                               // become their replay forms, while Start stays as it is.
                               if (present) {
                                 if (status == LevelStatus::Fail) status = LevelStatus::ReplayFail;
                                 if (status == LevelStatus::Pass) status = LevelStatus::ReplayPass;
                                 return firstPass;
                               }
                               // The empty answer leaves the key missing, so failures before the
                               // first pass remain plain ones.
                               if (status != LevelStatus::Pass) return {};
                               ZPlayerInfoRepo::SetMaxPassedLevel(currentLevel);
                               return ZTime::CurrentTimeSec();
                             });
  // Read after the computation above, so that a first pass made by this very message is already
  // included.
  level = ZPlayerInfoRepo::MaxPassedLevel();
  auto count = [&](const char* key, bool one) {
    // The flag adds 0 or 1, so each message carries both counts even when it raises neither. With
    // 2 failures stored, Start reports 2 and Fail reports 3; a missing key starts from 0.
    return pool.Compute<int>(key + LevelId(), [&](bool, int before) { return AddCapped(before, one); });
  };
  failCount = count("Fail_Count_Level_", status == LevelStatus::Fail || status == LevelStatus::ReplayFail);
  playCount = count("Play_Count_Level_", status == LevelStatus::Start);
  PlainLog::Send();
}

std::span<const LogField> ZSessionLog::OwnFields() {
  static constexpr LogField kFields[] = {
      Field<&ZSessionLog::gameMode>("gameMode", {.Name = "gameMode$"}),
      Field<&ZSessionLog::sessionTime>("sessionTime"), Field<&ZSessionLog::modeTotalTime>("modeTotalTime"),
      Field<&ZSessionLog::currentLevel>("currentLevel", {.RemoveIfNull = true})};
  return kFields;
}

ZSessionLog::ZSessionLog(const std::string& mode, TimeSpan time, std::optional<int> itsLevel)
    : gameMode(mode), sessionTime(WholeSeconds(time)), currentLevel(itsLevel) {
  // Adds whole seconds: with 300 stored, a session of 90.7 seconds counts as 90 and gives 390. The
  // sum is stored when the message is made, not when it is sent.
  modeTotalTime = ZDataPool::Instance().Compute<std::int64_t>(
      TotalTimeKey(mode), [&](bool, std::int64_t before) { return AddCapped(before, sessionTime); });
}

template <class T>
std::span<const LogField> FunnelLogOf<T>::OwnFields() {
  static constexpr LogField kFields[] = {
      Field<&FunnelLogOf::funnelName>("funnelName", {.Name = "funnelName$"}),
      Field<&FunnelLogOf::funnelDay>("funnelDay", {.Name = "funnelDay$"}),
      Field<&FunnelLogOf::priority>("priority", {.Name = "priority$"}), Field<&FunnelLogOf::action>("action"),
      Field<&FunnelLogOf::currentLevel>("currentLevel", {.RemoveIfNull = true})};
  return kFields;
}

template <class T>
void FunnelLogOf<T>::Fill(const std::string& name, const std::string& itsAction, int itsPriority,
                          std::optional<int> level) {
  funnelName = name;
  // The funnel's day is that of step 0. Where step 0 isn't stored, the start of today is put under
  // its key, so that later messages of the funnel name the same day.
  ZDateTime firstDay = ZDataPool::Instance().GetOrSet(StepKey(name, 0), ZTime::Now().Date().ToUtc());
  // Local time is restored before the day is taken, as the UTC day can differ: 1:00 at UTC+2 is
  // 23:00 of the day before.
  funnelDay = ZTime::DateToString(firstDay.ToLocal());
  action = itsAction;
  priority = this->CheckNumberNonNegative(itsPriority);
  currentLevel = level;
}

// The member templates are defined in this source file, so each kind of funnel message needs its
// instantiation here, or its users won't link.
template class FunnelLogOf<ZFunnelLog>;
template class FunnelLogOf<ZFilteredFunnelLog>;

ZFunnelLog::ZFunnelLog(const std::string& name, const std::string& itsAction, int itsPriority,
                       std::optional<int> itsLevel) {
  if (!IsInOrder(name, itsPriority)) {
    Log::Error("Dwh Log invalid logic : Funnel " + name + " not created in order in this device instance");
  }
  // Must come before Fill, which stores a date under step 0 where none is. In the other order a
  // first step 0 would look like a repeated one. The result isn't needed, as this kind is sent
  // even when repeated.
  JoinFunnel(name, itsPriority);
  Fill(name, itsAction, itsPriority, itsLevel);
}

ZFilteredFunnelLog::ZFilteredFunnelLog(const std::string& name, const std::string& itsAction, int itsPriority,
                                       std::optional<int> itsLevel) {
  if (!IsInOrder(name, itsPriority)) {
    Log::Error("Dwh Log invalid logic : Funnel " + name +
               " not created in order in this device instance, this log won't be sent to server");
    logValid = false;
    // Leaves before anything is stored, so the step can still be joined once its predecessor has
    // been reached. The funnel's fields stay unfilled.
    return;
  }
  // A repeated step is invalid too, so this kind is sent at most for the first time a step is
  // reached.
  logValid = JoinFunnel(name, itsPriority);
  Fill(name, itsAction, itsPriority, itsLevel);
}

void ZFilteredFunnelLog::Send() {
  if (logValid) PlainLog::Send();
}

std::span<const LogField> ZEventLog::OwnFields() {
  static constexpr LogField kFields[] = {
      Field<&ZEventLog::eventName>("eventName", {.Name = "eventName$"}),
      Field<&ZEventLog::paramsStr>("paramsStr"),
      Field<&ZEventLog::currentLevel>("currentLevel", {.RemoveIfNull = true})};
  return kFields;
}

ZEventLog::ZEventLog(const std::string& name, const Json& param, std::optional<int> itsLevel)
    : eventName(name), currentLevel(itsLevel) {
  // Null, {} and [] all count as empty and leave paramsStr unset by this constructor.
  if (!param.empty()) paramsStr = JsonUtil::ToJson(param);
}

std::span<const LogField> ZPropertyLog::OwnFields() {
  static constexpr LogField kFields[] = {
      Field<&ZPropertyLog::pName>("pName", {.Name = "pName$"}),
      Field<&ZPropertyLog::pValue>("pValue", {.Name = "pValue$"}), Field<&ZPropertyLog::priority>("priority"),
      Field<&ZPropertyLog::currentLevel>("currentLevel", {.RemoveIfNull = true})};
  return kFields;
}

ZPropertyLog::ZPropertyLog(const std::string& name, const std::string& value, int itsPriority,
                           std::optional<int> itsLevel)
    : pName(name), pValue(value), priority(CheckNumberNonNegative(itsPriority)), currentLevel(itsLevel) {}

std::span<const LogField> ZResourceLog::OwnFields() {
  static constexpr LogField kFields[] = {
      Field<&ZResourceLog::flowType>("flowType", {.Name = "flowType$"}),
      Field<&ZResourceLog::itemType>("itemType", {.Name = "itemType$"}),
      Field<&ZResourceLog::currency>("currency", {.Name = "currency$"}),
      Field<&ZResourceLog::itemId>("itemId"),
      Field<&ZResourceLog::amount>("amount"),
      Field<&ZResourceLog::currentLevel>("currentLevel", {.RemoveIfNull = true})};
  return kFields;
}

ZResourceLog::ZResourceLog(FlowType flow, const std::string& type, const std::string& itsCurrency,
                           const std::string& id, std::int64_t itsAmount, std::optional<int> itsLevel)
    : flowType(flow),
      itemType(type),
      currency(itsCurrency),
      itemId(id),
      amount(CheckNumberNonNegative(itsAmount)),
      currentLevel(itsLevel) {}

std::span<const LogField> ZRetentionLog::OwnFields() {
  static constexpr LogField kFields[] = {Field<&ZRetentionLog::localDate>("localDate")};
  return kFields;
}

// No conversion to local time happens here, unlike in Fill, so the caller has to pass a date that
// is local already.
ZRetentionLog::ZRetentionLog(ZDateTime date) : localDate(ZTime::DateToString(date)) {}

// Keeps the type's name beside the fields, because LoadLog needs it to choose what to make.
// RemoveIfNull isn't looked at here.
Json SaveLog(const PlainLog& message) {
  Json saved = {{"$type", message.TypeName()}};
  for (std::span<const LogField> fields : message.Fields()) {
    for (const LogField& field : fields) saved[field.name] = field.read(message);
  }
  // Written after the fields, so it would replace a field of the same name.
  saved["Event"] = message.Event();
  return saved;
}

// Throws when "$type" is missing or names no known kind, so callers must be ready for saved data
// that can't be turned back into a message.
std::shared_ptr<PlainLog> LoadLog(const Json& saved) {
  // A new kind of message has to be added here, or what SaveLog kept of it can't be loaded.
  static const std::map<std::string, std::shared_ptr<PlainLog> (*)()> makers = {
      MakerOf<ZAdLog>(),       MakerOf<ZLevelLog>(),          MakerOf<ZSessionLog>(),
      MakerOf<ZFunnelLog>(),   MakerOf<ZFilteredFunnelLog>(), MakerOf<ZEventLog>(),
      MakerOf<ZPropertyLog>(), MakerOf<ZResourceLog>(),       MakerOf<ZRetentionLog>()};
  std::shared_ptr<PlainLog> message = makers.at(saved.at("$type"))();
  for (std::span<const LogField> fields : message->Fields()) {
    for (const LogField& field : fields) {
      // A field absent from the saved data keeps its default, so data saved before a field was
      // added still loads.
      if (auto value = saved.find(field.name); value != saved.end()) field.write(*message, *value);
    }
  }
  return message;
}
