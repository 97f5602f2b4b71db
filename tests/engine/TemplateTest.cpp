#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

namespace {

enum class EFruit { None, Apple, Plum };
BOOST_DESCRIBE_ENUM(EFruit, None, Apple, Plum)

struct Recipe {
  EFruit fruit = EFruit::None;
  int amount = 1;
  std::vector<Ref<SceneObject>> bowls;
  BOOST_DESCRIBE_CLASS(Recipe, (), (fruit, amount, bowls), (), ())
};

class Lamp : public Component {
 public:
  void OnWake() override { wokeWith = brightness; }
  void Switch(bool on) { isOn = on; }

  float brightness = 1;
  float wokeWith = 0;
  bool isOn = false;

  BOOST_DESCRIBE_CLASS(Lamp, (Component), (Switch, brightness), (), ())
};
CONTENT_TYPE(Lamp);

class ColorLamp : public Lamp {
 public:
  Color color;
  BOOST_DESCRIBE_CLASS(ColorLamp, (Lamp), (color), (), ())
};
CONTENT_TYPE(ColorLamp);

class Kitchen : public Component {
 public:
  std::string title;
  Vec3 door;
  std::optional<Vec2> window;
  std::vector<Recipe> recipes;
  Ref<Lamp> light;
  Ref<Lamp> usual = "Usual";
  Ref<Lamp> own = ".?";
  std::vector<Ref<Lamp>> lights;

  BOOST_DESCRIBE_CLASS(Kitchen, (Component), (title, door, window, recipes, light, usual, own, lights), (),
                       ())
};
CONTENT_TYPE(Kitchen);

std::string Name(const char* type) { return fmt::format("(anonymous namespace)::{}", type); }

// A template in a file of its own. `%` stands for the namespace of these classes.
std::string FileWith(std::string text) {
  for (std::size_t at; (at = text.find('%')) != text.npos;) text.replace(at, 1, Name(""));
  static int count = 0;
  Files::Path file = Files::DataFolder() / fmt::format("template-{}.json", ++count);
  Files::Write(file, text);
  return file.string();
}

class TemplateTest : public testing::Test {
 protected:
  void TearDown() override { World::Clear(); }
};

}  // namespace

TEST_F(TemplateTest, SetsFieldsAndReferencesBeforeAnythingWakes) {
  SceneObject& room = Content::Make(FileWith(R"({
    "Room": {  // a comment
      "at": [1, 2], "angle": 90, "scale": 2, "tag": "Home",
      "%Kitchen": {
        "title": "Old kitchen", "door": [1, 2, 3], "window": [4, 5], "light": "Wall/Lamp", "lights": "**",
        "recipes": [{ "fruit": "Plum", "amount": 3, "bowls": "Bowl*" }, {}] },
      "children": {
        "Wall": { "children": { "Lamp": { "%Lamp": { "brightness": 0.5 } } } },
        "Table": { "active": false, "children": {
          "Lamp": { "%ColorLamp": { "brightness": 2, "color": "#ff0000" } },
          "Usual": { "%Lamp": {} }, "BowlA": {}, "BowlB": {} } } } } })"));
  EXPECT_EQ(room.Position(), Vec3(1, 2));
  EXPECT_EQ(room.Angle(), 90);
  EXPECT_EQ(room.Scale(), Vec3(2, 2, 2));
  EXPECT_EQ(room.Tag(), "Home");

  Kitchen& kitchen = *room.Get<Kitchen>();
  EXPECT_EQ(kitchen.title, "Old kitchen");
  EXPECT_EQ(kitchen.door, Vec3(1, 2, 3));
  EXPECT_EQ(kitchen.window, Vec2(4, 5));
  ASSERT_EQ(kitchen.recipes.size(), 2u);
  EXPECT_EQ(kitchen.recipes[0].fruit, EFruit::Plum);
  EXPECT_EQ(kitchen.recipes[0].amount, 3);
  ASSERT_EQ(kitchen.recipes[0].bowls.size(), 2u);
  EXPECT_EQ(kitchen.recipes[0].bowls[1]->Name(), "BowlB");
  EXPECT_EQ(kitchen.recipes[1].amount, 1);
  EXPECT_EQ(kitchen.light->wokeWith, 0.5f);
  EXPECT_EQ(kitchen.usual->Object().Name(), "Usual");
  EXPECT_FALSE(kitchen.own);
  ASSERT_EQ(kitchen.lights.size(), 3u);
  EXPECT_EQ(kitchen.lights[1]->wokeWith, 0);  // hidden, so it hasn't woken
  EXPECT_EQ(dynamic_cast<ColorLamp&>(*kitchen.lights[1]).color, Color(1, 0, 0));
}

TEST_F(TemplateTest, ClonesPointIntoThemselves) {
  SceneObject& room = Content::Make(FileWith(R"({
    "Room": { "children": {
      "Sun": { "%Lamp": {} },
      "Corner": { "at": [3, 4], "%Kitchen": { "light": "Lamp", "lights": ["Lamp", "Sun"], "usual": null },
                  "children": { "Lamp": { "%Lamp": { "brightness": 5 } } } } } } })"));
  Kitchen& original = *room.Find<Kitchen>();
  original.light->brightness = 7;
  Kitchen& copy = *Content::Clone(original.Object()).Get<Kitchen>();
  EXPECT_EQ(copy.Object().Parent(), &room);
  EXPECT_EQ(copy.Position(), Vec3(3, 4));
  EXPECT_NE(copy.light, original.light);
  EXPECT_EQ(copy.light->Object().Parent(), &copy.Object());
  EXPECT_EQ(copy.light->wokeWith, 7);
  EXPECT_EQ(copy.lights[0], copy.light);
  EXPECT_EQ(copy.lights[1], original.lights[1]);
}

TEST(ContentTypes, AllBasesAreRegistered) {
  for (const ContentType* type : AllContentTypes()) EXPECT_FALSE(type->name.empty());
}
