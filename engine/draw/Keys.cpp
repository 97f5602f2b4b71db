/*
 * Turns the keys of a template's node that concern its look into components on a `SceneObject`.
 * `MakeLooks` is registered with the list of these keys and passes the node to one maker after
 * another; makers use `GetOrAdd`, so that several keys can shape the same component. The order
 * counts: a canvas is made before the lengths that depend on it, a picture before the label that
 * wraps inside it, and `MakeCommon` comes after them because it walks over the components that are
 * there. Work that needs the finished object is put off with `reader.Later`. A file's art takes
 * its own way in, through `BringArt`.
 */
#include "engine/draw/Background.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include "engine/draw/Canvas.h"
#include "engine/draw/Effect.h"
#include "engine/draw/Paint.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Silhouette.h"
#include "engine/scene/Content.h"

// The small keys of templates that say how an object looks.
namespace {

// Runs where the key is there; its mistakes are told with it.
template <class F>
void With(const char* key, const Json& node, ContentReader& reader, F read) {
  // Without the key `read` does not run, so whatever default the caller has set beforehand stays.
  if (auto found = node.find(key); found != node.end()) reader.Under(key, [&] { read(*found); });
}

// Lengths that nobody names look the same in a level as on a canvas.
float UsualLength(const SceneObject& object, float onCanvas) {
  // `Canvas::kUnits` canvas units make one unit of a level, so a default given for a canvas is
  // divided where there is none above.
  return object.FindAbove<Canvas>() ? onCanvas : onCanvas / Canvas::kUnits;
}

// "level" or "interface".
void MakeCanvas(SceneObject& object, const Json& json, ContentReader& reader) {
  // Asked before the canvas is added, so that the answer is about canvases that were there
  // already.
  bool isInside = static_cast<bool>(object.FindAbove<Canvas>());
  Canvas& canvas = object.GetOrAdd<Canvas>();
  canvas.SetKind(ReadWord<ECanvas>(json, reader));
  // Shrinks a level's canvas so that what lies in it can be measured in canvas units: a scale of 2
  // becomes 2 / `kUnits`. It waits until the rest is read, since a scale set after this would
  // otherwise replace the division. One inside another canvas keeps its scale, or nested level
  // canvases would be shrunk twice.
  if (canvas.Kind() == ECanvas::Level && !isInside)
    reader.Later([&object] { object.SetScale(object.Scale() / Canvas::kUnits); });
}

// Its name. It grows with the level's camera, which the file's first object may name: "camera": 5.
void MakeBackground(SceneObject& object, const Json& json, ContentReader& reader) {
  std::string name;
  ReadValue(name, json, reader);
  if (auto missing = Background::MissingIn(name)) reader.Fail("there is no background \"" + *missing + "\"");
  auto& background = object.GetOrAdd<Background>();
  background.SetPlace(name);
  float cameraSize = 0;
  // Looked up in the facts of the file, not in this node. Without it the size stays 0 and is
  // passed on as such.
  With("camera", reader.Facts(), reader, [&](const Json& size) { ReadValue(cameraSize, size, reader); });
  background.SetCameraSize(cameraSize);
}

// Has no maker of its own: `MakeBackground` fetches the value when it needs it.
const Content::Keys facts({"camera"});

// A colour, or some of what a `PanelLook` has.
void MakePanel(SceneObject& object, const Json& json, ContentReader& reader) {
  PanelLook look;
  // The default radius of 48 is meant for a canvas, so it is converted before reading. A radius in
  // the template replaces it and is taken as written.
  look.radius = UsualLength(object, look.radius);
  json.is_object() ? ReadValue(look, json, reader) : ReadValue(look.color, json, reader);
  object.GetOrAdd<Picture>().SetImage(Image::Panel(look));
}

// A colour for the body, or colours by their coats.
void MakePaint(SceneObject& object, const Json& json, ContentReader& reader) {
  // Brings both forms to one: "#58b7a5" becomes { "body": "#58b7a5" }, and the loop below need
  // only know objects.
  const Json colors = json.is_object() ? json : Json{{"body", json}};
  std::vector<std::string> coats;
  for (const auto& [coat, color] : colors.items()) {
    // A value that is no string leaves "trim=" without a colour, which `AreCoats` refuses. So it
    // is reported like any other bad colour, and `get` is not called on the wrong type.
    coats.push_back(coat + "=" + (color.is_string() ? color.get<std::string>() : ""));
    if (!Paint::AreCoats(coats.back()))
      reader.Fail("wants colours like \"#58b7a5\" for body, trim, food, fur, clothes, wall, ground, decor");
  }
  object.GetOrAdd<Paint>().SetCoats(fmt::format("{}", fmt::join(coats, "&")));
}

// `size` and `zone` are read after `width` and `height`, so a pair given there replaces what those
// have set; where both give a pair, that of `zone` stays.
void MakeSize(Picture& picture, const Json& node, ContentReader& reader) {
  float width = 0;
  float height = 0;
  bool hasWidth = ReadKey(width, node, "width", reader);
  bool hasHeight = ReadKey(height, node, "height", reader);
  if (hasWidth && hasHeight) {
    picture.SetSize({width, height});
  } else if (hasHeight) {
    picture.SetHeight(height);
  } else if (hasWidth) {
    picture.SetWidth(width);
  }
  for (const char* key : {"size", "zone"}) {
    With(key, node, reader, [&](const Json& json) {
      if (json.is_string()) return;  // "full": the canvas sees to it
      Vec2 size;
      ReadValue(size, json, reader);
      picture.SetSize(size);
    });
    // Told once for each of the two keys. Where both lengths are given, only `width` is named.
    if (node.contains(key) && (hasWidth || hasHeight))
      reader.Slip(hasWidth ? "width" : "height", std::string("does nothing beside ") + key);
  }
}

// An amount, a way to fill ("fromLeft", "clockwise"), or both in a list.
void MakeFill(Picture& picture, const Json& json, ContentReader& reader) {
  // A single value is wrapped into a list of one, so 0.5 is read like [0.5]. In a list the order
  // of amount and method does not matter; of two amounts the last one holds.
  for (const Json& one : json.is_array() ? json : Json::array({json})) {
    if (one.is_string()) {
      picture.SetFillMethod(ReadWord<EFill>(one, reader));
    } else {
      float amount = 1;
      ReadValue(amount, one, reader);
      picture.SetFillAmount(amount);
    }
  }
}

// Also runs for nodes that only have a key such as `fill` or `width`; the image is then left as it
// is.
void MakePicture(SceneObject& object, const Json& node, ContentReader& reader) {
  auto& picture = object.GetOrAdd<Picture>();
  With("picture", node, reader, [&](const Json& json) {
    Image image;
    ReadValue(image, json, reader);
    picture.SetImage(image);
  });
  // Sets the image of the same `Picture`, so a panel takes the place of a picture named beside it.
  With("panel", node, reader, [&](const Json& json) { MakePanel(object, json, reader); });
  MakeSize(picture, node, reader);
  With("fill", node, reader, [&](const Json& json) { MakeFill(picture, json, reader); });
  Vec2 pivot;
  if (ReadKey(pivot, node, "pivot", reader)) picture.SetPivot(pivot);
  float length = 0;
  if (ReadKey(length, node, "tile", reader)) picture.SetTileWidth(length);
  With("shadow", node, reader, [&](const Json& json) {
    if (json == "outline") return static_cast<void>(object.GetOrAdd<OutlineShadow>());
    // False gives 0, true gives 1.1, and a number is read over the 1.1. The word "outline" never
    // gets here: it adds a component of its own and leaves the picture's shadow width untouched.
    float width = json == false ? 0 : 1.1f;
    if (!json.is_boolean()) ReadValue(width, json, reader);
    picture.SetShadow(width);
  });
  std::string flip;
  // Sets both directions at once: "x" also turns off a flip in y, and "xy" turns on both. Without
  // the key neither changes.
  if (ReadKey(flip, node, "flip", reader)) {
    picture.SetFlipX(flip.find('x') != std::string::npos);
    picture.SetFlipY(flip.find('y') != std::string::npos);
  }
}

void MakeLabel(SceneObject& object, const Json& node, ContentReader& reader) {
  auto& label = object.GetOrAdd<Label>();
  std::string text;
  if (ReadKey(text, node, "text", reader)) label.SetText(text);
  // The size is set even where `textSize` is missing, because the default depends on whether the
  // object is on a canvas.
  float size = UsualLength(object, 48);
  ReadKey(size, node, "textSize", reader);
  label.SetTextSize(size);
  With("align", node, reader, [&](const Json& json) { label.SetAlign(ReadWord<EAlign>(json, reader)); });
  // On a panel it keeps some distance from the sides.
  if (Ref<Picture> picture = object.Get<Picture>()) {
    // Takes off 1.2 text sizes in all: a picture 400 wide with text of 48 leaves 400 - 57.6 =
    // 342.4 for a line. The picture must have its size by now.
    label.SetWrapWidth(picture->Size().x - size * 1.2f);
  } else if (float width = 0; ReadKey(width, node, "width", reader)) {
    label.SetWrapWidth(width);
  }
}

// Its name, or { "name": "steam", "plays": true, "loops": true }: to play whenever it is shown, and again and
// again.
void MakeEffect(SceneObject& object, const Json& json, ContentReader& reader) {
  auto& effect = object.GetOrAdd<Effect>();
  std::string name;
  // The cast gives both branches the type void, which the conditional operator needs.
  json.is_object() ? static_cast<void>(ReadKey(name, json, "name", reader)) : ReadValue(name, json, reader);
  if (!FindEffectLook(name)) reader.Fail("there is no effect \"" + name + "\"");
  effect.SetLook(name);
  // Serves both keys in turn. A setter is called only where its key was read, so the effect
  // otherwise keeps its own setting.
  bool is = false;
  if (json.is_object() && ReadKey(is, json, "plays", reader)) effect.SetPlaysWhenShown(is);
  if (json.is_object() && ReadKey(is, json, "loops", reader)) effect.SetLoops(is);
}

// Its width, or { "width": 0.1, "points": [[0, 0], [1, 2]], "closed": true }; the points lie around the
// object.
void MakeLine(SceneObject& object, const Json& json, ContentReader& reader) {
  auto& line = object.GetOrAdd<Line>();
  float width = UsualLength(object, 10);
  if (!json.is_object()) {
    ReadValue(width, json, reader);
    return line.SetLineWidth(width);
  }
  ReadKey(width, json, "width", reader);
  line.SetLineWidth(width);
  bool closed = false;
  if (ReadKey(closed, json, "closed", reader)) line.SetClosed(closed);
  std::vector<Vec2> points;
  ReadKey(points, json, "points", reader);
  // The points are turned into world positions only when the rest is read, as the object may still
  // be moved or scaled until then. They are captured by copy because the local list is gone by
  // that time; the object and its line must still exist.
  reader.Later([&object, &line, points] {
    for (Vec2 point : points) line.AddPoint(object.ToWorld(point));
  });
}

// Until everything is read, marks and classes may still bring something to draw.
void TellIdleKeys(SceneObject& object, const Json& node, ContentReader& reader) {
  // Captures by reference, so the object, the node and the reader must last until the postponed
  // calls run.
  reader.Later([&] {
    if (object.Get<Visual>()) return;
    for (const char* key : {"order", "tint", "alpha", "mask"}) {
      if (node.contains(key) && !(key == std::string_view("order") && object.Get<Canvas>()))
        reader.Slip(key, "does nothing here: there is nothing to draw");
    }
  });
}

// What any visual may have. An object that is drawn as one has its order as a whole.
void MakeCommon(SceneObject& object, const Json& node, ContentReader& reader) {
  Ref<Canvas> canvas = object.Get<Canvas>();
  Ref<DrawGroup> group = object.Get<DrawGroup>();
  int order = 0;
  // The order goes to one place: the canvas if there is one, else the group, else each visual in
  // the loop below.
  if (ReadKey(order, node, "order", reader)) {
    if (canvas) {
      canvas->SetOrder(order);
    } else if (group) {
      group->SetOrder(order);
    }
  }
  Ref<Label> label = object.Get<Label>();
  for (const auto& component : object.Components()) {
    auto* visual = dynamic_cast<Visual*>(component.get());
    if (!visual) continue;
    // An order of 0, written or by default, is not passed on, so the visuals keep the one they
    // have.
    if (order != 0 && !canvas && !group) visual->SetOrder(order);
    Color tint;
    // With a label, the tint is for the text alone, and the panel behind it keeps its colour.
    if ((!label || label.OrNull() == visual) && ReadKey(tint, node, "tint", reader)) visual->SetTint(tint);
    float alpha = 1;
    // With a group, only the group gets the alpha, and its parts are not faded as well.
    if ((!group || group.OrNull() == visual) && ReadKey(alpha, node, "alpha", reader))
      visual->SetAlpha(alpha);
    With("mask", node, reader, [&](const Json& json) {
      // Only words are read here; `true` has already added a `Mask` in `MakeLooks`.
      if (json.is_string()) visual->SetMasking(ReadWord<EMasking>(json, reader));
    });
  }
}

// A key counts whatever its value: "shadow": false still leads to `MakePicture`, which then sets
// the width to 0.
bool HasAny(const Json& node, std::initializer_list<const char*> keys) {
  return std::ranges::any_of(keys, [&](const char* key) { return node.find(key) != node.end(); });
}

void MakeLooks(SceneObject& object, const Json& node, ContentReader& reader) {
  With("paint", node, reader, [&](const Json& json) { MakePaint(object, json, reader); });
  With("canvas", node, reader, [&](const Json& json) { MakeCanvas(object, json, reader); });
  With("silhouette", node, reader, [&](const Json& json) {
    if (json == true) object.GetOrAdd<Silhouette>();
  });
  // The group has to exist before `MakeCommon`, which directs order and alpha to it.
  if (auto group = node.find("group"); group != node.end()) {
    object.GetOrAdd<DrawGroup>();
    if (*group != true) reader.Slip("group", "makes one all the same: leave the key out for none");
  }
  With("mask", node, reader, [&](const Json& json) {
    if (json == true) object.GetOrAdd<Mask>();
  });
  With("background", node, reader, [&](const Json& json) { MakeBackground(object, json, reader); });
  With("line", node, reader, [&](const Json& json) { MakeLine(object, json, reader); });
  With("effect", node, reader, [&](const Json& json) { MakeEffect(object, json, reader); });
  // The width of a text alone is where its lines break.
  if (HasAny(node, {"picture", "panel", "zone", "fill", "tile", "shadow", "pivot", "flip"}) ||
      (HasAny(node, {"width", "height", "size"}) && !HasAny(node, {"text"})))
    MakePicture(object, node, reader);
  if (HasAny(node, {"text", "textSize", "align"})) MakeLabel(object, node, reader);
  MakeCommon(object, node, reader);
  if (HasAny(node, {"order", "tint", "alpha", "mask"})) TellIdleKeys(object, node, reader);
}

// Holds each key of a node that the makers above read. Keys inside a value, such as `plays` or
// `points`, do not belong here, nor does `camera`, which is a fact of the file.
const Content::Keys keys({"picture",  "panel",  "width",      "height",    "size", "pivot",  "flip",
                          "tint",     "alpha",  "fill",       "tile",      "mask", "order",  "group",
                          "shadow",   "canvas", "background", "zone",      "line", "effect", "text",
                          "textSize", "align",  "paint",      "silhouette"},
                         &MakeLooks);

// The pictures that a downloaded level brings along, by their names.
void BringArt(const Json& art, const std::string& folder) {
  // The check sits inside the loop, so an empty list passes and brings nothing. Pictures that come
  // before a wrong entry have already been brought when it throws.
  for (const auto& [name, svg] : art.items()) {
    if (!art.is_object() || !svg.is_string())
      throw Content::Mistake("wants SVG texts by the pictures' names");
    Image::Bring(folder, name, svg.get<std::string>());
  }
}

const Content::FileKey art("art", &BringArt);

}  // namespace
