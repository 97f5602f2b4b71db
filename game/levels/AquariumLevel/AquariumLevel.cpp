/*
 * Runs the aquarium level: the fish are netted, the dirty water is pumped out, clean water comes
 * in and the decoration returns. The steps share one pattern: `InitStep` prepares the scene,
 * `StartStep` opens the tool or starts the movement, and `Count` reports that the work is done.
 * Netting works frame by frame from the tool's position, while pumping and decorating run as
 * coroutines that count after their waits. The level itself sets the camera at wake and zooms it
 * before the win.
 */
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "engine/motion/Clip.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/levels/AquariumLevel/CleanDraggable.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

// The level, its fish and its water.
namespace Quilmar::LevelCleanAquariumFish {

class CleanAquariumFishLevel : public GameLevel {
 public:
  void StartLevel() override {
    GameLevel::StartLevel();
    HeartHandler::Instance().ShowHeart(true);
  }
  void EndLevel() override {
    // The win waits for the zoom to complete, so the base `EndLevel`, the sparkle and its sound
    // come after the camera has settled.
    Zoom(CameraController::Instance().Camera(), 9, 1).OnComplete({this, &CleanAquariumFishLevel::Win});
  }

  void OnWake() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(12, false);
  }

 private:
  void Win() {
    _blinkParticle->Play();
    GameLevel::EndLevel();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(1.5f);
  }

  Ref<Effect> _blinkParticle;

  BOOST_DESCRIBE_CLASS(CleanAquariumFishLevel, (GameLevel), (), (), (_blinkParticle))
};
CONTENT_TYPE(CleanAquariumFishLevel);

// Swims to and fro between two places. Its picture looks to the right.
class Fish : public Component {
 public:
  void ShowFish() {
    // Starts from full transparency, whatever tint the picture had, so the fade covers the whole
    // way.
    _sprite->SetTint({1, 1, 1, 0});
    Fade(*_sprite, 1, 1);
  }
  void StopMove() { _canMove = false; }

  void OnFirstFrame() override { _previousX = Position().x; }
  void OnFrame() override {
    if (!_canMove) return;
    // A triangle wave from 0 to 1 and back, so the fish turns without a jump. With a speed of 0.25
    // the share is 0.5 after 2 seconds, 1 after 4, 0.5 again after 6 and 0 after 8.
    auto share = static_cast<float>(1 - std::abs(std::fmod(Clock::Time() * _speed, 2.0) - 1));
    float x = Lerp(_left->Position().x, _right->Position().x, share);
    SetPosition({x, Position().y, Position().z});
    // An unchanged x keeps the last facing, so a fish that stands still for a frame does not flip.
    if (x != _previousX) Object().SetScale({x > _previousX ? 1.0f : -1.0f, 1, 1});
    _previousX = x;
  }

 private:
  Ref<SceneObject> _left;
  Ref<SceneObject> _right;
  Ref<Picture> _sprite = ".";
  float _speed = 0;  // lengths of its range a second
  bool _canMove = true;
  float _previousX = 0;

  BOOST_DESCRIBE_CLASS(Fish, (Component), (ShowFish, StopMove), (),
                       (_left, _right, _sprite, _speed, _canMove))
};
CONTENT_TYPE(Fish);

// The net goes into the tank and takes out every fish.
class StepFishRacket : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    _fishRacket->SetCantBack();
    // Bound before the step starts, so that a pick made too early is judged as wrong.
    _fishRacket->OnBeginDrag.Add(this, &StepFishRacket::OnCorrectStep);
  }
  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _fishRacket->SetCanBack();
    _fishRacket->SetInteractable(true);
    _fishRacket->OnBeginDrag.Add(this, &StepFishRacket::OnBeginDragCallback);
    _fishRacket->OnEndDrag.Add(this, &StepFishRacket::OnEndDragCallback);
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || IsEnding()) return;
    // Outside the tank nothing is caught, and what the bag already holds goes out of sight.
    if (!_fishRacket->IsChangeSortingOrder()) return HideCaught();
    auto fish = std::ranges::find_if(_fishes, [this](const Ref<Fish>& one) {
      return FlatDistance(one->Position(), _bigRacket->Position()) < _distance;
    });
    // One fish is caught per frame at most, and the return keeps the emptiness test for a later
    // frame. The step then ends when the net is let go.
    if (fish != _fishes.end()) return Catch(*fish);
    if (_fishes.empty()) Count();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _fishRacket->OnBeginDrag.RemoveAll();
    _fishRacket->OnEndDrag.RemoveAll();
    _fishRacket->SetCantBack();
    _fishRacket->Disable();
    // In the hand it is the bag and its catch that are seen.
    for (const auto& picture : _fishRacket->Object().FindAll<Picture>()) Fade(*picture, 0, 0.5f);
    // Waits as long as the fades above, so the net is switched off only once it cannot be seen.
    After(0.5f, [this] { _fishRacket->Object().SetActive(false); });
  }

 private:
  void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_fishRacket); }
  void OnBeginDragCallback() {
    _fishRacket->Object().SetAngle(180);
    _bigRacket->SetActive(true);
  }
  void OnEndDragCallback() {
    _fishRacket->Object().SetAngle(0);
    _bigRacket->SetActive(false);
    // Hides the catch before the step may end, because after that `OnFrame` no longer does it.
    HideCaught();
    if (IsStepCompleted()) EndStep();
  }

  // The fish is passed by value because the argument is an element of `_fishes`. Erasing shifts
  // that vector, and a reference would then name another fish or none when it is added to the bag.
  void Catch(Ref<Fish> fish) {
    AudioManager::Instance().PlaySound(ESound::CleanAquarium_catch_fish);
    // Must stop before it hangs on the bag: `OnFrame` would otherwise go on setting its place
    // between the two ends of its range.
    fish->StopMove();
    fish->Object().SetParent(&*_bigRacket);
    // A random shift of up to half a unit to either side keeps the caught fish from lying on one
    // another.
    fish->SetLocalPosition({Random::Range(-0.5f, 0.5f), 0, 0});
    std::erase(_fishes, fish);
    _fishesInRacket.push_back(fish);
  }
  void HideCaught() {
    // The list is not emptied, so fish hidden earlier are simply set inactive again.
    for (const auto& fish : _fishesInRacket) fish->Object().SetActive(false);
  }

  Ref<CleanDraggable> _fishRacket;
  Ref<SceneObject> _bigRacket;  // the net's bag
  float _distance = 0;
  std::vector<Ref<Fish>> _fishes;  // still in the tank
  std::vector<Ref<Fish>> _fishesInRacket;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(StepFishRacket, (Vessar::ConditionStep), (), (),
                       (_fishRacket, _bigRacket, _distance, _fishes))
};
CONTENT_TYPE(StepFishRacket);

// What draining and filling share: a pump on the tank's rim changes the water's height.
class PumpStep : public Vessar::ConditionStep {
 public:
  void CheckCorrectTool() { _draggable->OnBeginDrag.Add(this, &PumpStep::OnCorrectStep); }

 protected:
  // Swaps the held tool for the working pump, changes the water's height and cleans up afterwards.
  // `Count` comes last, so the condition is not met while the water still moves.
  Task Pump(ESound sound, SceneObject& water, float height) {
    LoopSounds::Of(*this).Play(sound);
    _draggable->Object().SetActive(false);
    _waterPump->SetActive(true);
    _animation->PlayLooped("Work");
    // Drops movements left on the water, which would pull at the same scale.
    KillTweens(water);
    co_await ScaleY(water, height, 3).Delay(0.5f);
    _animation->Stop();
    LoopSounds::Of(*this).Stop(sound);
    // Draining to 0 switches the water off, while filling to 0.8 leaves it in the tank.
    water.SetActive(height > 0);
    _waterPump->SetActive(false);
    Count();
  }
  void Finish() override {
    ConditionStep::Finish();
    // Takes off only this step's own listener, and leaves others on the tool alone.
    _draggable->OnBeginDrag.Remove(this, &PumpStep::OnCorrectStep);
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<SceneObject> _waterPump;
  Ref<ClipPlayer> _animation;
  float _distance = 0;

 private:
  void OnCorrectStep() { _judge.Judge(stepState == ::StepState::Playing, *_draggable); }

  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(PumpStep, (Vessar::ConditionStep), (CheckCorrectTool),
                       (_draggable, _waterPump, _animation, _distance), ())
};
CONTENT_TYPE(PumpStep);

// The pump is brought to the tank, and empties it.
class StepSuckWater : public PumpStep {
 public:
  void InitStep() override {
    PumpStep::InitStep();
    _draggable->SetCantBack();
    // Bound at init so that taking the pump before its turn is judged too.
    CheckCorrectTool();
  }
  void StartStep() override {
    PumpStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    _draggable->SetCanBack();
    _draggable->SetInteractable(true);
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_draggable->IsDragging()) return;
    // Either test is enough: the tool is near the target, or it lies over the dirty water away
    // from it.
    if (WayTo(*_draggable, *_target) < _distance || LiesOn(*_draggable, *_dirtyWater)) SuckWater();
  }

 private:
  void SuckWater() {
    _draggable->OnTimeout();
    Run(Pump(ESound::CleanAquarium_water_absorption, *_dirtyWater, 0));
  }

  Ref<SceneObject> _target;
  Ref<Picture> _dirtyWater;

  BOOST_DESCRIBE_CLASS(StepSuckWater, (PumpStep), (), (), (_target, _dirtyWater))
};
CONTENT_TYPE(StepSuckWater);

// Clean water comes in by itself.
class StepPumpWater : public PumpStep {
 public:
  void StartStep() override {
    PumpStep::StartStep();
    PumpWater();
  }

 private:
  void PumpWater() {
    // The player has no part in this step, so the tool is disabled before the pump runs.
    _draggable->Disable();
    // The water has to be active before `Pump` starts to raise it.
    _water->SetActive(true);
    Run(Pump(ESound::CleanAquarium_water_pump, *_water, 0.8f));
  }

  Ref<SceneObject> _water;

  BOOST_DESCRIBE_CLASS(StepPumpWater, (PumpStep), (), (), (_water))
};
CONTENT_TYPE(StepPumpWater);

// Plants, fish and bubbles come back.
class StepDecor : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    ConditionStep::InitStep();
    // Everything starts invisible, so that `ShowDecor` can bring it in even though the parent is
    // switched on at once.
    for (const auto& item : _decorItems) item->SetTint({1, 1, 1, 0});
    for (const auto& bubble : _bubbles) bubble->SetScale(0);
    _glassClean->SetTint({1, 1, 1, 0});
  }
  void StartStep() override {
    ConditionStep::StartStep();
    _decor->SetActive(true);
    // Both panes fade over the same half second, so the dirty glass turns into the clean one.
    Fade(*_glassDirty, 0, 0.5f);
    Fade(*_glassClean, 1, 0.5f);
    Run(ShowDecor());
  }

 private:
  Task ShowDecor() {
    for (const auto& item : _decorItems) {
      Fade(*item, 1, 1);
      // The wait is shorter than the fade, so the items overlap. With five items the last one
      // starts after about 0.4 seconds and is fully seen after 1.4, while the loop is left after
      // 0.5.
      co_await Seconds(0.1);
    }
    for (const auto& fish : _fishes) {
      // Switched on before the fade, which then starts from transparent.
      fish->Object().SetActive(true);
      fish->ShowFish();
    }
    // These tweens are not awaited: the count follows at once, while bubbles, fish and the last
    // items are still appearing.
    for (const auto& bubble : _bubbles) Scale(*bubble, 1, 1).Delay(Random::Range(0.1f, 0.3f)).Loops(-1);
    Count();
  }

  Ref<SceneObject> _decor;
  Ref<Picture> _glassDirty;
  Ref<Picture> _glassClean;
  std::vector<Ref<Fish>> _fishes;
  std::vector<Ref<Picture>> _decorItems;
  std::vector<Ref<SceneObject>> _bubbles;

  BOOST_DESCRIBE_CLASS(StepDecor, (Vessar::ConditionStep), (), (),
                       (_decor, _glassDirty, _glassClean, _fishes, _decorItems, _bubbles))
};
CONTENT_TYPE(StepDecor);

}  // namespace Quilmar::LevelCleanAquariumFish
