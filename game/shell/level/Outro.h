#pragma once

// What a level shows between its win and the popup, which waits for it.
class Outro {
 public:
  virtual ~Outro() = default;
  // Begins, unless it has already. Answers how many seconds it is still to be seen.
  virtual float BeginOutro() = 0;
};
