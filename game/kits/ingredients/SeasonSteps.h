#pragma once
#include "game/kits/ingredients/IngredientActions.h"
#include "game/kits/ingredients/Spoon.h"
#include "game/kits/phase/MiniStepBase.h"

// Bases of the mini steps whose spoon, jar or bottle goes back to its place when enough is in the bowl.
namespace Cooking::QoxCommon {

// So many spoonfuls are carried over. A step calls `Expect` at its start.
class SpoonStep : public MiniStepBase {
 protected:
  void Expect(int spoonfuls);
  virtual void OnPickup() = 0;
  virtual void OnDrop() = 0;
  // The spoon lies in its place again, after a release or for good.
  virtual void OnSpoonBack() {}
  void Finish() override;

  Ref<DonutLevel::Spoon> _spoon;
  bool _endsWhenBack = false;  // else while the spoon is on its way

 private:
  void SortSpoon(int order);

  int _sortingPickup = 0;
  int _sortingDrop = 0;

  BOOST_DESCRIBE_CLASS(SpoonStep, (MiniStepBase), (), (_spoon), (_sortingPickup, _sortingDrop))
};

// A container is brought over the bowl, where a handle takes it over until the step ends itself.
class ContainerStep : public MiniStepBase {
 public:
  void InitStep() override;
  void StartStep() override;

 protected:
  virtual DragIngredient& Container() const = 0;
  virtual IngredientAction& Handle() const = 0;
  // It has reached the bowl: binds the handle to it, and tells where it pours from.
  virtual SceneObject& TakeOver() = 0;
  virtual void OnCheckPouring(bool isPouring) = 0;
  virtual void Sort(bool isHeld);
  virtual void ShowShadow(bool isShown) { Container().SetActiveShadow(isShown); }
  void Finish() override;

  float _anglePour = 55;
  std::string _soundPourName;
  int _sortingObjectHold = 0;
  int _sortingObjectNotHold = 30;

 private:
  void Take();
  void LetGo();
  void Arrive();

  BOOST_DESCRIBE_CLASS(ContainerStep, (MiniStepBase), (),
                       (_anglePour, _soundPourName, _sortingObjectHold, _sortingObjectNotHold), ())
};

}  // namespace Cooking::QoxCommon
