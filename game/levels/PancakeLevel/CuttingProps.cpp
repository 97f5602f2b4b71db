/*
 * Moves and redraws the board's props as they are cut, and raises events when something is
 * finished. The knife only travels and plays its strokes; the callbacks it is given advance the
 * cut of the shrimp, scallion or onion, while the pork drives the knife from its own task. Each
 * ingredient counts its cuts and ends in FinishCutting, which tells the step. Taps must not reach
 * an ingredient while a cut is still playing, and the callers see to that through the
 * IsPlayingCutAnimation methods.
 */
#include "game/levels/PancakeLevel/CuttingProps.h"

namespace Cooking::BanhXeo {

CONTENT_TYPE(CuttingBoard);
CONTENT_TYPE(BoardProp);
CONTENT_TYPE(Knife);
CONTENT_TYPE(CutIngredient);
CONTENT_TYPE(Pork);
CONTENT_TYPE(Shrimp);
CONTENT_TYPE(Scallion);
CONTENT_TYPE(Onion);

namespace {

// Cut needs this many cut positions and masks, and one more first position, because it reads that
// list at the count itself.
constexpr int kPorkCuts = 4;

void Punch(SceneObject& object) { PunchScale(object, {0.2f, 0.2f, 0.2f}, 0.3f, 8, 0.5f); }

}  // namespace

void CuttingBoard::OnFirstFrame() {
  HoldHandler->SetEnabled(false);
  // A tap counts on release, not on press.
  HoldHandler->StopHold.Add(this, [this] { Tap.Raise(); });
}

void BoardProp::SetInReach(bool isInReach) {
  Draggable->SetEnabled(isInReach);
  BoxCollider->SetEnabled(isInReach);
}

// ---- The knife

void Knife::OnFirstFrame() {
  // The base hooks up the drag events; without it neither PickedUp nor Dropped would be raised.
  BoardProp::OnFirstFrame();
  _defaultPosition = Position();
}

void Knife::SetMode(bool isCutting) {
  BoxCollider->SetEnabled(!isCutting);
  _normalRenderer->SetActive(!isCutting);
  _cuttingRenderer->SetActive(isCutting);
  // The box follows the picture: upright while cutting, lying flat otherwise. It is off in cut
  // mode until SetInReach turns it on.
  BoxCollider->SetSize(isCutting ? Vec2(2, 5.88f) : Vec2(5.88f, 1));
}

// Enabled on its way, it would take a place in the air for its home.
void Knife::Offer() {
  if (!_wayHome.IsActive()) SetInReach(true);
}

void Knife::BackToDefaultPos() {
  SetInReach(false);
  Callback<> onArrival(this, [this] {
    SwitchToNormalMode();
    SetInReach(true);
  });
  // Kept so that Offer can tell whether the knife is still under way.
  _wayHome = Move(*this, _defaultPosition, 0.5f).Replace().OnComplete(onArrival);
}

void Knife::SetNewCutPosition(Vec3 position) {
  // Set for the travel as well, so that a tap cannot chop between two cut positions.
  _isPlayingCutAnimation = true;
  KillTweens(Object());
  Travel(*this, position, kTravelSpeed).OnComplete({this, [this] { _isPlayingCutAnimation = false; }});
}

void Knife::PlayCutScallionAnimation(Callback<> cutDone) {
  _isPlayingCutAnimation = true;
  Callback<> onDown(this, [this, cutDone] {
    // Cleared before the callback, which may call SetNewCutPosition and set it again. The other
    // way round, taps would be let in during that travel.
    _isPlayingCutAnimation = false;
    cutDone();
  });
  Sequence(*this)
      .Then(TurnBy(*this, 5, 0.1f).Ease(EEase::OutQuad))
      .Then(TurnBy(*this, -5, 0.1f))
      .OnComplete(onDown);
}

void Knife::PlayCutShrimpAnimation(Callback<> onHitShrimp, Callback<> done) {
  SwitchToCutMode();
  // Seconds are distance over speed: 2 forward at 10 takes 0.2, 1 back at 20 takes 0.05. The
  // shrimp is hit there, and the knife runs on by 2, ending 1 behind its start.
  auto stroke = [this](float way, float speed) { return Move(*this, {way, 0}, std::abs(way) / speed).By(); };
  Sequence(*this)
      .Then(stroke(2, 10))
      .Then(stroke(-1, 20))
      .Call(onHitShrimp)
      .Then(stroke(-2, 20))
      .OnComplete(done);
}

// ---- What is cut

void CutIngredient::FinishCutting() {
  // Set first, so that those who hear EndCutting already find it cut.
  _isCutDone = true;
  EndCutting.Raise();
}

void CutIngredient::SettleAt(Vec3 position, float growth) {
  Draggable->SetEnabled(false);
  // Relative, unlike LayDown: 0.3 on the board and -0.3 on the dish cancel out.
  Scale(*this, growth, 0.5f).By();
  Travel(*this, position, kTravelSpeed);
}

Tween CutIngredient::LayDown(Vec3 position, float scale) {
  Draggable->SetEnabled(false);
  Scale(*this, scale, 0.3f);
  return Travel(*this, position, kTravelSpeed);
}

void Pork::OnDroppedToCuttingBoard(Vec3 position) {
  BoxCollider->SetEnabled(false);
  LayDown(position, 0.8f).OnComplete({this, [this] { StartCutting.Raise(); }});
}

void Pork::AddKnifeToCutPosition(Knife& knife, Callback<> onComplete) {
  Travel(knife, _knifeCutPositions.at(0)->Position(), kTravelSpeed).OnComplete(onComplete);
}

void Pork::DoKnifeCutting(Knife& knife) {
  PlaySound(ESound::SFX_Cut);
  // Further taps raise the count but start no cut, so the lists are not read past their ends.
  if (++_cutCount <= kPorkCuts) _cut = Run(Cut(knife));
}

// The first tap makes the count 1: mask 0 shows, the knife goes to cut position 0, then to first
// position 1. The fourth ends at first position 4 and finishes. The count is read again after each
// wait, so it must not change while this runs.
Task Pork::Cut(Ref<Knife> knife) {
  _maskKnife.at(_cutCount - 1)->SetActive(true);
  co_await Travel(*knife, _knifeCutPositions.at(_cutCount - 1)->Position(), kTravelSpeed);
  _maskCut.at(_cutCount - 1)->SetActive(true);
  co_await Travel(*knife, _knifeFirstPositions.at(_cutCount)->Position(), kTravelSpeed);
  if (_cutCount == kPorkCuts) FinishCutting();
}

void Pork::OnDropBackToDish(Vec3 position, Callback<> onComplete) {
  Callback<> onArrival(this, [this, onComplete] {
    _cutHandlerContainer->SetActive(false);
    _splitedPartsContainer->SetActive(true);
    onComplete();
  });
  LayDown(position, 0.55f).OnComplete(onArrival);
}

void Shrimp::PlayRemoveRedundantAnimation() {
  constexpr float kSeconds = 0.4f;
  PlaySound(ESound::SFX_Cut_Cutting);
  MoveX(*_headRenderer, -3, kSeconds).Local();
  Fade(*_headRenderer, 0, kSeconds);
  for (const auto& shell : _shellRenderers) {
    Fade(*shell, 0, kSeconds);
    MoveX(*shell, -3, kSeconds).Local().By();
  }
}

Vec3 Scallion::GetCurrentKnifePosition() const {
  return _cutCount < _knifeCutPositions.size() ? _knifeCutPositions[_cutCount]->Position() : Vec3();
}

void Scallion::DoKnifeCut() {
  PlaySound(ESound::SFX_Cut);
  _maskCut.at(_cutCount)->SetActive(true);
  // After the last mask the scallion needs its collider back, which the step turned off for the
  // tapping.
  if (++_cutCount < _maskCut.size()) return;
  SetInReach(true);
  _normalStateParent->SetActive(false);
  _cutDoneParent->SetActive(true);
  FinishCutting();
}

void Onion::DoKnifeCut() {
  PlaySound(ESound::SFX_Cut);
  _cutStage == 0 ? Slice() : Dice();
}

void Onion::Slice() {
  _cutMasks.at(_cutCount)->SetActive(true);
  if (++_cutCount < std::ssize(_cutMasks)) return;
  _cutStage = 1;
  // Dicing starts at the fourth mask and stops two short of the end. With eight masks, it dices at
  // 3, 4 and 5 and finishes when the count reaches 6.
  _cutCount = 3;
  _firstStageRenderer->Object().SetActive(false);
  _secondStageRenderer->Object().SetActive(true);
  _doneStageRenderer->Object().SetActive(true);
  Punch(*_secondStageRenderer);
  for (const auto& mask : _cutMasks) mask->SetActive(false);
  _cutMaskStage1->SetActive(true);
}

void Onion::Dice() {
  // Only x changes, so the cover slides sideways past the cut just made.
  _cutMaskStage1->SetPosition(_cutMaskStage1->Position().WithX(_cutMasks.at(_cutCount)->Position().x + 0.3f));
  if (++_cutCount < std::ssize(_cutMasks) - 2) return;
  _cutMaskStage1->SetActive(false);
  _secondStageRenderer->Object().SetActive(false);
  _doneStageRenderer->SetMasking(EMasking::None);
  Punch(*_doneStageRenderer);
  FinishCutting();
}

}  // namespace Cooking::BanhXeo
