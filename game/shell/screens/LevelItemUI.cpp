/*
 * Draws one level of the grid and the row that holds several of them. Items are reused while the
 * list scrolls: SetData first gives each its level through LoadConfig, then RefreshCellView looks
 * up that level's stars and lock. Because of this reuse, work that takes time has to check
 * _levelId before it touches the item again. Taps go to the handler that came with the config.
 */
#include "game/shell/screens/LevelItemUI.h"

#include "game/framework/IListExtension.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/ViewButtons.h"

CONTENT_TYPE(LevelItemUI);
CONTENT_TYPE(LevelItemRowView);

// Treats width times hypot(1, aspect) as the picture's diagonal and makes that 1.12 times the
// disc. A square picture on a disc 100 wide becomes 112 / 1.414, about 79 wide.
void ShowOnDisc(Picture& picture, Image levelIcon, float discWidth) {
  constexpr float kDiagonal = 1.12f;  // the corners of most pictures are empty
  picture.SetImage(levelIcon);
  picture.SetWidth(kDiagonal * discWidth / std::hypot(1.0f, levelIcon.Aspect()));
}

void LevelItemUI::OnEnabled() { _button->OnClick.Add(this, &LevelItemUI::OnClickItem); }

void LevelItemUI::OnDisabled() { _button->OnClick.Remove(this, &LevelItemUI::OnClickItem); }

void LevelItemUI::LoadConfig(const LevelConfig* config, Ref<IHandleLevelItemClick> handler) {
  _containObject->SetActive(config);
  if (config) LoadConfig(config->LevelId, config->LevelIcon, handler, -1);
}

void LevelItemUI::LoadConfig(int levelId, Image levelIcon, Ref<IHandleLevelItemClick> handler, int /*tag*/) {
  // The exchange stores the new id and compares the old one. Loading the same level again
  // therefore leaves a running animation or download bar alone.
  if (std::exchange(_levelId, levelId) != levelId) {
    // What was under way here is about another level.
    _button->SetInteractable(true);
    _slider->Object().SetActive(false);
  }
  ShowOnDisc(*_levelIcon, levelIcon, _pinIMG->Size().x);
  _levelItemClickHandler = handler;
}

void LevelItemUI::LoadData(int star, bool isLock) {
  // Picked again at each load, so a level's pin may change when its row is refreshed.
  _pinIMG->SetImage(RandomItem(_pinSprites));
  _levelIdTMP->SetText(std::to_string(_levelId));
  for (int i = 0; i < static_cast<int>(_stars.size()); ++i) _stars[i]->Object().SetActive(i < star);
  SetLockStatus(isLock);
}

// Lock, overlay and stars exclude each other, and _isLock is what OnDoneDownload later restores
// them from.
void LevelItemUI::SetLockStatus(bool isLock) {
  _isLock = isLock;
  _levelIdIMG->SetImage(isLock ? _levelIdOnSprite : _levelIdOffSprite);
  if (isLock) _lockSkeleton->Pose("2", 0);  // closed, though it has opened before
  _lockOverlay->Object().SetActive(isLock);
  _lockSkeleton->Object().SetActive(isLock);
  _goStars->SetActive(!isLock);
}

void LevelItemUI::OnClickItem() {
  ViewButtons::Tap();
  _levelItemClickHandler->HandleLevelItemClick(*this);
}

void LevelItemUI::UnlockAnimation(Callback<> onAnimationCompleted) {
  // Puts the lock back on first, since the level may already count as unlocked by the time its
  // opening is shown.
  SetLockStatus(true);
  _lockSkeleton->Play("2");
  _button->SetInteractable(false);
  // Not a routine: whoever waits for the end has to get it, though the row may scroll out of sight.
  After(_lockSkeleton->Length("2"), [this, levelId = _levelId, onAnimationCompleted] {
    // If the item shows another level by now, its lock and button are left alone, but the callback
    // still runs.
    if (_levelId == levelId) {
      SetLockStatus(false);
      _button->SetInteractable(true);
    }
    onAnimationCompleted();
  });
}

void LevelItemUI::UpdateDownloadProgress(float progress) {
  _slider->Object().SetActive(true);
  _slider->SetValue(progress);
  // The bar takes the place of both lock and stars; OnDoneDownload brings back whichever applies.
  _lockSkeleton->Object().SetActive(false);
  _goStars->SetActive(false);
}

void LevelItemUI::OnDoneDownload() {
  _slider->SetValue(1);
  _slider->Object().SetActive(false);
  SetLockStatus(_isLock);
}

void LevelItemRowView::SetData(std::span<const LevelConfig> configs, int startingIndex,
                               Ref<IHandleLevelItemClick> handler) {
  for (const auto& view : _views) {
    int index = startingIndex++;
    // Slots past the last level get null and hide their content.
    view->LoadConfig(index < static_cast<int>(configs.size()) ? &configs[index] : nullptr, handler);
  }
  RefreshCellView();
}

void LevelItemRowView::RefreshCellView() {
  auto& player = Tovari::SaveData::UserData::Player();
  for (const auto& view : _views) {
    // A level is unlocked exactly when the player has an entry for it, even one with no stars.
    const auto* level = player.GetLevel(view->LevelId());
    view->LoadData(level ? level->Star : 0, !level);
  }
}

Ref<LevelItemUI> LevelItemRowView::GetLevelItemUI(int levelId) const {
  auto found = std::ranges::find_if(_views, [&](const auto& view) { return view->LevelId() == levelId; });
  return found == _views.end() ? nullptr : *found;
}
