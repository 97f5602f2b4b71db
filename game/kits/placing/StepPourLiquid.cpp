/*
 * Follows a bottle through its events: the cross-fade and the sound run while it pours and stop
 * while it pauses, and a full pour ends or counts the step after a delay. The listeners live from
 * StartStep to Finish.
 */
#include "game/kits/placing/StepPourLiquid.h"

#include "game/kits/common/CrossFade.h"

CONTENT_TYPE(StepPourLiquid);

void StepPourLiquid::StartStep() {
  ConditionStep::StartStep();
  objectAnim->OnPourCompleted.Add(this, &StepPourLiquid::OnPourCompleted);
  objectAnim->OnPouring.Add(this, &StepPourLiquid::OnPouring);
  objectAnim->OnPausePouring.Add(this, &StepPourLiquid::OnPausePouring);
  // Needed before the two checks below, whose handlers use the sequence.
  SetupFadeInOut();
  // The player may not have waited for this step.
  if (objectAnim->IsPouring()) OnPouring();
  if (objectAnim->HasPoured()) OnPourCompleted();
}

void StepPourLiquid::Finish() {
  ConditionStep::Finish();
  objectAnim->OnPourCompleted.Remove(this, &StepPourLiquid::OnPourCompleted);
  objectAnim->OnPouring.Remove(this, &StepPourLiquid::OnPouring);
  objectAnim->OnPausePouring.Remove(this, &StepPourLiquid::OnPausePouring);
  if (pourSound) pourSound->Stop();
}

void StepPourLiquid::SetupFadeInOut() {
  sequence = CrossFade(*this, fadeOutList, fadeInList, fadeDuration).Paused();
}

void StepPourLiquid::OnPouring() {
  sequence.Resume();
  if (pourSound) pourSound->Play();
}

void StepPourLiquid::OnPausePouring() {
  sequence.Pause();
  if (pourSound) pourSound->Stop();
}

void StepPourLiquid::OnPourCompleted() {
  // Jumps to the end of the fade, however much of it the pouring time covered.
  sequence.Complete();
  if (pourSound) pourSound->Stop();
  // The bottle stays in view for this delay before it is hidden.
  AfterReal(delayComplete, [this] {
    objectAnim->Object().SetActive(false);
    isEndStepSelf ? EndStep() : Count();
  });
}
