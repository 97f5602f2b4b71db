/*
 * Passes vibrations on to the device while the switch is on. IsKeyValueSave decides where that
 * switch is read and written, and VibrateDevice asks the player's record again before each pulse.
 * A loop is a routine kept in _loopVibrateRoutine, through which StopVibrate ends it.
 */
#include "game/shell/level/VibrationManager.h"

#include "engine/base/Device.h"
#include "engine/base/Settings.h"
#include "game/framework/LevelRest.h"
#include "game/shell/progress/UserData.h"

namespace Framework {
namespace {

using Tovari::SaveData::UserData;

// Where a level is tried out alone there is no player, and it vibrates.
bool PlayerWantsVibration() {
  Ref<UserData> player = DataManager::Instance().GetData<UserData>();
  return !player || player->HasVibration();
}

// The player's own switch holds for every vibration, wherever the manager keeps its switch.
void VibrateDevice(std::int64_t milliseconds, int amplitude) {
  if (!PlayerWantsVibration()) return;
  // Only -1 passes unchanged; the rest is brought into range, so 0 becomes 1 and 300 becomes 255.
  Device::Vibrate(static_cast<int>(milliseconds), amplitude == -1 ? -1 : std::clamp(amplitude, 1, 255));
}

}  // namespace

bool VibrationManager::IsVibrationOn() const {
  // A key that was never saved counts as on.
  return IsKeyValueSave ? Settings::GetInt(SaveKey, 1) == 1 : PlayerWantsVibration();
}

void VibrationManager::SetIsVibrationOn(bool isOn) {
  if (IsKeyValueSave) {
    Settings::SetInt(SaveKey, isOn ? 1 : 0);
  } else {
    UserData::Player().SetVibration(isOn);
  }
}

void VibrationManager::Vibrate(std::int64_t milliseconds, int amplitude) {
  if (IsVibrationOn()) VibrateDevice(milliseconds, amplitude);
}

void VibrationManager::VibrateLoop(std::int64_t timeEachVibrate, int amplitude) {
  if (!IsVibrationOn()) return;
  // Ends the earlier loop, or two would pulse at once.
  _loopVibrateRoutine.Stop();
  _loopVibrateRoutine = StartRoutine(RepeatVibration(timeEachVibrate, amplitude));
}

Task VibrationManager::RepeatVibration(std::int64_t timeEachVibrate, int amplitude) {
  while (true) {
    // A rest only leaves out pulses; the routine lives on, and so the vibration returns by itself.
    if (!LevelRest::IsOn()) VibrateDevice(timeEachVibrate, amplitude);
    co_await Seconds(0.1);
  }
}

void VibrationManager::StopVibrate() { _loopVibrateRoutine.Stop(); }

void VibrationManager::Haptic(EHapticType) { IsVibrationOn(); }

CONTENT_TYPE(VibrationManager);

}  // namespace Framework
