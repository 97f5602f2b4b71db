#pragma once
#include "game/framework/Sounds.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/condition/Draggable.h"

// A thing that has its spot: dropped close enough it has arrived there, for once; elsewhere it goes home.
// While held it lies above its neighbours.
class SpotItem : public Vessar::Draggable {
 public:
  void ResetSortingAndScale();
  void SetStartScale(Vec3 scale) { _startScale = scale.XY(); }
  virtual void RaiseSortingOder();
  virtual void UnRaiseSortingOder();

  void ReturnToStartPosition(Callback<> onCompleted = {}) override;
  void OnTimeout() override;
  void OnFirstFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  virtual ESound PickSound() const = 0;
  virtual float DistanceToSpot() const = 0;
  // It was dropped there for the first time.
  virtual void Arrive() = 0;

  float _distance = 1;
  float _timeReturnPosition = 0.2f;
  Ref<SceneObject> _positionInterac;  // the spot
  bool _isDontCheckInterac = false;   // what a drop means is up to others
  int _defaultSorting = 0;
  bool _isInterac = false;

  BOOST_DESCRIBE_CLASS(SpotItem, (Vessar::Draggable),
                       (ResetSortingAndScale, SetStartScale, RaiseSortingOder, UnRaiseSortingOder),
                       (_distance, _timeReturnPosition, _positionInterac, _isDontCheckInterac), ())
};

// Arrived, it disappears, and its contents fade in where it belongs. Meanwhile nothing else can be picked.
class HandlePickStepItem : public SpotItem {
 public:
  // Whether all picks are locked.
  static inline bool _isCanpick = false;
  Event<> OnCompleteStep;

  void BringToLowestLayer() { _spriteRenderer->SetOrder(1); }
  virtual void OnInterac();

  void OnTeardown() override { _isCanpick = false; }

 protected:
  ESound PickSound() const override { return ESound::SFX_Pick_Fruit; }
  float DistanceToSpot() const override { return WayTo(*this, *_positionInterac); }
  void Arrive() override { OnInterac(); }

  Ref<Picture> _spriteInBowl;

  BOOST_DESCRIBE_CLASS(HandlePickStepItem, (SpotItem), (OnCompleteStep, BringToLowestLayer, OnInterac),
                       (_spriteInBowl), ())
};

class HandlePickStepMultiple : public HandlePickStepItem {
  BOOST_DESCRIBE_CLASS(HandlePickStepMultiple, (HandlePickStepItem), (), (), ())
};

// Only tells that it has arrived. The distance counts between local places.
class ItemInterac : public SpotItem {
 public:
  Event<> OnInterac;

  void OnColliderDown() override;
  void OnColliderUp() override;

 protected:
  ESound PickSound() const override { return ESound::pick; }
  float DistanceToSpot() const override {
    return FlatDistance(LocalPosition(), _positionInterac->LocalPosition());
  }
  void Arrive() override;

  bool _isFade = false;
  float _timeDofade = 0.2f;
  bool _isRotarion = false;  // straight in the hand, lying on its side otherwise

  BOOST_DESCRIBE_CLASS(ItemInterac, (SpotItem), (OnInterac), (_isFade, _timeDofade, _isRotarion), ())
};
