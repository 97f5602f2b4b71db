#pragma once
#include "engine/scene/World.h"
#include "game/framework/StringExtension.h"

namespace Framework::TranformExtension {

// One number of a place, the others stay: SetPosX, AddPosX, SetLocalPosY, AddEulerAngleZ, SetLocalScaleX …
#define AXIS_OPERATIONS(Name, axis, Read, Write)           \
  inline void Set##Name(SceneObject& trans, float value) { \
    Vec3 whole = trans.Read();                             \
    whole.axis = value;                                    \
    trans.Write(whole);                                    \
  }                                                        \
  inline void Add##Name(SceneObject& trans, float value) { Set##Name(trans, trans.Read().axis + value); }
#define VECTOR_OPERATIONS(Name, Read, Write) \
  AXIS_OPERATIONS(Name##X, x, Read, Write)   \
  AXIS_OPERATIONS(Name##Y, y, Read, Write)   \
  AXIS_OPERATIONS(Name##Z, z, Read, Write)

VECTOR_OPERATIONS(Pos, Position, SetPosition)
VECTOR_OPERATIONS(LocalPos, LocalPosition, SetLocalPosition)
VECTOR_OPERATIONS(EulerAngle, Angles, SetAngles)
VECTOR_OPERATIONS(LocalEulerAngle, LocalAngles, SetLocalAngles)
VECTOR_OPERATIONS(LocalScale, Scale, SetScale)

#undef VECTOR_OPERATIONS
#undef AXIS_OPERATIONS

// Own children; without `includeInactive` those whose own switch is on.
int GetChildCount(const SceneObject& trans, bool includeInactive);

// The first object below whose name matches: the nearest, or the first in template order. Never the parent.
Ref<SceneObject> FindDeepChildBFS(const SceneObject& parent, std::string_view childName,
                                  EStringMatchType matchType = EStringMatchType::Exactly);
Ref<SceneObject> FindDeepChildDFS(const SceneObject& parent, std::string_view childName,
                                  EStringMatchType matchType = EStringMatchType::Exactly);

// Spares those that `isExcept` accepts.
void DestroyAllChildren(SceneObject& transform, const std::function<bool(SceneObject&)>& isExcept = {});
// Spares those with this component, and those of this name if one is given.
template <class ExceptChild>
void DestroyAllChildren(SceneObject& transform, std::string_view exceptChildName = {},
                        EStringMatchType matchType = EStringMatchType::Exactly) {
  DestroyAllChildren(transform, [&](SceneObject& child) {
    return child.Get<ExceptChild>() ||
           (!exceptChildName.empty() &&
            StringExtension::IsMatchWith(child.Name(), exceptChildName, matchType));
  });
}

}  // namespace Framework::TranformExtension

using namespace Framework::TranformExtension;
