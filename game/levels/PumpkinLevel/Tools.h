/*
 * Declares the tools that the pumpkin steps hand to the player, and the relay through which
 * animation clips report back to the steps. Most tools take all their behaviour from
 * DragAndDropByEventTrigger and differ only in type. Wing adds its place in the drawing order, and
 * CarvingTool adds falling dust, which BoxCutter and Chisel inherit.
 */
#pragma once
#include "engine/draw/Effect.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

namespace Tovari::PumpkinLevel {

// Adds nothing to its base. Having its own type lets a step's field ask for this tool and no
// other; the same goes for the other empty tools here.
class Knife : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Knife, (DragAndDropByEventTrigger), (), (), ())
};

class CuttingPumpkinObject : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(CuttingPumpkinObject, (DragAndDropByEventTrigger), (), (), ())
};

class Spoon : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Spoon, (DragAndDropByEventTrigger), (), (), ())
};

class Candle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Candle, (DragAndDropByEventTrigger), (), (), ())
};

class Pencil : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(Pencil, (DragAndDropByEventTrigger), (), (), ())
};

class WaterTap : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(WaterTap, (DragAndDropByEventTrigger), (), (), ())
};

class Wing : public DragAndDropByEventTrigger {
 public:
  // Behind the pumpkin.
  void SetOrderLayerWhenAttach() { Model().SetOrder(-1); }

  BOOST_DESCRIBE_CLASS(Wing, (DragAndDropByEventTrigger), (), (), ())
};

// Bits of pumpkin fall while it is held over a target.
class CarvingTool : public DragAndDropByEventTrigger {
 public:
  Ref<Collider> DetectFXCollider() const { return detectFXCollider; }

  void OnPointerDown() override;
  void OnHold() override;
  void OnPointerUp() override;

 private:
  void StopDust();

  Ref<Effect> _fxPumpkinDrop;
  // May be empty. The tool can then still be dragged, but OnHold neither starts nor stops dust.
  Ref<Collider> detectFXCollider;
  OverlapFilter contactFilterFX;
  std::vector<Ref<Collider>> resultsFX;
  // True while no dust falls. It starts true, so the first contact plays the effect.
  bool _isStop = true;

  BOOST_DESCRIBE_CLASS(CarvingTool, (DragAndDropByEventTrigger), (), (),
                       (_fxPumpkinDrop, detectFXCollider, contactFilterFX))
};

class BoxCutter : public CarvingTool {
  BOOST_DESCRIBE_CLASS(BoxCutter, (CarvingTool), (), (), ())
};

class Chisel : public CarvingTool {
  BOOST_DESCRIBE_CLASS(Chisel, (CarvingTool), (), (), ())
};

// Each method passes one moment of a clip on as an event. CutPumpkin listens to OnEndFirstCut,
// ScoopingPumpkin to the other two. They are described by name, so renaming one means changing
// whatever calls it by that name.
class PumpkinAnimationEvent : public QoxCommon::AnimationEvent {
 public:
  Event<> OnEndFirstCut;
  Event<> OnScoopingPumpkin;
  Event<> OnRemovePumpkin;

  void EndFirstCut() { OnEndFirstCut.Raise(); }
  void ScoopPumpkin() { OnScoopingPumpkin.Raise(); }
  void RemovePumpkin() { OnRemovePumpkin.Raise(); }

  BOOST_DESCRIBE_CLASS(PumpkinAnimationEvent, (QoxCommon::AnimationEvent),
                       (OnEndFirstCut, OnScoopingPumpkin, OnRemovePumpkin, EndFirstCut, ScoopPumpkin,
                        RemovePumpkin),
                       (), ())
};

}  // namespace Tovari::PumpkinLevel
