/*
 * Sews the strap and the bottom of the bag with a needle that the player only has to bring to the
 * seam. NeedleStep watches the distance every frame, then takes the needle over and runs the seam
 * as one coroutine that ends the step. The two steps built on it supply the measures of their seam
 * and look after the tray, the drag and the pictures before and after. ThreadLineDemo stands apart
 * and redraws a thread each frame.
 */
#include "engine/draw/Shapes.h"
#include "game/levels/JeansBagLevel/BagStep.h"

namespace Quilmar::LevelQuilmarBag {

// How a seam is sewn. The mask moves in its parent's space, and the needle rises and dips in its tray's.
struct Seam {
  // The mask's goal is an x in its parent's space, not a distance to travel. High and low are
  // likewise the two heights between which the needle swings.
  float maskX;
  float maskSeconds;
  float maskDelay;
  float needleSeconds;
  float high;
  float low;
};

// Brought to the start of the seam, the needle sews along it by itself, and a mask lays the stitches bare.
class NeedleStep : public BagStep {
 public:
  void OnFrame() override {
    // Once _isSewing is set it stays set, so the coroutine is started once, however long the
    // needle remains near the point.
    if (_isSewing || !IsWorking()) return;
    if (Distance(_checkDistancePoint->Position(), tool->Position()) < 1) Run(Sewing());
  }

 protected:
  void OnEndDrag() override { _trail->SetActive(false); }

  Seam _seam{};
  Ref<SceneObject> _tray;
  Ref<SceneObject> _mask;
  Ref<SceneObject> _checkDistancePoint;
  Ref<SceneObject> _startPoint;
  Ref<SceneObject> _endPoint;
  Ref<SceneObject> _trail;
  Ref<SceneObject> _lineCut;

 private:
  // Takes the needle to the start, shows the trail, sews, and puts everything back before EndStep.
  // The flag is raised before the first wait, or the next frame would start a second seam.
  Task Sewing() {
    _lineCut->SetActive(false);
    _isSewing = true;
    co_await MoveToolToStartPoint();
    _trail->SetActive(true);
    co_await StartSewing();
    // The stitching loops without end, so it has to be killed before the needle is sent home and
    // set straight. Left running, it would go on changing the needle's height and angle.
    _sequence.Kill();
    _trail->SetActive(false);
    tool->ReturnToStartPosition();
    tool->Object().SetLocalAngles({});
    EndStep();
  }

  Tween MoveToolToStartPoint() {
    KillTweens(tool->Object());
    tool->Lock();
    return Move(*tool, _startPoint->Position(), 0.5f);
  }

  // Starts three movements at once and returns only the needle's way along the seam, so that is
  // what Sewing waits for. The mask and the stitching run beside it. In StepNeedle1 the needle
  // arrives after 4 s while the mask takes 4.3 s; in StepNeedle2 the mask's 0.2 s delay and 2.8 s
  // match the needle's 3 s.
  Tween StartSewing() {
    KillTweens(tool->Object());
    MoveX(*_mask, _seam.maskX, _seam.maskSeconds).Local().Delay(_seam.maskDelay).Ease(EEase::Linear);
    Callback<> prick(this, [] { AudioManager::Instance().PlaySound(ESound::QuilmarBag_Needle); });
    _sequence = Sequence(*this)
                    .Then(MoveY(*tool, _seam.high, 0.36f).Local())
                    .With(Turn(*tool, -6, 0.2f).Local())
                    .Call(prick)
                    .Then(Turn(*tool, 190, 0.2f).Local())
                    .With(MoveY(*tool, _seam.low, 0.36f).Local())
                    .Call(prick)
                    .Loops(-1);
    // This moves x alone and the stitching moves y alone, which is why the two can run on the same
    // object together.
    return MoveX(*tool, _endPoint->Position().x, _seam.needleSeconds).Ease(EEase::Linear);
  }

  bool _isSewing = false;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(NeedleStep, (BagStep), (),
                       (_tray, _mask, _checkDistancePoint, _startPoint, _endPoint, _trail, _lineCut), ())
};
CONTENT_TYPE(NeedleStep);

// Sews the strip of the leg into a strap.
class StepNeedle1 : public NeedleStep {
 public:
  StepNeedle1() {
    _seam = {.maskX = 5, .maskSeconds = 4.3f, .maskDelay = 0, .needleSeconds = 4, .high = 12, .low = 6};
  }

  void OnWake() override {
    ParkTray(*_tray);
    _legSewing->SetActive(false);
    BindDrag();
  }

  void ShowTool() override {
    tool->SetInteractable(false);
    // The start position is reset only when the tray has come in, because Sewing later sends the
    // needle back to it.
    ShowTray(*_tray, {this, [this] { tool->ResetStartPosition(); }});
  }

  void StartStep() override {
    // The old picture is switched off after it has faded, while the sewn leg is already there
    // beneath the fade.
    Fade(*_leg3, 0, 0.2f).OnComplete({this, [this] { _leg3->Object().SetActive(false); }});
    _legSewing->SetActive(true);
    NeedleStep::StartStep();
  }

 private:
  // The needle's sound is stopped here, as a prick may still be sounding when the seam ends.
  void Finish() override {
    AudioManager::Instance().StopSound(ESound::QuilmarBag_Needle);
    UnbindDrag();
    HeartHandler::Instance().ReadyForNextStep();
    NeedleStep::Finish();
  }

  Ref<Picture> _leg3;
  Ref<SceneObject> _legSewing;

  BOOST_DESCRIBE_CLASS(StepNeedle1, (NeedleStep), (), (), (_leg3, _legSewing))
};
CONTENT_TYPE(StepNeedle1);

// Closes the bottom of the bag, with the needle that the strap has left.
class StepNeedle2 : public NeedleStep {
 public:
  StepNeedle2() {
    _seam = {.maskX = 4, .maskSeconds = 2.8f, .maskDelay = 0.2f, .needleSeconds = 3, .high = 9, .low = 4};
  }

  void OnWake() override {
    Join(*_tray);
    _jeanTop1->SetAlpha(0);
    _phase3->SetActive(false);
  }

  // Nothing is brought in for this step. StartStep makes the waiting needle ready to be taken
  // instead.
  void ShowTool() override {}
  void HideTool(float delay, Callback<> onComplete = {}) override {
    HideTray(*_tray, delay, std::move(onComplete));
  }

  void StartStep() override {
    // The drag is bound here and not in OnWake as in StepNeedle1. The needle is in use there
    // first, and its picks would otherwise reach this step as well.
    BindDrag();
    _phase3->SetActive(true);
    _phase2->SetActive(false);
    Fade(*_jeanTop1, 1, 0.15f);
    tool->SetInteractable(true);
    _lineCut->SetActive(true);
    NeedleStep::StartStep();
  }

 private:
  void OnBeginDrag() override {}  // this pick isn't judged

  void Finish() override {
    UnbindDrag();
    NeedleStep::Finish();
    HideTool(0.3f);
  }

  Ref<SceneObject> _phase2;
  Ref<SceneObject> _phase3;
  Ref<Picture> _jeanTop1;

  BOOST_DESCRIBE_CLASS(StepNeedle2, (NeedleStep), (), (), (_phase2, _phase3, _jeanTop1))
};
CONTENT_TYPE(StepNeedle2);

// Draws a thread from its own place through points that are its children.
class ThreadLineDemo : public Component {
 public:
  void OnFrame() override {
    // The line is rebuilt every frame, so the old points must go first or they would pile up.
    _line->Clear();
    _line->AddPoint(Position());
    // The local position of a point is turned into a world one through this object, which is right
    // only for its direct children. A point deeper down would be drawn in the wrong place.
    for (const auto& point : threadPoints) _line->AddPoint(Object().ToWorld(point->LocalPosition()));
  }

 private:
  Ref<Line> _line = ".";
  std::vector<Ref<SceneObject>> threadPoints;

  BOOST_DESCRIBE_CLASS(ThreadLineDemo, (Component), (), (), (_line, threadPoints))
};
CONTENT_TYPE(ThreadLineDemo);

}  // namespace Quilmar::LevelQuilmarBag
