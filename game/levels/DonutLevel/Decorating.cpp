/*
 * Glazes the doughnuts and then covers them with sprinkles, in two drag steps. Both find the
 * doughnut that was hit through DonutDone::Under, and use the places and objects it holds. A sauce
 * cup is used up by its one doughnut, so that step ends when no cups are left. The sprinkles are
 * one object that returns after each drop, so that step counts up to a set number instead.
 */
#include "engine/motion/Clip.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/kits/phase/MiniStepBase.h"

namespace DonutLevel {

class DonutDone : public Component {
 public:
  // The one that a drag has just touched.
  static DonutDone& Under(const DraggableObject& drag) {
    // Needs a drag that has hit something, as in a done callback: at(0) throws on an empty result,
    // and what was hit must carry a DonutDone.
    return *drag.Results().at(0)->Object().Get<DonutDone>();
  }

  SceneObject& TfCupMoveto() const { return *_cupMoveto; }
  SceneObject& GoSprinkles() const { return *_goSprinkles; }
  Collider& SelfCollider() const { return *_selfCollider; }

  void PlayAnimation(Callback<> onComplete) {
    auto& relay = *_sauceAnimation->Object().Get<Tovari::QoxCommon::AnimationEvent>();
    // Both events are emptied first, so playing again doesn't also call the handlers of the play
    // before.
    relay.OnPlaySoundEvent.RemoveAll();
    relay.OnPlaySoundEvent.Add(this, [] { PlayIfAny(ESound::SFX_Donut_WaterSplash); });
    relay.OnEndEvent.RemoveAll();
    relay.OnEndEvent.Add(std::move(onComplete));
    _sauceAnimation->Play("Sauce");
  }

 private:
  Ref<SceneObject> _cupMoveto;
  Ref<ClipPlayer> _sauceAnimation;
  Ref<SceneObject> _goSprinkles;
  Ref<Collider> _selfCollider = ".";

  BOOST_DESCRIBE_CLASS(DonutDone, (Component), (), (),
                       (_cupMoveto, _sauceAnimation, _goSprinkles, _selfCollider))
};
CONTENT_TYPE(DonutDone);

class SauceCup : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(SauceCup, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(SauceCup);

class SprinklesDrag : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(SprinklesDrag, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(SprinklesDrag);

class SpeardSauce : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    for (const auto& cup : _sauceCupList) SubcribeSauceCup(cup);
  }

 private:
  void SubcribeSauceCup(Ref<SauceCup> cup) {
    auto take = [] { PlayIfAny(ESound::SFX_Donut_BottleGlassSmall); };
    cup->SetInitPosition();
    cup->SetCallbackDone({this, [this, cup] { Coat(cup); }});
    cup->SetCallbackWithAction({this, take}, {}, {this, [cup] { cup->ResetPosition(true); }});
  }

  // Takes the cup by value, since the list entry and the callback that hold it are both removed
  // below.
  void Coat(Ref<SauceCup> cup) {
    // Comes before the erase, so the cup in use loses its drag too. The later SetBusy(false)
    // reaches only the cups still in the list, and this one stays off.
    SetBusy(true);
    std::erase(_sauceCupList, cup);
    cup->RemoveAllEvent();
    cup->RemoveAllDoneEvent();
    Ref<DonutDone> donut = DonutDone::Under(*cup);
    auto goOn = [this] {
      SetBusy(false);
      if (_sauceCupList.empty()) EndStep();
    };
    auto pour = [this, cup, donut, goOn] {
      cup->Object().SetActive(false);
      donut->PlayAnimation({this, goOn});
    };
    Move(*cup, donut->TfCupMoveto().Position(), 0.2f).OnComplete({this, pour});
  }

  void SetBusy(bool isBusy) {
    goPreventClick->SetActive(isBusy);
    for (const auto& cup : _sauceCupList) cup->SetActiveDrag(!isBusy);
  }

  std::vector<Ref<SauceCup>> _sauceCupList;  // not used yet

  BOOST_DESCRIBE_CLASS(SpeardSauce, (MiniStepBase), (), (), (_sauceCupList))
};
CONTENT_TYPE(SpeardSauce);

class DropSprinkles : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _sprinkleDrag->SetInitPosition();
    SubcribeSprinkleEvent();
  }

 private:
  void SubcribeSprinkleEvent() {
    auto take = [this] {
      PlayIfAny(ESound::SFX_Salt_Drop);
      _sprinkleDrag->GetModel().SetActive(true);
    };
    auto letGo = [this] {
      _sprinkleDrag->GetModel().SetActive(false);
      _sprinkleDrag->ResetPosition(0.0f);
    };
    _sprinkleDrag->SetCallbackWithAction({this, take}, {}, {this, letGo});
    _sprinkleDrag->SetCallbackDone({this, &DropSprinkles::Sprinkle});
  }

  void Sprinkle() {
    // The pick-up plays the same sound; stopping it lets the drop be heard from its start.
    AudioManager::Instance().StopSound(ESound::SFX_Salt_Drop);
    PlayIfAny(ESound::SFX_Salt_Drop);
    _sprinkleDrag->SetActiveDrag(false);
    _sprinkleDrag->ForceStopDrag();
    _sprinkleDrag->BackToOriginScale();
    DonutDone& donut = DonutDone::Under(*_sprinkleDrag);
    // Takes this doughnut out of the search, so that the next drop has to find another one.
    donut.SelfCollider().SetEnabled(false);
    donut.GoSprinkles().SetActive(true);
    _sprinkleDrag->GetModel().SetActive(false);
    // With four doughnuts, drops 1 to 3 send the sprinkles back and the fourth ends the step.
    // _donutNumber must not exceed the doughnuts on offer, as each drop uses one up.
    if (++_currentDonut < _donutNumber) return _sprinkleDrag->ResetPosition(true, 0.0f);
    EndStep();
  }

  void Finish() override {
    // Leaves the last sprinkled doughnut in view for a second before the step closes.
    After(1, [this] { MiniStepBase::Finish(); });
  }

  Ref<SprinklesDrag> _sprinkleDrag;
  int _donutNumber = 4;
  int _currentDonut = 0;

  BOOST_DESCRIBE_CLASS(DropSprinkles, (MiniStepBase), (), (), (_sprinkleDrag, _donutNumber))
};
CONTENT_TYPE(DropSprinkles);

}  // namespace DonutLevel
