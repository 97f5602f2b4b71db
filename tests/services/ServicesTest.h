#pragma once
#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/scene/World.h"

// All services with their local stand-ins, and a data folder of their own.
class ServicesTest : public testing::Test {
 protected:
  ServicesTest();
  ~ServicesTest() override;

  // Says how an outside service behaves, or sets another value of services.json.
  void Set(const std::string& key, const std::string& value);
  void Start();
  // Ends the game and starts it again; what it keeps stays.
  void Restart();
  void Wait(float seconds);

  // What was reported since the last call, one a line: "level_start level=7".
  std::string Events();
  // The real errors since the last call; and all toasts.
  std::vector<std::string> Errors() { return std::exchange(_errors, {}); }
  std::vector<std::string> Toasts() { return std::exchange(_toasts, {}); }

 private:
  void End();

  std::string _settings;
  std::size_t _read = 0;
  std::vector<std::string> _errors;
  std::vector<std::string> _toasts;
};
