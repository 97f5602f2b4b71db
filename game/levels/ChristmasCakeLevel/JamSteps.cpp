// At the stove.
#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "engine/draw/Shapes.h"
#include "game/kits/common/LoopSounds.h"
#include "game/levels/ChristmasCakeLevel/CakeClipStep.h"
#include "game/levels/ChristmasCakeLevel/Props.h"

namespace ChristmasCakeLevel {

// CakeClipStep is defined in a header that CakeSteps.cpp includes too, so it is registered in one
// source file only.
CONTENT_TYPE(CakeClipStep);

class PutLemonToStove : public CakeClipStep {
 public:
  void SubcribeEventDrag() override {
    PlayOnCue(ESound::ChristmasCake_Squeeze_Lemon);
    // The goal is worked out through the level camera when the lemon lands, so it follows the view
    // at that moment and isn't a fixed place in the world.
    _lemonPlate->SetCallbackDone({this, [this] {
                                    MoveX(*_tfPlate, Camera::Level().ViewToWorld({-0.5f, 0}).x, 0.5f);
                                  }});
    Expect(*_lemonPlate, _tfLemonPlate, "PourLemon", kSilent);
  }

 private:
  Ref<LemonPlate> _lemonPlate;
  Ref<SceneObject> _tfLemonPlate;
  Ref<SceneObject> _tfPlate;  // what the lemon lay on

  BOOST_DESCRIBE_CLASS(PutLemonToStove, (CakeClipStep), (), (), (_lemonPlate, _tfLemonPlate, _tfPlate))
};
CONTENT_TYPE(PutLemonToStove);

class PutStrawberryToStove : public CakeClipStep {
 public:
  void SubcribeEventDrag() override {
    PlayOnCue(ESound::ChristmasCake_Put_In);
    Expect(*_strawberryPlate, _tfStrawberryPlate, "PourStrawberry", kSilent);
  }

 private:
  Ref<StrawberryPlate> _strawberryPlate;
  Ref<SceneObject> _tfStrawberryPlate;

  BOOST_DESCRIBE_CLASS(PutStrawberryToStove, (CakeClipStep), (), (), (_strawberryPlate, _tfStrawberryPlate))
};
CONTENT_TYPE(PutStrawberryToStove);

// One press cooks the jam. The counter is only for show: the clip says when it is done.
class Cooking : public CakeClipStep {
 public:
  void InitStep() override {
    CakeClipStep::InitStep();
    _txtNumber->Object().SetActive(false);
  }

  void StartStep() override {
    _txtNumber->SetText("0");
    // This listener is added at the start and not in InitStep, because an earlier step on the same
    // relay clears its listeners in Finish and would take this one with them.
    Relay().OnEndEvent.Add(this, &Cooking::SwitchOff);
    CakeClipStep::StartStep();
  }

  void SubcribeEventDrag() override {
    _stoveButton->SetCallbackWithAction({this, &Cooking::SwitchOn}, {}, {});
  }

 private:
  void SwitchOn() {
    LoopSounds::Of(Object()).Play(ESound::ChristmasCake_Machine);
    // Without this, a second press would restart the clip and the counter.
    _stoveButton->RemoveAllEvent();
    ShowHeat(true);
    _animation->Play("Cooking");
    _txtNumber->Object().SetActive(true);
    InscreaseNumber();
  }

  // The count runs evenly for the length of the clip, so both finish together. Only full tens are
  // shown: 47 gives 4.7, is cut to 4 and reads 40, and 100 appears only at the very end.
  void InscreaseNumber() {
    auto showTens = [this](float value) {
      _txtNumber->SetText(std::to_string(static_cast<int>(value / 10) * 10));
    };
    Animate(*this, 0, 100, _animation->Length("Cooking"), showTens).Ease(EEase::Linear);
  }

  // Called by the relay when the clip ends. The heat goes off at once, and the step ends a little
  // later, so the stove is seen to stop first.
  void SwitchOff() {
    LoopSounds::Of(Object()).Stop(ESound::ChristmasCake_Machine);
    ShowHeat(false);
    _fxSmoke->Stop();
    After(1, [this] { EndStep(); });
  }

  void ShowHeat(bool isOn) {
    _goButtonOn->SetActive(isOn);
    _goElectricOn->SetActive(isOn);
  }

  Ref<StoveButton> _stoveButton;
  Ref<SceneObject> _goButtonOn;
  Ref<SceneObject> _goElectricOn;
  Ref<Label> _txtNumber;
  Ref<Effect> _fxSmoke;

  BOOST_DESCRIBE_CLASS(Cooking, (CakeClipStep), (), (),
                       (_stoveButton, _goButtonOn, _goElectricOn, _txtNumber, _fxSmoke))
};
CONTENT_TYPE(Cooking);

}  // namespace ChristmasCakeLevel
