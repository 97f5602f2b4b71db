#pragma once

#include "engine/motion/Clip.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragAndDropByCollider.h"

namespace Tovari::DiamondRingLevel {

class Hammer : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Hammer, (DragAndDropByCollider), (), (), ())
};

inline void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// It goes home whenever it is let go, and tells when it is over its target.
inline void Listen(DraggableObject& tool, Callback<> onTarget) {
  tool.SetCallbackWithAction({}, {}, {&tool, [&tool] { tool.ResetPosition(); }});
  tool.SetCallbackDone(std::move(onTarget));
}

// The player can take it, and it belongs where it lies now.
inline void Offer(DraggableObject& tool) {
  tool.SetInitPosition();
  tool.SetActiveDrag(true);
}

// Its work is done: it can't be taken, and nobody listens to it.
inline void Retire(DraggableObject& tool) {
  tool.SetActiveDrag(false);
  tool.RemoveAllEvent();
}

}  // namespace Tovari::DiamondRingLevel
