#pragma once
#include <memory>
#include <optional>

#include "engine/draw/Picture.h"

enum class EScratch { Erase, Restore };
BOOST_DESCRIBE_ENUM(EScratch, Erase, Restore)

// Wears away the picture of its own object, or brings it back. Progress is always the erased share, 0 to 1,
// of the pixels that the picture really shows, on every device the same: an erase card starts whole (0), a
// restore card bare (1) and is done near 0.
class ScratchCard : public Component {
 public:
  EScratch Mode() const { return _mode; }
  void SetMode(EScratch mode);

  // While on, the brush follows the held pointer plus the offset, whenever the press began. A press that the
  // interface took doesn't count.
  bool IsInputOn() const { return _input; }
  void SetInput(bool on) { _input = on; }
  Vec3 BrushOffset() const { return _brushOffset; }
  void SetBrushOffset(Vec3 offset) { _brushOffset = offset; }
  // In world units.
  Vec2 BrushSize() const { return _brush; }
  void SetBrushSize(Vec2 size) { _brush = size; }
  // In places the brush reaches further by up to this share of its radius, so that what is rubbed has no
  // ruled edge: 0 for a clean cut, more for foam.
  float Roughness() const { return _rough; }
  void SetRoughness(float share) { _rough = std::max(share, 0.0f); }
  // How much of the way `OnCompleted` takes for all of it.
  void SetThreshold(float share) { _threshold = share; }

  float Progress() const;
  // Whether the brush lay on the picture in this frame; before the card's own frame, in the last one.
  bool WasScratched() const;
  // Whether it ever did since the last `Fill` or `Clear`.
  bool HasBeenScratched() const { return _touched; }
  // The box in the world around all that its picture shows, worn or not.
  Bounds Area() const;
  // Where in the world most of what is left to do lies; nothing before the first stroke and after the last.
  std::optional<Vec2> MostLeft() const;
  // Off, neither event is raised; `Progress` is right all the same.
  void SetMeasuring(bool on) { _measures = on; }

  // Erases everything (progress 1), or nothing (progress 0): at once, in silence, before the first frame too.
  void Fill();
  void Clear();

  // A stroke by hand: points in the world, joined until `EndStroke` or a frame without any.
  void ScratchAt(Vec3 point);
  void EndStroke();

  // In every frame in which the brush lies on the picture, also when nothing is left to change.
  Event<float> OnProgress;
  // Once, at the card's own threshold; again only after the card was made anew: cleared to be erased, or
  // filled to be restored.
  Event<> OnCompleted;

  void OnWake() override;
  void OnFrame() override;

 private:
  struct Surface;
  Surface& Worn();
  void SetAll(bool erased);

  EScratch _mode = EScratch::Erase;
  bool _input = false;
  Vec3 _brushOffset;
  Vec2 _brush{1, 1};
  float _rough = 0.35f;
  float _threshold = 0.95f;
  bool _measures = true;

  bool _touched = false;
  bool _completed = false;
  std::int64_t _scratchedIn = -2;  // the last frame with a point on the picture
  std::int64_t _strokeIn = -2;     // the last frame with any point
  Vec3 _strokeEnd;
  std::shared_ptr<Surface> _surface;

  BOOST_DESCRIBE_CLASS(ScratchCard, (Component),
                       (SetInput, SetMeasuring, Fill, Clear, OnProgress, OnCompleted), (),
                       (_mode, _input, _brushOffset, _brush, _rough, _threshold, _measures))
};
