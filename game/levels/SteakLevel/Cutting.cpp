/*
 * Lets the player choose an ingredient, bring the knife and cut, and then clears the board. Step5
 * takes a drop on its target and hands that entry's knife to StepKnife, which shows it once its
 * own tool is dropped. From there the knife does the work and raises CountAction when it is
 * through, so Step5 has to come before StepKnife. StepCleanAndGarlic slides the board away and
 * ends with a drop of its own.
 */
#include "game/kits/condition/StepConditionDetector.h"
#include "game/levels/SteakLevel/SteakLevel.h"
#include "game/shell/level/HeartHandler.h"

// The board: an ingredient is chosen and cut, and at last the garlic goes onto the meat.
namespace LevelSteak {

CONTENT_TYPE(Knife);

// The plain knife serves at once; KnifeGarlic replaces this and serves only after the last pound.
void Knife::Slice() {
  ShowSliced();
  Serve();
}

void Knife::ShowSliced() {
  objectSliced->Object().SetActive(true);
  objectUnsliced->Object().SetActive(false);
}

void Knife::Serve() {
  StepConditionDetector::CountAction.Raise();
  Object().SetActive(false);
  // The move is given to the sliced picture, since the knife's own object has just been switched
  // off.
  Move(*objectSliced, _targetPlate->Position(), 1);
}

// After the cut, one tap peels the cloves and each further one pounds them.
class KnifeGarlic : public Knife {
 public:
  // The tap that peels returns here, so it can't pound as well. Later taps do nothing until the
  // knife has reached its place.
  void OnFrame() override {
    if (!Vessar::IsTapped(*objectSliced)) return;
    if (!_isPeel) return Peel();
    if (_canPound) Pound();
  }

 protected:
  // Doesn't call Serve, so garlic that is merely cut isn't counted yet.
  void Slice() override {
    ShowSliced();
    MoveX(*_sliced2, 12, 0.5f).By().OnComplete({this, [this] { _sliced2->SetActive(false); }});
  }

 private:
  void Peel() {
    _isPeel = true;
    // Made invisible and not switched off, because OnFrame still tests the taps against this
    // picture, and Pound shows it again with the result.
    objectSliced->SetAlpha(0);
    for (const auto& clove : _garlicsPeeled) clove->Object().SetActive(true);
    Move(*this, _knifePos->Position(), 0.5f).OnComplete({this, [this] { _canPound = true; }});
    OnPeeled.Raise();
  }

  void Pound() {
    OnPounded.Raise();
    // With three pictures, the first three pounds show entries 0 to 2; the fourth finds none left,
    // puts the result in place and serves it. With an empty list the first pound is already the
    // last.
    if (_steps < std::ssize(_garlicsPeeledSprites)) {
      for (const auto& clove : _garlicsPeeled) clove->SetImage(_garlicsPeeledSprites[_steps]);
      ++_steps;
      return;
    }
    for (const auto& clove : _garlicsPeeled) clove->Object().SetActive(false);
    objectSliced->SetImage(_garlicResultSprite);
    objectSliced->SetAlpha(1);
    Serve();
    // Keeps a further tap from serving, and so counting, the garlic twice.
    _canPound = false;
  }

  Event<> OnPeeled;
  Event<> OnPounded;
  Ref<SceneObject> _sliced2;
  std::vector<Ref<Picture>> _garlicsPeeled;
  std::vector<Image> _garlicsPeeledSprites;
  Image _garlicResultSprite;
  Ref<SceneObject> _knifePos;
  bool _isPeel = false;
  bool _canPound = false;
  int _steps = 0;

  BOOST_DESCRIBE_CLASS(KnifeGarlic, (Knife), (), (),
                       (OnPeeled, OnPounded, _sliced2, _garlicsPeeled, _garlicsPeeledSprites,
                        _garlicResultSprite, _knifePos))
};
CONTENT_TYPE(KnifeGarlic);

class Potato : public Component {
  BOOST_DESCRIBE_CLASS(Potato, (Component), (), (), ())
};
CONTENT_TYPE(Potato);

// It ends when the knife that it shows has counted.
class StepKnife : public Step {
 public:
  void SetCurrentKnife(Ref<Knife> knife) { _currentKnife = knife; }

  void StartStep() override {
    Step::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
  }

 protected:
  // A hit only swaps the tool for the knife and doesn't end the step. SetCurrentKnife has to be
  // called before, or no knife appears.
  void OnEndDragCallback() override {
    if (!Vessar::IsHeldOn(*_draggable, *_targetSr)) return;
    _draggable->Object().SetActive(false);
    if (_currentKnife) _currentKnife->Object().SetActive(true);
  }

  void Finish() override {
    Step::Finish();
    Vessar::Disarm(*_draggable);
  }

 private:
  Ref<Picture> _targetSr;
  Ref<Knife> _currentKnife;

  BOOST_DESCRIBE_CLASS(StepKnife, (Step), (), (), (_targetSr, _currentKnife))
};
CONTENT_TYPE(StepKnife);

struct ItemInfo {
  Ref<Vessar::Draggable> Draggable;
  Ref<SceneObject> Item;  // the choice as it lies on the board
  // The member bears the name of its type, so the type is qualified; otherwise the name would
  // change its meaning within the struct.
  Ref<LevelSteak::Knife> Knife;

  BOOST_DESCRIBE_CLASS(ItemInfo, (), (Draggable, Item, Knife), (), ())
};

// The player chooses what is cut next.
class Step5 : public Vessar::ConditionStep {
 public:
  // The choices stay out of reach until StartStep arms them.
  void InitStep() override {
    ConditionStep::InitStep();
    for (const ItemInfo& entry : _itemInfos) {
      entry.Draggable->SetCantBack();
      entry.Draggable->SetInteractable(false);
    }
  }

  void StartStep() override {
    ConditionStep::StartStep();
    HeartHandler::Instance().ReadyForNextStep();
    for (const ItemInfo& entry : _itemInfos) {
      // An entry whose draggable is switched off is neither armed nor listened to, so it can't be
      // chosen in this step.
      if (!entry.Draggable->Object().IsActive()) continue;
      Vessar::Arm(*entry.Draggable);
      entry.Draggable->OnEndDrag.Add(this, [this, entry] { OnEndDragCallback(entry); });
    }
  }

 private:
  // A copy, since the listener that holds the entry is removed on the way.
  void OnEndDragCallback(ItemInfo entry) {
    // The first good drop decides. While the step is ending, a second one would replace the knife
    // that StepKnife was given.
    if (IsEnding() || !Vessar::IsHeldOn(*entry.Draggable, *_targetSr)) return;
    Vessar::Exchange(*entry.Draggable, *entry.Item);
    PunchScale(*entry.Item, {0.2f, 0.2f, 0.2f}, 0.2f);
    Vessar::Disarm(*entry.Draggable);
    // Comes before EndStep, so that the knife is already set when a following step starts.
    _stepKnife->SetCurrentKnife(entry.Knife);
    EndStep();
  }

  std::vector<ItemInfo> _itemInfos;
  Ref<Picture> _targetSr;
  Ref<StepKnife> _stepKnife;

  BOOST_DESCRIBE_CLASS(Step5, (Vessar::ConditionStep), (), (), (_itemInfos, _targetSr, _stepKnife))
};
CONTENT_TYPE(Step5);

class StepCleanAndGarlic : public Vessar::ConditionStep {
 public:
  void StartStep() override {
    ConditionStep::StartStep();
    MoveX(*_cuttingBoard, -12, 1).By();
    // The start position is renewed only when the bowl has arrived, so that it isn't taken
    // somewhere on the way.
    Move(*_bowl, _targetBowlPos->Position(), 1).OnComplete({this, [this] {
                                                              _draggable->ResetStartPosition();
                                                            }});
    _draggable->OnEndDrag.Add(this, &StepCleanAndGarlic::OnEndDragCallback);
  }

 protected:
  void Finish() override {
    ConditionStep::Finish();
    Vessar::Disarm(*_draggable);
  }

 private:
  void OnEndDragCallback() {
    // A miss changes nothing here, and the step goes on waiting for a drop that hits.
    if (!Vessar::IsHeldOn(*_draggable, *_targetSr)) return;
    Vessar::Exchange(*_draggable, *_equipObject);
    EndStep();
  }

  Ref<Vessar::Draggable> _draggable;
  Ref<SceneObject> _cuttingBoard;
  Ref<SceneObject> _bowl;
  Ref<SceneObject> _targetBowlPos;
  Ref<Picture> _targetSr;
  Ref<SceneObject> _equipObject;

  BOOST_DESCRIBE_CLASS(StepCleanAndGarlic, (Vessar::ConditionStep), (), (),
                       (_draggable, _cuttingBoard, _bowl, _targetBowlPos, _targetSr, _equipObject))
};
CONTENT_TYPE(StepCleanAndGarlic);

}  // namespace LevelSteak
