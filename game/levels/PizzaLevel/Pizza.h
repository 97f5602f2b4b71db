#pragma once
#include "game/framework/IListExtension.h"
#include "game/levels/PizzaLevel/PizzaLevel.h"

namespace PizzaLevel {

// The pizza on the board. It is complete with the last sausage or the last leaf, whichever comes second.
class Pizza : public Component {
 public:
  void SetData(Core::StepController& stepController, Callback<> onPizzaCompleted);
  // Its box is where toppings are dropped.
  const Picture& Dough() const { return *_dough; }

  void ToggleDough(bool value);
  void ToggleCheeseTopping(bool value);
  void AddSausageTopping() { AddTopping(_sausages, _sausageCount); }
  void AddBasilTopping() { AddTopping(_basils, _basilCount); }
  bool IsMaxSausage() const { return IsIndexOutOfList(_sausages, _sausageCount); }
  bool IsMaxBasil() const { return IsIndexOutOfList(_basils, _basilCount); }

 private:
  void AddTopping(const std::vector<Ref<Picture>>& pieces, int& count);

  Ref<Picture> _dough;
  Ref<Picture> _cheese;
  std::vector<Ref<Picture>> _sausages;
  std::vector<Ref<Picture>> _basils;
  Ref<Core::StepController> _stepController;
  Callback<> _onPizzaCompleted;
  int _sausageCount = 0;
  int _basilCount = 0;

  BOOST_DESCRIBE_CLASS(Pizza, (Component), (), (), (_dough, _cheese, _sausages, _basils))
};

}  // namespace PizzaLevel
