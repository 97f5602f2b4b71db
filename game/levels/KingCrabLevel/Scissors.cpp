/*
 * Carries a cut from the scissors' tip to the part it touches. The head's trigger finds an
 * ICrabLeg and cuts it, then raises its own OnCut for those registered through Scissors. Cut keeps
 * one order for all parts and leaves the look to ComeOff, which moves, fades or repaints them.
 */
#include "game/levels/KingCrabLevel/Scissors.h"

#include "game/framework/AudioManager.h"

namespace LevelKingCrab {

CONTENT_TYPE(ICrabLeg);
CONTENT_TYPE(ScissorsHead);
CONTENT_TYPE(ShellInside);

void ICrabLeg::Cut() {
  OnCut.Raise();
  ComeOff();
  // With its collider off the part can't set off the tip again, which is what limits it to one
  // cut.
  SetInteractable(false);
}

void ICrabLeg::SetInteractable(bool isInteractable) { Object().Get<Collider>()->SetEnabled(isInteractable); }

void ShellInside::ComeOff() {
  Picture& picture = *Object().Get<Picture>();
  // Tweens already running on the part would pull against the slide and the fade.
  KillTweens(Object());
  KillTweens(picture);
  MoveX(*this, _moveValue, 1).By();
  Fade(picture, 0, 1).Delay(0.2f);
}

void ScissorsHead::OnWake() {
  if (!_collider) _collider = Object().Get<Collider>();
  if (!_scissors) _scissors = Object().FindAbove<Scissors>();
  _draggable = Object().FindAbove<Vessar::Draggable>();
}

void ScissorsHead::OnTriggerEnter(Collider& other) {
  // A tip that is not in the hand, or whose blades are already busy, passes over a leg without
  // cutting it.
  if (_scissors->IsCutting() || !_draggable->IsDragging()) return;
  Ref<ICrabLeg> part = other.Object().Get<ICrabLeg>();
  if (!part) return;
  part->Cut();
  OnCut.Raise();
}

CONTENT_TYPE(Scissors);

void Scissors::StartCutting(int loopCount, Callback<> onComplete) {
  _isCutting = true;
  _sequence.Kill();
  Sequence stroke(*this);
  stroke.Then(Turn(*_scissorsLeft, -_angle, _duration).Local().Ease(EEase::Linear));
  stroke.With(Turn(*_scissorsRight, _angle, _duration).Local().Ease(EEase::Linear));
  // With 15 degrees and 0.2 seconds, two loops open and close the blades in 0.4 seconds. An odd
  // count leaves them turned until StopCutting sets both angles to zero.
  _sequence = stroke.Loops(loopCount, ELoop::BackAndForth).OnComplete(std::move(onComplete));
  AudioManager::Instance().PlaySound(ESound::SFX_Cut_Cutting);
}

void Scissors::StopCutting() {
  _sequence.Kill();
  _scissorsLeft->SetLocalAngles({});
  _scissorsRight->SetLocalAngles({});
  _isCutting = false;
}

// A leg moves away from the body, and may fade.
class CrabLeg : public ICrabLeg {
 public:
  enum class MoveDirection { Left, Right, Up, Down };
  BOOST_DESCRIBE_NESTED_ENUM(MoveDirection, Left, Right, Up, Down)

 protected:
  void ComeOff() override {
    // Indexed by MoveDirection, so the two must keep the same order: Down is 3 and picks {0, -1}.
    constexpr Vec3 kWays[] = {{-1, 0}, {1, 0}, {0, 1}, {0, -1}};
    if (_isFadeAway) Fade(*Object().Get<Visual>(), 0, 1);
    Move(*this, kWays[static_cast<int>(_moveDirection)] * _moveValue, 1).By();
  }

 private:
  MoveDirection _moveDirection = MoveDirection::Left;
  bool _isFadeAway = false;
  float _moveValue = 0;

  BOOST_DESCRIBE_CLASS(CrabLeg, (ICrabLeg), (), (), (_moveDirection, _isFadeAway, _moveValue))
};
CONTENT_TYPE(CrabLeg);

// A claw stays where it is and shows its meat.
class CrabClaw : public ICrabLeg {
 protected:
  void ComeOff() override {
    After(0.2f, [this] { Object().Get<Picture>()->SetImage(_sprite); });
  }

 private:
  Image _sprite;

  BOOST_DESCRIBE_CLASS(CrabClaw, (ICrabLeg), (), (), (_sprite))
};
CONTENT_TYPE(CrabClaw);

}  // namespace LevelKingCrab
