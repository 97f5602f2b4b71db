/*
 * Makes the batter from props that are carried to the bowl: an egg, cartons that pour, a spoon
 * that scoops from a jar, the jar's lid and a beater. OnInterac starts a prop's work, tweens and
 * timed tasks carry it on, and OnCompleteStep reports the end. The carton's stages unlock one
 * another in turn, from placing through lid and hold to putting away. The lid waits for an event
 * from the spoon. The beater hands its work to a button and measures it by the alpha of a picture.
 */
#include "engine/motion/TweenPlayer.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/HeldWork.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/kits/picking/Bowl.h"
#include "game/kits/picking/PickingProps.h"
#include "game/kits/tool/ProgressLevel.h"
#include "game/shell/level/VibrationManager.h"

namespace Gato {

// An egg that breaks over its own place.
class EggAnim : public Component {
 public:
  // The shell turns for 0.5 seconds while the inside starts at 0.2 and falls for 0.7, so
  // onComplete comes at about 0.9, some 0.4 after the shell is gone.
  void DoBreakEgg(Callback<> onComplete) {
    Turn(*_tfEggHalf2, -30, 0.5f).Local();
    Turn(*_tfEggHalf1, 15, 0.5f).Local().OnComplete({this, &EggAnim::HideShell});
    AfterReal(0.2f, [this, onComplete] {
      Fade(*_eggInside, 0, 0.7f);
      Move(*_eggInside, Vec3(), 0.7f).Local().OnComplete(onComplete);
    });
  }

 private:
  void HideShell() {
    _tfEggHalf1->SetActive(false);
    _tfEggHalf2->SetActive(false);
  }

  Ref<SceneObject> _tfEggHalf1;
  Ref<SceneObject> _tfEggHalf2;
  Ref<Picture> _eggInside;

  BOOST_DESCRIBE_CLASS(EggAnim, (Component), (), (), (_tfEggHalf1, _tfEggHalf2, _eggInside))
};
CONTENT_TYPE(EggAnim);

// It completes once for each of its animations.
class EggItem : public HandlePickStepItem {
 public:
  void OnInterac() override {
    _isCanpick = true;
    // The eggs start together and each reports to OnBroken, so with two of them OnCompleteStep is
    // raised twice. A listener has to expect as many calls as the list has entries.
    for (const auto& egg : _listEggAnim) {
      egg->Object().SetActive(true);
      egg->DoBreakEgg({this, &EggItem::OnBroken});
    }
    for (const auto& sprite : _listSprite) Fade(*sprite, 1, 1.5f);
    AudioManager::Instance().PlaySound(ESound::SFX_Egg_Cracking);
    VibrationManager::Instance().Vibrate(50);
    SetInteractable(false);
    _spriteRenderer->Object().SetActive(false);
  }

 private:
  void OnBroken() {
    OnCompleteStep.Raise();
    _isCanpick = false;
  }

  std::vector<Ref<EggAnim>> _listEggAnim;
  std::vector<Ref<Picture>> _listSprite;

  BOOST_DESCRIBE_CLASS(EggItem, (HandlePickStepItem), (), (), (_listEggAnim, _listSprite))
};
CONTENT_TYPE(EggItem);

// A carton: it is brought over the bowl, opened by a tap, and pours while it is held.
class MilkInteracItem : public HandlePickStepItem {
 public:
  // It hangs over the bowl, and its lid can be tapped.
  Event<> OnPlaced;

  // Without the base's: after a wrong pick a carton lies at order 0.
  void OnFirstFrame() override {
    _lid->OnComplete.Add(this, &MilkInteracItem::OnLidOpen);
    _hold->OnHold.Add(this, &MilkInteracItem::OnHold);
    _hold->OnStopHold.Add(this, &MilkInteracItem::OnStopHold);
    ScaleY(*_spriteInBowl, 0, 0);
  }

  void RaiseSortingOder() override { Lift(1); }
  void UnRaiseSortingOder() override { Lift(-1); }

  // First of four stages: the carton moves into place, OfferLid lets the lid be tapped, OnLidOpen
  // frees the hold, and a pour that runs to its end leads to PutAway.
  void OnInterac() override {
    _isCanpick = true;
    RaiseSortingOder();
    SetInteractable(false);
    Move(*this, _milkPosition->LocalPosition(), 0.2f).Local().OnComplete({this, &MilkInteracItem::OfferLid});
  }

  virtual void OnHold() { Pour(1, 2); }

  // Once the bowl is full the carton is on its way back, and nothing may stop that.
  virtual void OnStopHold() {
    if (_isFull) return;
    // Paused, so the milk keeps its height. The next Pour kills this tween and gives the rest the
    // full two seconds again, however little is left.
    _doFade.Pause();
    Tilt(0, 0.2f);
    SetFlowing(false);
  }

 protected:
  void Pour(float height, float seconds) {
    Callback<> onTilted(this, [this, height, seconds] {
      SetFlowing(true);
      _doFade.Kill();
      _doFade = ScaleY(*_spriteInBowl, height, seconds).OnComplete({this, [this] { Run(PutAway()); }});
    });
    Tilt(_rotaion, _duration).OnComplete(onTilted);
  }

  Ref<SceneObject> _milkFlow;
  Ref<SceneObject> _milkPosition;
  Ref<LidItem> _lid;
  Ref<HoldItem> _hold;
  bool _isSugar = false;
  float _rotaion = 0;
  float _duration = 0.4f;
  bool _isFull = false;

 private:
  // The shift is relative, so a raise needs its matching lowering: order 5 goes to 45 and back to
  // 5, but two raises give 85.
  void Lift(int way) {
    _spriteRenderer->SetOrder(_spriteRenderer->Order() + 40 * way);
    _lid->SetSortingSprite(32 * way);
  }

  void OfferLid() {
    _lid->SetCanOpen(true);
    OnPlaced.Raise();
  }

  void OnLidOpen() { _hold->SetCanHold(true); }

  Tween Tilt(float angle, float seconds) {
    _rotation.Kill();
    return _rotation = Turn(*this, angle, seconds);
  }

  void SetFlowing(bool isFlowing) {
    ESound sound = _isSugar ? ESound::SFX_Frying : ESound::SFX_Pour_Oil;
    isFlowing ? LoopSounds::Of(*this).Play(sound) : LoopSounds::Of(*this).Stop(sound);
    _milkFlow->SetActive(isFlowing);
  }

  Task PutAway() {
    // Comes first, so that OnStopHold returns early from now on. Otherwise a release would call
    // Tilt and kill the turn that is awaited below.
    _isFull = true;
    SetFlowing(false);
    _hold->SetCanHold(false);
    co_await Tilt(0, 0.3f);
    ReturnToStartPosition();
    BringToLowestLayer();
    OnCompleteStep.Raise();
    _isCanpick = false;
  }

  Tween _rotation;
  Tween _doFade;

  BOOST_DESCRIBE_CLASS(MilkInteracItem, (HandlePickStepItem), (OnPlaced),
                       (_milkFlow, _milkPosition, _lid, _hold, _isSugar, _rotaion, _duration, _isFull), ())
};
CONTENT_TYPE(MilkInteracItem);

// One press pours all of it.
class SugarInteractItem : public MilkInteracItem {
 public:
  void OnHold() override {
    // exchange returns the old value, so the first press passes and sets the flag, and later ones
    // return here.
    if (std::exchange(_isAnimating, true)) return;
    _pourCount += 3;
    // With _pourCount at 3 the share is 3 / 3, so a _scaleY of 0.6 gives a height of 0.6. The cast
    // keeps the division in floating point.
    Pour(_scaleY * static_cast<float>(_pourCount) / 3, 1);
  }
  void OnStopHold() override {}

 private:
  float _scaleY = 1;
  int _pourCount = 0;
  bool _isAnimating = false;

  BOOST_DESCRIBE_CLASS(SugarInteractItem, (MilkInteracItem), (), (), (_scaleY, _isAnimating))
};
CONTENT_TYPE(SugarInteractItem);

// It fills as it passes the jar, and only a full one is emptied into the bowl.
class SpoonInteracItem : public HandlePickStepItem {
 public:
  Event<bool> OnDoneStepSugar;

  void OnFrame() override {
    HandlePickStepItem::OnFrame();
    if (!IsDragging() || _isCanPourSugar) return;
    if (WayTo(*this, *_positionSugarInterac) > _distance) return;
    _isCanPourSugar = true;
    _scoopAnimation->Restart();
    Fade(*_sugarInSpoon, 1, 0.2f);
    Fade(*_srBaseFlour, 0, 0.2f);
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Flour_Drop);
  }

  void OnInterac() override {
    SetInteractable(false);
    _isCanpick = true;
    Run(Empty());
    // Raised when the emptying has just begun, so the lid is allowed back before the spoon
    // completes its own step.
    OnDoneStepSugar.Raise(true);
    Log::Info("On Interac In Bowl");
  }

 protected:
  float DistanceToSpot() const override {
    // Infinity lies beyond any finite reach, which keeps an empty spoon out of range of the bowl.
    return _isCanPourSugar ? HandlePickStepItem::DistanceToSpot() : std::numeric_limits<float>::infinity();
  }

 private:
  Task Empty() {
    co_await Turn(*this, 20, 0.3f).Ease(EEase::InBack);
    // Kept and awaited later, so the heap grows for 0.5 seconds while the spoon empties in 0.2.
    // With the tilt of 0.3 the step completes after about 0.8.
    Tween heaping = Fade(*_spriteInBowl, 1, 0.5f);
    _scoopAnimation->Restart();
    Fade(*_sugarInSpoon, 0, 0.2f);
    AudioManager::Instance().PlaySound(ESound::SFX_Kimbap_drop_item);
    VibrationManager::Instance().Vibrate(50);
    co_await heaping;
    Turn(*this, 0, 0.2f);
    ReturnToStartPosition();
    _isCanpick = false;
    OnCompleteStep.Raise();
  }

  Ref<Picture> _sugarInSpoon;
  Ref<SceneObject> _positionSugarInterac;
  Ref<TweenPlayer> _scoopAnimation;
  Ref<Picture> _srBaseFlour;
  bool _isCanPourSugar = false;

  BOOST_DESCRIBE_CLASS(SpoonInteracItem, (HandlePickStepItem), (OnDoneStepSugar), (),
                       (_sugarInSpoon, _positionSugarInterac, _scoopAnimation, _srBaseFlour, _isCanPourSugar))
};
CONTENT_TYPE(SpoonInteracItem);

// Put aside it lies on the table, and goes back on its jar for good only when the spoon has poured.
class SugarLid : public HandlePickStepItem {
 public:
  // It was put down clear of the jar.
  Event<> OnPutAside;

  void OnFirstFrame() override {
    _spoonInteracItem->OnDoneStepSugar.Add(this, &SugarLid::OnDoneSugar);
    SetCantBack();
  }

  void OnColliderDown() override {
    if (!_isInterac) HandlePickStepItem::OnColliderDown();
  }

  void OnFrame() override {
    HandlePickStepItem::OnFrame();
    if (!IsDragging()) return;
    Vec3 place = LocalPosition();
    Vec3 low = _tfLimitBotLeft->LocalPosition();
    Vec3 high = _tfLimitTopRight->LocalPosition();
    // Comes after the base's frame, so the limits have the last word. With limits of -3 and 3 an x
    // of 5 becomes 3. clamp needs the low limit to be no greater than the high one on both axes.
    SetLocalPosition({std::clamp(place.x, low.x, high.x), std::clamp(place.y, low.y, high.y), place.z});
  }

  void OnColliderUp() override {
    if (!IsDragging() || _isCanpick) return;
    HandlePickStepItem::OnColliderUp();
    if (!_isInterac) LayDown();
  }

  void OnTimeout() override {
    // Read before the base's call, which can end the drag; a lid that was not in the hand is left
    // where it lies.
    const bool wasHeld = IsDragging();
    HandlePickStepItem::OnTimeout();
    if (wasHeld && !IsDragging()) LayDown();
  }

  void OnInterac() override {
    Move(*this, _positionInterac->Position(), 0.2f).OnComplete({this, [this] { OnCompleteStep.Raise(); }});
  }

 protected:
  float DistanceToSpot() const override {
    return _isDoneSugar ? HandlePickStepItem::DistanceToSpot() : std::numeric_limits<float>::infinity();
  }

 private:
  void OnDoneSugar(bool value) { _isDoneSugar = value; }

  // On the jar, if it is over that, or else on the table below.
  void LayDown() {
    // Asks the base directly, as the override answers infinity until the spoon has poured and
    // would hide that the lid is over its jar. This branch does not raise OnPutAside.
    if (HandlePickStepItem::DistanceToSpot() <= _distance)
      return GlideHome::To(*this, _positionInterac->Position());
    // Keeps x and drops to the lower limit: let go at (1.2, 2) with that limit at -1.5, the lid
    // lands at (1.2, -1.5).
    GlideHome::ToLocal(*this, LocalPosition().WithY(_tfLimitBotLeft->LocalPosition().y));
    OnPutAside.Raise();
  }

  Ref<SpoonInteracItem> _spoonInteracItem;
  Ref<SceneObject> _tfLimitTopRight;
  Ref<SceneObject> _tfLimitBotLeft;
  bool _isDoneSugar = false;

  BOOST_DESCRIBE_CLASS(SugarLid, (HandlePickStepItem), (OnPutAside), (),
                       (_spoonInteracItem, _tfLimitTopRight, _tfLimitBotLeft, _isDoneSugar))
};
CONTENT_TYPE(SugarLid);

// Put into the bowl, it beats while the finger holds and moves: four seconds in all.
class EggBeater : public HandlePickStepItem {
 public:
  void OnFirstFrame() override {
    HandlePickStepItem::OnFirstFrame();
    _boxBowl->SetEnabled(false);
    SetInit();
  }

  // The button is offered when the bowl's slide ends, so beating does not start on the way. The
  // clip is shown at speed 0 and stands still until the work drives it.
  void OnInterac() override {
    MoveX(*_bowl, 0, 0.2f).Local().OnComplete({this, &EggBeater::OfferButton});
    _shovelAnimator->Object().SetActive(true);
    _shovelAnimator->SetSpeed(0);
    _eggBeater->SetActive(false);
    SetInteractable(false);
  }

 private:
  static constexpr int kBar = 0;

  // The button has the work, as the beater itself is hidden meanwhile.
  HeldWork& Work() { return HeldWork::Of(*_eggBeaterButton); }

  // The fade is linear over 4 seconds of work, so from a clear start the alpha is 0.25 after one
  // second and can serve as the fill of the bar.
  void SetInit() {
    Work()
        .HeldBetween(_eggBeaterButton->OnButtonPressed, _eggBeaterButton->OnButtonReleased)
        .WhileMoving()
        .Drives(Fade(*_phase1, 1, 4).Ease(EEase::Linear).OnComplete({this, &EggBeater::OnComplete}))
        .Drives(*_shovelAnimator)
        .Sounds(ESound::SFX_Wiping_Update, false)
        .OnWorkFrame.Add(this, [this] { ProgressLevel::Instance().FillProgress(kBar, _phase1->Alpha()); });
  }

  void OfferButton() {
    _bowl->ResetStartPosition();
    _eggBeaterButton->SetInteractable(true);
    ProgressLevel::Instance().SetActiveProgress(kBar, true);
  }

  // OnCompleteStep comes last, so its listeners find the bar and the button closed and the bowl's
  // collider on again.
  void OnComplete() {
    ProgressLevel::Instance().SetActiveProgress(kBar, false);
    _boxBowl->SetEnabled(true);
    _spriteBowl->SetActive(false);
    _eggBeaterButton->SetInteractable(false);
    _shovelAnimator->Object().SetActive(false);
    Work().End();
    OnCompleteStep.Raise();
  }

  Ref<SceneObject> _eggBeater;
  Ref<Picture> _phase1;  // the beaten batter; its alpha is the progress
  Ref<ButtonObject> _eggBeaterButton;
  Ref<ClipPlayer> _shovelAnimator;
  Ref<Collider> _boxBowl;
  Ref<SceneObject> _spriteBowl;
  Ref<Tovari::Bowl> _bowl;

  BOOST_DESCRIBE_CLASS(EggBeater, (HandlePickStepItem), (), (),
                       (_eggBeater, _phase1, _eggBeaterButton, _shovelAnimator, _boxBowl, _spriteBowl, _bowl))
};
CONTENT_TYPE(EggBeater);

}  // namespace Gato
