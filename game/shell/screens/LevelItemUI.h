#pragma once
#include "engine/canvas/Widgets.h"
#include "engine/draw/Shapes.h"
#include "engine/motion/Clip.h"
#include "game/shell/progress/LevelConfig.h"

class LevelItemUI;

// Shows a level's picture, whatever its shape, as large as suits the disc behind it.
void ShowOnDisc(Picture& picture, Image levelIcon, float discWidth);

// The screen that is told of a tap on a level.
class IHandleLevelItemClick {
 public:
  virtual ~IHandleLevelItemClick() = default;
  virtual void HandleLevelItemClick(LevelItemUI& levelItemClicked) = 0;
};

// One level of the grid: its picture and number, and its stars or a lock.
class LevelItemUI : public Component {
 public:
  bool IsLocked() const { return _isLock; }
  int LevelId() const { return _levelId; }

  // Null empties the slot.
  void LoadConfig(const LevelConfig* config, Ref<IHandleLevelItemClick> handler);
  void LoadConfig(int levelId, Image levelIcon, Ref<IHandleLevelItemClick> handler, int tag);
  void LoadData(int star, bool isLock);
  void SetLockStatus(bool isLock);
  void UnlockAnimation(Callback<> onAnimationCompleted = {});
  void UpdateDownloadProgress(float progress);
  void OnDoneDownload();  // also when it has broken off

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnClickItem();

  Ref<Label> _levelIdTMP;
  Ref<Picture> _levelIdIMG;
  Image _levelIdOffSprite;  // behind the number of an unlocked level
  Image _levelIdOnSprite;   // behind that of a locked one
  std::vector<Ref<Picture>> _stars;
  Ref<Button> _button;
  Ref<Picture> _lockOverlay;
  Ref<ClipPlayer> _lockSkeleton;  // its clip "2" opens the lock
  Ref<SceneObject> _goStars;
  Ref<SceneObject> _containObject;
  Ref<Picture> _levelIcon;
  Ref<Picture> _pinIMG;
  std::vector<Image> _pinSprites;
  Ref<ProgressBar> _slider;  // how much of a download is there
  int _levelId = 0;
  bool _isLock = false;
  Ref<IHandleLevelItemClick> _levelItemClickHandler;

  BOOST_DESCRIBE_CLASS(LevelItemUI, (Component), (), (),
                       (_levelIdTMP, _levelIdIMG, _levelIdOffSprite, _levelIdOnSprite, _stars, _button,
                        _lockOverlay, _lockSkeleton, _goStars, _containObject, _levelIcon, _pinIMG,
                        _pinSprites, _slider))
};

// One row of the grid.
class LevelItemRowView : public Component {
 public:
  int NumberOfCells() const { return static_cast<int>(_views.size()); }
  float Height() const { return _height; }
  void SetData(std::span<const LevelConfig> configs, int startingIndex, Ref<IHandleLevelItemClick> handler);
  // Reads the stars and locks again.
  void RefreshCellView();
  // Null where this row doesn't show the level.
  Ref<LevelItemUI> GetLevelItemUI(int levelId) const;

 private:
  float _height = 0;
  std::vector<Ref<LevelItemUI>> _views;

  BOOST_DESCRIBE_CLASS(LevelItemRowView, (Component), (), (), (_height, _views))
};
