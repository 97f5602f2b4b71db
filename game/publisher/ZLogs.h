/*
 * Declares the messages of the event log as plain values that are filled by a constructor or field
 * by field and then sent. Each concrete type hands itself to `LogOf` as the template argument and
 * brings its own `kType`; `kEvent` and `OwnFields` are static too, so that they are reached
 * through the type, without an object. The two funnel logs take both of these from `FunnelLogOf`
 * and therefore go out under the same event name. `ZLevelLog` and `ZFilteredFunnelLog` put their
 * own `Send` before the common one, so sending through a base reference still reaches their rules.
 */
#pragma once
#include "game/publisher/PlainLog.h"
#include "game/publisher/ZAction.h"

// The messages that the publisher's event log knows. `ZLevelLog(7, "easy", LevelStatus::Start, {}).Send()`.
// What has no value is left out.

enum class LevelStatus { Fail, Pass, ReplayPass, ReplayFail, Skip, Start };
enum class FlowType { Source, Sink };

// The number of arguments picks the constructor: four make a message without revenue, nine make
// one with revenue, precision, country, network and mediation. Both take `adLtv`, for which this
// class declares no field.
class ZAdLog : public LogOf<ZAdLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_ads_data";
  static constexpr char kType[] = "ZAdLog";
  static std::span<const LogField> OwnFields();

  AdType type = AdType::Banner;
  std::optional<std::string> adWhere;
  // Neither constructor takes this count as an argument, and it is 0 in a default-made log.
  int typeCount = 0;
  std::optional<std::string> adPrecision;
  std::optional<std::string> adCountry;
  std::optional<std::string> adNetwork;
  std::optional<std::string> adMediation;
  // Unset is different from 0 here: the short constructor has no revenue to give, while the long
  // one demands a number.
  std::optional<double> adRev;
  std::optional<int> currentLevel;

  ZAdLog() = default;
  ZAdLog(AdType type, std::optional<std::string> adWhere, std::optional<int> currentLevel,
         std::optional<double> adLtv);
  ZAdLog(AdType type, std::optional<std::string> adWhere, std::optional<std::string> adPrecision,
         std::optional<std::string> adCountry, double adRev, std::optional<std::string> adNetwork,
         std::optional<std::string> adMediation, std::optional<int> currentLevel,
         std::optional<double> adLtv);
};

// The level, status and counts are plain values and so are never absent: level 0 is a real value
// here, unlike in the other logs, where an unset level is an empty optional.
class ZLevelLog : public LogOf<ZLevelLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_level_data";
  static constexpr char kType[] = "ZLevelLog";
  static std::span<const LogField> OwnFields();

  int currentLevel = 0;
  std::optional<std::string> difficulty;
  // A default-made log stands for a failure until the status is set, so set it before `Send`.
  LevelStatus status = LevelStatus::Fail;
  // Whole seconds, although the constructor takes a `TimeSpan`; whoever fills the field by hand
  // must convert first.
  int duration = 0;  // seconds
  // The constructor takes neither this count nor `playCount`; they belong to the counting in
  // `Send`.
  int failCount = 0;
  int playCount = 0;
  std::optional<int> wave;

  ZLevelLog() = default;
  ZLevelLog(int currentLevel, const std::string& difficulty, LevelStatus status, TimeSpan duration,
            std::optional<int> wave = {});

  // Counts plays and failures of the level; after its first pass, further results are replays.
  void Send() override;

 protected:
  std::string LevelId() const;
};

class ZSessionLog : public LogOf<ZSessionLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_session_data";
  static constexpr char kType[] = "ZSessionLog";
  static std::span<const LogField> OwnFields();

  std::optional<std::string> gameMode;
  int sessionTime = 0;             // seconds
  // Wider than `sessionTime`, because a sum over all runs keeps growing.
  std::int64_t modeTotalTime = 0;  // seconds, over all runs
  std::optional<int> currentLevel;

  ZSessionLog() = default;
  ZSessionLog(const std::string& gameMode, TimeSpan sessionTime, std::optional<int> currentLevel = {});
  // Each mode has a key of its own: "endless" gives "Session_Total_endless". The text is used as
  // it is, so "Endless" would be counted apart, and a renamed mode begins a new total.
  static std::string TotalTimeKey(const std::string& gameMode) { return "Session_Total_" + gameMode; }
};

// A step of a funnel. Making one records the moment in which the step was first reached.
template <class T>
class FunnelLogOf : public LogOf<T> {
 public:
  static constexpr char kEvent[] = "z_sdk_funnel_data";
  // Declared once for both funnel logs, so a field added here concerns the two of them.
  static std::span<const LogField> OwnFields();

  std::optional<std::string> funnelName;
  std::optional<std::string> funnelDay;
  int priority = 0;
  std::optional<std::string> action;
  std::optional<int> currentLevel;

 protected:
  // The common part of the derived constructors. Two parameters are called `itsAction` and
  // `itsPriority` so that they don't hide the fields `action` and `priority`.
  void Fill(const std::string& name, const std::string& itsAction, int itsPriority, std::optional<int> level);
};

// Has no `Send` of its own, so the order and repetition rules of `ZFilteredFunnelLog` don't hold
// for it.
class ZFunnelLog : public FunnelLogOf<ZFunnelLog> {
 public:
  static constexpr char kType[] = "ZFunnelLog";

  ZFunnelLog() = default;
  ZFunnelLog(const std::string& funnelName, const std::string& action, int priority,
             std::optional<int> currentLevel = {});
};

// A step out of order, or one that was reached before, isn't sent.
class ZFilteredFunnelLog : public FunnelLogOf<ZFilteredFunnelLog> {
 public:
  static constexpr char kType[] = "ZFilteredFunnelLog";

  // True in a default-made log, for which no name, action or priority has been looked at yet.
  bool logValid = true;

  ZFilteredFunnelLog() = default;
  ZFilteredFunnelLog(const std::string& funnelName, const std::string& action, int priority,
                     std::optional<int> currentLevel = {});
  void Send() override;
};

// The parameters come in as JSON but are kept as one text in `paramsStr`, not as separate fields.
class ZEventLog : public LogOf<ZEventLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_event_data";
  static constexpr char kType[] = "ZEventLog";
  static std::span<const LogField> OwnFields();

  std::optional<std::string> eventName;
  std::optional<std::string> paramsStr;
  std::optional<int> currentLevel;

  ZEventLog() = default;
  ZEventLog(const std::string& eventName, const Json& param, std::optional<int> currentLevel = {});
};

// The value is text whatever it means, so a caller formats numbers and flags before making the
// log.
class ZPropertyLog : public LogOf<ZPropertyLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_property_data";
  static constexpr char kType[] = "ZPropertyLog";
  static std::span<const LogField> OwnFields();

  std::optional<std::string> pName;
  std::optional<std::string> pValue;
  int priority = 0;
  std::optional<int> currentLevel;

  ZPropertyLog() = default;
  ZPropertyLog(const std::string& pName, const std::string& pValue, int priority,
               std::optional<int> currentLevel = {});
};

// The direction is held in `flowType`, apart from `amount`; a default-made log is a `Source` of 0.
class ZResourceLog : public LogOf<ZResourceLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_resource_data";
  static constexpr char kType[] = "ZResourceLog";
  static std::span<const LogField> OwnFields();

  FlowType flowType = FlowType::Source;
  std::optional<std::string> itemType;
  std::optional<std::string> currency;
  std::optional<std::string> itemId;
  std::int64_t amount = 0;
  std::optional<int> currentLevel;

  ZResourceLog() = default;
  ZResourceLog(FlowType flowType, const std::string& itemType, const std::string& currency,
               const std::string& itemId, std::int64_t amount, std::optional<int> currentLevel = {});
};

class ZRetentionLog : public LogOf<ZRetentionLog> {
 public:
  static constexpr char kEvent[] = "z_sdk_retention_data";
  static constexpr char kType[] = "ZRetentionLog";
  static std::span<const LogField> OwnFields();

  std::optional<std::string> localDate;

  ZRetentionLog() = default;
  // Explicit, so that a `ZDateTime` doesn't silently turn into a log where one is expected. The
  // moment is kept as text.
  explicit ZRetentionLog(ZDateTime localDate);
};
