/*
 * Takes the save manager through simulated starts, pauses, damaged storage and killed processes,
 * once for each way of saving. Start() rebuilds the world from what was stored and returns the
 * purse, whose coins tell what survived. In between, tests save by pausing the app and then change
 * the stored record, its ".good" copy or the device's id. The expected result is the last saved
 * value, or the defaults when nothing usable is left.
 */
#include <gtest/gtest.h>

#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "engine/base/Base64.h"
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/RecordJson.h"
#include "engine/base/Settings.h"
#include "game/framework/DataManager.h"
#include "tests/HeardLog.h"

namespace {

struct Coins {
  int Gold = 1;
  std::vector<std::string> Names{"a \"b\""};
  BOOST_DESCRIBE_CLASS(Coins, (), (Gold, Names), (), ())
};

// `told` lists which calls the manager made and in what order. Saving isn't listed, so NewData()
// shows up as "new" alone although it saves too.
class Purse : public GameData {
 public:
  Coins coins;
  std::string told;

  void Initiate() override { told += "initiate "; }
  void NewData() override {
    told += "new ";
    coins = {};
    SaveData();
  }
  void LoadData() override {
    told += "load ";
    coins = DataManager::Instance().LoadData<Coins>(GetName());
  }
  void SaveData() override { DataManager::Instance().SaveData(GetName(), coins); }
  std::string GetName() override { return "Game.Purse"; }

  BOOST_DESCRIBE_CLASS(Purse, (GameData), (), (), ())
};

class Pocket : public Purse {};

class DataManagerTest : public testing::TestWithParam<ESaveType> {
 protected:
  void TearDown() override {
    // Deleting comes when the purse is gone from the world. A record left behind would make the
    // next test load where it expects a new one.
    World::Clear();
    DataManager::Instance().DeleteSave();
    World::Clear();
  }

  // What a start of the app does.
  Purse& Start() {
    // Ends the run before, along with the purse that an earlier Start() returned. The reload drops
    // what Settings holds in memory, so that only what was written down counts.
    World::Clear();
    Settings::Reload();
    SceneObject& object = World::NewObject("saves");
    DataManager& manager = object.Add<DataManager>();
    Purse& purse = object.Add<Purse>();
    manager.SaveType = GetParam();
    manager.GameDatasList = {purse};
    // Needs the save type and the list in place: it loads the record or makes a new one, and calls
    // Initiate() after that.
    manager.Init();
    return purse;
  }

  static Files::Path File() { return Files::DataFolder() / "Save" / "Game.Purse"; }
  static Files::Path GoodCopy() { return File().concat(".good"); }
  std::string Stored() const {
    if (GetParam() == ESaveType::KeyValueStore) return Settings::GetText("Game.Purse");
    return Files::Read(File()).value();
  }
  void Store(const std::string& text) {
    if (GetParam() == ESaveType::File) return void(Files::Write(File(), text));
    Settings::SetText("Game.Purse", text);
    // The next Start() reloads the settings and would lose a text that was only set.
    Settings::Save();
  }
};

TEST_P(DataManagerTest, ARecordIsMadeOnceAndReadBackLater) {
  Purse& first = Start();
  EXPECT_EQ(first.told, "new initiate ");
  first.coins.Gold = 7;
  // Pausing saves and resuming doesn't: the 8 set in between is lost, and the next start finds 7.
  World::AppPause(true);
  first.coins.Gold = 8;
  World::AppPause(false);

  std::string plain = R"({"Gold":7,"Names":["a \"b\""]})";
  if (GetParam() == ESaveType::KeyValueStore) {
    EXPECT_EQ(Stored(), Base64::Encode(plain));
  } else {
    // In a file the text is combined by XOR with the device's id, repeated over its length, so the
    // same XOR gives back the plain byte.
    std::string key = Device::Id(), scrambled = Stored();
    ASSERT_EQ(scrambled.size(), plain.size());
    for (std::size_t i = 0; i < plain.size(); ++i) EXPECT_EQ(scrambled[i] ^ key[i % key.size()], plain[i]);
  }

  Purse& second = Start();
  EXPECT_EQ(second.told, "load initiate ");
  EXPECT_EQ(second.coins.Gold, 7);
  second.coins.Gold = 9;
  World::AppQuit();
  EXPECT_EQ(Start().coins.Gold, 9);
}

TEST_P(DataManagerTest, AnyBytesAreSurvivedAndKeptAside) {
  for (std::string bytes : {"", "garbage", "AAAA", "====", "\x01\xff\x80", "e30", "bnVsbA==", "W10="}) {
    Start();
    Store(bytes);
    // With the same bytes in the copy there is nothing to fall back on. The record still counts as
    // existing, so it is loaded, not made new, and yields the defaults.
    Files::Write(GoodCopy(), bytes);
    HeardLog log;
    Purse& purse = Start();
    EXPECT_EQ(purse.told, "load initiate ") << bytes;
    EXPECT_EQ(purse.coins.Gold, 1) << bytes;
    EXPECT_NE(log.Take().find("starts anew"), std::string::npos) << bytes;
  }
  if (GetParam() == ESaveType::KeyValueStore) return;
  // A folder in the file's place must not keep later saves away.
  std::filesystem::remove(File());
  // The folder inside keeps this one from being empty, so a plain remove would fail on it.
  std::filesystem::create_directories(File() / "strange");
  Start().coins.Gold = 5;
  World::AppPause(true);
  EXPECT_EQ(Start().coins.Gold, 5);
}

TEST_P(DataManagerTest, ASpoiledRecordFallsBackOnTheLastGoodOne) {
  Start().coins.Gold = 7;
  World::AppPause(true);
  const std::string good = Stored();
  // The long row of brackets would take a reader that calls itself for each nesting 200,000 levels
  // deep.
  std::vector<std::string> spoiled{"", good + "!", good.substr(1), std::string(200'000, '[')};
  // Among these are names and digits that still read well.
  for (std::size_t i = 0; i < 14; ++i) spoiled.emplace_back(good)[i] ^= 1;
  for (const std::string& bytes : spoiled) {
    Store(bytes);
    HeardLog log;
    EXPECT_EQ(Start().coins.Gold, 7) << bytes.substr(0, 40);
    EXPECT_NE(log.Take().find("last good copy"), std::string::npos);
  }

  // The copy never takes the place of a whole record: neither spoiled, nor where an older save is put back.
  Start().coins = {.Gold = 12, .Names = {}};
  World::AppPause(true);
  Store(good);
  EXPECT_EQ(Start().coins.Gold, 7);
  World::AppPause(true);
  std::string copy = Files::Read(GoodCopy()).value();
  copy[copy.size() - 4] ^= 1;
  Files::Write(GoodCopy(), copy);
  EXPECT_EQ(Start().coins.Names, Coins().Names);
}

// One whole text and one whole id are enough, wherever they stand.
TEST_P(DataManagerTest, DamageInSeveralFilesCostsNothing) {
  enum Place { None, Sum, Id, Text };
  struct Damage {
    bool record;
    Place copy;
    bool deviceId;
  };
  // With {false, Text, true} the text comes from the record and the id from the copy; with {true,
  // Id, false} the text comes from the copy and the id from the device's file.
  const Damage cases[] = {{true, None, false}, {true, None, true},  {true, Sum, false},
                          {true, Id, false},   {false, Text, true}, {false, Sum, true}};
  Files::Path device = Files::DataFolder() / "device-id";
  // The fixed seed gives the same sequence of damage in every run.
  std::mt19937 chance(1);
  auto spoil = [&](std::string text, std::size_t start, std::size_t end) {
    for (int i = 0; i < 2; ++i)
      text.at(start + chance() % (end - start)) ^= static_cast<char>(1 + chance() % 127);
    return text;
  };
  for (int i = 0; i < 60; ++i) {
    const Damage& damage = cases[i % std::size(cases)];
    Purse& purse = Start();
    // Gold differs in each of the 60 rounds, so a value left over from an earlier one can't pass.
    purse.coins = {.Gold = 10 + i % 90, .Names = {"Names"}};
    World::AppPause(true);
    std::string copy = Files::Read(GoodCopy()).value();
    // The copy starts with eight characters of sum and a separator, then comes the id up to a line
    // break, then the text. Searching from 9 skips the separator.
    std::size_t text = copy.find('\n', 9) + 1;
    const std::pair<std::size_t, std::size_t> places[] = {{}, {0, 8}, {9, text - 1}, {text, copy.size()}};
    if (damage.record) Store(spoil(Stored(), 0, Stored().size()));
    if (damage.copy)
      Files::Write(GoodCopy(), spoil(copy, places[damage.copy].first, places[damage.copy].second));
    if (damage.deviceId) Files::Write(device, spoil(Device::Id(), 0, 32));
    HeardLog log;
    Purse& next = Start();
    ASSERT_EQ(next.coins.Gold, 10 + i % 90) << i;
    ASSERT_EQ(next.coins.Names, std::vector<std::string>{"Names"}) << i;
    std::filesystem::remove(device);
  }
}

// Each of them tells what the other has lost.
TEST_P(DataManagerTest, ADamagedRecordAndADamagedCopyMendEachOther) {
  Files::Path device = Files::DataFolder() / "device-id";
  Start().coins = {.Gold = 1234, .Names = {"Cook", "Baker", "Barber"}};
  World::AppPause(true);
  const std::string record = Stored();
  const std::string copy = Files::Read(GoodCopy()).value();
  const std::string id = Device::Id();
  const std::size_t text = copy.find('\n', 9) + 1;
  auto spoiled = [](std::string bytes, std::size_t place) {
    bytes.at(place) ^= 1;
    return bytes;
  };
  auto expectAll = [this](std::size_t place) {
    Purse& purse = Start();
    EXPECT_EQ(purse.coins.Gold, 1234) << place;
    EXPECT_EQ(purse.coins.Names.size(), 3u) << place;
  };
  const std::size_t length = copy.size() - text;
  for (std::size_t beside : {std::size_t{5}, length / 2}) {
    for (std::size_t i = 0; i < record.size(); ++i) {
      Store(spoiled(record, i));
      // Hits the copy at the same relative place as the record, moved on by `beside`, so that the
      // two don't lose the same spot. With a record of 100 bytes, a text of 75 and i = 40 that is
      // 30 + 5 = 35.
      Files::Write(GoodCopy(), spoiled(copy, text + (i * length / record.size() + beside) % length));
      expectAll(i);
    }
  }
  for (std::size_t i = 0; i < id.size(); ++i) {
    Files::Write(device, spoiled(id, i));
    // Here both ids are damaged, 20 characters apart: for i = 15 the copy's is hit at 35 % 32 = 3.
    Files::Write(GoodCopy(), spoiled(copy, 9 + (i + 20) % id.size()));
    Store(record);
    expectAll(i);
  }
}

TEST_P(DataManagerTest, ARecordThatMissesAPieceIsNoOlderOne) {
  Purse& purse = Start();
  purse.coins.Names.assign(50, "coin");
  World::AppPause(true);
  // So much that what is left can still be read.
  bool isFile = GetParam() == ESaveType::File;
  std::string bytes = isFile ? Stored() : Base64::Decode(Stored()).value();
  // An entry "coin" with its quotes and comma is 7 bytes and the id is 32, so this cuts 32 whole
  // entries and seven full turns of the key. What remains unscrambles and parses as 18 names, yet
  // the answer must be the 50 of the copy.
  bytes.erase(60, 7 * 32);
  Store(isFile ? bytes : Base64::Encode(bytes));
  EXPECT_EQ(Start().coins.Names.size(), 50u);
}

// The copy is the newer one then, and there is nothing to complain of.
TEST_P(DataManagerTest, AnAppThatDiesBetweenCopyAndRecordLeavesNothingBehind) {
  Start().coins.Gold = 12;
  World::AppPause(true);
  const std::string older = Stored();
  Start().coins.Gold = 13;
  World::AppPause(true);
  // Leaves what an app killed after writing the copy but before the record would leave: a whole
  // record that is one save behind. It must not be reported or set aside as damaged.
  Store(older);
  HeardLog log;
  EXPECT_EQ(Start().coins.Gold, 13);
  EXPECT_EQ(log.Take().find("can't be read"), std::string::npos);
  for (const auto& entry : std::filesystem::directory_iterator(File().parent_path()))
    EXPECT_EQ(entry.path().string().find(".bad"), std::string::npos);
  EXPECT_FALSE(Settings::Has("Game.Purse.unreadable"));
}

TEST_P(DataManagerTest, ARecordOutlivesTheDevicesId) {
  Files::Path file = Files::DataFolder() / "device-id";
  Start().coins.Gold = 7;
  std::function<void()> spoilers[] = {
      [&] { Files::Write(file, Device::Id() + "\n"); },
      [&] { Files::Write(file, Device::Id().replace(3, 1, "x")); },
      [&] { Files::Write(file, ""); },
      [&] { std::filesystem::remove(file); },
  };
  for (const auto& spoil : spoilers) {
    // Saves anew in each round, under the id that the last start settled on.
    World::AppPause(true);
    spoil();
    EXPECT_EQ(Start().coins.Gold, 7);
    EXPECT_EQ(Device::Id().size(), 32u);
  }
}

TEST_P(DataManagerTest, AFolderThatTakesNothingKeepsNobodyFromPlaying) {
  Files::Path usual = Files::DataFolder();
  Files::SetDataFolder("/proc/nothing");
  int warnings = 0;
  Device::OnToast([&](const std::string&) { ++warnings; });
  Purse& purse = Start();
  EXPECT_EQ(purse.told, "new initiate ");
  // Two of the three saves hold something new, 2 and then 3; repeating the 2 must not add a
  // warning.
  for (int gold : {2, 2, 3}) {
    purse.coins.Gold = gold;
    purse.SaveData();
  }
  EXPECT_EQ(warnings, 2);  // one for each loss
  // The handler counts into a local variable, so it has to go before the test returns.
  Device::OnToast(nullptr);
  World::Clear();
  // The usual folder must be back before TearDown() deletes the saves.
  Files::SetDataFolder(usual);
  Settings::Reload();
}

TEST_P(DataManagerTest, AnAppThatDiesWhileSavingLosesNothing) {
  Purse& purse = Start();
  // Makes the record long, so that a kill can fall into the middle of writing it.
  purse.coins.Names.assign(500, "coin");
  int latest = 0;
  for (int i = 0; i < 50; ++i) {
    pid_t app = fork();
    if (app == 0) {
      while (true) {
        ++purse.coins.Gold;
        purse.SaveData();
      }
    }
    // The child lives for 0 to 9.8 ms. Waiting for its end ensures that nothing is still being
    // written when the save is read, and Settings must reload because the child's changes aren't
    // in this process's memory.
    usleep(static_cast<useconds_t>(i * 200));
    kill(app, SIGKILL);
    waitpid(app, nullptr, 0);
    Settings::Reload();
    Coins found = DataManager::Instance().LoadData<Coins>(purse.GetName());
    ASSERT_GE(found.Gold, latest);
    // The next child counts on from here, so a later round that finds less has lost a finished
    // save.
    latest = purse.coins.Gold = found.Gold;
  }
}

TEST_P(DataManagerTest, RecordsAndTablesAreFoundByTheirExactType) {
  HeardLog log;
  Purse& purse = Start();
  DataManager& manager = DataManager::Instance();
  EXPECT_EQ(manager.GetData<Purse>(), &purse);
  EXPECT_FALSE(manager.GetData<Pocket>());
  EXPECT_EQ(log.Take(), "");
  // With an empty entry ahead of it the purse isn't found, though it is in the list, and the log
  // names the missing type.
  manager.GameDatasList = {nullptr, purse};
  EXPECT_FALSE(manager.GetData<Purse>());
  EXPECT_EQ(log.Take(), "Missing GameData: " + FullTypeName<Purse>() + "\n");
  manager.GameDatasList = {purse};
}

INSTANTIATE_TEST_SUITE_P(Both, DataManagerTest, testing::Values(ESaveType::KeyValueStore, ESaveType::File),
                         [](const auto& info) { return std::string(NameOf(info.param)); });

}  // namespace
