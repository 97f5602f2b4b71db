/*
 * Turns images, panels, letters and lines into quads in screen coordinates from -1 to 1 and hands
 * them to OpenGL ES in as few calls as their order allows. The draw methods end in Add, which
 * gathers quads in the innermost open target; EndTarget compares their looks with the last ones,
 * and Flush sifts out what is hidden and draws the rest in runs of equal state. A frame therefore
 * needs BeginFrame, then SetCamera, then nested pairs of BeginTarget and EndTarget around all
 * drawing. Interrupt cuts this short when the textures call for it, and the rest of that frame is
 * drawn without memory of earlier ones.
 */
#include "engine/draw/Painter.h"

#include <cstddef>
#include <cstring>

#include "engine/draw/ImageSource.h"

namespace {

// Flush cuts its runs at this number, since the index buffer is filled once for so many quads.
// Their 16384 corners stay within the reach of 16-bit indices.
constexpr std::size_t kMostQuads = 4096;

constexpr const char* kVertexShader = R"(#version 300 es
layout(location = 0) in vec2 at;
layout(location = 1) in vec2 texturePlace;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec3 vertexExtra;
out vec2 place;
out vec4 color;
out vec3 extra;
void main() {
  gl_Position = vec4(at, 0, 1);
  place = texturePlace;
  color = vertexColor;
  extra = vertexExtra;
}
)";

// One text for all programs, each with only the features that it is made for: without a graphics chip every
// line counts, and medium precision is the slower one.
constexpr const char* kFragmentShader = R"(
precision highp float;
in vec2 place;
in vec4 color;
in vec3 extra;
uniform highp sampler2D image;
uniform highp sampler2D wear;
uniform highp sampler2D mask;
out vec4 result;
float turned() {
  vec2 way = extra.xy - 0.5;
  float share = fract(atan(way.x, way.y) / 6.2831853);
  if (extra.z < 0.0) share = 1.0 - share;
  float edge = (abs(extra.z) - share) * 6.2831853 * length(way);
  return clamp(edge / max(length(fwidth(extra.xy)), 1e-5) + 0.5, 0.0, 1.0);
}
vec4 panel() {
  vec2 beyond = abs(place) - extra.xy + extra.z;
  float distance = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - extra.z;
  // Soft gradients show steps without a little noise.
  float noise = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
  return (color + noise / 255.0 * color.a) * clamp(0.5 - distance, 0.0, 1.0);
}
float covered() { return texelFetch(mask, ivec2(gl_FragCoord.xy), 0).a; }
void main() {
  result = isPlain ? color : isPanel ? panel() : color * (isFlat ? texture(image, place).aaaa : texture(image, place));
  if (isWorn) result *= smoothstep(0.25, 0.75, texture(wear, extra.xy).r);
  if (isTurned) result *= turned();
  if (isInside) result *= covered();
  if (isOutside) result *= 1.0 - covered();
}
)";

// What a program can do, one bit each, in the order of their names in the shader.
enum Feature : unsigned {
  // Each value is one bit, and its position must be that of its name in kFeatureNames: kPlain is
  // 64, bit 6, and "isPlain" stands at index 6.
  kPanel = 1,
  kFlat = 2,
  kWorn = 4,
  kTurned = 8,
  kInside = 16,
  kOutside = 32,
  kPlain = 64
};
constexpr const char* kFeatureNames[] = {"isPanel",  "isFlat",    "isWorn", "isTurned",
                                         "isInside", "isOutside", "isPlain"};

GLuint Compile(GLenum kind, const std::string& text) {
  GLuint shader = glCreateShader(kind);
  const char* start = text.c_str();
  glShaderSource(shader, 1, &start, nullptr);
  glCompileShader(shader);
  GLint good = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
  if (!good) {
    std::array<char, 1024> reason{};
    glGetShaderInfoLog(shader, reason.size(), nullptr, reason.data());
    throw std::runtime_error(fmt::format("a shader can't be compiled: {}", reason.data()));
  }
  return shader;
}

// Every feature becomes a constant in front of the shared shader text, so a program holds fixed
// answers to all its branches. The version must be the very first line, which is why it is put
// here and not in kFragmentShader.
GLuint Link(unsigned features) {
  std::string fragmentShader = "#version 300 es\n";
  for (std::size_t bit = 0; bit < std::size(kFeatureNames); ++bit)
    fragmentShader += fmt::format("const bool {} = {};\n", kFeatureNames[bit], (features >> bit & 1) != 0);
  fragmentShader += kFragmentShader;
  GLuint program = glCreateProgram();
  for (GLuint shader :
       {Compile(GL_VERTEX_SHADER, kVertexShader), Compile(GL_FRAGMENT_SHADER, fragmentShader)}) {
    glAttachShader(program, shader);
    // An attached shader is only marked by this and goes when its program is deleted.
    glDeleteShader(shader);
  }
  glLinkProgram(program);
  // glUniform1i sets the program in use, so this comes before the samplers get their units.
  // DrawRun binds its textures in the same order: image, wear, mask.
  glUseProgram(program);
  for (auto [name, unit] : {std::pair("image", 0), std::pair("wear", 1), std::pair("mask", 2)})
    glUniform1i(glGetUniformLocation(program, name), unit);
  return program;
}

// Colours are multiplied by their alpha here, as the blending set in BeginFrame expects. Red lies
// in the lowest byte, so that a little-endian machine stores r, g, b, a in the order the vertex
// attribute reads. (1, 0.5, 0) at alpha 0.5 gives the bytes 128, 64, 0, 128.
std::uint32_t Packed(Color color) {
  float alpha = Clamp01(color.a);
  auto byte = [](float value) { return static_cast<std::uint32_t>(value * 255 + 0.5f); };
  return byte(Clamp01(color.r) * alpha) | byte(Clamp01(color.g) * alpha) << 8 |
         byte(Clamp01(color.b) * alpha) << 16 | byte(alpha) << 24;
}

// Lower left, lower right, upper left, upper right. The index buffer relies on this order, and a y
// above zero marks the corners that take the upper colour.
constexpr std::array<Vec2, 4> kCorners = {Vec2(0, 0), Vec2(1, 0), Vec2(0, 1), Vec2(1, 1)};

// Exact at the edges, so that neighbours meet.
Vec2 Within(const Bounds& box, Vec2 share) {
  // The shorter min + (max - min) * share could miss max by a rounding error at a share of 1.
  return {box.min.x * (1 - share.x) + box.max.x * share.x, box.min.y * (1 - share.y) + box.max.y * share.y};
}

Bounds Wider(const Bounds& box, Vec2 by) { return {box.min - by, box.max + by}; }

}  // namespace

Painter::Painter() {
  // The common programs are made ahead; DrawRun links any other mix of features when it first
  // meets it. The plus signs turn the enumerators into plain unsigned numbers, so that the list
  // has one type.
  for (unsigned usual : {0u, +kPanel, +kFlat, +kPlain}) _programs[usual] = Link(usual);
  glGenVertexArrays(1, &_vertexArray);
  glBindVertexArray(_vertexArray);
  glGenBuffers(2, _buffers.data());
  glBindBuffer(GL_ARRAY_BUFFER, _buffers[0]);
  // The vertex array remembers this binding, so it must be bound first. The other buffer is
  // remembered by each attribute pointer, and BeginFrame binds it again for the uploads in
  // DrawRun.
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _buffers[1]);
  std::vector<std::uint16_t> indices;
  for (std::size_t quad = 0; quad < kMostQuads; ++quad) {
    // Two triangles that share the diagonal: quad 1 gets 4, 5, 6 and 6, 5, 7.
    for (int corner : {0, 1, 2, 2, 1, 3}) indices.push_back(static_cast<std::uint16_t>(quad * 4 + corner));
  }
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(indices[0])),
               indices.data(), GL_STATIC_DRAW);
  auto describe = [](GLuint index, GLint count, GLenum type, std::size_t offset) {
    glEnableVertexAttribArray(index);
    // Only the colour's bytes are normalized, from 0..255 to 0..1; floats pass as they are.
    glVertexAttribPointer(index, count, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                          reinterpret_cast<const void*>(offset));
  };
  describe(0, 2, GL_FLOAT, offsetof(Vertex, at));
  describe(1, 2, GL_FLOAT, offsetof(Vertex, texture));
  describe(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, color));
  // Reads three floats in one go, so the extra number must directly follow the two of `image` in
  // Vertex.
  describe(3, 3, GL_FLOAT, offsetof(Vertex, image));  // and the extra
}

Painter::~Painter() {
  for (auto [features, program] : _programs) glDeleteProgram(program);
  glDeleteBuffers(2, _buffers.data());
  glDeleteVertexArrays(1, &_vertexArray);
}

void Painter::BeginFrame(Vec2 pixels) {
  _pixels = pixels;
  _grid = TileGrid(pixels);
  _reach = {};
  _isInterrupted = false;
  // What nobody drew into in the last frame may show pictures that are gone.
  std::erase_if(_shown, [&](const auto& one) { return one.second.frame != _frame; });
  // Only after the clean-up above, which compares with the number of the frame that has just
  // ended.
  ++_frame;
  _textures.NextFrame();
  glBindVertexArray(_vertexArray);
  glBindBuffer(GL_ARRAY_BUFFER, _buffers[0]);
  glEnable(GL_BLEND);
  // For colours already multiplied by their alpha: the source is added whole, and what lies behind
  // shrinks by the source's alpha.
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

// The camera's place turns the world's units into those of the chip, from -1 to 1.
void Painter::SetCamera(Vec2 center, float angle, float halfHeight) {
  // At 1600 by 800 pixels and a half height of 5 this is (0.1, 0.2): the camera sees 10 units to
  // each side and 5 up and down.
  Vec2 scale(_pixels.y / _pixels.x / halfHeight, 1 / halfHeight);
  Vec2 right = Turned({1, 0}, -angle);
  Vec2 up = Turned({0, 1}, -angle);
  _camera.right = {right.x * scale.x, right.y * scale.y};
  _camera.up = {up.x * scale.x, up.y * scale.y};
  // With no origin, Apply only turns and scales the center. The negative of that, as the new
  // origin, brings the center to (0, 0).
  _camera.origin = {};
  _camera.origin = -_camera.Apply(center);
  // SetShift starts from this copy, so shifts replace each other instead of adding up, and a new
  // camera drops the last one.
  _unshifted = _camera;
}

void Painter::SetShift(const Place& shift) {
  _camera = {_unshifted.Turn(shift.right), _unshifted.Turn(shift.up), _unshifted.Apply(shift.origin)};
}

void Painter::SetMask(GLuint mask, EMasking masking) {
  _mask = mask;
  _masking = masking;
}

Painter::Place Painter::OnScreen(const Place& place) const {
  return {_camera.Turn(place.right), _camera.Turn(place.up), _camera.Apply(place.origin)};
}

bool Painter::IsUpright(const Place& place) const {
  Place seen = OnScreen(place);
  // Compared with exactly zero, so even a slight turn counts as not upright, and so does a quarter
  // turn.
  return seen.right.y == 0 && seen.up.x == 0;
}

// With a margin, for smooth edges and the lip of a panel.
bool Painter::IsInSight(const Place& place, const Bounds& box) const {
  return BoundsOf(OnScreen(place), box).Overlaps({{-1.1f, -1.1f}, {1.1f, 1.1f}});
}

Vec2 Painter::PixelsPerUnit(const Place& place) const {
  Place seen = OnScreen(place);
  // The screen is 2 wide in its own units, hence the halves: a unit that spans 0.1 across 1600
  // pixels is 80 pixels long.
  auto length = [&](Vec2 way) { return Vec2(way.x * _pixels.x / 2, way.y * _pixels.y / 2).Length(); };
  return {length(seen.right), length(seen.up)};
}

// ---- What is drawn

void Painter::DrawImage(const Image& image, const Place& place, const Bounds& box, const Style& style) {
  // A turn of zero leaves nothing to show, which is how an empty round fill disappears.
  if (!image.Exists() || style.tint.a <= 0 || box.IsEmpty() || style.part.IsEmpty() || style.turn == 0)
    return;
  if (!IsInSight(place, box)) return;
  if (const auto& panel = image.Inside()->panel) {
    // A panel is cut by shrinking its box, so a part of it gets round corners of its own. Of the
    // style only the part and the tint count here.
    Bounds part{Within(box, style.part.min), Within(box, style.part.max)};
    return DrawPanel(*panel, place, part, style.tint);
  }
  if (style.tileWidth > 0) return DrawTiles(image, place, box, style);
  DrawPatch(_textures.OfImage(image, WidthOnScreen(image, place, box)), place, box, style, true);
}

void Painter::DrawRamp(const Textures::Ramp& ramp, const Place& place, const Bounds& box,
                       const Style& style) {
  // Each pair of neighbouring stops makes one band. Shares count from the top, while boxes count
  // from below: stops at 0.25 and 0.75 give a band from 0.75 down to 0.25.
  for (std::size_t i = 1; i < ramp.size(); ++i) {
    float top = 1 - ramp[i - 1].share;
    float bottom = 1 - ramp[i].share;
    Bounds band{{style.part.min.x, std::max(bottom, style.part.min.y)},
                {style.part.max.x, std::min(top, style.part.max.y)}};
    if (band.IsEmpty()) continue;
    auto colorAt = [&](float y) {
      // Where the part cuts a band, its ends take the colours of the places of the cut, so the
      // gradient doesn't get squeezed.
      return Lerp(ramp[i].color, ramp[i - 1].color, (y - bottom) / (top - bottom)) * style.tint;
    };
    DrawPlain(place, {Within(box, band.min), Within(box, band.max)}, colorAt(band.max.y),
              colorAt(band.min.y));
  }
}

// Its edges are hard.
void Painter::DrawPlain(const Place& place, const Bounds& box, Color above, Color below) {
  // A cover of one solid cell, since a plain quad has no clear spots. It may still hide others
  // only if both its colours are opaque.
  static const AlphaGrid kSolid{1, 1, {255}};
  Place seen = OnScreen(place);
  Sieve::Corners corners;
  for (std::size_t i = 0; i < 4; ++i)
    corners[i] = {seen.Apply(Within(box, kCorners[i])), {}, Packed(kCorners[i].y > 0 ? above : below)};
  Add(kPlain, 0, nullptr, {corners, &kSolid, nullptr, above.a >= 1 && below.a >= 1});
}

float Painter::WidthOnScreen(const Image& image, const Place& place, const Bounds& box) const {
  Vec2 pixels = PixelsPerUnit(place);
  // The box may stretch the image, so the more demanding side decides. With an aspect of 1 and 100
  // pixels per unit, a box of 1 by 3 asks for 300 pixels, not 100.
  return std::max(pixels.x * box.Size().x, pixels.y * box.Size().y / image.Aspect());
}

void Painter::Load(const Image& image, const Place& place, const Bounds& box, float tileWidth) {
  // What may soon be seen takes no room from what is seen.
  if (!image.Exists() || image.Inside()->panel || _textures.AreFull()) return;
  // For a repeated image the size of one tile counts, not that of the whole box.
  Bounds drawn = tileWidth > 0 ? Bounds{{}, {tileWidth, tileWidth * image.Aspect()}} : box;
  float width = WidthOnScreen(image, place, drawn);
  // What waits at no size will grow to its own.
  _textures.OfImage(image, width > 1 ? width : WidthOnScreen(image, {}, drawn));
}

// While the flag is set, Add drops each quad, but the calls before it have already asked the
// textures for their pictures. What DrawImage finds out of sight is not asked for.
void Painter::Rehearse(const std::function<void()>& draw) {
  _isRehearsal = true;
  _textures.LoadTogether(draw);
  _isRehearsal = false;
}

void Painter::DrawPatch(const Textures::Patch& patch, const Place& place, const Bounds& box,
                        const Style& style, bool smoothEdges) {
  if (!patch) return;
  // Only a tile has hard edges.
  if (patch.ramp && !smoothEdges && !style.wear && !style.isFlat && !style.flipY && style.turn == 1 &&
      IsUpright(place))
    return DrawRamp(*patch.ramp, place, box, style);
  Vec2 extent = patch.max - patch.min;
  // One texel as a share of the patch. If the patch spans 0.25 of its page and a texel 1/1024,
  // that is 1/256.
  Vec2 edge = smoothEdges ? Vec2(patch.pixel.x / extent.x, patch.pixel.y / extent.y) : Vec2();
  Bounds part = style.part;
  // A side that lies on the image's border moves out by that texel, so that the fade at the border
  // has room. A side where the part cuts through the image stays where it is and is hard.
  if (part.min.x <= 0) part.min.x = -edge.x;
  if (part.min.y <= 0) part.min.y = -edge.y;
  if (part.max.x >= 1) part.max.x = 1 + edge.x;
  if (part.max.y >= 1) part.max.y = 1 + edge.y;
  // A tile touches its neighbour: no clear pixel may show between them.
  Vec2 inset = smoothEdges ? Vec2() : patch.pixel / 2;
  Place seen = OnScreen(place);
  std::uint32_t color = Packed(style.tint);
  // One flip mirrors the picture coordinates that the shader measures the angle in, so the
  // direction is swapped to look the same on the screen. Two flips cancel out.
  float turn = style.flipX != style.flipY ? -style.turn : style.turn;
  Sieve::Corners corners;
  for (std::size_t i = 0; i < 4; ++i) {
    Vec2 share = Within(part, kCorners[i]);
    Vec2 onImage(style.flipX ? 1 - share.x : share.x, style.flipY ? 1 - share.y : share.y);
    // The patch's y runs downward: 0 on the image, its lower edge, takes patch.max.y.
    corners[i] = {seen.Apply(Within(box, share)),
                  Vec2(Lerp(patch.min.x + inset.x, patch.max.x - inset.x, onImage.x),
                       Lerp(patch.max.y - inset.y, patch.min.y + inset.y, onImage.y)),
                  color, onImage, turn};
  }
  // Flat wins over turned, so only one of the two is set. A quad with a turn never counts as
  // hiding, since a piece of it is missing.
  unsigned features = style.isFlat ? +kFlat : std::abs(style.turn) < 1 ? +kTurned : 0;
  Add(features, patch.page, style.wear,
      {corners, patch.cover, style.wear ? &(*style.wear)->left : nullptr,
       style.tint.a >= 1 && features != kTurned});
}

void Painter::DrawTiles(const Image& image, const Place& place, const Bounds& box, const Style& style) {
  Vec2 size(style.tileWidth, style.tileWidth * image.Aspect());
  Vec2 pixels = PixelsPerUnit(place);
  // Asked for once, at the size of a single tile, and shared by all of them.
  Textures::Patch patch = _textures.OfImage(image, pixels.x * size.x);
  Bounds whole{Within(box, style.part.min), Within(box, style.part.max)};
  // Fractions count. With 2.5 tiles across, the columns are 0, 1 and 2, and the last shows only
  // the left half of its tile.
  Vec2 count(whole.Size().x / size.x, whole.Size().y / size.y);
  constexpr float kMostTiles = 20'000;  // a level from outside may ask for any number
  // Each side counts as at least one tile, so a thin strip can't slip under the limit by its
  // fraction. Above the limit nothing is drawn.
  if (std::max(count.x, 1.0f) * std::max(count.y, 1.0f) > kMostTiles) return;
  for (float row = 0; row < count.y; ++row) {
    for (float column = 0; column < count.x; ++column) {
      // Tint, flips and wear carry over, but the part is replaced: `whole` has already been cut by
      // it.
      Style tile = style;
      tile.part = {{0, 0}, {std::min(1.0f, count.x - column), std::min(1.0f, count.y - row)}};
      Vec2 corner = whole.min + Vec2(column * size.x, row * size.y);
      DrawPatch(patch, place, {corner, corner + size}, tile, false);
    }
  }
}

void Painter::DrawPanel(const PanelLook& look, const Place& place, const Bounds& box, Color tint) {
  // The lip is the same shape moved down and drawn first, so that the panel covers all but its
  // lower rim.
  if (look.lipHeight > 0) {
    Vec2 down(0, look.lipHeight);
    DrawRounded(place, {box.min - down, box.max - down}, look.radius, look.lip * tint, look.lip * tint);
  }
  DrawRounded(place, box, look.radius, look.color * tint, look.below.value_or(look.color) * tint);
}

void Painter::DrawRounded(const Place& place, const Bounds& box, float radius, Color above, Color below) {
  Vec2 scale = PixelsPerUnit(place);
  // Both are divided by below.
  if (scale.x <= 0 || scale.y <= 0) return;
  Vec2 half(box.Size().x * scale.x / 2, box.Size().y * scale.y / 2);
  // From here on the radius is in pixels, and never more than half a side: 30 on a box of 100 by
  // 20 pixels becomes 10, which gives it round ends.
  radius = std::min({radius * std::min(scale.x, scale.y), half.x, half.y});
  Place seen = OnScreen(place);
  // The shader lets the edge fade from half a pixel inside to half a pixel outside. Without this
  // extra pixel the outer half would be cut off.
  Bounds wider = Wider(box, {1 / scale.x, 1 / scale.y});
  auto draw = [&](const Bounds& part) {
    Sieve::Corners corners;
    for (std::size_t i = 0; i < 4; ++i) {
      // Measured from the middle of the whole box even for a part, so the shader finds the same
      // rim whichever piece it draws.
      Vec2 fromMiddle = Within(part, kCorners[i]) - box.Center();
      corners[i] = {seen.Apply(Within(part, kCorners[i])),
                    Vec2(fromMiddle.x * scale.x, fromMiddle.y * scale.y),
                    Packed(kCorners[i].y > 0 ? above : below), half, radius};
    }
    Add(kPanel, 0, nullptr, {corners});
  };
  // Of a large one only the rim needs its shape.
  constexpr float kLarge = 100;  // pixels from the middle to the rim
  float rim = radius + 1;
  // Half sizes of 300 by 150 with a radius of 20 leave 150 - 21 = 129 pixels, enough to split. A
  // gradient stays in one piece, since each strip would start it anew from its own top.
  if (above != below || std::min(half.x, half.y) - rim < kLarge || !IsUpright(place)) return draw(wider);
  Bounds inner = Wider(box, {-rim / scale.x, -rim / scale.y});
  DrawPlain(place, inner, above, below);
  // The lower and upper strips take the full width, the other two only the height between them.
  // They meet the middle but don't overlap it, or a translucent panel would show darker seams.
  draw({wider.min, {wider.max.x, inner.min.y}});
  draw({{wider.min.x, inner.max.y}, wider.max});
  draw({{wider.min.x, inner.min.y}, {inner.min.x, inner.max.y}});
  draw({{inner.max.x, inner.min.y}, {wider.max.x, inner.max.y}});
}

void Painter::DrawDisc(const Place& place, const Bounds& box, Color color) {
  if (color.a > 0) DrawPatch(_textures.OfDisc(), place, box, {.tint = color}, true);
}

void Painter::DrawLetter(char32_t code, const Place& place, Vec2 pen, float size, Color color) {
  Vec2 scale = PixelsPerUnit(place);
  float pixels = scale.y * size;
  if (pixels < 1 || color.a <= 0) return;
  Textures::Letter letter = _textures.OfLetter(code, pixels);
  // At rest, letters stand on whole pixels: that keeps them sharp. Text that grows or turns glides.
  Place at = place;
  // 24.004 pixels count as whole, 24.3 as a size on its way.
  if (std::abs(pixels - std::round(pixels)) < 0.01f && OnScreen(place).right.y == 0) {
    // Both steps are needed: the origin moves onto a pixel, and the pen then keeps a whole number
    // of pixels from it. At 40 pixels per unit a pen at 0.26 is 10.4 pixels away and goes to 10,
    // or 0.25.
    at.origin += ToWholePixel(place.origin);
    pen = {std::round(pen.x * scale.x) / scale.x, std::round(pen.y * scale.y) / scale.y};
  }
  Bounds box{pen + letter.box.min * size, pen + letter.box.max * size};
  DrawPatch(letter.patch, at, box, {.tint = color}, true);
}

// The way from a point of the world to the next corner of a pixel.
Vec2 Painter::ToWholePixel(Vec2 point) const {
  Vec2 seen = _camera.Apply(point);
  Vec2 pixel((seen.x + 1) / 2 * _pixels.x, (seen.y + 1) / 2 * _pixels.y);
  Vec2 unit = PixelsPerUnit({});
  // Back in units of the world: at 80 pixels per unit, a point at pixel 100.3 gets -0.3 / 80 =
  // -0.00375.
  return {(std::round(pixel.x) - pixel.x) / unit.x, (std::round(pixel.y) - pixel.y) / unit.y};
}

void Painter::DrawLine(Vec2 from, Vec2 to, float width, Color color) {
  Vec2 way = to - from;
  // Two equal points have no direction; any will do, as the line is then a round dot.
  Vec2 along = way.Length() > 0 ? way.Normalized() : Vec2(1, 0);
  Place place{along, {-along.y, along.x}, (from + to) / 2};
  // The box is longer by the width, so the round ends are centered on the two points. From (0, 0)
  // to (3, 4) with width 1 it is 6 by 1.
  DrawRounded(place, Bounds::Around({}, {way.Length() + width, width}), width / 2, color, color);
}

void Painter::DrawLayer(GLuint layer, const Bounds& reach, Color tint) {
  if (reach.IsEmpty()) return;
  Sieve::Corners corners;
  for (std::size_t i = 0; i < 4; ++i) {
    // These are screen coordinates already, so no camera is applied, and the same place is read
    // from the layer: -1 becomes 0 and 1 stays 1.
    Vec2 at = Within(reach, kCorners[i]);
    corners[i] = {at, (at + Vec2(1, 1)) / 2, Packed(tint)};
  }
  Add(0, layer, nullptr, {corners});
}

// ---- Handing it over

void Painter::Add(unsigned features, GLuint texture, const std::shared_ptr<const Wear>* wear,
                  Sieve::Quad quad) {
  constexpr Bounds kScreen{{-1, -1}, {1, 1}};
  Bounds reach = quad.Reach();
  Bounds seen{{std::max(reach.min.x, kScreen.min.x), std::max(reach.min.y, kScreen.min.y)},
              {std::min(reach.max.x, kScreen.max.x), std::min(reach.max.y, kScreen.max.y)}};
  // Nothing of this touches the screen, so neither the reach nor the target may learn of it.
  if (seen.IsEmpty() || _isRehearsal) return;
  _reach = _reach.With(seen);
  Drawn drawn{{features, texture, 0, _mask}, 0, quad};
  if (wear) {
    Textures::Worn worn = _textures.OfWear(*wear);
    drawn.state.features |= kWorn;
    drawn.state.wear = worn.texture;
    // A wear texture can get new content under the same name. This number lets LooksOf notice.
    drawn.wear = worn.content;
  }
  if (_masking != EMasking::None) {
    drawn.state.features |= _masking == EMasking::Inside ? kInside : kOutside;
    // The mask may take away any piece of the quad, so it can't be relied on to cover what lies
    // behind.
    drawn.quad.mayHide = false;
  }
  _targets.back().gathered.push_back(drawn);
}

void Painter::ForgetPictures() {
  _textures.Forget();
  // Others may soon lie in their places.
  ForgetTargets();
}

void Painter::ForgetTargets() {
  // A texture without an entry here is drawn anew on all its tiles by EndTarget.
  _shown.clear();
  _still.count = 0;
  _parts.clear();
}

void Painter::BeginTarget(GLuint frame, GLuint texture, Color behind) {
  _targets.push_back({frame, texture, behind});
}

TileGrid::Tiles Painter::EndTarget() {
  Target& target = _targets.back();
  // Comes first because it also sets the look of each gathered quad, which UseStill compares.
  Looks looks = LooksOf(target);
  auto known = _shown.find(target.texture);
  TileGrid::Tiles open = known == _shown.end() ? TileGrid::kAll : looks.DifferencesFrom(known->second.looks);
  bool changes = open != TileGrid::Tiles{};
  // Only the outermost target is the frame itself; the layers inside it have no still picture.
  if (_targets.size() == 1 && !_isInterrupted) UseStill(target, changes);
  if (changes) Flush(target, open);
  // After an interruption nothing is noted, so the next frame draws this target in full. Otherwise
  // `changed` moves on only if some tile differs, which is what the quads that show this texture
  // go by.
  if (!_isInterrupted) _shown[target.texture] = {looks, _frame, changes ? _frame : known->second.changed};
  _targets.pop_back();
  return open;
}

// Whatever has kept its look through many frames of change goes on doing so, mostly.
void Painter::UseStill(Target& frame, bool changes) {
  constexpr int kEnough = 30;  // frames
  std::vector<Looks::Number> parts;
  for (const Drawn& drawn : frame.gathered) parts.push_back(drawn.look);
  // Counts the quads from the back that look as they did in the last frame: A B C D followed by A
  // B X D gives 2.
  auto same = static_cast<std::size_t>(std::ranges::mismatch(parts, _parts).in1 - parts.begin());
  _parts = std::move(parts);
  _steady = std::min(_steady, same);
  // A quad within the still picture has changed, so the picture is of no use until it is drawn
  // again.
  if (same < _still.count) _still.count = 0;
  if (!changes) return;
  auto end = [&](std::size_t count) { return frame.gathered.begin() + static_cast<std::ptrdiff_t>(count); };
  // Only frames with changes get here, so a resting screen doesn't use up the count.
  if (++_steadyFrames > kEnough) {
    // Drawn again only if it can hold more than it does now. It gets its own copy of the quads and
    // the colour, and the frame keeps both.
    if (_steady > _still.count) {
      Target still{_still.frame, _still.texture, frame.behind, {end(0), end(_steady)}};
      Flush(still, TileGrid::kAll);
      _still.count = _steady;
    }
    // A new round begins with all quads as candidates, and each frame then lowers the number to
    // what stayed.
    _steady = _parts.size();
    _steadyFrames = 0;
  }
  if (_still.count == 0) return;
  frame.gathered.erase(end(0), end(_still.count));
  // Flush now lays this picture down in place of the colour and of the quads just erased.
  frame.still = _still.texture;
}

Looks Painter::LooksOf(Target& target) const {
  static const Shown kNone;
  // Layers and masks must have ended before the target that uses them, so that this finds their
  // looks of the present frame.
  auto through = [&](GLuint texture) -> const Shown& {
    auto shown = _shown.find(texture);
    return shown == _shown.end() ? kNone : shown->second;
  };
  Looks looks;
  for (Drawn& drawn : target.gathered) {
    // Five numbers of state, then the raw bits of the corners: any change of place, colour or
    // texture gives another look.
    std::array<std::uint32_t, sizeof(Sieve::Corners) / 4 + 5> data{
        drawn.state.features, drawn.state.texture, drawn.state.wear, drawn.wear, drawn.state.mask};
    std::memcpy(&data[5], &drawn.quad.corners, sizeof(Sieve::Corners));
    const Shown& layer = through(drawn.state.texture);
    const Shown& mask = through(drawn.state.mask);
    Looks::Number look = Looks::Of(data);
    // With the looks of the layer and the mask passed along, a change in one corner of a layer
    // need not open all the tiles that the layer covers.
    looks.Add(_grid.Reach(drawn.quad.Reach()), look, {&layer.looks, &mask.looks});
    // UseStill compares whole quads, not tiles, so here the frame of the last change stands for
    // the content of the layer and the mask.
    drawn.look = Looks::Mix(Looks::Mix(look, layer.changed), mask.changed);
  }
  return looks;
}

void Painter::Interrupt() {
  // Stays set until the next BeginFrame, so that EndTarget neither uses the still picture nor
  // notes looks that cover only the quads gathered after this.
  _isInterrupted = true;
  ForgetTargets();
  // The targets stay open and take more quads. Those land on top, since Flush lays down the colour
  // behind only once.
  for (Target& target : _targets) Flush(target, TileGrid::kAll);
}

void Painter::Flush(Target& target, const TileGrid::Tiles& open) {
  _sieve.Begin(_grid, open);
  // From front to back, because a quad can only be hidden by those drawn after it.
  for (auto one = target.gathered.rbegin(); one != target.gathered.rend(); ++one) {
    const Sieve::Left& left = _sieve.Sift(one->quad);
    State state = one->state;
    for (const auto* parts : {&left.parts, &left.unworn}) {
      _sifted.insert(_sifted.end(), parts->begin(), parts->end());
      // Gives each newly added piece the present state, so both lists stay equally long. The
      // second round has lost kWorn and serves the pieces that need no wear.
      _states.resize(_sifted.size(), state);
      state.features &= ~kWorn;
    }
  }
  target.gathered.clear();
  // Back into drawing order, from the back to the front, as blending needs it.
  std::ranges::reverse(_sifted);
  std::ranges::reverse(_states);
  glBindFramebuffer(GL_FRAMEBUFFER, target.frame);
  // The exchange empties `behind`, so a second Flush of the same target doesn't wipe out the
  // first.
  if (std::optional<Color> color = std::exchange(target.behind, std::nullopt))
    Fill(_sieve.Bare(), target.still ? Color() : *color, target.still);
  // Only neighbours of equal state are joined; sorting by state would change what covers what.
  // 5000 equal quads become runs of 4096 and 904.
  for (std::size_t first = 0, end = 0; first < _sifted.size(); first = end) {
    while (end < _sifted.size() && end - first < kMostQuads && _states[end] == _states[first]) ++end;
    DrawRun(_states[first], std::span(_sifted).subspan(first, end - first));
  }
  _sifted.clear();
  _states.clear();
}

void Painter::Fill(const TileGrid::Tiles& tiles, Color color, GLuint texture) {
  std::vector<Sieve::Corners> boxes;
  _grid.ForEachBox(tiles, [&](const Bounds& box) {
    Sieve::Corners& corners = boxes.emplace_back();
    for (std::size_t i = 0; i < 4; ++i) {
      Vec2 at = Within(box, kCorners[i]);
      corners[i] = {at, (at + Vec2(1, 1)) / 2, Packed(color)};
    }
  });
  if (boxes.empty()) return;
  // The fill must replace what the last frame left. Blended, a clear colour would change nothing.
  glDisable(GL_BLEND);
  DrawRun({texture ? 0u : +kPlain, texture}, boxes);
  glEnable(GL_BLEND);
}

void Painter::DrawRun(const State& state, std::span<const Sieve::Corners> quads) {
  // A missing entry is created as 0, which is never the name of a program.
  GLuint& program = _programs[state.features];
  if (!program) program = Link(state.features);
  glUseProgram(program);
  GLuint unit = 0;
  for (GLuint texture : {state.texture, state.wear, state.mask}) {
    glActiveTexture(GL_TEXTURE0 + unit++);
    glBindTexture(GL_TEXTURE_2D, texture);
  }
  glActiveTexture(GL_TEXTURE0);
  // Fresh storage for each run, so the chip can go on reading the last one. The attributes point
  // to the buffer's name and stay valid.
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(quads.size_bytes()), quads.data(), GL_STREAM_DRAW);
  glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(quads.size() * 6), GL_UNSIGNED_SHORT, nullptr);
}
