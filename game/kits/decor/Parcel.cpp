/*
 * Takes a box through its life with tweens: lifted, dropped in, opened, emptied tap by tap and
 * slid away. Taps count only while `_canInteract` is set, which the end of `Enter` does and `Seal`
 * undoes. What is inside is known only through the virtual `IsEmpty` and `GiveOne`.
 */
#include "game/kits/decor/Parcel.h"

#include "engine/base/Random.h"
#include "game/framework/UIManager.h"

CONTENT_TYPE(Parcel);

void Parcel::Lift() { Object().SetLocalPosition(Object().LocalPosition().WithY(10)); }

void Parcel::Enter(float y) {
  Sequence(*this)
      .Then(MoveY(*this, y, 0.5f).Local())
      .Call({this,
             [this] {
               Object().SetScale(1);
               OnLanded.Raise();
             }})
      .Then(ScaleY(*this, 0.7f, 0.1f))
      .Then(ScaleY(*this, 1, 0.1f))
      .OnComplete({this, [this] {
                     ShowTutorial(true);
                     AllowClick();
                   }});
}

void Parcel::Remind() {
  if (_canInteract && !IsEmpty()) ShowTutorial(true);
}

// A tap on the way would begin the run-up anew.
void Parcel::MoveOut() {
  Seal();
  MoveX(*this, 20, 1).Ease(EEase::InBack);
}

void Parcel::OnColliderDown() {
  if (!_canInteract || UIManager::Instance().IsPointerOverUIObject()) return;
  _clickSound->Play();
  if (!IsOpen) return Squash({this, &Parcel::Open});
  ShowTutorial(false);
  // Asked before anything is given, so the last thing and the departure take separate taps. With
  // two things inside, tap 1 opens, taps 2 and 3 give, and tap 4 sends the box away.
  if (IsEmpty()) return MoveOut();
  Squash({this, [this] {
            GiveOne();
            OnGiven.Raise();
            if (IsEmpty()) OnEmptied.Raise();
          }});
}

void Parcel::Seal() {
  ShowTutorial(false);
  _canInteract = false;
}

void Parcel::Open() {
  _goTopClose->SetActive(false);
  _goTopOpen->SetActive(true);
  IsOpen = true;
}

void Parcel::Squash(Callback<> atLowest) {
  // A tap can come while the box still ducks or springs back, so the new squash starts from full
  // size with no other tween at work.
  KillTweens(Object());
  Object().SetScale(1);
  ScaleY(*this, 0.7f, 0.1f).OnComplete({this, [this, atLowest] {
                                          atLowest();
                                          ScaleY(*this, 1, 0.1f);
                                        }});
}

Vec3 RandomLandingPlace(const SceneObject& topLeft, const SceneObject& bottomRight) {
  // With corners at (-3, 4) and (3, -2), x falls between -2.4 and 2.4 and y between -0.5 and 3.
  // The area must be wider than 1.2 and higher than 2.5 for the ranges to stay in order.
  float x = Random::Range(topLeft.Position().x + 0.6f, bottomRight.Position().x - 0.6f);
  float y = Random::Range(bottomRight.Position().y + 1.5f, topLeft.Position().y - 1.0f);
  return {x, y, 0};
}
