/*
 * Gives the kit tests their level, their frames and their finger. SetUp builds the hearts and sets
 * the level playing, Make adds a test's own objects, and the finger methods feed the pointer and
 * then run a frame so that the scene reacts.
 */
#include "tests/kits/KitTest.h"

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"
#include "game/shell/level/LevelManager.h"

CONTENT_TYPE(Ear);

namespace {

// Content is made from a file, so the text goes through one that each call overwrites.
SceneObject& FromText(const std::string& text) {
  Files::Path file = Files::DataFolder() / "kit-test.json";
  Files::Write(file, text);
  return Content::Make(file.string());
}

// Kept in screen coordinates, because Release has to lift the finger where Hold last put it.
Vec2 finger;

}  // namespace

void KitTest::SetUp() {
  FromText(R"json({ "Hearts": {
    "HeartHandler": {
      "heartImages": "Heart*", "heartSkeleton": "Break*", "heartGrid": "Row", "_gridLayoutGroup": "Row",
      "heartShowcase": "Panel", "_showcaseSkeletonCorrect": "Right*", "_showcaseSkeletonWrong": "Wrong*",
      "_heartEventSprites": [{ "HeartSprites": ["red-heart"] }] },
    "children": {
      "Row": { "children": { "Heart#": { "repeat": 5, "picture": "red-heart" } } },
      "Break#": { "repeat": 5, "clips": { "heart_break": { "length": 0.1 } } },
      "Panel": { "clips": { "Animation": { "length": 0.1 } } },
      "Right#": { "repeat": 2, "clips": { "correct1": { "length": 0.1 }, "correct2": { "length": 0.1 } } },
      "Wrong#": { "repeat": 2, "clips": { "wrong1": { "length": 0.1 }, "wrong2": { "length": 0.1 } } } } } })json");
  // Needs the handler made above.
  HeartHandler::Instance().ShowHeart(true);
  LevelManager::Instance().CurLevelState.SetValue(ELevelState::Playing);
  Camera::Level().SetSize(10);
}

void KitTest::TearDown() {
  World::Clear();
  Pointer::Reset();
  Clock::SetTimeScale(1);
  // Reading empties the list, so no word reaches the next test.
  Heard();
}

SceneObject& KitTest::Make(const std::string& components, const std::string& children) {
  return FromText(
      fmt::format(R"json({{ "Level": {{ {}{} "children": {{ "Ear": {{ "Ear": {{}} }}, {} }} }} }})json",
                  components, components.empty() ? "" : ",", children));
}

void KitTest::Frames(int count) {
  for (int i = 0; i < count; ++i) World::Frame();
}

void KitTest::Hold(Vec3 point) {
  finger = Camera::Level().ToScreen(point);
  Pointer::Feed(finger, true);
  World::Frame();
}

void KitTest::Release() {
  Pointer::Feed(finger, false);
  World::Frame();
}

void KitTest::Drag(Vec3 from, Vec3 to) {
  Hold(from);
  Hold(to);
  Release();
}
