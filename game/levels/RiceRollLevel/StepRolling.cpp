/*
 * Turns sideways swipes into the rolling of the mat. RollingInteract compares where a touch began
 * and ended and raises one of two events, which StepRolling hears from StartStep until Finish.
 * Each forward swipe moves the mat one stage, and OnStageDone opens the way for the next. After
 * the last stage a swipe back runs RollingLeft, which creates the finished roll halfway, hands it
 * to the level and ends the step. While the mat moves, _isRolling keeps further swipes out.
 */
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/levels/RiceRollLevel/LevelKimbap.h"
#include "game/shell/level/TutorialHandle.h"
#include "game/shell/level/VibrationManager.h"

namespace LevelKimbap {

// Tells of long sideways swipes that begin on its collider.
class RollingInteract : public Component {
 public:
  Event<> OnRollingForward;
  Event<> OnRollingBack;

  RollingInteract& SetActiveCollider(bool isActive) {
    _collider->SetEnabled(isActive);
    return *this;
  }

  void OnColliderDown() override { _startPos = Pointer::Position(); }
  void OnColliderUp() override {
    constexpr float kPixels = 200;
    _endPos = Pointer::Position();
    // Only the sideways part counts. From x = 100 to 350 the way is 250 and rolls forward, from
    // 350 to 100 it is -250 and rolls back; a way of exactly 200 raises nothing.
    float way = _endPos.x - _startPos.x;
    if (std::abs(way) > kPixels) (way > 0 ? OnRollingForward : OnRollingBack).Raise();
  }

 private:
  Ref<Collider> _collider = ".";
  Vec2 _startPos;
  Vec2 _endPos;

  BOOST_DESCRIBE_CLASS(RollingInteract, (Component), (OnRollingForward, OnRollingBack), (), (_collider))
};
CONTENT_TYPE(RollingInteract);

// Three swipes to the right roll the mat up; one to the left takes it off the finished roll.
class StepRolling : public Step {
 public:
  // For the marks: only the way back is left, and that has begun.
  Event<> OnRolledUp;
  Event<> OnUnrolling;

  void InitStep() override {
    Step::InitStep();
    _levelKimbap = Object().FindAbove<LevelKimbap>();
    _rollingTool->SetActive(false);
    _rollingInteract->SetActiveCollider(false);
  }

  void StartStep() override {
    Step::StartStep();
    // Finish takes both listeners off again, so swipes have an effect only during this step.
    _rollingInteract->OnRollingForward.Add(this, &StepRolling::RollingForwardCallback);
    _rollingInteract->OnRollingBack.Add(this, &StepRolling::OnRollingBackCallback);
    _levelKimbap->SetActiveCollider(false);
    _rollingTool->SetLocalPosition(_startPos->LocalPosition());
    _rollingInteract->SetActiveCollider(true);
    _isRolling = _isRollingRight = false;
    ShowTutorial();
  }

  // One stage further, in silence.
  void RollingRight() {
    // RollingForwardCallback has already asked this, but RollingRight is public and can also be
    // called by itself.
    if (!CanRollOn()) return;
    // Must go up before OnRoll, which reads its stop at the count less one.
    ++_countRoll;
    _isRolling = true;
    OnRoll();
  }

 protected:
  void Finish() override {
    _rollingInteract->OnRollingForward.Remove(this, &StepRolling::RollingForwardCallback);
    _rollingInteract->OnRollingBack.Remove(this, &StepRolling::OnRollingBackCallback);
    Step::Finish();
  }

 private:
  static constexpr int kStages = 3;

  // Refuses a stage while the mat is moving, and any stage beyond the third, for which there is no
  // stop.
  bool CanRollOn() const { return !_isRolling && _countRoll < kStages; }

  void ShowTutorial() {
    _tutorial->OnShowTutorial(TutorialType::TopRight, "Swipe from the edge to roll!",
                              _tfTutorialPos->Position());
  }

  void RollingForwardCallback() {
    if (!CanRollOn()) return;
    Log::Info("Rolling forward");
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    _rollingTool->SetActive(true);
    RollingRight();
  }

  void OnRoll() {
    _tutorial->OnHideTutorial();
    _rollingToolSpriteRenderer->SetImage(_rollingToolRoll);
    // The first swipe makes the count 1 and goes to x = -0.5, the second to 0.5, and the third to
    // the end position set in the scene.
    const Vec3 stops[kStages] = {{-0.5f, 1, 0}, {0.5f, 1, 0}, _endPos->LocalPosition()};
    Slide(*_rollingTool, stops[_countRoll - 1], _rollingDuration)
        .OnComplete({this, &StepRolling::OnStageDone});
  }

  void OnStageDone() {
    // Cleared only when the slide is over, so a swipe made during a stage is dropped and not saved
    // for later.
    _isRolling = false;
    _isRollingRight = true;
    // False after stages one and two, true after the third; only then is a swipe back accepted.
    _isRoolLeft = _countRoll == kStages;
    if (_isRoolLeft) OnRolledUp.Raise();
  }

  void OnRollingBackCallback() {
    if (!_isRoolLeft || _isRolling || !_isRollingRight) return;
    Log::Info("Rolling back");
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Fruit);
    Run(RollingLeft());
    // The way back is the step's last move, so no more swipes are read.
    _rollingInteract->SetActiveCollider(false);
    OnUnrolling.Raise();
  }

  Task RollingLeft() {
    // The fillings and the rice lie flat on the board; they are hidden before the mat draws back,
    // since the roll takes their place.
    _levelKimbap->DisableAllCommonStep();
    _scratchStep2->SetActive(false);
    _isRolling = true;
    // The first half of the way takes half a stage's time and the second half a whole one, so the
    // mat slows down after the roll appears. With a way of 4 and a duration of 1, it covers 2 in
    // half a second and the other 2 in a full second.
    Vec3 middle = Lerp(_endPos->LocalPosition(), _startPos->LocalPosition(), 0.5f);
    co_await Slide(*_rollingTool, middle, _rollingDuration / 2);
    SpawnSushiRoll();
    co_await Slide(*_rollingTool, _startPos->LocalPosition(), _rollingDuration);
    _rollingTool->SetActive(false);
    _isRolling = false;
    EndStep();
  }

  void SpawnSushiRoll() {
    VibrationManager::Instance().Vibrate(kBuzz);
    AudioManager::Instance().PlaySound(ESound::drop);
    KimbapRoll& roll = _kimbapRollPrefab.Make(&_levelKimbap->Object());
    // The height is taken from the mat where it stands now, while x is always the middle of the
    // level.
    roll.SetLocalPosition({0, _rollingTool->LocalPosition().y, 0});
    // Has to happen before the step ends: the cutting step reaches the roll through the level and
    // uses it without testing for an empty one.
    _levelKimbap->SetKimbapRoll(roll);
    _rollingToolSpriteRenderer->SetImage(_rollingToolEmptySprite);
  }

  Template<KimbapRoll> _kimbapRollPrefab;
  Image _rollingToolEmptySprite;
  Image _rollingToolRoll;
  Ref<SceneObject> _rollingTool;
  Ref<Picture> _rollingToolSpriteRenderer;
  Ref<RollingInteract> _rollingInteract;
  Ref<SceneObject> _startPos;
  Ref<SceneObject> _endPos;
  Ref<SceneObject> _scratchStep2;  // the rice
  float _rollingDuration = 0;      // of one stage
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  Ref<LevelKimbap> _levelKimbap;
  bool _isRolling = false;
  bool _isRollingRight = false;  // a stage is over
  bool _isRoolLeft = false;      // the last one is
  int _countRoll = 0;

  BOOST_DESCRIBE_CLASS(StepRolling, (Step), (OnRolledUp, OnUnrolling, RollingRight), (),
                       (_kimbapRollPrefab, _rollingToolEmptySprite, _rollingToolRoll, _rollingTool,
                        _rollingToolSpriteRenderer, _rollingInteract, _startPos, _endPos, _scratchStep2,
                        _rollingDuration, _tutorial, _tfTutorialPos, _isRolling, _isRoolLeft))
};
CONTENT_TYPE(StepRolling);

}  // namespace LevelKimbap
