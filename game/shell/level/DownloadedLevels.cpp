#include "engine/scene/Foreign.h"
#include "game/framework/AudioManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/TutorialHandle.h"
#include "game/shell/level/VibrationManager.h"

namespace {

// What a downloaded level may be made of. It is won and lost like any other, but it can't spend, skip, report
// or change the player's settings.
const Foreign::Open open({"game/kits/", "game/levels/"},
                         {&ContentTypeOf<GameLevel>, &ContentTypeOf<Step>, &ContentTypeOf<TutorialHandle>,
                          &ContentTypeOf<BoxChat>},
                         {{&ContentTypeOf<LevelManager>,
                           {"BeginEnding", "WinLevel", "WinLevelWithoutOutro", "LoseLevel", "StartCutscene",
                            "EndCutscene"}},
                          {&ContentTypeOf<HeartHandler>, {"Wrong", "Correct", "ReadyForNextStep"}},
                          {&ContentTypeOf<CameraController>, {"SetPosition", "SetSize", "SetSizeHasClamp"}},
                          {&ContentTypeOf<AudioManager>, {"PlaySound", "StopSound"}},
                          {&ContentTypeOf<VibrationManager>, {"Vibrate", "VibrateLoop", "StopVibrate"}}});

}  // namespace
