/*
 * Rolls the dough on the board and decides when the first step is over. The board fades in the
 * pictures of _srMix one after another while the pin touches it, then reports to MakingCakeStep1.
 * The step ends when the blender's mix is out and the pin has left the screen, and it checks this
 * again whenever a closing lid leaves all of them closed.
 */
#include "game/levels/EasterCakeLevel/Dough.h"

#include "engine/base/Log.h"

namespace EasterMakingCakeLevel {

CONTENT_TYPE(RollingPinDraggable);
CONTENT_TYPE(CuttingBoardWithPowder);
CONTENT_TYPE(MakingCakeStep1);

namespace {
// The pin is known by its object's name, so renaming that object would stop the rolling.
bool IsRollingPin(const Collider& collider) { return collider.Object().Name() == "RollingPin"; }
}  // namespace

void CuttingBoardWithPowder::OnWake() {
  for (const auto& stage : _srMix) stage->SetAlpha(0);
  _goFlatDoughDraggable->SetActive(false);
}

void CuttingBoardWithPowder::OnDisabled() {
  if (_soundWiping) _soundWiping->Stop();
}

void CuttingBoardWithPowder::EnableProgressBar() {
  _progressBar->SetActive(true);
  _progressBar->LoadProgress(2);
  // Paused as soon as it is loaded, because the bar may move only while the pin is on the board.
  _progressBar->PauseProgress();
}

void CuttingBoardWithPowder::OnTriggerEnter(Collider& other) {
  if (IsRollingPin(other)) Roll();
}

void CuttingBoardWithPowder::OnTriggerExit(Collider& other) {
  if (!IsRollingPin(other)) return;
  for (const auto& stage : _srMix) KillTweens(static_cast<Visual&>(*stage));
  _soundWiping->Stop();
  _progressBar->PauseProgress();
  Log::Info("Stop rolling mix powder");
}

void CuttingBoardWithPowder::Roll() {
  // With three pictures, stages 0, 1 and 2 fade in by turns, and at 3 the rolling is finished.
  // _mixStage outlasts a pause, so a returning pin goes on with the same picture.
  if (_mixStage >= std::ssize(_srMix)) return FinishRolling();
  auto nextStage = [this] {
    ++_mixStage;
    _soundWiping->Stop();
    Roll();
    _goMixPowder->SetActive(false);
  };
  _soundWiping->Play();
  Fade(*_srMix[_mixStage], 1, 2).AtSpeed().OnComplete({this, nextStage});
  _progressBar->ResumeProgress();
}

void CuttingBoardWithPowder::FinishRolling() {
  // Comes first, so that the pin can't start another round while it is leaving.
  _collider->SetEnabled(false);
  _step1->OnRollingDone();
  for (const auto& stage : _srMix) stage->Object().SetActive(false);
  _goFlatDoughDraggable->SetActive(true);
  ReportCorrect();
  _progressBar->SetActive(false);
  Log::Info("Rolling mix powder done");
}

// ---- MakingCakeStep1

void MakingCakeStep1::InitStep() {
  _goMakeDough->SetActive(true);
  _goCuttingBoard->SetActive(true);
  ConditionStep::InitStep();
  for (const auto& lid : _lidList) lid->SetConditionStep(*this);
  _cuttingBoard->SetConditionStep(*this);
  _rollingDone = false;
}

void MakingCakeStep1::StartStep() {
  ConditionStep::StartStep();
  _rollingPin->SetInteractable(false);
  for (const auto& box : _boxList) box->LidButton().AddClickEvent({this, [this, box] { OpenBox(*box); }});
}

void MakingCakeStep1::OpenBox(SaltAndSugar& box) {
  // Removed before anything moves, so a second click during the fade can't open the box again.
  box.LidButton().RemoveAllEvents();
  box.OpenLid();
  PlayOnce(ESound::emc_Block_01);
  SceneObject& lid = box.LidButton();
  MoveY(lid, 1, 0.5f).Local().By();
  Fade(*lid.Get<Picture>(), 0, 0.5f).OnComplete({&lid, [&lid] { lid.SetActive(false); }});
}

void MakingCakeStep1::OnLidClosed() {
  if (std::ranges::all_of(_lidList, [](const auto& lid) { return lid->IsClosed(); })) CheckEndStep();
}

void MakingCakeStep1::OnRollingDone() {
  auto pinHasLeft = [this] {
    // Set only after the pin's one second on its way out, which keeps the step from clearing the
    // board before that.
    _rollingDone = true;
    CheckEndStep();
  };
  _rollingPin->Disable();
  MoveX(*_rollingPin, 20, 1).OnComplete({this, pinHasLeft});
}

void MakingCakeStep1::CheckEndStep() {
  // The exchange stands last, so the flag is set only when both other conditions hold. From then
  // on further calls return here, and EndStep is not scheduled twice.
  if (_blender->Step != BlenderStep::GetMixOut || !_rollingDone || std::exchange(_isClearing, true)) return;
  for (const auto& prop : _tfFlyLeft) MoveX(*prop, -20, 1);
  for (const auto& prop : _tfFlyRight) MoveX(*prop, 20, 1);
  for (const auto& prop : _tfFlyUp) MoveY(*prop, 30, 1);
  for (const auto& lid : _lidList) lid->SetInteractable(false);
  // One second, the same as the moves above, so the props are gone when the step ends.
  AfterReal(1, [this] { EndStep(); });
}

}  // namespace EasterMakingCakeLevel
