#pragma once
#include "engine/scene/Describe.h"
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

  void OnFrame() override { HoldGame(); }

 private:
  void InitializeConsent();
  void GatherConsent(Callback<IConsentService::Error> onComplete);
  void OnConsentGathered(IConsentService::Error error);
  void InitializeAdNetworks();
  Task InitAds();
  void SetStartRepeat();
  void Pause();
  // A popup that closes behind the form neither wakes the game nor leaves it paused when the form has gone.
  void HoldGame();
  void EndPause();

  Running _retry;
  bool _isStarted = false;
  std::optional<float> _timeScaleBehind;  // while the form pauses the game: how it goes on afterwards

  BOOST_DESCRIBE_CLASS(AdConsentController, (Component), (StartRequest, ResetConsentInformation), (), ())
};
