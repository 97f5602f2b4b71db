/*
 * Drives the turns of the stamp level. Play starts Init, which hands the controller to the
 * stations and readies them for the current recipe, and ChangeStep then moves the desk on to
 * ingredients, cooking or sealing. A stamp accepted by the tray leads to GoNextRecipe, which
 * either runs Init again or shows the win. The recipe index picks the recipe and its order card,
 * while a separate cue index runs on through the whole level.
 */
#include "game/levels/StampLevel/StampLevel.h"

#include "game/framework/AudioManager.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace StampLevel {

CONTENT_TYPE(Station);
CONTENT_TYPE(StampMakerLevelController);
CONTENT_TYPE(StampMakerOrderController);
CONTENT_TYPE(StampMakerWinController);

void StampMakerLevelController::Play() {
  CameraController::Instance().SetSize(8, true);
  CameraController::Instance().SetPosition(0, 0);
  Run(Init());
}

Task StampMakerLevelController::Init() {
  _tool->Init(*this);
  _colorPalettes->Init(*this);
  _board->Init(*this);
  _stampController->Init(*this);
  _trayController->SetController(*this);
  _penTool->SetController(*this);
  // Comes after SetController: letting go of a held pen reaches the stamp through the controller.
  _penTool->ToggleUpdate(false);
  _sealController->Init(*this);
  _orderController->Init(*this);
  if (_currentRecipeIndex == 0) {
    co_await NextFrame();
    co_await PlayAnimInitLevel();
  }
  ChangeStep(EStampStep::AddIngredients);
}

Task StampMakerLevelController::PlayAnimInitLevel() {
  KillTweens(*_tfParent);
  co_await MoveY(*_tfParent, Utilities::GetMinXAndMinY().y, 1).From().Ease(EEase::OutBack);
}

Task StampMakerLevelController::PlayAnimHideLevel() { co_await _sealController->Hide(true); }

void StampMakerLevelController::ChangeStep(EStampStep step) {
  switch (step) {
    case EStampStep::AddIngredients:
      Run(OfferColors());
      break;
    case EStampStep::Cooking:
      EndCue();
      _colorPalettes->Hide(true);
      break;
    case EStampStep::Sealing:
      _sealController->Show(true);
      _penTool->SetActive(CurRecipeData().NeedScratchCard);
      BeginCue();
      break;
  }
}

Task StampMakerLevelController::OfferColors() {
  const bool isFirstRecipe = _currentRecipeIndex == 0;
  // The dishes and the card move at the same time; dragging opens when both have finished,
  // whichever is slower.
  Running row = Run(_colorPalettes->ShowAnim(!isFirstRecipe));
  co_await _orderController->PresentCard(isFirstRecipe);
  if (row) co_await EndOf(row);
  _colorPalettes->ToggleUpdate(true);
  BeginCue();
}

Task StampMakerLevelController::GoNextRecipe() {
  EndCue();
  // With three recipes, the index goes from 2 to 3 after the last stamp, and 3 >= 3 ends the
  // level. From here on CurRecipeData would throw.
  const bool wasLast = ++_currentRecipeIndex >= std::ssize(_levelConfigSO.LevelDatas);
  if (wasLast) LevelManager::Instance().BeginEnding();
  co_await Seconds(0.5);
  if (wasLast) {
    _winController->ShowWin();
    _tfParent->SetActive(false);
    co_return;
  }
  co_await PlayAnimHideLevel();
  Run(Init());
}

void StampMakerLevelController::BeginCue() {
  if (_cueIndex < _cues.size()) _cues[_cueIndex]->SetActive(true);
}

void StampMakerLevelController::EndCue() {
  if (_cueIndex >= _cues.size()) return;
  _cues[_cueIndex]->SetActive(false);
  // The index moves on even if the cue was never shown, and isn't reset between recipes, so the
  // calls to EndCue must keep step with _cues.
  if (++_cueIndex < _cues.size()) TryNextHint();
}

void StampMakerLevelController::StopAllSound() {
  using enum ESound;
  for (ESound sound : {StampMaker_Cooking, StampMaker_Pencil_Painting, StampMaker_Pouring, StampMaker_Put_in,
                       StampMaker_Stamp, pick, drop})
    AudioManager::Instance().StopSound(sound);
}

void StampMakerLevelController::OnDisabled() {
  GameLevel::OnDisabled();
  StopAllSound();
}

// ---- The order

void StampMakerOrderController::Init(StampMakerLevelController& controller) {
  SetController(controller);
  _spriteRenderer->SetImage(_sprites.at(controller.CurrentRecipeIndex()));
  _spriteRenderer->Object().SetActive(false);
}

Task StampMakerOrderController::PresentCard(bool isFirstRecipe) {
  SceneObject& card = *_spriteRenderer;
  if (isFirstRecipe) {
    card.SetActive(false);
    co_await Seconds(1);
  }
  KillTweens(card);
  GlideHome::To(card, {});
  card.SetScale(2);
  card.SetActive(true);
  // Raised by a difference and lowered by the same after the flight: from order 10 to 210 and back
  // to 10. The tweens are not awaited, so the half-second wait has to match their length.
  _spriteRenderer->SetOrder(_spriteRenderer->Order() + ADDITION_SORTING_ORDER);
  co_await Seconds(0.8);
  Move(card, _basePosition, 0.5f).Local();
  Scale(card, 1, 0.5f);
  co_await Seconds(0.5);
  _spriteRenderer->SetOrder(_spriteRenderer->Order() - ADDITION_SORTING_ORDER);
}

// ---- The win

void StampMakerWinController::OnWake() {
  _baseTrayPosition = _tray->Position().XY();
  _baseTrayScale = _tray->Scale();
}

void StampMakerWinController::ShowWin() {
  _parentTransform->SetActive(true);
  LevelManager::Instance().WinLevel(2);
  // Put back to the values from OnWake, so that the growth starts at the resting size: a scale of
  // 1 ends at 1.5, and then the blink plays.
  _tray->SetPosition(_baseTrayPosition);
  _tray->SetScale(_baseTrayScale);
  KillTweens(*_tray);
  Move(*_tray, Vec3(), 1);
  Scale(*_tray, _baseTrayScale * 1.5f, 1).OnComplete({this, [this] {
                                                        AudioManager::Instance().PlaySound(ESound::SFX_Blink);
                                                        _fxBlink->Play();
                                                      }});
}

}  // namespace StampLevel
