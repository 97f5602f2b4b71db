// The dried leaves are stirred in a hot pan, through three stages.
#include "engine/base/Random.h"
#include "engine/scene/Clock.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/kits/tea/TeaMaking.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/Step.h"
#include "game/shell/level/VibrationManager.h"

namespace TeaMaker {

// It counts the touches of a collider named "ladle", and catches up with the pan only when it is touched.
class Step3FryingLeaf : public Component {
 public:
  int PhaseGlobal = 0;   // the pan's stage
  int PhaseLocal = 0;    // the one that it shows
  bool Touched = false;  // often enough for this stage
  bool IsDone = false;

  // It is full only with the last stage.
  float Share() const {
    constexpr float kUntilNextStage = 0.9f;
    // With 6 of 10 touches left in stage 1, touched is 0.4 and the share is (1 + 0.36) / 3, about
    // 0.45. The count can fall below zero while the leaf waits for the pan, hence the limit. The
    // factor 0.9 leaves a small jump for the moment when the next stage is shown.
    const float touched = 1 - static_cast<float>(std::max(count, 0)) / kTouches;
    return IsDone ? 1 : (static_cast<float>(PhaseLocal) + touched * kUntilNextStage) / kLastPhase;
  }

  void SetRandomSprite() {
    const std::array looks{&_srPhase1, &_srPhase2, &_srPhase3, &_srPhase4};
    // The pan's stage can rise past the last one while some leaves lag behind. A leaf that follows
    // it there keeps its last picture.
    if (PhaseLocal < std::ssize(looks)) ShowAnyOf(*_srLeaf, *looks[PhaseLocal]);
  }
  void RandomRotate() { Object().SetAngle(Random::Range(-180.0f, 180.0f)); }

  void OnFirstFrame() override {
    PhaseGlobal = PhaseLocal = 0;
    SetRandomSprite();
    IsDone = false;
  }

  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Name() != "ladle") return;
    RandomRotate();
    // Exactly the tenth touch sets the flag; later ones only lower the count.
    if (--count == 0) Touched = true;
    if (PhaseGlobal == PhaseLocal) return;
    // The leaf takes over the pan's stage directly, even if that skips one. The touch that does so
    // isn't counted for the new stage, because the count is refilled after it.
    PhaseLocal = PhaseGlobal;
    Touched = false;
    count = kTouches;
    SetRandomSprite();
    if (PhaseLocal >= kLastPhase) IsDone = true;
  }

 private:
  static constexpr int kTouches = 10;
  static constexpr int kLastPhase = 3;

  std::vector<Image> _srPhase1, _srPhase2, _srPhase3, _srPhase4;
  Ref<Picture> _srLeaf = ".";
  // Touches still needed in the shown stage; zero or less means enough.
  int count = kTouches;

  BOOST_DESCRIBE_CLASS(Step3FryingLeaf, (Component), (), (),
                       (_srPhase1, _srPhase2, _srPhase3, _srPhase4, _srLeaf))
};

class Ladle : public Tovari::Brelmo::BoxedItem {
 public:
  void PlaySoundBoong() {
    // After each knock the ladle stays silent for a random one to three seconds, however often it
    // touches something.
    if (Clock::Time() <= _nextTime) return;
    _nextTime = Clock::Time() + Random::Range(1.0f, 3.0f);
    AudioManager::Instance().PlaySound(ESound::lt_khichamvochao);
    VibrationManager::Instance().Vibrate(150, 100);
  }

  void OnTriggerEnter(Collider&) override { PlaySoundBoong(); }

 private:
  double _nextTime = 0;

  BOOST_DESCRIBE_CLASS(Ladle, (Tovari::Brelmo::BoxedItem), (), (), ())
};

// The scene calls `CheckDoneFry`, as often as it likes.
class Step3 : public Step {
 public:
  void InitStep() override {
    _goCookTime->SetActive(false);
    Park(*_ladle, *_tfHidePos);
    _srFlame->SetAlpha(0);
  }

  void StartStep() override {
    Step::StartStep();
    _isFryDone = false;
    CameraController::Instance().SetSize(6, false);
    _goDryerTime->SetActive(false);
    _goCookTime->SetActive(true);
    BringIn(*_ladle, *_tfShowPos);
    // The first flare comes five seconds into the step, not at once.
    _nextFlameTimer = Clock::Time() + kFlareSeconds;
    LoopSounds::Of(*this).Play(ESound::lt_fire1);
    _progressBar->SetActive(true);
  }

  void CheckDoneFry() {
    if (!_isFryDone || stepState != ::StepState::Playing) return;
    // Closes the gate for repeated calls while the ladle fades, so EndStep is called once.
    stepState = ::StepState::Done;
    _ladle->SetInteractable(false);
    Fade(*_srLadle, 0, 1).OnComplete({this, &Step::EndStep});
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing) return;
    if (Clock::Time() > _nextFlameTimer) Flare();
    // The stage is checked once a second at most, while the bar follows the touches on every
    // frame.
    if (!_isFryDone && Clock::Time() >= _nextTimer) CheckStage();
    ShowProgress();
  }

  void OnDisabled() override {
    // The flare's sound is stopped here as well, since the step may be switched off while it
    // plays.
    StopFire();
    AudioManager::Instance().StopSound(ESound::lt_fire);
  }

 protected:
  void Finish() override {
    Step::Finish();
    _ladle->Object().SetActive(false);
    _progressBar->SetActive(false);
    StopFire();
  }

 private:
  static constexpr double kFlareSeconds = 5;
  static constexpr int kMayLag = 5;  // leaves that the pan doesn't wait for

  void StopFire() {
    // A step that is switched off before it has started may have no loops yet.
    if (Ref<LoopSounds> sounds = Object().Get<LoopSounds>()) sounds->StopAll();
  }

  void ShowProgress() {
    float sum = 0;
    for (const Ref<Step3FryingLeaf>& leaf : _fryingLeafList) sum += leaf->Share();
    _progressBar->SetProgress(sum / static_cast<float>(_fryingLeafList.size()));
  }

  void Flare() {
    _nextFlameTimer = Clock::Time() + kFlareSeconds;
    AudioManager::Instance().PlaySound(ESound::lt_fire);
    // Two passes of 0.75 seconds: the flame brightens and fades again, long before the next flare
    // is due.
    Fade(*_srFlame, 1, 0.75f).Loops(2, ELoop::BackAndForth);
  }

  void CheckStage() {
    _nextTimer = Clock::Time() + 1;
    auto touchedCount = std::ranges::count_if(_fryingLeafList, [](auto& leaf) { return leaf->Touched; });
    // With 20 leaves, 15 are enough to move the pan on. The leaves see the new stage only at their
    // next touch by the ladle, and that is also when they clear Touched.
    if (touchedCount >= std::ssize(_fryingLeafList) - kMayLag) {
      for (const Ref<Step3FryingLeaf>& leaf : _fryingLeafList) ++leaf->PhaseGlobal;
    }
    // The allowance for stragglers doesn't hold here: each leaf must itself have been touched in
    // the last stage.
    _isFryDone = std::ranges::all_of(_fryingLeafList, [](auto& leaf) { return leaf->IsDone; });
  }

  Ref<Ladle> _ladle;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _goDryerTime;
  Ref<SceneObject> _goCookTime;
  Ref<Picture> _srFlame;
  Ref<Picture> _srLadle;
  std::vector<Ref<Step3FryingLeaf>> _fryingLeafList;
  Ref<LevelMatcha::ProgressBar> _progressBar;
  bool _isFryDone = false;
  double _nextTimer = 0;
  double _nextFlameTimer = 0;

  BOOST_DESCRIBE_CLASS(Step3, (Step), (CheckDoneFry), (),
                       (_ladle, _tfShowPos, _tfHidePos, _goDryerTime, _goCookTime, _srFlame, _srLadle,
                        _fryingLeafList, _progressBar, _isFryDone))
};

CONTENT_TYPE(Step3FryingLeaf);
CONTENT_TYPE(Ladle);
CONTENT_TYPE(Step3);

}  // namespace TeaMaker
