#pragma once
#include "engine/draw/Picture.h"

// A whole place behind everything, by its name: "kitchen", "yard", "table". It is made of the pictures of
// game/backgrounds/<name>.json, which are laid out for a camera of size 10, and takes the level's own size.
//
// Several names lie one over the other: "wall/dots counter/marble decor/jars", each a child in
// game/backgrounds/<kind>-layers.json. These take the `paint` of their background for wall, ground and decor.
//
// It stands in the world like the props on it, so zooms and moves show on it too. But it has no edge: where
// the camera would look beyond it, it gives way and goes along. One that is masked stays as it is.
class Background : public Picture {
 public:
  Background();
  // The first of these names that stands for nothing.
  static std::optional<std::string> MissingIn(const std::string& place);
  // The names of one kind of layer, such as "wall".
  static const std::vector<std::string>& NamesOf(std::string_view kind);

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
  void Load(Painter& painter) const override;
  // Where the pictures of all places are kept, hidden. They are seen only in backgrounds.
  static const SceneObject* Store();

 private:
  struct Piece {
    Ref<Picture> picture;  // shared with all who show it
    ::Image image;         // in this background's colours
  };
  struct Layout {
    std::vector<Piece> pieces;
    Bounds cover;
  };
  const Layout& Laid() const;
  std::vector<Piece> Pieces() const;

  std::string _place;
  float _cameraSize = 0;
  bool _followsCamera = false;  // fixed to the screen: the same view wherever the camera is, at any size
  mutable Layout _layout;       // once it is needed

  BOOST_DESCRIBE_CLASS(Background, (Picture), (SetPlace), (), (_place, _cameraSize, _followsCamera))
};
