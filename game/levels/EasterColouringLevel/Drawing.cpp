/*
 * Runs the colouring of an egg, from picking a pencil to sliding the finished egg away. A tapped
 * pencil sends its id through the static `Pencil::OnPick`, and regions remember it until they are
 * pressed and compare it with their own. The right pencil makes a region raise `OnPickCorrect`,
 * upon which its `DrawingScratch` opens that card for input; letting go closes the cards and
 * counts a finished region. When every group of a `Drawing` is done, the egg leaves and the step
 * ends. `DrawingHelp` only reads this state to place its two signs.
 */
#include "engine/base/Log.h"
#include "engine/draw/Shapes.h"
#include "engine/touch/Collider.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/LevelRest.h"
#include "game/framework/UIManager.h"
#include "game/kits/common/Cards.h"
#include "game/kits/common/ScratchWatch.h"
#include "game/kits/phase/StepBase.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace EasterColouringLevel {

static bool IsOverUi() { return UIManager::Instance().IsPointerOverUIObject(); }

// The pencil that was tapped last stands out of its row. Ids begin with 1: 0 is no pencil.
class Pencil : public Component {
 public:
  // Shared by all pencils and regions, so a pencil also hears when another is picked and can step
  // back. Being static it outlives its listeners, which is why they remove themselves in
  // `OnDisabled`.
  static inline Event<int> OnPick;
  // Raised only when a pencil leaves the row, not when the one already out is tapped again.
  Event<> OnPickup;

  void OnClick() { OnPick.Raise(_id); }
  int Id() const { return _id; }
  bool IsTaken() const { return _isMoveY; }

  void CheckPencil(int id) {
    if (id != _id) {
      MoveY(*this, _initPositionY, 0.2f).Local().Replace();
      _isMoveY = false;
      return;
    }
    // Sets the flag and reads its old value in one go: a second tap on the pencil that is out
    // gives no sound and no event.
    if (std::exchange(_isMoveY, true)) return;
    AudioManager::Instance().PlaySound(ESound::CleanSofa_PickMushroom);
    OnPickup.Raise();
    // Counted from the height stored at wake, not from the present one, so quick taps in mid-glide
    // cannot make the pencil drift. A row at 1.0 always lifts to 1.5.
    MoveY(*this, _initPositionY + 0.5f, 0.3f).Local().Replace();
  }

  void OnWake() override {
    OnPick.Add(this, &Pencil::CheckPencil);
    _initPositionY = LocalPosition().y;
  }
  void OnDisabled() override { OnPick.Remove(this, &Pencil::CheckPencil); }
  void OnColliderDown() override {
    if (!IsOverUi()) OnClick();
  }

 private:
  int _id = 0;
  float _initPositionY = 0;
  bool _isMoveY = false;

  BOOST_DESCRIBE_CLASS(Pencil, (Component), (OnPickup, OnClick), (), (_id))
};
CONTENT_TYPE(Pencil);

// Lies over the egg until a pencil is taken: a tap with an empty hand costs no heart, and points at the row.
class HandleStartEgg : public Component {
 public:
  void OnPick() {
    Log::Info("Pick");
    _isFirstPick = true;
    // Takes the cover away, so that touches reach the egg beneath.
    Object().SetActive(false);
  }

  void OnWake() override {
    for (const auto& pencil : _listPencil) pencil->OnPickup.Add(this, &HandleStartEgg::OnPick);
  }
  void OnColliderDown() override {
    // The exchange stands last so that the flag is set only when a pulse really starts; a tap
    // during the pulse is ignored.
    if (IsOverUi() || _isFirstPick || std::exchange(_isCanPick, true)) return;
    // Four runs of 0.2 seconds, 0.8 in all. The even number brings the row back to its own size.
    Scale(*_groupTool, 1.05f, 0.2f)
        .Loops(4, ELoop::BackAndForth)
        .Ease(EEase::Linear)
        .OnComplete({this, [this] { _isCanPick = false; }});
  }

 private:
  Ref<Collider> _collider = ".";
  Ref<SceneObject> _groupTool;
  std::vector<Ref<Pencil>> _listPencil;
  bool _isFirstPick = false;
  bool _isCanPick = false;  // the row is pulsing

  BOOST_DESCRIBE_CLASS(HandleStartEgg, (Component), (), (), (_collider, _groupTool, _listPencil))
};
CONTENT_TYPE(HandleStartEgg);

// One region of an egg. It judges the pencil, and is lifted while the right one presses it.
class DrawWrongCorrect : public Component {
 public:
  Event<ScratchCard&> OnPickCorrect;
  Event<> OnPickWrong;
  Event<ScratchCard&> MouseUp;

  void OnPickPnecil(int id) { _idPencil = id; }
  void SetIsDone(bool isDone) { _isDone = isDone; }
  void Unlock() { _collider->SetEnabled(true); }
  // A region that is not yet unlocked counts as not wanting one, just like a finished region.
  bool WantsPencil() const { return !_isDone && _collider->IsEnabled(); }
  bool WantsPencilInHand() const { return WantsPencil() && _idPencil == _id; }
  int Id() const { return _id; }
  // Needs at least one sprite in the list, because `front` of an empty vector is undefined.
  Vec3 SignPosition() const { return _spriteTutorial.front()->Position(); }

  void IsCheck(int id) {
    if (_isDone) return;
    // Region 2 pressed with pencil 3 costs a heart. So does any press while `_idPencil` is still
    // 0, which no pencil uses; `HandleStartEgg` lies over the egg until the first pick.
    if (id != _id) {
      Log::Info("Wrong");
      HeartHandler::Instance().Wrong();
      return OnPickWrong.Raise();
    }
    // A further press before the drop is ignored, so one stroke cannot be praised twice.
    if (std::exchange(_isScale, true)) return;
    Log::Info("Correct");
    HeartHandler::Instance().Correct();
    Lift(50, 2, 1.2f);
    if (_scratchCardManager) OnPickCorrect.Raise(*_scratchCardManager);
  }

  // The next stroke may begin while it still sinks.
  void OnDropPencil() {
    Lift(0, 0, 1);
    _isScale = false;
  }

  void HideSprite() {
    // Without its collider the region also stops wanting a pencil, which takes it out of
    // `DrawingHelp` and of open strokes.
    _collider->SetEnabled(false);
    for (const auto& sprite : _spriteTutorial) sprite->SetEnabled(false);
  }

  void OnWake() override {
    Pencil::OnPick.Add(this, &DrawWrongCorrect::OnPickPnecil);
    // Stored before the first lift, as `Lift` adds to it.
    _sortingBase = _sortingGroup->Order();
    if (_bgWhite) _sortingBaseBgWhite = _bgWhite->Order();
  }
  void OnDisabled() override { Pencil::OnPick.Remove(this, &DrawWrongCorrect::OnPickPnecil); }
  void OnColliderDown() override {
    if (!IsOverUi()) IsCheck(_idPencil);
  }
  // Over the interface too, or the card would go on taking colour from any pencil.
  void OnColliderUp() override {
    OnDropPencil();
    if (_scratchCardManager) MouseUp.Raise(*_scratchCardManager);
  }

 private:
  void Lift(int orders, int whiteOrders, float scale) {
    // Set from the stored base rather than from the current order, so lifts do not add up: base 3
    // goes to 53 and back to 3.
    _sortingGroup->SetOrder(_sortingBase + orders);
    if (_bgWhite) _bgWhite->SetOrder(_sortingBaseBgWhite + whiteOrders);
    // The sinking of the last stroke may still be running and would work against the new scale.
    _scaleTween.Kill();
    _scaleTween = Scale(*this, scale, 0.3f);
  }

  int _id = 0;
  Ref<Picture> _bgWhite;
  Ref<DrawGroup> _sortingGroup = ".";
  Ref<ScratchCard> _scratchCardManager;
  std::vector<Ref<Picture>> _spriteTutorial;
  Ref<Collider> _collider = ".";
  int _sortingBase = 0;
  int _sortingBaseBgWhite = 0;
  int _idPencil = 0;
  bool _isScale = false;
  bool _isDone = false;
  Tween _scaleTween;

  BOOST_DESCRIBE_CLASS(DrawWrongCorrect, (Component), (OnPickWrong, SetIsDone), (),
                       (_id, _bgWhite, _sortingGroup, _scratchCardManager, _spriteTutorial, _collider,
                        _isDone))
};
CONTENT_TYPE(DrawWrongCorrect);

// On a region's card: the pencil is heard only while colour comes out of it.
class PencilSound : public ScratchWatch {
 public:
  PencilSound() { _burstSeconds = 0.35f; }

 protected:
  void OnProgress(float progress) override { Sound(progress); }
  void Count() override {}  // its group counts the region

  BOOST_DESCRIBE_CLASS(PencilSound, (ScratchWatch), (), (), ())
};
CONTENT_TYPE(PencilSound);

// A group of regions: only the pressed one takes colour, and it counts when the finger lets go. A stroke that
// began beside them all, or on a pencil, belongs to the region it comes to first that wants this pencil.
class DrawingScratch : public Component {
 public:
  Event<> OnDoneSingleScratch;
  Event<> OnPick;
  Event<> OnDrop;
  std::vector<Ref<ScratchCard>> ScratchList;
  std::vector<Ref<DrawWrongCorrect>> ListBorderDraw;  // in the order of their cards
  bool IsDone = false;

  void Init() {
    // Meant to be called once per group, since each call adds the listeners. A region is unlocked
    // after they are in place, so no press goes unheard.
    for (const auto& outline : ListBorderDraw) {
      outline->OnPickCorrect.Add(this, &DrawingScratch::OnDrawCorrect);
      outline->OnPickWrong.Add(this, &DrawingScratch::OnDrawWrong);
      outline->MouseUp.Add(this, &DrawingScratch::OnMouseUp);
      outline->Unlock();
    }
  }

  void OnFrame() override {
    // A press that lands on a region is judged by that region itself. Only a stroke that began
    // elsewhere stays open, looking for one.
    if (Pointer::IsDown()) _isStrokeOpen = !Pressed();
    if (!Pointer::IsHeld() || Pointer::IsTaken()) {
      _isStrokeOpen = false;
      // The region was entered by a call from here, not by a press of its own, so its release has
      // to be passed on as well. The exchange empties `_entered`, which makes this happen once.
      if (Ref<DrawWrongCorrect> entered = std::exchange(_entered, {})) entered->OnColliderUp();
      return;
    }
    Ref<DrawWrongCorrect> region = _isStrokeOpen ? Pressed() : Ref<DrawWrongCorrect>();
    // Tested before the region is told: gliding over a finished region, or one for another pencil,
    // costs no heart and leaves the stroke open.
    if (!region || !region->WantsPencilInHand()) return;
    // Closed by the first region that fits, so the same stroke does not go on to colour its
    // neighbours.
    _isStrokeOpen = false;
    _entered = region;
    region->OnColliderDown();
  }

  void OnDrawCorrect(ScratchCard& card) {
    OnPick.Raise();
    card.SetInput(true);
    _isCorrect = true;
  }

  void OnDrawWrong() {
    if (IsOverUi()) return;
    for (const auto& card : ScratchList) {
      Log::Info("Wrong");
      card->SetInput(false);
    }
  }

  void OnMouseUp(ScratchCard& card) {
    if (!_isCorrect) return;
    // All cards are closed, whichever was pressed, so that the next stroke colours nothing before
    // it has been judged.
    Cards::SetInput(ScratchList, false);
    // Progress runs down here: 0.04 counts as coloured, while at 0.2 the region stays open for
    // another stroke.
    if (card.Progress() <= 0.05f) {
      // The two lists are matched by index: the card at 2 belongs to the outline at 2. A card
      // missing from `ScratchList` would give an index past its end.
      const auto& outline =
          ListBorderDraw.at(std::ranges::find(ScratchList, Ref(card)) - ScratchList.begin());
      // Hidden and marked done before it is counted, so it cannot be pressed and counted again.
      outline->HideSprite();
      outline->SetIsDone(true);
      card.Clear();
      CheckDone();
    }
    // Raised after unfinished strokes too, because `Drawing` hides its `_sortingGroup` on it.
    OnDrop.Raise();
  }

  void CheckDone() {
    // With three cards the counts 1 and 2 return here, and the third finishes the group.
    if (++_countDone < std::ssize(ScratchList)) return;
    IsDone = true;
    // `IsDone` is already true during this half second, so another group's event may find the
    // whole egg finished first.
    AfterReal(0.5f, [this] { OnDoneSingleScratch.Raise(); });
  }

 private:
  static Ref<DrawWrongCorrect> Pressed() {
    // Gives an empty reference both when nothing lies under the pointer and when what lies there
    // is not a region.
    Ref<SceneObject> target = Pointer::TargetAt(Pointer::Position());
    return target ? target->Get<DrawWrongCorrect>() : Ref<DrawWrongCorrect>();
  }

  int _countDone = 0;
  bool _isCorrect = false;
  bool _isStrokeOpen = false;      // held, and no region has it yet
  Ref<DrawWrongCorrect> _entered;  // by a stroke that began elsewhere

  BOOST_DESCRIBE_CLASS(DrawingScratch, (Component),
                       (OnDoneSingleScratch, OnPick, OnDrop, ScratchList, ListBorderDraw, IsDone), (), ())
};
CONTENT_TYPE(DrawingScratch);

// Leads the hand for those who hesitate: to a pencil that is still wanted, then over its region.
class DrawingHelp : public Component {
 public:
  void OnFrame() override {
    if (LevelRest::IsOn()) return;
    int taken = 0;
    for (const auto& pencil : _pencils) taken = pencil->IsTaken() ? pencil->Id() : taken;
    Ref<DrawWrongCorrect> next;
    for (const auto& region : _regions) {
      // Takes the first region that wants a pencil, then swaps it for the first one matching the
      // pencil in hand. With pencil 2 out and regions 1, 2 and 2 open, the middle one is chosen.
      if (region->WantsPencil() && (!next || (region->Id() == taken && next->Id() != taken))) next = region;
    }
    // Both signs vanish while the finger is down; otherwise at most one of them shows.
    bool isFree = next && !Pointer::IsHeld();
    bool isTaken = next && next->Id() == taken;
    _rub->SetActive(isFree && isTaken);
    _pick->SetActive(isFree && !isTaken);
    // Returns after the signs have been updated, so they are hidden once no region wants a pencil.
    if (!next) return;
    _rub->SetPosition(next->SignPosition());
    for (const auto& pencil : _pencils) {
      if (pencil->Id() == next->Id()) _pick->SetPosition(pencil->Position());
    }
  }

 private:
  std::vector<Ref<DrawWrongCorrect>> _regions;
  std::vector<Ref<Pencil>> _pencils;
  Ref<SceneObject> _pick;
  Ref<SceneObject> _rub;

  BOOST_DESCRIBE_CLASS(DrawingHelp, (Component), (), (), (_regions, _pencils, _pick, _rub))
};
CONTENT_TYPE(DrawingHelp);

// An egg slides in, makes room for its pencils, is coloured, and slides out.
class Drawing : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    Object().SetActive(true);
    Run(SlideIn());
  }

  void OnPickDraw() { _sortingGroup->Object().SetActive(true); }
  void OnDropDraw() { _sortingGroup->Object().SetActive(false); }

  void CheckDone() {
    if (!std::ranges::all_of(_drawingList, [](const auto& group) { return group->IsDone; })) return;
    // Two groups may finish within the same half second, and both events would then find
    // everything done. Removing the listeners keeps the ending from running twice.
    for (const auto& group : _drawingList) group->OnDoneSingleScratch.Remove(this, &Drawing::CheckDone);
    Run(HandleEndStep());
  }

  Task HandleEndStep() {
    // Not awaited, so the pencils sink away while the egg moves to the middle.
    MoveY(*_toolEggStep1, _toolEggStep1->LocalPosition().y - 5, 0.5f)
        .Local()
        .Ease(EEase::InBack)
        .OnComplete({this, [this] { _toolEggStep1->SetActive(false); }});
    co_await MoveY(*this, -2, 0.5f).Local().Ease(EEase::InBack);
    co_await RealSeconds(0.2);
    AudioManager::Instance().PlaySound(ESound::Complete);
    co_await ShakeAngle(*this, 0.2f, 2, 2, 20).Loops(3, ELoop::BackAndForth);
    co_await RealSeconds(0.5);
    co_await MoveX(*this, 10, 1).Local().Ease(EEase::InBack);
    // The egg is switched off before the step is reported as ended, so it is gone when whatever
    // follows begins.
    Object().SetActive(false);
    EndStep();
    VibrationManager::Instance().Vibrate(50);
  }

 private:
  Task SlideIn() {
    // With `From` the egg starts at the given place and ends where it stood: from x = -10 to 0 if
    // it was placed at 0.
    co_await MoveX(*this, LocalPosition().x - 10, 1).Local().From().Ease(EEase::OutBack);
    MoveY(*this, -0.8f, 0.5f).Local();
    _toolEggStep1->SetActive(true);
    co_await MoveY(*_toolEggStep1, _toolEggStep1->LocalPosition().y - 5, 1)
        .Local()
        .From()
        .Ease(EEase::OutBack);
    // Left until the slides are over: the regions are unlocked in `Init`, and a moving egg should
    // not take strokes.
    for (const auto& group : _drawingList) {
      group->Init();
      group->OnDoneSingleScratch.Add(this, &Drawing::CheckDone);
      group->OnPick.Add(this, &Drawing::OnPickDraw);
      group->OnDrop.Add(this, &Drawing::OnDropDraw);
    }
  }

  Ref<DrawGroup> _sortingGroup;  // shown while a region is coloured
  Ref<SceneObject> _toolEggStep1;
  std::vector<Ref<DrawingScratch>> _drawingList;

  BOOST_DESCRIBE_CLASS(Drawing, (StepBase), (), (), (_sortingGroup, _toolEggStep1, _drawingList))
};
CONTENT_TYPE(Drawing);

}  // namespace EasterColouringLevel
