#pragma once
#include <string>
#include <string_view>

#include "engine/draw/AlphaGrid.h"
#include "engine/scene/Describe.h"

// A rounded panel, drawn without an SVG and sharp at any size. Lengths are in units of its object.
struct PanelLook {
  Color color = Color::Hex(0xfff8ee);
  std::optional<Color> below;  // the colour at the lower edge, for a soft gradient
  float radius = 48;
  Color lip = Color::Hex(0xe9c6a6);
  float lipHeight = 0;  // how far the lip shows below; not part of the drawing size

  bool operator==(const PanelLook&) const = default;
  BOOST_DESCRIBE_CLASS(PanelLook, (), (color, below, radius, lip, lipHeight), (), ())
};

// Which picture to show: an icon of the set ("teapot"), an SVG of our own
// ("game/levels/TeaLevel/art/pot.svg"), a PNG such as a picture of a frame, or a panel. Cheap to copy; loaded
// when it is first drawn, at the size it needs. An empty one draws nothing.
class Image {
 public:
  Image() = default;
  Image(const char* name) : Image(std::string_view(name)) {}
  explicit Image(std::string_view name);
  // The picture of this name beside a template: in the folder's art/, else in game/art/, else in the icon
  // set.
  static Image Near(std::string_view folder, std::string_view name);
  static Image Panel(const PanelLook& look);
  // Takes in a picture that came as SVG text: from now on `Near` finds it in this folder.
  static Image Bring(std::string_view folder, std::string_view name, const std::string& svg);

  explicit operator bool() const { return _source != nullptr; }
  bool operator==(const Image&) const = default;
  // "teapot", or the path of the SVG.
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
  explicit Image(const Source* source) : _source(source) {}

  const Source* _source = nullptr;
};

// A picture is read by its name, from the folder of the template.
template <>
struct FieldTraits<Image> : PlainTraits<Image> {
  static void Read(Image& image, const Json& json, ContentReader& reader);
};
