/*
 * Checks what the engine keeps outside its memory: files, settings, the device's id and the log.
 * The tests work in the real data folder of the process, often writing a damaged or foreign file
 * there first and then asking the engine to read it. They share that folder and the log's target,
 * so a test that redirects either puts it back before it ends.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/base/Trace.h"

namespace {

TEST(StoresTest, FilesAreReplacedWhole) {
  EXPECT_TRUE(Files::Read(Files::Asset("game/app.json")));
  Files::Path file = Files::DataFolder() / "deep" / "note";
  EXPECT_FALSE(Files::Read(file));
  // The folder "deep" doesn't exist yet; writing creates it.
  EXPECT_TRUE(Files::Write(file, "first"));
  EXPECT_TRUE(Files::Write(file, "second"));
  EXPECT_EQ(Files::Read(file), "second");
  EXPECT_FALSE(Files::Read(file.parent_path())) << "a folder has no text";
  EXPECT_FALSE(Files::Write(file / "below", "a file is no folder"));
  // KeepAside moves the file and returns its new path. The count below shows that the two writes
  // left no helper files in the folder.
  EXPECT_EQ(Files::Read(Files::KeepAside(file)), "second");
  EXPECT_FALSE(Files::Read(file));
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(file.parent_path()), {}), 1);

  // Dead processes leave nothing behind; this one is still writing.
  Files::Path leftover = file.parent_path() / "note.1999999999-7.new";
  Files::Path fresh = Files::Beside(file);
  for (const Files::Path& half : {leftover, fresh}) EXPECT_TRUE(Files::Write(half, "ha"));
  // Setting the folder, even to the same one, and asking for it again clears old leftovers. The
  // name that Beside gave to this running process has to survive that.
  Files::SetDataFolder(Files::DataFolder());
  Files::DataFolder();
  EXPECT_FALSE(Files::Read(leftover));
  EXPECT_TRUE(Files::Read(fresh));
}

TEST(StoresTest, SettingsOutliveARestart) {
  Settings::RemoveAll();
  Settings::SetFloat("volume", 1);
  Settings::SetInt("volume", 1);  // the last kind counts
  Settings::SetFloat("speed", 0.1f);
  // The first two bytes after "caf" are one letter in UTF-8, but 0xFF never occurs in UTF-8. Only
  // the part before it has to come back unchanged.
  Settings::SetText("name", "caf\xC3\xA9 \xFF");
  Settings::SetInt("gone", 7);
  Settings::Remove("gone");
  Settings::Save();
  Settings::SetInt("unsaved", 1);
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("volume"), 1);
  EXPECT_EQ(Settings::GetFloat("speed"), 0.1f);
  EXPECT_TRUE(Settings::GetText("name").starts_with("caf\xC3\xA9"));
  // A text asked for as a number counts as missing and gives the fallback.
  EXPECT_EQ(Settings::GetInt("name", 5), 5);
  EXPECT_FALSE(Settings::Has("gone"));
  EXPECT_FALSE(Settings::Has("unsaved"));

  // The text breaks off in the middle. The settings start empty, and the unreadable file is kept
  // under another name.
  Files::Write(Files::DataFolder() / "settings.json", "{\"volume\": ");
  Settings::Reload();
  EXPECT_EQ(Settings::GetInt("volume", 3), 3);
  EXPECT_EQ(Files::Read(Files::DataFolder() / "settings.json.bad-1"), "{\"volume\": ");

  // Both texts are well-formed JSON, one nested far too deeply and one with far too many keys.
  // They are refused as a whole, so even the plain "volume" isn't taken.
  std::string deep = "\"deep\": " + std::string(200'000, '[') + std::string(200'000, ']');
  std::string wide = "\"key\": 0";
  for (int i = 0; i < 100'000; ++i) wide += fmt::format(", \"{}\": 0", i);
  for (const std::string& endless : {deep, wide}) {
    Files::Write(Files::DataFolder() / "settings.json", "{" + endless + ", \"volume\": 1}");
    Settings::Reload();
    EXPECT_EQ(Settings::GetInt("volume", 3), 3);
  }
}

TEST(StoresTest, OnlyOneGameAtATimeHasTheFolder) {
  constexpr std::chrono::milliseconds kAtOnce(0);
  int ends[2];
  ASSERT_EQ(pipe(ends), 0);
  pid_t other = fork();
  if (other == 0) {
    char isLocked = Files::LockDataFolder(kAtOnce);
    // The child reports first and then sleeps with the lock in its hands, so the parent's read
    // returns only once the lock has been tried.
    if (write(ends[1], &isLocked, 1) == 1) pause();
    _exit(0);
  }
  char isLocked = false;
  EXPECT_EQ(read(ends[0], &isLocked, 1), 1);
  EXPECT_TRUE(isLocked);
  EXPECT_FALSE(Files::LockDataFolder(kAtOnce));
  // A killed process runs no code of its own any more, so the lock must go with it. Waiting makes
  // sure that it has ended before the next try.
  kill(other, SIGKILL);
  waitpid(other, nullptr, 0);
  EXPECT_TRUE(Files::LockDataFolder(kAtOnce));

  Files::Path usual = Files::DataFolder();
  // No folder can be made there, and the game must be able to start even so.
  Files::SetDataFolder("/proc/nothing");
  EXPECT_TRUE(Files::LockDataFolder(kAtOnce));
  Files::SetDataFolder(usual);
}

TEST(StoresTest, TheDeviceKeepsItsId) {
  std::string id = Device::Id();
  EXPECT_EQ(id.size(), 32u);
  EXPECT_EQ(Device::Id(), id);
  // A new id after the removal shows that the file is what counts, not a copy in memory.
  std::filesystem::remove(Files::DataFolder() / "device-id");
  EXPECT_NE(Device::Id(), id);
  // A text of 65 characters isn't taken for an id; a new one is made.
  Files::Write(Files::DataFolder() / "device-id", std::string(65, 'x'));
  EXPECT_EQ(Device::Id().size(), 32u);
}

TEST(StoresTest, TheLogReachesFileAndListener) {
  std::string heard;
  Files::Path file = Files::DataFolder() / "log.txt";
  Log::WriteTo(file.string());
  Log::Listen([&](Log::Level level, std::string_view text) {
    // Logging from inside calls this listener again. As heard is filled by then, the inner call
    // doesn't log once more.
    if (heard.empty()) {
      heard = text;
      Log::Info("a listener may log");
    }
    EXPECT_EQ(level, text == "{} is no format" ? Log::Level::Warning : Log::Level::Info);
  });
  Log::Warning("{} is no format");
  // The listener refers to a local variable, so it has to go before the test returns.
  Log::Listen(nullptr);
  Log::WriteTo("");
  EXPECT_EQ(heard, "{} is no format");
  EXPECT_NE(Files::Read(file)->find("warning: {} is no format"), std::string::npos);
}

TEST(StoresTest, TheTerminalShowsOnlyWhatIsWrong) {
  Files::Path file = Files::DataFolder() / "log.txt";
  Log::WriteTo(file.string());
  testing::internal::CaptureStderr();
  Log::Info("a tap");
  Trace::Write("a banner is loaded");
  Log::Error("the disk is full");
  std::string shown = testing::internal::GetCapturedStderr();
  // A single line means that neither the info nor the traced text came to the terminal.
  EXPECT_EQ(std::ranges::count(shown, '\n'), 1);
  EXPECT_TRUE(shown.ends_with("the disk is full\n"));
  Log::WriteTo("");
  EXPECT_NE(Files::Read(file)->find("error: a banner is loaded"), std::string::npos);
}

}  // namespace
