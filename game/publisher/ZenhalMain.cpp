/*
 * Runs the publisher's services in sequence on ZGameObj and keeps the progress in one shared
 * state, which decides whether Init may begin again.
 */
#include "game/publisher/ZenhalMain.h"

#include "game/publisher/ZGameObj.h"

namespace ZenhalMain {
namespace {

struct Start {
  // Atomic, because InitState may be read on one thread while the routine writes on another.
  std::atomic<ExecState> state = ExecState::NotStarted;
  ZEvent onComplete;
};

Start& TheStart() { return ZSingleton<Start>::Instance(); }

Sequences::Routine Initialise() {
  TheStart().state = ExecState::Processing;
  for (const auto& service : ZGenerics::GetInstances<IZInit>()) {
    std::shared_ptr<Sequences::IEnumerator> body = service->Init();
    co_yield body;
  }
  // Set before the event, so that a listener asking InitComplete already gets true.
  TheStart().state = ExecState::Succeed;
  Quietly([] { OnInitComplete().Raise(); });
}

}  // namespace

void Init() {
  if (!ExecStates::CanStart(InitState())) return;
  // A service that fails doesn't keep the others from starting.
  ZGameObj::Instance().RunSequence(std::make_shared<Sequences::SequenceWrap>(
      Initialise(), [](std::exception_ptr) { TheStart().state = ExecState::Failed; }));
}

ExecState InitState() { return TheStart().state; }
bool InitComplete() { return InitState() == ExecState::Succeed; }
ZEvent& OnInitComplete() { return TheStart().onComplete; }

}  // namespace ZenhalMain
