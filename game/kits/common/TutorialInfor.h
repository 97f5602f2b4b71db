#pragma once
#include "engine/base/Log.h"
#include "game/shell/level/TutorialHandle.h"

// What a speech bubble says, and where it stands.
struct TutorialInfor {
  std::string Content;
  Ref<SceneObject> Position;
  BOOST_DESCRIBE_CLASS(TutorialInfor, (), (Content, Position), (), ())
};

// Opens one bubble of a list, to stay. Past the last one it warns and gives false.
inline bool ShowTutorialOf(const std::vector<TutorialInfor>& list, int index, TutorialHandle& handle,
                           TutorialType type) {
  if (index >= std::ssize(list)) {
    Log::Warning("No more tutorial to show.");
    return false;
  }
  handle.OnShowTutorial(type, list.at(index).Content, list.at(index).Position->Position().XY());
  return true;
}
