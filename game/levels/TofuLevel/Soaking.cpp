// Scene 1: dry beans go into a bowl, and swell in water.
#include "game/kits/common/CrossFade.h"
#include "game/levels/TofuLevel/Chain.h"
#include "game/levels/TofuLevel/PourAnimations.h"

namespace TofuLevel {

// The bowl in which the beans soak. The loose bean bowl and the mug call it when they land, and it
// shows the result and moves the chain on. StepPutSoybean gives it the controller it needs for
// that.
class WaterSoybeanBowl : public TargetProp {
 public:
  void PutSoybean() {
    PlaySoundIfNotPlaying(ESound::SFX_Place);
    Show(*_soybeanSR);
    SetStep(EStepName::Scene_1_PourWater);
  }
  // Only starts the pour. The rest follows from the two events subscribed to below.
  void PourWater() { _waterAnimation->PlayAnim(); }

  void OnEnabled() override {
    _listeners.Add(_waterAnimation.OrNull(), _waterAnimation->OnStartAnimation, this,
                   [] { StartPourSound(); });
    // When the stream ends, the beans begin to swell and the sound stops.
    _listeners.Add(_waterAnimation.OrNull(), _waterAnimation->OnEndAnimation, this, [this] {
      PlayAnimSoybeanWater();
      StopPourSound();
    });
  }
  void OnDisabled() override { _listeners.End(); }

 private:
  void PlayAnimSoybeanWater() {
    const std::vector<Ref<Picture>> dry{_soybeanSR, _waterSR}, soaked{_finalSoybeanSR};
    // The layers are set to known values before the fade: beans and water full, the swollen beans
    // shown but at zero alpha. The fade then takes one second, and the next scene follows at 1.5
    // s, so the result is seen for half a second.
    for (const Ref<Picture>& layer : dry) {
      Show(*layer);
      layer->SetAlpha(1);
    }
    Show(*_finalSoybeanSR);
    _finalSoybeanSR->SetAlpha(0);
    CrossFade(*this, dry, soaked, 1, EEase::Linear);
    SetStepAfter(1.5f, EStepName::Scene_2_Enter);
  }

  Ref<Picture> _soybeanSR;
  Ref<Picture> _waterSR;
  Ref<Picture> _finalSoybeanSR;
  Ref<PourLiquidAnimation> _waterAnimation;
  Listeners _listeners;

  BOOST_DESCRIBE_CLASS(WaterSoybeanBowl, (TargetProp), (PutSoybean, PourWater), (),
                       (_soybeanSR, _waterSR, _finalSoybeanSR, _waterAnimation))
};
CONTENT_TYPE(WaterSoybeanBowl);

namespace Scene1 {

// Goes back empty, and stays there.
class SoybeanBowl : public DroppedItem {
  ESound PickSound() const override { return ESound::SFX_Pick_Glass; }
  const TargetProp& Target() const override { return *_waterSoybeanBowl; }
  void OnDropInside() override {
    // The beans vanish here as the target shows its own. Dragging is switched off before the bowl
    // goes back, since a second drop would call PutSoybean again and set the water step once more.
    Hide(*_soybeanSpriteRenderer);
    _waterSoybeanBowl->PutSoybean();
    ToggleDrag(false);
    SnapBack();
  }

  Ref<WaterSoybeanBowl> _waterSoybeanBowl;
  Ref<Picture> _soybeanSpriteRenderer;

  BOOST_DESCRIBE_CLASS(SoybeanBowl, (DroppedItem), (), (), (_waterSoybeanBowl, _soybeanSpriteRenderer))
};
CONTENT_TYPE(SoybeanBowl);

PLAIN_STEP(StepPourWater, EStepName::Scene_1_PourWater);

}  // namespace Scene1

class WaterMug : public DroppedItem {
  ESound PickSound() const override { return ESound::SFX_Pick_Glass; }
  const TargetProp& Target() const override { return *_waterSoybeanBowl; }
  // The pour shows a vessel of its own, so the dragged mug disappears.
  void OnDropInside() override {
    _waterSoybeanBowl->PourWater();
    Hide(*this);
  }

  Ref<WaterSoybeanBowl> _waterSoybeanBowl;

  BOOST_DESCRIBE_CLASS(WaterMug, (DroppedItem), (), (), (_waterSoybeanBowl))
};
CONTENT_TYPE(WaterMug);

// The first scene has none before it to push out, so it uses SlideIn with a single pair where the
// later scenes use Slide with two.
class StepEnterScene1 : public NamedStep<EStepName::Scene_1_Enter, EntryStep> {
 public:
  void OnEnter() override {
    EntryStep::OnEnter();
    SlideIn({_rootTf, _scene1}, EStepName::Scene_1_PutSoybean);
  }

 private:
  Ref<SceneObject> _rootTf, _scene1;

  BOOST_DESCRIBE_CLASS(StepEnterScene1, (EntryStep), (), (), (_rootTf, _scene1))
};
CONTENT_TYPE(StepEnterScene1);

class StepPutSoybean : public NamedStep<EStepName::Scene_1_PutSoybean> {
 public:
  void Init(Core::StepController& controller) override {
    Core::Step::Init(controller);
    // The bowl gets its controller in this step, not in the entry step as the targets of the later
    // scenes do. It must have it before the first drop, when PutSoybean sets a step.
    _waterSoybeanBowl->Init(controller);
  }

 private:
  Ref<WaterSoybeanBowl> _waterSoybeanBowl;

  BOOST_DESCRIBE_CLASS(StepPutSoybean, (Core::Step), (), (), (_waterSoybeanBowl))
};
CONTENT_TYPE(StepPutSoybean);

}  // namespace TofuLevel
