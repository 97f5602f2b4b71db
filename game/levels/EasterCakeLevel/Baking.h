/*
 * Declares the oven stage: the pan, the oven, the mixing bowl with its whisk, the bowl of topping,
 * the flat dough, and the step that holds them together. Progress is kept in two places, the pan's
 * CakeStatus and the bowl's BowlStep, and the oven adds flags for its door, its knobs and the cake
 * inside. The pieces know each other through Ref members. Those left out of the
 * BOOST_DESCRIBE_CLASS lists, such as _step2, have Set functions here, so code has to pass them in
 * before they are used.
 */
#pragma once
#include "engine/draw/Effect.h"
#include "engine/draw/Shapes.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/levels/EasterCakeLevel/ItemDraggable.h"

namespace EasterMakingCakeLevel {

enum class CakeStatus { Empty, FirstLayer, BakedFirstLayer, PurpleTopping, BakedPurpleTopping, Done };
// The list repeats the enumerators by hand. One that is added above but not here still compiles,
// yet reflection over the enum won't find it.
BOOST_DESCRIBE_ENUM(CakeStatus, Empty, FirstLayer, BakedFirstLayer, PurpleTopping, BakedPurpleTopping, Done)
// What the mixing bowl waits for.
enum class BowlStep { Empty, Cream, AfterCream, Stir, Done };
BOOST_DESCRIBE_ENUM(BowlStep, Empty, Cream, AfterCream, Stir, Done)

class BakeTheCakeStep2;
class BowlStep2;
class PanDraggable;

class BakerButton : public Component {
 public:
  Event<> OnTouch;

  // Switches the collider and not the component, so a button that can't be touched stays enabled
  // otherwise.
  void SetInteractable(bool isInteractable) { _collider->SetEnabled(isInteractable); }
  void OnColliderDown() override;

 private:
  Ref<Collider> _collider = ".";

  BOOST_DESCRIBE_CLASS(BakerButton, (Component), (OnTouch, SetInteractable), (), (_collider))
};

// The oven. A bake needs the pan inside, the door shut and both knobs on.
class BakerMachine : public Component {
 public:
  bool IsOpen() const { return _isOpen; }
  bool HaveCake() const { return _haveCake; }
  // One knob is not enough: with _mode1On true and _mode2On false this is false.
  bool AreModesOn() const { return _mode1On && _mode2On; }
  // Two separate reasons to refuse. _canInteract starts false, so the oven is not ready until
  // SetInteract(true) or ReleasePan is called, and a bake in progress refuses even when
  // _canInteract is true.
  bool IsReady() const { return _canInteract && !_baking; }

  void OpenDoor();
  void CloseDoor();
  void PutCakeIn();
  // Clears the flag and nothing else. Moving the pan is the caller's part, and the door and the
  // knobs stay as they are.
  void GetCakeOut() { _haveCake = false; }
  // Passes the flag itself, so one TurnOn can serve both knobs. The knob is dereferenced here, so
  // _tfButton1 must be set.
  void TurnMode1On() { TurnOn(_mode1On, *_tfButton1); }
  void TurnMode2On() { TurnOn(_mode2On, *_tfButton2); }
  void TurnMachineOn(bool isOn);
  void SetInteract(bool value) { _canInteract = value; }
  // Has the same effect as SetInteract(true), but takes no argument. The step's BakerReleasePan
  // forwards to it.
  void ReleasePan() { _canInteract = true; }
  void SetConditionStep(Ref<BakeTheCakeStep2> step) { _step2 = step; }

  void OnFirstFrame() override;
  void OnDisabled() override;

 private:
  void SetDoor(bool isOpen);
  // The flag comes by reference because it is a member of the oven, _mode1On or _mode2On, that has
  // to change and not a copy.
  void TurnOn(bool& mode, SceneObject& knob);
  Task Bake();

  Ref<SceneObject> _goDoorOpen, _goDoorClose;
  Ref<SceneObject> _tfButton1, _tfButton2;
  Ref<BakerButton> _openButton, _closeButton, _bakeButton;
  Ref<PanDraggable> _pan;
  Ref<LevelMatcha::ProgressBar> _clock;
  Ref<BakeTheCakeStep2> _step2;
  Ref<PlaySound> _soundOven;
  bool _isOpen = false;
  bool _haveCake = false;
  bool _mode1On = false;
  bool _mode2On = false;
  bool _canInteract = false;
  // Read by IsReady, which refuses while it tests true.
  Running _baking;

  BOOST_DESCRIBE_CLASS(BakerMachine, (Component),
                       (OpenDoor, CloseDoor, PutCakeIn, GetCakeOut, TurnMode1On, TurnMode2On, TurnMachineOn,
                        SetInteract, ReleasePan),
                       (),
                       (_goDoorOpen, _goDoorClose, _tfButton1, _tfButton2, _openButton, _closeButton,
                        _bakeButton, _pan, _clock, _soundOven))
};

// The finished topping, which is poured over the baked crust.
class BowlDraggable : public ItemDraggable {
 public:
  // _pan is not among the described members below, so it has to be handed over through this call.
  void SetConditionPan(Ref<PanDraggable> pan) { _pan = pan; }
  void OnFirstFrame() override;
  void OnDisabled() override;

 private:
  void OnRelease() override;
  Task Pour();

  float _distance = 0.5f;
  Ref<SceneObject> _tfCachedRotation;
  Ref<Picture> _srMix1, _srMix2, _srMix3, _srMix4;  // in the bowl, at its lip, the stream, in the pan
  Ref<PanDraggable> _pan;
  Vec3 _cachedPos;  // in its parent
  Ref<PlaySound> _soundPour;

  BOOST_DESCRIBE_CLASS(BowlDraggable, (ItemDraggable), (), (),
                       (_distance, _tfCachedRotation, _srMix1, _srMix2, _srMix3, _srMix4, _cachedPos,
                        _soundPour))
};

// Goes into the oven twice, and then onto the mat.
class PanDraggable : public ItemDraggable {
 public:
  // Public, so that whoever holds the pan, as BowlDraggable does, can reach this object directly.
  Ref<SceneObject> TfPourTopping;

  CakeStatus Status() const { return _status; }
  void AddFirstLayer();
  void AddPurpleLayer();
  void BakeFirstLayer();
  void BakePurpleLayer();
  // Takes the place where the pan is now as the one to fall back to, and forgets the former one. A
  // pan at local (2, 1, 0) gets exactly that. The position is relative to the parent, so call this
  // after any change of parent and after the pan has arrived, or the stored numbers will mean
  // another spot.
  void UpdateFallbackPos() { _cachedPos = LocalPosition(); }
  // Sets the order on the group and not on the single layers, so the pan's pictures needn't be
  // renumbered one by one.
  void SetSortingOrder(int order) { _sortingGroup->SetOrder(order); }
  void SetBakerMachine(Ref<BakerMachine> bakerMachine) { _bakerMachine = bakerMachine; }
  void SetStep2(Ref<BakeTheCakeStep2> step) { _step2 = step; }

  void OnWake() override;
  void OnColliderDown() override;

 private:
  void OnRelease() override;
  bool TryOven();
  bool TryMat();
  Task GoToCounter();

  Ref<SceneObject> _goFirstLayer, _goBakedFirstLayer, _goPurpleLayer, _goBakedPurpleLayer;
  Ref<DrawGroup> _sortingGroup = ".";
  Ref<BowlDraggable> _bowlDraggable;
  Ref<BakerMachine> _bakerMachine;
  Ref<BakeTheCakeStep2> _step2;
  Ref<SceneObject> _tfBakeMachine, _tfLowPos;
  float _distance = 0.5f;
  // Private, and read from outside through Status(). Other classes can change it only through the
  // pan's own public methods.
  CakeStatus _status = CakeStatus::Empty;
  Vec3 _cachedPos;  // in its parent

  BOOST_DESCRIBE_CLASS(PanDraggable, (ItemDraggable), (TfPourTopping, UpdateFallbackPos, SetSortingOrder), (),
                       (_goFirstLayer, _goBakedFirstLayer, _goPurpleLayer, _goBakedPurpleLayer, _sortingGroup,
                        _bowlDraggable, _tfBakeMachine, _tfLowPos, _distance, _status, _cachedPos))
};

// Any drop but on the pan is a wrong move.
class FlatDoughDraggable : public ItemDraggable {
  // Private here, but still reached through the base class, since it is an override.
  void OnRelease() override;

  Ref<SceneObject> _goCakeLayerAfter;
  Ref<SceneObject> _tfCuttingBoard;
  Ref<PanDraggable> _pan;
  float _distance = 0.5f;
  Vec3 _cachedPos;  // in its parent

  BOOST_DESCRIBE_CLASS(FlatDoughDraggable, (ItemDraggable), (), (),
                       (_goCakeLayerAfter, _tfCuttingBoard, _pan, _distance, _cachedPos))
};

// The whisk. It has no home, and stays where it is dropped.
class StirStep2Draggable : public ItemDraggable {
 public:
  void SetBowl(Ref<BowlStep2> bowl) { _bowl = bowl; }
  // Puts the whisk's own collider reference into the inherited collider2d each time it is enabled,
  // replacing whatever was there.
  void OnEnabled() override { collider2d = _forceGetCollider; }

 private:
  void OnRelease() override;

  Ref<Collider> _forceGetCollider = ".";
  float _distance = 0.5f;
  Ref<BowlStep2> _bowl;

  BOOST_DESCRIBE_CLASS(StirStep2Draggable, (ItemDraggable), (), (), (_forceGetCollider, _distance))
};

// The mixing bowl: the cream first, then five more in any order, then the whisk.
class BowlStep2 : public Component {
 public:
  BowlStep Step = BowlStep::Empty;

  void PutLiquid(BowlStep liquidType);
  // Gives the caller nothing to wait on, so its return must not be taken for the end of the
  // stirring.
  void DoStir() { Run(Stir()); }
  void SetConditionStep(Ref<BakeTheCakeStep2> step) { _step2 = step; }

  void OnFirstFrame() override;
  void OnDisabled() override;

 private:
  Task Stir();

  Ref<StirStep2Draggable> _stir;
  Ref<BowlDraggable> _bowlDraggable;
  Ref<BakeTheCakeStep2> _step2;
  Ref<SceneObject> _tfStirOnBowl, _tfLowPos;
  Ref<Picture> _srBowl, _srMix;
  Ref<Effect> _fxBlink;
  Ref<PlaySound> _soundStir;
  // Kept apart from Step, since ingredients that may come in any order can't each have a step of
  // their own.
  int _ingredientCount = 0;

  BOOST_DESCRIBE_CLASS(BowlStep2, (Component), (Step), (),
                       (_stir, _bowlDraggable, _tfStirOnBowl, _tfLowPos, _srBowl, _srMix, _fxBlink,
                        _soundStir))
};

// The crust is baked, filled with the topping, baked again and served.
class BakeTheCakeStep2 : public Vessar::ConditionStep {
 public:
  void InitStep() override;
  void StartStep() override;
  void ShowIngredient();
  void HideIngredient();
  void ShowMat();
  void PutCakeInMat();
  // _bakerMachine is private, so this is the way for others to release the pan. It is also
  // described, which makes it reachable by name through reflection.
  void BakerReleasePan() { _bakerMachine->ReleasePan(); }
  // Dereferences _goPlaceMat, which must be set. The caller gets the object itself and not a copy.
  SceneObject& Mat() const { return *_goPlaceMat; }

 private:
  // Each ingredient, with its way off the screen.
  std::vector<std::pair<Ref<SceneObject>, Vec3>> WaysOut() const;

  Ref<SceneObject> _goMakeDough, _goBakeCake, _goPan, _goBowl, _goCuttingBoard, _goPlaceMat, _goCake;
  Ref<SceneObject> _tfCuttingBoard, _tfMatAfter;
  // The list that an object is in stands for its direction. WaysOut returns objects paired with a
  // Vec3, so its callers needn't know about the separate lists.
  std::vector<Ref<SceneObject>> _tfFlyLeft, _tfFlyRight, _tfFlyDown;
  Ref<BakerMachine> _bakerMachine;
  Ref<BowlStep2> _bowl;
  Ref<FlatDoughDraggable> _flatDoughDraggable;
  Ref<PanDraggable> _pan;

  BOOST_DESCRIBE_CLASS(BakeTheCakeStep2, (Vessar::ConditionStep), (BakerReleasePan), (),
                       (_goMakeDough, _goBakeCake, _goPan, _goBowl, _goCuttingBoard, _goPlaceMat, _goCake,
                        _tfCuttingBoard, _tfMatAfter, _tfFlyLeft, _tfFlyRight, _tfFlyDown, _bakerMachine,
                        _bowl, _flatDoughDraggable, _pan))
};

// Shows it, and brings it to its place from so far away.
Tween SlideIn(SceneObject& object, Vec3 from);

}  // namespace EasterMakingCakeLevel
