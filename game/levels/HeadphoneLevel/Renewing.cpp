// New covers, slime for the band, fresh paint, and a look at the result.
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/condition/ConditionStep.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/group/Trays.h"
#include "game/shell/level/HeartHandler.h"

namespace Quilmar::CleanHeadphone {
namespace {

// Refits the headphones in steps: covers are dragged to their cups, slime is laid on the band,
// paint is applied and the result is shown. The steps that have a tray park it on waking and keep
// the place it returns, slide it in there on starting and send it out at the end. For covers and
// slime the drag callbacks only note what is held, and OnFrame does the fitting through
// IsBroughtTo. That test passes when the way to the place is under 1, or else when the thing lies
// on the place's picture, so a place needs a Picture as soon as the thing is further off.
bool IsBroughtTo(const SceneObject& thing, const SceneObject& place) {
  return WayTo(thing, place) < 1 || LiesOn(thing, *place.Get<Picture>());
}

}  // namespace

// Each cover fits only its own cup.
class StepWearCover : public Vessar::ConditionStep {
 public:
  // Puts the clean whole in place of the dirty parts before the tray comes. Each handler holds its
  // own copy of the cover's Ref, so the callbacks know which cover was taken or let go.
  void StartStep() override {
    ConditionStep::StartStep();
    _dirtyLeft->SetActive(false);
    _dirtyRight->SetActive(false);
    _headphonePhase2->SetActive(true);
    _headphoneRight->SetActive(false);
    ShowTool();
    for (const Cover& cover : _covers) {
      cover->OnBeginDrag.Add(this, [this, cover] { OnBeginDragCallback(cover); });
      cover->OnEndDrag.Add(this, [this, cover] { OnEndDragCallback(cover); });
    }
  }

  // ShowTool slides back to the x that is kept here, so waking has to come before starting.
  void OnWake() override { _defaultToolPos = Trays::Park(*_box); }
  // Tests the held cover against the place with the same index, so cover 1 can only fit at place
  // 1. The at() throws if there are fewer places than covers.
  void OnFrame() override {
    if (!_currentCover) return;
    SceneObject& target = *_coverPositions.at(IndexOf(_currentCover));
    if (!IsBroughtTo(*_currentCover, target)) return;
    // Emptied before the cover is disabled. An end of drag that arrives from now on no longer
    // matches, so the cover keeps its unwrapped picture, and the next frame has nothing to fit.
    Vessar::Draggable& cover = *std::exchange(_currentCover, {});
    AudioManager::Instance().PlaySound(ESound::Attach);
    // As a child of the headphones the cover goes along whenever they move.
    cover.Object().SetParent(&*_headphonePhase2);
    cover.SetPosition(target.Position());
    PunchScale(cover, {0.1f, 0.1f, 0.1f}, 0.36f, 1, 1);
    cover.SetCantBack();
    cover.Disable();
    target.SetActive(false);
    // With two covers the first fit gives 1 and the step goes on; the second gives 2 and ends it.
    if (++_coverCount == std::ssize(_covers)) EndStep();
  }

 private:
  using Cover = Ref<Vessar::Draggable>;

  void Finish() override {
    HideTool();
    ConditionStep::Finish();
  }
  void ShowTool() {
    HeartHandler::Instance().ReadyForNextStep();
    KillTweens(*_box);
    // Runs when the tray has arrived. Start positions taken earlier would belong to a tray that is
    // still on its way.
    auto unlock = [this] {
      for (const Cover& cover : _covers) cover->ResetStartPosition();
    };
    MoveX(*_box, _defaultToolPos.x, 0.5f).Local().OnComplete({this, unlock});
  }
  void HideTool() { Trays::SlideOut(*_box); }

  // Gives _covers.size() for a cover that is not in the list, so the result needs a check before
  // it is used as an index.
  size_t IndexOf(const Cover& cover) const { return std::ranges::find(_covers, cover) - _covers.begin(); }
  void OnBeginDragCallback(Cover draggable) {
    // A cover without an unwrapped picture is not taken as held, so OnFrame never fits it.
    if (IndexOf(draggable) >= _coverSprites.size()) return;
    _currentCover = draggable;
    Picture& look = *draggable->Object().Get<Picture>();
    // One saved picture is enough, since one cover is held at a time. OnEndDragCallback puts it
    // back when the cover is dropped short of its place.
    _currentSprite = look.Image();
    look.SetImage(_coverSprites[IndexOf(draggable)]);
  }
  // A pause lets go of the one on the tray too, which must keep its own picture.
  void OnEndDragCallback(Cover draggable) {
    if (draggable != _currentCover) return;
    _currentCover = {};
    draggable->Object().Get<Picture>()->SetImage(_currentSprite);
  }

  Ref<SceneObject> _headphonePhase2;
  Ref<SceneObject> _headphoneRight;
  Ref<SceneObject> _dirtyRight;
  Ref<SceneObject> _dirtyLeft;
  Ref<SceneObject> _box;
  std::vector<Cover> _covers;
  std::vector<Image> _coverSprites;               // unwrapped
  std::vector<Ref<SceneObject>> _coverPositions;  // each is hidden when it has its cover
  Cover _currentCover;
  Image _currentSprite;
  Vec3 _defaultToolPos;
  int _coverCount = 0;

  BOOST_DESCRIBE_CLASS(StepWearCover, (Vessar::ConditionStep), (), (),
                       (_headphonePhase2, _headphoneRight, _dirtyRight, _dirtyLeft, _box, _covers,
                        _coverSprites, _coverPositions))
};
CONTENT_TYPE(StepWearCover);

// A tap on the step's own collider opens the tub. Laid on the band, the slime spreads and lifts the crumbs.
class StepSlime : public Vessar::ConditionStep {
 public:
  // The slime is reached in a fixed order: the tray arrives and switches the collider on, a tap
  // removes the lid, and only then can the slime be dragged.
  void StartStep() override {
    ConditionStep::StartStep();
    _tool->SetInteractable(false);
    _tool->OnBeginDrag.Add(this, &StepSlime::OnBeginDragCallback);
    _tool->OnEndDrag.Add(this, &StepSlime::OnEndDragCallback);
    ShowTool();
  }

  void OnWake() override {
    _defaultToolPos = Trays::Park(*_slimeBox, 5);
    // Off until the tray has arrived, so a tap during the slide does not open the tub.
    _collider->SetEnabled(false);
  }
  void OnColliderDown() override { HideLid(); }
  void OnFrame() override {
    if (!_isDragging || !IsBroughtTo(*_tool, *_headphone)) return;
    // Cleared first, so the laying down happens once and the pictures are not started again on the
    // next frame.
    _isDragging = false;
    _tool->Disable();
    _tool->SetPosition(_headphone->Position() + _offset);
    _headphone->SetActive(false);  // its mark
    StartChangingSprites();
  }

 private:
  void Finish() override {
    _tool->OnBeginDrag.Remove(this, &StepSlime::OnBeginDragCallback);
    _tool->OnEndDrag.Remove(this, &StepSlime::OnEndDragCallback);
    ConditionStep::Finish();
  }
  void OnBeginDragCallback() { _isDragging = true; }
  void OnEndDragCallback() { _isDragging = false; }

  void ShowTool() {
    HeartHandler::Instance().ReadyForNextStep();
    auto arrive = [this] {
      _tool->OnlyResetStartPosition();  // it stays locked under its lid
      _collider->SetEnabled(true);
    };
    MoveX(*_slimeBox, _defaultToolPos.x, 0.5f).Local().OnComplete({this, arrive});
  }
  void HideTool() { Trays::SlideOut(*_slimeBox, -5); }
  void HideLid() {
    AudioManager::Instance().PlaySound(ESound::Pry);
    // Switched off before the lid shrinks, so a second tap cannot start the opening again. The
    // slime is freed when the lid has gone.
    _collider->SetEnabled(false);
    Trays::ShrinkAway(*_slimeLid, 0, {this, [this] { _tool->SetInteractable(true); }});
  }

  void StartChangingSprites() {
    // Ends a run that may still be going, so two of them never change the same picture.
    _changeSpriteCoroutine.Stop();
    _changeSpriteCoroutine = StartRoutine(ChangeSprites());
    AudioManager::Instance().PlaySound(ESound::Slime);
  }
  // The scaling is not awaited and runs beside the first picture. Each picture stays for 0.8
  // seconds, the last one too, so four take 3.2 seconds before the crumbs vanish. The step ends
  // after the slime has shrunk, while the tray may still be sliding out. With no pictures the
  // crumbs go at once.
  Task ChangeSprites() {
    Scale(*_tool, 0.6f, 0.5f);
    AudioManager::Instance().PlaySound(ESound::Open_Box);
    for (const Image& sprite : _slimeSprites) {
      _tool->Object().Get<Picture>()->SetImage(sprite);
      co_await Seconds(0.8f);
    }
    _dirtySprite->SetActive(false);
    co_await Trays::ShrinkAway(*_tool, 0);
    HideTool();
    EndStep();
  }

  Ref<SceneObject> _slimeBox;
  Ref<SceneObject> _slimeLid;
  Ref<Collider> _collider = ".";
  Ref<Vessar::Draggable> _tool;
  Ref<SceneObject> _headphone;  // where the slime is wanted
  Vec3 _offset;                 // and where it then lies, from there
  Ref<SceneObject> _dirtySprite;
  std::vector<Image> _slimeSprites;
  Vec3 _defaultToolPos;
  bool _isDragging = false;
  Running _changeSpriteCoroutine;

  BOOST_DESCRIBE_CLASS(StepSlime, (Vessar::ConditionStep), (), (),
                       (_slimeBox, _slimeLid, _collider, _tool, _headphone, _offset, _dirtySprite,
                        _slimeSprites))
};
CONTENT_TYPE(StepSlime);

// The card is the faded coat; the new colour lies beneath it.
class StepPaintJar : public Vessar::ConditionStep {
 public:
  // The collider works only between here and Finish; OnWake switches it off, so the brush is not
  // noticed before its step.
  void StartStep() override {
    ConditionStep::StartStep();
    _checkCollider->SetEnabled(true);
    ShowTool();
  }

  void OnWake() override {
    _defaultToolPos = Trays::Park(*_box);
    _checkCollider->SetEnabled(false);
  }

 private:
  // Fills the card and then hides its object, so no faded coat stays visible on headphones that
  // are sliding out.
  void Finish() override {
    _scratchCardManager->Fill();
    _scratchCardManager->Object().SetActive(false);
    HideTool();
    HideHeadphone();
    _checkCollider->SetEnabled(false);
    ConditionStep::Finish();
  }
  void ShowTool() { Trays::SlideIn(*_box, _defaultToolPos.x, *_tool); }
  // The brush is sent home and disabled before the tray leaves, so it cannot be taken from a tray
  // that is on its way out.
  void HideTool() {
    _tool->ReturnToStartPosition();
    _tool->OnTimeout();
    _tool->Disable();
    Trays::SlideOut(*_box);
  }
  void HideHeadphone() { Trays::SlideOut(*_headphonePhase2, -6, 0.5f); }

  Ref<Vessar::Draggable> _tool;
  Ref<SceneObject> _box;
  Ref<ScratchCard> _scratchCardManager;
  Ref<SceneObject> _headphonePhase2;
  Ref<Collider> _checkCollider;  // around the headphones: it finds the brush that comes there
  Vec3 _defaultToolPos;

  BOOST_DESCRIBE_CLASS(StepPaintJar, (Vessar::ConditionStep), (), (),
                       (_tool, _box, _scratchCardManager, _headphonePhase2, _checkCollider))
};
CONTENT_TYPE(StepPaintJar);

class StepShowResult : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    // Parked while still hidden, so the headphones do not flash up at their final place before
    // they slide in.
    Trays::Park(*_headphonePhase1);
    _headphonePhase1->SetActive(true);
    for (const auto& grime : {_shadowSprite, _dirtySprite, _cobwebSprite}) grime->SetActive(false);
    // Present waits through a delay and a slide, one second in all, before it goes on, so its
    // EndStep comes well after the base StartStep below.
    Run(Present());
    ConditionStep::StartStep();
  }

  // Present fades the glow up from 0 and switches the effect on, so both have to begin dark.
  void OnWake() override {
    _glowSprite->SetAlpha(0);
    _blinkFX->SetActive(false);
  }

 private:
  Task Present() {
    co_await MoveX(*_headphonePhase1, 0, 0.5f).Local().Delay(0.5f);
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    _blinkFX->SetActive(true);
    // The number of loops is finite, so the wait ends and the step can finish.
    co_await Fade(*_glowSprite, 1, 0.5f).Loops(3, ELoop::BackAndForth);
    EndStep();
  }

  Ref<SceneObject> _headphonePhase1;
  Ref<SceneObject> _shadowSprite;
  Ref<SceneObject> _dirtySprite;
  Ref<SceneObject> _cobwebSprite;
  Ref<Picture> _glowSprite;
  Ref<SceneObject> _blinkFX;

  BOOST_DESCRIBE_CLASS(StepShowResult, (Vessar::ConditionStep), (), (),
                       (_headphonePhase1, _shadowSprite, _dirtySprite, _cobwebSprite, _glowSprite, _blinkFX))
};
CONTENT_TYPE(StepShowResult);

}  // namespace Quilmar::CleanHeadphone
