#pragma once
#include <functional>
#include <string>
#include <vector>

// What the game may know of the machine it runs on, and the little it can ask of it.
namespace Device {

// Made of random bytes on the first run and kept in the data folder.
std::string Id();
// What a phone's system and its advertising service know the device by. A desktop has neither: empty.
std::string SystemId();
std::string AdvertisingId();
std::string Model();       // "PC" on a desktop
std::string SystemName();  // "Linux 6.1"
std::string Cpu();
// Whether the game has a window that somebody sees: tests and pictures of frames need none.
bool HasScreen();
// Empty and zero without a window.
std::string Gpu();
struct ScreenFacts {
  int width = 0;  // in pixels
  int height = 0;
  float dotsPerInch = 0;
};
ScreenFacts Screen();
std::string Language();  // two letters, "en"
// What game/app.json says of the app.
std::string AppName();
std::string PackageName();
std::string AppVersion();
// A desktop always says yes; tests set it.
bool IsOnline();
void SetOnline(bool online);
// This machine's IPv4 addresses, as its own name resolves.
std::vector<std::string> LocalAddresses();

// In the player's browser. Without a screen the log alone tells of it.
void OpenAddress(const std::string& address);
void OpenNetworkSettings();
// One-shot vibration; amplitude 1 to 255, or -1 for the device's own. A desktop writes it to the log.
void Vibrate(int milliseconds, int amplitude = -1);
void StopVibration();
// A short message at the bottom of the screen.
void ShowToast(const std::string& text);
// What shows toasts and vibrations besides the log; tests record them here.
void OnToast(std::function<void(const std::string&)> listener);
// A stop arrives as 0 ms.
void OnVibrate(std::function<void(int milliseconds, int amplitude)> listener);

}  // namespace Device
