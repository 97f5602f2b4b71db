#pragma once
#include "game/kits/dragstep/DragStepItem.h"

// A spa and a make-over for a papaya. Each item has its turn at one count of its step.
namespace Tovari::Level::Papaya {

// The face, with all that is wiped off it and painted on it.
class Papaya : public Component {
 public:
  void Init();

 private:
  Ref<ScratchCard> _dirtySC;
  Ref<ScratchCard> _faceSC;
  Ref<ScratchCard> _faceLinerSC;
  Ref<ScratchCard> _eyeLinerSC;
  Ref<ScratchCard> _lipSC;
  Ref<ScratchCard> _face2SC;
  std::vector<Ref<SceneObject>> _objects;  // not worn yet

  BOOST_DESCRIBE_CLASS(Papaya, (Component), (), (),
                       (_dirtySC, _faceSC, _faceLinerSC, _eyeLinerSC, _lipSC, _face2SC, _objects))
};

class LevelController : public Cooking::DragStepLevel {
 public:
  void StartLevel() override { Run(Init()); }
  void OnWake() override;

 private:
  Task Init();

  Ref<Papaya> _papaya;
  Ref<SceneObject> _transitionUI;

  BOOST_DESCRIBE_CLASS(LevelController, (Cooking::DragStepLevel), (), (), (_papaya, _transitionUI))
};

class Step : public Cooking::DragStep {
  BOOST_DESCRIBE_CLASS(Step, (Cooking::DragStep), (), (), ())
};

// Dressing up begins with the headband coming off.
class Step5 : public Step {
 public:
  void OnEnter() override;

 private:
  Ref<SceneObject> _headbandGO;

  BOOST_DESCRIBE_CLASS(Step5, (Step), (), (), (_headbandGO))
};

class Item : public Cooking::DragStepItem {
 public:
  void OnStartDrag() override;
  void OnDrop() override;

 protected:
  void ScaleTo(float scale) override { Scale(*this, scale, 0.2f); }
  // For what may be taken at any time, and is praised when it comes first.
  bool PickFreely();

  BOOST_DESCRIBE_CLASS(Item, (Cooking::DragStepItem), (), (), ())
};

class ScratchCardItem : public Cooking::Scratching<Item> {
 protected:
  // Tells whether the card has changed.
  bool Work(float progress, ESound sound);

  BOOST_DESCRIBE_CLASS(ScratchCardItem, (Cooking::Scratching<Item>), (), (), ())
};

class EquippableItem : public Cooking::Equippable<Item> {
  void DropOnSpot() final { Equip(); }

  BOOST_DESCRIBE_CLASS(EquippableItem, (Cooking::Equippable<Item>), (), (), ())
};

}  // namespace Tovari::Level::Papaya
