#pragma once
#include "engine/scene/Describe.h"
#include "game/services/outside/Analytics.h"

// Starts the services one after the other: it waits for what analytics stands on, then come the remote
// settings, the player's consent, and the ads.
class ServiceBootManager : public Component {
 public:
  static inline Ref<ServiceBootManager> instance;

  bool IsInitialized() const { return isInitialized; }

  void OnWake() override;
  void OnFirstFrame() override { Run(CheckDependencies()); }

 private:
  Task CheckDependencies();
  void OnDependenciesChecked(EDependencyStatus status);

  EDependencyStatus dependencyStatus = EDependencyStatus::UnavailableOther;
  bool isInitialized = false;
  float callRate = 1;  // seconds of game time between two checks
  float maxTime = 60;  // as many checks
  float time = 0;

  BOOST_DESCRIBE_CLASS(ServiceBootManager, (Component), (), (), (callRate, maxTime))
};
