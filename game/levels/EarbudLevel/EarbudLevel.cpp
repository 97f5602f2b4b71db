// The level, and the three groups that clean the inside of the case.
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "game/framework/AudioManager.h"
#include "game/kits/group/CloseUp.h"
#include "game/kits/group/GroupStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Quilmar::LevelCleanAirpod {

using CleanHeadphone::GroupStepBase;
using CleanHeadphone::ToolGroup;

// Starts and wins the earbud case level, and takes the view into the case and out again.
// StepCleanInside1 turns the case, zooms in and swaps it for the cleaning phase, while
// StepCleanInside2 swaps back and zooms out. Both find the level above them at wake and change its
// background along with the swap. StepCleanInsideBox adds nothing to its tool group.
constexpr float kView = 6;
constexpr Vec2 kWells{-0.7f, 1.4f};  // of the case that lies on its side

class CleanAirpodsLevel : public GameLevel {
 public:
  void StartLevel() override {
    CloseUp::Frame({}, kView);
    _canvas->SetKind(ECanvas::Level);
    SetNormalBackground();
    GameLevel::StartLevel();
  }
  void EndLevel() override {
    GameLevel::EndLevel();
    _fxBling->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::SFX_Blink, 1, 0.2f);
    LevelManager::Instance().WinLevel(1.5f);
  }
  void SetNormalBackground() { _bg->SetImage(_normalBg); }
  void SetSecondBackground() { _bg->SetImage(_secondBg); }

 private:
  Ref<Canvas> _canvas;
  Ref<Picture> _bg;
  Image _normalBg;
  Image _secondBg;
  Ref<SceneObject> _fxBling;

  BOOST_DESCRIBE_CLASS(CleanAirpodsLevel, (GameLevel), (), (), (_canvas, _bg, _normalBg, _secondBg, _fxBling))
};
CONTENT_TYPE(CleanAirpodsLevel);

// Turns the case on its side and moves in. The view stays for the next group.
class StepCleanInside1 : public GroupStepBase {
 public:
  void StartStep() override {
    _currentPhase->SetActive(true);
    _beforePhase->SetActive(false);
    GroupStepBase::StartStep();
    // Turning, zooming and swapping are chained by callbacks, so each begins only when the one
    // before is complete.
    Turn(*_horizontalPhase, 90, 1).Local().OnComplete({this, &StepCleanInside1::OnZoomCamera});
  }

  void OnWake() override { _cleanAirpodsLevel = Object().FindAbove<CleanAirpodsLevel>(); }

 private:
  void OnZoomCamera() { CloseUp::ZoomIn(kWells, {this, &StepCleanInside1::ShowWells}); }
  // The turned case is replaced and the view reset in the same call, so the cleaning phase is seen
  // from the normal frame and not through the zoom. The tools come last, which keeps them away
  // during the turn and the zoom.
  void ShowWells() {
    _cleanAirpodsLevel->SetSecondBackground();
    _horizontalPhase->SetActive(false);
    CloseUp::Frame({}, kView);
    _cleaningPhase->SetActive(true);
    ShowTools();
  }

  Ref<SceneObject> _currentPhase;
  Ref<SceneObject> _beforePhase;
  Ref<SceneObject> _horizontalPhase;
  Ref<SceneObject> _cleaningPhase;
  Ref<CleanAirpodsLevel> _cleanAirpodsLevel;

  BOOST_DESCRIBE_CLASS(StepCleanInside1, (GroupStepBase), (), (),
                       (_currentPhase, _beforePhase, _horizontalPhase, _cleaningPhase))
};
CONTENT_TYPE(StepCleanInside1);

class StepCleanInsideBox : public ToolGroup {
  BOOST_DESCRIBE_CLASS(StepCleanInsideBox, (ToolGroup), (), (), ())
};
CONTENT_TYPE(StepCleanInsideBox);

// Ends when the camera is back from the wells.
class StepCleanInside2 : public ToolGroup {
 public:
  void OnWake() override { _cleanAirpodsLevel = Object().FindAbove<CleanAirpodsLevel>(); }

 private:
  void Finish() override {
    _cleanAirpodsLevel->SetNormalBackground();
    _dirtyHolder->SetActive(false);
    _cleaningPhase->SetActive(false);
    _horizontalPhase->SetActive(true);
    // The case returns already framed close to the wells, at size 2, so the way out starts near
    // and widens to 6.
    CloseUp::Frame(kWells, 2);
    // The base Finish is held back until the camera has arrived, and the frame is set once more to
    // its resting view before that.
    OnZoomCamera({this, [this] {
                    CloseUp::Frame({}, kView);
                    ToolGroup::Finish();
                  }});
  }
  // Both tweens wait 0.2 s and run for 1 s, so they end together after 1.2 s and one callback on
  // the move is enough. A change to either time has to be made to both.
  static void OnZoomCamera(Callback<> onCompleted) {
    Camera& camera = CameraController::Instance().Camera();
    Zoom(camera, kView, 1).Delay(0.2f).Ease(EEase::Linear);
    Move(camera, {0, 0, -10}, 1).Delay(0.2f).OnComplete(std::move(onCompleted));
  }

  Ref<SceneObject> _horizontalPhase;
  Ref<SceneObject> _cleaningPhase;
  Ref<SceneObject> _dirtyHolder;
  Ref<CleanAirpodsLevel> _cleanAirpodsLevel;

  BOOST_DESCRIBE_CLASS(StepCleanInside2, (ToolGroup), (), (),
                       (_horizontalPhase, _cleaningPhase, _dirtyHolder))
};
CONTENT_TYPE(StepCleanInside2);

}  // namespace Quilmar::LevelCleanAirpod
