/*
 * Tests the widgets of the interface by playing a finger: a point is fed to the pointer, a frame
 * runs, and the test looks at what the widget did. Callbacks write words into the shared string of
 * Heard.h, and Heard() returns and empties it, so a check sees just what came since the last one.
 * Larger layouts are made from JSON templates, some of them measured at several screen sizes.
 * World, pointer, screen size and heard words are global, so TearDown puts them back for the next
 * test.
 */
#include <gtest/gtest.h>

#include "engine/canvas/ScrollList.h"
#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"
#include "tests/Heard.h"
#include "tests/Made.h"

namespace {

class CanvasTest : public testing::Test {
 protected:
  void SetUp() override { panel.Add<Canvas>(); }
  void TearDown() override {
    World::Clear();
    Pointer::Reset();
    Screen::SetSize({1080, 1920});
    heard.clear();
  }

  // On the interface's canvas, whose middle is the middle of the screen.
  static void Finger(Vec2 point, bool held) {
    Pointer::Feed(Camera::Ui().ToScreen(point), held);
    World::Frame();
  }
  template <class T>
  T& Add(const char* name, Vec2 at, Vec2 size) {
    SceneObject& object = World::NewObject(name, &panel);
    object.SetPosition(at);
    object.Add<Picture>().SetSize(size);
    return object.Add<T>();
  }

  SceneObject& panel = World::NewObject("panel");
};

TEST_F(CanvasTest, AButtonDipsAndAnswersATapOnly) {
  Button& button = Add<Button>("button", {0, 0}, {60, 60});
  button.OnClick.Add(&button, [] { Hear("click"); });
  button.Object().SetScale(2);
  // Half of 60 at scale 2 ends at x = 60, so this touch lies 40 beside the edge.
  Finger({100, 0}, true);  // beside the picture, but a finger is large
  for (int i = 0; i < 6; ++i) World::Frame();
  // A held button shrinks to nine tenths of its own scale: 2 becomes 1.8.
  EXPECT_NEAR(button.Object().Scale().x, 1.8f, 1e-4f);
  Finger({300, 0}, false);
  EXPECT_EQ(Heard(), "");
  Finger({0, 0}, true);
  Finger({0, 0}, false);
  EXPECT_EQ(Heard(), "click");
  float largest = 0;
  for (int i = 0; i < 20; ++i) {
    World::Frame();
    largest = std::max(largest, button.Object().Scale().x);
  }
  EXPECT_GT(largest, 2.01f);  // it springs
  EXPECT_EQ(button.Object().Scale().x, 2);

  Finger({0, 0}, true);
  World::Frame();
  // Switched off while held, the button gets its scale back at once, without a frame, and the
  // release that follows is no click.
  button.Object().SetActive(false);
  EXPECT_EQ(button.Object().Scale().x, 2);
  Finger({0, 0}, false);
  button.Object().SetActive(true);
  CanvasGroup& group = panel.Add<CanvasGroup>();
  group.SetInteractable(false);
  // Click() respects the group and the button's own switch, so a call from code is refused too.
  button.Click();
  group.SetInteractable(true);
  group.SetBlocksHits(false);
  EXPECT_FALSE(Pointer::IsOverUi());
  button.SetInteractable(false);
  button.Click();
  EXPECT_EQ(Heard(), "");
}

TEST_F(CanvasTest, CornersAndEdgesStayOnAnyScreen) {
  // Home counts from the corner of the screen, not from its Holder, whose 100 therefore doesn't
  // show in the expected place. Sky's inset takes 350 from the top and 50 from the bottom, and Sky
  // is laid out though it is not active.
  SceneObject& screen = Made(R"({ "Screen": { "Canvas": {}, "children": {
    "Holder": { "at": [0, 100], "children": { "Home": { "from": "topLeft", "at": [90, -90] } } },
    "Sky": { "Picture": {}, "size": "full", "inset": [350, 0, 50, 0], "active": false, "children": {
      "Badge": { "from": "bottomRight", "at": [-10, 10] } } } } } })");
  SceneObject& home = *screen.FindObject("Home");
  for (Vec2 size : {Vec2(1080, 1920), Vec2(1440, 1920), Vec2(1080, 2400)}) {
    // Half the pixels show the same number of units: 540 by 960 still gives a canvas of 1080 by
    // 1920.
    Screen::SetSize(size * 0.5f);
    World::Frame();
    Vec2 half = size / 2;
    EXPECT_EQ(home.Position(), Vec3(-half.x + 90, half.y - 90)) << size.x;
    Bounds sky = screen.FindObject("Sky")->Get<Picture>()->WorldBounds();
    EXPECT_EQ(sky, (Bounds{{-half.x, -half.y + 50}, {half.x, half.y - 350}})) << size.x;
    // Badge counts from the corner of Sky, which lies 50 above the screen's, hence 50 + 10.
    EXPECT_EQ(screen.FindObject("Badge")->Position(), Vec3(half.x - 10, -half.y + 60)) << size.x;
  }
  // What the game has moved keeps its distance.
  home.SetPosition(home.Position() + Vec3(0, 500));
  Screen::SetSize({1080, 1920});
  World::Frame();
  EXPECT_EQ(home.Position(), Vec3(-450, 870 + 500));
}

TEST_F(CanvasTest, ACanvasKeepsItsOwnPlaceOnAnyScreen) {
  SceneObject& toast = *Made(R"({ "Services": { "children": {
    "Toast": { "canvas": "interface", "from": "bottom", "at": [0, 190], "children": {
      "Close": { "from": "topRight", "at": [-50, -50] } } } } } })")
                            .FindObject("Toast");
  for (Vec2 size : {Vec2(1080, 1920), Vec2(1080, 2400), Vec2(1440, 1920), Vec2(1080, 1920)}) {
    Screen::SetSize(size);
    World::Frame();
    EXPECT_EQ(toast.Position(), Vec3(0, 190 - size.y / 2)) << size.y;
    // Close is measured from the screen's corner and not from the toast: at 1080 by 1920 it stands
    // at (490, 910) while the toast is at (0, -770).
    EXPECT_EQ(toast.FindObject("Close")->Position(), Vec3(size / 2 - Vec2(50, 50))) << size.y;
  }
}

TEST_F(CanvasTest, SlidersAndTogglesTellWhatTheFingerDid) {
  SceneObject& settings = Made(R"({ "Settings": { "Canvas": {}, "children": {
    "Volume": { "Picture": { "_size": [400, 60] }, "Slider": { "_value": 0.25, "_knob": "Knob" }, "children": { "Knob": {} } },
    "Music": { "at": [0, 300], "Picture": { "_size": [100, 100] }, "Toggle": { "_isOn": true, "_on": "On", "_off": "Off" },
               "children": { "On": {}, "Off": {} } } } } })");
  Slider& volume = *settings.Find<Slider>();
  volume.OnChanged.Add(&volume, [](float value) { Hear(fmt::format("{:.2f}", value)); });
  World::Frame();
  // The bar reaches from -200 to 200, so 0.25 of 400 puts the knob at -100.
  EXPECT_EQ(settings.FindObject("Knob")->Position(), Vec3(-100, 0));
  Finger({0, 0}, true);
  // A held slider follows the finger beyond its 60 units of height, and past its end the value
  // stops at 1.
  Finger({100, 200}, true);
  Finger({900, 0}, true);
  Finger({900, 0}, false);
  EXPECT_EQ(Heard(), "0.50 0.75 1.00");
  EXPECT_EQ(volume.Object().Get<Picture>()->FillAmount(), 1);

  Toggle& music = *settings.Find<Toggle>();
  EXPECT_TRUE(settings.FindObject("On")->IsActive());
  EXPECT_FALSE(settings.FindObject("Off")->IsActive());
  music.OnChanged.Add(&music, [](bool on) { Hear(on ? "on" : "off"); });
  Finger({0, 300}, true);
  Finger({0, 300}, false);
  // The tap has already switched it off, so this changes nothing and tells nothing.
  music.SetOn(false);
  music.SetOnSilently(true);
  EXPECT_EQ(Heard(), "off");
  EXPECT_TRUE(settings.FindObject("On")->IsActive());
}

class Rows : public Component, public IListSource {
 public:
  int RowCount() override { return 30; }
  float RowHeight(int) override { return 100; }
  void ShowRow(int row, SceneObject& view) override { view.SetName(std::to_string(row)); }
};

TEST_F(CanvasTest, AListShowsWhatIsInSightAndScrolls) {
  SceneObject& grid = Made(R"({ "Grid": { "Canvas": {}, "Picture": { "_size": [1000, 1000] },
    "ScrollList": { "_row": "Row" },
    "children": { "Row": { "children": { "Play": { "Picture": { "_size": [200, 90] }, "button": [] } } } } } })");
  ScrollList& list = *grid.Get<ScrollList>();
  list.SetSource(&grid.Add<Rows>());
  // Gives the first and last row that have a view; there must be at least one.
  auto inSight = [&] {
    std::vector<int> rows;
    for (int row = 0; row < 30; ++row) {
      if (list.RowView(row)) rows.push_back(row);
    }
    return fmt::format("{}-{}", rows.front(), rows.back());
  };
  // Rows of 100 in a height of 1000: ten are in sight, and the middle of the first lies at 500 -
  // 50.
  EXPECT_EQ(inSight(), "0-9");
  EXPECT_EQ(list.RowView(0)->Position(), Vec3(0, 450));
  list.RowView(0)->Find<Button>()->OnClick.Add(&list, [] { Hear("play"); });

  // A trembling tap counts, a drag scrolls instead and rolls on.
  Finger({0, 450}, true);
  Finger({0, 460}, true);
  Finger({0, 460}, false);
  EXPECT_EQ(Heard(), "play");
  for (int i = 0; i <= 10; ++i) Finger({0, 440 + 20.0f * static_cast<float>(i)}, true);
  EXPECT_TRUE(list.IsScrolling());
  // Eleven rows mean that two are cut: the list has moved more than 100 but less than the finger's
  // 200.
  EXPECT_EQ(inSight(), "1-11");
  Finger({0, 640}, false);
  for (int i = 0; i < 120; ++i) World::Frame();
  EXPECT_EQ(Heard(), "");
  // Row 9 began at -450, so it has come further than the 200 of the drag.
  EXPECT_GT(list.RowView(9)->Position().y, 0);
  EXPECT_LE(grid.ChildCount(), 13);  // views are used again

  list.JumpTo(29, {&list, [] { Hear("there"); }});
  EXPECT_EQ(Heard(), "there");
  EXPECT_EQ(inSight(), "20-29");
  // Beyond the end it comes back.
  for (int i = 0; i <= 10; ++i) Finger({0, 20.0f * static_cast<float>(i)}, true);
  EXPECT_GT(list.RowView(29)->Position().y, -400);
  Finger({0, 200}, false);
  for (int i = 0; i < 120; ++i) World::Frame();
  EXPECT_EQ(list.RowView(29)->Position(), Vec3(0, -450));

  // The wheel flicks it, unless something lies over it.
  Pointer::FeedWheel(1);
  for (int i = 0; i < 120; ++i) World::Frame();
  // The list came from 20-29, so one step of the wheel took it back by 300 to 400 units.
  EXPECT_EQ(inSight(), "16-26");
  Made(R"({ "Popup": { "Canvas": {}, "order": 5, "Picture": { "_size": [2000, 2000] }, "button": [] } })");
  Pointer::FeedWheel(1);
  for (int i = 0; i < 120; ++i) World::Frame();
  EXPECT_EQ(inSight(), "16-26");
}

}  // namespace
