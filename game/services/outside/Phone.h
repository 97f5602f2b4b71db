#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "game/framework/TimeUtilities.h"
#include "game/services/outside/Outside.h"

// Reminders that the device shows while the game isn't running. They stay between runs.
class INotifications : public Outside<INotifications> {
 public:
  struct Channel {
    std::string id;
    std::string name;
    std::string description;
  };
  struct Notification {
    int id = 0;  // given when it is scheduled
    std::string title;
    std::string body;
    std::string channel;
    Framework::DateTime time{};  // on the player's clock
    std::string smallIcon;
    std::string largeIcon;
    std::optional<int> badge = {};
  };

  virtual void Initialize(const std::vector<Channel>& channels) = 0;
  virtual void RequestPermission() = 0;
  virtual int Schedule(const Notification& notification) = 0;
  virtual void Cancel(int id) = 0;
  virtual void CancelAll() = 0;
  // Whether the player started the game by tapping one.
  virtual bool HasOpenedApp() const = 0;
  virtual void RemoveShown() = 0;
};

// Lets the player rate the game without leaving it.
class IReviewService : public Outside<IReviewService> {
 public:
  // Brings what `Launch` takes; nothing when it went wrong.
  virtual void Request(Callback<std::optional<std::string>> onDone) = 0;
  // Brings whether it went well.
  virtual void Launch(const std::string& review, Callback<bool> onDone) = 0;
};
