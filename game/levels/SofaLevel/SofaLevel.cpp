/*
 * Closes the level and runs steps with a racket, a cream tool and loose items to be sorted. The
 * steps lock their tools and attach handlers in InitStep; KillTheSpider and SortItems unlock them
 * once started, while FillCream leaves that to its template. From there events carry the work: a
 * hit sets off the spider's clip, whose end finishes the step, and a sorted item adds to a count.
 * TurningTool adds a swing to the drag, which the cream tool and the paint pen inherit.
 */
#include "engine/draw/Camera.h"
#include "engine/motion/Clip.h"
#include "engine/scratch/ScratchCard.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragAndDropByEventTrigger.h"
#include "game/kits/phase/StepBase.h"
#include "game/shell/level/LevelManager.h"

// The level, and the steps in which the sofa is mended and dressed.
namespace SofaLevel {

class CleanSofaLevel : public ::Cooking::QoxCommon::DishLevel {
 public:
  void EndLevel() override {
    fxEndLevel->Play();
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    LevelManager::Instance().WinLevel(2);
    StepController::EndLevel();
  }

  // SFX_Blink from EndLevel is not in the list, so this call does not cut off the closing sound. A
  // sound added to a step of this level has to be entered here to be stopped with the rest.
  void StopAllSoundInLevel() override {
    using enum ESound;
    for (ESound sound : {CleanSofa_ChairPatch, CleanSofa_CleanWeb, CleanSofa_KillSpider, CleanSofa_Mouse,
                         CleanSofa_MoveObject, CleanSofa_PickMushroom, CleanSofa_PickPillow,
                         CleanSofa_Scrubber, CleanSofa_Spray, CleanSofa_Wipe})
      AudioManager::Instance().StopSound(sound);
  }

  BOOST_DESCRIBE_CLASS(CleanSofaLevel, (::Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(CleanSofaLevel);

class DragBugZapperRacket : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(DragBugZapperRacket, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(DragBugZapperRacket);

// It rests with its working end down, and turns that up in the hand.
class TurningTool : public DragAndDropByEventTrigger {
 public:
  void OnPointerDown() override {
    if (!CanDrag()) return;
    DragAndDropByEventTrigger::OnPointerDown();
    // Marked Replace because a quick tap starts the turn back to 27 within the 0.2 seconds of this
    // one.
    Turn(*this, -123, 0.2f).Local().Replace();
  }
  void OnPointerUp() override {
    if (!CanDrag()) return;
    DragAndDropByEventTrigger::OnPointerUp();
    Turn(*this, 27, 0.2f).Local().Replace();
  }

  BOOST_DESCRIBE_CLASS(TurningTool, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(TurningTool);

class DragCreamTool : public TurningTool {
  BOOST_DESCRIBE_CLASS(DragCreamTool, (TurningTool), (), (), ())
};
CONTENT_TYPE(DragCreamTool);

class DragPaintPen : public TurningTool {
  BOOST_DESCRIBE_CLASS(DragPaintPen, (TurningTool), (), (), ())
};
CONTENT_TYPE(DragPaintPen);

// Always stays where the finger took it.
class DragSortObject : public DragAndDropByEventTrigger {
 protected:
  void CalculateOffset() override { _grip.Take(Position().XY()); }

  BOOST_DESCRIBE_CLASS(DragSortObject, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(DragSortObject);

// The racket only has to touch the spider; its clip does the rest.
class KillTheSpider : public StepBase {
 public:
  void InitStep() override {
    _bugZapperRacket->SetCanDrag(false);
    _bugZapperRacket->Object().SetActive(false);
    _bugZapperRacket->onEndDrag.Add(this, [this] { _bugZapperRacket->ResetPosition(); });
    _bugZapperRacket->SetCallbackDone({this, &KillTheSpider::Kill});
    SpiderAnimationEvent().OnEndEvent.Add(this, &KillTheSpider::LeaveStain);
    SpiderAnimationEvent().OnPlaySoundEvent.Add(this, [this] { _playSound->Play(); });
  }

  // The base's StartStep is not called here but in OfferRacket, so the step begins when
  // StartPosition reports back, and the racket is not freed before that.
  void StartStep() override {
    _bugZapperRacket->Object().SetActive(true);
    _bugZapperRacket->StartPosition({this, &KillTheSpider::OfferRacket});
  }

 protected:
  // Takes away every listener of both events, so a later end of the clip cannot move the stain or
  // end the step again.
  void Finish() override {
    SpiderAnimationEvent().OnEndEvent.RemoveAll();
    SpiderAnimationEvent().OnPlaySoundEvent.RemoveAll();
    StepBase::Finish();
  }

 private:
  Tovari::QoxCommon::AnimationEvent& SpiderAnimationEvent() const {
    return *_spiderAnimator->Object().Get<Tovari::QoxCommon::AnimationEvent>();
  }

  void OfferRacket() {
    StepBase::StartStep();
    // Has to follow the entry and precede the drag, since a miss sends the racket back through
    // ResetPosition.
    _bugZapperRacket->SetInitPosition();
    _bugZapperRacket->SetCanDrag(true);
  }

  // Does not end the step itself: the clip set off here raises its end event, and that leads to
  // LeaveStain. The racket is out of play meanwhile, so a second hit does not count.
  void Kill() {
    _spiderAnimator->SetBool("KillingSpider", true);
    _bugZapperRacket->SetCanDrag(false);
    _bugZapperRacket->RemoveAllEvent();
    _bugZapperRacket->Object().SetActive(false);
  }

  void LeaveStain() {
    _tfScratch->SetPosition(_spiderAnimator->Position());
    EndStep();
  }

  Ref<SceneObject> _tfScratch;
  Ref<PlaySound> _playSound;
  Ref<ClipPlayer> _spiderAnimator;
  Ref<DragBugZapperRacket> _bugZapperRacket;

  BOOST_DESCRIBE_CLASS(KillTheSpider, (StepBase), (), (),
                       (_tfScratch, _playSound, _spiderAnimator, _bugZapperRacket))
};
CONTENT_TYPE(KillTheSpider);

// Its template brings the cream in, frees the tool and ends the step.
class FillCream : public StepBase {
 public:
  void InitStep() override {
    _tfCreamObject->SetPosition(Camera::Level().ViewToWorld({1.5f, 0.3f}).WithZ(0));
    _creamTool->SetCanDrag(false);
    // Card input follows the drag, so strokes are taken while the tool is in the hand and stop at
    // its release.
    _creamTool->onBeginDrag.Add(this, [this] { _scratchCardManager->SetInput(true); });
    _creamTool->onEndDrag.Add(this, [this] { _scratchCardManager->SetInput(false); });
  }

 private:
  Ref<ScratchCard> _scratchCardManager;
  Ref<SceneObject> _tfCreamObject;
  Ref<DragCreamTool> _creamTool;

  BOOST_DESCRIBE_CLASS(FillCream, (StepBase), (), (), (_scratchCardManager, _tfCreamObject, _creamTool))
};
CONTENT_TYPE(FillCream);

// Each item is dropped on a place that its filter lets it find.
class SortItems : public StepBase {
 public:
  void InitStep() override {
    for (const auto& item : _dragList) {
      item->SetCanDrag(false);
      item->onEndDrag.Add(this, [this, item] { Sort(*item); });
    }
  }

  void StartStep() override {
    StepBase::StartStep();
    for (const auto& item : _dragList) {
      item->SetInitPosition();
      item->SetCanDrag(true);
    }
  }

 private:
  void Sort(DragAndDropByEventTrigger& item) {
    // A miss keeps its handlers and can be dragged again.
    if (item.Results().empty()) return item.ResetPosition();
    _playSound->Play();
    // Comes before the glide, so an item on its way cannot be picked up and counted a second time.
    item.RemoveAllEvent();
    item.SetCanDrag(false);
    GlideHome::To(item, item.Results().front()->Position());
    item.Object().SetAngles({});
    // Counts at the drop and not at the end of the glide: of four items, the fourth drop ends the
    // step at once. An empty list does not get here.
    if (++_currentSortDone == std::ssize(_dragList)) EndStep();
  }

  Ref<PlaySound> _playSound;
  std::vector<Ref<DragAndDropByEventTrigger>> _dragList;
  int _currentSortDone = 0;

  BOOST_DESCRIBE_CLASS(SortItems, (StepBase), (), (), (_playSound, _dragList))
};
CONTENT_TYPE(SortItems);

}  // namespace SofaLevel
