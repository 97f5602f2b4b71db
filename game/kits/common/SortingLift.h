#pragma once
#include "engine/draw/Visual.h"

// Remembers how things lie above each other, to lift them while they are held.
class SortingLift {
 public:
  void Remember(Visual& visual) { _places.push_back({visual, visual.Order()}); }
  // Every picture of the object's children, hidden ones too.
  void RememberBelow(const SceneObject& object);

  // Above where they lie now: twice lifts twice.
  void Raise(int by);
  void Restore();

 private:
  struct Place {
    Ref<Visual> visual;
    int order;
  };
  std::vector<Place> _places;
};
