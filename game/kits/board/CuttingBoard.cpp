/*
 * Takes ingredients over the board one by one. An arrived ingredient blocks the others, shows its
 * twin and calls the knife; the arrived knife gives way to the one on the board; each result that
 * completes frees the board and counts towards the step's end.
 */
#include "game/kits/board/CuttingBoard.h"

#include "game/shell/level/CameraController.h"

CONTENT_TYPE(BoardKnife);
CONTENT_TYPE(BoardIngredient);
CONTENT_TYPE(CuttingBoardStep);

void BoardKnife::CallFor(int index) {
  SetIndex(index);
  _isCalledFor = true;
  SetInterac(true);
}

void BoardKnife::OnInterac() {
  HandleDragItem::OnInterac();
  _isCalledFor = false;
  _listKnifeInBoard.at(_index)->SetActive(true);
  SetInterac(false);
  Object().SetActive(false);
  ReturnToStartPosition();
}

void BoardIngredient::OnInterac() {
  HandleDragItem::OnInterac();
  SetDontPick(true);
  Object().SetActive(false);
  _tomatoInBoard->SetActive(true);
  _knifeTool->CallFor(_index);
}

void CuttingBoardStep::StartStep() {
  Step::StartStep();
  Object().SetActive(true);
  _knifeTool->SetInterac(false);
  for (const auto& result : _listIngredient) result->OnComplete.Add(this, &CuttingBoardStep::OnComplete);
}

void CuttingBoardStep::OnComplete() {
  HandleDragItem::SetDontPick(false);
  // Counted before comparing: of 3 ingredients, the first two ask for the next, and the third ends
  // the step.
  if (++_countDone < IngredientCount()) OnNextWanted.Raise();
  CheckDone();
  Log::Info("Count Done : " + std::to_string(_countDone));
}

void CuttingBoardStep::CheckDone() {
  if (_countDone >= IngredientCount()) EndStep();
}

void CuttingBoardStep::Finish() {
  // The base's Finish waits for the end of the camera's slide.
  AfterReal(0.2f, [this] {
    CameraController::Instance().DoLocalMoveX(12, 1, {this, [this] { Step::Finish(); }});
  });
}
