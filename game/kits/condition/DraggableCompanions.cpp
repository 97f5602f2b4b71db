#include "game/kits/condition/Draggable.h"

// Several draggables have found a new place, and belong there from now on.
class DraggableContainer : public Component {
 public:
  void ResetAllStartPosition() {
    for (auto& draggable : _draggables) draggable->ResetStartPosition();
  }

 private:
  std::vector<Ref<ToolDrag>> _draggables;

  BOOST_DESCRIBE_CLASS(DraggableContainer, (Component), (ResetAllStartPosition), (), (_draggables))
};
CONTENT_TYPE(DraggableContainer);

// Moves a draggable to another parent while it is held, for instance out of a group that is drawn as one.
class SetDraggableInteractLayer : public Component {
 public:
  void OnWake() override {
    _parent = Object().Parent();
    Ref<Vessar::Draggable> draggable = Object().Get<Vessar::Draggable>();
    draggable->OnBeginDrag.Add(this, [this] { Object().SetParent(&*_interactLayer); });
    draggable->OnEndDrag.Add(this, [this] { Object().SetParent(&*_parent); });
  }

 private:
  Ref<SceneObject> _interactLayer;
  Ref<SceneObject> _parent;

  BOOST_DESCRIBE_CLASS(SetDraggableInteractLayer, (Component), (), (), (_interactLayer))
};
CONTENT_TYPE(SetDraggableInteractLayer);
