/*
 * Runs a pour as a chain of tweens: `Start` turns the vessel, the end of that calls `Flow`, which
 * grows the stream, and the end of that calls `Pulse`, where pouring counts as begun. `_turn` and
 * `_flow` hold the running links, so that a stop can break the chain at either. `_isStarted`
 * covers the whole chain, `_isPouring` only the full stream.
 */
#include "game/kits/common/TiltPour.h"

#include "game/kits/common/LoopSounds.h"

CONTENT_TYPE(TiltPour);

TiltPour& TiltPour::Set(Way way) {
  _way = std::move(way);
  return *this;
}

void TiltPour::Start() {
  if (std::exchange(_isStarted, true)) return;
  _turn.Kill();
  _turn = Turn(*_way.vessel, _way.angle, _way.tiltSeconds).Local().OnComplete({this, &TiltPour::Flow});
}

void TiltPour::Flow() {
  if (!_canPour) return;
  if (!_way.soundWaitsForStream) LoopSounds::Of(*this).Play(_way.sound);
  if (!_way.stream) return Pulse();
  _way.stream->SetScale(0);
  _way.stream->SetActive(true);
  _flow = Scale(*_way.stream, _way.size, _way.growSeconds).OnComplete({this, &TiltPour::Pulse});
}

void TiltPour::Pulse() {
  LoopSounds::Of(*this).Play(_way.sound);
  if (_way.stream && _way.pulseSeconds > 0) {
    _flow = Scale(*_way.stream, _way.pulseSize, _way.pulseSeconds)
                .Ease(EEase::Linear)
                .Loops(-1, ELoop::BackAndForth);
  }
  _isPouring = true;
  OnPouring.Raise(true);
}

void TiltPour::Stop(Callback<> onUpright) {
  if (std::exchange(_isStarted, false)) {
    _turn.Kill();
    _turn = Turn(*_way.vessel, 0, _way.backSeconds).Local().Delay(_way.backDelay);
    _turn.OnComplete({this, [this] { OnUpright.Raise(); }});
  }
  // Whether a way back is still running decides who calls `onUpright`: the tween at its end, or
  // this method below, once the stream has ended.
  bool isUpright = !_turn.IsActive();
  _turn.OnComplete(onUpright);
  EndStream();
  if (isUpright) onUpright();
}

void TiltPour::StopAtOnce() {
  _isStarted = false;
  _turn.Kill();
  if (_way.vessel) _way.vessel->SetLocalAngles({});
  EndStream();
}

void TiltPour::EndStream() {
  _flow.Kill();
  if (Ref<LoopSounds> sounds = Object().Get<LoopSounds>()) sounds->Stop(_way.sound);
  if (_way.stream) {
    _way.stream->SetActive(false);
    _way.stream->SetScale(0);
  }
  // False is told only after a true: a stop during the tilt or the growth raises nothing.
  if (std::exchange(_isPouring, false)) OnPouring.Raise(false);
}

// Hidden in the middle of it, nobody might stop it.
void TiltPour::OnDisabled() {
  if (_isStarted && _way.vessel) Stop();
}
