/*
 * Draws a frame into layers of the window's size and copies changed tiles from there to the
 * window. Draw lets LoadShown rehearse what is new, then DrawParts and DrawGroup walk the tree; a
 * group that fades or tints as a whole, and a shape of masks, each get a further layer. Layers
 * stay taken until the next Draw, so the textures in _masks hold for one frame. The finished frame
 * stays in the first layer, from which Show copies what _unshown names.
 */
#include "engine/draw/Renderer.h"

#include <chrono>

#include "engine/draw/Background.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Displacement.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Silhouette.h"
#include "engine/scene/Clock.h"
#include "engine/scene/WorldKeeper.h"

namespace {

constexpr Color kBehindAll = Color::Hex(0xfff1de);
constexpr Color kBars = Color::Hex(0x3a2a24);

// What a canvas with an order of its own has left still fades it.
float AlphaAround(const SceneObject& object) {
  float alpha = 1;
  // Starts at the parent, as the caller's tint already has the object's own alpha. Groups of 0.5
  // and 0.8 above give 0.4.
  for (const SceneObject* above = object.Parent(); above; above = above->Parent()) {
    if (Ref<DrawGroup> group = above->Get<::DrawGroup>()) alpha *= Clamp01(group->Alpha());
  }
  return alpha;
}

}  // namespace

Renderer::~Renderer() { FreeLayers(); }

float Renderer::Draw(Vec2 pixels) {
  // Layers get their size when they are made, so another window size needs new ones.
  if (pixels != _pixels) FreeLayers();
  _pixels = pixels;
  _tree = &DrawTree::Now();
  _layersUsed = 0;
  _masks.clear();
  if (!_still.frame) {
    _still = NewLayer();
    _painter.KeepStillIn(_still.frame, _still.texture);
  }
  glViewport(0, 0, static_cast<GLsizei>(pixels.x), static_cast<GLsizei>(pixels.y));
  _painter.BeginFrame(pixels);
  LoadShown();
  // A window forgets what it showed, so the frame is kept in the first layer.
  BeginLayer(kBehindAll);
  DrawRoot(ECanvas::Level, Camera::Level());
  DrawRoot(ECanvas::Interface, Camera::Ui());
  TileGrid::Tiles changed = _painter.EndTarget();
  float share = 0;
  // Boxes go from -1 to 1 on both axes, so the whole has an area of 4: a changed left half is 1 *
  // 2 / 4 = 0.5.
  TileGrid(pixels).ForEachBox(changed, [&](const Bounds& box) { share += box.Size().x * box.Size().y / 4; });
  // Added to, not replaced: several frames may be drawn before one is shown.
  for (std::size_t row = 0; row < changed.size(); ++row) _unshown[row] |= changed[row];
  return std::min(share, 1.0f);
}

bool Renderer::Show(bool isKept) {
  if (_layers.empty() || _unshown == TileGrid::Tiles{}) return false;
  if (!isKept) ForgetShown();
  // From -1..1 to whole pixels: 0 at a width of 1080 gives 540. Boxes that share an edge round it
  // to the same pixel, so no gap opens.
  auto pixel = [](float place, float size) {
    return static_cast<GLint>(std::lround((std::min(place, 1.0f) + 1) / 2 * size));
  };
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, _layers.front().frame);
  TileGrid(_pixels).ForEachBox(std::exchange(_unshown, {}), [&](const Bounds& box) {
    GLint left = pixel(box.min.x, _pixels.x);
    GLint right = pixel(box.max.x, _pixels.x);
    GLint low = pixel(box.min.y, _pixels.y);
    GLint high = pixel(box.max.y, _pixels.y);
    glBlitFramebuffer(left, low, right, high, left, low, right, high, GL_COLOR_BUFFER_BIT, GL_NEAREST);
  });
  glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
  DrawBars();
  return true;
}

void Renderer::DrawBars() const {
  Bounds screen = Screen::Within(_pixels);
  glEnable(GL_SCISSOR_TEST);
  glClearColor(kBars.r, kBars.g, kBars.b, 1);
  for (Bounds bar : {Bounds{{}, {screen.min.x, _pixels.y}}, Bounds{{screen.max.x, 0}, _pixels},
                     Bounds{{}, {_pixels.x, screen.min.y}}, Bounds{{0, screen.max.y}, _pixels}}) {
    if (bar.IsEmpty()) continue;
    glScissor(static_cast<GLint>(bar.min.x), static_cast<GLint>(bar.min.y),
              static_cast<GLsizei>(bar.Size().x), static_cast<GLsizei>(bar.Size().y));
    glClear(GL_COLOR_BUFFER_BIT);
  }
  glDisable(GL_SCISSOR_TEST);
}

void Renderer::DrawRoot(ECanvas kind, const Camera& camera) {
  Look(camera);
  DrawParts(_tree->Root(kind), EMasking::None);
}

void Renderer::Look(const Camera& camera) {
  // The camera's height is that of the screen between the bars. In a window 1000 high with a
  // screen of 800, a half height of 5 becomes 6.25.
  float withBars = _pixels.y / Screen::Within(_pixels).Size().y;
  _painter.SetCamera(camera.Position().XY(), camera.Object().Angle(), camera.HalfHeight() * withBars);
}

void Renderer::DrawParts(const DrawTree::Node& group, EMasking masking) {
  for (int part : group.parts) {
    const DrawTree::Node& node = _tree->At(part);
    if (node.isGroup) {
      DrawGroup(node, masking);
    } else if (!node.isMask) {
      EMasking own = node.visual->Masking();
      // Comes before SetShift, as drawing a mask leaves a shift of its own. A part's own masking
      // wins over its group's.
      if (!UseMask(node.parent, own == EMasking::None ? masking : own)) continue;
      _painter.SetShift(Displacement::Of(*node.object));
      // castsShadow may only be set where the visual is a Picture: the cast doesn't check.
      if (node.castsShadow) OutlineShadow::DrawBelow(static_cast<const Picture&>(*node.visual), _painter);
      node.visual->Draw(_painter);
    }
  }
}

void Renderer::DrawGroup(const DrawTree::Node& group, EMasking masking) {
  Color tint = group.visual ? group.visual->Tint() : Color();
  if (group.canvas && group.canvas->HasOrder()) tint.a *= AlphaAround(*group.object);
  if (tint.a <= 0) return;
  if (group.visual && group.visual->Masking() != EMasking::None) masking = group.visual->Masking();
  if (tint.a >= 1 && tint.WithAlpha(1) == Color()) return DrawParts(group, masking);
  // Drawn whole first, so that nothing shines through its own front.
  GLuint layer = BeginLayer().texture;
  Bounds around = _painter.TakeReach();
  DrawParts(group, masking);
  Bounds reach = _painter.TakeReach(around);
  _painter.EndTarget();
  // The parts were masked on their way into the layer, and the last one's mask may still be set:
  // it would cut the whole group.
  _painter.SetMask(0, EMasking::None);
  _painter.DrawLayer(layer, reach, tint);
}

// ---- Masks

// False where nothing of it can be seen.
bool Renderer::UseMask(int group, EMasking masking) {
  GLuint mask = masking == EMasking::None ? 0 : MaskOf(group);
  // Inside a mask that doesn't exist there is nothing to see; with another masking the part is
  // drawn uncut.
  if (!mask && masking == EMasking::Inside) return false;
  _painter.SetMask(mask, mask ? masking : EMasking::None);
  return true;
}

// Climbs to the nearest group with masks, so that groups below it share one layer. Masks further
// up are drawn into the same layer. It leaves the painter's mask and shift changed, so both must
// be set afterwards.
GLuint Renderer::MaskOf(int group) {
  while (group >= 0 && _tree->MasksIn(group).empty()) group = _tree->At(group).parent;
  if (group < 0) return 0;
  if (auto known = _masks.find(group); known != _masks.end()) return known->second;
  GLuint layer = BeginLayer().texture;
  _painter.SetMask(0, EMasking::None);
  for (int above = group; above >= 0; above = _tree->At(above).parent) {
    for (const Visual* mask : _tree->MasksIn(above)) {
      _painter.SetShift(Displacement::Of(mask->Object()));
      mask->Draw(_painter);
    }
  }
  _painter.EndTarget();
  return _masks[group] = layer;
}

// ---- Layers

Renderer::Layer Renderer::NewLayer() const {
  Layer layer;
  glGenTextures(1, &layer.texture);
  glBindTexture(GL_TEXTURE_2D, layer.texture);
  glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, static_cast<GLsizei>(_pixels.x),
                 static_cast<GLsizei>(_pixels.y));
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glGenFramebuffers(1, &layer.frame);
  glBindFramebuffer(GL_FRAMEBUFFER, layer.frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, layer.texture, 0);
  return layer;
}

// The reference lasts until _layers grows again, so callers take the texture's number at once.
const Renderer::Layer& Renderer::BeginLayer(Color behind) {
  if (_layersUsed == _layers.size()) _layers.push_back(NewLayer());
  const Layer& layer = _layers[_layersUsed++];
  _painter.BeginTarget(layer.frame, layer.texture, behind);
  return layer;
}

void Renderer::FreeLayers() {
  // _still goes with the rest and is zeroed, which makes the next Draw create it anew. OpenGL
  // ignores the name 0 when deleting.
  _layers.push_back(std::exchange(_still, {}));
  for (const Layer& layer : _layers) {
    glDeleteFramebuffers(1, &layer.frame);
    glDeleteTextures(1, &layer.texture);
  }
  _layers.clear();
  _painter.ForgetTargets();
}

// ---- Loading ahead

// A new level or view brings many pictures at once, and so does the end of a zoom.
void Renderer::LoadShown() {
  const Camera& camera = Camera::Level();
  // Sizes are compared once for each frame of the clock; a second Draw within it keeps the first
  // one's answer.
  if (std::exchange(_drawnFrame, Clock::Frame()) != Clock::Frame())
    _painter.SetZooming(std::exchange(_drawnSize, camera.Size()) != camera.Size());
  bool changes = std::exchange(_drawnView, camera.Visible()) != camera.Visible();
  bool isNew = std::exchange(_drawnVersion, WorldKeeper::OrderVersion()) != WorldKeeper::OrderVersion();
  // Goes on while the view changes and once more after: moves in frames 1 and 2 rehearse in 1, 2
  // and 3, not in 4. The exchange stands first, so it is never skipped.
  if (!std::exchange(_hasViewChanged, changes) && !changes && !isNew) return;
  _painter.Rehearse([&] {
    for (ECanvas kind : {ECanvas::Level, ECanvas::Interface}) {
      Look(kind == ECanvas::Level ? camera : Camera::Ui());
      for (const Visual* visual : _tree->Visuals(kind)) {
        _painter.SetShift(Displacement::Of(visual->Object()));
        visual->Draw(_painter);
      }
    }
  });
}

void Renderer::EndZoom() {
  // Takes the present size as the one last drawn; the -1 lets LoadShown compare again even within
  // the same clock frame.
  _drawnSize = Camera::Level().Size();
  _drawnFrame = -1;
}

void Renderer::LoadAhead(double milliseconds) {
  if (_loadedVersion != WorldKeeper::OrderVersion()) {
    _loadedVersion = WorldKeeper::OrderVersion();
    _toLoad.clear();
    // The level comes after the screens, and what stands first in it is mostly seen first.
    for (SceneObject* root : World::Roots()) {
      if (root == Background::Store()) continue;
      std::vector<Ref<Picture>> pictures = root->FindAll<Picture>();
      // Filled backwards, as it is emptied from the back: roots A (a1, a2) and B (b1, b2) give a2,
      // a1, b2, b1, and b1 loads first.
      _toLoad.insert(_toLoad.end(), pictures.rbegin(), pictures.rend());
    }
  }
  auto start = std::chrono::steady_clock::now();
  auto spent = [&] {
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  };
  // Time is checked before each picture, so the last may overrun it; the rest waits for the next
  // call.
  while (!_toLoad.empty() && spent() < milliseconds) {
    if (const Picture* picture = _toLoad.back().OrNull()) {
      Ref<Canvas> canvas = picture->Object().FindAbove<Canvas>();
      Look(canvas && canvas->Kind() == ECanvas::Interface ? Camera::Ui() : Camera::Level());
      picture->Load(_painter);
    }
    _toLoad.pop_back();
  }
}
