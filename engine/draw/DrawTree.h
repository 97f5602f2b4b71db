#pragma once
#include <span>
#include <vector>

#include "engine/draw/Canvas.h"
#include "engine/draw/Visual.h"

class Picture;

// What is shown, as groups in groups, each from the back to the front.
class DrawTree {
 public:
  // A visual; or a group or canvas with all that it draws as one.
  struct Node {
    SceneObject* object = nullptr;
    Visual* visual = nullptr;  // of a group, its `DrawGroup`
    const Canvas* canvas = nullptr;
    bool isGroup = false;
    bool isMask = false;       // shapes others and isn't drawn itself
    bool castsShadow = false;  // a picture, in its own outline
    int parent = -1;
    std::vector<int> parts{};
    int order = 0;
    float depth = 0;
  };

  // Brought up to date with the world.
  static const DrawTree& Now();
  // Those that are shown, in no order: finding that is most of the work.
  static std::span<Picture* const> PicturesOf(ECanvas kind);

  const Node& At(int index) const { return _nodes[index]; }
  // Those that stand in this very group.
  std::vector<const Visual*> MasksIn(int group) const;
  const Node& Root(ECanvas kind) const { return _nodes[RootOf(kind)]; }
  // From the back to the front.
  std::span<Visual* const> Visuals(ECanvas kind) const {
    std::span all(_visuals);
    return kind == ECanvas::Level ? all.first(_levelCount) : all.subspan(_levelCount);
  }
  // Of two that are shown.
  bool IsBefore(const Visual& one, const Visual& other) const;
  // The place among all of them: of its own visuals, else of the front-most one below it; -1 where there is
  // none.
  int PlaceOf(const SceneObject& object) const;

 private:
  static int RootOf(ECanvas kind) { return kind == ECanvas::Level ? 0 : 1; }
  static DrawTree& Built();
  int RootAbove(int node) const;
  void Arrange();
  void Build();
  void Collect(SceneObject& object, int group, bool isParentDrawn);
  void CollectVisuals(SceneObject& object, int group);
  int Add(Node node);
  bool TakeOrders();
  void Sort(Node& group);
  void List(const Node& group);

  std::vector<Node> _nodes;
  std::vector<Visual*> _visuals;  // the level's first, then the interface's
  std::size_t _levelCount = 0;
  std::vector<int> _masks;
  std::vector<Picture*> _pictures[2];  // of each root
  std::uint64_t _version = 0;
  bool _isArranged = false;
};
