/*
 * Runs a level in which a room is furnished from a box: the things are hidden in the box, the
 * camera closes in, the box drops, and each request brings out the next thing. The box keeps no
 * count of its own but asks the level whether anything is left and tells it to give one. `OnWake`
 * has to come before `StartLevel`, which lifts the box away from the height noted there.
 */
#include "game/kits/decor/HomeDecorLevel.h"

#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(HomeDecorConditionStep);
CONTENT_TYPE(DeliveryBox);
CONTENT_TYPE(HomeDecorLevel);

void DeliveryBox::Init(HomeDecorLevel& level) {
  _level = level;
  // Stays shut to taps until the drop in `Enter` has ended.
  Seal();
}

bool DeliveryBox::IsEmpty() const { return _level->IsAllItemPullOut(); }

void DeliveryBox::GiveOne() { _level->PullOutItem(); }

void HomeDecorLevel::OnWake() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(6, false);
  _boxYPos = _deliveryBox->Object().LocalPosition().y;
}

void HomeDecorLevel::StartLevel() {
  GameLevel::StartLevel();
  // Packed before the box is lifted, or the things would come out of the sky.
  for (HomeDecorConditionStep* thing : Things()) thing->HideOnBox(*_deliveryBox);
  _deliveryBox->Lift();
  CameraController::Instance().SetSize(10, false);
  CameraController::Instance().SetSizeWithTween(7.5f, 1, 1,
                                                {this, [this] { _deliveryBox->Enter(_boxYPos); }});
  _deliveryBox->Init(*this);
  _pulledOutItem = 0;
}

void HomeDecorLevel::PullOutItem() {
  if (_pulledOutItem >= std::ssize(stepList)) return _deliveryBox->MoveOut();
  // The count goes up even where the step is not such a thing, so it still reaches the size of the
  // list and the box can become empty.
  auto* thing = dynamic_cast<HomeDecorConditionStep*>(stepList[_pulledOutItem++].OrNull());
  // The list includes the thing itself, which covers nothing as long as it has no landing place.
  if (thing) thing->JumpOutAmong(Things(), [this] { return RandomSafePos(); });
}

std::vector<HomeDecorConditionStep*> HomeDecorLevel::Things() const {
  std::vector<HomeDecorConditionStep*> things;
  for (const auto& step : stepList) {
    if (auto* thing = dynamic_cast<HomeDecorConditionStep*>(step.OrNull())) things.push_back(thing);
  }
  return things;
}

void HomeDecorLevel::EndLevel() {
  GameLevel::EndLevel();
  _blingEffect->Object().SetActive(true);
  _blingEffect->Play();
  CameraController::Instance().SetSizeWithTween(10, 1);
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  LevelManager::Instance().WinLevel(1.5f);
}
