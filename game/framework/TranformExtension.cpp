/*
 * Counts, searches and destroys objects below a given one. The two searches use the same name test
 * and differ only in the order of their visits, which decides the result when several names match.
 * Both return an empty Ref if none does.
 */
#include "game/framework/TranformExtension.h"

#include <deque>

namespace Framework::TranformExtension {

int GetChildCount(const SceneObject& trans, bool includeInactive) {
  auto counts = [&](const SceneObject* child) { return includeInactive || child->IsActive(); };
  return static_cast<int>(std::ranges::count_if(trans.Children(), counts));
}

Ref<SceneObject> FindDeepChildBFS(const SceneObject& parent, std::string_view childName,
                                  EStringMatchType matchType) {
  // Starts with the children, so the parent itself is never tested. Children join at the back,
  // which means a whole level is tested before the next one: a direct child wins over a grandchild
  // under an earlier sibling.
  std::deque<SceneObject*> waiting(parent.Children().begin(), parent.Children().end());
  while (!waiting.empty()) {
    SceneObject& object = *waiting.front();
    waiting.pop_front();
    if (StringExtension::IsMatchWith(object.Name(), childName, matchType)) return object;
    waiting.insert(waiting.end(), object.Children().begin(), object.Children().end());
  }
  return {};
}

Ref<SceneObject> FindDeepChildDFS(const SceneObject& parent, std::string_view childName,
                                  EStringMatchType matchType) {
  for (SceneObject* child : parent.Children()) {
    if (StringExtension::IsMatchWith(child->Name(), childName, matchType)) return *child;
    // The child's whole subtree is searched before its next sibling, so here that grandchild would
    // win. The recursion goes as deep as the tree.
    if (Ref<SceneObject> found = FindDeepChildDFS(*child, childName, matchType)) return found;
  }
  return {};
}

void DestroyAllChildren(SceneObject& transform, const std::function<bool(SceneObject&)>& isExcept) {
  // Works on a copy, so the loop doesn't depend on a child list that destroying may alter. The
  // copy is reversed: the last child goes first.
  std::vector<SceneObject*> children(transform.Children().rbegin(), transform.Children().rend());
  for (SceneObject* child : children) {
    // An empty isExcept spares none; it is tested first because calling an empty std::function
    // throws.
    if (!isExcept || !isExcept(*child)) World::Destroy(*child);
  }
}

}  // namespace Framework::TranformExtension
