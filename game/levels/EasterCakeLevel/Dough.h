/*
 * Declares the props and the step that turn loose ingredients into rolled dough. `MakingCakeStep1`
 * refers to the blender, the lids, the boxes, the board and the pin, while lids and board get a
 * reference back to it through `SetConditionStep`. The step in turn offers them handlers for a
 * closed lid and for finished rolling. Progress is kept in plain flags and in
 * `BlenderMachine::Step`, which `KitchenCues` reads too when it names the next move.
 */
#pragma once
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/kits/phase/Button2D.h"
#include "game/levels/EasterCakeLevel/ItemDraggable.h"

namespace EasterMakingCakeLevel {

// What the blender waits for.
enum class BlenderStep { Empty, Wheat, Socola, Butter, Water, SaltAndSugar, Done, AfterDone, GetMixOut };
// The order of the values carries meaning: `KitchenCues` tests `Step < BlenderStep::Done` to learn
// whether ingredients are still missing, so a further ingredient belongs before `Done`.
BOOST_DESCRIBE_ENUM(BlenderStep, Empty, Wheat, Socola, Butter, Water, SaltAndSugar, Done, AfterDone,
                    GetMixOut)
enum class BoxType { Sugar, Salt, Empty };
BOOST_DESCRIBE_ENUM(BoxType, Sugar, Salt, Empty)

class MakingCakeStep1;

// Dropped near its seat it closes; anywhere else it is laid aside.
class LidController : public ItemDraggable {
 public:
  bool IsClosed() const { return _isLidClosed; }
  void SetConditionStep(Ref<MakingCakeStep1> step) { _step1 = step; }
  void OnWake() override;

 private:
  void OnRelease() override;

  float _distance = 0;
  Ref<SceneObject> _tfLidPlace;
  Vec3 _cachedPos;
  // True from the start, so the first cue is to lift the lid, ahead of any ingredient.
  bool _isLidClosed = true;
  Ref<MakingCakeStep1> _step1;

  BOOST_DESCRIBE_CLASS(LidController, (ItemDraggable), (), (), (_distance, _tfLidPlace, _isLidClosed))
};

// Takes its ingredients in one order, and runs at a tap once the lid is on.
class BlenderMachine : public Component {
 public:
  // Stays `Empty` until `OnFirstFrame` moves it to `Wheat`, the first ingredient asked for.
  BlenderStep Step = BlenderStep::Empty;

  LidController& Lid() const { return *_lid; }
  // Splits `AfterDone` in two: while the mixed dough is not shown there is nothing to do, and once
  // it is shown the lid can come off and the dough can be taken out.
  bool HasBlended() const { return _goMixedDraggable->IsActive(); }
  void PutPowder(BlenderStep step);
  void PutSaltAndSugar(BoxType type);
  void PutWater();
  void GetMixOut();

  void OnWake() override;
  void OnFirstFrame() override { Step = BlenderStep::Wheat; }
  void OnDisabled() override;
  void OnColliderDown() override;

 private:
  Task Blend();

  Ref<LidController> _lid;
  Ref<SceneObject> _goWheatPowder, _goMixedPowder, _goButter, _goSalt, _goSugar;
  Ref<SceneObject> _goButton;
  Ref<SceneObject> _goMixedAllIngredient;
  Ref<SceneObject> _goMixedDraggable;
  Ref<Picture> _srMix;
  Ref<Collider> _collider = ".";
  Ref<LevelMatcha::ProgressBar> _progressBar;
  Ref<PlaySound> _blenderSound;

  BOOST_DESCRIBE_CLASS(BlenderMachine, (Component), (Step, PutPowder, PutSaltAndSugar, PutWater, GetMixOut),
                       (),
                       (_lid, _goWheatPowder, _goMixedPowder, _goButter, _goSalt, _goSugar, _goButton,
                        _goMixedAllIngredient, _goMixedDraggable, _srMix, _collider, _progressBar,
                        _blenderSound))
};

// A box that gives one spoonful, once its lid is off.
class SaltAndSugar : public Component {
 public:
  BoxType Type = BoxType::Sugar;

  QoxCommon::Button2D& LidButton() const { return *_lidButton; }
  // Separate from `IsOpen`: an open box has not yet given its spoonful. Both flags start false,
  // and the setters here only turn them on.
  bool Done() const { return _done; }
  bool IsOpen() const { return _isOpen; }
  void OpenLid() { _isOpen = true; }
  void GetIngredient() { _done = true; }

 private:
  Ref<QoxCommon::Button2D> _lidButton;
  bool _done = false;
  bool _isOpen = false;

  BOOST_DESCRIBE_CLASS(SaltAndSugar, (Component), (Type, OpenLid, GetIngredient), (),
                       (_lidButton, _done, _isOpen))
};

// The board knows it by its object's name, "RollingPin".
class RollingPinDraggable : public ItemDraggable {
  // Runs at a release wherever the pin was dropped, after a mere tap as well, so it does not stay
  // where the player leaves it.
  void OnRelease() override { GlideHome::ToLocal(*this, _cachedPos); }

  // Measured in the parent's space, because `GlideHome::ToLocal` takes it as a local position.
  Vec3 _cachedPos;

  BOOST_DESCRIBE_CLASS(RollingPinDraggable, (ItemDraggable), (), (), (_cachedPos))
};

// The dough spreads, stage by stage, while the pin is on it.
class CuttingBoardWithPowder : public Component {
 public:
  void EnableProgressBar();
  void SetConditionStep(Ref<MakingCakeStep1> step) { _step1 = step; }

  void OnWake() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  void Roll();
  void FinishRolling();

  Ref<Collider> _collider = ".";
  std::vector<Ref<Picture>> _srMix;
  Ref<SceneObject> _goFlatDoughDraggable;
  Ref<SceneObject> _goMixPowder;
  Ref<LevelMatcha::ProgressBar> _progressBar;
  int _mixStage = 0;
  // Not among the described members below, so it has to be handed over through `SetConditionStep`.
  Ref<MakingCakeStep1> _step1;
  Ref<PlaySound> _soundWiping;

  BOOST_DESCRIBE_CLASS(CuttingBoardWithPowder, (Component), (EnableProgressBar), (),
                       (_collider, _srMix, _goFlatDoughDraggable, _goMixPowder, _progressBar, _soundWiping))
};

// The dough is blended and rolled out.
class MakingCakeStep1 : public Vessar::ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;
  void OnLidClosed();
  void OnRollingDone();
  void CheckEndStep();

 private:
  void OpenBox(SaltAndSugar& box);

  Ref<SceneObject> _goMakeDough;
  Ref<SceneObject> _goCuttingBoard;
  Ref<BlenderMachine> _blender;
  Ref<CuttingBoardWithPowder> _cuttingBoard;
  Ref<RollingPinDraggable> _rollingPin;
  std::vector<Ref<SceneObject>> _tfFlyLeft, _tfFlyRight, _tfFlyUp;
  std::vector<Ref<LidController>> _lidList;
  std::vector<Ref<SaltAndSugar>> _boxList;
  bool _rollingDone = false;
  bool _isClearing = false;

  BOOST_DESCRIBE_CLASS(MakingCakeStep1, (Vessar::ConditionStep), (CheckEndStep), (),
                       (_goMakeDough, _goCuttingBoard, _blender, _cuttingBoard, _rollingPin, _tfFlyLeft,
                        _tfFlyRight, _tfFlyUp, _lidList, _boxList))
};

}  // namespace EasterMakingCakeLevel
