// From the dishes of stars to the puddle on the board.
#include "game/framework/AudioManager.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/kits/polling/PollHold.h"
#include "game/levels/StampLevel/StampLevel.h"
#include "game/shell/level/VibrationManager.h"

namespace StampLevel {

CONTENT_TYPE(StampMakerPalette);
CONTENT_TYPE(StampMakerColorPalettes);
CONTENT_TYPE(StampMakerTool);
CONTENT_TYPE(StampMakerBoard);

// ---- Dishes

void StampMakerPalette::SetActiveStar(bool value) {
  // Showing takes a star from the pool and remembers it; hiding switches that star off and forgets
  // it. Hiding with no current star does nothing.
  if (value) _curStar = GetStar();
  if (_curStar) _curStar->SetActive(value);
  if (!value) _curStar = nullptr;
}

// A hidden star is preferred. When they are all shown, one in use is taken again by the running
// index, and an index past the end falls back to star 0, as 3 does in a pool of three. The pool
// must not be empty, or at() throws.
Ref<SceneObject> StampMakerPalette::GetStar() {
  auto hidden = std::ranges::find_if(_starPool, [](const auto& star) { return !star->IsActive(); });
  if (hidden != _starPool.end()) return *hidden;
  std::size_t index = _indexStarGet++;
  return _starPool.at(index < _starPool.size() ? index : 0);
}

// The position is set first, since SetActiveStar(false) clears _curStar. There must be a current
// star, as it is used untested.
void StampMakerPalette::ReturnCurStarToBasePosition() {
  _curStar->SetLocalPosition(_baseStarPosition);
  SetActiveStar(false);
}

// Also reaches the stars that already lie in the spoon, which _curStar no longer has to point to.
void StampMakerPalette::ReturnAll() {
  for (const auto& star : _starPool) {
    star->SetActive(false);
    star->SetLocalPosition(_baseStarPosition);
  }
}

// The controller comes first, because SetDragPallete reads the recipe through it.
void StampMakerColorPalettes::Init(StampMakerLevelController& controller) {
  SetController(controller);
  SetDragPallete();
}

void StampMakerColorPalettes::SetDragPallete() {
  for (const auto& palette : _palletes)
    palette->ToggleDrag(_controller->CurRecipeData().Has(palette->IngredientType()));
}

Task StampMakerColorPalettes::ShowAnim(bool isPlayAnim) {
  Object().SetActive(true);
  if (!isPlayAnim) co_return;
  // Stops a Hide that is still under way. Its end would switch this object off, and until then two
  // slides would pull at the same height.
  KillTweens(Object());
  SetLocalPosition({_basePosition.x, Utilities::GetMinXAndMinY().y});
  co_await MoveY(*this, _basePosition.y, 0.5f).Local().Ease(EEase::Linear);
}

void StampMakerColorPalettes::Hide(bool isPlayAnim) {
  // The dishes stop taking input at once, not at the end of the slide. The slide ends by calling
  // Hide(false), which takes the short way out and switches the object off.
  _isUpdate = false;
  if (!isPlayAnim) return Object().SetActive(false);
  KillTweens(Object());
  SetLocalPosition(_basePosition);
  Tween slide = MoveY(*this, Utilities::GetMinXAndMinY().y, 0.5f).Local().Ease(EEase::Linear);
  slide.OnComplete({this, [this] { Hide(false); }});
}

void StampMakerColorPalettes::OnFrame() {
  if (!_isUpdate) return;
  // Where dishes overlap, the first in the list wins, and a covered one is passed over. The result
  // must be false when none is found, since follow uses _curPallete untested.
  auto pick = [this](Vec3 point) {
    auto found = std::ranges::find_if(
        _palletes, [&](const auto& one) { return one->IsMouseOverPallete(point) && !one->IsCovered(); });
    if (found == _palletes.end()) return false;
    AudioHelper::PlaySoundIfNotPlaying(ESound::pick);
    _curPallete = *found;
    _curPallete->SetActiveStar(true);
    return true;
  };
  auto follow = [this](Vec3 point) { _curPallete->SetStarPosition(point); };
  PollHold(_isDragging, pick, follow, [this](bool) { DeselectPallete(); });
}

void StampMakerColorPalettes::DeselectPallete() {
  // The exchange clears the current dish before anything else, so both ways out leave none
  // selected. A refused star goes home. An accepted one stays where it was dropped until ReturnAll
  // hides it, and its dish is locked against another drag.
  StampMakerPalette& palette = *std::exchange(_curPallete, nullptr);
  if (!_controller->Tool().CanAddIngredient(palette)) return palette.ReturnCurStarToBasePosition();
  _controller->Tool().AddIngredient(palette);
  palette.ToggleDrag(false);
}

// ---- The spoon

void StampMakerTool::OnWake() {
  // The distance of the spoon's picture from the tool's own origin. OnDrop adds it, so that the
  // picture's place is tested against the board.
  _offset = _toolRenderer->LocalPosition();
  _basePosition = LocalPosition();
}

void StampMakerTool::Init(StampMakerLevelController& controller) {
  SetController(controller);
  _allowDrag = false;
  HideLiquids();
  _curIngredients.clear();
}

void StampMakerTool::HideLiquids() {
  _liquidRenderer->Object().SetActive(false);
  _liquidRendererType2->Object().SetActive(false);
}

// The dish must have a current star. Its position alone has to lie within the bounds, not its
// whole picture.
bool StampMakerTool::CanAddIngredient(const StampMakerPalette& palette) const {
  return _boundsRenderer->WorldBounds().Contains(palette.CurStar()->Position()) &&
         _controller->CurRecipeData().Has(palette.IngredientType());
}

void StampMakerTool::AddIngredient(StampMakerPalette& palette) {
  AudioHelper::PlaySoundIfNotPlaying(ESound::drop);
  VibrationManager::Instance().Vibrate(150);
  // Compares addresses, so a dish that is added twice is listed once.
  if (std::ranges::none_of(_curIngredients, [&](const auto& one) { return one.OrNull() == &palette; }))
    _curIngredients.emplace_back(palette);
  CheckValidIngredients();
}

void StampMakerTool::CheckValidIngredients() {
  // The recipe's ingredients are looked up in the spoon, so the order of dropping does not matter.
  // With a recipe of two, the first drop returns below and the second goes on to the cooking.
  auto isIn = [this](EStampIngredient color) {
    return std::ranges::any_of(_curIngredients,
                               [&](const auto& one) { return one->IngredientType() == color; });
  };
  if (!std::ranges::all_of(_controller->CurRecipeData().Ingredients, isIn)) return;
  for (const auto& palette : _curIngredients) palette->ReturnAll();
  _controller->ChangeStep(EStampStep::Cooking);
  PlayAnimLiquid();
}

void StampMakerTool::PlayAnimLiquid() {
  // A melting that is still running is stopped first, or its end could allow dragging while the
  // new one has just begun.
  _animLiquidSequence.Kill();
  AudioManager::Instance().PlaySound(ESound::StampMaker_Cooking);
  _fireParticle->Play();
  auto prepare = [this](Picture& liquid, const std::vector<Image>& sprites, float scale) {
    liquid.Object().SetActive(true);
    // The recipe's index chooses the picture, so both lists need an entry for each recipe; at()
    // throws when one is too short.
    liquid.SetImage(sprites.at(_controller->CurrentRecipeIndex()));
    liquid.SetAlpha(0);
    liquid.Object().SetScale(scale);
  };
  prepare(*_liquidRenderer, _liquidSprites, 0);
  prepare(*_liquidRendererType2, _liquidSpritesType2, 1);
  Sequence melting(*this);
  // For 2 seconds the first liquid fades in and grows from nothing. Then it fades out in 1 second
  // while the second, already at full size, fades in over 2, so the spoon can be dragged after
  // about 4 seconds.
  melting.Then(Fade(*_liquidRenderer, 1, 2)).With(Scale(*_liquidRenderer, 1, 2));
  melting.Then(Fade(*_liquidRenderer, 0, 1)).With(Fade(*_liquidRendererType2, 1, 2));
  _animLiquidSequence = melting.OnComplete({this, [this] {
                                              _allowDrag = true;
                                              _fireParticle->Stop();
                                              _controller->BeginCue();
                                            }});
}

void StampMakerTool::OnFrame() {
  // Set when the melting is over, and cleared by Init and by a drop on the board.
  if (!_allowDrag) return;
  auto pick = [this](Vec3 point) { return IsWithinToolBounds(point); };
  PollHold(
      _isDragging, pick, [this](Vec3 point) { SetPosition(point); }, [this](bool) { OnDrop(); });
}

void StampMakerTool::OnDrop() {
  StampMakerBoard& board = _controller->Board();
  // Tested before the glide home begins to move the tool. The glide follows on either result, and
  // after a miss _allowDrag is still true, so the player can try again.
  const bool isOverBoard = board.IsWithinBoardBounds(Position() + _offset);
  GlideHome::ToLocal(*this, _basePosition);
  if (!isOverBoard) return;
  _allowDrag = false;
  board.Run(board.PlayPourAnim());
  // Only the picture is hidden, not the tool itself. It comes back after 1.5 seconds, the time the
  // pour takes.
  _toolRenderer->Object().SetActive(false);
  HideLiquids();
  InvokeDelay(*this, 1.5f, [this] { _toolRenderer->Object().SetActive(true); });
}

// ---- The board

void StampMakerBoard::Init(StampMakerLevelController& controller) {
  // SetSprites below needs the controller. Between the two, the pictures of an earlier round are
  // put away and the stamp's updates are held back until the sealing is done.
  SetController(controller);
  _isReadyToSeal = false;
  _goPouringParent->SetActive(false);
  _goSealingParent->SetActive(false);
  _liquidRenderer->Object().SetActive(false);
  _stampRenderer->Object().SetActive(false);
  controller.StampController().ToggleUpdate(false);
  SetSprites();
}

void StampMakerBoard::SetSprites() {
  const int recipe = _controller->CurrentRecipeIndex();
  _liquidRenderer->SetImage(_liquidSprites.at(recipe));
  _pourLiquidRenderer->SetImage(_pourLiquidSprites.at(recipe));
  _stampRenderer->SetImage(_stampSprites.at(recipe));
}

Task StampMakerBoard::PlayPourAnim() {
  _controller->EndCue();
  AudioManager::Instance().PlaySound(ESound::StampMaker_Pouring);
  VibrationManager::Instance().Vibrate(150);
  SceneObject& puddle = *_liquidRenderer;
  _goPouringParent->SetActive(true);
  _pourLiquidRenderer->SetAlpha(1);
  puddle.SetActive(true);
  puddle.SetScale(0);
  KillTweens(*_pourLiquidRenderer);
  KillTweens(puddle);
  Fade(*_pourLiquidRenderer, 0, 1.5f);
  // The stream fades over the same 1.5 seconds in which the puddle grows, so waiting for the
  // puddle covers both.
  co_await Scale(puddle, 1, 1.5f);
  _goPouringParent->SetActive(false);
  _controller->SealController().ShowSealMatchingStyte();
  // Set before the step changes, so that an answer to the change finds the board ready.
  _isReadyToSeal = true;
  _controller->ChangeStep(EStampStep::Sealing);
}

Task StampMakerBoard::PlaySealAnim() {
  _controller->EndCue();
  _goSealingParent->SetActive(true);
  KillTweens(*_tfSeal);
  // From runs the move backwards: the seal starts at y 3 and ends where it stood. The sound and
  // the vibration wait for it to land.
  co_await MoveY(*_tfSeal, 3, 1).From().Ease(EEase::InBack);
  AudioManager::Instance().PlaySound(ESound::StampMaker_Stamp);
  VibrationManager::Instance().Vibrate(150);
  co_await PunchScale(*_tfSeal, {0.2f, 0.2f, 0.2f}, 0.5f, 2, 1).Ease(EEase::InBack);
  _isReadyToSeal = false;
  // The puddle gives way to the finished stamp after the punch, and the seal is hidden in the same
  // moment.
  _stampRenderer->Object().SetActive(true);
  _liquidRenderer->Object().SetActive(false);
  _goSealingParent->SetActive(false);
  StampMakerStampController& stamp = _controller->StampController();
  stamp.SetActiveScratchCard(false, {});
  _controller->BeginCue();
  // Without a scratch card the stamp is active at once. With one, its updates stay off until the
  // card's callback, which also ends the cue begun above and begins another.
  if (!_controller->CurRecipeData().NeedScratchCard) {
    stamp.ToggleUpdate(true);
    co_return;
  }
  stamp.SetActiveScratchCard(true, {this, [this] {
                                      _controller->StampController().ToggleUpdate(true);
                                      _controller->EndCue();
                                      _controller->BeginCue();
                                    }});
}

}  // namespace StampLevel
