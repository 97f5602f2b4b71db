#include "game/kits/taping/TapeStrip.h"

#include "game/kits/common/GlideHome.h"
#include "game/kits/condition/Draggable.h"

CONTENT_TYPE(TapeStrip);

void TapeStrip::Unroll(SceneObject& roll, float length, int order, Turn across) {
  Ref<Vessar::Draggable> draggable = roll.Get<Vessar::Draggable>();
  draggable->Lock();
  if (!_vertical) roll.SetAngle(across.angle);
  _renderer->SetOrder(order);
  GlideHome::To(roll, Position().XY());

  auto lay = [this, draggable](float laid) {
    draggable->SetPosition(Position().XY() + (_vertical ? Vec2(0, -laid) : Vec2(laid, 0)));
    // A height of 0 would show the picture at its own.
    _renderer->SetSize(SizeAt(std::max(laid, 0.001f)));
  };
  auto finish = [this, draggable, across] {
    // Unlocked on its way, it would lay the strips that it crosses.
    draggable->ReturnToStartPosition({&*draggable, [draggable] { draggable->SetInteractable(true); }});
    if (!_vertical) draggable->Object().SetAngle(across.restAngle);
    StepConditionDetector::CountAction.Raise();
  };
  Animate(*this, 0, length, _time, lay).OnComplete({this, finish});
}
