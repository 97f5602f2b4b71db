#pragma once
#include <optional>

#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/Fetching.h"

// What the levels with coconut worms share. Each has its own classes of these names on top, for its template.
namespace CoconutWorms {

template <class T>
void ShowFirstHidden(const std::vector<Ref<T>>& things) {
  auto hidden = std::ranges::find_if(things, [](const Ref<T>& thing) { return !thing->Object().IsActive(); });
  if (hidden != things.end()) (*hidden)->Object().SetActive(true);
}

// Takes worms to their dish.
class FoodTong : public Fetching<DragAndDropByEventTrigger> {
 public:
  FoodTong() { _dropCount = 8; }
  void SetModelFootTong(bool isPickingUp);

 private:
  Ref<SceneObject> _goFootTongEmpty;
  Ref<SceneObject> _goFootTongWorm;

  BOOST_DESCRIBE_CLASS(FoodTong, (Fetching<DragAndDropByEventTrigger>), (), (),
                       (_goFootTongEmpty, _goFootTongWorm))
};

// It is lit first. From then on `onDone` comes in each frame in which it touches what it shall light.
class Matchstick : public DragAndDropByEventTrigger {
 public:
  void SetGetLightCallback(Callback<> onGetLight) { _onGetLight = std::move(onGetLight); }
  SceneObject& GOFire() const { return *goFire; }
  void CheckCollider() override;

 private:
  std::vector<std::string> _getFireLayer;
  std::vector<std::string> _lightTheStoveLayer;
  Ref<SceneObject> goFire;
  bool _isFiring = false;
  Callback<> _onGetLight;

  BOOST_DESCRIBE_CLASS(Matchstick, (DragAndDropByEventTrigger), (), (),
                       (_getFireLayer, _lightTheStoveLayer, goFire))
};

// Its home is a place in its dish, wherever that goes.
class Worm : public DragAndDropByEventTrigger {
 public:
  void SetInitPosition() override { _wayHome.SetHome(LocalPosition()); }
  void ResetPosition(Callback<> callback = {});
  void SetModelClean(bool isClean);
  void CheckCollider() override;

 protected:
  // Whether this takes the worm: `onDone` follows.
  virtual bool IsThreadedOn(SceneObject& touched) = 0;

 private:
  Ref<SceneObject> goModelDirty;
  Ref<SceneObject> goModelClean;

  BOOST_DESCRIBE_CLASS(Worm, (DragAndDropByEventTrigger), (), (), (goModelDirty, goModelClean))
};

// `TWorm` is the level's own.
template <class TWorm>
class WormController : public Component {
 public:
  const std::vector<Ref<TWorm>>& WormList() const { return wormList; }
  // Shows the first that is hidden.
  void SetActiveSingleWorm() { ShowFirstHidden(wormList); }
  void SetDragAllWorm(bool canDrag) {
    for (const auto& worm : wormList) worm->SetCanDrag(canDrag);
  }
  void SetAllWormClean(bool isClean) {
    for (const auto& worm : wormList) worm->SetModelClean(isClean);
  }

 private:
  std::vector<Ref<TWorm>> wormList;

  BOOST_DESCRIBE_CLASS(WormController, (Component), (SetAllWormClean), (), (wormList))
};

class WormSkewer : public DragAndDropByEventTrigger {
 public:
  void SetSkewerGrilled(float grilledTime, Callback<> onCompleted);

 private:
  Ref<Picture> imgGrilled;

  BOOST_DESCRIBE_CLASS(WormSkewer, (DragAndDropByEventTrigger), (), (), (imgGrilled))
};

class WormSkewerController : public Component {
 public:
  const std::vector<Ref<WormSkewer>>& SkewerList() const { return skewerList; }
  // Shows the first that is hidden.
  void SetActiveSingleWormSkewer() { ShowFirstHidden(skewerList); }
  // Calls back once for each skewer.
  void SetGrilledSkewer(float duration, const Callback<>& onCompleted);

 private:
  std::vector<Ref<WormSkewer>> skewerList;

  BOOST_DESCRIBE_CLASS(WormSkewerController, (Component), (), (), (skewerList))
};

// It stays where it is. `onDone` tells of a pull that is long enough and doesn't go up.
class EatingSkewer : public WormSkewer {
 public:
  const std::vector<Ref<SceneObject>>& GoEatingDisappearList() const { return goEatingDisappearList; }
  void OnPointerDown() override;
  void OnPointerUp() override;

 private:
  std::vector<Ref<SceneObject>> goEatingDisappearList;
  float _distanceDragToEat = 1;
  std::optional<Vec2> _startPosition;  // while it is held: a pause lets go of it also when it isn't

  BOOST_DESCRIBE_CLASS(EatingSkewer, (WormSkewer), (), (), (goEatingDisappearList, _distanceDragToEat))
};

// All that such a level may have playing.
void StopSounds();

}  // namespace CoconutWorms
