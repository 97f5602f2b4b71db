/*
 * Tests what is drawn over what, and the geometry of cameras, pictures and labels. Order() joins
 * the names of the visuals from back to front, first the level's and then the interface's, so with
 * names of one letter a string like "cab" is the whole expectation. The order tests change one
 * thing at a time and compare the string again.
 */
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/World.h"

namespace {

class DrawOrderTest : public testing::Test {
 protected:
  void TearDown() override {
    World::Clear();
    Screen::SetSize({1080, 1920});
  }

  static Picture& Add(const char* name, SceneObject* parent = nullptr, int order = 0) {
    Picture& picture = World::NewObject(name, parent).Add<Picture>();
    picture.SetOrder(order);
    return picture;
  }

  static std::string Order() {
    std::string names;
    for (ECanvas where : {ECanvas::Level, ECanvas::Interface}) {
      for (const Visual* visual : DrawOrder(where)) names += visual->Object().Name();
    }
    return names;
  }
};

TEST_F(DrawOrderTest, OrderComesFirstThenDepthThenTheTemplate) {
  Picture& a = Add("a");
  Picture& b = Add("b", &a.Object());
  Picture& c = Add("c");
  EXPECT_EQ(Order(), "abc");
  a.SetPosition({0, 0, -1});  // nearer, with all that hangs on it
  EXPECT_EQ(Order(), "cab");
  c.SetOrder(1);
  EXPECT_EQ(Order(), "abc");
  EXPECT_TRUE(IsInFront(c, b));
  b.SetEnabled(false);
  EXPECT_EQ(Order(), "ac");
  c.Object().SetActive(false);
  EXPECT_EQ(Order(), "a");
}

TEST_F(DrawOrderTest, GroupsAndCanvasesAreDrawnAsOne) {
  Canvas& popup = World::NewObject("popup").Add<Canvas>();
  // Made first but drawn last: this canvas belongs to the interface, which comes after the level.
  Add("p", &popup.Object());
  SceneObject& pot = World::NewObject("pot");
  pot.Add<DrawGroup>().SetOrder(1);
  // 50 and -50 count within the pot alone. Outside, the group stands as one with its order 1, so
  // both stay behind x with 2.
  Add("s", &pot, 50);
  Add("t", &pot, -50);
  Picture& spoon = Add("x", nullptr, 2);
  EXPECT_EQ(Order(), "tsxp");
  EXPECT_TRUE(IsInFront(spoon, pot));

  // A level's canvas stands between the level's pictures; one with an order of its own leaves the other.
  SceneObject& tools = World::NewObject("tools");
  tools.Add<Canvas>().SetKind(ECanvas::Level);
  Add("k", &tools, 99);
  Canvas& inner = World::NewObject("inner", &tools).Add<Canvas>();
  inner.SetKind(ECanvas::Level);
  Add("i", &inner.Object());
  // Without an order, inner is sorted among the pictures of tools: i with 0 lies behind k with 99.
  // With 5 it leaves tools and goes over x.
  EXPECT_EQ(Order(), "iktsxp");
  inner.SetOrder(5);
  EXPECT_EQ(Order(), "ktsxip");
}

TEST_F(DrawOrderTest, BoundsHoldWithoutAWindowAndWhileHidden) {
  Picture& car = Add("car");
  car.SetImage("teapot");
  car.SetWidth(2.8f);
  car.SetPosition({1, 2});
  car.Object().SetActive(false);
  EXPECT_NEAR(car.Size().y, 2.5f, 0.01f);
  // The picture reaches 1.4 and 1.25 from its middle (1, 2), so its top is at 3.25, between the
  // two points. Turned by 90 degrees, the 1.4 points up and gives 3.4.
  EXPECT_TRUE(car.Contains({2.3f, 3.2f}));
  EXPECT_FALSE(car.Contains({2.3f, 3.3f}));
  car.Object().SetAngle(90);
  EXPECT_NEAR(car.WorldBounds().max.y, 3.4f, 0.01f);
  EXPECT_FALSE(Image("no-such-thing").Exists());

  const AlphaGrid& alpha = car.Image().Alpha();
  EXPECT_EQ(alpha.width, 128);
  EXPECT_EQ(alpha.At(0, alpha.height - 1), 0);
  EXPECT_EQ(alpha.At(64, alpha.height / 2), 255);
}

TEST_F(DrawOrderTest, TheInterfaceFitsWholeIntoAnyScreen) {
  for (auto [pixels, units] :
       {std::pair{Vec2(720, 1280), Vec2(1080, 1920)}, std::pair{Vec2(900, 2000), Vec2(1080, 2400)},
        std::pair{Vec2(1536, 2048), Vec2(1440, 1920)}}) {
    Screen::SetSize(pixels);
    // The canvas shows at least 1080 by 1920: a narrow screen grows in height (2000 * 1080 / 900 =
    // 2400), a broad one in width.
    Vec2 seen = Camera::Ui().Visible().Size();
    EXPECT_NEAR(seen.x, units.x, 0.1f);
    EXPECT_NEAR(seen.y, units.y, 0.1f);
  }
  Camera& camera = Camera::Level();
  camera.SetSize(10);
  camera.SetPosition({3, 0, -10});
  EXPECT_LT(Distance(camera.ToWorld(camera.ToScreen({4, 5})), {4, 5}), 1e-3f);
  // The size of a camera is half its height, so the top of the view lies 10 above the middle.
  EXPECT_LT(Distance(camera.ViewToWorld({0.5f, 1}), {3, 10}), 1e-3f);
}

TEST_F(DrawOrderTest, TextCountsCharactersAndBreaksBetweenWords) {
  Label& label = World::NewObject("label").Add<Label>();
  label.SetText("Ch\xe1\xba\xa3 <color=#ff8a73>ba</color> < 3");
  // The three escaped bytes are one character and the colour tag counts for none; a < that opens
  // no tag stays text. Glyph 4 is the b, glyph 6 the space after the tag.
  EXPECT_EQ(label.Length(), 10);
  EXPECT_TRUE(label.Layout().glyphs[4].hasColor);
  EXPECT_FALSE(label.Layout().glyphs[6].hasColor);

  label.SetTextSize(1);
  label.SetText("one two three");
  float wide = label.WorldBounds().Size().x;
  float low = label.WorldBounds().Size().y;
  EXPECT_GT(wide, 5);
  label.SetWrapWidth(wide * 0.7f);
  EXPECT_LE(label.WorldBounds().Size().x, wide * 0.7f);
  EXPECT_NEAR(label.WorldBounds().Size().y, low + 1.2f, 0.01f);
  EXPECT_NEAR(label.WorldBounds().Center().x, 0, 0.01f);
}

}  // namespace
