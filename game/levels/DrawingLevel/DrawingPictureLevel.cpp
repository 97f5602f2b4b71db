/*
 * Holds the level's opening and ending, and the steps that bring the tools in, take them out and
 * frame the picture. The level sets the camera when it wakes and shows the hearts at its start;
 * its end is a zoom followed by the win. The steps prepare their objects in InitStep, animate them
 * in StartStep and call CountCondition only when the animation is over.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/flyin/ToolSlide.h"
#include "game/levels/DrawingLevel/JudgingStep.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace LevelDrawingPicture {

// A sheet is taped over a canvas and gets a round hole. Through that the picture is painted, and then framed.
class DrawingPictureLevel : public GameLevel {
 public:
  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(12, false);
  }

  void StartLevel() override {
    GameLevel::StartLevel();
    HeartHandler::Instance().ShowHeart(true);
  }

  void EndLevel() override {
    // The base class's EndLevel is put off until Win, so the level isn't ended or won before the
    // one second zoom from size 12 to 11 is over.
    Zoom(CameraController::Instance().Camera(), 11, 1).OnComplete({this, &DrawingPictureLevel::Win});
  }

 private:
  void Win() {
    _blinkParticle->Play();
    GameLevel::EndLevel();
    PlayIfAny(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(2);
  }

  Ref<Effect> _blinkParticle;

  BOOST_DESCRIBE_CLASS(DrawingPictureLevel, (GameLevel), (), (), (_blinkParticle))
};
CONTENT_TYPE(DrawingPictureLevel);

// The tools slide in from the right, and are locked until they have arrived.
class StepShowTools : public ConditionStep {
 public:
  // Parking happens at initialisation, so the tools are already out of place before this step's
  // turn comes.
  void InitStep() override { ToolSlide::Park(_tools, 10); }

  void StartStep() override {
    ConditionStep::StartStep();
    ShowTools({this, CountCondition});
  }

 private:
  void ShowTools(Callback<> onComplete) { ToolSlide::In(*this, _tools, 0.5f, std::move(onComplete)); }

  std::vector<Ref<SceneObject>> _tools;

  BOOST_DESCRIBE_CLASS(StepShowTools, (ConditionStep), (), (), (_tools))
};
CONTENT_TYPE(StepShowTools);

class StepHideTools : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    HideTools({this, CountCondition});
  }

 private:
  // The offset has the opposite sign to the 10 used for parking in StepShowTools, so the tools
  // leave on the other side from where they came in.
  void HideTools(Callback<> onComplete) { ToolSlide::Out(*this, _tools, -10, 0.5f, std::move(onComplete)); }

  std::vector<Ref<SceneObject>> _tools;

  BOOST_DESCRIBE_CLASS(StepHideTools, (ConditionStep), (), (), (_tools))
};
CONTENT_TYPE(StepHideTools);

// The frame slides over the picture.
class StepEnd : public ConditionStep {
 public:
  void InitStep() override {
    // Only x is changed; the frame keeps its own height and depth, and Frame later brings x from
    // 16 to 0.
    _pictureFrame->SetPosition(_pictureFrame->Position().WithX(16));
    _pictureFrame->SetActive(false);
    _decor->SetActive(false);
  }

  void StartStep() override {
    ConditionStep::StartStep();
    Run(Frame());
  }

 private:
  Task Frame() {
    _pictureFrame->SetActive(true);
    // The decor and the count both wait for the frame to arrive, so the step isn't counted while
    // the picture is still uncovered.
    co_await MoveX(*_pictureFrame, 0, 0.5f).Ease(EEase::Linear);
    _decor->SetActive(true);
    CountCondition();
  }

  Ref<SceneObject> _pictureFrame;
  Ref<SceneObject> _decor;

  BOOST_DESCRIBE_CLASS(StepEnd, (ConditionStep), (), (), (_pictureFrame, _decor))
};
CONTENT_TYPE(StepEnd);

}  // namespace LevelDrawingPicture
