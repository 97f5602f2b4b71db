/*
 * Runs tweens as records in slots, which callers reach through ids that go stale once a tween has
 * ended. In the motion phase Update takes the records in the order of their making and gives a new
 * time to Seek, which begins a tween after its delay, shows its motion, changes passes and raises
 * handlers. A sequence is itself a tween whose motion seeks its parts, so Update skips those.
 * Callbacks may kill, rewind or complete the tween being moved; `interference` then tells the
 * loops to stop. Ended records are freed at the close of Update, so callers further up the stack
 * can still read them.
 */
#include "engine/motion/Tween.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Motion.h"
#include "engine/scene/Still.h"
#include "engine/scene/World.h"

namespace {

// Sums of frames are not exact; a pass may end this much early rather than a frame late.
constexpr double kTolerance = 1e-4;

enum class Moment { Start, Update, Pass, Complete };

struct Handler {
  Moment moment;
  Callback<> callback;
};

class SequenceMotion;

struct TweenRun {
  std::uint64_t id = 0;
  std::unique_ptr<Motion> motion;
  SequenceMotion* sequence = nullptr;  // whose part it is
  double delay = 0;
  double duration = 0;
  // -1 is endless: `pass + 1` can't equal it, so Seek finds no last pass.
  int passes = 1;
  ELoop loop = ELoop::Restart;
  EEase ease = EEase::Default;
  std::function<float(float)> curve;
  bool atSpeed = false;
  bool realTime = false;
  // Finish doesn't release a kept one, so its handle can still rewind it or send it backwards.
  bool kept = false;

  double time = 0;  // since it was made, without pauses
  int pass = 0;
  bool begun = false;
  bool paused = false;
  bool backwards = false;
  bool over = false;     // reached its end; a kept one, or one of a sequence, may run again
  bool gone = false;     // ended for good; its memory stays until the next update is done
  int interference = 0;  // counts what its handle did, for whoever is in the middle of moving it
  // Held by pointer: a handler may add another, and the growing vector must not move the one that
  // is being called.
  std::vector<std::unique_ptr<Handler>> handlers;
  std::vector<TaskWaiter> waiters;

  bool HasLivingTarget() const { return motion->target && motion->target->IsLiving(); }
  // Leaves `paused`, the handlers and `interference` alone; ToStart counts the interference
  // itself.
  void Reset() {
    time = 0;
    pass = 0;
    begun = over = backwards = false;
    motion->Reset();
  }
  // The delay counts once, before the first pass: with a delay of 1 and a duration of 2, pass 1
  // goes from 3 to 5.
  double StartOfPass() const { return delay + duration * pass; }
  double EndOfPass() const { return delay + duration * (pass + 1); }
  // Of one pass. At a speed it is known for good when the tween begins, and until then from where things are.
  double Duration() const {
    if (!atSpeed) return duration;
    if (!HasLivingTarget()) return 0;
    motion->Begin();
    // Until Begin, `duration` holds the speed here: a way of 10 at speed 4 takes 2.5 seconds.
    return duration > 0 ? motion->Way() / duration : 0;
  }
  double Length() const { return delay + Duration() * passes; }
};

struct Books {
  // The place of a tween in here is the lower half of its id, so that handles find it at once.
  std::vector<std::unique_ptr<TweenRun>> slots;
  // Places to use again. The number in the upper half of an id tells the new tenant from the old
  // one.
  std::vector<std::uint32_t> freeSlots;
  std::uint64_t lastNumber = 0;
  // In the order in which they were made: the last one wins where two change the same.
  std::vector<TweenRun*> running;
  std::vector<TweenRun*> ended;
  bool silent = false;  // a sequence goes back to its start and calls nobody
};

// Outlives every static object.
Books& AllBooks() {
  static Books& books = *new Books;
  return books;
}

TweenRun* Find(Tween tween) {
  auto slot = static_cast<std::uint32_t>(tween.id);
  auto& slots = AllBooks().slots;
  // Slot 3 may have held number 7 and now hold number 9: an old handle still says 7, so it finds
  // nothing.
  if (tween.id == 0 || slot >= slots.size() || !slots[slot] || slots[slot]->id != tween.id) return nullptr;
  TweenRun* run = slots[slot].get();
  return !run->gone && run->HasLivingTarget() ? run : nullptr;
}

// False if the tween was ended, completed or started anew meanwhile.
bool Raise(TweenRun& run, Moment moment) {
  // The handlers are walked by index because one of them may add more. Reading `run` after a
  // callback is possible because even a killed tween keeps its memory until FreeEnded.
  int before = run.interference;
  for (std::size_t i = 0; i < run.handlers.size() && !AllBooks().silent; ++i) {
    const Handler& handler = *run.handlers[i];
    if (handler.moment == moment) Guard(handler.callback.Owner(), [&] { handler.callback(); });
    if (run.interference != before) return false;
  }
  return true;
}

void Seek(TweenRun& run, double time, bool forwards);
void End(TweenRun& run);

// Its parts stand on a line of time, and it moves them forwards and backwards along it.
class SequenceMotion : public Motion {
 public:
  // `Then` starts at the end of all so far, `With` together with the part added just before, `At`
  // at a given second.
  enum class Join { Then, With, At };
  struct Part {
    Join join;
    double seconds;  // the time of `At`, the length of a wait
    TweenRun* tween;
    Callback<> call;
    double start = 0;
    // A call has no length. For `At` without a tween, `seconds` is a place in time and must not
    // count as length.
    double Length() const { return tween ? tween->Length() : join == Join::Then ? seconds : 0; }
  };

  explicit SequenceMotion(Living& owner) : Motion(owner, nullptr) {}

  void Add(Part part) {
    // Set before Arrange; from now on Update leaves the tween to this sequence.
    if (part.tween) part.tween->sequence = this;
    _parts.push_back(std::make_unique<Part>(std::move(part)));
    Arrange();
  }

  // A part's length may become known only when it begins: then those after it move.
  void Arrange() {
    // Three parts, Then of 2 seconds, With of 3 and Then of 1, start at 0, 0 and 3, and the whole
    // lasts 4.
    double end = 0;
    double lastStart = 0;
    for (const auto& part : _parts) {
      part->start = part->join == Join::Then ? end : part->join == Join::With ? lastStart : part->seconds;
      lastStart = part->start;
      end = std::max(end, part->start + part->Length());
    }
    // MoveTo may be in the middle of this list when a part begins and its length becomes known. It
    // goes by index, and the parts themselves stay where they are in memory.
    _inOrder.clear();
    for (const auto& part : _parts) _inOrder.push_back(part.get());
    // Stable, so parts that start together run in the order in which they were added.
    std::ranges::stable_sort(_inOrder, {}, &Part::start);
    run->duration = end;
    // This sequence may be a part itself, and its new length moves what follows it in the outer
    // one.
    if (run->sequence) run->sequence->Arrange();
  }

  void Show(float share, int) override { MoveTo(share * run->duration); }

  void StartPass(float share, ELoop loop) override {
    // The next pass sets out from where this one ended, so there is nothing to put back.
    if (loop == ELoop::BackAndForth) return;
    // The parts forget that they have begun, so the next pass begins them anew instead of taking
    // them back.
    if (loop == ELoop::Incremental) return Reset();
    bool wasSilent = std::exchange(AllBooks().silent, true);
    // Moving back also clears `over` in the parts, without which the next pass would skip them.
    // The start is kBefore rather than 0, or calls at 0 would be missed.
    MoveTo(share > 0 ? share * run->duration : kBefore);
    AllBooks().silent = wasSilent;
  }

  void Reset() override {
    _time = kBefore;
    for (const auto& part : _parts) {
      if (part->tween) part->tween->Reset();
    }
  }

  void OnEnded() override {
    for (const auto& part : _parts) {
      TweenRun* tween = std::exchange(part->tween, nullptr);
      if (!tween) continue;
      // End comes while `sequence` is still set, so that Release doesn't list the part as ended,
      // too. Listed twice, its slot would be freed twice. A part killed earlier is passed over by
      // End and gets its memory freed here.
      End(*tween);
      tween->sequence = nullptr;
      AllBooks().ended.push_back(tween);
    }
  }

  // Set by the constructor of Sequence, before any part is added, since Arrange writes the
  // duration through it.
  TweenRun* run = nullptr;

 private:
  static constexpr double kBefore = -1;

  void MoveTo(double time) {
    // `_time` changes before any callback: if one rewinds the sequence, the kBefore set by Reset
    // must stay.
    double before = std::exchange(_time, time);
    int interference = run->interference;
    auto goesOn = [&] { return run->interference == interference; };
    if (time >= before) {
      for (std::size_t i = 0; i < _inOrder.size() && goesOn(); ++i) {
        Part& part = *_inOrder[i];
        if (part.start > time + kTolerance) break;
        // A finished part is not shown again, or it would write its end over what a later part
        // does to the same target.
        if (part.tween && !part.tween->over) SeekPart(part, time, true);
        // A call at 0.5 runs on the move from 0.48 to 0.52 and not on the next one. The tolerance
        // is the same as in the break above, so a call made slightly early isn't repeated.
        if (part.call && part.start > before + kTolerance) Call(part);
      }
    } else {
      // Last part first, so that where two change the same target the earlier one has the last
      // word.
      for (std::size_t i = _inOrder.size(); i-- > 0 && goesOn();) {
        Part& part = *_inOrder[i];
        if (part.tween && time < part.start + part.Length() - kTolerance) SeekPart(part, time, false);
        if (part.call && part.start >= time && part.start < before) Call(part);
      }
    }
  }

  static void SeekPart(Part& part, double time, bool forwards) {
    TweenRun& tween = *part.tween;
    if (tween.gone || !tween.HasLivingTarget()) return;
    // A part from 2 to 5 gets 3 when the sequence is at 6, and 0 when it is at 1.
    Seek(tween, std::clamp(time - part.start, 0.0, tween.Length()), forwards);
  }

  static void Call(const Part& part) {
    if (!AllBooks().silent) Guard(part.call.Owner(), [&] { part.call(); });
  }

  std::vector<std::unique_ptr<Part>> _parts;
  std::vector<Part*> _inOrder;
  // Where the last move went; the calls between it and the new time are due.
  double _time = kBefore;
};

// Ends a run for good but leaves its waiters to the caller: End breaks them off, Finish lets them
// go on.
void Release(TweenRun& run) {
  run.gone = true;
  ++run.interference;
  run.motion->OnEnded();
  if (!run.sequence) AllBooks().ended.push_back(&run);  // parts are freed with their sequence
}

void End(TweenRun& run) {
  // A tween may be reached twice, by its own handle and through its sequence; the second time does
  // nothing.
  if (run.gone) return;
  Release(run);
  for (TaskWaiter waiter : std::exchange(run.waiters, {})) waiter.End();
}

float Bent(const TweenRun& run, float share) {
  // Mirrored before easing: in an odd pass a share of 0.25 becomes 0.75, so the way back retraces
  // the same curve.
  if (run.loop == ELoop::BackAndForth && run.pass % 2) share = 1 - share;
  return run.curve ? run.curve(share) : Eased(run.ease, share);
}

void Show(TweenRun& run, float share) {
  Guard(run.motion->target.OrNull(),
        [&] { run.motion->Show(Bent(run, share), run.loop == ELoop::Incremental ? run.pass : 0); });
}

void StartPass(TweenRun& run, int pass, float share) {
  // Must come first, as Bent looks at whether the pass is odd.
  run.pass = pass;
  run.motion->StartPass(Bent(run, share), run.loop);
}

bool Begin(TweenRun& run) {
  run.begun = true;
  run.motion->Begin();
  if (run.atSpeed) {
    // Worked out while `atSpeed` is still set, as Duration divides the way by the speed only then.
    // Afterwards `duration` is in seconds.
    run.duration = run.Duration();
    run.atSpeed = false;
    if (run.sequence) run.sequence->Arrange();
  }
  return Raise(run, Moment::Start);
}

void Finish(TweenRun& run) {
  run.over = true;
  // Taken out before the handlers run: if one restarts the tween, those who then start to wait
  // belong to the new run.
  std::vector<TaskWaiter> waiters = std::exchange(run.waiters, {});
  Raise(run, Moment::Complete);
  // A handler may have restarted the tween, which clears `over`, or killed it. Parts stay, because
  // their sequence may play them again.
  if (run.over && !run.gone && !run.kept && !run.sequence) Release(run);
  for (TaskWaiter waiter : waiters) waiter.GoOn();
}

// Moves a tween to a time since its making, forwards or backwards, through every pass on the way.
void Seek(TweenRun& run, double time, bool forwards) {
  run.time = time;
  // Before its beginning a tween has changed nothing, so going backwards leaves it alone, and
  // going forwards waits for the delay.
  if (!run.begun && (!forwards || time < run.delay - kTolerance || !Begin(run))) return;
  int interference = run.interference;
  auto goesOn = [&] { return run.interference == interference; };
  // One long frame may hold several passes: with a duration of 0.1 and a time of 0.25, two passes
  // end here and the third is shown halfway below.
  while (forwards && time >= run.EndOfPass() - kTolerance) {
    double end = run.EndOfPass();
    // Shows the exact end even if the time has jumped past it.
    Show(run, 1);
    if (!goesOn()) return;
    if (run.EndOfPass() > end + kTolerance) continue;  // a part took longer than it had seemed
    bool isLast = run.pass + 1 == run.passes;
    // Finish returns before the Update at the end of this method, so the last pass raises it here.
    if (isLast && !Raise(run, Moment::Update)) return;
    if (!Raise(run, Moment::Pass)) return;
    if (isLast) return Finish(run);
    StartPass(run, run.pass + 1, 0);
    if (run.duration <= kTolerance) return;  // without length, and perhaps endless: one pass an update
  }
  // Going back over a border shows the start of this pass, then enters the previous one at its
  // end.
  while (!forwards && run.pass > 0 && time < run.StartOfPass()) {
    Show(run, 0);
    if (!goesOn()) return;
    StartPass(run, run.pass - 1, 1);
  }
  run.over = false;
  double inPass = time - run.StartOfPass();
  // A delay of 1, a duration of 2 and a time of 4 give pass 1, 1 second into it and a share of
  // 0.5. The clamp is needed because a pass may have ended up to kTolerance early, which makes
  // `inPass` negative.
  Show(run, run.duration > 0 ? Clamp01(static_cast<float>(inPass / run.duration)) : 0);
  if (goesOn()) Raise(run, Moment::Update);
}

void ToStart(TweenRun& run) {
  // Stops whoever is moving this tween at the moment, such as a Seek whose handler called Rewind.
  ++run.interference;
  if (run.begun) {
    bool wasSilent = std::exchange(AllBooks().silent, true);
    // Cleared before Show, or an odd pass would be mirrored and an incremental one would keep its
    // offset.
    run.pass = 0;
    Show(run, 0);
    // Restart whatever the loop is, since a sequence does nothing here for BackAndForth.
    run.motion->StartPass(0, ELoop::Restart);
    AllBooks().silent = wasSilent;
  }
  run.Reset();
}

void GoBack(TweenRun& run, double seconds) {
  // Stops at the delay rather than 0: from 0.3, going back 0.5 without a delay ends at 0. There
  // the tween pauses, and a later Resume plays it forwards.
  Seek(run, std::max(run.time - seconds, run.delay), false);
  if (run.time > run.delay) return;
  run.paused = true;
  run.backwards = false;
}

void FreeEnded(Books& books) {
  // `running` holds bare pointers, so they must go before the records do. Parts leave the list
  // here as well.
  std::erase_if(books.running, [](const TweenRun* run) { return run->gone || run->sequence; });
  // The list is taken out first, so that whatever ends while these are destroyed goes into a fresh
  // one.
  for (const TweenRun* run : std::exchange(books.ended, {})) {
    auto slot = static_cast<std::uint32_t>(run->id);
    books.slots[slot].reset();
    books.freeSlots.push_back(slot);
  }
}

void Update() {
  Books& books = AllBooks();
  std::size_t count = books.running.size();  // what is made meanwhile has its first turn in the next frame
  // By index, since callbacks may start tweens and make the list grow. Nothing is removed from it
  // before FreeEnded.
  for (std::size_t i = 0; i < count; ++i) {
    TweenRun& run = *books.running[i];
    if (run.gone || run.sequence) continue;
    double delta = run.realTime ? Clock::RealDelta() : Clock::DeltaTime();
    // Asked before pause and `over`, so that paused and kept tweens also end with their target.
    if (!run.HasLivingTarget()) {
      End(run);
    } else if (delta > 0 && !run.paused && !run.over && !Still::Is(*run.motion->target)) {
      run.backwards ? GoBack(run, delta) : Seek(run, run.time + delta, true);
    }
  }
  if (!books.ended.empty()) FreeEnded(books);
}

// Initialised for its side effect: this hooks Update into the motion phase.
const bool areTweensUpdated = (World::During(World::Phase::Motion, &Update), true);

template <class F>
Tween Change(Tween tween, F change) {
  // A stale handle changes nothing and is still returned, so chains of settings go on without
  // checks.
  if (TweenRun* run = Find(tween)) change(*run);
  return tween;
}

// `From` has already moved the target: what else is said about the way is to hold for that, too.
template <class F>
Tween ChangeWay(Tween tween, F change) {
  // Undoes the jump under the old settings, then jumps again under the new ones. From itself finds
  // nothing to undo the first time.
  return Change(tween, [&](TweenRun& run) {
    if (run.motion->from) run.motion->JumpBack();
    change(*run.motion);
    if (run.motion->from) run.motion->JumpToStart();
  });
}

Tween Listen(Tween tween, Moment moment, Callback<> callback) {
  return Change(tween, [&](TweenRun& run) {
    run.handlers.push_back(std::make_unique<Handler>(Handler{moment, std::move(callback)}));
  });
}

template <class Test>
void EndWhere(Test test) {
  // Goes through the slots rather than `running`, which parts of sequences may have left. A part
  // ended here leaves its sequence going. Runs without a kind are passed over.
  Books& books = AllBooks();
  for (std::size_t i = 0; i < books.slots.size(); ++i) {
    TweenRun* run = books.slots[i].get();
    if (run && !run->gone && run->motion->kind && run->motion->target && test(*run)) End(*run);
  }
}

bool HasTweensOn(const Living& target) {
  return std::ranges::any_of(AllBooks().slots, [&](const auto& run) {
    // Paused and delayed tweens count, finished ones that are kept don't.
    return run && !run->gone && !run->over && run->motion->kind && run->motion->target == &target;
  });
}

}  // namespace

Tween StartMotion(std::unique_ptr<Motion> motion, float seconds, EEase usualEase) {
  Books& books = AllBooks();
  if (books.freeSlots.empty()) {
    books.freeSlots.push_back(static_cast<std::uint32_t>(books.slots.size()));
    books.slots.emplace_back();
  }
  std::uint32_t slot = books.freeSlots.back();
  books.freeSlots.pop_back();
  auto run = std::make_unique<TweenRun>();
  // Numbers start at 1, so an id is not 0, which Find takes for no tween. Number 5 in slot 2 gives
  // 5 in the upper half and 2 in the lower.
  run->id = ++books.lastNumber << 32 | slot;
  run->motion = std::move(motion);
  run->duration = std::max(seconds, 0.0f);
  run->ease = usualEase;
  books.running.push_back(run.get());
  books.slots[slot] = std::move(run);
  return {books.slots[slot]->id};
}

void SetBackwards(Tween tween, bool isBackwards) {
  TweenRun* run = Find(tween);
  if (!run) return;
  run->backwards = isBackwards;
  // A finished tween has usually run a little past its end; going back starts from the exact
  // length.
  if (isBackwards && std::exchange(run->over, false)) run->time = run->Length();
}

// ---- Handles

Tween Tween::Local() const {
  return ChangeWay(*this, [](Motion& motion) { motion.local = true; });
}
Tween Tween::By() const {
  return ChangeWay(*this, [](Motion& motion) { motion.by = true; });
}
Tween Tween::From() const {
  return ChangeWay(*this, [](Motion& motion) { motion.from = true; });
}
Tween Tween::AtSpeed() const {
  // The seconds given at the start now count as a speed, until Begin turns them into a length.
  return Change(*this, [](TweenRun& run) { run.atSpeed = true; });
}
Tween Tween::Delay(float seconds) const {
  return Change(*this, [=](TweenRun& run) { run.delay = std::max(seconds, 0.0f); });
}
Tween Tween::Ease(EEase ease) const {
  return Change(*this, [=](TweenRun& run) { run.ease = ease; });
}
Tween Tween::Ease(std::function<float(float)> curve) const {
  return Change(*this, [&](TweenRun& run) { run.curve = std::move(curve); });
}
Tween Tween::Loops(int passes, ELoop loop) const {
  return Change(*this, [=](TweenRun& run) {
    // Any negative number means endless, and 0 still plays once.
    run.passes = passes < 0 ? -1 : std::max(passes, 1);
    run.loop = loop;
  });
}
Tween Tween::RealTime() const {
  return Change(*this, [](TweenRun& run) { run.realTime = true; });
}
Tween Tween::Paused() const { return Pause(), *this; }
Tween Tween::Keep() const {
  return Change(*this, [](TweenRun& run) { run.kept = true; });
}
Tween Tween::Replace() const {
  return Change(*this, [](TweenRun& mine) {
    EndWhere([&](const TweenRun& run) {
      // The same kind on the same target, except this tween itself.
      return &run != &mine && run.motion->kind == mine.motion->kind &&
             run.motion->target == mine.motion->target;
    });
  });
}
Tween Tween::OnStart(Callback<> callback) const { return Listen(*this, Moment::Start, std::move(callback)); }
Tween Tween::OnUpdate(Callback<> callback) const {
  return Listen(*this, Moment::Update, std::move(callback));
}
Tween Tween::OnPass(Callback<> callback) const { return Listen(*this, Moment::Pass, std::move(callback)); }
Tween Tween::OnComplete(Callback<> callback) const {
  return Listen(*this, Moment::Complete, std::move(callback));
}

bool Tween::IsActive() const {
  const TweenRun* run = Find(*this);
  // A tween that is paused or still in its delay is active; a kept one that has finished exists
  // but isn't.
  return run && !run->over;
}
bool Tween::Exists() const { return Find(*this) != nullptr; }
bool Tween::IsPlaying() const { return IsActive() && !Find(*this)->paused; }
float Tween::Elapsed() const {
  const TweenRun* run = Find(*this);
  // Within the current pass, and 0 during the delay.
  return run ? static_cast<float>(std::max(0.0, run->time - run->StartOfPass())) : 0;
}
float Tween::Duration() const {
  const TweenRun* run = Find(*this);
  return run ? static_cast<float>(run->Duration()) : 0;
}

void Tween::Pause() const {
  if (TweenRun* run = Find(*this)) run->paused = true;
}
void Tween::Resume() const {
  if (TweenRun* run = Find(*this)) run->paused = false;
}
void Tween::Restart() const {
  Rewind();
  Resume();
}
void Tween::Rewind() const {
  if (TweenRun* run = Find(*this)) {
    // ToStart leaves `paused` alone; Restart relies on this order and resumes afterwards.
    ToStart(*run);
    run->paused = true;
  }
}
void Tween::Kill() const {
  // Complete handlers are not called, and waiting tasks are ended rather than let go on.
  if (TweenRun* run = Find(*this)) End(*run);
}
void Tween::Complete() const {
  TweenRun* run = Find(*this);
  if (!run || run->over) return;
  ++run->interference;
  // An endless tween ends with the pass it is in; otherwise the infinite time below would keep
  // Seek looping.
  if (run->passes < 0) run->passes = run->pass + 1;
  Seek(*run, std::numeric_limits<double>::infinity(), true);
  // Replaces the infinite time, from which neither Elapsed nor going backwards could work.
  if (run->over) run->time = run->Length();
}

void Tween::TellWhenOver(TaskWaiter waiter) const {
  if (IsActive()) {
    Find(*this)->waiters.push_back(waiter);
  } else {
    // Nothing would wake the waiter later, so it goes on at once.
    waiter.GoOn();
  }
}

// ---- Sequences

namespace {

Sequence& AddPart(Sequence& sequence, SequenceMotion::Part part) {
  // The cast holds because the constructor of Sequence puts a SequenceMotion into its run.
  if (TweenRun* run = Find(sequence)) static_cast<SequenceMotion&>(*run->motion).Add(std::move(part));
  return sequence;
}

Sequence& AddPart(Sequence& sequence, SequenceMotion::Join join, double seconds, Tween part) {
  TweenRun* run = Find(part);
  // A part that has ended or lost its target is left out and takes no time.
  if (!run) return sequence;
  if (run->passes < 0) {
    Log::Warning("A part of a sequence can't go on for ever: it runs once.");
    run->passes = 1;
  }
  return AddPart(sequence, {join, seconds, run, {}});
}

}  // namespace

Sequence::Sequence(Living& owner) {
  auto motion = std::make_unique<SequenceMotion>(owner);
  SequenceMotion& sequence = *motion;
  // Length 0 until Arrange sets it. Linear, so that a share of the sequence is the same share of
  // its time.
  id = StartMotion(std::move(motion), 0, EEase::Linear).id;
  sequence.run = Find(*this);
}
Sequence& Sequence::Then(Tween part) { return AddPart(*this, SequenceMotion::Join::Then, 0, part); }
Sequence& Sequence::With(Tween part) { return AddPart(*this, SequenceMotion::Join::With, 0, part); }
Sequence& Sequence::At(float seconds, Tween part) {
  return AddPart(*this, SequenceMotion::Join::At, seconds, part);
}
Sequence& Sequence::Wait(float seconds) {
  // Without a tween, a `Then` part lasts its `seconds`, which pushes back what follows.
  return AddPart(*this, {SequenceMotion::Join::Then, seconds, nullptr, {}});
}
Sequence& Sequence::Call(Callback<> callback) {
  return AddPart(*this, {SequenceMotion::Join::Then, 0, nullptr, std::move(callback)});
}
Sequence& Sequence::CallAt(float seconds, Callback<> callback) {
  return AddPart(*this, {SequenceMotion::Join::At, seconds, nullptr, std::move(callback)});
}

// ---- By target

void KillTweens(SceneObject& target) {
  // Only tweens on the object itself; those on its components have another target.
  EndWhere([&](const TweenRun& run) { return run.motion->target == &target; });
}
void KillTweens(Visual& target) {
  EndWhere([&](const TweenRun& run) { return run.motion->target == &target; });
}
void KillTweens(Camera& target) {
  // Sequences and plain numbers too, if it is their owner.
  for (std::size_t i = 0; i < AllBooks().slots.size(); ++i) {
    TweenRun* run = AllBooks().slots[i].get();
    // Unlike EndWhere this doesn't ask for a kind, and it also takes tweens on the camera's
    // object.
    if (run && (run->motion->target == &target || run->motion->target == &target.Object())) End(*run);
  }
}
void KillTweensBelow(SceneObject& root) {
  EndWhere([&](const TweenRun& run) {
    auto* object = dynamic_cast<SceneObject*>(run.motion->target.OrNull());
    auto* component = dynamic_cast<Component*>(run.motion->target.OrNull());
    // Relies on a target being a component if it isn't an object; a component is judged by the
    // object it sits on.
    return (object ? *object : component->Object()).IsBelow(root);
  });
}
bool HasTweens(const SceneObject& target) { return HasTweensOn(target); }
bool HasTweens(const Visual& target) { return HasTweensOn(target); }
