#pragma once
#include <GLES3/gl3.h>

#include <deque>
#include <unordered_map>

#include "engine/draw/Image.h"

// Pictures and letters in the memory of the graphics chip, packed onto a few large pages so that most of a
// frame is drawn in one go. Each is drawn from its SVG at the size that is needed, and again when it is shown
// much larger or smaller. What was not seen for long makes room.
class Textures {
 public:
  // A solid picture whose colour changes only from the top down, as walls and grounds do. It is drawn from
  // these few colours, which is far quicker than from its pixels.
  struct Stop {
    float share;  // of its height, from the top
    Color color;
  };
  using Ramp = std::vector<Stop>;
  // A part of a page, in shares of it. Clear pixels surround it, so that its edges stay smooth when turned.
  struct Patch {
    GLuint page = 0;
    Vec2 min;                          // the upper left corner
    Vec2 max;                          // the lower right one
    Vec2 pixel;                        // the size of one pixel
    const AlphaGrid* cover = nullptr;  // where the page is clear, and where solid
    std::shared_ptr<const Ramp> ramp;
    explicit operator bool() const { return page != 0; }
  };
  struct Worn {
    GLuint texture = 0;
    unsigned content = 0;  // grows with all that is ever shown so
  };
  struct Letter {
    Patch patch;  // none for a blank
    Bounds box;   // seen from the pen, for a text size of one
  };

  // `onEmpty` is called before a page is emptied, while its pictures may still wait to be drawn.
  explicit Textures(std::function<void()> onEmpty);
  Textures(const Textures&) = delete;
  Textures& operator=(const Textures&) = delete;
  ~Textures();

  // For a picture that is this many pixels wide on the screen.
  Patch OfImage(const Image& image, float width);
  // While the camera zooms, pictures are stretched: they are drawn anew once, when it stops.
  void SetZooming(bool isZooming) { _hasZoomed = std::exchange(_isZooming, isZooming); }
  // The pictures that `ask` misses are drawn afterwards, on all cores. Meanwhile it gets no patch for them.
  void LoadTogether(const std::function<void()>& ask);
  // Whether more pictures may push others out.
  bool AreFull() const;
  Letter OfLetter(char32_t code, float pixels);
  // A white disc, for shadows and bubbles.
  Patch OfDisc();
  Worn OfWear(const std::shared_ptr<const Wear>& wear);

  // Begins a frame: forgets what was not seen for long.
  void NextFrame();
  // All pictures and letters. Not within a frame.
  void Forget();

 private:
  struct Pixels;
  struct Shelf {
    int top;
    int height;
    int end;
  };
  struct Page {
    GLuint texture = 0;
    unsigned generation = 0;  // grows when it is emptied
    AlphaGrid cover;
    std::vector<Shelf> shelves;
    int bottom = 0;
    std::int64_t lastUsed = 0;
    double area = 0;  // of what was seen in this frame
    double lastArea = 0;
  };
  struct Stored {
    int page = 0;
    unsigned generation = 0;
    Patch patch;
    float width = 0;  // in pixels
    Bounds box;       // of a letter
  };
  struct Sizes {
    unsigned version = 0;  // of the picture that they show
    std::vector<Stored> stored;
  };
  struct Missing {
    const Image::Source* source;
    int width;
    bool operator==(const Missing&) const = default;
  };
  struct WornTexture : Worn {
    unsigned version = 0;
    std::int64_t lastUsed = 0;
  };

  bool IsGood(const Stored& stored) const;
  const Patch& Use(const Stored& stored);
  const Stored* FindImage(const Image::Source& source, float width);
  const Stored* FindStretched(const Image::Source& source, float width);
  Patch Keep(Missing picture, const Pixels& pixels);
  Stored Store(const Pixels& pixels, Vec2 size);
  std::pair<int, Vec2> FindRoom(int width, int height);
  bool FindShelf(Page& page, int width, int height, Vec2& corner);
  std::size_t PagesInUse() const;
  int FreePage();
  void Make(Page& page) const;
  static void Empty(Page& page);
  void Rest(Page& page);

  std::function<void()> _onEmpty;
  std::deque<Page> _pages;
  std::unordered_map<const Image::Source*, Sizes> _images;
  std::unordered_map<std::uint64_t, Stored> _letters;
  std::unordered_map<std::shared_ptr<const Wear>, WornTexture> _worn;
  unsigned _wornContents = 0;
  std::optional<std::vector<Missing>> _missing;  // while they are gathered
  std::int64_t _frame = 0;
  bool _isZooming = false;
  bool _hasZoomed = false;  // in the last frame
};
