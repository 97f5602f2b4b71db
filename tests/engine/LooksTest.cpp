/*
 * Tests how templates turn into backgrounds, pictures, texts and effects, and which images from
 * outside are accepted. Make writes the text to a file in the data folder and builds the object
 * from it, so the whole way from JSON to component is run. Mistakes in a template come as an
 * exception of Content, which names them.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/draw/Background.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/Content.h"
#include "engine/scene/World.h"

namespace {

class LooksTest : public testing::Test {
 protected:
  void TearDown() override { World::Clear(); }

  static SceneObject& Make(std::string_view text) {
    auto file = Files::DataFolder() / "template.json";
    Files::Write(file, text);
    return Content::Make(file.string());
  }
};

TEST_F(LooksTest, ABackgroundStandsStillUntilTheCameraWouldSeeItsEdge) {
  Camera& camera = Camera::Level();
  camera.SetSize(5);
  Ref<Background> kitchen = Make(R"({ "Level": { "background": "kitchen" } })").Get<Background>();
  World::Frame();
  Bounds atRest = kitchen->Covered();
  camera.SetSize(3);
  camera.SetPosition({2, 2.8f});
  EXPECT_EQ(kitchen->Covered(), atRest);
  // The scale of 0.5 belongs to camera size 5, at which the level was made, against 1 at size 10
  // in the next test; zooming in to 3 leaves it.
  EXPECT_EQ(kitchen->Placement().right.x, 0.5f);
  for (auto [size, place] :
       {std::pair{5.0f, Vec2(15, 0)}, std::pair{5.0f, Vec2(-7, 9)}, std::pair{20.0f, Vec2(3, -4)}}) {
    camera.SetSize(size);
    camera.SetPosition(place);
    Bounds covered = kitchen->Covered();
    // With() widens the bounds by what the camera can see. An unchanged size means that nothing of
    // the view lay outside.
    EXPECT_LT(Distance(covered.With(camera.MostVisible()).Size(), covered.Size()), 1e-3f) << place.x;
  }
}

TEST_F(LooksTest, LayersCoverTheScreenAndAMisspeltOneIsTold) {
  for (const char* kind : {"place", "above"}) {
    for (const std::string& name : Background::NamesOf(kind)) {
      SceneObject& level = Make(R"({ "Level": { "camera": 10, "background": ")" + name + R"(" } })");
      Bounds covered = level.Get<Background>()->Covered();
      EXPECT_EQ(covered.With(Camera::Level().MostVisible()), covered) << name;
      EXPECT_EQ(level.Get<Background>()->Placement().right.x, 1) << name;
    }
  }
  // The good layer in front shows that just the wrong one is named: a misspelt name, a folder
  // alone, a wrong folder, a path that leads out, a capital letter.
  for (const char* wrong : {"wall/dot", "wall", "wall-layers", "../props/speech", "kitchen/Wall"})
    EXPECT_EQ(Background::MissingIn(std::string("counter/wood ") + wrong), wrong);
}

TEST_F(LooksTest, SmallKeysSayHowThingsLook) {
  SceneObject& level = Make(R"({ "Level": { "camera": 5, "background": "kitchen", "children": {
      "Pot": { "picture": "teapot", "height": 2.5, "flip": "x", "order": 3, "alpha": 0.5, "shadow": true,
               "fill": ["clockwise", 0.25], "mask": "inside" },
      "Hole": { "zone": [2, 3], "pivot": [0.5, 0], "mask": true },
      "Tools": { "canvas": "level", "order": 7, "children": {
        "Card": { "at": [96, 0], "panel": { "color": "#ffffff", "radius": 20 }, "size": [192, 96],
                  "text": "Hello", "tint": "#ff0000" } } },
      "Steam": { "effect": { "name": "steam", "plays": true } },
      "Thread": { "at": [1, 0], "line": { "width": 0.2, "points": [[0, 0], [0, 2]] } } } } })");
  EXPECT_NEAR(level.Get<Background>()->Size().y, 10, 0.01f);

  Ref<Picture> pot = level.FindObject("Pot")->Get<Picture>();
  // The template gives the height; the width follows from the image: 2.5 high is 2.8 wide.
  EXPECT_NEAR(pot->Size().x, 2.8f, 0.01f);
  EXPECT_TRUE(pot->FlipX());
  EXPECT_EQ(pot->Order(), 3);
  EXPECT_EQ(pot->Alpha(), 0.5f);
  EXPECT_EQ(pot->FillMethod(), EFill::Clockwise);
  EXPECT_EQ(pot->FillAmount(), 0.25f);
  EXPECT_EQ(pot->Masking(), EMasking::Inside);

  Ref<SceneObject> hole = level.FindObject("Hole");
  EXPECT_TRUE(hole->Get<Mask>());
  // A pivot of (0.5, 0) puts the object at the middle of the lower edge, so 2 by 3 spans -1 to 1
  // and 0 to 3.
  EXPECT_EQ(hole->Get<Picture>()->WorldBounds(), (Bounds{{-1, 0}, {1, 3}}));

  // 96 units of a level's canvas are one of the world.
  Ref<SceneObject> card = level.FindObject("Card");
  EXPECT_NEAR(card->Position().x, 1, 0.001f);
  EXPECT_NEAR(card->Get<Picture>()->WorldBounds().Size().x, 2, 0.001f);
  // Where an object has both text and panel, tint colours the text and the panel's picture keeps
  // the default.
  EXPECT_EQ(card->Get<Label>()->Tint(), Color(1, 0, 0));
  EXPECT_EQ(card->Get<Picture>()->Tint(), Color());
  EXPECT_EQ(&DrawOrder(ECanvas::Level).back()->Object(), card.OrNull());

  EXPECT_TRUE(level.FindObject("Steam")->Get<Effect>()->IsPlaying());
  // The template gives the point as x = 0; Point answers in the world, where the object adds 1.
  EXPECT_NEAR(level.FindObject("Thread")->Get<Line>()->Point(1).x, 1, 0.001f);
}

TEST_F(LooksTest, MistakesAreNamed) {
  try {
    Make(R"({ "Level": { "children": { "Pot": { "picture": "taepot", "effect": "staem", "mask": "beside",
                                                "background": "kitschen" } } } })");
    FAIL();
  } catch (const Content::Mistake& mistakes) {
    // One exception has to name the object and all four wrong values, so the first mistake must
    // not end the reading.
    for (const char* word : {"Level/Pot: picture", "taepot", "staem", "eside", "kitschen"})
      EXPECT_NE(std::string(mistakes.what()).find(word), std::string::npos) << word << "\n"
                                                                            << mistakes.what();
  }
}

TEST_F(LooksTest, BurstsEndByThemselvesAndSteamGoesOn) {
  SceneObject& pot = World::NewObject("pot");
  Effect& steam = pot.Add<Effect>();
  steam.SetLook("steam");
  Effect& stars = World::NewObject("stars", &pot).Add<Effect>();
  stars.SetLook("stars");
  World::Frame();
  // Steam waits for Play, while the stars begin without it.
  EXPECT_FALSE(steam.IsPlaying());
  steam.Play();
  Clock::SetTimeScale(0);
  // With time scale 0 effects stand still, so the burst outlives these 60 frames and ends within
  // the next 60.
  for (int i = 0; i < 60; ++i) World::Frame();
  EXPECT_TRUE(stars.IsPlaying());
  Clock::SetTimeScale(1);
  for (int i = 0; i < 60; ++i) World::Frame();
  EXPECT_TRUE(steam.IsPlaying());
  EXPECT_FALSE(stars.IsPlaying());
  steam.Stop();
  EXPECT_FALSE(steam.IsPlaying());
}

TEST_F(LooksTest, PicturesFromOutsideAreTakenOnlyWherePlain) {
  // The raw strings need the ~ because some bodies hold )", which would end a plain one. Refused
  // are huge coordinates, dashes so short that a line falls into very many pieces, nested scales
  // (999 * 999 = 998001) and an extreme shape of the viewBox.
  const std::pair<const char*, bool> cases[] = {
      {R"~(<path d="M0 0h20v10z" fill="#9e99e9"/>)~", true},
      {R"~(<radialGradient id="a" gradientTransform="scale(2)"/><path d="M0 0h9z" fill="url(#a)"/>)~", true},
      {R"~(<path d="M0 0h1e9v10z"/>)~", false},
      {R"~(<path d="M0 0h9" stroke="#000" stroke-dasharray=".0001 .0001"/>)~", false},
      {R"~(<g transform="scale(999)"><g transform="scale(999)"><path d="M0 0h9z"/></g></g>)~", false},
      {R"~(<svg viewBox="0 0 1 99999"/>)~", false},
  };
  for (const auto& [body, isPlain] : cases) {
    std::string svg = std::string(R"(<svg viewBox="0 0 20 10">)") + body + "</svg>";
    EXPECT_EQ(Image::Bring("outside", "art", svg).Exists(), isPlain) << body;
  }
  // A broken tag, a byte that is no UTF-8 and a nan must end in a missing image, not in a crash.
  EXPECT_FALSE(Image::Bring("outside", "art", "\xff<svg viewBox=\"0 0 nan\"").Exists());
  EXPECT_FALSE(Image::Near("outside", "../art").Exists());
}

TEST_F(LooksTest, EveryBackgroundIsWhole) {
  for (const auto& file : std::filesystem::directory_iterator(Files::Asset("game/backgrounds"))) {
    if (file.path().extension() != ".json") continue;
    // Make throws on a mistake in the template, so making the background is the whole check.
    EXPECT_NO_THROW(Content::Make(file.path().string())) << file.path();
  }
}

}  // namespace
