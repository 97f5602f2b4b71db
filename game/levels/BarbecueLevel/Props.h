#pragma once
#include "game/kits/phase/Button2D.h"
#include "game/kits/phase/DragAndDropByCollider.h"

namespace BBQLevel {

enum class IngredientType { Pork, Carrot, Okra };
BOOST_DESCRIBE_ENUM(IngredientType, Pork, Carrot, Okra)

// The pieces of a skewer, from its handle to its point.
using Order = std::vector<IngredientType>;

// A picture for each ingredient.
struct SpriteTable {
  Image Pork, Carrot, Okra;
  Image operator[](IngredientType type) const;
  BOOST_DESCRIBE_CLASS(SpriteTable, (), (Pork, Carrot, Okra), (), ())
};

// Shares of the widest screen: what waits to the left or the right is out of sight on all.
constexpr float kLeft = -0.5f, kMiddle = 0.5f, kRight = 1.5f;
float ViewX(float share);
void PutAt(SceneObject& object, float share);
Tween SlideTo(SceneObject& object, float share);

// It sounds when it is taken, and goes back when it is let go before it has reached its target.
void Offer(DraggableObject& drag, Component& step, std::function<void()> onDone);
// Out of the hand for good.
void Retire(DraggableObject& drag);

// Something with places for skewers, each of which is used once.
class ObjectPlacing : public Component {
 public:
  SceneObject& GetPosPlacing();
  bool IsFull() const { return _tfPosPlacingList.empty(); }
  // The skewer flies to the next place and stays there. The callback hears whether that was the last one.
  void Receive(DraggableObject& skewer, Callback<bool> onPlaced);

 private:
  std::vector<Ref<SceneObject>> _tfPosPlacingList;

  BOOST_DESCRIBE_CLASS(ObjectPlacing, (Component), (), (), (_tfPosPlacingList))
};

class Plate2 : public ObjectPlacing {
  BOOST_DESCRIBE_CLASS(Plate2, (ObjectPlacing), (), (), ())
};

class Grill : public ObjectPlacing {
  BOOST_DESCRIBE_CLASS(Grill, (ObjectPlacing), (), (), ())
};

class IngredientPlate : public Component {
 public:
  const std::vector<Ref<SceneObject>>& IngredientList() const { return _ingredientList; }
  Ref<SceneObject> GetIngredient() const { return _ingredientList.at(0); }
  void RemoveIngredient(Ref<SceneObject> piece);

 private:
  std::vector<Ref<SceneObject>> _ingredientList;

  BOOST_DESCRIBE_CLASS(IngredientPlate, (Component), (), (), (_ingredientList))
};

// The place of one piece on a skewer.
class IngredientSkewer : public Component {
 public:
  void SetSprite(Image sprite) { _sprHint->SetImage(sprite); }

 private:
  Ref<Picture> _sprHint = ".";

  BOOST_DESCRIBE_CLASS(IngredientSkewer, (Component), (), (), (_sprHint))
};

// Each place takes the picture of its piece.
void ShowOrder(const std::vector<Ref<IngredientSkewer>>& slots, const Order& order, const SpriteTable& table,
               bool isShown = true);
void ShowOrder(const std::vector<Ref<Picture>>& pictures, const Order& order, const SpriteTable& table);

class SkewerDrag : public DragAndDropByCollider {
 public:
  void Init(const SpriteTable& raw, const SpriteTable& sauced);
  virtual void SetIngredients(const Order& list);

 protected:
  std::vector<Ref<IngredientSkewer>> _ingredientList;
  SpriteTable spriteDic;
  SpriteTable spriteSauceDic;
  Order ingredientData;

  BOOST_DESCRIBE_CLASS(SkewerDrag, (DragAndDropByCollider), (), (_ingredientList), ())
};

class SkewerWithSauce : public SkewerDrag {
 public:
  void SetSauce(const Order& list) { ShowOrder(_sauceList, list, spriteSauceDic); }

 private:
  std::vector<Ref<Picture>> _sauceList;

  BOOST_DESCRIBE_CLASS(SkewerWithSauce, (SkewerDrag), (), (), (_sauceList))
};

class SkewerInGrill : public SkewerDrag {
 public:
  Event<> OnFlip;

  void SetIngredients(const Order& list) override;
  void SetGrillSprite(const SpriteTable& table) { ShowOrder(_spriteGrillList, ingredientData, table); }
  void Init(std::function<bool()> onCheckFlip, Callback<> onFlipDone);
  void SetActiveButton(bool isActive) { _buttonFlip->SelfCollider2D().SetEnabled(isActive); }
  void SetProgressGrill(float alpha);

 private:
  void DoFlip();

  std::vector<Ref<Picture>> _spriteGrillList;
  Ref<QoxCommon::Button2D> _buttonFlip;
  std::function<bool()> _onCheckFlip;
  Callback<> _onFlipDone;

  BOOST_DESCRIBE_CLASS(SkewerInGrill, (SkewerDrag), (OnFlip), (), (_spriteGrillList, _buttonFlip))
};

}  // namespace BBQLevel
