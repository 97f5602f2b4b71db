#pragma once
#include "game/kits/phase/DraggableObject.h"
#include "game/kits/phase/StepBase.h"

// One action of a phase, with its tools. All tools of the phase can be taken at any time: those of the mini
// step that plays are praised, any other costs a heart and goes back. Whoever is quick, and takes the next
// one's while the end of this one is still on the way, loses no heart.
class MiniStepBase : public StepBase {
 public:
  void InitStep() override;
  void StartStep() override;

  virtual void CorrectObject();
  virtual void WrongObject(DraggableObject& draggableObject);
  // Where mini steps listen to their tools, and stop listening.
  virtual void SubcribeEventDrag() {}
  virtual void RemoveEventDrag() {}
  virtual void SetActiveAllDrag(bool canDrag);
  virtual void SavePositionAndActiveDrag();
  DraggableObject& GetDraggableObject(int index) const { return *draggableObjects.at(index); }
  // Its phase plays it right after this one.
  void ComeAfter(const Ref<MiniStepBase>& miniStep) { _before = miniStep; }

 protected:
  void Finish() override;

  std::vector<Ref<DraggableObject>> draggableObjects;
  Ref<SceneObject> goPreventClick;  // covers everything while an animation must not be disturbed

 private:
  void JudgePick(DraggableObject& draggableObject);

  Ref<MiniStepBase> _before;

  BOOST_DESCRIBE_CLASS(MiniStepBase, (StepBase),
                       (CorrectObject, WrongObject, SetActiveAllDrag, SavePositionAndActiveDrag),
                       (draggableObjects, goPreventClick), ())
};
