/*
 * Adds reactions to picking up and releasing a `BaseDrag`. Each extension finds its drag on
 * waking, listens to it while enabled and stops when disabled. One checks at the pick whether the
 * tool's turn has come, and may break the drag off; the other changes the drawing order until the
 * object is laid down.
 */
#include "engine/draw/Shapes.h"
#include "game/kits/common/PickJudge.h"
#include "game/kits/common/SortingLift.h"
#include "game/kits/cooking/BaseDrag.h"
#include "game/shell/level/HeartHandler.h"

// Stands beside a `BaseDrag` and adds to what it does.
class BaseExtendDrag : public Component {
 public:
  void OnWake() override {
    // A drag named in the template is kept; otherwise the one on the same object is taken.
    if (!baseDrag) baseDrag = Object().Get<BaseDrag>();
  }

 protected:
  Ref<BaseDrag> baseDrag;

  BOOST_DESCRIBE_CLASS(BaseExtendDrag, (Component), (), (baseDrag), ())
};
CONTENT_TYPE(BaseExtendDrag);

// Praises the player who takes the tool in one of its steps. At another time it is let go, shakes and costs a
// heart.
class ExtCheckCorrectTool : public BaseExtendDrag {
 public:
  void OnWake() override {
    BaseExtendDrag::OnWake();
    // The shake's callback sets these angles again, so that the turns of repeated shakes can't add
    // up.
    _baseRotation = Object().Angles();
  }
  void OnEnabled() override { baseDrag->AddEvents({this, &ExtCheckCorrectTool::CheckTool}, {}, {}); }
  void OnDisabled() override {
    if (baseDrag) baseDrag->RemoveEvents({this, &ExtCheckCorrectTool::CheckTool}, {}, {});
  }

 private:
  void CheckTool() {
    // Without steps nothing is judged: no praise, no lost heart, and the drag goes on.
    if (_correctSteps.empty()) return;
    auto isPlaying = [](const Ref<Step>& step) { return step && step->StepState() == StepState::Playing; };
    // One playing step is enough: if the first of two is over and the second plays, the pick is
    // correct.
    if (std::ranges::any_of(_correctSteps, isPlaying)) return HeartHandler::Instance().Correct();
    // Let go before the shake, so that finger and shake don't both move the object.
    baseDrag->ForceReleaseDrag();
    _judge.Shake(baseDrag->Object(), {this, [this] { Object().SetAngles(_baseRotation); }});
    HeartHandler::Instance().Wrong();
  }

  std::vector<Ref<Step>> _correctSteps;
  Vec3 _baseRotation;
  PickJudge _judge;

  BOOST_DESCRIBE_CLASS(ExtCheckCorrectTool, (BaseExtendDrag), (), (), (_correctSteps))
};
CONTENT_TYPE(ExtCheckCorrectTool);

// Lifts the object above the others while it is held, and hides its shadow.
class ExtSorting : public BaseExtendDrag {
 public:
  static constexpr int ORDER = 50;

  void OnWake() override {
    BaseExtendDrag::OnWake();
    if (Ref<DrawGroup> group = Object().Get<DrawGroup>()) {
      _lift.Remember(*group);
    } else {
      _lift.RememberBelow(Object());
    }
  }
  void OnEnabled() override {
    baseDrag->AddEvents({this, &ExtSorting::Lift}, {}, {this, &ExtSorting::LayDown});
    // A return home lays the object down too, not just the release.
    baseDrag->OnResetPosDone.Add(this, &ExtSorting::LayDown);
  }
  void OnDisabled() override {
    if (baseDrag) {
      baseDrag->RemoveEvents({this, &ExtSorting::Lift}, {}, {this, &ExtSorting::LayDown});
      baseDrag->OnResetPosDone.Remove(this, &ExtSorting::LayDown);
    }
    // If it is disabled while held, the object would otherwise keep its raised order and hidden
    // shadow.
    LayDown();
  }

 private:
  void Lift() {
    if (_shadowObject) _shadowObject->SetActive(false);
    // A second lift without a laying down between them starts from the remembered order, not from
    // the raised one.
    _lift.Restore();
    // The flag decides, not the value: a forced order of 0 is used as 0 and not replaced by 50.
    _lift.Raise(_isForceOrder ? _forceOrder : ORDER);
  }
  void LayDown() {
    _lift.Restore();
    if (_shadowObject) _shadowObject->SetActive(true);
  }

  bool _isForceOrder = false;
  int _forceOrder = 0;
  Ref<SceneObject> _shadowObject;
  SortingLift _lift;

  BOOST_DESCRIBE_CLASS(ExtSorting, (BaseExtendDrag), (), (), (_isForceOrder, _forceOrder, _shadowObject))
};
CONTENT_TYPE(ExtSorting);
