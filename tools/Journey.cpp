/*
 * Plays every level of the table in one run of the game, checks after each that the scene is left
 * as it was after the first, and compares the memory at the end with that of an early level. Then
 * it restarts the game and looks for the stars in the save. A check that fails throws through
 * Want; RunJourney catches it and tells the place, which is why `_place` is set before each stage.
 * Errors that the game logs end the journey at the next Journey::Frame.
 */
#include <fmt/format.h>

#include "engine/base/Device.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "game/framework/AudioManager.h"
#include "game/shell/Define.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/RateUsPopup.h"
#include "tools/Command.h"
#include "tools/LevelPlay.h"
#include "tools/Memory.h"

// A new player goes through the whole game in one sitting, by the real buttons, and comes back the next day.
namespace {

using Define::Constant::MAX_STAR;

constexpr double kLoading = 7;        // seconds until the home screen answers
constexpr double kLongest = 15 * 60;  // seconds of one level
constexpr int kHearts = 5;
constexpr int kSettledLevel = 10;  // by its end the game has taken the memory that it needs
// Times the memory after the settled level: from 100 MB there, up to 120 MB may be in use at the
// end.
constexpr double kMostGrowth = 1.2;

// The message is built before the call even if the condition holds, so its parts must be fit to
// read either way.
void Want(bool holds, const std::string& otherwise) {
  if (!holds) throw std::runtime_error(otherwise);
}

const std::vector<LevelConfig>& Table() {
  return DataManager::Instance().GetConfig<LevelConfigSO>()->Levels();
}

std::string FolderNameOf(const LevelConfig& config) {
  // The last folder on the way to the template: "a/b/c.json" gives "b".
  return std::filesystem::path(config.LevelTemplate.file).parent_path().filename();
}

Gesture TapOn(const std::string& button) { return {.verb = "tap", .things = {"Interface/" + button}}; }

// What the world is like between two levels, in words: the same whichever level was the last.
std::string BetweenLevels() {
  const Camera& camera = Camera::Level();
  // Sets sort the names, so the order in which roots or channels are found makes no difference to
  // the text.
  std::set<std::string> roots;
  for (const SceneObject* root : World::Roots()) {
    if (root->IsShown()) roots.insert(root->Name());
  }
  std::set<std::string_view> sounds;
  // The tap on "Next" may still be sounding, and says nothing about the level that ended.
  for (const auto& channel : AudioManager::Instance().Object().FindAll<Framework::SoundChannel>()) {
    if (channel->IsPlay && channel->SoundKey != ESound::SFX_Tap) sounds.insert(NameOf(channel->SoundKey));
  }
  return fmt::format("time runs at {}, the camera is at {}, {} and turned by {}; shown: {}; heard: {}",
                     Clock::TimeScale(), camera.Position().x, camera.Position().y, camera.Object().Angle(),
                     fmt::join(roots, ", "), fmt::join(sounds, ", "));
}

class Journey {
 public:
  void Go() {
    // The game's own Pass neither draws nor looks at errors. Those logged meanwhile are kept, and
    // thrown by the first Frame of the journey.
    _game.Pass(kLoading);
    Tap("Cell 0 to 2/Level1/Card");
    for (const LevelConfig& config : Table()) {
      _place = FolderNameOf(config);
      // Compared by address, so `config` must be a reference into the table: a copy would never
      // match.
      Want(LevelManager::Instance().CurLevelConfig() == &config, "another level has begun in its place");
      // The flag is touched only at a level with hearts, so the first of these is won twice: once
      // with refilled hearts, and after the replay once more for all stars.
      if (config.UseHeart && !std::exchange(_hasRefilled, true)) WinWithRefilledHearts();
      Play(PlayOf(_place));
      AwaitWin(MAX_STAR);
      // Without a level of this number the value stays 0, and the check of the memory below fails.
      if (config.LevelId == kSettledLevel) _settledMemory = Memory::InUse();
      if (&config != &Table().back()) GoOn();
    }
    _place = "after the last level";
    double memory = Memory::InUse();
    fmt::print(
        "{:.1f} MB are in use after level {}, and {:.1f} MB after the last; {:.0f} MB at the most in all\n",
        _settledMemory, kSettledLevel, memory, Memory::Peak());
    Want(memory <= _settledMemory * kMostGrowth, "the game takes more and more memory");
    ComeBack();
  }

  const std::string& Place() const { return _place; }

 private:
  void Frame() {
    _game.Frame();
    // Often enough for every picture to come onto the chip.
    if (Clock::Frame() % 20 == 0) Window::Draw();
    // The first error is told, as later ones may follow from it.
    if (!_game.Errors().empty()) throw std::runtime_error(_game.Errors().front());
  }

  void Pass(double seconds) {
    for (double end = Clock::RealTime() + seconds; Clock::RealTime() < end;) Frame();
  }

  void Begin(std::vector<Gesture> gestures) {
    // The level is asked for anew through the function, because it can change or go while the
    // finger plays. Nothing moves until frames are run.
    _finger->Play(std::move(gestures), [this] { return _game.Level(); });
  }

  void Play(std::vector<Gesture> gestures) {
    Begin(std::move(gestures));
    // The time is checked before each frame, and no more once the finger is done.
    for (double end = Clock::RealTime() + kLongest; !_finger->IsDone(); Frame())
      Want(Clock::RealTime() < end, "it takes too long");
    Want(_finger->Trouble().empty(), _finger->Trouble());
  }

  void Tap(const std::string& button) {
    Play({TapOn(button)});
    // One more frame, so that the game can act on the tap before anybody looks.
    Frame();
  }

  void AwaitWin(int stars) {
    Want(_game.AwaitWin(), "the play is over, but the level isn't won");
    Want(_game.Stars() == stars, fmt::format("it is won with {} stars", _game.Stars()));
    Pass(2);
    // Whether the rating comes up depends on the level, so it is answered only if it shows, before
    // the win popup is used again.
    if (Ref<RateUsPopup> rating = World::Find<RateUsPopup>(); rating && rating->IsShowing()) {
      Tap("RateUs/Panel/Pick4");
      Pass(2);
    }
  }

  // Makes the play's wrong pick until no heart is left, takes the offer, and plays on. Then begins again.
  void WinWithRefilledHearts() {
    std::vector<Gesture> play = PlayOf(_place);
    auto wrong = std::ranges::find_if(play, &Gesture::wrong);
    Want(wrong != play.end(), "its play makes no wrong pick");
    std::size_t index = static_cast<std::size_t>(wrong - play.begin());
    // If the wrong pick has index 3, gestures 0 to 2 are played here, number 3 once for each
    // heart, and the play goes on from number 4.
    if (index > 0) Play({play.begin(), wrong});
    // RestOf gives the lone gesture the step that it waits for, even if an earlier one named it.
    for (int heart = 0; heart < kHearts; ++heart) Play({RestOf(play, index).front()});
    Tap("Continue/Panel/Free");
    Pass(1);
    Want(_game.HeartsLeft() == kHearts, "the hearts aren't filled again");
    Play(RestOf(play, index + 1));
    // Refilled hearts cost one star. The replay then gives Go a fresh level to win with all of
    // them.
    AwaitWin(MAX_STAR - 1);
    Tap("Win/Panel/Replay");
  }

  void GoOn() {
    // Begun and not played to its end: the frames must stop as soon as the old level is gone, or
    // the next could stand before BetweenLevels looks.
    Begin({TapOn("Win/Panel/Next")});
    while (_game.Level() && _finger->Trouble().empty() && _game.IsWinShown()) Frame();
    Want(!_game.Level(), "\"Next\" leads nowhere: " + _finger->Trouble());
    std::string left = BetweenLevels();
    // The first gap sets the measure for all later ones, so a trace left by any level shows up
    // right after it.
    if (_between.empty()) _between = left;
    Want(left == _between, fmt::format("after it {}\n  but after the first level {}", left, _between));
    for (double end = Clock::RealTime() + 1; !_game.Level() && Clock::RealTime() < end;) Frame();
  }

  void ComeBack() {
    _place = "after a restart";
    _game.Restart();
    Pass(kLoading);
    auto& player = Tovari::SaveData::UserData::Player();
    for (const LevelConfig& config : Table()) {
      const auto* record = player.GetLevel(config.LevelId);
      Want(record && record->Star == MAX_STAR, FolderNameOf(config) + " has lost stars");
    }
    // The restart has cleared the world in which the old finger stood.
    _finger = NewFinger();
    // If there were 40 levels with 3 stars each, the home screen would have to show 120.
    std::size_t stars = Table().size() * MAX_STAR;
    Play(ReadScript(fmt::format("read Home/Stars/Amount \"{}\"", stars)));
    fmt::print("{} levels are won, and their {} stars are kept\n", Table().size(), stars);
  }

  // Declared before the finger, which is made in the world that this starts.
  GameRun _game{""};
  Ref<Finger> _finger = NewFinger();
  std::string _place = "at home";
  std::string _between;
  bool _hasRefilled = false;
  double _settledMemory = 0;
};

int RunJourney(const Command::Words& all) {
  Command::Words words = all;
  bool isDrawn = Command::TakeFlag(words, "--drawn");
  Command::WantNoMore(words);
  if (isDrawn && !Window::Open({.title = "Journey", .offscreen = true})) return 1;
  // Before the journey is built, so that chance in the start of the game is the same each time
  // too.
  Random::Seed(1);
  bool isGood = true;
  {
    // Outside the try, since the handler asks it for the place. The block ends it before the
    // window closes.
    Journey journey;
    try {
      journey.Go();
    } catch (const std::exception& trouble) {
      fmt::print("FAILED the journey, {}: {}\n", journey.Place(), trouble.what());
      isGood = false;
    }
  }
  Window::Close();
  // A bool prints as 1 or 0 here, so a good journey reads "1 passed, 0 failed".
  fmt::print("{:d} passed, {:d} failed\n", isGood, !isGood);
  return !isGood;
}

const Command journey("journey", "wins all levels in a row, from a new save: journey [--drawn]", &RunJourney);

}  // namespace
