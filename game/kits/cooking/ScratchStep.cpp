#include "game/framework/AudioManager.h"
#include "game/kits/common/Cards.h"
#include "game/kits/cooking/BaseDrag.h"
#include "game/kits/cooking/BaseStep.h"
#include "game/kits/ingredients/Clock.h"

namespace ReusableStep {

// A surface is wiped off or brought back with a tool. Whether enough is done is looked at when the tool is
// let go. The tool may have to touch something first: the brush is dipped, the sponge is wetted.
class ScratchStep : public BaseStep {
 public:
  Event<> OnTouchSomething;

  void InitStep() override {
    BaseStep::InitStep();
    Cards::SetInput(_cardList, false);
    _scratchObject->SetActiveDrag(false);
    _scratchObject->Object().SetActive(false);
  }

  void StartStep() override {
    _canScratch = !_needToTouchSomethingFirstBeforeScratch;
    // Not earlier: other steps may use the same tool, and end with all its listeners.
    _scratchObject->AddEvents({this, &ScratchStep::BeginDrag}, {this, &ScratchStep::Drag},
                              {this, &ScratchStep::EndDrag});
    if (!_canScratch) _scratchObject->OnCheckDetect.Add(this, &ScratchStep::Touch);
    _scratchObject->Object().SetActive(true);
    BaseStep::StartStep();
    _scratchObject->SavePosition();
    _scratchObject->SetActiveDrag(true);
    if (_isUsingProgressBar) _progress->SetActive(true);
  }

 protected:
  void Finish() override {
    if (_isUsingProgressBar) _progress->SetActive(false);
    BaseStep::Finish();
  }

 private:
  void Touch(bool isTouching) {
    if (!isTouching) return;
    _scratchObject->RemoveDetectEvent();
    OnTouchSomething.Raise();
    _canScratch = true;
    if (!_goAfterTouch) return;
    if (_touchingSoundName != ESound::None) AudioManager::Instance().PlaySound(_touchingSoundName);
    _goAfterTouch->SetActive(true);
    BeginDrag();
  }

  void BeginDrag() {
    if (!_canScratch) return;
    _measuring.Stop();
    Cards::SetInput(_cardList, true);
    if (_isTouchedWithOffset) Cards::WorkWith(_cardList, *_scratchObject, _baseOffsetScratch);
  }

  void Drag() {
    if (_canScratch && _isUsingProgressBar) _progress->UpdateProgress(Cards::WorkDone(*_progressScratch));
  }

  void EndDrag() {
    if (_canScratch) _measuring = Run(Measure());
  }

  // The last stroke takes two frames to count.
  Task Measure() {
    co_await Frames(2);
    Cards::SetInput(_cardList, false);
    if (Cards::WorkDone(_isUsingProgressBar ? *_progressScratch : *_cardList.at(0)) < _doneValue) {
      if (!_scratchObject->AutoResetPos()) _scratchObject->ResetPosition();
      co_return;
    }
    Cards::Finish(_cardList);
    _scratchObject->RemoveAllEvents();
    _scratchObject->SetActiveDrag(false);
    if (_needToTouchSomethingFirstBeforeScratch && _goObjectToTouch) _goObjectToTouch->SetActive(false);
    EndStep();
  }

  std::vector<Ref<ScratchCard>> _cardList;  // the first one decides
  Ref<ScratchCard> _progressScratch;        // in its place where there is a bar
  Ref<DragDetectByCollider> _scratchObject;
  float _doneValue = 0.95f;
  bool _isTouchedWithOffset = false;  // the brush is where the tool was taken, not where the finger is
  Vec2 _baseOffsetScratch;
  bool _needToTouchSomethingFirstBeforeScratch = false;
  ESound _touchingSoundName = ESound::None;
  Ref<SceneObject> _goAfterTouch;     // appears then; without it the tool works only from the next pick on
  Ref<SceneObject> _goObjectToTouch;  // goes away at the end
  bool _isUsingProgressBar = false;
  Ref<Cooking::QoxCommon::Progress> _progress;
  bool _canScratch = true;
  Running _measuring;

  BOOST_DESCRIBE_CLASS(ScratchStep, (BaseStep), (OnTouchSomething), (),
                       (_cardList, _progressScratch, _scratchObject, _doneValue, _isTouchedWithOffset,
                        _baseOffsetScratch, _needToTouchSomethingFirstBeforeScratch, _touchingSoundName,
                        _goAfterTouch, _goObjectToTouch, _isUsingProgressBar, _progress))
};
CONTENT_TYPE(ScratchStep);

}  // namespace ReusableStep
