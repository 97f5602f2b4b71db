/*
 * Registers the level's props and decides whether a worm that touches something is threaded on it,
 * and on which side.
 */
#include "game/levels/CoconutWormLevel/Props.h"

#include "game/framework/AudioManager.h"

namespace Cooking::CoconutWormLevel {

CONTENT_TYPE(Knife);
CONTENT_TYPE(WaterWire);
CONTENT_TYPE(FoodTong);
CONTENT_TYPE(Matchstick);
CONTENT_TYPE(SkeweredWorm);
CONTENT_TYPE(Worm);
CONTENT_TYPE(WormController);
CONTENT_TYPE(WormSkewer);
CONTENT_TYPE(WormSkewerController);
CONTENT_TYPE(EatingSkewer);
CONTENT_TYPE(Soap);
CONTENT_TYPE(BakingSoda);
CONTENT_TYPE(Spice);

void SkeweredWorm::SetSkeweredWorm(const Callback<>& actionLeft, const Callback<>& actionRight) const {
  AudioManager::Instance().PlaySound(ESound::SFX_Place_Fruit);
  (_isLeftSide ? actionLeft : actionRight)();
}

// Refuses a thing that is no skewer or is marked as taking none. Otherwise SetSkeweredWorm runs
// one of the lambdas at once, so _isLeftSide is already set when this returns true. The limit of
// four is kept by SkeweringWorm::Attach, not here.
bool Worm::IsThreadedOn(SceneObject& touched) {
  Ref<SkeweredWorm> skewer = touched.Get<SkeweredWorm>();
  if (!skewer || skewer->IsSkewered()) return false;
  skewer->SetSkeweredWorm({this, [this] { _isLeftSide = true; }}, {this, [this] { _isLeftSide = false; }});
  return true;
}

}  // namespace Cooking::CoconutWormLevel
