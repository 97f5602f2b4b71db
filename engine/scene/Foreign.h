#pragma once
#include "engine/scene/Describe.h"

// What levels from outside may use besides the engine's own classes.
namespace Foreign {

struct Manager {
  ContentTypeGetter type;
  std::vector<std::string> operations;
};

// The game says it once, in a static object.
struct Open {
  // The classes of whole folders ("game/kits/") and single ones may stand in such a level; managers may be
  // called.
  Open(std::vector<std::string> folders, std::vector<ContentTypeGetter> classes,
       std::vector<Manager> managers);
};

bool MayHave(const ContentType& type);
bool MayCall(const ContentType& manager, const std::string& operation);

}  // namespace Foreign
