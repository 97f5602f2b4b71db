#pragma once
#include "engine/draw/Picture.h"

// A whole place behind everything, by its name: "kitchen", "yard", "table". It goes on beyond every edge, so
// that it fills any screen. It is made of the pictures of game/backgrounds/<name>.json, laid out for a camera
// of size 10.
class Background : public Picture {
 public:
  Background();
  static bool Exists(std::string_view name);

  const std::string& Place() const { return _place; }
  void SetPlace(std::string name);
  // The camera size that the level is laid out for: the place grows and shrinks with it.
  void SetCameraSize(float size);

  void Draw(Painter& painter) const override;

 private:
  std::string _place;
  float _cameraSize = 10;
  mutable std::vector<Ref<Picture>> _pictures;  // once they are needed

  BOOST_DESCRIBE_CLASS(Background, (Picture), (SetPlace), (), (_place, _cameraSize))
};
