/*
 * Brings the sugar and the water to the pan and pours them. For each there is a bottle to drag, an
 * object that describes the pour, and a step that hands both to Prepare() and says what happens
 * once the pouring is done. The shared pouring classes run the sequence, so the code here supplies
 * settings and the ending. Sugar differs from water in having a lid, with a sound for opening it
 * and a cap that has to fade too.
 */
#include "game/kits/pouring/BringAndPourStep.h"

namespace Tovari::TanghuluLevel {

class SugarBottle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(SugarBottle, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(SugarBottle);

class PouringSugarObject : public Pouring::LiddedPourObject {
  // This is a description that the pouring base class asks for, not the pour itself. Angle, sizes
  // and sound are changed here, while the vessel and the stream are set in the scene.
  TiltPour::Way Way() const override {
    return {.vessel = _tfSugarBottle,
            .stream = _tfSugarFlow,
            .angle = 55,
            .size = {0.7f, 0.7f, 0.7f},
            .pulseSize = {0.6f, 0.6f, 1},
            .sound = ESound::Tanghulu_SugarPouring};
  }

  Ref<SceneObject> _tfSugarBottle;
  Ref<SceneObject> _tfSugarFlow;

  BOOST_DESCRIBE_CLASS(PouringSugarObject, (Pouring::LiddedPourObject), (), (),
                       (_tfSugarBottle, _tfSugarFlow))
};
CONTENT_TYPE(PouringSugarObject);

class PutSugarIntoPan : public Pouring::BringAndPourStep {
 public:
  void InitStep() override {
    // The cap sound is given here because this bottle is opened before it pours. PutWaterIntoPan
    // leaves that argument out.
    Prepare({*_sugarBottle, *_pouringSugarObject, _goModelSugarBottle, _goModelSugarBottle},
            *_pouringSugarObject, ESound::Open_Cap);
  }

 private:
  // Bottle and cap are separate pictures, so each needs its own fade. The bottle's fade is started
  // first and nothing waits for it; the end of the step hangs on the call for the cap.
  void OnPoured() override {
    Fade(*_sprSugarBottle, 0, 0.5f);
    FadeModelAndEnd(*_imgClid);
  }

  Ref<SugarBottle> _sugarBottle;
  Ref<PouringSugarObject> _pouringSugarObject;
  Ref<SceneObject> _goModelSugarBottle;
  Ref<Picture> _sprSugarBottle;
  Ref<Picture> _imgClid;

  BOOST_DESCRIBE_CLASS(PutSugarIntoPan, (Pouring::BringAndPourStep), (), (),
                       (_sugarBottle, _pouringSugarObject, _goModelSugarBottle, _sprSugarBottle, _imgClid))
};
CONTENT_TYPE(PutSugarIntoPan);

class WaterBottle : public DragAndDropByEventTrigger {
  BOOST_DESCRIBE_CLASS(WaterBottle, (DragAndDropByEventTrigger), (), (), ())
};
CONTENT_TYPE(WaterBottle);

class PouringWaterObject : public Pouring::TiltPourObject {
  TiltPour::Way Way() const override {
    return {.vessel = _tfWaterBottle,
            .stream = _tfWaterFlow,
            .angle = 55,
            .size = {0.7f, 0.7f, 1},
            .pulseSize = {0.6f, 0.6f, 1},
            .sound = ESound::Tanghulu_Water_Pouring};
  }

  Ref<SceneObject> _tfWaterBottle;
  Ref<SceneObject> _tfWaterFlow;

  BOOST_DESCRIBE_CLASS(PouringWaterObject, (Pouring::TiltPourObject), (), (), (_tfWaterBottle, _tfWaterFlow))
};
CONTENT_TYPE(PouringWaterObject);

class PutWaterIntoPan : public Pouring::BringAndPourStep {
 public:
  void InitStep() override {
    Prepare({*_waterBottle, *_pouringWaterObject, _goModelWaterBottle, _goModelWaterBottle});
  }

 private:
  // With no cap to remove, the bottle's own picture is the one whose fade leads to the end of the
  // step.
  void OnPoured() override { FadeModelAndEnd(*_sprWaterBottle); }

  Ref<WaterBottle> _waterBottle;
  Ref<PouringWaterObject> _pouringWaterObject;
  Ref<SceneObject> _goModelWaterBottle;
  Ref<Picture> _sprWaterBottle;

  BOOST_DESCRIBE_CLASS(PutWaterIntoPan, (Pouring::BringAndPourStep), (), (),
                       (_waterBottle, _pouringWaterObject, _goModelWaterBottle, _sprWaterBottle))
};
CONTENT_TYPE(PutWaterIntoPan);

}  // namespace Tovari::TanghuluLevel
