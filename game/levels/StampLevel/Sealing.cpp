// From the puddle to the stamp on its letter.
#include "game/framework/AudioManager.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/kits/polling/PollHold.h"
#include "game/levels/StampLevel/StampLevel.h"

namespace StampLevel {

CONTENT_TYPE(StampMakerSeal);
CONTENT_TYPE(StampMakerSealController);
CONTENT_TYPE(StampMakerPenTool);
CONTENT_TYPE(StampMakerStamp);
CONTENT_TYPE(StampMakerStampController);
CONTENT_TYPE(StampMakerTrayPosition);
CONTENT_TYPE(StampMakerTrayController);

// ---- Seals

void StampMakerSealController::Init(StampMakerLevelController& controller) {
  SetController(controller);
  // The rack stays out of sight from here until ChangeStep reaches Sealing.
  Object().SetActive(false);
}

// CurRecipeData uses vector::at, which throws once the index has passed the last recipe, so in
// picking and dropping this test comes after the others.
bool StampMakerSealController::IsWanted(const StampMakerSeal& seal) const {
  return seal.Style() == _controller->CurRecipeData().Style;
}

void StampMakerSealController::ShowSealMatchingStyte() {
  auto found = std::ranges::find_if(_seals, [this](const auto& seal) { return IsWanted(*seal); });
  if (found != _seals.end()) (*found)->SetSealActive(true);
}

void StampMakerSealController::Show(bool isPlayAnim) {
  Object().SetActive(true);
  if (!isPlayAnim) return;
  KillTweens(Object());
  SetLocalPosition({Utilities::GetMinXAndMinY().x, _basePosition.y});
  MoveX(*this, _basePosition.x, 0.2f).Local().Ease(EEase::Linear);
}

// GoNextRecipe waits for this, so the rack is gone before the next Init. The object is switched
// off after the slide, which ends 4 units beyond the minimum x: for a minimum of -5, at -9.
Task StampMakerSealController::Hide(bool isPlayAnim) {
  if (isPlayAnim) {
    KillTweens(Object());
    SetLocalPosition(_basePosition);
    co_await MoveX(*this, Utilities::GetMinXAndMinY().x - 4, 0.8f).Local().Ease(EEase::Linear);
  }
  Object().SetActive(false);
}

void StampMakerSealController::OnFrame() {
  auto pick = [this](Vec3 point) {
    // The recipe is asked last: after the last stamp there is none, and the rack still stands.
    auto found = std::ranges::find_if(_seals, [&](const auto& seal) {
      return seal->Object().IsShown() && seal->IsSealActive() && seal->IsWithinBounds(point) &&
             IsWanted(*seal);
    });
    if (found == _seals.end()) return false;
    AudioHelper::PlaySoundIfNotPlaying(ESound::pick);
    _curSeal = *found;
    return true;
  };
  auto follow = [this](Vec3 point) { _curSeal->SetPosition(point); };
  PollHold(_isDragging, pick, follow, [this](bool) { OnDropSeal(); });
}

void StampMakerSealController::OnDropSeal() {
  StampMakerSeal& seal = *std::exchange(_curSeal, nullptr);
  StampMakerBoard& board = _controller->Board();
  // A seal dropped too early, beside the board or of another style just goes home. An accepted one
  // is switched off, so the board, which stays, has to run the animation.
  if (board.IsReadyToSeal() && board.IsWithinBoardBounds(seal.Position()) && IsWanted(seal)) {
    board.Run(board.PlaySealAnim());
    seal.SetActive(false);
  }
  seal.ReturnToBasePosition();
}

// ---- The pen

void StampMakerPenTool::OnWake() {
  _basePosition = Position();
  // _controller may not be set yet. SetActive(false) gets by without it, since _isDragging is
  // still false and OnEndDrag is not reached.
  SetActive(false);
}

void StampMakerPenTool::SetActive(bool value) {
  // Off for both values: a held pen is let go, and a pen being shown can't be taken until PlayAnim
  // has ended.
  ToggleUpdate(false);
  _spriteRenderer->Object().SetActive(value);
  if (value) PlayAnim();
}

void StampMakerPenTool::ToggleUpdate(bool value) {
  _isUpdate = value;
  if (!value && std::exchange(_isDragging, false)) OnEndDrag();
}

void StampMakerPenTool::PlayAnim() {
  // From makes this x the start and the pen's present place the end: a pen at x 2 begins at 6 and
  // slides back within a second. Only then does _isUpdate let OnFrame poll.
  MoveX(*this, Position().x * 3, 1).Local().From().OnComplete({this, [this] { _isUpdate = true; }});
}

void StampMakerPenTool::ToggleScratchCard(bool value) {
  _controller->StampController().ToggleInputScratchCard(value);
}

void StampMakerPenTool::OnFrame() {
  if (!_isUpdate) return;
  auto pick = [this](Vec3 point) {
    if (!CanDrag(point)) return false;
    AudioHelper::PlaySoundIfNotPlaying(ESound::pick);
    ToggleScratchCard(true);
    SetSortingOrder(ADDITIONAL_SORTING_ORDER);
    return true;
  };
  PollHold(
      _isDragging, pick, [this](Vec3 point) { SetPosition(point); }, [this](bool) { OnEndDrag(); });
}

// Reached by a release and by ToggleUpdate(false). It undoes what the pick did, so the card takes
// no strokes once the pen is down.
void StampMakerPenTool::OnEndDrag() {
  ToggleScratchCard(false);
  GlideHome::To(*this, _basePosition);
  SetSortingOrder(-ADDITIONAL_SORTING_ORDER);
}

// ---- The stamp

void StampMakerStamp::ChangeStyle(EStampMedalStyle style) {
  _style = style;
  // The enum's value is the index, so the images must follow its order: Crown takes image 1. A
  // missing image makes at throw.
  _scratchCard->Object().Get<Picture>()->SetImage(_cardSprites.at(static_cast<std::size_t>(style)));
  _scratchCard->Clear();  // or the gold would flash up before the card is renewed
}

void StampMakerStamp::OnDisabled() {
  if (_scratchCard) _scratchCard->OnProgress.Remove(this, &StampMakerStamp::Progress_OnProgress);
}

void StampMakerStamp::SetActiveScratchCard(bool value, Callback<> onScratchCardCompleted) {
  _scratchCard->Object().SetActive(value);
  if (value) {
    Run(RenewCard(std::move(onScratchCardCompleted)));
  } else {
    _onScratchCardCompleted = std::move(onScratchCardCompleted);
  }
}

Task StampMakerStamp::RenewCard(Callback<> onCompleted) {
  if (!_scratchCard->Object().IsShown()) co_await Until([this] { return _scratchCard->Object().IsShown(); });
  co_await NextFrame();
  _scratchCard->Clear();
  // Stored after the clearing, so that progress reported while the card was still the old one
  // can't set off the new callback.
  _onScratchCardCompleted = std::move(onCompleted);
}

void StampMakerStamp::Progress_OnProgress(float progress) {
  if (_scratchCard->IsInputOn()) AudioHelper::PlaySoundIfNotPlaying(ESound::StampMaker_Pencil_Painting);
  // 0.95 itself is not enough, 0.96 is; the last scraps are then filled in for the player.
  if (progress <= 0.95f) return;
  _scratchCard->Fill();
  std::exchange(_onScratchCardCompleted, {})();  // once, though the pen may go on
}

void StampMakerStampController::Init(StampMakerLevelController& controller) {
  SetController(controller);
  _stamp->ChangeStyle(controller.CurRecipeData().Style);
}

void StampMakerStampController::OnFrame() {
  if (!_isUpdate) return;
  auto pick = [this](Vec3 point) {
    if (!_stamp->IsWithinBounds(point)) return false;
    AudioHelper::PlaySoundIfNotPlaying(ESound::pick);
    _stamp->SetSortingOrder(ADDITION_SORTING_VALUE);
    _stamp->Object().SetScale(0.55f);  // so that the letters are seen below it
    return true;
  };
  // A drop over the interface isn't judged, but the lift is undone either way. OnDropStamp has to
  // run before ReturnToBasePosition, because it reads where the stamp was let go.
  auto drop = [this](bool isOverUi) {
    if (!isOverUi) OnDropStamp();
    _stamp->SetSortingOrder(-ADDITION_SORTING_VALUE);
    _stamp->Object().SetScale(1);
    _stamp->ReturnToBasePosition();
  };
  PollHold(
      _isDragging, pick, [this](Vec3 point) { _stamp->SetPosition(point); }, drop);
}

void StampMakerStampController::OnDropStamp() {
  if (!_controller->Tray().CheckValidPosition(_stamp->Position(), _stamp->Style())) return;
  _controller->Tray().SetActiveTrayPos(_stamp->Style(), true);
  _stamp->SetActive(false);
  // Closed here, so the stamp can't be picked during the change of recipe; ToggleUpdate has to
  // open it again.
  _isUpdate = false;
  _controller->Run(_controller->GoNextRecipe());
}

// ---- The tray

bool StampMakerTrayController::CheckValidPosition(Vec3 point, EStampMedalStyle style) const {
  auto slot = std::ranges::find_if(_trayPositions, [&](const auto& one) { return one->Style() == style; });
  // The first slot of this style decides; outside it, or with no such slot, the stamp is refused.
  return slot != _trayPositions.end() && (*slot)->IsWithinBounds(point);
}

void StampMakerTrayController::SetActiveTrayPos(EStampMedalStyle style, bool value) {
  for (const auto& slot : _trayPositions) {
    if (slot->Style() != style) continue;
    slot->SetActive(value);
    AudioHelper::PlaySoundIfNotPlaying(ESound::drop);
  }
}

}  // namespace StampLevel
