#pragma once
#include "game/kits/common/Cards.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Draggable.h"

namespace QV::Utilities {

// Makes a brush of a draggable: while it is held, its tip works on every card.
class ScratchDraggable : public Component {
 public:
  Vessar::Draggable& Draggable() const { return *_draggable; }
  const std::vector<Ref<ScratchCard>>& CardList() const { return _cardList; }
  bool IsScratching() const { return _isScratching; }
  bool CanScratch() const { return _canScratch; }
  void SetCanScratch(bool canScratch) { _canScratch = canScratch; }
  void AddScratchCard(ScratchCard& card);
  void RemoveScratchCard(ScratchCard& card) { std::erase(_cardList, Ref<ScratchCard>(card)); }
  void ClearScratchCards() { _cardList.clear(); }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 private:
  void Begin() { _isScratching = true; }
  void End();

  Ref<Vessar::Draggable> _draggable = ".";
  Ref<SceneObject> _scratchPos;
  std::vector<Ref<ScratchCard>> _cardList;
  bool _isCheckEndStep = true;  // its drop ends the running condition step, once its conditions are met
  bool _isScratching = false;
  bool _canScratch = false;

  BOOST_DESCRIBE_CLASS(ScratchDraggable, (Component),
                       (SetCanScratch, AddScratchCard, RemoveScratchCard, ClearScratchCards), (),
                       (_draggable, _scratchPos, _cardList, _isCheckEndStep, _canScratch))
};

// Watches one card while a brush works on it: it sounds and glitters, shows the progress on the tool, and
// counts a condition of the running condition step when the card is done.
class ScratchDraggableProgress : public Component {
 public:
  Event<> OnCompleted;
  Event<float> OnProgress;
  // Until it is switched off.
  bool IsCompleted() const { return _isCompleted; }
  float LastProgress() const { return _lastProgress; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 private:
  void BeginDrag();
  void EndDrag();
  void Receive(float progress);
  void Complete();
  void PlaySoundAndEffect(bool sound, bool effect);

  Ref<ScratchDraggable> _scratchDraggable;
  Ref<ScratchCard> _scratchCard;
  bool _isCondition = true;
  bool _isCheckCustomProgress = true;  // off, the card's own threshold decides
  Ref<Picture> _scratchToolSr;
  bool _showScratchTool = true;  // it appears with the progress; off, it fades
  Ref<PlaySound> _sound;
  bool _playSoundWhenBeginDrag = false;
  Ref<Effect> _effect;
  bool _playEffectWhenBeginDrag = false;
  float _checkTime = 0.6f;  // how long it sounds before it looks for progress again
  float _maxCompleteProgress = 0.95f;
  float _minCompleteProgress = 0.05f;
  float _lastProgress = 0;
  float _timer = 0;
  bool _isCompleted = false;

  BOOST_DESCRIBE_CLASS(ScratchDraggableProgress, (Component), (OnCompleted, OnProgress), (),
                       (_scratchDraggable, _scratchCard, _isCondition, _isCheckCustomProgress, _scratchToolSr,
                        _showScratchTool, _sound, _playSoundWhenBeginDrag, _effect, _playEffectWhenBeginDrag,
                        _checkTime, _maxCompleteProgress, _minCompleteProgress))
};

}  // namespace QV::Utilities
