// The sweet soup's only step of its own; the template makes the others from the kits.
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/ingredients/Clock.h"
#include "game/kits/ingredients/StirringSpoon.h"
#include "game/kits/phase/MiniStepBase.h"
#include "game/shell/level/TutorialHandle.h"

namespace Cooking::LevelSweepSoup {

using Tovari::MakeCongeeLevel::SpoonStir;

// The bar fills while the held spoon moves, wherever the spoon is.
class Stirring : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    SubcribeSpoonEvent();
    ShakeEffect();
    _progress->SetActive(true);
    ShowBubble();
  }

 protected:
  void Finish() override {
    _tutorial->OnHideTutorial();
    _progress->SetActive(false);
    _stirringRoutine.Stop();
    SpoonStir::PutAway(*_spoon, {this, [this] { MiniStepBase::Finish(); }});
  }

 private:
  void SubcribeSpoonEvent() {
    _spoon->SetCallbackWithAction({this, &Stirring::Take}, {this, &Stirring::Stir}, {this, &Stirring::LetGo});
  }

  void ShakeEffect() { _stir.Wiggle(*this, *_spoon); }

  void ShowBubble() {
    _tutorial->OnShowTutorial(TutorialType::BottomLeft, "Hold and swipe the spoon",
                              _tfTutorialPos->Position().XY());
  }

  void Take() {
    _isHeld = true;
    _tutorial->OnHideTutorial();
    _stir.Take(*_spoon);
  }

  void Stir() {
    if (!_stir.HasMoved(*_spoon)) {
      _stirringRoutine.Stop();
      return;
    }
    _currentProgress += PerFrame(_inscreasingAmout);
    _progress->UpdateProgress(_currentProgress);
    for (const auto& unstirred : _goStirringDisappearList) unstirred->SetActive(false);
    if (!_stirringRoutine) _stirringRoutine = StartRoutine(IStirring());
    if (SpoonStir::IsFull(_currentProgress, _inscreasingAmout)) EndStep();
  }

  // A drag that was stopped tells its end in every frame, and the bubble would never get to open.
  void LetGo() {
    if (!std::exchange(_isHeld, false)) return;
    _stirringRoutine.Stop();
    ShowBubble();
  }

  Task IStirring() {
    while (!_goStirringList.empty()) {
      ShowFrame(_goStirringList, _currentIndexStirring);
      _currentIndexStirring = (_currentIndexStirring + 1) % _goStirringList.size();
      co_await Seconds(0.1);
    }
  }

  Ref<QoxCommon::Progress> _progress;
  std::vector<Ref<SceneObject>> _goStirringDisappearList;
  std::vector<Ref<SceneObject>> _goStirringList;  // the swirl, picture by picture
  Ref<Tovari::MakeCongeeLevel::Spoon> _spoon;
  float _inscreasingAmout = 0.01f;  // for each frame, of 60 a second
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  std::size_t _currentIndexStirring = 0;
  float _currentProgress = 0;
  bool _isHeld = false;
  SpoonStir _stir;
  Running _stirringRoutine;

  BOOST_DESCRIBE_CLASS(Stirring, (MiniStepBase), (), (),
                       (_progress, _goStirringDisappearList, _goStirringList, _spoon, _inscreasingAmout,
                        _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(Stirring);

}  // namespace Cooking::LevelSweepSoup
