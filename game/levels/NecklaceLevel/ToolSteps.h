#pragma once
#include "engine/draw/Picture.h"
#include "game/kits/group/ConditionStepCustom.h"
#include "game/kits/group/DraggableCustom.h"

// Each of these steps stands on the object of its tool, which so goes when the step hides itself.
namespace Tovari::MakingNecklace {

// Its tool snaps to a place as soon as it comes near, or over that place's picture.
class SnapToolStep : public ConditionStepCustom {
 public:
  Event<> OnSnapItem;

  void ShowTool();
  // While the tool before it has done its work and only that animation goes on, a pick costs no heart.
  void CheckPickItem() override;

 protected:
  bool IsReaching(const SceneObject& target, float reach) const;
  void SnapIfNear(const SceneObject& target);

  Ref<Collider> _collider;
  Vec3 _offset;  // of the snapped tool from its target
  Ref<SnapToolStep> _toolBefore;
  bool _isSpent = false;

  BOOST_DESCRIBE_CLASS(SnapToolStep, (ConditionStepCustom), (OnSnapItem, ShowTool),
                       (_collider, _offset, _toolBefore), ())
};

// It is ended by the animation that its snap begins.
class KnifeNecklace : public SnapToolStep {
 public:
  void OnFrame() override { SnapIfNear(*_snapPosition); }

 private:
  Ref<SceneObject> _snapPosition;

  BOOST_DESCRIBE_CLASS(KnifeNecklace, (SnapToolStep), (), (), (_snapPosition))
};

// Lifts the covers off the mussel's halves, in either order.
class Tweezers : public SnapToolStep {
 public:
  void StartStep() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void CheckSnapPosition(size_t side);
  void AfterPick();
  void Finish() override;

  std::vector<Ref<SceneObject>> _listSnapPosition;
  Ref<Picture> _spriteTweezers;
  Ref<SceneObject> _necklaceLeftRight;
  // The second side last and first, then the first side first and last.
  std::vector<Ref<SceneObject>> _listAnimationLeftRight;
  std::vector<Ref<SceneObject>> _listLineTutorial;
  bool _isPlayRightFirst = false;  // a cover has been picked
  size_t _pickedCoverCount = 0;

  BOOST_DESCRIBE_CLASS(Tweezers, (SnapToolStep), (), (),
                       (_listSnapPosition, _spriteTweezers, _necklaceLeftRight, _listAnimationLeftRight,
                        _listLineTutorial))
};

// Its tool works on cards, and the template ends it.
class Sandpaper : public ConditionStepCustom {
 public:
  Event<> OnPickWrongItem;

  virtual void ShowTool();
  void CheckPickItem() override;
  void OnPickWrong() override;

 protected:
  Ref<DraggableCustom> _tool2 = ".";

  BOOST_DESCRIBE_CLASS(Sandpaper, (ConditionStepCustom), (OnPickWrongItem, ShowTool), (_tool2), ())
};

}  // namespace Tovari::MakingNecklace
