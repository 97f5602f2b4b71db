#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/Cards.h"
#include "game/kits/dragstep/DragStep.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Cooking {

// Picked by its picture's box. It slides in whenever it is shown, and lies in front and is bigger while held.
// Until it is interactable it takes presses all the same, and does nothing with them.
class DragStepItem : public Tovari::Core::DraggableItem {
 public:
  static constexpr int ADDITION_SORTING_ORDER = 200;

  void Init(DragStep& step) { _step = step; }
  void SetInteractable(bool value) { _canInteract = value; }
  void SetOnCompletedCallback(Callback<> action) { _onCompleted = std::move(action); }

  // Praise, once for each item.
  void OnPickCorrect();
  // A buzz, a shake in place of whatever moves it, and a heart.
  void OnPickWrong();
  void ShowTool();
  // Retires it: it grows, leaves to the right and is hidden.
  void SlideDisableTool(Callback<> onCompleted);
  void SlideDisableTool(Picture& sprite, Callback<> onCompleted);
  // Whether the finger, less an offset, lies on the picture's box. `-_dragOffset` asks for the item's own
  // place.
  static bool IsWithinBounds(const Picture& sprite, Vec3 offset = {});

  bool IsDraggable() override { return IsWithinBounds(*_spriteRenderer) && _canDrag; }
  void OnStartDrag() override;
  void OnDrag(Vec3 point) override;
  void OnDrop() override;
  void OnEnabled() override { ShowTool(); }
  virtual bool IsSlidingOut() const { return _slideOut.IsActive(); }

 protected:
  // How the family changes its size at a press and a release.
  virtual void ScaleTo(float scale) = 0;

  // For what has its turn at one count of its step: `return Item::IsDraggable() && JudgePick(2);`
  // Taken while the tool before it is on its way out, it costs nothing.
  bool JudgePick(int triggerTime);
  // Each does nothing unless the other came last, so a release undoes only what its press did.
  void RaiseOrder();
  void LowerOrder();
  // Counts for its step, while it is that one's turn.
  void Complete();

  Ref<Picture> _spriteRenderer = ".";
  std::optional<Vec3> _showPosition;  // in the world; left out, it doesn't slide in
  Ref<DragStep> _step;
  Callback<> _onCompleted;
  bool _isCorrectInStep = false;
  bool _canInteract = false;

 private:
  void StopTweens();

  bool _isRaised = false;
  Tween _slideIn;
  Tween _slideOut;
  Tween _shake;

  BOOST_DESCRIBE_CLASS(DragStepItem, (Tovari::Core::DraggableItem), (SetInteractable, ShowTool),
                       (_spriteRenderer, _showPosition, _canInteract), ())
};

// Dropped on its target, it gives way to `_equippedGO` and counts.
template <class TItem>
class Equippable : public TItem {
 public:
  void OnDrop() override {
    TItem::OnDrop();
    if (this->_canInteract && TItem::IsWithinBounds(*_targetSR, -this->_dragOffset)) DropOnSpot();
  }

 protected:
  void Equip() {
    AudioManager::Instance().PlaySound(ESound::StampMaker_Put_in);
    VibrationManager::Instance().Vibrate(100);
    this->Object().SetActive(false);
    if (_equippedGO) _equippedGO->SetActive(true);
    this->Complete();
  }

  Ref<Picture> _targetSR;
  Ref<SceneObject> _equippedGO;

 private:
  virtual void DropOnSpot() = 0;

  BOOST_DESCRIBE_CLASS(Equippable, (TItem), (), (_targetSR, _equippedGO), ())
};

// Works on a card while it is held. Let go with nine tenths done, it finishes the card, leaves and counts.
template <class TItem>
class Scratching : public TItem {
 public:
  virtual void OnScratchProgress(float progress) { _progress = progress; }
  // Once through, unless it already plays.
  void PlayScratchSound(ESound sound) {
    _scratchSound = sound;
    AudioHelper::PlaySoundIfNotPlaying(sound);
  }
  void StopScratchSound() {
    if (_scratchSound != ESound::None) AudioManager::Instance().StopSound(_scratchSound);
  }

  void OnStartDrag() override {
    TItem::OnStartDrag();
    _scratchCard->SetInput(true);
  }
  void OnDrop() override {
    _scratchCard->SetInput(false);
    StopScratchSound();
    bool isDone = _scratchCard->Mode() == EScratch::Erase ? _progress >= 0.9f : _progress <= 0.1f;
    isDone ? FinishScratch() : TItem::OnDrop();
  }
  void OnEnabled() override {
    TItem::OnEnabled();
    _progress = _scratchCard->Mode() == EScratch::Restore ? 1 : 0;
    _listener = _scratchCard->OnProgress.Add(this, [this](float progress) { OnScratchProgress(progress); });
  }
  void OnDisabled() override {
    if (_scratchCard) _scratchCard->OnProgress.Remove(_listener);
    StopScratchSound();
  }

 protected:
  virtual void FinishScratch() {
    StopScratchSound();
    VibrationManager::Instance().Vibrate(100);
    Cards::Finish(*_scratchCard);
    this->SlideDisableTool(this->_onCompleted);
  }

  Ref<ScratchCard> _scratchCard;
  float _progress = 0;  // as the card last told it
  ESound _scratchSound = ESound::None;

 private:
  Listener _listener;

  BOOST_DESCRIBE_CLASS(Scratching, (TItem), (PlayScratchSound, StopScratchSound),
                       (_scratchCard, _scratchSound), ())
};

}  // namespace Tovari::Cooking
