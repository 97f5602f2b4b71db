/*
 * Turns the world's objects into a tree of groups and flattens it into one list from back to
 * front. Build runs when WorldKeeper's version has moved on and collects what may be drawn;
 * Arrange then compares orders and depths on each call and sorts again if one differs. PicturesOf
 * needs the first step alone, while DrawOrder and IsInFront need both. The places written into the
 * visuals are valid for the latest list, so they must be asked for after Now.
 */
#include "engine/draw/DrawTree.h"

#include "engine/draw/Displacement.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Silhouette.h"
#include "engine/scene/QuickCast.h"
#include "engine/scene/WorldKeeper.h"

namespace {

bool IsOn(const Component& component) { return component.IsEnabled() && component.IsLiving(); }

template <class T>
T* FindOn(SceneObject& object) {
  for (const auto& component : object.Components()) {
    if (auto* found = QuickCast<T>(*component); found && IsOn(*found)) return found;
  }
  return nullptr;
}

}  // namespace

DrawTree& DrawTree::Built() {
  static auto& tree = *new DrawTree;
  if (tree._nodes.empty() || tree._version != WorldKeeper::OrderVersion()) tree.Build();
  return tree;
}

const DrawTree& DrawTree::Now() {
  DrawTree& tree = Built();
  tree.Arrange();
  return tree;
}

std::span<Picture* const> DrawTree::PicturesOf(ECanvas kind) { return Built()._pictures[RootOf(kind)]; }

void DrawTree::Arrange() {
  bool wasArranged = std::exchange(_isArranged, true);
  // TakeOrders must run even on a fresh tree, since it fills in the values that Sort compares.
  if (!TakeOrders() && wasArranged) return;
  for (Node& node : _nodes) Sort(node);
  _visuals.clear();
  List(Root(ECanvas::Level));
  _levelCount = _visuals.size();
  List(Root(ECanvas::Interface));
}

void DrawTree::Build() {
  _version = WorldKeeper::OrderVersion();
  _nodes.clear();
  _masks.clear();
  for (auto& pictures : _pictures) pictures.clear();
  _isArranged = false;
  // The two roots, the level's at 0 and the interface's at 1, where RootOf expects them. They have
  // no object, which is why TakeOrders skips them.
  Add({.isGroup = true});
  Add({.isGroup = true});
  for (SceneObject* root : World::Roots()) Collect(*root, 0, false);
}

int DrawTree::Add(Node node) {
  int index = static_cast<int>(_nodes.size());
  // Nodes refer to each other by index, because the vector may move them as it grows.
  if (node.parent >= 0) _nodes[node.parent].parts.push_back(index);
  _nodes.push_back(std::move(node));
  return index;
}

int DrawTree::RootAbove(int node) const {
  while (_nodes[node].parent >= 0) node = _nodes[node].parent;
  return node;
}

void DrawTree::Collect(SceneObject& object, int group, bool isParentDrawn) {
  // What lingers is drawn as if it were still shown.
  bool lingersWithParent = isParentDrawn && object.IsActive() && !object.Parent()->IsShown();
  bool isDrawn = object.IsShown() || lingersWithParent || Displacement::Lingers(object);
  // A hidden object is still walked through if something below it lingers.
  if (!isDrawn && !Displacement::LingersBelow(object)) return;
  Canvas* canvas = FindOn<Canvas>(object);
  DrawGroup* ownGroup = FindOn<DrawGroup>(object);
  if (canvas) {
    int root = RootOf(canvas->Kind());
    // A canvas of the other kind, or one with its own order, leaves the group around it and stands
    // directly under its root.
    if (RootAbove(group) != root || canvas->HasOrder()) group = root;
  }
  if (canvas || ownGroup) {
    group = Add({.object = &object, .visual = ownGroup, .canvas = canvas, .isGroup = true, .parent = group});
  }
  if (isDrawn) CollectVisuals(object, group);
  for (SceneObject* child : object.Children()) Collect(*child, group, isDrawn);
}

void DrawTree::CollectVisuals(SceneObject& object, int group) {
  bool isMask = FindOn<Mask>(object);
  for (const auto& component : object.Components()) {
    auto* visual = IsOn(*component) ? QuickCast<Visual>(*component) : nullptr;
    // A DrawGroup is already the visual of its group's node, so it gets no second node here.
    if (!visual || QuickCast<DrawGroup>(*visual)) continue;
    Picture* picture = QuickCast<Picture>(*visual);
    if (picture && object.IsShown()) _pictures[RootAbove(group)].push_back(picture);
    bool castsShadow = picture && FindOn<OutlineShadow>(object);
    int index = Add(
        {.object = &object, .visual = visual, .isMask = isMask, .castsShadow = castsShadow, .parent = group});
    if (isMask) _masks.push_back(index);
  }
}

std::vector<const Visual*> DrawTree::MasksIn(int group) const {
  std::vector<const Visual*> masks;
  for (int mask : _masks) {
    if (_nodes[mask].parent == group) masks.push_back(_nodes[mask].visual);
  }
  return masks;
}

// Whether any order or depth has changed.
bool DrawTree::TakeOrders() {
  bool changed = false;
  for (Node& node : _nodes) {
    if (!node.object) continue;
    // A canvas's own order wins. Without one, the order of a DrawGroup on the same object counts,
    // and with neither it is 0.
    int order = node.canvas && (node.canvas->HasOrder() || !node.visual) ? node.canvas->Order()
                                                                         : node.visual->Order();
    float depth = node.object->WorldTransform().depth;
    changed |= order != node.order || depth != node.depth;
    node.order = order;
    node.depth = depth;
  }
  return changed;
}

void DrawTree::Sort(Node& group) {
  std::ranges::sort(group.parts, [&](int a, int b) {
    const Node& one = _nodes[a];
    const Node& two = _nodes[b];
    if (one.order != two.order) return one.order < two.order;
    // The greater depth lies further back. Equal ones keep the order in which they were collected,
    // parents before children, which also keeps the unstable sort predictable.
    return one.depth != two.depth ? one.depth > two.depth : a < b;
  });
}

void DrawTree::List(const Node& group) {
  for (int part : group.parts) {
    const Node& node = _nodes[part];
    if (node.isGroup) {
      List(node);
    } else if (node.object->IsShown()) {
      // Lingering visuals stay in the tree but get no place in this list, as their object isn't
      // shown.
      node.visual->_place = static_cast<int>(_visuals.size());
      _visuals.push_back(node.visual);
    }
  }
}

bool DrawTree::IsBefore(const Visual& one, const Visual& other) const { return one._place > other._place; }

int DrawTree::PlaceOf(const SceneObject& object) const {
  int place = -1;
  for (const auto& component : object.Components()) {
    const auto* visual = QuickCast<Visual>(*component);
    // A visual that isn't shown keeps the place of old.
    if (visual && visual->_place >= 0 && visual->_place < static_cast<int>(_visuals.size()) &&
        _visuals[visual->_place] == visual) {
      place = std::max(place, visual->_place);
    }
  }
  if (place >= 0) return place;
  // Without a visual of its own in the list, an object takes the highest place found below it.
  for (const SceneObject* child : object.Children()) place = std::max(place, PlaceOf(*child));
  return place;
}

// The span points into the tree's own list, which a later call may fill anew: don't keep it.
std::span<Visual* const> DrawOrder(ECanvas where) { return DrawTree::Now().Visuals(where); }

bool IsInFront(const SceneObject& a, const SceneObject& b) {
  const DrawTree& tree = DrawTree::Now();
  int placeOfA = tree.PlaceOf(a);
  int placeOfB = tree.PlaceOf(b);
  if (placeOfA != placeOfB) return placeOfA > placeOfB;
  // Reached when neither has a place or both share one, as a parent and its front-most child do.
  return a.Position().z < b.Position().z;
}
