#pragma once

// The publisher layer: it reports what happens in the game, fetches the publisher's settings, and may ask for
// an update. The program starts and ends it; it needs nothing else to run.
namespace Publisher {

// Before the first scene loads.
void StartBeforeScenes();
// After the first scene has loaded.
void StartAfterScene();
// After `World::AppQuit`: leaves what is on its way a second to arrive, then breaks it off. A game that
// starts again in the same program finds everything as after a restart.
void End();

}  // namespace Publisher
