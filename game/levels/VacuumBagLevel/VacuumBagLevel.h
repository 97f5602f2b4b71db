#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/lifting/DraggableExtend.h"
#include "game/shell/level/GameLevel.h"

namespace Quilmar::LevelVacuumSuction {

using Draggable = ::LevelVacuumSuction::Draggable;

// A bag. Its own picture is the loose one, its first child's the sealed one.
class Zip : public Component {
 public:
  Draggable& ZipDraggable() const { return *_zipDraggable; }
  bool IsSuction() const { return _isSuction; }
  void SetIsSuction(bool isSuction) { _isSuction = isSuction; }
  void SetOrder(bool canOrder) { _canOrder = canOrder; }
  void SetZipSuctionSprite(Image sprite) { _sealedSprite->SetImage(sprite); }
  void SetItemSprite(Draggable& item);
  void SetSortingOrder(int order) { _sealedSprite->SetOrder(order); }
  void SetSortingOrder(int order, int itemOrder);
  void StartSuction();
  void PlayEffect();

  // Where it waits once it is filled: in the place of its item. From then on it goes there whenever it is let
  // go, unless it stays in the machine or the tray.
  void SetShelf(Vec3 place) { _shelf = place; }
  void PutOnShelf();
  void StayHere();
  void LeaveMachine() { _isOut = true; }
  // From now on it stays small, also in the middle.
  void StopGrowing() { _workPlace = {}; }

  void OnWake() override;
  void OnFrame() override;

 private:
  void OnBeginDrag();
  void OnEndDrag();

  Ref<Effect> _fx;
  Ref<Draggable> _zipDraggable = ".";
  Ref<Picture> _sprite = ".";
  Ref<Picture> _sealedSprite;
  Ref<Picture> _itemSprite;
  Ref<SceneObject> _workPlace;  // the nearer to it, the larger the bag
  int _defaultItemOrder = 0;
  bool _isSuction = false;
  bool _canOrder = true;  // a release puts its contents back at their orders
  float _smallScale = 1;
  Vec3 _shelf;
  bool _isOut = false;
  Tween _wayToShelf;

  BOOST_DESCRIBE_CLASS(Zip, (Component), (SetIsSuction, SetOrder, PutOnShelf, StopGrowing), (),
                       (_fx, _zipDraggable, _sprite, _workPlace, _isSuction, _canOrder))
};

// Judges picks of the pile of bags, which is in reach only while no bag is wanted.
class StepCheckZip : public Step {
 public:
  void InitStep() override;
  void SetInteractable(bool isInteractable) { _zipDraggable->SetInteractable(isInteractable); }

 protected:
  void Finish() override;

 private:
  void OnCorrectStep();

  Ref<Draggable> _zipDraggable;
  Vec3 _defaultToolPos;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(StepCheckZip, (Step), (SetInteractable), (), (_zipDraggable))
};

class VacuumSuctionLevel : public GameLevel {
 public:
  struct ItemInfo {
    Ref<LevelVacuumSuction::Zip> Zip;  // empty until it is packed
    Ref<Draggable> ItemDraggable;
    Image ZipSprite;  // sealed, with this item in it
    Ref<SceneObject> CorrectPosition;

    BOOST_DESCRIBE_CLASS(ItemInfo, (), (Zip, ItemDraggable, ZipSprite, CorrectPosition), (), ())
  };

  std::span<ItemInfo> ItemList() { return _itemList; }
  LevelVacuumSuction::StepCheckZip& StepCheckZip() const { return *_stepCheckZip; }

  void StartLevel() override;
  void EndLevel() override;
  void OnWake() override;

 private:
  Task ShowResult();

  Ref<LevelVacuumSuction::StepCheckZip> _stepCheckZip;
  Ref<Effect> _blinkParticle;
  std::vector<ItemInfo> _itemList;

  BOOST_DESCRIBE_CLASS(VacuumSuctionLevel, (GameLevel), (), (), (_stepCheckZip, _blinkParticle, _itemList))
};

// Whether a thing is near enough to a place to be put there, or lies on its picture or a little beside it.
inline bool IsNear(const SceneObject& thing, const SceneObject& place, float distance) {
  if (WayTo(thing, place) < distance) return true;
  Ref<Picture> area = place.Get<Picture>();
  if (!area) return false;
  const Bounds box = area->WorldBounds();
  return Bounds::Around(box.Center(), box.Size() + Vec2(1, 1)).Contains(HeadOf(thing));
}

}  // namespace Quilmar::LevelVacuumSuction
