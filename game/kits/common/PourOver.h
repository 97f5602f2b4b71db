#pragma once
#include "game/kits/common/TiltPour.h"
#include "game/kits/common/ToolDrag.h"

// Beside a draggable, and after it in the template: while it is held over the vessel it pours, until enough
// has flowed. The finger carries only the handle. Its body, `_way.vessel`, is a child, which pours from
// `_place` and then comes back into the hand, so that the stream falls where it should.
class PourOver : public Component {
 public:
  Event<> OnPouring;        // the stream is full; what fills meanwhile goes on
  Event<> OnPausePouring;   // it has stopped
  Event<> OnPourCompleted;  // it was enough, and nothing more will flow

  void OnWake() override;
  void OnFrame() override;

 private:
  void PlaceBody(bool isOver);

  Ref<ToolDrag> _tool = ".";
  Ref<Picture> _vessel;  // held anywhere on its box
  Ref<SceneObject> _place;
  float _seconds = 1.5f;  // of the full stream, however often it was broken off
  TiltPour::Way _way;
  float _flowed = 0;
  float _share = 0;  // of the way from the hand to the place
  Vec3 _inHand;

  BOOST_DESCRIBE_CLASS(PourOver, (Component), (OnPouring, OnPausePouring, OnPourCompleted), (),
                       (_tool, _vessel, _place, _seconds, _way))
};
