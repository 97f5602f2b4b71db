#pragma once
#include "engine/draw/Effect.h"
#include "engine/motion/Tween.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/Grip.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/common/SortingLift.h"
#include "game/kits/rubbing/PlaySoundStep.h"

namespace QuilMar::FootCat {

// Knows whose turn it is: 0 nobody's, then the tools' from 1 to 5.
class FootCatController : public Component {
 public:
  int CurrentStep() const { return _currentStepIndex; }
  void SetCurrentStep(int index) { _currentStepIndex = index; }

  void OnWake() override;

 private:
  int _currentStepIndex = 0;

  BOOST_DESCRIBE_CLASS(FootCatController, (Component), (SetCurrentStep), (), (_currentStepIndex))
};

// A tool on the table. In its turn it follows the finger; out of turn it shakes and costs a heart.
class DragItemFootCat : public EffectTool {
 public:
  Event<> OnStartStep;
  Event<> OnDoingStep;
  Event<> OnEndStep;

  void OnPickWrong();

  void OnWake() override;
  void OnColliderDown() override;
  void OnColliderDrag() override;

 protected:
  virtual void Lift() { _lift.Raise(20); }
  // After a right pick, and in every frame in which it follows.
  virtual void Arm() {}
  virtual void Work() {}

  void GoHome();
  // For good: it fades, and takes no more presses.
  Tween PutAway();

  Ref<Picture> _spriteItem = ".";
  SortingLift _lift;
  Grip _grip;               // only after a right pick
  bool _isCanDrag = false;  // true blocks it: its step hasn't started, or is over

 private:
  Ref<FootCatController> _footCatController = "/";
  int _indexStep = 0;
  Vec3 _initPosition;
  PickJudge _judge;
  Tween _wayHome;

  BOOST_DESCRIBE_CLASS(DragItemFootCat, (EffectTool), (OnStartStep, OnDoingStep, OnEndStep),
                       (_spriteItem, _isCanDrag), (_footCatController, _indexStep))
};

// The tip of a claw, which flies off when the scissors touch it.
class NailItem : public Component {
 public:
  Event<> OnTriggerScissors;

  void OnTriggerEnter(Collider& other) override;

 private:
  Task FlyOff();

  Ref<Collider> _polygonCollider = ".";
  Ref<Picture> _spriteNail = ".";

  BOOST_DESCRIBE_CLASS(NailItem, (Component), (OnTriggerScissors), (), (_polygonCollider, _spriteNail))
};

// A tool that works on a card, which is read each time it is let go.
class CardItem : public DragItemFootCat {
 public:
  virtual void Init() { _isCanDrag = true; }
  void StartStep();
  virtual void OnEndStepp() = 0;

  void OnEnabled() override { _grip.LetGoAtRest(this, &CardItem::Rest); }
  void OnDisabled() override;
  void OnColliderUp() override { Run(LetGo()); }

 protected:
  CardItem(float doneAt, ESound sound) : _doneAt(doneAt), _sound(sound) {}

  void Arm() override;
  void Work() override;
  // The first frame of a hold in which it follows, and the end of that hold.
  virtual void BeginWork() {}
  virtual void EndWork() {}
  virtual void OnPause() {}

  void StopSound() const { AudioManager::Instance().StopSound(_sound); }

  Ref<ScratchCard> _scratchCard;

 private:
  Task LetGo();
  void Rest();

  float _doneAt;
  ESound _sound;
  bool _isPlaySound = false;
  float _currentProgress = 0;

  BOOST_DESCRIBE_CLASS(CardItem, (DragItemFootCat), (), (_scratchCard), ())
};

// The epilator.
class Item2 : public CardItem {
 public:
  Event<> OnEndStep3;

  Item2() : CardItem(0.9f, ESound::step2_caolong) {}
  void Init() override;
  void OnStartStepp() { StartStep(); }
  void OnEndStepp() override;
  void PlayFx() override { _fxHairCat->Play(); }
  void StopFx() override;

  void OnDisabled() override;
  void OnColliderUp() override;

 private:
  void Arm() override;
  void EndWork() override;
  void OnPause() override { StopFx(); }

  Ref<Effect> _fxHairCat;
  Image _epilatorSprite1;  // at rest
  Image _epilatorSprite2;  // running

  BOOST_DESCRIBE_CLASS(Item2, (CardItem), (OnEndStep3), (), (_fxHairCat, _epilatorSprite1, _epilatorSprite2))
};

// The bubble brush.
class Item3 : public CardItem {
 public:
  Event<> OnEndStep4;

  Item3() : CardItem(0.9f, ESound::step3_cat) {}
  void OnPlayAnimation();
  void OnEndStepp() override;

  void OnWake() override;

 private:
  void BeginWork() override { OnPlayAnimation(); }
  void EndWork() override;

  Ref<Picture> _bubbleRenderer;
  Tween _tweenRotation;

  BOOST_DESCRIBE_CLASS(Item3, (CardItem), (OnEndStep4), (), (_bubbleRenderer))
};

// The spray.
class Item4 : public CardItem {
 public:
  Event<> OnEndStep5;

  Item4() : CardItem(0.6f, ESound::step4_xit_cat) {}
  void OnEndStepp() override;

 private:
  void BeginWork() override;
  void EndWork() override;
  void OnPause() override { EndWork(); }

  Ref<Effect> _fxSmoke;

  BOOST_DESCRIBE_CLASS(Item4, (CardItem), (OnEndStep5), (), (_fxSmoke))
};

// The cream, whose cap is off while it is held.
class Item5 : public CardItem {
 public:
  Event<> OnEndStep6;

  Item5() : CardItem(0.95f, ESound::step5_boiduong_cat) {}
  void OnEndStepp() override;

  void OnWake() override;

 private:
  void Lift() override {}
  void BeginWork() override;
  void EndWork() override;

  Ref<Picture> _topLipstick;
  Ref<Picture> _topLipstick2;

  BOOST_DESCRIBE_CLASS(Item5, (CardItem), (OnEndStep6), (), (_topLipstick, _topLipstick2))
};

}  // namespace QuilMar::FootCat
