/*
 * Runs the stirring of the marinade. ChopstickStirring reports whether it is over the bowl, and
 * MarinateMeat turns those reports into progress, pictures, sound and hints. Only movement over
 * the bowl adds to the value. A routine flips the pictures meanwhile, and it is also what ends the
 * step once the value reaches 1. Finish then detaches the handlers before the chopsticks go home.
 */
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/PerFrame.h"
#include "game/levels/HotpotLevel/Tools.h"
#include "game/shell/level/TutorialHandle.h"

namespace LevelHotpot {

// Tells in every frame in which it is held whether it is over the bowl.
class ChopstickStirring : public DragAndDropByInterface {
 public:
  Event<bool> OnStirring;

  SceneObject& GoModel() const { return *_goModel; }
  const std::vector<Ref<SceneObject>>& GoEffectList() const { return _goEffectList; }

  void CheckCollider() override {
    // A false is raised too, since the listener needs it to stop the stirring when the tool leaves
    // the bowl.
    if (detectCollider2D) OnStirring.Raise(!detectCollider2D->Overlaps(contactFilter).empty());
  }

  void DoEffectStirring() {
    // The tween doubles as the flag for running, so calls in every frame start the effect and its
    // sound once.
    if (_stirring) return;
    // Each picture gets 0.2 s: three of them make a round of 0.6 s, repeated until it is killed.
    _stirring = FlipFrames(*this, _goEffectList, 0.2f * static_cast<float>(_goEffectList.size())).Loops(-1);
    LoopSounds::Of(*this).Play(ESound::MakeCongee_Stir);
  }
  void StopEffectStirring() {
    if (!_stirring) return;
    _stirring.Kill();
    ShowFrame(_goEffectList, {});
    LoopSounds::Of(*this).Stop(ESound::MakeCongee_Stir);
  }

 private:
  Ref<SceneObject> _goModel;
  std::vector<Ref<SceneObject>> _goEffectList;
  Tween _stirring;

  BOOST_DESCRIBE_CLASS(ChopstickStirring, (DragAndDropByInterface), (OnStirring), (),
                       (_goModel, _goEffectList))
};
CONTENT_TYPE(ChopstickStirring);

// The meat is stirred until the bar is full. Only what moves over the bowl counts.
class MarinateMeat : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _chopstick->Object().SetActive(true);
    _chopstick->OnStirring.Add(this, &MarinateMeat::OnStirring);
    _currentTool = _cup->GetTool(ToolInCup::Chopstick);
    SubcribeChopstickEvent();
    _progress->SetActive(true);
    ShowTutorial();
  }

  void OnStirring(bool isStirring) {
    if (!isStirring) {
      // The hint returns only if stirring had begun. Before that, the one from StartStep is still
      // up.
      if (_pictures) ShowTutorial();
      return StopStirring();
    }
    HideTutorial();
    _goMeatStart->SetActive(false);
    Vec3 position = _chopstick->Position();
    // Holding still over the bowl counts as a stop, so neither the bar nor the sound goes on
    // without movement.
    if (Distance(position, _chopstickPos) < 1e-5f) return StopStirring();
    _chopstickPos = position;
    // At the default of 0.01 the bar needs about 100 frames of movement, or some 1.7 s at 60
    // frames a second.
    _currentValue += PerFrame(_inscreaseValue);
    _progress->UpdateProgress(_currentValue);
    _chopstick->DoEffectStirring();
    // One routine runs at a time. After a break a new one carries on from the picture kept in
    // _currentIndexStirring.
    if (!_pictures) _pictures = StartRoutine(IStirring());
  }

 protected:
  void Finish() override {
    HideTutorial();
    _progress->SetActive(false);
    _chopstick->OnStirring.Remove(this, &MarinateMeat::OnStirring);
    // The events go before the forced stop, so that ending the drag cannot set off letGo and a
    // second way home.
    _chopstick->RemoveAllEvent();
    _chopstick->StopEffectStirring();
    _chopstick->ForceStopDrag();
    _chopstick->ResetPosition(false, {this, [this] {
                                        PutIntoCup();
                                        MiniStepBase::Finish();
                                      }});
  }

 private:
  void SubcribeChopstickEvent() {
    auto take = [this] {
      _currentTool->SetActive(false);
      _chopstick->GoModel().SetActive(true);
    };
    auto letGo = [this] {
      if (_currentValue >= 1) return;  // the step is about to end, and puts it back
      ShowTutorial();
      StopStirring();
      _chopstick->ResetPosition(true, {this, &MarinateMeat::PutIntoCup});
    };
    _chopstick->SetInitPosition();
    _chopstick->SetCallbackWithAction({this, take}, {}, {this, letGo});
  }

  void PutIntoCup() {
    _currentTool->SetActive(true);
    _chopstick->GoModel().SetActive(false);
  }

  void StopStirring() {
    _chopstick->StopEffectStirring();
    // At 1 or more the routine must be left running, because it alone calls EndStep. Stopped here,
    // the step would never end.
    if (_currentValue < 1) _pictures.Stop();
  }

  Task IStirring() {
    do {
      ShowFrame(_goMeatStirringList, _currentIndexStirring);
      // Wraps around: with four pictures the order is 0, 1, 2, 3 and 0 again. The list must not be
      // empty, as the remainder by zero is undefined.
      _currentIndexStirring = (_currentIndexStirring + 1) % _goMeatStirringList.size();
      // The value is tested after this wait, so the step ends up to 0.1 s after the bar is full.
      co_await Seconds(0.1);
    } while (_currentValue < 1);
    ShowFrame(_goMeatStirringList, {});
    _goMeatFinal->SetActive(true);
    EndStep();
  }

  void ShowTutorial() {
    // Called over and over while stirring stops and starts, so the flag lets the hint through only
    // when it is not up yet.
    if (std::exchange(_isShowTutorial, true)) return;
    _tutorial->OnShowTutorial(TutorialType::TopRight, "Use the chopstick to progress the steak",
                              _tfTutorialPos->Position());
  }
  void HideTutorial() {
    if (std::exchange(_isShowTutorial, false)) _tutorial->OnHideTutorial();
  }

  Ref<Cup> _cup;
  Ref<ChopstickStirring> _chopstick;
  std::vector<Ref<SceneObject>> _goMeatStirringList;
  Ref<SceneObject> _goMeatFinal;
  Ref<SceneObject> _goMeatStart;
  float _inscreaseValue = 0.01f;  // for each frame of stirring, of 60 a second
  Ref<Cooking::QoxCommon::Progress> _progress;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  // Runs from 0 to 1 and may end slightly above, which is why the tests compare with less than 1
  // and not with equality.
  float _currentValue = 0;
  std::size_t _currentIndexStirring = 0;
  Ref<SceneObject> _currentTool;
  Vec3 _chopstickPos;
  Running _pictures;
  bool _isShowTutorial = false;

  BOOST_DESCRIBE_CLASS(MarinateMeat, (MiniStepBase), (), (),
                       (_cup, _chopstick, _goMeatStirringList, _goMeatFinal, _goMeatStart, _inscreaseValue,
                        _progress, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(MarinateMeat);

}  // namespace LevelHotpot
