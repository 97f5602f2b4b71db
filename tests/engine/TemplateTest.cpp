/*
 * Turns JSON templates into objects of the world and checks what came out, or which mistakes were
 * told. The classes at the top are described to Boost.Describe and registered with CONTENT_TYPE,
 * so templates can set their fields and call their operations by name. FileWith writes each text
 * to a new file, which Content::Make, Content::MakeForeign or Content::MistakesOf then reads. The
 * later tests cover copies, templates built on others, short class names, mistakes and the bounds
 * for levels from outside. World::Clear ends each test of the fixture, since the objects would
 * otherwise stay.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <sstream>

#include "engine/base/Files.h"
#include "engine/canvas/Widgets.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"
#include "tests/HeardLog.h"

namespace Kitchens {

// Templates write these by their names, which the description below provides; "Plum" in a template
// becomes EFruit::Plum.
enum class EFruit { None, Apple, Plum };
BOOST_DESCRIBE_ENUM(EFruit, None, Apple, Plum)

struct Recipe {
  EFruit fruit = EFruit::None;
  int amount = 1;
  std::vector<Ref<SceneObject>> bowls;
  // Only what is listed here is known by name. A new field has to be added to the list before a
  // template can set it.
  BOOST_DESCRIBE_CLASS(Recipe, (), (fruit, amount, bowls), (), ())
};

// Tells whether fields were set before or after waking. OnWake copies brightness, which is 1
// unless something sets it, so a lamp that has not woken still has 0 in wokeWith.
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

// Names Lamp as its base in the description, so templates can also set brightness on it, and
// references to a Lamp find it too.
class ColorLamp : public Lamp {
 public:
  Color color;
  BOOST_DESCRIBE_CLASS(ColorLamp, (Lamp), (color), (), ())
};
CONTENT_TYPE(ColorLamp);

// The engine has one of this name too.
class Button : public Component {
  BOOST_DESCRIBE_CLASS(Button, (Component), (), (), ())
};
CONTENT_TYPE(Button);

// Has a field of each kind that templates can fill: plain values, an optional one, a list of
// structures, references and a prototype.
class Kitchen : public Component {
 public:
  std::string title;
  Vec3 door;
  std::optional<Vec2> window;
  std::vector<Recipe> recipes;
  Ref<Lamp> light;
  // The default is a name to look for when the template says nothing. Tests that have no such
  // object set the field to null.
  Ref<Lamp> usual = "Usual";
  // The dot means the kitchen's own object, and the question mark allows the lamp to be missing,
  // in which case the reference stays empty.
  Ref<Lamp> own = ".?";
  std::vector<Ref<Lamp>> lights;
  // Holds something to make copies of. It can name an object of the same template or a template
  // file.
  Template<Lamp> spare = "Spare?";

  BOOST_DESCRIBE_CLASS(Kitchen, (Component), (title, door, window, recipes, light, usual, own, lights, spare),
                       (), ())
};
CONTENT_TYPE(Kitchen);

// Writes down what templates call.
class Caller : public Component {
 public:
  void Note(const std::string& text) { notes.push_back(text); }
  // A template gives only the fruit and the amount, as in "Cook(Plum, 3)". The callbacks are
  // filled in for it, and the first one has to be callable even then.
  void Cook(EFruit fruit, int amount, const Callback<>& onDone, Callback<int>) {
    notes.push_back(fmt::format("{} {}", amount, NameOf(fruit)));
    onDone();
  }
  void Take(SceneObject& object) { notes.push_back(object.Name()); }
  void TakeLamp(Lamp& lamp) { notes.push_back(fmt::format("{}", lamp.brightness)); }
  // Shows that an operation may be const and return a value. The comma notes the value first and
  // then returns it.
  float Measure(float value) const { return notes.push_back(fmt::format("{}", value)), value; }

  Event<> OnDone;
  Event<int> OnCount;
  Event<Lamp&> OnLamp;
  // Has to be mutable because Measure is const. It isn't in the description, so a clone starts
  // with no notes.
  mutable std::vector<std::string> notes;

  BOOST_DESCRIBE_CLASS(Caller, (Component), (Note, Cook, Take, TakeLamp, Measure, OnDone, OnCount, OnLamp),
                       (), ())
};
CONTENT_TYPE(Caller);

}  // namespace Kitchens

using namespace Kitchens;

namespace {

// `%` stands for the namespace of these classes.
std::string WithNamespace(std::string text) {
  // The search starts over after each replacement and ends because the new text has no percent
  // sign. Every percent sign is replaced, so a template here can't contain one for anything else.
  for (std::size_t at; (at = text.find('%')) != text.npos;) text.replace(at, 1, "Kitchens::");
  return text;
}

// A template in a file of its own.
std::string FileWith(const std::string& text) {
  // The number goes on over the whole run, so no test gets a file that an earlier one has written.
  static int count = 0;
  Files::Path file = Files::DataFolder() / fmt::format("template-{}.json", ++count);
  Files::Write(file, WithNamespace(text));
  return file.string();
}

class TemplateTest : public testing::Test {
 protected:
  void TearDown() override { World::Clear(); }
};

}  // namespace

TEST_F(TemplateTest, SetsFieldsAndReferencesBeforeAnythingWakes) {
  // The lookups use a path, "Wall/Lamp", a pattern, "Bowl*", and "**", which takes all lamps below
  // the room. They also find what is under the inactive table.
  SceneObject& room = Content::Make(FileWith(R"json({
    "Room": {  // a comment
      "at": [1, 2], "angle": 90, "scale": 2, "tag": "Home",
      "%Kitchen": {
        "title": "Old kitchen", "door": [1, 2, 3], "window": [4, 5], "light": "Wall/Lamp", "lights": "**",
        "recipes": [{ "fruit": "Plum", "amount": 3, "bowls": "Bowl*" }, {}] },
      "children": {
        "Wall": { "children": { "Lamp": { "%Lamp": { "brightness": 0.5 } } } },
        "Table": { "active": false, "children": {
          "Lamp": { "%ColorLamp": { "brightness": 2, "color": "#ff0000" } },
          "Usual": { "%Lamp": {} }, "BowlA": {}, "BowlB": {} } } } } })json"));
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
  // The second recipe is empty in the template and keeps the default amount.
  EXPECT_EQ(kitchen.recipes[1].amount, 1);
  // Had the lamp woken before its fields were set, it would have noted the default 1.
  EXPECT_EQ(kitchen.light->wokeWith, 0.5f);
  EXPECT_EQ(kitchen.usual->Object().Name(), "Usual");
  EXPECT_FALSE(kitchen.own);
  // The lamp on the wall, the coloured one on the table and the one named "Usual".
  ASSERT_EQ(kitchen.lights.size(), 3u);
  EXPECT_EQ(kitchen.lights[1]->wokeWith, 0);  // hidden, so it hasn't woken
  EXPECT_EQ(dynamic_cast<ColorLamp&>(*kitchen.lights[1]).color, Color(1, 0, 0));
}

TEST_F(TemplateTest, ClonesPointIntoThemselves) {
  SceneObject& room = Content::Make(FileWith(R"json({
    "Room": { "children": {
      "Sun": { "%Lamp": {} },
      "Corner": { "at": [3, 4], "%Kitchen": { "light": "Lamp", "lights": ["Lamp", "Sun"], "usual": null },
                  "children": { "Lamp": { "%Lamp": { "brightness": 5 } } } } } } })json"));
  Kitchen& original = *room.Find<Kitchen>();
  // The change comes after the template was read. The copy wakes with 7 and not with the 5 of the
  // template, so a clone takes over the present values.
  original.light->brightness = 7;
  Kitchen& copy = *Content::Clone(original.Object()).Get<Kitchen>();
  EXPECT_EQ(copy.Object().Parent(), &room);
  EXPECT_EQ(copy.Position(), Vec3(3, 4));
  EXPECT_NE(copy.light, original.light);
  EXPECT_EQ(copy.light->Object().Parent(), &copy.Object());
  EXPECT_EQ(copy.light->wokeWith, 7);
  // References to something inside the cloned object lead to its counterpart in the copy. "Sun"
  // lies outside, so original and copy share it.
  EXPECT_EQ(copy.lights[0], copy.light);
  EXPECT_EQ(copy.lights[1], original.lights[1]);
}

TEST_F(TemplateTest, PrototypesStayHiddenAndMakeMore) {
  // A template file can be named by its stem alone, which is what "spare" of B gets below.
  std::string prop =
      Files::Path(FileWith(R"json({ "Torch": { "at": [1, 0], "%Lamp": { "brightness": 4 } } })json"))
          .stem()
          .string();
  SceneObject& room = Content::Make(FileWith(R"json({
    "Room": { "at": [10, 0], "children": {
      "A": { "%Kitchen": { "usual": null } },
      "B": { "at": [5, 0], "%Kitchen": { "usual": null, "spare": ")json" +
                                             prop + R"json(" } },
      "Spare": { "at": [2, 0], "%Lamp": {} } } } })json"));
  Kitchen& a = *room.FindObject("A")->Get<Kitchen>();
  // Nothing in the template hides "Spare"; being used as a prototype does, and so it doesn't wake
  // either.
  EXPECT_EQ(a.spare->wokeWith, 0);
  EXPECT_FALSE(a.spare->Object().IsShown());
  Lamp& made = a.spare.Make();
  EXPECT_EQ(made.wokeWith, 1);
  // The new lamp appears where the prototype stands: the room's 10 plus 2.
  EXPECT_EQ(made.Position(), Vec3(12, 0));

  Kitchen& b = *room.FindObject("B")->Get<Kitchen>();
  EXPECT_EQ(b.spare->brightness, 4);
  // Under the parent given here the places add up: 10 of the room, 5 of B and 1 of the torch.
  EXPECT_EQ(b.spare.Make(&b.Object()).Position(), Vec3(16, 0));
}

TEST_F(TemplateTest, EventsCallOperationsOfOthers) {
  // Commas and brackets inside quotes belong to the text. "Spare:Lamp" chooses one component of an
  // object, "/" is the topmost object, and "$" stands for the value that the event passes.
  SceneObject& room = Content::Make(FileWith(R"json({
    "Room": {
      "%Caller": {
        "OnDone": ["Note(\"a, (b\")", "Cook(Plum, 3)", "Take(Lamp)", "Lamp.Switch(true)",
                   "Lamp*.SetActive(false)", "Spare:Lamp.SetEnabled(false)", "/.Note(end)"],
        "OnCount": ["Measure($)", "%Caller.Note(manager)"],
        "OnLamp": ["Take($)", "TakeLamp($)"] },
      "children": { "Lamp": { "%Lamp": {} }, "Spare": { "%Caller": {}, "%Lamp": {} } } } })json"));
  Caller& caller = *room.Get<Caller>();
  Lamp& lamp = *room.FindObject("Lamp")->Get<Lamp>();
  // This takes away only listeners added by code. The calls written in the template must still be
  // made by the next line.
  caller.OnDone.RemoveAll();
  caller.OnDone.Raise();
  caller.OnCount.Raise(4);
  caller.OnLamp.Raise(lamp);
  // The first four notes come from OnDone, in the order of the template; its other three calls
  // leave none. Take gets the object of the lamp that was passed, and TakeLamp the component
  // itself.
  EXPECT_EQ(caller.notes,
            (std::vector<std::string>{"a, (b", "3 Plum", "Lamp", "end", "4", "manager", "Lamp", "1"}));
  EXPECT_TRUE(lamp.isOn);
  EXPECT_FALSE(lamp.Object().IsActive());
  EXPECT_FALSE(room.FindObject("Spare")->Get<Lamp>()->IsEnabled());

  Caller& copy = *Content::Clone(room).Get<Caller>();
  copy.OnDone.Raise();
  // The calls of the copy go to the copy, and the original gets no more notes.
  EXPECT_EQ(copy.notes.size(), 4u);
  EXPECT_EQ(caller.notes.size(), 8u);
}

TEST_F(TemplateTest, ShownAndHiddenCall) {
  SceneObject& room = Content::Make(FileWith(R"json({
    "Room": { "%Caller": {}, "children": {
      "Door": { "active": false, "shown": "Room.Note(in)", "hidden": ["Room.Note(out)"] } } } })json"));
  Ref<Caller> caller = room.Get<Caller>();
  room.FindObject("Door")->SetActive(true);
  room.FindObject("Door")->SetActive(false);
  room.FindObject("Door")->SetActive(true);
  // The door is shown at this moment, but being destroyed doesn't count as being hidden, so there
  // is no second "out".
  World::Destroy(room);
  EXPECT_EQ(caller->notes, (std::vector<std::string>{"in", "out", "in"}));
}

TEST_F(TemplateTest, CopiesAreNumberedNamedAndPlaced) {
  // An entry of the list takes the place of "#", so "#Bowl" means a bowl of its own for each
  // recipe. In names with "#" inside another repeat, "##" is the outer number and "#" the inner
  // one.
  SceneObject& room = Content::Make(FileWith(R"json({
    "lists": { "Fruits": ["Apple", "Plum"] },
    "Room": {
      "%Kitchen": { "usual": null, "recipes": { "repeat": "Fruits", "fruit": "#", "bowls": "#Bowl" } },
      "children": {
        "#Bowl": { "repeat": ["Apple", { "#": "Plum", "at": [9, 9] }], "at": [1, 1], "spread": [2, 0], "tag": "<#ff8a73>#</>" },
        "Cup": { "repeat": 3, "scatter": [4, 2] },
        "Row#": { "repeat": 2, "children": {
          "Seat##-#": { "repeat": [{}, { "tag": "last" }], "%Lamp": { "brightness": "#" } } } } } } })json"));
  Kitchen& kitchen = *room.Get<Kitchen>();
  ASSERT_EQ(kitchen.recipes.size(), 2u);
  EXPECT_EQ(kitchen.recipes[1].fruit, EFruit::Plum);
  // Two copies spread 2 apart around x 1 stand at 0 and 2. The second has a place of its own in
  // its entry, and that one wins.
  EXPECT_EQ(kitchen.recipes[0].bowls[0]->Position(), Vec3(0, 1));
  // The "#" that begins a colour stays as it is; only the one standing alone is replaced.
  EXPECT_EQ(kitchen.recipes[0].bowls[0]->Tag(), "<#ff8a73>Apple</>");
  EXPECT_EQ(kitchen.recipes[1].bowls[0]->Position(), Vec3(9, 9));
  // Two bowls, three cups and two rows. The cups are children 2 to 4 and share one name, as theirs
  // has no "#".
  ASSERT_EQ(room.ChildCount(), 7);
  EXPECT_EQ(room.Child(4)->Name(), "Cup");
  for (int i = 0; i < 3; ++i) {
    Vec3 place = room.Child(2 + i)->Position();
    EXPECT_TRUE(Bounds::Around({}, {4, 2}).Contains(place));
    // Goes round the three cups, so each pair is compared once: scattered copies keep a distance.
    EXPECT_GT(Distance(place, room.Child(2 + (i + 1) % 3)->Position()), 0.5f);
  }
  EXPECT_EQ(room.FindObject("Seat2-2")->Tag(), "last");
  // A "#" that is the whole value also works for a number field; the first seat has 1.
  EXPECT_EQ(room.FindObject("Seat2-1")->Get<Lamp>()->brightness, 1);
}

TEST_F(TemplateTest, LikeTakesOverAndChanges) {
  HeardLog log;
  // Each of the two lists undoes what has just been done and so sets off the other one. The calls
  // have to be stopped, and the log tells of it.
  Content::MakeForeign(FileWith(R"json({"A": {"shown": ["SetActive(false)", "SetActive(true)"],
                                              "hidden": ["SetActive(true)", "SetActive(false)"]}})json"));
  EXPECT_THAT(log.Take(), testing::HasSubstr("without end"));
  World::Clear();

  std::string prop = Files::Path(FileWith(R"json({
    "Tool": { "tag": "tool", "at": [1, 1], "%Lamp": { "brightness": 3 }, "%Caller": {},
              "children": { "Tip": { "at": [0, 2] }, "Cap": {} } } })json"))
                         .stem()
                         .string();
  SceneObject& room = Content::Make(FileWith(R"json({
    "Room": { "children": {
      "Knife": { "like": ")json" + prop + R"json(", "at": [5, 5],
                 "%ColorLamp": { "color": "#00ff00" }, "%Caller": null,
                 "children": { "Tip": { "tag": "sharp" }, "Cap": null } },
      "Knives": { "children": { "Second": { "like": "Knife", "repeat": 2, "tag": "#" } } } } } })json"));
  // This object is like "Knife", which itself is like the tool in the other file. What is said
  // last wins: the place comes from the knife and the tag from the copy's own number.
  SceneObject& second = *room.FindObject("Knives")->Child(1);
  EXPECT_EQ(second.Name(), "Second");
  EXPECT_EQ(second.Tag(), "2");
  EXPECT_EQ(second.Position(), Vec3(5, 5));
  // The ColorLamp has taken the place of the Lamp and kept its brightness of 3, and null has
  // removed the Caller.
  ASSERT_EQ(second.Components().size(), 1u);
  EXPECT_EQ(second.Get<ColorLamp>()->brightness, 3);
  EXPECT_EQ(second.Get<ColorLamp>()->color, Color(0, 1, 0));
  // "Cap" was removed with null. "Tip" stays where the tool has it and only gets a tag from the
  // knife.
  ASSERT_EQ(second.ChildCount(), 1);
  EXPECT_EQ(second.Child(0)->LocalPosition(), Vec3(0, 2));
  EXPECT_EQ(second.Child(0)->Tag(), "sharp");
}

TEST_F(TemplateTest, AFolderKnowsItsOwnClassesByTheirShortNames) {
  // The classes of this file are at home in a folder that ends as its own does.
  Files::Path home = Files::DataFolder() / "tests/engine";
  std::filesystem::create_directories(home);
  // "::Button" asks for the class outside all namespaces, while the bare "Button" finds the one
  // that belongs to the folder. In "Copy#" even the name of a class comes from the entry.
  std::string text = R"json({ "Room": { "Caller": {}, "Kitchens::Lamp": {}, "children": {
    "Wall": { "Lamp": { "brightness": 2 } }, "Desk": { "like": "Wall", "ColorLamp": {} },
    "Copy#": { "repeat": [{ "#": "Lamp", "Button": {} }, { "#": "Caller", "::Button": {} }], "#": {} } } } })json";
  Files::Write(home / "room.json", text);
  SceneObject& room = Content::Make((home / "room.json").string());
  EXPECT_TRUE(room.Get<Caller>() && room.Get<Lamp>());
  EXPECT_EQ(room.FindObject("Desk")->Get<ColorLamp>()->brightness, 2);
  EXPECT_TRUE(room.FindObject("CopyLamp")->Get<Kitchens::Button>());
  EXPECT_TRUE(room.FindObject("CopyLamp")->Get<Lamp>());
  EXPECT_TRUE(room.FindObject("CopyCaller")->Get<::Button>());

  // In any other folder the short name is unknown, and the bare "Button" is the engine's.
  EXPECT_THROW(Content::Make(FileWith(R"({ "Room": { "Caller": {} } })")), Content::Mistake);
  EXPECT_TRUE(Content::Make(FileWith(R"({ "Room": { "Button": {} } })")).Get<::Button>());
}

TEST_F(TemplateTest, EveryMistakeIsToldWithItsPlace) {
  // Holds one slip for each message below, next to correct entries such as "Play(Open)" that must
  // bring none.
  std::string file = FileWith(R"json({
    "Room": {
      "atr": [1, 2], "tag": "a", "tag": "b",
      "%Kichen": {},
      "%Kitchen": {
        "titel": "x", "door": [1], "light": "Lmp", "lights": ["Lamp"], "usual": "Chair",
        "recipes": [{ "fruit": "Aple" }, { "amount": 1.5 }] },
      "%Caller": {
        "OnDone": ["Table.SetActve(true)", "Chair.Note()", "Note(1", "Take(Nobody)", "Note($)",
                   "Twin.SetEnabled(true)"] },
      "children": {
        "Flap": { "clips": { "Open": { "length": 1 } }, "shown": ["Play(Open)", "Play(Opn)"] },
        "Chair": { "like": "Chair" }, "Copies": { "repeat": "Things" },
        "Shelf": { "children": [{}] },
        "Lamp": { "%Lamp": {} }, "Table": { "children": { "Lamp": { "%Lamp": {} } } },
        "Twin": { "%Lamp": {}, "%Caller": {} } } } })json");
  // The order counts: what is wrong with the tree of objects comes first, then the fields,
  // references and calls.
  std::istringstream expected(WithNamespace(R"text(Room/tag: the key is written twice
Room/Chair: like: there is no object or file "Chair"
Room/Copies: repeat: there is no list "Things"
Room/Shelf: children: wants objects by their names
Room: atr: there is no such key; did you mean "at"?
Room: %Kichen: there is no such class; did you mean "%Kitchen"?
Room: %Kitchen.titel: Kitchen has no such field; did you mean "title"?
Room: %Kitchen.door: wants two or three numbers, not [1]
Room: %Kitchen.light: there is no object "Lmp" with a %Lamp; did you mean "Lamp"?
Room: %Kitchen.lights: "Lamp" may mean Room/Lamp:%Lamp and Room/Table/Lamp:%Lamp
Room: %Kitchen.usual: "Chair" has no %Lamp
Room: %Kitchen.recipes.0.fruit: "Aple" is no %EFruit; did you mean "Apple"?
Room: %Kitchen.recipes.1.amount: wants a whole number, not 1.5
Room: %Caller.OnDone."Table.SetActve(true)": "Table" can't SetActve; did you mean "SetActive"?
Room: %Caller.OnDone."Chair.Note()": "Chair" can't Note
Room: %Caller.OnDone."Note(1": wants a call such as "Pan.SetActive(true)"
Room: %Caller.OnDone."Take(Nobody)": there is no object "Nobody"
Room: %Caller.OnDone."Note($)": the event passes no value for this "$"
Room: %Caller.OnDone."Twin.SetEnabled(true)": both Lamp and Caller can SetEnabled: name one, as in "Twin:Lamp"
Room/Flap: shown."Play(Opn)": there is no clip "Opn"
)text"));
  std::vector<std::string> wanted;
  for (std::string line; std::getline(expected, line);) wanted.push_back(file + ": " + line);
  // All mistakes are told at once, each with its file in front. Make throws for the same file, and
  // the world must stay empty.
  EXPECT_EQ(Content::MistakesOf(file), wanted);
  EXPECT_THROW(Content::Make(file), Content::Mistake);
  EXPECT_TRUE(World::Roots().empty());
}

// It loads all the same: a level from outside may hold what its maker never noticed.
TEST_F(TemplateTest, OnlyTheCheckTellsOfSlips) {
  std::string file = FileWith(R"json({
    "Room": { "children": {
      "Stage": { "children": { "StageTable": {}, "Cup1": {}, "Lid": {} } },
      "Own": { "like": "Stage", "children": { "StageTabel": {}, "Cup2": {}, "Tip": {} } },
      "Bare": { "order": 3, "alpha": 0.5 }, "Screen": { "canvas": "level", "order": 3 },
      "Area": { "zone": [2, 1], "width": 3 } } } })json");
  // "StageTabel" is close to a name in "Stage" and is taken for a slip; "Cup2" and "Tip" are not.
  // The order of "Screen" is fine because it has a canvas.
  EXPECT_THAT(
      Content::MistakesOf(file),
      testing::ElementsAre(file + ": Room/Own/StageTabel: is a new object; did you mean \"StageTable\"?",
                           file + ": Room/Area: width: does nothing beside zone",
                           file + ": Room/Bare: order: does nothing here: there is nothing to draw",
                           file + ": Room/Bare: alpha: does nothing here: there is nothing to draw"));
  EXPECT_EQ(Content::Make(file).Children().size(), 5u);
}

TEST_F(TemplateTest, LevelsFromOutsideStayInTheirBounds) {
  // Everything here is allowed but extreme: rounds that last a billionth of a second and lengths
  // of a billion units.
  SceneObject& level = Content::MakeForeign(FileWith(R"json({
    "art": { "dot": "<svg viewBox=\"0 0 8 4\"><path d=\"M0 0h8v4z\"/></svg>" },
    "Level": { "Picture": { "_image": "dot" }, "shown": "Level.SetTag(seen)",
               "figure": { "idle": { "length": 1e-9, "loop": true } },
               "TweenPlayer": { "_autoPlay": true, "_tweens": [
                 { "kind": "Size", "to": [1, 1], "seconds": 1e-9, "loops": -1 },
                 { "kind": "ShakeAngle", "to": 1, "seconds": 1e9 }] },
               "body": { "falls": true }, "collider": { "radius": 1e9, "offset": [-1e9, 1] } } })json"));
  // The frame has to come to an end although the figure and the first tween would go round a huge
  // number of times in it.
  World::Frame();
  // The aspect is height by width, here 4 / 8.
  EXPECT_EQ(level.Get<Picture>()->Image().Aspect(), 0.5f);
  EXPECT_EQ(level.Tag(), "seen");
  World::Clear();

  // This file exists and Make could use it by its stem, but a level from outside must be told that
  // there is none.
  std::string prop = Files::Path(FileWith(R"json({ "Prop": {} })json")).stem().string();
  std::string deep(100'000, '[');
  std::string wide = R"({"A": {"children": {)";
  // Each of L0 to L8 has five children like the next one. The text is short, but L0 alone would
  // unfold into 5 to the power of 9, nearly two million objects at the lowest step.
  for (int i = 0; i < 9; ++i) {
    std::string next = fmt::format(R"({{"like": "L{}"}})", i + 1);
    wide += fmt::format(R"("L{0}": {{"children": {{"a": {1}, "b": {1}, "c": {1}, "d": {1}, "e": {1}}}}},)", i,
                        next);
  }
  wide += R"("L9": {}}}})";
  // Each text goes with a part of the message it must cause. Both empty text and half of a
  // surrogate pair fail while the JSON is read, so their messages name a line.
  const std::pair<std::string, const char*> cases[] = {
      {R"json({"A": {"%Lamp": {}}})json", "may not use this class"},
      {R"json({"A": {"shown": "%Caller.Note(x)"}})json", "may not call Kitchens::Caller.Note"},
      {R"json({"A": {"like": ")json" + prop + R"json("}})json", "there is no object or file"},
      {R"json({"A": {"Picture": {"_image": "../../game/art/dot"}}})json", "there is no picture"},
      {R"json({"A": {"children": {"B": {"repeat": 4000000000}}}})json", "too many"},
      {R"json({"lists": {"L": [{"repeat": "L"}]}, "A": {"repeat": "L"}})json", "without end"},
      {R"json({"A": {"shown": "Button.Click()"}})json", "there is no object \"Button\""},
      {R"json({"A": {}, "B": {}})json", "is one object"},
      {R"json({"A": {"tag": "\ud800"}})json", "line 1"},
      {R"json([1, 2])json", "wants objects"},
      {wide, "add up to too much"},
      {deep, "nested too deeply"},
      {R"({"A": {"text": ")" + std::string(300'000, 'a') + "\"}}", "too long"},
      {"", "line 1"},
  };
  for (const auto& [text, reason] : cases) {
    try {
      Content::MakeForeign(FileWith(text));
      // Some of the texts have hundreds of thousands of characters, so only the beginning is
      // shown.
      ADD_FAILURE() << text.substr(0, 100);
    } catch (const Content::Mistake& mistake) {
      EXPECT_THAT(mistake.what(), testing::HasSubstr(reason));
    }
    // Checked after each text, so that a refused level leaves nothing for the next one to trip
    // over.
    EXPECT_TRUE(World::Roots().empty());
  }
}

// Needs no world and therefore no fixture; it goes through the registered types and wants a name
// for each.
TEST(ContentTypes, AllBasesAreRegistered) {
  for (const ContentType* type : AllContentTypes()) EXPECT_FALSE(type->name.empty());
}
