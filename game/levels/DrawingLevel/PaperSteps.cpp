/*
 * Lays a sheet on the canvas, tapes it down and later has the tape peeled off. StepDragPaper
 * watches the dragged sheet frame by frame and counts its condition by distance, while the tape
 * steps leave the counting to others. The strips share the static Tape::Order, which gives each
 * new strip a higher order than the one before. StepRemoveTape then copies the orders of the laid
 * strips to those that can be peeled.
 */
#include "game/kits/taping/TapeStrip.h"
#include "game/levels/DrawingLevel/JudgingStep.h"
#include "game/shell/level/HeartHandler.h"

namespace LevelDrawingPicture {

// The sheet is brought to the canvas, and spreads out there.
class StepDragPaper : public JudgingStep {
 public:
  void InitStep() override { JudgePicksOf(*_paperDraggable, HomeOf(*_paperDraggable)); }

  void StartStep() override {
    JudgingStep::StartStep();
    _paperDraggable->SetInteractable(true);
  }

  void OnFrame() override {
    // Works only during play and with the sheet in the hand, so a sheet that lies still never
    // triggers the swap.
    if (stepState != ::StepState::Playing || !_paperDraggable->IsDragging()) return;
    if (!IsCloser(*_paperDraggable, *_targetPoint, _distance)) return;
    // The dragged sheet goes before the spread one pops in, so the two aren't seen together. The
    // condition is counted last, when the swap is under way.
    HideTool();
    PopIn(*_resultPaper);
    CountCondition();
  }

 protected:
  void Finish() override {
    JudgingStep::Finish();
    StopJudging();
  }

 private:
  void HideTool() {
    _paperDraggable->SetCantBack();
    _paperDraggable->Disable();
    _paperDraggable->Object().SetActive(false);
  }

  Ref<SceneObject> _resultPaper;
  Ref<SceneObject> _targetPoint;
  Ref<Draggable> _paperDraggable;
  // How near the sheet must come to _targetPoint. It needn't be let go there.
  float _distance = 2;

  BOOST_DESCRIBE_CLASS(StepDragPaper, (JudgingStep), (), (),
                       (_resultPaper, _targetPoint, _paperDraggable, _distance))
};
CONTENT_TYPE(StepDragPaper);

class Tape : public TapeStrip {
 public:
  // Of the strip that was laid last.
  static inline int Order = 0;

  void OnWake() override {
    TapeStrip::OnWake();
    // The field is static, so each strip that wakes sets it for all of them. The strips must be
    // awake before the first is laid: that one then gets order 4 and the next 5.
    Order = 3;
  }

  void InvokeTransformDetected(SceneObject& detector) override {
    Unroll(detector, _endValue, ++Order, {.angle = 90, .restAngle = 0});
  }

 private:
  // Only the long side follows the unrolling. At length 2, a vertical strip 0.5 wide measures 0.5
  // by 2, and a horizontal one 0.5 high measures 2 by 0.5.
  Vec2 SizeAt(float length) const override {
    return _vertical ? Vec2(_renderer->Size().x, length) : Vec2(length, _renderer->Size().y);
  }

  float _endValue = 4.83f;

  BOOST_DESCRIBE_CLASS(Tape, (TapeStrip), (), (), (_endValue))
};
CONTENT_TYPE(Tape);

// Each strip that is laid counts one condition.
class StepTape : public JudgingStep {
 public:
  void InitStep() override { JudgePicksOf(*_tapeDraggable, HomeOf(*_tapeDraggable)); }

  void StartStep() override {
    JudgingStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _tapeDraggable->SetInteractable(true);
  }

 protected:
  void Finish() override {
    JudgingStep::Finish();
    _lineShadow->SetActive(true);
    // Judging goes on while the tape shrinks, and stops just before its object is switched off.
    HideTool({this, [this] {
                StopJudging();
                _tapeDraggable->Object().SetActive(false);
              }});
  }

 private:
  void HideTool(Callback<> onComplete) { ShrinkAway(*_tapeDraggable).OnComplete(std::move(onComplete)); }

  Ref<Draggable> _tapeDraggable;
  Ref<SceneObject> _lineShadow;

  BOOST_DESCRIBE_CLASS(StepTape, (JudgingStep), (), (), (_tapeDraggable, _lineShadow))
};
CONTENT_TYPE(StepTape);

// Strips that can be peeled take the place of those that were laid; the template counts them. With the sheet
// goes the paint that was spilt on it.
class StepRemoveTape : public ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // The lists are paired by index, so the new strips overlap as the old ones were laid. There
    // must be at least as many old strips as new, or at() throws; further old ones are ignored.
    for (std::size_t i = 0; i < _tapeNews.size(); ++i) _tapeNews[i]->SetOrder(_tapeOlds.at(i)->Order());
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _behindPaper->SetActive(false);
    _frontPaper->SetOrder(8);
    // From now on the paint is drawn only where a mask lies, which cuts off the spilt part without
    // changing the picture.
    _color1SpriteRenderer->SetMasking(EMasking::Inside);
  }

 private:
  Ref<SceneObject> _behindPaper;
  Ref<Picture> _frontPaper;
  Ref<Picture> _color1SpriteRenderer;
  std::vector<Ref<Picture>> _tapeOlds;
  std::vector<Ref<Picture>> _tapeNews;

  BOOST_DESCRIBE_CLASS(StepRemoveTape, (ConditionStep), (), (),
                       (_behindPaper, _frontPaper, _color1SpriteRenderer, _tapeOlds, _tapeNews))
};
CONTENT_TYPE(StepRemoveTape);

}  // namespace LevelDrawingPicture
