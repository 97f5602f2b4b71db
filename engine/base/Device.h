#pragma once
#include <functional>
#include <string>

// What the game may know of the machine it runs on, and the little it can ask of it.
namespace Device {

// Made of random bytes on the first run and kept in the data folder.
std::string Id();
std::string Model();       // "PC" on a desktop
std::string SystemName();  // "Linux 6.1"
std::string Language();    // two letters, "en"
std::string PackageName();
std::string AppVersion();
bool IsOnline();  // tests set it
void SetOnline(bool online);

void OpenAddress(const std::string& address);
void OpenNetworkSettings();
// One-shot vibration; amplitude 1 to 255, or -1 for the device's own. A desktop writes it to the log.
void Vibrate(int milliseconds, int amplitude = -1);
void StopVibration();
// A short message at the bottom of the screen.
void ShowToast(const std::string& text);
// What shows toasts and vibrations besides the log; tests record them here.
void OnToast(std::function<void(const std::string&)> listener);
void OnVibrate(std::function<void(int milliseconds, int amplitude)> listener);

}  // namespace Device
