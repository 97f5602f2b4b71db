/*
 * Moves vegetables and toppings one at a time from a plate into the pot and then cooks them.
 * PutVegetables and PutDecor each join three objects: a plate list that says what comes next, a
 * dragged tool that shows a model of the same type, and a pot that shows the piece after the drop.
 * TakeNext copies the plate's first entry, and then PutBack or PutIn settles it. The entry leaves
 * the list only in PutIn, so the count falls with pieces dropped and not with pieces lifted. Cook
 * starts the fade in the pot and hands over the callback that reports its end.
 */
#include "game/kits/common/CrossFade.h"
#include "game/kits/ingredients/PlateStep.h"
#include "game/kits/phase/DragAndDropUI.h"

namespace LevelHotpot {

using Cooking::QoxCommon::PlateStep;
using Cooking::QoxCommon::ShowFirst;
using Cooking::QoxCommon::ShowOnly;

// Both Cook overrides use it, so vegetables and toppings take equally long.
constexpr float kCookingSeconds = 3;

enum class VegetableType { Cabbage, Vegetable, Enoki, Onion };
// Boost.Describe knows just the names listed here, so a new enumerator has to be added to both
// lines.
BOOST_DESCRIBE_ENUM(VegetableType, Cabbage, Vegetable, Enoki, Onion)
enum class ToppingType { Carrot, Mushroom, Meat, Tofu };
BOOST_DESCRIBE_ENUM(ToppingType, Carrot, Mushroom, Meat, Tofu)

struct ToppingInfor {
  ToppingType Type{};
  Ref<SceneObject> GoTopping;
  // Key and Look have the same form in all three entry structs, which lets helpers such as
  // ShowOnly and ShowFirst work on lists of different types.
  ToppingType Key() const { return Type; }
  SceneObject& Look() const { return *GoTopping; }
  BOOST_DESCRIBE_CLASS(ToppingInfor, (), (Type, GoTopping), (), ())
};

struct VegetableInfor {
  VegetableType Type{};
  Ref<SceneObject> GoVegetable;
  VegetableType Key() const { return Type; }
  SceneObject& Look() const { return *GoVegetable; }
  BOOST_DESCRIBE_CLASS(VegetableInfor, (), (Type, GoVegetable), (), ())
};

struct VegetablesCooking {
  VegetableType Type{};
  Ref<SceneObject> GoVegetable;
  Ref<Picture> SpriteCooked;
  VegetableType Key() const { return Type; }
  SceneObject& Look() const { return *GoVegetable; }
  BOOST_DESCRIBE_CLASS(VegetablesCooking, (), (Type, GoVegetable, SpriteCooked), (), ())
};

// ---- What lies on the plates, in the order in which it is taken

class VegetablesPlate : public Component {
 public:
  int VegetableCount() const { return static_cast<int>(_vegetableInforList.size()); }
  // The reference points into the list and is good until the next removal, so PutVegetables keeps
  // a copy. On an empty plate at() throws std::out_of_range; check the count first.
  const VegetableInfor& GetVegetable() const { return _vegetableInforList.at(0); }
  void RemoveVegetable(const VegetableInfor& vegetable) {
    // Compares the scene object and not the type, so of two cabbages only the one that was taken
    // goes. The argument must not refer to an entry of this list, because erase_if moves entries
    // while it is still comparing with it.
    std::erase_if(_vegetableInforList,
                  [&](const auto& one) { return one.GoVegetable == vegetable.GoVegetable; });
  }

 private:
  std::vector<VegetableInfor> _vegetableInforList;

  BOOST_DESCRIBE_CLASS(VegetablesPlate, (Component), (), (), (_vegetableInforList))
};
CONTENT_TYPE(VegetablesPlate);

// Stands for whatever is next on the plate.
class VegetableDrag : public DragAndDropByInterface {
 public:
  void ActiveModel(VegetableType type) { ShowOnly(_vegetableList, std::optional(type)); }
  // An optional without a value names no type, so no model stays visible.
  void UnactiveModel() { ShowOnly(_vegetableList, std::optional<VegetableType>()); }

 private:
  std::vector<VegetableInfor> _vegetableList;

  BOOST_DESCRIBE_CLASS(VegetableDrag, (DragAndDropByInterface), (), (), (_vegetableList))
};
CONTENT_TYPE(VegetableDrag);

class ToppingPlate : public Component {
 public:
  int ToppingCount() const { return static_cast<int>(_toppingInforList.size()); }
  const ToppingInfor& GetTopping() const { return _toppingInforList.at(0); }
  void RemoveTopping(const ToppingInfor& topping) {
    // Matches by object and needs a copy as its argument, for the same reasons as RemoveVegetable.
    std::erase_if(_toppingInforList, [&](const auto& one) { return one.GoTopping == topping.GoTopping; });
  }

 private:
  std::vector<ToppingInfor> _toppingInforList;

  BOOST_DESCRIBE_CLASS(ToppingPlate, (Component), (), (), (_toppingInforList))
};
CONTENT_TYPE(ToppingPlate);

class ToppingDrag : public DragAndDropByInterface {
 public:
  void ActiveModel(ToppingType type) { ShowOnly(_toppingList, std::optional(type)); }
  void UnactiveModel() { ShowOnly(_toppingList, std::optional<ToppingType>()); }

 private:
  std::vector<ToppingInfor> _toppingList;

  BOOST_DESCRIBE_CLASS(ToppingDrag, (DragAndDropByInterface), (), (), (_toppingList))
};
CONTENT_TYPE(ToppingDrag);

// ---- What swims in the pot

class VegetableInPot : public Component {
 public:
  void PutInVegetable(VegetableType type) { ShowFirst(_vegetableCookingList, type); }
  void CookingAllVegatables(float duration, Callback<> onComplete) {
    // Goes through the whole list, whether or not a vegetable was put in.
    for (const auto& vegetable : _vegetableCookingList) Fade(*vegetable.SpriteCooked, 1, duration);
    // One timer reports the end instead of the fades, so the callback comes once, even with an
    // empty list. It is captured by value because it runs after this call has returned.
    After(duration, [onComplete] { onComplete(); });
  }

 private:
  std::vector<VegetablesCooking> _vegetableCookingList;

  BOOST_DESCRIBE_CLASS(VegetableInPot, (Component), (), (), (_vegetableCookingList))
};
CONTENT_TYPE(VegetableInPot);

class ToppingInPot : public Component {
 public:
  void PutInTopping(ToppingType type) { ShowFirst(_toppingList, type); }
  void CookingAllTopping(float duration, Callback<> onComplete) {
    // The tween reports the end here, so no separate timer is needed.
    CrossFade(*this, _sprNormalList, _sprCookedList, duration).OnComplete(std::move(onComplete));
  }

 private:
  std::vector<ToppingInfor> _toppingList;
  std::vector<Ref<Picture>> _sprNormalList;
  std::vector<Ref<Picture>> _sprCookedList;

  BOOST_DESCRIBE_CLASS(ToppingInPot, (Component), (), (), (_toppingList, _sprNormalList, _sprCookedList))
};
CONTENT_TYPE(ToppingInPot);

// ---- The steps

class PutVegetables : public PlateStep {
 protected:
  DragAndDropByInterface& Tool() const override { return *_vegetableDrag; }
  bool IsPlateEmpty() const override { return _vegetablePlate->VegetableCount() == 0; }
  void TakeNext() override {
    // The entry stays on the plate, so PutBack has nothing to restore in the list. With three
    // pieces the count is still 3 after this and becomes 2 in PutIn.
    _currentVegetableInfor = _vegetablePlate->GetVegetable();
    _currentVegetableInfor.Look().SetActive(false);
    _vegetableDrag->ActiveModel(_currentVegetableInfor.Type);
  }
  void PutBack() override {
    _vegetableDrag->UnactiveModel();
    _currentVegetableInfor.Look().SetActive(true);
  }
  void PutIn() override {
    _vegetablePlate->RemoveVegetable(_currentVegetableInfor);
    _vegetableDrag->UnactiveModel();
    _vegetableInPot->PutInVegetable(_currentVegetableInfor.Type);
  }
  void Cook(Callback<> onComplete) override {
    _vegetableInPot->CookingAllVegatables(kCookingSeconds, std::move(onComplete));
  }

 private:
  Ref<VegetablesPlate> _vegetablePlate;
  Ref<VegetableDrag> _vegetableDrag;
  Ref<VegetableInPot> _vegetableInPot;
  // Until the first TakeNext it holds an empty object reference and the type Cabbage, so neither
  // PutBack nor PutIn may come before that. It is run-time state and is left out of the
  // description below.
  VegetableInfor _currentVegetableInfor;

  BOOST_DESCRIBE_CLASS(PutVegetables, (PlateStep), (), (), (_vegetablePlate, _vegetableDrag, _vegetableInPot))
};
CONTENT_TYPE(PutVegetables);

// Runs the same cycle as PutVegetables on the topping objects; the two keep the same order of
// calls.
class PutDecor : public PlateStep {
 protected:
  DragAndDropByInterface& Tool() const override { return *_toppingDrag; }
  bool IsPlateEmpty() const override { return _toppingPlate->ToppingCount() == 0; }
  void TakeNext() override {
    _currentToppingInfor = _toppingPlate->GetTopping();
    _currentToppingInfor.Look().SetActive(false);
    _toppingDrag->ActiveModel(_currentToppingInfor.Type);
  }
  void PutBack() override {
    _toppingDrag->UnactiveModel();
    _currentToppingInfor.Look().SetActive(true);
  }
  void PutIn() override {
    _toppingPlate->RemoveTopping(_currentToppingInfor);
    _toppingDrag->UnactiveModel();
    _toppingInPot->PutInTopping(_currentToppingInfor.Type);
  }
  void Cook(Callback<> onComplete) override {
    _toppingInPot->CookingAllTopping(kCookingSeconds, std::move(onComplete));
  }

 private:
  Ref<ToppingPlate> _toppingPlate;
  Ref<ToppingDrag> _toppingDrag;
  Ref<ToppingInPot> _toppingInPot;
  ToppingInfor _currentToppingInfor;

  BOOST_DESCRIBE_CLASS(PutDecor, (PlateStep), (), (), (_toppingPlate, _toppingDrag, _toppingInPot))
};
CONTENT_TYPE(PutDecor);

}  // namespace LevelHotpot
