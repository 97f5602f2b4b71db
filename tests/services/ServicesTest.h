#pragma once
#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/scene/World.h"
#include "tests/services/ReportedEvents.h"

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

  std::string Events() { return _events.Take(); }
  // The real errors since the last call; and all toasts.
  std::vector<std::string> Errors() { return std::exchange(_errors, {}); }
  std::vector<std::string> Toasts() { return std::exchange(_toasts, {}); }

 private:
  void End();

  ReportedEvents _events;
  std::vector<std::string> _errors;
  std::vector<std::string> _toasts;
};
