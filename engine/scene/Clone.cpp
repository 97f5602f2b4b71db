/*
 * Copies a subtree in two passes: CopyObject makes the objects and components and notes which
 * original became which copy, then the fields are copied with those notes at hand. Both entry
 * points build this way and differ in whether the copy's root is switched on.
 */
#include "engine/scene/Content.h"
#include "engine/scene/WorldKeeper.h"

namespace {

class Copier final : public ContentCopier {
 public:
  // Nothing in the copy wakes before all of it stands.
  SceneObject& Copy(const SceneObject& original, SceneObject* parent, bool shown) {
    SceneObject& copy = WorldKeeper::BeginBuild(original.Name(), parent);
    try {
      CopyObject(original, copy);
      // Fields wait until the map is full: a reference to an object further down would otherwise
      // get the original from Counterpart. The type can't be null here, since CopyObject threw
      // where there was none.
      for (const auto& [from, to] : _components) {
        const ContentType& type = *FindContentType(*from);
        CopyFields(type.StartOf(*to), type.StartOf(*from), type, *this);
      }
    } catch (...) {
      // CopyObject may throw halfway, so the part already built goes before the caller hears of
      // it.
      World::Destroy(copy);
      throw;
    }
    // Otherwise the root keeps the original's switch, which CopyObject has set.
    if (shown) copy.SetActive(true);
    WorldKeeper::FinishBuild(copy);
    return copy;
  }

  Living* Counterpart(Living* original) const override {
    auto found = _copies.find(original);
    return found == _copies.end() ? original : found->second;
  }

 private:
  void CopyObject(const SceneObject& original, SceneObject& copy) {
    _copies[&original] = &copy;
    copy.SetTag(original.Tag());
    if (original.Layer() != original.Name()) copy.SetLayer(original.Layer());
    copy.SetLocalPosition(original.LocalPosition());
    copy.SetLocalAngles(original.LocalAngles());
    copy.SetScale(original.Scale());
    copy.SetActive(original.IsActive());
    for (const auto& component : original.Components()) {
      if (!component->IsLiving()) continue;
      const ContentType* type = FindContentType(*component);
      if (!type)
        throw std::logic_error(component->Path() + " can't be copied: its class lacks its CONTENT_TYPE");
      Component& made = copy.Attach(std::unique_ptr<Component>(type->make()));
      _copies[component.get()] = &made;
      _components.emplace_back(component.get(), &made);
    }
    for (const SceneObject* child : original.Children()) {
      // A child that is ending is left out with all below it.
      if (child->IsLiving() && !child->IsEnding()) CopyObject(*child, World::NewObject(child->Name(), &copy));
    }
  }

  std::unordered_map<const Living*, Living*> _copies;
  std::vector<std::pair<Component*, Component*>> _components;
};

}  // namespace

SceneObject& Content::Clone(const SceneObject& original, SceneObject* parent) {
  return Copier().Copy(original, parent ? parent : original.Parent(), false);
}

SceneObject& MakeFromPrototype(const SceneObject& prototype, SceneObject* parent) {
  return Copier().Copy(prototype, parent ? parent : prototype.Parent(), true);
}
