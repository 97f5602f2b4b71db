#pragma once
#include <string>

#include "engine/scene/Describe.h"

// The base of read-only tables: a component that a scene lists in its save manager.
class GameConfig : public Component {
  BOOST_DESCRIBE_CLASS(GameConfig, (Component), (), (), ())
};

class IGameData {
 public:
  virtual ~IGameData() = default;
  virtual void Initiate() = 0;
  virtual void NewData() = 0;
  virtual void UpdateData() = 0;
  virtual void Delete() = 0;
  virtual void SaveData() = 0;
  virtual void LoadData() = 0;
  virtual bool HasData() = 0;
  virtual bool HasUpdateData() = 0;
  virtual Task ProcessData() = 0;
  virtual std::string GetName() = 0;
};

// A record that the save manager keeps. It holds its content in a plain record of its own and hands that to
// `DataManager` under its name.
class GameData : public Component, public IGameData {
 public:
  // After the record was made, updated or loaded.
  void Initiate() override {}
  void NewData() override {}     // makes fresh content and saves it
  void UpdateData() override {}  // brings old content up to date
  void Delete() override {}
  void SaveData() override {}
  void LoadData() override {}
  bool HasData() override;
  bool HasUpdateData() override { return false; }
  Task ProcessData() override;
  // The full type name. Stored content hangs on it.
  std::string GetName() override;

  BOOST_DESCRIBE_CLASS(GameData, (Component), (), (), ())
};
