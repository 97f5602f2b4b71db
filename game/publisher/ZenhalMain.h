#pragma once
#include "game/publisher/ZEvent.h"

enum class ExecState { NotStarted, Processing, Succeed, Failed };

namespace ExecStates {
constexpr bool CanStart(ExecState state) {
  return state == ExecState::NotStarted || state == ExecState::Failed;
}
}  // namespace ExecStates

// The start of the publisher layer: runs its services one after the other, then tells that it is ready.
namespace ZenhalMain {

// Does nothing while it starts and once it has succeeded.
void Init();

ExecState InitState();
bool InitComplete();  // safe from any thread
ZEvent& OnInitComplete();

}  // namespace ZenhalMain
