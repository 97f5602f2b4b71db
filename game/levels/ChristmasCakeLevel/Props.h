/*
 * Gives the things that are carried in the cake level their own drag types, and their destinations
 * the components that react. The empty subclasses change nothing in the drag; their type lets a
 * step refer to exactly the thing it expects. StoveButton and Strawberry alter the drag itself.
 * StrawberryHandler and DecorationInCake are looked up on the object of the collider where a drag
 * has landed, so they must sit beside it.
 */
#pragma once
#include "game/kits/phase/DragAndDropByCollider.h"

namespace ChristmasCakeLevel {

// ---- What the player carries

class Cake : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Cake, (DragAndDropByCollider), (), (), ())
};

class Chopstick : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Chopstick, (DragAndDropByCollider), (), (), ())
};

class Cone : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Cone, (DragAndDropByCollider), (), (), ())
};

class CreamTube : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(CreamTube, (DragAndDropByCollider), (), (), ())
};

class Decoration : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Decoration, (DragAndDropByCollider), (), (), ())
};

class IcreamSprayer : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(IcreamSprayer, (DragAndDropByCollider), (), (), ())
};

class Jam : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Jam, (DragAndDropByCollider), (), (), ())
};

class LemonPlate : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(LemonPlate, (DragAndDropByCollider), (), (), ())
};

class StrawberryPlate : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(StrawberryPlate, (DragAndDropByCollider), (), (), ())
};

// It is only pressed, and never moves.
class StoveButton : public DragAndDropByCollider {
 protected:
  // The base isn't called, so the button stays put while the finger is still tested against its
  // target.
  void OnDrag() override { CheckCollider(); }

  BOOST_DESCRIBE_CLASS(StoveButton, (DragAndDropByCollider), (), (), ())
};

// It is held beside the finger, which would hide it.
class Strawberry : public DragAndDropByCollider {
 protected:
  // The base works out the grip first, and the holding offset is then added to it.
  void CalculateOffset() override;

 private:
  Vec2 _holdingOffset;

  BOOST_DESCRIBE_CLASS(Strawberry, (DragAndDropByCollider), (), (), (_holdingOffset))
};

// ---- Where it comes from, and where it goes

class CakePlate : public Component {
 public:
  // The index counts from 0, and one outside the list throws.
  void SetActiveSprite(bool isActive, int index) { _sprCakeList.at(index)->Object().SetActive(isActive); }

 private:
  std::vector<Ref<Picture>> _sprCakeList;

  BOOST_DESCRIBE_CLASS(CakePlate, (Component), (), (), (_sprCakeList))
};

// A strawberry's place on top of the cake.
class StrawberryHandler : public Component {
 public:
  SceneObject& TfMoveFrom() const { return *_tfMoveFrom; }

 private:
  Ref<SceneObject> _tfMoveFrom;

  BOOST_DESCRIBE_CLASS(StrawberryHandler, (Component), (), (), (_tfMoveFrom))
};

class DecorationInCake : public Component {
 public:
  // Shows the model, swells it by a tenth and lets it shrink again: a scale of 0.5 goes to 0.55
  // and back, 0.1 seconds each way.
  void PopingEffect();

 private:
  Ref<SceneObject> _tfModel;
  Tween _pop;

  BOOST_DESCRIBE_CLASS(DecorationInCake, (Component), (), (), (_tfModel))
};

}  // namespace ChristmasCakeLevel
