// The level's root, and the stone's way from a bottle to the ring.
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBasePhase2.h"
#include "game/levels/RingLevel/Tools.h"
#include "game/shell/level/VibrationManager.h"

namespace Tovari::DiamondRingLevel {

// Leads the stone from the bottle to the ring, and can silence the sounds of the level. One step
// breaks the bottle and waits for its clip; the next grinds a shard until the glass around the
// stone is gone; two mini steps then set mold and stone in place through one shared helper. The
// first two steps lock their tool in init and offer it at the start. Grinding keeps state between
// touches: contact starts a tween, leaving the wheel kills it, and an index remembers which mask
// is next.
CONTENT_TYPE(Hammer);

class DiamondRingStepController : public ::Cooking::QoxCommon::DishLevel {
 public:
  void StopAllSoundInLevel() override {
    using enum ESound;
    // Works from a fixed list, so a sound added to the level has to be added here too, or it plays
    // on.
    for (ESound sound : {DiamondRing_Attach, DiamondRing_BlowTorch, DiamondRing_BottleBreaking,
                         DiamondRing_DiamondGrinding, DiamondRing_GasStove, DiamondRing_GrinderMachine,
                         DiamondRing_Hammer, DiamondRing_LiquidPouring, DiamondRing_MetalEngravingMachine,
                         DiamondRing_Pliers, DiamondRing_PutIn, DiamondRing_StoveOn, DiamondRing_Tweezers})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(DiamondRingStepController, (DishLevel), (), (), ())
};
CONTENT_TYPE(DiamondRingStepController);

class BreakGlassBottle : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _hammer->SetActiveDrag(false);
    Listen(*_hammer, {this, &BreakGlassBottle::Strike});
    _hammerAnimation->OnMoment.Add(this, &BreakGlassBottle::AnimationState_Event);
  }

  void StartStep() override {
    Offer(*_hammer);
    StepBase::StartStep();
  }

 protected:
  // Takes off only this step's own handler and leaves other listeners of the clip alone.
  void Finish() override {
    _hammerAnimation->OnMoment.Remove(this, &BreakGlassBottle::AnimationState_Event);
    StepBase::Finish();
  }

 private:
  // From here on the player sees the animated hammer in place of the dragged one, and the clip
  // decides when the step is over.
  void Strike() {
    _goGlassBottle->SetActive(false);
    Retire(*_hammer);
    _hammer->Object().SetActive(false);
    _hammerAnimation->Object().SetActive(true);
    _hammerAnimation->Play("hammer");
  }

  // Answers to the names set in the clip and ignores others. Without a moment called "end" the
  // step would not finish.
  void AnimationState_Event(std::string name) {
    if (name == "slam") Play(ESound::DiamondRing_BottleBreaking);
    if (name == "end") EndStep();
  }

  Ref<Hammer> _hammer;
  Ref<ClipPlayer> _hammerAnimation;
  Ref<SceneObject> _goGlassBottle;

  BOOST_DESCRIBE_CLASS(BreakGlassBottle, (StepBase), (), (), (_hammer, _hammerAnimation, _goGlassBottle))
};
CONTENT_TYPE(BreakGlassBottle);

// It also tells of each held frame in which it is off the wheel.
class GlassFragment : public DragAndDropByCollider {
 public:
  void SetCallbackStopGrinding(Callback<> callback) { _onStopGrinding = std::move(callback); }

  void CheckCollider() override {
    // The base goes first, since it refreshes the results that are read next.
    DragAndDropByCollider::CheckCollider();
    if (results.empty()) _onStopGrinding();
  }

 protected:
  void CalculateOffset() override {
    DragAndDropByCollider::CalculateOffset();
    _grip.offset += _holdingOffset;
  }

 private:
  Callback<> _onStopGrinding;
  Vec2 _holdingOffset;

  BOOST_DESCRIBE_CLASS(GlassFragment, (DragAndDropByCollider), (), (), (_holdingOffset))
};
CONTENT_TYPE(GlassFragment);

// While the shard touches the wheel, one mask after the other slides over it; then the rest of the glass
// goes.
class GrindingGlassIntoDiamond : public StepBase {
 public:
  void InitStep() override {
    StepBase::InitStep();
    _glassFragment->SetActiveDrag(false);
    Listen(*_glassFragment, {this, &GrindingGlassIntoDiamond::Grind});
    _glassFragment->SetCallbackWithAction({}, {}, {this, &GrindingGlassIntoDiamond::Rest});
    // Called again and again while the shard is held off the wheel, so Rest has to bear being
    // repeated.
    _glassFragment->SetCallbackStopGrinding({this, &GrindingGlassIntoDiamond::Rest});
  }

  void StartStep() override {
    Offer(*_glassFragment);
    StepBase::StartStep();
  }

  void SpinGrindStone() { _animator->SetBool("IsSpinning", true); }

 protected:
  // Puts off the base's Finish until the stone has turned back to 0, which takes 0.2 s. Whatever
  // waits for the end of the step waits for that turn too.
  void Finish() override {
    Retire(*_glassFragment);
    // Called by hand, because Retire has just removed the callbacks that would have led to it.
    Rest();
    TurnStone(0).OnComplete({this, [this] { StepBase::Finish(); }});
  }

 private:
  // Does one piece of work per call and returns while that is still running. With three masks,
  // indices 0 to 2 each slide a mask, and index 3 shrinks the glass and ends the step.
  void Grind() {
    // Relies on a tween testing false once it has completed or been killed; otherwise the next
    // mask would never start.
    if (_grindTween) return;
    // The vibration starts once per touch, even when several masks follow each other without a
    // break. Rest resets the flag.
    if (!std::exchange(_isVibrating, true)) VibrationManager::Instance().VibrateLoop(100, 100);
    _fxSpark->Play();
    AudioHelper::PlaySoundIfNotPlaying(ESound::DiamondRing_DiamondGrinding, true);
    if (_currentIndex < _maskList.size()) {
      // _tfPositionList must be at least as long as _maskList, or at() throws.
      _grindTween = Move(*_maskList[_currentIndex], _tfPositionList.at(_currentIndex)->LocalPosition(), 0.5f);
      // AtSpeed makes the 0.5 a speed and not a duration, so a mask stopped halfway needs only the
      // remaining half of the time at the next touch.
      _grindTween.Local().AtSpeed().OnComplete({this, &GrindingGlassIntoDiamond::EndFacet});
    } else {
      _grindTween = Scale(*_tfModelGlass, 0.f, 1).AtSpeed().OnComplete({this, &Step::EndStep});
    }
  }

  void EndFacet() {
    // With three masks and two angles, the stone keeps its last angle after the third. The index
    // still moves on, or the same mask would be slid again.
    if (_currentIndex < _angleRotateList.size()) TurnStone(_angleRotateList[_currentIndex]);
    ++_currentIndex;
  }

  // Turns glass and stone together, so they stay aligned. The returned tween speaks for both, as
  // they take equally long.
  Tween TurnStone(float angle) {
    Turn(*_tfDiamond, angle, 0.2f);
    return Turn(*_tfModelGlass, angle, 0.2f);
  }

  // The mask keeps its place, and goes on from there at the next touch.
  void Rest() {
    _fxSpark->Stop();
    AudioManager::Instance().StopSound(ESound::DiamondRing_DiamondGrinding);
    VibrationManager::Instance().StopVibrate();
    _isVibrating = false;
    _grindTween.Kill();
  }

  Ref<GlassFragment> _glassFragment;
  std::vector<Ref<SceneObject>> _maskList;
  std::vector<Ref<SceneObject>> _tfPositionList;  // where each mask ends
  std::vector<float> _angleRotateList;            // after each facet; may be shorter
  Ref<SceneObject> _tfModelGlass;
  Ref<SceneObject> _tfDiamond;
  Ref<ClipPlayer> _animator;
  Ref<Effect> _fxSpark;
  std::size_t _currentIndex = 0;
  bool _isVibrating = false;
  Tween _grindTween;

  BOOST_DESCRIBE_CLASS(GrindingGlassIntoDiamond, (StepBase), (SpinGrindStone), (),
                       (_glassFragment, _maskList, _tfPositionList, _angleRotateList, _tfModelGlass,
                        _tfDiamond, _animator, _fxSpark))
};
CONTENT_TYPE(GrindingGlassIntoDiamond);

class Mold : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Mold, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Mold);

class Diamond : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Diamond, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Diamond);

namespace {

// On its target the piece gives way to its picture on the ring, and the step is over.
void AttachOnTouch(Step& step, DraggableObject& piece, SceneObject& placed) {
  // Everything is captured by reference, so step, piece and picture must live as long as the
  // listener does.
  Listen(piece, {&step, [&step, &piece, &placed] {
                   Play(ESound::DiamondRing_Attach);
                   Retire(piece);
                   piece.Object().SetActive(false);
                   placed.SetActive(true);
                   step.EndStep();
                 }});
}

}  // namespace

class PutMoldToDiamond : public MiniStepBase {
 public:
  void SubcribeEventDrag() override { AttachOnTouch(*this, *_mold, *_goDiamond); }

 private:
  Ref<Mold> _mold;
  Ref<SceneObject> _goDiamond;

  BOOST_DESCRIBE_CLASS(PutMoldToDiamond, (MiniStepBase), (), (), (_mold, _goDiamond))
};
CONTENT_TYPE(PutMoldToDiamond);

class PutDiamondToMold : public MiniStepBase {
 public:
  void SubcribeEventDrag() override { AttachOnTouch(*this, *_diamond, *_goDiamondDone); }

 private:
  Ref<Diamond> _diamond;
  Ref<SceneObject> _goDiamondDone;

  BOOST_DESCRIBE_CLASS(PutDiamondToMold, (MiniStepBase), (), (), (_diamond, _goDiamondDone))
};
CONTENT_TYPE(PutDiamondToMold);

class PutDiamondToRing : public StepBasePhase2 {
 protected:
  void Finish() override {
    // Needs a draggable object at index 0 in every mini step of the list.
    for (const auto& miniStep : stepList) Retire(miniStep->GetDraggableObject(0));
    StepBasePhase2::Finish();
  }

  BOOST_DESCRIBE_CLASS(PutDiamondToRing, (StepBasePhase2), (), (), ())
};
CONTENT_TYPE(PutDiamondToRing);

}  // namespace Tovari::DiamondRingLevel
