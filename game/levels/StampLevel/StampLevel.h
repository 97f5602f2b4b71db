#pragma once
#include "game/levels/StampLevel/Stations.h"

namespace StampLevel {

// One turn for each recipe: melt, pour, seal, perhaps gild, and lay the stamp on its letter. It has no steps:
// the stations' own switches tell how far a turn has come.
class StampMakerLevelController : public GameLevel {
 public:
  void Play() override;
  void ChangeStep(EStampStep step);
  Task GoNextRecipe();
  void StopAllSound();

  // Shows the marks for what the player does next; and takes them away when that is done.
  void BeginCue();
  void EndCue();

  const StampMakerRecipeData& CurRecipeData() const {
    return _levelConfigSO.GetRecipeData(_currentRecipeIndex);
  }
  int CurrentRecipeIndex() const { return _currentRecipeIndex; }
  StampMakerColorPalettes& ColorPalettes() const { return *_colorPalettes; }
  StampMakerBoard& Board() const { return *_board; }
  StampMakerTool& Tool() const { return *_tool; }
  StampMakerPenTool& Pen() const { return *_penTool; }
  StampMakerTrayController& Tray() const { return *_trayController; }
  StampMakerSealController& SealController() const { return *_sealController; }
  StampMakerStampController& StampController() const { return *_stampController; }

  void OnDisabled() override;

 private:
  Task Init();
  Task OfferColors();
  Task PlayAnimInitLevel();
  Task PlayAnimHideLevel();

  StampMakerLevelConfigSO _levelConfigSO;
  Ref<SceneObject> _tfParent;
  Ref<StampMakerTool> _tool;
  Ref<StampMakerColorPalettes> _colorPalettes;
  Ref<StampMakerBoard> _board;
  Ref<StampMakerSealController> _sealController;
  Ref<StampMakerStampController> _stampController;
  Ref<StampMakerTrayController> _trayController;
  Ref<StampMakerOrderController> _orderController;
  Ref<StampMakerPenTool> _penTool;
  Ref<StampMakerWinController> _winController;
  int _currentRecipeIndex = 0;
  std::vector<Ref<SceneObject>> _cues;  // in the order of play
  std::size_t _cueIndex = 0;

  BOOST_DESCRIBE_CLASS(StampMakerLevelController, (GameLevel), (), (),
                       (_levelConfigSO, _tfParent, _tool, _colorPalettes, _board, _sealController,
                        _stampController, _trayController, _orderController, _penTool, _winController, _cues))
};

}  // namespace StampLevel
