/*
 * Runs a statue through five painting steps and the finish. A step number picks the picture to
 * show and tells when the colours are through, while a separate brush count picks what slides in.
 * The callbacks read the step number before they raise it, so a colour's picture must be set by
 * OnDonePainStep234 before EndStep2 moves on. Steps 2 to 4 share these callbacks, and the last
 * step ends in a chain of awaited animations that wins the level.
 */
#include "game/framework/AudioManager.h"
#include "game/levels/StatueLevel/Painting.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Painting {

CONTENT_TYPE(PaintingController);

constexpr int kSprayStep = 5;

void PaintingController::OnStartLevel() {
  HeartHandler::Instance().ShowHeart(true);
  CameraController::Instance().SetSize(7, false);
  CameraController::Instance().SetPosition(0, 0);
  MoveY(*_satueLevel, 2.1f, 1).OnComplete({this, &PaintingController::StartStep1});
  _currentStep = 1;
  _countBrush = 0;
}

void PaintingController::StartStep1() {
  _paper->SetIsClickPaper(true);  // the first brush isn't wrapped
  Move(*_itemStep1, Vec3(), 1).Local().Ease(EEase::OutBack);
}

void PaintingController::OnEndStep1() {
  // The picture is taken while the number is still 1; after the increment it would be the next
  // step's.
  _spriteStatue->SetImage(_listSpritePaint.at(_currentStep));
  ++_currentStep;
  // Both flags go back to false for the next colour: its wrapper must be tapped and its paint
  // taken anew.
  _paper->SetIsClickPaper(false);
  _statue->OnCollisonColor(false);
}

void PaintingController::StartStep2() {
  Log::Info("Start Step 2");
  MoveX(*_paperClick, 5.1f, 1).Local();
  MoveX(*_colorStep2, 0, 1).Local();
  BringBrush();
}

void PaintingController::BringBrush() { MoveX(*_listBurstStep.at(_countBrush), 1.5f, 1).Local(); }

void PaintingController::OnDonePainStep234() {
  _spriteStatue->SetImage(_listSpritePaint.at(_currentStep));
  VibrationManager::Instance().Vibrate(50);
}

void PaintingController::EndStep2() {
  Log::Info(" End Step 2 ");
  _statue->OnCollisonColor(false);
  _paper->SetIsClickPaper(false);
  _paper->OnFadeLayerPaper(0);
  ++_currentStep;
  ++_countBrush;
  _paper->SetCurrentPaper(++_countStepSame);
  Run(StartNextStep());
  // After the third colour the number goes from 4 to 5, and the spray comes at once.
  if (_currentStep == kSprayStep) OnStartStep5();
}

Task PaintingController::StartNextStep() {
  co_await Seconds(0.5);
  // EndStep2 has raised the number by now: 3 or 4 brings the next brush, while 5 stops here,
  // before a fourth one is looked up.
  if (_currentStep >= kSprayStep) co_return;
  Log::Info("Start Next Step");
  BringBrush();
}

void PaintingController::OnStartStep5() { MoveX(*_sprayItem, 0, 1).Local().Replace(); }

void PaintingController::OnEndStep5() {
  Log::Info("End Step");
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  Move(*_shinny, _shinnyPos->Position(), 1.5f).Local().OnComplete({this, [this] { --_currentStep; }});
  Run(OnDoneLevel());
}

Task PaintingController::OnDoneLevel() {
  co_await Move(*_keyChain, _keyChainPositon->Position(), 1.5f);
  AudioManager::Instance().PlaySound(ESound::Attach_Keychain);
  VibrationManager::Instance().Vibrate(50);
  _spriteStatue->Object().SetActive(false);
  _keyChain->SetActive(false);
  _pandaDone->SetActive(true);
  co_await PlayAnimationWin();
}

Task PaintingController::PlayAnimationWin() {
  // The turn isn't awaited, so it runs beside the move, and both take 0.8 seconds.
  Turn(*_pandaDone, -22.4f, 0.8f);
  co_await Move(*_pandaDone, _pandaPosDone->LocalPosition(), 0.8f).Local();
  _pandaDone->SetActive(false);
  _pandaDoneAnimation->SetActive(true);
  AudioManager::Instance().PlaySound(ESound::Jingle_Bell);
  co_await Seconds(1.5);
  _fxBlink->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  co_await Seconds(1.5);
  Log::Info(" ------ Done Level ------ ");
  // From OnEndStep5 to here the waits add up to 1.5 + 0.8 + 1.5 + 1.5 = 5.3 seconds.
  LevelManager::Instance().WinLevel(2);
}

}  // namespace Tovari::Painting
