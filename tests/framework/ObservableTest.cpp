/*
 * Checks when observable values and lists call their listeners and what they pass on. Listeners
 * are tied to an owner object in the World and write down what they hear, so silence can be
 * checked as well as news.
 */
#include <gtest/gtest.h>

#include <fmt/ranges.h>

#include "engine/scene/World.h"
#include "game/framework/ObservableList.h"
#include "game/framework/ObservableValue.h"

namespace {

TEST(ObservableTest, AValueTellsOnlyRealChanges) {
  SceneObject& owner = World::NewObject("owner");
  std::vector<int> told;
  ObservableValue<int> value(1);
  value.OnValueChanged.Add(&owner, [&](int now) { told.push_back(now); });
  value.SetValue(1);
  value.SetValue(3);
  value.ForceSet(3);
  value.SetWithoutNotify(4);
  value.SetValue(4);
  // One 3 comes from SetValue and one from ForceSet, which tells even an equal value. The silent 4
  // is stored, so setting 4 again is no change.
  EXPECT_EQ(told, (std::vector{3, 3}));
  EXPECT_EQ(value.Value(), 4);

  // An empty reference is news each time.
  ObservableValue<Ref<SceneObject>> reference;
  int changes = 0;
  reference.OnValueChanged.Add(&owner, [&] { ++changes; });
  reference.SetValue({});
  reference.SetValue(owner);
  reference.SetValue(owner);
  EXPECT_EQ(changes, 2);
  World::Clear();
}

TEST(ObservableTest, AListTellsWhatItIsAndWhatHasChanged) {
  SceneObject& owner = World::NewObject("owner");
  std::string told;
  ObservableList<int> list({1, 2, 3, 4, 5});
  list.OnListChanged.Add(&owner, [&](const std::vector<int>& view, const std::vector<int>& items) {
    // The whole list comes first, then the items concerned in angle brackets.
    told += fmt::format("{}<{}>", fmt::join(view, ""), fmt::join(items, ""));
  });
  auto expect = [&](const char* expected) { EXPECT_EQ(std::exchange(told, {}), expected); };
  list.RemoveRange(1, 2);
  expect("145<23>");
  list.SetItem(0, 1);
  expect("");
  list.SetItem(0, 7);
  expect("745<7>");
  // Removing an item that isn't there still tells the listener, with the list unchanged.
  list.Remmove(9);
  expect("745<9>");
  list.InsertRange(1, {8, 8});
  expect("78845<88>");
  list.RemoveAll([](int item) { return item == 8; });
  expect("745<88>");
  // Here the items passed on are the old ones that were replaced, whereas SetItem passes the new
  // one.
  list.ForceSetList({6});
  expect("6<745>");
  list.Clear();
  expect("<>");
  EXPECT_THROW(list.RemoveAt(0), std::out_of_range);
  expect("");
  World::Clear();
}

}  // namespace
