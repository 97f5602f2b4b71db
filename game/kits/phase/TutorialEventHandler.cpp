/*
 * Waits TutorialDisappearTime seconds after StartCounting, then shows the hint once.
 */
#include "game/kits/phase/TutorialEventHandler.h"

CONTENT_TYPE(TutorialEventHandler);

void TutorialEventHandler::StartCounting() {
  StopCounting();
  countingRoutine = StartRoutine(Count());
}

Task TutorialEventHandler::Count() {
  co_await Seconds(TutorialDisappearTime);
  PlayTutorial();
}
