#pragma once
#include "engine/motion/Clip.h"
#include "engine/motion/Tween.h"
#include "game/framework/Sounds.h"

// Work that goes on only while the finger holds something, or holds it and moves: cutting, stirring,
// pounding. What was done is kept while it rests. The hold ends with the finger's release, wherever that is,
// with a pause, a win or a loss, and when the object is hidden; it takes a new press to go on.
//
//   HeldWork::Of(*this)
//       .HeldBetween(_button->OnButtonPressed, _button->OnButtonReleased)
//       .WhileMoving()
//       .Drives(Fade(*_batter, 1, 4).OnComplete({this, &Stir::EndStep}))
//       .Drives(*_whisk)
//       .Sounds(ESound::SFX_Wiping);
//
// Its object must be shown meanwhile. The step calls `End` when it is done.
class HeldWork : public Component {
 public:
  // It begins to work, or to rest.
  Event<bool> OnWorking;
  // In every frame of work.
  Event<> OnWorkFrame;

  static HeldWork& Of(SceneObject& object) { return object.GetOrAdd<HeldWork>(); }

  // ---- What it is, said before the first press

  // In place of calling `Press` and `Release` oneself.
  HeldWork& HeldBetween(Event<>& pressed, Event<>& released);
  // Only frames count in which the finger has moved, and is this many units from where it last counted.
  HeldWork& WhileMoving(float leastWay = 0);
  // These stand still from now on, but for the work.
  HeldWork& Drives(Tween tween);
  HeldWork& Drives(ClipPlayer& clips);
  // It begins anew after each rest.
  HeldWork& Sounds(ESound sound, bool isLoop = true);
  HeldWork& Buzzes(int milliseconds, int amplitude = 100);

  // ---- While it runs

  void Press();
  void Release();
  // Rests, takes no press and drives nothing any more, until it is told anew what it is. Clips are left
  // at the speed 0.
  void End();
  bool IsHeld() const { return _isHeld; }
  bool IsWorking() const { return _isWorking; }

  void OnWake() override;
  void OnFrame() override;
  void OnDisabled() override { Release(); }

 private:
  bool TakeMove();
  void SetWorking(bool isWorking);
  void SetSounding(bool isOn);

  bool _needsMoving = false;
  float _leastWay = 0;
  std::vector<Tween> _tweens;
  std::vector<Ref<ClipPlayer>> _clips;
  ESound _sound = ESound::None;
  bool _isLoop = true;
  int _buzzMilliseconds = 0;
  int _buzzAmplitude = 100;

  bool _isEnded = false;
  bool _isHeld = false;
  bool _isWorking = false;
  Vec2 _lastPixel;
  Vec3 _lastPoint;

  BOOST_DESCRIBE_CLASS(HeldWork, (Component), (OnWorking, OnWorkFrame, Press, Release, End), (),
                       (_needsMoving, _leastWay, _clips, _sound, _isLoop))
};
