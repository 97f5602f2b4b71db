#pragma once
#include <filesystem>
#include <string>

#include "engine/base/Maths.h"

// The game's window and its loop. Without one the world runs all the same, only nothing is drawn.
namespace Window {

struct Options {
  std::string title;
  Vec2 size{540, 960};
  // Draws into memory, and only when asked to: for pictures of frames on a machine without a screen.
  bool offscreen = false;
};

// False, with the reason in the log, where the machine has no way to draw.
bool Open(const Options& options);
// For a game that can't open its window: a box of the system's, until the player closes it.
void Tell(const std::string& text);
bool IsOpen();
// Frames until the window is closed or `Quit` is called, 60 a second also on faster screens.
void Loop();
// One of those frames at once, whatever the time.
void Frame(float realSeconds);
void Quit();
void Close();

// Draws the world as it stands. Frames of `Loop` and `Frame` do so by themselves.
void Draw();
// The same, and keeps the picture as PNG.
bool SavePicture(const std::filesystem::path& file);
// Gets pictures ready that may soon be seen, for a part of a frame's time. `Loop` does so.
void LoadAhead();

// What is shown changes altogether: the pictures so far give up their room, and are drawn anew if they come
// back.
void ForgetPictures();

}  // namespace Window
