#pragma once

// Work that has come so far, as a share of the whole, looks finished: whoever lets go then needn't take it up
// again, and the rest goes by itself.
constexpr float kLooksFinished = 0.9f;
