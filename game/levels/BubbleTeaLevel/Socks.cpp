/*
 * Takes the player through scratching, cutting, hanging and filling a sock, with one step for
 * each. A step lays out its scene in InitStep, sets it going in StartStep and finishes with
 * EndStep: Step1 at a touch, the others after a closing animation. Input reaches a step through
 * OnCondition, or through a tool that checks its own position while it is dragged and calls the
 * step back. Scissors and Step4Spoon are such tools. Tool and step refer to each other, so the
 * tool methods that call the step are defined below it.
 */
#include "game/kits/common/GlideHome.h"
#include "game/kits/controls/ButtonObject.h"
#include "game/levels/BubbleTeaLevel/Moves.h"
#include "game/shell/level/CameraController.h"

// A torn sock becomes a strainer, and is filled with leaves.
namespace Tovari::Brelmo::BobaTea {

// A paw tears the socks, and the player takes them.
class Step1 : public Step {
 public:
  void InitStep() override {
    Hide({&*_goIntro, &*_tfCatPaw});
    // Made clear rather than switched off, since StartStep and Scratch fade them in from here.
    for (const Ref<Picture>& picture : {_srBrokenSockL, _srBrokenSockR, _srCatPaw}) picture->SetAlpha(0);
    _touchCheck->SetInteractable(false);
  }

  void StartStep() override {
    Step::StartStep();
    Show({&*_goIntro, &*_tfCatPaw});
    // The fade waits 0.5 seconds and lasts 0.5, so the claws come out at 1 second, just as the
    // first move in Scratch gets under way.
    Fade(*_srCatPaw, 1, 0.5f).Delay(0.5f).OnComplete({this, &Step1::ShowClaws});
    Run(Scratch());
  }

  void OnCondition() {
    // Closed before EndStep, so that a second touch cannot end the step twice.
    _touchCheck->SetInteractable(false);
    EndStep();
  }

  void OnDisabled() override {
    if (_tfCatPaw) KillTweensBelow(*_tfCatPaw);
  }

 private:
  void ShowClaws() {
    Play(ESound::SFX_Boba_Catangry);
    Play(ESound::SFX_Boba_Scratching, 0.1f);
    _srCatPaw->SetImage(_carPawSprite);
  }

  // Runs beside the fade in StartStep. After 1 second the paw moves by -3 twice, -6 in all, and
  // then fades; the socks can be touched after 1 + 0.5 + 0.5 + 0.5 = 2.5 seconds.
  Task Scratch() {
    co_await MoveX(*_tfCatPaw, -3, 0.5f).By().Delay(1).Ease(EEase::InBack);
    Play(ESound::ltt_xoat);
    // Not awaited: both socks appear while the paw goes on with its second move.
    Fade(*_srBrokenSockL, 1, 0.25f);
    Fade(*_srBrokenSockR, 1, 0.25f);
    co_await MoveX(*_tfCatPaw, -3, 0.5f).By().Ease(EEase::Linear);
    co_await Fade(*_srCatPaw, 0, 0.5f);
    _touchCheck->SetInteractable(true);
    OnTorn.Raise();
  }

  Place _goIntro, _tfCatPaw;
  Ref<Picture> _srCatPaw, _srBrokenSockL, _srBrokenSockR;
  Image _carPawSprite;
  Ref<DraggableItem> _touchCheck;
  Event<> OnTorn;  // they can be touched from now on

  BOOST_DESCRIBE_CLASS(Step1, (Step), (OnCondition), (),
                       (_goIntro, _tfCatPaw, _srCatPaw, _carPawSprite, _srBrokenSockL, _srBrokenSockR,
                        _touchCheck, OnTorn))
};
CONTENT_TYPE(Step1);

class Step2;

// They stand `_offsetTool` from the finger, and cut as far again from there.
class Scissors : public DragToPosition {
 public:
  void PlayAnim() {
    // A cut that comes during the last snip would otherwise start from a half-closed angle. From
    // the open pose each blade closes to 0 and opens again, 0.25 seconds each way.
    StopAnim();
    for (const Place& blade : {_left, _right}) Turn(*blade, 0, 0.25f).Local().Loops(2, ELoop::BackAndForth);
  }

  void StopAnim() {
    KillTweens(*_left);
    KillTweens(*_right);
    _left->SetLocalAngles({0, 0, -10});
    _right->SetLocalAngles({0, 0, 10});
  }

  void OnFrame() override;

 private:
  bool CutsAt(const Place& place) const {
    return Distance(Position() + _offsetTool, place->Position()) < _distance;
  }

  Place _leftSockPos, _rightSockPos, _left, _right;
  Ref<Step2> _step2;
  Vec3 _offsetTool;

  BOOST_DESCRIBE_CLASS(Scissors, (DragToPosition), (PlayAnim, StopAnim), (),
                       (_leftSockPos, _rightSockPos, _step2, _offsetTool, _left, _right))
};

// Both feet are cut off, in any order.
class Step2 : public Step {
 public:
  bool IsLeftSockCut() const { return _isLeftSockCut; }
  bool IsRightSockCut() const { return _isRightSockCut; }

  void InitStep() override {
    Hide({&*_goHighlight, &*_goMakeTea});
    Park(*_scissors, *_tfHidePos);
  }

  void StartStep() override {
    Step::StartStep();
    _goIntro->SetActive(false);
    Show({&*_goMakeTea, &*_goCutScene, &*_goLineCut});
    _isDone = false;
    OfferAfter(Move(*_scissors, _tfShowPos->Position(), 0.5f).Ease(EEase::Linear), *_scissors)
        .OnComplete({this, [this] { _goHighlight->SetActive(true); }});
  }

  void CutLeftSock() {
    // Set before Cut, which reads both flags to learn whether this was the second foot.
    _isLeftSockCut = true;
    _goLineCut->SetActive(false);
    Cut(*_tfSockLeft);
  }

  void CutRightSock() {
    _isRightSockCut = true;
    OnRightSockCut.Raise();
    Cut(*_tfSockRight);
  }

 private:
  void Cut(SceneObject& half) {
    // The second cut takes the scissors out of play at once, without waiting for the half to drop.
    if (_isLeftSockCut && _isRightSockCut) _scissors->SetInteractable(false);
    _scissors->PlayAnim();
    Play(ESound::SFX_Cut_Cutting, 0.1f);
    MoveY(half, -0.5f, 0.2f)
        .By()
        .Delay(0.2f)
        .OnStart({this, [] { Buzz(); }})
        .OnComplete({this, &Step2::CheckEndStep});
  }

  // Runs once for each foot, 0.4 seconds after its cut. With the left cut at 0 and the right at
  // 0.1, the call at 0.4 already finds both flags set and closes the scene; the one at 0.5 is
  // stopped by `_isDone`, or the slide and EndStep would come twice.
  void CheckEndStep() {
    if (_isDone || !_isLeftSockCut || !_isRightSockCut) return;
    _isDone = true;
    _scissors->SetInteractable(false);
    // Clear after 1 second, which is when the delay of the slide below runs out.
    Fade(*_srMainSock, 0, 0.5f).Delay(0.5f);
    MoveX(*_tfCutAnimAll, -10, 1).By().Delay(1).OnComplete({this, &Step2::EndStep});
  }

  Ref<Scissors> _scissors;
  Place _tfShowPos, _tfHidePos, _tfSockLeft, _tfSockRight, _tfCutAnimAll;
  Place _goHighlight, _goIntro, _goMakeTea, _goCutScene, _goLineCut;
  Ref<Visual> _srMainSock;
  Event<> OnRightSockCut;  // the line goes with the left one, so the right one needs a mark of its own
  bool _isLeftSockCut = false;
  bool _isRightSockCut = false;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(Step2, (Step), (), (),
                       (_scissors, _tfShowPos, _tfHidePos, _tfSockLeft, _tfSockRight, _tfCutAnimAll,
                        _goHighlight, _goIntro, _goMakeTea, _goCutScene, _goLineCut, _srMainSock,
                        OnRightSockCut))
};
CONTENT_TYPE(Step2);
CONTENT_TYPE(Scissors);

void Scissors::OnFrame() {
  if (!IsDragging()) return;
  _grip.offset = _offsetTool;
  DraggableItem::OnFrame();
  // The two tests are independent, so one frame may cut both feet if both are within reach.
  if (!_step2->IsLeftSockCut() && CutsAt(_leftSockPos)) _step2->CutLeftSock();
  if (!_step2->IsRightSockCut() && CutsAt(_rightSockPos)) _step2->CutRightSock();
}

// Adds nothing to ShadowedItem but a type of its own, which Step3 asks for in its reference.
class DraggableSock : public ShadowedItem {
  BOOST_DESCRIBE_CLASS(DraggableSock, (ShadowedItem), (), (), ())
};
CONTENT_TYPE(ShadowedItem);
CONTENT_TYPE(DraggableSock);

// The sock is hung into the cup, which then makes room for the tea.
class Step3 : public Step {
 public:
  void InitStep() override {
    Hide({&*_goCup, &*_goSugar, &_sock->Object(), &*_goHighlight, &*_goSockCover, &*_goTeaBottle});
    _sock->SetInteractable(false);
    // Only x changes. StartStep brings the sock to x 0 as well, so the two line up.
    _goCup->SetPosition({0, _goCup->Position().y, _goCup->Position().z});
  }

  void StartStep() override {
    Step::StartStep();
    _goCutSockScene->SetActive(false);
    Show({&*_goCup, &*_goSugar, &_sock->Object(), &*_goHighlight});
    Play(ESound::SFX_Transition_Screen_4);
    OfferAfter(MoveX(*_sock, 0, 0.8f), *_sock);
  }

  void OnCondition() {
    Buzz();
    Play(ESound::SFX_Place);
    Hide({&*_goHighlight, &_sock->Object()});
    _goSockCover->SetActive(true);
    Run(MakeRoom());
  }

 private:
  // The bottle is switched on only when the cup has moved away. The step ends 0.5 + 0.5 + 0.6 =
  // 1.6 seconds after the sock is placed.
  Task MakeRoom() {
    co_await Move(*_goCup, _tfCupMove->Position(), 0.5f).Delay(0.5f);
    _goTeaBottle->SetActive(true);
    co_await Move(*_goTeaBottle, _tfShowTeaBottle->Position(), 0.6f);
    EndStep();
  }

  Place _goCutSockScene, _goCup, _goSugar, _goHighlight, _goSockCover, _goTeaBottle;
  Place _tfCupMove, _tfShowTeaBottle;
  Ref<DraggableSock> _sock;

  BOOST_DESCRIBE_CLASS(Step3, (Step), (OnCondition), (),
                       (_goCutSockScene, _goCup, _goSugar, _goHighlight, _goSockCover, _goTeaBottle,
                        _tfCupMove, _tfShowTeaBottle, _sock))
};
CONTENT_TYPE(Step3);

class Step4;

// Scoops once from the bottle, and tips that into the cup.
class Step4Spoon : public BoxedItem {
 public:
  bool IsHoldingTea = false;

  void ResetStartPosition() { _startPosition = Position(); }
  void SetReturnStartPosition(bool value) { _isReturnStartPosition = value; }

  void ReturnToStartPosition() {
    if (_isReturnStartPosition) GlideHome::To(*this, _startPosition);
  }

  void PlayAnim(Callback<> onCompleted) {
    // A release during the dip leaves the spoon where it is.
    _isReturnStartPosition = false;
    KillTweens(Object());
    Object().SetLocalAngles({0, 0, 25});
    // The angle has just been set to 25, so the spoon swings to 35 and back, and `onCompleted`
    // follows after 2 x 0.36 = 0.72 seconds.
    Turn(*this, Object().Angle() + 10, 0.36f).Local().Loops(2, ELoop::BackAndForth).OnComplete(onCompleted);
  }

  void OnFirstFrame() override {
    _goTea->SetActive(false);
    IsHoldingTea = false;
    ResetStartPosition();
  }

  void OnFrame() override {
    if (IsDragging() && !_isDone) TryScoop();
    if (_isCenter) _grip.offset = {};
    BoxedItem::OnFrame();
  }

  void OnColliderUp() override {
    BoxedItem::OnColliderUp();
    ReturnToStartPosition();
  }

 private:
  // Whatever the depth: what is held lies in front of the rest.
  bool IsOver(const Picture& area) const {
    // The place of the leaves on the spoon is what counts, even while they are hidden, and not the
    // position of the spoon itself.
    Vec3 point = _goTea->Position();
    return CameraController::IsWithinBounds(area, {point.x, point.y, area.Position().z});
  }

  // Flag and picture must agree: both on to tip, both off to scoop. When a scoop starts the flag
  // is set at once, but the leaves show 0.72 seconds later, so in between neither branch fits and
  // one dip cannot start another.
  void TryScoop() {
    if (_goTea->IsActive() && IsHoldingTea && IsOver(*_targetCupSr)) {
      IsHoldingTea = false;
      _isDone = true;
      Dip({this, &Step4Spoon::OnTipped});
    } else if (!_goTea->IsActive() && !IsHoldingTea && IsOver(*_targetBottleSr)) {
      IsHoldingTea = true;
      Dip({this, &Step4Spoon::OnScooped});
    }
  }

  void Dip(Callback<> onCompleted) {
    Buzz();
    Play(ESound::SFX_Salt_Drop);
    PlayAnim(std::move(onCompleted));
  }

  void OnScooped() {
    // From here a release sends the spoon home again. OnTipped leaves this off, so that PutAway
    // alone moves the spoon at the end.
    _isReturnStartPosition = true;
    _targetBottleSr->Object().SetActive(false);
    _goTea->SetActive(true);
  }

  void OnTipped();

  Place _goTea;
  Ref<Step4> _step4;
  Ref<Picture> _targetBottleSr, _targetCupSr;
  bool _isCenter = false;  // held by its middle, wherever it was taken
  Vec3 _startPosition;
  bool _isDone = false;
  bool _isReturnStartPosition = true;

  BOOST_DESCRIBE_CLASS(Step4Spoon, (BoxedItem), (IsHoldingTea), (),
                       (_goTea, _step4, _targetBottleSr, _targetCupSr, _isCenter))
};

// The bottle is opened, and a spoonful of leaves goes into the sock.
class Step4 : public Step {
 public:
  void InitStep() override {
    _goTeaOnCup->SetActive(false);
    Park(*_spoon, *_tfHidePos);
    _buttonLid->SetInteractable(false);
  }

  void StartStep() override {
    Step::StartStep();
    NextHint();
    Move(*_spoon, _tfShowPos->Position(), 0.5f)
        .Ease(EEase::Linear)
        .OnComplete({this, &Step4::OnSpoonArrived});
    _buttonLid->OnButtonPressed.Add(this, &Step4::OnLidPressed);
  }

  void OnCondition() {
    _spoon->SetInteractable(false);
    _goTeaOnCup->SetActive(true);
    Run(PutAway());
  }

 protected:
  void Finish() override {
    Step::Finish();
    // Pairs with the Add in StartStep.
    _buttonLid->OnButtonPressed.Remove(this, &Step4::OnLidPressed);
  }

 private:
  void OnSpoonArrived() {
    // Home has to be the place the spoon has slid to, not the one where it was parked. The lid
    // opens to touch after that, and the spoon after the lid, so home is settled before the spoon
    // can be taken.
    _spoon->ResetStartPosition();
    _buttonLid->SetInteractable(true);
  }

  void OnLidPressed() { Run(Open()); }

  Task Open() {
    Play(ESound::SFX_Pick);
    // Off before the first wait, so that a second press cannot lift the lid again.
    _buttonLid->SetInteractable(false);
    // An older tween on the lid would pull against the lift, which is relative to where the lid is
    // now.
    KillTweens(*_tfLid);
    co_await MoveY(*_tfLid, 3, 0.5f).By();
    _tfLid->SetActive(false);
    _spoon->SetInteractable(true);
  }

  Task PutAway() {
    co_await Move(*_spoon, _tfHidePos->Position(), 0.5f).Delay(0.5f).Ease(EEase::Linear);
    _spoon->Object().SetActive(false);
    EndStep();
  }

  Ref<Step4Spoon> _spoon;
  Place _tfShowPos, _tfHidePos, _tfLid, _goTeaOnCup;
  Ref<ButtonObject> _buttonLid;

  BOOST_DESCRIBE_CLASS(Step4, (Step), (OnCondition), (),
                       (_spoon, _tfShowPos, _tfHidePos, _tfLid, _goTeaOnCup, _buttonLid))
};
CONTENT_TYPE(Step4);
CONTENT_TYPE(Step4Spoon);

void Step4Spoon::OnTipped() {
  _step4->OnCondition();
  _goTea->SetActive(false);
}

}  // namespace Tovari::Brelmo::BobaTea
