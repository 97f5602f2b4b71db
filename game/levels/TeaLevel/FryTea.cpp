/*
 * Runs the roasting of the leaves in the pan. The leaves count the ladle's touches themselves and
 * report through a callback that moves the progress bar, while the step polls their flags from
 * OnFrame. The step raises PhaseGlobal on the leaves, and a leaf takes that phase over at a later
 * touch, so PhaseLocal can lag behind.
 */
#include "engine/base/Random.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/condition/StepWithTool.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/shell/level/CameraController.h"

namespace Cooking::LevelTea {

// A leaf in the pan. It turns over whenever the ladle meets it, and looks more roasted with each phase.
class TeaFrying : public Component {
 public:
  int PhaseGlobal = 0;  // how far the pan is
  int PhaseLocal = 0;   // how far this leaf is
  bool IsDone = false;
  bool Touched = false;  // often enough in its phase

  void SetOnFryCallback(Callback<> onFry) { _onFry = std::move(onFry); }

  void SetRandomSprite() {
    const std::vector<Image>* phases[] = {&_srPhase1, &_srPhase2, &_srPhase3};
    // The bound keeps the index inside the three lists. PhaseLocal copies PhaseGlobal, which has
    // no upper limit, and past 2 the leaf keeps the picture it has.
    if (PhaseLocal < 3) _srLeaf->SetImage(FrameWorkUtility::PickRandom(*phases[PhaseLocal]));
  }
  void RandomRotate() { Object().SetAngle(Random::Range(-180.0f, 180.0f)); }

  void OnFirstFrame() override { SetRandomSprite(); }

  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Name() != "ladle") return;
    RandomRotate();
    // Counts down from 5, so the fifth touch reports. The sixth makes it -1 and stays silent,
    // which limits a leaf to one report until TakePhase sets the count again.
    if (--_count == 0) {
      Touched = true;
      _onFry();
    }
    // This comes after the count, so the touch that brings a leaf into a new phase doesn't count
    // towards it.
    if (PhaseGlobal != PhaseLocal) TakePhase();
  }

 private:
  static constexpr int kTouches = 5;  // in each phase

  void TakePhase() {
    PhaseLocal = PhaseGlobal;
    Touched = false;
    _count = kTouches;
    SetRandomSprite();
    if (PhaseLocal > 1) IsDone = true;
  }

  Ref<Picture> _srLeaf = ".";
  std::vector<Image> _srPhase1;
  std::vector<Image> _srPhase2;
  std::vector<Image> _srPhase3;
  int _count = kTouches;
  Callback<> _onFry;

  BOOST_DESCRIBE_CLASS(TeaFrying, (Component), (), (), (_srLeaf, _srPhase1, _srPhase2, _srPhase3))
};
CONTENT_TYPE(TeaFrying);

// Once a second it looks whether nearly all leaves have been stirred enough, and lets the pan go on to the
// next phase. It is over when every leaf has come along.
class StepFryingTea : public Vessar::StepWithTool {
 public:
  void StartStep() override {
    StepWithTool::StartStep();
    _startRotation = _draggable->Object().Angles();
    LoopSounds::Of(Object()).Play(ESound::SFX_Fire_Grilled, 0.5f);
    for (const auto& leaf : _fryingLeafList) leaf->SetOnFryCallback({this, &StepFryingTea::OnFryCallback});
    _progressBar->SetActive(true);
  }

  void OnFrame() override {
    if (!IsToolAtWork() || _isFryDone || Clock::Time() < _nextTimer) return;
    _nextTimer = Clock::Time() + 1;
    // With 30 leaves, 25 touched ones are enough. Touched is cleared leaf by leaf in TakePhase,
    // not here.
    if (CountOf(&TeaFrying::Touched) >= LeafCount() - 5) {
      for (const auto& leaf : _fryingLeafList) ++leaf->PhaseGlobal;
    }
    if (CameraController::IsWithinBounds(*_targetSr, _checkPos->Position()))
      AudioManager::Instance().PlaySound(ESound::SFX_Tea_Stirfry);
    if (CountOf(&TeaFrying::IsDone) == LeafCount()) ServeLeaves();
  }

 protected:
  void OnBeginDragCallback() override {
    TurnTool({0, 0, 120});
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Mental);
  }
  void OnEndDragCallback() override {
    TurnTool(_startRotation);
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Mental);
  }

  // The tool goes back and is locked at once, but the base finish waits half a second, so that the
  // full bar can be seen before it is hidden.
  void Finish() override {
    TurnTool(_startRotation);
    _draggable->ReturnToStartPosition();
    LockTool();
    LoopSounds::Of(Object()).Stop(ESound::SFX_Fire_Grilled);
    After(0.5, [this] {
      ConditionStep::Finish();
      _progressBar->SetActive(false);
    });
  }

 private:
  int LeafCount() const { return static_cast<int>(_fryingLeafList.size()); }
  int CountOf(bool TeaFrying::*flag) const {
    return static_cast<int>(
        std::ranges::count_if(_fryingLeafList, [&](const auto& leaf) { return (*leaf).*flag; }));
  }

  void OnFryCallback() {
    ++_fryingCount;
    // Two reports are reckoned per leaf: with 30 leaves, 15 reports give 15 / 60 = 0.25. The cap
    // at 0.9 keeps the rest of the bar for ServeLeaves.
    float share = static_cast<float>(_fryingCount) / static_cast<float>(2 * LeafCount());
    _progressBar->SetProgress(std::min(share, 0.9f));
  }

  void ServeLeaves() {
    _isFryDone = true;
    // Later touches would otherwise set the full bar back to 0.9 or less.
    for (const auto& leaf : _fryingLeafList) leaf->SetOnFryCallback({});
    _progressBar->SetProgress(1);
    EndStep();
  }

  Ref<SceneObject> _checkPos;
  Ref<Picture> _targetSr;  // the pan
  Ref<LevelMatcha::ProgressBar> _progressBar;
  std::vector<Ref<TeaFrying>> _fryingLeafList;
  Vec3 _startRotation;
  bool _isFryDone = false;
  double _nextTimer = 0;
  int _fryingCount = 0;

  BOOST_DESCRIBE_CLASS(StepFryingTea, (Vessar::StepWithTool), (), (),
                       (_checkPos, _targetSr, _progressBar, _fryingLeafList))
};
CONTENT_TYPE(StepFryingTea);

}  // namespace Cooking::LevelTea
