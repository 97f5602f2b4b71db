/*
 * Cleans an ear with a needle that is drawn through spots, tools that wipe a card, and tweezers
 * that carry pieces off. Each step puts its tool at a start point in InitStep, slides it in from
 * there in StartStep, and makes the place of arrival the one it returns to. The needle and
 * tweezers steps search a list of active spots and end when their count reaches its size. The
 * wiping and tweezers steps run a routine from Finish and call the base Finish at its end, so they
 * stay open until the tool has left.
 */
#include "game/kits/common/PlaySound.h"
#include "game/kits/condition/ScratchWithDraggable.h"
#include "game/levels/EarLevel/Moves.h"

namespace Level3::EarTreatment {
namespace {

// Angles about the z axis for a tool in the hand and for one let go, shared by the wiping tools
// and the tweezers.
constexpr float kHeldAngle = -65;
constexpr float kRestAngle = -20;

void Play(ESound sound) { AudioManager::Instance().PlaySound(sound); }

// The first one shown within reach; the list's size if there is none.
size_t FindNear(const std::vector<Ref<SceneObject>>& points, Vec3 place, float reach) {
  // The order of the list decides, not nearness: with points 0.4 and 0.1 away and a reach of 0.5,
  // the first in the list is taken. Inactive points are passed over, which keeps finished ones out
  // of the search.
  auto isNear = [&](const auto& point) {
    return point->IsActive() && FlatDistance(point->Position(), place) <= reach;
  };
  return std::ranges::find_if(points, isNear) - points.begin();
}

}  // namespace

// ---- The needle

class Needle : public Vessar::Draggable {
 public:
  void OnHide() {
    for (const auto& sprite : {_needleSprite, _needleBack}) {
      // An earlier fade that still runs would work against the new one.
      KillTweens(*sprite);
      Fade(*sprite, 0, 0.5f).Delay(1.5f);
    }
  }
  // The fade ends in the same frame, and mustn't have the last word.
  void OnShow() {
    for (const auto& sprite : {_needleSprite, _needleBack}) {
      KillTweens(*sprite);
      sprite->SetTint({1, 1, 1, 1});
    }
  }
  bool GetIsDragging() const { return IsDragging(); }
  // With its blade or its handle.
  bool Covers(Vec3 place) const {
    // The area is the picture's own, widened by 0.4 in each direction in total: a picture of 1 by
    // 3 covers 1.4 by 3.4 about the same centre.
    const Bounds seen = _needleSprite->WorldBounds();
    return Bounds::Around(seen.Center(), seen.Size() + Vec2(0.4f, 0.4f)).Contains(place);
  }

 private:
  Ref<Picture> _needleSprite;
  Ref<Picture> _needleBack;

  BOOST_DESCRIBE_CLASS(Needle, (Vessar::Draggable), (), (), (_needleSprite, _needleBack))
};
CONTENT_TYPE(Needle);

// Brought to a spot with its tip, or let go over one, the needle draws its thread through it by itself.
class StepCleanOutside1 : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    _needleBox->SetLocalPosition(_startPoint->LocalPosition());
    _needleBox->SetActive(false);
    for (const auto& mask : _maskList) mask->SetActive(false);
    ConditionStep::InitStep();
  }
  void StartStep() override {
    ConditionStep::StartStep();
    _needle->OnEndDrag.Add(this, &StepCleanOutside1::ThreadBeneath);
    _needleBox->SetActive(true);
    // Taken only after the slide; before it, the place to return to would be the one the needle
    // came in from.
    SlideTo(*_needleBox, 0, 0.5f).OnComplete({this, [this] { _needle->ResetStartPosition(); }});
    for (const auto& indicator : _indicators) {
      indicator->SetActive(true);
      // The turning has no end of its own, so SetupNeedle has to kill it when it hides the
      // indicator.
      TurnBy(*indicator, 360, 5).Ease(EEase::Linear).Loops(-1);
    }
  }
  void OnFrame() override {
    // When all the spots are done, the count keeps a drag from starting another search.
    if (!_needle->IsDragging() || _indexCount >= _dirtyPoints.size()) return;
    _currentIndex = FindNear(_dirtyPoints, _needle->Position(), 0.5f);
    if (_currentIndex < _dirtyPoints.size()) Run(SetupNeedle());
  }

 private:
  void ThreadBeneath() {
    if (!_needle->IsDragging()) return;
    // A more generous test than the one in OnFrame: on release the whole picture counts, not just
    // the needle's position.
    auto isBeneath = [&](const auto& spot) { return spot->IsActive() && _needle->Covers(spot->Position()); };
    _currentIndex = std::ranges::find_if(_dirtyPoints, isBeneath) - _dirtyPoints.begin();
    if (_currentIndex < _dirtyPoints.size()) Run(SetupNeedle());
  }

  Task SetupNeedle() {
    // The three are fetched before the first wait, because _currentIndex is a field that the next
    // search overwrites. The lists are paired by index, and at() throws if there are fewer masks
    // or indicators than spots.
    SceneObject& spot = *_dirtyPoints[_currentIndex];
    SceneObject& mask = *_maskList.at(_currentIndex);
    SceneObject& indicator = *_indicators.at(_currentIndex);
    _needle->SetInteractable(false);
    _needle->SetCantBack();  // the release that may have led here would send it home
    KillTweens(indicator);
    indicator.SetActive(false);
    Vec3 place = spot.Position();
    // The needle may already be on its way home, and that tween would fight the move below.
    KillTweens(_needle->Object());
    // The needle lines up 1 to the left of the spot and is later drawn to 5 on its right: for a
    // spot at x = 2 it goes from 1 to 7.
    co_await Move(*_needle, {place.x - 1, place.y, 0}, 0.5f);
    mask.SetActive(true);
    co_await Seconds(0.5);
    Play(ESound::EarTreament_Needle_Cleaning);
    // Timed to fit in the 2 seconds of the pull below: the spot shrinks between 1 and 1.5 seconds,
    // and the needle fades between 1.5 and 2.
    Scale(spot, 0, 0.5f).Delay(1);
    _needle->OnHide();
    co_await MoveX(*_needle, place.x + 5, 2);
    mask.SetActive(false);
    // Must come before the needle is freed, since both searches go by what is active and would
    // find this spot again.
    spot.SetActive(false);
    _needle->SetInteractable(true);
    _needle->SetCanBack();
    _needle->OnTimeout();
    _needle->OnShow();
    if (++_indexCount == _dirtyPoints.size()) EndStep();
  }

  void Finish() override {
    _needle->SetInteractable(false);
    // The box shrinks on its own, while the base finishes at once; the wiping steps wait for their
    // tool instead.
    ShrinkAway(*_needleBox).OnComplete({this, [this] { _needleBox->SetActive(false); }});
    Play(ESound::EarTreament_Sound_Relax);
    ConditionStep::Finish();
  }

  Ref<SceneObject> _needleBox;
  Ref<Needle> _needle;
  Ref<SceneObject> _startPoint;
  std::vector<Ref<SceneObject>> _dirtyPoints;
  std::vector<Ref<SceneObject>> _maskList;
  std::vector<Ref<SceneObject>> _indicators;
  // The number of spots done, not a place in the lists, as the spots can be taken in any order.
  size_t _indexCount = 0;
  size_t _currentIndex = 0;

  BOOST_DESCRIBE_CLASS(StepCleanOutside1, (Vessar::ConditionStep), (), (),
                       (_needleBox, _needle, _startPoint, _dirtyPoints, _maskList, _indicators))
};
CONTENT_TYPE(StepCleanOutside1);

// ---- Wiping

// A tool slides in and wipes a card. A helper on the card counts the step's condition.
class WipeStep : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    _tool->SetLocalPosition(_startPoint->LocalPosition());
    ConditionStep::InitStep();
  }
  void StartStep() override {
    ConditionStep::StartStep();
    _tool->OnBeginDrag.Add(this, &WipeStep::OnBeginDragCallback);
    _tool->OnEndDrag.Add(this, &WipeStep::OnEndDragCallback);
    _card->OnProgress.Add(this, &WipeStep::OnProgress);
    OnShowTool();
  }

 protected:
  // The base Finish is left to End. Until the tool has gone the step isn't finished, which takes
  // 0.8 seconds and the shrinking.
  void Finish() override { Run(End()); }
  virtual void PlayEndSound() { Play(ESound::EarTreament_Sound_Pain); }

 private:
  void OnShowTool() {
    SlideTo(*_tool, 0, 0.5f).OnComplete({this, [this] {
                                           _tool->ResetStartPosition();
                                           _tool->SetScratchOffset(_centeringOffset, *_scratchWithDraggable);
                                         }});
  }
  void OnBeginDragCallback() { _tool->Object().SetLocalAngles({0, 0, kHeldAngle}); }
  void OnEndDragCallback() { _tool->Object().SetLocalAngles({0, 0, kRestAngle}); }
  // The progress is used as the opacity itself, so at 0.25 the mask is a quarter visible.
  void OnProgress(float progress) { dirtyMask->SetAlpha(progress); }

  Task OnHideTool() {
    _tool->OnTimeout();
    _tool->Lock();
    co_await ShrinkAway(*_tool).Delay(0.3f);
    _tool->Object().SetActive(false);
  }

  Task End() {
    // Removed before Fill, so that no progress it may report reaches dirtyMask, which keeps the
    // opacity of the last stroke.
    _card->OnProgress.Remove(this, &WipeStep::OnProgress);
    _card->SetInput(false);
    _card->Fill();
    co_await Seconds(0.5);
    // From here on a pick no longer tilts the tool. The other listener stays until the tool has
    // gone, so a drag that is still under way can bring it back to its rest angle.
    _tool->OnBeginDrag.Remove(this, &WipeStep::OnBeginDragCallback);
    co_await OnHideTool();
    _tool->OnEndDrag.Remove(this, &WipeStep::OnEndDragCallback);
    PlayEndSound();
    ConditionStep::Finish();
  }

  Ref<Vessar::Draggable> _tool;
  Ref<Vessar::ScratchWithDraggable> _scratchWithDraggable;
  Ref<SceneObject> _startPoint;
  Ref<ScratchCard> _card;
  Ref<Picture> dirtyMask;  // shows as much as the card has lost
  Vec2 _centeringOffset;

  BOOST_DESCRIBE_CLASS(WipeStep, (Vessar::ConditionStep), (), (),
                       (_tool, _scratchWithDraggable, _startPoint, _card, dirtyMask, _centeringOffset))
};

// Behaves just as WipeStep does; StepCleanOutside3 builds on it.
class StepCleanOutside2 : public WipeStep {
  BOOST_DESCRIBE_CLASS(StepCleanOutside2, (WipeStep), (), (), ())
};
CONTENT_TYPE(WipeStep);
CONTENT_TYPE(StepCleanOutside2);

class StepCleanOutside3 : public StepCleanOutside2 {
  void Finish() override {
    // Only starts the slide. The ear sets off after half a second, which is also how long End
    // waits before it sends the tool away, so both leave together.
    HideEar();
    StepCleanOutside2::Finish();
  }
  void HideEar() {
    // The ear goes off on the negative side, while StepCleanInside1 brings the inner view in from
    // the positive one.
    SlideTo(*_ear, -kOffScreen, 0.5f).Delay(0.5f).OnComplete({this, [this] { _ear->SetActive(false); }});
  }

  Ref<SceneObject> _ear;

  BOOST_DESCRIBE_CLASS(StepCleanOutside3, (StepCleanOutside2), (), (), (_ear))
};
CONTENT_TYPE(StepCleanOutside3);

class StepCleanInside2 : public WipeStep {
  BOOST_DESCRIBE_CLASS(StepCleanInside2, (WipeStep), (), (), ())
};
CONTENT_TYPE(StepCleanInside2);

class StepCleanInside3 : public StepCleanInside2 {
  // End calls this when the tool has gone; apart from the sound, this step runs like the other
  // wiping steps.
  void PlayEndSound() override { Play(ESound::EarTreament_Sound_Relax); }

  BOOST_DESCRIBE_CLASS(StepCleanInside3, (StepCleanInside2), (), (), ())
};
CONTENT_TYPE(StepCleanInside3);

// ---- The tweezers

class Tweezers : public Vessar::Draggable {
 public:
  void PickUp() { TurnArm(2); }
  void Drop() { TurnArm(0); }
  bool GetIsDragging() const { return IsDragging(); }

 private:
  void TurnArm(float angle) {
    // Carry calls PickUp in each frame of a carry, so without this the turns would pile up on the
    // arm.
    KillTweens(*_tweezer1);
    Turn(*_tweezer1, angle, 0.3f).Local();
  }

  Ref<SceneObject> _tweezer1;
  Ref<SceneObject> _tweezer2;  // stands still

  BOOST_DESCRIBE_CLASS(Tweezers, (Vessar::Draggable), (), (), (_tweezer1, _tweezer2))
};
CONTENT_TYPE(Tweezers);

// A piece is gone once it is pulled far enough from the canal's middle, or let go.
class StepCleanInside1 : public Vessar::ConditionStep {
 public:
  void InitStep() override {
    _tool->SetLocalPosition(_startPoint->LocalPosition());
    _tool->Object().SetActive(false);
    // Put aside by kOffScreen, from where ShowInsideEar slides it to 0 when the step starts.
    _earInside->SetLocalPosition((_earInside->LocalPosition().XY() + Vec2(kOffScreen, 0)));
    _earInside->SetActive(false);
    for (const auto& piece : _dirtyPoints) piece->SetActive(false);
    ConditionStep::InitStep();
  }
  void StartStep() override {
    ConditionStep::StartStep();
    _earInside->SetActive(true);
    ShowInsideEar();
    _tool->OnBeginDrag.Add(this, &StepCleanInside1::OnBeginDragCallback);
    _tool->OnEndDrag.Add(this, &StepCleanInside1::OnEndDragCallback);
    OnShowTool();
    for (const auto& piece : _dirtyPoints) piece->SetActive(true);
  }
  void ShowInsideEar() { SlideTo(*_earInside, 0, 0.5f); }

  void OnFrame() override {
    if (!_tool->IsDragging() || _indexCount >= _dirtyPoints.size()) return;
    // With a piece in hand no other is looked for. A piece that is found in this frame is carried
    // from the next one on.
    if (_currentDirty) return Carry();
    // The reach is measured from the holder, where the piece will hang, and not from the tool's
    // own position.
    size_t found = FindNear(_dirtyPoints, _dirtyHolder->Position(), 0.3f);
    if (found < _dirtyPoints.size()) _currentDirty = _dirtyPoints[found];
  }

 private:
  void OnShowTool() {
    _tool->Object().SetActive(true);
    SlideTo(*_tool, 0, 0.5f).OnComplete({this, [this] { _tool->ResetStartPosition(); }});
  }
  void OnBeginDragCallback() { _tool->Object().SetLocalAngles({0, 0, kHeldAngle}); }
  void OnEndDragCallback() {
    _tool->Object().SetLocalAngles({0, 0, kRestAngle});
    // A piece that is let go counts as removed, wherever it is; an empty release only turns the
    // tool.
    if (_currentDirty) DropDirty();
  }

  void Carry() {
    _tool->PickUp();
    // The exchange gives back the old value, so attaching, sound and buzz happen in the first
    // frame of a carry only. DropDirty clears the flag for the next piece.
    if (!std::exchange(_isPlaySound, true)) {
      _currentDirty->SetParent(&*_dirtyHolder);
      // The zero is relative to the new parent: the piece jumps to the holder and then follows the
      // tool.
      _currentDirty->SetLocalPosition({});
      _tweezerSound->Play();
      Buzz();
    }
    // Far enough from the middle, the piece goes although the finger still holds, and the same
    // drag can take the next one.
    if (FlatDistance(_currentDirty->Position(), _earInside->Position()) > 1.5f) DropDirty();
  }

  void DropDirty() {
    _isPlaySound = false;
    _tool->Drop();
    // The field is emptied before the step can end, so neither a further frame nor the release can
    // count the same piece twice.
    std::exchange(_currentDirty, nullptr)->SetActive(false);
    if (++_indexCount == _dirtyPoints.size()) EndStep();
  }

  void Finish() override { Run(End()); }

  Task End() {
    // Leaves half a second between the last piece and the tool's exit.
    co_await Seconds(0.5);
    _tool->OnTimeout();
    _tool->Disable();
    co_await ShrinkAway(*_tool).Delay(0.3f);
    _tool->Object().SetActive(false);
    // The listeners stay until the tool is hidden. A late release does no harm to the count, since
    // _currentDirty is null by then and only the angle changes.
    _tool->OnBeginDrag.Remove(this, &StepCleanInside1::OnBeginDragCallback);
    _tool->OnEndDrag.Remove(this, &StepCleanInside1::OnEndDragCallback);
    Play(ESound::EarTreament_Sound_Relax);
    ConditionStep::Finish();
  }

  Ref<SceneObject> _earInside;
  Ref<Tweezers> _tool;
  Ref<SceneObject> _dirtyHolder;
  Ref<SceneObject> _startPoint;
  Ref<PlaySound> _tweezerSound;
  std::vector<Ref<SceneObject>> _dirtyPoints;
  size_t _indexCount = 0;
  // Null while the tweezers are empty, which is how OnFrame tells searching from carrying.
  Ref<SceneObject> _currentDirty;
  // True once the held piece hangs on the holder, so it guards the attaching as well as the sound.
  bool _isPlaySound = false;

  BOOST_DESCRIBE_CLASS(StepCleanInside1, (Vessar::ConditionStep), (ShowInsideEar), (),
                       (_earInside, _tool, _dirtyHolder, _startPoint, _tweezerSound, _dirtyPoints))
};
CONTENT_TYPE(StepCleanInside1);

}  // namespace Level3::EarTreatment
