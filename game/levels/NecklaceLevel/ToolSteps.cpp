#include "game/levels/NecklaceLevel/ToolSteps.h"

#include "engine/scene/World.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/group/GroupStep.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::MakingNecklace {

CONTENT_TYPE(SnapToolStep);
CONTENT_TYPE(KnifeNecklace);
CONTENT_TYPE(Tweezers);
CONTENT_TYPE(Sandpaper);

void SnapToolStep::ShowTool() {
  HeartHandler::Instance().ReadyForNextStep();
  _tool->ResetStartPosition();
  if (_collider) _collider->SetEnabled(true);
}

void SnapToolStep::CheckPickItem() {
  const bool isEarly = stepState != ::StepState::Playing && _toolBefore && _toolBefore->_isSpent;
  isEarly ? _tool->OnTimeout() : ConditionStepCustom::CheckPickItem();
}

bool SnapToolStep::IsReaching(const SceneObject& target, float reach) const {
  if (stepState != ::StepState::Playing || !_tool->IsDragging()) return false;
  Ref<Picture> area = target.Get<Picture>();
  return Distance(_tool->Position(), target.Position()) < reach || (area && LiesOn(*_tool, *area));
}

void SnapToolStep::SnapIfNear(const SceneObject& target) {
  if (!IsReaching(target, 1)) return;
  _isSpent = true;
  _tool->Disable();
  _tool->SetPosition(target.Position() + _offset);
  Object().SetActive(false);
  OnSnapItem.Raise();
}

// Can't be taken before its turn.
class Crowbar : public SnapToolStep {
 public:
  void OnWake() override { _collider->SetEnabled(false); }
  void OnFrame() override { SnapIfNear(*_checkTransform); }

  void StartStep() override {
    SnapToolStep::StartStep();
    ShowTool();
  }

 private:
  Ref<SceneObject> _checkTransform;

  BOOST_DESCRIBE_CLASS(Crowbar, (SnapToolStep), (), (), (_checkTransform))
};
CONTENT_TYPE(Crowbar);

// ---- Tweezers

void Tweezers::StartStep() {
  SnapToolStep::StartStep();
  ShowTool();
  for (const auto& line : _listLineTutorial) {
    line->SetActive(true);
    KillTweens(*line);
    line->SetLocalAngles({});
    TurnBy(*line, 360, 3).Ease(EEase::Linear).Loops(-1);
  }
}

void Tweezers::OnFrame() {
  auto cover = std::ranges::find_if(_listSnapPosition,
                                    [this](const auto& one) { return one && IsReaching(*one, 1.2f); });
  if (cover == _listSnapPosition.end()) return;
  _isSpent = ++_pickedCoverCount == _listSnapPosition.size();
  _spriteTweezers->SetEnabled(false);
  _tool->SetPosition((*cover)->Position());
  _tool->SetInteractable(false);
  World::Destroy(**cover);
  CheckSnapPosition(cover - _listSnapPosition.begin());
}

void Tweezers::CheckSnapPosition(size_t side) {
  _necklaceLeftRight->SetActive(false);
  const bool isSecond = std::exchange(_isPlayRightFirst, true);
  _listAnimationLeftRight.at(side == 0 ? 2 + isSecond : 1 - isSecond)->SetActive(true);
  _listLineTutorial.at(side != 0)->SetActive(false);
  _tool->ReturnToStartPosition();
  OnSnapItem.Raise();
  AfterReal(1.2f, [this] { AfterPick(); });
  After(0.1f, [] { AudioManager::Instance().PlaySound(ESound::Remove_Necklace); });
}

void Tweezers::AfterPick() {
  if (!_isSpent) {
    _tool->SetInteractable(true);
    _spriteTweezers->SetEnabled(true);
    return;
  }
  _tool->Disable();
  EndStep();
}

void Tweezers::Finish() {
  SnapToolStep::Finish();
  for (const auto& line : _listLineTutorial) line->SetActive(false);
}

void Tweezers::OnDisabled() { AudioManager::Instance().StopSound(ESound::Remove_Necklace); }

// ---- Sanding and drilling

void Sandpaper::ShowTool() {
  HeartHandler::Instance().ReadyForNextStep();
  _tool2->ResetStartPosition();
}

void Sandpaper::CheckPickItem() {
  if (stepState == ::StepState::Playing) {
    PickJudge::Accept(_tool2);
  } else if (!GroupStep::PutBackIfEarly(*this, _tool2)) {
    Log::Info(" Pick Wrong ");
    _tool2->SetIsDragging(false);
    HeartHandler::Instance().Wrong();
    OnPickWrong();
  }
  VibrationManager::Instance().Vibrate(50);
}

void Sandpaper::OnPickWrong() {
  if (_judge.IsShaking()) return;
  OnPickWrongItem.Raise();
  _tool2->MouseUp();
  _judge.Shake(*_tool2);
}

// Runs while it is held in its turn.
class Drill : public Sandpaper {
 public:
  void StartStep() override {
    Sandpaper::StartStep();
    LevelRest::OnChange.Add(this, &Drill::OnRest);
  }

  void CheckPickItem() override {
    Sandpaper::CheckPickItem();
    if (stepState == ::StepState::Playing) OnBeginDrag();
  }

  void OnEndPick() {
    _sound->Stop();
    VibrationManager::Instance().StopVibrate();
    _spriteItem->SetImage(_spriteDefault);
  }

  // The end of the step takes it out of the hand.
  void OnDisabled() override {
    LevelRest::OnChange.Remove(this, &Drill::OnRest);
    if (!Object().IsEnding()) OnEndPick();
  }

 private:
  void OnBeginDrag() {
    VibrationManager::Instance().VibrateLoop(100);
    _sound->Play();
    _spriteItem->SetImage(_spriteChange);
  }

  void OnRest(bool rests) {
    if (rests) OnEndPick();
  }

  Ref<PlaySound> _sound;
  Ref<Picture> _spriteItem = ".";
  Image _spriteDefault;
  Image _spriteChange;

  BOOST_DESCRIBE_CLASS(Drill, (Sandpaper), (OnEndPick), (),
                       (_sound, _spriteItem, _spriteDefault, _spriteChange))
};
CONTENT_TYPE(Drill);

// Tells when as many cards are done as its step has conditions.
class CardTally : public Component {
 public:
  void Count() {
    if (++_done == _step->ConditionCount) _step->EndStepAndGoToNextStep();
  }

 private:
  Ref<ConditionStepCustom> _step = ".";
  int _done = 0;

  BOOST_DESCRIBE_CLASS(CardTally, (Component), (Count), (), (_step))
};
CONTENT_TYPE(CardTally);

// Each thing is carried into any slot whose collider is on, and belongs to that from then on.
class FillSlots : public ConditionStepCustom {
 public:
  void StartStep() override {
    ConditionStepCustom::StartStep();
    for (const auto& item : _items) item->ResetStartPosition();
  }

  void OnFrame() override {
    auto held = std::ranges::find_if(_items, [](const auto& item) { return item->IsDragging(); });
    if (held == _items.end()) return;
    auto slot = std::ranges::find_if(_slots, [&](const auto& one) {
      return one->IsEnabled() && Distance(one->Position(), (*held)->Position()) < _reach;
    });
    if (slot == _slots.end()) return;
    PutIn(**held, **slot);
    if (++_filled == _items.size()) EndStep();
  }

 private:
  void PutIn(Vessar::Draggable& item, Collider& slot) {
    item.Disable();
    slot.SetEnabled(false);
    KillTweens(item.Object());
    item.Object().SetParent(&slot.Object());
    Move(item, {}, 0.2f).Local();
    Scale(item, 1, 0.2f);
    AudioManager::Instance().PlaySound(ESound::Equip);
  }

  std::vector<Ref<Vessar::Draggable>> _items;
  std::vector<Ref<Collider>> _slots;
  float _reach = 1;
  size_t _filled = 0;

  BOOST_DESCRIBE_CLASS(FillSlots, (ConditionStepCustom), (), (), (_items, _slots, _reach))
};
CONTENT_TYPE(FillSlots);

}  // namespace Tovari::MakingNecklace
