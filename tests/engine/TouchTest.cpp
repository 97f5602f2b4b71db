/*
 * Plays finger moves, collisions and falls through the engine frame by frame and compares the
 * words its components heard. The components write "object:word" into one shared record from their
 * hooks, and Heard() hands it over emptied, so a check covers what came since the last one.
 * Finger() feeds the pointer and runs a frame; tests without a finger move objects themselves.
 * World, pointer and clock are global, so the fixture puts them back after every test.
 */
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/World.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "tests/Heard.h"
#include "tests/Made.h"

namespace {

class Prop : public Component {
 public:
  void OnColliderDown() override { Say("down"); }
  void OnColliderDrag() override { Say("drag"); }
  void OnColliderUp() override { Say("up"); }
  void OnColliderClick() override { Say("click"); }

  // The word is recorded before onHeard runs, so whatever the callback sets off stands after it. A
  // callback may switch off or destroy objects while the engine still has others to tell.
  void Say(const std::string& word) {
    Hear(Object().Name() + ":" + word);
    if (onHeard) onHeard(word);
  }
  std::function<void(const std::string&)> onHeard;
};

class Leaf : public Component {
 public:
  void OnPointerDown() override { Say("press"); }
  void OnPointerUp() override { Say("release"); }
  void OnPointerEnter() override { Say("enter"); }
  void OnPointerExit() override { Say("exit"); }
  void OnPointerClick() override { Say("tap"); }
  void Say(const std::string& word) { Hear(Object().Name() + ":" + word); }
};

// Puts the other object's name into the word, which shows both sides of a meeting: "leaf:in-knife"
// is the leaf hearing of the knife.
class Feeler : public Prop {
 public:
  void OnTriggerEnter(Collider& other) override { Say("in-" + other.Object().Name()); }
  void OnTriggerStay(Collider& other) override { Say("at-" + other.Object().Name()); }
  void OnTriggerExit(Collider& other) override { Say("out-" + other.Object().Name()); }
};

class TouchTest : public testing::Test {
 protected:
  // A test may end with the time scale at 0 or the finger still held, and the next one would start
  // in that state.
  void TearDown() override {
    World::Clear();
    Pointer::Reset();
    Clock::SetTimeScale(1);
    heard.clear();
  }

  // A box of 2 by 2 units that can be touched.
  template <class T>
  static T& Make(const std::string& name, Vec3 position, SceneObject* parent = nullptr) {
    SceneObject& object = World::NewObject(name, parent);
    object.SetPosition(position);
    object.Add<Picture>().SetSize({2, 2});
    // The collider gets no size of its own and takes the picture's, so it reaches 1 unit to each
    // side of the position.
    object.Add<Collider>();
    return object.Add<T>();
  }

  // Takes a point of the level, not of the screen. One call is one sample and one frame, so a
  // press and its release need two calls.
  static void Finger(Vec3 point, bool held) {
    Pointer::Feed(Camera::Level().ToScreen(point), held);
    World::Frame();
  }
};

TEST_F(TouchTest, APressGoesToTheTopmostThatAnswersAndStaysWithIt) {
  Prop& pot = Make<Prop>("pot", {0, 0});
  // Both boxes cover (0, 0): the pot spans -1 to 1 and the lid -0.5 to 1.5. The lid was made later
  // and lies on top.
  Prop& lid = Make<Prop>("lid", {0.5f, 0});
  Make<Leaf>("steam", {0, 0});  // in front of both, but no press concerns it
  // Both Props of the object hear a press, so the lid's words come in pairs.
  lid.Object().Add<Prop>();

  Finger({0, 0}, true);
  Finger({0, 0}, true);
  // Neither the loss of its collider nor the finger moving away ends the press: the lid goes on
  // hearing drags and the release. There is no click, as the finger isn't over it at the end.
  lid.Object().Get<Collider>()->SetEnabled(false);
  Finger({9, 9}, true);
  Finger({9, 9}, false);
  EXPECT_EQ(Heard(), "lid:down lid:down lid:drag lid:drag lid:drag lid:drag lid:up lid:up");

  Finger({0, 0}, true);
  Finger({0, 0}, false);
  EXPECT_EQ(Heard(), "pot:down pot:up pot:click");

  // A disabled component hears nothing, and what is hidden meanwhile hears no more.
  lid.Object().Get<Collider>()->SetEnabled(true);
  // `lid` is the first of its two Props, so the second still answers and "down" comes once. Hiding
  // the object swallows the release, and the pot, which had no press, doesn't get it either.
  lid.SetEnabled(false);
  Finger({0, 0}, true);
  lid.Object().SetActive(false);
  Finger({0, 0}, false);
  EXPECT_EQ(Heard(), "lid:down");
  pot.SetEnabled(false);
  Finger({0, 0}, true);
  EXPECT_EQ(Heard(), "");
}

TEST_F(TouchTest, TheFingerStaysOnTheScreen) {
  for (Vec3 outside : {Vec3(40, 0), Vec3(-40, 1), Vec3(0, 40), Vec3(40, -40)}) {
    for (bool held : {true, false}) {
      Finger(outside, held);
      EXPECT_TRUE(Camera::Level().Visible().Contains(Pointer::WorldPosition()));
    }
  }
}

// Six samples arrive before the first frame. Neighbours with the same state share a frame, but a
// change between up and down gets its own: press, release, press, and in the fourth frame the
// finger is merely held.
TEST_F(TouchTest, NothingIsLostBetweenTwoFrames) {
  Make<Prop>("bell", {0, 0});
  Vec2 bell = Camera::Level().ToScreen({0, 0});
  Pointer::Feed({0, 0}, false);
  Pointer::Feed(bell, true);
  Pointer::Feed(bell + Vec2(1, 0), true);
  Pointer::Feed(bell, false);
  // The release counts where it happened. If this later place replaced it, the bell would get no
  // click.
  Pointer::Feed({0, 0}, false);
  Pointer::Feed(bell, true);
  std::string frames;
  for (int i = 0; i < 4; ++i) {
    World::Frame();
    frames += Pointer::IsDown() ? 'd' : '-';
    frames += Pointer::IsHeld() ? 'h' : '-';
    frames += Pointer::IsUp() ? 'u' : '-';
    frames += ' ';
  }
  EXPECT_EQ(frames, "dh- --u dh- -h- ");
  EXPECT_EQ(Heard(), "bell:down bell:up bell:click bell:down bell:drag");
  EXPECT_EQ(Pointer::Position(), bell);
}

TEST_F(TouchTest, TheInterfaceTakesPressesFromCollidersButNoReleases) {
  Make<Prop>("stove", {0, 0});
  SceneObject& popup = World::NewObject("popup");
  popup.Add<Canvas>();
  SceneObject& window = World::NewObject("window", &popup);
  window.Add<Leaf>();
  Picture& picture = window.Add<Picture>();
  picture.SetSize({400, 400});
  picture.SetTakesHits(true);
  Finger({0, 0}, true);
  EXPECT_TRUE(Pointer::IsTaken());
  EXPECT_TRUE(Pointer::IsOverUi("popup"));
  EXPECT_FALSE(Pointer::IsOverUi("panel"));
  Finger({0, 0}, false);
  EXPECT_EQ(Heard(), "window:enter window:press window:release window:tap");

  // The press starts while the popup is hidden, so it belongs to the stove. When the popup returns
  // under the finger, its window hears the finger enter but no press, release or tap.
  popup.SetActive(false);
  Finger({0, 0}, true);
  popup.SetActive(true);
  Finger({0, 0}, true);
  Finger({0, 0}, false);
  EXPECT_EQ(Heard(), "stove:down stove:drag window:enter stove:up stove:click");
  Finger({9, 9}, false);
  EXPECT_EQ(Heard(), "window:exit");

  // A tool that is a picture of the level's own canvas doesn't take the press from what lies behind it.
  World::Destroy(popup);
  SceneObject& tool = World::NewObject("tool");
  tool.Add<Leaf>();
  tool.Add<Picture>().SetTakesHits(true);
  tool.Get<Picture>()->SetHitSize({3, 3});
  Finger({0, 0}, true);
  EXPECT_EQ(Heard(), "stove:down tool:enter tool:press");
}

// No frame runs in this test and time stands still, so Overlaps() must work from the current
// positions and not from what a physics step found.
TEST_F(TouchTest, OverlapsSeePlacesOfThisVeryFrameNearestFirst) {
  Clock::SetTimeScale(0);
  Collider& spoon = *Make<Prop>("spoon", {20, 0}).Object().Get<Collider>();
  SceneObject& far = Make<Prop>("far", {1.5f, 0}).Object();
  SceneObject& near = Make<Prop>("near", {-0.5f, 0}).Object();
  Make<Prop>("hidden", {0, 0}).Object().SetActive(false);
  Make<Prop>("off", {0, 0}).Object().Get<Collider>()->SetEnabled(false);
  EXPECT_TRUE(spoon.Overlaps().empty());
  // The far one is now 1.5 away and the near one 0.5, the reverse of the order they were made in.
  // Boxes with half widths of 1 overlap up to a distance of 2.
  spoon.SetPosition({0, 0});
  std::vector<Ref<Collider>> found = spoon.Overlaps();
  ASSERT_EQ(found.size(), 2u);
  EXPECT_EQ(&found[0]->Object(), &near);
  EXPECT_EQ(&found[1]->Object(), &far);
  far.SetLayer("bowls");
  ASSERT_EQ(spoon.Overlaps({{"bowls", "plates"}}).size(), 1u);
  spoon.SetEnabled(false);
  EXPECT_TRUE(spoon.Overlaps().empty());
}

TEST_F(TouchTest, ShapesTurnAndScaleWithTheirObject) {
  struct Case {
    const char* what;
    std::function<void(Collider&)> shape;
    Vec2 inside;
    Vec2 outside;
  };
  // A floor from y -2 to -1 with a wall on either side, between 1 and 2 from the middle. (0, 1)
  // lies in the opening, so a test against the convex hull would count it in.
  const std::vector<Vec2> bowl{{-2, 2}, {-2, -2}, {2, -2}, {2, 2}, {1, 2}, {1, -1}, {-1, -1}, {-1, 2}};
  SceneObject& parent = World::NewObject("parent");
  // Some outside points lie within a simpler shape. For the circle (0.8, 0.8) is 1.13 from the
  // middle, beyond the radius of 1 but inside the square around it. The capsule's round end has
  // its middle at (0, 1.5), so (0.45, 1.95) is 0.64 away with a radius of 0.5.
  for (const Case& one : std::vector<Case>{
           {"box",
            [](Collider& it) {
              it.SetSize({4, 1});
            },
            {1.9f, 0.4f},
            {1.9f, 0.6f}},
           {"circle",
            [](Collider& it) { it.SetShape(EShape::Circle), it.SetRadius(1); },
            {0.6f, 0.6f},
            {0.8f, 0.8f}},
           {"capsule",
            [](Collider& it) {
              it.SetShape(EShape::Capsule), it.SetSize({1, 4});
            },
            {0.45f, 1.5f},
            {0.45f, 1.95f}},
           {"polygon",
            [&](Collider& it) { it.SetShape(EShape::Polygon), it.SetPoints(bowl); },
            {1.5f, 1},
            {0, 1}},
           {"off centre",
            [](Collider& it) {
              it.SetSize({1, 1}), it.SetOffset({3, 0});
            },
            {3.4f, 0},
            {0, 0}},
       }) {
    Collider& collider = World::NewObject(one.what, &parent).Add<Collider>();
    Collider& point = World::NewObject("point").Add<Collider>();
    point.SetSize({0.01f, 0.01f});
    one.shape(collider);
    // The parent is plain, then turned and doubled without depth, turned and mirrored, and
    // stretched along x. Stretching must make the circle an ellipse: a circle of radius 3 would
    // take in (2.4, 0.8), where (0.8, 0.8) ends up.
    for (auto [angle, scale] :
         {std::pair(0.0f, Vec3(1, 1, 1)), {30, {2, 2, 0}}, {-100, {-1, 1, 1}}, {0, {3, 1, 1}}}) {
      parent.SetPosition({angle / 10, 2});
      parent.SetAngle(angle);
      parent.SetScale(scale);
      for (bool isInside : {true, false}) {
        // The collider's object has no offset of its own, so a point in the parent's space is also
        // one in the shape's.
        point.SetPosition(parent.ToWorld(isInside ? one.inside : one.outside));
        EXPECT_EQ(collider.Contains(point.Position()), isInside) << one.what << " at " << angle;
        EXPECT_EQ(collider.Touches(point), isInside) << one.what << " at " << angle;
      }
    }
    // At scale 0 the shape shrinks to nothing and must touch nothing, not even a point lying
    // exactly there.
    parent.SetScale(0);
    point.SetPosition(parent.Position());
    EXPECT_FALSE(collider.Touches(point)) << one.what;
  }
}

TEST_F(TouchTest, AnOutlineFollowsWhatThePictureShows) {
  SceneObject& leaf = World::NewObject("leaf");
  Picture& picture = leaf.Add<Picture>();
  picture.SetImage(Image::Bring("test", "triangle",
                                R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
                                <path d="M0 100L100 100L0 0Z"/></svg>)"));
  picture.SetSize({4, 2});
  // With the pivot in the corner the picture covers x 0 to 4 and y 0 to 2, and the triangle's
  // slope runs from (0, 2) to (4, 0). At x 3 it is 0.5 high, so 1.5 is outside; at x 3.5 it is
  // 0.25 high, so 0.1 is inside.
  picture.SetPivot({0, 0});
  Collider& collider = leaf.Add<Collider>();
  collider.SetShape(EShape::Outline);
  EXPECT_TRUE(collider.Contains({0.5f, 1.5f}));
  EXPECT_TRUE(collider.Contains({3.5f, 0.1f}));
  EXPECT_FALSE(collider.Contains({3, 1.5f}));
  // Mirrors within the box, not around the pivot: the slope now rises to (4, 2) and is 1.5 high at
  // x 3.
  picture.SetFlipX(true);
  EXPECT_TRUE(collider.Contains({3, 1.4f}));
  EXPECT_FALSE(collider.Contains({0.5f, 1.5f}));
  picture.SetImage({});  // then its box
  EXPECT_TRUE(collider.Contains({0.5f, 1.5f}));
}

TEST_F(TouchTest, TriggersTellBothObjectsIfOneHasABody) {
  Make<Feeler>("leaf", {0, 0});
  Make<Feeler>("board", {0, 0});  // rests below the leaf: neither has a body
  Feeler& knife = Make<Feeler>("knife", {9, 0});
  knife.Object().Add<Body>();
  Collider& handle = World::NewObject("handle", &knife.Object()).Add<Collider>();  // the same body carries it
  World::Frame();
  EXPECT_EQ(Heard(), "");
  knife.SetPosition({1, 0});
  handle.SetEnabled(false);
  World::Frame();
  EXPECT_EQ(Heard(), "leaf:in-knife knife:in-leaf board:in-knife knife:in-board");
  World::Frame();
  EXPECT_EQ(Heard(), "leaf:at-knife knife:at-leaf board:at-knife knife:at-board");
  knife.SetPosition({9, 0});
  // The knife is already away, but with time at a standstill nobody is told; the exits come with
  // the next frame in which time runs.
  Clock::SetTimeScale(0);
  World::Frame();
  EXPECT_EQ(Heard(), "");
  Clock::SetTimeScale(1);
  World::Frame();
  EXPECT_EQ(Heard(), "leaf:out-knife knife:out-leaf board:out-knife knife:out-board");
}

TEST_F(TouchTest, SwitchingOffEndsAnOverlapAtOnce) {
  Feeler& leaf = Make<Feeler>("leaf", {0, 0});
  Feeler& knife = Make<Feeler>("knife", {0, 0});
  knife.Object().Add<Body>();
  Collider& blade = *knife.Object().Get<Collider>();
  World::Frame();
  Heard();
  // Switching off tells the exits at once, without a frame, whereas an entering waits for the next
  // frame.
  blade.SetEnabled(false);
  EXPECT_EQ(Heard(), "leaf:out-knife knife:out-leaf");
  blade.SetEnabled(true);
  World::Frame();
  EXPECT_EQ(Heard(), "leaf:in-knife knife:in-leaf");
  // What an entering started stops, though the object that must stop it is hidden by now.
  knife.Object().SetActive(false);
  EXPECT_EQ(Heard(), "leaf:out-knife knife:out-leaf");

  // From inside a handler: what was still due to the others is dropped.
  leaf.onHeard = [&](const std::string& word) {
    if (word == "in-knife") blade.SetEnabled(false);
  };
  knife.Object().SetActive(true);
  World::Frame();
  EXPECT_EQ(Heard(), "leaf:in-knife leaf:out-knife");
  leaf.onHeard = [&](const std::string& word) {
    if (word == "in-knife") World::Destroy(leaf.Object());
  };
  blade.SetEnabled(true);
  World::Frame();
  World::Frame();
  EXPECT_EQ(Heard(), "leaf:in-knife");
}

TEST_F(TouchTest, WhatFallsComesToRestOnSolidColliders) {
  SceneObject& bowl = World::NewObject("bowl");
  Collider& wall = bowl.Add<Collider>();
  wall.SetShape(EShape::Polygon);
  // The floor's upper side is at y -0.6, so a yolk of radius 0.4 rests with its middle at -0.2.
  wall.SetPoints({{-2, 1}, {-2, -1}, {2, -1}, {2, 1}, {1.6f, 1}, {1.2f, -0.6f}, {-1.2f, -0.6f}, {-1.6f, 1}});
  wall.SetTrigger(false);
  World::NewObject("steam").Add<Collider>().SetSize({6, 6});  // a trigger holds nothing
  std::vector<Body*> yolks;
  // The middles are 0.6 apart while the radii add up to 0.8: the yolks start inside each other and
  // have to be pushed apart.
  for (float x : {-0.3f, 0.3f}) {
    SceneObject& yolk = World::NewObject("yolk");
    yolk.SetPosition({x, 4, -2});
    Collider& round = yolk.Add<Collider>();
    round.SetShape(EShape::Circle);
    round.SetRadius(0.4f);
    round.SetTrigger(false);
    yolks.push_back(&yolk.Add<Body>());
  }
  World::Frame();
  EXPECT_EQ(yolks[0]->Position(), Vec3(-0.3f, 4, -2));
  for (Body* yolk : yolks) yolk->SetFalling(true);
  // Three seconds: the fall of 4.2 units takes about one, and the rest is for settling.
  for (int i = 0; i < 180; ++i) World::Frame();
  for (Body* yolk : yolks) {
    EXPECT_NEAR(yolk->Position().y, -0.2f, 0.1f);
    EXPECT_LT(yolk->Velocity().Length(), 0.1f);
    EXPECT_EQ(yolk->Position().z, -2);
  }
  EXPECT_GT(FlatDistance(yolks[0]->Position(), yolks[1]->Position()), 0.75f);

  // Nothing holds them any more; one is switched off in the air.
  wall.SetEnabled(false);
  for (int i = 0; i < 30; ++i) World::Frame();
  yolks[0]->SetFalling(false);
  Vec3 left = yolks[0]->Position();
  World::Frame();
  EXPECT_EQ(yolks[0]->Position(), left);
  EXPECT_LT(yolks[1]->Position().y, left.y - 0.01f);

  // Whatever the game or a template does to it, the game goes on.
  constexpr float kNoNumber = std::numeric_limits<float>::quiet_NaN();
  // Position, velocity and gravity each get the wild value for one frame and a usable one
  // afterwards. A NaN left in the velocity would fail the last check, since no "less than" holds
  // for it.
  for (float wild : {kNoNumber, 1e30f}) {
    yolks[1]->SetPosition({wild, 0});
    World::Frame();
    yolks[1]->SetPosition({0, 0});
    yolks[1]->SetVelocity({0, wild});
    World::Frame();
    yolks[1]->SetVelocity({});
    yolks[1]->SetGravity(wild);
    World::Frame();
    yolks[1]->SetGravity(1);
  }
  World::Frame();
  EXPECT_LT(yolks[1]->Velocity().y, 0);
}

TEST_F(TouchTest, TheDeviceShakesByKeyAndByQuickStrokes) {
  // Moves the finger to and fro by `step` without a press and counts the frames whose acceleration
  // is at least 2 away from (0, -1), the value at rest.
  auto shakes = [](int frames, float step) {
    int strong = 0;
    for (int i = 0; i < frames; ++i) {
      Pointer::Feed({i % 2 ? step : 0, 0}, false);
      World::Frame();
      strong += (Pointer::Acceleration() - Vec3(0, -1)).Length() >= 2;
    }
    return strong;
  };
  EXPECT_EQ(shakes(30, 200), 0);
  // The first argument stands for the key, the second lets quick strokes count. Before this call
  // strokes of 200 shake nothing; with the key down all 30 frames shake though the finger rests.
  Pointer::FeedShake(true, false);
  EXPECT_EQ(shakes(30, 0), 30);
  Pointer::FeedShake(false, true);
  EXPECT_EQ(shakes(30, 10), 0);
  EXPECT_GT(shakes(30, 200), 25);
}

TEST_F(TouchTest, TemplatesSayHowThingsAreTouched) {
  // The keys decide the shape: "radius" makes a circle, "points" a polygon, and "box" takes the
  // picture's size. A list puts several colliders on one object, in its order, and "hits" alone
  // brings a picture with it.
  SceneObject& table = Made(R"({ "Table": { "children": {
    "Plate": { "Picture": { "_size": [4, 2] }, "collider": "box" },
    "Egg": { "collider": { "radius": 0.5, "off": true, "solid": true }, "body": { "falls": true, "gravity": 0.5 } },
    "Bowl": { "collider": [{ "points": [[0, 0], [2, 0], [0, 2]] }, { "size": [1, 3], "offset": [5, 0] }] },
    "Lid": { "hits": [3, 1] } } } })");
  EXPECT_EQ(table.FindObject("Plate")->Get<Collider>()->WorldBounds(), (Bounds{{-2, -1}, {2, 1}}));
  Collider& egg = *table.FindObject("Egg")->Get<Collider>();
  EXPECT_EQ(egg.Shape(), EShape::Circle);
  EXPECT_FALSE(egg.IsEnabled() || egg.IsTrigger());
  Body& body = *table.FindObject("Egg")->Get<Body>();
  EXPECT_TRUE(body.IsFalling());
  World::Frame();
  // A frame is 1/60 s, so half gravity gives 9.81 * 0.5 / 60 = 9.81 / 120. The egg falls although
  // its collider is off.
  EXPECT_NEAR(body.Velocity().y, -9.81f / 120, 1e-3f);
  std::vector<Ref<Collider>> bowl = table.FindObject("Bowl")->FindAll<Collider>();
  ASSERT_EQ(bowl.size(), 2u);
  EXPECT_TRUE(bowl[0]->Contains({0.5f, 0.5f}));
  EXPECT_FALSE(bowl[0]->Contains({1.5f, 1.5f}));
  EXPECT_TRUE(bowl[1]->Contains({5, 1.4f}));
  EXPECT_TRUE(table.FindObject("Lid")->Get<Picture>()->TakesHits());

  try {
    // Both mistakes must stand in one message, so reading has to go on after the first.
    Made(R"({ "Pan": { "collider": { "raduis": 1 }, "hits": "yes" } })");
    ADD_FAILURE() << "mistakes pass";
  } catch (const Content::Mistake& mistake) {
    EXPECT_NE(std::string(mistake.what()).find("raduis"), std::string::npos) << mistake.what();
    EXPECT_NE(std::string(mistake.what()).find("hits"), std::string::npos);
  }
}

}  // namespace
