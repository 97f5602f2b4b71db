#pragma once
#include "game/services/local/LocalService.h"
#include "game/services/outside/Consent.h"

class ConsentForm;

// Asks once, by a form of its own, and remembers the answer; the settings can change it.
class LocalConsent : public LocalService, public IConsentService {
 public:
  // As if the player had said yes before: for runs that nobody watches.
  static void Settle();

  bool CanRequestAds() const override;
  std::string Status() const override;
  void Update(const Request& request, Callback<Error> onDone) override;
  void ShowFormIfRequired(Callback<> onShown, Callback<Error> onDone) override;
  void ShowPrivacyOptions(Callback<Error> onDone) override;
  void Reset() override;

  void OnWake() override { Provide(); }

 private:
  void ShowForm(Callback<Error> onDone);

  Ref<ConsentForm> _form;

  BOOST_DESCRIBE_CLASS(LocalConsent, (LocalService), (), (), ())
};
