// The leaves are snipped into a basket, raked out, and dried by the sun.
#include "engine/scene/Clock.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/snapping/ScratchDetect.h"
#include "game/kits/tea/TeaMaking.h"
#include "game/shell/level/Step.h"

namespace TeaMaker {

// They snip for as long as they touch the object named "Tree".
class TeaScissors : public Tovari::Brelmo::BoxedItem {
 public:
  void Cut() {
    // At most one snipping routine may run. A second one beside it would open and close the same
    // blades out of time.
    _cutting.Stop();
    _cutting = StartRoutine(IECut());
  }
  void StopCut() {
    // The routine may be stopped while the blades are open, so the closed picture has to be put
    // back by hand.
    _cutting.Stop();
    ResetTeaScissors();
  }
  void ResetTeaScissors() { SetOpen(false); }

  void OnTriggerEnter(Collider& other) override {
    if (!IsTree(other)) return;
    Cut();
    _onTreeEnter.Raise();
  }
  void OnTriggerExit(Collider& other) override {
    if (!IsTree(other)) return;
    StopCut();
    _onTreeExit.Raise();
  }

 private:
  static bool IsTree(const Collider& other) { return other.Object().Name() == "Tree"; }

  void SetOpen(bool isOpen) {
    _goClose->SetActive(!isOpen);
    _goOpen->SetActive(isOpen);
  }

  // It never ends by itself and runs until _cutting is stopped. One snip takes 0.4 seconds, half
  // of it open and half closed, with the sound at the start.
  Task IECut() {
    while (true) {
      AudioManager::Instance().PlaySound(ESound::lt_cut_tea);
      SetOpen(true);
      co_await Seconds(0.2);
      SetOpen(false);
      co_await Seconds(0.2);
    }
  }

  Ref<SceneObject> _goOpen;
  Ref<SceneObject> _goClose;
  Event<> _onTreeEnter;
  Event<> _onTreeExit;
  Running _cutting;

  BOOST_DESCRIBE_CLASS(TeaScissors, (Tovari::Brelmo::BoxedItem), (), (),
                       (_goOpen, _goClose, _onTreeEnter, _onTreeExit))
};

// Adds nothing to a boxed item, but gives Step2 a type of its own to refer to.
class Rake : public Tovari::Brelmo::BoxedItem {
  BOOST_DESCRIBE_CLASS(Rake, (Tovari::Brelmo::BoxedItem), (), (), ())
};

// The basket.
class TeaGatherer : public Component {
 public:
  void BackToPosition() { GlideHome::To(*this, _cachedPosition); }
  // Home is wherever the basket stands on its first frame, so it must not be moved before that.
  void OnFirstFrame() override { _cachedPosition = Position(); }

 private:
  Vec3 _cachedPosition;

  BOOST_DESCRIBE_CLASS(TeaGatherer, (Component), (), (), ())
};

// Over when the basket has caught a leaf for each one of its pile.
class Step1 : public Step {
 public:
  void InitStep() override {
    _goGatheringTime->SetActive(false);
    Park(*_teaScissors, *_tfHidePos);
    for (const Ref<SceneObject>& leaf : _gatheredLeaves) leaf->SetActive(false);
  }

  void StartStep() override {
    Step::StartStep();
    _goGatheringTime->SetActive(true);
    BringIn(*_teaScissors, *_tfShowPos);
  }

  void OnScissorsCut() {
    // From here until OnScissorsStop, OnFrame keeps the basket under the scissors and lets leaves
    // fall.
    _isGathering = true;
    GlideHome::To(*_teaGatherer, _teaScissors->Position() + _offset);
  }

  void OnScissorsStop() {
    _isGathering = false;
    _teaGatherer->BackToPosition();
    // What it hasn't caught would hang in the air.
    for (const Ref<GatheredLeaf>& leaf : _falling) {
      // A caught leaf has already destroyed itself in FallDown, but its entry stays in the list
      // until the scissors stop.
      if (!leaf) continue;
      Callback<> remove{this, [leaf] { World::Destroy(leaf->Object()); }};
      Fade(*leaf->Object().Get<Picture>(), 0, 0.25f).OnComplete(remove);
    }
    // Emptied so that the next stop doesn't fade and remove the same leaves again.
    _falling.clear();
  }

  void ScissorsBack() {
    _teaScissors->SetInteractable(false);
    // A leaf that is still falling may fill the basket meanwhile.
    auto unlock = [this] { _teaScissors->SetInteractable(stepState == ::StepState::Playing); };
    Move(*_teaScissors, _tfShowPos->Position(), 0.5f).Ease(EEase::Linear).OnComplete({this, unlock});
  }

  // Each caught leaf calls this once. It shows one more leaf of the pile and takes one shoot from
  // the tree. With a pile of three, the first two catches still find a hidden leaf and return, and
  // the third goes on to end the step.
  void OnLeafGathered() {
    auto isHidden = [](const Ref<SceneObject>& leaf) { return !leaf->IsActive(); };
    auto next = std::ranges::find_if(_gatheredLeaves, isHidden);
    // Leaves still in the air can be caught after the pile is full; there is nothing left to show
    // for them.
    if (next != _gatheredLeaves.end()) (*next)->SetActive(true);
    PickNearest(_shoots, *_teaScissors);
    if (std::ranges::any_of(_gatheredLeaves, isHidden) || stepState != ::StepState::Playing) return;
    // Set before the fade, because another catch during that second would otherwise start the
    // ending again.
    stepState = ::StepState::Done;
    _teaScissors->SetInteractable(false);
    Fade(*_srScissors1, 0, 1);
    // Both fades last one second, so only the second one needs to end the step.
    Fade(*_srScissors2, 0, 1).OnComplete({this, &Step::EndStep});
  }

  void OnFrame() override {
    if (!_isGathering) return;
    _teaGatherer->SetPosition(_teaScissors->Position() + _offset);
    // At most one leaf falls every 0.3 seconds: after one at 10.0, the next comes on the first
    // frame past 10.3. The time is kept between cuts, so leaving the tree and touching it again
    // quickly brings no extra leaf.
    if (Clock::Time() <= _cutLeafTime) return;
    _cutLeafTime = Clock::Time() + 0.3;
    GatheredLeaf& leaf = *Content::Clone(*_fallLeaf).Get<GatheredLeaf>();
    // The basket and the position must be set before FallDown. Without a basket no catch is ever
    // noticed, and the end of the fall is reckoned from where the leaf is at that moment.
    leaf.SetGatherer(*_teaGatherer);
    leaf.SetPosition(_teaScissors->Position());
    leaf.Object().SetActive(true);
    leaf.FallDown({this, &Step1::OnLeafGathered});
    _falling.emplace_back(leaf);
  }

 private:
  Ref<TeaScissors> _teaScissors;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _goGatheringTime;
  Ref<TeaGatherer> _teaGatherer;
  Ref<GatheredLeaf> _fallLeaf;
  // The pile in the basket. InitStep hides it, and its size decides how many catches the step
  // needs.
  std::vector<Ref<SceneObject>> _gatheredLeaves;
  // One is hidden for each catch. If they run out before the pile is full, the catches still
  // count.
  std::vector<Ref<SceneObject>> _shoots;
  Ref<Visual> _srScissors1;
  Ref<Visual> _srScissors2;
  std::vector<Ref<GatheredLeaf>> _falling;  // since the basket came
  bool _isGathering = false;
  Vec3 _offset{0, -1.5f, 0};  // of the basket, from the scissors
  double _cutLeafTime = 0;

  BOOST_DESCRIBE_CLASS(Step1, (Step), (OnScissorsCut, OnScissorsStop, ScissorsBack), (),
                       (_teaScissors, _tfShowPos, _tfHidePos, _goGatheringTime, _teaGatherer, _fallLeaf,
                        _gatheredLeaves, _shoots, _srScissors1, _srScissors2, _offset))
};

// The rake brings a card of leaves back. The scene calls `CheckDoneRake`, as often as it likes.
class Step2 : public Step {
 public:
  void InitStep() override {
    for (const Ref<SceneObject>& one : {_goDryerTime, _goTea, _goClock}) one->SetActive(false);
    _teaCollider->SetEnabled(false);
    Park(*_rake, *_tfHidePos);
    _srOldTea->Object().SetActive(false);
    _srNewTea->SetAlpha(0);
    _srSun->SetAlpha(0);
  }

  void StartStep() override {
    Step::StartStep();
    _isDoneRake = false;
    _goTea->SetActive(true);
    StartRoutine(Tovari::Brelmo::LayOut(*_teaScratch));
    _goGatheringTime->SetActive(false);
    _goDryerTime->SetActive(true);
    // The collider that InitStep switched off comes on only when the rake has arrived.
    BringIn(*_rake, *_tfShowPos).OnComplete({this, [this] { _teaCollider->SetEnabled(true); }});
    InitSound();
  }

  virtual void InitSound() {
    if (auto detect = _teaScratch->Object().Get<Tovari::Brelmo::ScratchDetect>())
      detect->SetScratchSound(ESound::lt_giatra);
  }

  // Acts on the flag that OnFrame sets. The first call that gets through changes the state, so
  // repeated calls return at once and the drying runs only once.
  void CheckDoneRake() {
    if (!_isDoneRake || stepState != ::StepState::Playing) return;
    stepState = ::StepState::Done;
    _rake->SetInteractable(false);
    Fade(*_srRake, 0, 1);
    _goTea->SetActive(false);
    _goTeaSmall->SetActive(false);
    Run(Dry());
  }

  void OnFrame() override {
    // The progress is read once a second at most, not on every frame.
    if (_isDoneRake || stepState != ::StepState::Playing || Clock::Time() < _nextTimer) return;
    _nextTimer = Clock::Time() + 1;
    _progress = _teaScratch->Progress();
    // A card that hasn't been touched may read 0, which would pass for finished. So some other
    // reading must come first: with 0, 0.6 and 0.04 in turn, the first is ignored, the second
    // marks the card as worked on, and the third finishes it.
    _scratched |= _progress != 0;
    _isDoneRake = _scratched && _progress <= 0.05f;
  }

  // The step can be switched off in the middle of the drying, before Finish has had a chance to
  // stop the sound.
  void OnDisabled() override { StopSun(); }

 protected:
  void Finish() override {
    Step::Finish();
    _rake->Object().SetActive(false);
    _teaCollider->SetEnabled(false);
    StopSun();
  }

 private:
  static void StopSun() { AudioManager::Instance().StopSound(ESound::lt_sunray); }

  // The delays overlap and count from the start. The old tea shrinks from 0.5 to 1.5 seconds, the
  // new tea appears from 2 to 3.2, and the old tea fades from 2.5 to 3.5. The sun then fades until
  // 4, just as the clock hand completes its turn.
  Task Dry() {
    _srOldTea->Object().SetActive(true);
    _goClock->SetActive(true);
    TurnBy(*_tfClockLong, -360, 4).Local().OnComplete({this, [this] { _goClock->SetActive(false); }});
    Fade(*_srSun, 0.7f, 0.5f);
    AudioManager::Instance().PlaySound(ESound::lt_sunray);
    Scale(*_srOldTea, 0.85f, 1).Delay(0.5f);
    Fade(*_srNewTea, 1, 1.2f).Delay(2);
    co_await Fade(*_srOldTea, 0, 1).Delay(2.5f);
    co_await Fade(*_srSun, 0, 0.5f);
    EndStep();
  }

  Ref<Collider> _teaCollider;
  Ref<SceneObject> _goGatheringTime;
  Ref<SceneObject> _goDryerTime;
  Ref<SceneObject> _goClock;
  Ref<SceneObject> _tfClockLong;
  Ref<SceneObject> _goTea;
  Ref<SceneObject> _goTeaSmall;
  Ref<ScratchCard> _teaScratch;
  Ref<Rake> _rake;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<Picture> _srOldTea;
  Ref<Picture> _srNewTea;
  Ref<Picture> _srSun;
  Ref<Picture> _srRake;
  bool _isDoneRake = false;
  double _nextTimer = 0;
  float _progress = 0;
  bool _scratched = false;

  BOOST_DESCRIBE_CLASS(Step2, (Step), (CheckDoneRake), (),
                       (_teaCollider, _goGatheringTime, _goDryerTime, _goClock, _tfClockLong, _goTea,
                        _goTeaSmall, _teaScratch, _rake, _tfShowPos, _tfHidePos, _srOldTea, _srNewTea, _srSun,
                        _srRake, _isDoneRake))
};

CONTENT_TYPE(TeaScissors);
CONTENT_TYPE(Rake);
CONTENT_TYPE(TeaGatherer);
CONTENT_TYPE(Step1);
CONTENT_TYPE(Step2);

}  // namespace TeaMaker
