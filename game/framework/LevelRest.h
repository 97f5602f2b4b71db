#pragma once
#include "engine/base/Event.h"

// The level rests as long as anybody holds it: the settings, a question, a hint, the loss of the last heart,
// the consent form. Its time stands still, its loops are silent, and what the player has in the hand is let
// go.
class LevelRest {
 public:
  // True when it begins to rest, false when it goes on.
  static inline Event<bool> OnChange;
  static bool IsOn();

  // A reason to rest. It ends with its owner.
  class Hold {
   public:
    Hold() = default;
    Hold(const Hold&) = delete;
    Hold& operator=(const Hold&) = delete;
    ~Hold() { GiveBack(); }

    // Time may go on, for what is only to be looked at. Changes nothing while it is taken.
    void Take(bool stopsTime = true);
    void GiveBack();

   private:
    bool _isTaken = false;
    bool _stopsTime = false;
  };
};
