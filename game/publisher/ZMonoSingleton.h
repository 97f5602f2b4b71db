#pragma once
#include "game/publisher/ZGameObj.h"

// The one component T of the publisher layer's object, made on first use.
template <class T>
class ZMonoSingleton : public Component {
 public:
  static T& Instance() {
    if (!_instance) _instance = ZGameObj::AddIfNotExist<T>();
    return *_instance;
  }

  void OnWake() override {
    World::KeepAlive(Object());
    if (_instance && _instance != static_cast<T*>(this)) World::Destroy(static_cast<Component&>(*this));
  }

 private:
  inline static Ref<T> _instance;

  BOOST_DESCRIBE_CLASS(ZMonoSingleton, (Component), (), (), ())
};
