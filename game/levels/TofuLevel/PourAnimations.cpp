/*
 * Runs the pour that the bowls of several scenes share, and switches its sound. A pour first puts
 * its bowl and liquid back to their starting state, then tilts the bowl, fades its liquid out and
 * the destinations in, and flips through the stream. After two seconds it hides itself and raises
 * the end event, on which the targets show their own liquid or move on. The sound is not started
 * by the pour: listeners to its events do that.
 */
#include "game/levels/TofuLevel/PourAnimations.h"

#include "game/kits/common/FlipFrames.h"
#include "game/levels/TofuLevel/Chain.h"

namespace TofuLevel {

CONTENT_TYPE(PourAnimation);
CONTENT_TYPE(PourLiquidAnimation);
CONTENT_TYPE(PourVinegarAnimation);
CONTENT_TYPE(PourSauceAnimation);

void PourAnimation::Pour(SceneObject& bowl, Picture& liquid, const std::vector<Ref<Picture>>& destinations) {
  constexpr float kSeconds = 2;
  Show(bowl);
  // A tilt still running from an earlier pour would go on turning the bowl after the reset below,
  // so it is ended first.
  KillTweens(bowl);
  bowl.SetLocalPosition(_sauceBowlPosition);
  bowl.SetLocalAngles({});
  liquid.SetAlpha(1);
  Show(*this);
  OnStartAnimation.Raise();

  TurnTo(bowl, {0, 0, _rotationZ}, 0.2f).Local().Ease(EEase::OutQuad);
  for (const Ref<Picture>& destination : destinations) {
    destination->SetAlpha(0);
    Fade(*destination, 1, kSeconds);
  }
  Fade(liquid, 0, kSeconds);
  // All frames fade together, so that the stream thins out.
  for (const Ref<Picture>& flow : _flows) {
    flow->SetTint({});
    Fade(*flow, 0, kSeconds);
  }
  FlipFrames(*this, _flows, kSeconds);
  InvokeDelay(*this, kSeconds, [this] {
    // Hidden before the event, so that listeners can put their own pictures in its place.
    Hide(*this);
    OnEndAnimation.Raise();
  });
}

void StartPourSound() { PlaySoundIfNotPlaying(ESound::SFX_Pour_Oil); }

void StopPourSound() { AudioManager::Instance().StopSound(ESound::SFX_Pour_Oil); }

}  // namespace TofuLevel
