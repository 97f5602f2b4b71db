#pragma once
#include "engine/draw/Picture.h"
#include "game/kits/polling/PollingDrag.h"

namespace Quorin {

// Rests where it is, unless it says otherwise.
class DraggableItem : public PolledItem {
 public:
  void OnDrag(Vec3 /*point*/) override {}

  BOOST_DESCRIBE_CLASS(DraggableItem, (PolledItem), (), (), ())
};

// Looks from its first frame on, and picks the item whose middle is nearest to the finger.
class DragController : public PollingDragController<DraggableItem> {
 public:
  bool CanUpdate() const { return IsUpdate(); }
  void SetCanUpdate(bool canUpdate) { SetIsUpdate(canUpdate); }

  void OnFirstFrame() override { SetCanUpdate(true); }
  void OnFrame() override;

 protected:
  Ref<DraggableItem> Choose() const override;

  BOOST_DESCRIBE_CLASS(DragController, (PollingDragController<DraggableItem>), (SetCanUpdate), (), ())
};

class StepController;

// Over after a number of sub-steps. Its object is shown while it is its turn.
class Step : public Component {
 public:
  Event<> OnStepCompleted;

  void Init(StepController& controller) { _controller = controller; }
  virtual void OnEnter();
  virtual void OnExit() { Object().SetActive(false); }
  void CompleteSubStep();
  void CompleteStep();

 private:
  int _totalSubSteps = 0;
  Ref<StepController> _controller;
  int _subStepIndex = 0;

  BOOST_DESCRIBE_CLASS(Step, (Component), (OnStepCompleted, CompleteSubStep, CompleteStep), (),
                       (_totalSubSteps, _subStepIndex))
};

// Goes through its steps in order. The last one stays when all are done.
class StepController : public Component {
 public:
  void Init();
  void ChangeStep(Ref<Step> step);
  void GoNextStep();
  void OnStepCompleted() { GoNextStep(); }
  void SetOnCompleteCallback(Callback<> onComplete) { _onComplete = std::move(onComplete); }

  void OnWake() override { Init(); }

 private:
  std::vector<Ref<Step>> _steps;
  int _stepIndex = 0;
  Ref<Step> _curStep;
  Callback<> _onComplete;

  BOOST_DESCRIBE_CLASS(StepController, (Component), (Init, ChangeStep, GoNextStep, OnStepCompleted), (),
                       (_steps, _curStep))
};

}  // namespace Quorin

// Picked by its picture, it comes to the front and stays where it is dropped.
class DraggableSprite : public Quorin::DraggableItem {
 public:
  static constexpr int ADDITION_SORTING_ORDER = 200;

  bool IsDraggable() override { return _canDrag && IsWithinBounds(*_spriteRenderer); }
  void OnStartDrag() override { _sortingGroup->SetOrder(_sortingGroup->Order() + ADDITION_SORTING_ORDER); }
  void OnDrag(Vec3 point) override { PolledItem::OnDrag(point); }
  void OnDrop() override { _sortingGroup->SetOrder(_sortingGroup->Order() - ADDITION_SORTING_ORDER); }

 protected:
  // Whether the finger, less an offset, lies on the picture's box.
  static bool IsWithinBounds(const Picture& spriteRenderer, Vec3 offset = {});

 private:
  Ref<Visual> _sortingGroup = ".";  // a group, or just its picture
  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(DraggableSprite, (Quorin::DraggableItem), (), (), (_sortingGroup, _spriteRenderer))
};
