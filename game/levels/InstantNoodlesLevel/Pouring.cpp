/*
 * Pours for as long as a touch is held. The touch tilts the vessel, and only when the tilt is
 * complete do the flow, its sound and the filling tween start; letting go pauses the filling and
 * tilts the vessel back. KettleRotation keeps this path but replaces the filling with fades of
 * water, oil and salt, and ends by cooking the noodles. The owner of a vessel learns of the end
 * through OnComplete, as the packet does here before it reports its own step complete.
 */
#include "game/levels/InstantNoodlesLevel/Pouring.h"

#include "game/kits/common/CrossFade.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/levels/InstantNoodlesLevel/Noodles.h"

namespace Noodles {

CONTENT_TYPE(OilAniamtion);
CONTENT_TYPE(KettleRotation);

void OilAniamtion::Disable(bool value) {
  Object().SetActive(value);
  _boxcollider2d->SetEnabled(value);
}

void OilAniamtion::OnColliderDown() {
  if (!_isDontHold) Pour();
}

void OilAniamtion::Pour() {
  if (std::exchange(_isPouring, true)) return;
  // Ends the tilt back from an earlier release, which would otherwise work against the new tilt.
  KillTweens(Object());
  Log::Info("Rotation");
  _bakingSodaRotation = Turn(*this, _endValue, 0.2f).Local().OnComplete({this, &OilAniamtion::OnTilted});
}

// Reached only after the full 0.2 seconds of tilting. A shorter tap pours nothing, because
// StopPour kills the tilt first.
void OilAniamtion::OnTilted() {
  _flowAnimation->SetActive(true);
  LoopSounds::Of(*this).Play(_isPlaySoundOil ? _soundOil : _soundSalt);
  OnHold();
}

// Starts a new tween from the present scale. Let go at 0.5, the next hold spends two seconds on
// the remaining half, at half the average pace.
void OilAniamtion::OnHold() {
  _tweenScale.Kill();
  _tweenScale = Scale(*_flowInBowl, 1, 2).OnComplete({this, &OilAniamtion::OnFull});
}

void OilAniamtion::OnFull() {
  // Set before the event, so further touches are already ignored. The release that still follows
  // finds _isPouring false, and StopPour returns at once.
  _isDontHold = true;
  OnComplete.Raise();
  StopPour();
  Log::Info("Done");
  _flowAnimation->SetActive(false);
}

void OilAniamtion::OnUp() {
  Log::Info("Stop");
  _flowAnimation->SetActive(false);
  StopPour();
  _tweenScale.Pause();
}

void OilAniamtion::StopPour() {
  if (!std::exchange(_isPouring, false)) return;
  LoopSounds::Of(*this).StopAll();
  _bakingSodaRotation.Kill();
  Turn(*this, 0, 0.25f).Local();
}

void KettleRotation::OnHold() {
  for (Tween fade : {_tweenScale, _tweenOil, _tweenSalt}) fade.Kill();
  _tweenOil = Fade(*_oil, 0, 1.5f);
  _tweenSalt = Fade(*_satl, 0, 1.5f);
  _tweenScale = Fade(*_waterSprite, 1, 2).OnComplete({this, &KettleRotation::Steep});
}

void KettleRotation::OnUp() {
  OilAniamtion::OnUp();
  _tweenOil.Pause();
  _tweenSalt.Pause();
}

// Disable(false) also turns the collider off, which is what prevents another hold here. OnComplete
// follows only after the two-second cross-fade, so listeners find the noodles cooked.
void KettleRotation::Steep() {
  StopPour();
  _fxSmoke->Play();
  Log::Info("Done");
  _flowAnimation->SetActive(false);
  Disable(false);
  CrossFade(*this, _listNoodlesSprite, std::vector{_noodleCooked}, 2).OnComplete({this, [this] {
                                                                                    OnComplete.Raise();
                                                                                  }});
}

// A packet. Dropped on the bowl it gives way to its open twin, and is done when that is empty.
class OilItem : public HandlePickStepItem {
 public:
  void OnFirstFrame() override {
    HandlePickStepItem::OnFirstFrame();
    _oilAnimation->OnComplete.Add(this, &OilItem::OnCompleteAniamtion);
  }

  void OnInterac() override {
    _isCanpick = true;
    SetInteractable(false);
    Move(*this, _tfMove->LocalPosition(), 0.2f).Local().OnComplete({this, &OilItem::HandOver});
  }

 private:
  void HandOver() {
    Object().SetActive(false);
    _oilAnimation->OnSetup();
    ZoomInCam();
  }

  void OnCompleteAniamtion() {
    _isCanpick = false;
    _oilAnimation->Object().SetActive(false);
    ZoomOutCam();
  }

  static void ZoomInCam() {
    Log::Info("Zoom");
    LookAt({0, -2}, 6, 0.5f);
  }
  // The step is reported complete only when the camera is back, half a second after the twin was
  // hidden.
  void ZoomOutCam() {
    LookAt({0, 0}, 8, 0.5f, {this, [this] { OnCompleteStep.Raise(); }});
  }

  Ref<SceneObject> _tfMove;
  Ref<OilAniamtion> _oilAnimation;

  BOOST_DESCRIBE_CLASS(OilItem, (HandlePickStepItem), (), (), (_tfMove, _oilAnimation))
};
CONTENT_TYPE(OilItem);

}  // namespace Noodles
