#pragma once
#include "engine/draw/Picture.h"
#include "engine/touch/Collider.h"
#include "game/kits/common/Grip.h"
#include "game/kits/common/HeldScale.h"
#include "game/kits/common/WayHome.h"

// A tool or an ingredient of the phase kit. Its steps listen to what the finger does with it, and to
// `onDone`: that comes in every frame in which it is held over a target, and the listener decides what a
// touch means.
//
// Removing all listeners leaves those that a template bound.
class DraggableObject : public Component {
 public:
  bool IsDone = false;  // for the steps: its work is done
  Event<> onDone;
  Event<> onBeginDrag;
  Event<> onDrag;
  Event<> onEndDrag;

  // ---- Listeners. What is left empty adds nothing.
  virtual void SetCallbackWithAction(Callback<> begin, Callback<> drag, Callback<> end);
  // The same by its other name.
  void SetCallbackWithListener(Callback<> begin, Callback<> drag, Callback<> end) {
    SetCallbackWithAction(std::move(begin), std::move(drag), std::move(end));
  }
  void SetCallbackDone(Callback<> callback) { onDone.Add(std::move(callback)); }
  // Ends a method that was added to any of the three.
  void RemoveEvent(const Callback<>& callback);
  void RemoveAllDoneEvent() { onDone.RemoveAll(); }
  // Also back to its own size.
  virtual void RemoveAllEvent();

  // ---- What steps do with it
  // Whether it can be taken. On its way home too: what was said last holds when it arrives.
  void SetActiveDrag(bool canDrag);
  virtual bool IsActiveDrag() const = 0;
  // Ends the pick from inside.
  virtual void ForceStopDrag() = 0;
  // It belongs here from now on.
  virtual void SetInitPosition() { _wayHome.SetHome(Position()); }
  Vec3 InitResetPosition() const { return _wayHome.Home(); }
  // Sends it back to where it belongs, once in each pick; a second call does nothing and never calls back. It
  // can't be taken on the way. Afterwards it can as before, or as `isActiveDrag` says.
  void ResetPosition(Callback<> callback = {});
  void ResetPosition(float duration, Callback<> callback = {});
  void ResetPosition(bool isActiveDrag, Callback<> callback = {});
  void ResetPosition(bool isActiveDrag, float duration, Callback<> callback = {});
  void BackToOriginScale() { _heldScale.Restore(Object()); }
  void SetModel(Image sprite) { model->SetImage(sprite); }
  SceneObject& GetModel() const { return model->Object(); }
  Picture& Model() const { return *model; }

  // ---- Targets
  Ref<Collider> DetectCollider2D() const { return detectCollider2D; }
  // What the last test has found, nearest first.
  const std::vector<Ref<Collider>>& Results() const { return results; }
  void ChangeContactFilterLayer(std::vector<std::string> layers) { contactFilter.layers = std::move(layers); }
  virtual void CheckCollider();

  bool IsPointerOverUIObject() const;

  // The release won't reach it: shown again, it has its own size.
  void OnDisabled() override;

 protected:
  virtual void CalculateOffset();
  void FollowPointer();
  virtual void SwitchDrag(bool canDrag) = 0;

  Ref<Collider> detectCollider2D;  // none: no targets
  OverlapFilter contactFilter;
  std::vector<Ref<Collider>> results;
  Ref<Picture> model = ".?";  // what `SetModel` exchanges
  float scaleWhenDrag = 1.1f;
  float resetTime = 0;
  bool isOffsetWithMouse = false;  // stays where the finger took it; otherwise its middle comes to the finger
  Grip _grip;
  Vec2 mousePosition;  // where the finger was last, in the world
  HeldScale _heldScale;
  WayHome _wayHome;

 private:
  void Reset(std::optional<bool> isActiveDrag, float seconds, Callback<> callback);

  BOOST_DESCRIBE_CLASS(DraggableObject, (Component),
                       (onDone, onBeginDrag, onDrag, onEndDrag, RemoveAllDoneEvent, RemoveAllEvent,
                        SetActiveDrag, ForceStopDrag, SetInitPosition, (void(Callback<>))ResetPosition,
                        BackToOriginScale, SetModel, ChangeContactFilterLayer),
                       (detectCollider2D, contactFilter, model, scaleWhenDrag, resetTime, isOffsetWithMouse),
                       ())
};
