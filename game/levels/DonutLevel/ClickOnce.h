#pragma once
#include "game/kits/phase/Button2D.h"

namespace DonutLevel {

// The button answers the next click, and none after it.
inline void ClickOnce(QoxCommon::Button2D& button, Callback<> callback) {
  auto click = [&button, callback] {
    button.RemoveAllEvents();
    callback();
  };
  button.AddClickEvent({&button, click});
}

}  // namespace DonutLevel
