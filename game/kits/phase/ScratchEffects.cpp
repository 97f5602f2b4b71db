/*
 * Shows that a scratching tool is at work. One component is the tool itself: between its start and
 * end calls it swaps its normal object for a working one, or plays a particle effect. The other
 * follows a yes-or-no signal and plays or stops its effect accordingly.
 */
#include "engine/draw/Effect.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"

// With None neither branch matches, so the tool looks the same at work as at rest.
enum class EffectType { None, ParticleEffect, ObjectSwap };
BOOST_DESCRIBE_ENUM(EffectType, None, ParticleEffect, ObjectSwap)

// A tool that looks different while it works.
class DragScratchObject : public DragAndDropByEventTrigger {
 public:
  void StartScratchEffect() {
    if (!FxEffect) return;
    if (EffectType == ::EffectType::ObjectSwap) ShowWorking(true);
    if (EffectType == ::EffectType::ParticleEffect) FxEffect->Play();
  }
  void EndScratchEffect() {
    if (EffectType == ::EffectType::ObjectSwap) ShowWorking(false);
    if (EffectType == ::EffectType::ParticleEffect) FxEffect->StopAndClear();
  }

 private:
  void ShowWorking(bool isWorking) {
    GONormal->SetActive(!isWorking);
    GOEffect->SetActive(isWorking);
  }

  ::EffectType EffectType = ::EffectType::None;
  Ref<Effect> FxEffect;
  Ref<SceneObject> GONormal;
  Ref<SceneObject> GOEffect;

  BOOST_DESCRIBE_CLASS(DragScratchObject, (DragAndDropByEventTrigger), (StartScratchEffect, EndScratchEffect),
                       (), (EffectType, FxEffect, GONormal, GOEffect))
};
CONTENT_TYPE(DragScratchObject);

// An effect that shows while a scratch step says that its tool works.
class FxWithScratchStep : public Component {
 public:
  // The same answer may come frame after frame. Play is called only if the effect isn't playing
  // yet, so a repeated true doesn't start a running effect again.
  void HandlerFx(bool isScratching) {
    if (!isScratching) {
      _effect->Stop();
    } else if (!_effect->IsPlaying()) {
      _effect->Play();
    }
  }

 private:
  Ref<Effect> _effect;

  BOOST_DESCRIBE_CLASS(FxWithScratchStep, (Component), (HandlerFx), (), (_effect))
};
CONTENT_TYPE(FxWithScratchStep);
