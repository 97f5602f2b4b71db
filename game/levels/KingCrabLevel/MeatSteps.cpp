/*
 * Runs the crab steps in which the tip of a dragged tool brings something out of the crab. The
 * first three poll in OnFrame and act only while the tool is at work and its tip lies on a
 * picture. The scraping steps wait for events instead: ScrapeStep counts finished regions and
 * calls OnAllDone, and its subclasses decide what that leads to. Some steps end from within the
 * work itself or a tween's callback, while others wait until the tool is let go.
 */
#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/kits/brush/ScratchDraggable.h"
#include "game/levels/KingCrabLevel/TipStep.h"

namespace LevelKingCrab {

using QV::Utilities::ScratchDraggable;
using QV::Utilities::ScratchDraggableProgress;

// The meat is pushed out of each leg.
class StepGetLegMeat : public TipStep {
 public:
  struct Meat {
    Ref<Picture> Renderer;
    Ref<SceneObject> TargetPos;  // the tool at work in this leg
    bool IsGet = false;
    BOOST_DESCRIBE_CLASS(Meat, (), (Renderer, TargetPos), (), ())
  };

  void OnFrame() override {
    if (!IsToolAtWork()) return;
    // Takes the first leg in list order whose meat is still in and under the tip, so one frame
    // starts at most one push even where pictures overlap.
    auto meat = std::ranges::find_if(
        _meats, [this](const Meat& one) { return !one.IsGet && IsTipOn(*one.Renderer); });
    if (meat != _meats.end()) PushOut(*meat);
  }
  // The step can be disabled while a push still runs, before the callback that stops the sound has
  // had its turn.
  void OnDisabled() override { AudioManager::Instance().StopSound(ESound::SFX_KingCrab_climbing_gear); }

 private:
  void PushOut(Meat& meat) {
    ++_count;
    _draggable->OnTimeout();
    // The dragged tool is hidden while the leg's own tool plays the push, and comes back in the
    // callback.
    _draggable->Object().SetActive(false);
    AudioManager::Instance().PlaySound(ESound::SFX_KingCrab_climbing_gear);
    meat.TargetPos->SetActive(true);
    MoveY(*meat.Renderer, 2, 0.5f).Local();
    // The callback keeps a reference into _meats, so the list must not change size while the tween
    // runs. The meat's move takes the same half second, so the step doesn't end with the last
    // piece halfway. With four legs the fourth push makes _count 4, and its callback ends the
    // step.
    MoveY(*meat.TargetPos, -0.5f, 0.5f).Local().OnComplete({this, [this, &meat] {
                                                              meat.IsGet = true;
                                                              _draggable->Object().SetActive(true);
                                                              meat.TargetPos->SetActive(false);
                                                              AudioManager::Instance().StopSound(
                                                                  ESound::SFX_KingCrab_climbing_gear);
                                                              if (_count == std::ssize(_meats)) EndStep();
                                                            }});
  }

  std::vector<Meat> _meats;
  int _count = 0;

  BOOST_DESCRIBE_CLASS(StepGetLegMeat, (TipStep), (), (), (_meats))
};
CONTENT_TYPE(StepGetLegMeat);

// Knocking on the shell for a while loosens it.
class StepRemoveCrabShell : public TipStep {
 public:
  void OnFrame() override {
    // After the removal _progress stays at or above its target, so without the flag each further
    // frame on the shell would remove it again.
    if (_isRemoved || !IsToolAtWork() || !IsTipOn(*_crabShellSr)) return;
    // Only time with the tip on the shell counts, and it is kept when the tip leaves. With a
    // target of 2, knocking for 1.5 seconds and later for 0.5 is enough.
    _progress += Clock::DeltaTime();
    // A held shake keeps the sound and both shakes from starting anew on each frame.
    if (!_shakingTween) {
      AudioManager::Instance().PlaySound(ESound::SFX_KingCrab_Block);
      _shakingTween = ShakeAngle(*_crabShellSr, 0.3f, 10);
      ShakeAngle(*_draggable, 0.3f, 10);
    }
    if (_progress >= _progressTarget) Remove();
  }

 protected:
  void OnEndDragCallback() override {
    // The shake turns the tool as well, so its angle is set back once it is let go.
    TurnTool({}, 0);
    EndIfCompleted();
  }

 private:
  void Remove() {
    _isRemoved = true;
    // A shake still running would go on turning the shell while it rises and fades.
    _shakingTween.Kill();
    Fade(*_crabShellSr, 0, 1);
    MoveY(*_crabShellSr, 2, 1).By();
    EndStepAndGoToNextStep();
  }

  Ref<Picture> _crabShellSr;
  float _progressTarget = 2;
  float _progress = 0;
  bool _isRemoved = false;
  Tween _shakingTween;

  BOOST_DESCRIBE_CLASS(StepRemoveCrabShell, (TipStep), (), (), (_crabShellSr, _progressTarget))
};
CONTENT_TYPE(StepRemoveCrabShell);

// Tweezers carry what nobody eats out of the crab.
class StepRemoveCrabInside : public TipStep {
 public:
  struct Infor {
    Ref<Picture> TargetSr;
    Ref<Picture> ObjectInTool;  // the same part between the tweezers
    bool IsGet = false;
    BOOST_DESCRIBE_CLASS(Infor, (), (TargetSr, ObjectInTool), (), ())
  };

  void OnFrame() override {
    if (!IsToolAtWork()) return;
    // The held part tells empty tweezers from full ones. It stays set until the drop has faded
    // out, so nothing new is picked up meanwhile, and the check on _fadeTween keeps the same part
    // from being dropped twice.
    if (!_currentObjectInTool) return PickUp();
    if (!_fadeTween && IsTipOn(*_removeArea)) Drop();
  }

 protected:
  void OnEndDragCallback() override { EndIfCompleted(); }

 private:
  void PickUp() {
    for (Infor& part : _infors) {
      if (part.IsGet || !IsTipOn(*part.TargetSr)) continue;
      // Counted when picked up, not when dropped. The tweezers hold one part at a time, so with
      // three parts the count is 3 only at the third drop, which ends the step.
      ++_count;
      part.TargetSr->Object().SetActive(false);
      part.ObjectInTool->Object().SetActive(true);
      _currentObjectInTool = part.ObjectInTool;
      part.IsGet = true;
      AudioManager::Instance().PlaySound(ESound::SFX_KingCrab_Tweezers);
      // Stops at the first match, since there is room for one part even where several lie under
      // the tip.
      return;
    }
  }

  void Drop() {
    AudioManager::Instance().PlaySound(ESound::SFX_Place);
    _fadeTween =
        Fade(*_currentObjectInTool, 0, 0.2f).OnComplete({this, [this] {
                                                           _currentObjectInTool->Object().SetActive(false);
                                                           // Cleared last, because the line before still needs
                                                           // the part and an empty reference lets OnFrame pick
                                                           // up the next one.
                                                           _currentObjectInTool = {};
                                                         }});
    if (_count >= std::ssize(_infors)) EndStepAndGoToNextStep();
  }

  Ref<Picture> _removeArea;
  std::vector<Infor> _infors;
  Ref<Picture> _currentObjectInTool;
  Tween _fadeTween;
  int _count = 0;

  BOOST_DESCRIBE_CLASS(StepRemoveCrabInside, (TipStep), (), (), (_removeArea, _infors))
};
CONTENT_TYPE(StepRemoveCrabInside);

// The tool works on scratch cards, one for each region of the crab.
class ScrapeStep : public TipStep {
 public:
  void StartStep() override {
    TipStep::StartStep();
    _scratchDraggable->SetEnabled(true);
    _scratchDraggable->SetCanScratch(true);
    // Finish takes these listeners off again, so an override of either method has to call its
    // base.
    for (const auto& region : _scratchProgresses) region->OnCompleted.Add(this, &ScrapeStep::OnRegionDone);
  }

 protected:
  void Finish() override {
    TipStep::Finish();
    // Scratching stops before the tool is sent home, so that its way back leaves no marks on the
    // cards.
    _scratchDraggable->SetCanScratch(false);
    // A subclass may have forbidden the return, as StepGetCrabBricks does over its target, so it
    // is allowed again first.
    _draggable->SetCanBack();
    _draggable->ReturnToStartPosition();
    TurnTool({}, 0.15f);
    for (const auto& region : _scratchProgresses) region->OnCompleted.Remove(this, &ScrapeStep::OnRegionDone);
  }
  virtual void OnAllDone() = 0;

  Ref<ScratchDraggable> _scratchDraggable;
  std::vector<Ref<ScratchDraggableProgress>> _scratchProgresses;

 private:
  void OnRegionDone() {
    // Relies on each region reporting once. With three regions the third report calls OnAllDone,
    // and a later one would no longer match.
    if (++_completedCount == std::ssize(_scratchProgresses)) OnAllDone();
  }

  int _completedCount = 0;

  BOOST_DESCRIBE_CLASS(ScrapeStep, (TipStep), (), (_scratchDraggable, _scratchProgresses), ())
};
CONTENT_TYPE(ScrapeStep);

// The roe fills the spoon, and the full spoon goes into the bowl.
class StepGetCrabBricks : public ScrapeStep {
 protected:
  void OnBeginDragCallback() override { TurnTool({0, 0, 55}); }
  void OnEndDragCallback() override {
    // Let go before all regions are done, or away from the target, the spoon only straightens and
    // the step goes on.
    if (!_isCompleted || !IsTipOn(*_targetSr)) return TurnTool({}, 0.15f);
    // The spoon has to stay where it was let go, out of the finger's reach, while it tips over for
    // 0.3 seconds.
    _draggable->SetCantBack();
    _draggable->SetInteractable(false);
    AudioManager::Instance().PlaySound(ESound::SFX_Salt_Drop);
    Turn(*_draggable, 65, 0.3f).Replace().OnComplete({this, [this] {
                                                        _checkPos->SetActive(false);
                                                        _equipObject->SetActive(true);
                                                        EndStep();
                                                      }});
  }
  // A full spoon doesn't end the step yet. This only opens the way for the next release over the
  // target.
  void OnAllDone() override { _isCompleted = true; }

 private:
  Ref<Picture> _targetSr;
  Ref<SceneObject> _equipObject;
  bool _isCompleted = false;

  BOOST_DESCRIBE_CLASS(StepGetCrabBricks, (ScrapeStep), (), (), (_targetSr, _equipObject))
};
CONTENT_TYPE(StepGetCrabBricks);

// The heap grows with the meat that is out.
class StepGetMeatCrab : public ScrapeStep {
 public:
  void StartStep() override {
    ScrapeStep::StartStep();
    // Scaled to nothing before it is shown, so the heap is not seen at full size for a moment.
    _meatCrab->SetScale(0);
    _meatCrab->SetActive(true);
    // Cards the tool already had are dropped first, leaving it to scratch just those of this step.
    _scratchDraggable->ClearScratchCards();
    for (const auto& card : _scratchCardManagers) _scratchDraggable->AddScratchCard(*card);
    for (const auto& region : _scratchProgresses) region->OnProgress.Add(this, &StepGetMeatCrab::Grow);
  }

 protected:
  void Finish() override {
    ScrapeStep::Finish();
    for (const auto& region : _scratchProgresses) region->OnProgress.Remove(this, &StepGetMeatCrab::Grow);
  }
  void OnBeginDragCallback() override { TurnTool({0, 0, 45}); }
  void OnEndDragCallback() override {
    TurnTool({}, 0.15f);
    EndIfCompleted();
  }
  // Sets the full size outright, whatever average the last progress gave.
  void OnAllDone() override { _meatCrab->SetScale(1); }

 private:
  // The scale is the mean progress of the regions: 1, 0.5 and 0 give 0.5. An empty list can't lead
  // to a division by zero, because only the regions in it call this.
  void Grow() {
    float total = 0;
    for (const auto& region : _scratchProgresses) total += region->LastProgress();
    _meatCrab->SetScale(total / static_cast<float>(_scratchProgresses.size()));
  }

  std::vector<Ref<ScratchCard>> _scratchCardManagers;
  Ref<SceneObject> _meatCrab;

  BOOST_DESCRIBE_CLASS(StepGetMeatCrab, (ScrapeStep), (), (), (_scratchCardManagers, _meatCrab))
};
CONTENT_TYPE(StepGetMeatCrab);

}  // namespace LevelKingCrab
