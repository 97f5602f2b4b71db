/*
 * Takes a kettle from the tap to the bowl in four tool steps: it is filled, set on its base,
 * plugged in, then boiled and poured. Each step waits for its tool to snap into place, which
 * arrives as OnSnapitem, and calls EndStep when its own work is over. Longer work runs as a
 * coroutine, so the order of its awaits is the order seen on screen. The boiling step hands the
 * pouring to a twin object and ends only when that twin raises OnComplete.
 */
#include "game/framework/DelayedCallExtension.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/flyin/LevelObject.h"
#include "game/kits/phase/LimitMovementArea.h"
#include "game/kits/tool/HandlerToolStep.h"
#include "game/levels/InstantNoodlesLevel/Noodles.h"
#include "game/levels/InstantNoodlesLevel/Pouring.h"

namespace Noodles {

// Under the tap it fills, and its lid shuts.
class KettleOpen : public HandlerToolStep {
 protected:
  void OnSnapitem() override { Run(FillUp()); }

 private:
  Task FillUp() {
    co_await Move(*this, _tfInteracMove->LocalPosition(), 0.2f).Local();
    LoopSounds::Of(*this).Play(ESound::SFX_Matcha_WaterFlow);
    _waterFlow->SetActive(true);
    // This wait keeps the tap running: the flow and its sound stop only when the water has reached
    // its full height, three seconds later.
    co_await ScaleY(*_waterInKettle, 1, 3);
    _waterFlow->SetActive(false);
    LoopSounds::Of(*this).StopAll();
    _kettleOpen->SetActive(false);
    _kettleClose->SetActive(true);
    EndStep();
    Log::Info("End Step");
  }

  Ref<SceneObject> _tfInteracMove;
  Ref<SceneObject> _waterInKettle;
  Ref<SceneObject> _waterFlow;
  Ref<SceneObject> _kettleOpen;
  Ref<SceneObject> _kettleClose;

  BOOST_DESCRIBE_CLASS(KettleOpen, (HandlerToolStep), (), (),
                       (_tfInteracMove, _waterInKettle, _waterFlow, _kettleOpen, _kettleClose))
};
CONTENT_TYPE(KettleOpen);

// The full kettle goes onto its base. Near the noodles it slips out of the hand: its water is still cold.
class KettleClose : public HandlerToolStep {
 public:
  void StartStep() override {
    HandlerToolStep::StartStep();
    TryNextHint();
  }

  // Checks each frame how near the kettle has come to _tfDontMove. At 1.9 the drag is broken off
  // and the kettle sent back; at exactly 2 it is left alone.
  void OnFrame() override {
    HandlerToolStep::OnFrame();
    DraggableTool& tool = *_toolDraggableToolStep;
    if (!tool.IsEnabled() || WayTo(tool, *_tfDontMove) >= 2) return;
    OnEndDragCallback();
    // Interaction stays off until the return has arrived, so the kettle cannot be caught again on
    // its way back.
    tool.SetInterac(false);
    tool.ReturnToStartPosition({this, [this] { _toolDraggableToolStep->SetInterac(true); }});
  }

 protected:
  // The kettle on the base is a separate object: this one vanishes as the other appears, and later
  // steps work with that one.
  void OnSnapitem() override {
    Object().SetActive(false);
    _kettleBoil->SetActive(true);
    EndStep();
  }

 private:
  Ref<SceneObject> _kettleBoil;
  Ref<SceneObject> _tfDontMove;

  BOOST_DESCRIBE_CLASS(KettleClose, (HandlerToolStep), (), (), (_kettleBoil, _tfDontMove))
};
CONTENT_TYPE(KettleClose);

// The plug goes into the socket.
class Wire : public HandlerToolStep {
 public:
  void StartStep() override {
    HandlerToolStep::StartStep();
    _collider->SetEnabled(true);
  }

 protected:
  void OnSnapitem() override { Run(PlugIn()); }

 private:
  Task PlugIn() {
    Log::Info("Snap");
    // The limit is lifted before the move, or it could hold the plug inside its area and away from
    // the socket.
    _limitMove->SetEnabled(false);
    co_await Move(*this, _snapPosition->LocalPosition(), 0.1f).Local();
    co_await Scale(*this, 1, 0.2f);
    AudioManager::Instance().PlaySound(ESound::SFX_BtnClick);
    EndStep();
  }

  Ref<SceneObject> _wireMovePosition;
  Ref<LimitMovementArea> _limitMove;

  BOOST_DESCRIBE_CLASS(Wire, (HandlerToolStep), (), (), (_wireMovePosition, _limitMove))
};
CONTENT_TYPE(Wire);

// Switched on, it boils for three seconds; then it is carried to the bowl, where its twin pours.
class KettleBoil : public HandlerToolStep {
 public:
  // Dragging is switched off after the base has started the step, so it is off whatever the base
  // sets. It comes back only after the boil, when the camera has zoomed out again. Until then the
  // button is the way forward.
  void StartStep() override {
    TryNextHint();
    HandlerToolStep::StartStep();
    _toolDraggableToolStep->SetInterac(false);
    _button2D->OnPick.Add(this, &KettleBoil::OnClick);
    _kettleRotation->OnComplete.Add(this, &KettleBoil::OnCompleteRotation);
    ZoomInCam();
  }

  // Covers a kettle that is disabled in the middle of its boil, when OnBoiled has not yet silenced
  // it.
  void OnDisabled() override { StopBoilingSound(); }

 protected:
  void OnSnapitem() override { Run(HandOverToTwin()); }

 private:
  void OnClick() {
    AudioManager::Instance().PlaySound(ESound::SFX_Oven_Click);
    // The button counts once. A second press would start another endless wiggle and another
    // three-second timer.
    _button2D->OnPick.Remove(this, &KettleBoil::OnClick);
    LevelRest::OnChange.Add(this, &KettleBoil::OnRest);
    _tweenRotation = TurnTo(*this, {0, 1, 1}, 0.2f).Loops(-1, ELoop::BackAndForth);
    AudioManager::Instance().PlaySound(ESound::SFX_Boiling_2);
    _spriteKettle->SetImage(_kettleOn);
    _onGreen->SetImage(_kettleGreen);
    _onGreen->SetEnabled(true);
    _fxSmoke->Play();
    InvokeDelay(*this, 3, [this] { OnBoiled(); });
  }

  void OnBoiled() {
    // The wiggle loops without end, so it must be killed before the turn to the final pose, or
    // both would drive the same rotation.
    _tweenRotation.Kill();
    _onGreen->SetImage(_kettleOnRed);
    AudioManager::Instance().PlaySound(ESound::SFX_CupCake_Ting);
    StopBoilingSound();
    TurnTo(*this, {1, 1, 1}, 0.1f);
    _fxSmoke->Stop();
    TryNextHint();
    ZoomOutCam();
  }

  // The sound and the OnRest listener go together: if the listener stayed, the end of a later rest
  // would start the boiling sound again.
  void StopBoilingSound() {
    AudioManager::Instance().StopSound(ESound::SFX_Boiling_2);
    LevelRest::OnChange.Remove(this, &KettleBoil::OnRest);
  }

  void OnRest(bool rests) {
    // Stopped in both cases, so that after a rest the sound starts afresh and not on top of one
    // still playing.
    AudioManager::Instance().StopSound(ESound::SFX_Boiling_2);
    if (rests) return _fxSmoke->Stop();
    AudioManager::Instance().PlaySound(ESound::SFX_Boiling_2, 1, 0, true);
    Log::Info("PlaySound");
    _fxSmoke->Play();
  }

  static void ZoomInCam() {
    Log::Info("Zoom");
    LookAt({2, 2.8f}, 4, 1);
  }
  // Dragging returns about 1.2 seconds after the boil: 0.2 of delay, then 1 for the camera, whose
  // arrival calls back.
  void ZoomOutCam() {
    AfterReal(0.2f, [this] {
      LookAt({0, 0}, 8, 1, {this, [this] { _toolDraggableToolStep->SetInterac(true); }});
    });
  }

  // The step does not end here but in OnCompleteRotation. No await follows the hiding of this
  // object, so the twin is shown in the same go.
  Task HandOverToTwin() {
    co_await Move(*this, _tfMove->LocalPosition(), 0.2f).Local();
    Object().SetActive(false);
    _kettleRotation->Object().SetActive(true);
  }

  void OnCompleteRotation() {
    // False hides the twin. Steep has already done so by the time it raises OnComplete, so this
    // only confirms it.
    _kettleRotation->Disable(false);
    EndStep();
  }

  Ref<SceneObject> _tfMove;
  Ref<KettleRotation> _kettleRotation;
  Ref<Common::Button2D> _button2D;
  Image _kettleOn;
  Image _kettleOnRed;
  Image _kettleGreen;
  Ref<Picture> _spriteKettle;
  Ref<Picture> _onGreen;  // the lamp
  Ref<Effect> _fxSmoke;
  Tween _tweenRotation;

  BOOST_DESCRIBE_CLASS(KettleBoil, (HandlerToolStep), (), (),
                       (_tfMove, _kettleRotation, _button2D, _kettleOn, _kettleOnRed, _kettleGreen,
                        _spriteKettle, _onGreen, _fxSmoke))
};
CONTENT_TYPE(KettleBoil);

}  // namespace Noodles
