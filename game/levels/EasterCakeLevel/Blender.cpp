/*
 * Runs the blender stage, in which ingredients go in by turns, the machine blends them, and the
 * dough is carried to the board. BlenderMachine::Step is the shared state: what is dragged
 * compares it before handing anything over, and the machine's own methods move it on. It goes
 * through Wheat, Socola, Butter, Water, SaltAndSugar, Done, AfterDone and GetMixOut. The lid must
 * be off for the powders, the salt, the sugar and the taking out of the dough, and on for the
 * blending.
 */
#include "engine/base/Log.h"
#include "engine/scene/Clock.h"
#include "game/levels/EasterCakeLevel/Dough.h"

namespace EasterMakingCakeLevel {

CONTENT_TYPE(LidController);
CONTENT_TYPE(BlenderMachine);
CONTENT_TYPE(SaltAndSugar);

void LidController::OnWake() {
  ItemDraggable::OnWake();
  // The lid's place at wake is what counts as closed, so it has to start out on its machine.
  _cachedPos = Position();
}

void LidController::OnRelease() {
  // Measured at the point of release, before any glide. The lid therefore counts as open or closed
  // at once, while it is still moving, and a drop at exactly _distance is closed.
  _isLidClosed = FlatDistance(Position(), _cachedPos) <= _distance;
  if (!_isLidClosed) return GlideHome::To(*this, _tfLidPlace->Position());
  PlayOnce(ESound::emc_Block_01);
  GlideHome::To(*this, _cachedPos);
  // A lid that has not been given its step yet can still be closed, hence the check.
  if (_step1) _step1->OnLidClosed();
}

// ---- BlenderMachine

void BlenderMachine::OnWake() {
  // For salt and sugar the active flag is also the record of what has been put in, so both must
  // start off. Otherwise PutSaltAndSugar would finish too early.
  for (const auto& content :
       {_goWheatPowder, _goMixedPowder, _goButter, _goSalt, _goSugar, _goMixedDraggable})
    content->SetActive(false);
  _srMix->SetAlpha(0);
}

void BlenderMachine::OnDisabled() {
  // Blend stops the sound only at its end, so a blender disabled halfway would otherwise leave it
  // running.
  if (_blenderSound) _blenderSound->Stop();
}

void BlenderMachine::PutPowder(BlenderStep step) {
  // An ingredient out of turn changes nothing. A second Wheat, for example, finds Step already at
  // Socola and is dropped.
  if (step != Step) return;
  PlayOnce(ESound::emc_Block_01);
  if (step == BlenderStep::Wheat) {
    _goWheatPowder->SetActive(true);
    Step = BlenderStep::Socola;
  } else if (step == BlenderStep::Socola) {
    // The mixed powder takes the place of the wheat picture, so only one of them shows.
    _goWheatPowder->SetActive(false);
    _goMixedPowder->SetActive(true);
    Step = BlenderStep::Butter;
  } else if (step == BlenderStep::Butter) {
    _goButter->SetActive(true);
    Step = BlenderStep::Water;
  }
}

void BlenderMachine::PutSaltAndSugar(BoxType type) {
  if (type == BoxType::Salt) _goSalt->SetActive(true);
  if (type == BoxType::Sugar) _goSugar->SetActive(true);
  // Either may come first. Salt alone leaves Step at SaltAndSugar, sugar then makes it Done, and a
  // second salt before the sugar changes nothing.
  if (_goSalt->IsActive() && _goSugar->IsActive()) Step = BlenderStep::Done;
}

void BlenderMachine::PutWater() {
  if (Step == BlenderStep::Water) Step = BlenderStep::SaltAndSugar;
}

void BlenderMachine::GetMixOut() {
  // This last value is what MakingCakeStep1::CheckEndStep looks for.
  if (Step == BlenderStep::AfterDone) Step = BlenderStep::GetMixOut;
}

void BlenderMachine::OnColliderDown() {
  // A tap before everything is in is ignored without a penalty. Only a tap with the lid off, when
  // all else is ready, is reported as wrong.
  if (Step != BlenderStep::Done) return;
  if (!_lid->IsClosed()) return ReportWrong();
  ReportCorrect();
  _collider->SetEnabled(false);
  // Set before the blending and not after it. The dough still can't be taken early, because
  // _goMixedDraggable stays hidden until Blend ends.
  Step = BlenderStep::AfterDone;
  PlayOnce(ESound::emc_BtnClick);
  Run(Blend());
}

Task BlenderMachine::Blend() {
  // Shared by the progress bar, the shake and both spins, so that they end together. At 3600
  // degrees in 3 seconds the contents make ten full turns.
  constexpr float kSeconds = 3;
  _progressBar->SetActive(true);
  _progressBar->LoadProgress(kSeconds);
  Log::Info("AnimBlender");
  ShakePosition(*this, kSeconds, {0.2f, 0.2f, 0});
  Turn(*_goButton, -90, 0.5f);
  _blenderSound->Play();
  // Keeps the lid from being handled while the blades turn. It is enabled again below, since the
  // dough comes out only with the lid off.
  _lid->SetEnabled(false);
  TurnBy(*_goMixedAllIngredient, 3600, kSeconds).Ease(EEase::InOutQuad);
  // The solid pieces go after 2 seconds, once the mix covers them, which leaves one second of the
  // mix alone.
  Fade(*_srMix, 1, 2).OnComplete({this, [this] { _goMixedAllIngredient->SetActive(false); }});
  // Only this tween is awaited. The ones above run beside it, and everything below waits for its 3
  // seconds.
  co_await TurnBy(*_srMix, 3600, kSeconds).Ease(EEase::InOutQuad);

  Turn(*_goButton, 0, 0.5f);
  _lid->SetEnabled(true);
  _goMixedDraggable->SetActive(true);
  _blenderSound->Stop();
  _blenderSound->Object().SetActive(false);
  _progressBar->SetActive(false);
  Log::Info("Blender Animation Complete");
}

// ---- What is carried to it, and away

// Flour, cocoa or butter: taken in its turn, while the lid is off.
class PowderDraggable : public ItemDraggable {
 public:
  // Tells which ingredient this object is: the drop is accepted only when the blender's Step is
  // equal to it.
  BlenderStep Step = BlenderStep::Wheat;

  void OnWake() override {
    ItemDraggable::OnWake();
    _cachedPos = Position();
    ShowHeld(false);
  }
  void OnColliderDown() override {
    ItemDraggable::OnColliderDown();
    ShowHeld(true);
  }

 private:
  void OnRelease() override {
    // Has to be measured first, because the lines below put the object back home, and the distance
    // would then be taken from there.
    bool isAtBlender = IsWithin(_distance, *_blender);
    const Vec2 last = Position().XY();
    SetPosition(_cachedPos);
    ShowHeld(false);
    if (!isAtBlender || _blender->Lid().IsClosed() || _blender->Step != Step) {
      // The object itself is already home, and only the bowl's powder is shown gliding from the
      // drop point. A drop away from the blender is no mistake, so it isn't reported.
      GlideHome::From(*_goBowlPowder, last);
      if (isAtBlender) ReportWrong();
      return;
    }
    _blender->PutPowder(Step);
    // ShowHeld(false) has just shown the bowl's powder again, and it is used up now.
    _goBowlPowder->SetActive(false);
    Disable();
    ReportCorrect();
  }
  void ShowHeld(bool isHeld) {
    _goPowder->SetActive(isHeld);
    _goBowlPowder->SetActive(!isHeld);
  }

  Ref<BlenderMachine> _blender;
  Ref<SceneObject> _goPowder;
  Ref<SceneObject> _goBowlPowder;
  float _distance = 0.5f;
  Vec3 _cachedPos;

  BOOST_DESCRIBE_CLASS(PowderDraggable, (ItemDraggable), (Step), (),
                       (_blender, _goPowder, _goBowlPowder, _distance))
};
CONTENT_TYPE(PowderDraggable);

// Fills itself at an open box, and keeps its spoonful until the blender takes it.
class SpoonController : public ItemDraggable {
 public:
  void OnWake() override {
    ItemDraggable::OnWake();
    Carry(BoxType::Empty);
  }
  void OnColliderDown() override {
    ItemDraggable::OnColliderDown();
    // The load is drawn 11 above the cached order in the hand and 1 above at rest. With a cached
    // order of 5 that is 16 and 6.
    LayLoadAt(11);
  }
  void OnFrame() override {
    ItemDraggable::OnFrame();
    // Looks for a box at most once in 0.02 seconds. At 60 frames a second, that is every second
    // frame.
    if (Clock::Time() < _nextTimer) return;
    _nextTimer = Clock::Time() + 0.02;
    if (!_isHoldingIngredient) TryScoop();
  }

 private:
  void TryScoop() {
    for (const auto& box : _ingredientBox) {
      // With the default _distance of 0.2 a box is reached from 0.4 away, and the blender below
      // from 1.0. The first box in the list that fits wins.
      if (!IsWithin(2 * _distance, *box) || !box->IsOpen() || box->Done()) continue;
      PlayOnce(ESound::emc_picFood);
      box->GetIngredient();
      Carry(box->Type);
      PlayOnce(ESound::emc_salt);
      return Wiggle();
    }
  }

  void OnRelease() override {
    if (_isHoldingIngredient && IsWithin(5 * _distance, *_blender)) {
      bool isClosed = _blender->Lid().IsClosed();
      if (!isClosed && _blender->Step == BlenderStep::SaltAndSugar) return Deliver();
      ReportWrong();
      if (isClosed) return GoHome();
    }
    // With a wiggle under way the spoon stays where it is, and EndWiggle sends it home afterwards.
    // Two tweens on it at once are avoided this way.
    if (!_isAnimating) GoHome();
  }

  void Deliver() {
    // Comes before Carry, which resets _boxType to Empty.
    _blender->PutSaltAndSugar(_boxType);
    Carry(BoxType::Empty);
    PlayOnce(ESound::emc_salt);
    ReportCorrect();
    // After the first of the two the Step is not Done yet, so the spoon stays usable for the
    // second.
    if (_blender->Step == BlenderStep::Done) SetInteractable(false);
    Wiggle();
  }

  void Carry(BoxType type) {
    _boxType = type;
    _isHoldingIngredient = type != BoxType::Empty;
    _goSalt->SetActive(type == BoxType::Salt);
    _goSugar->SetActive(type == BoxType::Sugar);
  }

  // One that began in the middle of another would leave the spoon askew.
  void Wiggle() {
    _isAnimating = true;
    // Rewinding puts the spoon back to its starting angle before the tween is dropped. The new one
    // then turns to 45 degrees and back, 0.2 seconds each way.
    _wiggle.Rewind();
    _wiggle.Kill();
    _wiggle = Turn(*this, 45, 0.2f).Ease(EEase::Linear).Loops(2, ELoop::BackAndForth);
    _wiggle.OnComplete({this, &SpoonController::EndWiggle});
  }
  void EndWiggle() {
    _isAnimating = false;
    // A spoon still in the hand must not be pulled away from it.
    if (!_grip.isHeld) GoHome();
  }

  void GoHome() {
    GlideHome::ToLocal(*this, _cachedPos);
    LayLoadAt(1);
  }
  void LayLoadAt(int above) {
    if (!_srDrag) return;
    for (const auto& load : _srOnSpoon) load->SetOrder(_cachedSortingOrder + above);
  }

  std::vector<Ref<SaltAndSugar>> _ingredientBox;
  Ref<BlenderMachine> _blender;
  std::vector<Ref<Picture>> _srOnSpoon;
  Ref<SceneObject> _goSalt, _goSugar;
  float _distance = 0.2f;
  Vec3 _cachedPos;  // in its parent
  bool _isHoldingIngredient = false;
  bool _isAnimating = false;
  BoxType _boxType = BoxType::Empty;
  double _nextTimer = 0;
  Tween _wiggle;

  BOOST_DESCRIBE_CLASS(SpoonController, (ItemDraggable), (), (),
                       (_ingredientBox, _blender, _srOnSpoon, _goSalt, _goSugar, _distance, _cachedPos,
                        _isHoldingIngredient, _isAnimating))
};
CONTENT_TYPE(SpoonController);

// The water. It doesn't mind the lid.
class LiquidCupDraggable : public PouringCup {
 public:
  void OnWake() override {
    PouringCup::OnWake();
    _cachedPos = Position();
    _cupSortingOrder = _srFullCup->Order();
  }
  void OnColliderDown() override {
    PouringCup::OnColliderDown();
    Lift(10);
  }

 private:
  void OnRelease() override {
    Lift(0);
    if (IsWithin(_distance, *_blender)) {
      if (_blender->Step == BlenderStep::Water) {
        Run(Pour());
        return ReportCorrect();
      }
      ReportWrong();
    }
    GlideHome::To(*this, _cachedPos);
  }
  Task Pour() {
    // OnRelease has just lowered the cup, so it is raised again for as long as it pours.
    Lift(10);
    co_await TiltAndPour();
    // The water counts once the cup has been emptied, not when it is dropped. Salt and sugar are
    // refused until then, but needn't wait for the cup to go back.
    _blender->PutWater();
    co_await TiltBack();
    Lift(0);
    Move(*this, _cachedPos, 1);
  }
  void Lift(int above) {
    for (const auto& cup : {_srFullCup, _srEmptyCup}) cup->SetOrder(_cupSortingOrder + above);
  }

  Ref<BlenderMachine> _blender;
  int _cupSortingOrder = 0;

  BOOST_DESCRIBE_CLASS(LiquidCupDraggable, (PouringCup), (), (), (_blender))
};
CONTENT_TYPE(LiquidCupDraggable);

// The blended dough, on its way to the board.
class MixPowderDraggable : public ItemDraggable {
 public:
  Event<> OnDone;

  void OnWake() override {
    ItemDraggable::OnWake();
    _cachedPos = Position();
    ShowHeld(false);
  }
  void OnFirstFrame() override { _rollingPin->SetInteractable(false); }
  void OnColliderDown() override {
    // Returns before the base class hears of the touch, so no drag is begun by it.
    if (_blender->Lid().IsClosed()) return;
    ItemDraggable::OnColliderDown();
    ShowHeld(true);
  }

 private:
  void OnRelease() override {
    if (!IsWithin(_distance, *_tfCuttingBoard)) {
      ShowHeld(false);
      const Vec2 last = Position().XY();
      SetPosition(_cachedPos);
      return GlideHome::From(*_goMixInBlender, last);
    }
    Disable();
    _rollingPin->SetInteractable(true);
    _blender->GetMixOut();
    ReportCorrect();
    SetPosition(_tfCuttingBoard->Position());
    // Raised last, so that listeners find the dough on the board, the pin unlocked and the
    // blender's Step moved on.
    OnDone.Raise();
  }
  void ShowHeld(bool isHeld) {
    _goMix->SetActive(isHeld);
    _goMixInBlender->SetActive(!isHeld);
  }

  Ref<SceneObject> _tfCuttingBoard;
  Ref<BlenderMachine> _blender;
  Ref<RollingPinDraggable> _rollingPin;
  Ref<SceneObject> _goMix;
  Ref<SceneObject> _goMixInBlender;
  float _distance = 0.5f;
  Vec3 _cachedPos;

  BOOST_DESCRIBE_CLASS(MixPowderDraggable, (ItemDraggable), (OnDone), (),
                       (_tfCuttingBoard, _blender, _rollingPin, _goMix, _goMixInBlender, _distance))
};
CONTENT_TYPE(MixPowderDraggable);

}  // namespace EasterMakingCakeLevel
