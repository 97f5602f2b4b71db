#pragma once
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/scene/World.h"
#include "game/shell/level/HeartHandler.h"
#include "tests/Heard.h"

// What templates of these tests call: `"onDrag": ["Ear.Hear(\"drag\")"]`.
class Ear : public Component {
 public:
  void Hear(const std::string& word) { ::Hear(word); }
  void HearAbout(bool is) { ::Hear(is ? "yes" : "no"); }

  BOOST_DESCRIBE_CLASS(Ear, (Component), (Hear, HearAbout), (), ())
};

// A level with five hearts, made of a few objects, and a finger to play it with.
class KitTest : public testing::Test {
 protected:
  void SetUp() override;
  void TearDown() override;

  // The template's root, with an `Ear` of that name beside what `children` holds.
  SceneObject& Make(const std::string& components, const std::string& children);
  static int Hearts() { return HeartHandler::Instance().HeartAmount(); }

  static void Frames(int count);
  static void Wait(float seconds) { Frames(static_cast<int>(std::ceil(seconds * 60)) + 1); }
  // One frame with the finger at this point of the level.
  static void Hold(Vec3 point);
  static void Release();
  // Takes it at one point and lets it go at the other.
  static void Drag(Vec3 from, Vec3 to);
};
