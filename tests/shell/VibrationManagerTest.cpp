/*
 * Checks when the device is told to vibrate, and how. A listener writes each call into one string
 * as milliseconds and amplitude, which the tests read and empty as they go. The world holds just
 * the managers needed, so time passes only in the frames a test asks for.
 */
#include <gtest/gtest.h>

#include "engine/base/Device.h"
#include "engine/base/Settings.h"
#include "game/framework/LevelRest.h"
#include "game/shell/level/VibrationManager.h"
#include "game/shell/progress/UserData.h"

namespace {

using Tovari::SaveData::UserData;

class VibrationManagerTest : public testing::Test {
 protected:
  void SetUp() override {
    SceneObject& object = World::NewObject("managers");
    DataManager& data = object.Add<DataManager>();
    data.GameDatasList = {object.Add<UserData>()};
    // The player's record is loaded before the manager that asks it for the switch is added.
    data.Init();
    vibration = object.Add<VibrationManager>();
    Device::OnVibrate(
        [this](int milliseconds, int amplitude) { felt += fmt::format("{}/{} ", milliseconds, amplitude); });
  }
  void TearDown() override {
    Device::OnVibrate({});
    Clock::SetTimeScale(1);
    // The save is deleted while its manager still exists, and no test finds the switch of another.
    DataManager::Instance().DeleteSave();
    World::Clear();
  }

  // Empties the string too, so each check covers only what came since the last.
  std::string Felt() { return std::exchange(felt, {}); }
  static void Wait(int frames) {
    for (int i = 0; i < frames; ++i) World::Frame();
  }

  Ref<VibrationManager> vibration;
  std::string felt;
};

TEST_F(VibrationManagerTest, ThePlayersSwitchHolds) {
  vibration->Vibrate();
  vibration->Vibrate(50, 999);
  // An amplitude of 999 is cut to 255, while -1 is passed on as it is.
  EXPECT_EQ(Felt(), "150/-1 50/255 ");
  vibration->SetIsVibrationOn(false);
  EXPECT_FALSE(UserData::Player().HasVibration());
  vibration->Vibrate();
  vibration->VibrateLoop();
  EXPECT_EQ(Felt(), "");

  // A switch in the key-value store starts on, and the player's own still counts.
  vibration->IsKeyValueSave = true;
  EXPECT_TRUE(vibration->IsVibrationOn());
  vibration->Vibrate();
  EXPECT_EQ(Felt(), "");
  vibration->SetIsVibrationOn(false);
  EXPECT_EQ(Settings::GetInt("VibrationManager", 1), 0);
}

TEST_F(VibrationManagerTest, OneLoopPulsesUntilItIsStopped) {
  vibration->StopVibrate();
  vibration->VibrateLoop();
  vibration->VibrateLoop(80, 10);
  // Each loop starts with a pulse at once; the second replaces the first, as the single pulses
  // below show.
  EXPECT_EQ(Felt(), "100/100 80/10 ");
  Clock::SetTimeScale(0);
  Wait(20);
  EXPECT_EQ(Felt(), "");
  Clock::SetTimeScale(1);
  // Long enough for one more pulse, too short for two.
  Wait(7);
  EXPECT_EQ(Felt(), "80/10 ");
  {
    // The level rests until the end of this block, and the loop with it.
    LevelRest::Hold hint;
    hint.Take(false);
    Wait(20);
    EXPECT_EQ(Felt(), "");
  }
  Wait(7);
  EXPECT_EQ(Felt(), "80/10 ");
  vibration->StopVibrate();
  Wait(20);
  EXPECT_EQ(Felt(), "");
}

}  // namespace
