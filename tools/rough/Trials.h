#pragma once
#include <functional>
#include <map>
#include <optional>

#include "tools/Command.h"
#include "tools/rough/Dice.h"

// Runs that chance decides: many seeds of many levels, or one seed closely. Whatever disturbs the play comes
// as acts with numbers, each with dice of its own, so that a failed run can be boiled down to the few that it
// needs.

// One run. The seed decides everything: the screen's shape, the level's own chance, the moments, the acts.
struct Trial {
  std::string level;
  int seed = 1;
  std::optional<std::vector<int>> only;  // of the seed's acts

  const char* Shape() const;
  std::string Name() const;  // the level's, without its folders
  bool Takes(int act) const { return !only || std::ranges::count(*only, act) > 0; }
  // With one seed, each level has dice of its own for each purpose.
  Dice DiceFor(std::uint64_t purpose) const;
};

struct Failure;

struct TrialKind {
  // Called at the moments that are worth a picture.
  using Look = std::function<void(const std::string&)>;
  static void NoPictures(const std::string&) {}

  const char* command;                                        // "fingers"
  const char* doing;                                          // what its acts are: "fumbling"
  std::string (*play)(const Trial& trial, const Look& look);  // returns the failure as text, or nothing

  // "[LEVEL...] [--runs N] [--seed S]": with a seed alone it is played closely, with pictures.
  int Run(Command::Words words, int usualRuns) const;
  // Returns how many levels failed.
  int RunSeeds(const std::vector<std::string>& levels, int firstSeed, int runs) const;

 private:
  bool Replay(Trial trial) const;
  void Shorten(Trial& trial, Failure& failure) const;
  std::string TakePictures(const Trial& trial) const;
  void Tell(const Trial& trial, int runs, const std::map<int, Failure>& failures) const;
};

// What a run did and how it went wrong. It comes from another process, as text.
struct Failure {
  std::string trouble;  // its first line says where
  std::vector<int> acts;
  std::vector<std::string> story;  // a line for each act

  // Notes down an act and takes its pictures. `place` is how far the play has got; `doIt` tells what it did.
  void Do(int act, const std::string& place, const TrialKind::Look& look,
          const std::function<std::string()>& doIt);
  std::string Where() const { return trouble.substr(0, trouble.find_first_of("(\n")); }
  std::string AsText() const;  // empty without trouble
  static Failure Of(const std::string& text);
};
