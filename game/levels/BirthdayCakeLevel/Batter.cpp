// What goes into the batter. Each prop plays its part once it has been brought, and then says so.
#include "engine/base/Random.h"
#include "engine/motion/Clip.h"
#include "engine/motion/TweenPlayer.h"
#include "engine/touch/Body.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/LoopSounds.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/Draggable.h"
#include "game/shell/level/VibrationManager.h"

namespace BirthdayCakeLevel {

// A stream that dries up gets thin rather than short.
constexpr Vec3 kDriedUp{0, 0.8f, 0};

// Animate locks the egg and runs a single chain of tweens whose callbacks do the real work: Crack
// hands the yolk over to the bowl, and HandOver ends the turn. The sequence is kept in a field, as
// the other props here do with theirs.
class Egg : public Component {
 public:
  Event<> OnComplete;

  void Animate() {
    _draggable->Lock();
    // The next item is held back for the whole animation, and HandOver comes back to it. Without
    // this it could be picked up while the egg is still in the air.
    if (_nextDragItem) _nextDragItem->SetInteractable(false);
    // With runs beside the tween before it, so turning and moving share the first 0.5 s. Crack
    // comes at 0.5 s, the yolk then grows for 0.6 s, and HandOver follows at about 1.1 s. The
    // random x between -1 and 1 lets eggs crack at slightly different places.
    _sq = Sequence(*this)
              .Then(Turn(*this, -90, 0.5f))
              .With(Move(*this, {Random::Range(-1.0f, 1.0f), 5.5f, 0}, 0.5f))
              .Call({this, &Egg::Crack})
              .Then(Scale(*_eggYolkRigid, 1.5f, 0.6f).Ease(EEase::InSine))
              .Call({this, &Egg::HandOver});
  }

 private:
  void Crack() {
    _animator->SetTrigger("animation");
    AudioManager::Instance().PlaySound(ESound::Egg_Cracking);
    // From here the yolk goes where the bowl goes and not where the egg goes. It changes parent
    // before it starts to fall.
    _eggYolkRigid->Object().SetParent(&*_bowlTransform);
    _eggYolkRigid->SetFalling(true);
  }

  void HandOver() {
    // The next item is reset before the event goes out, so a listener of OnComplete finds it
    // already done.
    if (_nextDragItem) _nextDragItem->ResetStartPosition();
    OnComplete.Raise();
  }

  Ref<SceneObject> _bowlTransform;
  Ref<Body> _eggYolkRigid;
  Ref<Vessar::Draggable> _nextDragItem;  // waits until this egg is done; there may be none
  Ref<Vessar::Draggable> _draggable = ".";
  Ref<ClipPlayer> _animator = ".";
  Tween _sq;

  BOOST_DESCRIBE_CLASS(Egg, (Component), (OnComplete, Animate), (),
                       (_bowlTransform, _eggYolkRigid, _nextDragItem, _draggable, _animator))
};
CONTENT_TYPE(Egg);

class EggBeater : public Component {
 public:
  Event<> OnComplete;

  void Animate() {
    _draggable->Lock();
    // Read once, so both moves refer to the same point even if the target moves meanwhile.
    Vec3 rest = _moveTransform->Position();
    // The beater rises to three units above its rest while it tilts to 20 degrees, then sinks for
    // 0.6 s. The masking changes as the descent starts, not earlier, so the beater is drawn
    // unmasked on its way over.
    _sq = Sequence(*this)
              .Then(Move(*this, rest + Vec3(0, 3, 0), 0.5f))
              .With(Turn(*this, 20, 0.5f))
              .Then(Move(*this, rest, 0.6f).OnStart({this, &EggBeater::DipIntoBowl}))
              .Call({this, [this] { OnComplete.Raise(); }});
  }

  // The shadow is not set in the content but looked up here: it must be the first child and carry
  // a Picture.
  void OnWake() override { _shadowRenderer = Object().Children().front()->Get<Picture>(); }

 private:
  void DipIntoBowl() {
    // Beater and shadow change together, or the mask would cut one and not the other.
    _spriteRenderer->SetMasking(EMasking::Outside);
    _shadowRenderer->SetMasking(EMasking::Outside);
  }

  Ref<SceneObject> _moveTransform;
  Ref<Picture> _spriteRenderer = ".";
  Ref<Picture> _shadowRenderer;
  Ref<Vessar::Draggable> _draggable = ".";
  Tween _sq;

  BOOST_DESCRIBE_CLASS(EggBeater, (Component), (OnComplete, Animate), (),
                       (_moveTransform, _spriteRenderer, _draggable))
};
CONTENT_TYPE(EggBeater);

// The bowl of beaten egg pours to the right, and leaves to the left.
class EggMixed : public Component {
 public:
  Event<> OnComplete;

  void Animate() {
    // Serves as the pouring place and as the base for the exit: with x at 2, the bowl leaves for
    // -6.
    Vec3 place = _moveTransform->Position();
    // The stream is full after 1.5 s, which is when Pour starts the sound. The egg then rises by
    // 2.5 from wherever it is, over 2 s, and the sound stops at 3.5 s as the stream begins to
    // thin. OnComplete follows at about 4.7 s, once the bowl has left.
    _sq = Sequence(*this)
              .Then(Move(*this, place, 0.5f))
              .Then(Turn(*this, -50, 0.5f))
              .Then(Scale(*_flowTransform, 1, 0.5f))
              .Call({this, &EggMixed::Pour})
              .Then(MoveY(*_eggTransform, 2.5f, 2).By())
              .Then(Scale(*_flowTransform, kDriedUp, 0.2f).OnStart({&*_pourSound, &PlaySound::Stop}))
              .Then(Turn(*this, 0, 0.5f))
              .Then(MoveX(*this, place.x - 8, 0.5f))
              .Call({this, [this] { OnComplete.Raise(); }});
  }

 private:
  void Pour() {
    _pourSound->Play();
    _fadeMixedAnimation->PlayById("FadeOut");
    VibrationManager::Instance().Vibrate(150);
  }

  Ref<SceneObject> _moveTransform;
  Ref<SceneObject> _flowTransform;
  Ref<SceneObject> _eggTransform;  // rises in the tin
  Ref<PlaySound> _pourSound;
  Ref<TweenPlayer> _fadeMixedAnimation;
  Tween _sq;

  BOOST_DESCRIBE_CLASS(EggMixed, (Component), (OnComplete, Animate), (),
                       (_moveTransform, _flowTransform, _eggTransform, _pourSound, _fadeMixedAnimation))
};
CONTENT_TYPE(EggMixed);

class PowderFlour : public Component {
 public:
  Event<> OnComplete;

  void Animate() {
    _draggable->Lock();
    // The loop sounds from 1 s, when the bag is tilted, to 3 s, just before the stream thins. The
    // flour in the bowl fades in between, after the stream has reached its full size. Righting and
    // shrinking overlap at the end, so the whole takes about 3.9 s.
    _sq = Sequence(*this)
              .Then(Move(*this, _moveTransform->Position(), 0.5f))
              .Then(Turn(*this, 60, 0.5f))
              .Call({this, [this] { LoopSounds::Of(*this).Play(_pourSound); }})
              .Then(Scale(*_powderTransform, 1, 0.5f))
              .Then(Fade(*_powderInBowlSprite, 1, 1))
              .Wait(0.5f)
              .Call({this, [this] { LoopSounds::Of(*this).Stop(_pourSound); }})
              .Then(Scale(*_powderTransform, kDriedUp, 0.4f))
              .Then(Turn(*this, 0, 0.5f))
              .With(Scale(*this, 0, 0.4f).Ease(EEase::InBack))
              .OnComplete({this, [this] {
                             // Listeners are told while this object is still active; it switches
                             // itself off afterwards.
                             OnComplete.Raise();
                             Object().SetActive(false);
                           }});
  }

 private:
  Ref<SceneObject> _moveTransform;
  Ref<SceneObject> _powderTransform;
  Ref<Picture> _powderInBowlSprite;
  // Play and Stop are both given this value, so it should not change while the loop runs.
  ESound _pourSound = ESound::None;
  Ref<Vessar::Draggable> _draggable = ".";
  Tween _sq;

  BOOST_DESCRIBE_CLASS(PowderFlour, (Component), (OnComplete, Animate), (),
                       (_moveTransform, _powderTransform, _powderInBowlSprite, _pourSound, _draggable))
};
CONTENT_TYPE(PowderFlour);

}  // namespace BirthdayCakeLevel
