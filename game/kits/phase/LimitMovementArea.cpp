#include "game/kits/phase/LimitMovementArea.h"

CONTENT_TYPE(LimitObjectHolder);
CONTENT_TYPE(LimitMovementArea);

void LimitMovementArea::OnFrame() {
  // Corners that stand the wrong way round give the minimum.
  auto clamp = [](float value, float low, float high) { return std::max(std::min(value, high), low); };
  Vec3 low = _limitObjectHolder->TfMin().Position();
  Vec3 high = _limitObjectHolder->TfMax().Position();
  Vec3 place = Position();
  SetPosition({clamp(place.x, low.x, high.x), clamp(place.y, low.y, high.y), place.z});
}
