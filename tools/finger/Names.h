#pragma once
#include <functional>

#include "tools/finger/Field.h"
#include "tools/finger/Script.h"

// What the names of a play stand for at this moment: "Pan", "Scoop/Tip", "Piece*", "Jar{Order._wanted}".
// A field that isn't described throws; one that leads nowhere just now stands for nothing.
struct Names {
  struct Match {
    Ref<SceneObject> object;
    std::string star;  // what the star stood for
  };

  // Those that are shown come first. The level is searched before everything around it.
  std::vector<Match> All(std::string_view name) const;
  Ref<SceneObject> One(std::string_view name) const;
  // Whether it has a star of its own, outside of any braces.
  static bool IsMany(std::string_view name);
  // "Spot3" of "Spot*".
  static std::string Paired(std::string name, const std::string& star);

  bool Holds(const Condition& condition) const;

  std::function<SceneObject*()> level = [] { return nullptr; };
  Ref<SceneObject> inHand;  // whose fields "{._place}" reads

 private:
  Field Read(std::string_view path) const;
  bool Compares(const Condition& condition) const;
  bool Lies(const Condition& condition) const;
};
