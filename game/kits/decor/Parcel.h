#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/common/PlaySound.h"

// A box that drops into view. The first tap opens it, each further one brings out a thing, and the one after
// the last thing sends it away. Whoever derives from it knows what is inside.
class Parcel : public Component {
 public:
  // Out of view, above its place.
  void Lift();
  // Down to this local y; then it shows its hint and takes taps.
  void Enter(float y);
  void ShowTutorial(bool isShown) { _goTutorial->SetActive(isShown); }
  // Shows the hint again, if there is more inside.
  void Remind();
  void AllowClick() { _canInteract = true; }
  void MoveOut();

  void OnColliderDown() override;

 protected:
  // No hint, and no taps.
  void Seal();
  virtual bool IsEmpty() const { return true; }
  virtual void GiveOne() {}

 private:
  void Open();
  // Ducks, does it, and springs back.
  void Squash(Callback<> atLowest);

  bool IsOpen = false;
  Ref<SceneObject> _goTopOpen;
  Ref<SceneObject> _goTopClose;
  Ref<SceneObject> _goTutorial;
  Ref<PlaySound> _clickSound;
  bool _canInteract = false;
  Event<> OnLanded;
  Event<> OnGiven;  // a thing has come out
  Event<> OnEmptied;

  BOOST_DESCRIBE_CLASS(Parcel, (Component), (ShowTutorial, Remind, AllowClick, MoveOut), (),
                       (IsOpen, _goTopOpen, _goTopClose, _goTutorial, _clickSound, _canInteract, OnLanded,
                        OnGiven, OnEmptied))
};

// Where a thing may land in the area between two corners, with room for its own size.
Vec3 RandomLandingPlace(const SceneObject& topLeft, const SceneObject& bottomRight);
