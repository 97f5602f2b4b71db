#pragma once
#include <gtest/gtest.h>

#include "engine/scene/World.h"

// Plays the real game from its start, through the pointer, without a window.
class ShellPlay : public testing::Test {
 protected:
  void SetUp() override;
  void TearDown() override;

  // As the player does it: the record stays.
  void StartApp(float loading = 6.5f);
  void CloseApp();

  void Wait(float seconds);
  // By its path, or the end of it: "Win/Panel/Next".
  static SceneObject& Find(const std::string& path);
  static bool Shows(const std::string& view);
  // Several times at the same place, whatever is there by then.
  void Tap(const std::string& path, int times = 1);
  std::string TextOf(const std::string& path);

  // Whatever was logged as an error since the start.
  std::vector<std::string> errors;
};
