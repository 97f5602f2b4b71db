#pragma once
#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "game/framework/TypeName.h"

// The base of every manager that exists once: `AudioManager : MonoSingleton<AudioManager>`. It does not
// survive a change of scene by itself; put a `DDOL` beside it.
template <class T>
class MonoSingleton : public Component {
 public:
  // The manager that woke last. Where none is registered, the first one running in the world, or else a
  // temporary one without anything a scene would have set.
  static T& Instance() {
    if (m_Instance && m_Instance->IsLiving()) return *m_Instance;
    Ref<T> found = World::Find<T>();
    // What ends together with its manager may still call it.
    if (!found && m_Instance) return *m_Instance;
    if (!found && _atQuit) return *_atQuit;
    if (!found) {
      std::string name = FullTypeName<T>();
      Log::Warning("No instance of " + name + ", a temporary one is created.");
      found = World::NewObject("Temp Instance of " + name).template Add<T>();
    }
    m_Instance = found;
    m_Instance->Initiate();
    return *m_Instance;
  }

  // Sets the manager up. It may run twice on one object: when it wakes, and when `Instance` had to look for
  // it.
  virtual void Initiate() {}

  // A manager with a wake hook of its own calls this one first.
  void OnWake() override {
    m_Instance = static_cast<T&>(*this);
    Initiate();
  }
  void OnAppQuit() override { _atQuit = std::exchange(m_Instance, nullptr); }

 private:
  static inline Ref<T> m_Instance;
  static inline Ref<T> _atQuit;

  BOOST_DESCRIBE_CLASS(MonoSingleton, (Component), (), (), ())
};
