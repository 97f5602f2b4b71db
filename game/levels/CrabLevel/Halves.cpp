// The roe is spooned out of both halves, the gills are snipped off, and the meat is carved.
#include "game/kits/common/Cards.h"
#include "game/levels/CrabLevel/Carving.h"

namespace Tovari::CrabLevel::Step3 {

enum class ObjectType { Spoon, Fluid, Cup, MeatGroup, Scissor, Knife, LeftOverPart, Meat };
BOOST_DESCRIBE_ENUM(ObjectType, Spoon, Fluid, Cup, MeatGroup, Scissor, Knife, LeftOverPart, Meat)

class Fluid : public Scraped<ObjectType> {
 public:
  Event<> OnRemoved;
  float Progress() const { return _currentProgress; }

 protected:
  void OnScraped(float progress) override {
    // OnScraped comes in each frame the brush lies here, so an unchanged progress means a resting
    // spoon, which starts no sound.
    if (progress != _currentProgress) AudioHelper::PlaySoundIfNotPlaying(ESound::CrabLevel_SpoonPry);
    _currentProgress = progress;
    if (progress < 0.9f) return;
    AudioManager::Instance().StopSound(ESound::CrabLevel_SpoonPry);
    // Raised once: SetActive(false) runs OnDisabled, which stops listening to the card, so no
    // later frame gets here.
    OnRemoved.Raise();
    SetActive(false);
  }

 private:
  float _currentProgress = 0;

  BOOST_DESCRIBE_CLASS(Fluid, (Scraped<ObjectType>), (OnRemoved), (), ())
};
CONTENT_TYPE(Fluid);

class Cup : public LevelObject<ObjectType> {
 public:
  Event<> OnPutFluid;
  Event<> OnPutMeat;

  void SetInteractable(bool canInteractable) override {
    Object().Get<Collider>()->SetEnabled(canInteractable);
  }
  void PutFluid() {
    FillCup(*this, _putFluidSprite);
    OnPutFluid.Raise();
  }
  void PutMeat() {
    FillCup(*this, _putMeatSprite);
    OnPutMeat.Raise();
  }

 private:
  Image _putFluidSprite;
  Image _putMeatSprite;

  BOOST_DESCRIBE_CLASS(Cup, (LevelObject<ObjectType>), (OnPutFluid, OnPutMeat), (),
                       (_putFluidSprite, _putMeatSprite))
};
CONTENT_TYPE(Cup);

class SpoonHead : public Component {
 public:
  Event<> FluidInteraced;
  Event<> CupInteracted;

  // Nothing tests whether the spoon holds any fluid; the step brings the cup only after both
  // fluids are gone. PutFluid switches the cup's collider off, so that a lasting contact fills it
  // once and not again and again.
  void OnTriggerStay(Collider& other) override {
    if (other.Object().Get<Fluid>()) FluidInteraced.Raise();
    Ref<Cup> cup = other.Object().Get<Cup>();
    if (!cup) return;
    cup->PutFluid();
    CupInteracted.Raise();
  }

  BOOST_DESCRIBE_CLASS(SpoonHead, (Component), (FluidInteraced, CupInteracted), (), ())
};
CONTENT_TYPE(SpoonHead);

class Spoon : public DraggedObject<ObjectType> {
 public:
  // The head is switched off with the spoon, so a spoon that may not be used neither scoops nor
  // fills the cup.
  void SetInteractable(bool canInteractable) override {
    _spoonHead->Object().SetActive(canInteractable);
    DraggedObject::SetInteractable(canInteractable);
  }

  void OnEnabled() override {
    DraggedObject::OnEnabled();
    Listen(*_spoonHead, _spoonHead->FluidInteraced, [this] { OnAddFluid(); });
    Listen(*_spoonHead, _spoonHead->CupInteracted, [this] { PutFluidToCup(); });
  }

 protected:
  void OnPickUp() override {
    Object().SetAngle(-60);
    // Switched on here and off in OnDrop, so that the fluid is scraped with the spoon in hand and
    // not with a bare finger.
    Cards::SetInput(_fluids, true);
  }
  void OnDrop() override {
    Object().SetAngle(0);
    Cards::SetInput(_fluids, false);
  }

 private:
  void OnAddFluid() { _fluidRenderer->Object().SetActive(true); }

  // It stays, unseen, where it must not take the presses that are meant for the next tools.
  void PutFluidToCup() {
    SetInteractable(false);
    Object().Get<Collider>()->SetEnabled(false);
    _fluidRenderer->Object().SetActive(false);
    Fade(*_spriteRenderer, 0, 0.5f);
  }

  Ref<SpoonHead> _spoonHead;
  Ref<Picture> _fluidRenderer;
  std::vector<Ref<ScratchCard>> _fluids;
  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(Spoon, (DraggedObject<ObjectType>), (), (),
                       (_spoonHead, _fluidRenderer, _fluids, _spriteRenderer))
};
CONTENT_TYPE(Spoon);

class LeftOverPart : public LevelObject<ObjectType> {
 public:
  Event<> OnRemoved;

  bool IsRemoved() const { return _isRemoved; }
  void DoRemove() {
    // The flag is set and tested in one go. A second call returns before OnRemoved, which keeps
    // the step's count at one for each part.
    if (std::exchange(_isRemoved, true)) return;
    Object().Get<Collider>()->SetEnabled(false);
    FadeAway(*this, {}, 2);
    PlayFlyOutAnimation(*this, _isLeftPart ? MoveDirection::Left : MoveDirection::Right, 1, 2);
    OnRemoved.Raise();
  }

 private:
  bool _isLeftPart = false;
  bool _isRemoved = false;

  BOOST_DESCRIBE_CLASS(LeftOverPart, (LevelObject<ObjectType>), (OnRemoved), (), (_isLeftPart))
};
CONTENT_TYPE(LeftOverPart);

class Scissor : public DraggedObject<ObjectType> {
 public:
  void OnTriggerEnter(Collider& other) override {
    Ref<LeftOverPart> part = other.Object().Get<LeftOverPart>();
    // A part that was already cut is passed over without sound, vibration or clip.
    if (!part || part->IsRemoved()) return;
    part->DoRemove();
    PlayCutAnimation();
  }

 private:
  void PlayCutAnimation() {
    AudioManager::Instance().PlaySound(ESound::CrabLevel_Scissors);
    VibrationManager::Instance().Vibrate();
    _animator->Play("Cut");
  }

  Ref<ClipPlayer> _animator = ".";

  BOOST_DESCRIBE_CLASS(Scissor, (DraggedObject<ObjectType>), (), (), (_animator))
};
CONTENT_TYPE(Scissor);

class Meat : public CarvedMeat<ObjectType> {
  BOOST_DESCRIBE_CLASS(Meat, (CarvedMeat<ObjectType>), (), (), ())
};
CONTENT_TYPE(Meat);

class KnifeHead : public Blade<Meat> {
  BOOST_DESCRIBE_CLASS(KnifeHead, (Blade<Meat>), (), (), ())
};
CONTENT_TYPE(KnifeHead);

using KnifeBase = CarvingKnife<ObjectType, KnifeHead>;
class Knife : public KnifeBase {
  BOOST_DESCRIBE_CLASS(Knife, (KnifeBase), (), (), ())
};
CONTENT_TYPE(Knife);

class MeatGroup : public Pile<ObjectType> {
 public:
  void OnEnabled() override {
    Pile::OnEnabled();
    for (const auto& meat : {_leftMeat, _rightMeat})
      Listen(*meat, meat->OnRemoving, [this] { OnRemovingMeat(); });
  }

  void OnTriggerEnter(Collider& other) override {
    Ref<Cup> cup = other.Object().Get<Cup>();
    if (!cup) return;
    VibrationManager::Instance().Vibrate();
    // The pile is hidden first, as PutMeat raises OnPutMeat, and with it the step starts its last
    // turn.
    SetActive(false);
    cup->PutMeat();
  }

 private:
  // Each half raises OnRemoving before it hides itself, so its final share is already counted
  // here. The pile shows the mean but is full only when both halves are carved: 1 and 0.9 give
  // 0.95, yet 0.9 is below kCarved and the work goes on.
  void OnRemovingMeat() {
    float left = _leftMeat->RemoveProgress();
    float right = _rightMeat->RemoveProgress();
    Grow((left + right) / 2);
    if (std::min(left, right) < kCarved) return;
    // Comes once, since a half that reached kCarved hides and reports no more. Grow(1) still fills
    // the bar, so the bar is hidden after it.
    BecomeFull();
    _progressBar->Object().SetActive(false);
  }

  Ref<Meat> _leftMeat;
  Ref<Meat> _rightMeat;

  BOOST_DESCRIBE_CLASS(MeatGroup, (Pile<ObjectType>), (), (), (_leftMeat, _rightMeat))
};
CONTENT_TYPE(MeatGroup);

class CrabLevelStep3 : public PropStep {
 public:
  // The turns follow in this order, each later one started by an event: the filled cup leads to
  // RemoveLeftOvers, the second part cut off starts TakeMeats, and the meat in the cup starts End.
  enum class Turn { TakeYellowFluid, RemoveLeftOvers, TakeMeats, End };

  void StartStep() override {
    PropStep::StartStep();
    StartTurn(Turn::TakeYellowFluid);
  }

  void OnEnabled() override {
    Listen(*_cup, _cup->OnPutFluid, &CrabLevelStep3::OnPutFluidToCup);
    Listen(*_cup, _cup->OnPutMeat, &CrabLevelStep3::OnPutMeatToCup);
    for (const auto& part : _leftOverParts) Listen(*part, part->OnRemoved, &CrabLevelStep3::OnRemoveLeftOver);
    for (const auto& fluid : _fluids) Listen(*fluid, fluid->OnRemoved, &CrabLevelStep3::OnRemovedFluid);
    Listen(*_meatGroup, _meatGroup->OnFull, &CrabLevelStep3::OnMeatGroupFull);
  }

 private:
  static constexpr float kBelow = 3;  // where tools and cup come from

  void StartTurn(Turn turn) {
    switch (turn) {
      case Turn::TakeYellowFluid:
        return Bring(*_spoon);
      case Turn::RemoveLeftOvers:
        return Bring(*_scissor);
      case Turn::TakeMeats:
        // The spoon has faded itself out after filling the cup, but the scissors are taken away by
        // the step.
        FadeAway(*_scissor, {}, kFlight);
        return Bring(*_knife);
      case Turn::End:
        Run(ClearAway());
    }
  }

  static void Bring(AnyLevelObject& prop) { PlayFlyInAnimation(prop, MoveDirection::Up, kBelow, kFlight); }

  void OnRemovedFluid() {
    // Compared with exactly 2, so the cup is brought once; the step counts on two fluids.
    if (++_fluidRemoved == 2) Bring(*_cup);
  }
  void OnPutFluidToCup() { Run(PlayPutFluidToCupAnimation()); }
  void OnRemoveLeftOver() {
    if (++_leftOverRemovedCount == 2) StartTurn(Turn::TakeMeats);
  }
  void OnMeatGroupFull() {
    FadeAway(*_knife, {}, kFlight);
    // The cup flew down by kBelow after the roe, so it is raised by as much before it flies in
    // again: from y 1 down to -2, and here back to 1.
    _cup->SetPosition(_cup->Position() + Vec3(0, kBelow, 0));
    Bring(*_cup);
  }
  void OnPutMeatToCup() { StartTurn(Turn::End); }

  // The filled cup is shown for a second. The flight of 0.8 seconds fits into the second wait, so
  // the cup is gone before the scissors come.
  Task PlayPutFluidToCupAnimation() {
    co_await Seconds(1);
    PlayFlyOutAnimation(*_cup, MoveDirection::Down, kBelow, kFlight);
    co_await Seconds(1);
    StartTurn(Turn::RemoveLeftOvers);
  }

  // The collider is off before the waiting starts, so the finished cup takes nothing more. The
  // crab's slide and the last wait both take one second, and the cup's flight 0.8, so both have
  // left when the step hides.
  Task ClearAway() {
    _cup->SetInteractable(false);
    co_await Seconds(1);
    PlayFlyOutAnimation(*_cup, MoveDirection::Down, 5, kFlight);
    MoveX(*_fullCrab, -5, 1).By();
    co_await Seconds(1);
    EndAndHide();
  }

  Ref<SceneObject> _fullCrab;
  Ref<Spoon> _spoon;
  std::vector<Ref<Fluid>> _fluids;
  Ref<Scissor> _scissor;
  std::vector<Ref<LeftOverPart>> _leftOverParts;
  Ref<Knife> _knife;
  Ref<MeatGroup> _meatGroup;
  Ref<Cup> _cup;
  int _leftOverRemovedCount = 0;
  int _fluidRemoved = 0;

  BOOST_DESCRIBE_CLASS(CrabLevelStep3, (PropStep), (), (),
                       (_fullCrab, _spoon, _fluids, _scissor, _leftOverParts, _knife, _meatGroup, _cup))
};
CONTENT_TYPE(CrabLevelStep3);

}  // namespace Tovari::CrabLevel::Step3
