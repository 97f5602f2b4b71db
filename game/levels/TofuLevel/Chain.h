#pragma once
#include "engine/draw/Background.h"
#include "engine/draw/Shapes.h"
#include "game/framework/AudioManager.h"
#include "game/framework/DelayedCallExtension.h"
#include "game/kits/named/DraggableItem.h"
#include "game/kits/named/NamedStep.h"

// What the six scenes share. Whichever step or prop finishes a task names the next step.
namespace TofuLevel {

using AudioHelper::PlaySoundIfNotPlaying;
using Core::NamedStep;

// In the order of play.
BOOST_DEFINE_ENUM_CLASS(EStepName, None, Intro, Scene_1_Enter, Scene_1_PutSoybean, Scene_1_PourWater,
                        Scene_2_Enter, Scene_2_AddBlenderBody, Scene_2_AddBlenderTop, Scene_2_AddBlenderGrip,
                        Scene_2_GrindSoybean, Scene_3_Enter, Scene_3_PourTofuLiquid, Scene_3_PotWaterDripping,
                        Scene_4_Enter, Scene_4_Cook, Scene_4_EnterStirPhase, Scene_4_PourVinegar,
                        Scene_4_Stir, Scene_5_Enter, Scene_5_PourTofuLiquidIntoMold, Scene_5_CloseMold,
                        Scene_5_PlaceRock, Scene_5_EnterPhase2, Scene_5_CutTofu, Scene_5_EnterPhase3,
                        Scene_5_HitTofu, Scene_6_Enter, Scene_6_ApplySauce, Scene_6_ApplyOnion, Scene_6_Win,
                        Outro)

inline void Show(SceneObject& object) { object.SetActive(true); }
inline void Hide(SceneObject& object) { object.SetActive(false); }

// Slides one view out to the right, and the next one in from the left.
class EntryStep : public Core::Step {
 protected:
  struct View {
    Ref<SceneObject> root;  // what moves
    Ref<SceneObject> object;
  };

  // Also changes the place, where the step has one, and turns to the next hint.
  void Slide(View from, View to, EStepName next);
  void SlideIn(View to, EStepName next);

 private:
  Ref<Background> _bgIMG;
  std::string _bg;       // its layers
  std::string _bgPaint;  // and their coats

  BOOST_DESCRIBE_CLASS(EntryStep, (Core::Step), (), (), (_bgIMG, _bg, _bgPaint))
};

// A prop that moves the chain on. A step hands it the controller when the level starts.
class ChainProp : public Component {
 public:
  virtual void Init(Core::StepController& controller) { _stepController = controller; }

 protected:
  void SetStep(EStepName name) { Core::SetStep(*_stepController, name); }
  void SetStepAfter(float seconds, EStepName name);

 private:
  Ref<Core::StepController> _stepController;

  BOOST_DESCRIBE_CLASS(ChainProp, (Component), (), (), ())
};

// One that things are dropped on.
class TargetProp : public ChainProp {
 public:
  Picture& SpriteRenderer() const { return *_spriteRenderer; }

 private:
  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(TargetProp, (ChainProp), (), (), (_spriteRenderer))
};

// Sounds when it is picked. With a group it is lifted as one, and its parts keep their orders.
class PickedItem : public DraggableCookingItem {
 public:
  void OnStartDrag() override;
  void AutoSorting() override;
  void UpdateSortingOrder(bool onDrag) override;

 protected:
  virtual ESound PickSound() const { return ESound::SFX_Pick_Fruit; }

 private:
  Ref<DrawGroup> _sortingGroup;

  BOOST_DESCRIBE_CLASS(PickedItem, (DraggableCookingItem), (), (), (_sortingGroup))
};

// Does its work when the finger lets go over its target, and snaps back anywhere else.
class DroppedItem : public PickedItem {
 public:
  void OnDrop() override;

 protected:
  virtual const TargetProp& Target() const = 0;
  virtual void OnDropInside() = 0;
  virtual void SnapBack() { PickedItem::OnDrop(); }

  BOOST_DESCRIBE_CLASS(DroppedItem, (PickedItem), (), (), ())
};

}  // namespace TofuLevel
