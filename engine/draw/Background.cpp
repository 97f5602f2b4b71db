/*
 * Draws a named place by borrowing pictures from one hidden store that all backgrounds share.
 * PicturesOf loads a file into the store once, Pieces gathers its pictures and colours them for
 * this background, and Laid keeps the result along with the area they cover. Load and Draw then
 * set each piece by Placement, which scales the place to the level's camera and, if unmasked,
 * fills the view. Because the pictures are shared, nothing about one background may be left to
 * rest on them between draws.
 */
#include "engine/draw/Background.h"

#include <nlohmann/json.hpp>

#include <map>
#include <sstream>

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ImageSource.h"
#include "engine/draw/Paint.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

CONTENT_TYPE(Background);

namespace {

constexpr int kBehind = -100;
constexpr float kUsualCameraSize = 10;
constexpr Vec2 kSeen{11.25f, 20};  // by the usual camera, on a usual screen
constexpr float kFurnished = 20;   // to either side; the patterns of a place end sooner than its walls

// A kind with a layers file is read from there, even if a plain file of the same name exists.
std::string FileOf(std::string_view name) {
  std::string layers = fmt::format("game/backgrounds/{}-layers.json", name);
  return std::filesystem::exists(Files::Asset(layers)) ? layers
                                                       : fmt::format("game/backgrounds/{}.json", name);
}

std::vector<std::string> WordsOf(const std::string& text) {
  std::istringstream words(text);
  return {std::istream_iterator<std::string>(words), {}};
}

Ref<SceneObject> all;

// The pictures of a place stand hidden in the world, once for all who show them: so they are nobody's
// children, and no search in a level finds them.
SceneObject& PicturesOf(const std::string& place) {
  if (!all) {
    all = World::NewObject("Backgrounds");
    World::KeepAlive(*all);
    all->SetActive(false);
  }
  // Loaded places are found by name, so each name has to be set on what was made. If loading
  // fails, an empty object takes the name and the file isn't tried again.
  if (Ref<SceneObject> known = all->FindObject(place)) return *known;
  Guard(all.OrNull(), [&] { Content::Make(FileOf(place), all.OrNull()).SetName(place); });
  if (Ref<SceneObject> made = all->FindObject(place)) return *made;
  return World::NewObject(place, all.OrNull());  // said once; it stays empty
}

// "kitchen" is a whole file, "wall/dots" a child in one.
Ref<SceneObject> LayerOf(const std::string& name) {
  std::size_t slash = name.find('/');
  SceneObject& file = PicturesOf(name.substr(0, slash));
  return slash == name.npos ? Ref(file) : file.FindObject(name.substr(slash + 1));
}

// Scales the axes but not the origin, so the place grows around its own origin.
SceneObject::Affine Scaled(SceneObject::Affine place, float scale) {
  place.right *= scale;
  place.up *= scale;
  return place;
}

// Grown and pushed just enough that `cover` fills the view.
SceneObject::Affine Filling(SceneObject::Affine place, const Bounds& cover, const Bounds& view) {
  Vec2 size = BoundsOf(place, cover).Size();
  if (size.x <= 0 || size.y <= 0) return place;
  // Never shrinks: a cover 20 wide in a view 25 wide grows by 1.25, while one 30 wide stays if it
  // is high enough too.
  place = Scaled(place, std::max({1.0f, view.Size().x / size.x, view.Size().y / size.y}));
  Bounds covered = BoundsOf(place, cover);
  // After growing, the cover is at least as wide as the view, so a gap can be on one side only. A
  // cover from -10 to 14 in a view from 0 to 20 moves right by 6. The next line does the same for
  // height.
  place.origin.x += std::max(0.0f, view.max.x - covered.max.x) - std::max(0.0f, covered.min.x - view.min.x);
  place.origin.y += std::max(0.0f, view.max.y - covered.max.y) - std::max(0.0f, covered.min.y - view.min.y);
  return place;
}

}  // namespace

Background::Background() { _order = kBehind; }

const std::vector<std::string>& Background::NamesOf(std::string_view kind) {
  // Callers keep references into this map: its entries don't move when others are added, and it is
  // never destroyed.
  static auto& known = *new std::map<std::string, std::vector<std::string>>;
  // The entry is made even for a kind without layers, so its file is looked for once and the list
  // stays empty.
  auto [names, isNew] = known.try_emplace(std::string(kind));
  if (isNew && FileOf(kind).ends_with("-layers.json")) {
    const Json layers = Content::Read(FileOf(kind)).at("children");
    for (const auto& [name, keys] : layers.items()) names->second.push_back(fmt::format("{}/{}", kind, name));
  }
  return names->second;
}

std::optional<std::string> Background::MissingIn(const std::string& place) {
  std::vector<std::string> names = WordsOf(place);
  for (const std::string& name : names) {
    const std::vector<std::string>& layers = NamesOf(std::string_view(name).substr(0, name.find('/')));
    bool isWhole = name.find_first_of("/.") == name.npos && !name.ends_with("-layers") &&
                   std::filesystem::exists(Files::Asset(FileOf(name)));
    // A kind that has layers must be named with one of them: "wall" alone is missing where
    // "wall/dots" is known. A kind without layers must be a whole file.
    if (layers.empty() ? !isWhole : std::ranges::find(layers, name) == layers.end()) return name;
  }
  return names.empty() ? std::optional(place) : std::nullopt;
}

void Background::SetPlace(std::string name) {
  _place = std::move(name);
  // The pieces belong to the old name; Laid gathers them anew when they are next needed.
  _layout = {};
}

void Background::SetCameraSize(float size) {
  _cameraSize = size;
  // At size 10 this is 11.25 by 20, at size 12 it is 13.5 by 24.
  SetSize(kSeen * (size / kUsualCameraSize));
}

void Background::OnFirstFrame() { SetCameraSize(_cameraSize > 0 ? _cameraSize : Camera::Level().Size()); }

// The outermost colours win: the level's, then those of a place made of layers, then a layer's own.
std::vector<Background::Piece> Background::Pieces() const {
  std::vector<Piece> pieces;
  // Takes itself as an argument so that it can call itself for nested backgrounds. `painters` is a
  // copy, so what one nested place adds doesn't colour its neighbours.
  auto add = [&](auto& self, const Background& place, std::vector<const SceneObject*> painters) -> void {
    painters.push_back(&place.Object());
    for (const std::string& name : WordsOf(place._place)) {
      Ref<SceneObject> layer = LayerOf(name);
      if (!layer) continue;
      for (Ref<Picture> picture : layer->FindAll<Picture>()) {
        // A background inside a layer is also found as a Picture; its own pieces are taken in its
        // stead.
        if (const auto* inner = dynamic_cast<const Background*>(picture.OrNull())) {
          self(self, *inner, painters);
          continue;
        }
        ::Image image = picture->Image();
        // An image with coats goes back to its plain one first, so that new colours aren't laid
        // over old ones.
        if (image && image.Inside()->hasCoats) image = ::Image(image.Inside()->Plain().name);
        for (const SceneObject* painter : painters) image = Paint::On(*painter, image);
        pieces.push_back({picture, Paint::On(picture->Object(), image)});
      }
    }
  };
  add(add, *this, {});
  return pieces;
}

const Background::Layout& Background::Laid() const {
  // Also gathers again when the first picture is gone, as the store owns the pictures and this
  // list merely refers to them.
  if (!_layout.pieces.empty() && _layout.pieces.front().picture) return _layout;
  _layout = {Pieces(), {}};
  Bounds& cover = _layout.cover;
  for (const auto& [picture, image] : _layout.pieces) {
    // Loose decor doesn't count as cover; otherwise a jar near the edge would pass for wall behind
    // it.
    bool isSolid = (image && image.Inside()->panel) || picture->Object().Name() == "Base";
    if (isSolid) cover = cover.With(picture->WorldBounds());
  }
  // A wall from -50 to 50 counts as -20 to 20, so the view isn't filled with bare wall beyond the
  // patterns.
  cover.min.x = std::max(cover.min.x, -kFurnished);
  cover.max.x = std::min(cover.max.x, kFurnished);
  return _layout;
}

SceneObject::Affine Background::Placement() const {
  const Camera& camera = Camera::Level();
  SceneObject::Affine own = (_followsCamera ? camera.Object() : Object()).WorldTransform();
  // Pictures are laid out for size 10, so a level of size 12 draws them 1.2 times as large.
  own = Scaled(own, (_followsCamera || _cameraSize <= 0 ? camera.Size() : _cameraSize) / kUsualCameraSize);
  return Masking() == EMasking::None ? Filling(own, Laid().cover, camera.MostVisible()) : own;
}

const SceneObject* Background::Store() { return all.OrNull(); }

void Background::Load(Painter& painter) const {
  SceneObject::Affine own = Placement();
  for (const auto& [picture, image] : Laid().pieces) {
    // The transform in the store is the picture's place within the layout; `own` then carries it
    // into the level.
    const SceneObject::Affine& place = picture->Object().WorldTransform();
    painter.Load(image, {own.Turn(place.right), own.Turn(place.up), own.Apply(place.origin)}, picture->Box(),
                 picture->TileWidth());
  }
}

void Background::Draw(Painter& painter) const {
  SceneObject::Affine own = Placement();
  for (const auto& [picture, image] : Laid().pieces) {
    // Set right before drawing, since another background may have put its own colours on the same
    // picture.
    picture->SetImage(image);
    const SceneObject::Affine& place = picture->Object().WorldTransform();
    picture->DrawAt({own.Turn(place.right), own.Turn(place.up), own.Apply(place.origin)},
                    picture->Tint() * _tint, painter);
  }
}
