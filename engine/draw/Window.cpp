#include "engine/draw/Window.h"

#include <EGL/egl.h>
#include <SDL.h>
#include <SDL_image.h>
#include <malloc.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ImageSource.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"

// Memory that the graphics drivers never give back is no leak of ours.
extern "C" const char* __lsan_default_suppressions() {
  return "leak:_dri.so\nleak:libEGL\nleak:libGLES\nleak:libgallium\nleak:libLLVM\n";
}

namespace Window {
namespace {

using Time = std::chrono::steady_clock;
constexpr auto kFrameTime = std::chrono::microseconds(16667);
constexpr double kLoadAheadMillis = 2;

struct Opened {
  SDL_Window* window = nullptr;
  SDL_GLContext context = nullptr;
  std::unique_ptr<Renderer> renderer;
  bool isOffscreen = false;
  bool quits = false;
  bool isPaused = false;
  bool isInFrame = false;
  bool isHeld = false;        // the left button
  bool keepsPicture = false;  // when the next is shown
  double lastEvent = 0;
  bool skipsFrame = false;

  ~Opened() {
    renderer.reset();
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
  }
};
std::unique_ptr<Opened> opened;

Vec2 Pixels() {
  int width = 0;
  int height = 0;
  SDL_GL_GetDrawableSize(opened->window, &width, &height);
  return {static_cast<float>(width), static_cast<float>(height)};
}

// A minimised window has none.
bool HasPixels() { return Pixels().x > 0 && Pixels().y > 0; }

void FitScreen() { Screen::SetSize(Screen::Within(Pixels()).Size()); }

// While nobody plays, a hint's hand or a sleeping cat moves as well at half the rate, for half the power.
// What fills the screen may belong to a scene that is being watched, so it waits longer for that.
void DrawForScreen() {
  constexpr double kRest = 3;  // seconds
  constexpr double kLongRest = 12;
  constexpr float kLittle = 1.0f / 4;  // of the screen
  if (!opened || !opened->isInFrame || !HasPixels() || std::exchange(opened->skipsFrame, false)) return;
  float changed = opened->renderer->Draw(Pixels());
  double rest = Clock::RealTime() - opened->lastEvent;
  opened->skipsFrame = changed > 0 && !opened->isHeld && rest > (changed < kLittle ? kRest : kLongRest);
}

// No screen asks for a frame in memory, so unfinished ones would pile up in the driver.
void HandOver() {
  if (opened->isOffscreen) return glFinish();
  SDL_PumpEvents();  // ends the game here if the display is gone: the driver would wait for it
  SDL_GL_SwapWindow(opened->window);
}

// Showing a frame costs more than all else while nothing moves, so each is shown once.
void ShowFrame() {
  if (HasPixels() && opened->renderer->Show(opened->keepsPicture)) HandOver();
}

// Once for the whole run: the driver stays loaded, so that another window opens at once.
bool StartVideo() {
  if (SDL_WasInit(SDL_INIT_VIDEO)) return true;
  SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");  // only EGL tells whether a window keeps its picture
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  for (SDL_GLattr color : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE})
    SDL_GL_SetAttribute(color, 8);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  return SDL_GL_LoadLibrary(nullptr) == 0;
}

// The library that talks to the display ends the program itself when that is gone, from within any call.
// Nothing of the window can be closed then: whoever tries waits for ever.
void EndAtOnce(int status, void*) {
  if (!opened) return;
  std::fflush(nullptr);
  _exit(status);
}

// In the middle of the room that panels leave, and smaller where that is too low for it and its title bar.
SDL_Rect PlaceFor(const Options& options) {
  constexpr float kTitle = 40;
  constexpr int kMiddle = SDL_WINDOWPOS_CENTERED;
  auto width = static_cast<int>(options.size.x);
  auto height = static_cast<int>(options.size.y);
  SDL_Rect room;
  if (options.offscreen || SDL_GetDisplayUsableBounds(0, &room) != 0)
    return {kMiddle, kMiddle, width, height};
  Vec2 most(static_cast<float>(room.w), static_cast<float>(room.h) - 2 * kTitle);
  float share = std::min({1.0f, most.x / options.size.x, most.y / options.size.y});
  width = static_cast<int>(options.size.x * share);
  height = static_cast<int>(options.size.y * share);
  return {room.x + (room.w - width) / 2, room.y + (room.h - height) / 2, width, height};
}

bool Fail(const char* what) {
  Log::Error(fmt::format("{}: {}", what, SDL_GetError()));
  opened.reset();
  return false;
}

// ---- What the player does

// A point of the window as the screen counts it. In the bars and beyond, it lies off the screen.
Vec2 OnScreen(int x, int y) {
  int width = 0;
  int height = 0;
  SDL_GetWindowSize(opened->window, &width, &height);
  Vec2 window = Pixels();
  Vec2 pixel((static_cast<float>(x) + 0.5f) / static_cast<float>(width) * window.x,
             (1 - (static_cast<float>(y) + 0.5f) / static_cast<float>(height)) * window.y);
  Bounds screen = Screen::Within(window);
  return (pixel - screen.min) * (Screen::Size().y / std::max(screen.Size().y, 1.0f));
}

void AnswerButton(const SDL_MouseButtonEvent& event) {
  if (event.button != SDL_BUTTON_LEFT) return;
  Vec2 point = OnScreen(event.x, event.y);
  opened->isHeld = event.type == SDL_MOUSEBUTTONDOWN && Bounds{{}, Screen::Size()}.Contains(point);
  Pointer::Feed(point, opened->isHeld);
}

// Nobody tells of a button that is let go elsewhere.
void LetGo() {
  if (std::exchange(opened->isHeld, false)) Pointer::Feed(Pointer::Position(), false);
}

void Pause(bool paused) {
  if (std::exchange(opened->isPaused, paused) == paused) return;
  World::AppPause(paused);
  if (paused) Settings::Save();
}

void AnswerWindow(const SDL_WindowEvent& event) {
  opened->renderer->ForgetShown();  // something may have lain over it
  switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
      return FitScreen();
    case SDL_WINDOWEVENT_FOCUS_GAINED:
      return World::AppFocus(true);
    case SDL_WINDOWEVENT_FOCUS_LOST:
      LetGo();
      return World::AppFocus(false);
    case SDL_WINDOWEVENT_MINIMIZED:
      LetGo();
      return Pause(true);
    case SDL_WINDOWEVENT_RESTORED:
      return Pause(false);
    default:
      return;
  }
}

void Answer(const SDL_Event& event) {
  opened->lastEvent = Clock::RealTime();
  opened->skipsFrame = false;
  switch (event.type) {
    case SDL_QUIT:
      return Quit();
    case SDL_APP_WILLENTERBACKGROUND:
      return Pause(true);
    case SDL_APP_DIDENTERFOREGROUND:
      return Pause(false);
    case SDL_WINDOWEVENT:
      return AnswerWindow(event.window);
    case SDL_MOUSEMOTION:
      return Pointer::Feed(OnScreen(event.motion.x, event.motion.y), opened->isHeld);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      return AnswerButton(event.button);
    case SDL_MOUSEWHEEL:
      return Pointer::FeedWheel(event.wheel.preciseY);
    default:
      return;
  }
}

void AnswerAll() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) Answer(event);
  bool shakeKey = SDL_GetKeyboardState(nullptr)[SDL_SCANCODE_S];
  Pointer::FeedShake(shakeKey, SDL_GetMouseState(nullptr, nullptr) & SDL_BUTTON_RMASK);
}

// Frames come 60 times a second: a faster screen waits, and after a slow frame the world makes up for it.
float WaitForFrame(Time::time_point& last) {
  constexpr auto kEarly = std::chrono::microseconds(700);  // so that the screen never waits for the game
  std::this_thread::sleep_until(last + kFrameTime - kEarly);
  Time::time_point now = Time::now();
  auto frames = std::clamp<std::int64_t>((now - last + kFrameTime / 2) / kFrameTime, 1, 4);
  // Woken early, and not by the screen: the next frame waits for the rest.
  last = now < last + kFrameTime - kEarly / 2 ? last + kFrameTime : now;
  return static_cast<float>(frames) * Clock::kFrame;
}

}  // namespace

bool Open(const Options& options) {
  if (opened) return true;
  // Large pictures go back to the system when they are freed; else each thread would keep room for its
  // largest, as it does of small things.
  mallopt(M_MMAP_THRESHOLD, 1 << 20);
  mallopt(M_ARENA_MAX, 2);
  // What a software driver needs for one frame it will need for the next: fetching it anew from the system
  // takes longer than drawing.
  mallopt(M_TRIM_THRESHOLD, 32 << 20);
  if (options.offscreen) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody reads a wish to quit here: Ctrl+C ends the run
  }
  static const bool endsAtOnce = on_exit(&EndAtOnce, nullptr) == 0;
  static_cast<void>(endsAtOnce);
  opened = std::make_unique<Opened>();
  opened->isOffscreen = options.offscreen;
  if (!StartVideo()) return Fail("this machine has no way to draw");
  // The library would rather draw where nobody sees it than fail.
  if (!options.offscreen && !Device::HasScreen()) {
    SDL_SetError("there is no screen");
    return Fail("the window can't be opened");
  }
  SDL_Rect place = PlaceFor(options);
  opened->window = SDL_CreateWindow(options.title.c_str(), place.x, place.y, place.w, place.h,
                                    SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!opened->window) return Fail("the window can't be opened");
  opened->context = SDL_GL_CreateContext(opened->window);
  if (!opened->context) return Fail("this machine has no OpenGL ES 3");
  SDL_GL_SetSwapInterval(options.offscreen ? 0 : 1);
  opened->keepsPicture =
      options.offscreen || eglSurfaceAttrib(eglGetCurrentDisplay(), eglGetCurrentSurface(EGL_DRAW),
                                            EGL_SWAP_BEHAVIOR, EGL_BUFFER_PRESERVED);
  FitScreen();
  try {
    opened->renderer = std::make_unique<Renderer>();
  } catch (const std::exception& fault) {
    Log::Error(fault.what());
    opened.reset();
    return false;
  }
  static const bool draws = (World::During(World::Phase::Draw, &DrawForScreen), true);
  static_cast<void>(draws);
  return true;
}

void Tell(const std::string& text) {
  Log::Error(text);
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, Device::AppName().c_str(), text.c_str(), nullptr);
}

bool IsOpen() { return opened != nullptr; }

void Loop() {
  Time::time_point last = Time::now();
  while (opened && !opened->quits) {
    AnswerAll();
    if (opened->isPaused) {
      SDL_WaitEventTimeout(nullptr, 100);
      last = Time::now();
      continue;
    }
    Frame(WaitForFrame(last));
  }
  World::AppQuit();
  Settings::Save();
}

void Frame(float realSeconds) {
  opened->isInFrame = true;
  World::Frame(realSeconds);
  opened->isInFrame = false;
  ShowFrame();
  LoadAhead();
}

void Quit() {
  if (opened) opened->quits = true;
}

void Close() { opened.reset(); }

void Draw() {
  if (!opened || !HasPixels()) return;
  opened->renderer->Draw(Pixels());
  opened->renderer->ForgetShown();
  opened->renderer->Show();
  if (opened->isOffscreen) glFinish();
}

void LoadAhead() {
  if (opened) opened->renderer->LoadAhead(kLoadAheadMillis);
}

void ForgetPictures() {
  Image::Source::ForgetGrids();
  if (opened) opened->renderer->ForgetPictures();
}

bool SavePicture(const std::filesystem::path& file) {
  if (!opened) return false;
  opened->renderer->EndZoom();
  Draw();
  Vec2 size = Pixels();
  auto width = static_cast<int>(size.x);
  auto height = static_cast<int>(size.y);
  std::vector<std::uint32_t> pixels(static_cast<std::size_t>(width) * height);
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
  // The chip counts rows from below.
  for (int row = 0; row < height / 2; ++row) {
    std::swap_ranges(pixels.begin() + row * width, pixels.begin() + (row + 1) * width,
                     pixels.begin() + (height - 1 - row) * width);
  }
  Image::Source::Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, height, 32,
                                                                    width * 4, SDL_PIXELFORMAT_ABGR8888));
  if (surface && IMG_SavePNG(surface.get(), file.c_str()) == 0) return true;
  Log::Error(fmt::format("can't write {}: {}", file.string(), SDL_GetError()));
  return false;
}

}  // namespace Window
