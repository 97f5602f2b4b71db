#pragma once
#include "game/kits/phase/DragAndDropUI.h"

// The one that can also slide onto the screen and off it, and whose presses can be taken away altogether.
class DragAndDropByEventTrigger : public DragAndDropUI {
 public:
  DragAndDropByEventTrigger() { _takesPresses = false; }

  // Answers presses, until `RemoveAllEvent`. Happens by itself before the first frame unless switched off.
  void InitEvent();
  void RemoveAllEvent() override;

  // ---- Slides, between shares of the screen: (0, 0) is the lower left, (1, 1) the upper right.
  void InitPosition();
  void StartPosition(Callback<> onComplete = {});
  // After a short wait.
  void EndPosition(Callback<> onComplete = {});

  void OnFirstFrame() override;
  void OnPointerUp() override;

 protected:
  float moveTime = 0.2f;
  float delayTime = 0.5f;  // real seconds
  Vec3 initPosition;
  Vec3 startPosition;
  Vec3 endPosition;
  bool autoInitEvent = true;

  BOOST_DESCRIBE_CLASS(DragAndDropByEventTrigger, (DragAndDropUI),
                       (InitEvent, InitPosition, StartPosition, EndPosition),
                       (moveTime, delayTime, initPosition, startPosition, endPosition, autoInitEvent), ())
};
