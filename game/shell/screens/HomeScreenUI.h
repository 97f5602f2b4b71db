#pragma once
#include "engine/canvas/ScrollList.h"
#include "game/framework/UIBase.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/LevelItemUI.h"
#include "game/shell/screens/ViewButtons.h"

// The grid of all levels, several to a row.
class LevelScroller : public Component, public IListSource {
 public:
  void Init(std::span<const LevelConfig> levelConfigs, Ref<IHandleLevelItemClick> handler);
  int GetNumberOfCells() const;
  // Reads stars and locks anew for the rows in sight.
  void LoadData();
  // Puts the level's row at the top and tells which it is.
  void JumpTo(int levelId, Callback<int> onJumpCompleted);
  // Null while the row isn't in sight.
  Ref<LevelItemUI> GetLevelItemUI(int levelId, int rowIndex) const;

  int RowCount() override { return GetNumberOfCells(); }
  float RowHeight(int) override { return _rowViewPf->Height(); }
  void ShowRow(int row, SceneObject& view) override;

 private:
  Ref<ScrollList> _scroller;
  Ref<LevelItemRowView> _rowViewPf;
  Ref<IHandleLevelItemClick> _levelItemClickHandler;
  std::span<const LevelConfig> _levelConfigs;

  BOOST_DESCRIBE_CLASS(LevelScroller, (Component), (), (), (_scroller, _rowViewPf))
};

// Where the player is between levels.
class HomeScreenUI : public ScreenBase, public IHandleLevelItemClick {
 public:
  void LoadData();
  void UpdateStarAmount();
  // Scrolls to a level that a win has unlocked, shows its lock opening, and fetches it.
  void PlayUnlockAnimation(int levelId);
  void HandleLevelItemClick(LevelItemUI& levelItemClicked) override;

  void OnShow() override;
  void OnHide() override;
  void OnFirstFrame() override;
  void OnEnabled() override;
  void OnDisabled() override { _buttons.Unwire(); }

 private:
  void OnSettingButtonClick();
  void Download(int levelId, Ref<LevelItemUI> item);
  void ShowUnlocked(int levelId, Ref<LevelItemUI> item);

  Ref<Label> _starAmountTMP;
  Ref<Button> _settingsButton;
  Ref<LevelScroller> _scroller;
  Ref<SceneObject> _goLockClick;  // keeps taps off while something is under way
  Ref<LevelConfigSO> _levelConfigSO;
  ViewButtons _buttons;

  BOOST_DESCRIBE_CLASS(HomeScreenUI, (ScreenBase), (), (),
                       (_starAmountTMP, _settingsButton, _scroller, _goLockClick))
};
