/*
 * Handles the dragging of the three plates, first out of the box and at the end back into it.
 * Step4 makes the plates draggable and counts their done events up to three. Step18 reuses that
 * count but replaces the events and targets, and holds the plates back until they have slid into
 * view. Its finish wins the level first and closes the step two seconds later.
 */
#include "engine/draw/Effect.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/levels/MakeupBoxLevel/MakeupBoxLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::Brelmo::Level2 {

// The three plates are pulled out of the box.
class Step4 : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    SetInReach(false);
  }

  void StartStep() override {
    Step::StartStep();
    _dragDoneCount = 0;
    for (const auto& plate : _drags) {
      plate->AddDoneEvent({this, &Step4::OnDragDone});
      plate->SetMode(true);
      plate->SetLimit(true);
    }
    SetInReach(true);
  }

  void OnDragDone() {
    // The first and second plate return here, and the third ends the step. A plate must report
    // once, since the count doesn't know which plate it came from.
    if (++_dragDoneCount != 3) return;
    EndStep();
    for (const auto& collider : _colliders) collider->SetEnabled(false);
  }

 protected:
  void SetInReach(bool isInReach) {
    for (const auto& plate : _drags) plate->SetInteractable(isInReach);
    for (const auto& collider : _colliders) collider->SetEnabled(isInReach);
  }

  std::array<Ref<DraggableBasePlate>, 3> _drags;
  std::array<Ref<Collider>, 3> _colliders;
  int _dragDoneCount = 0;

  BOOST_DESCRIBE_CLASS(Step4, (Step), (), (_drags, _colliders, _dragDoneCount), ())
};

// They are pressed back in, which wins the level.
class Step18 : public Step4 {
 public:
  void InitStep() override {
    Step4::InitStep();
    _fxBlinkBlink->Object().SetActive(false);
  }

  void StartStep() override {
    Step4::StartStep();
    LookAt(0.5f, *_tfBG);
    // Step4::StartStep has just put the plates in reach. They are taken back until BringPlates has
    // set their new targets.
    SetInReach(false);
    for (const auto& plate : _drags) {
      // Step4::StartStep has already added OnDragDone. If both entries stayed, a plate would count
      // twice, and the second plate would already bring the count to three.
      plate->ClearDoneAction();
      plate->AddDoneEvent({this, [this] { OnDragDone(); }});
      plate->AddDoneEvent({this, &Step18::PlaySoundAttach});
      plate->DisableFlyOut();
      plate->SetMode(false);
    }
    Run(BringPlates());
  }

  void PlaySoundAttach() {
    Sound(ESound::drop);
    Sound(ESound::lhtd_Attach_Base);
  }

  void OnDisabled() override {
    if (_fxBlinkBlink) _fxBlinkBlink->Object().SetActive(false);
  }

 protected:
  void Finish() override {
    LevelManager::Instance().WinLevel(3);
    Sound(ESound::SFX_Blink);
    _fxBlinkBlink->Object().SetActive(true);
    _fxBlinkBlink->Play();
    After(2, [this] {
      // The level may have been hidden during the two seconds, and then the step isn't finished
      // any more.
      if (Object().IsShown()) Step4::Finish();
    });
  }

 private:
  Task BringPlates() {
    Tween last;
    // The three slides start together and last equally long, so waiting for the last one is
    // enough.
    for (std::size_t i = 0; i < 3; ++i) last = Slide(*_drags[i], _tfShowPos[i]->Position());
    co_await last;
    for (std::size_t i = 0; i < 3; ++i) {
      _drags[i]->SetNewFallbackPosition(_tfShowPos[i]->Position());
      _drags[i]->UpdateDestination(*_tfDestinations[i]);
    }
    SetInReach(true);
  }

  std::array<Ref<SceneObject>, 3> _tfDestinations, _tfShowPos;
  Ref<SceneObject> _tfBG;
  Ref<Effect> _fxBlinkBlink;

  BOOST_DESCRIBE_CLASS(Step18, (Step4), (), (), (_tfDestinations, _tfShowPos, _tfBG, _fxBlinkBlink))
};

CONTENT_TYPE(Step4);
CONTENT_TYPE(Step18);

}  // namespace Tovari::Brelmo::Level2
