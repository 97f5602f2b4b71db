/*
 * Keeps one component on an object that outlives scenes and turns the engine's callbacks into
 * events and service calls. Focus, pause and quit all lead to two checks, which share one flag so
 * that only a change of state is passed on. The events live in a shared host and not in the
 * component, so listeners stay registered when the component has to be made anew.
 */
#include "game/publisher/ZGameObj.h"

#include "engine/scene/Describe.h"

CONTENT_TYPE(ZGameObj);

namespace {

struct Host {
  Ref<ZGameObj> instance;
  std::atomic<bool> applicationRunning = false;
  ZEvent onGameStop;
  ZEvent onGameContinue;
  ZEvent onUpdate;
};

Host& TheHost() { return ZSingleton<Host>::Instance(); }

SceneObject& FindOrMakeObject(const char* name) {
  for (SceneObject* root : World::Roots()) {
    if (Ref<SceneObject> found = root->FindObject(name)) return *found;
  }
  return World::NewObject(name);
}

}  // namespace

ZGameObj& ZGameObj::Instance() {
  // A reference into the host, so the assignment below also replaces a component that is no longer
  // living.
  Ref<ZGameObj>& instance = TheHost().instance;
  if (instance && instance->IsLiving()) return *instance;
  SceneObject& object = FindOrMakeObject("Zenhal");
  instance = object.GetOrAdd<ZGameObj>();
  instance->SetEnabled(true);
  World::KeepAlive(object);
  return *instance;
}

ZEvent& ZGameObj::OnGameStop() { return TheHost().onGameStop; }
ZEvent& ZGameObj::OnGameContinue() { return TheHost().onGameContinue; }
ZEvent& ZGameObj::OnUpdate() { return TheHost().onUpdate; }
bool ZGameObj::ApplicationRunning() { return TheHost().applicationRunning; }

void ZGameObj::RunSequence(std::shared_ptr<Sequences::Sequence> sequence) {
  StartRoutine(Advance(std::move(sequence)));
}

// The sequence is taken by value because the coroutine must own it across its waits.
Task ZGameObj::Advance(std::shared_ptr<Sequences::Sequence> sequence) {
  while (sequence->MoveNext()) co_await NextFrame();
}

void ZGameObj::RunAfter(Sequences::YieldInstruction instruction, std::function<void()> function) {
  StartRoutine(WaitFor(instruction, std::move(function)));
}

Task ZGameObj::WaitFor(Sequences::YieldInstruction instruction, std::function<void()> function) {
  if (const auto* time = std::get_if<TaskWaits::Time>(&instruction)) {
    co_await *time;
  } else {
    co_await std::get<TaskWaits::FrameCount>(instruction);
  }
  function();
}

void ZGameObj::OnWake() { TheHost().applicationRunning = true; }

void ZGameObj::OnFrame() {
  Quietly([] { OnUpdate().Raise(); });
}

void ZGameObj::OnAppFocus(bool focused) { focused ? CheckGameContinue() : CheckGameStop(); }
void ZGameObj::OnAppPause(bool paused) { paused ? CheckGameStop() : CheckGameContinue(); }

void ZGameObj::OnAppQuit() {
  // Cleared before the check, so that listeners told of this stop already see false.
  TheHost().applicationRunning = false;
  CheckGameStop();
}

void ZGameObj::CheckGameStop() {
  // Loss of focus followed by a pause gives one stop: the second call finds the flag set.
  if (std::exchange(_gameStop, true)) return;
  Quietly([] { OnGameStop().Raise(); });
  if (!_terminalServices) _terminalServices = ZGenerics::GetInstances<ITerminalService>();
  // Services come after the listeners, so one that writes data includes what the listeners have
  // just changed.
  for (const auto& service : *_terminalServices) Quietly([&] { service->OnPostStop(); });
}

void ZGameObj::CheckGameContinue() {
  // The flag starts as false, so gaining focus at the start of the app isn't a continue.
  if (!std::exchange(_gameStop, false)) return;
  if (!_pioneerServices) _pioneerServices = ZGenerics::GetInstances<IPioneerService>();
  for (const auto& service : *_pioneerServices) Quietly([&] { service->OnPreContinue(); });
  Quietly([] { OnGameContinue().Raise(); });
}
