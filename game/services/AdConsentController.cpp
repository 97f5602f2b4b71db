/*
 * Settles the player's consent and then starts attribution, the ad mediation and the second ad
 * network. StartRequest goes straight to the start if ads are already allowed; otherwise it
 * updates the consent state and shows a form where one is required. An error leads to another
 * StartRequest after a pause. The privacy options can also lead to the start, so both ways meet in
 * InitializeAdNetworks, which lets only the first through.
 */
#include "game/services/AdConsentController.h"

#include "engine/base/Log.h"
#include "engine/base/Trace.h"
#include "game/services/AdsManager.h"
#include "game/services/AttributionManager.h"
#include "game/services/SecondAdNetworkManager.h"

CONTENT_TYPE(AdConsentController);

void AdConsentController::StartRequest() {
  ISecondAdNetwork::Instance().SetPausesApp(true);
  ISecondAdNetwork::Instance().SetEventsOnMainThread(true);
  if (CanRequestAds()) return InitializeAdNetworks();
  Trace::Write("==== LOG 2False");
  InitializeConsent();
}

void AdConsentController::InitializeConsent() {
  Log::Info("The player's consent is being gathered");
  GatherConsent({this, &AdConsentController::OnConsentGathered});
}

void AdConsentController::GatherConsent(Callback<IConsentService::Error> onComplete) {
  Log::Info("Gathering consent.");
  auto onUpdated = [this, onComplete](const IConsentService::Error& error) {
    if (error || CanRequestAds()) return onComplete(error);
    // The game stands still only while there is a form to answer: one that never comes holds nobody up.
    IConsentService::Instance().ShowFormIfRequired({this, [this] { _rest.Take(); }}, onComplete);
  };
  IConsentService::Instance().Update({}, {this, onUpdated});
}

void AdConsentController::OnConsentGathered(IConsentService::Error error) {
  // Comes before the error check, so the game goes on after a failed form too.
  _rest.GiveBack();
  if (error) {
    Log::Error("Failed to gather consent with error: " + *error);
    SetStartRepeat();
  } else {
    Log::Info("Consent: " + IConsentService::Instance().Status());
  }
  // Also asked after an error, since ads may be allowed all the same. The start then stops the
  // retry that was just set.
  if (CanRequestAds()) InitializeAdNetworks();
}

void AdConsentController::InitializeAdNetworks() {
  if (std::exchange(_isStarted, true)) return;
  _retry.Stop();
  Trace::Write("============== consent");
  Run(InitAds());
}

Task AdConsentController::InitAds() {
  co_await RealSeconds(0.15f);  // he may have agreed in the settings, which stop the game
  Trace::Write("============================ FETCH DATA");
  // What one service can't do keeps no other from starting.
  Guard(this, [] { AttributionManager::Instance().Init(); });
  Guard(this, [] { AdsManager::instance->LoadAd(); });
  Guard(this, [] { SecondAdNetworkManager::instance->InitialAds(); });
}

void AdConsentController::SetStartRepeat() {
  constexpr float kPause = 5;
  _retry.Stop();
  _retry = After(kPause, [this] { StartRequest(); });
}

void AdConsentController::ShowPrivacyOptionsForm(Callback<IConsentService::Error> onComplete) {
  Log::Info("Showing privacy options form.");
  auto onClosed = [this, onComplete](const IConsentService::Error& error) {
    onComplete(error);
    // The player may agree here for the first time. FollowConsent runs in either case, because a
    // withdrawn consent has to take the banner away.
    if (CanRequestAds()) InitializeAdNetworks();
    AdsManager::instance->FollowConsent();
  };
  IConsentService::Instance().ShowPrivacyOptions({this, onClosed});
}
