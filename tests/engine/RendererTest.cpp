/*
 * Draws small scenes into an offscreen window and checks the colours of single pixels. SetUp opens
 * the window, sets the camera and lays a white ground under the scene, so white in a result means
 * that nothing else was drawn there. Add puts plain panels into the world; See saves the window as
 * a picture, loads it again and reads the places asked for. A test then changes the scene, looks
 * again and compares with known colours or an earlier look. The world and the screen size outlive
 * a test, so TearDown clears the one and sets the other.
 */
#include <SDL_image.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Displacement.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Window.h"
#include "engine/scene/World.h"

namespace {

// So it is ended when the display goes, and then closing the window would wait for ever.
TEST(WindowDeathTest, AProgramThatIsEndedLeavesItsWindowAsItIs) {
  // This style starts the test program anew for the child instead of only forking it, so the child
  // begins without anything this process has already opened.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  auto end = [] {
    // Exit handlers run in the reverse order of their registration, so this one, registered before
    // the window opens, would run last. Code 9 would tell that the exit came this far; the
    // expected 3 tells that the process was over before.
    std::atexit([] { _exit(9); });  // stands for all that would come after
    Window::Open({.title = "", .size = {90, 160}, .offscreen = true});
    // Where no window can be had the test still passes: _exit gives the same code 3 and skips the
    // handler above.
    if (!Window::IsOpen()) _exit(3);
    std::exit(3);
  };
  EXPECT_EXIT(end(), testing::ExitedWithCode(3), "");
}

// A screen of 90 by 160 pixels that shows 9 by 16 units.
class RendererTest : public testing::Test {
 protected:
  void SetUp() override {
    // Skipping here leaves out the body of the test, but TearDown still runs, so it has to cope
    // with a window that never opened.
    if (!Window::Open({.title = "", .size = {90, 160}, .offscreen = true})) GTEST_SKIP() << "no way to draw";
    Camera::Level().SetSize(8);
    Add({0, 0}, {20, 20}, 0xffffff);
  }
  void TearDown() override {
    World::Clear();
    Window::Close();
    Screen::SetSize({1080, 1920});
  }

  // Colours are written as 0xRRGGBB, the same form that See returns. With no radius and nothing
  // below, a panel is one flat colour up to its edge, so a place anywhere inside it will do.
  static Picture& Add(Vec2 at, Vec2 size, unsigned color, SceneObject* parent = nullptr) {
    SceneObject& object = World::NewObject("panel", parent);
    object.SetPosition(at);
    Picture& picture = object.Add<Picture>();
    picture.SetImage(Image::Panel({.color = Color::Hex(color), .below = {}, .radius = 0}));
    picture.SetSize(size);
    return picture;
  }

  // The colours at some places of the world, as the player sees them.
  static std::vector<unsigned> See(const std::vector<Vec2>& points) {
    auto file = Files::DataFolder() / "seen.png";
    EXPECT_TRUE(Window::SavePicture(file));
    SDL_Surface* loaded = IMG_Load(file.c_str());
    // The file may come back in another pixel format; after this each pixel is three bytes in the
    // order red, green, blue.
    SDL_Surface* seen = SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGB24, 0);
    SDL_FreeSurface(loaded);
    std::vector<unsigned> colors;
    for (Vec2 point : points) {
      // Ten pixels make a unit, the middle of the view is pixel (45, 80), and y grows downwards in
      // the picture: (3, 2) is read at pixel (75, 60). The offset isn't checked, so points have to
      // lie inside the window.
      auto x = static_cast<int>(45 + point.x * 10);
      auto y = static_cast<int>(80 - point.y * 10);
      // Rows may be padded, so a row is found by the pitch and not by width times three.
      const auto* pixel = static_cast<const std::uint8_t*>(seen->pixels) + y * seen->pitch + x * 3;
      colors.push_back(pixel[0] << 16 | pixel[1] << 8 | pixel[2]);
    }
    SDL_FreeSurface(seen);
    return colors;
  }
};

TEST_F(RendererTest, WhatLingersIsSeenElsewhereButCannotBeHit) {
  SceneObject& table = World::NewObject("Table");
  Add({-3, 0}, {1, 1}, 0x00ff00, &table);
  Picture& spoon = Add({0, 0}, {1, 1}, 0xff0000, &table);
  Add({0, 2}, {1, 1}, 0x0000ff, &spoon.Object());
  Add({0, 4}, {1, 1}, 0x0000ff, &spoon.Object()).Object().SetActive(false);
  table.SetActive(false);
  // The spoon goes on being seen 3 units to the right although its table is inactive. Its active
  // child goes with it to (3, 2), the inactive one stays unseen at (3, 4), and the table's other
  // child is gone.
  Displacement::Set(spoon, spoon, Displacement::Around({}, 1, {3, 0}), true);
  EXPECT_EQ(See({{-3, 0}, {0, 0}, {3, 0}, {3, 2}, {3, 4}}),
            (std::vector<unsigned>{0xffffff, 0xffffff, 0xff0000, 0x0000ff, 0xffffff}));
  // The one entry is the white ground: the lingering spoon is drawn without being part of this
  // order.
  EXPECT_EQ(DrawOrder(ECanvas::Level).size(), 1u);
  Displacement::Clear(spoon);
  EXPECT_EQ(See({{0, 0}, {3, 0}}), (std::vector<unsigned>{0xffffff, 0xffffff}));
}

TEST_F(RendererTest, MasksCutWhatAsksForIt) {
  // The mask covers x from -1 to 1. Red spans -4 to 0 and keeps only -1 to 0; blue spans 0 to 4
  // and keeps only 1 to 4. White at 0.5 also shows that the mask's own black picture isn't drawn.
  Add({0, 0}, {2, 2}, 0).Object().Add<Mask>();
  Add({-2, 0}, {4, 1}, 0xff0000).SetMasking(EMasking::Inside);
  Add({2, 0}, {4, 1}, 0x0000ff).SetMasking(EMasking::Outside);
  EXPECT_EQ(See({{-0.5f, 0}, {-2, 0}, {0.5f, 0}, {2, 0}}),
            (std::vector<unsigned>{0xff0000, 0xffffff, 0xffffff, 0x0000ff}));
}

TEST_F(RendererTest, AWideWindowHasBars) {
  Window::Close();
  ASSERT_TRUE(Window::Open({.title = "", .size = {200, 160}, .offscreen = true}));
  Add({5, 0}, {1, 1}, 0xff0000);
  // The middle of this window is 5.5 units further right.
  std::vector<unsigned> seen = See({{-1, 0}, {0, 0}, {10.5f, 0}, {11.2f, 0}, {12, 0}});
  // The ground is wide enough to fill this window, so anything but white is a bar. See's x of -1
  // and 12 are 6.5 units left and right of the middle here, 0 is 5.5 left and 11.2 is 5.7 right.
  // The bar's colour is left open, but both sides must have the same.
  EXPECT_NE(seen[0], 0xffffffu);
  EXPECT_EQ(seen, (std::vector<unsigned>{seen[0], 0xffffff, 0xff0000, 0xffffff, seen[0]}));
}

// Only what has changed is drawn anew: that must not show.
TEST_F(RendererTest, WhatMovesLeavesNoTrace) {
  SceneObject& panel = World::NewObject("panel");
  panel.Add<DrawGroup>().SetAlpha(0.5f);
  SceneObject& window = Add({0, -5}, {2, 2}, 0).Object();
  window.Add<Mask>();
  Add({0, -5}, {8, 2}, 0x0000ff).SetMasking(EMasking::Inside);
  SceneObject& veil = Add({-2, 5}, {2, 2}, 0xff0000, &panel).Object();
  auto see = [] { return See({{-2, 5}, {2, 5}, {-2, -5}, {2, -5}}); };
  std::vector<unsigned> first = see();
  // The second look comes with nothing changed, and must equal the first.
  EXPECT_EQ(see(), first);
  veil.SetPosition({2, 5});
  // The mask moves and the blue picture doesn't. The mask now covers x from 1 to 3, so blue
  // appears at 2, where it was cut before.
  window.SetPosition({2, -5});
  EXPECT_EQ(see(), (std::vector<unsigned>{0xffffff, first[0], 0xffffff, 0x0000ff}));
  Window::ForgetPictures();
  EXPECT_EQ(see(), (std::vector<unsigned>{0xffffff, first[0], 0xffffff, 0x0000ff}));
}

// While something moves, what is behind it becomes one picture: that must not show either.
TEST_F(RendererTest, WhatStandsStillMayChangeAgain) {
  SceneObject& panel = World::NewObject("panel");
  panel.Add<DrawGroup>().SetAlpha(0.5f);
  Picture& veil = Add({-2, 0}, {2, 2}, 0xff0000, &panel);
  Picture& pale = Add({2, 0}, {2, 2}, 0x0000ff);
  pale.SetAlpha(0.5f);
  SceneObject& hand = Add({0, 5}, {1, 1}, 0).Object();
  auto see = [] { return See({{-2, 0}, {2, 0}, {0, 5}}); };
  std::vector<unsigned> first = see();
  // The hand passes over both pictures, from x -4 to 4, for 80 drawn frames. It ends where it
  // began, so that a later look can be compared with the first one.
  auto wave = [&] {
    for (int i = 0; i < 80; ++i) {
      hand.SetPosition({static_cast<float>(i % 9 - 4), 0});
      Window::Draw();
    }
    hand.SetPosition({0, 5});
  };
  wave();
  EXPECT_EQ(see(), first);
  veil.SetAlpha(0);
  EXPECT_EQ(see(), (std::vector<unsigned>{0xffffff, first[1], first[2]}));
  // The veil is back before the hand waves again, so this time the other picture changes after a
  // long stretch of standing still.
  veil.SetAlpha(1);
  wave();
  pale.Object().SetActive(false);
  EXPECT_EQ(see(), (std::vector<unsigned>{first[0], 0xffffff, first[2]}));
}

TEST_F(RendererTest, AGroupFadesAsOne) {
  SceneObject& panel = World::NewObject("panel");
  panel.Add<DrawGroup>().SetAlpha(0.5f);
  Add({0, 0}, {4, 4}, 0xff0000, &panel);
  Add({1, 0}, {2, 2}, 0x0000ff, &panel);
  std::vector<unsigned> seen = See({{-1, 0}, {1, 0}});
  // Red at half strength over white keeps its red at 255 and has 255 * 0.5 = 127 of green; the
  // margin is for rounding.
  EXPECT_NEAR(seen[0] >> 8 & 255, 127, 2);
  EXPECT_NEAR(seen[1] >> 16, 127, 2) << "the red behind shines through";
}

TEST_F(RendererTest, PicturesFillTileWearAndFlip) {
  std::string halves = R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10">
      <rect width="10" height="10" fill="#f00"/><rect x="10" width="10" height="10" fill="#00f"/></svg>)";
  Picture& picture = World::NewObject("halves").Add<Picture>();
  picture.SetImage(Image::Bring("brought", "halves", halves));
  // The image is twice as wide as high, so a width of 4 gives a height of 2, and (1, 1.5) lies
  // above it.
  picture.SetWidth(4);
  EXPECT_EQ(picture.Image(), Image::Near("brought", "halves"));
  EXPECT_EQ(See({{-1, 0}, {1, 0}, {1, 1.5f}}), (std::vector<unsigned>{0xff0000, 0x0000ff, 0xffffff}));
  picture.SetFlipX(true);
  // Three quarters of the width reach from -2 to 1. The fill still begins at the left although the
  // image is flipped, so 1.5 is empty.
  picture.SetFillAmount(0.75f);
  EXPECT_EQ(See({{-1, 0}, {0.5f, 0}, {1.5f, 0}}), (std::vector<unsigned>{0x0000ff, 0xff0000, 0xffffff}));
  picture.SetFlipX(false);
  picture.SetFillMethod(EFill::Clockwise);
  // Half a turn clockwise from the top fills the right side only.
  picture.SetFillAmount(0.5f);
  EXPECT_EQ(See({{-1, 0}, {1, 0}}), (std::vector<unsigned>{0xffffff, 0x0000ff}));
  picture.SetFillAmount(1);
  // Two tiles of width 2 fit into the width of 4, so red and blue now alternate with every unit.
  picture.SetTileWidth(2);
  EXPECT_EQ(See({{-1.5f, 0}, {-0.5f, 0}, {0.5f, 0}}), (std::vector<unsigned>{0xff0000, 0x0000ff, 0xff0000}));
  picture.SetTileWidth(0);
  // The wear is a grid of two cells by one: 0 takes the left half away and 255 leaves the right
  // half whole.
  picture.SetWear(std::make_shared<Wear>(Wear{{2, 1, {0, 255}}, 1}));
  EXPECT_EQ(See({{-1.5f, 0}, {1.5f, 0}}), (std::vector<unsigned>{0xffffff, 0x0000ff}));
}

TEST_F(RendererTest, AWallKeepsItsGradientWhereItsTileIsCut) {
  Picture& wall = World::NewObject("wall").Add<Picture>();
  wall.SetImage(Image::Bring("brought", "wall", R"svg(<svg viewBox="0 0 10 20">
      <linearGradient id="a" x2="0%" y2="100%"><stop offset="0" stop-color="#000000"/>
      <stop offset="1" stop-color="#0000c8"/></linearGradient><rect width="10" height="20" fill="url(#a)"/></svg>)svg"));
  wall.SetSize({10, 10});
  // A tile 10 wide is 20 high, but the wall has only 10, so the upper half of the tile is cut. At
  // y 4 the place is 11/20 down the tile, giving 200 * 0.55 = 110 of blue, and at -4 it is 19/20,
  // giving 190.
  wall.SetTileWidth(10);
  std::vector<unsigned> seen = See({{0, 4}, {0, -4}, {0, 6}});
  EXPECT_NEAR(seen[0], 110, 3);
  EXPECT_NEAR(seen[1], 190, 3);
  EXPECT_EQ(seen[2], 0xffffffu);
}

// Large pictures are drawn in pieces, without what is clear or hidden. A seam would show as a third colour.
TEST_F(RendererTest, APictureHidesOnlyWhereItIsSolid) {
  auto add = [](const char* name, const std::string& shape, float width) -> Picture& {
    Picture& picture = World::NewObject(name).Add<Picture>();
    picture.SetImage(Image::Bring("brought", name, R"(<svg viewBox="0 0 10 10">)" + shape + "</svg>"));
    picture.SetWidth(width);
    return picture;
  };
  add("red", R"(<rect width="10" height="10" fill="#f00"/>)", 20);
  // The inner square runs the other way round than the outer one, which makes it a hole. At this
  // width the hole reaches 2.4 units from the middle to each side.
  Picture& frame = add("frame", R"(<path d="M0 0H10V10H0ZM4 4V6H6V4Z" fill="#00f"/>)", 24);
  frame.Object().SetAngle(33);
  std::vector<Vec2> above;
  // The steps are one pixel wide and start in the middle of a pixel. Even a corner of the turned
  // hole reaches only about 3.4 units up, so the whole area from 4 upwards lies on the solid part
  // of the frame.
  for (float y = 4.05f; y < 8; y += 0.1f) {
    for (float x = -4.45f; x < 4.5f; x += 0.1f) above.push_back({x, y});
  }
  auto colorsAbove = [&] {
    std::vector<unsigned> colors = See(above);
    return std::set(colors.begin(), colors.end());
  };
  // The frame is larger than the red square, yet red has to be drawn where the hole shows it.
  EXPECT_EQ(See({{0, 0}}), (std::vector<unsigned>{0xff0000}));
  EXPECT_EQ(colorsAbove(), (std::set<unsigned>{0x0000ff}));
  frame.SetAlpha(0.2f);
  // A fifth of blue over red gives 255 * 0.8 = 0xcc of red and 255 * 0.2 = 0x33 of blue. Pieces
  // that overlapped would mix twice and add another colour to the set.
  EXPECT_EQ(colorsAbove(), (std::set<unsigned>{0xcc0033}));
  frame.SetAlpha(1);
  // A single cell of 0 wears the whole frame away, so it must no longer hide the red behind it.
  frame.SetWear(std::make_shared<Wear>(Wear{{1, 1, {0}}, 1}));
  EXPECT_EQ(colorsAbove(), (std::set<unsigned>{0xff0000}));
}

}  // namespace
