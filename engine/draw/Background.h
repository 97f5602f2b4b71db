#pragma once
#include "engine/draw/Picture.h"

// A whole place behind everything, by its name: "kitchen", "yard", "table". It is made of the pictures of
// game/backgrounds/<name>.json, which are laid out for a camera of size 10, and takes the level's own size.
//
// It stands in the world like the props on it, so zooms and moves show on it too. But it has no edge: where
// the camera would look beyond it, it gives way and goes along. One that is masked stays as it is.
class Background : public Picture {
 public:
  Background();
  static bool Exists(std::string_view name);

  const std::string& Place() const { return _place; }
  void SetPlace(std::string name);
  // The camera size that the level is laid out for: the place grows and shrinks with it. Untold, it is
  // the camera's when the place is first shown.
  void SetCameraSize(float size);
  // Where its pictures are drawn now, and the part of the world that they cover there.
  SceneObject::Affine Placement() const;
  Bounds Covered() const { return BoundsOf(Placement(), Laid().cover); }

  void OnFirstFrame() override;
  void Draw(Painter& painter) const override;

 private:
  struct Layout {
    std::vector<Ref<Picture>> pictures;
    Bounds cover;
  };
  const Layout& Laid() const;

  std::string _place;
  float _cameraSize = 0;
  bool _followsCamera = false;  // fixed to the screen: the same view wherever the camera is, at any size
  mutable Layout _layout;       // once it is needed

  BOOST_DESCRIBE_CLASS(Background, (Picture), (SetPlace), (), (_place, _cameraSize, _followsCamera))
};
