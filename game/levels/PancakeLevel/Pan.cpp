/*
 * Runs what happens in the pan, and lights the stove. Oil and batter grow by scale, stirring by a
 * timer, one frame per call, while the baking runs by itself on tweens once started. Pieces being
 * stirred are pushed about by Swirl, and StirIngredientBoundsHandler draws back those that stray
 * too far.
 */
#include "game/levels/PancakeLevel/Pan.h"

#include "engine/base/Random.h"
#include "engine/scene/Clock.h"
#include "game/shell/level/HeartHandler.h"

namespace Cooking::BanhXeo {

CONTENT_TYPE(Pan);
CONTENT_TYPE(Stove);
CONTENT_TYPE(CakeTray);

namespace {

constexpr float kRate = 0.5f;  // of pouring and stirring: the share that is done in a second

// From scale 0 to 1 in two seconds. It does not stop at 1: the caller has to.
void Spread(SceneObject& layer) { layer.SetScale(layer.Scale().x + Clock::DeltaTime() * kRate); }

}  // namespace

void Pan::DoFillOil() { Spread(*_oil); }

void Pan::Add(const Pictures& pieces) {
  PlaySound(ESound::SFX_Place);
  // Counts calls, not pieces: a whole list adds one.
  ++_ingredientCount;
  for (const auto& piece : pieces) piece->Object().SetActive(true);
}

void Pan::StarStirring() {
  _isStirring = true;
  _stirTimer = 0;
  StirringStarted.Raise();
}

void Pan::StirIngredients() {
  if (!_isStirring) return;
  _stirTimer += Clock::DeltaTime();
  for (const Pictures* cooked : {&_cookedOnions, &_cookedPorks, &_cookedShrimps}) {
    // Cooked pictures fade in over the raw ones' swirl: alpha 0.5 after one second, 1 after two,
    // when the stirring ends.
    for (const auto& piece : *cooked) piece->SetAlpha(_stirTimer * kRate);
  }
  for (const Pictures* pieces : {&_onions, &_porks, &_shrimps}) Swirl(*pieces);
  if (_stirTimer * kRate >= 1) OnStirCompleted();
}

// Once round the pan in all, and a little astray.
void Pan::Swirl(const Pictures& pieces) {
  // The shares of a whole stirring add up to about 1, hence one full turn. A frame of 0.02 s has
  // share 0.01: 3.6 degrees round and 0.03 units astray.
  float share = Clock::DeltaTime() * kRate;
  for (const auto& piece : pieces) {
    Vec2 astray = Turned({3 * share, 0}, Random::Range(0.0f, 360.0f));
    piece->SetLocalPosition(Turned(piece->LocalPosition().XY(), -360 * share) + astray);
  }
}

void Pan::OnStirCompleted() {
  HeartHandler::Instance().Correct();
  _isStirring = false;
  Stirred.Raise();
}

void Pan::OnPourBatter() {
  if (_batter->Scale().x < 1) return Spread(*_batter);
  // Set by the first call that finds the scale at 1 or more, not by the one that brings it there.
  _isPourBatterCompleted = true;
}

void Pan::AddScallions() {
  PlaySound(ESound::SFX_Place);
  _scallions->SetActive(true);
}

void Pan::DoCookBanhXeo(Callback<> completed) {
  PlaySound(ESound::SFX_Frying);
  Fade(*_normalBatter, 0, 2);
  Fade(*_cookedBatter, 1, 2).OnComplete({this, [this] { _batter->SetActive(false); }});
  _clockObject->SetActive(true);
  Callback<> onTimeUp(this, [this, completed] {
    AudioManager::Instance().StopSound(ESound::SFX_Frying);
    HeartHandler::Instance().Correct();
    _clockObject->SetActive(false);
    completed();
  });
  // The clock takes three seconds and the fades two, so the finished pancake shows for a second
  // before `completed` is called.
  Fill(*_clockFillImage, 1, 3).OnComplete(onTimeUp);
}

void Stove::SetOnFire() {
  PlaySound(ESound::SFX_Fire);
  _isOnFire = true;
  _renderer->SetImage(_ignitedSprite);
  Ignited.Raise();
}

// Keeps a piece in the pan: within a disc around its parent.
class StirIngredientBoundsHandler : public Component {
 public:
  void OnFrame() override {
    Vec3 place = LocalPosition();
    // Leaving early also keeps a piece at the very centre, which has no direction, away from
    // Normalized. A piece at (3, 4) is 5 away and comes back to (0.9, 1.2), with its z kept.
    if (place.XY().Length() <= _maxDistance) return;
    SetLocalPosition(Vec3(place.XY().Normalized() * _maxDistance).WithZ(place.z));
  }

 private:
  float _maxDistance = 1.5f;

  BOOST_DESCRIBE_CLASS(StirIngredientBoundsHandler, (Component), (), (), (_maxDistance))
};
CONTENT_TYPE(StirIngredientBoundsHandler);

}  // namespace Cooking::BanhXeo
