/*
 * Judges what a dragged brush touches. A pot only reports the touch through its event and sends a
 * refused brush home; ItemPainting compares its own step with the controller's, and on a match
 * shows the painted tip and switches its collider off. The statue enables its scratch card if
 * _isPain is set, and otherwise takes a heart. ScratchProgressHelperCustom decides when a coat of
 * paint is finished and runs the effect while it grows.
 */
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/condition/ScratchProgressHelper.h"
#include "game/levels/StatueLevel/Painting.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Painting {

bool IsHeldBrush(const Collider& collider) {
  if (collider.Object().Tag() != "Painting/Brush") return false;
  // A brush on its way home is no longer dragged, so the pots and the statue ignore it.
  Ref<Vessar::Draggable> brush = collider.Object().FindAbove<Vessar::Draggable>();
  return brush && brush->IsDragging();
}

CONTENT_TYPE(ItemPainting);

void ItemPainting::OnWake() {
  LevelRest::OnChange.Add(this, [this] { _moveTween.Kill(); });
}

void ItemPainting::CheckPickBrush() {
  if (_paper->IsClickPaper()) return Log::Info("Pick Correct");
  Log::Info(" Pick Wrong ");
  OnPickWrong();
  HeartHandler::Instance().Wrong();
}

void ItemPainting::CheckColorByIndex() {
  // The collider carries the verdict: a wrong step leaves _boxCollider on, the right one switches
  // it off, and CollisionColor takes a collider that is still on as a refusal.
  if (_paintingController->CurrentStep() != _indexItemStep) {
    Log::Info(" Collison Color Wrong ");
    HeartHandler::Instance().Wrong();
    VibrationManager::Instance().Vibrate(50);
    return;
  }
  HeartHandler::Instance().ReadyForNextStep();
  Log::Info(" Collicon Color Correct ");
  HeartHandler::Instance().Correct();
  _boxCollider->SetEnabled(false);
  AudioManager::Instance().PlaySound(ESound::CollisionColor);
  _painBrush->SetImage(_paintBrushSprite);
  _painBrush->Object().SetActive(true);
  OnPickColorCorrect.Raise();
}

void ItemPainting::OnPickWrong() {
  _draggable->SetIsDragging(false);
  Scale(*this, 1, 0.2f).Replace();  // the release that would shrink it finds nothing held
  _judge.Shake(*this, PickJudge::WayHome(*this, _postion));
}

void ItemPainting::OnMoveTransform() { _moveTween = Move(*this, _postion, 0.5f).Local(); }

// A pot of colour.
class CollisionColor : public Component {
 public:
  Event<> OnCollisionBrush;

  // It is used up.
  void OnItemEndStep() {
    _circleCollider->SetEnabled(false);
    for (const Ref<Picture>& picture : {_painBrush, _colorSprite}) {
      if (picture) Fade(*picture, 0, 0.2f);
    }
  }

  void OnTriggerEnter(Collider& other) override {
    if (!IsHeldBrush(other)) return;
    // Raised before the test of the collider below, so that the listeners' verdict is already in.
    OnCollisionBrush.Raise();
    // exchange returns the old flag, so this sounds at the first touch only.
    if (!std::exchange(_isPlaySound, true)) AudioManager::Instance().PlaySound(ESound::CollisionColor);
    Log::Info(" Collision Color ");
    VibrationManager::Instance().Vibrate(50);
    // Refused, its tip is still dry: it goes home, or the panda behind the pot would cost a second heart.
    if (other.IsEnabled()) other.Object().FindAbove<ItemPainting>()->OnPickWrong();
  }

 private:
  Ref<Picture> _colorSprite;
  Ref<Picture> _painBrush;
  Ref<Collider> _circleCollider = ".";
  bool _isPlaySound = false;

  BOOST_DESCRIBE_CLASS(CollisionColor, (Component), (OnCollisionBrush, OnItemEndStep), (),
                       (_colorSprite, _painBrush, _circleCollider))
};
CONTENT_TYPE(CollisionColor);

// Watches one coat of paint, with an effect for as long as it grows.
class ScratchProgressHelperCustom : public Vessar::ScratchProgressHelper {
 protected:
  bool IsClean(float progress) const override {
    // The mode sets the direction: erasing is done from _progress upwards, so with the default
    // 0.35 a progress of 0.34 is not enough; in another mode the coat is done once progress has
    // fallen to 0.05.
    return _scratchCard->Mode() == EScratch::Erase ? progress >= _progress : progress <= 0.05f;
  }

  void BeginBurst(float progress) override {
    ScratchProgressHelper::BeginBurst(progress);
    if (HasEffect()) _fxWhenProgress->Play();
  }

  void EndBurst() override {
    ScratchProgressHelper::EndBurst();
    if (HasEffect()) _fxWhenProgress->Stop();
  }

 private:
  bool HasEffect() const { return _fxWhenProgress && !_isDontPlayFx; }

  float _progress = 0.35f;  // where a card to erase is done
  Ref<Effect> _fxWhenProgress;
  bool _isDontPlayFx = false;

  BOOST_DESCRIBE_CLASS(ScratchProgressHelperCustom, (Vessar::ScratchProgressHelper), (), (),
                       (_progress, _fxWhenProgress, _isDontPlayFx))
};
CONTENT_TYPE(ScratchProgressHelperCustom);

}  // namespace Tovari::Painting

namespace Tovari {

CONTENT_TYPE(Statue);

void Statue::OnTriggerEnter(Collider& other) {
  if (!Painting::IsHeldBrush(other)) return;
  if (_isPain) return _scratchCard->SetEnabled(true);
  Log::Info("Wrong");
  HeartHandler::Instance().Wrong();
  VibrationManager::Instance().Vibrate(50);
  // Steps run one ahead of the list: step 2 sends item 1 home, while step 0 gives -1 and no brush
  // is sent, though the heart is still lost.
  int index = _painController->CurrentStep() - 1;
  if (index >= 0 && index < std::ssize(_listItemPainting)) _listItemPainting[index]->OnPickWrong();
}

}  // namespace Tovari
