#pragma once
#include "engine/motion/Tween.h"
#include "engine/touch/Collider.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/Grip.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/lifting/DragAnimation.h"

namespace EasterMakingCakeLevel {

void PlayOnce(ESound sound);
// Every move is judged by itself.
void ReportCorrect();
void ReportWrong();

// What the player carries. It has no home: each kind says in `OnRelease` where it goes, also after a mere
// tap.
class ItemDraggable : public Component {
 public:
  Event<> OnBeginDrag;
  Event<> OnEndDrag;
  // The bowl has accepted it.
  Event<> OnTaken;

  void SetInteractable(bool isInteractable);
  bool IsInteractable() const { return collider2d && collider2d->IsEnabled(); }
  // For good.
  void Disable();
  virtual Vec3 GetMouseWorldPos() { return Pointer::WorldPosition(); }

  void OnWake() override;
  void OnDisabled() override { _grip.LetGo(); }
  void OnFrame() override;
  void OnColliderDown() override;
  void OnColliderUp() final;

 protected:
  virtual void OnRelease() {}
  bool IsWithin(float distance, const SceneObject& target) const;

  bool autoConnectDragAnimation = false;
  Ref<SceneObject> limitTopLeft;
  Ref<SceneObject> limitBotRight;
  Ref<Visual> _srDrag;
  int _cachedSortingOrder = 0;
  Grip _grip;
  Ref<Collider> collider2d = ".?";
  Ref<DragAnimation> dragAnimation;

  BOOST_DESCRIBE_CLASS(
      ItemDraggable, (Component), (OnBeginDrag, OnEndDrag, OnTaken, SetInteractable, Disable),
      (autoConnectDragAnimation, limitTopLeft, limitBotRight, _srDrag, collider2d, dragAnimation), ())
};

// A cup that pours by itself once it is accepted.
class PouringCup : public ItemDraggable {
 public:
  void OnWake() override;
  void OnDisabled() override;

 protected:
  // Until the liquid has arrived, and from then until it stands upright again.
  Task TiltAndPour();
  Task TiltBack();

  Ref<SceneObject> _goLiquid;
  Ref<Picture> _srLiquid;
  Ref<Picture> _srFullCup;
  Ref<Picture> _srEmptyCup;
  Ref<SceneObject> _tfAnimPos;
  Ref<SceneObject> _tfCachedRotation;
  Ref<PlaySound> _soundPour;
  float _distance = 0.1f;
  Vec3 _cachedPos;

 private:
  void ShowFull(bool isFull);

  BOOST_DESCRIBE_CLASS(PouringCup, (ItemDraggable), (),
                       (_goLiquid, _srLiquid, _srFullCup, _srEmptyCup, _tfAnimPos, _tfCachedRotation,
                        _soundPour, _distance, _cachedPos),
                       ())
};

// A helping that lies in its dish, and looks different in the hand.
class Helping : public ItemDraggable {
 public:
  void OnWake() override;
  void OnColliderDown() override;

 protected:
  void ShowHeld(bool isHeld);
  // It lies in its dish again.
  void GoBack();

  Ref<SceneObject> _goDragging;
  Ref<SceneObject> _goOnPlace;
  Vec3 _cachedPos;  // in its parent

  BOOST_DESCRIBE_CLASS(Helping, (ItemDraggable), (), (_goDragging, _goOnPlace, _cachedPos), ())
};

}  // namespace EasterMakingCakeLevel
