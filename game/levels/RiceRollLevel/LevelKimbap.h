#pragma once
#include "game/kits/detecting/Draggable.h"
#include "game/shell/level/GameLevel.h"

namespace LevelKimbap {

using Objects = std::vector<Ref<SceneObject>>;

constexpr int kBuzz = 150;  // milliseconds, whenever something has found its place

// Moves a prop in its parent's space, in place of whatever moves it now.
Tween Slide(SceneObject& prop, Vec3 to, float seconds);
Tween SlideX(SceneObject& prop, float to, float seconds);
bool HasContact(const Draggable& draggable);
// Whether it lies within this distance, the boundary included.
bool IsNear(const Draggable& draggable, const SceneObject& place, float distance);
// The first hidden slot near the draggable; empty where there is none.
Ref<SceneObject> FreeSlotNear(const Draggable& draggable, const Objects& slots, float distance);

// What the slices are served on. Equal places in the three lists belong to one slice.
class Tray : public Component {
 public:
  const Objects& KimbapList() const { return _kimbapList; }
  const Objects& Decor1List() const { return _decor1List; }
  const Objects& Decor2List() const { return _decor2List; }
  const Objects& SauceList() const { return _sauceList; }

  Tray& SetLocalPosition(Vec3 position);
  Tray& SetActiveCollider(bool isActive);
  Tray& SetActive(bool isActive);

 private:
  Ref<Collider> _collider = ".";
  Objects _kimbapList;
  Objects _decor1List;
  Objects _decor2List;
  Objects _sauceList;  // these stay shown: the dishes become their children

  BOOST_DESCRIBE_CLASS(Tray, (Component), (), (),
                       (_collider, _kimbapList, _decor1List, _decor2List, _sauceList))
};

// The finished roll, with a line for each cut.
class KimbapRoll : public Component {
 public:
  KimbapRoll& SetActiveLineCutTemp(bool isActive);
  KimbapRoll& SetActiveAllLineCut(bool isActive);
  // Throws where it has no such line.
  KimbapRoll& SetActiveLineCut(int index, bool isActive);
  KimbapRoll& SetActive(bool isActive);

  void OnFirstFrame() override { SetActiveLineCutTemp(false).SetActiveAllLineCut(false); }

 private:
  Ref<SceneObject> _lineCutTemp;  // shows where the knife goes first
  Objects _lineCutList;

  BOOST_DESCRIBE_CLASS(KimbapRoll, (Component), (), (), (_lineCutTemp, _lineCutList))
};

// Seaweed, rice and fillings are rolled up, cut and served.
class LevelKimbap : public GameLevel {
 public:
  void StartLevel() override;
  // Only where no outro closes the list of steps.
  void EndLevel() override;
  // Hides all that the groups of steps have laid out.
  void DisableAllCommonStep();
  void SetActiveCollider(bool isActive) { _collider->SetEnabled(isActive); }
  void SetKimbapRoll(Ref<::LevelKimbap::KimbapRoll> roll) { _kimbapRoll = roll; }

  // Empty until it is rolled.
  Ref<::LevelKimbap::KimbapRoll> KimbapRoll() const { return _kimbapRoll; }
  ::LevelKimbap::Tray& Tray() const { return *_tray; }
  const SceneObject& EndPlatePos() const { return *_endPlatePos; }
  const Objects& PositionList() const { return _positionList; }

 private:
  void SetDefaultCamera();

  Ref<SceneObject> _endPlatePos;  // where finished bowls go
  Ref<::LevelKimbap::Tray> _tray;
  Ref<Collider> _collider;  // where portions may be dropped
  Ref<SceneObject> _bgCanvas;
  Ref<SceneObject> _cuttingBoard;
  Ref<SceneObject> _blingEffect;
  Objects _positionList;  // of the bowls, by their steps' places in a group
  Ref<::LevelKimbap::KimbapRoll> _kimbapRoll;

  BOOST_DESCRIBE_CLASS(LevelKimbap, (GameLevel), (DisableAllCommonStep, SetActiveCollider, SetKimbapRoll), (),
                       (_endPlatePos, _tray, _collider, _bgCanvas, _cuttingBoard, _blingEffect,
                        _positionList))
};

}  // namespace LevelKimbap
