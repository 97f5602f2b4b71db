/*
 * Runs the decorating stage: piping bags make the rosettes grow, and then the basket of sweets is
 * poured over the cake. Each full rosette reports to DecorCakeStep3, which sends the bags away and
 * sets _creamDone once all are full. The sweets read that flag when they are dropped. InitStep has
 * to hand the step to the rosettes and the sweets first, since both use it without a check.
 */
#include "game/kits/common/LooksFinished.h"
#include "game/levels/EasterCakeLevel/Baking.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace EasterMakingCakeLevel {

class DecorCakeStep3;

// One rosette, which grows while its own bag is on it.
class CreamOnCake : public Component {
 public:
  // The exact comparison works because OnFull sets the scale to 1 itself and doesn't rely on where
  // the tween ended.
  bool Filled() const { return _tfCream->Scale().x == 1; }
  void FillUpCream() {
    if (Filled()) return;
    _soundCream->Play();
    Scale(*_tfCream, 1, 3).AtSpeed().Replace().OnComplete({this, &CreamOnCake::OnFull});
  }
  // The scale stays where it was, so the next touch of the bag goes on from there.
  void StopFillCream() {
    _soundCream->Stop();
    KillTweens(*_tfCream);
  }
  void SetConditionStep(Ref<DecorCakeStep3> step) { _step3 = step; }

  void OnWake() override { _tfCream->SetScale(0); }
  void OnDisabled() override {
    if (_soundCream) _soundCream->Stop();
  }
  void OnTriggerEnter(Collider& other) override {
    if (other.Object().Name() == _creamTag) FillUpCream();
  }
  void OnTriggerExit(Collider& other) override {
    // A rosette that already looks finished is left to grow to the end after the bag is gone.
    // Otherwise it would look full and still hold up CheckCreamDone.
    if (other.Object().Name() == _creamTag && _tfCream->Scale().x < kLooksFinished) StopFillCream();
  }

 private:
  void OnFull();

  std::string _creamTag;  // an object's name, not its tag
  Ref<SceneObject> _tfCream;
  Ref<DecorCakeStep3> _step3;
  Ref<PlaySound> _soundCream;

  BOOST_DESCRIBE_CLASS(CreamOnCake, (Component), (FillUpCream, StopFillCream), (),
                       (_creamTag, _tfCream, _soundCream))
};
CONTENT_TYPE(CreamOnCake);

class PipingCreamDraggable : public ItemDraggable {
  void OnRelease() override { GlideHome::ToLocal(*this, _cachedPos); }

  Vec3 _cachedPos;

  BOOST_DESCRIBE_CLASS(PipingCreamDraggable, (ItemDraggable), (), (), (_cachedPos))
};
CONTENT_TYPE(PipingCreamDraggable);

// The basket's sweets, which are wanted after the cream.
class CandyStep3Draggable : public Helping {
 public:
  void SetConditionStep(Ref<DecorCakeStep3> step) { _step3 = step; }
  void OnWake() override {
    Helping::OnWake();
    for (const auto& sweet : _srOnCakeList) sweet->SetAlpha(0);
  }

 private:
  void OnRelease() override;
  virtual Task AnimPour();

  std::vector<Ref<Picture>> _srOnCakeList;
  Ref<SceneObject> _tfCake, _tfBasket, _tfMat;
  float _distance = 0.5f;
  Ref<DecorCakeStep3> _step3;

  BOOST_DESCRIBE_CLASS(CandyStep3Draggable, (Helping), (), (),
                       (_srOnCakeList, _tfCake, _tfBasket, _tfMat, _distance))
};
CONTENT_TYPE(CandyStep3Draggable);

class DecorCakeStep3 : public Vessar::ConditionStep {
 public:
  Event<> OnCreamDone;

  bool CreamDone() const { return _creamDone; }

  void InitStep() override {
    ConditionStep::InitStep();
    _goDecorStuff->SetActive(false);
    _candy->SetConditionStep(*this);
    for (const auto& cream : _creamList) cream->SetConditionStep(*this);
    _creamDone = false;
  }

  void StartStep() override {
    ConditionStep::StartStep();
    // The bags stay locked until the slide is over, so that none can be dragged while its parent
    // is still moving in.
    SetBagsInteractable(false);
    _candy->SetInteractable(true);
    SlideIn(*_goDecorStuff, {0, -20}).OnComplete({this, [this] { SetBagsInteractable(true); }});
  }

  void CheckCreamDone() {
    // Every rosette calls this when it is full, and only the call that finds no unfilled one left
    // goes on.
    if (!std::ranges::all_of(_creamList, [](const auto& cream) { return cream->Filled(); })) return;
    ReportCorrect();
    SetBagsInteractable(false);
    for (const auto& bag : _pipingCreamList) MoveX(*bag, 20, 1).By();
    // Set before the event, so a listener that asks CreamDone() gets true.
    _creamDone = true;
    OnCreamDone.Raise();
  }

 private:
  void SetBagsInteractable(bool isInteractable) {
    for (const auto& bag : _pipingCreamList) bag->SetInteractable(isInteractable);
  }

  Ref<SceneObject> _goDecorStuff;
  Ref<CandyStep3Draggable> _candy;
  std::vector<Ref<PipingCreamDraggable>> _pipingCreamList;
  std::vector<Ref<CreamOnCake>> _creamList;
  bool _creamDone = false;

  BOOST_DESCRIBE_CLASS(DecorCakeStep3, (Vessar::ConditionStep), (OnCreamDone), (),
                       (_goDecorStuff, _candy, _pipingCreamList, _creamList, _creamDone))
};
CONTENT_TYPE(DecorCakeStep3);

void CreamOnCake::OnFull() {
  // Must come before CheckCreamDone, which counts this rosette only at a scale of exactly 1.
  _tfCream->SetScale(1);
  StopFillCream();
  _step3->CheckCreamDone();
}

void CandyStep3Draggable::OnRelease() {
  ShowHeld(false);
  // On the cake before the cream is done is a wrong move. Anywhere else the sweets just go back.
  if (IsWithin(_distance, *_tfCake)) {
    if (_step3->CreamDone()) {
      LevelManager::Instance().BeginEnding();
      _goOnPlace->SetActive(false);
      PlayOnce(ESound::emc_juicy_splash);
      Run(AnimPour());
      return ReportCorrect();
    }
    ReportWrong();
  }
  GoBack();
}

Task CandyStep3Draggable::AnimPour() {
  // Prevents a second drop from starting the pouring again.
  Disable();
  for (const auto& sweet : _srOnCakeList) Fade(*sweet, 1, 0.5f);
  co_await MoveX(*_tfBasket, 20, 0.5f);
  Move(*_tfMat, {0, 0, 0}, 0.5f);
  // The step ends from the camera's callback, not when this task returns.
  CameraController::Instance().SetSizeWithTween(7, 1, 0, {this, [this] { _step3->EndStep(); }});
}

}  // namespace EasterMakingCakeLevel
