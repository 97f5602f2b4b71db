#include "game/shell/LevelManager.h"

// Won as soon as all fruit is in the basket, whatever the order.
class DemoFruit : public GameLevel {
 public:
  void EndLevel() override { LevelManager::Instance().WinLevel(1.5f); }

  BOOST_DESCRIBE_CLASS(DemoFruit, (GameLevel), (), (), ())
};
CONTENT_TYPE(DemoFruit);
