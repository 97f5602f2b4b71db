/*
 * Shows one speech bubble at a time: chosen by its type, placed, grown after a delay, typed out
 * and, if asked, closed again. OnShowTutorial, Open and Type follow one another through a delayed
 * call and the end of a tween. _currentBoxchatInfor holds the open bubble and is empty when there
 * is none. The tweens and the closing routine are kept so that hiding can stop them.
 */
#include "game/shell/level/TutorialHandle.h"

#include "engine/base/Log.h"
#include "game/framework/DelayedCallExtension.h"

CONTENT_TYPE(BoxChat);
CONTENT_TYPE(TutorialHandle);

void TutorialHandle::OnWake() {
  for (const auto& infor : _boxChatInforList) infor.BoxChat->Box().SetScale(0);
}

void TutorialHandle::OnShowTutorial(TutorialType tutorialType, std::string tutorialText, Vec3 position,
                                    bool hideTutorial, float delayShow, Callback<> onComplete) {
  // The same bubble has to be cleared at once, since an animated closing would go on shrinking it
  // and wipe its text while it opens anew. A different one may shrink while the next grows.
  if (_currentBoxchatInfor && _currentBoxchatInfor->Type == tutorialType) {
    Log::Info("A popup of the same type already exists.");
    ForceHideTutorial();
  } else {
    OnHideTutorial();
  }
  _currentBoxchatInfor = GetBoxChatInfor(tutorialType);
  // By now the earlier bubble is closed or closing; onComplete isn't called.
  if (!_currentBoxchatInfor) return Log::Error(fmt::format("No speech bubble {}", NameOf(tutorialType)));

  BoxChat& bubble = *_currentBoxchatInfor->BoxChat;
  bubble.Text().SetText("");
  bubble.Text().SetVisibleCount(0);
  bubble.SetPosition(position.WithZ(0));
  InvokeDelay(*this, delayShow, [this, tutorialText, hideTutorial, onComplete] {
    Open(tutorialText, hideTutorial, onComplete);
  });
}

// Speaks in whichever bubble is open when the delay ends; in none, if it was closed meanwhile.
void TutorialHandle::Open(const std::string& text, bool hideTutorial, Callback<> onComplete) {
  if (!_currentBoxchatInfor) return;
  Ref<BoxChat> bubble = _currentBoxchatInfor->BoxChat;
  _currentEffectTween = Scale(bubble->Box(), 1, 0.5f)
                            .Ease(EEase::OutBack)
                            .OnComplete({this, [this, bubble, text, hideTutorial, onComplete] {
                                           Type(*bubble, text, hideTutorial, onComplete);
                                         }});
}

void TutorialHandle::Type(BoxChat& bubble, const std::string& text, bool hideTutorial,
                          Callback<> onComplete) {
  Label& label = bubble.Text();
  label.SetVisibleCount(0);
  label.SetText(text);
  auto show = [&label](float count) { label.SetVisibleCount(static_cast<int>(count)); };
  // Every text takes 0.36 seconds, whatever its length: 36 letters come at one per hundredth of a
  // second. The length is read after SetText, so it is that of the new text.
  _currentTextTween = Animate(label, 0, static_cast<float>(label.Length()), 0.36f, show)
                          .Ease(EEase::Linear)
                          .OnComplete({this, [this, hideTutorial, onComplete] {
                                         if (hideTutorial) {
                                           _autoCloseRoutine =
                                               InvokeDelay(*this, _timeHide, [this] { OnHideTutorial(); });
                                         }
                                         onComplete();
                                       }});
}

void TutorialHandle::OnHideTutorial(Callback<> onComplete) {
  if (!_currentBoxchatInfor) return;
  _currentEffectTween.Kill();
  _currentTextTween.Kill();
  _autoCloseRoutine.Stop();
  Ref<BoxChat> bubble = _currentBoxchatInfor->BoxChat;
  // The place is free at once, so another bubble can open while this one shrinks. The closing
  // tween works on its own reference.
  _currentBoxchatInfor.reset();
  Scale(bubble->Box(), 0, 0.36f).Ease(EEase::InBack).OnComplete({this, [bubble, onComplete] {
                                                                   bubble->Text().SetText("");
                                                                   onComplete();
                                                                 }});
}

// Needs an open bubble, which OnShowTutorial has checked before it calls.
void TutorialHandle::ForceHideTutorial() {
  _currentEffectTween.Complete();
  // Comes after the effect's completion: should that run its callback, Type starts a text tween,
  // which has to end here too.
  _currentTextTween.Kill();
  _autoCloseRoutine.Stop();
  BoxChat& bubble = *_currentBoxchatInfor->BoxChat;
  bubble.Text().SetText("");
  bubble.Box().SetScale(0);
  _currentBoxchatInfor.reset();
}

std::optional<BoxchatInfor> TutorialHandle::GetBoxChatInfor(TutorialType type) const {
  // The first entry of a type wins.
  auto found = std::ranges::find(_boxChatInforList, type, &BoxchatInfor::Type);
  return found == _boxChatInforList.end() ? std::nullopt : std::optional(*found);
}
