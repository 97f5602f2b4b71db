#pragma once
#include <unordered_map>

#include "engine/draw/Camera.h"
#include "engine/draw/DrawTree.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"

// Draws the world as it stands: the level through its camera, the interface over it. Needs a graphics
// context.
class Renderer {
 public:
  Renderer() = default;
  ~Renderer();
  Renderer(const Renderer&) = delete;
  Renderer& operator=(const Renderer&) = delete;

  // For a window of this many pixels. Tells how much of it looks other than the last frame, from 0 to 1.
  float Draw(Vec2 pixels);
  // Copies what was drawn to the window: all of it, or only what that doesn't show yet. False if there was
  // nothing to do.
  bool Show(bool isKept = false);
  // The window may have lost what it showed.
  void ForgetShown() { _unshown = TileGrid::kAll; }
  // Gets pictures that are still hidden or out of sight ready, so that nothing halts when they appear. Stops
  // after this time.
  void LoadAhead(double milliseconds);
  // Nothing is stretched in the next frame, even if the camera still zooms.
  void EndZoom();
  void ForgetPictures() { _painter.ForgetPictures(); }

 private:
  // A picture of the screen's size that something is drawn into first.
  struct Layer {
    GLuint frame = 0;
    GLuint texture = 0;
  };

  void DrawRoot(ECanvas kind, const Camera& camera);
  void DrawBars() const;
  void Look(const Camera& camera);
  void DrawParts(const DrawTree::Node& group, EMasking masking);
  void DrawGroup(const DrawTree::Node& group, EMasking masking);
  // The masks that reach into a group, as one shape; zero where there is none.
  GLuint MaskOf(int group);
  bool UseMask(int group, EMasking masking);

  void LoadShown();

  Layer NewLayer() const;
  // The painter draws into it until it ends that target.
  const Layer& BeginLayer(Color behind = {0, 0, 0, 0});
  void FreeLayers();

  const DrawTree* _tree = nullptr;
  Painter _painter;
  std::vector<Layer> _layers;
  Layer _still;
  std::size_t _layersUsed = 0;
  TileGrid::Tiles _unshown = TileGrid::kAll;
  std::unordered_map<int, GLuint> _masks;  // of this frame, by group
  Vec2 _pixels;
  std::uint64_t _drawnVersion = 0;
  Bounds _drawnView;
  float _drawnSize = 0;  // of the camera
  std::int64_t _drawnFrame = -1;
  bool _hasViewChanged = false;

  // What is still to be loaded ahead.
  std::uint64_t _loadedVersion = 0;
  std::vector<Ref<Picture>> _toLoad;
};
