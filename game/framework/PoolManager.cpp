/*
 * Lends out clones of templates and hides them on return, so that they can be used again. A
 * request by pool type first gets its template from the asset; SpawnFrom then rejects an empty
 * template or passes it to SpawnPool::Spawn, which reuses an idle clone or makes one. The manager
 * keeps ordinary clones apart from those that outlive a scene, and its despawn calls search the
 * ordinary pool. Objects with a PoolElement learn their pool on spawning and are told when they
 * come and go.
 */
#include "game/framework/PoolManager.h"

#include "engine/draw/Effect.h"
#include "game/framework/FrameWorkUtility.h"

Template<SceneObject> PoolAsset::GetPoolElement(PoolType poolType) const {
  // If a type is listed twice, the first entry wins.
  auto found = std::ranges::find(poolDataList, poolType, &PoolData::poolType);
  if (found != poolDataList.end()) return found->itemTemplate;
  Log::Error(std::string("The template of pool type ") + NameOf(poolType) + " is missing");
  return {};
}

SceneObject& SpawnPool::Spawn(const Template<SceneObject>& itemTemplate, Vec3 position, Vec3 rotation,
                              SceneObject* parent) {
  // Records of objects that have ended are dropped first, so the idle record found below refers to
  // a living one.
  std::erase_if(_clones, [](const Clone& clone) { return !clone.object; });
  const SceneObject* prototype = itemTemplate.operator->();
  // The prototype's address is the key, which lets one pool serve many templates without mixing
  // their clones.
  auto idle = std::ranges::find_if(
      _clones, [&](const Clone& clone) { return !clone.isOut && clone.prototype == prototype; });
  if (idle == _clones.end()) {
    // Inserting may move the records, so the iterator is taken anew from the result.
    idle =
        _clones.insert(idle, {.prototype = prototype, .object = itemTemplate.Make(parent), .isOut = false});
  }
  idle->isOut = true;
  // Taken from the record before any hook runs: a hook that spawns from this pool may move the
  // records and leave `idle` dangling.
  SceneObject& object = *idle->object;
  object.SetParent(parent);
  object.SetPosition(position);
  object.SetAngles(rotation);
  object.SetActive(true);
  if (auto element = object.Get<PoolElement>()) {
    element->AssignSelf(this);
    element->OnSpawned();
  }
  return object;
}

bool SpawnPool::Despawn(SceneObject& clone) {
  auto found =
      std::ranges::find_if(_clones, [&](const Clone& one) { return one.isOut && one.object == &clone; });
  if (found == _clones.end()) return false;
  // Cleared before the hook, so an element that despawns itself again from OnDespawned finds no
  // match instead of recursing.
  found->isOut = false;
  if (auto element = clone.Get<PoolElement>()) element->OnDespawned();
  clone.SetActive(false);
  return true;
}

void SpawnPool::DespawnAll() {
  // Goes by index and reads the size anew, because a despawn hook may spawn and so make the vector
  // grow, which would break iterators.
  for (std::size_t i = 0; i < _clones.size(); ++i) {
    if (_clones[i].isOut && _clones[i].object) Despawn(*_clones[i].object);
  }
}

void PoolElement::DespawnSelf() {
  if (pool) {
    PoolManager::Instance().DespawnObject(Object());
  } else {
    World::Destroy(Object());
  }
}

void PoolElement::DespawnSelf(float delay) {
  if (delay > 0) {
    AfterReal(delay, [this] { DespawnSelf(); });
  } else {
    DespawnSelf();
  }
}

Ref<SceneObject> PoolManager::SpawnFrom(SpawnPool& pool, const Template<SceneObject>& itemTemplate,
                                        Vec3 position, Vec3 rotation, SceneObject* parent) {
  if (itemTemplate) return pool.Spawn(itemTemplate, position, rotation, parent);
  Log::Error("Can't spawn: the template is missing");
  return {};
}

Ref<SceneObject> PoolManager::SpawnObject(const Template<SceneObject>& itemTemplate, Vec3 position,
                                          Vec3 rotation, SceneObject* parent) {
  return SpawnFrom(poolDestroy, itemTemplate, position, rotation, parent);
}

Ref<SceneObject> PoolManager::SpawnObject(PoolType poolType, Vec3 position, Vec3 rotation,
                                          SceneObject* parent) {
  // A type without a template reaches SpawnFrom as an empty one, so the log gets two errors and
  // the caller an empty reference.
  return SpawnObject(poolAsset->GetPoolElement(poolType), position, rotation, parent);
}

Ref<PoolElement> PoolManager::SpawnPoolElement(PoolType poolType, Vec3 position, Vec3 rotation,
                                               SceneObject* parent) {
  Ref<SceneObject> spawned = SpawnObject(poolType, position, rotation, parent);
  // The object stays spawned even if it has no PoolElement to return.
  return spawned ? spawned->Get<PoolElement>() : Ref<PoolElement>();
}

Ref<SceneObject> PoolManager::SpawnDontDestroy(const Template<SceneObject>& itemTemplate) {
  Ref<SceneObject> spawned = SpawnFrom(poolDontDestroy, itemTemplate, {}, {}, nullptr);
  if (spawned) World::KeepAlive(*spawned);
  return spawned;
}

void PoolManager::DespawnObject(SceneObject& clone) {
  try {
    if (!poolDestroy.Despawn(clone)) clone.SetActive(false);
  } catch (const std::exception& fault) {
    // Exceptions from despawn hooks end in the log and don't reach the caller.
    FrameWorkUtility::Log(fault);
  }
}

CONTENT_TYPE(PoolAsset);
CONTENT_TYPE(PoolElement);
CONTENT_TYPE(PoolManager);

// Goes back by itself a little after it has appeared.
class AutoDespawn : public PoolElement {
 public:
  // Enabling can come before Spawn has assigned the pool. The pool is looked at only when the
  // delay has run out, so timeLife must stay above zero.
  void OnEnabled() override { DespawnSelf(timeLife); }

 private:
  float timeLife = 0.2f;

  BOOST_DESCRIBE_CLASS(AutoDespawn, (PoolElement), (), (), (timeLife))
};
CONTENT_TYPE(AutoDespawn);

class ColoredParticleSystem : public PoolElement {
 public:
  void SetColor(Color inputColor) {
    for (const auto& splash : splash_PSList) splash->SetTint(inputColor);
  }

 private:
  std::vector<Ref<Effect>> splash_PSList;

  BOOST_DESCRIBE_CLASS(ColoredParticleSystem, (PoolElement), (SetColor), (), (splash_PSList))
};
CONTENT_TYPE(ColoredParticleSystem);
