#pragma once
#include "engine/draw/Picture.h"
#include "engine/motion/Clip.h"
#include "game/framework/MonoSingleton.h"
#include "game/shell/level/LevelState.h"

struct HeartEventItem {
  ::LevelType LevelType = ::LevelType::None;
  std::vector<Image> HeartSprites;
  BOOST_DESCRIBE_CLASS(HeartEventItem, (), (LevelType, HeartSprites), (), ())
};

struct ShowCaseEventItem {
  ::LevelType LevelType = ::LevelType::None;
  std::vector<Image> ShowcaseSprites;
  BOOST_DESCRIBE_CLASS(ShowCaseEventItem, (), (LevelType, ShowcaseSprites), (), ())
};

// Judges the player's choices: the row of five hearts, and the short "right" or "wrong" beside it.
class HeartHandler : public MonoSingleton<HeartHandler> {
 public:
  // A wrong choice. It costs a heart where the level uses them, and the last one loses the level. Who was
  // made to let go, by a rest of the level or by another window, has chosen nothing; nor has a finger that
  // went on with its work, a moment after its step had ended or another tool's turn had come.
  void Wrong();
  // A right choice; told once for each step.
  void Correct();
  void ReadyForNextStep();
  // Another tool is wanted from now on.
  void PassTurn();
  // Showing the row gives five fresh hearts.
  void ShowHeart(bool value);
  void Init();
  Image GetHeartSprite(int index);
  Image GetShowCaseSprite(int index);
  bool IsShow() const { return isShow; }
  int HeartAmount() const { return heartAmount; }

  void OnAppFocus(bool focused) override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  Task ShowFeedback(bool isCorrect);
  void RestartFeedback(bool isCorrect);
  void StopFeedback();
  void HideShowcases();
  void ArrangeHearts(float cell);
  void NotePress();

  int heartAmount = 0;
  std::vector<Ref<Picture>> heartImages;
  std::vector<Ref<ClipPlayer>> heartSkeleton;
  std::vector<HeartEventItem> _heartEventSprites;
  std::vector<ShowCaseEventItem> _showCaseEventSprites;
  std::vector<Ref<ClipPlayer>> _showcaseSkeletonCorrect;
  std::vector<Ref<ClipPlayer>> _showcaseSkeletonWrong;
  Ref<SceneObject> heartGrid;
  Ref<ClipPlayer> heartShowcase;      // the panel around them, with its clip "Animation"
  Ref<SceneObject> _gridLayoutGroup;  // one child for each heart
  bool isCorrectInStep = false;
  bool isShow = false;
  bool _wasCalledAway = false;   // until the next press
  std::int64_t _pressedIn = -1;  // the frame of the last press
  double _pressedSince = 0;
  bool _goesOn = false;    // it went on where the one before had worked
  bool _wasWrong = false;  // and was judged so
  double _workedFrom = 0;  // the last press that wasn't: when, and where it ended
  double _workedUntil = -1;
  Vec2 _workedAt;
  double _turnSince = -1;  // another tool's turn
  Running showcaseRoutine;

  BOOST_DESCRIBE_CLASS(HeartHandler, (MonoSingleton<HeartHandler>),
                       (Wrong, Correct, ReadyForNextStep, ShowHeart, Init), (),
                       (heartImages, heartSkeleton, _heartEventSprites, _showCaseEventSprites,
                        _showcaseSkeletonCorrect, _showcaseSkeletonWrong, heartGrid, heartShowcase,
                        _gridLayoutGroup))
};
