/*
 * Takes the level from cutting the bag's rope to filling the blender. Step2 sets IsDone when it
 * exits, and until then the lid refuses to be dragged. The spoon scoops from its frame check and
 * pours from its drop, with _isHoldingCoffee making the two alternate. Step3 counts the pours, and
 * listens to both lid and spoon to learn when its hint can go.
 */
#include "game/levels/CoffeeLevel/Filling.h"

#include "game/kits/common/FlipFrames.h"
#include "game/kits/common/LiesOn.h"

namespace Tovari::Cooking::Coffee {

CONTENT_TYPE(Step2);
CONTENT_TYPE(Step3);
CONTENT_TYPE(BlenderLid);
CONTENT_TYPE(CoffeeSpoon);

void Step2::Init(DragStepLevel& controller) {
  Step::Init(controller);
  _goCoffeeBag->SetActive(false);
  for (const auto& item : _items) item->Object().SetActive(false);
  IsDone = false;
}

void Step2::OnEnter() {
  Step::OnEnter();
  for (const auto& item : _items) item->Object().SetActive(true);
  _goCoffeeBag->SetActive(true);
  _goCoffeeHolder->SetActive(false);
}

void Step2::OnExit() {
  Step::OnExit();
  IsDone = true;
}

void Step2::PlaySoundCut() { Sound(ESound::SFX_cf_cut2); }

// Its bubble is up whenever it isn't held, until the rope is cut.
class Scissors : public EquippableItem {
 public:
  static constexpr const char* TUTORIALTEXT = "Use the scissors to cut the rope!";

  bool IsDraggable() override {
    // A refused pick returns before the bubble is hidden, so the hint stays up.
    if (!EquippableItem::IsDraggable() || !JudgePick(0)) return false;
    _tutorial->OnHideTutorial();
    return true;
  }
  void OnStartDrag() override {
    EquippableItem::OnStartDrag();
    Sound(ESound::SFX_Pick_Fruit);
    // Follows the base call because the top part is placed relative to the scissors' current
    // order: at order 10 it gets 11.
    LayTopPart();
  }
  void OnDrop() override {
    EquippableItem::OnDrop();
    LayTopPart();
    // Read after the base drop, so a hit recorded during that call already keeps the bubble away.
    if (!_isCorrect) ShowBubble();
  }
  void OnFirstFrame() override { ShowBubble(); }

 protected:
  void HandleDropOnSpot() override {
    EquippableItem::HandleDropOnSpot();
    _isCorrect = true;
  }

 private:
  void LayTopPart() { _srTopPart->SetOrder(_spriteRenderer->Order() + 1); }
  void ShowBubble() {
    _tutorial->OnShowTutorial(TutorialType::BottomLeft, TUTORIALTEXT, _tfTutorialPos->Position());
  }

  Ref<Picture> _srTopPart;
  Ref<TutorialHandle> _tutorial;
  Ref<SceneObject> _tfTutorialPos;
  bool _isCorrect = false;

  BOOST_DESCRIBE_CLASS(Scissors, (EquippableItem), (), (), (_srTopPart, _tutorial, _tfTutorialPos))
};
CONTENT_TYPE(Scissors);

void Step3::Init(DragStepLevel& controller) {
  Step::Init(controller);
  _coffeeCount = 0;
  ShowFrame(_coffeeTopList, std::nullopt);
  _tfSpoon->SetScale(0);
  _blenderLid->OnPlacing.Add(this, &Step3::CheckHint);
  _spoon->OnAction.Add(this, &Step3::CheckHint);
}

void Step3::OnEnter() {
  Step::OnEnter();
  Scale(*_tfSpoon, 1, 0.5f).Ease(EEase::OutBack);
  _tutorial->OnShowTutorial(TutorialType::TopLeft, TUTORIALTEXT, _tfTutorialPos->Position());
}

// Either event may come first, so both lead here, and the hint goes once the lid is off and the
// spoon is full. Unsubscribing makes this happen once.
void Step3::CheckHint() {
  if (_blenderLid->IsClosed() || !_spoon->IsHoldingCoffee()) return;
  _blenderLid->OnPlacing.Remove(this, &Step3::CheckHint);
  _spoon->OnAction.Remove(this, &Step3::CheckHint);
  _tutorial->OnHideTutorial();
}

void Step3::OnPourCoffee() {
  // Shows the picture at the old count, then raises it. With three pictures the pours show 0, 1
  // and 2, and the third brings the count to 3, which ends the step.
  ShowFrame(_coffeeTopList, _coffeeCount++);
  if (_coffeeCount != _coffeeTopList.size()) return;
  _isDonePour = true;
  OnExit();
}

void Step3::OnExit() {
  OnSubStepCompleted();
  Object().SetActive(false);
  _onStepExit.Raise();
  Slide(*_tfCoffeeBag, 8);
}

void BlenderLid::OnStartDrag() {
  // Too early a pick costs a heart and never reaches Item::OnStartDrag.
  if (!_step2->IsDone) return BreakHeart();
  Sound(ESound::SFX_Pick_Fruit);
  _tutorial->OnHideTutorial();
  _tutorial->Object().SetActive(false);
  Item::OnStartDrag();
}

void BlenderLid::OnDrop() {
  if (!_canInteract) return;
  LowerOrder();
  Sound(ESound::SFX_Place);
  KillTweens(Object());
  ScaleTo(1);
  if (IsInContainerArea()) {
    if (_isPlaced) return;
    _tutorial->Object().SetActive(true);
    return _tutorial->OnShowTutorial(TutorialType::TopLeft, Step3::TUTORIALTEXT, _tfTutorialPos->Position());
  }
  // Closing needs a finished pour and a drop nearer to the closed place than to the area's top
  // left corner. Distances of 1 and 3 close it; 3 and 1, or a tie, send it to the table.
  bool closes = _step3->IsDonePour() && FlatDistance(Position(), _closedPosition->Position()) <
                                            FlatDistance(Position(), _tfTopLeft->Position());
  Move(*this, (closes ? _closedPosition : _tfTablePlaced)->LocalPosition(), 0.2f).Local();
  // Raised as the move begins, not when it ends, so a listener can't take the lid to have arrived.
  OnPlacing.Raise();
  if (closes) OnClosing.Raise();
  _isPlaced = true;
}

bool BlenderLid::IsInContainerArea() const {
  Vec3 at = Position(), topLeft = _tfTopLeft->Position(), bottomRight = _tfBottomRight->Position();
  // World y grows upwards, so the top left corner has the larger y. A point right on an edge
  // counts as outside.
  return at.x > topLeft.x && at.x < bottomRight.x && at.y > bottomRight.y && at.y < topLeft.y;
}

void CoffeeSpoon::OnStartDrag() {
  Sound(ESound::SFX_Pick);
  Item::OnStartDrag();
}

void CoffeeSpoon::OnFrame() {
  if (_lookTimer.RestsThisFrame() || _isHoldingCoffee) return;
  if (WayTo(*this, *_scoopUpPos) <= 1.5f) Run(Scoop());
}

Task CoffeeSpoon::Scoop() {
  _canInteract = false;
  // Set before the first wait, so that later frames don't begin a second scoop. With _canInteract
  // off as well, letting go during the scoop does nothing.
  _isHoldingCoffee = true;
  LowerOrder();
  co_await Move(*this, _posSpoonMove->LocalPosition(), 0.2f).Local();
  Sound(ESound::SFX_Sauce_Apply);
  _sortingGr->SetEnabled(true);
  co_await Turn(*this, 35, 0.25f).Ease(EEase::OutQuad);
  co_await Turn(*this, 0, 0.25f).Ease(EEase::OutQuad);
  _sortingGr->SetEnabled(false);
  // The list needs a picture for each scoop, since at() throws past its end.
  _srCoffeOpen->SetImage(_listSpriteCoffe.at(_countSpoon++));
  _goCoffeeHolding->SetActive(true);
  OnAction.Raise();
  _canInteract = true;
}

void CoffeeSpoon::OnDrop() {
  if (!_canInteract) return;
  bool isOverBlender = WayTo(*this, *_pourPos) <= 2;
  if ((isOverBlender || LiesOn(*this, *_blender)) && _isHoldingCoffee && !_blenderLid->IsClosed()) {
    Run(Pour());
    return;
  }
  Item::OnDrop();
  // Only closeness to the pour place costs a heart here; lying on the blender's picture with the
  // lid closed does not.
  if (isOverBlender && _blenderLid->IsClosed()) BreakHeart();
}

Task CoffeeSpoon::Pour() {
  Sound(ESound::SFX_cf_Chocolate);
  _canInteract = false;
  co_await Move(*this, _posSpoonMoveTop->LocalPosition(), 0.2f).Local();
  co_await Turn(*this, 25, 0.25f).Ease(EEase::OutQuad);
  _coffeeAnim->SetActive(true);
  co_await Seconds(0.5f);
  _coffeeAnim->SetActive(false);
  _goCoffeeHolding->SetActive(false);
  _onPourCoffee.Raise();
  // Cleared only after the coffee is gone and the pour is reported; until then it keeps OnFrame
  // from scooping.
  _isHoldingCoffee = false;
  co_await Turn(*this, 0, 0.25f).Ease(EEase::OutQuad);
  _canInteract = true;
  LowerOrder();
  Move(*this, _pourPos->LocalPosition(), 0.2f).Local();
  ScaleTo(1);
}

}  // namespace Tovari::Cooking::Coffee
