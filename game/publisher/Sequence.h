#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <variant>
#include <vector>

#include "engine/scene/Task.h"
#include "game/publisher/JsonUtil.h"

class ZSdkException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Work over several frames that survives its own errors.
namespace Sequences {

class IEnumerator;

// A wait of the engine's: `Seconds(2)`, `RealSeconds(2)`, `NextFrame()`.
using YieldInstruction = std::variant<TaskWaits::Time, TaskWaits::FrameCount>;

// What a step hands back: nothing, a body that runs to its end first, a wait, or a value.
using Yielded = std::variant<std::monostate, std::shared_ptr<IEnumerator>, YieldInstruction, Json>;

// Something that goes on a step at a time.
class IEnumerator {
 public:
  virtual ~IEnumerator() = default;
  // False once it has ended.
  virtual bool MoveNext() = 0;
  // What the last step handed back.
  virtual const Yielded& Current() const = 0;
};

// A body written as a coroutine: `co_yield {}` waits a frame. One that threw has ended.
class Routine final : public IEnumerator {
 public:
  struct promise_type {
    Yielded current;
    std::exception_ptr fault;

    Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    std::suspend_always yield_value(Yielded value) {
      current = std::move(value);
      return {};
    }
    void return_void() {}
    void unhandled_exception() { fault = std::current_exception(); }
  };
  using Handle = std::coroutine_handle<promise_type>;

  explicit Routine(Handle handle) : _handle(handle) {}
  Routine(Routine&& other) noexcept : _handle(std::exchange(other._handle, nullptr)) {}
  Routine& operator=(Routine&&) = delete;
  ~Routine() override {
    if (_handle) _handle.destroy();
  }

  bool MoveNext() override;
  const Yielded& Current() const override { return _handle.promise().current; }

  // So that a body can be handed back and kept.
  operator std::shared_ptr<IEnumerator>() && { return std::make_shared<Routine>(std::move(*this)); }

 private:
  Handle _handle;
};

class SequenceException : public ZSdkException {
 public:
  using ZSdkException::ZSdkException;
};

class SequenceCancelException : public SequenceException {
 public:
  SequenceCancelException() : SequenceException("Sequence stopped on request") {}
  using SequenceException::SequenceException;
};

class ISequence : public IEnumerator {
 public:
  virtual std::exception_ptr Exception() const = 0;
  virtual bool Failed() const = 0;
  virtual bool Done() = 0;
  virtual void Cancel() = 0;
  // Goes on after a cancellation. False when there was none.
  virtual bool TryContinue() = 0;
  // A body that ends when this sequence does. It doesn't advance it.
  virtual Routine Wait() = 0;
};

// Runs a body, and the bodies and waits that it hands back, each to its end before the outer one goes on.
// Whoever wants it to run calls `MoveNext` once a frame. No error leaves it: `OnException` decides what
// happens.
class Sequence : public ISequence {
 public:
  Sequence() = default;
  Sequence(const Sequence&) = delete;

  std::exception_ptr Exception() const override { return _exception; }
  bool Failed() const override { return _exception != nullptr; }
  bool Done() override;
  void Cancel() override;
  bool TryContinue() override;
  Routine Wait() override;

  bool MoveNext() override;
  // What the outermost body handed back last.
  const Yielded& Current() const override { return _current; }
  // The next step begins with a new body. An error stays.
  void Reset() { _enumerators.reset(); }

 protected:
  // The outermost body.
  virtual std::shared_ptr<IEnumerator> Enumerator() = 0;
  // Stops the sequence unless a class knows better.
  virtual void OnException(std::exception_ptr error);

 private:
  using Stack = std::vector<std::shared_ptr<IEnumerator>>;
  Stack& Enumerators();
  void Push(const Yielded& value);  // if it is something to run

  std::optional<Stack> _enumerators;
  Yielded _current;
  std::exception_ptr _exception;
};

// A sequence with a result: the last value that its body handed back.
template <class T>
class SequenceOf : public Sequence {
 public:
  // Throws what stopped the sequence.
  T Result() const {
    if (Exception()) std::rethrow_exception(Exception());
    const Json* value = std::get_if<Json>(&Current());
    return value ? JsonUtil::Reader<T>::Read(*value) : T();
  }
};

// Runs a given body. With `ifDropOut`, an error is only told there and the sequence goes on.
template <class T>
class SeqWrap : public SequenceOf<T> {
 public:
  explicit SeqWrap(std::shared_ptr<IEnumerator> enumerator,
                   std::function<void(std::exception_ptr)> ifDropOut = nullptr)
      : _enumerator(std::move(enumerator)), _ifDropOut(std::move(ifDropOut)) {}

 protected:
  std::shared_ptr<IEnumerator> Enumerator() override { return _enumerator; }
  void OnException(std::exception_ptr error) override {
    _ifDropOut ? _ifDropOut(error) : Sequence::OnException(error);
  }

 private:
  std::shared_ptr<IEnumerator> _enumerator;
  std::function<void(std::exception_ptr)> _ifDropOut;
};
using SequenceWrap = SeqWrap<Json>;

// A sequence whose body is its own.
class BodySequence : public Sequence {
 protected:
  std::shared_ptr<IEnumerator> Enumerator() final { return Body(); }
  virtual Routine Body() = 0;
};

// Until the engine's wait is over.
class YieldInstructionSequence : public BodySequence {
 public:
  explicit YieldInstructionSequence(YieldInstruction instruction) : _instruction(instruction) {}

 private:
  Routine Body() override;
  YieldInstruction _instruction;
};

class WaitForFrame : public BodySequence {
 public:
  explicit WaitForFrame(int frames) : _frames(frames) {}

 private:
  Routine Body() override;
  int _frames;
};

using SequenceList = std::vector<std::shared_ptr<Sequence>>;

// All at once, a step each. An error in one cancels them all.
class MultiSequence : public BodySequence {
 public:
  explicit MultiSequence(SequenceList sequences) : _sequences(std::move(sequences)) {}
  // Advances them until one is done, and cancels the others.
  Routine WaitOne();

 private:
  Routine Body() override;
  void OnException(std::exception_ptr error) override;
  SequenceList _sequences;
};

// One after the other. An error in one ends the chain, which doesn't count as failed.
class ChainSequence : public BodySequence {
 public:
  explicit ChainSequence(SequenceList sequences) : _sequences(std::move(sequences)) {}

 private:
  Routine Body() override;
  void OnException(std::exception_ptr error) override;
  SequenceList _sequences;
  std::shared_ptr<Sequence> _runningSequence;
};

}  // namespace Sequences
