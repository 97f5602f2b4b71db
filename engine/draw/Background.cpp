#include "engine/draw/Background.h"

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ImageSource.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

CONTENT_TYPE(Background);

namespace {

constexpr int kBehind = -100;
constexpr float kUsualCameraSize = 10;
constexpr Vec2 kSeen{11.25f, 20};  // by the usual camera, on a usual screen
constexpr float kFurnished = 20;   // to either side; the patterns of a place end sooner than its walls

std::string FileOf(std::string_view place) { return fmt::format("game/backgrounds/{}.json", place); }

// The pictures of a place stand hidden in the world, once for all who show them: so they are nobody's
// children, and no search in a level finds them.
SceneObject& PicturesOf(const std::string& place) {
  static Ref<SceneObject> all;
  if (!all) {
    all = World::NewObject("Backgrounds");
    World::KeepAlive(*all);
    all->SetActive(false);
  }
  if (Ref<SceneObject> known = all->FindObject(place)) return *known;
  Guard(all.OrNull(), [&] { Content::Make(FileOf(place), all.OrNull()).SetName(place); });
  if (Ref<SceneObject> made = all->FindObject(place)) return *made;
  return World::NewObject(place, all.OrNull());  // said once; it stays empty
}

SceneObject::Affine Scaled(SceneObject::Affine place, float scale) {
  place.right *= scale;
  place.up *= scale;
  return place;
}

// Grown and pushed just enough that `cover` fills the view.
SceneObject::Affine Filling(SceneObject::Affine place, const Bounds& cover, const Bounds& view) {
  Vec2 size = BoundsOf(place, cover).Size();
  if (size.x <= 0 || size.y <= 0) return place;
  place = Scaled(place, std::max({1.0f, view.Size().x / size.x, view.Size().y / size.y}));
  Bounds covered = BoundsOf(place, cover);
  place.origin.x += std::max(0.0f, view.max.x - covered.max.x) - std::max(0.0f, covered.min.x - view.min.x);
  place.origin.y += std::max(0.0f, view.max.y - covered.max.y) - std::max(0.0f, covered.min.y - view.min.y);
  return place;
}

}  // namespace

Background::Background() { _order = kBehind; }

bool Background::Exists(std::string_view name) {
  return name.find('/') == name.npos && std::filesystem::exists(Files::Asset(FileOf(name)));
}

void Background::SetPlace(std::string name) {
  _place = std::move(name);
  _layout = {};
}

void Background::SetCameraSize(float size) {
  _cameraSize = size;
  SetSize(kSeen * (size / kUsualCameraSize));
}

void Background::OnFirstFrame() { SetCameraSize(_cameraSize > 0 ? _cameraSize : Camera::Level().Size()); }

const Background::Layout& Background::Laid() const {
  if (!_layout.pictures.empty() && _layout.pictures.front()) return _layout;
  _layout = {PicturesOf(_place).FindAll<Picture>(), {}};
  Bounds& cover = _layout.cover;
  for (const Ref<Picture>& picture : _layout.pictures) {
    if (picture->Image() && picture->Image().Inside()->panel) cover = cover.With(picture->WorldBounds());
  }
  cover.min.x = std::max(cover.min.x, -kFurnished);
  cover.max.x = std::min(cover.max.x, kFurnished);
  return _layout;
}

SceneObject::Affine Background::Placement() const {
  const Camera& camera = Camera::Level();
  SceneObject::Affine own = (_followsCamera ? camera.Object() : Object()).WorldTransform();
  own = Scaled(own, (_followsCamera || _cameraSize <= 0 ? camera.Size() : _cameraSize) / kUsualCameraSize);
  return Masking() == EMasking::None ? Filling(own, Laid().cover, camera.MostVisible()) : own;
}

void Background::Draw(Painter& painter) const {
  SceneObject::Affine own = Placement();
  for (const Ref<Picture>& picture : Laid().pictures) {
    const SceneObject::Affine& place = picture->Object().WorldTransform();
    picture->DrawAt({own.Turn(place.right), own.Turn(place.up), own.Apply(place.origin)},
                    picture->Tint() * _tint, painter);
  }
}
