#pragma once
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"
#include "game/kits/condition/Draggable.h"

namespace LevelKingCrab {

// What the scissors can cut, once.
class ICrabLeg : public Component {
 public:
  Event<> OnCut;

  void Cut();
  void SetInteractable(bool isInteractable);

 protected:
  virtual void ComeOff() = 0;

  BOOST_DESCRIBE_CLASS(ICrabLeg, (Component), (OnCut, SetInteractable), (), ())
};

class Scissors;

// The cutting tip. In the hand it cuts what it comes upon while the blades are idle.
class ScissorsHead : public Component {
 public:
  Event<> OnCut;

  void SetInteractable(bool isInteractable) { _collider->SetEnabled(isInteractable); }

  void OnWake() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<Collider> _collider;
  Ref<Scissors> _scissors;
  Ref<Vessar::Draggable> _draggable;

  BOOST_DESCRIBE_CLASS(ScissorsHead, (Component), (OnCut), (), (_collider, _scissors))
};

class Scissors : public Component {
 public:
  // From the start of a cut until `StopCutting`.
  bool IsCutting() const { return _isCutting; }
  // Each loop is one stroke, to or fro; -1 goes on without end.
  void StartCutting(int loopCount, Callback<> onComplete = {});
  void StopCutting();
  // Whether the tip cuts what it touches.
  void SetInteractable(bool isInteractable) { _scissorsHead->SetInteractable(isInteractable); }
  void RegisterCutCallback(const Callback<>& action) { _scissorsHead->OnCut.Add(action); }
  void UnregisterCutCallback(const Callback<>& action) { _scissorsHead->OnCut.Remove(action); }

 private:
  Ref<SceneObject> _scissorsLeft;
  Ref<SceneObject> _scissorsRight;
  Ref<ScissorsHead> _scissorsHead;
  float _angle = 15;
  float _duration = 0.2f;  // of one stroke
  Tween _sequence;
  bool _isCutting = false;

  BOOST_DESCRIBE_CLASS(Scissors, (Component), (StopCutting, SetInteractable), (),
                       (_scissorsLeft, _scissorsRight, _scissorsHead, _angle, _duration))
};

// A soft part inside the shell.
class ShellInside : public ICrabLeg {
 protected:
  void ComeOff() override;

 private:
  float _moveValue = 0;

  BOOST_DESCRIBE_CLASS(ShellInside, (ICrabLeg), (), (), (_moveValue))
};

}  // namespace LevelKingCrab
