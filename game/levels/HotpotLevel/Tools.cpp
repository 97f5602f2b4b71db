/*
 * Finds the object of a given tool in the cup and returns an empty Ref when none is listed, which
 * callers must check.
 */
#include "game/levels/HotpotLevel/Tools.h"

namespace LevelHotpot {

CONTENT_TYPE(Cup);
CONTENT_TYPE(BowlOfMeat);

Ref<SceneObject> Cup::GetTool(ToolInCup type) const {
  auto found = std::ranges::find(_toolInforList, type, &ToolInfor::ToolInCup);
  return found == _toolInforList.end() ? Ref<SceneObject>() : found->GoTool;
}

}  // namespace LevelHotpot
