/*
 * Gives the general tool step its one tool, and restores the tool's size when it is sent home.
 */
#pragma once
#include "game/kits/tool/DraggableTool.h"
#include "game/kits/tool/ToolStep.h"

// A step of one `DraggableTool`.
class ConditionalToolStep : public ToolStep {
 public:
  static inline Ref<ConditionalToolStep> Current;  // the one that started last

  void StartStep() override;

 protected:
  Ref<ToolDrag> Tool() const override { return _toolDraggableToolStep; }
  void OnToolSentHome() override { _toolDraggableToolStep->ResetScaleSize(); }

  // Has to be set before the tool is sent home, because its size is reset then.
  Ref<DraggableTool> _toolDraggableToolStep;

  BOOST_DESCRIBE_CLASS(ConditionalToolStep, (ToolStep), (), (_toolDraggableToolStep), ())
};
