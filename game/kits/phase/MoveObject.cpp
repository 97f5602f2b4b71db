/*
 * Starts a move, a turn and a scaling for each entry and ends the step when all have arrived.
 */
#include "game/kits/phase/MoveObject.h"

#include "engine/draw/Camera.h"

CONTENT_TYPE(MoveObject);
CONTENT_TYPE(MoveObject_2);

void MoveObject::StartStep() {
  MiniStepBase::StartStep();
  _arrivedCount = 0;
  // Without entries no arrival would ever be counted to end the step.
  if (moveInforList.empty()) return EndStep();
  for (const MoveInfor& infor : moveInforList) {
    SceneObject& target = *infor.Target;
    Vec3 goal = infor.MoveTo ? infor.MoveTo->Position() : Camera::Level().ViewToWorld(infor.Position.XY());
    target.SetActive(true);
    Move(target, goal.WithZ(0), moveTime);
    Turn(target, infor.Rotation.z, moveTime);
    // All three take moveTime, so one report per entry is enough: with 3 entries the third ends
    // the step.
    Scale(target, infor.Scale, moveTime).OnComplete({this, &MoveObject::CountArrival});
  }
}

void MoveObject::CountArrival() {
  if (++_arrivedCount == static_cast<int>(moveInforList.size())) EndStep();
}
