/*
 * Runs the heating of a stove from one tap to a timed end. The start binds the button and shows
 * the hints; the tap blocks further input, starts sound, effects, clock and counter, and sets the
 * timer that ends the step. The cooking sound is left on there and is stopped by
 * SetCookingState(true).
 */
#include "game/kits/ingredients/TurnOnTheStove.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/VibrationManager.h"

CONTENT_TYPE(TurnOnTheStove);

namespace {

// A stove may do without some of its parts.
void Show(const Ref<SceneObject>& part, bool isShown) {
  if (part) part->SetActive(isShown);
}

}  // namespace

void TurnOnTheStove::SetCookingState(bool isCooked) {
  if (isCooked) AudioManager::Instance().StopSound(_soundCookingName);
}

void TurnOnTheStove::StartStep() {
  MiniStepBase::StartStep();
  _stoveButton->AddClickEvent({this, &TurnOnTheStove::ClickStoveButton});
  Show(_goCircleHighlight, true);
  if (_isShowTutorial)
    _tutorial->OnShowTutorial(TutorialType::BottomLeft, "Tap on the button", _tfTutorialPos->Position());
}

void TurnOnTheStove::ClickStoveButton() {
  isInteractionDone = true;
  if (_isShowTutorial) _tutorial->OnHideTutorial();
  if (_waitTime > 0.1f) {
    _clock->SetActive(true);
    _clock->LoadProgress(_waitTime);
  }
  Show(goPreventClick, true);
  // A second tap would set a second timer and end the step twice.
  _stoveButton->RemoveClickEvent({this, &TurnOnTheStove::ClickStoveButton});
  VibrationManager::Instance().Vibrate();
  AudioManager::Instance().PlaySound(ESound::SFX_Stove_Btn);
  AudioManager::Instance().PlaySound(_soundCookingName, 1, 0, true);
  Show(_goCircleHighlight, false);
  if (_txtNumber) CountHeat();
  Show(_goButtonOn, true);
  Show(_goElectricOn, true);
  for (const auto& effect : _fxList) effect->Play();
  After(_waitTime, [this] { EndCooking(); });
}

// In tens.
void TurnOnTheStove::CountHeat() {
  _txtNumber->Object().SetActive(true);
  Animate(*_txtNumber, 0, 100, _heatTime, [this](float heat) {
    // Integer division drops the units: 37.9 becomes 37, then 3, then 30. So 100 shows only when
    // the count is complete.
    _txtNumber->SetText(std::to_string(static_cast<int>(heat) / 10 * 10));
  }).Ease(EEase::Linear);
}

void TurnOnTheStove::EndCooking() {
  if (_clock) _clock->SetActive(false);
  Show(goPreventClick, false);
  EndStep();
}
