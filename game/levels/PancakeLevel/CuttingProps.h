#pragma once
#include "game/levels/PancakeLevel/Helpers.h"

// The board, the knife and what is cut. They tell what happens to them; the step decides what is allowed.
namespace Cooking::BanhXeo {

class CuttingBoard : public Component {
 public:
  Event<> Tap;  // only while its hold handler is enabled
  Ref<Collider> BoxCollider = ".";
  Ref<BanhXeo::HoldHandler> HoldHandler = ".";
  Ref<SceneObject> KnifePlaceholder, ScallionPlaceholder, ShrimpPlaceholder;

  void OnFirstFrame() override;

  BOOST_DESCRIBE_CLASS(CuttingBoard, (Component),
                       (Tap, BoxCollider, HoldHandler, KnifePlaceholder, ScallionPlaceholder,
                        ShrimpPlaceholder),
                       (), ())
};

// What the knife and the ingredients share.
class BoardProp : public CarriedProp {
 public:
  Ref<Collider> BoxCollider = ".";

  // Its drag and its collider together.
  void SetInReach(bool isInReach);
  bool Touches(const Collider& other) const { return BoxCollider->Touches(other); }

  BOOST_DESCRIBE_CLASS(BoardProp, (CarriedProp), (BoxCollider), (), ())
};

class Knife : public BoardProp {
 public:
  Event<> PickedUp;

  bool IsPlayingCutAnimation() const { return _isPlayingCutAnimation; }
  void SwitchToCutMode() { SetMode(true); }
  void SwitchToNormalMode() { SetMode(false); }
  // Lets it be taken: now, or at the end of its way home.
  void Offer();
  void BackToDefaultPos();
  void SetNewCutPosition(Vec3 position);
  // One chop, for the onion too.
  void PlayCutScallionAnimation(Callback<> cutDone);
  void PlayCutShrimpAnimation(Callback<> onHitShrimp, Callback<> done);
  void DropImmediately() { Draggable->OnTimeout(); }

  void OnFirstFrame() override;

 private:
  void OnDragBegin() override { PickedUp.Raise(); }
  void SetMode(bool isCutting);

  Ref<SceneObject> _normalRenderer, _cuttingRenderer;
  Vec3 _defaultPosition;
  bool _isPlayingCutAnimation = false;
  Tween _wayHome;

  BOOST_DESCRIBE_CLASS(Knife, (BoardProp), (PickedUp), (), (_normalRenderer, _cuttingRenderer))
};

class ICutIngredient {
 public:
  virtual ~ICutIngredient() = default;
  virtual bool IsCutDone() const = 0;
  virtual void DropImmediately() = 0;
};

class CutIngredient : public BoardProp, public ICutIngredient {
 public:
  Event<ICutIngredient&> PickedUp;
  Event<> PutOnBoard, EndCutting, PutOnDish;

  bool IsCutDone() const override { return _isCutDone; }
  void DropImmediately() override { Draggable->OnTimeout(); }
  void FinishCutting();
  // Out of reach, to the place, and larger or smaller by so much.
  void SettleAt(Vec3 position, float growth);

 protected:
  void OnDragBegin() override { PickedUp.Raise(*this); }
  // To the place, at this scale, and no longer to be dragged.
  Tween LayDown(Vec3 position, float scale);

 private:
  bool _isCutDone = false;

  BOOST_DESCRIBE_CLASS(CutIngredient, (BoardProp), (PutOnBoard, EndCutting, PutOnDish), (), (_isCutDone))
};

class Pork : public CutIngredient {
 public:
  Event<> StartCutting;

  bool IsPlayingCutAnimation() const { return _cut.IsGoing(); }
  void OnDroppedToCuttingBoard(Vec3 position);
  void AddKnifeToCutPosition(Knife& knife, Callback<> onComplete);
  void DoKnifeCutting(Knife& knife);
  void OnDropBackToDish(Vec3 position, Callback<> onComplete);

 private:
  Task Cut(Ref<Knife> knife);

  Ref<SceneObject> _splitedPartsContainer;             // on the dish
  Ref<SceneObject> _cutHandlerContainer;               // until then
  std::vector<Ref<SceneObject>> _knifeFirstPositions;  // five: from the second on, after each cut
  std::vector<Ref<SceneObject>> _knifeCutPositions;
  std::vector<Ref<SceneObject>> _maskCut;    // shown as the knife is through
  std::vector<Ref<SceneObject>> _maskKnife;  // and as it goes in
  int _cutCount = 0;
  Running _cut;

  BOOST_DESCRIBE_CLASS(Pork, (CutIngredient), (StartCutting), (),
                       (_splitedPartsContainer, _cutHandlerContainer, _knifeFirstPositions,
                        _knifeCutPositions, _maskCut, _maskKnife))
};

class Shrimp : public CutIngredient {
 public:
  void PlayRemoveRedundantAnimation();

 private:
  Ref<Picture> _headRenderer;
  std::vector<Ref<Picture>> _shellRenderers;

  BOOST_DESCRIBE_CLASS(Shrimp, (CutIngredient), (), (), (_headRenderer, _shellRenderers))
};

class Scallion : public CutIngredient {
 public:
  void OnDroppedToCuttingBoard(Vec3 position) { LayDown(position, 1.2f); }
  Vec3 GetCurrentKnifePosition() const;
  void DoKnifeCut();
  void OnDropBackToDish(Vec3 position, Callback<> onComplete) { LayDown(position, 1).OnComplete(onComplete); }

 private:
  Ref<SceneObject> _normalStateParent, _cutDoneParent;
  std::vector<Ref<SceneObject>> _knifeCutPositions;
  std::vector<Ref<SceneObject>> _maskCut;
  std::size_t _cutCount = 0;

  BOOST_DESCRIBE_CLASS(Scallion, (CutIngredient), (), (),
                       (_normalStateParent, _cutDoneParent, _knifeCutPositions, _maskCut))
};

// Is sliced along all of its masks, and then diced along the middle ones.
class Onion : public CutIngredient {
 public:
  Vec3 GetCurrentKnifePosition() const { return _cutMasks.at(_cutCount)->Position() + Vec3(0.5f, -0.5f); }
  void DoKnifeCut();

 private:
  void Slice();
  void Dice();

  Ref<Picture> _firstStageRenderer, _secondStageRenderer, _doneStageRenderer;
  std::vector<Ref<SceneObject>> _cutMasks;
  Ref<SceneObject> _cutMaskStage1;  // covers what is diced
  int _cutStage = 0;
  int _cutCount = 0;

  BOOST_DESCRIBE_CLASS(Onion, (CutIngredient), (), (),
                       (_firstStageRenderer, _secondStageRenderer, _doneStageRenderer, _cutMasks,
                        _cutMaskStage1))
};

}  // namespace Cooking::BanhXeo
