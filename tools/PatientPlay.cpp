/*
 * Plays a level without its wrong picks and, if patient, holds each gesture back until the scene
 * is calm. After each frame Look takes a hash of what is visible, and notes when it last changed
 * and when a text was last finished. Hesitates weighs these times against the limits below
 * whenever the finger asks whether to wait.
 */
#include "tools/PatientPlay.h"

#include <boost/container_hash/hash.hpp>

#include "engine/draw/Camera.h"
#include "engine/draw/Displacement.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Shapes.h"
#include "engine/motion/Transition.h"
#include "game/shell/level/TutorialHandle.h"
#include "tools/Apart.h"

namespace {

// In seconds.
constexpr double kLongestPlay = 30 * 60;
constexpr double kStill = 0.25;        // without a change: things are at rest
constexpr double kUntilHelp = 2.2;     // of hesitation: a guiding hand is on the way
constexpr double kLongestWait = 3;     // some things never rest
constexpr double kLongestSpeech = 10;  // nor does every speaker
constexpr double kBubbleStays = 0.8;   // at least, when it is written

std::vector<Gesture> WithoutMistakes(const std::vector<Gesture>& gestures) {
  std::vector<Gesture> right;
  std::string step;
  for (const Gesture& gesture : gestures) {
    // A step named by a dropped gesture passes to the next right one, or that would come too
    // early. It is handed on once, so later gestures don't wait for it again.
    if (!gesture.step.empty()) step = gesture.step;
    if (!gesture.wrong) right.emplace_back(gesture).step = std::exchange(step, "");
  }
  return right;
}

// Differs when the level looks different, sparks and steam aside.
std::size_t Sight() {
  std::size_t sight = 0;
  auto add = [&](std::initializer_list<float> values) {
    // Rounded to steps of 0.005, so that tiny drifts don't count: 1 and 1.002 both give 200.
    for (float value : values) boost::hash_combine(sight, std::lround(value * 200));
  };
  auto addBox = [&](const Bounds& box) { add({box.min.x, box.min.y, box.max.x, box.max.y}); };
  addBox(Camera::Level().Visible());
  for (const SceneObject* root : World::Roots()) {
    // The frame number makes every frame look new for as long as this lasts, so things can't seem
    // at rest.
    if (Displacement::LingersBelow(*root)) boost::hash_combine(sight, Clock::Frame());
  }
  for (const Visual* visual : DrawOrder(ECanvas::Level)) {
    if (visual->Alpha() <= 0 || dynamic_cast<const Effect*>(visual)) continue;
    addBox(BoundsOf(Displacement::Of(visual->Object()), visual->WorldBounds()));
    add({visual->Tint().r, visual->Tint().g, visual->Tint().b, visual->Alpha()});
    if (const auto* picture = dynamic_cast<const Picture*>(visual)) {
      add({picture->FillAmount()});
      boost::hash_combine(sight, picture->Image().Inside());
    }
  }
  return sight;
}

bool IsShrunk(const SceneObject& object) {
  return BoundsOf(object.WorldTransform(), {{}, {1, 1}}).Size().x == 0;
}

bool IsBeingWritten(const Visual* visual) {
  const auto* label = dynamic_cast<const Label*>(visual);
  if (!label || label->VisibleCount() < 0 || IsShrunk(label->Object())) return false;
  // A bubble that opens may have no text yet. With 0 of 0 letters the comparison below would say
  // that nothing is being written.
  bool opens = label->VisibleCount() == 0 && label->Object().FindAbove<BoxChat>();
  return opens || label->VisibleCount() < label->Length();
}

std::string TroubleOf(const std::string& level, bool isPatient) {
  PatientPlay play(level, isPatient);
  play.Play();
  return play.Trouble();
}

}  // namespace

PatientPlay::PatientPlay(const std::string& level, bool isPatient) : LevelPlay(level) {
  // In time, since the finger gets the gestures only in Run.
  gestures = WithoutMistakes(gestures);
  if (isPatient) finger.hesitates = [this] { return Hesitates(); };
  // Both functions are looked up when a gesture comes, so they can be set after construction.
  finger.onGesture = [this](const Gesture& gesture) {
    if (wantsPicture(gesture)) onPicture(gesture);
  };
}

bool PatientPlay::CanWait(const std::string& level) {
  auto getsThrough = [&](bool isPatient) {
    bool isGood = false;
    // Each trial has a process of its own, so this one hasn't started a game when the answer
    // comes.
    RunApart(
        1, [&](std::size_t) { return TroubleOf(level, isPatient); },
        [&](std::size_t, const JobResult& result) { isGood = result.isGood; });
    return isGood;
  };
  // False only where patience fails and the usual pace gets through. If both fail, patience isn't
  // to blame. The second trial is spared when the first is good.
  return getsThrough(true) || !getsThrough(false);
}

void PatientPlay::Play() {
  Run([this] {
    Look();
    return Clock::RealTime() < kLongestPlay;
  });
}

void PatientPlay::Frame() {
  game.Frame();
  Look();
}

std::string PatientPlay::Trouble() const { return finger.IsDone() ? finger.Trouble() : "it takes too long"; }

void PatientPlay::Look() {
  double now = Clock::RealTime();
  // The new hash is stored and compared with the old in one go.
  if (std::size_t sight = Sight(); std::exchange(_sight, sight) != sight) _changedAt = now;
  bool isWriting = std::ranges::any_of(DrawOrder(ECanvas::Level), &IsBeingWritten) ||
                   std::ranges::any_of(DrawOrder(ECanvas::Interface), &IsBeingWritten);
  // Marks the moment when the last text stops being written, not each frame without one.
  if (std::exchange(_isWriting, isWriting) && !isWriting) _writtenAt = now;
  _isInBetween = isWriting || Transition::IsRunning();
  // Comes last, so that its caller finds the times of this very frame.
  onFrame();
}

bool PatientPlay::Hesitates() {
  const Gesture& gesture = *finger.Current();
  // What waits for the right moment mustn't miss it.
  if (gesture.when || !wantsPicture(gesture)) return false;
  double now = Clock::RealTime();
  // A pause of 0.05 seconds or more since the last question means that a new gesture is waiting,
  // and its time starts here. This must come before `_askedAt` is set, or it would always seem to
  // be the same wait.
  if (!IsHesitating()) _readyAt = now;
  _askedAt = now;
  double waited = now - _readyAt;
  if (_isInBetween) return waited < kLongestSpeech;
  // A text finished during the wait, or shortly before it, ends the wait once it has stood long
  // enough. Ready at 10 and written at 9.5, the gesture goes ahead from 10.3 on.
  if (_writtenAt > _readyAt - kBubbleStays && now - _writtenAt >= kBubbleStays) return false;
  if (waited < kUntilHelp) return true;
  // After the time for the helping hand, it waits on only while things still move. Ready at 10
  // with the last change at 12.1, it goes ahead at 12.35, and at 13 whatever moves.
  return now - _changedAt < kStill && waited < kLongestWait;
}
