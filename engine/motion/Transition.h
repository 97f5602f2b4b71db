#pragma once
#include "engine/scene/Describe.h"

// How a cover looks; levels may choose.
struct TransitionSettings {
  Color color = Color::Hex(0xff9f8a);
  float seconds = 0.5f;  // to cover, and again to open
  BOOST_DESCRIBE_CLASS(TransitionSettings, (), (color, seconds), (), ())
};

// Covers the screen, lets the scene change behind the cover, and opens it again.
namespace Transition {

// False, and nothing is called, while another one runs. `onCovered` runs when nothing can be seen, `onDone`
// when all is.
bool Run(const TransitionSettings& settings, float delay, Callback<> onCovered, Callback<> onDone = {});
inline bool Run(Callback<> onCovered, Callback<> onDone = {}, float delay = 0) {
  return Run(TransitionSettings(), delay, std::move(onCovered), std::move(onDone));
}
bool IsRunning();
// Drops the running one; its callbacks are not called.
void Clear();

}  // namespace Transition
