#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/kits/phase/DragAndDropByCollider.h"
#include "game/kits/phase/MiniStepBase.h"

namespace Tovari::TanghuluLevel {

class Stick : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Stick, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Stick);

// The tray. Its slots are filled in their order, whichever stick comes.
class StickHolder : public Component {
 public:
  // Ask HasRoom() first: once the tray is full the index is past the end, and at() throws.
  Ref<SceneObject> GetCurrentStickPlacing() const { return _tfStickList.at(_currentIndex); }
  int NextStick() { return ++_currentIndex; }
  bool CanHaveNextStick(int index) const { return index < std::ssize(_tfStickList); }
  bool HasRoom() const { return CanHaveNextStick(_currentIndex); }

 private:
  std::vector<Ref<SceneObject>> _tfStickList;
  int _currentIndex = 0;

  BOOST_DESCRIBE_CLASS(StickHolder, (Component), (), (), (_tfStickList))
};
CONTENT_TYPE(StickHolder);

class PutStickToTray : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    for (const auto& stick : draggableObjects) {
      auto letGo = [stick] {
        Turn(*stick, 0, 0.1f).Local();
        stick->ResetPosition();
      };
      stick->SetCallbackWithAction({this, [stick] { Turn(*stick, 90, 0.1f).Local(); }}, {}, {this, letGo});
      stick->SetCallbackDone({this, [this, stick] { Lay(stick); }});
    }
  }

 private:
  void Lay(Ref<DraggableObject> stick) {
    // A stick that finds the tray full keeps its events, so letting go still straightens it and
    // sends it home.
    if (!_stickHolder->HasRoom()) return;
    stick->SetActiveDrag(false);
    stick->RemoveAllEvent();
    Ref<SceneObject> slot = _stickHolder->GetCurrentStickPlacing();
    // The slot is read before NextStick() moves the index on, and both happen at the drop, not on
    // landing. A stick dropped while another is still sliding therefore gets the next slot. With
    // three slots the sticks hold 1, 2 and 3, and just the one with 3 ends the step.
    auto land = [this, stick, slot, next = _stickHolder->NextStick()] {
      AudioManager::Instance().PlaySound(ESound::Tanghulu_Stick);
      stick->Object().SetActive(false);
      slot->SetActive(true);
      if (!_stickHolder->CanHaveNextStick(next)) EndStep();
    };
    Move(*stick, slot->Position(), 0.2f).OnComplete({this, land});
  }

  Ref<StickHolder> _stickHolder;

  BOOST_DESCRIBE_CLASS(PutStickToTray, (MiniStepBase), (), (), (_stickHolder))
};
CONTENT_TYPE(PutStickToTray);

// Lies unseen over a basket, and shows a piece of fruit while it is held.
class Topping : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(Topping, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(Topping);

class StickInTray : public Component {
 public:
  // Call it while CanSkewer() is true. Each piece needs an end position at the same index, or at()
  // throws.
  void StartSkewer() {
    SceneObject& piece = *_tfToppings.at(_currentToppingCount);
    piece.SetPosition(_tfStartPosition->Position());
    piece.SetActive(true);
    // Just the height changes, so the start position also decides where the piece sits sideways.
    // The count goes up at once, without waiting for the slide.
    MoveY(piece, _tfEndPosition.at(_currentToppingCount)->Position().y, _moveTime);
    ++_currentToppingCount;
  }

  bool CanSkewer() const { return _currentToppingCount < std::ssize(_tfToppings); }

 private:
  Ref<SceneObject> _tfStartPosition;
  std::vector<Ref<SceneObject>> _tfEndPosition;
  std::vector<Ref<SceneObject>> _tfToppings;
  int _currentToppingCount = 0;
  float _moveTime = 0.5f;

  BOOST_DESCRIBE_CLASS(StickInTray, (Component), (), (),
                       (_tfStartPosition, _tfEndPosition, _tfToppings, _moveTime))
};
CONTENT_TYPE(StickInTray);

class PutToppingToStick : public MiniStepBase {
 public:
  void SubcribeEventDrag() override {
    for (const auto& source : draggableObjects) {
      auto letGo = [source] {
        source->GetModel().SetActive(false);
        source->ResetPosition(0.0f);
      };
      source->SetCallbackWithAction({this, [source] { source->GetModel().SetActive(true); }}, {},
                                    {this, letGo});
      source->SetCallbackDone({this, [this, source] { Thread(*source); }});
    }
  }

 private:
  void Thread(DraggableObject& source) {
    if (!_stickInTray->CanSkewer()) return;
    AudioManager::Instance().PlaySound(ESound::Tanghulu_Skewer);
    // The hold is broken off here, so one drag threads one piece and the finger can't go on
    // threading by staying on the stick.
    source.ForceStopDrag();
    _stickInTray->StartSkewer();
    source.SetActiveDrag(false);
    source.GetModel().SetActive(false);
    // CanSkewer() is asked again because StartSkewer() has just counted this piece, so the answer
    // is about the next one. After the last piece it is false.
    source.ResetPosition(_stickInTray->CanSkewer(), 0.1f);
    if (_stickInTray->CanSkewer()) return;
    source.RemoveAllEvent();
    // The basket leaves to the left while the step ends without waiting for it. AtSpeed() makes
    // the value a speed: at 1, a way of 6 units takes 6 seconds.
    MoveX(*_tfBasket, Camera::Level().ViewToWorld({-0.5f, 0}).x, _moveTime).AtSpeed();
    EndStep();
  }

  Ref<StickInTray> _stickInTray;
  Ref<SceneObject> _tfBasket;
  float _moveTime = 1;  // the basket's speed, in units a second

  BOOST_DESCRIBE_CLASS(PutToppingToStick, (MiniStepBase), (), (), (_stickInTray, _tfBasket, _moveTime))
};
CONTENT_TYPE(PutToppingToStick);

}  // namespace Tovari::TanghuluLevel
