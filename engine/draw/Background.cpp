#include "engine/draw/Background.h"

#include "engine/base/Files.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

CONTENT_TYPE(Background);

namespace {

constexpr int kBehind = -100;
constexpr float kUsualCameraSize = 10;
constexpr Vec2 kSeen{11.25f, 20};  // by the usual camera, on a usual screen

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

}  // namespace

Background::Background() { _order = kBehind; }

bool Background::Exists(std::string_view name) {
  return name.find('/') == name.npos && std::filesystem::exists(Files::Asset(FileOf(name)));
}

void Background::SetPlace(std::string name) {
  _place = std::move(name);
  _pictures.clear();
}

void Background::SetCameraSize(float size) {
  _cameraSize = size;
  SetSize(kSeen * (size / kUsualCameraSize));
}

void Background::Draw(Painter& painter) const {
  if (_pictures.empty() || !_pictures.front()) _pictures = PicturesOf(_place).FindAll<Picture>();
  SceneObject::Affine own = Object().WorldTransform();
  float scale = _cameraSize / kUsualCameraSize;
  own.right *= scale;
  own.up *= scale;
  for (const Ref<Picture>& picture : _pictures) {
    const SceneObject::Affine& place = picture->Object().WorldTransform();
    picture->DrawAt({own.Turn(place.right), own.Turn(place.up), own.Apply(place.origin)},
                    picture->Tint() * _tint, painter);
  }
}
