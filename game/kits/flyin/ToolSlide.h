#pragma once
#include "engine/motion/Tween.h"

// A tool, or a tray with tools on it, waits beside the screen, slides to where the template put it, and
// slides away. Nobody can take the tools outside or on the way, so that no pick or pause sends one astray; on
// arrival they learn that this is their home. It knows the drags of the condition, tool, phase and polling
// kits.
class ToolSlide : public Component {
 public:
  // Its home is where it stands when this is first asked.
  static ToolSlide& Of(SceneObject& object);

  // At once. Both this and `Out` take an x of the world.
  void Park(float x);
  // Shows it. The tweens take delays and eases; a new slide ends the old one, and its callback.
  Tween In(float seconds = 0.5f, Callback<> onArrived = {});
  // Takes it out of the hand, and hides it at the end.
  Tween Out(float x, float seconds = 0.5f, Callback<> onGone = {});
  // In its parent's space.
  Vec3 Home() const { return _home; }

  // Whole lists, side by side. The callback comes once, also for an empty list.
  static void Park(const std::vector<Ref<SceneObject>>& tools, float x);
  static void In(Component& owner, const std::vector<Ref<SceneObject>>& tools, float seconds,
                 Callback<> onArrived);
  static void Out(Component& owner, const std::vector<Ref<SceneObject>>& tools, float x, float seconds,
                  Callback<> onGone);

 private:
  void Lock();
  void Settle();

  Vec3 _home;
  Tween _slide;

  BOOST_DESCRIBE_CLASS(ToolSlide, (Component), (), (), (_home))
};
