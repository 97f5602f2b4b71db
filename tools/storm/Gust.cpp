#include "tools/storm/Gust.h"

#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/touch/Pointer.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/ConfirmPopupUI.h"
#include "tools/rough/Hand.h"

namespace {

// The yes to the question whether to skip the level.
bool IsSkipping(const SceneObject& button) {
  Ref<ConfirmPopupUI> question = button.FindAbove<ConfirmPopupUI>();
  return question && button.Name() == "Yes" && question->Object().FindObject("ForSkip")->IsActive();
}

}  // namespace

std::string Gust::Act() {
  float lot = _dice.Between(0, 1);
  std::string told = lot < 0.8f    ? PressAny()
                     : lot < 0.88f ? Swipe()
                     : lot < 0.94f ? Resize()
                     : lot < 0.97f ? LeaveApp()
                                   : "";
  // Mostly until what has opened answers. Now and then long enough for whatever goes on under it to be seen.
  lot = _dice.Between(0, 1);
  float seconds = _dice.Between(0, 1);
  seconds = lot < 0.2f ? seconds * 0.3f : lot < 0.8f ? 0.5f + seconds * 0.5f : 1 + seconds * seconds * 15;
  _watch.Pass(seconds);
  return fmt::format("{}{}waits {:.1f} s", told, told.empty() ? "" : ", ", seconds);
}

// ---- The buttons around the level

std::vector<Gust::Choice> Gust::Choices() const {
  std::vector<Choice> choices;
  const SceneObject* level = _game.Level();
  for (const SceneObject* root : World::Roots()) {
    for (const auto& button : root->FindAll<Button>()) {
      SceneObject& object = button->Object();
      if (!button->IsRunning() || !button->IsInteractable() || (level && object.IsBelow(*level))) continue;
      std::optional<Bounds> box = Hand::OnScreen(object);
      Ref<SceneObject> target = box ? Pointer::TargetAt(box->Center()) : nullptr;
      if (!target || !target->IsBelow(object)) continue;
      Ref<UIBase> view = object.FindAbove<UIBase>();
      const SceneObject* owner = view ? &view->Object() : object.Parent();
      choices.push_back({object, (owner ? owner->Name() + "/" : "") + object.Name(), box->Center()});
    }
  }
  return choices;
}

// Each draws a lot by its name, so that one more or less on the screen seldom changes the choice.
std::string Gust::PressAny() {
  std::uint64_t salt = _dice.Next();
  bool isTapped = _dice.Chance(0.5f);
  std::vector<Choice> choices = Choices();
  bool isEnding = LevelManager::Instance().IsOver() && !_game.IsWinShown();
  if (choices.empty() && isEnding) {
    Tap(Screen::Size() / 2);  // the ending's one button comes at a touch
    return "touches the screen";
  }
  if (choices.empty()) return "finds no button";
  auto lot = [&](const Choice& one) { return Dice::Mix(salt, one.name); };
  const Choice& choice = *std::ranges::max_element(choices, {}, lot);
  bool skipsEnding = isEnding && choice.name == "Gameplay/SkipCutsceneButton";
  LookUnder(choices);
  if (isEnding && !skipsEnding && choice.name.starts_with("Gameplay/"))
    _watch.Complain("the buttons over the level still answer in its ending");
  bool skips = (skipsEnding || IsSkipping(*choice.button)) && choice.button->Get<Button>()->Answers();
  // What a button does at once is best seen between two frames.
  if (isTapped) {
    Tap(choice.pixel);
  } else {
    _watch.Disturb("jumps", [&] { choice.button->Get<Button>()->Click(); });
  }
  if (skips) {
    _watch.Pass(0.3);
    if (!_game.IsWinShown()) _watch.Complain("the player skips the level, and nothing happens");
  }
  return "presses " + choice.name;
}

void Gust::LookUnder(const std::vector<Choice>& choices) {
  auto isPopup = [](const Choice& one) { return !one.name.starts_with("Gameplay/"); };
  auto popup = std::ranges::find_if(choices, isPopup);
  if (popup != choices.end() && _game.Level() && !_game.IsWinShown() && Clock::TimeScale() > 0)
    _watch.Complain("the level goes on under " + popup->name);
}

void Gust::Tap(Vec2 pixel) {
  for (bool held : {true, false}) {
    Pointer::Feed(pixel, held);
    _watch.Frame();
  }
}

void Gust::Calm() {
  // Whatever is on top has one of them. Where the first choice leads nowhere, the next is taken.
  constexpr std::string_view kWaysBack[] = {"No",     "PlayOn", "Free",  "Close",
                                            "Accept", "Pick4",  "Retry", "GiveUp"};
  constexpr int kPatience = 8;
  for (int press = 0; press < 100 && _watch.Trouble().empty(); ++press) {
    std::vector<Choice> choices = Choices();
    LookUnder(choices);
    std::vector<Choice> back;
    for (std::string_view way : kWaysBack) {
      for (const Choice& choice : choices) {
        if (choice.name.ends_with("/" + std::string(way))) back.push_back(choice);
      }
    }
    if (back.empty() && (!Watch::Rests() || _game.IsWinShown())) return;
    if (!back.empty()) Tap(back[static_cast<std::size_t>(press / kPatience) % back.size()].pixel);
    _watch.Pass(0.6);
  }
  if (!_watch.Trouble().empty()) return;
  Ref<SceneObject> cover = Pointer::TargetAt(Screen::Size() / 2);
  _watch.Complain(fmt::format("the level doesn't go on ({})", cover ? cover->Path() : "nothing is over it"));
}

// ---- The phone

// Over what has opened, each way. In the running level it would only be rough play.
std::string Gust::Swipe() {
  Vec2 size = Screen::Size();
  Vec2 middle{size.x * _dice.Between(0.3f, 0.7f), size.y * _dice.Between(0.3f, 0.7f)};
  if (!Watch::Rests()) return "";
  constexpr double kHandOver = 2;  // until whatever begins on the real clock has begun
  constexpr int kFrames = 6;
  _watch.Pass(kHandOver);
  _watch.Disturb("follows a swipe", [&] {
    for (float angle : {0, 90, 180, 270}) {
      Vec2 way = Turned({300, 0}, angle);
      for (int frame = 0; frame <= kFrames; ++frame) {
        Pointer::Feed(middle + way * (static_cast<float>(frame) / kFrames), frame < kFrames);
        _watch.Frame();
      }
    }
  });
  return "swipes over it";
}

std::string Gust::Resize() {
  constexpr Vec2 kShapes[] = {{9, 20}, {9, 16}, {3, 4}};
  Vec2 shape = kShapes[_dice.Below(std::size(kShapes))];
  Screen::SetSize(shape);
  _watch.LookAnew();
  return fmt::format("makes the screen {}:{}", shape.x, shape.y);
}

std::string Gust::LeaveApp() {
  World::AppFocus(false);
  World::AppPause(true);
  World::AppPause(false);
  World::AppFocus(true);
  return "is called away from the app";
}
