#pragma once
#include "game/framework/AudioManager.h"
#include "game/kits/group/SubStep.h"
#include "game/shell/level/HeartHandler.h"

namespace Quilmar::LevelQuilmarBag {

// What the bag's sub-steps share: they hear of their tool's picks, and may bring it on a tray.
class BagStep : public CleanHeadphone::SubStep {
 protected:
  virtual void OnBeginDrag() { CheckPickItem(); }
  virtual void OnEndDrag() {}
  void BindDrag();
  void UnbindDrag();

  // The tool is in the hand, and there is still work for it.
  bool IsWorking() const;
  // In place of the kit's waking, where the tool stays as the template put it.
  void Join(const SceneObject& placed);

  void ParkTray(SceneObject& tray);
  void ShowTray(SceneObject& tray, Callback<> onArrival);
  void HideTray(SceneObject& tray, float delay, Callback<> onComplete);

  BOOST_DESCRIBE_CLASS(BagStep, (CleanHeadphone::SubStep), (), (), ())
};

// Its tool is hidden until the group shows it.
class HiddenToolStep : public BagStep {
 public:
  void OnWake() override;
  void ShowTool() override;

  BOOST_DESCRIBE_CLASS(HiddenToolStep, (BagStep), (), (), ())
};

// Takes things off the jeans, one by one, with the tip of its tool.
class PluckStep : public BagStep {
 public:
  void OnWake() override;
  void HideTool(float delay, Callback<> onComplete = {}) override;

 protected:
  // The first of those that are left within reach of the tip.
  Ref<SceneObject> Reached(const std::vector<Ref<SceneObject>>& things, float reach) const;
  void Finish() override;

  Ref<SceneObject> _holder;  // the tip
  Event<> _onPlucked;

  BOOST_DESCRIBE_CLASS(PluckStep, (BagStep), (), (_holder, _onPlucked), ())
};

}  // namespace Quilmar::LevelQuilmarBag
