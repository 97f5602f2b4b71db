/*
 * Checks small helpers for scene objects, texts, enums, lists, angles, weighted draws and dates,
 * mostly through inputs at the edge of their range. The tests share no data of their own, and
 * those that create scene objects clear the World at the end. Random helpers are checked through
 * properties that hold for every draw or within a wide margin, so no fixed seed is needed.
 */
#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "game/framework/AdaptiveResolution.h"
#include "game/framework/DictionaryExtension.h"
#include "game/framework/EnumHelper.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/framework/MathUtils.h"
#include "game/framework/Sounds.h"
#include "game/framework/TimeUtilities.h"
#include "game/framework/TranformExtension.h"
#include "game/framework/VisualExtensions.h"
#include "game/framework/WeightedList.h"

using namespace Framework;

namespace {

TEST(HelpersTest, OneNumberOfAPlaceChangesAndTheOthersStay) {
  SceneObject& object = World::NewObject("object", &World::NewObject("parent"));
  object.SetLocalPosition({1, 2, 3});
  // Setting y to 5 and then adding 5 gives 10, while x and z keep their 1 and 3.
  SetLocalPosY(object, 5);
  AddLocalPosY(object, 5);
  EXPECT_EQ(object.LocalPosition(), Vec3(1, 10, 3));
  SetLocalScaleZ(object, 0);
  AddLocalEulerAngleZ(object, 30);
  EXPECT_EQ(object.Scale(), Vec3(1, 1, 0));
  EXPECT_EQ(object.LocalAngles(), Vec3(0, 0, 30));
  World::Clear();
}

TEST(HelpersTest, ChildrenAreFoundCountedAndCleared) {
  SceneObject& root = World::NewObject("Tool");
  SceneObject& first = World::NewObject("Box", &root);
  SceneObject& deep = World::NewObject("Tool", &first);
  SceneObject& near = World::NewObject("Tool", &root);
  // Breadth first meets the direct child before the grandchild; depth first goes down through Box
  // and meets the grandchild first. The root is called Tool as well but is not a candidate, as the
  // search from near confirms.
  EXPECT_EQ(FindDeepChildBFS(root, "Tool"), &near);
  EXPECT_EQ(FindDeepChildDFS(root, "Tool"), &deep);
  EXPECT_EQ(FindDeepChildBFS(root, "ox", EStringMatchType::Contains_IgnoreCase), &first);
  EXPECT_FALSE(FindDeepChildDFS(near, "Tool"));

  // With the root hidden no child is active in the scene, yet one is still counted: the count goes
  // by the child's own switch, not by that of its parents.
  root.SetActive(false);
  near.SetActive(false);
  EXPECT_EQ(GetChildCount(root, false), 1);
  EXPECT_EQ(GetChildCount(root, true), 2);

  near.Add<Visual>();
  // The child with a Visual stays and the one without goes. The result is looked at after a frame
  // has passed.
  DestroyAllChildren<Visual>(root, "nobody");
  World::Frame();
  ASSERT_EQ(root.ChildCount(), 1);
  EXPECT_EQ(root.Child(0), &near);
  World::Clear();
}

TEST(HelpersTest, TextsAreComparedSplitAndRead) {
  using namespace StringExtension;
  EXPECT_TRUE(IsMatchWith("BigPan", "bigpan", EStringMatchType::Exactly_IgnoreCase));
  EXPECT_FALSE(IsMatchWith("BigPan", "pan", EStringMatchType::Contains));
  // In a run of capitals the last one begins the next word, so HTMLParser splits before the P and
  // not between all its capitals.
  for (auto [joined, split] : std::vector<std::pair<const char*, const char*>>{
           {"playerHighScore", "Player High Score"}, {"HTMLParser", "HTML Parser"}, {"a", "A"}, {"", ""}}) {
    EXPECT_EQ(SplitCamelCase(joined), split);
  }
  // Text that is not a number gives 0 instead of an error, so a caller can't tell it from a real
  // 0. Blanks around the number and a single sign are accepted; a decimal comma is not.
  for (auto [text, number] : std::vector<std::pair<const char*, float>>{
           {"1.5e2", 150}, {" +2 ", 2}, {"1,5", 0}, {"", 0}, {"-.5", -0.5f}, {"+-3", 0}}) {
    EXPECT_EQ(TryParseToFloat(text), number) << text;
  }
  EXPECT_EQ(ColorExtension::ToHtmlStringRGB(Color::Hex(0xff8a03)), "FF8A03");
  // The 2.5 millions are cut towards zero, not rounded.
  EXPECT_EQ(FrameWorkUtility::ToString(-2'500'000), "-2M");
  EXPECT_EQ(FrameWorkUtility::IntToBinaryString(5, 8), "00000101");
}

TEST(HelpersTest, SoundsAreNamedInAnyCase) {
  // The count and the last value pin the whole enum, so adding or removing a sound means changing
  // both numbers.
  EXPECT_EQ(EnumNames<ESound>::All().size(), 557u);
  EXPECT_EQ(static_cast<int>(ESound::emc_xitkem), 556);
  EXPECT_EQ(FrameWorkUtility::ToEnum<ESound>("sfx_tap"), ESound::SFX_Tap);
  // A number written as text is accepted too and stands for the sound with that value.
  EXPECT_EQ(FrameWorkUtility::ToEnum<ESound>("1"), ESound::SFX_Tap);
  EXPECT_THROW(FrameWorkUtility::ToEnum<ESound>("sfx_tapp"), std::invalid_argument);
  EXPECT_THROW(FrameWorkUtility::ToEnum<ESound>(""), std::invalid_argument);
  EXPECT_EQ(EnumHelper::ConvertToListInt<EMusic>(), (std::vector{0, 1, 2, 3, 4, 5, 6}));
  EXPECT_TRUE(TypeExtensions::IsEngineSerializable<ESound>());
  EXPECT_TRUE(TypeExtensions::IsEngineSerializable<AdaptiveResolution::AdaptiveInfo>());
  EXPECT_FALSE(TypeExtensions::IsEngineSerializable<std::function<void()>>());
}

TEST(HelpersTest, ListsAreDrawnFromAndShuffled) {
  std::vector<int> list{1, 2, 3};
  EXPECT_TRUE(IsIndexOutOfList(list, 3));
  EXPECT_TRUE(IsIndexOutOfList(list, -1));
  EXPECT_FALSE(IsIndexOutOfList(list, 2));
  IListExtension::Shuffle(list);
  FrameWorkUtility::Shuffle(list);
  int picked = RemoveRandom(list);
  // The three numbers add up to 6 whatever the order and the pick, so the check holds for every
  // draw and shows that the picked one has left the list.
  EXPECT_EQ(picked + list[0] + list[1], 6);
  // Asking for more than the list holds gives what there is: two items here.
  EXPECT_EQ(FrameWorkUtility::PickRandom(list, 3).size(), 2u);
  list.clear();
  EXPECT_THROW(RandomItem(list), std::out_of_range);
  EXPECT_THROW(RemoveRandom(list), std::out_of_range);

  std::map<int, char> letters{{1, 'a'}, {2, 'b'}, {3, 'a'}};
  int key = 0;
  EXPECT_TRUE(DictionaryExtension::TryGetKeyByValue(letters, 'a', key));
  // Keys 1 and 3 both hold the letter; the first in map order is taken.
  EXPECT_EQ(key, 1);
  EXPECT_FALSE(DictionaryExtension::TryGetKeyByValue(letters, 'z', key));
  // A failed search resets the key to 0, so the 1 found before is lost.
  EXPECT_EQ(key, 0);
  EXPECT_EQ(DictionaryExtension::GetKeysByValue(letters, 'a'), (std::vector{1, 3}));
}

TEST(HelpersTest, AnglesAndLines) {
  using namespace MathUtils;
  struct Case {
    float value, expected;
  };
  // Remap does not clamp: 20 lies two ranges above 0, so the result is 100 + 2 * 100 = 300.
  // ClampAngle first brings -370 to -10, which is within its bounds. NormalizeFloat takes 1.125,
  // exactly halfway, to the even 1.12. WrapAngle turns 270 into -90 but leaves -270 as it is.
  for (auto [value, expected] : std::vector<Case>{
           {Remap(20, 0, 10, 100, 200), 300},
           {ClampAngle(-370, -30, 30), -10},
           {ClampAngle(10, 20, 0), 20},
           {AngleBetween2D({1, 0}, {0, 1}), 270},
           {AngleBetween2D({1, 0}, {0, -1}), 90},
           {AngleBetween2D({0, 0}, {0, 1}), 0},
           {DistanceBetweenPointAndLine({5, 5}, {0, 0}, {10, 0}), 5},
           {ProjectPointOnLine({20, 0}, {0, 0}, {10, 0}).x, 10},
           {DirectionFromAngle(90).x, 1},
           {DirectionFromAngle2D(90).y, 1},
           {NormalizeFloat(1.125f, 2), 1.12f},
           {NormalizeFloat(1.135f, 2), 1.14f},
           {MathUtils::GetAngle(Vec2(0, 0), Vec2(1, 0)), 180},
           {FrameWorkUtility::WrapAngle(270), -90},
           {FrameWorkUtility::WrapAngle(-270), -270},
           {FrameWorkUtility::UnwrapAngle(-90), 270},
       }) {
    EXPECT_NEAR(value, expected, 1e-4f);
  }
  // The point lies on an edge, and edges belong to the triangle.
  EXPECT_TRUE(FrameWorkUtility::PointInTriangle({1, 0}, {0, 0}, {2, 0}, {0, 2}));
  EXPECT_FALSE(FrameWorkUtility::PointInTriangle({2, 2}, {0, 0}, {2, 0}, {0, 2}));
}

TEST(HelpersTest, HeavyItemsAreDrawnMoreOften) {
  WeightedList<std::string> list({{"a", 1}, {"b", 3}, {"never", 0}});
  std::map<std::string, int> drawn;
  for (int i = 0; i < 4000; ++i) ++drawn[list.Next()];
  // One part in four of 4000 draws is 1000. The standard deviation is about 27, so a margin of 150
  // is over five of them and chance will hardly ever break it.
  EXPECT_NEAR(drawn["a"], 1000, 150);
  EXPECT_EQ(drawn["never"], 0);

  list.Remove("never");
  EXPECT_EQ(list.ToString(), "WeightedList<String>: TotalWeight:4, Min:1, Max:3, Count:2, {a:1, b:3}");
  list.Add("c", 0);
  // Under the default handling a weight below 1 is raised to 1 when it is added.
  EXPECT_EQ(list.GetWeightOf("c"), 1);
  list.SubtractWeightFromAll(2);
  // Weights 1, 3 and 1 become -1, 1 and -1; the two negative ones are raised to 1, so the total is
  // 3.
  EXPECT_EQ(list.TotalWeight(), 3);
  list.BadWeightErrorHandling = WeightErrorHandlingType::ThrowExceptionOnAdd;
  EXPECT_THROW(list.Add("d", 0), std::invalid_argument);
  // All weights are 1 now and would fall to 0, so this mode throws here as well, despite its name.
  // The three items remain.
  EXPECT_THROW(list.SubtractWeightFromAll(1), std::invalid_argument);
  EXPECT_THROW(list.Remove("d"), std::out_of_range);
  EXPECT_EQ(list.Count(), 3);
  list.Clear();
  // An empty list gives a default item, here an empty string, and does not throw.
  EXPECT_EQ(list.Next(), "");
}

TEST(HelpersTest, DaysAndTimes) {
  DateTime evening = TimeUtilities::ConvertTimeString("01/31/2025 10:00:00");
  DateTime late = DateTimeExtension::ChangeTime(evening, 23, 59, 59, 999);
  // Nearly fourteen hours lie between the two, and they still count as 0.
  EXPECT_EQ(FrameWorkUtility::GetTimeSpan(late, evening).count(), 0);
  // This is one second before midnight UTC at the start of February 1st; the 999 milliseconds are
  // dropped.
  EXPECT_EQ(FrameWorkUtility::DateTimeToUnix(late), 1738367999);
  EXPECT_THROW(DateTimeExtension::ChangeTime(evening, 24, 0, 0, 0), std::out_of_range);
  // A day the month does not have is refused, not carried over into March.
  EXPECT_THROW(TimeUtilities::ConvertTimeString("02/30/2025"), std::invalid_argument);
  EXPECT_THROW(TimeUtilities::ConvertTimeString("soon"), std::invalid_argument);
}

}  // namespace
