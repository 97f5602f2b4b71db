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

  // It can be taken once it has landed.
  void JumpOut(Vec3 position) {
    position = ClearOfEdges(position);
    _landing = position.XY();
    Scale(*draggable, 1, 0.3f).Ease(EEase::OutQuad);
    Jump(*draggable, position, 0.5f, 1, 0.3f).OnComplete({this, [this] {
                                                            draggable->SetInteractable(true);
                                                          }});
  }

  // To one of the places that `draw` gives, as clear of the others as can be.
  template <class TThings>
  void JumpOutAmong(const TThings& others, const std::function<Vec3()>& draw) {
    std::vector<Bounds> lying;
    for (const auto& other : others) lying.push_back(other->Covers());
    JumpOut(Placement::Clearest(image->Box().Size(), lying, [&] { return ClearOfEdges(draw()); }));
  }

  // Nothing while it is in the box.
  Bounds Covers() const { return Placement::Covers(*image, _landing); }

  virtual void OnBeginDrag() {
    image->SetOrder(kHeldOrder);
    _landing.reset();
    _isWaiting = false;
  }

  virtual void OnEndDrag() {
    image->SetOrder(_cachedSortingOrder);
    tween.Kill();
    _isWaiting = _preCondition && !_preCondition->OnPosition;
    if (_isWaiting) return Wiggle();
    if (auto point = Placement::FirstInReach(correctPoints, *draggable, distance)) return Place(*point);
    if (Placement::FirstFree(correctPoints)) Wiggle();
  }

  void OnWake() override {
    _cachedSortingOrder = image->Order();
    draggable->OnBeginDrag.Add(this, &Decoration::OnBeginDrag);
    draggable->OnEndDrag.Add(this, &Decoration::OnEndDrag);
    if (_preCondition) _preCondition->OnDone.Add(this, &Decoration::OnAwaited);
    OnPosition = false;
  }

 protected:
  // Reports that it has found its place.
  virtual void CountPlacement() = 0;

  Ref<LevelHomeDecor::ItemDraggable> draggable = ".";

 private:
  static constexpr int kHeldOrder = 10;

  // A big thing lands further in.
  Vec3 ClearOfEdges(Vec3 position) const {
    const Vec2 least = Camera::Level().Frame().min + image->Box().Size() / 2 + Vec2(0.3f, 0.3f);
    return {std::max(position.x, least.x), std::max(position.y, least.y), position.z};
  }

  // What it has to stand on has come, and it may lie there already.
  void OnAwaited() {
    if (!std::exchange(_isWaiting, false)) return;
    auto point = Placement::FirstInReach(correctPoints, *draggable, distance);
    if (!point) return;
    tween.Kill();
    Place(*point);
  }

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
  std::optional<Vec2> _landing;  // until it is taken
  bool _isWaiting = false;       // dropped before what it has to stand on was there
  Tween tween;

  BOOST_DESCRIBE_CLASS(Decoration, (TBase), (OnDone, OnPosition), (draggable),
                       (image, _targetSortingOrder, distance, correctPoints, _preCondition))
};
