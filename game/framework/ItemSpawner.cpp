#include "game/framework/PoolerBase.h"

// The smallest pool there is: it takes one item and gives it back.
class Item : public Component {
  BOOST_DESCRIBE_CLASS(Item, (Component), (), (), ())
};
CONTENT_TYPE(Item);

class ItemSpawner : public PoolerBase<Item> {
 public:
  void OnFirstFrame() override {
    InitPool(_itemTemplate, 10, 20, false);
    Release(Get());
  }

 protected:
  void GetSetup(Item& shape) override {
    PoolerBase::GetSetup(shape);
    shape.SetPosition({});
  }

 private:
  Template<Item> _itemTemplate;

  BOOST_DESCRIBE_CLASS(ItemSpawner, (PoolerBase<Item>), (), (), (_itemTemplate))
};
CONTENT_TYPE(ItemSpawner);
