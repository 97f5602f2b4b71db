/*
 * Leads one running game along a fixed route and takes pictures at each stop: home, loose cards,
 * popups over home, a level with a wrong and a right answer, the popups over that level, the win
 * and the Easter screen. RunScreens is a single script in which each step builds on what the steps
 * before it left on the screen, so their order counts. Pass gives the game its time between the
 * pictures. Errors that the game logged are printed at the end but don't change the exit code.
 */
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/draw/Window.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "game/framework/UIManager.h"
#include "game/publisher/ForceUpdate.h"
#include "game/services/AdsManager.h"
#include "game/services/local/VideoCard.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/screens/ConfirmPopupUI.h"
#include "game/shell/screens/EasterLevelScreenUI.h"
#include "game/shell/screens/HintPopupUI.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "game/shell/screens/LosePopups.h"
#include "game/shell/screens/RateUsPopup.h"
#include "game/shell/screens/SettingPopupUI.h"
#include "game/shell/screens/SkipPopupUI.h"
#include "game/shell/screens/UnlockLevelPopupUI.h"
#include "game/shell/screens/WinPopupUI.h"
#include "tools/Command.h"
#include "tools/GameRun.h"
#include "tools/Sheet.h"

namespace {

// Goes through the game's face: each screen and popup half on its way and at rest.
int RunScreens(const Command::Words& words) {
  std::string shape = words.empty() ? "9:16" : words[0];
  if (words.size() > 1) Command::WantNoMore({words.begin() + 1, words.end()});
  if (!Window::Open({.title = "Screens", .size = WindowOf(shape), .offscreen = true})) return 1;
  // Seeded before the game begins, so that chance falls alike from one run to the next.
  Random::Seed(1);
  Sheet sheet("screens-" + shape);
  {
    // The block around the run ends the game while the window is still open.
    GameRun run("");
    run.Pass(3);
    sheet.Take("loading");
    run.Pass(4);
    sheet.Take("home");

    for (Files::Path card : {"props/services/consent", "props/services/video", "props/services/banner",
                             "publisher/ForceUpdatePopup"}) {
      SceneObject& object = Content::Make(fmt::format("game/{}.json", card.string()));
      object.SetActive(true);
      // Not each card has these parts; where one is missing its Ref is empty and the line does
      // nothing.
      if (Ref<VideoCard> video = object.Get<VideoCard>()) video->Play(5);
      if (Ref<ZenhalPopupForceUpdate> update = object.Get<ZenhalPopupForceUpdate>()) update->ShowOkCancel();
      run.Pass(1.5);
      sheet.Take(card.filename());
      // Gone before the next card comes, or the two would share a picture.
      World::Destroy(object);
    }
    Device::ShowToast("Ads not ready yet!");
    run.Pass(0.5);
    sheet.Take("toast");

    UIManager& views = UIManager::Instance();
    LevelManager& levels = LevelManager::Instance();
    // Expects a popup that was shown just before. It takes one picture after 0.2 s and another 1 s
    // later, then hides the popup and the ads and sets the time scale back to 1, so that the next
    // popup starts from the same state.
    auto show = [&](const std::string& view, UIBase& popup) {
      run.Pass(0.2);
      sheet.Take(view + "-arrives");
      run.Pass(1);
      sheet.Take(view);
      popup.OnHide();
      AdsManager::instance->HideMRECs();
      Clock::SetTimeScale(1);
      run.Pass(0.2);
    };
    show("settings", *views.Show<SettingPopupUI>());
    Ref<UnlockLevelPopupUI> unlock = views.Show<UnlockLevelPopupUI>();
    // Filled in before any time passes, so that both pictures already show level 2.
    unlock->SetCurrentLevelSelectedData(2, {}, {});
    show("unlock", *unlock);

    views.Get<HomeScreenUI>()->PlayUnlockAnimation(levels.HasLevel(20) ? 20 : 2);
    run.Pass(0.65);
    sheet.Take("home-unlocks");
    run.Pass(1);

    views.Hide<HomeScreenUI>();
    std::vector<LevelConfig>& table = DataManager::Instance().GetConfig<LevelConfigSO>()->Levels();
    // The first level with hearts, because the wrong and right answers below go through the
    // HeartHandler. The table must hold at least one.
    levels.PlayLevel(std::ranges::find(table, true, &LevelConfig::UseHeart)->LevelId);
    run.Pass(1);
    // The picture of the level just taken serves as the icon of all 20 hints, so the hint popup
    // has something to show. Take returns a path relative to the working directory, hence the
    // absolute one.
    levels.CurLevelConfig()->HintIcons.assign(20,
                                              Image(std::filesystem::absolute(sheet.Take("level")).string()));
    // Index 1 is also the hint that the popup is asked for further down.
    levels.WatchHintList()[1] = true;
    HeartHandler::Instance().Wrong();
    run.Pass(0.3);
    sheet.Take("wrong");
    run.Pass(1);
    HeartHandler::Instance().Correct();
    run.Pass(0.3);
    sheet.Take("correct");
    run.Pass(1);

    Ref<SettingPopupUI> pause = views.Show<SettingPopupUI>();
    pause->ShowWithPauseUI();
    show("pause", *pause);
    Ref<ConfirmPopupUI> confirm = views.Get<ConfirmPopupUI>();
    confirm->SetShowPopup("WARNING", "Are you sure you want to exit the game? Your progress will be lost", {},
                          PopupType::Quit);
    show("confirm", *confirm);
    show("skip", *views.Show<SkipPopupUI>());
    Ref<HintPopupUI> hints = views.Show<HintPopupUI>();
    // Pictured once before a hint is picked; `show` then adds its two pictures with hint 1.
    run.Pass(0.5);
    sheet.Take("hint-asks");
    hints->ShowHintIndex(1);
    show("hint", *hints);
    show("continue", *views.Show<ContinuePopupUI>());
    show("what-a-pity", *views.Show<WhatAPityPopupUI>());
    show("lose", *views.Show<LosePopupUI>());
    show("rate-us", *views.Show<RateUsPopup>());

    levels.ContinueTime();
    levels.StartCutscene(true);
    run.Pass(0.2);
    sheet.Take("cutscene");
    levels.EndCutscene();
    // The loop below moves on by 0.1 s until the popup shows, so the pictures are timed from its
    // arrival, however long that takes: about 0.2, 0.8 and 2.8 s after it.
    levels.WinLevel(0.1f);
    while (!views.Get<WinPopupUI>()->IsShowing()) run.Pass(0.1);
    run.Pass(0.2);
    sheet.Take("win-arrives");
    run.Pass(0.6);
    sheet.Take("win-counts");
    run.Pass(2);
    sheet.Take("win");

    views.Hide<WinPopupUI>();
    Ref<EasterLevelScreenUI> easter = views.Show<EasterLevelScreenUI>();
    easter->UpdateNextKeyCountdownText(125);
    easter->ShowFakeLockToast();
    run.Pass(0.6);
    sheet.Take("easter-without-levels");
    // The first picture had to be taken without items; now the list is filled from the same table
    // that gave the level above.
    easter->SpawnLevelItems(table);
    run.Pass(1);
    sheet.Take("easter");
    show("unlock-easter", *views.Show<UnlockEasterLevelPopupUI>());
    for (const std::string& error : run.Errors()) std::printf("error: %s\n", error.c_str());
  }
  Window::Close();
  // Works from the saved files, so the window may be closed already.
  sheet.Save();
  return 0;
}

const Command screens("screens", "takes a picture of each screen and popup: screens [9:16]", &RunScreens);

}  // namespace
