#pragma once
#include "engine/base/Ref.h"

// A service outside the game. Whoever provides it announces itself when it wakes: a real one takes the place
// of the local one in props/services.json, and nothing else changes.
template <class Service>
class Outside {
 public:
  virtual ~Outside() = default;
  static Service& Instance() { return *_provider; }

 protected:
  void Provide() { _provider = static_cast<Service&>(*this); }

 private:
  static inline Ref<Service> _provider;
};
