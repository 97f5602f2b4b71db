#pragma once
#include <any>
#include <map>

#include "engine/scene/Describe.h"
#include "engine/scene/World.h"

enum class EventID { None, RefeshTopping };

// Tells anybody who listens for an event, whoever posted it.
class EventDispatcher : public Component {
 public:
  using Listener = Callback<std::any>;

  // Made when it is first asked for.
  static EventDispatcher& Instance();
  static bool HasInstance() { return s_instance && s_instance->IsLiving(); }

  void RegisterListener(EventID eventID, Listener callback) { _listeners[eventID].Add(std::move(callback)); }
  void RemoveListener(EventID eventID, const Listener& callback) { _listeners[eventID].Remove(callback); }
  void PostEvent(EventID eventID, std::any param = {}) { _listeners[eventID].Raise(std::move(param)); }
  void ClearAllListener() {
    for (auto& [id, listeners] : _listeners) listeners.Clear();
  }

  // A second one ends itself.
  void OnWake() override;

 private:
  static inline Ref<EventDispatcher> s_instance;
  std::map<EventID, Event<std::any>> _listeners;

  BOOST_DESCRIBE_CLASS(EventDispatcher, (Component), (), (), ())
};

namespace EventDispatcherExtension {

inline void RegisterListener(Component&, EventID eventID, EventDispatcher::Listener callback) {
  EventDispatcher::Instance().RegisterListener(eventID, std::move(callback));
}
inline void PostEvent(Component&, EventID eventID, std::any param = {}) {
  EventDispatcher::Instance().PostEvent(eventID, std::move(param));
}

}  // namespace EventDispatcherExtension
