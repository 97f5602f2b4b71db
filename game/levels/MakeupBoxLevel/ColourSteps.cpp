/*
 * Mixes three cups of colour, then pours each into its plate. In Step14 a cup that the mixer
 * touches shakes while its pictures cross-fade, then calls back to the mixer, which returns to its
 * place and raises EndCondition; Step14::OnCondition counts to three. In Step15 the cups are
 * brought to their places, and OnStep finds by distance which one has landed and pours it. Both
 * steps end by a counter that StartStep resets, so it has to go up once for each cup.
 */
#include "engine/draw/Shapes.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::Brelmo::Level2 {

// Shakes for two seconds, while its fragments turn into fresh colour.
class Step14Cup : public Component {
 public:
  bool IsDone() const { return _isDone; }
  void OnCondition(Callback<> callback) {
    // Set when the shaking starts, not when it ends, so the mixer passes over this cup from the
    // first touch on.
    _isDone = true;
    _goMixer->SetActive(true);
    Sound(ESound::lhtd_Machine_on);
    VibrationManager::Instance().VibrateLoop(100, 1);
    CrossFade(*this, _fadeList, _showList, 2);
    // 0.2 s to 15 degrees, eight passes of 0.2 s and 0.2 s back to level make 2 s, the length of
    // the cross-fade above. The vibration stops after 1.8 s.
    Sequence(*this)
        .Then(Tilt(15))
        .Then(Tilt(-15).Loops(8, ELoop::BackAndForth))
        .Call({this, [] { VibrationManager::Instance().StopVibrate(); }})
        .Then(Tilt(0))
        .Call({this, [this] { _goMixer->SetActive(false); }})
        .OnComplete(std::move(callback));
  }

  void OnWake() override {
    _goMixer->SetActive(false);
    for (const auto& picture : _fadeList) picture->SetAlpha(1);
    for (const auto& picture : _showList) picture->SetAlpha(0);
  }
  void OnDisabled() override {
    AudioManager::Instance().StopSound(ESound::lhtd_Machine_on);
    VibrationManager::Instance().StopVibrate();  // the level may be left in the middle of a mixing
  }

 private:
  Tween Tilt(float angle) { return Turn(*this, angle, 0.2f).Local().Ease(EEase::Linear); }

  Ref<SceneObject> _goMixer;
  std::vector<Ref<Picture>> _fadeList, _showList;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(Step14Cup, (Component), (), (), (_goMixer, _fadeList, _showList, _isDone))
};

// Goes into the first unmixed cup that it touches, and is back at its place when that is done.
class Mixer : public BoxedItem {
 public:
  Event<> EndCondition;
  Event<> OnCondition;

  void HandleCondition() {
    SetPosition(_tfShowPos->Position());
    Object().SetActive(true);
    EndCondition.Raise();
  }

  void OnFirstFrame() override { OnCondition.Add({this, &Mixer::HandleCondition}); }

  // What has no Step14Cup is ignored. The mixer hides itself while the cup shakes and comes back
  // through the callback: OnCondition, then HandleCondition, then EndCondition.
  void OnTriggerEnter(Collider& other) override {
    Ref<Step14Cup> cup = other.Object().Get<Step14Cup>();
    if (!cup || cup->IsDone()) return;
    Object().SetActive(false);
    cup->OnCondition({this, [this] { OnCondition.Raise(); }});
    Sound(ESound::drop);
  }

 private:
  Ref<SceneObject> _tfShowPos;

  BOOST_DESCRIBE_CLASS(Mixer, (BoxedItem), (EndCondition), (), (_tfShowPos))
};

// The plates fade away, and each cup is mixed.
class Step14 : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    for (const auto& cup : _cups) cup->Object().SetActive(false);
    Park(*_mixer, *_tfHidePos);
  }

  void StartStep() override {
    Step::StartStep();
    LookAt(1, *_tfBG);
    _stepCount = 0;
    for (const auto& base : _goBases) Run(FadeAway(*base));
    for (std::size_t i = 0; i < 3; ++i) Run(BringCup(*_cups[i], _tfShowPosCups[i]->Position()));
    Slide(*_mixer, _tfShowPos->Position()).OnComplete({this, [this] { _mixer->SetInteractable(true); }});
  }

  void OnCondition() {
    // Counts up before it compares, so the third call alone goes on. The first two return here,
    // and so would a fourth.
    if (++_stepCount != 3) return;
    _mixer->SetInteractable(false);
    _mixer->Object().SetActive(false);
    Slide(*_mixer, _tfHidePos->Position()).OnComplete({this, [this] { EndStep(); }});
  }

 private:
  Task FadeAway(DrawGroup& base) {
    co_await Fade(base, 0, 0.5f);
    base.Object().SetActive(false);
  }

  // Its collider is for the mixer: the drag itself is off until the next step.
  Task BringCup(DragToPosition& cup, Vec3 place) {
    cup.EnableDrag(false);
    cup.Object().SetActive(true);
    co_await Slide(cup, place);
    // The fallback is set only after the slide, so it is the place that the cup has reached and
    // not the one it came from.
    cup.SetNewFallbackPosition(place);
    cup.EnableDrag(true);
  }

  Ref<SceneObject> _tfShowPos, _tfHidePos, _tfBG;
  std::array<Ref<DragToPosition>, 3> _cups;
  std::array<Ref<SceneObject>, 3> _tfShowPosCups;
  std::vector<Ref<DrawGroup>> _goBases;
  Ref<Mixer> _mixer;
  int _stepCount = 0;

  BOOST_DESCRIBE_CLASS(Step14, (Step), (OnCondition), (),
                       (_tfShowPos, _tfHidePos, _tfBG, _cups, _tfShowPosCups, _goBases, _mixer, _stepCount))
};

// A cup and the plate that it fills.
struct Pouring {
  Ref<DragToPosition> _cupDrag;
  Ref<SceneObject> _tfCupPos;
  Ref<DrawGroup> _goBase;
  Ref<SceneObject> _goBaseClean;
  Ref<SceneObject> _goCupAnim;  // stands in for the cup while it pours
  std::vector<Ref<Picture>> _srMixerList;
  Ref<Picture> _srMess;
  bool _hasPoured = false;

  BOOST_DESCRIBE_CLASS(Pouring, (),
                       (_cupDrag, _tfCupPos, _goBase, _goBaseClean, _goCupAnim, _srMixerList, _srMess), (),
                       ())
};

// Each cup is poured into its plate.
class Step15 : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    for (const Pouring& one : _pourings) {
      one._cupDrag->SetEnabled(false);
      one._goCupAnim->SetActive(false);
      one._goBaseClean->SetActive(false);
      one._srMess->SetAlpha(0);
    }
  }

  void StartStep() override {
    Step::StartStep();
    _stepCount = 0;
    for (const Pouring& one : _pourings) Run(Bring(one));
  }

  // A cup that still pours lies hidden on its plate, and mustn't begin again when the next one lands.
  void OnStep() {
    Sound(ESound::drop);
    for (Pouring& one : _pourings) {
      // OnStep isn't told which cup has landed, so it goes by place: a cup within 0.1 of its plate
      // counts, one that is 2 away is skipped.
      if (Distance(one._cupDrag->Position(), one._goBase->Position()) > 0.1f) continue;
      if (!std::exchange(one._hasPoured, true)) Run(Pour(one));
    }
  }

 protected:
  void Finish() override {
    Step::Finish();
    for (const Pouring& one : _pourings) {
      // The mess is set to full whatever its fade has reached, so the plate looks filled however
      // the step comes to finish.
      one._srMess->SetAlpha(1);
      Run(Shrink(*one._cupDrag));
    }
  }

 private:
  Task Bring(const Pouring& one) {
    DragToPosition& cup = *one._cupDrag;
    one._goBaseClean->SetActive(true);
    cup.EnableDrag(false);
    co_await Slide(cup, one._tfCupPos->Position());
    cup.SetLimit(true);
    cup.SetEnabled(true);
    cup.SetNewFallbackPosition(cup.Position());
    cup.EnableDrag(true);
    one._goBase->Object().SetActive(true);
    Fade(*one._goBase, 1, 0.5f);
  }

  Task Pour(const Pouring& one) {
    SceneObject& cup = *one._cupDrag;
    Sound(ESound::lhtd_Pour_Out);
    cup.SetActive(false);
    one._goCupAnim->SetActive(true);
    for (const auto& colour : one._srMixerList) Fade(*colour, 0, 1).Ease(EEase::Linear);
    co_await Fade(*one._srMess, 1, 1).Ease(EEase::Linear);
    cup.SetActive(true);
    Picture& picture = *cup.Get<Picture>();
    picture.SetOrder(picture.Order() + 2);
    one._goCupAnim->SetActive(false);
    co_await Move(cup, one._tfCupPos->Position(), 0.5f);
    // Counted when the cup is back at its place, so the third return ends the step. With fewer
    // than three pourings the count would never get there.
    if (++_stepCount == 3) EndStep();
  }

  Task Shrink(SceneObject& cup) {
    co_await Scale(cup, 0, 0.5f).Ease(EEase::InBack);
    cup.SetActive(false);
  }

  // Bring and Pour keep references into this vector while they wait, so it mustn't grow or be
  // replaced while they run.
  std::vector<Pouring> _pourings;
  int _stepCount = 0;

  BOOST_DESCRIBE_CLASS(Step15, (Step), (OnStep), (), (_pourings, _stepCount))
};

CONTENT_TYPE(Step14Cup);
CONTENT_TYPE(Mixer);
CONTENT_TYPE(Step14);
CONTENT_TYPE(Step15);

}  // namespace Tovari::Brelmo::Level2
