/*
 * Brings the paw to the bowl, mixes the beef by taps, drops oil on the paw and rubs it in. The
 * steps end only when their last movement or clip is over, so the next one does not start on a paw
 * that is still moving. The two dragging steps show a hint, hide it when a drag begins, and show
 * it again when the paw or spoon is back and the step goes on.
 */
#include "engine/draw/Camera.h"
#include "game/kits/ingredients/CatHandMix.h"
#include "game/kits/ingredients/SeasonSteps.h"
#include "game/kits/phase/Button2D.h"
#include "game/levels/BeefBallLevel/Rubbing.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/TutorialHandle.h"

namespace LevelBeefball {

using Cooking::QoxCommon::SpoonStep;

class CatHandDrag : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(CatHandDrag, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(CatHandDrag);

class MoveHandToBowl : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _catHand->Object().SetActive(true);
    _catHand->SetInitPosition();
    SubcribeCatHandEvent();
    Explain();
  }

 private:
  void SubcribeCatHandEvent() {
    auto take = [this] { _tutorial->OnHideTutorial(); };
    auto letGo = [this] { _catHand->ResetPosition(true, {this, &MoveHandToBowl::Explain}); };
    _catHand->SetCallbackWithAction({this, take}, {}, {this, letGo});
    _catHand->SetCallbackDone({this, &MoveHandToBowl::Arrive});
  }

  void Explain() {
    _tutorial->OnShowTutorial(TutorialType::TopLeft, "Drag and drop the cat’s paw to the bowl",
                              _tfTutorialPos->Position());
  }

  void Arrive() {
    auto reachIn = [this] {
      _catHand->Object().SetActive(false);
      _goCatHand->SetActive(true);
      EndStep();
    };
    _catHand->SetActiveDrag(false);
    // With the callbacks left in place, a release during the 0.2 second glide would run letGo and
    // send the paw home.
    _catHand->RemoveAllEvent();
    Move(*_catHand, _catHand->Results().at(0)->Position(), 0.2f).OnComplete({this, reachIn});
  }

  Ref<CatHandDrag> _catHand;
  Ref<SceneObject> _goCatHand;  // in the bowl
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;

  BOOST_DESCRIBE_CLASS(MoveHandToBowl, (MiniStepBase), (), (),
                       (_catHand, _goCatHand, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(MoveHandToBowl);

class MixingBeef : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _btnTap->AddClickEvent({this, &MixingBeef::OnTap});
    _btnTap->Object().SetActive(true);
  }

 private:
  void OnTap() {
    // Ends the squeeze of the tap before, so that quick taps do not pile up.
    AudioManager::Instance().StopSound(ESound::SFX_Squeeze);
    AudioManager::Instance().PlaySound(ESound::SFX_Squeeze);
    HeartHandler::Instance().Correct();
    _catHandMix->SqueezeHand();
    ++_tapCount;
    // What is mixed already shows through more and more.
    _goMixDone->SetActive(true);
    // With 15 taps the first gives 1/15, about 0.07, and the last gives 1. Without the casts, int
    // division would stay at 0 until the last tap. _maxTap divides, so it must not be 0.
    _goMixDone->Get<Picture>()->SetAlpha(static_cast<float>(_tapCount) / static_cast<float>(_maxTap));
    if (_tapCount >= _maxTap) DoneMix();
  }

  void DoneMix() {
    _goMixBefore->SetActive(false);
    // A tap during the half-second move would push the count past _maxTap and run DoneMix, and
    // with it EndStep, a second time.
    _btnTap->RemoveAllEvents();
    _btnTap->Object().SetActive(false);
    MoveY(*_tfCatHand, Camera::Level().ViewToWorld({0.5f, -0.5f}).y, 0.5f).OnComplete({this, &Step::EndStep});
  }

  Ref<CatHandMix> _catHandMix;
  Ref<SceneObject> _goMixDone;
  Ref<SceneObject> _goMixBefore;
  Ref<SceneObject> _tfCatHand;
  Ref<QoxCommon::Button2D> _btnTap;
  int _maxTap = 15;
  int _tapCount = 0;

  BOOST_DESCRIBE_CLASS(MixingBeef, (MiniStepBase), (), (),
                       (_catHandMix, _goMixDone, _goMixBefore, _tfCatHand, _btnTap, _maxTap))
};
CONTENT_TYPE(MixingBeef);

class PutOilToHand : public SpoonStep {
 public:
  PutOilToHand() { _endsWhenBack = true; }
  void StartStep() override {
    SpoonStep::StartStep();
    Expect(_maxScoop);
    _spoon->onBeginDrag.Add(this, [this] { _tutorial->OnHideTutorial(); });
    Explain();
  }

 protected:
  void OnPickup() override {}
  void OnDrop() override {
    AudioManager::Instance().PlaySound(ESound::SFX_Juicy_Splash);
    // The spot shows fully from the first drop, so later drops leave it as it is. A target without
    // a Picture is passed over.
    if (Ref<Picture> spot = _spoon->Results().at(0)->Object().Get<Picture>()) spot->SetAlpha(1);
  }
  void OnSpoonBack() override {
    // The spoon looks full again for the next scoop, also after the last one; only the hint
    // depends on whether the step goes on.
    _spoon->GoObjectInSpoon().SetActive(true);
    if (!IsEnding()) Explain();
  }

 private:
  void Explain() {
    _tutorial->OnShowTutorial(TutorialType::BottomRight, "Drag and drop the oil onto the cat's paw",
                              _tfTutorialPos->Position());
  }

  int _maxScoop = 3;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;

  BOOST_DESCRIBE_CLASS(PutOilToHand, (SpoonStep), (), (), (_maxScoop, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(PutOilToHand);

class SpeardOilInHand : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    // StartRubbing runs first and its result becomes the wait: three rounds of a 1.5 second clip
    // end the step after 4.5 seconds.
    After(StartRubbing(*_catHand), [this] {
      StopRubbingSound(*_catHand);
      _catHand->Object().SetActive(false);
      EndStep();
    });
  }

 private:
  Ref<SkeletonAnimationHandler> _catHand;

  BOOST_DESCRIBE_CLASS(SpeardOilInHand, (MiniStepBase), (), (), (_catHand))
};
CONTENT_TYPE(SpeardOilInHand);

}  // namespace LevelBeefball
