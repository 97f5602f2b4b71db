#include "engine/draw/Camera.h"
#include "game/shell/level/CameraController.h"

// Backgrounds that cover the whole screen, whatever its shape. They keep their places.
class AutofullBackground : public Component {
 public:
  void OnFirstFrame() override {
    for (auto& background : _backgrounds) background->SetSize(Camera::Level().MostVisible().Size());
  }

 private:
  std::vector<Ref<Picture>> _backgrounds;

  BOOST_DESCRIBE_CLASS(AutofullBackground, (Component), (), (), (_backgrounds))
};
CONTENT_TYPE(AutofullBackground);

namespace Vessar {

// Sets the camera for its level: in the middle, as wide on every screen. One background may cover what it
// sees.
class AutoResponsive : public Component {
 public:
  void OnWake() override {
    CameraController& camera = CameraController::Instance();
    camera.SetPosition(0, 0);
    camera.SetSize(orthographicSize, true);
    if (_background) _background->SetSize(Camera::Level().MostVisible().Size());
  }

 private:
  float orthographicSize = 6;
  Ref<Picture> _background;

  BOOST_DESCRIBE_CLASS(AutoResponsive, (Component), (), (), (orthographicSize, _background))
};
CONTENT_TYPE(AutoResponsive);

}  // namespace Vessar
