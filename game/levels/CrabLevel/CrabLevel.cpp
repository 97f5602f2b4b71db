/*
 * Sets the camera and shows the background when the crab level starts, and lets a progress bar
 * start empty and hide itself after a short delay.
 */
#include "game/levels/CrabLevel/CrabLevel.h"

#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"

namespace Tovari::CrabLevel {

class CrabLevelController : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    CameraController::Instance().SetSize(5, false);
    CameraController::Instance().SetPosition(0, 0);
    _backgroundCanvas->SetActive(true);
  }

 private:
  Ref<SceneObject> _backgroundCanvas;

  BOOST_DESCRIBE_CLASS(CrabLevelController, (GameLevel), (), (), (_backgroundCanvas))
};
CONTENT_TYPE(CrabLevelController);

CONTENT_TYPE(ProgressBar);

void ProgressBar::SetDisable() {
  _tween = AfterReal(0.36f, [this] { Object().SetActive(false); });
}

void ProgressBar::OnEnabled() {
  // A delay still running here would hide the newly shown bar.
  _tween.Stop();
  SetProgress(0);
}

}  // namespace Tovari::CrabLevel
