#pragma once
#include <set>

#include "tools/GameRun.h"

// Looks at a running level in every frame, whatever a player opens and closes over it, and keeps the first
// thing that is wrong: something goes on while the level rests, a second win, a lost star, a report that
// doesn't agree with what was shown.
class Watch {
 public:
  explicit Watch(GameRun& game);
  ~Watch();

  void Frame();
  void Pass(double seconds);
  // Does something that changes nothing in a resting level, though it may let that go on. `verb` is what a
  // thing does that is changed all the same: "jumps".
  void Disturb(std::string_view verb, const std::function<void()>& act);
  // Where things were doesn't count any more: the screen has another shape.
  void LookAnew() { _places.clear(); }

  // Whether the level stands still, since something is over it.
  static bool Rests();
  // Empty while all is well.
  const std::string& Trouble() const { return _trouble; }
  void Complain(const std::string& trouble);
  // After a win popup has opened: what was shown, kept and reported is the same.
  void CheckResult();

 private:
  struct Place {
    Ref<SceneObject> object;
    std::size_t sight = 0;
    int changes = 0;
  };
  std::vector<Place> Places() const;
  void CatchUp();
  bool IsEnding() const;
  void ComplainOf(const SceneObject& object, std::string_view verb);
  void LookAtRest();
  void LookForMoves();
  void LookForSilence();
  void LookAtEnd();

  GameRun& _game;
  std::string _trouble;
  std::int64_t _lastFrame = -1;
  double _handsOffSince = 0;
  bool _isResting = false;
  std::vector<Place> _places;  // since then
  int _buzzes = 0;
  std::set<std::string> _loops;  // that could be heard before
  int _hearts = 0;
  int _pulses = 0;       // of the device, in this frame
  std::string _silence;  // why no loop may sound now
  double _silentSince = 0;
  bool _isEnding = false;      // the win is certain, and its popup still to come
  int _openings = 0;           // of the win popup
  Ref<SceneObject> _wonLevel;  // whose win popup has opened
  int _stars = 0;              // that it has shown
};
