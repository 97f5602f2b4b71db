/*
 * Cuts jeans with scissors in two ways. Along a line, the player only brings the scissors near the
 * start; a coroutine then locks the tool, runs the blades to the end of the line, returns the tool
 * and lets the derived step remove the cut piece and end itself. The belt is cut by hand instead:
 * each piece that comes between the blades is snipped and destroyed until none is left. Both ways
 * share the closing movement and its sound.
 */
#include "engine/scene/World.h"
#include "game/levels/JeansBagLevel/BagStep.h"

namespace Quilmar::LevelQuilmarBag {
namespace {

// Both blades close, and the snip is heard.
Sequence Snip(Component& owner, SceneObject& back, SceneObject& front, float closedAngle) {
  Sequence snip(owner);
  snip.Then(Turn(back, closedAngle, 0.15f).Local().Ease(EEase::Linear))
      .With(Turn(front, closedAngle, 0.15f).Local().Ease(EEase::Linear))
      .Call({&owner, [] { AudioManager::Instance().PlaySound(ESound::QuilmarBag_Scissors); }});
  // Returned unfinished, so that the caller decides what follows: endless loops in one place, a
  // single opening in another.
  return snip;
}

// The picture is switched off 0.3 seconds after the delay has passed: with a delay of 0.2, after
// half a second.
void FadeAway(Picture& picture, float delay) {
  Fade(picture, 0, 0.3f).Delay(delay).OnComplete({&picture, [&picture] {
                                                    picture.Object().SetActive(false);
                                                  }});
}

}  // namespace

class Scissors : public Component {
 public:
  void OnWake() override {
    // Read while the blades are still at rest. Later the angles could be those of a half-closed
    // snip, and StopCuttingAnim would restore the wrong pose.
    _defaultRotationZBack = _scissorsBack->LocalAngles().z;
    _defaultRotationZFront = _scissorsFront->LocalAngles().z;
    Setup();
  }

  void Setup() {
    // Built paused, so waking does not move the blades. When looping, they close in 0.15 seconds
    // and open in another 0.15, until they are paused.
    _cuttingSequence = Snip(*this, *_scissorsBack, *_scissorsFront, _targetRotationZ)
                           .Loops(_isLoop ? -1 : 1, ELoop::BackAndForth)
                           .Paused();
  }

  void StartCuttingAnim() {
    if (!_cuttingSequence) Setup();
    _cuttingSequence.Resume();
  }

  // A pause can catch the blades at any angle, so their resting angles are set directly.
  void StopCuttingAnim() {
    _cuttingSequence.Pause();
    _scissorsBack->SetLocalAngles({0, 0, _defaultRotationZBack});
    _scissorsFront->SetLocalAngles({0, 0, _defaultRotationZFront});
    AudioManager::Instance().StopSound(ESound::QuilmarBag_Scissors);
  }

 private:
  Ref<SceneObject> _scissorsBack;
  Ref<SceneObject> _scissorsFront;
  float _targetRotationZ = 12;  // of both blades, when they are closed
  bool _isLoop = true;
  float _defaultRotationZBack = 0;
  float _defaultRotationZFront = 0;
  Tween _cuttingSequence;

  BOOST_DESCRIBE_CLASS(Scissors, (Component), (), (),
                       (_scissorsBack, _scissorsFront, _targetRotationZ, _isLoop))
};
CONTENT_TYPE(Scissors);

// Brought to the start of the line, the scissors cut along it by themselves.
class CutStep : public HiddenToolStep {
 public:
  void StartStep() override {
    _isCutting = false;
    _lineCut->SetActive(true);
    HiddenToolStep::StartStep();
  }

  void OnFrame() override {
    // Without the flag, each frame spent near the start would launch another run of Cutting.
    if (_isCutting || !IsWorking()) return;
    if (Distance(_checkDistancePoint->Position(), _scissors->Position()) < 1) Run(Cutting());
  }

 protected:
  // Earlier tweens are killed and the tool is locked first, so that neither they nor the hand pull
  // against the move. Cutting awaits the returned tween, so an override must return the one that
  // marks the arrival.
  virtual Tween MoveToCutPoint() {
    KillTweens(_scissors->Object());
    tool->Lock();
    return Move(*_scissors, _cutStartPoint->Position(), 0.5f);
  }

  virtual void ReturnTool() {
    _scissors->StopCuttingAnim();
    KillTweens(_scissors->Object());
    tool->ReturnToStartPosition();
  }

  // Takes away what was cut off, and ends the step.
  virtual void MoveJeanCut() = 0;

  void Finish() override {
    UnbindDrag();
    HeartHandler::Instance().ReadyForNextStep();
    HiddenToolStep::Finish();
  }

  Ref<Scissors> _scissors;
  Ref<SceneObject> _checkDistancePoint;
  Ref<SceneObject> _cutStartPoint;
  Ref<SceneObject> _cutEndPoint;
  Ref<SceneObject> _lineCut;

 private:
  Task Cutting() {
    _lineCut->SetActive(false);
    // Set before the first await, because OnFrame goes on running while the scissors travel.
    _isCutting = true;
    co_await MoveToCutPoint();
    KillTweens(_scissors->Object());
    _scissors->StartCuttingAnim();
    // Half a second to the start and one second along the line, at even speed so that the scissors
    // do not slow down at the ends.
    co_await Move(*_scissors, _cutEndPoint->Position(), 1).Ease(EEase::Linear);
    ReturnTool();
    // This is left to end the step, at once or after an animation of its own.
    MoveJeanCut();
  }

  bool _isCutting = false;

  BOOST_DESCRIBE_CLASS(CutStep, (HiddenToolStep), (),
                       (_scissors, _checkDistancePoint, _cutStartPoint, _cutEndPoint, _lineCut), ())
};
CONTENT_TYPE(CutStep);

// Parts the top of the jeans from the legs.
class StepCut1 : public CutStep {
  // The whole jeans are exchanged for two parts in one go. EndStep waits until the top has slid
  // aside, because Finish hides it.
  void MoveJeanCut() override {
    _jeansCut1->SetActive(true);
    _jeansCut2->Object().SetActive(true);
    _jeansNormal->SetActive(false);
    MoveX(*_jeansCut1, -5, 0.5f).Local().OnComplete({this, [this] { EndStep(); }});
  }

  void Finish() override {
    _jeansCut1->SetActive(false);
    FadeAway(*_jeansCut2, 0);
    // The leg pieces appear while the lower part is still fading for 0.3 seconds, so the legs do
    // not vanish in between.
    for (const auto& piece : {_legCut1, _legCut2, _legCut3}) piece->SetActive(true);
    _legNormal->SetActive(false);
    CutStep::Finish();
  }

  Ref<SceneObject> _jeansNormal;
  Ref<SceneObject> _jeansCut1;
  Ref<Picture> _jeansCut2;
  Ref<SceneObject> _legNormal;
  Ref<SceneObject> _legCut1;
  Ref<SceneObject> _legCut2;
  Ref<SceneObject> _legCut3;

  BOOST_DESCRIBE_CLASS(StepCut1, (CutStep), (), (),
                       (_jeansNormal, _jeansCut1, _jeansCut2, _legNormal, _legCut1, _legCut2, _legCut3))
};
CONTENT_TYPE(StepCut1);

// Trims a piece off the leg, with the scissors that the cut before has left.
class StepCut2 : public CutStep {
 public:
  // Passes over the waking of HiddenToolStep, which would hide the tool and bind its drags now.
  // Only the group and the tool's place are recorded.
  void OnWake() override { Join(*tool); }
  void ShowTool() override {}

  void StartStep() override {
    // Bound at the start and not on waking, since the tool may still be in use by an earlier cut,
    // whose drags are not meant for this step.
    BindDrag();
    tool->SetInteractable(true);
    CutStep::StartStep();
  }

 private:
  Tween MoveToCutPoint() override {
    // The base must come first: it kills the scissors' tweens, and would take the turn below with
    // them. The turn lasts as long as the move, so awaiting the move covers both.
    Tween move = CutStep::MoveToCutPoint();
    Turn(*_scissors, _cutStartPoint->LocalAngles().z, 0.5f).Local();
    return move;
  }

  void ReturnTool() override {
    CutStep::ReturnTool();
    // Undoes the turn towards the line, which would otherwise stay with the scissors after their
    // return.
    _scissors->Object().SetLocalAngles({});
  }

  // The step ends at once while the piece is still leaving. Its fade starts after 0.2 seconds and
  // takes 0.3, so it is gone just as the half-second move stops.
  void MoveJeanCut() override {
    MoveY(*_legCut, _targetMoveY, 0.5f).Local();
    FadeAway(*_legCut, 0.2f);
    EndStep();
  }

  Ref<Picture> _legCut;
  float _targetMoveY = 0;

  BOOST_DESCRIBE_CLASS(StepCut2, (CutStep), (), (), (_legCut, _targetMoveY))
};
CONTENT_TYPE(StepCut2);

// The last cut with these scissors.
class StepCut3 : public StepCut2 {
  void Finish() override {
    StepCut2::Finish();
    // StepCut2 leaves the scissors out for another cut; here they are put away.
    HideTool(0.3f);
  }

  BOOST_DESCRIBE_CLASS(StepCut3, (StepCut2), (), (), ())
};
CONTENT_TYPE(StepCut3);

// Snips the old belt away, piece by piece.
class StepCut4 : public PluckStep {
 public:
  void OnWake() override {
    PluckStep::OnWake();
    _defaultRotationZBack = _scissorsBack->LocalAngles().z;
    _defaultRotationZFront = _scissorsFront->LocalAngles().z;
  }

  // Takes at most one piece a frame. The destroyed piece leaves an empty entry that the search
  // skips, while the list keeps its length, so the count can be compared with it: of three parts,
  // the third ends the step.
  void OnFrame() override {
    Ref<SceneObject> piece = IsWorking() ? BetweenBlades() : nullptr;
    if (!piece) return;
    PlayAnim();
    World::Destroy(*piece);
    _onPlucked.Raise();
    if (++_count == std::ssize(_beltParts)) EndStep();
  }

 private:
  // The upright blades cut in all their length, from the joint to beyond the holder, their middle.
  Ref<SceneObject> BetweenBlades() const {
    // Finds the point of the blade nearest to the piece. With the joint at height 0 and the holder
    // at 1, the blade reaches to 1.7. A piece straight above at 1.9 is measured from 1.7, and 0.2
    // is a hit; at 2.1 the gap is 0.4, a miss. The holder must not lie below the joint, since
    // std::clamp needs its lower bound first.
    const Vec2 joint = tool->Position().XY();
    const float length = (_holder->Position().y - joint.y) * 1.7f;
    for (const auto& piece : _beltParts) {
      if (!piece) continue;
      const Vec2 place = piece->Position().XY();
      const Vec2 blade(joint.x, std::clamp(place.y, joint.y, joint.y + length));
      if ((place - blade).Length() < 0.3f) return piece;
    }
    return {};
  }

  // One snip and no loop: closed in 0.15 seconds, then the sound, then back to the resting angles
  // in another 0.15.
  void PlayAnim() {
    Snip(*this, *_scissorsBack, *_scissorsFront, 12)
        .Then(Turn(*_scissorsBack, _defaultRotationZBack, 0.15f).Local().Ease(EEase::Linear))
        .With(Turn(*_scissorsFront, _defaultRotationZFront, 0.15f).Local().Ease(EEase::Linear));
  }

  Ref<SceneObject> _scissorsBack;
  Ref<SceneObject> _scissorsFront;
  std::vector<Ref<SceneObject>> _beltParts;
  int _count = 0;
  float _defaultRotationZBack = 0;
  float _defaultRotationZFront = 0;

  BOOST_DESCRIBE_CLASS(StepCut4, (PluckStep), (), (), (_scissorsBack, _scissorsFront, _beltParts))
};
CONTENT_TYPE(StepCut4);

}  // namespace Quilmar::LevelQuilmarBag
