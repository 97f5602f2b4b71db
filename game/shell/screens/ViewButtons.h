#pragma once
#include "engine/canvas/Widgets.h"
#include "engine/draw/Shapes.h"

// The buttons of a view, which answer while it is enabled.
class ViewButtons {
 public:
  template <class View>
  void Wire(View* view, std::vector<std::pair<Ref<Button>, void (View::*)()>> actions) {
    for (const auto& [button, action] : actions) {
      _listeners.Add(button.OrNull(), button->OnClick, view, [view, action = action] {
        if (!IsRewardDue()) (view->*action)();
      });
    }
  }
  void Unwire() { _listeners.End(); }

  // The sound of a tap.
  static void Tap();

 private:
  // A video was watched, and what it was watched for happens in a moment: nothing may come before that.
  static bool IsRewardDue();

  Listeners _listeners;
};
