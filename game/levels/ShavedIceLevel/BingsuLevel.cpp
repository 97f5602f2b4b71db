/*
 * Leads the player between two screens by sliding the camera, while the steps go on by their own
 * count. NextStep starts the button's animation at the listed steps, and a click there pauses it.
 * A click hides the waiting hand of the old screen, moves the index on and starts the slide; when
 * the camera arrives, the hand of the new screen is shown and the button works again.
 */
#include "engine/canvas/Widgets.h"
#include "engine/draw/Effect.h"
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/levels/ShavedIceLevel/HandCat.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace ShavedIceLevel {

// Two screens side by side, and a button that leads from one to the other. Steps don't wait for the camera.
class BingsuLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    _btnChangeScreen->OnClick.Add(this, &BingsuLevel::OnButtonChangeScreenClicked);
  }

  void NextStep() override {
    GameLevel::NextStep();
    // Asked after the base call, so that it goes by the step index as that call leaves it.
    if (AsksForOtherScreen()) _btnChangeScreenAnim->Play();
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    _fxSparkle->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(1);
  }

  void OnButtonChangeScreenClicked() {
    // Clicks are dropped from here until OnChangeScreenCompleted, so two slides can't overlap.
    if (std::exchange(_isChangingScreen, true)) return;
    AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
    // This must precede the change of index, which also picks the hand.
    ShowWaitingHand(false);
    // With two screens the index goes 0, 1, 0. _screens must not be empty, as its size is the
    // divisor.
    _currentScreenIndex = (_currentScreenIndex + 1) % _screens.size();
    bool isSecond = _currentScreenIndex == 1;
    CameraController::Instance().DoPosition(isSecond ? 15.1f : 0, 0, 0.36f,
                                            {this, &BingsuLevel::OnChangeScreenCompleted});
    // Back on the first screen at the last listed step, the button has done its work and goes. The
    // check for an empty list guards back().
    if (!isSecond && !_stepIndexToChangeScreen.empty() && currentStepIndex == _stepIndexToChangeScreen.back())
      SetActiveButton(false);
    _changeScreenImage->SetImage(_screenSprites.at(_currentScreenIndex));
    if (AsksForOtherScreen()) _btnChangeScreenAnim->Pause();
  }

  void OnChangeScreenCompleted() {
    ShowWaitingHand(true);
    _isChangingScreen = false;
  }

  void SetButtonInteractive(bool isInteractive) { _btnChangeScreen->SetInteractable(isInteractive); }
  void SetActiveButton(bool isActive) { _btnChangeScreen->Object().SetActive(isActive); }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSizeHasClamp(10, true);
  }

 private:
  bool AsksForOtherScreen() const {
    return std::ranges::count(_stepIndexToChangeScreen, currentStepIndex) > 0;
  }

  void ShowWaitingHand(bool isShown) {
    HandCat& hand = *_handObjects.at(_currentScreenIndex);
    // A hand that has got its thing has the flag cleared and is left as it is, so it isn't hidden
    // or shown by a change of screen.
    if (hand.BeforeHandActive) hand.Object().SetActive(isShown);
  }

  Ref<Button> _btnChangeScreen;
  Ref<Picture> _changeScreenImage;
  Ref<TweenPlayer> _btnChangeScreenAnim;
  std::vector<Ref<SceneObject>> _screens;
  std::vector<Image> _screenSprites;  // the button's icon on each screen
  std::vector<Ref<HandCat>> _handObjects;
  // The button calls at these steps. From the last one on, everything must lie on the first screen.
  std::vector<int> _stepIndexToChangeScreen;
  Ref<Effect> _fxSparkle;
  std::size_t _currentScreenIndex = 0;
  bool _isChangingScreen = false;

  BOOST_DESCRIBE_CLASS(BingsuLevel, (GameLevel), (SetButtonInteractive, SetActiveButton), (),
                       (_btnChangeScreen, _changeScreenImage, _btnChangeScreenAnim, _screens, _screenSprites,
                        _handObjects, _stepIndexToChangeScreen, _fxSparkle))
};
CONTENT_TYPE(BingsuLevel);

}  // namespace ShavedIceLevel
