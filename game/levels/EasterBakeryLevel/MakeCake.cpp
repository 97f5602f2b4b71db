/*
 * Runs the dough phase as three mini steps: a blender is filled, it is run and its dough carried
 * to a board, and dough is rolled out. The steps subscribe to the events of the props and call
 * EndStep when the last count, flight or clip has finished. The blender's lid decides when loose
 * things may go in and when the dough may first be picked up. A cue component reads the same kinds
 * of props on each frame and names the next move.
 */
#include "game/kits/common/MoveCues.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/EasterBakeryLevel/Props.h"
#include "game/shell/level/HeartHandler.h"

namespace MakingCakeLevel {

// The first phase: the dough.
class MakeCake : public StepBasePhase2 {
  BOOST_DESCRIBE_CLASS(MakeCake, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(MakeCake);

// Six things go into the blender, in any order.
class MakeDoughBall : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _spoon->SetActiveDrag(true);
    _spoon->SetInitPosition();
  }

  // The step ends by count, not by tool. With the defaults, the spoon's two drops and the water
  // leave 6 - 2 - 1 = 3 for the loose things.
  void SubcribeEventDrag() override {
    _blender->OnPutAllIngredient.Add(this, &Step::EndStep);
    for (const auto& container : _openObjectList) container->Init();
    _spoon->onDone.Add(this, [this] { _spoon->PutAway(); });
    _spoon->ReturnWhenLetGo();
    for (const auto& thing : _blendedObjectList) {
      thing->SetActiveDrag(true);
      thing->SetInitPosition();
      thing->onDone.Add(this, [this, thing] { PutIn(thing); });
      thing->ReturnWhenLetGo();
    }
    _waterGlass->onDone.Add(this, &MakeDoughBall::PourWater);
    _waterGlass->ReturnWhenLetGo();
  }

 private:
  void Finish() override {
    MiniStepBase::Finish();
    _blender->OnPutAllIngredient.Remove(this, &Step::EndStep);
  }

  void PutIn(Ref<BlendedObject> thing) {
    // Under a shut lid nothing is retired, so the thing keeps its drag and its way home and can be
    // tried again.
    if (!_blender->IsOpen()) return;
    // Counted on landing. FlyTo has retired the thing by then, so another touch in flight cannot
    // count it twice.
    auto arrive = [this, thing] {
      thing->Object().SetActive(false);
      _blender->PutIngredient(thing->Type());
    };
    thing->FlyTo(_blender->TfPutIn().Position(), {this, arrive});
  }

  void PourWater() {
    // The water counts when the clip has ended, not when the glass arrives. The listener is in
    // place before the flight begins and drops out when it runs, so one pour gives one ingredient.
    _animationEvent->OnEndEvent.Add(this, [this] {
      _animationEvent->OnEndEvent.RemoveAll();
      _blender->PutIngredient(IngredientType::Water);
    });
    auto arrive = [this] {
      _waterGlass->Object().SetActive(false);
      _animation->Play("PourWater");
    };
    _waterGlass->FlyTo(_blender->TfPutWater().Position(), {this, arrive});
  }

  std::vector<Ref<OpenObject>> _openObjectList;
  std::vector<Ref<BlendedObject>> _blendedObjectList;
  Ref<Spoon> _spoon;
  Ref<WaterGlass> _waterGlass;
  Ref<Blender> _blender;
  Ref<ClipPlayer> _animation;  // these two are the blender's
  Ref<AnimationEvent> _animationEvent;

  BOOST_DESCRIBE_CLASS(MakeDoughBall, (MiniStepBase), (), (),
                       (_openObjectList, _blendedObjectList, _spoon, _waterGlass, _blender, _animation,
                        _animationEvent))
};
CONTENT_TYPE(MakeDoughBall);

// The blender runs, and its dough is brought to the board.
class HandleBlender : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    // Heard from InitStep on, so a click before this step is playing arrives too, and ClickTurnOn
    // judges it as wrong.
    _btnTurnOn->OnClick.Add(this, &HandleBlender::ClickTurnOn);
  }

  bool IsSwitchedOn() const { return _isSwitchedOn; }

 private:
  void ClickTurnOn() {
    if (stepState != ::StepState::Playing) return HeartHandler::Instance().Wrong();
    _isSwitchedOn = true;
    // Must come before DoBlend: the blend raises OnOpen(false) as it shuts the lid, which locks
    // the dough until the lid is lifted again.
    _blender->OnOpen.Add(this, &HandleBlender::HandleDoughDrag);
    _btnTurnOn->OnClick.Remove(this, &HandleBlender::ClickTurnOn);
    _blender->DoBlend({this, &HandleBlender::SubcribeDoughDragEvent});
  }

  void HandleDoughDrag(bool isOpen) { _doughDrag->SetActiveDrag(isOpen); }

  void SubcribeDoughDragEvent() {
    _doughDrag->Object().SetActive(true);
    // Until it is first picked up, the dough can be dragged only while the lid is off. From then
    // on the lid is no longer asked, so shutting it does not take the dough out of the hand.
    _doughDrag->onBeginDrag.Add(this, [this] {
      _blender->OnOpen.Remove(this, &HandleBlender::HandleDoughDrag);
      _doughDrag->SetActiveDrag(true);
    });
    _doughDrag->onDone.Add(this, [this] { _doughDrag->FlyToTarget({this, &HandleBlender::LayOnBoard}); });
    _doughDrag->ReturnWhenLetGo();
  }

  void LayOnBoard() {
    _doughDrag->Object().SetActive(false);
    _goDoughInCuttingBoard->SetActive(true);
    EndStep();
  }

  Ref<Button> _btnTurnOn;
  Ref<Blender> _blender;
  Ref<DoughDrag> _doughDrag;
  Ref<SceneObject> _goDoughInCuttingBoard;
  bool _isSwitchedOn = false;

  BOOST_DESCRIBE_CLASS(HandleBlender, (MiniStepBase), (), (),
                       (_btnTurnOn, _blender, _doughDrag, _goDoughInCuttingBoard))
};
CONTENT_TYPE(HandleBlender);

class RolloutDough : public MiniStepBase {
 public:
  void InitStep() override {
    MiniStepBase::InitStep();
    _rollingPin->SetActiveDrag(true);
  }

  void SubcribeEventDrag() override {
    _dough->OnRollingDone.Add(this, &Step::EndStep);
    _rollingPin->onDone.Add(this, [this] { Touch(true); });
    _rollingPin->SetNotDetect({this, [this] { Touch(false); }});
    _rollingPin->ReturnWhenLetGo();
  }

 private:
  // Contact comes in through onDone and its loss through SetNotDetect. Neither ends the step; that
  // waits for the dough's clip to reach its end.
  void Touch(bool isTouching) {
    _isTouchingDough = isTouching;
    _isTouchingDough ? _dough->DoRolling() : _dough->StopRolling();
  }

  void Finish() override {
    _dough->OnRollingDone.Remove(this, &Step::EndStep);
    _rollingPin->PutAway();
    MiniStepBase::Finish();
  }

  Ref<RollingPin> _rollingPin;
  Ref<Dough> _dough;
  bool _isTouchingDough = false;

  BOOST_DESCRIBE_CLASS(RolloutDough, (MiniStepBase), (), (), (_rollingPin, _dough))
};
CONTENT_TYPE(RolloutDough);

// Which move the blender wants next.
class BlenderCues : public MoveCues {
 public:
  void OnFrame() override {
    MoveCues::OnFrame();
    // The lists run in parallel: entry i of _pulls and _dips belongs to jar i, and at() throws if
    // one of them is too short.
    for (std::size_t i = 0; i < _jars.size(); ++i) {
      _pulls.at(i)->SetActive(IsInTheWay(*_jars[i]));
      _dips.at(i)->SetActive(!_spoon->IsScooping() && !_jars[i]->IsDone());
    }
    _drop->SetActive(_spoon->IsScooping());
    // The index of the first loose thing still shown. With the first two of four gone it is 2 and
    // only _next[2] lights up; with none left it equals the size of _loose, which matches no shape
    // in a list of the same length.
    auto next =
        std::ranges::find_if(_loose, [](const auto& thing) { return thing->IsShown(); }) - _loose.begin();
    for (std::size_t i = 0; i < _next.size(); ++i) _next[i]->SetActive(static_cast<std::size_t>(next) == i);
  }

 private:
  // The checks follow the order of play. Once the blender is switched on, a hidden dough means
  // that it is still running or that the dough has been laid on the board, and neither wants a
  // cue.
  std::string Wanted() const override {
    if (_blender->MissingCount() > 0) return Filling();
    if (!_handling->IsSwitchedOn()) return "SwitchOn";
    if (!_dough->IsShown()) return "";
    return _blender->IsOpen() ? "TakeOut" : "LiftAgain";
  }

  std::string Filling() const {
    if (!_blender->IsOpen()) return "LiftLid";
    if (std::ranges::any_of(_loose, [](const auto& thing) { return thing->IsShown(); })) return "AddAll";
    auto isInTheWay = [](const auto& jar) { return IsInTheWay(*jar); };
    return std::ranges::any_of(_jars, isInTheWay) ? "OpenJars" : "Season";
  }

  static bool IsInTheWay(const OpenObject& jar) { return !jar.IsOpen() && !jar.IsDone(); }

  Ref<Blender> _blender;
  Ref<HandleBlender> _handling;
  std::vector<Ref<SceneObject>> _loose;
  std::vector<Ref<SceneObject>> _next;  // the same as pale shapes over the blender, one at a time
  std::vector<Ref<OpenObject>> _jars;
  std::vector<Ref<SceneObject>> _pulls;  // the arrows at their lids
  std::vector<Ref<SceneObject>> _dips;   // the pale spoons in them
  Ref<SceneObject> _drop;                // the one in the blender, for a full spoon
  Ref<Spoon> _spoon;
  Ref<SceneObject> _dough;

  BOOST_DESCRIBE_CLASS(BlenderCues, (Component), (), (),
                       (_blender, _handling, _loose, _next, _jars, _pulls, _dips, _drop, _spoon, _dough))
};
CONTENT_TYPE(BlenderCues);

}  // namespace MakingCakeLevel
