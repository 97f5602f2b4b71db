#pragma once
#include "engine/scene/Describe.h"
#include "game/services/AdConsentController.h"
#include "game/services/outside/Analytics.h"

// The settings of the ads, which can be changed for all players at once. What was fetched last counts until
// there is news.
class RemoteConfigControl : public Component {
 public:
  static inline Ref<RemoteConfigControl> instance;

  int time_load_startapp = 10;
  int ads_interval = 25;
  bool show_collap_ad = true;
  bool show_open_ads = true;
  int time_reload_collap_ad = 30;
  bool ad_on_off = false;  // banners, and the second ad network
  bool show_mrec_collap = true;
  int level_show_ad = 3;
  bool show_mrec = true;  // the banner inside popups

  Callback<> OnFetchDone;

  // Loads what is known, fetches what is new, and then asks for the player's consent, whatever came of it.
  void InitializeRemoteConfig();
  void LoadData();
  void SaveData() const;

  void OnWake() override { instance = *this; }

 private:
  void FetchDataAsync();
  void FetchComplete(IRemoteSettings::ETask task);
  void RefrectProperties();

  Ref<AdConsentController> _adConsentController = ".";

  BOOST_DESCRIBE_CLASS(RemoteConfigControl, (Component), (), (), (_adConsentController))
};
