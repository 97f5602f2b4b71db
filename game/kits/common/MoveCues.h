#pragma once
#include "game/shell/level/GameLevel.h"

// For a step of many moves. Its children are these moves in their order, each with its marks; only the one
// that is wanted now is shown. The hints follow the furthest move so far, one for each child after the first.
class MoveCues : public Component {
 public:
  void OnFrame() override {
    const std::string wanted = Wanted();
    for (SceneObject* move : Object().Children()) {
      move->SetActive(move->Name() == wanted);
      if (!move->IsActive()) continue;
      for (; _furthest < move->SiblingIndex(); ++_furthest) Object().FindAbove<GameLevel>()->TryNextHint();
    }
  }

 protected:
  // A child's name; empty while the player only waits.
  virtual std::string Wanted() const = 0;

 private:
  int _furthest = 0;
};
