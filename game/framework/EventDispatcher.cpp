#include "game/framework/EventDispatcher.h"

EventDispatcher& EventDispatcher::Instance() {
  if (!HasInstance()) World::NewObject("Singleton - EventDispatcher").Add<EventDispatcher>();
  return *s_instance;
}

void EventDispatcher::OnWake() {
  if (HasInstance()) {
    World::Destroy(Object());
  } else {
    s_instance = *this;
  }
}

CONTENT_TYPE(EventDispatcher);
