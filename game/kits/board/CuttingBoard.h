#pragma once
#include "game/kits/board/HandleDragItem.h"

// The knife that the player brings to the board. There it gives way to the one that cuts this ingredient.
class BoardKnife : public HandleDragItem {
 public:
  void SetIndex(int value) { _index = value; }
  // An uncut ingredient lies on the board now.
  void CallFor(int index);

 protected:
  // On an empty board nothing would ever bring it back.
  bool CanArrive() const override { return _isCalledFor; }
  void OnInterac() override;

  std::vector<Ref<SceneObject>> _listKnifeInBoard;
  int _index = 0;
  bool _isCalledFor = false;

  BOOST_DESCRIBE_CLASS(BoardKnife, (HandleDragItem), (SetIndex), (_listKnifeInBoard, _index, _isCalledFor),
                       ())
};

// What is to be cut. The board takes one at a time.
class BoardIngredient : public HandleDragItem {
 public:
  void OnColliderDown() override {
    if (!_isDontPick) HandleDragItem::OnColliderDown();
  }

 protected:
  void OnInterac() override;

  Ref<SceneObject> _tomatoInBoard;  // its twin on the board
  Ref<BoardKnife> _knifeTool;
  int _index = 0;  // in the knife's list

  BOOST_DESCRIBE_CLASS(BoardIngredient, (HandleDragItem), (), (_tomatoInBoard, _knifeTool, _index), ())
};

// Counts what comes from the board onto the plate. After the last, the camera slides on to x 12.
class CuttingBoardStep : public Step {
 public:
  // The board is free again, and there is more to cut.
  Event<> OnNextWanted;

  void StartStep() override;

 protected:
  void Finish() override;
  virtual int IngredientCount() const = 0;

  Ref<BoardKnife> _knifeTool;
  std::vector<Ref<HandleDragItem>> _listTomatoItem;
  std::vector<Ref<IngredientInterac>> _listIngredient;
  int _countDone = 0;

 private:
  void OnComplete();
  void CheckDone();

  BOOST_DESCRIBE_CLASS(CuttingBoardStep, (Step), (OnNextWanted),
                       (_knifeTool, _listTomatoItem, _listIngredient, _countDone), ())
};
