#include "engine/base/Log.h"
#include "engine/canvas/Widgets.h"
#include "game/kits/phase/StepBase.h"
#include "game/shell/level/GameLevel.h"

// A button that starts a level without the rest of the game, for trying it out.
class LoadLevel : public Component {
 public:
  void OnWake() override { _btnLoadLevel->OnClick.Add(this, &LoadLevel::Start); }

 private:
  void Start() {
    gameLevel->Object().SetActive(true);
    gameLevel->StartLevel();
    _btnLoadLevel->Object().SetActive(false);
  }

  Ref<GameLevel> gameLevel;
  Ref<Button> _btnLoadLevel;

  BOOST_DESCRIBE_CLASS(LoadLevel, (Component), (), (), (gameLevel, _btnLoadLevel))
};
CONTENT_TYPE(LoadLevel);

// A step that only writes into the log that it was reached.
class Step7Fan : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    Log::Info("Start Step");
  }

  BOOST_DESCRIBE_CLASS(Step7Fan, (StepBase), (), (), ())
};
CONTENT_TYPE(Step7Fan);
