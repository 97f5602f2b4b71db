#pragma once
#include <array>

#include "game/framework/Sounds.h"

// What the shell's parts agree on.
namespace Define {

namespace TimeLength {
constexpr float LOADING_TIME = 3;
constexpr float WHAT_A_PITY_TIME = 4;  // the countdown of the second heart-out popup
}  // namespace TimeLength

namespace SceneName {
constexpr const char* HOME = "Home";
constexpr const char* LOADING = "Loading";
constexpr const char* GAME = "Game";
}  // namespace SceneName

namespace Constant {
constexpr int DEFAULT_LEVEL_ID = 1;
constexpr int TRIAL_LEVEL_ID = 0;  // of a level that isn't in the table: no result of it is kept
constexpr int SKIP_LEVEL_STAR = 1;
constexpr int MAX_STAR = 3;
constexpr int PRICE = 3;  // stars for a level or a hint
}  // namespace Constant

inline constexpr EMusic BGM_MAIN = EMusic::BGM_Main;
inline constexpr std::array BGM_GAMEPLAY_ARRAY = {EMusic::BGM_Gameplay_1, EMusic::BGM_Gameplay_2,
                                                  EMusic::BGM_Gameplay_3, EMusic::BGM_Gameplay_4};

}  // namespace Define
