#pragma once
#include "game/kits/common/ToolDrag.h"

// What follows when a step's tool is taken: praise in its turn, and out of turn a heart, the way home and a
// shake. Hearts may go one after another; the shake comes only once at a time.
class PickJudge {
 public:
  // Both do without a tool where the step has none.
  static void Accept(const Ref<ToolDrag>& tool);
  static void Reject(const Ref<ToolDrag>& tool);

  // Sideways, with a short buzz. Nothing happens while an earlier shake lasts; `onDone` belongs to the one
  // that runs.
  void Shake(SceneObject& object, Callback<> onDone = {});
  void ShakeSilently(SceneObject& object, Callback<> onDone = {});
  bool IsShaking() const { return _shake.IsActive(); }

 private:
  Tween _shake;
};
