/*
 * Turns dough into cakes: it is rolled out, cut along lines, given fillings and pressed in a
 * mould. Rolling counts time in motion, while cutting follows the cutter's position and offers one
 * line after another. Filling and moulding share the pieces: a piece's collider decides whether it
 * can be found, the filling step switches it off for each piece used and on again at the end, and
 * the mould switches it off for good. A piece remembers its filling, so that the mould can later
 * show the matching cake.
 */
#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/PerFrame.h"
#include "game/kits/ingredients/Clock.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/kits/phase/LimitMovementArea.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/MooncakeLevel/MooncakeLevel.h"

namespace Cooking::MooncakeLevel {

namespace {
void StopWiping() { AudioManager::Instance().StopSound(ESound::SFX_Wiping); }

// A tool on the dough is heard while it moves.
bool SoundWhileMoving(const DraggableObject& tool, Vec3& previousPos) {
  bool isMoving = HasMoved(tool, previousPos);
  // A pause within a stroke silences the sound too, not just a release.
  isMoving ? AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Wiping) : StopWiping();
  return isMoving;
}
}  // namespace

// ---- Rolling

class Dough : public Component {
 public:
  void UpdateModel(float progress) {
    // Cuts the progress into equal parts. With 5 models, 0.5 gives 2.5 and so model 2, while 1
    // gives 5, which the min below brings back to 4. The list must not be empty, or size() - 1
    // wraps round.
    auto look = static_cast<std::size_t>(progress * static_cast<float>(_goDoughModelList.size()));
    ShowFrame(_goDoughModelList, std::min(look, _goDoughModelList.size() - 1));
  }

 private:
  std::vector<Ref<SceneObject>> _goDoughModelList;  // from the ball to the sheet

  BOOST_DESCRIBE_CLASS(Dough, (Component), (), (), (_goDoughModelList))
};
CONTENT_TYPE(Dough);

class RollingDough : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    SubcribePinEvent();
    // Off until the pin has settled, as it starts away from the dough.
    _limitArea->SetEnabled(false);
  }

 protected:
  void Finish() override {
    // The pin is taken away in the middle of a stroke, so its release callback won't run to stop
    // the sound.
    StopWiping();
    TakeFromFinger(*_rollingPin);
    _limitArea->SetEnabled(false);
    // The step ends only after the pin has moved away.
    DragObjectHelper::MoveObjectInScreen(*_rollingPin, {-1.5f, 0}, 0.5f, MoveType::Straight, AxisPriority::X,
                                         {this, [this] { StepBase::Finish(); }});
  }

 private:
  void SubcribePinEvent() {
    // SettleAt unlocks a tool only on arrival, so the first drag must be allowed here.
    _rollingPin->SetActiveDrag(true);
    SettleAt(*this, *_rollingPin, *_dough, {this, &RollingDough::OnSettled});
  }

  void OnSettled() {
    _limitArea->SetEnabled(true);
    // Measures from the settled place, so the way to the dough doesn't count as rolling.
    _previousPos = _rollingPin->Position();
    _rollingPin->SetCallbackWithAction({this, [this] { _previousPos = _rollingPin->Position(); }},
                                       {this, &RollingDough::Tick}, {this, [] { StopWiping(); }});
  }

  void Tick() {
    if (!SoundWhileMoving(*_rollingPin, _previousPos)) return;
    _currentProgress += PerFrame(_inscreaseValue);
    _progress->UpdateProgress(_currentProgress);
    // The value may be slightly above 1 in the last tick, which UpdateModel tolerates.
    _dough->UpdateModel(_currentProgress);
    if (_currentProgress >= 1) EndStep();
  }

  Ref<DragAndDropByInterface> _rollingPin;
  Ref<LimitMovementArea> _limitArea;
  Ref<Dough> _dough;
  Ref<QoxCommon::Progress> _progress;  // the template shows and hides it
  float _inscreaseValue = 0.01f;
  float _currentProgress = 0;
  Vec3 _previousPos;

  BOOST_DESCRIBE_CLASS(RollingDough, (StepBase), (), (),
                       (_rollingPin, _limitArea, _dough, _progress, _inscreaseValue))
};
CONTENT_TYPE(RollingDough);

// ---- Cutting

// To the right, or downwards.
enum class CutDirection { Horizontal, Vertical };
BOOST_DESCRIBE_ENUM(CutDirection, Horizontal, Vertical)

class LineCut : public Component {
 public:
  // The mask only ever goes forward.
  void UpdateLine(const SceneObject& tfCutObject, const Callback<>& onComplete) {
    bool isAcross = _cutDirection == CutDirection::Horizontal;
    // A pointer to the member picks x or y, so the code below serves both directions.
    float Vec3::*axis = isAcross ? &Vec3::x : &Vec3::y;
    // Downwards means a falling y. Multiplied by this sign, a positive difference means further
    // along in either direction.
    float forward = isAcross ? 1 : -1;
    float cutter = tfCutObject.Position().*axis;
    Vec3 place = _tfLineMask->Position();
    // Going down with the mask at y = 2, a cutter at 1.5 gives (1.5 - 2) * -1 = 0.5 and pulls the
    // mask along. Back at 1.8 it gives -0.3, and the mask stays at 1.5.
    if ((cutter - place.*axis) * forward > 0) place.*axis = cutter;
    _tfLineMask->SetPosition(place);
    // Reaching the end exactly counts as done, since only a negative difference returns here.
    if ((cutter - _valueEnd) * forward < 0) return;
    place = _tfLineMask->LocalPosition();
    // The cutter may have gone past the end within one frame, so the mask is put exactly on it.
    // The value was compared as a world coordinate above and is local here, which agrees only
    // because of where the parent stands.
    place.*axis = _valueEnd;
    _tfLineMask->SetLocalPosition(place);
    onComplete();
  }

 private:
  Ref<SceneObject> _tfLineMask;  // its parent stands at the origin, at scale 1
  CutDirection _cutDirection = CutDirection::Horizontal;
  float _valueEnd = 0;

  BOOST_DESCRIBE_CLASS(LineCut, (Component), (), (), (_tfLineMask, _cutDirection, _valueEnd))
};
CONTENT_TYPE(LineCut);

// Marks the sheet that is cut.
class DoughCut : public Component {
  BOOST_DESCRIBE_CLASS(DoughCut, (Component), (), (), ())
};
CONTENT_TYPE(DoughCut);

struct CutInfor {
  Ref<DragAndDropByInterface> PowderCut;
  Ref<LimitMovementArea> LimitArea;
  // The member has the same name as its type, so the type has to be written with the class
  // keyword.
  Ref<class LineCut> LineCut;

  BOOST_DESCRIBE_CLASS(CutInfor, (), (PowderCut, LimitArea, LineCut), (), ())
};

// Each line has a cutter of its own, which can't leave it.
class CutDough : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    SubcribeCutEvent();
    OfferCutter();
  }

 protected:
  void Finish() override {
    // The base Finish is delayed, so the step stays open for a moment after the last cut.
    After(1, [this] { StepBase::Finish(); });
  }

 private:
  void SubcribeCutEvent() {
    for (const CutInfor& line : _cutInforList) {
      line.LimitArea->SetEnabled(false);
      // The callbacks refer to entries of _cutInforList, which must therefore not grow or shrink
      // during the step.
      auto cut = [this, &line] {
        SoundWhileMoving(*line.PowderCut, _previousPos);
        // The line is updated even when the cutter rests. Only the sound depends on movement.
        line.LineCut->UpdateLine(*line.PowderCut, {this, &CutDough::OnLineDone});
      };
      line.PowderCut->SetCallbackWithAction(
          {this, [this, &line] { _previousPos = line.PowderCut->Position(); }}, {this, cut},
          {this, [] { StopWiping(); }});
    }
  }

  void OfferCutter() {
    // Only the cutter of the current line is unlocked here. The list needs at least one line, or
    // at() throws.
    const CutInfor& line = _cutInforList.at(_cutIndex);
    line.PowderCut->Object().SetActive(true);
    line.PowderCut->SetActiveDrag(true);
    line.LimitArea->SetEnabled(true);
  }

  void OnLineDone() {
    // The cutter is locked in mid-stroke, and its release callback, which would stop the sound,
    // goes with it.
    StopWiping();
    const CutInfor& line = _cutInforList.at(_cutIndex);
    line.PowderCut->Object().SetActive(false);
    TakeFromFinger(*line.PowderCut);
    line.LimitArea->SetEnabled(false);
    // The index goes up first, so OfferCutter already sees the next line. With three lines, the
    // step from 2 to 3 equals the size and ends it.
    ++_cutIndex == std::ssize(_cutInforList) ? EndStep() : OfferCutter();
  }

  std::vector<CutInfor> _cutInforList;
  int _cutIndex = 0;
  // One value serves all cutters, since only one is on offer at a time and each pickup sets it
  // anew.
  Vec3 _previousPos;

  BOOST_DESCRIBE_CLASS(CutDough, (StepBase), (), (), (_cutInforList))
};
CONTENT_TYPE(CutDough);

// ---- Filling and moulding

class Filling : public KindOfCake {
  BOOST_DESCRIBE_CLASS(Filling, (KindOfCake), (), (), ())
};
CONTENT_TYPE(Filling);

// How a piece looks with one filling.
struct FillingInfor {
  enum FillingType FillingType {};
  Ref<SceneObject> GoModel;

  BOOST_DESCRIBE_CLASS(FillingInfor, (), (FillingType, GoModel), (), ())
};
using CakeInfor = FillingInfor;

class DoughWithFilling : public Component {
 public:
  // Whether fillings and the mould find it.
  void SetTarget(bool isTarget) { Object().Get<Collider>()->SetEnabled(isTarget); }

  void SetModel(FillingType type) {
    // Kept for SetCake, which has no argument and looks up the cake by this type.
    _type = type;
    _goModelWithoutFilling->SetActive(false);
    ShowOwn(_fillingInforList);
  }

  void SetCake() {
    // Hides all the filled looks, so that only the cake remains.
    for (auto& look : _fillingInforList) look.GoModel->SetActive(false);
    ShowOwn(_cakeInforList);
  }

 private:
  void ShowOwn(const std::vector<FillingInfor>& looks) const {
    // A type without an entry shows nothing, and of several entries the first one wins.
    auto own = std::ranges::find(looks, _type, &FillingInfor::FillingType);
    if (own != looks.end()) own->GoModel->SetActive(true);
  }

  std::vector<FillingInfor> _fillingInforList;
  std::vector<CakeInfor> _cakeInforList;
  Ref<SceneObject> _goModelWithoutFilling;
  FillingType _type = FillingType::Egg;

  BOOST_DESCRIBE_CLASS(DoughWithFilling, (Component), (), (),
                       (_fillingInforList, _cakeInforList, _goModelWithoutFilling))
};
CONTENT_TYPE(DoughWithFilling);

// Any filling goes on any piece that is free.
class PutFillingToDough : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    _doughList.clear();
    SubcribeFillingEvent();
  }

 protected:
  void Finish() override {
    // The mould finds pieces by their colliders, which Place has switched off.
    for (auto& piece : _doughList) piece->SetTarget(true);
    StepBase::Finish();
  }

 private:
  void SubcribeFillingEvent() {
    for (const Ref<Filling>& filling : _fillingList) {
      // No condition is needed here, because a piece in use has its collider off and can't be
      // touched.
      DropToTarget(*this, *filling, [this, filling](SceneObject& piece) {
        Run(Place(filling, piece.Get<DoughWithFilling>()));
      });
    }
  }

  // The Refs are taken by value because the coroutine runs on after the callback that started it
  // has returned.
  Task Place(Ref<Filling> filling, Ref<DoughWithFilling> piece) {
    _doughList.push_back(piece);
    // Must come before the wait, or another filling could land on this piece during the move.
    piece->SetTarget(false);
    co_await Move(*filling, piece->Position(), kSettleTime);
    filling->Object().SetActive(false);
    piece->SetModel(filling->Type());
    // Only fillings that have arrived leave the list, so the step can't end while one is still
    // moving.
    std::erase(_fillingList, filling);
    if (_fillingList.empty()) EndStep();
  }

  std::vector<Ref<Filling>> _fillingList;  // still to place
  std::vector<Ref<DoughWithFilling>> _doughList;

  BOOST_DESCRIBE_CLASS(PutFillingToDough, (StepBase), (), (), (_fillingList))
};
CONTENT_TYPE(PutFillingToDough);

// The mould.
class MooncakeFrame : public DragAndDropByInterface {
 public:
  void DoMold(Callback<> onComplete = {}) {
    ShowPressing(true);
    // The pressed look stays for this long before onComplete goes on with the caller's work.
    After(0.5f, [this, onComplete] {
      ShowPressing(false);
      onComplete();
    });
  }

 private:
  void ShowPressing(bool isPressing) {
    _goNormal->SetActive(!isPressing);
    _goMold->SetActive(isPressing);
  }

  Ref<SceneObject> _goNormal;
  Ref<SceneObject> _goMold;

  BOOST_DESCRIBE_CLASS(MooncakeFrame, (DragAndDropByInterface), (), (), (_goNormal, _goMold))
};
CONTENT_TYPE(MooncakeFrame);

class MoldDoughToCake : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    SubcribeMooncakeFrameEvent();
  }

 protected:
  void Finish() override {
    TakeFromFinger(*_mooncakeFrame);
    StepBase::Finish();
  }

 private:
  void SubcribeMooncakeFrameEvent() {
    _mooncakeFrame->SetActiveDrag(true);
    _mooncakeFrame->SetInitPosition();
    _mooncakeFrame->SetCallbackDone({this, [this] { Run(Press()); }});
    _mooncakeFrame->SetCallbackWithAction({}, {}, {this, [this] { _mooncakeFrame->ResetPosition(true); }});
  }

  Task Press() {
    // The contact is read before the drag is stopped, and the piece is kept in a local for use
    // after the wait.
    Ref<DoughWithFilling> piece = _mooncakeFrame->Results().front()->Object().Get<DoughWithFilling>();
    // Only the drag is stopped. TakeFromFinger would also remove the callbacks, which the mould
    // needs for the next piece.
    _mooncakeFrame->SetActiveDrag(false);
    _mooncakeFrame->BackToOriginScale();
    _mooncakeFrame->ForceStopDrag();
    // A pressed piece is never switched on again here, so the mould can't find it a second time.
    piece->SetTarget(false);
    co_await Move(*_mooncakeFrame, piece->Position(), kSettleTime);
    ++_currentMold;
    // The look changes while the mould stands over the piece, before the pressing is shown.
    piece->SetCake();
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Glass);
    _mooncakeFrame->DoMold({this, [this] {
                              // The count is checked only when the mould is back at its place, so
                              // the last press is seen through to the end.
                              _mooncakeFrame->ResetPosition(true, {this, &MoldDoughToCake::OnBack});
                            }});
  }

  void OnBack() {
    // With the default of 6, the sixth return ends the step. A _maxMold above the number of pieces
    // would never be reached.
    if (_currentMold == _maxMold) EndStep();
  }

  Ref<MooncakeFrame> _mooncakeFrame;
  int _maxMold = 6;  // as many as there are pieces
  int _currentMold = 0;

  BOOST_DESCRIBE_CLASS(MoldDoughToCake, (StepBase), (), (), (_mooncakeFrame, _maxMold))
};
CONTENT_TYPE(MoldDoughToCake);

}  // namespace Cooking::MooncakeLevel
