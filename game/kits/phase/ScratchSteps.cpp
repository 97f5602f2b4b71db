/*
 * Runs a step in which a tool scratches cards. BeginDrag opens the cards' input, and EndDrag
 * starts a short measurement, which either sends the tool back for another stroke or finishes the
 * cards and calls Complete. _canScratch holds all this back until a required touch has happened.
 * The derived steps differ mainly in Complete: one fades the tool away before it ends, the other
 * ends without waiting for the tool.
 */
#include "game/kits/phase/ScratchSteps.h"

#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragObjectHelper.h"

CONTENT_TYPE(ScratchStepBase);

void ScratchStepBase::InitStep() {
  MiniStepBase::InitStep();
  Cards::SetInput(_cardList, false);
  _canScratch = !NeedToTouchSomethingFirstBeforeScratch;
}

void ScratchStepBase::StartStep() {
  _scratchObject->Object().SetActive(true);
  MiniStepBase::StartStep();
  _scratchObject->SetInitPosition();
  _scratchObject->SetActiveDrag(true);
}

void ScratchStepBase::SubcribeEventDrag() {
  _scratchObject->SetCallbackWithAction({this, &ScratchStepBase::BeginDrag}, {this, &ScratchStepBase::Drag},
                                        {this, &ScratchStepBase::EndDrag});
  // Not earlier: another step may use the same tool before.
  if (!_canScratch) _scratchObject->SetCallbackDone({this, &ScratchStepBase::TouchSomething});
}

void ScratchStepBase::RemoveEventDrag() {
  _scratchObject->RemoveEvent({this, &ScratchStepBase::BeginDrag});
  _scratchObject->RemoveEvent({this, &ScratchStepBase::Drag});
  _scratchObject->RemoveEvent({this, &ScratchStepBase::EndDrag});
  _scratchObject->onDone.Remove(this, &ScratchStepBase::TouchSomething);
}

void ScratchStepBase::TouchSomething() {
  _scratchObject->RemoveAllDoneEvent();
  OnTouchSomething.Raise();
  _canScratch = true;
  if (!SprAfterTouch) return;
  if (SoundName != ESound::None) AudioManager::Instance().PlaySound(SoundName);
  _scratchObject->SetModel(SprAfterTouch);
  // The pick that led to this touch called BeginDrag while _canScratch was still false, so it did
  // nothing. Without this second call the cards' input would stay closed until the next pick.
  BeginDrag();
}

void ScratchStepBase::BeginDrag() {
  if (!_canScratch) return;
  // A new pick within the two frames cancels the measurement, which would otherwise close the
  // input under a tool in use.
  _measuring.Stop();
  Cards::SetInput(_cardList, true);
  if (IsTouchedFullScreen) Cards::WorkWith(_cardList, *_scratchObject, BaseOffsetScratch);
}

void ScratchStepBase::EndDrag() {
  // A collider drag that was stopped tells its end in every frame.
  if (_canScratch && !_measuring) _measuring = Run(Measure());
}

// The last stroke takes two frames to count.
Task ScratchStepBase::Measure() {
  co_await Frames(2);
  Cards::SetInput(_cardList, false);
  if (Cards::WorkDone(*_cardList.at(0)) < _audioDoneValue) {
    SendBack();
    co_return;
  }
  Cards::Finish(_cardList);
  Complete();
}

void ScratchStepBase::SendBack() {
  if (_isResetPosition) _scratchObject->ResetPosition();
}

namespace QoxCommon {

CONTENT_TYPE(ScratchStep);

void ScratchStep::InitStep() {
  ScratchStepBase::InitStep();
  // Locked and hidden until the base class's StartStep switches the tool on again.
  _scratchObject->SetActiveDrag(false);
  _scratchObject->Object().SetActive(false);
}

void ScratchStep::EndDrag() {
  // Before the required touch the base class's EndDrag starts no measurement, so nothing else here
  // would send the tool back.
  if (!_canScratch) SendBack();
  ScratchStepBase::EndDrag();
}

void ScratchStep::Complete() {
  _scratchObject->RemoveAllEvent();
  _scratchObject->SetActiveDrag(false);
  if (NeedToTouchSomethingFirstBeforeScratch && TfObjectToTouch) TfObjectToTouch->SetActive(false);
  DragObjectHelper::FadeAway(*_scratchObject, 0.5f, {this, &ScratchStep::EndStep});
}

}  // namespace QoxCommon

CONTENT_TYPE(ScratchStepPhase2);

void ScratchStepPhase2::Drag() {
  if (_canScratch) OnScratching.Raise(_cardList.at(0)->WasScratched());
}

void ScratchStepPhase2::EndDrag() {
  if (_canScratch) OnScratching.Raise(false);
  ScratchStepBase::EndDrag();
}

void ScratchStepPhase2::Complete() {
  // A step that is already Done only sends its tool back, so EndStep isn't called a second time
  // from here.
  if (stepState == ::StepState::Done) return SendBack();
  // Only this step's own handlers are removed, unlike in ScratchStep, so those that others have
  // put on a shared tool stay.
  RemoveEventDrag();
  EndStep();
}

void ScratchStepPhase2::Finish() {
  if (_endStepHandler == ::EndStepHandler::FadeAway) {
    DragObjectHelper::FadeAway(*_scratchObject, 0.5f);
  } else {
    _scratchObject->ResetPosition();
  }
  MiniStepBase::Finish();
}
