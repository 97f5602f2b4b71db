#pragma once
#include "engine/draw/Shapes.h"
#include "engine/motion/Tween.h"

// The corner towards which a bubble's tail points.
enum class TutorialType { TopLeft, BottomRight, TopRight, BottomLeft };
BOOST_DESCRIBE_ENUM(TutorialType, TopLeft, BottomRight, TopRight, BottomLeft)

// One speech bubble.
class BoxChat : public Component {
 public:
  Label& Text() const { return *_tutorialTMP; }
  SceneObject& Box() const { return *_boxChat; }

 private:
  Ref<Label> _tutorialTMP;
  Ref<SceneObject> _boxChat;  // its scale shows and hides the bubble

  BOOST_DESCRIBE_CLASS(BoxChat, (Component), (), (), (_tutorialTMP, _boxChat))
};

struct BoxchatInfor {
  TutorialType Type = TutorialType::TopLeft;
  Ref<::BoxChat> BoxChat;
  BOOST_DESCRIBE_CLASS(BoxchatInfor, (), (Type, BoxChat), (), ())
};

// Speaks to the player in a level, in one bubble at a time, letter by letter.
class TutorialHandle : public Component {
 public:
  // The bubble stands at a world position. With `hideTutorial` it closes by itself a little after its text is
  // complete; `onComplete` comes when it is.
  void OnShowTutorial(TutorialType tutorialType, std::string tutorialText, Vec3 position,
                      bool hideTutorial = false, float delayShow = 0, Callback<> onComplete = {});
  // Without an open bubble nothing happens and nothing is called.
  void OnHideTutorial(Callback<> onComplete = {});
  void SetTimeHideTutorial(float timeHide) { _timeHide = timeHide; }

  void OnWake() override;

 private:
  std::optional<BoxchatInfor> GetBoxChatInfor(TutorialType type) const;
  void Open(const std::string& text, bool hideTutorial, Callback<> onComplete);
  void Type(BoxChat& bubble, const std::string& text, bool hideTutorial, Callback<> onComplete);
  void ForceHideTutorial();

  std::vector<BoxchatInfor> _boxChatInforList;
  float _timeHide = 1;
  std::optional<BoxchatInfor> _currentBoxchatInfor;
  Tween _currentEffectTween;
  Tween _currentTextTween;
  Running _autoCloseRoutine;

  BOOST_DESCRIBE_CLASS(TutorialHandle, (Component), (SetTimeHideTutorial), (), (_boxChatInforList, _timeHide))
};
