/*
 * Turns reported choices into sounds, lost hearts and a showcase of one second, and tells
 * LevelManager when the last heart goes. NotePress runs from OnFrame and from Wrong and records
 * each press once. OnFrame remembers when and where a press that wasn't wrong was released, while
 * ReadyForNextStep and PassTurn stamp the time of a new turn. From these times Wrong tells a fresh
 * choice from a finger still busy with the work before.
 */
#include "game/shell/level/HeartHandler.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(HeartHandler);

namespace {

constexpr int kHearts = 5;
constexpr float kCell = 81;      // what the row is drawn for
constexpr float kButtons = 384;  // from the panel's middle to those beside the row
constexpr float kPraise = 150;
// A finger that goes on presses again so soon, and no further away than this share of the screen's width.
constexpr double kGoingOn = 0.7;
constexpr float kNearby = 0.2f;

// Those of the running level's type, or else the first.
template <class Item>
const Item& ItemOfLevelType(const std::vector<Item>& items) {
  auto found = std::ranges::find(items, LevelManager::Instance().LevelType(), &Item::LevelType);
  // A type without an entry of its own gets the first, so the list must hold at least one; at(0)
  // throws on an empty list.
  return found == items.end() ? items.at(0) : *found;
}

// In real time: the loss of the last one stops the game.
Task Break(ClipPlayer& heart) {
  const std::string clip = "heart_break";
  for (float passed = 0; passed < heart.Length(clip); passed += Clock::RealDelta()) {
    heart.Pose(clip, passed);
    co_await NextFrame();
  }
  // The loop ends as soon as the time reaches the length, so the last pose has to be set here.
  heart.Pose(clip, heart.Length(clip));
}

}  // namespace

void HeartHandler::Wrong() {
  if (heartAmount == 0 || LevelRest::IsOn() || LevelManager::Instance().IsOver()) return;
  if (_wasCalledAway && !Pointer::IsHeld()) return;
  // Must come before _wasWrong is set, since noting a new press clears that flag.
  NotePress();
  _wasWrong = true;
  // Spares a press that goes on if the turn passed during or after the last good one. Say that one
  // began at 10.0, the turn passed at 10.5 and it was released at 10.6: a nearby press at 10.9
  // costs nothing. Had the turn passed at 9.0, it would count.
  if (_goesOn && _turnSince >= _workedFrom) return;
  Log::Info("=====call wrong");
  AudioManager::Instance().PlaySound(ESound::SFX_Wrong_Choice);
  if (isShow) {
    // Lowered first, so the count is also the index of the heart just lost: from 5 to 4, and image
    // 4 breaks.
    --heartAmount;
    heartImages[heartAmount]->Object().SetActive(false);
    heartSkeleton[heartAmount]->Object().SetActive(true);
    heartSkeleton[heartAmount]->StartRoutine(Break(*heartSkeleton[heartAmount]));
  }
  if (heartAmount == 0) return LevelManager::Instance().LoseLevel(true);
  RestartFeedback(false);
}

void HeartHandler::Correct() {
  // The flag stays set until ReadyForNextStep or Init, so repeated calls in a step make no second
  // sound.
  if (std::exchange(isCorrectInStep, true)) return;
  AudioManager::Instance().PlaySound(ESound::SFX_Correct_Choice);
  RestartFeedback(true);
}

void HeartHandler::ReadyForNextStep() {
  isCorrectInStep = false;
  PassTurn();
}

void HeartHandler::PassTurn() { _turnSince = Clock::Time(); }

void HeartHandler::ShowHeart(bool value) {
  heartGrid->SetActive(value);
  if (value) {
    Init();
  } else {
    StopFeedback();
  }
  isShow = value;
}

void HeartHandler::Init() {
  heartAmount = kHearts;
  // This call also arranges the row for the level's type.
  Image heart = GetHeartSprite(0);
  for (const auto& image : heartImages) {
    image->Object().SetActive(true);
    image->SetImage(heart);
  }
  for (const auto& breaking : heartSkeleton) breaking->Object().SetActive(false);
  isCorrectInStep = false;
  _goesOn = false;
  StopFeedback();
}

Image HeartHandler::GetHeartSprite(int index) {
  ArrangeHearts(LevelManager::Instance().LevelType() == ::LevelType::Easter ? 110 : kCell);
  return ItemOfLevelType(_heartEventSprites).HeartSprites.at(index);
}

Image HeartHandler::GetShowCaseSprite(int index) {
  return ItemOfLevelType(_showCaseEventSprites).ShowcaseSprites.at(index);
}

void HeartHandler::ArrangeHearts(float cell) {
  // Centres the row on 0: five hearts in cells of 81 stand at -162, -81, 0, 81 and 162.
  float x = cell * (1 - _gridLayoutGroup->ChildCount()) / 2;
  for (SceneObject* heart : _gridLayoutGroup->Children()) {
    heart->SetLocalPosition({x, 0});
    heart->SetScale(cell / kCell);
    x += cell;
  }
  // The plate is as long as they are, and makes room for the praise between it and the buttons.
  float end = 2 * cell + 62;
  // The row moves left only where the praise wouldn't fit. A cell of 81 gives an end of 224 and
  // leaves 10 to spare, so it stays at 0; a cell of 110 gives 282 and is 48 short, so it moves to
  // -48.
  float aside = std::min(kButtons - end - kPraise, 0.0f);
  if (Ref<Picture> plate = heartGrid->Get<Picture>()) plate->SetSize({2 * end, plate->Size().y});
  heartGrid->SetLocalPosition({aside, 0});
  heartShowcase->Object().SetLocalPosition({(aside + end + kButtons) / 2, 0});
}

// Remembers a loss of focus during a press, so that Wrong can pass over the release it forces.
void HeartHandler::OnAppFocus(bool focused) { _wasCalledAway |= !focused && Pointer::IsHeld(); }

void HeartHandler::OnFrame() {
  _wasCalledAway &= !Pointer::IsDown();
  NotePress();
  // A press judged wrong isn't stored as work, so it can't excuse the next one.
  if (!Pointer::IsUp() || _wasWrong) return;
  _workedFrom = _pressedSince;
  _workedUntil = Clock::Time();
  _workedAt = Pointer::Position();
}

// Whoever judges a press may do so before this object's own frame.
void HeartHandler::NotePress() {
  // The frame number lets a press through once, whether Wrong or OnFrame asks first. A second pass
  // would clear _wasWrong after Wrong had set it.
  if (!Pointer::IsDown() || std::exchange(_pressedIn, Clock::Frame()) == Clock::Frame()) return;
  _goesOn = Clock::Time() - _workedUntil < kGoingOn &&
            (Pointer::Position() - _workedAt).Length() < kNearby * Screen::Size().x;
  _wasWrong = false;
  _pressedSince = Clock::Time();
}

void HeartHandler::OnDisabled() { ShowHeart(false); }

void HeartHandler::RestartFeedback(bool isCorrect) {
  // An earlier showcase is stopped first, or the end of its second would cut the new one short.
  showcaseRoutine.Stop();
  showcaseRoutine = StartRoutine(ShowFeedback(isCorrect));
}

Task HeartHandler::ShowFeedback(bool isCorrect) {
  HideShowcases();
  int pick = Random::Range(1, 3);
  // The pick counts from 1 in the clip names and from 0 in the list: pick 2 takes element 1 and
  // plays "correct2" or "wrong2".
  ClipPlayer& showcase = *(isCorrect ? _showcaseSkeletonCorrect : _showcaseSkeletonWrong).at(pick - 1);
  showcase.Object().SetActive(true);
  showcase.Play(fmt::format("{}{}", isCorrect ? "correct" : "wrong", pick));
  heartShowcase->Object().SetActive(true);
  heartShowcase->Play("Animation");
  co_await Seconds(1);
  StopFeedback();
}

void HeartHandler::StopFeedback() {
  showcaseRoutine.Stop();
  heartShowcase->Object().SetActive(false);
  HideShowcases();
}

void HeartHandler::HideShowcases() {
  for (const auto& list : {_showcaseSkeletonCorrect, _showcaseSkeletonWrong}) {
    for (const auto& showcase : list) showcase->Object().SetActive(false);
  }
}
