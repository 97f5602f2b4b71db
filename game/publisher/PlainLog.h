#pragma once
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "game/publisher/ZPlayerInfoRepo.h"

class DataWrapper;

// How a field of a message is written.
struct ZKeyAttribute {
  const char* Name = nullptr;  // its key; the field's own name when none is given
  bool Ignore = false;         // never written
  bool RemoveIfNull = false;   // left out when it has no value, instead of null
};

// One field of a message class, for sending it and for keeping it.
class PlainLog;
struct LogField {
  const char* name;
  ZKeyAttribute key;
  Json (*read)(const PlainLog& message);
  void (*write)(PlainLog& message, const Json& value);
};

// The services of the publisher group their tables by keys that end in "$$" and sort them by those in "$".
namespace MessageDecorator {

std::string AsDistKey(const std::string& name);
std::string AsSortKey(const std::string& name);
// Throws when the key is there.
Json& Put(Json& map, const std::string& key, const Json& value);
Json& PutIfNotNull(Json& map, const std::string& key, const Json& value);
Json& PutIfAbsent(Json& map, const std::string& key, const Json& value);
Json& PutIfAbsentAndNotNull(Json& map, const std::string& key, const Json& value);

}  // namespace MessageDecorator

class IDataLog {
 public:
  virtual ~IDataLog() = default;
  virtual std::int64_t CreatedTime() const = 0;  // milliseconds since 1970
  virtual std::string Event() const = 0;
  virtual Json ToDictionary() const = 0;  // what is sent, in this order
};

// A message for the publisher's event log. Its fields are its keys.
class PlainLog : public IDataLog {
 public:
  std::int64_t clientCreateDate = ZTime::CurrentTimeMillis();

  std::int64_t CreatedTime() const override { return clientCreateDate; }
  Json ToDictionary() const override;
  // Leaves the message, as it now is, to the uploader. Nothing is sent inside this call.
  virtual void Send();
  DataWrapper Wrap() const;

  // The fields: those of the class first, then its base's, and so on.
  virtual std::vector<std::span<const LogField>> Fields() const;
  virtual std::shared_ptr<PlainLog> Copy() const = 0;
  virtual std::string TypeName() const = 0;
  // Tells this message from all others, also after it was kept and read again.
  virtual std::string Identity() const = 0;
};

// What every message of the publisher layer carries: facts of the moment in which it was made. What is known
// of the device and the install is added when it is sent.
class BaseZenhalLog : public PlainLog {
 public:
  std::string appVersion;
  std::optional<std::string> abTestingValue;
  std::optional<std::string> abTestingVariable;
  int retentionDay = 0;
  int level = 0;
  int sessionId = 0;
  std::string sessionUid;
  int adCount = 0;
  int interAdCount = 0;
  int rewardAdCount = 0;
  std::string uuid;
  std::optional<double> adLtv;
  std::int64_t sessionsSum = 0;
  int activeDays = 0;
  int apiId = 0;  // counts the messages of this event on this installation

  Json ToDictionary() const override;
  std::vector<std::span<const LogField>> Fields() const override;
  std::string Identity() const override { return uuid; }

 protected:
  explicit BaseZenhalLog(const std::string& event);

  template <class T>
  static T CheckNumberNonNegative(T number) {
    return number < 0 ? 0 : number;
  }

 private:
  static int GetApiId(const std::string& event);
};

// The base of a message class T, which names its event `kEvent`, its type `kType`, and lists its fields in
// `OwnFields`.
template <class T>
class LogOf : public BaseZenhalLog {
 public:
  LogOf() : BaseZenhalLog(T::kEvent) {}
  std::string Event() const override { return T::kEvent; }
  std::string TypeName() const override { return T::kType; }
  std::shared_ptr<PlainLog> Copy() const override {
    return std::make_shared<T>(static_cast<const T&>(*this));
  }
  std::vector<std::span<const LogField>> Fields() const override {
    auto fields = BaseZenhalLog::Fields();
    fields.insert(fields.begin(), T::OwnFields());
    return fields;
  }
};

// 32 random hexadecimal digits in groups of 8-4-4-4-12.
std::string NewUuid();

// A message as it is kept until it was sent: its class, every field, and its event.
Json SaveLog(const PlainLog& message);
// The same message again. Throws when it is none.
std::shared_ptr<PlainLog> LoadLog(const Json& saved);
