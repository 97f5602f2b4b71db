#pragma once
#include <memory>

#include "engine/draw/Image.h"

struct SDL_Surface;

// What stands behind an `Image`: one for each name, for good.
struct Image::Source {
  struct FreeSurface {
    void operator()(SDL_Surface* surface) const;
  };
  using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

  // The one of this name, looked up where it is new.
  static Source& Find(std::string_view name);
  // All that were ever asked for, in that order, whether they exist or not.
  static const std::vector<const Source*>& All();

  std::string name;
  std::optional<PanelLook> panel;
  bool exists = false;
  float aspect = 1;
  static constexpr float kNoLimit = 1e9f;
  float mostPixels = kNoLimit;  // across: more would not make it any clearer
  unsigned version = 0;         // grows when another text takes the place of the picture's
  bool hasCoats = false;        // may take a level's colours (Paint.h)

  // The same picture as it was drawn, without paint.
  const Source& Plain() const { return _plain ? *_plain : *this; }
  std::string Svg() const;
  // Its pixels at this width: red first, not premultiplied. Null where that fails. Several threads may
  // draw at once while the game waits for them.
  Surface Draw(int width) const;
  // Holds until `ForgetGrids`.
  const AlphaGrid& Alpha() const;
  // A grid is quickly made again, and those of all levels would take up megabytes.
  static void ForgetGrids();

 private:
  friend class Image;
  static Source& Named(std::string_view name);
  Surface DrawPhotograph(int width) const;
  // What the text tells of its size.
  void Take(std::string_view svg);

  const Source* _plain = nullptr;
  bool _lookedUp = false;
  mutable bool _isBroken = false;  // said once
  std::string _brought;            // what stands in the SVG, where a template brought it
  Bounds _box;                     // what is shown of it
  std::size_t _start = 0;
  std::size_t _length = 0;
  mutable std::optional<AlphaGrid> _alpha;
};
