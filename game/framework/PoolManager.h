#pragma once
#include "game/framework/MonoSingleton.h"

enum class PoolType {
  Piece = 0,
  Block = 50,
  MoneyBlock = 51,
  GoldCollect = 100,
  FireWork = 101,
  CutWoodFx = 102,
  SortWoodFx = 103,
};
BOOST_DESCRIBE_ENUM(PoolType, Piece, Block, MoneyBlock, GoldCollect, FireWork, CutWoodFx, SortWoodFx)

struct PoolData {
  PoolType poolType = PoolType::Piece;
  Template<SceneObject> itemTemplate;

  BOOST_DESCRIBE_CLASS(PoolData, (), (poolType, itemTemplate), (), ())
};

// Which template belongs to which type.
class PoolAsset : public Component {
 public:
  // An empty one, with an error in the log, where there is none.
  Template<SceneObject> GetPoolElement(PoolType poolType) const;

 private:
  std::vector<PoolData> poolDataList;

  BOOST_DESCRIBE_CLASS(PoolAsset, (Component), (), (), (poolDataList))
};

// Copies of any template, hidden when they are given back and used again.
class SpawnPool {
 public:
  SceneObject& Spawn(const Template<SceneObject>& itemTemplate, Vec3 position, Vec3 rotation,
                     SceneObject* parent);
  // False for what isn't out.
  bool Despawn(SceneObject& clone);
  void DespawnAll();

 private:
  struct Clone {
    const SceneObject* prototype;
    Ref<SceneObject> object;
    bool isOut;
  };
  std::vector<Clone> _clones;
};

// An object that knows its pool.
class PoolElement : public Component {
 public:
  void AssignSelf(SpawnPool* newPool) { pool = newPool; }
  // Back to its pool; without one it is destroyed. The delay is real time.
  void DespawnSelf();
  void DespawnSelf(float delay);

  virtual void OnSpawned() {}
  virtual void OnDespawned() {}
  virtual void SetPosition(Vec3 position) { Object().SetPosition(position); }
  virtual void SetRotation(Vec3 rotation) { Object().SetAngles(rotation); }
  virtual void SetScale(Vec3 scale) { Object().SetScale(scale); }
  virtual void SetEulerAngles(Vec3 euler) { Object().SetAngles(euler); }

 protected:
  SpawnPool* pool = nullptr;

  BOOST_DESCRIBE_CLASS(PoolElement, (Component), ((void())DespawnSelf), (), ())
};

// Hands out copies of templates, for a scene or for the whole run.
class PoolManager : public MonoSingleton<PoolManager> {
 public:
  void Initiate() override { World::KeepAlive(Object()); }

  // Empty, with an error in the log, where the template is missing.
  Ref<SceneObject> SpawnObject(const Template<SceneObject>& itemTemplate, Vec3 position = {},
                               Vec3 rotation = {}, SceneObject* parent = nullptr);
  Ref<SceneObject> SpawnObject(PoolType poolType, Vec3 position = {}, Vec3 rotation = {},
                               SceneObject* parent = nullptr);
  Ref<PoolElement> SpawnPoolElement(PoolType poolType, Vec3 position = {}, Vec3 rotation = {},
                                    SceneObject* parent = nullptr);
  // What it makes survives a change of scene.
  Ref<SceneObject> SpawnDontDestroy(const Template<SceneObject>& itemTemplate);

  // What came from no pool is only hidden.
  void DespawnObject(SceneObject& clone);
  void DeSpawnAll() { poolDestroy.DespawnAll(); }

 private:
  Ref<SceneObject> SpawnFrom(SpawnPool& pool, const Template<SceneObject>& itemTemplate, Vec3 position,
                             Vec3 rotation, SceneObject* parent);

  Ref<PoolAsset> poolAsset;
  SpawnPool poolDestroy;
  SpawnPool poolDontDestroy;

  BOOST_DESCRIBE_CLASS(PoolManager, (MonoSingleton<PoolManager>), (DeSpawnAll), (), (poolAsset))
};
