#pragma once
#include <cstdint>
#include <string>

#include "game/publisher/ZTime.h"

// Measures how long the game is in the foreground, and reports each stretch when it ends.
namespace PlayTimeCheckService {

void Init();
const std::string& SessionUid();    // a new one in each run
std::int64_t SessionStartTime();    // seconds since 1970
std::int64_t CurrentSessionTime();  // seconds since the game came to the foreground
std::int64_t SessionsSum();         // seconds over all runs

}  // namespace PlayTimeCheckService

// Counts the days on which the game was started, and reports each of them once.
namespace RetentionCheckService {

void Init();
void Refresh();
int Retention();  // days since the first one
bool RetentionChanged();
int ActiveDays();
ZDateTime FirstLoginDate();

}  // namespace RetentionCheckService
