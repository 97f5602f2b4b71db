/*
 * Stirs a bowl with a spoon and kneads dough with paws. The stirring is a tween that goes on only
 * while the finger holds and moves, and its end completes the spoon; Step1_2 wraps this in a zoom
 * in and a zoom out. The kneading counts taps, and the last one frees an item whose completion
 * ends the step. Both steps listen to OnCompleteStep before the item can be used, so its signal
 * can't be missed.
 */
#include "game/kits/common/HeldWork.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/ingredients/CatHandMix.h"
#include "game/kits/phase/Button2D.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/VibrationManager.h"

namespace Dumplings {

// Dropped on the bowl it gives way to its twin, which stirs while the finger holds and moves.
class SpoonStir : public HandlePickStepItem {
 public:
  void OnFirstFrame() override {
    HandlePickStepItem::OnFirstFrame();
    // It takes four seconds of stirring to bring the sauce to full view. The sequence must exist
    // before SetInit, which hands it to the held work.
    _frySequence = Sequence(*this).Then(Fade(*_sauce, 1, 4)).OnComplete({this, &SpoonStir::OnComplete});
    SetInit();
  }

  void OnInterac() override {
    // Only the picture is switched off. The object has to stay active, since OnDisabled would
    // release the work that the stirring depends on.
    _spriteRenderer->SetEnabled(false);
    MoveX(*_tfBowl, 0, 0.2f).Local().OnComplete({this, &SpoonStir::OnBowlInPlace});
    _toolStirAnimation->Object().SetActive(true);
    SetInteractable(false);
  }

  void OnDisabled() override {
    // The spoon may be switched off in the middle of a stir, with the finger still down, so the
    // hold and the vibration are ended here.
    HeldWork::Of(*this).Release();
    VibrationManager::Instance().StopVibrate();
  }

 private:
  void SetInit() {
    HeldWork::Of(*this)
        .HeldBetween(_boxDetectStir->OnButtonPressed, _boxDetectStir->OnButtonReleased)
        .WhileMoving()
        .Drives(_frySequence)
        .Drives(*_toolStirAnimation)
        .Sounds(ESound::SFX_Wiping_Update, false);
  }

  void OnBowlInPlace() {
    // The bowl now stands elsewhere, and this makes its new place the one it returns to. A spoon
    // without a bowl item skips it.
    if (_bowl) _bowl->OnlyResetStartPosition();
    // Enabled only after the slide, so the stirring can't begin on a moving bowl.
    _boxDetectStir->SetInteractable(true);
  }

  void OnComplete() {
    // Input, clip and held work are stopped before the listeners are told, so they find the spoon
    // at rest.
    _boxDetectStir->SetInteractable(false);
    _toolStirAnimation->Object().SetActive(false);
    HeldWork::Of(*this).End();
    OnCompleteStep.Raise();
  }

  Ref<Picture> _sauce;
  Ref<ButtonObject> _boxDetectStir;
  Ref<ClipPlayer> _toolStirAnimation;
  Ref<HandlePickStepItem> _bowl;
  Ref<SceneObject> _tfBowl;
  Tween _frySequence;

  BOOST_DESCRIBE_CLASS(SpoonStir, (HandlePickStepItem), (), (),
                       (_sauce, _boxDetectStir, _toolStirAnimation, _bowl, _tfBowl))
};
CONTENT_TYPE(SpoonStir);

// The camera moves in for the stirring.
class Step1_2 : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    _spoonTool->OnCompleteStep.Add(this, &Step1_2::OnCompleteStep);
    // The spoon is handed out by the tween's callback, so it can't be picked up while the view is
    // still changing.
    CameraController::Instance().SetSizeWithTweenUseTween(_sizeZoomIn, 1, 0, true,
                                                          {this, &Step1_2::HandOutSpoon});
  }

 private:
  void HandOutSpoon() {
    _spoonBag->SetActive(false);
    _spoonTool->Object().SetActive(true);
  }
  void OnCompleteStep() {
    // Size 10 is the one that DumplingsLevel starts with, so the two must be changed together. The
    // step ends only when the camera is back.
    CameraController::Instance().SetSizeWithTweenUseTween(10, 1, 0, false, {this, &Step::EndStep});
  }

  Ref<SceneObject> _spoonBag;
  Ref<SpoonStir> _spoonTool;
  float _sizeZoomIn = 6;

  BOOST_DESCRIBE_CLASS(Step1_2, (Step), (), (), (_spoonBag, _spoonTool, _sizeZoomIn))
};
CONTENT_TYPE(Step1_2);

// The paws squeeze at each tap. When they have left, the dough can be carried.
class KnedTheDough : public Step {
 public:
  void StartStep() override {
    Step::StartStep();
    _btnTap->AddClickEvent({this, &KnedTheDough::OnTap});
    _btnTap->Object().SetActive(true);
    _catHandMix->Object().SetActive(true);
    _handlePickStepItem->OnCompleteStep.Add(this, &KnedTheDough::OnDoneFlour);
    _handlePickStepItem->SetInteractable(false);
  }

 private:
  void OnTap() {
    // The image is chosen with the count before it is raised: with 4 sprites, taps 1 to 6 show 0,
    // 1, 2, 3, 0, 1. The test below sees the raised count, so with _maxTap at 15 the fifteenth tap
    // is the last. The list mustn't be empty, as the remainder would divide by zero.
    _powderSprite->SetImage(_sprites.at(_tapCount++ % _sprites.size()));
    _catHandMix->SqueezeHand();
    if (_tapCount >= _maxTap) Run(DoneMix());
  }

  Task DoneMix() {
    // Done before the first wait, so that a further tap can't start this routine again while the
    // paws are leaving.
    _btnTap->RemoveAllEvents();
    _btnTap->Object().SetActive(false);
    co_await MoveY(*_catHandMix, -10, 1).Ease(EEase::InBack);
    _handlePickStepItem->SetInteractable(true);
    _catHandMix->Object().SetActive(false);
  }

  void OnDoneFlour() { EndStep(); }

  Ref<CatHandMix> _catHandMix;
  Ref<QoxCommon::Button2D> _btnTap;
  int _maxTap = 15;
  std::vector<Image> _sprites;
  Ref<Picture> _powderSprite;
  Ref<HandlePickStepItem> _handlePickStepItem;
  int _tapCount = 0;

  BOOST_DESCRIBE_CLASS(KnedTheDough, (Step), (), (),
                       (_catHandMix, _btnTap, _maxTap, _sprites, _powderSprite, _handlePickStepItem))
};
CONTENT_TYPE(KnedTheDough);

}  // namespace Dumplings
