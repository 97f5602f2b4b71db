// The strips are rolled up, and the rolls are put into the cup.
#include "game/kits/common/FlipFrames.h"
#include "game/kits/snapping/DragToPosition.h"
#include "game/levels/RolledIceCreamLevel/BlueberrySpoon.h"
#include "game/levels/RolledIceCreamLevel/Feedback.h"

namespace Tovari::Brelmo::IceCream1 {

// Step6 and SubStep6 call each other, so Step6's methods that use a strip are defined below, after
// SubStep6 is complete.
class SubStep6;

// Lets the strips be rolled one at a time, in list order. _count is the number of finished strips
// and also the index of the one whose collider is on; each strip reports its end through
// OnSubStepDone.
class Step6 : public Step {
 public:
  void InitStep() override;
  void StartStep() override {
    Step::StartStep();
    Run(BringSpoon());
  }
  void OnSubStepDone();

 private:
  Task BringSpoon();
  void CheckDone();
  void Finish() override;

  Ref<BlueberrySpoon> _tool;
  std::vector<Ref<SubStep6>> _subStepList;
  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  int _count = 0;

  BOOST_DESCRIBE_CLASS(Step6, (Step), (), (), (_tool, _subStepList, _tfShowPos, _tfHidePos, _count))
};

// The rolled edge of a strip. Each touch of the spoon's child "tool" rolls it on by a stage, and so out of
// the spoon's reach: one stroke can roll it all the way.
class SubStep6 : public Component {
 public:
  bool IsDone = false;

  void AllowCollider(bool isAllowed) {
    if (Ref<Collider> collider = Object().Get<Collider>()) collider->SetEnabled(isAllowed);
  }

  void OnWake() override { HideSteps(); }
  void OnTriggerEnter(Collider& other) override {
    if (IsDone || other.Object().Name() != "tool") return;
    if (Ref<BlueberrySpoon> spoon = other.Object().FindAbove<BlueberrySpoon>()) spoon->PlaySound();
    Buzz();
    // With four entries in _goCream, touches one to three show entries 1 to 3, and the fourth
    // touch finishes the strip.
    if (++_step < _goCream.size()) return ShowStep();
    // Set before the parent is told, because CheckDone asks every strip for it, this one included.
    IsDone = true;
    HideSteps();
    _goDone->SetActive(true);
    _parentStep->OnSubStepDone();
    AllowCollider(false);
  }

 private:
  void HideSteps() { ShowFrame(_goCream, std::nullopt); }
  void ShowStep() {
    ShowFrame(_goCream, _step);
    // The same stage indexes both lists, so _heightList needs an entry for each one in _goCream;
    // at() throws if it is shorter. The time of 0 makes it a jump.
    MoveY(*this, _heightList.at(_step), 0).Local();
  }

  std::vector<Ref<SceneObject>> _goCream;  // the first is never shown
  std::vector<float> _heightList;
  Ref<SceneObject> _goDone;
  Ref<Step6> _parentStep;
  std::size_t _step = 0;

  BOOST_DESCRIBE_CLASS(SubStep6, (Component), (IsDone, AllowCollider), (),
                       (_goCream, _heightList, _goDone, _parentStep))
};
CONTENT_TYPE(SubStep6);
CONTENT_TYPE(Step6);

void Step6::InitStep() {
  for (const auto& strip : _subStepList) strip->AllowCollider(false);
  Park(*_tool, *_tfHidePos);
}

Task Step6::BringSpoon() {
  co_await Move(*_tool, _tfShowPos->Position(), 1).Ease(EEase::Linear);
  _tool->SetInteractable(true);
  // The first strip opens after the spoon has arrived, so the spoon can't roll it while sliding
  // in.
  _subStepList.at(_count)->AllowCollider(true);
}

void Step6::OnSubStepDone() {
  // With three strips, the first two reports open strips 1 and 2, and the third makes _count 3 and
  // goes on to CheckDone.
  if (++_count < std::ssize(_subStepList)) return _subStepList[_count]->AllowCollider(true);
  CheckDone();
}

void Step6::CheckDone() {
  if (!std::ranges::all_of(_subStepList, [](const auto& strip) { return strip->IsDone; })) return;
  _tool->SetInteractable(false);
  // The step ends when the spoon is back at its hiding place, not at the last touch.
  Move(*_tool, _tfHidePos->Position(), 1).OnComplete({this, &Step::EndStep});
}

void Step6::Finish() {
  Step::Finish();
  for (const auto& strip : _subStepList) strip->AllowCollider(false);
}

class CreamPiece : public DragToPosition {
 public:
  void OnFirstFrame() override {
    DragToPosition::OnFirstFrame();
    _defaultSorting = _creamPiece->Order();
  }
  void OnColliderDown() override {
    DragToPosition::OnColliderDown();
    if (!IsDragging()) return;
    Object().SetScale(1.2f);
    // Counted from the order remembered on the first frame, not from the present one, so repeated
    // presses don't add up.
    _creamPiece->SetOrder(_defaultSorting + 40);
  }
  void OnColliderUp() override {
    DragToPosition::OnColliderUp();
    Object().SetScale(1);
    _creamPiece->SetOrder(_defaultSorting);
  }

 private:
  Ref<Picture> _creamPiece = ".";
  int _defaultSorting = 0;

  BOOST_DESCRIBE_CLASS(CreamPiece, (DragToPosition), (), (), (_creamPiece))
};
CONTENT_TYPE(CreamPiece);

class Step7 : public Step {
 public:
  void InitStep() override {
    _tfCreamCup->SetPosition(_tfHidePos->Position());
    ShowFrame(_creamList, std::nullopt);
    AllowPieces(false);
  }

  void StartStep() override {
    Step::StartStep();
    Tween coming = Move(*_tfCreamCup, _tfShowPos->Position(), 1).Ease(EEase::Linear);
    // The pieces can be taken only once the cup stands still, so none is placed while it is on its
    // way.
    coming.OnComplete({this, [this] { AllowPieces(true); }});
  }

  // Whichever piece arrives, the next entry of _creamList is shown, so the cup fills in the same
  // order whatever is picked first. With three entries, the third piece turns the hint and ends
  // the step.
  void OnCondition(CreamPiece& piece) {
    Play(ESound::SFX_Place_Fruit);
    Buzz();
    piece.Object().SetActive(false);
    // A piece beyond the last entry still disappears with its sound, but must not index past the
    // list or end the step again.
    if (_count == _creamList.size()) return;
    _creamList[_count]->SetActive(true);
    if (++_count < _creamList.size()) return;
    TurnHint(*this);
    EndStep();
  }

 private:
  void AllowPieces(bool areAllowed) {
    for (const auto& piece : _creamPieces) piece->SetInteractable(areAllowed);
  }
  void Finish() override {
    Step::Finish();
    Play(ESound::SFX_Transition_Screen_4);
  }

  Ref<SceneObject> _tfShowPos;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _tfCreamCup;
  std::vector<Ref<SceneObject>> _creamList;
  std::vector<Ref<CreamPiece>> _creamPieces;
  std::size_t _count = 0;

  BOOST_DESCRIBE_CLASS(Step7, (Step), (OnCondition), (),
                       (_tfShowPos, _tfHidePos, _tfCreamCup, _creamList, _creamPieces))
};
CONTENT_TYPE(Step7);

}  // namespace Tovari::Brelmo::IceCream1
