#pragma once
#include <optional>

#include "game/kits/common/TransitionWhenFree.h"
#include "game/kits/dragstep/FruitCandy.h"

namespace Tovari::Cooking::FruitCandy {

enum class FruitType { Orange = 1, Strawberry, Grape, Watermelon, None };
BOOST_DESCRIBE_ENUM(FruitType, Orange, Strawberry, Grape, Watermelon, None)

inline void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

template <class T>
void SetAllInteractable(const std::vector<Ref<T>>& items, bool value) {
  for (const auto& item : items) item->SetInteractable(value);
}

// Follows the finger once it has come loose: by a pull, or after it was held for a while.
class FruitDraggable : public EquippableItem {
 public:
  FruitType Type() const { return _type; }

  void OnWake() override;
  void OnStartDrag() override;
  void OnDrag(Vec3 point) override;
  void OnDrop() override;

 private:
  void StopWobble();
  void Rest();
  void FallToGround();

  FruitType _type = FruitType::None;
  Ref<SceneObject> _tfFruit;  // seen while it is loose
  float _holdTimeMax = 3;
  Event<> _onSpot;
  bool _isStep1 = false;         // it is pulled off, not held
  Ref<SceneObject> _way;         // an arrow from its first place, wrong once it lies elsewhere
  std::optional<float> _ground;  // seen from the front: how low it falls when it is let go above that
  Vec3 _holdingPos;
  bool _isHoldingFruit = false;
  float _holdingTime = 0;
  Tween _tween;

  BOOST_DESCRIBE_CLASS(FruitDraggable, (EquippableItem), (), (),
                       (_type, _tfFruit, _holdTimeMax, _onSpot, _isStep1, _way, _ground))
};

// At its full count it covers the screen, and moves on behind the cover.
class CoveredStep : public Step {
 public:
  void CheckGoNextStep() override;

 protected:
  TransitionSettings _transitionSettings;

  BOOST_DESCRIBE_CLASS(CoveredStep, (Step), (), (_transitionSettings), ())
};

// The sound of rubbing goes on while a card changes, and ends half a second after it has stopped changing.
template <class TItem>
class RubbingSound {
 public:
  void Keep(TItem& item, ESound sound) {
    item.PlayScratchSound(sound);
    _stopping.Stop();
  }
  void StopSoon(TItem& item) {
    if (!_stopping) _stopping = item.After(0.5f, [&item] { item.StopScratchSound(); });
  }

 private:
  Running _stopping;
};

}  // namespace Tovari::Cooking::FruitCandy
