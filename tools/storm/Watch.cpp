/*
 * Compares successive frames to find what changes in a level that should rest, and checks what a
 * win popup shows against what is stored and logged. Frame() runs the game and then three looks,
 * which report through Complain(); Pass() repeats it, while Disturb() compares the level's objects
 * just before and after one act. The looks keep their state between frames, so CatchUp() first
 * takes account of frames that ran without them. CheckResult() uses the stars that LookAtEnd()
 * remembered, so Frame() must have seen the popup before it.
 */
#include "tools/storm/Watch.h"

#include <boost/container_hash/hash.hpp>
#include <fstream>
#include <nlohmann/json.hpp>
#include <set>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "engine/canvas/Widgets.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/sound/Sound.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioChannels.h"
#include "game/framework/LevelRest.h"
#include "game/shell/Define.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"

namespace {

// So often may a thing change while the level rests: a step that was over begins the next one on the real
// clock.
constexpr int kHandOver = 2;

// Of one object by itself; sparks and steam aside.
std::size_t SightOf(const SceneObject& object) {
  std::size_t sight = object.IsActive();
  auto add = [&](std::initializer_list<float> values) {
    // Rounded to thousandths, so that tiny drift doesn't count: 0.5001 and 0.5004 both give 500,
    // but 0.502 gives 502.
    for (float value : values) boost::hash_combine(sight, std::lround(value * 1000));
  };
  auto addPoint = [&](Vec3 point) { add({point.x, point.y, point.z}); };
  // Local values keep the blame narrow: when a parent moves, its own sight changes and its
  // children's don't.
  addPoint(object.LocalPosition());
  addPoint(object.LocalAngles());
  if (!object.Get<Button>()) addPoint(object.Scale());  // that springs back on the real clock
  for (const auto& component : object.Components()) {
    if (const auto* card = dynamic_cast<const ScratchCard*>(component.get())) add({card->Progress()});
    const auto* visual = dynamic_cast<const Visual*>(component.get());
    if (!visual || dynamic_cast<const Effect*>(visual)) continue;
    add({visual->Tint().r, visual->Tint().g, visual->Tint().b, visual->Alpha()});
    if (const auto* picture = dynamic_cast<const Picture*>(visual)) {
      add({picture->FillAmount()});
      boost::hash_combine(sight, picture->Image().Inside());
    }
  }
  return sight;
}

// Those that can be heard now, but for music and what is to be heard whatever stands over the level.
std::set<std::string> Loops() {
  std::set<std::string> loops;
  for (const SceneObject* root : World::Roots()) {
    for (const auto& player : root->FindAll<SoundPlayer>()) {
      const SceneObject& object = player->Object();
      Ref<Framework::SoundChannel> channel = object.Get<Framework::SoundChannel>();
      bool goesOn = object.Get<Framework::MusicChannel>() || (channel && channel->PlaysThroughRests());
      if (player->Loops() && player->IsPlaying() && !goesOn) loops.insert(player->Clip().Name());
    }
  }
  return loops;
}

}  // namespace

Watch::Watch(GameRun& game) : _game(game), _hearts(game.HeartsLeft()) {
  Device::OnVibrate([this](int milliseconds, int) { _pulses += milliseconds > 0; });
}

// The callback holds `this`, so it has to be gone before the watch is.
Watch::~Watch() { Device::OnVibrate({}); }

bool Watch::Rests() { return LevelRest::IsOn(); }

void Watch::Complain(const std::string& trouble) {
  if (_trouble.empty()) _trouble = trouble;
}

void Watch::Frame() {
  CatchUp();
  // Pulses from between the frames, such as those of an act in Disturb(), are dropped here;
  // LookAtRest() judges only what the game's own frame sets off.
  _pulses = 0;
  _game.Frame();
  _lastFrame = Clock::Frame();
  if (!_game.Errors().empty()) Complain("a fault is logged: " + _game.Errors().front());
  LookAtRest();
  LookForSilence();
  LookAtEnd();
}

// Other frames are the play's.
void Watch::CatchUp() {
  // Equal numbers mean that no frame has run since the last Frame(). At first _lastFrame is -1, so
  // the play counts as having just let go.
  if (Clock::Frame() == _lastFrame) return;
  _lastFrame = Clock::Frame();
  _handsOffSince = Clock::RealTime();
  _isEnding = IsEnding();
}

void Watch::Pass(double seconds) {
  // Trouble ends the wait early, and with 0 seconds no frame runs at all.
  for (double end = Clock::RealTime() + seconds; Clock::RealTime() < end && _trouble.empty();) Frame();
}

void Watch::Disturb(std::string_view verb, const std::function<void()>& act) {
  CatchUp();
  SceneObject* level = _game.Level();
  bool rested = Rests();
  // Where its time goes on, things also move by themselves.
  std::vector<Place> places = rested && Clock::TimeScale() == 0 ? Places() : std::vector<Place>();
  // What has only just been let go may ring out.
  bool hasRungOut = Clock::RealTime() > _handsOffSince + 1;
  // An act that opens something notes the loops here; a later one that ends the rest finds them
  // still noted and compares. Within a second of the play's last frame nothing is noted, so
  // nothing is missed afterwards.
  if (!rested) _loops = hasRungOut ? Loops() : std::set<std::string>();
  act();
  if (!rested || !level || level != _game.Level() || _game.IsWinShown()) return;
  for (const Place& place : places) {
    // The act may have destroyed an object, so each reference is tested before its sight is taken
    // again.
    if (place.object && SightOf(*place.object) != place.sight) ComplainOf(*place.object, verb);
  }
  if (Rests()) return;
  std::set<std::string> loops = Loops();
  for (const std::string& loop : _loops) {
    if (!loops.contains(loop)) Complain(loop + " doesn't go on after the rest");
  }
}

// ---- While the level rests

std::vector<Watch::Place> Watch::Places() const {
  std::vector<Place> places;
  auto add = [&](auto& self, SceneObject& object) -> void {
    places.push_back({object, SightOf(object)});
    for (SceneObject* child : object.Children()) self(self, *child);
  };
  if (SceneObject* level = _game.Level()) add(add, *level);
  return places;
}

void Watch::ComplainOf(const SceneObject& object, std::string_view verb) {
  Complain(fmt::format("something {} while the level rests ({})", verb, object.Path()));
}

void Watch::LookAtRest() {
  int hearts = _game.HeartsLeft();
  // Updated in every frame, resting or not, so that a heart lost in play isn't blamed on the next
  // rest.
  bool loses = std::exchange(_hearts, hearts) > hearts;
  // Behind the win popup its time goes on.
  bool rests = _game.Level() && Rests() && Clock::TimeScale() == 0;
  if (!rests) {
    _loops.clear();
    _places.clear();
    _buzzes = 0;
  }
  // The frame in which it came to rest was still a whole one.
  if (!std::exchange(_isResting, rests) || !rests) return;
  if (loses) Complain("a heart goes while the level rests");
  // A button buzzes when it is pressed, and a step may when it hands over.
  _buzzes += _pulses > 0 && !Pointer::IsUp();
  if (_buzzes > kHandOver) Complain("the device vibrates while the level rests");
  // Empty at the start of a rest and after LookAnew(): the present state then becomes the one to
  // compare with.
  if (_places.empty()) _places = Places();
  // With places taken in frame 8, the looks come in frames 12, 18 and 24. Something that moves all
  // the time has changed three times by then, which is more than kHandOver, and is reported in
  // frame 24.
  if (Clock::Frame() % 6 == 0) LookForMoves();
}

void Watch::LookForMoves() {
  for (Place& place : _places) {
    if (!place.object) continue;
    std::size_t sight = SightOf(*place.object);
    // The new sight replaces the old one, so this counts changes between looks, not distance from
    // the start. One jump that stays counts once.
    if (std::exchange(place.sight, sight) != sight && ++place.changes > kHandOver)
      ComplainOf(*place.object, "moves");
  }
}

void Watch::LookForSilence() {
  constexpr double kEnough = 0.1;  // for what looks only in its own frame
  std::string when = !_game.Level()       ? "at home"
                     : Rests()            ? "while the level rests"
                     : _game.IsWinShown() ? "under the win popup"
                                          : "";
  // A new reason starts the wait afresh, so loops get kEnough seconds to stop after each change,
  // even from one silent state to another.
  if (std::exchange(_silence, when) != when) _silentSince = Clock::RealTime();
  if (when.empty() || Clock::RealTime() < _silentSince + kEnough || Clock::Frame() % 6) return;
  for (const std::string& loop : Loops()) Complain(fmt::format("{} sounds {}", loop, when));
}

// ---- After the win

bool Watch::IsEnding() const { return LevelManager::Instance().IsOver() && !_game.IsWinShown(); }

void Watch::LookAtEnd() {
  // The previous value is needed: once the popup shows, IsEnding() is already false.
  bool wasEnding = std::exchange(_isEnding, IsEnding());
  int openings = Settings::GetInt("RateUs");  // it counts them, to ask for a rating at the second
  // The growth since the last look, so _openings, which begins at 0, needs a counter that does
  // too. Two openings within one look give 2; a second for the same level is caught by _wonLevel.
  int opened = openings - std::exchange(_openings, openings);
  SceneObject* level = _game.Level();
  if (opened > 1 || (opened && (!level || level == _wonLevel.OrNull())))
    Complain("the win popup opens twice");
  if (!_game.IsWinShown() || !level) return;
  int stars = _game.Stars();
  if (!opened && stars != _stars)
    Complain(fmt::format("the win popup shows {} stars, then {}", _stars, stars));
  // A heart used takes one star off the most that can be had.
  int earned = Define::Constant::MAX_STAR - LevelManager::Instance().IsUsedHeartOneTime();
  if (opened && wasEnding && stars != earned)
    Complain(fmt::format("{} stars are earned, but the win popup shows {}", earned, stars));
  _wonLevel = *_game.Level();
  _stars = stars;
}

void Watch::CheckResult() {
  int level = LevelManager::Instance().CurLevelConfig()->LevelId;
  const auto* record = Tovari::SaveData::UserData::Player().GetLevel(level);
  // The trial level is exempt from having a record. For others a missing record is trouble in
  // itself and is told as 0 stars.
  if (level != Define::Constant::TRIAL_LEVEL_ID && (!record || record->Star != _stars))
    Complain(fmt::format("{} stars are shown, but {} are kept", _stars, record ? record->Star : 0));

  int wins = 0;
  std::string stars;
  std::ifstream events(Files::DataFolder() / "events.jsonl");
  for (std::string line; std::getline(events, line);) {
    auto told = nlohmann::json::parse(line);
    std::string event = told["event"];
    // Only the last attempt counts: start, complete, start, complete leaves 1, while two completes
    // after one start leave 2. Without a log file it stays 0, which is reported below.
    if (event == "level_start") wins = 0;
    if (event == "level_complete") ++wins;
    if (event == "level_fail" && wins > 0) Complain("a loss is reported after the win");
    // The value must be logged as a JSON string, since a number would throw here. The last one
    // read is compared as text.
    if (event == "earn_virtual_currency") stars = told["parameters"]["value"];
  }
  if (wins != 1) Complain(fmt::format("{} wins are reported for one", wins));
  if (stars != std::to_string(_stars))
    Complain(fmt::format("{} stars are shown, but {} are reported", _stars, stars));
}
