#pragma once
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/decor/Decoration.h"
#include "game/kits/decor/Parcel.h"
#include "game/shell/level/GameLevel.h"

class HomeDecorLevel;

// A decoration that is a step of its level. Placed, it counts for the step that runs: any order will do.
class HomeDecorConditionStep : public Decoration<Vessar::ConditionStep, HomeDecorConditionStep> {
 public:
  // A small hop to the side; it can be taken afterwards.
  void RandomPosition() { Placement::Jiggle(*draggable); }

 private:
  using Base = Decoration<Vessar::ConditionStep, HomeDecorConditionStep>;

  void CountPlacement() override { Placement::Count(*this); }

  BOOST_DESCRIBE_CLASS(HomeDecorConditionStep, (Base), (RandomPosition), (), ())
};

// The box that holds a level's steps.
class DeliveryBox : public Parcel {
 public:
  void Init(HomeDecorLevel& level);

 private:
  bool IsEmpty() const override;
  void GiveOne() override;

  Ref<HomeDecorLevel> _level;

  BOOST_DESCRIBE_CLASS(DeliveryBox, (Parcel), (), (), ())
};

// One room, furnished out of one box. All its steps are `HomeDecorConditionStep`s, and come out in their
// order.
class HomeDecorLevel : public GameLevel {
 public:
  void StartLevel() override;
  void EndLevel() override;
  virtual void PullOutItem();
  virtual bool IsAllItemPullOut() const { return _pulledOutItem == std::ssize(stepList); }
  virtual Vec3 RandomSafePos() const { return RandomLandingPlace(*_limitTopLeft, *_limitBottomRight); }

  void OnWake() override;

 private:
  std::vector<HomeDecorConditionStep*> Things() const;

  Ref<Effect> _blingEffect;
  Ref<DeliveryBox> _deliveryBox;
  Ref<SceneObject> _limitTopLeft;
  Ref<SceneObject> _limitBottomRight;
  int _pulledOutItem = 0;
  float _boxYPos = 0;

  BOOST_DESCRIBE_CLASS(HomeDecorLevel, (GameLevel), (), (),
                       (_blingEffect, _deliveryBox, _limitTopLeft, _limitBottomRight, _pulledOutItem))
};
