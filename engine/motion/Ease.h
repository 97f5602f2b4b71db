#pragma once
#include "engine/scene/Describe.h"

// How a change spreads over its time. "In" begins slowly, "Out" ends slowly; "Back" swings a little too far.
enum class EEase {
  Default,  // out-quad; linear for sequences, paths, shakes and punches
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InBack,
  OutBack,
  InOutBack,
  OutBounce,
  OutElastic,
};
BOOST_DESCRIBE_ENUM(EEase, Default, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic,
                    OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart, InBack, OutBack, InOutBack,
                    OutBounce, OutElastic)

// The share of the way that is done when this share of the time is over.
float Eased(EEase ease, float share);
