#include "game/services/AdConsentController.h"

#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Trace.h"
#include "engine/scene/Clock.h"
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
    IConsentService::Instance().ShowFormIfRequired({this, &AdConsentController::Pause}, onComplete);
  };
  IConsentService::Instance().Update({}, {this, onUpdated});
}

void AdConsentController::Pause() {
  if (!_timeScaleBehind) _timeScaleBehind = 0;
  HoldGame();
}

void AdConsentController::HoldGame() {
  // Below zero by its sign alone: so a popup's own zero is known from the form's, and outlives it.
  constexpr float kStill = -0.0f;
  if (!_timeScaleBehind || std::signbit(Clock::TimeScale())) return;
  _timeScaleBehind = Clock::TimeScale();
  Clock::SetTimeScale(kStill);
}

void AdConsentController::EndPause() {
  HoldGame();
  if (_timeScaleBehind) Clock::SetTimeScale(*std::exchange(_timeScaleBehind, {}));
}

void AdConsentController::OnConsentGathered(IConsentService::Error error) {
  EndPause();
  if (error) {
    Log::Error("Failed to gather consent with error: " + *error);
    SetStartRepeat();
  } else {
    Log::Info("Consent: " + IConsentService::Instance().Status());
  }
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
    if (CanRequestAds()) InitializeAdNetworks();
    AdsManager::instance->FollowConsent();
  };
  IConsentService::Instance().ShowPrivacyOptions({this, onClosed});
}
