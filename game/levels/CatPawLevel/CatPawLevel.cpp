// A cat's paw is clipped, shaved, washed, rinsed and creamed. All five tools lie ready, and each has its
// turn.
#include "engine/base/Log.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/CatPawLevel/Tools.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace QuilMar::FootCat {

using HandBag::PlaySoundStep;

// Shares the controller that says which tool is in turn. Step1 hands over to tool 1, Step2 to tool
// 2 and so on; a tool compares its own index with that number when it is pressed.
class PawStep : public StepBase {
 protected:
  // The next tool is the right one from now on, though its step starts only after the sound.
  void HandOverTo(int tool) {
    _footCatController->SetCurrentStep(tool);
    StepBase::Finish();
    VibrationManager::Instance().StopVibrate();
  }

  Ref<FootCatController> _footCatController = "/";

  BOOST_DESCRIBE_CLASS(PawStep, (StepBase), (), (_footCatController), ())
};
CONTENT_TYPE(PawStep);

// On the paw, which swings up.
class Step1 : public PawStep {
 public:
  void StartStep() override {
    StepBase::StartStep();
    AudioManager::Instance().PlaySound(ESound::step0_cat);
    // No touch is needed: the step ends by itself when the one-second turn to 0 is done.
    Turn(*this, 0, 1).OnComplete({this, &Step::EndStep});
  }

 private:
  void Finish() override { HandOverTo(1); }

  BOOST_DESCRIBE_CLASS(Step1, (PawStep), (), (), ())
};
CONTENT_TYPE(Step1);

// Step2 and Item1 point at each other, so Step2 holds a Ref to the class declared here, and its
// InitStep is defined only after Item1 is complete.
class Item1;

// The claws.
class Step2 : public PawStep {
 public:
  // Five claws make the step done. The count may reach 5 before the step plays, which is why Item1
  // also checks the step's state.
  bool IsEndStep() const { return _countCutNail >= 5; }
  void OnCutNail(int count) {
    _countCutNail += count;
    VibrationManager::Instance().Vibrate(150);
  }

  void InitStep() override;
  void StartStep() override {
    _scratchStep2->SetActive(true);
    StepBase::StartStep();
  }

 private:
  void Finish() override { HandOverTo(2); }

  Ref<Item1> _item1;
  Ref<SceneObject> _scratchStep2;
  int _countCutNail = 0;

  BOOST_DESCRIBE_CLASS(Step2, (PawStep), (), (), (_item1, _scratchStep2))
};

// The scissors.
class Item1 : public DragItemFootCat {
 public:
  Event<int> OnCutNail;

  void SetEndStep() { PutAway(); }
  void OnTriggerNail() {
    StartRoutine(OnCut());
    OnCutNail.Raise(1);
  }

  void OnFirstFrame() override {
    for (const auto& nail : _nailItem) nail->OnTriggerScissors.Add(this, &Item1::OnTriggerNail);
  }
  // The last claw may also fall as they fly home, or before their step has started.
  void OnFrame() override {
    if (!_grip.isHeld) EndIfDone();
  }
  void OnColliderUp() override {
    _grip.LetGo();
    _lift.Restore();
    // Finished scissors fade where they were let go; only unfinished ones fly home.
    if (!EndIfDone()) GoHome();
  }

 private:
  bool EndIfDone() {
    // _isCanDrag is true once the scissors are put away, so the check in OnFrame can't end the
    // step twice. If the fifth claw falls before the step plays, this returns false, and a later
    // frame ends the step.
    if (_isCanDrag || !_step2->IsEndStep() || _step2->StepState() != StepState::Playing) return false;
    _step2->EndStep();
    SetEndStep();
    return true;
  }
  Task OnCut() {
    // The closed picture shows for 0.1 seconds, then the open one returns. The list needs both
    // images, as at() throws when one is missing.
    _spriteItem->SetImage(_listSpriteScissors.at(1));
    AudioManager::Instance().PlaySound(ESound::step1_catmong);
    co_await Seconds(0.1);
    _spriteItem->SetImage(_listSpriteScissors.at(0));
  }

  std::vector<Ref<NailItem>> _nailItem;
  std::vector<Image> _listSpriteScissors;  // open, closed
  Ref<Step2> _step2;

  BOOST_DESCRIBE_CLASS(Item1, (DragItemFootCat), (OnCutNail), (), (_nailItem, _listSpriteScissors, _step2))
};
CONTENT_TYPE(Item1);
CONTENT_TYPE(Step2);

// The scissors cut as soon as the paw is up, a moment before this step starts.
void Step2::InitStep() { _item1->OnCutNail.Add(this, &Step2::OnCutNail); }

// The hair.
class Step3 : public PawStep {
 public:
  // Blocks the tool until OnStartStepp unblocks it, so a pick before this step begins can't work
  // on the card.
  void InitStep() override { _item2->Init(); }
  void StartStep() override {
    _legHair->SetEnabled(false);
    StepBase::StartStep();
    _playSoundStep->SetSound(ESound::step2_caolong);
    _item2->OnEndStep3.Add(this, &Step::EndStep);
    _item2->OnStartStepp();
  }

 private:
  void Finish() override { HandOverTo(3); }

  Ref<Item2> _item2;
  Ref<PlaySoundAndFx1> _playSoundStep;
  Ref<Picture> _legHair;

  BOOST_DESCRIBE_CLASS(Step3, (PawStep), (), (), (_item2, _playSoundStep, _legHair))
};
CONTENT_TYPE(Step3);

// The dirt.
class Step4 : public PawStep {
 public:
  void InitStep() override { _item3->Init(); }
  void StartStep() override {
    StepBase::StartStep();
    _item3->StartStep();
    _playSoundStep->SetSound(ESound::step3_cat);
    _item3->OnEndStep4.Add(this, &Step::EndStep);
    _footCatDirty->SetEnabled(false);
    _footCatDirtyScratchCard->SetActive(true);
  }

 private:
  void Finish() override {
    // Not waited for: the fade to full opacity takes half a second while the hand-over goes on.
    Fade(*_spriteFootCat, 1, 0.5f);
    HandOverTo(4);
  }

  Ref<Item3> _item3;
  Ref<Picture> _spriteFootCat;
  Ref<Picture> _footCatDirty;
  Ref<SceneObject> _footCatDirtyScratchCard;
  Ref<PlaySoundStep> _playSoundStep;

  BOOST_DESCRIBE_CLASS(Step4, (PawStep), (), (),
                       (_item3, _spriteFootCat, _footCatDirty, _footCatDirtyScratchCard, _playSoundStep))
};
CONTENT_TYPE(Step4);

// The spray, and a gleam that runs up the paw.
class Step5 : public PawStep {
 public:
  void InitStep() override { _item4->Init(); }
  void StartStep() override {
    StepBase::StartStep();
    _item4->StartStep();
    _item4->OnEndStep5.Add(this, &Step::EndStep);
    _step3->SetActive(false);
    _step4->SetActive(false);
  }

 private:
  void Finish() override {
    // HandOverTo would finish the step at once; here the base's Finish waits one second for the
    // gleam. The controller moves on without waiting, so the cream can be picked during the gleam,
    // though it stays blocked until Step6 starts.
    MoveY(*_shinny, 7, 1).Local().OnComplete({this, [this] { StepBase::Finish(); }});
    _footCatController->SetCurrentStep(5);
    VibrationManager::Instance().StopVibrate();
  }

  Ref<Item4> _item4;
  Ref<Picture> _shinny;
  Ref<SceneObject> _step3;
  Ref<SceneObject> _step4;

  BOOST_DESCRIBE_CLASS(Step5, (PawStep), (), (), (_item4, _shinny, _step3, _step4))
};
CONTENT_TYPE(Step5);

// The cream, which wins.
class Step6 : public PawStep {
 public:
  void InitStep() override { _item5->Init(); }
  void StartStep() override {
    StepBase::StartStep();
    _item5->StartStep();
    _playSoundStep->SetSound(ESound::step5_boiduong_cat);
    _item5->OnEndStep6.Add(this, &Step::EndStep);
  }

 private:
  // The last step has no tool to hand over to, so it calls the win itself and the controller stays
  // at 5.
  void Finish() override {
    _fxBlinkBlink->Play();
    Log::Info(" ------ Done Level ------ ");
    LevelManager::Instance().WinLevel(2);
    VibrationManager::Instance().StopVibrate();
    StepBase::Finish();
  }

  Ref<Item5> _item5;
  Ref<Effect> _fxBlinkBlink;
  Ref<PlaySoundStep> _playSoundStep;

  BOOST_DESCRIBE_CLASS(Step6, (PawStep), (), (), (_item5, _fxBlinkBlink, _playSoundStep))
};
CONTENT_TYPE(Step6);

}  // namespace QuilMar::FootCat

namespace Tovari::FootCat {

// A spot that twinkles where the spray passes.
class PlayFxFootCat : public Component {
 public:
  // Plays on each entry of a collider with this tag and ignores the others.
  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Tag() == "FootCat/Fx") _fxBlink->Play();
  }

 private:
  Ref<Effect> _fxBlink = ".";

  BOOST_DESCRIBE_CLASS(PlayFxFootCat, (Component), (), (), (_fxBlink))
};
CONTENT_TYPE(PlayFxFootCat);

}  // namespace Tovari::FootCat
