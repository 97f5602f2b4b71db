/*
 * Turns the tool's place into a pour, frame by frame: over the vessel's box it starts `TiltPour`,
 * elsewhere it stops it, and the seconds of full stream add up until they suffice.
 */
#include "game/kits/common/PourOver.h"

#include "engine/scene/Clock.h"

CONTENT_TYPE(PourOver);

void PourOver::OnWake() {
  _inHand = _way.vessel->LocalPosition();
  TiltPour::Of(*this).Set(_way).OnPouring.Add(
      this, [this](bool isPouring) { (isPouring ? OnPouring : OnPausePouring).Raise(); });
}

void PourOver::OnFrame() {
  TiltPour& pour = TiltPour::Of(*this);
  bool isOver =
      _flowed < _seconds && _tool->IsDragging() && _vessel->WorldBounds().Contains(_tool->Position());
  // Only a change is passed on; otherwise each idle frame would end the stream anew.
  if (isOver != pour.IsStarted()) pour.SetPouring(isOver);
  PlaceBody(isOver);
  if (!pour.IsPouring()) return;
  _flowed += Clock::DeltaTime();
  if (_flowed < _seconds) return;
  pour.Stop();
  OnPourCompleted.Raise();
}

void PourOver::PlaceBody(bool isOver) {
  constexpr float kWaySeconds = 0.25f;
  float step = Clock::DeltaTime() / kWaySeconds;
  _share = Clamp01(_share + (isOver ? step : -step));
  SceneObject& body = *_way.vessel;
  // Back to the hand first, so that the blend doesn't start from the last frame's result. At a
  // `_share` of 0.5, reached after 0.125 s, the body is halfway.
  body.SetLocalPosition(_inHand);
  if (_share > 0) body.SetPosition(Lerp(body.Position(), _place->Position(), _share));
}
