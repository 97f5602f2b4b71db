/*
 * Scratches cards by code and by a fed finger, and checks the share that is gone, the wear left in
 * the picture and the events raised. Card builds a card whose picture shows only its left half, so
 * its 50 square units are the whole of the progress. Its listeners note each event with Hear, and
 * Heard returns the notes and starts afresh. Touches join into a stroke until EndStroke, or until
 * frames pass without a touch, so the order of calls decides how much area is covered.
 */
#include "engine/scratch/ScratchCard.h"

#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/World.h"
#include "engine/touch/Pointer.h"
#include "tests/Heard.h"
#include "tests/Made.h"

namespace {

// The notes, the pointer and the world are shared by the tests of this process, so each test
// leaves them empty.
class ScratchCardTest : public testing::Test {
 protected:
  void TearDown() override {
    World::Clear();
    Pointer::Reset();
    heard.clear();
  }

  // Ten units wide and high; only its left half shows something.
  static ScratchCard& Card(EScratch mode) {
    SceneObject& object = World::NewObject("card");
    Picture& picture = object.Add<Picture>();
    picture.SetImage(Image::Bring(
        "test", "half",
        R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="50" height="100"/></svg>)"));
    picture.SetWidth(10);
    ScratchCard& card = object.Add<ScratchCard>();
    card.SetMode(mode);
    card.SetBrushSize({2, 1});
    // A smooth edge lets the tests work out covered areas: the brush is an ellipse of 2 by 1,
    // about 1.57 square units.
    card.SetRoughness(0);
    card.OnProgress.Add(&card, [](float) { Hear("progress"); });
    card.OnCompleted.Add(&card, [] { Hear("completed"); });
    return card;
  }

  // There and back over the whole height between two columns.
  static void Rub(ScratchCard& card, float left, float right) {
    // Rows are half a unit apart and the brush is one high, so no gap stays between them. The
    // brush also reaches one unit beyond both columns.
    for (float y = -5; y <= 5; y += 0.5f) {
      card.ScratchAt({left, y});
      card.ScratchAt({right, y});
    }
    card.EndStroke();
  }
};

TEST_F(ScratchCardTest, CountsWhatThePictureShows) {
  ScratchCard& card = Card(EScratch::Erase);
  Rub(card, 1.5f, 5);  // there is nothing to see
  EXPECT_EQ(card.Progress(), 0);
  EXPECT_FALSE(card.HasBeenScratched());
  EXPECT_EQ(Heard(), "");
  // The brush reaches from the left edge to -2.5, which is half of the part that shows.
  Rub(card, -5, -3.5f);
  EXPECT_NEAR(card.Progress(), 0.5f, 0.03f);
  EXPECT_EQ(Heard().find("completed"), std::string::npos);
  Rub(card, -5, 0);
  EXPECT_GT(card.Progress(), 0.99f);
}

TEST_F(ScratchCardTest, TellsWhereMostIsLeft) {
  for (EScratch mode : {EScratch::Erase, EScratch::Restore}) {
    ScratchCard& card = Card(mode);
    mode == EScratch::Restore ? card.Fill() : card.Clear();
    // A card that is still untouched has no such place, and neither has a finished one below.
    EXPECT_FALSE(card.MostLeft());
    Rub(card, -5, -2.5f);  // a strip stays, left of the middle
    ASSERT_TRUE(card.MostLeft());
    // The rubbing reached -1.5, so the strip that stays runs from there to 0, with its middle at
    // -0.75.
    EXPECT_NEAR(card.MostLeft()->x, -0.75f, 0.5f);
    Rub(card, -5, 0);
    EXPECT_FALSE(card.MostLeft());
  }
}

TEST_F(ScratchCardTest, StrokesAreJoinedAndTurnWithThePicture) {
  ScratchCard& card = Card(EScratch::Erase);
  card.Object().SetAngle(90);  // the half that shows is now the lower one
  card.ScratchAt({-4, -2.5f});
  // The stroke is 8 long and the brush adds one unit at each end. The brush keeps its direction in
  // the world although the picture is turned: it is still 2 wide and 1 high.
  card.ScratchAt({4, -2.5f});
  EXPECT_NEAR(card.Progress(), 10.0f / 50, 0.02f);  // ten by one, of ten by five
  card.EndStroke();
  card.ScratchAt({-4, -4.5f});
  // Frames without a touch end the stroke as well. Were it still going on, the next touch would
  // draw a line and not a second dab.
  World::Frame();
  World::Frame();
  card.ScratchAt({4, -4.5f});
  EXPECT_NEAR(card.Progress(), 13.1f / 50, 0.02f);  // two dabs
}

TEST_F(ScratchCardTest, ARoughBrushReachesFurtherInPlacesAndNowhereLess) {
  auto worn = [](float rough) {
    ScratchCard& card = Card(EScratch::Erase);
    card.SetRoughness(rough);
    card.ScratchAt({-3, -5});
    card.ScratchAt({-3, 5});
    return card.Object().Get<Picture>()->Wear()->left;
  };
  AlphaGrid clean = worn(0), rough = worn(0.5f);
  EXPECT_EQ(rough.values, worn(0.5f).values);  // the edge belongs to the place
  std::size_t same = 0;
  for (std::size_t i = 0; i < clean.values.size(); ++i) {
    // The values tell how much is left, so a rough brush may only have lower ones. More than half
    // of the grid must stay equal and some of it must differ.
    ASSERT_LE(rough.values[i], clean.values[i]);
    same += rough.values[i] == clean.values[i];
  }
  EXPECT_GT(same, clean.values.size() / 2);
  EXPECT_LT(same, clean.values.size());
}

TEST_F(ScratchCardTest, EventsComeWithEveryTouchAndTheEndOnce) {
  ScratchCard& card = Card(EScratch::Restore);
  card.Fill();
  EXPECT_EQ(card.Progress(), 1);
  EXPECT_EQ(card.Object().Get<Picture>()->Wear()->left.At(0, 0), 0);  // nothing to see
  card.ScratchAt({-2, 0});
  card.ScratchAt({-2, 0});  // nothing changes any more
  EXPECT_EQ(Heard(), "progress progress");
  // Without measuring no event comes, but Progress still gives the right value when asked.
  card.SetMeasuring(false);
  Rub(card, -5, 0);
  EXPECT_EQ(Heard(), "");
  EXPECT_LT(card.Progress(), 0.01f);
  card.SetMeasuring(true);
  // This listener joins the first one and clears the card in the middle of the event. The end must
  // not be told again for the next touch, but after Fill it can be reached anew.
  card.OnCompleted.Add(&card, [&] { card.Clear(); });
  card.ScratchAt({-2, 0});
  card.ScratchAt({-2, 0});
  EXPECT_EQ(Heard(), "progress completed progress");
  EXPECT_EQ(card.Progress(), 0);
  card.Fill();
  Rub(card, -5, 0);
  EXPECT_NE(Heard().find("completed"), std::string::npos);
}

TEST_F(ScratchCardTest, TheBrushFollowsTheHeldFingerWhileInputIsOn) {
  Camera::Level().SetSize(12);  // the finger can't leave the screen
  ScratchCard& card = Card(EScratch::Erase);
  auto finger = [](Vec3 point, bool held) {
    Pointer::Feed(Camera::Level().ToScreen(point), held);
    World::Frame();
  };
  finger({-6, 0}, true);
  finger({-2, 0}, true);
  EXPECT_FALSE(card.HasBeenScratched());
  card.SetInput(true);  // in the middle of a press
  // The brush works 2 units above the finger. The press counts only from the first place fed with
  // input on: 3 units of stroke plus one ellipse of 1.57.
  card.SetBrushOffset({0, 2});
  finger({-4, 0}, true);
  finger({-1, 0}, true);
  EXPECT_TRUE(card.WasScratched());
  EXPECT_NEAR(card.Progress(), (3 + 1.57f) / 50, 0.01f);
  // The second frame without a press is the one that has no scratch of its own; HasBeenScratched
  // keeps its answer.
  finger({9, 0}, false);
  finger({9, 0}, false);
  EXPECT_FALSE(card.WasScratched());
  EXPECT_TRUE(card.HasBeenScratched());

  // A button of the interface that lies over the card keeps the press to itself.
  SceneObject& button = World::NewObject("button");
  button.Add<Canvas>();
  button.Add<Picture>().SetSize({2000, 2000});
  button.Get<Picture>()->SetTakesHits(true);
  float before = card.Progress();
  // With the offset this would scratch at y -1, where the card is still whole, so an unchanged
  // progress means that the button took the press.
  finger({-4, -3}, true);
  finger({-1, -3}, true);
  EXPECT_EQ(card.Progress(), before);
}

TEST_F(ScratchCardTest, ARestoreCardOfATemplateStartsBare) {
  ScratchCard& sauce =
      *Made(R"({ "Sauce": { "Picture": {}, "scratch": { "mode": "restore", "brush": 0.5 } } })")
           .Get<ScratchCard>();
  EXPECT_EQ(sauce.Progress(), 1);
  EXPECT_EQ(sauce.Object().Get<Picture>()->Wear()->left.At(0, 0), 0);
  // A single number in the template sets both sides of the brush.
  EXPECT_EQ(sauce.BrushSize(), Vec2(0.5f, 0.5f));
  EXPECT_FALSE(sauce.IsInputOn());
}

}  // namespace
