// An old handbag is washed, its cracks are filled and sanded, and it is painted anew: eight tools in turn.
#include "engine/base/Log.h"
#include "engine/motion/Tween.h"
#include "game/kits/common/Cards.h"
#include "game/kits/phase/StepBase.h"
#include "game/kits/rubbing/SetVibration.h"
#include "game/levels/HandbagLevel/Tools.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::HandBag {

// The step's object slides in with its tool. Each time that is let go, the card is done or the tool goes
// back.
class BagStep : public StepBase {
 protected:
  // Called from a step's StartStep, before the tool can tell it anything. The three handlers are
  // virtual, so the tool reaches a step's own OnPress, OnDrag or OnRelease where it has one. The
  // tool ignores the handlers if its events were removed earlier.
  void Begin(BagTool& tool, ESound rubbing = ESound::None) {
    StepBase::StartStep();
    _tool = tool;
    if (_playSoundStep) _playSoundStep->SetSound(rubbing);
    tool.SetCallback({this, &BagStep::OnPress}, {this, &BagStep::OnDrag}, {this, &BagStep::OnRelease});
  }
  Tween SlideIn(float x = 0.3f) { return MoveX(*this, x, 1).Local().Ease(EEase::OutBack); }
  void ScaleBrush(float x, float y) {
    // Multiplies the size the brush has now, so calls add up: 0.8 twice leaves 0.64 of the first
    // size.
    const Vec2 size = _scratchCard->BrushSize();
    _scratchCard->SetBrushSize({size.x * x, size.y * y});
  }

  // Measuring rests while the tool rubs; Measure switches it on again after the release.
  virtual void OnPress() { _scratchCard->SetMeasuring(false); }
  virtual void OnDrag() {}
  virtual void OnRelease() { Run(Measure()); }

  // Steps that override this call it first and then undo what they switched on themselves. PutDown
  // is kept apart for a step that must leave its card as the player made it.
  void Finish() override {
    StepBase::Finish();
    Cards::Finish(*_scratchCard);
    PutDown();
  }
  void PutDown() {
    _scratchCard->SetInput(false);
    _scratchCard->SetMeasuring(false);
    VibrationManager::Instance().StopVibrate();
    if (_playSoundStep) _playSoundStep->SetEnabled(false);
  }

  // Not the tool's field of the same name: this one is measured and finished, while the tool's own
  // takes the finger when it is pressed.
  Ref<ScratchCard> _scratchCard;
  Ref<PlaySoundStep> _playSoundStep;  // the sprayer has none

 private:
  // Runs after a release. The card gets one frame with measuring on before its progress is read.
  // At 0.94 the tool glides home and the step goes on; at 0.95 or more the step ends.
  Task Measure() {
    _scratchCard->SetMeasuring(true);
    co_await NextFrame();
    _currentProgress = Cards::WorkDone(*_scratchCard);
    if (_currentProgress < 0.95f) {
      _tool->ResetPosition();
      co_return;
    }
    // The events are cleared before anything else ends, so a press or release from here on cannot
    // start a second measurement. Then the tool locks itself, and the step closes last.
    _tool->RemoveAllEvent();
    _tool->EndStep();
    EndStep();
  }

  Ref<BagTool> _tool;
  float _currentProgress = 0;

  BOOST_DESCRIBE_CLASS(BagStep, (StepBase), (), (_scratchCard, _playSoundStep), ())
};
CONTENT_TYPE(BagStep);

// The bag comes, and is sprayed wet.
class Step1 : public BagStep {
 public:
  void InitStep() override {
    CameraController::Instance().SetSize(5.2f, false);
    CameraController::Instance().SetPosition(0, 0);
    Run(DelaySetup());
  }
  void StartStep() override {
    Begin(*_sprayerItem);
    // The holder moves first and the step's own object slides in when it has arrived, so the two
    // movements follow one another.
    MoveY(*_stepHolder, -0.5f, 1).Local().Ease(EEase::OutBack).OnComplete({this, [this] { SlideIn(); }});
  }

 private:
  Task DelaySetup() {
    co_await Seconds(0.15);
    // Steps that need an early measurement switch their own card on again when they start.
    for (const auto& card : _listEraseProgress) card->SetMeasuring(false);
  }
  void OnPress() override {
    BagStep::OnPress();
    // This sound and the effect below run on until StopSpraying ends them both.
    AudioManager::Instance().PlaySound(ESound::Spray2_HandBag, 1, 0, true);
    _sprayerItem->FxSpray().Play();
  }
  void OnRelease() override {
    // The measurement waits a frame for its result, so the spray is stopped at once, whether or
    // not the card turns out to be done.
    BagStep::OnRelease();
    _sprayerItem->StopSpraying();
  }
  void Finish() override {
    BagStep::Finish();
    // It may have been taken again while the card was read, and that release is no longer told.
    _sprayerItem->StopSpraying();
    Fade(*_spriteSpray, 0, 0.6f);
  }

  Ref<SprayerItem> _sprayerItem;
  Ref<Picture> _spriteSpray;
  Ref<SceneObject> _stepHolder;
  std::vector<Ref<ScratchCard>> _listEraseProgress;

  BOOST_DESCRIBE_CLASS(Step1, (BagStep), (), (),
                       (_sprayerItem, _spriteSpray, _stepHolder, _listEraseProgress))
};
CONTENT_TYPE(Step1);

// It is lathered.
class Step2 : public BagStep {
 public:
  void InitStep() override { Run(DelaySetup()); }
  void StartStep() override {
    Begin(*_brushItem, ESound::Brush_Soap_HandBag);
    _brushItem->SetInputOffset();
    ScaleBrush(1.2f, 1.2f);
    // Restore mode makes the brush bring the card's picture out, where the erasing steps take it
    // away.
    _scratchCard->SetMode(EScratch::Restore);
    _boxCollider->SetEnabled(true);
    SlideIn();
  }

 private:
  Task DelaySetup() {
    co_await Seconds(0.15);
    Log::Info("Fill");
  }
  // The foam stays as the player has spread it.
  void Finish() override {
    // Goes past BagStep::Finish to the base, because that one would also run Cards::Finish on the
    // foam. PutDown still has to be called, or the card would keep its input and the vibration and
    // sound would not be ended here.
    StepBase::Finish();
    _boxCollider->SetEnabled(false);
    PutDown();
  }

  Ref<BrushItem> _brushItem;
  Ref<Collider> _boxCollider;

  BOOST_DESCRIBE_CLASS(Step2, (BagStep), (), (), (_brushItem, _boxCollider))
};
CONTENT_TYPE(Step2);

// The foam is shaved off, and the dirt has gone with it.
class Step3 : public BagStep {
 public:
  // Its picture stays hidden until StartStep shows it in exchange for the three older ones.
  void InitStep() override { _scratch3->SetEnabled(false); }
  void StartStep() override {
    Begin(*_brushItem, ESound::Shaving_HandBag);
    _brushItem->SetInputOffset();
    ScaleBrush(0.8f, 2);
    _scratch3->SetEnabled(true);
    for (const auto& covered : {_scratch2, _spriteStep1, _spriteDirty}) covered->SetEnabled(false);
    // The card changes to erasing when the slide is over; until then it keeps the mode it had.
    SlideIn().OnComplete({this, [this] {
                            _scratchCard->SetMode(EScratch::Erase);
                            _scratchCard->SetMeasuring(true);
                          }});
  }

 private:
  Ref<BrushItem> _brushItem;
  Ref<Picture> _spriteStep1;
  Ref<Picture> _spriteDirty;
  Ref<Picture> _scratch3;
  Ref<Picture> _scratch2;

  BOOST_DESCRIBE_CLASS(Step3, (BagStep), (), (),
                       (_brushItem, _spriteStep1, _spriteDirty, _scratch3, _scratch2))
};
CONTENT_TYPE(Step3);

// A cotton bud polishes the fittings, and gets dirty.
class Step4 : public BagStep {
 public:
  void StartStep() override {
    _scratchCard->SetMode(EScratch::Erase);
    Begin(*_brushItem, ESound::tambong);
    _brushItem->SetInputOffset();
    ScaleBrush(0.8f, 0.8f);
    _scratchCard->SetMeasuring(true);
    for (const auto& earlier : _listStep) earlier->SetActive(false);
    SlideIn(0.6f);
  }

 private:
  void OnDrag() override {
    // The order of the two tests matters: the flag is set only once the card has been scratched,
    // so drags before that do not use up the one change of picture. After it, every drag returns
    // here.
    if (!_scratchCard->HasBeenScratched() || std::exchange(_isChangeSprite, true)) return;
    _sprayRenderer->SetImage(_spriteBrush);
  }

  Ref<BrushItem> _brushItem;
  Ref<Picture> _sprayRenderer;
  Image _spriteBrush;
  std::vector<Ref<SceneObject>> _listStep;
  bool _isChangeSprite = false;

  BOOST_DESCRIBE_CLASS(Step4, (BagStep), (), (), (_brushItem, _sprayRenderer, _spriteBrush, _listStep))
};
CONTENT_TYPE(Step4);

// Glue from the pot fills the cracks.
class Step5 : public BagStep {
 public:
  void InitStep() override {
    // The card is filled a little later, ahead of the step, so that in Restore mode the brush has
    // something to bring back.
    Run(DelaySetUp());
    _scratchCard->SetMode(EScratch::Restore);
  }
  void StartStep() override {
    _scratchCard->SetMeasuring(true);
    Begin(*_brushItem, ESound::Glue_Attach_HandBag);
    ScaleBrush(0.8f, 0.8f);
    _brushItem->SetInputOffset();
    SlideIn();
  }

 private:
  Task DelaySetUp() {
    co_await Seconds(0.2);
    _scratchCard->Fill();
  }
  void OnPress() override {
    AudioManager::Instance().PlaySound(ESound::wqp_Pickup_Ice_Cream);
    // A dry brush stops here, so the card stays shut and its measuring is left as it was. The
    // pickup sound comes either way.
    if (!_brushItem->IsCollision()) return;
    _scratchCard->SetInput(true);
    BagStep::OnPress();
  }
  void OnDrag() override {
    // The brush may be dipped in the middle of a drag, after OnPress has already turned it away.
    // Without this the glue would not flow until the next press.
    if (_brushItem->IsCollision()) _scratchCard->SetInput(true);
  }
  void OnRelease() override {
    // The card is shut before it is measured. A brush let go without being dipped is measured too,
    // and is sent home while the card is below 0.95.
    _scratchCard->SetInput(false);
    AudioManager::Instance().StopSound(ESound::Glue_Attach_HandBag);
    BagStep::OnRelease();
  }

  Ref<Brush2Item> _brushItem;

  BOOST_DESCRIBE_CLASS(Step5, (BagStep), (), (), (_brushItem))
};
CONTENT_TYPE(Step5);

// The dried glue is sanded flat.
class Step6 : public BagStep {
 public:
  void InitStep() override { ShowDust(false); }
  void StartStep() override {
    _scratchCard->SetMeasuring(true);
    Begin(*_sandPaper, ESound::Rub_HandBag);
    _scratchCard->SetMode(EScratch::Erase);
    ScaleBrush(2, 2);
    _sandPaper->SetInputOffset();
    // The dust card is opened along with the step's own; from then on the sandpaper opens and
    // shuts it with each press and release.
    _scratchCardStep7->SetInput(true);
    _boxCollider->SetEnabled(true);
    _setVibration->SetSVibrate(true);
    ShowDust(true);
    SlideIn();
  }

 private:
  // One picture stands in for the other: InitStep leaves _scratchStep5 showing, and StartStep
  // swaps in _scratchStep7.
  void ShowDust(bool isShown) {
    _scratchStep5->SetEnabled(!isShown);
    _scratchStep7->SetEnabled(isShown);
  }
  void OnPress() override {
    BagStep::OnPress();
    AudioManager::Instance().PlaySound(ESound::Rub_HandBag);
  }
  void OnRelease() override {
    AudioManager::Instance().StopSound(ESound::Rub_HandBag);
    BagStep::OnRelease();
  }
  void Finish() override {
    BagStep::Finish();
    // The collider and the vibration were switched on by StartStep and would otherwise outlast the
    // step.
    _boxCollider->SetEnabled(false);
    _setVibration->SetSVibrate(false);
    _setVibration->SetNoVibrate();
  }

  Ref<ScratchCard> _scratchCardStep7;
  Ref<SandPaper> _sandPaper;
  Ref<Picture> _scratchStep5;
  Ref<Picture> _scratchStep7;
  Ref<Collider> _boxCollider;
  Ref<SetVibration> _setVibration;

  BOOST_DESCRIBE_CLASS(Step6, (BagStep), (), (),
                       (_scratchCardStep7, _sandPaper, _scratchStep5, _scratchStep7, _boxCollider,
                        _setVibration))
};
CONTENT_TYPE(Step6);

// The dust is brushed away.
class Step7 : public BagStep {
 public:
  void StartStep() override {
    // Holds until the first press turns it off; after a release Measure turns it on again.
    _scratchCard->SetMeasuring(true);
    Begin(*_brushItem, ESound::Brush_Soap_HandBag);
    _brushItem->SetInputOffset();
    _scratchCard->SetMode(EScratch::Erase);
    SlideIn();
  }

 private:
  Ref<BrushItem> _brushItem;

  BOOST_DESCRIBE_CLASS(Step7, (BagStep), (), (), (_brushItem))
};
CONTENT_TYPE(Step7);

// The bag is painted, which wins.
class Step8 : public BagStep {
 public:
  // Sets neither a mode nor a brush size or offset, so the card works with those it already has.
  void StartStep() override {
    _scratchCard->SetMeasuring(true);
    Begin(*_jarColor, ESound::Shaving_HandBag);
    SlideIn();
  }

 private:
  void Finish() override {
    BagStep::Finish();
    MoveX(*_stepHolder, -0.15f, 0.2f);
    // The win hangs on the end of this fade, so the blink and its sound come after the picture has
    // gone.
    Fade(*_endSprite, 0, 0.6f).OnComplete({this, &Step8::Win});
  }
  void Win() {
    _fxBlink->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(2);
  }

  Ref<JarColor> _jarColor;
  Ref<Effect> _fxBlink;
  Ref<Picture> _endSprite;
  Ref<SceneObject> _stepHolder;

  BOOST_DESCRIBE_CLASS(Step8, (BagStep), (), (), (_jarColor, _fxBlink, _endSprite, _stepHolder))
};
CONTENT_TYPE(Step8);

}  // namespace QuilMar::HandBag
