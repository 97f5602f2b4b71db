#pragma once
#include "game/kits/dragstep/FruitCandy.h"
#include "game/shell/level/HeartHandler.h"

namespace Tovari::Cooking::FruitCandy {

// Pressed once, at its step's count of 1. Out of turn it costs a heart, and doesn't shake.
class StoveButton : public Item {
 public:
  bool IsDraggable() override {
    if (!Item::IsDraggable()) return false;
    bool isItsTurn = _step->TriggerTime() == 1;
    isItsTurn ? OnPickCorrect() : HeartHandler::Instance().Wrong();
    return isItsTurn;
  }
  void OnStartDrag() override {
    if (std::exchange(_canInteract, false)) _clickEvent.Raise();
  }
  void OnDrag(Vec3) override {}
  void OnDrop() override {}
  void OnEnabled() override {}

 private:
  Event<> _clickEvent;

  BOOST_DESCRIBE_CLASS(StoveButton, (Item), (), (), (_clickEvent))
};

}  // namespace Tovari::Cooking::FruitCandy
