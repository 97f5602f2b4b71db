#pragma once
#include "engine/canvas/Widgets.h"
#include "engine/draw/Shapes.h"

// The buttons of a view, which answer while it is enabled.
class ViewButtons {
 public:
  template <class View>
  void Wire(View* view, std::vector<std::pair<Ref<Button>, void (View::*)()>> actions) {
    for (const auto& [button, action] : actions)
      _listeners.Add(button.OrNull(), button->OnClick, view, action);
  }
  void Unwire() { _listeners.End(); }

  // The sound of a tap.
  static void Tap();

 private:
  Listeners _listeners;
};
