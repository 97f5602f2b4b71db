/*
 * Takes the cake tin through two drops and the baking between them. One release handler serves
 * both drops: it measures the way to the current target, and a flag chooses between oven and
 * plate. After the first drop the doors and the baking are driven from outside through the public
 * methods, and SetActiveButIgnoreDistance then turns the same item towards the plate. All the
 * animations share one tween field, so the stages are meant to follow each other and not to
 * overlap.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/StepConditionDetector.h"

namespace Vessar {

// The tin is dropped into the oven, bakes, and is then dropped onto the plate, which counts one condition.
class CakeMold : public Draggable {
 public:
  Event<> OnCompleteOvenStep;

  // True shows the second door and hides the first, so true means shut. The list needs at least
  // two entries, as `at` throws on a missing one.
  void ActiveOvenDoor(bool value) {
    _ovenDoors.at(0)->SetActive(!value);
    _ovenDoors.at(1)->SetActive(value);
  }

  void TurnOnOven() {
    AudioManager::Instance().PlaySound(ESound::SFX_Tap);
    // The glow takes 0.8 s and a pause 0.1 s; then the knob runs back for 4 s like a timer while
    // the sponge appears and moves. The sponge is fully visible after 3.2 s of that, before it
    // stops moving. StopHeat comes at 4.9 s, and the door can be tapped at 5.9 s.
    _sq = Sequence(*this)
              .Then(Fade(*_ovenHeatRenderer, 1, 0.8f).OnStart({this, &CakeMold::StartHeat}))
              .Wait(0.1f)
              .Then(Turn(*_ovenButton, 0, 4).Ease(EEase::Linear))
              .With(Fade(*_spongeCake, 1, 3.2f))
              .With(MoveY(*_spongeCake, -0.45f, 4).Local())
              .Call({this, &CakeMold::StopHeat})
              .Wait(1)
              .Call({this, [this] {
                       TapToOpenOvenDoor->SetActive(true);
                       OnCompleteOvenStep.Raise();
                     }});
  }

  // It can be taken out of the oven, and belongs on the plate.
  void SetActiveButIgnoreDistance(SceneObject& plate) {
    // Target and flag change together, because OnColliderUp measures against the one and branches
    // on the other. The distance limit holds for the plate as well.
    _detectTransform = plate;
    _moveToTable = true;
    ResetStartPosition();
  }

  void OnColliderUp() override {
    if (!IsDragging()) return;
    // A drop at exactly `_distance` still counts. With a limit of 1.5, a drop at 1.6 is left to
    // the base class.
    if (WayTo(*this, *_detectTransform) > _distance) return Draggable::OnColliderUp();
    Lock();
    AudioManager::Instance().PlaySound(ESound::Put_In);
    _moveToTable ? MoveToTable() : MoveToOven();
  }

 private:
  void MoveToOven() {
    // A scale tween still running from the drag would pull against the shrinking below.
    _scaleTween.Kill();
    _sq = Sequence(*this)
              .Then(Move(*this, _detectTransform->Position(), 0.2f))
              .With(Scale(*this, 0.5f, 0.2f))
              .Call({this, [this] {
                       // Taken after the shrinking has ended, so it records the half size and not
                       // a value on the way there.
                       _startScale = Object().Scale().XY();
                       ActiveOvenDoor(false);
                       TapToCloseOvenDoor->SetActive(true);
                     }});
  }

  void MoveToTable() {
    // The condition counts 0.7 s after the drop, when the tin has settled on the plate.
    _sq = Sequence(*this)
              .Then(Move(*this, _detectTransform->Position(), 0.2f))
              .Wait(0.5f)
              .Call({this, [] { StepConditionDetector::CountAction.Raise(); }});
  }

  void StartHeat() {
    _ovenSound->Play();
    // Winds the knob up, which gives the 4 s turn back to 0 in TurnOnOven its way to go.
    _ovenButton->SetLocalAngles({0, 0, 135});
  }

  void StopHeat() {
    // This fade is not part of the sequence. It runs during the one-second wait and is over before
    // the door can be tapped.
    Fade(*_ovenHeatRenderer, 0, 0.5f);
    _ovenSound->Stop();
    _doneSound->Play();
  }

  Ref<Picture> _ovenHeatRenderer;
  Ref<Picture> _spongeCake;
  Ref<SceneObject> _detectTransform;
  Ref<SceneObject> _ovenButton;
  float _distance = 0;                       // how near to its target a drop must be
  std::vector<Ref<SceneObject>> _ovenDoors;  // open, then shut
  Ref<SceneObject> TapToCloseOvenDoor;
  Ref<SceneObject> TapToOpenOvenDoor;
  Ref<PlaySound> _ovenSound;
  Ref<PlaySound> _doneSound;
  Tween _sq;
  bool _moveToTable = false;

  BOOST_DESCRIBE_CLASS(CakeMold, (Draggable),
                       (OnCompleteOvenStep, ActiveOvenDoor, TurnOnOven, SetActiveButIgnoreDistance), (),
                       (_ovenHeatRenderer, _spongeCake, _detectTransform, _ovenButton, _distance, _ovenDoors,
                        TapToCloseOvenDoor, TapToOpenOvenDoor, _ovenSound, _doneSound))
};
CONTENT_TYPE(CakeMold);

}  // namespace Vessar
