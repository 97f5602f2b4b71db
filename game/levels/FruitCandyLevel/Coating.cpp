// The stove is turned off, and the syrup is brushed over the skewers.
#include "engine/draw/Shapes.h"
#include "engine/motion/TweenPlayer.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/levels/FruitCandyLevel/Fruit.h"
#include "game/levels/FruitCandyLevel/StoveButton.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::Cooking::FruitCandy {

// The brush. Once it has been in the syrup it works all its cards, and their mean says when it is done.
class MultiScratchcard : public Item {
 public:
  // The share passed in is ignored, and the mean is taken afresh over the cards: 0.5 and 1 give
  // 0.75. There must be at least one card. An unchanged mean raises the pending event, a changed
  // one the process event.
  virtual void OnScratchProgress(float) {
    _sumProgress = 0;
    for (const auto& card : _scratchCard) _sumProgress += card->Progress();
    _sumProgress /= static_cast<float>(_scratchCard.size());
    if (_sumProgress == _progress) return _onScratchPending.Raise();
    _onScratchProcess.Raise();
    _progress = _sumProgress;
  }
  void ScratchCheck() { Cards::Finish(_scratchCard); }
  // Remembers the sound, so that StopScratchSound knows which one to stop.
  void PlayScratchSound(ESound sound) { AudioHelper::PlaySoundIfNotPlaying(_scratchSound = sound); }
  void StopScratchSound() {
    if (_scratchSound != ESound::None) AudioManager::Instance().StopSound(_scratchSound);
  }

  void OnEnabled() override {
    ShowHeld(false);
    ShowSugar(false);
    // Matches what the cards get a moment later: a restoring card is filled and counts down from
    // 1, another is cleared and counts up from 0.
    _progress = Restores() ? 1 : 0;
    for (const auto& card : _scratchCard)
      _listeners.push_back(card->OnProgress.Add(this, [this](float share) { OnScratchProgress(share); }));
    Cards::SetInput(_scratchCard, false);
    Cards::SetBrushOffset(_scratchCard, _dragOffset);
    AfterReal(0.1f, [this] {
      for (const auto& card : _scratchCard) Restores() ? card->Fill() : card->Clear();
    });
  }
  void OnDisabled() override {
    // Listeners are paired with cards by position, so the card list must not change while the
    // brush is enabled. A card that is gone is skipped.
    for (std::size_t i = 0; i < _listeners.size(); ++i) {
      if (_scratchCard[i]) _scratchCard[i]->OnProgress.Remove(_listeners[i]);
    }
    _listeners.clear();
    StopScratchSound();
  }

  bool IsDraggable() override {
    if (!Item::IsDraggable()) return false;
    // With the heat still on, the attempt counts as a mistake. The base is asked first, so a brush
    // that can't be dragged anyway costs nothing.
    if (!_goHeatStove->IsActive()) return true;
    HeartHandler::Instance().Wrong();
    HeartHandler::Instance().ReadyForNextStep();
    return false;
  }
  void OnStartDrag() override {
    if (!_canInteract) return;
    Item::OnStartDrag();
    Play(ESound::SFX_Pick_Fruit);
    ShowHeld(true);
    // The syrup stays on the brush between drags, so a second pick paints at once without going
    // back to the pan.
    if (_haveSugar) StartPainting();
  }
  void OnDrag(Vec3 point) override {
    Item::OnDrag(point);
    // The syrup is taken at a distance of 1 or less, and after that the distance is no longer
    // measured.
    if (_haveSugar || WayTo(*this, *_tfSugarOnStove) > 1) return;
    _haveSugar = true;
    ShowSugar(true);
    StartPainting();
  }
  void OnDrop() override {
    Play(ESound::SFX_Place_Fruit);
    Cards::SetInput(_scratchCard, false);
    StopScratchSound();
    if (_brushAnimation) _brushAnimation->Pause();
    // Judged when the brush is let go, not while painting. Two cards at 0.7 and 1 have a mean of
    // 0.85 and send it back; 0.85 and 1 have 0.925 and finish. A restoring card is done at 0.1 or
    // below.
    bool isDone = Restores() ? _progress <= 0.1f : _progress >= 0.9f;
    isDone ? Finish() : GoBack();
    ShowHeld(false);
  }

 private:
  bool Restores() const { return _scratchCard.at(0)->Mode() == EScratch::Restore; }
  void StartPainting() {
    Cards::SetInput(_scratchCard, true);
    if (_brushAnimation) _brushAnimation->Restart();
  }
  // Progress and syrup are kept, so the next drag goes on where this one stopped.
  void GoBack() {
    Item::OnDrop();
    GlideHome::To(*this, _backPos);
  }
  void Finish() {
    VibrationManager::Instance().Vibrate(100);
    // Up to a tenth of the work may still be open here, so the cards are finished off before the
    // tool slides away.
    ScratchCheck();
    SlideDisableTool(_onCompleted);
    _onDone.Raise();
  }
  // Swaps the lying and the held picture. The group's order is copied from the sprite again, so on
  // a pick this has to follow the base call.
  void ShowHeld(bool isHeld) {
    _goBase->SetActive(!isHeld);
    _goScratch->SetActive(isHeld);
    _sortingGroup->SetOrder(_spriteRenderer->Order());
  }
  void ShowSugar(bool isShown) {
    for (const auto& syrup : {_goSugar, _goSugarBase}) syrup->SetActive(isShown);
  }

  std::vector<Ref<ScratchCard>> _scratchCard;  // the first one's mode holds for all
  Event<> _onDone;
  Event<> _onScratchProcess;
  Event<> _onScratchPending;
  Ref<SceneObject> _goBase;
  Ref<SceneObject> _goScratch;
  Ref<SceneObject> _goSugar;
  Ref<SceneObject> _goSugarBase;
  Ref<SceneObject> _goHeatStove;
  Ref<SceneObject> _tfSugarOnStove;
  Vec3 _backPos;
  Ref<DrawGroup> _sortingGroup;
  Ref<TweenPlayer> _brushAnimation;
  float _progress = 0;
  float _sumProgress = 0;
  bool _haveSugar = false;
  ESound _scratchSound = ESound::None;
  std::vector<Listener> _listeners;

  BOOST_DESCRIBE_CLASS(MultiScratchcard, (Item), (ScratchCheck), (),
                       (_scratchCard, _onDone, _onScratchProcess, _onScratchPending, _goBase, _goScratch,
                        _goSugar, _goSugarBase, _goHeatStove, _tfSugarOnStove, _backPos, _sortingGroup,
                        _brushAnimation, _progress, _haveSugar))
};
CONTENT_TYPE(MultiScratchcard);

// Dropped beside its target, it is back at once.
class SkewerDraggable : public EquippableItem {
 public:
  // Left empty to keep the base's own work from running; the way home uses _backPos, which the
  // template gives.
  void OnEnabled() override {}
  void OnStartDrag() override {
    Item::OnStartDrag();
    _sorting->SetOrder(_spriteRenderer->Order() + 1);
  }
  void OnDrop() override {
    EquippableItem::OnDrop();
    // Read again after the base's drop, which may have changed the sprite's order; the group stays
    // one above it.
    _sorting->SetOrder(_spriteRenderer->Order() + 1);
    GlideHome::To(*this, _backPos);
  }

 private:
  void ActionWhenDropOnSpot() override {
    Equip();
    _onDone.Raise();
  }

  Vec3 _backPos;
  Ref<DrawGroup> _sorting;
  Event<> _onDone;

  BOOST_DESCRIBE_CLASS(SkewerDraggable, (EquippableItem), (), (), (_backPos, _sorting, _onDone))
};
CONTENT_TYPE(SkewerDraggable);

class FruitInStoveDraggable : public EquippableItem {
 public:
  void OnStartDrag() override {
    Item::OnStartDrag();
    // A press on an item that can't be used must not show the fruit. OnDrop hides it in any case,
    // which does no harm if it was never shown.
    if (_canInteract) _goFruit->SetActive(true);
  }
  void OnDrop() override {
    EquippableItem::OnDrop();
    _goFruit->SetActive(false);
  }

 private:
  Ref<SceneObject> _goFruit;  // seen while it is carried

  BOOST_DESCRIBE_CLASS(FruitInStoveDraggable, (EquippableItem), (), (), (_goFruit))
};
CONTENT_TYPE(FruitInStoveDraggable);

// Stands in the pan, and can be laid anywhere.
class PullOutSpoon : public Item {
 public:
  // The pick is judged just when the base allows dragging, so a spoon that is locked is never held
  // against the player.
  bool IsDraggable() override { return Item::IsDraggable() && JudgePick(1); }
  void OnEnabled() override {}

  BOOST_DESCRIBE_CLASS(PullOutSpoon, (Item), (), (), ())
};
CONTENT_TYPE(PullOutSpoon);

class Step7 : public Step {
 public:
  // Must run before OnEnter, which takes the same distance off again. A brush at x = 3 waits at 23
  // and comes back to 3; without this it would end at -17.
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    _tfPlate->SetPosition(_tfPlate->Position() + kAside);
    _multiScratchCard->SetInteractable(false);
    _multiScratchCard->SetPosition(_multiScratchCard->Position() + kAside);
  }
  void OnEnter() override {
    Step::OnEnter();
    ++_triggerTime;  // the stove button's turn
    Move(*_tfPlate, -kAside, 1).By();
    _multiScratchCard->SetInteractable(false);
    // The plate moves by an offset and the brush to a computed place, both in one second. The
    // brush can't be taken until it has arrived, or the tween and the finger would both move it.
    Move(*_multiScratchCard, _multiScratchCard->Position() - kAside, 1)
        .OnComplete({this, &Step7::OfferBrush});
  }

  void OnStoveOff() { _stoveButton->Object().SetActive(false); }
  void OnScratchProcess() { _sound.Keep(*_multiScratchCard, ESound::SFX_Juicy_Splash); }
  void OnScratchPending() { _sound.StopSoon(*_multiScratchCard); }
  // The ending is announced before anything else, and the sparkle goes on until MoveOn stops it,
  // just before the next step.
  void OnSugarDone() {
    LevelManager::Instance().BeginEnding();
    Scale(*_multiScratchCard, 0, 1);
    _fxBlink->Play();
    TransitionWhenFree(*this, _transitionSettings, {this, &Step7::MoveOn});
  }

 private:
  static inline const Vec3 kAside{20, 0, 0};

  void OfferBrush() { _multiScratchCard->SetInteractable(true); }
  void MoveOn() {
    _fxBlink->Stop();
    GoNextStep();
  }

  Ref<SceneObject> _tfPlate;
  Ref<Effect> _fxBlink;
  Ref<MultiScratchcard> _multiScratchCard;
  TransitionSettings _transitionSettings;
  Ref<StoveButton> _stoveButton;
  RubbingSound<MultiScratchcard> _sound;

  BOOST_DESCRIBE_CLASS(Step7, (Step), (OnStoveOff, OnScratchProcess, OnScratchPending, OnSugarDone), (),
                       (_tfPlate, _fxBlink, _multiScratchCard, _transitionSettings, _stoveButton))
};
CONTENT_TYPE(Step7);

}  // namespace Tovari::Cooking::FruitCandy
