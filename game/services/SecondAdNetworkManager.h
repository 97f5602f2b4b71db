#pragma once
#include "engine/scene/Describe.h"
#include "game/services/outside/Ads.h"

// Starts the ad network that stands beside the mediation, where the remote settings allow ads.
class SecondAdNetworkManager : public Component {
 public:
  static inline Ref<SecondAdNetworkManager> instance;

  void InitialAds();

  void OnWake() override;

 private:
  void OnInitialized(const std::vector<ISecondAdNetwork::Adapter>& adapters);

  BOOST_DESCRIBE_CLASS(SecondAdNetworkManager, (Component), (), (), ())
};
