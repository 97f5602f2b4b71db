#pragma once
#include "engine/draw/Camera.h"
#include "engine/scene/World.h"
#include "game/kits/sorting/ItemDraggable.h"
#include "game/kits/sorting/Placement.h"

// A thing that comes out of a delivery box and slides into its place in the room, for good. `TSelf` is the
// class that derives from this one: a decoration can wait for another of its own kind.
template <class TBase, class TSelf>
class Decoration : public TBase {
 public:
  Event<> OnDone;  // when it has arrived
  bool OnPosition = false;

  void HideOnBox(SceneObject& box) {
    draggable->SetInteractable(false);
    draggable->SetPosition(box.Position());
    draggable->Object().SetScale(Vec3());
  }

  // It can be taken once it has landed. A wide thing lands further in, clear of the screen's edge.
  void JumpOut(Vec3 position) {
    const Bounds frame = Camera::Level().Frame();
    position.x = std::max(position.x, frame.min.x + image->Box().Size().x / 2 + 0.3f);
    Scale(*draggable, 1, 0.3f).Ease(EEase::OutQuad);
    Jump(*draggable, position, 0.5f, 1, 0.3f).OnComplete({this, [this] {
                                                            draggable->SetInteractable(true);
                                                          }});
  }

  virtual void OnBeginDrag() { image->SetOrder(kHeldOrder); }

  virtual void OnEndDrag() {
    image->SetOrder(_cachedSortingOrder);
    tween.Kill();
    if (_preCondition && !_preCondition->OnPosition) return Wiggle();
    if (auto point = Placement::FirstInReach(correctPoints, *draggable, distance)) return Place(*point);
    if (Placement::FirstFree(correctPoints)) Wiggle();
  }

  void OnWake() override {
    _cachedSortingOrder = image->Order();
    draggable->OnBeginDrag.Add(this, &Decoration::OnBeginDrag);
    draggable->OnEndDrag.Add(this, &Decoration::OnEndDrag);
    OnPosition = false;
  }

 protected:
  // Reports that it has found its place.
  virtual void CountPlacement() = 0;

  Ref<LevelHomeDecor::ItemDraggable> draggable = ".";

 private:
  static constexpr int kHeldOrder = 10;

  void Wiggle() { tween = Placement::TurnAskew(*draggable, 0.1f).Ease(EEase::Linear); }

  void Place(SceneObject& point) {
    CountPlacement();
    Vec3 place = point.Position();
    World::Destroy(point);
    tween = Turn(*draggable, 0, 0.2f).Ease(EEase::Linear);
    draggable->Disable();
    Move(*draggable, place, 0.2f).OnComplete({this, [this] { OnDone.Raise(); }});
    image->SetOrder(_targetSortingOrder);
    OnPosition = true;
  }

  Ref<Picture> image = ".";
  int _targetSortingOrder = 4;
  float distance = 0;
  Placement::Points correctPoints;
  Ref<TSelf> _preCondition;
  int _cachedSortingOrder = 0;
  Tween tween;

  BOOST_DESCRIBE_CLASS(Decoration, (TBase), (OnDone, OnPosition), (draggable),
                       (image, _targetSortingOrder, distance, correctPoints, _preCondition))
};
