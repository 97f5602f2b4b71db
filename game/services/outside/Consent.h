#pragma once
#include <optional>
#include <string>

#include "engine/base/Callback.h"
#include "game/services/outside/Outside.h"

// Keeps what the player has agreed to.
class IConsentService : public Outside<IConsentService> {
 public:
  using Error = std::optional<std::string>;

  struct Request {
    bool isUnderAge = false;
    bool hasDebugGeography = false;
  };

  virtual bool CanRequestAds() const = 0;
  virtual std::string Status() const = 0;
  virtual void Update(const Request& request, Callback<Error> onDone) = 0;
  // `onShown` comes when the form stands on the screen; `onDone` when it is closed, or wasn't needed.
  virtual void ShowFormIfRequired(Callback<> onShown, Callback<Error> onDone) = 0;
  virtual void ShowPrivacyOptions(Callback<Error> onDone) = 0;
  virtual void Reset() = 0;
};
