/*
 * Holds cleaning steps of two kinds. StepPickupDirty looks for taps on pieces of dirt, loosening a
 * piece until its last tap shrinks it away. StepScratch brings a tool in from out of view, lets
 * the progress bar follow the card it works on, and sends the tool off again in Finish. StepShower
 * builds on it and lets drops fall at the end.
 */
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/kits/controls/ProgressBar.h"
#include "game/levels/LambLevel/SheepLevel.h"

namespace Quilmar::LevelSheep {

// Each piece of dirt comes off at its third tap.
class StepPickupDirty : public Vessar::ConditionStep {
 public:
  struct DirtyInfo {
    Ref<Picture> SpriteRenderer;
    Vec3 TargetPos{0.2f, 0.2f, 0};  // how far a tap loosens it
    int TapCount = 0;

    BOOST_DESCRIBE_CLASS(DirtyInfo, (), (SpriteRenderer, TargetPos, TapCount), (), ())
  };

  void InitStep() override {
    ConditionStep::InitStep();
    _sheepLevel = Object().FindAbove<SheepLevel>();
  }

  void OnFrame() override {
    if (stepState != ::StepState::Playing || _isTapping) return;
    auto tapped = std::ranges::find_if(_dirtyInfos, [](const DirtyInfo& info) {
      // A piece goes on shrinking for half a second after its last tap, so the count, not its
      // visibility, keeps it from being tapped again.
      return info.TapCount < kTaps && Vessar::IsTapped(*info.SpriteRenderer);
    });
    if (tapped == _dirtyInfos.end()) return;
    _sound->Play();
    // The first two taps shake the piece and block further taps until the shake is over. The third
    // skips the block, so another piece can be tapped while this one shrinks.
    if (++tapped->TapCount < kTaps) {
      _isTapping = true;
      return ShakeDirty(*tapped, {this, [this] { _isTapping = false; }});
    }
    HideDirty(*tapped->SpriteRenderer);
    StepConditionDetector::CountAction.Raise();
  }

 protected:
  void Finish() override {
    Fade(*_maskSr, 0, 0.8f).Delay(0.5f);
    // The base Finish waits for the zoom, so the step is not finished until the view has moved
    // back. The mask's delay is just as long, so its fade starts when the zoom ends.
    _sheepLevel->ZoomOut(0.5f, {this, [this] { ConditionStep::Finish(); }});
  }

 private:
  static constexpr int kTaps = 3;

  void ShakeDirty(const DirtyInfo& info, Callback<> onCompleted) {
    SceneObject& piece = *info.SpriteRenderer;
    KillTweens(piece);
    Sequence(*this)
        .Then(ShakePosition(piece, 0.3f, {0.15f, 0.15f, 0}))
        .Then(Move(piece, piece.Position() + info.TargetPos, 0.2f))
        .OnComplete(std::move(onCompleted));
  }

  static void HideDirty(SceneObject& piece) {
    KillTweens(piece);
    Scale(piece, 0, 0.5f).Ease(EEase::InBack).OnComplete({&piece, [&piece] { piece.SetActive(false); }});
  }

  Ref<Picture> _maskSr;
  Ref<PlaySound> _sound;
  std::vector<DirtyInfo> _dirtyInfos;
  bool _isTapping = false;
  Ref<SheepLevel> _sheepLevel;

  BOOST_DESCRIBE_CLASS(StepPickupDirty, (Vessar::ConditionStep), (), (), (_maskSr, _sound, _dirtyInfos))
};
CONTENT_TYPE(StepPickupDirty);

// Its tool slides in and works on a card, whose watcher counts.
class StepScratch : public Step {
 public:
  void InitStep() override {
    Step::InitStep();
    // The place has to be remembered before the tool is moved aside, since ShowTool brings it back
    // there.
    startPosition = _draggable->Position();
    _draggable->SetPosition({kOutOfView, startPosition.y, startPosition.z});
  }

  void StartStep() override {
    Step::StartStep();
    scratchWithDraggable->Setup();
    scratchWithDraggable->SetOffSet();
    progressBar->SetActive(true);
    Surface().OnProgress.Add(this, &StepScratch::OnProgressCallback);
    // Let go on its way in, by the finger or by a pause, it would return to where it waited.
    _draggable->SetInteractable(false);
    ShowTool({this, [this] { _draggable->ResetStartPosition(); }});
  }

 protected:
  static constexpr float kOutOfView = 15;

  virtual void ShowTool(Callback<> onCompleted) {
    Move(*_draggable, startPosition, 0.5f).OnComplete(std::move(onCompleted));
  }
  virtual void HideTool(Callback<> onCompleted) {
    auto hide = [this, onCompleted] {
      _draggable->Object().SetActive(false);
      onCompleted();
    };
    MoveX(*_draggable, kOutOfView, 0.5f).OnComplete({this, hide});
  }

  void OnBeginDragCallback() override {
    if (effect) effect->Play();
  }
  void OnEndDragCallback() override {
    if (effect) effect->Stop();
  }

  virtual void OnProgressCallback(float progress) {
    // A card in Restore mode counts down as it is worked on, so a progress of 0.2 means 0.8 done.
    // From 0.95 on the bar shows full, but that alone doesn't end the step.
    float done = Surface().Mode() == EScratch::Restore ? 1 - progress : progress;
    progressBar->SetProgress(done >= 0.95f ? 1 : done);
  }

  void Finish() override {
    Step::Finish();
    progressBar->SetProgress(1);
    // The finger may still hold the tool when the step finishes, so the release is announced by
    // hand before the tool is disabled.
    _draggable->OnEndDrag.Raise();
    // A return to the start position would work against HideTool, which moves the tool out of
    // view.
    _draggable->SetCantBack();
    _draggable->Disable();
    Vessar::Disarm(*_draggable);
    HideTool({});
    progressBar->SetActive(false);
    Surface().OnProgress.Remove(this, &StepScratch::OnProgressCallback);
    if (effect) effect->Stop();
  }

  // Progress is read from the first card alone, so the list must hold one by the time StartStep
  // asks for it.
  ScratchCard& Surface() const { return *scratchWithDraggable->CardList().at(0); }

  Ref<CleanHeadphone::ScratchWithDraggable> scratchWithDraggable;
  Ref<Effect> effect;
  Ref<LevelMatcha::ProgressBar> progressBar;
  Vec3 startPosition;

  BOOST_DESCRIBE_CLASS(StepScratch, (Step), (), (scratchWithDraggable, effect, progressBar), ())
};
CONTENT_TYPE(StepScratch);

// They hang, and fall one after another.
class WaterDrops : public Component {
 public:
  void SetSprite(Image sprite) {
    for (const auto& drop : _waterDrops) drop->SetImage(sprite);
  }

  void Drop() {
    // An earlier fall still running would hide drops that this one has just shown.
    _sequence.Kill();
    Sequence falls(*this);
    for (const auto& drop : _waterDrops) {
      drop->Object().SetActive(true);
      drop->SetLocalPosition({drop->LocalPosition().x, 0, drop->LocalPosition().z});
      // The falls are chained: each drop waits half a second, falls for one and is hidden, so
      // three drops take 4.5 seconds. The callback holds its own copy of the reference, as the
      // loop is long over when it runs.
      falls.Wait(0.5f).Then(MoveY(*drop, -4, 1)).Call({this, [drop] { drop->Object().SetActive(false); }});
    }
    _sequence = falls;
  }

 private:
  std::vector<Ref<Picture>> _waterDrops;
  Tween _sequence;

  BOOST_DESCRIBE_CLASS(WaterDrops, (Component), (), (), (_waterDrops))
};
CONTENT_TYPE(WaterDrops);

class StepShower : public StepScratch {
 public:
  void StartStep() override {
    StepScratch::StartStep();
    _waterDrops->SetSprite(_waterSprite);
    if (_waterBeforeSr) Fade(*_waterBeforeSr, 0, 0.5f);
  }

 protected:
  void Finish() override {
    StepScratch::Finish();
    _waterDrops->Drop();
  }

 private:
  Ref<Picture> _waterBeforeSr;
  Ref<Picture> _waterSr;
  Ref<WaterDrops> _waterDrops;
  Image _waterSprite;

  BOOST_DESCRIBE_CLASS(StepShower, (StepScratch), (), (),
                       (_waterBeforeSr, _waterSr, _waterDrops, _waterSprite))
};
CONTENT_TYPE(StepShower);

}  // namespace Quilmar::LevelSheep
