/*
 * Enters a body in Falling only while it runs and its switch is on; removing one that was never
 * entered does nothing.
 */
#include "engine/touch/Body.h"

#include "engine/touch/Falling.h"

CONTENT_TYPE(Body);

void Body::SetFalling(bool falls) {
  if (falls == _falls) return;
  _falls = falls;
  if (!IsRunning()) return;
  if (falls) {
    Falling::Add(*this);
  } else {
    Falling::Remove(*this);
  }
}

void Body::OnEnabled() {
  if (_falls) Falling::Add(*this);
}

void Body::OnDisabled() { Falling::Remove(*this); }
