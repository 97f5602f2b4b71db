#pragma once
#include <functional>

#include "engine/scene/Task.h"

// The world's side of tasks, routines and delayed calls.
namespace TaskKeeper {

Running Start(Component& starter, Task task, bool isRoutine);
Running Delay(Component& starter, float seconds, bool real, std::function<void()> call);

void UpdateTasks();
void UpdateRoutines();
void UpdateCalls();

void EndRoutinesOf(const Component& starter);
// Ends what belongs to destroyed components, before their memory goes.
void DropOrphans();

}  // namespace TaskKeeper
