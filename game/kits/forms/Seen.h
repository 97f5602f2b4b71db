#pragma once
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"

// How the forms measure the screen, and what is on it.
namespace Forms {

// The length in the world that looks as long as one unit does to a camera of 10.
inline float ScreenUnit() { return Camera::Level().Size() / 10; }
constexpr float kFingertip = 1.5f;  // in those units
// Seconds after the last press in which help that was heeded keeps away.
constexpr float kSilence = 5;

// What points and speaks lies over all that a level has.
constexpr int kOverAll = 900;

// The pictures at and below an object that are seen whenever it is. A mask's picture never is.
std::vector<const Picture*> PicturesOf(const SceneObject& object);
// The box around them; just its place where there is none.
Bounds SeenBounds(const SceneObject& object);
// "left", "right", "up", "down", or "top" and "bottom"; zero for any other word.
Vec2 WayNamed(std::string_view word);

// Draws a picture of game/art/marks around a point of the world.
void DrawMark(Painter& painter, const Image& image, Vec2 at, float width, Color tint, float angle = 0);
Image MarkNamed(std::string_view name);
// The mark for holding: its rim is filled by `done`, 0 to 1.
void DrawHold(Painter& painter, Vec2 at, float width, float done, Color tint);
// Whether a mark of that kind belongs to an object, at or below it.
bool HasHoldMark(const SceneObject& object);
// Gives a mark its own hand, which taps or holds there for those who hesitate, while no other hand is out.
void AddHand(SceneObject& mark, bool holds);
// What the guiding hand would press; empty while none is out.
Ref<SceneObject> PointedAt();
// Where the ring or the mark for holding is seen that belongs to an object, at or below it.
std::optional<Vec2> MarkedPlace(const SceneObject& object);

// The way of rubbing a place, to and fro from one end to the other, for a share of 0 to 1.
Vec2 RubbingAt(const Bounds& area, float share);
void DrawRubbing(Painter& painter, const Bounds& area, Color tint);

// The way of stirring it, from the lower edge and clockwise, after so many turns.
Vec2 StirringAt(const Bounds& area, float turns);
// That way as a ring with two arrowheads.
void DrawStirring(Painter& painter, const Bounds& area, Color tint);

}  // namespace Forms
