/*
 * Plays the pours of two steps. A vessel dropped over its bowl stops being draggable, pours by
 * itself and raises an event; one that misses goes to the base class's OnDrop. StepAddOilAndWater
 * listens to OilBottle and WaterGlasses and goes on to MixingSmallBowl when it has heard from
 * both. StepPourSmallBowlToBigBowl unlocks YeastBowl, which is emptied over DoughBowl, and then
 * goes on to MixingBigBowl.
 */
#include "engine/draw/Shapes.h"
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LoopSounds.h"
#include "game/levels/PizzaLevel/Bowl.h"
#include "game/shell/level/HeartHandler.h"

// Oil and water, and later the small bowl into the big one.
namespace PizzaLevel {

class OilBottle : public DraggableCookingItem {
 public:
  Event<> OnPourCompleted;

  // Takes the order set in the template as the one that PutBack restores, unless the automatic
  // choice is off.
  void AutoSorting() override {
    if (isAutoGetDropOrder) dropSortingOrder = _sortingGroup->Order();
  }
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    _sortingGroup->SetOrder(pickupSortingOrder);
    _shadow->SetActive(false);
  }
  void OnDrop() override {
    // A bottle without a bowl is put back wherever it is dropped.
    if (!_bowl || !_bowl->IsBelow(Object())) return PutBack();
    // The blocker stays up for the whole pour and comes down in the callback, after the bottle has
    // been put back.
    _raycastBlocker->SetActive(true);
    _canDrag = false;
    PourOil({this, [this] {
               PutBack();
               _raycastBlocker->SetActive(false);
             }});
  }

  // The glide to the pouring place starts together with the sequence and isn't waited for. The
  // sequence takes 0.6 + 0.5 + 0.6 + 0.3 + 0.4 = 2.4 seconds, and standing up another 0.4, so
  // onCompleted comes after about 2.8 seconds.
  void PourOil(Callback<> onCompleted) {
    GlideHome::To(*this, _animPos->Position());
    // The oil in the bowl has to start from nothing, because the sequence later grows it to full
    // scale.
    _oilInBowl->SetScale(0);
    Sequence(*this)
        .Then(Turn(*this, -70, 0.6f).Ease(EEase::OutQuad))
        .Call({this, &OilBottle::StartStream})
        .Then(Fade(*_oilStreaming, 1, 0.5f))
        .Then(Scale(*_oilInBowl, 1, 0.6f).Ease(EEase::OutQuart))
        .Wait(0.3f)
        .Then(Fade(*_oilStreaming, 0, 0.4f))
        .Call({this, [this, onCompleted] { Run(StandUp(onCompleted)); }})
        .Ease(EEase::InSine);
  }

 private:
  // Serves a miss and a finished pour alike, and undoes what OnStartDrag did to the shadow and the
  // order.
  void PutBack() {
    DraggableCookingItem::OnDrop();
    _shadow->SetActive(true);
    _sortingGroup->SetOrder(dropSortingOrder);
  }
  void StartStream() {
    LoopSounds::Of(*this).Play(ESound::SFX_Pour_Oil);
    _oilNormal->SetActive(false);
    _oilPouring->Object().SetActive(true);
    // Made clear before it is shown, or the stream would appear at full strength ahead of its
    // fade.
    _oilStreaming->SetTint(Color().WithAlpha(0));
    _oilStreaming->Object().SetActive(true);
  }
  Task StandUp(Callback<> onCompleted) {
    LoopSounds::Of(*this).Stop(ESound::SFX_Pour_Oil);
    _oilStreaming->Object().SetActive(false);
    _oilPouring->Object().SetActive(false);
    co_await Turn(*this, 0, 0.4f).Ease(EEase::InOutQuad);
    _canDrag = false;
    // The bottle is put back and the blocker lifted before the event is raised, since the step may
    // change during that event.
    onCompleted();
    OnPourCompleted.Raise();
    HeartHandler::Instance().ReadyForNextStep();
  }

  Ref<DrawGroup> _sortingGroup = ".";
  Ref<Bowl> _bowl;
  Ref<SceneObject> _shadow;
  Ref<SceneObject> _raycastBlocker;
  Ref<SceneObject> _animPos;
  Ref<SceneObject> _oilNormal;
  Ref<Picture> _oilPouring;  // in the tilted bottle
  Ref<Picture> _oilStreaming;
  Ref<SceneObject> _oilInBowl;

  BOOST_DESCRIBE_CLASS(OilBottle, (DraggableCookingItem), (OnPourCompleted), (),
                       (_sortingGroup, _bowl, _shadow, _raycastBlocker, _animPos, _oilNormal, _oilPouring,
                        _oilStreaming, _oilInBowl))
};
CONTENT_TYPE(OilBottle);

class WaterGlasses : public DraggableCookingItem {
 public:
  Event<> OnAnimationCompleted;

  void OnDrop() override {
    if (!IsHeldOver(Object(), *_target)) return DraggableCookingItem::OnDrop();
    // The base class's OnDrop is put off until the water is poured; until then the glass stays at
    // the pouring place.
    Run(PourWater({this, [this] { DraggableCookingItem::OnDrop(); }}));
    _canDrag = false;
  }

 private:
  Task PourWater(Callback<> onPourCompleted) {
    _raycastBlocker->SetActive(true);
    GlideHome::To(*this, _animPos->Position());
    // The glass tilts for a second before any water is seen to flow.
    co_await Turn(*this, 112, 1).Local();
    // Waits for the tilt to finish, so what the pouring pictures replace stays visible until they
    // start.
    HideAll(_disableObjects);
    Run(AnimatePouring(onPourCompleted));
  }

  // Starts three picture runs at once and waits for the stream's alone, which is enough as they
  // last equally long. Afterwards the water in the glass and the stream are hidden, while the
  // picture in the bowl is left on, so the water stays there.
  Task AnimatePouring(Callback<> onPourCompleted) {
    LoopSounds::Of(*this).Play(ESound::SFX_Pour_Oil);
    CRPlayFrameAnim(*_waterInGlassesSR, _waterInGlassesSprites);
    CRPlayFrameAnim(*_bowlWaterSR, _bowlWaterSprites);
    co_await CRPlayFrameAnim(*_flowingWaterSR, _flowingWaterSprites);
    _waterInGlassesSR->Object().SetActive(false);
    LoopSounds::Of(*this).Stop(ESound::SFX_Pour_Oil);
    _flowingWaterSR->Object().SetActive(false);
    Object().SetLocalAngles({});
    // Here the event comes before the glass is put back, the other way round from OilBottle. A
    // listener still finds the glass at the pouring place and the blocker up.
    OnAnimationCompleted.Raise();
    onPourCompleted();
    _raycastBlocker->SetActive(false);
    HeartHandler::Instance().ReadyForNextStep();
  }

  // However many frames each has, all three end together.
  static Tween CRPlayFrameAnim(Picture& renderer, const std::vector<Image>& frames) {
    renderer.Object().SetActive(true);
    // Eight pictures and twenty both take 2 seconds. An empty list takes none, so nobody waits for
    // pictures that don't exist.
    return FlipFrames(renderer, frames, frames.empty() ? 0 : 2);
  }

  Ref<Picture> _target;
  Ref<SceneObject> _animPos;
  Ref<SceneObject> _raycastBlocker;
  Ref<Picture> _waterInGlassesSR;
  std::vector<Image> _waterInGlassesSprites;
  Ref<Picture> _bowlWaterSR;
  std::vector<Image> _bowlWaterSprites;
  Ref<Picture> _flowingWaterSR;
  std::vector<Image> _flowingWaterSprites;
  std::vector<Ref<SceneObject>> _disableObjects;

  BOOST_DESCRIBE_CLASS(WaterGlasses, (DraggableCookingItem), (OnAnimationCompleted), (),
                       (_target, _animPos, _raycastBlocker, _waterInGlassesSR, _waterInGlassesSprites,
                        _bowlWaterSR, _bowlWaterSprites, _flowingWaterSR, _flowingWaterSprites,
                        _disableObjects))
};
CONTENT_TYPE(WaterGlasses);

// In either order. A pour before this step wouldn't count: the template keeps both out of reach until then.
class StepAddOilAndWater : public NamedStep<EStepName::AddOilAndWater> {
 public:
  // Listens while the step is active; OnExit removes both listeners again.
  void OnEnter() override {
    Step::OnEnter();
    _oilBottle->OnPourCompleted.Add(this, &StepAddOilAndWater::OnOilAdded);
    _waterGlasses->OnAnimationCompleted.Add(this, &StepAddOilAndWater::OnWaterAdded);
  }
  void OnExit() override {
    Step::OnExit();
    _oilBottle->OnPourCompleted.Remove(this, &StepAddOilAndWater::OnOilAdded);
    _waterGlasses->OnAnimationCompleted.Remove(this, &StepAddOilAndWater::OnWaterAdded);
  }

 private:
  void OnOilAdded() {
    _isOilAdded = true;
    CheckGoNextStep();
  }
  void OnWaterAdded() {
    _isWaterAdded = true;
    CheckGoNextStep();
  }
  // Called after each pour. The first one finds the other flag still false, so the second moves
  // the step on, whichever it is.
  void CheckGoNextStep() {
    if (_isOilAdded && _isWaterAdded) GoTo(EStepName::MixingSmallBowl);
  }

  Ref<OilBottle> _oilBottle;
  Ref<WaterGlasses> _waterGlasses;
  bool _isOilAdded = false;
  bool _isWaterAdded = false;

  BOOST_DESCRIBE_CLASS(StepAddOilAndWater, (Core::Step), (), (),
                       (_oilBottle, _waterGlasses, _isOilAdded, _isWaterAdded))
};
CONTENT_TYPE(StepAddOilAndWater);

class DoughBowl : public Component {
 public:
  bool IsBelow(const SceneObject& vessel) const { return IsHeldOver(vessel, *_spriteRenderer); }
  // Exchanges the bowl's former contents for the liquid in one go; YeastBowl calls it as its pour
  // begins.
  void PlayAnim() {
    HideAll(_disableObjects);
    _liquidObject->SetActive(true);
  }

 private:
  Ref<Picture> _spriteRenderer = ".";
  std::vector<Ref<SceneObject>> _disableObjects;
  Ref<SceneObject> _liquidObject;

  BOOST_DESCRIBE_CLASS(DoughBowl, (Component), (), (), (_spriteRenderer, _disableObjects, _liquidObject))
};
CONTENT_TYPE(DoughBowl);

class YeastBowl : public DraggableCookingItem {
 public:
  Event<> OnCompleted;

  void OnWake() override {
    DraggableCookingItem::OnWake();
    // Comes after the base class's OnWake so that it has the last word. The bowl stays locked
    // until StepPourSmallBowlToBigBowl calls ToggleDrag(true).
    _canDrag = false;
  }
  void UpdateSortingOrder(bool onDrag) override {
    _sortingGroup->SetOrder(onDrag ? pickupSortingOrder : dropSortingOrder);
  }
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    _shadow->SetActive(false);
  }
  void OnDrop() override {
    if (!_doughBowl->IsBelow(Object())) return PutBack();
    // Locked again for the pour, so the bowl can't be picked up while it glides and empties.
    _canDrag = false;
    Run(PourYeastAnimation({this, &YeastBowl::PutBack}));
    // The big bowl changes right away, while the stream is running, and not at the end of the
    // pour.
    _doughBowl->PlayAnim();
  }

 private:
  void PutBack() {
    _shadow->SetActive(true);
    DraggableCookingItem::OnDrop();
  }

  // The contents vanish first, as the stream now stands for them. The bowl glides to its pouring
  // place but takes the tilt at once.
  Task PourYeastAnimation(Callback<> callback) {
    HideAll({_water, _yeast});
    HideAll(_disableObjects);
    GlideHome::To(*this, _animPos->Position());
    Object().SetLocalAngles(_animPos->LocalAngles());
    ShowStream(true);
    co_await SwapStream();
    callback();
    // The listener changes the step while the stream is still shown. The lines below then stop the
    // stream and straighten the bowl without another wait.
    OnCompleted.Raise();
    ShowStream(false);
    Object().SetLocalAngles({});
  }
  // Sound, stream and the spot where it lands are switched together, so none of them is left on
  // alone.
  void ShowStream(bool isShown) {
    LoopSounds& sounds = LoopSounds::Of(*this);
    isShown ? sounds.Play(ESound::SFX_Pour_Oil) : sounds.Stop(ESound::SFX_Pour_Oil);
    _yeastInBowlSr->Object().SetActive(isShown);
    _yeastFlowSR->Object().SetActive(isShown);
  }
  Tween SwapStream() {
    // With the defaults, 2 / 0.1 gives 20 swaps. Rounding keeps a quotient just under a whole
    // number from losing one. The interval is a divisor and must not be 0.
    auto swaps = static_cast<std::size_t>(std::lround(_duration / _swapInterval));
    // Even turns show the first picture and odd turns the second, which makes the stream seem to
    // flow.
    return FlipFrames(*this, swaps, _duration,
                      [this](std::size_t i) { _yeastFlowSR->SetImage(i % 2 ? _yeastFlow2 : _yeastFlow1); });
  }

  Ref<SceneObject> _shadow;
  Ref<DoughBowl> _doughBowl;
  Ref<DrawGroup> _sortingGroup = ".";
  std::vector<Ref<SceneObject>> _disableObjects;
  Ref<Picture> _yeastInBowlSr;  // where it arrives in the big bowl
  Ref<Picture> _yeastFlowSR;
  Image _yeastFlow1;
  Image _yeastFlow2;
  Ref<SceneObject> _water;
  Ref<SceneObject> _yeast;
  Ref<SceneObject> _animPos;  // place and tilt
  float _duration = 2;
  float _swapInterval = 0.1f;

  BOOST_DESCRIBE_CLASS(YeastBowl, (DraggableCookingItem), (OnCompleted), (),
                       (_shadow, _doughBowl, _sortingGroup, _disableObjects, _yeastInBowlSr, _yeastFlowSR,
                        _yeastFlow1, _yeastFlow2, _water, _yeast, _animPos, _duration, _swapInterval))
};
CONTENT_TYPE(YeastBowl);

class StepPourSmallBowlToBigBowl : public NamedStep<EStepName::PourSmallBowlToBigBowl> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _yeastBowl->RecordStartPosition();  // it was brought to the front for stirring
    // Follows the recording of the start position, so that a miss sends the bowl back to where it
    // stands now.
    _yeastBowl->ToggleDrag(true);
    _yeastBowl->OnCompleted.Add(this, &StepPourSmallBowlToBigBowl::OnPoured);
  }
  void OnExit() override {
    Step::OnExit();
    // Taken off on leaving, so a pour is answered just while this step is active.
    _yeastBowl->OnCompleted.Remove(this, &StepPourSmallBowlToBigBowl::OnPoured);
  }

 private:
  void OnPoured() { GoTo(EStepName::MixingBigBowl); }

  Ref<YeastBowl> _yeastBowl;

  BOOST_DESCRIBE_CLASS(StepPourSmallBowlToBigBowl, (Core::Step), (), (), (_yeastBowl))
};
CONTENT_TYPE(StepPourSmallBowlToBigBowl);

}  // namespace PizzaLevel
