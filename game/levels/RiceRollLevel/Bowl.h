#pragma once
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/levels/RiceRollLevel/LevelKimbap.h"

namespace LevelKimbap {

class SubStep;

// Holds one ingredient, and the portion that the finger lifts out of it.
class Bowl : public Component {
 public:
  static constexpr float kSlideSeconds = 0.8f;

  // Slides in; nothing can be taken before it stands.
  void OnShow(const SceneObject& platePos);
  void OnShowBowlRice(const SceneObject& platePos, Ref<HandlePickStepItem> handlePickStepItem);
  Tween OnHide(const SceneObject& endPlatePos);

  Draggable& Portion() const { return *_draggable; }
  Bowl& RegisterOnEndDrag(Callback<> onEndDrag);
  Bowl& UnRegisterOnEndDrag(const Callback<>& onEndDrag);
  Bowl& SetActive(bool isActive);
  Bowl& SetLocalPosition(Vec3 position);
  Bowl& SetToppingSprite(Image sprite);
  Bowl& SetToppingInBowlSprite(Image sprite);

  void RandomFlipTopping();
  void OnDragIngredient() { TurnTo(*_draggable, {0, 0, _rotationZ}, 0.2f); }
  void OnEndDragIngredient() { TurnTo(*_draggable, _initRotation, 0.2f); }

  void OnFirstFrame() override;
  void OnDisabled() override;

 private:
  void SetStartPosition();
  void OnBeginDrag() { ShowNextInBowl(false); }
  void OnCompleteMoveStartPos();
  void OnInterac(bool value);
  void ShowNextInBowl(bool isShown);

  Ref<SubStep> _subStep;
  Ref<Picture> _toppingInBowlSpriteRenderer;
  Ref<Picture> _toppingSpriteRenderer;
  Ref<Draggable> _draggable;  // the rice has none
  Objects _objInBowl;         // one for each point of the step
  float _rotationZ = 0;
  bool _isException = false;  // it hands out one portion after another
  Vec3 _negativeValue;        // from the bowl to where the portion returns
  Vec3 _initRotation;

  BOOST_DESCRIBE_CLASS(Bowl, (Component), (RandomFlipTopping, OnDragIngredient, OnEndDragIngredient), (),
                       (_subStep, _toppingInBowlSpriteRenderer, _toppingSpriteRenderer, _draggable,
                        _objInBowl, _rotationZ, _isException, _negativeValue))
};

// One ingredient's turn in a group: each portion that is dropped on a target shows the next of its points.
// Out of turn such a drop costs a heart.
class SubStep : public Step {
 public:
  Event<bool> OnInterac;

  void InitStep() override;
  void StartStep() override;
  virtual void DisableAllPoint();
  virtual void ShowBowl(const SceneObject& pos);
  int CurrentPointIndex() const { return _currentPointIndex; }

 protected:
  void Finish() override;
  virtual void OnCorrectStep();
  virtual void OnPlaced();

  bool IsFull() const { return _currentPointIndex >= std::ssize(Points); }
  bool CanPlace() const { return HasContact(bowl->Portion()) && !IsFull(); }
  void ShowNextPoint() { Points[_currentPointIndex++]->SetActive(true); }

  Ref<SceneObject> startPos;
  Ref<Bowl> bowl;
  Image _toppingSprite;
  Image _toppingInBowlSprite;
  Objects Points;
  Ref<LevelKimbap> _levelKimbap;
  int _currentPointIndex = 0;

  BOOST_DESCRIBE_CLASS(SubStep, (Step), (OnInterac),
                       (startPos, bowl, _toppingSprite, _toppingInBowlSprite, Points), ())
};

}  // namespace LevelKimbap
