/*
 * Asks the player for consent to ads with a form and keeps the answer in the settings.
 * ShowFormIfRequired opens the form only where no answer is stored, while ShowPrivacyOptions opens
 * it regardless, so an earlier answer can be changed. Both end in ShowForm, which stores the
 * answer before it tells the caller.
 */
#include "game/services/local/LocalConsent.h"

#include "engine/base/Settings.h"
#include "engine/canvas/Widgets.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

CONTENT_TYPE(LocalConsent);

namespace {

constexpr char kConsent[] = "consent";
constexpr char kGiven[] = "consent_given";

}  // namespace

// The question, and its two buttons.
class ConsentForm : public Component {
 public:
  Event<bool> OnAnswered;

  void OnWake() override {
    Scale(*_panel, 0.8f, 0.35f).From().Ease(EEase::OutBack).RealTime();
    Object().GetOrAdd<CanvasGroup>().IgnoreEarlyTap();
  }
  void Accept() { Answer(true); }
  void Refuse() { Answer(false); }

 private:
  void Answer(bool isGiven) {
    World::Destroy(Object());
    OnAnswered.Raise(isGiven);
  }

  Ref<SceneObject> _panel = "Panel";

  BOOST_DESCRIBE_CLASS(ConsentForm, (Component), (OnAnswered, Accept, Refuse), (), (_panel))
};
CONTENT_TYPE(ConsentForm);

void LocalConsent::Settle() { Settings::SetInt(kGiven, 1); }

bool LocalConsent::CanRequestAds() const { return Settings::GetInt(kGiven) == 1; }
// A refusal also reads "Required", just like a question that was not asked yet.
std::string LocalConsent::Status() const { return CanRequestAds() ? "Obtained" : "Required"; }

void LocalConsent::Update(const Request& /*request*/, Callback<Error> onDone) {
  Answer(kConsent, [onDone] {
    // Only a failing service gives an error here; a refusing one passes, and shows itself in
    // ShowFormIfRequired.
    bool fails = LocalSettings::MoodOf(kConsent) == EMood::Failing;
    onDone(fails ? Error("the consent service fails") : Error());
  });
}

void LocalConsent::ShowFormIfRequired(Callback<> onShown, Callback<Error> onDone) {
  Answer(kConsent, [this, onShown, onDone] {
    // Where no consent can be had, there is nothing to ask either.
    if (Settings::Has(kGiven) || LocalSettings::MoodOf(kConsent) == EMood::Refusing) return onDone({});
    // The form is made first, so that it exists by the time onShown is called.
    ShowForm(onDone);
    onShown();
  });
}

void LocalConsent::ShowPrivacyOptions(Callback<Error> onDone) { ShowForm(std::move(onDone)); }

// With the key gone, ShowFormIfRequired asks again.
void LocalConsent::Reset() { Settings::Remove(kGiven); }

void LocalConsent::ShowForm(Callback<Error> onDone) {
  // Whoever asks while it is open gets the same answer.
  if (!_form) _form = Content::Make("game/props/services/consent.json", &Object()).Find<ConsentForm>();
  // Each caller adds a handler of its own, so one answer completes all the requests that wait on
  // this form.
  _form->OnAnswered.Add(this, [this, onDone](bool isGiven) {
    // A refusal is stored as 0 rather than left out: the key's presence means that the question
    // was answered, its value what the answer was.
    Settings::SetInt(kGiven, isGiven ? 1 : 0);
    Settings::Save();
    onDone({});
  });
}
