#pragma once
#include "game/services/local/LocalService.h"
#include "game/services/outside/Consent.h"

class ConsentForm;

// Asks by a form of its own and remembers a yes. Whoever says no is asked again at the next start.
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
  bool _isAnswered = false;  // in this run

  BOOST_DESCRIBE_CLASS(LocalConsent, (LocalService), (), (), ())
};
