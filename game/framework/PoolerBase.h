/*
 * Joins ObjectPool to the component system: the pool decides when an item is made, handed out,
 * taken back or destroyed, and calls back into virtual steps here. InitPool has to run before Get,
 * Release or Pool, which otherwise throw.
 */
#pragma once
#include <optional>

#include "engine/scene/Describe.h"
#include "engine/scene/World.h"
#include "game/framework/ObjectPool.h"

// A component that keeps a pool of T, with steps that can be overridden.
template <class T>
class PoolerBase : public Component {
 public:
  void InitPool(const Template<T>& itemTemplate, int initial = 10, int max = 20,
                bool collectionChecks = false) {
    _template = itemTemplate;
    // The steps capture this component and call its virtual methods, so overrides take effect.
    // `initial` only reserves room; items are made when Get finds none idle. A second call
    // replaces the pool without running the destroy step on its idle items.
    _pool.emplace(typename ObjectPool<T>::Steps{.create = [this]() -> T& { return CreateSetup(); },
                                                .get = [this](T& obj) { GetSetup(obj); },
                                                .release = [this](T& obj) { ReleaseSetup(obj); },
                                                .destroy = [this](T& obj) { DestroySetup(obj); }},
                  collectionChecks, initial, max);
  }
  ObjectPool<T>& Pool() {
    if (!_pool) throw std::logic_error("You need to call InitPool before using it.");
    return *_pool;
  }
  T& Get() { return Pool().Get(); }
  void Release(T& obj) { Pool().Release(obj); }

 protected:
  virtual T& CreateSetup() { return _template.Make(); }
  // Runs for new items as well as reused ones, right after CreateSetup for the former.
  virtual void GetSetup(T& obj) { obj.Object().SetActive(true); }
  virtual void ReleaseSetup(T& obj) { obj.Object().SetActive(false); }
  // Reached when the pool is full: with a max of 20, an item released while 20 are idle is hidden
  // and then destroyed.
  virtual void DestroySetup(T& obj) { World::Destroy(obj.Object()); }

 private:
  Template<T> _template;
  std::optional<ObjectPool<T>> _pool;

  BOOST_DESCRIBE_CLASS(PoolerBase, (Component), (), (), (_template))
};
