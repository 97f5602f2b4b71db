#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/sorting/FlowerDraggable.h"
#include "game/kits/sorting/LeafDrop.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace FlowerLevel {

// A plant that looks for its place in the bowl.
class FlowerSort : public LeafDrop {
 public:
  void OnEnabled() override { LevelRest::OnChange.Add(this, &FlowerSort::OnRest); }
  void OnDisabled() override { LevelRest::OnChange.Remove(this, &FlowerSort::OnRest); }

 private:
  int PlacedOrder() const override { return _targetSortingOrder - 2; }
  void OnRest(bool rests) {
    if (rests) Lower();
  }

  BOOST_DESCRIBE_CLASS(FlowerSort, (LeafDrop), (), (), ())
};
CONTENT_TYPE(FlowerSort);

// Makes the picture on its object as wide as the screen. Only a square one keeps its shape.
class ScaleToFullWidth : public Component {
 public:
  void OnFirstFrame() override {
    Ref<Picture> picture = Object().Get<Picture>();
    if (!picture) return;
    Vec2 size = picture->WorldBounds().Size();
    float across = Camera::Level().Visible().Size().x / size.x;
    Object().SetScale({across, across * size.y / size.x, Object().Scale().z});
  }

  BOOST_DESCRIBE_CLASS(ScaleToFullWidth, (Component), (), (), ())
};
CONTENT_TYPE(ScaleToFullWidth);

// What happens between the steps, whose events call it.
class EvecheriaSortController : public Component {
 public:
  // All rises into view, a little to the left: the tool lies on the right.
  void StartLevel() {
    CameraController::Instance().SetSize(7.5f, false);
    CameraController::Instance().SetPosition(0, 0);
    _holder->SetLocalPosition({-0.4f, -15, 0});
    MoveY(*_holder, 0, 0.8f).Local().OnComplete({this, &EvecheriaSortController::TakeHomes});
  }
  void ShowCorrectItem1() { HeartHandler::Instance().Correct(); }
  void OnDoneStep1() { MoveX(*_holder, 0, 0.5f).Local(); }
  void OnDoneLevel() {
    Zoom(CameraController::Instance().Camera(), 6, 1).OnComplete({this, &EvecheriaSortController::Win});
  }

 private:
  void TakeHomes() {
    _draggable->SetEnabled(true);
    _draggable->ResetStartPosition();
    for (const auto& flower : _listItemDraggable) flower->ResetInitPosition();
  }

  void Win() {
    _fxBlink->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(2);
  }

  Ref<SceneObject> _holder;
  Ref<Vessar::Draggable> _draggable;
  Ref<Effect> _fxBlink;
  std::vector<Ref<EvecheriaSort::ItemDraggable>> _listItemDraggable;

  BOOST_DESCRIBE_CLASS(EvecheriaSortController, (Component),
                       (StartLevel, ShowCorrectItem1, OnDoneStep1, OnDoneLevel), (),
                       (_holder, _draggable, _fxBlink, _listItemDraggable))
};
CONTENT_TYPE(EvecheriaSortController);

}  // namespace FlowerLevel
