/*
 * Brings in the second scene and takes the dough from its bowl to a fully rolled base. The
 * entering step swaps the scenes, slides the new one in and gives the pizza its step controller
 * and completion callback. Dough dropped on the board is handed over to the pizza. The pin then
 * measures its way over the dough and feeds it to the roller, which turns the sum into pictures.
 * Once the last picture is up, letting go of the pin leads to the tomato step, and the pizza's
 * callback later slides the scene out towards baking.
 */
#include "game/levels/PizzaLevel/Pizza.h"
#include "game/shell/level/TutorialHandle.h"

// The second scene begins: the dough comes onto the board and is rolled out.
namespace PizzaLevel {
namespace {

void AskToRoll(TutorialHandle& tutorial, const SceneObject& place) {
  tutorial.OnShowTutorial(TutorialType::TopLeft, "Use the rolling pin to roll out the dough",
                          place.Position());
}

}  // namespace

// Hands on at once, and comes back to slide the scene out when the pizza is complete.
class StepEnterScene2 : public NamedStep<EStepName::EnterScene2> {
 public:
  void OnEnter() override {
    NextHint();
    _scene1Object->SetActive(false);
    _scene2Object->SetActive(true);
    Run(DelayInit());
    Step::OnEnter();
  }

 private:
  Task DelayInit() {
    StartAnim();
    // StartAnim has already asked for RollingPin, so this wait runs beside the 1.5 second slide.
    // The pizza needs SetData before it can change steps or report that it is complete.
    co_await RealSeconds(0.5);
    _tomatoScratch->Fill();
    _pizza->SetData(*_stepController, {this, &StepEnterScene2::EndAnim});
  }
  void StartAnim() {
    AudioManager::Instance().PlaySound(ESound::SFX_Transition_Screen_4);
    // From() makes -kOffStage the start of the move, so the scene enters from one side and EndAnim
    // sends it out at the other. The hint reads its marker's position when the slide has ended.
    Slide(-kOffStage, 1.5f).From().OnComplete({this, [this] { AskToRoll(*_tutorial, *_tfTutorialPos); }});
    GoTo(EStepName::RollingPin);
  }
  void EndAnim() {
    Slide(kOffStage, 1).OnComplete({this, [this] { GoTo(EStepName::Baking); }});
  }
  Tween Slide(float x, float seconds) { return MoveX(*_rootTf, x, seconds).Local().Ease(EEase::Linear); }

  Ref<SceneObject> _scene1Object;
  Ref<SceneObject> _scene2Object;
  Ref<ScratchCard> _tomatoScratch;
  Ref<Pizza> _pizza;
  Ref<SceneObject> _rootTf;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;

  BOOST_DESCRIBE_CLASS(StepEnterScene2, (Core::Step), (), (),
                       (_scene1Object, _scene2Object, _tomatoScratch, _pizza, _rootTf, _tutorial,
                        _tfTutorialPos))
};
CONTENT_TYPE(StepEnterScene2);

PLAIN_STEP(StepDragDough, EStepName::DragDough);

PLAIN_STEP(StepRollingPin, EStepName::RollingPin);

// Seen only in the hand; at rest the dough in the bowl stands for it.
class Dough : public DraggableCookingItem {
 public:
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    ShowInHand(true);
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick_Fruit);
  }
  void OnDrop() override {
    if (IsWithinBounds(*_cuttingBoardSR)) {
      _pizza->ToggleDough(true);
      // The dough in the hand and the one in the bowl both go, and the base OnDrop is left to the
      // drops that miss the board.
      return HideAll({Object(), _doughInBowl});
    }
    DraggableCookingItem::OnDrop();
    ShowInHand(false);
  }

 private:
  // Works through alpha, so the dough's own object stays active while it is unseen and can be
  // picked up again.
  void ShowInHand(bool isInHand) {
    _spriteRenderer->SetAlpha(isInHand ? 1 : 0);
    _doughInBowl->SetActive(!isInHand);
  }

  Ref<SceneObject> _doughInBowl;
  Ref<Picture> _cuttingBoardSR;
  Ref<Pizza> _pizza;

  BOOST_DESCRIBE_CLASS(Dough, (DraggableCookingItem), (), (), (_doughInBowl, _cuttingBoardSR, _pizza))
};
CONTENT_TYPE(Dough);

// Turns the way that the pin has gone into ever flatter dough.
class DoughRoller : public Component {
 public:
  const Picture& DoughRenderer() const { return *_doughRenderer; }
  bool CanRoll() const { return _doughRenderer->Object().IsActive(); }
  bool IsDoneRolling() const { return _currentStage >= _maxStage(); }

  // The stage is the whole number of _progressPerStage in the summed way. With four pictures and 2
  // units a stage, a sum of 5 gives stage 2, and 6 gives stage 3, which is the last.
  void AddRollingProgress(float amount) {
    // With no pictures _maxStage() is -1 and rolling counts as done, so the clamp below does not
    // meet an upper bound under its lower one.
    if (IsDoneRolling() || amount == 0) return;
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Wiping);
    _rollingProgress += amount;
    int stage = std::clamp(static_cast<int>(_rollingProgress / _progressPerStage), 0, _maxStage());
    // The exchange stores the new stage and returns the old one, so the picture is set just when
    // the stage changes.
    if (std::exchange(_currentStage, stage) != stage) _doughRenderer->SetImage(_rollingStages[stage]);
    _frontPizza->SetActive(IsDoneRolling());
  }

 private:
  int _maxStage() const { return static_cast<int>(_rollingStages.size()) - 1; }

  Ref<Picture> _doughRenderer;
  Ref<SceneObject> _frontPizza;  // the rim
  std::vector<Image> _rollingStages;
  // Must be above zero, as the summed way is divided by it.
  float _progressPerStage = 1;  // world units
  float _rollingProgress = 0;
  int _currentStage = 0;

  BOOST_DESCRIBE_CLASS(DoughRoller, (Component), (), (),
                       (_doughRenderer, _frontPizza, _rollingStages, _progressPerStage))
};
CONTENT_TYPE(DoughRoller);

class RollingPin : public DraggableCookingItem {
 public:
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    _lastPosition = Position();
    _tutorial->OnHideTutorial();
  }
  void OnDrag(Vec3 point) override {
    DraggableCookingItem::OnDrag(point);
    if (_dough && IsWithinBounds(_dough->DoughRenderer()) && _dough->CanRoll())
      _dough->AddRollingProgress(Distance(_lastPosition, Position()));
    // Kept up to date off the dough too; otherwise the way made outside would be added in one leap
    // on coming back.
    _lastPosition = Position();
  }
  void OnDrop() override {
    DraggableCookingItem::OnDrop();
    // Being done is checked when the pin is let go, so rolling the last stage does not end the
    // step by itself. An unfinished dough brings the hint back.
    if (!_dough || !_dough->IsDoneRolling()) return AskToRoll(*_tutorial, *_tfTutorialPos);
    Object().SetActive(false);
    SetStep(*_stepController, EStepName::ApplyTomato);
  }

 private:
  Ref<DoughRoller> _dough;
  Ref<Core::StepController> _stepController = "/";
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  Vec3 _lastPosition;

  BOOST_DESCRIBE_CLASS(RollingPin, (DraggableCookingItem), (), (),
                       (_dough, _stepController, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(RollingPin);

}  // namespace PizzaLevel
