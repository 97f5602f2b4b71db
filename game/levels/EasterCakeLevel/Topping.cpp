/*
 * Makes the purple topping and pours it on the cake. Ingredients let go at the bowl pass through
 * `Offer`, which compares their `Step` with that of the bowl; accepted ones play their pour and
 * report to `BowlStep2::PutLiquid`. That count unlocks the whisk, whose release over the bowl
 * starts `Stir`. When the stirring ends, the bowl is replaced by `BowlDraggable`, which the player
 * carries to the pan.
 */
#include <numbers>

#include "engine/motion/TweenPlayer.h"
#include "game/levels/EasterCakeLevel/Baking.h"

namespace EasterMakingCakeLevel {

CONTENT_TYPE(BowlStep2);
CONTENT_TYPE(StirStep2Draggable);
CONTENT_TYPE(BowlDraggable);

namespace {

// 36 points, ten degrees apart, on a circle of radius 0.6. Point 0 is (0.6, 0) and point 9, a
// quarter turn on, is (0, 0.6). The last lies at 350 degrees, so the first is not repeated.
std::vector<Vec3> StirringCircle() {
  constexpr int kPoints = 36;
  std::vector<Vec3> circle;
  for (int i = 0; i < kPoints; ++i) {
    float turn = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / kPoints;
    circle.emplace_back(0.6f * std::cos(turn), 0.6f * std::sin(turn));
  }
  return circle;
}

// Judges an ingredient that was let go, and tells whether the bowl takes it.
bool Offer(ItemDraggable& ingredient, bool isAtBowl, const BowlStep2& bowl, BowlStep turn) {
  // Letting go beside the bowl is no move at all: it is neither praised nor punished.
  if (!isAtBowl) return false;
  // While the bowl waits for `Cream`, an ingredient marked `AfterCream` is wrong. Afterwards those
  // marked `AfterCream` are welcome in whatever order they come.
  if (bowl.Step != turn) {
    ReportWrong();
    return false;
  }
  ReportCorrect();
  ingredient.OnTaken.Raise();
  return true;
}

}  // namespace

void BowlStep2::OnFirstFrame() {
  // Until this lock takes hold, the test of `Step` in `StirStep2Draggable::OnRelease` is what
  // keeps the whisk from stirring.
  After(0.5f, [this] { _stir->SetInteractable(false); });
  Step = BowlStep::Cream;
  _stir->SetBowl(*this);
  _bowlDraggable->Object().SetActive(false);
  _srMix->SetAlpha(0);
  _tfStirOnBowl->SetActive(false);
}

void BowlStep2::OnDisabled() {
  if (_soundStir) _soundStir->Stop();
}

void BowlStep2::PutLiquid(BowlStep liquidType) {
  ++_ingredientCount;
  if (liquidType == BowlStep::Cream) Step = BowlStep::AfterCream;
  // The cream is counted too. It makes 1 and opens `AfterCream`; five more pours bring the count
  // to 6, and the last of them frees the whisk.
  if (liquidType != BowlStep::AfterCream || _ingredientCount != 6) return;
  _stir->SetInteractable(true);
  Step = BowlStep::Stir;
}

Task BowlStep2::Stir() {
  _step2->HideIngredient();
  _soundStir->Play();
  _tfStirOnBowl->SetActive(true);
  _srBowl->SetOrder(9);
  // Not awaited: the mix appears over two seconds while the whisk makes its three laps of one
  // second each.
  Fade(*_srMix, 1, 2);
  Tween laps = Follow(*_tfStirOnBowl, StirringCircle(), 1).Local().Ease(EEase::Linear).Loops(3);
  co_await laps;
  co_await Move(*this, _tfLowPos->Position(), 0.5f);

  _step2->BakerReleasePan();
  _soundStir->Stop();
  _soundStir->Object().SetActive(false);
  Step = BowlStep::Done;
  // The bowl to carry is shown before this one goes. Nothing is awaited after the switch, so the
  // effect and the sound start in the same pass.
  _bowlDraggable->Object().SetActive(true);
  Object().SetActive(false);
  _fxBlink->Object().SetActive(true);
  _fxBlink->Play();
  PlayOnce(ESound::SFX_Blink);
}

void StirStep2Draggable::OnRelease() {
  if (_bowl->Step != BowlStep::Stir || !IsWithin(_distance, *_bowl)) return;
  Disable();
  _bowl->DoStir();
  Object().SetActive(false);
  ReportCorrect();
}

// ---- The six ingredients

class IngredientStep2Draggable : public Helping {
 public:
  BowlStep Step = BowlStep::AfterCream;

  void OnWake() override {
    Helping::OnWake();
    _srOnBowl->SetAlpha(0);
  }

 protected:
  virtual Task AnimPour() {
    co_await Fade(*_srOnBowl, 1, 0.5f);
    _bowl->PutLiquid(Step);
  }

  Ref<BowlStep2> _bowl;
  Ref<Picture> _srOnBowl;

 private:
  void OnRelease() override {
    // Precedes the verdict because `GoBack` glides the picture in the dish, which has to be
    // visible again by then.
    ShowHeld(false);
    if (!Offer(*this, IsWithin(_distance, *_bowl), *_bowl, Step)) return GoBack();
    Disable();
    _goOnPlace->SetActive(false);
    Run(AnimPour());
  }

  float _distance = 0.1f;

  BOOST_DESCRIBE_CLASS(IngredientStep2Draggable, (Helping), (Step), (_bowl, _srOnBowl), (_distance))
};
CONTENT_TYPE(IngredientStep2Draggable);

// Three eggs, which crack above the bowl.
class EggStep2Draggable : public IngredientStep2Draggable {
 public:
  void OnWake() override {
    IngredientStep2Draggable::OnWake();
    for (const auto& piece : _srAnimEgg) piece->SetAlpha(0);
  }

 private:
  Task AnimPour() override {
    _goDragging->SetActive(true);
    co_await Move(*this, _tfAnimPos->Position(), 0.5f);
    Fade(*_sr3Eggs, 0, 0.5f);
    // Two runs of 0.4 seconds take the pieces to full and back to nothing. The wait below is 0.5
    // seconds, so they are still fading as the egg appears in the bowl.
    for (const auto& piece : _srAnimEgg)
      Fade(*piece, 1, 0.4f).Ease(EEase::InQuad).Loops(2, ELoop::BackAndForth);
    for (const auto& fall : _dwaAnimEgg) fall->Play();
    co_await Seconds(0.5);
    PlayOnce(ESound::emc_juicy_splash);
    // The inherited part comes last, since it is what tells the bowl that the ingredient has
    // arrived.
    co_await IngredientStep2Draggable::AnimPour();
  }

  Ref<SceneObject> _tfAnimPos;
  Ref<Picture> _sr3Eggs;
  std::vector<Ref<Picture>> _srAnimEgg;
  std::vector<Ref<TweenPlayer>> _dwaAnimEgg;

  BOOST_DESCRIBE_CLASS(EggStep2Draggable, (IngredientStep2Draggable), (), (),
                       (_tfAnimPos, _sr3Eggs, _srAnimEgg, _dwaAnimEgg))
};
CONTENT_TYPE(EggStep2Draggable);

// An ingredient poured from a cup. It is judged like the others, but the cup survives the pour and
// returns to its place, already disabled.
class LiquidStep2Draggable : public PouringCup {
 public:
  BowlStep Step = BowlStep::AfterCream;

 private:
  void OnRelease() override {
    if (!Offer(*this, IsWithin(_distance, *_bowl), *_bowl, Step))
      return GlideHome::ToLocal(*this, _cachedPos);
    Run(AnimPour());
  }
  virtual Task AnimPour() {
    co_await TiltAndPour();
    // Counted as soon as the liquid has arrived, so the whisk may be freed while the last cup is
    // still turning upright.
    _bowl->PutLiquid(Step);
    co_await TiltBack();
    Move(*this, _cachedPos, 1).Local();
  }

  Ref<BowlStep2> _bowl;

  BOOST_DESCRIBE_CLASS(LiquidStep2Draggable, (PouringCup), (Step), (), (_bowl))
};
CONTENT_TYPE(LiquidStep2Draggable);

// ---- The finished topping

void BowlDraggable::OnFirstFrame() {
  _srMix1->SetAlpha(1);
  for (const auto& later : {_srMix2, _srMix3, _srMix4}) later->SetAlpha(0);
}

void BowlDraggable::OnDisabled() {
  ItemDraggable::OnDisabled();
  if (_soundPour) _soundPour->Stop();
}

void BowlDraggable::OnRelease() {
  if (_pan->Status() != CakeStatus::BakedFirstLayer) return;
  // Stricter than `Offer`: once the first layer is baked, letting go away from the pan counts as a
  // wrong move.
  if (!IsWithin(_distance, *_pan)) {
    ReportWrong();
    return GlideHome::ToLocal(*this, _cachedPos);
  }
  ReportCorrect();
  Disable();
  // Keeps the player from dragging the pan away from under the pour.
  _pan->SetInteractable(false);
  Run(Pour());
}

Task BowlDraggable::Pour() {
  co_await Move(*this, _pan->TfPourTopping->Position(), 0.5f);
  co_await Turn(*this, _tfCachedRotation->Angle(), 0.5f);
  _soundPour->Play();
  Fade(*_srMix1, 0, 0.5f);
  Fade(*_srMix2, 1, 0.5f).Loops(2, ELoop::BackAndForth);
  Fade(*_srMix4, 1, 0.8f).Delay(0.3f);
  // The longest of the fades, and so the one to await: 0.3 + 2 x 0.5 = 1.3 seconds, against 1.0
  // for `_srMix2` and 1.1 for `_srMix4`. Only `_srMix4` is left showing.
  co_await Fade(*_srMix3, 1, 0.5f).Delay(0.3f).Loops(2, ELoop::BackAndForth);

  Turn(*this, 0, 0.5f);
  MoveX(*this, 20, 1);
  _pan->AddPurpleLayer();
  _soundPour->Stop();
  _soundPour->Object().SetActive(false);
}

}  // namespace EasterMakingCakeLevel
