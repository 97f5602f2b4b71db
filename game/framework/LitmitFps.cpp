#include "engine/base/Log.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Describe.h"

// Asks for a frame rate. The game's own is the only one there is, since levels count frames.
class LitmitFps : public Component {
 public:
  void OnFirstFrame() override {
    int rate = static_cast<int>(std::lround(1 / Clock::kFrame));
    if (targetFrameRate != rate) Log::Warning(fmt::format("The game runs at {} frames a second.", rate));
  }

 private:
  int targetFrameRate = 60;

  BOOST_DESCRIBE_CLASS(LitmitFps, (Component), (), (), (targetFrameRate))
};
CONTENT_TYPE(LitmitFps);
