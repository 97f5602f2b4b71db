// Oil and syrup are whisked, and flour is kneaded in. A tool that is taken out of turn costs a heart.
#include <cmath>

#include "engine/draw/Shapes.h"
#include "engine/scene/Clock.h"
#include "engine/touch/Pointer.h"
#include "game/framework/LevelRest.h"
#include "game/kits/common/CrossFade.h"
#include "game/kits/common/GlideHome.h"
#include "game/levels/MooncakeBoxLevel/MooncakeBoxLevel.h"
#include "game/shell/level/HeartHandler.h"

namespace Tovari::MoonCakeLevel::Step1 {

// The type also steers behaviour: it decides which layer AddIngredient fades in and which sound a
// bowl makes while pouring.
enum class ObjectType { OilBow, FlourBow, SugarBow, MainBow, Whisk, Spoon };
BOOST_DESCRIBE_ENUM(ObjectType, OilBow, FlourBow, SugarBow, MainBow, Whisk, Spoon)

namespace {

constexpr float kPour = 2;  // seconds

// The turn is a single number shared by the level. It moves on once for each ingredient that goes
// into the bowl and once more when the whisking is done.
void PassTurn() {
  ++MoonCakeLevelController::CurrentToolOrder;
  HeartHandler::Instance().ReadyForNextStep();
}

}  // namespace

class OrderedTool : public DraggedObject<ObjectType> {
 protected:
  // Compares without any effect on the hearts, so it can also be asked outside of a pick.
  bool HasTurn() const { return _order == MoonCakeLevelController::CurrentToolOrder; }
  // Right is a pick in its turn, once what comes before it is ready.
  bool JudgePick(bool isReady = true) const {
    // A tool in its turn still counts as wrong while isReady is false. A whisk that is taken while
    // the sugar bowl is still pouring is such a case.
    bool isRight = HasTurn() && isReady;
    if (isRight) {
      HeartHandler::Instance().Correct();
    } else {
      HeartHandler::Instance().Wrong();
    }
    return isRight;
  }

 private:
  // The place in the sequence, set from the scene data. It has to match the order in which
  // PassTurn is called.
  int _order = 0;

  BOOST_DESCRIBE_CLASS(OrderedTool, (DraggedObject<ObjectType>), (), (), (_order))
};
CONTENT_TYPE(OrderedTool);

class Spoon;

// The contents are a stack of pictures, of which each stage fades one into the next: oil, sugar,
// mixed, flour added, dough. Pouring does this with timed tweens, while whisking and kneading
// advance it by one physics step at a time.
class MainBow : public LevelObject<ObjectType> {
 public:
  Event<> OnOilAdded;
  Event<> OnSugarAdded;
  Event<> OnFlourAdded;
  Event<> OnStirEggComplete;
  Event<> OnKneadFlourComplete;

  void AddIngredient(ObjectType type) {
    // The turn passes when the pouring starts, not when it ends. That is why the whisk and the
    // spoon also wait for the DoneAction of the bowl before them.
    PassTurn();
    // The event is captured by reference, which holds because it is a member of this bowl and the
    // callback is bound to the same bowl.
    auto tell = [this](Event<>& added) { return Callback<>(this, [&added] { added.Raise(); }); };
    if (type == ObjectType::OilBow) Fade(*_oilLiquid, 1, kPour).OnComplete(tell(OnOilAdded));
    if (type == ObjectType::SugarBow)
      CrossFade(*this, *_oilLiquid, *_sugarLiquid, kPour).OnComplete(tell(OnSugarAdded));
    if (type == ObjectType::FlourBow)
      CrossFade(*this, *_mixedLiquid, *_addFlourLiquid, kPour).OnComplete(tell(OnFlourAdded));
  }

  void StartStirWater() {
    _stirWaterAnimation->Object().SetActive(true);
    _stirWaterAnimation->Play("stir_water");
  }
  void StopStirWater() { _stirWaterAnimation->Object().SetActive(false); }

  // One physics step of whisking.
  void OnInteractWithWhisk() {
    if (Blend(*_sugarLiquid, *_mixedLiquid, _stirProgress, _stirCompleteProgress)) OnStirEggComplete.Raise();
  }

  void FadeAway() {
    for (const auto& renderer : _bowRenderers) Fade(*renderer, 0, 0.3f);
  }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnInteractWithSpoon() {
    if (!Blend(*_addFlourLiquid, *_dough, _kneadProgress, _kneadCompleteProgress)) return;
    // With its collider off, the finished bowl no longer reacts to a tool.
    _boxCollider2D->SetEnabled(false);
    OnKneadFlourComplete.Raise();
    VibrationManager::Instance().StopVibrate();
  }

  // Turns the one a step further into the other, and tells whether that is done.
  static bool Blend(Picture& from, Picture& to, float& seconds, float needed) {
    // The seconds are a reference to the caller's member, so progress survives when the tool is
    // taken away. With 1 second needed, half a second of contact gives both pictures an alpha of
    // 0.5. The clamp holds the alpha at 1 when the last step overshoots.
    seconds += Clock::kFrame;
    to.SetAlpha(Clamp01(seconds / needed));
    from.SetAlpha(1 - to.Alpha());
    return seconds >= needed;
  }

  float _stirCompleteProgress = 1;
  float _kneadCompleteProgress = 1;
  Ref<Collider> _boxCollider2D = ".";
  std::vector<Ref<Picture>> _bowRenderers;
  Ref<Picture> _oilLiquid;
  Ref<Picture> _sugarLiquid;
  Ref<Picture> _mixedLiquid;
  Ref<Picture> _addFlourLiquid;
  Ref<Spoon> _spoon;
  Ref<Picture> _dough;
  Ref<ClipPlayer> _stirWaterAnimation;
  float _stirProgress = 0;
  float _kneadProgress = 0;

  BOOST_DESCRIBE_CLASS(MainBow, (LevelObject<ObjectType>),
                       (OnOilAdded, OnSugarAdded, OnFlourAdded, OnStirEggComplete, OnKneadFlourComplete), (),
                       (_stirCompleteProgress, _kneadCompleteProgress, _boxCollider2D, _bowRenderers,
                        _oilLiquid, _sugarLiquid, _mixedLiquid, _addFlourLiquid, _spoon, _dough,
                        _stirWaterAnimation))
};

// A bowl whose content is tipped into the main one. A right pick arms it, touching the main bowl
// uses that up and starts the pour, and DoneAction tells the tools that wait for it when the pour
// is over.
class CommonBowl : public OrderedTool {
 public:
  Event<> DoneAction;

  void OnTriggerEnter(Collider& other) override {
    Ref<MainBow> bowl = other.Object().Get<MainBow>();
    // The exchange allows one pour for each right pick. After a wrong pick the flag is false, and
    // touching the bowl has no effect.
    if (!bowl || !std::exchange(_canInteractable, false)) return;
    bowl->AddIngredient(Type);
    Run(PlayPourAnimation(bowl->Position()));
  }

  // Leaving the level in the middle of a pour would otherwise let the vibration and the sound run
  // on.
  void OnTeardown() override {
    VibrationManager::Instance().StopVibrate();
    for (ESound sound : {ESound::MoonCake_AddFlour, ESound::MoonCake_Pour})
      AudioManager::Instance().StopSound(sound);
  }

 protected:
  void OnPickUp() override { _canInteractable = JudgePick(); }
  void OnDrop() override { _canInteractable = false; }

 private:
  Task PlayPourAnimation(Vec3 mainBowPos) {
    VibrationManager::Instance().Vibrate(500);
    // The player can't pull the bowl away while it glides and pours.
    SetInteractable(false);
    AudioManager::Instance().PlaySound(Type == ObjectType::FlourBow ? ESound::MoonCake_AddFlour
                                                                    : ESound::MoonCake_Pour);
    // The bowl pours from up and to the right: with the main bowl at (0, -2, 0) it goes to (1, -1,
    // 1).
    GlideHome::To(*this, mainBowPos + Vec3(1, 1, 1));
    Object().SetAngle(30);
    _outsideLiquid->SetActive(true);
    // It empties in the same kPour seconds in which AddIngredient fills the main bowl, so the two
    // pictures agree.
    co_await Fade(*_insideLiquid, 0, kPour);
    SetActive(false);
    DoneAction.Raise();
  }

  Ref<Picture> _insideLiquid;
  Ref<SceneObject> _outsideLiquid;
  bool _canInteractable = false;

  BOOST_DESCRIBE_CLASS(CommonBowl, (OrderedTool), (DoneAction), (), (_insideLiquid, _outsideLiquid))
};
CONTENT_TYPE(CommonBowl);

// The part of the whisk that touches the bowl. Whisk switches its collider on for a right pick and
// off on a drop, so the contact itself needs no further check of the turn.
class WhiskHead : public Component {
 public:
  void SetInteractable(bool canInteractable) { _boxCollider2D->SetEnabled(canInteractable); }

  // Any change of rest stops the sounds. They are started again only when the head next enters the
  // bowl.
  void OnEnabled() override { LevelRest::OnChange.Add(this, &WhiskHead::Silence); }
  void OnDisabled() override {
    LevelRest::OnChange.Remove(this, &WhiskHead::Silence);
    Rest();
  }

  void OnTriggerEnter(Collider& other) override {
    Ref<MainBow> bowl = other.Object().Get<MainBow>();
    if (!bowl) return;
    VibrationManager::Instance().VibrateLoop();
    // Set for as long as the whisk is in the bowl. OnPhysicsStep adds progress only while it is
    // there.
    _currentBowInteractingWithSpoon = bowl;
    bowl->StartStirWater();
    for (ESound sound : kSounds) AudioManager::Instance().PlaySound(sound, 1, 0, true);
  }
  void OnPhysicsStep() override {
    if (_currentBowInteractingWithSpoon) _currentBowInteractingWithSpoon->OnInteractWithWhisk();
  }
  void OnTriggerExit(Collider& other) override {
    // Leaving some other collider must not end the whisking.
    if (!_currentBowInteractingWithSpoon || !other.Object().Get<MainBow>()) return;
    Rest();
    std::exchange(_currentBowInteractingWithSpoon, {})->StopStirWater();
  }

 private:
  static constexpr ESound kSounds[] = {ESound::MoonCake_Stir, ESound::MoonCake_Machine};

  void Silence() {
    for (ESound sound : kSounds) AudioManager::Instance().StopSound(sound);
  }
  void Rest() {
    VibrationManager::Instance().StopVibrate();
    Silence();
  }

  Ref<Collider> _boxCollider2D = ".";
  Ref<MainBow> _currentBowInteractingWithSpoon;

  BOOST_DESCRIBE_CLASS(WhiskHead, (Component), (), (), (_boxCollider2D))
};
CONTENT_TYPE(WhiskHead);

class Whisk : public OrderedTool {
 public:
  void SetActive(bool isActive) override {
    OrderedTool::SetActive(isActive);
    // The part that is dragged is switched along with the whisk, so a hidden whisk can't be picked
    // up.
    _draggable->SetInteractable(isActive);
  }
  void SetInteractable(bool canInteractable) override {
    OrderedTool::SetInteractable(canInteractable);
    _whiskHead->SetInteractable(canInteractable);
  }

  void OnEnabled() override {
    OrderedTool::OnEnabled();
    // The sugar bowl passes the turn at the start of its pour. Its DoneAction comes about 2
    // seconds later, and until then a pick of the whisk is judged wrong.
    Listen(*_sugarBowl, _sugarBowl->DoneAction, [this] { OnDoneAction(); });
  }

 protected:
  void OnPickUp() override { _whiskHead->SetInteractable(JudgePick(_canInteract)); }
  void OnDrop() override { _whiskHead->SetInteractable(false); }

 private:
  void OnDoneAction() { _canInteract = true; }

  Ref<CommonBowl> _sugarBowl;
  Ref<WhiskHead> _whiskHead;
  bool _canInteract = false;

  BOOST_DESCRIBE_CLASS(Whisk, (OrderedTool), (), (), (_sugarBowl, _whiskHead))
};
CONTENT_TYPE(Whisk);

// Once it has touched the bowl it goes round by itself.
class Spoon : public OrderedTool {
 public:
  Event<> OnStiring;

  // It can't be taken in flight: its arrival would let a wrong pick knead before the flour is in.
  void SetInteractable(bool canInteractable) override {
    OrderedTool::SetInteractable(canInteractable);
    _canInteractable = canInteractable;
  }

  void OnWake() override { flourBowl->DoneAction.Add(this, &Spoon::OnDoneAction); }

  void OnTriggerEnter(Collider& other) override {
    if (!_canInteractable || !other.Object().Get<MainBow>()) return;
    constexpr int kInsideTheBowl = 3;
    GlideHome::To(*this, other.Position());
    // The centre of the circling is half a unit right of and one above the place where the spoon
    // is at this moment.
    _initPosition = Position() + Vec3(0.5f, 1, 0);
    _spriteRenderer->SetOrder(kInsideTheBowl);
    _isStiring = true;
    // From here on OnPhysicsStep sets the position, and a drag would work against it.
    _draggable->SetInteractable(false);
  }

  // A finger on a button only holds it up.
  void OnPhysicsStep() override {
    if (!_canInteractable || !_isStiring || (Pointer::IsHeld() && Pointer::IsOverUi())) return;
    // MainBow listens to this and kneads one physics step further each time, so the kneading
    // pauses whenever the check above returns.
    OnStiring.Raise();
    _curAngle -= _stirSpeed * Clock::kFrame;
    // The path is an ellipse, three times as wide as it is high. With a radius of 2 it reaches 6
    // units to each side and 2 up and down. At 2 radians a second one round takes about 3.1
    // seconds, clockwise because the angle falls.
    Vec3 way(3 * std::cos(_curAngle), std::sin(_curAngle), 0);
    SetPosition(_initPosition + way * _stirRadius);
    AudioHelper::PlaySoundIfNotPlaying(ESound::MoonCake_StirDough);
  }

 protected:
  void OnPickUp() override { _canInteractable = JudgePick(_isDoneAction); }
  void OnDrop() override { _canInteractable = false; }

 private:
  void OnDoneAction() {
    _isDoneAction = true;
    // A spoon taken during the flour's pour was judged wrong, but if it is still held when the
    // pour ends it may knead without being picked again. HasTurn is asked here and not JudgePick,
    // which would count a second pick.
    if (_draggable->IsDragging() && HasTurn()) _canInteractable = true;
  }

  bool _isStiring = false;
  bool _canInteractable = false;
  bool _isDoneAction = false;
  Ref<Picture> _spriteRenderer = ".";
  Ref<CommonBowl> flourBowl;
  float _stirRadius = 2;
  float _stirSpeed = 2;  // radians a second
  Vec3 _initPosition;
  float _curAngle = 0;

  BOOST_DESCRIBE_CLASS(Spoon, (OrderedTool), (OnStiring), (),
                       (_isStiring, _spriteRenderer, flourBowl, _stirRadius, _stirSpeed))
};
CONTENT_TYPE(Spoon);

CONTENT_TYPE(MainBow);

// Defined down here because the body of MainBow knows Spoon only by its forward declaration.
void MainBow::OnEnabled() { _spoon->OnStiring.Add(this, &MainBow::OnInteractWithSpoon); }

void MainBow::OnDisabled() {
  // When the scene is torn down the spoon may be gone before the bowl, so the reference is tested
  // first.
  if (_spoon) _spoon->OnStiring.Remove(this, &MainBow::OnInteractWithSpoon);
}

// Conducts the scene around the bowl. The bowl reports each finished stage through an event, and
// the step answers by fading labels, exchanging the tools and finally ending itself.
class MoonCakeStep1 : public PropStep {
 public:
  void StartStep() override {
    PropStep::StartStep();
    CameraController::Instance().SetSize(13, false);
  }

  void OnEnabled() override {
    MainBow& bowl = *_mainBow;
    Listen(bowl, bowl.OnOilAdded, &MoonCakeStep1::OnOilAdded);
    Listen(bowl, bowl.OnSugarAdded, &MoonCakeStep1::OnSugarAdded);
    Listen(bowl, bowl.OnFlourAdded, &MoonCakeStep1::OnFlourAdded);
    Listen(bowl, bowl.OnStirEggComplete, &MoonCakeStep1::OnStirEggComplete);
    Listen(bowl, bowl.OnKneadFlourComplete, &MoonCakeStep1::OnKneadFlourComplete);
  }

 private:
  void OnOilAdded() { Fade(*_oilBowLable, 0, 0.3f); }
  void OnSugarAdded() { Fade(*_sugarBowLable, 0, 0.3f); }
  void OnFlourAdded() { Fade(*_flourBowLable, 0, 0.3f); }

  // The second half begins here: the whisk leaves, and the flour and the spoon come in.
  void OnStirEggComplete() {
    PlayFlyOutAnimation(*_whisk, MoveDirection::Right, 10, kFlight);
    PlayFlyInAnimation(*_flourBow, MoveDirection::Right, 15, kFlight);
    // The label is a separate object from the bowl, so it is placed at x -15 before it is shown
    // and then slides to -2 on its own.
    _flourBowLable->SetPosition(_flourBowLable->Position().WithX(-15));
    _flourBowLable->Object().SetActive(true);
    MoveX(*_flourBowLable, -2, kFlight).Ease(EEase::OutBack);
    _spoon->SetActive(false);
    PlayFlyInAnimation(*_spoon, MoveDirection::Left, 10, kFlight);
    // Whisking pours nothing, so AddIngredient isn't there to pass the turn. Without this call the
    // flour bowl would never get its turn.
    PassTurn();
  }

  void OnKneadFlourComplete() {
    FadeAway(*_spoon, {}, kFlight);
    _mainBow->FadeAway();
    // The step ends when the dough arrives, not when the kneading is complete, so this movement is
    // seen to its end.
    Move(*_dough, _tfDoughMoveTo->Position(), kFlight).Ease(EEase::Linear).OnComplete({this, [this] {
                                                                                         EndAndHide();
                                                                                       }});
  }

  Ref<DrawGroup> _oilBowLable;
  Ref<DrawGroup> _sugarBowLable;
  Ref<DrawGroup> _flourBowLable;
  Ref<CommonBowl> _flourBow;
  Ref<MainBow> _mainBow;
  Ref<Whisk> _whisk;
  Ref<Spoon> _spoon;
  Ref<SceneObject> _dough;
  Ref<SceneObject> _tfDoughMoveTo;

  BOOST_DESCRIBE_CLASS(MoonCakeStep1, (PropStep), (), (),
                       (_oilBowLable, _sugarBowLable, _flourBowLable, _flourBow, _mainBow, _whisk, _spoon,
                        _dough, _tfDoughMoveTo))
};
CONTENT_TYPE(MoonCakeStep1);

}  // namespace Tovari::MoonCakeLevel::Step1
