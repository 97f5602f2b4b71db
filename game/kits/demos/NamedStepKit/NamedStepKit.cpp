/*
 * A level of three steps that hand over to each other by name. The level gives its steps to the
 * step controller, switches the drag controller on and sets the first step. Each step then sets
 * the next once its own task is done, and the last one wins the level. A name given to `SetStep`
 * must match the string that the wanted step returns from `Id`, so the two have to be changed
 * together.
 */
#include "game/kits/named/DraggableItem.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace NamedStepKit {

// Names the first step. From then on each step names the next.
class NamedStepKit : public Core::LevelController {
 public:
  void StartLevel() override {
    Core::LevelController::StartLevel();
    // The steps are handed over before one of them is asked for by name.
    _stepController->Init(_steps);
    _dragController->SetIsUpdate(true);
    _stepController->SetStep("Spread");
  }

 private:
  Ref<Core::StepController> _stepController = ".";
  Ref<Cooking::Core::DragController> _dragController = ".";

  BOOST_DESCRIBE_CLASS(NamedStepKit, (Core::LevelController), (), (), (_stepController, _dragController))
};
CONTENT_TYPE(NamedStepKit);

// The knife spreads butter.
class Spread : public Core::Step {
 public:
  std::string Id() const override { return "Spread"; }
  void OnEnter() override {
    Core::Step::OnEnter();
    _knife->OnDragCompleted({this, [this] { _stepController->SetStep("Garnish"); }});
  }

 private:
  Ref<DraggableScratchItem> _knife;

  BOOST_DESCRIBE_CLASS(Spread, (Core::Step), (), (), (_knife))
};
CONTENT_TYPE(Spread);

// A sprig of herbs is dropped on the bread.
class Garnish : public Core::Step {
 public:
  std::string Id() const override { return "Garnish"; }
  // The event is static and shared by all listeners, so the step hooks itself only while it is
  // enabled and does not react to drops made during another step.
  void OnEnabled() override { Cooking::Core::DragController::OnDrop.Add(this, &Garnish::OnDrop); }
  void OnDisabled() override { Cooking::Core::DragController::OnDrop.Remove(this, &Garnish::OnDrop); }

 private:
  void OnDrop(Cooking::Core::DraggableItem& item) {
    // The event brings whichever item was dropped, so it is compared by address with the herb
    // before the place is checked.
    if (_herb != &item || !CameraController::IsWithinBounds(*_bread)) return;
    _herb->Object().SetActive(false);
    _herbOnBread->SetActive(true);
    _stepController->SetStep("Outro");
  }

  Ref<Cooking::Core::DraggableItem> _herb;
  Ref<SceneObject> _herbOnBread;
  Ref<Picture> _bread;

  BOOST_DESCRIBE_CLASS(Garnish, (Core::Step), (), (), (_herb, _herbOnBread, _bread))
};
CONTENT_TYPE(Garnish);

class Outro : public Core::Step {
 public:
  std::string Id() const override { return "Outro"; }
  void OnEnter() override {
    Core::Step::OnEnter();
    LevelManager::Instance().WinLevel(1);
  }

  BOOST_DESCRIBE_CLASS(Outro, (Core::Step), (), (), ())
};
CONTENT_TYPE(Outro);

}  // namespace NamedStepKit
