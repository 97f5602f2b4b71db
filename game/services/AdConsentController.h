#pragma once
#include "engine/scene/Describe.h"
#include "game/framework/LevelRest.h"
#include "game/services/outside/Consent.h"

// Asks for the player's consent to ads, and starts the advertising services once he has given it. Until then,
// and without it, the game is played all the same.
class AdConsentController : public Component {
 public:
  void StartRequest();
  bool CanRequestAds() const { return IConsentService::Instance().CanRequestAds(); }

  // `onComplete` gets the error, if there was one.
  void ShowPrivacyOptionsForm(Callback<IConsentService::Error> onComplete = {});
  void ResetConsentInformation() { IConsentService::Instance().Reset(); }

 private:
  void InitializeConsent();
  void GatherConsent(Callback<IConsentService::Error> onComplete);
  void OnConsentGathered(IConsentService::Error error);
  void InitializeAdNetworks();
  Task InitAds();
  void SetStartRepeat();

  Running _retry;
  bool _isStarted = false;
  LevelRest::Hold _rest;  // while the form waits for an answer

  BOOST_DESCRIBE_CLASS(AdConsentController, (Component), (StartRequest, ResetConsentInformation), (), ())
};
