/*
 * Checks helpers that depend on the running engine: screen shape, timers in templates, buttons,
 * clips, scrolling, copied components, folders and the network. Scenes are either built in code or
 * written as JSON to the data folder and loaded, and then frames are stepped until the effect must
 * be visible. The screen size and the pointer are shared with other tests, so they are put back
 * after use.
 */
#include <gtest/gtest.h>

#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "engine/canvas/Widgets.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AdaptiveResolution.h"
#include "game/framework/AnimatorExtension.h"
#include "game/framework/ComponentExtension.h"
#include "game/framework/DeviceInfo.h"
#include "game/framework/InternetChecker.h"
#include "game/framework/PathUtils.h"
#include "game/framework/ScrollRectExtension.h"
#include "game/framework/SpriteRendererExtension.h"

using namespace Framework;

namespace {

class SceneToolsTest : public testing::Test {
 protected:
  // The size belongs to the whole program, so it is kept here and restored in TearDown, even when
  // a test fails.
  void SetUp() override { _screen = Screen::Size(); }
  void TearDown() override {
    Screen::SetSize(_screen);
    World::Clear();
  }

 private:
  Vec2 _screen;
};

TEST_F(SceneToolsTest, TheScreensShapeDecides) {
  struct Case {
    Vec2 screen;
    bool isTall, isIpad;
    float cameraSize;
  };
  // The camera size follows the long side over the short one: 2340/1080 is 1.21875 times
  // 1920/1080, so 10 becomes 12.1875. In the same way 2048/1536 is three quarters of it and gives
  // 7.5. The square screen is the exception and gets 0.
  for (const Case& one : std::vector<Case>{{{1080, 2340}, true, false, 12.1875f},
                                           {{1080, 1920}, false, false, 10},
                                           {{2048, 1536}, false, true, 7.5f},
                                           {{1000, 1000}, false, true, 0}}) {
    Screen::SetSize(one.screen);
    EXPECT_EQ(DeviceInfo::IsTallPhone(), one.isTall) << one.screen.x;
    EXPECT_EQ(DeviceInfo::IsIpad(), one.isIpad) << one.screen.x;
    EXPECT_NEAR(World::NewObject("eye").Add<AdaptiveResolution>().CurOrthoSize(), one.cameraSize, 1e-3f);
  }
}

TEST_F(SceneToolsTest, ATemplateCallsLaterEachTimeItIsShown) {
  Files::Path file = Files::DataFolder() / "later.json";
  Files::Write(file, R"json({"Room": {"children": {
    "Bell": {"Framework::AutoInvokeWithDelay": {"_delay": 0.1, "OnInvoke": "Light.SetActive(true)"}},
    "Light": {"active": false}}}})json");
  SceneObject& room = Content::Make(file.string());
  Ref<SceneObject> bell = room.FindObject("Bell"), light = room.FindObject("Light");
  // Hidden before its 0.1 seconds are over, the bell never calls, though eight frames would be
  // enough. Showing it starts the wait from the beginning.
  bell->SetActive(false);
  for (int i = 0; i < 8; ++i) World::Frame();
  EXPECT_FALSE(light->IsActive());
  bell->SetActive(true);
  for (int i = 0; i < 8; ++i) World::Frame();
  EXPECT_TRUE(light->IsActive());
}

TEST_F(SceneToolsTest, AButtonGrowsWhileItIsHeld) {
  Files::Path file = Files::DataFolder() / "held.json";
  Files::Write(file, R"json({"Room": {"canvas": "interface", "children": {
    "Key": {"zone": [200, 200], "button": [], "Framework::HoldToScaleButton": {}}}}})json");
  SceneObject& key = *Content::Make(file.string()).FindObject("Key");
  // Thirty frames let the growing or shrinking come to its end, so the scale can be compared
  // exactly.
  auto scaleAfter = [&](Vec2 finger, bool isHeld) {
    Pointer::Feed(finger, isHeld);
    for (int i = 0; i < 30; ++i) World::Frame();
    return key.Scale().x;
  };
  Vec2 middle = Screen::Size() / 2;
  EXPECT_EQ(scaleAfter(middle, false), 1);
  EXPECT_EQ(scaleAfter(middle, true), 1.2f);
  // Sliding off the key lets it shrink although the finger is still down, and sliding back makes
  // it grow without a new press.
  EXPECT_EQ(scaleAfter({1, 1}, true), 1);
  EXPECT_EQ(scaleAfter(middle, true), 1.2f);
  EXPECT_EQ(scaleAfter(middle, false), 1);
  key.Get<Button>()->SetInteractable(false);
  EXPECT_EQ(scaleAfter(middle, true), 1);
  // Lifts the finger, so that the next test doesn't start with one held down.
  scaleAfter(middle, false);
}

TEST_F(SceneToolsTest, ClipsAreFoundWhateverTheirCase) {
  using namespace AnimatorExtension;
  Files::Path file = Files::DataFolder() / "clips.json";
  Files::Write(
      file, R"json({"Lid": {"clips": {"PopOpen": {"length": 1, ".": {"at": [[0, 0, 0], [1, 0, 1]]}}}}})json");
  ClipPlayer& lid = *Content::Make(file.string()).Get<ClipPlayer>();
  const ClipData* clip = nullptr;
  ASSERT_TRUE(TryGetAnimation(lid, "popopen", clip));
  EXPECT_EQ(clip->name, "PopOpen");
  EXPECT_TRUE(ContainsAnimation(lid, *clip));
  // Case is ignored, but the name has to match as a whole.
  EXPECT_FALSE(ContainsAnimation(lid, "pop"));
  EXPECT_TRUE(HasParameterOfType(lid, "PopOpen", EParameterType::Trigger));
  // A clip's name also counts as a trigger, and here, unlike in the clip search, case matters.
  EXPECT_FALSE(HasParameterOfType(lid, "popopen", EParameterType::Trigger));
}

TEST_F(SceneToolsTest, AScrolledPointComesToTheMiddle) {
  SceneObject& window = World::NewObject("window");
  ScrollRect& view = window.Add<ScrollRect>();
  view.viewport = window.Add<Picture>();
  view.viewport->SetSize({10, 10});
  view.content = World::NewObject("content", &window).Add<Picture>();
  view.content->SetSize({10, 40});
  view.SetNormalizedPosition({0, 1});
  // Content 40 high in a window of 10 can travel 30, which is 15 either way from the middle.
  // Position 1 shows its top, so its centre sits at -15.
  EXPECT_LT(Distance(view.content->LocalPosition(), {0, -15}), 1e-4f);

  Picture& item = World::NewObject("item", &view.content->Object()).Add<Picture>();
  item.SetLocalPosition({0, 5});
  ScrollRectExtension::FocusOnItem(view, item);
  // The item is 5 above the content's centre, so the content has to stand at -5, a normalized
  // height of two thirds.
  EXPECT_LT(Distance(item.Position(), window.Position()), 1e-4f);
  Vec2 before = view.NormalizedPosition();
  ScrollRectExtension::ScrollTo(view, 1, {item});
  // Index 1 is past the end of a list of one, so the view stays where it is.
  EXPECT_EQ(view.NormalizedPosition(), before);
  ScrollRectExtension::ScrollTo(view, 0, {item});  // the only one is the last one
  // The last item takes the view to the very bottom, not to the item's own place.
  EXPECT_NEAR(view.NormalizedPosition().y, 0, 1e-5f);
}

TEST_F(SceneToolsTest, ComponentsAreCopiedToOtherObjects) {
  Picture& original = World::NewObject("original").Add<Picture>();
  original.SetSize({3, 4});
  SceneObject& other = World::NewObject("other");
  Picture& copy = ComponentExtension::CopyComponent(original, other);
  EXPECT_EQ(copy.Size(), Vec2(3, 4));
  // A second copy goes into the Picture that is already there, so no object ends up with two.
  EXPECT_EQ(&ComponentExtension::CopyComponent(original, other), &copy);

  // Width and height are both fitted to the visible area, so the picture's 3 by 4 shape need not
  // survive.
  SpriteRendererExtension::FitCamera(copy, Camera::Level());
  Bounds seen = Camera::Level().Visible();
  EXPECT_NEAR(copy.WorldBounds().Size().x, seen.Size().x, 1e-3f);
  EXPECT_NEAR(copy.WorldBounds().Size().y, seen.Size().y, 1e-3f);
}

TEST_F(SceneToolsTest, TheDeviceKeepsItsNameAndFoldersAndTellsOfItsNetwork) {
  std::string id = DeviceInfo::GetUDID();
  // The id is kept in the settings under this key, misspelt or not, and later calls depend on it.
  EXPECT_EQ(Settings::GetText("didu"), id);
  // Passing false only names the folder and true creates it as well, so this check has to come
  // first.
  EXPECT_FALSE(std::filesystem::exists(PathUtils::GetDownloadFolderPath(false)));
  EXPECT_TRUE(std::filesystem::exists(PathUtils::GetDownloadFolderPath(true)));

  InternetChecker& checker = World::NewObject("checker").Add<InternetChecker>();
  std::string told;
  InternetChecker::OnStatusChanged.Add(&checker, [&](bool isOnline) { told += isOnline ? "on " : "off "; });
  checker.StartRoutine(checker.CRInternetCheck());
  // The first "on" is told as the routine starts, before the loop. The second false changes
  // nothing and stays silent, and 61 frames for each state leave time for a check to come round.
  for (bool isOnline : {false, false, true}) {
    Device::SetOnline(isOnline);
    for (int i = 0; i < 61; ++i) World::Frame();
  }
  EXPECT_EQ(told, "on off on ");
}

}  // namespace
