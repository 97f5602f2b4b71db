#pragma once
#include "engine/touch/Collider.h"
#include "game/framework/Sounds.h"
#include "game/kits/phase/DraggableObject.h"
#include "game/shell/level/Timer.h"

// An area that sounds while a tool tagged "Sound" rubs over it; or, looped, for as long as the tool is in it.
class PlayingSoundInArea : public Component {
 public:
  // The area answers from now on; it makes no sound by itself.
  void PlaySound() { _collider2D->SetEnabled(true); }
  void StopSound();
  ::Collider& Collider2D() const { return *_collider2D; }

  void OnWake() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  void OnRest(bool rests);
  void Silence();

  ESound _soundName = ESound::None;
  float _volume = 1;
  float _delayPlayTime = 0.1f;      // the shortest time between two starts
  float _delayStopStayTime = 0.1f;  // how long the tool may rest
  float _delayStopExitTime = 0.1f;
  bool _isSoundLoop = false;
  Ref<::Collider> _collider2D = ".";
  Vec2 _previousPosition;
  Timer _timerDeplayPlay;
  Timer _timerDelayStop;
  bool _isDifferentPosition = false;
  Running _timeDelayExitRoutine;

  BOOST_DESCRIBE_CLASS(PlayingSoundInArea, (Component), (PlaySound, StopSound), (),
                       (_soundName, _volume, _delayPlayTime, _delayStopStayTime, _delayStopExitTime,
                        _isSoundLoop, _collider2D))
};

// Lets an area sound only while one tool is held.
class SoundSubcribeHandler : public Component {
 public:
  void SubcribeEvent();

 protected:
  virtual DraggableObject& Tool() const { return *_draggableObject; }

 private:
  Ref<PlayingSoundInArea> _playSound;
  Ref<DraggableObject> _draggableObject;

  BOOST_DESCRIBE_CLASS(SoundSubcribeHandler, (Component), (SubcribeEvent), (), (_playSound, _draggableObject))
};

class SoundScratchSubcribeHandler : public SoundSubcribeHandler {
 protected:
  DraggableObject& Tool() const override { return *_dragScratchObject; }

 private:
  Ref<DraggableObject> _dragScratchObject;

  BOOST_DESCRIBE_CLASS(SoundScratchSubcribeHandler, (SoundSubcribeHandler), (), (), (_dragScratchObject))
};
