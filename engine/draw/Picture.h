#pragma once
#include <memory>

#include "engine/draw/Image.h"
#include "engine/draw/Visual.h"

// How a picture that is filled only in part grows.
enum class EFill { FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise };
BOOST_DESCRIBE_ENUM(EFill, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise)

// What the world is seen through: one image with a drawing size of its own, whatever the object's scale.
class Picture : public Visual {
 public:
  ::Image Image() const { return _image; }
  // Keeps the width; the height follows the new picture unless a size was set.
  void SetImage(::Image image) { _image = image; }

  // Drawing size in units of its object.
  Vec2 Size() const;
  void SetSize(Vec2 size);
  // The other side follows the picture.
  void SetWidth(float width);
  void SetHeight(float height);
  // (0.5, 0.5) is the middle, (0, 0) the lower left corner.
  Vec2 Pivot() const { return _pivot; }
  void SetPivot(Vec2 pivot) { _pivot = pivot; }
  bool FlipX() const { return _flipX; }
  void SetFlipX(bool flip) { _flipX = flip; }
  bool FlipY() const { return _flipY; }
  void SetFlipY(bool flip) { _flipY = flip; }

  // The share that is drawn, 0 to 1.
  float FillAmount() const { return _fillAmount; }
  void SetFillAmount(float amount) { _fillAmount = amount; }
  EFill FillMethod() const { return _fillMethod; }
  void SetFillMethod(EFill method) { _fillMethod = method; }
  // Repeats the image at this width instead of stretching it; 0 stretches.
  float TileWidth() const { return _tileWidth; }
  void SetTileWidth(float width) { _tileWidth = width; }
  // The flat, darker ellipse that a prop stands on: its width in shares of the picture's; 0 draws none.
  float Shadow() const { return _shadow; }
  void SetShadow(float width) { _shadow = width; }
  // What a scratch card has left of it; null shows all.
  const std::shared_ptr<const ::Wear>& Wear() const { return _wear; }
  void SetWear(std::shared_ptr<const ::Wear> wear) { _wear = std::move(wear); }

  // Takes the finger's hits: then it belongs to the interface. Alpha 0 is still hit.
  bool TakesHits() const { return _takesHits; }
  void SetTakesHits(bool takes) { _takesHits = takes; }
  // An area that takes hits beyond the picture's own; zero for none.
  Vec2 HitSize() const { return _hitSize; }
  void SetHitSize(Vec2 size) { _hitSize = size; }

  // Its drawn rectangle in units of its object.
  Bounds Box() const;
  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;
  void Load(Painter& painter) const override;
  // Draws it at another place and in another light.
  void DrawAt(const SceneObject::Affine& place, Color tint, Painter& painter) const;
  // Whether a world point lies in its drawn rectangle, turned and scaled as it is.
  bool Contains(Vec3 worldPoint) const;

 private:
  ::Image _image;
  Vec2 _size{1, 0};  // without a height, that follows the picture
  Vec2 _pivot{0.5f, 0.5f};
  bool _flipX = false;
  bool _flipY = false;
  float _fillAmount = 1;
  EFill _fillMethod = EFill::FromLeft;
  float _tileWidth = 0;
  float _shadow = 0;
  std::shared_ptr<const ::Wear> _wear;
  bool _takesHits = false;
  Vec2 _hitSize;

  BOOST_DESCRIBE_CLASS(Picture, (Visual), (SetImage, SetWidth, SetFillAmount, SetTakesHits, SetFlipX), (),
                       (_image, _size, _pivot, _flipX, _flipY, _fillAmount, _fillMethod, _tileWidth, _shadow,
                        _takesHits, _hitSize))
};
