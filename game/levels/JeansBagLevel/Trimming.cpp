/*
 * Takes the old buttons off, sticks the patches on and puts the strap in place as the handle. The
 * three steps share one pattern: each frame they measure how near the held tool is to its target,
 * act when it is close enough, and call EndStep when nothing is left to do. The pliers and the
 * patches count towards the length of their lists, while the handle is a single placement.
 */
#include "engine/scene/World.h"
#include "game/kits/common/GlideHome.h"
#include "game/kits/common/LiesOn.h"
#include "game/levels/JeansBagLevel/BagStep.h"
#include "game/shell/level/VibrationManager.h"

namespace Quilmar::LevelQuilmarBag {

// Pulls the old buttons off.
class StepPliers : public PluckStep {
 public:
  void StartStep() override {
    HeartHandler::Instance().ReadyForNextStep();
    PluckStep::StartStep();
  }

  void OnFrame() override {
    Ref<SceneObject> button = IsWorking() ? Reached(_buttons, 0.5f) : nullptr;
    if (!button) return;
    // The list keeps its length when a button goes, which is what the count below is measured
    // against. With three buttons the step ends as the third is pulled.
    World::Destroy(*button);
    // The jaws snap shut in 0.1 s and open again when that is done, ready for the next button.
    StopAnim({this, [this] { StartAnim(); }});
    AudioManager::Instance().PlaySound(ESound::drop);
    _onPlucked.Raise();
    if (++_buttonCount == std::ssize(_buttons)) EndStep();
  }

 private:
  void OnBeginDrag() override {
    CheckPickItem();
    // The pick is checked first, and the jaws open only if the step is being played.
    if (stepState == ::StepState::Playing) StartAnim();
  }
  void OnEndDrag() override { StopAnim(); }

  void StartAnim() { TurnJaws(5); }
  void StopAnim(Callback<> onComplete = {}) { TurnJaws(0).OnComplete(std::move(onComplete)); }

  // The jaws turn as mirror images: an angle of 5 sends one to -5 and the other to 5. Both take
  // 0.1 s, so the one tween returned stands for the pair. Older tweens are killed so that a change
  // of mind halfway turns the jaws back from where they are.
  Tween TurnJaws(float angle) {
    KillTweens(*_pliers1);
    KillTweens(*_pliers2);
    Turn(*_pliers1, -angle, 0.1f).Local();
    return Turn(*_pliers2, angle, 0.1f).Local();
  }

  Ref<SceneObject> _pliers1;
  Ref<SceneObject> _pliers2;
  std::vector<Ref<SceneObject>> _buttons;
  int _buttonCount = 0;

  BOOST_DESCRIBE_CLASS(StepPliers, (PluckStep), (), (), (_pliers1, _pliers2, _buttons))
};
CONTENT_TYPE(StepPliers);

// Each patch of the tray sticks to its own point. The step's `tool` is the one in the hand.
class StepDecor1 : public BagStep {
 public:
  void OnWake() override {
    ParkTray(*_tray);
    for (const auto& decoration : _tools) {
      decoration->SetInteractable(false);
      decoration->OnBeginDrag.Add(this, [this, decoration] {
        // The tool is set before the check, so that the check is about the patch just taken.
        tool = decoration;
        CheckPickItem();
      });
      decoration->OnEndDrag.Add(this, [this] { tool = {}; });
    }
  }

  void ShowTool() override {
    ShowTray(*_tray, {this, [this] {
                        for (const auto& decoration : _tools) decoration->ResetStartPosition();
                      }});
  }

  void HideTool(float delay, Callback<> onComplete = {}) override {
    HideTray(*_tray, delay, std::move(onComplete));
  }

  // The refused patch is back on the tray by now, so nothing shakes.
  void OnPickWrong() override {
    // The flag is never lowered again, so the first wrong pick of the step vibrates and later ones
    // do nothing.
    if (!std::exchange(isPickWrong, true)) VibrationManager::Instance().Vibrate(100);
  }

  void OnFrame() override {
    if (!IsWorking()) return;
    // The patch's place in the tray's list chooses the point: the patch at index 2 belongs to the
    // point at index 2. Both lists must keep the same order, and a patch without a point makes
    // at() throw.
    SceneObject& point = *_points.at(std::ranges::find(_tools, tool) - _tools.begin());
    if (WayTo(*tool, point) >= 1) return;
    Attach(*tool, point);
    if (++_count == std::ssize(_tools)) EndStep();
  }

 private:
  // Takes the patch from the player, hangs it under the holder and lets it glide to its point. The
  // parent is changed before the angle is cleared, so the patch ends up straight relative to the
  // holder.
  void Attach(Vessar::Draggable& decoration, SceneObject& point) {
    SceneObject& patch = decoration;
    decoration.Disable();
    KillTweens(patch);
    patch.SetParent(&*_holder);
    GlideHome::To(patch, point.Position());
    patch.SetLocalAngles({});
    patch.SetScale(1.2f);
    patch.Get<Picture>()->SetOrder(point.Get<Picture>()->Order());  // the next one is carried over it
    point.SetActive(false);
    AudioManager::Instance().PlaySound(ESound::Attach);
    // The release is announced by hand so that the handler from OnWake empties the tool. Otherwise
    // the same patch could be attached and counted again in the next frame.
    decoration.OnEndDrag.Raise();
  }

  void Finish() override {
    BagStep::Finish();
    HideTool(0.3f);
  }

  Ref<SceneObject> _holder;
  Ref<SceneObject> _tray;
  std::vector<Ref<Vessar::Draggable>> _tools;
  std::vector<Ref<SceneObject>> _points;  // pale shapes, one for each patch
  int _count = 0;
  bool isPickWrong = false;

  BOOST_DESCRIBE_CLASS(StepDecor1, (BagStep), (), (), (_holder, _tray, _tools, _points))
};
CONTENT_TYPE(StepDecor1);

// The strap comes in alone, and becomes the bag's handle. Its pick isn't judged.
class StepBagHandle : public Vessar::ConditionStep {
 public:
  void OnWake() override {
    // The place set in the scene is remembered before the strap is shifted to x 6. Only x differs,
    // so ShowTool needs to move x alone to bring it back.
    _defaultToolPos = _tool->LocalPosition();
    _tool->SetLocalPosition(_defaultToolPos.WithX(6));
    _tool->Object().SetActive(false);
  }

  void StartStep() override {
    _tool->Object().SetActive(true);
    ShowTool();
    ConditionStep::StartStep();
  }

  void OnFrame() override {
    if (_tool->IsDragging() && WayTo(*_tool, *_targetPoint) < 1) PlaceTool();
  }

 private:
  void ShowTool() {
    _tool->SetInteractable(false);
    _toolTween.Kill();
    _toolTween = MoveX(*_tool, _defaultToolPos.x, 0.5f).Local();
    // The start position is taken anew when the strap has arrived, not at the x of 6 from which it
    // came.
    _toolTween.OnComplete({this, [this] { _tool->ResetStartPosition(); }});
  }

  // The strap isn't moved onto the target. It is hidden, and the target object, shown in its
  // stead, is the handle from now on.
  void PlaceTool() {
    _tool->Disable();
    _tool->Object().SetActive(false);
    _targetPoint->SetActive(true);
    AudioManager::Instance().PlaySound(ESound::Attach);
    EndStep();
  }

  Ref<Vessar::Draggable> _tool;
  Ref<SceneObject> _targetPoint;
  Vec3 _defaultToolPos;
  Tween _toolTween;

  BOOST_DESCRIBE_CLASS(StepBagHandle, (Vessar::ConditionStep), (), (), (_tool, _targetPoint))
};
CONTENT_TYPE(StepBagHandle);

}  // namespace Quilmar::LevelQuilmarBag
