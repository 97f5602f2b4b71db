#pragma once
#include "game/levels/CoffeeLevel/Props.h"
#include "game/shell/level/TutorialHandle.h"

namespace Tovari::Cooking::Coffee {

class BlenderLid;
class CoffeeSpoon;

// The rope of the bag is cut.
class Step2 : public Step {
 public:
  bool IsDone = false;

  void Init(DragStepLevel& controller) override;
  void OnEnter() override;
  void OnExit() override;
  void PlaySoundCut();

 private:
  Ref<SceneObject> _goCoffeeBag;
  Ref<SceneObject> _goCoffeeHolder;

  BOOST_DESCRIBE_CLASS(Step2, (Step), (PlaySoundCut), (), (_goCoffeeBag, _goCoffeeHolder))
};

// The lid comes off, and the beans go into the blender by the spoonful.
class Step3 : public Step {
 public:
  static constexpr const char* TUTORIALTEXT = "Drag and drop to open the container!";

  void Init(DragStepLevel& controller) override;
  void OnEnter() override;
  void OnExit() override;
  void OnPourCoffee();
  void CheckHint();
  bool IsDonePour() const { return _isDonePour; }

 private:
  std::vector<Ref<Picture>> _coffeeTopList;  // the blender's beans after each spoonful
  Ref<SceneObject> _tfCoffeeBag;
  Ref<SceneObject> _tfSpoon;
  Ref<BlenderLid> _blenderLid;
  Ref<CoffeeSpoon> _spoon;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  std::size_t _coffeeCount = 0;
  bool _isDonePour = false;

  BOOST_DESCRIBE_CLASS(Step3, (Step), (OnPourCoffee), (),
                       (_coffeeTopList, _tfCoffeeBag, _tfSpoon, _blenderLid, _spoon, _tutorial,
                        _tfTutorialPos))
};

// Goes to the table until the blender is full, and back onto it afterwards. Its two places are its siblings,
// so that it finds them while the blender moves.
class BlenderLid : public Item {
 public:
  Event<> OnPlacing;  // put down outside the container area
  Event<> OnClosing;  // and that was on the blender

  bool IsClosed() const { return FlatDistance(Position(), _closedPosition->Position()) < 0.5f; }

  void OnStartDrag() override;
  void OnDrop() override;

 private:
  bool IsInContainerArea() const;

  Ref<SceneObject> _closedPosition;
  Ref<SceneObject> _tfTopLeft;
  Ref<SceneObject> _tfBottomRight;
  Ref<SceneObject> _tfTablePlaced;
  Ref<Step2> _step2;
  Ref<Step3> _step3;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  bool _isPlaced = false;

  BOOST_DESCRIBE_CLASS(BlenderLid, (Item), (OnPlacing, OnClosing), (),
                       (_closedPosition, _tfTopLeft, _tfBottomRight, _tfTablePlaced, _step2, _step3,
                        _tutorial, _tfTutorialPos, _isPlaced))
};

// Scoops by itself when it comes to the bag, and pours when it is let go over the open blender.
class CoffeeSpoon : public Item {
 public:
  Event<> OnAction;  // after each scoop

  bool IsHoldingCoffee() const { return _isHoldingCoffee; }

  void OnStartDrag() override;
  void OnDrop() override;
  void OnFrame() override;

 private:
  Task Scoop();
  Task Pour();

  Ref<BlenderLid> _blenderLid;
  Ref<SceneObject> _scoopUpPos;
  Ref<SceneObject> _pourPos;
  Ref<Picture> _blender;
  Ref<SceneObject> _posSpoonMove;
  Ref<SceneObject> _posSpoonMoveTop;
  Ref<SceneObject> _goCoffeeHolding;
  Ref<SceneObject> _coffeeAnim;
  Ref<Picture> _srCoffeOpen;
  std::vector<Image> _listSpriteCoffe;  // the bag's beans after each scoop
  Ref<DrawGroup> _sortingGr;            // lays the spoon into the bag
  Event<> _onPourCoffee;
  bool _isHoldingCoffee = false;
  std::size_t _countSpoon = 0;
  LookTimer _lookTimer;

  BOOST_DESCRIBE_CLASS(CoffeeSpoon, (Item), (OnAction), (),
                       (_blenderLid, _scoopUpPos, _pourPos, _blender, _posSpoonMove, _posSpoonMoveTop,
                        _goCoffeeHolding, _coffeeAnim, _srCoffeOpen, _listSpriteCoffe, _sortingGr,
                        _onPourCoffee, _isHoldingCoffee))
};

}  // namespace Tovari::Cooking::Coffee
