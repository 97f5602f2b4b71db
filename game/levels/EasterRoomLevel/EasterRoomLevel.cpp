/*
 * Frames the room level and runs its two scratch card steps, one for webs and one for the floor.
 * CleaningStep reads the card's progress once a second and only sets a flag. CheckDoneStep acts on
 * that flag when it is called: it fills the card, sends the cleaner away and ends the step once
 * the cleaner is gone. The two derived steps differ only in the scratching sound they choose.
 */
#include "engine/scene/Clock.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/snapping/ScratchDetect.h"
#include "game/levels/EasterRoomLevel/ItemDraggable.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

// The level, and the steps in which it is swept and mopped.
namespace Tovari::EasterCleanLevel {

CONTENT_TYPE(ItemDraggable);

class EasterCleanLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    CameraController::Instance().SetSize(10, false);
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    CameraController::Instance().SetSizeWithTween(10, 1, 0);
    LevelManager::Instance().WinLevel(1.5f);
  }

  BOOST_DESCRIBE_CLASS(EasterCleanLevel, (GameLevel), (), (), ())
};
CONTENT_TYPE(EasterCleanLevel);

// Held by its middle.
class EasterCleaner : public ItemDraggable {
 public:
  void OnColliderDown() override {
    ItemDraggable::OnColliderDown();
    _grip.offset = {};
  }

  BOOST_DESCRIBE_CLASS(EasterCleaner, (ItemDraggable), (), (), ())
};
CONTENT_TYPE(EasterCleaner);

// Leans another way in each half of the room.
class EasterFloorCleaner : public EasterCleaner {
 public:
  void OnFrame() override {
    EasterCleaner::OnFrame();
    // The two tests exclude each other, so exactly one sprite shows; the middle, x = 0, belongs to
    // the right one.
    _goRightSprite->SetActive(Position().x >= 0);
    _goLeftSprite->SetActive(Position().x < 0);
  }

 private:
  Ref<SceneObject> _goRightSprite;
  Ref<SceneObject> _goLeftSprite;

  BOOST_DESCRIBE_CLASS(EasterFloorCleaner, (EasterCleaner), (), (), (_goRightSprite, _goLeftSprite))
};
CONTENT_TYPE(EasterFloorCleaner);

// Looks once a second whether its card is clean enough, and ends when the template asks after that.
class CleaningStep : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _goScratch->SetActive(true);
    StartRoutine(Brelmo::LayOut(*_spiderWebScratch));
  }

  void StartStep() override {
    ConditionStep::StartStep();
    _isDone = false;
    _cleaner->Object().SetActive(true);
    InitSound();
  }

  void CheckDoneStep() {
    if (!_isDone || stepState != ::StepState::Playing) return;
    _spiderWebScratch->Fill();
    // Set before the cleaner leaves. During its one second of travel, further calls return at the
    // guard above and OnFrame stops looking, so EndStep is scheduled once.
    stepState = ::StepState::Done;
    _cleaner->SetInteractable(false);
    Move(*_cleaner, _tfHidePos->Position(), 1).Ease(EEase::Linear).OnComplete({this, &CleaningStep::EndStep});
  }

  void OnFrame() override {
    if (_isDone || Clock::Time() < _nextTimer || stepState != ::StepState::Playing) return;
    _nextTimer = Clock::Time() + 1;
    _progress = _spiderWebScratch->Progress();
    if (_progress != 0) _scratched = true;
    // At 0.79 the card is looked at again a second later; 0.8 is enough. Once this is true the
    // polling stops, and the flag holds until StartStep clears it.
    _isDone = _scratched && _progress >= 0.8f;
  }

 protected:
  // Called at the end of StartStep. An override picks its sound through SoundLike, which needs a
  // ScratchDetect on the same object as the card.
  virtual void InitSound() = 0;
  void SoundLike(ESound sound) {
    _spiderWebScratch->Object().Get<Brelmo::ScratchDetect>()->SetScratchSound(sound);
  }

  // With the collider off, the finished card takes no more touches while later steps are played.
  void Finish() override {
    ConditionStep::Finish();
    _spiderWebCollider->SetEnabled(false);
  }

 private:
  Ref<Collider> _spiderWebCollider;
  Ref<ScratchCard> _spiderWebScratch;
  Ref<EasterCleaner> _cleaner;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _goScratch;
  bool _isDone = false;
  double _nextTimer = 0;
  float _progress = 0;
  bool _scratched = false;

  BOOST_DESCRIBE_CLASS(CleaningStep, (Vessar::ConditionStep), (CheckDoneStep), (),
                       (_spiderWebCollider, _spiderWebScratch, _cleaner, _tfShowPos, _tfHidePos, _goScratch))
};
CONTENT_TYPE(CleaningStep);

class EasterCleanStep2WebSweeper : public CleaningStep {
 protected:
  void InitSound() override { SoundLike(ESound::keyboard_step1); }

  BOOST_DESCRIBE_CLASS(EasterCleanStep2WebSweeper, (CleaningStep), (), (), ())
};
CONTENT_TYPE(EasterCleanStep2WebSweeper);

class EasterCleanStep3CleanFloor : public CleaningStep {
 protected:
  void InitSound() override { SoundLike(ESound::clean_floor); }

  BOOST_DESCRIBE_CLASS(EasterCleanStep3CleanFloor, (CleaningStep), (), (), ())
};
CONTENT_TYPE(EasterCleanStep3CleanFloor);

}  // namespace Tovari::EasterCleanLevel
