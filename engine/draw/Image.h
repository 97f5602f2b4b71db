#pragma once
#include <string>
#include <string_view>

#include "engine/base/Maths.h"
#include "engine/draw/AlphaGrid.h"

// Which picture to show: an icon of the set ("teapot") or an SVG of our own
// ("game/levels/TeaLevel/art/pot.svg"). Cheap to copy; loaded when it is first drawn, at the size it needs.
// An empty one draws nothing.
class Image {
 public:
  Image() = default;
  Image(const char* name) : Image(std::string_view(name)) {}
  explicit Image(std::string_view name);
  // The picture of this name beside a template: in the folder's art/, else in the icon set.
  static Image Near(std::string_view folder, std::string_view name);

  explicit operator bool() const { return _source != nullptr; }
  bool operator==(const Image&) const = default;
  const std::string& Name() const;
  // False where there is no such picture: the template check reports it.
  bool Exists() const;
  // Height for a width of one.
  float Aspect() const;
  // Where it shows something: 128 cells along the longer side, made when first asked for, also without a
  // window. One solid cell where there is no such picture.
  const AlphaGrid& Alpha() const;

  struct Source;
  const Source* Inside() const { return _source; }

 private:
  const Source* _source = nullptr;
};
