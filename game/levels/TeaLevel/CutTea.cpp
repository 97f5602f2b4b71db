#include "engine/motion/Clip.h"
#include "engine/scene/World.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/condition/StepWithTool.h"
#include "game/kits/tea/TeaMaking.h"
#include "game/shell/level/CameraController.h"

namespace Cooking::LevelTea {

// A cut leaf on its way down to the tray.
class TeaDrop : public Component {
 public:
  void SetRandomSprite() { _picture->SetImage(FrameWorkUtility::PickRandom(_leafSpriteList)); }

  // Hidden at the end of its fall, unless the tray was there.
  void DropDown(Callback<> onGathered) {
    _onGathered = std::move(onGathered);
    MoveY(*this, Position().y - 8, 8)
        .Ease(EEase::Linear)
        .OnUpdate({this, &TeaDrop::LookForTray})
        .OnComplete({this, [this] { Object().SetActive(false); }});
  }

 private:
  void LookForTray() {
    if (std::abs(Position().y - _tfGatherer->Position().y) > 1 || !LiesOn(Object(), *_tfGatherer)) return;
    Object().SetActive(false);
    _onGathered();
    KillTweens(Object());
    World::Destroy(Object());
  }

  Ref<Picture> _picture = ".";
  Ref<Picture> _tfGatherer;
  std::vector<Image> _leafSpriteList;
  Callback<> _onGathered;

  BOOST_DESCRIBE_CLASS(TeaDrop, (Component), (), (), (_picture, _tfGatherer, _leafSpriteList))
};
CONTENT_TYPE(TeaDrop);

// The cutter snips as long as its tip is in the plant, and the tray comes along below to catch the leaves.
// This step stands behind the cutter in the template, so that the tray keeps up with it.
class StepCutTea : public Vessar::StepWithTool {
 public:
  void StartStep() override {
    StepWithTool::StartStep();
    _startTrayPos = _winnowTray->Position();
  }

  void OnFrame() override {
    if (!IsToolAtWork()) return;
    SetCutting(CameraController::IsWithinBounds(*_targetSr, _checkPos->Position()));
    if (!_isCutting) return;
    _winnowTray->SetPosition(_draggable->Position() + _offset);
    if (Clock::Time() <= _cutLeafTime) return;
    _cutLeafTime = Clock::Time() + 0.5;
    DropLeaf();
  }

 protected:
  void OnEndDragCallback() override { StopCutting(); }

  void Finish() override {
    StepWithTool::Finish();
    StopCutting();
  }

 private:
  void DropLeaf() {
    TeaMaker::PickNearest(_shoots, *_checkPos);
    TeaDrop& leaf = _teaDropTemplate.Make();
    leaf.SetPosition(_checkPos->Position());
    leaf.SetRandomSprite();
    leaf.DropDown({this, &StepCutTea::OnGatheredCallback});
  }

  // The heap grows by a leaf. Those still in the air when it is full don't count.
  void OnGatheredCallback() {
    if (IsEnding()) return;
    auto isHidden = [](const auto& leaf) { return !leaf->IsActive(); };
    auto next = std::ranges::find_if(_gatheredLeaves, isHidden);
    if (next != _gatheredLeaves.end()) (*next)->SetActive(true);
    if (std::ranges::none_of(_gatheredLeaves, isHidden)) EndStep();
  }

  void SetCutting(bool isCutting) {
    if (_isCutting == isCutting) return;
    _isCutting = isCutting;
    _animator->SetBool("IsCutting", isCutting);
    if (isCutting) KillTweens(*_winnowTray);
  }

  void StopCutting() {
    SetCutting(false);
    KillTweens(*_winnowTray);
    Move(*_winnowTray, _startTrayPos, 0.2f);
  }

  Ref<SceneObject> _checkPos;  // the tip
  Ref<Picture> _targetSr;      // the plant
  Ref<ClipPlayer> _animator;
  Template<TeaDrop> _teaDropTemplate;
  Ref<SceneObject> _winnowTray;
  Vec3 _offset;  // of the tray from the cutter
  std::vector<Ref<SceneObject>> _gatheredLeaves;
  std::vector<Ref<SceneObject>> _shoots;  // what is seen to be cut off the plant
  bool _isCutting = false;
  double _cutLeafTime = 0;  // no leaf falls before
  Vec3 _startTrayPos;

  BOOST_DESCRIBE_CLASS(StepCutTea, (Vessar::StepWithTool), (), (),
                       (_checkPos, _targetSr, _animator, _teaDropTemplate, _winnowTray, _offset,
                        _gatheredLeaves, _shoots))
};
CONTENT_TYPE(StepCutTea);

}  // namespace Cooking::LevelTea
