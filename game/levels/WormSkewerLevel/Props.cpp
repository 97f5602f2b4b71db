/*
 * Gives the props their behaviour and the steps their common way to hide, bring in, lock and fade
 * a tool. SlideIn undoes what PutAway did, while Retire and FadeOut are for a tool whose work is
 * over.
 */
#include "game/levels/WormSkewerLevel/Props.h"

#include "game/kits/phase/DragObjectHelper.h"

namespace Tovari::CoconutWormLevel {

CONTENT_TYPE(Worm);
CONTENT_TYPE(SkeweredWorm);
CONTENT_TYPE(WormController);
CONTENT_TYPE(WormSkewer);
CONTENT_TYPE(WormSkewerController);
CONTENT_TYPE(EatingSkewer);
CONTENT_TYPE(FoodTong);
CONTENT_TYPE(Matchstick);
CONTENT_TYPE(Shaker);
CONTENT_TYPE(Soap);
CONTENT_TYPE(Spice);
CONTENT_TYPE(Knife);
CONTENT_TYPE(WaterWire);

void Worm::SeekPlace() {
  constexpr float kFarther = 6;
  const float reach = detectCollider2D->Radius();
  // Wider for this one check, then restored, so normal contact stays close: a radius of 0.5
  // reaches 3.
  detectCollider2D->SetRadius(reach * kFarther);
  CheckCollider();
  detectCollider2D->SetRadius(reach);
}

// Asking also claims: a free place is filled before true is returned, so the next worm to touch it
// gets false.
bool Worm::IsThreadedOn(SceneObject& touched) {
  Ref<SkeweredWorm> slot = touched.Get<SkeweredWorm>();
  if (!slot || slot->IsSkewered()) return false;
  slot->SetSkeweredWorm();
  return true;
}

void SkeweredWorm::SetSkeweredWorm() {
  _isSkewered = true;
  imgWorm->Object().SetActive(true);
}

void Shaker::SetSprinkling(bool isSprinkling) {
  goSprinkling->SetActive(isSprinkling);
  goNormal->SetActive(!isSprinkling);
}

void PutAway(DragAndDropByEventTrigger& tool) {
  tool.Object().SetActive(false);
  tool.SetCanDrag(false);
}

void SlideIn(DragAndDropByEventTrigger& tool, Callback<> onArrived) {
  tool.Object().SetActive(true);
  tool.StartPosition({&tool, [&tool, onArrived] {
                        // Noted after the arrival, so a later reset leads here and not to where
                        // the slide began.
                        tool.SetInitPosition();
                        tool.SetCanDrag(true);
                        onArrived();
                      }});
}

void Retire(DragAndDropByEventTrigger& tool) {
  tool.SetCanDrag(false);
  tool.RemoveAllEvent();
}

void FadeOut(DragAndDropByEventTrigger& tool, Callback<> onGone) {
  // Locked first, so the tool can't be taken while it fades.
  Retire(tool);
  DragObjectHelper::FadeAway(tool, 0.5f, std::move(onGone));
}

}  // namespace Tovari::CoconutWormLevel
