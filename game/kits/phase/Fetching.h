#pragma once
#include "game/kits/phase/DraggableObject.h"

// A drag that fetches things one by one: it takes one where it touches it, and gives it away where it touches
// their place. `onDone` comes with the last. What hangs in it meanwhile is up to the step.
template <class TDrag>
class Fetching : public TDrag {
 public:
  void SetInteract(Callback<> onPickup, Callback<> onDrop) {
    _onPickup = std::move(onPickup);
    _onDrop = std::move(onDrop);
  }

  void CheckCollider() override {
    this->ChangeContactFilterLayer(_isPickup ? _dropLayer : _pickupLayer);
    this->results = this->detectCollider2D->Overlaps(this->contactFilter);
    if (this->results.empty()) return;
    _isPickup = !_isPickup;
    (_isPickup ? _onPickup : _onDrop)();
    ShowHolding(_isPickup);
    if (!_isPickup && ++_currentDropCount >= _dropCount) this->onDone.Raise();
  }

 protected:
  // After the step has heard of it.
  virtual void ShowHolding(bool /*isHolding*/) {}

  std::vector<std::string> _pickupLayer;
  std::vector<std::string> _dropLayer;
  int _dropCount = 5;
  int _currentDropCount = 0;
  bool _isPickup = false;  // it holds one

 private:
  Callback<> _onPickup;
  Callback<> _onDrop;

  BOOST_DESCRIBE_CLASS(Fetching, (TDrag), (), (_pickupLayer, _dropLayer, _dropCount, _isPickup), ())
};
