/*
 * Builds a small interface scene from JSON written to the data folder and checks how the manager
 * shows, hides, finds and creates views. SetUp runs before each test: it writes the templates and
 * the scene, which names their folder as its root path, then keeps the manager. A view already in
 * the scene is switched in place, while a screen the scene lacks is made from the template file
 * named after its type. TearDown clears the world, and the log catches what the manager says about
 * requests it can't meet.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Content.h"
#include "game/framework/TabBase.h"
#include "game/framework/UIManager.h"
#include "tests/HeardLog.h"

class TestPopup : public UIBase {
 public:
  BOOST_DESCRIBE_CLASS(TestPopup, (UIBase), (), (), ())
};
CONTENT_TYPE(TestPopup);

class TestScreen : public ScreenBase {
 public:
  BOOST_DESCRIBE_CLASS(TestScreen, (ScreenBase), (), (), ())
};
CONTENT_TYPE(TestScreen);

// Has no CONTENT_TYPE, and the template file that bears its name holds a TestPopup, so asking for
// it must end in an empty reference and messages in the log.
class MissingPopup : public UIBase {};

namespace {

// A scene with one popup, and beside it templates of a screen and of a second popup.
class UIManagerTest : public testing::Test {
 protected:
  void SetUp() override {
    std::string folder = (Files::DataFolder() / "screens/").string();
    Files::Write(folder + "TestScreen.json", R"({"Screen": {"TestScreen": {}, "zone": [9, 9]}})");
    Files::Write(folder + "MissingPopup.json", R"({"Popup": {"TestPopup": {}}})");
    Files::Write(folder + "Scene.json", R"({"Views": {
      "canvas": "interface",
      "UIManager": {"_arrViews": "Win", "_layerRectTransforms": ["Low", "Middle", "High"],
                    "_uiRootPath": ")" + folder +
                                            R"("},
      "children": {"Low": {}, "Middle": {"children": {"Win": {"TestPopup": {"_uiLayer": "Popup"}}}}, "High": {}}}})");
    manager = Content::Make(folder + "Scene.json").Get<UIManager>();
  }
  void TearDown() override { World::Clear(); }

  Ref<UIManager> manager;
  HeardLog log;
};

TEST_F(UIManagerTest, ViewsOfTheSceneStartHiddenAndKeepTheirObjectActive) {
  Ref<TestPopup> popup = manager->Get<TestPopup>();
  // Showing and hiding must be visible in the canvas group, never in the object's active flag.
  auto expect = [&](bool isShowing) {
    EXPECT_EQ(popup->IsShowing(), isShowing);
    EXPECT_EQ(popup->CanvasGroup().BlocksHits(), isShowing);
    EXPECT_EQ(popup->CanvasGroup().Alpha(), isShowing ? 1 : 0);
    EXPECT_TRUE(popup->Object().IsActive());
  };
  expect(false);
  EXPECT_EQ(manager->Show<TestPopup>(), popup);
  expect(true);
  manager->Initiate();  // nothing happens to what is open
  expect(true);
  manager->Hide<TestPopup>();
  expect(false);
  EXPECT_EQ(&popup->UIManager(), manager.OrNull());
  EXPECT_EQ(log.Take(), "");
}

TEST_F(UIManagerTest, AScreenIsMadeOnceAPopupNever) {
  Ref<TestScreen> screen = manager->Show<TestScreen>();
  ASSERT_TRUE(screen);
  EXPECT_TRUE(screen->IsShowing());
  EXPECT_EQ(screen->Object().Parent()->Name(), "Low");
  EXPECT_EQ(screen->Object().Get<Picture>()->Size(), Screen::Size());
  EXPECT_EQ(manager->Show<TestScreen>(), screen);
  EXPECT_EQ(manager->Get<ScreenBase>(), screen);
  EXPECT_EQ(log.Take(), "");

  EXPECT_FALSE(manager->Show<MissingPopup>());
  std::string said = log.Take();
  EXPECT_NE(said.find("Can't find the template MissingPopup"), std::string::npos) << said;
  EXPECT_NE(said.find("Invalid screen MissingPopup\n"), std::string::npos) << said;
  EXPECT_FALSE(manager->Get<TabBase>());
  // With a start of 0, rfind can match at the very beginning alone, so this asks for a prefix.
  EXPECT_EQ(log.Take().rfind("Error : ", 0), 0u);
}

}  // namespace
