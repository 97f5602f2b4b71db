/*
 * Turns the template keys "from", "size", "inset" and "button" into components on the object being
 * built. MakePlace fills a CanvasPlace from the first three, MakeButton a Button from the last.
 * Both put off part of the work with Later, and the constants placeKeys and buttonKeys tie the
 * functions to their keys.
 */
#include "engine/canvas/CanvasPlace.h"

#include <nlohmann/json.hpp>

#include "engine/canvas/Widgets.h"
#include "engine/scene/Content.h"

// The small keys of templates that belong to screens and panels.
namespace {

// "middle", or edges: "top", "bottomLeft".
Vec2 ReadFrom(const Json& json, ContentReader& reader) {
  static const std::map<std::string, Vec2> places{
      {"middle", {0, 0}},   {"top", {0, 1}},          {"bottom", {0, -1}},
      {"left", {-1, 0}},    {"right", {1, 0}},        {"topLeft", {-1, 1}},
      {"topRight", {1, 1}}, {"bottomLeft", {-1, -1}}, {"bottomRight", {1, -1}}};
  std::string name;
  ReadValue(name, json, reader);
  auto place = places.find(name);
  // Fail must not come back: the next line reads through `place`, which is the end of the map
  // here.
  if (place == places.end()) reader.Fail("\"" + name + "\" is no edge such as \"top\" or \"bottomLeft\"");
  return place->second;
}

// One number for all sides; or those above, right, below and left.
std::array<float, 4> ReadInset(const Json& json, ContentReader& reader) {
  std::array<float, 4> sides{};
  if (json.is_array()) {
    ReadValue(sides, json, reader);
  } else {
    // A single 12 becomes {12, 12, 12, 12}.
    ReadValue(sides[0], json, reader);
    sides.fill(sides[0]);
  }
  return sides;
}

void MakePlace(SceneObject& object, const Json& node, ContentReader& reader) {
  auto size = node.find("size");
  bool isFull = size != node.end() && size->is_string();
  if (!isFull && node.contains("inset")) reader.Slip("inset", "does nothing without \"size\": \"full\"");
  auto from = node.find("from");
  // A size in numbers without "from" needs no CanvasPlace, so none is added.
  if (!isFull && from == node.end()) return;
  CanvasPlace& place = object.GetOrAdd<CanvasPlace>();
  if (from != node.end()) reader.Under("from", [&] { place.SetFrom(ReadFrom(*from, reader)); });
  if (isFull) {
    // Stays zero without "inset", so the picture then fills all it stands on.
    std::array<float, 4> inset{};
    reader.Under("size", [&] {
      if (*size != "full") reader.Fail("wants two numbers, or \"full\"");
    });
    if (auto sides = node.find("inset"); sides != node.end())
      reader.Under("inset", [&] { inset = ReadInset(*sides, reader); });
    place.SetFull(inset);
  }
  reader.Later([&place] { place.Update(); });
}

const Content::Keys placeKeys({"from", "size", "inset"}, &MakePlace);

void MakeButton(SceneObject& object, const Json& node, ContentReader& reader) {
  Button& button = object.GetOrAdd<Button>();
  // The lambda holds references to `node` and `reader`, so both must still exist when it runs.
  reader.Later([&] { reader.Under("button", [&] { ReadValue(button.OnClick, node["button"], reader); }); });
}

const Content::Keys buttonKeys({"button"}, &MakeButton);

}  // namespace
