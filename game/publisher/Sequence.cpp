/*
 * Runs coroutine bodies step by step on a stack. Each `Sequence::MoveNext` advances the top body;
 * a body or wait that it hands back goes on top and must end before the one below goes on. Errors
 * are caught there and given to the virtual `OnException`, through which the combined sequences
 * cancel their members.
 */
#include "game/publisher/Sequence.h"

#include "game/publisher/ZGameObj.h"

namespace Sequences {

bool Routine::MoveNext() {
  // Resuming a coroutine that has ended is undefined, hence the test.
  if (_handle.done()) return false;
  _handle.resume();
  // The fault is cleared as it is thrown, so it comes out once; later calls return false.
  if (_handle.promise().fault) std::rethrow_exception(std::exchange(_handle.promise().fault, nullptr));
  return !_handle.done();
}

Sequence::Stack& Sequence::Enumerators() {
  // Made on first use, since the virtual `Enumerator` can't be reached from the base constructor,
  // and made anew after `Reset`.
  if (!_enumerators) _enumerators = Stack{Enumerator()};
  return *_enumerators;
}

bool Sequence::Done() { return _exception || Enumerators().empty(); }

void Sequence::Cancel() {
  if (!Done()) OnException(std::make_exception_ptr(SequenceCancelException()));
}

bool Sequence::TryContinue() {
  try {
    // Throwing it again is how its type is found out. Only a cancellation is cleared; another
    // error stays.
    if (_exception) std::rethrow_exception(_exception);
  } catch (const SequenceCancelException&) {
    _exception = nullptr;
    return true;
  } catch (...) {
  }
  return false;
}

Routine Sequence::Wait() {
  while (!Done()) co_yield {};
}

bool Sequence::MoveNext() {
  if (Done()) return false;
  try {
    // A copy of the pointer, so the body lives through its step even if the stack changes.
    std::shared_ptr<IEnumerator> top = Enumerators().back();
    auto* inner = dynamic_cast<Sequence*>(top.get());
    if (top && top->MoveNext()) {
      if (Enumerators().size() == 1) _current = top->Current();
      // An inner sequence runs by itself what it hands back: once is enough.
      if (!inner) Push(top->Current());
      return true;
    }
    if (inner && inner->Exception()) OnException(inner->Exception());
    // The step that removes the last body still returns true. A body with a single `co_yield {}`
    // gives true, true, then false.
    Enumerators().pop_back();
  } catch (...) {
    OnException(std::current_exception());
  }
  return true;
}

// An empty value or a Json isn't pushed; the body below simply goes on at the next step.
void Sequence::Push(const Yielded& value) {
  if (const auto* body = std::get_if<std::shared_ptr<IEnumerator>>(&value)) {
    Enumerators().push_back(*body);
  } else if (const auto* instruction = std::get_if<YieldInstruction>(&value)) {
    Enumerators().push_back(std::make_shared<YieldInstructionSequence>(*instruction));
  }
}

void Sequence::OnException(std::exception_ptr) {
  _exception = std::make_exception_ptr(SequenceCancelException());
}

Routine YieldInstructionSequence::Body() {
  // Shared with the engine's callback, which may come after this coroutine was destroyed.
  auto over = std::make_shared<bool>(false);
  ZGameObj::Instance().RunAfter(_instruction, [over] { *over = true; });
  while (!*over) co_yield {};
}

Routine WaitForFrame::Body() {
  for (int frame = 0; frame < _frames; ++frame) co_yield {};
}

Routine MultiSequence::Body() {
  while (true) {
    // The round after the last member has ended finds nothing to advance and ends the body.
    bool anyAdvanced = false;
    for (const auto& sequence : _sequences) {
      if (sequence->Done()) continue;
      anyAdvanced = true;
      sequence->MoveNext();
      if (sequence->Exception()) std::rethrow_exception(sequence->Exception());
    }
    if (!anyAdvanced) co_return;
    co_yield {};
  }
}

void MultiSequence::OnException(std::exception_ptr) {
  for (const auto& sequence : _sequences) sequence->Cancel();
}

Routine MultiSequence::WaitOne() {
  while (std::ranges::none_of(_sequences, [](const auto& sequence) { return sequence->Done(); })) {
    MoveNext();
    co_yield {};
  }
  for (const auto& sequence : _sequences) sequence->Cancel();
}

Routine ChainSequence::Body() {
  for (const auto& sequence : _sequences) {
    // Remembered so that `OnException` knows which member to cancel.
    _runningSequence = sequence;
    std::shared_ptr<IEnumerator> body = sequence;
    co_yield body;
    // Throwing ends this body and with it the chain, as `OnException` here doesn't stop the
    // sequence itself.
    if (sequence->Exception()) std::rethrow_exception(sequence->Exception());
  }
}

void ChainSequence::OnException(std::exception_ptr) {
  if (_runningSequence) _runningSequence->Cancel();
}

}  // namespace Sequences
