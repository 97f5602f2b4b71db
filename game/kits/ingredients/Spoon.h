#pragma once
#include "game/kits/phase/DragAndDropUI.h"

namespace DonutLevel {

// Fills itself where it touches the ingredient, and empties itself where it touches the bowl. `onDone` tells
// that enough has been carried, and again at each spoonful beyond.
class Spoon : public DragAndDropByInterface {
 public:
  const std::vector<std::string>& ScoopFlour() const { return _scoopFlour; }
  const std::vector<std::string>& PutToBowl() const { return _putToBowl; }
  SceneObject& GoObjectInSpoon() const { return *_goObjectInSpoon; }
  void SetInteract(Callback<> onPickup, Callback<> onDrop);
  void SetMaxScoop(int count) { _maxScoop = count; }

  void CheckCollider() override;

 private:
  std::vector<std::string> _scoopFlour;  // layers where it fills
  std::vector<std::string> _putToBowl;   // and where it empties
  Ref<SceneObject> _goObjectInSpoon;
  int _maxScoop = 0;
  int _currentDropCount = 0;
  bool _isPickup = false;  // it is full
  Callback<> _onPickup;
  Callback<> _onDrop;

  BOOST_DESCRIBE_CLASS(Spoon, (DragAndDropByInterface), (SetMaxScoop), (),
                       (_scoopFlour, _putToBowl, _goObjectInSpoon, _maxScoop))
};

}  // namespace DonutLevel
