/*
 * Changes the level table or the files behind it and checks how the level manager copes: downloads
 * that fail or succeed, a missing entry, a broken template, a trial level. A small server in the
 * test itself stands for the download source. The tests need the started shell, because the
 * outcome is read from its screens, the player's record and the logged errors. The last test is
 * about cleaning up, and checks that what a level set going elsewhere stops when it is left.
 */
#include <thread>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "game/framework/AudioManager.h"
#include "game/framework/UIManager.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"
#include "game/shell/progress/LevelConfig.h"
#include "game/shell/progress/UserData.h"
#include "game/shell/screens/ConfirmSkipCutscenePopupUI.h"
#include "game/shell/screens/LevelItemUI.h"
#include "game/shell/start/MainManager.h"
#include "tests/publisher/TestServer.h"
#include "tests/shell/ShellPlay.h"

class LevelTableTest : public ShellPlay {
 protected:
  static LevelManager& Levels() { return LevelManager::Instance(); }
  // Hands out the table in use and not a copy, so a test changes entries before it plays them.
  static LevelConfigSO& Table() { return *DataManager::Instance().GetConfig<LevelConfigSO>(); }
  static Tovari::SaveData::UserSaveData& Record() { return Tovari::SaveData::UserData::Player().Data(); }
};

TEST_F(LevelTableTest, ALevelIsDownloadedOnceAndThenPlayed) {
  std::string body = "no level at all";
  // The answer is made from body at the time of the request, so changing the text later changes
  // what the second download gets.
  TestServer server([&](const TestServer::Request&) { return TestServer::Answer{.body = body}; });
  LevelConfig& config = *Table().Find(1);
  config.IsAssetBundleLevel = true;
  config.BundleLink = server.Address() + "/one";
  config.HintIconStrings = {"Tip", "Missing"};

  // Whoever asks meanwhile waits for the same download.
  auto fetch = [&] {
    int told = 0;
    bool isThere = false;
    Callback<const AssetBundle*> onDone([&](const AssetBundle* bundle) {
      ++told;
      isThere = bundle;
    });
    for (int i = 0; i < 2; ++i) Levels().DownloadLevel(1, {}, onDone);
    // The download needs real time, hence the sleep beside each frame. The limit turns an answer
    // that never comes into a failed test instead of an endless one.
    for (int i = 0; i < 5000 && told < 2; ++i) {
      World::Frame();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(told, 2);
    return isThere;
  };
  EXPECT_FALSE(fetch());
  // What can't be read as a level must not stay on disk, or the next try would find it there and
  // fail again.
  EXPECT_FALSE(std::filesystem::exists(AssetBundleLoader::GetLocalBundlePath("Level_1")));
  EXPECT_EQ(errors.size(), 1u);
  body = R"json({
    "art": { "Tip": "<svg viewBox='0 0 9 9'><path d='M0 0h9v9z'/></svg>" },
    "Level_1": {
      "camera": 10, "GameLevel": { "stepList": "Step" },
      "children": { "Step": { "Step": { "OnEndStep": ["HeartHandler.Correct()", "LevelManager.WinLevel(0.5)"] } } } } })json";
  EXPECT_TRUE(fetch());
  // Four calls made two requests: one for the failed pair and one for the good pair.
  EXPECT_EQ(server.Requests().size(), 2u);

  AssetBundleLoader::UnloadAll();  // as after a restart
  Tap("Cell 0 to 2/Level1/Card");
  EXPECT_FALSE(Shows("Home"));
  ASSERT_TRUE(Levels().CurLevelInstance());
  // Two hints are named in the table, but the bundle has art for "Tip" alone.
  EXPECT_EQ(Levels().CurLevelInstance()->GetFullHint().size(), 1u);
  // The level's own data calls WinLevel when this step ends, so the win below proves that the
  // downloaded events work.
  Find("Level_1/Step").Get<Step>()->EndStep();
  Wait(2);
  EXPECT_TRUE(Shows("Win"));
  EXPECT_EQ(Record().StarAmount, 3);
  errors.clear();  // one hint was missing
  AssetBundleLoader::UnloadAll();
}

TEST_F(LevelTableTest, AfterALossTheNextLevelIsFetchedAtHome) {
  TestServer server([&](const TestServer::Request&) { return TestServer::Answer{500}; });
  // A level that must be fetched can't start right after the loss, so the button leads home and
  // the download runs there.
  Table().Find(2)->IsAssetBundleLevel = true;
  Table().Find(2)->BundleLink = server.Address() + "/two";
  std::string told;
  // Texts are strung together, so a second toast would spoil the comparison below.
  Device::OnToast([&](const std::string& text) { told += text; });
  Levels().PlayLevel(1);
  AudioManager::Instance().PlaySound(ESound::SFX_Fire, 1, 0, true);
  Levels().LoseLevel();
  Wait(1);
  Tap("Lose/Panel/NextForVideo");
  Wait(0.5f);
  EXPECT_TRUE(Shows("Home"));
  // The looping sound must be gone altogether and not just paused, or it could come back at home.
  EXPECT_FALSE(AudioManager::Instance().HasSound(ESound::SFX_Fire));
  EXPECT_FALSE(Shows("Gameplay"));

  // It breaks off on the way.
  Find("Cell 0 to 2/Level2").Get<LevelItemUI>()->UpdateDownloadProgress(0.4f);
  for (int i = 0; i < 5000 && told.empty(); ++i) {
    World::Frame();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  EXPECT_EQ(told, "Level 2 didn't arrive. Tap it again!");
  EXPECT_FALSE(Find("Cell 0 to 2/Level2/Card/Progress").IsActive());
  EXPECT_EQ(errors.size(), 1u);
  errors.clear();
  // The listener writes to a local string and must be gone before the string is.
  Device::OnToast(nullptr);
}

TEST_F(LevelTableTest, ALevelOnTrialLeavesNoMarkOnTheRecord) {
  CloseApp();
  // Read at the start, so it is set while the app is closed. It is static and is cleared at once,
  // or later starts would open the trial level as well.
  MainManager::firstLevel = "../kits/demos/ConditionKit";
  StartApp();
  MainManager::firstLevel.clear();
  EXPECT_EQ(Levels().CurLevelInstance()->Object().Name(), "ConditionKit");
  Levels().WinLevel(0);
  Wait(2);
  EXPECT_TRUE(Shows("Win"));
  EXPECT_EQ(Record().StarAmount, 0);
  // The one entry was there before; the win added neither a record nor stars.
  EXPECT_EQ(Record().Levels.size(), 1u);
  Tap("Win/Panel/Next");
  Wait(0.2f);
  EXPECT_EQ(Levels().CurLevelConfig()->LevelId, 1);
}

TEST_F(LevelTableTest, AGapInTheTableStopsNobody) {
  // Level 3 now follows level 1 directly, both for the unlocking and for the Next button.
  std::erase_if(Table().Levels(), [](const LevelConfig& config) { return config.LevelId == 2; });
  Levels().PlayLevel(1);
  Levels().WinLevel(0);
  Wait(2);
  EXPECT_TRUE(Tovari::SaveData::UserData::Player().IsLevelUnlocked(3));
  Tap("Win/Panel/Next");
  Wait(0.2f);
  EXPECT_EQ(Levels().CurLevelConfig()->LevelId, 3);
}

TEST_F(LevelTableTest, ALevelThatCannotBeMadeLeadsHome) {
  Table().Find(1)->LevelTemplate.file = "nowhere.json";
  Tap("Cell 0 to 2/Level1/Card");
  EXPECT_TRUE(Shows("Home"));
  EXPECT_FALSE(Levels().CurLevelConfig());
  auto tracks = AudioManager::Instance().Object().FindAll<Framework::MusicChannel>();
  // Home's music plays on a single channel, so the failed start has left no second track running.
  EXPECT_EQ(std::ranges::count_if(tracks, [](const auto& track) { return track->IsPlay; }), 1);
  EXPECT_EQ(errors.size(), 1u);
  errors.clear();
}

TEST_F(LevelTableTest, ALevelsOwnCameraSizeHoldsOverItsKey) {
  Files::Path file = Files::DataFolder() / "close.json";
  // The scene names two sizes, 10 by its key and 6 by its component. The component wins, and does
  // so before any frame has run.
  Files::Write(file, R"({ "Close": { "camera": 10, "GameLevel": {},
                                     "Vessar::AutoResponsive": { "orthographicSize": 6 } } })");
  Table().Find(1)->LevelTemplate.file = file.string();
  Levels().PlayLevel(1);
  EXPECT_NEAR(Camera::Level().Size(), 6, 1e-4f);
}

TEST_F(LevelTableTest, WhatALevelBeganOutsideItselfEndsWithIt) {
  for (bool restarts : {true, false}) {
    SCOPED_TRACE(restarts ? "restart" : "home");
    CameraController& controller = CameraController::Instance();
    Camera& camera = controller.Camera();
    Levels().PlayLevel(1);
    int calls = 0;
    Callback<> count([&] { ++calls; });
    // The moves from here on last a second and are left after half of one. They run on the camera,
    // which outlives the level, so nothing would end them by itself.
    controller.DoPosition(5, 5, 1, count);
    controller.SetSizeWithTween(20, 1, 1, count);
    Turn(camera, 30, 1);
    Sequence(camera).Wait(1).Call(count);
    AudioManager::Instance().PlaySound(ESound::SFX_Coal, 1, 0, true);
    AudioManager::Instance().PlaySound(ESound::SFX_Cat_Talk, 1, 5);
    VibrationManager::Instance().VibrateLoop();
    Levels().StartCutscene(true);
    Levels().SetSkipCutsceneEvent(count);
    Wait(0.5f);

    restarts ? Levels().RestartLevel() : Levels().BackToHomeMenu();
    // Taken right after leaving and compared two seconds later: a size change still running would
    // show as a difference.
    float size = camera.Size();
    // Listens from here on, so the vibration during the level isn't counted, but a loop that goes
    // on would be.
    Device::OnVibrate([&](int, int) { ++calls; });
    // Confirms a skip after the level is gone; the event set by the old level must have been
    // forgotten.
    UIManager::Instance().Get<ConfirmSkipCutscenePopupUI>()->OnSkip();
    Wait(2);
    Device::OnVibrate({});
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(camera.Position().XY(), Vec2());
    EXPECT_EQ(camera.Object().Angle(), 0);
    EXPECT_EQ(camera.Size(), size);
    EXPECT_FALSE(AudioManager::Instance().IsSoundPlaying(ESound::SFX_Coal));
    EXPECT_FALSE(AudioManager::Instance().IsSoundPlaying(ESound::SFX_Cat_Talk));
  }
}
