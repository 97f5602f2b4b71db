#pragma once
#include "engine/canvas/Widgets.h"

// What stands in for a rewarded video: a card that counts down, and can be closed before it is over.
class VideoCard : public Component {
 public:
  Event<> OnWatched;  // to the end
  Event<> OnClosed;   // the last thing it tells, whatever came before

  // Real seconds: the game may be paused behind it.
  void Play(float seconds);
  void Close();

  void OnFrame() override;

 private:
  float _length = 0;
  float _left = 0;
  bool _isClosed = false;
  Ref<SceneObject> _card = "Card";
  Ref<Label> _countdown = "Countdown";
  Ref<Picture> _bar = "Bar";

  BOOST_DESCRIBE_CLASS(VideoCard, (Component), (OnWatched, OnClosed, Close), (), (_card, _countdown, _bar))
};
