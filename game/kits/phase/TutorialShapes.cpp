/*
 * Moves a hand along the listed points in an endless loop, until EndTutorial hides it.
 */
#include "game/kits/phase/TutorialShapes.h"

CONTENT_TYPE(TutorialTemplate);
CONTENT_TYPE(HandPath);
CONTENT_TYPE(SelfEffect);

void HandPath::StartTutorial() {
  // A second start would otherwise leave the earlier endless tween pulling at the same hand.
  _tutorialTween.Kill();
  std::vector<Vec3> path;
  for (const auto& point : pathList) path.push_back(point->Position());
  tfHand->SetPosition(path.at(0));
  tfHand->SetActive(true);
  _tutorialTween =
      Follow(*tfHand, std::move(path), animationTime, false).Ease(EEase::Linear).Loops(-1, loopType);
}

void HandPath::EndTutorial() {
  tfHand->SetActive(false);
  _tutorialTween.Kill();
}
