#pragma once
#include "engine/base/Log.h"
#include "game/kits/tool/DraggableTool.h"

// Dragged close enough to its point it has arrived, while the finger is still down, and switches itself off.
class HandleDragItem : public DraggableTool {
 public:
  Event<> OnItemInterac;

  static void SetDontPick(bool value) { _isDontPick = value; }

  void OnFrame() override;
  void OnTeardown() override { _isDontPick = false; }

 protected:
  virtual bool CanArrive() const { return true; }
  virtual void OnInterac() { Log::Info("OnInterac"); }

  // The cutting board is taken. Only its ingredients heed this.
  static inline bool _isDontPick = false;
  Ref<SceneObject> _snapPosition;
  float _distance = 0;  // at 0 it never arrives

  BOOST_DESCRIBE_CLASS(HandleDragItem, (DraggableTool), (OnItemInterac), (_snapPosition, _distance), ())
};

// Arrived, it disappears, and its twin grows on the plate or in the bowl.
class IngredientInterac : public HandleDragItem {
 public:
  Event<> OnComplete;

 protected:
  void OnInterac() override;

  Ref<SceneObject> _ingredientInPlate;
  Vec3 _valueScale{1, 1, 1};

  BOOST_DESCRIBE_CLASS(IngredientInterac, (HandleDragItem), (), (_ingredientInPlate, _valueScale), ())
};
