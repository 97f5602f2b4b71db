/*
 * Copies one component's described fields onto another object, by way of the type's registration.
 * An unregistered type throws before the destination is touched. References in the copy point to
 * the same objects as in the original.
 */
#include "game/framework/ComponentExtension.h"

#include "engine/scene/Content.h"

namespace Framework::ComponentExtension {
namespace {

// References go on pointing where they did.
class SameReferences : public ContentCopier {
 public:
  Living* Counterpart(Living* original) const override { return original; }
};

}  // namespace

Component& CopyComponent(const Component& original, SceneObject& destination) {
  const ContentType* type = FindContentType(original);
  if (!type) throw std::invalid_argument(NameOfType(typeid(original)) + " is not registered");
  auto components = destination.Components();
  // Only the exact type matches: a component of a derived class is left alone and a new one is
  // attached.
  auto found =
      std::ranges::find_if(components, [&](const auto& one) { return typeid(*one) == typeid(original); });
  Component& copy =
      found == components.end() ? destination.Attach(std::unique_ptr<Component>(type->make())) : **found;
  SameReferences references;
  CopyFields(type->StartOf(copy), type->StartOf(const_cast<Component&>(original)), *type, references);
  return copy;
}

}  // namespace Framework::ComponentExtension
