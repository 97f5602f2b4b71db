#pragma once
#include <unordered_map>

#include "engine/draw/Looks.h"
#include "engine/draw/Sieve.h"
#include "engine/draw/Textures.h"
#include "engine/draw/Visual.h"

// What visuals draw with. It gathers what is drawn in a row and hands it to the graphics chip together.
// Places are in the world of the camera that looks; boxes are in units of the object that stands there.
class Painter {
 public:
  using Place = SceneObject::Affine;

  // How an image is shown.
  struct Style {
    Color tint{};
    bool flipX = false;
    bool flipY = false;
    // The part of the box that is drawn; (0, 0) is its lower left corner, (1, 1) the upper right.
    Bounds part{{0, 0}, {1, 1}};
    // The share of a full turn that is drawn, from the top: clockwise, or the other way below zero.
    float turn = 1;
    float tileWidth = 0;  // above zero it repeats
    const std::shared_ptr<const Wear>* wear = nullptr;
    bool isFlat = false;  // all in the tint, whatever its own colours
  };

  Painter();
  ~Painter();
  Painter(const Painter&) = delete;
  Painter& operator=(const Painter&) = delete;

  void DrawImage(const Image& image, const Place& place, const Bounds& box, const Style& style);
  // An ellipse that fills the box.
  void DrawDisc(const Place& place, const Bounds& box, Color color);
  // `pen` is where the character begins, on the baseline.
  void DrawLetter(char32_t code, const Place& place, Vec2 pen, float size, Color color);
  // With round ends, between two points of the world.
  void DrawLine(Vec2 from, Vec2 to, float width, Color color);

  // Pixels on the screen for a unit of the object, across and up.
  Vec2 PixelsPerUnit(const Place& place) const;

  // ---- For the renderer

  void BeginFrame(Vec2 pixels);
  void SetCamera(Vec2 center, float angle, float halfHeight);
  // From now on every point of the world is drawn where this takes it.
  void SetShift(const Place& shift);
  // From now on only what lies inside, or outside, the drawn parts of this texture.
  void SetMask(GLuint mask, EMasking masking);
  // The part of the screen, from -1 to 1, that was drawn on since the last call. From now on it is `before`.
  Bounds TakeReach(const Bounds& before = {}) { return std::exchange(_reach, before); }
  // That part of a texture as large as the screen.
  void DrawLayer(GLuint layer, const Bounds& reach, Color tint);
  // Until its end everything goes into this frame buffer, which is as large as the screen and shows itself
  // as `texture`. It begins with one colour. What was gathered before waits, so that what comes later can
  // still hide it. Only where it doesn't look as it did last time is it drawn anew: the end tells where.
  void BeginTarget(GLuint frame, GLuint texture, Color behind = {0, 0, 0, 0});
  TileGrid::Tiles EndTarget();
  // Gets a picture ready that may soon be drawn, or the tile that it repeats.
  void Load(const Image& image, const Place& place, const Bounds& box, float tileWidth);
  void SetZooming(bool isZooming) { _textures.SetZooming(isZooming); }
  void ForgetPictures();
  // All frame buffers are drawn anew.
  void ForgetTargets();
  // What is farthest back in the frame, and keeps its look while something before it moves, is drawn into
  // this frame buffer once, and copied from there.
  void KeepStillIn(GLuint frame, GLuint texture) { _still = {frame, texture}; }
  // Gets all pictures ready that `draw` would draw, which is quicker than one by one. Nothing of it is shown.
  void Rehearse(const std::function<void()>& draw);

 private:
  using Vertex = Sieve::Vertex;
  // What can be drawn together.
  struct State {
    unsigned features = 0;  // of the program
    GLuint texture = 0;
    GLuint wear = 0;
    GLuint mask = 0;
    bool operator==(const State&) const = default;
  };

  struct Drawn {
    State state;
    unsigned wear = 0;  // what its wear shows
    Sieve::Quad quad;
    Looks::Number look = 0;
  };
  // What a texture shows of what was drawn into it.
  struct Shown {
    Looks looks;
    unsigned frame = 0;    // the last in which it was drawn into
    unsigned changed = 0;  // the last in which it got another look
  };
  struct Still {
    GLuint frame = 0;
    GLuint texture = 0;
    std::size_t count = 0;  // how much of the frame it shows, from the back
  };
  struct Target {
    GLuint frame = 0;
    GLuint texture = 0;
    std::optional<Color> behind;  // until that is drawn
    std::vector<Drawn> gathered{};
    GLuint still = 0;  // a picture in place of that colour
  };

  Place OnScreen(const Place& place) const;
  bool IsUpright(const Place& place) const;
  bool IsInSight(const Place& place, const Bounds& box) const;
  Vec2 ToWholePixel(Vec2 point) const;
  float WidthOnScreen(const Image& image, const Place& place, const Bounds& box) const;
  void DrawPatch(const Textures::Patch& patch, const Place& place, const Bounds& box, const Style& style,
                 bool smoothEdges);
  void DrawRamp(const Textures::Ramp& ramp, const Place& place, const Bounds& box, const Style& style);
  void DrawPlain(const Place& place, const Bounds& box, Color above, Color below);
  void DrawTiles(const Image& image, const Place& place, const Bounds& box, const Style& style);
  void DrawPanel(const PanelLook& look, const Place& place, const Bounds& box, Color tint);
  void DrawRounded(const Place& place, const Bounds& box, float radius, Color above, Color below);
  void Add(unsigned features, GLuint texture, const std::shared_ptr<const Wear>* wear, Sieve::Quad quad);
  Looks LooksOf(Target& target) const;
  void UseStill(Target& frame, bool changes);
  // Draws all that has been gathered, before the pictures that it needs are gone.
  void Interrupt();
  void Flush(Target& target, const TileGrid::Tiles& open);
  // With one colour, or a picture as large as the screen.
  void Fill(const TileGrid::Tiles& tiles, Color color, GLuint texture);
  void DrawRun(const State& state, std::span<const Sieve::Corners> quads);

  Textures _textures{[this] { Interrupt(); }};
  std::unordered_map<unsigned, GLuint> _programs;  // by their features
  GLuint _vertexArray = 0;
  std::array<GLuint, 2> _buffers{};
  std::vector<Target> _targets;
  TileGrid _grid;
  std::unordered_map<GLuint, Shown> _shown;  // by their textures
  unsigned _frame = 0;
  bool _isInterrupted = false;  // in this frame
  Still _still;
  std::vector<Looks::Number> _parts;  // the looks of what the last frame was made of
  std::size_t _steady = 0;            // how many of them have kept theirs, from the back,
  int _steadyFrames = 0;              // for so many frames with changes
  Sieve _sieve;
  std::vector<Sieve::Corners> _sifted;  // and their states:
  std::vector<State> _states;
  GLuint _mask = 0;
  EMasking _masking = EMasking::None;
  bool _isRehearsal = false;
  Bounds _reach;
  Vec2 _pixels;
  Place _unshifted;
  Place _camera;
};
