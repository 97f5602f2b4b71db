#pragma once
#include "game/kits/tool/ConditionalToolStep.h"

// The tool is brought to one spot and snaps there: the kettle to the stove, the wire to the socket.
class HandlerToolStep : public ConditionalToolStep {
 public:
  Event<> OnSnapItem;

  // Brings the tool on stage: it belongs where it stands now, and can be taken.
  void ShowTool();

  void StartStep() override;
  void OnWake() override;
  void OnFrame() override;

 protected:
  // What the snap leads to. Those with an animation of their own end the step after it.
  virtual void OnSnapitem();
  virtual void OnBeginDragCallback();
  virtual void OnEndDragCallback();
  void Finish() override;

  Ref<Collider> _collider;  // the step's own, on from `ShowTool`
  Ref<SceneObject> _snapPosition;
  float _distance = 1;
  Ref<Picture> _spriteTool;
  int _sortingRaise = 20;  // its order while held
  int _sortingDefault = 0;
  bool _isDragging = false;

 private:
  Listeners _toolListeners;

  BOOST_DESCRIBE_CLASS(HandlerToolStep, (ConditionalToolStep), (OnSnapItem, ShowTool),
                       (_collider, _snapPosition, _distance, _spriteTool, _sortingRaise), ())
};
