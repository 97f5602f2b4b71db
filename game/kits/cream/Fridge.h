#pragma once
#include "engine/canvas/Widgets.h"
#include "engine/draw/Canvas.h"

namespace LevelCream2 {

// A clock with two hands, on which some hours go by.
class Clock : public Component {
 public:
  Clock& SetActive(bool isActive);
  Clock& StartClock(Callback<> onCompleted);

 private:
  Ref<SceneObject> _hourHand;
  Ref<SceneObject> _minuteHand;  // rests at 90 degrees, for its pass to be a whole turn
  float _duration = 1;           // seconds of one hour
  int _targetHour = 3;           // five at most: the hour hand takes the shortest way

  BOOST_DESCRIBE_CLASS(Clock, (Component), (), (), (_hourHand, _minuteHand, _duration, _targetHour))
};

// A second base for steps: a button shuts the fridge, and a clock runs. The step plays the ticking.
class Fridge {
 protected:
  void HideFridge();
  void OpenFridge();
  void ShutFridge(Callback<> onTimesUp);
  void RingFridge();

  Ref<SceneObject> _fridgeOpen;
  Ref<SceneObject> _fridgeClose;
  Ref<Clock> _clock;
  Ref<Canvas> _stepCanvas;
  Ref<Button> _btnStart;

  BOOST_DESCRIBE_CLASS(Fridge, (), (), (_fridgeOpen, _fridgeClose, _clock, _stepCanvas, _btnStart), ())
};

}  // namespace LevelCream2
