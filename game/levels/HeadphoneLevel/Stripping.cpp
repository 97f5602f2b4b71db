// The dust is swept off, and the worn covers and elastics are pulled away.
#include "engine/scene/Clock.h"
#include "engine/scene/World.h"
#include "game/framework/AudioManager.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/kits/group/Trays.h"
#include "game/shell/level/HeartHandler.h"

namespace Quilmar::CleanHeadphone {

// Strips the headphones in three steps: a broom sweeps the dust card, then covers and elastics are
// pulled off by hand. The sweeping step follows the card's progress events to fill the broom with
// dust and make it wiggle. The two pulling steps share a base: Offer hooks up the drags, the
// derived callbacks note the held part, and Pull checks it on each frame against the point where
// it was taken. Parts and indicators are matched by index, so their lists must have the same
// order.
class StepBroom : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    _timeout = 0;
    ShowTool();
    ConditionStep::StartStep();
    _headphonePhase1->SetActive(true);
    _scratchCardManager->OnProgress.Add(this, &StepBroom::OnProgress);
  }
  virtual void ShowTool() { _toolTween = Trays::SlideIn(*_tool, _defaultToolPos.x, *_tool); }

  void OnWake() override {
    _defaultToolPos = Trays::Park(*_tool);
    HeartHandler::Instance().ShowHeart(true);
    // Hooked up on waking, so that the handler is in place before the step can start. Finish takes
    // it off again.
    OnStepStarted.Add(this, &StepBroom::SetupScratchWithDraggable);
  }
  void OnFrame() override {
    if (_timeout > 0) _timeout -= Clock::DeltaTime();
  }

 private:
  // Stops listening before the card is filled, so the fill does not count as a stroke and wiggle
  // the broom. The headphones leave and the base finishes only in the callback, when the broom has
  // shrunk away.
  void Finish() override {
    _scratchCardManager->OnProgress.Remove(this, &StepBroom::OnProgress);
    _scratchCardManager->Fill();
    HideTool({this, [this] {
                HideHeadphone();
                ConditionStep::Finish();
              }});
    OnStepStarted.Remove(this, &StepBroom::SetupScratchWithDraggable);
  }
  void HideTool(Callback<> onCompleted) {
    _tool->Disable();
    // The slide may still be running if the step ends early. It is killed so that it does not move
    // the broom while it shrinks.
    _toolTween.Kill();
    _toolTween = Trays::ShrinkAway(*_tool, 0.3f, std::move(onCompleted));
    HeartHandler::Instance().ReadyForNextStep();
  }
  void HideHeadphone() { Trays::SlideOut(*_headphonePhase1); }
  void SetupScratchWithDraggable() { _scratchWithDraggable->Setup(); }

  // The dust in the broom is as opaque as the card is far along: progress 0.4 gives alpha 0.4.
  // This is set even while the card takes no input; the wiggle is not.
  void OnProgress(float progress) {
    _dirtyMask->SetAlpha(progress);
    if (!_scratchCardManager->IsInputOn()) return;
    // The exchange comes first, so the new value is stored even when the pause forbids a wiggle.
    // Going from 0.2 to 0.3 may wiggle; a second report of 0.3 does not, since the broom has swept
    // nothing new.
    if (std::exchange(_lastProgress, progress) == progress || _timeout > 0) return;
    // Longer than the wiggle's 0.5 seconds, so one is over before the next begins.
    _timeout = 0.6f;
    SceneObject& broom = *_tool;
    // A wiggle cut off midway would leave the broom tilted, so the angle is set back before the
    // next one.
    KillTweens(broom);
    broom.SetLocalAngles({});
    PunchAngle(broom, 20, 0.5f, 1, 0.5f);
  }

  Ref<Vessar::Draggable> _tool;
  Ref<SceneObject> _headphonePhase1;
  Ref<ScratchCard> _scratchCardManager;
  Ref<::CleanHeadphone::ScratchWithDraggable> _scratchWithDraggable;
  Ref<Picture> _dirtyMask;  // the dust that gathers in the broom
  float _lastProgress = 0;
  float _timeout = 0;  // seconds until it may wiggle again
  Vec3 _defaultToolPos;
  Tween _toolTween;

  BOOST_DESCRIBE_CLASS(StepBroom, (Vessar::ConditionStep), (), (),
                       (_tool, _headphonePhase1, _scratchCardManager, _scratchWithDraggable, _dirtyMask))
};
CONTENT_TYPE(StepBroom);

// Parts come off when they are pulled far enough. A marker turns on each one that is still there.
class PullOffStep : public Vessar::ConditionStep {
 protected:
  using Part = Ref<Vessar::Draggable>;

  virtual void OnBeginDragCallback(Part draggable) = 0;
  virtual void OnEndDragCallback(Part draggable) = 0;

  // Each handler keeps its own copy of the part's Ref. The taking point is stored before the
  // derived callback marks the part as held, so Pull never measures from the point of an earlier
  // part.
  void Offer(const std::vector<Part>& parts) {
    for (const Part& part : parts) {
      part->OnBeginDrag.Add(this, [this, part] {
        AudioManager::Instance().PlaySound(ESound::Remove_Rubber);
        _currentPos = part->Position();
        OnBeginDragCallback(part);
      });
      part->OnEndDrag.Add(this, [this, part] { OnEndDragCallback(part); });
      part->ResetStartPosition();
    }
  }
  void PlayIndicators() {
    for (auto& indicator : _indicators) {
      indicator->SetActive(true);
      // The turn has no end, so an older one is removed and the angle reset before a new one
      // starts; otherwise two would turn the same marker.
      KillTweens(*indicator);
      indicator->SetLocalAngles({});
      TurnBy(*indicator, 360, 3).Ease(EEase::Linear).Loops(-1);
    }
  }
  // Takes the held part away if it is far enough, and ends the step with the last one.
  void Pull(Part& held, const std::vector<Part>& parts, int& count) {
    // Exactly 2 is not enough: a part dragged 2 away stays, and at 2.1 it comes off.
    if (!held || Distance(held->Position(), _currentPos) <= 2) return;
    // Looked up while the part is still held. Once held is empty, the index would be parts.size()
    // and at() would throw.
    SceneObject& indicator = *_indicators.at(IndexOf(held, parts));
    KillTweens(indicator);
    indicator.SetActive(false);
    held->Disable();
    // Empties the caller's field as well, since held is a reference, so the next frame does not
    // touch the destroyed part. The list keeps its entry, which is why the count is compared with
    // the full size.
    World::Destroy(std::exchange(held, {})->Object());
    if (++count == std::ssize(parts)) EndStep();
  }
  static size_t IndexOf(const Part& part, const std::vector<Part>& parts) {
    return std::ranges::find(parts, part) - parts.begin();
  }

  std::vector<Ref<SceneObject>> _indicators;
  Vec3 _currentPos;  // where the held part was taken

  BOOST_DESCRIBE_CLASS(PullOffStep, (Vessar::ConditionStep), (), (_indicators), ())
};
CONTENT_TYPE(PullOffStep);

class StepPickupCover : public PullOffStep {
 public:
  void StartStep() override {
    ShowHeadphone();
    PullOffStep::StartStep();
  }

  void OnWake() override {
    HeartHandler::Instance().ShowHeart(true);
    Trays::Park(*_headphonePhase2);
    _headphonePhase2->SetActive(false);
  }
  void OnFrame() override { Pull(_currentCover, _covers, _pickedCoverCount); }

 private:
  // The covers are offered and the markers start only when the headphones have arrived, so the
  // start positions are reset at rest and nothing can be pulled during the slide.
  void ShowHeadphone() {
    _headphonePhase2->SetActive(true);
    KillTweens(*_headphonePhase2);
    auto begin = [this] {
      Offer(_covers);
      PlayIndicators();
    };
    MoveX(*_headphonePhase2, 0, 0.5f).Local().OnComplete({this, begin});
  }
  void OnBeginDragCallback(Part draggable) override { _currentCover = draggable; }
  void OnEndDragCallback(Part /*draggable*/) override { _currentCover = {}; }

  Ref<SceneObject> _headphonePhase2;
  std::vector<Part> _covers;
  Part _currentCover;
  int _pickedCoverCount = 0;

  BOOST_DESCRIBE_CLASS(StepPickupCover, (PullOffStep), (), (), (_headphonePhase2, _covers))
};
CONTENT_TYPE(StepPickupCover);

class StepPickupElastic : public PullOffStep {
 public:
  void StartStep() override {
    PullOffStep::StartStep();
    PlayIndicators();
    Offer(_elastics);
  }

  void OnWake() override {
    for (auto& indicator : _indicators) indicator->SetActive(false);
  }
  void OnFrame() override { Pull(_currentElastic, _elastics, _pickedElasticCount); }

 private:
  void OnBeginDragCallback(Part draggable) override {
    const size_t index = IndexOf(draggable, _elastics);
    // An elastic without a picture for the hand is never held and so cannot come off: with two
    // pictures, the one at index 2 is refused.
    if (index >= _elasticSprites.size()) return;
    _currentElastic = draggable;
    Picture& picture = *draggable->Object().Get<Picture>();
    _currentSprite = picture.Image();
    picture.SetImage(_elasticSprites[index]);
  }
  // A pause lets go of those too that nobody holds.
  void OnEndDragCallback(Part draggable) override {
    if (draggable != _currentElastic) return;
    _currentElastic = {};
    draggable->Object().Get<Picture>()->SetImage(_currentSprite);
  }

  std::vector<Part> _elastics;
  std::vector<Image> _elasticSprites;  // how each looks in the hand
  Part _currentElastic;
  Image _currentSprite;
  int _pickedElasticCount = 0;

  BOOST_DESCRIBE_CLASS(StepPickupElastic, (PullOffStep), (), (), (_elastics, _elasticSprites))
};
CONTENT_TYPE(StepPickupElastic);

}  // namespace Quilmar::CleanHeadphone
