#pragma once
#include "engine/motion/Tween.h"
#include "game/kits/phase/MiniStepBase.h"

// Where one thing goes.
struct MoveInfor {
  Ref<SceneObject> Target;
  Vec3 Position;  // a share of the screen, for want of `MoveTo`
  Vec3 Rotation;
  Vec3 Scale{1, 1, 1};
  Ref<SceneObject> MoveTo;
  BOOST_DESCRIBE_CLASS(MoveInfor, (), (Target, Position, Rotation, Scale, MoveTo), (), ())
};

// Shows things and moves them into place; over when all have arrived. It serves as a step of a level and as a
// mini step of a phase.
class MoveObject : public MiniStepBase {
 public:
  MoveObject() { onlyShows = true; }
  void StartStep() override;

 protected:
  std::vector<MoveInfor> moveInforList;
  float moveTime = 0;

 private:
  void CountArrival();

  int _arrivedCount = 0;

  BOOST_DESCRIBE_CLASS(MoveObject, (MiniStepBase), (), (moveInforList, moveTime), ())
};

class MoveObject_2 : public MoveObject {
  BOOST_DESCRIBE_CLASS(MoveObject_2, (MoveObject), (), (), ())
};
