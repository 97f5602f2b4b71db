/*
 * Opens and closes the level and holds those of its group steps that need little or no code of
 * their own. The level sets up the view and the canvas before the base class starts it, and at the
 * end shows its effect before it reports the win. The group steps pass their work to ToolGroup and
 * step in only at the start or the finish.
 */
#include "engine/draw/Canvas.h"
#include "engine/motion/Tween.h"
#include "game/kits/group/CloseUp.h"
#include "game/kits/group/GroupStep.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Quilmar::LevelQuilmarBag {

using CleanHeadphone::ToolGroup;

// Old jeans are washed, cut up and sewn into a bag.
class QuilmarBagLevel : public GameLevel {
 public:
  void StartLevel() override {
    CloseUp::Frame({}, 7);
    _canvas->SetKind(ECanvas::Level);
    GameLevel::StartLevel();
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    _fxBling->SetActive(true);
    LevelManager::Instance().WinLevel(1);
  }

 private:
  Ref<Canvas> _canvas;
  Ref<SceneObject> _fxBling;

  BOOST_DESCRIBE_CLASS(QuilmarBagLevel, (GameLevel), (), (), (_canvas, _fxBling))
};
CONTENT_TYPE(QuilmarBagLevel);

// The washing. Afterwards the jeans are laid straight.
class GroupStep1 : public ToolGroup {
 public:
  void StartStep() override {
    ToolGroup::StartStep();
    _jeansDirty->SetActive(true);
  }

 private:
  // The base Finish is held back until the turn to angle 0 is over, so the group closes 0.36 s
  // after this call. Tweens still running on the jeans are killed first, or they would pull
  // against the turn.
  void Finish() override {
    _jeansDirty->SetActive(false);
    KillTweens(*_jeansNormal);
    Turn(*_jeansNormal, 0, 0.36f).Local().OnComplete({this, [this] { ToolGroup::Finish(); }});
  }

  Ref<SceneObject> _jeansDirty;
  Ref<SceneObject> _jeansNormal;

  BOOST_DESCRIBE_CLASS(GroupStep1, (ToolGroup), (), (), (_jeansDirty, _jeansNormal))
};
CONTENT_TYPE(GroupStep1);

class GroupStep2 : public ToolGroup {
  BOOST_DESCRIBE_CLASS(GroupStep2, (ToolGroup), (), (), ())
};
CONTENT_TYPE(GroupStep2);

class GroupStep3 : public ToolGroup {
  void Finish() override {
    // A call that comes while the step isn't playing is dropped, so the group can't be finished
    // too early or again after it is over.
    if (stepState == ::StepState::Playing) ToolGroup::Finish();
  }

  BOOST_DESCRIBE_CLASS(GroupStep3, (ToolGroup), (), (), ())
};
CONTENT_TYPE(GroupStep3);

class GroupStep4 : public ToolGroup {
  BOOST_DESCRIBE_CLASS(GroupStep4, (ToolGroup), (), (), ())
};
CONTENT_TYPE(GroupStep4);

}  // namespace Quilmar::LevelQuilmarBag
