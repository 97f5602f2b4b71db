#include "engine/draw/Picture.h"

// Points to where the sector behind it ends.
class ClockHand : public Component {
 public:
  void OnFrame() override { Object().SetLocalAngles({0, 0, -360 * _sector->FillAmount()}); }

 private:
  Ref<Picture> _sector;

  BOOST_DESCRIBE_CLASS(ClockHand, (Component), (), (), (_sector))
};
CONTENT_TYPE(ClockHand);
