/*
 * Connects the course of a level to the views on screen, so that LevelManager only raises events
 * and needs no knowledge of popups from here. OnWake subscribes once, and each handler shows,
 * hides or prepares the views for its event. A loss leads to one of three popups, and an ending
 * closes whichever of them is still open.
 */
#include "game/framework/UIManager.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/screens/ConfirmPopupUI.h"
#include "game/shell/screens/ConfirmSkipCutscenePopupUI.h"
#include "game/shell/screens/EasterLevelScreenUI.h"
#include "game/shell/screens/GameplayPopupUI.h"
#include "game/shell/screens/HomeScreenUI.h"
#include "game/shell/screens/LosePopups.h"
#include "game/shell/screens/SkipPopupUI.h"
#include "game/shell/screens/WinPopupUI.h"

// Opens and closes the views that belong to the course of a level. Beside the UI manager.
class LevelScreens : public Component {
 public:
  void OnWake() override {
    LevelManager& levels = LevelManager::Instance();
    levels.OnStart.Add(this, [] { Views().Show<GameplayPopupUI>(); });
    levels.OnEnding.Add(this, &LevelScreens::OnEnding);
    levels.OnWin.Add(this, &LevelScreens::OnWin);
    levels.OnLose.Add(this, &LevelScreens::OnLose);
    levels.OnLeave.Add(this, [] { Views().Hide<GameplayPopupUI>(); });
    levels.OnHome.Add(this, &LevelScreens::OnHome);
    // The next level can't be played yet, so the player goes to the home screen, which scrolls to
    // it and fetches it.
    levels.OnNextMissing.Add(this,
                             [](int levelId) { Views().Show<HomeScreenUI>()->PlayUnlockAnimation(levelId); });
    levels.OnCutscene.Add(this, &LevelScreens::OnCutscene);
    levels.OnSkipCutsceneSet.Add(this, [](Callback<> action) {
      // Only stores what a skip should do; the popup isn't shown by this.
      Views().Get<ConfirmSkipCutscenePopupUI>()->SetSkipEvent(std::move(action));
    });
  }

 private:
  static UIManager& Views() { return UIManager::Instance(); }
  template <class T>
  static void Close() {
    // OnHide also stops sounds and takes down banners, so it is called only for a view that is
    // really showing.
    if (Ref<T> view = Views().Get<T>(); view->IsShowing()) view->OnHide();
  }

  // A level that is won after all is neither lost, nor is there anything to ask.
  void OnEnding() {
    Views().Get<GameplayPopupUI>()->FadeAway();
    Close<ContinuePopupUI>();
    Close<WhatAPityPopupUI>();
    Close<LosePopupUI>();
    Close<SkipPopupUI>();
    Close<ConfirmPopupUI>();
  }

  void OnWin(int stars, int seconds) {
    Views().Hide<GameplayPopupUI>();
    Ref<WinPopupUI> popup = Views().Get<WinPopupUI>();
    // The result is set before OnShow, so that the popup already has its numbers when it appears.
    // This is why it isn't opened through Show.
    popup->SetInfo(stars, seconds);
    popup->OnShow();
  }

  void OnLose(ELoss loss) {
    // The first loss of hearts brings an offer without a time limit, the next one an offer with a
    // countdown, and a lost level the final popup.
    switch (loss) {
      case ELoss::Hearts:
        Views().Show<ContinuePopupUI>();
        break;
      case ELoss::HeartsAgain:
        Views().Show<WhatAPityPopupUI>();
        break;
      case ELoss::Level:
        Views().Show<LosePopupUI>();
    }
  }

  void OnHome() {
    // Any type other than Easter leads to the normal home screen.
    if (LevelManager::Instance().LevelType() == ::LevelType::Easter) {
      Views().Show<EasterLevelScreenUI>();
    } else {
      Views().Show<HomeScreenUI>();
    }
  }

  void OnCutscene(bool isRunning, bool canSkip) {
    Ref<GameplayPopupUI> panel = Views().Get<GameplayPopupUI>();
    // The skip button follows canSkip alone, while the other buttons are gone for as long as the
    // cut-scene runs.
    panel->SetActiveSkipButton(canSkip);
    panel->SetActiveButtons(!isRunning);
  }

  BOOST_DESCRIBE_CLASS(LevelScreens, (Component), (), (), ())
};
CONTENT_TYPE(LevelScreens);
