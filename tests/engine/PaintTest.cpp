/*
 * Tests how coats are painted: an SVG lists the shades of a coat in a data attribute, and a new
 * colour replaces the first shade while the others shift with it. Paint can stand on an object, on
 * one above it or in the picture's name.
 */
#include <gtest/gtest.h>

#include "engine/draw/Paint.h"
#include "engine/draw/Picture.h"
#include "engine/motion/Clip.h"
#include "engine/scene/World.h"
#include "tests/Made.h"

namespace {

class PaintTest : public testing::Test {
 protected:
  void TearDown() override { World::Clear(); }
};

TEST_F(PaintTest, ShadesFollowTheirCoatAndOtherColoursStay) {
  // The new colour is one of the old shades: it must not be painted twice.
  std::string svg =
      Paint::Applied("body=#404040", R"(<svg data-body="#808080 #404040 #c0c0c0" data-trim="#ffd76e">)"
                                     "#808080 #404040 #c0c0c0 #ffd76e #cfdbe6");
  std::string colors = svg.substr(svg.find('>') + 1);
  EXPECT_EQ(colors.substr(0, 7), "#404040");
  // For greys written this way, text order is also the order of brightness, so strings can be
  // compared: the second shade stays darker than the new colour, the third lighter.
  EXPECT_LT(colors.substr(8, 7), "#303030");
  EXPECT_GT(colors.substr(16, 7), "#808080");
  EXPECT_EQ(colors.substr(24), "#ffd76e #cfdbe6");
}

TEST_F(PaintTest, TheNearestPaintDecidesAlsoInClips) {
  SceneObject& level = Made(R"({ "Level": { "paint": { "body": "#111111", "trim": "#222222" }, "children": {
      "Pot": { "picture": "kitchen/pot", "paint": "#333333",
               "clips": { "Swap": { "length": 1, ".": { "picture": [[0, "kitchen/pan"]] } } } },
      "Named": { "picture": "kitchen/pot?trim=#444444" },
      "Egg": { "picture": "kitchen/egg" } } } })");
  auto nameOf = [&](const char* object) { return level.FindObject(object)->Get<Picture>()->Image().Name(); };
  // A plain colour means the body. The nearest paint wins coat by coat, so the trim still comes
  // from Level.
  EXPECT_EQ(nameOf("Pot"), "game/art/kitchen/pot.svg?body=#333333&trim=#222222");
  EXPECT_EQ(nameOf("Named"), "game/art/kitchen/pot.svg?body=#111111&trim=#444444");
  // The egg takes none of these coats, so its name stays bare.
  EXPECT_EQ(nameOf("Egg"), "game/art/kitchen/egg.svg");
  level.Find<ClipPlayer>()->Pose("Swap", 0);
  // The clip names another picture, and the pot's paint holds for that one too.
  EXPECT_EQ(nameOf("Pot"), "game/art/kitchen/pan.svg?body=#333333&trim=#222222");
}

TEST_F(PaintTest, WrongCoatsAndColoursAreMistakes) {
  // A colour by name, a coat that isn't there, a number and a hex of two digits.
  for (std::string keys : {R"("paint": "red")", R"("paint": { "bodi": "#112233" })", R"("paint": 3)",
                           R"("picture": "kitchen/pot?body=#12")"})
    EXPECT_THROW(Made(R"({ "Pot": { )" + keys + " } }"), Content::Mistake) << keys;
}

}  // namespace
