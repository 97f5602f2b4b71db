/*
 * Lets the player cut the pizza along one line after another. StepCutPizza brings the pizza in and
 * shows one CutSubStep at a time. A sub-step puts the cutter at a random angle, turns it with the
 * finger, compares it with the right angle on each frame and, on release, plays the cut. Its two
 * callbacks report the start and the end of that cut; at the end the finished line appears and the
 * next sub-step is shown, until the list is used up and the step goes to Outro.
 */
#include "engine/base/Random.h"
#include "engine/draw/Effect.h"
#include "game/framework/IListExtension.h"
#include "game/levels/PizzaLevel/PizzaLevel.h"
#include "game/shell/level/TutorialHandle.h"

namespace PizzaLevel {

// One cut. A finger anywhere turns the cutter, and letting go cuts if the cutter is on the line.
class CutSubStep : public Component {
 public:
  void Show(Callback<> onCutting, Callback<> onDoneCutting) {
    Object().SetActive(true);
    _onCutting = std::move(onCutting);
    _onDoneCutting = std::move(onDoneCutting);
    // A range may have no wrong angle in it: the cutter then begins on the line.
    constexpr int kMostDraws = 100;
    // Draws again while the angle is within the tolerance. With a right angle of 0 and a tolerance
    // of 5, a draw of 3 is thrown away and one of 20 is kept. The check also tints the line, so
    // its colour fits from the start.
    for (int draw = 0; draw < kMostDraws; ++draw) {
      RandomStartRotationZ();
      CheckCutterRotation();
      if (!_isCorrect) break;
    }
    _playParent->SetActive(true);
    _animationParent->SetActive(false);
  }
  void Hide() { Object().SetActive(false); }

  void OnFrame() override {
    // The flag isn't cleared after a cut: a sub-step serves for one, and further releases are
    // ignored.
    if (_isCutting) return;
    // Input comes before the check, so a release is judged by the previous check, whose colour the
    // player has seen.
    HandleUserInput();
    CheckCutterRotation();
  }

 private:
  void RandomStartRotationZ() {
    _playParent->SetLocalAngles({0, 0, Random::Range(_minStartRotationZ, _maxStartRotationZ)});
  }
  void CheckCutterRotation() {
    // DeltaAngle takes the short way round: 358 is 2 degrees from 0 and passes with a tolerance of
    // 5. The limit itself counts as correct.
    _isCorrect = std::abs(DeltaAngle(_correctRotationZ, _playParent->LocalAngles().z)) <= _rotationTolerance;
    _dashedLine->SetTint(_isCorrect ? _correctColor : _wrongColor);
  }

  void HandleUserInput() {
    // Starts afresh with each touch, so the gap between two touches isn't taken for a move.
    if (Pointer::IsDown()) _lastMousePosition = Pointer::Position();
    if (Pointer::IsHeld()) {
      float dx = Pointer::Position().x - _lastMousePosition.x;
      // Of dx just the sign is used. At 100 degrees a second, a frame of 0.02 seconds turns the
      // cutter by 2 degrees, clockwise for a move to the right; a dx of 1 or less turns nothing.
      float clockwise = std::copysign(_rotationSpeed * Clock::DeltaTime(), dx);
      if (std::abs(dx) > 1) _playParent->SetAngle(_playParent->Angle() - clockwise);
      _lastMousePosition = Pointer::Position();
    }
    if (Pointer::IsUp() && _isCorrect) Run(CutPizza());
  }

  // Reports the start before its first wait and the end before it hides itself, so the next
  // sub-step is already shown when this one goes.
  Task CutPizza() {
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pizza_knife_swing);
    _isCutting = true;
    _onCutting();
    _playParent->SetActive(false);
    _animationParent->SetActive(true);
    KillTweens(*_cutter_2);
    Move(*_cutter_2, _cutterMoveToPos, 1).Local().Ease(EEase::Linear);
    // The full size must be read before the line is shrunk, as it is what the line grows back to.
    // It grows in width or in height, and the other side keeps its measure.
    Vec2 size = _cutLineSR->Size();
    // Not quite 0: a picture without a height takes its image's.
    constexpr float kNothing = 0.001f;
    _cutLineSR->SetSize(_isScaleWidth ? Vec2(kNothing, size.y) : Vec2(size.x, kNothing));
    co_await Resize(*_cutLineSR, size, 1).Ease(EEase::Linear);
    co_await Seconds(0.1);
    _onDoneCutting();
    Hide();
  }

  Ref<Visual> _dashedLine;
  Ref<SceneObject> _playParent;  // holds the cutter that is turned
  Ref<SceneObject> _animationParent;
  Ref<SceneObject> _cutter_2;  // the one that rolls
  Vec3 _cutterMoveToPos;
  Ref<Picture> _cutLineSR;
  bool _isScaleWidth = false;
  float _correctRotationZ = 0;
  float _rotationTolerance = 5;
  float _minStartRotationZ = 0;
  float _maxStartRotationZ = 0;
  float _rotationSpeed = 100;  // degrees a second, however fast the finger moves
  Color _correctColor{0, 1, 0};
  Color _wrongColor{1, 0, 0};

  Callback<> _onCutting;
  Callback<> _onDoneCutting;
  bool _isCorrect = false;
  bool _isCutting = false;
  Vec2 _lastMousePosition;

  BOOST_DESCRIBE_CLASS(CutSubStep, (Component), (Show), (),
                       (_dashedLine, _playParent, _animationParent, _cutter_2, _cutterMoveToPos, _cutLineSR,
                        _isScaleWidth, _correctRotationZ, _rotationTolerance, _minStartRotationZ,
                        _maxStartRotationZ, _rotationSpeed, _correctColor, _wrongColor, _isCorrect,
                        _isCutting))
};
CONTENT_TYPE(CutSubStep);

class StepCutPizza : public NamedStep<EStepName::CutPizza> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    NextHint();
    Run(PlayShowAnim());
  }

 private:
  Task PlayShowAnim() {
    _scene_3->SetActive(false);
    _scene_4->SetActive(true);
    MoveX(*_tableTf, -kOffStage, 1).From();
    co_await ComeFrom(*_pizzaTf, *_startPizzaTf, 1);
    // Must come before the tutorial is shown, because it hides the tutorial. The hint then stays
    // until the first cut is done.
    GoNextCutPizzaStep();
    _tutorial->OnShowTutorial(TutorialType::TopRight, "Adjust the cutter onto the green line to cut",
                              _tfTutorialPos->Position());
  }

  // Runs once after the entrance and once after each cut. With three sub-steps, index 0, 1 and 2
  // show one, and index 3 ends the step.
  void GoNextCutPizzaStep() {
    _tutorial->OnHideTutorial();
    if (!IsIndexOutOfList(_cutPizzaSteps, _curCutIndex))
      return _cutPizzaSteps[_curCutIndex]->Show({this, &StepCutPizza::OnCutting},
                                                {this, &StepCutPizza::OnCut});
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    _fxSparkle->Play();
    After(1, [this] { GoTo(EStepName::Outro); });
  }
  // The index still belongs to the cut in progress, since OnCut raises it later. With three cuts
  // the ending begins at index 2, as the last cut starts.
  void OnCutting() {
    if (_curCutIndex + 1 == std::ssize(_cutPizzaSteps)) LevelManager::Instance().BeginEnding();
  }
  void OnCut() {
    // There must be a line for each sub-step, as at() throws beyond the end.
    _lines.at(_curCutIndex++)->SetActive(true);
    GoNextCutPizzaStep();
  }

  Ref<SceneObject> _scene_3;
  Ref<SceneObject> _scene_4;
  Ref<SceneObject> _tableTf;
  Ref<SceneObject> _startPizzaTf;
  Ref<SceneObject> _pizzaTf;
  Ref<Effect> _fxSparkle;
  std::vector<Ref<CutSubStep>> _cutPizzaSteps;
  std::vector<Ref<SceneObject>> _lines;  // the finished cuts, in the same order
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  int _curCutIndex = 0;

  BOOST_DESCRIBE_CLASS(StepCutPizza, (Core::Step), (), (),
                       (_scene_3, _scene_4, _tableTf, _startPizzaTf, _pizzaTf, _fxSparkle, _cutPizzaSteps,
                        _lines, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(StepCutPizza);

}  // namespace PizzaLevel
