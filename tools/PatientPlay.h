#pragma once
#include "tools/LevelPlay.h"

// A play for pictures: it makes no mistakes on purpose, and lets things come to rest before it goes on.
class PatientPlay : public LevelPlay {
 public:
  // Some levels can't wait: without patience it plays at the usual pace.
  PatientPlay(const std::string& level, bool isPatient);
  // Whether it gets through with patience, or at least no further without.
  static bool CanWait(const std::string& level);

  // Until the finger is done or stuck.
  void Play();
  // One more frame.
  void Frame();
  // Why it didn't get through.
  std::string Trouble() const;

  // Whether the gesture that comes next is worth a picture, and the moment to take it.
  std::function<bool(const Gesture&)> wantsPicture = [](const Gesture&) { return true; };
  std::function<void(const Gesture&)> onPicture = [](const Gesture&) {};
  std::function<void()> onFrame = [] {};

  // When something was last seen to change, and when a text was last written to its end.
  double ChangedAt() const { return _changedAt; }
  double WrittenAt() const { return _writtenAt; }
  // A bubble opens, a text is being written, or a cover passes.
  bool IsInBetween() const { return _isInBetween; }
  bool IsHesitating() const { return Clock::RealTime() - _askedAt < 0.05; }

 private:
  void Look();
  bool Hesitates();

  std::size_t _sight = 0;
  double _changedAt = 0;
  double _writtenAt = -1;
  double _readyAt = 0;
  double _askedAt = -1;
  bool _isWriting = false;
  bool _isInBetween = false;
};
