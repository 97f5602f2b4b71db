/*
 * Carries the ice and beans through their preparation: a machine is switched on, ice is blended,
 * poured and scooped, beans are cooked and ingredients are poured. The switch waits for a press
 * and the scooping for a dragged tool; the others start their animations at once and call EndStep
 * when these complete. Blending and pouring ice also stop their sounds in OnDisabled, so leaving
 * early doesn't keep them playing.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/placing/PlacingStep.h"

namespace ShavedIceLevel {

// A machine is switched on.
class StepOnOff : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _buttonObject->SetInteractable(true);
    _buttonObject->OnButtonPressed.Add(this, &StepOnOff::OnPressed);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    _buttonObject->SetInteractable(false);
    // Without this a later press of the same button would call EndStep on a step that is over.
    _buttonObject->OnButtonPressed.Remove(this, &StepOnOff::OnPressed);
  }

 private:
  void OnPressed() {
    AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
    EndStep();
  }

  Ref<ButtonObject> _buttonObject;

  BOOST_DESCRIBE_CLASS(StepOnOff, (Vessar::ConditionStep), (), (), (_buttonObject))
};
CONTENT_TYPE(StepOnOff);

// The cubes rattle, and then the snow does.
class StepBlendingIce : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    _iceCubeAnimation->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blender);
    _iceCubeAnimation->OnComplete.Add(this, &StepBlendingIce::OnCubesCrushed);
    _iceShavedAnimation->OnComplete.Add(this, &StepBlendingIce::OnShaved);
    // This event is reached through the class and not through an object of the step, so FallSilent
    // has to take the listener off again.
    LevelRest::OnChange.Add(this, &StepBlendingIce::OnRest);
  }
  void OnDisabled() override { FallSilent(); }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    FallSilent();
  }

 private:
  // The second animation starts where the first completes, and its own completion leads to EndStep
  // through OnShaved.
  void OnCubesCrushed() {
    _iceCubeAnimation->Kill();
    _iceCubeAnimation->Object().SetActive(false);
    _iceShavedAnimation->Object().SetActive(true);
    _iceShavedAnimation->Play();
  }

  void OnShaved() {
    _iceShavedAnimation->Kill();
    EndStep();
  }

  void OnRest(bool rests) {
    // The sound is stopped in both cases, so coming back from a rest starts it once and doesn't
    // lay a second one over it.
    AudioManager::Instance().StopSound(ESound::SFX_Blender);
    if (!rests) AudioManager::Instance().PlaySound(ESound::SFX_Blender);
  }

  // Finish and OnDisabled both come here, so it must bear being called twice.
  void FallSilent() {
    LevelRest::OnChange.Remove(this, &StepBlendingIce::OnRest);
    AudioManager::Instance().StopSound(ESound::SFX_Blender);
  }

  Ref<TweenPlayer> _iceCubeAnimation;
  Ref<TweenPlayer> _iceShavedAnimation;

  BOOST_DESCRIBE_CLASS(StepBlendingIce, (Vessar::ConditionStep), (), (),
                       (_iceCubeAnimation, _iceShavedAnimation))
};
CONTENT_TYPE(StepBlendingIce);

// The tilted jug empties as the bowl fills, and goes back onto the blender.
class StepPourIceShaved : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    Sequence jug(*this);
    // Each picture fades out while the next fades in, and the last just fades out. Three pictures
    // take three stages, 1.08 s, and leave the jug empty.
    for (std::size_t i = 0; i < _iceInJug.size(); ++i) {
      jug.Then(Fade(*_iceInJug[i], 0, kStage));
      if (i + 1 < _iceInJug.size()) jug.With(Fade(*_iceInJug[i + 1], 1, kStage));
    }
    Sequence bowl(*this);
    // The bowl runs the other way: the first picture fades in alone, each later one replaces the
    // one before it, and the last stays.
    for (std::size_t i = 0; i < _iceInBowl.size(); ++i) {
      bowl.Then(Fade(*_iceInBowl[i], 1, kStage));
      if (i > 0) bowl.With(Fade(*_iceInBowl[i - 1], 0, kStage));
    }
    AudioManager::Instance().PlaySound(ESound::SFX_Salt_Drop);
    // The jug alone is waited for. With three pictures there and four in the bowl, the bowl fills
    // until 1.44 s while the jug starts back at 1.08 s.
    Run(PutBackAfter(jug));
  }
  // If the step is disabled during the pouring, the stop in PutBackAfter may not be reached.
  void OnDisabled() override { AudioManager::Instance().StopSound(ESound::SFX_Salt_Drop); }

 private:
  static constexpr float kStage = 0.36f;

  Task PutBackAfter(Tween pouring) {
    co_await pouring;
    AudioManager::Instance().StopSound(ESound::SFX_Salt_Drop);
    // The move isn't awaited, but it lasts as long as the turn that is, so both are done before
    // the twins are swapped.
    Move(*_jugTarget, _blenderJug->Position(), 0.5f);
    co_await Turn(*_jugTarget, _blenderJug->Angle(), 0.5f);
    _jugTarget->SetActive(false);
    _blenderJug->SetActive(true);
    EndStep();
  }

  Ref<SceneObject> _blenderJug;
  Ref<SceneObject> _jugTarget;          // its twin, which pours
  std::vector<Ref<Picture>> _iceInJug;  // the fullest first
  std::vector<Ref<Picture>> _iceInBowl;

  BOOST_DESCRIBE_CLASS(StepPourIceShaved, (Vessar::ConditionStep), (), (),
                       (_blenderJug, _jugTarget, _iceInJug, _iceInBowl))
};
CONTENT_TYPE(StepPourIceShaved);

// Five scoops go from the blender into the bowl.
class StepScoopIce : public PlacingStep {
 public:
  void OnFrame() override {
    if (stepState != ::StepState::Playing || !_draggable->IsDragging() || _count >= kScoops) return;
    // The visible ice in the tool is the mark of a full scoop: an empty one looks for the blender,
    // a full one for the bowl.
    if (!_iceInTool->IsActive()) {
      if (!_isPickup && IsIn(*_blenderTargetSr, *_iceInTool)) Run(PickUp());
    } else if (!_isPlace && IsIn(*_bowlTargetSr, *_iceInTool)) {
      Run(Place());
    }
  }

 protected:
  std::vector<Ref<Vessar::Draggable>> Tools() const override { return {_draggable}; }

  void Finish() override {
    PlacingStep::Finish();
    _draggable->SetInteractable(false);
    KillTweens(*_draggable);
    MoveX(*_draggable, 15, 0.5f).Delay(0.2f).OnComplete({this, [this] {
                                                           _draggable->Object().SetActive(false);
                                                         }});
  }

 private:
  static constexpr std::size_t kScoops = 5;

  // Both wait by the clock and not for their turns, which others may kill.
  Task PickUp() {
    // The flag stays up through the whole trip and falls at the end of Place, so a new scoop can't
    // begin before the tool is level again. From one pickup to the next it takes at least 0.3 +
    // 0.3 + 0.2 = 0.8 s.
    _isPickup = true;
    Dip();
    co_await Seconds(0.3f);
    _iceInTool->SetActive(true);
    Turn(*_draggable, 0, 0.2f).Local();
    // Here the count is still that of finished scoops, so the blender goes through frames 1 to 5
    // and the bowl, in Place, through 0 to 4.
    ShowFrame(_iceInBlender, _count + 1);
  }

  Task Place() {
    _isPlace = true;
    Dip();
    co_await Seconds(0.3f);
    _iceInTool->SetActive(false);
    Turn(*_draggable, 0, 0.2f).Local();
    ShowFrame(_iceInBowl, _count);
    // After the fifth scoop the count equals kScoops, and OnFrame starts nothing more even when
    // the flags are cleared below.
    if (++_count == kScoops) EndStep();
    co_await Seconds(0.2f);
    _isPickup = _isPlace = false;
  }

  void Dip() {
    // An earlier turn may still be running and would pull against the dip. The dip's 0.3 s match
    // the waits in PickUp and Place.
    KillTweens(*_draggable);
    Turn(*_draggable, 10, 0.3f).Local();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<Picture> _blenderTargetSr;
  Ref<Picture> _bowlTargetSr;
  Ref<SceneObject> _iceInTool;  // its place is what must be over the blender and the bowl
  std::vector<Ref<SceneObject>> _iceInBlender;
  std::vector<Ref<SceneObject>> _iceInBowl;
  bool _isPickup = false;
  bool _isPlace = false;
  std::size_t _count = 0;

  BOOST_DESCRIBE_CLASS(StepScoopIce, (PlacingStep), (), (),
                       (_draggable, _blenderTargetSr, _bowlTargetSr, _iceInTool, _iceInBlender, _iceInBowl))
};
CONTENT_TYPE(StepScoopIce);

// Four looks, a second from each to the next.
class StepCookingRedBean : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // The three fades run one after another, so the step takes 3 s. Each begins with the picture
    // that the one before has brought in.
    Sequence(*this)
        .Then(CrossFade(*this, *_redBean1, *_redBean2, 1))
        .Then(CrossFade(*this, *_redBean2, *_redBean3, 1))
        .Then(CrossFade(*this, *_redBean3, *_redBean4, 1))
        .OnComplete({this, &StepCookingRedBean::EndStep});
  }

 private:
  Ref<Picture> _redBean1;
  Ref<Picture> _redBean2;
  Ref<Picture> _redBean3;
  Ref<Picture> _redBean4;

  BOOST_DESCRIBE_CLASS(StepCookingRedBean, (Vessar::ConditionStep), (), (),
                       (_redBean1, _redBean2, _redBean3, _redBean4))
};
CONTENT_TYPE(StepCookingRedBean);

// Something runs out of its vessel and appears where it lands.
class StepPourIngredient : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    // The fade sets the length of the step; the sound has no say in it and may be left out.
    CrossFade(*this, _fadeOutList, _fadeInList, _pouringTime)
        .OnComplete({this, &StepPourIngredient::EndStep});
    if (_sound) _sound->Play();
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    // Unless the flag is set, the sound is left to run on after the step.
    if (_stopSoundOnEnd && _sound) _sound->Stop();
  }

 private:
  float _pouringTime = 1;
  Ref<PlaySound> _sound;
  bool _stopSoundOnEnd = false;
  std::vector<Ref<Picture>> _fadeInList;
  std::vector<Ref<Picture>> _fadeOutList;

  BOOST_DESCRIBE_CLASS(StepPourIngredient, (Vessar::ConditionStep), (), (),
                       (_pouringTime, _sound, _stopSoundOnEnd, _fadeInList, _fadeOutList))
};
CONTENT_TYPE(StepPourIngredient);

}  // namespace ShavedIceLevel
