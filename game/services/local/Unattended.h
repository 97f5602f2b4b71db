#pragma once

// Prepares the data folder for a run that nobody watches: the player has agreed to ads, and videos take no
// time.
void PrepareUnattendedRun();
