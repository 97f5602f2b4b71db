// The fruit goes onto skewers, each of which wants its kinds in an order of its own.
#include "game/framework/IListExtension.h"
#include "game/levels/FruitCandyLevel/Fruit.h"

namespace Tovari::Cooking::FruitCandy {

class Skewer : public Component {
 public:
  // What its next slot takes.
  FruitType CurrentType() const {
    return IsIndexOutOfList(_typeList, _count) ? FruitType::None : _typeList[_count];
  }
  // Shows the fruit already lying in the next slot and moves on to the one after. With a count of
  // 1 it shows entry 1 and leaves the count at 2, so CurrentType() then reads entry 2. Once the
  // slots are used up it does nothing.
  void AddFruit() {
    if (_count < std::ssize(_fruitList)) _fruitList[_count++]->SetActive(true);
  }

  std::vector<Ref<SceneObject>> CheckPos;  // a fruit dropped near any of these is offered to it

 private:
  // Slot by slot in the same order as _typeList, since _count indexes both.
  std::vector<Ref<SceneObject>> _fruitList;
  std::vector<FruitType> _typeList;
  int _count = 0;

  BOOST_DESCRIBE_CLASS(Skewer, (Component), (CheckPos), (), (_fruitList, _typeList, _count))
};
CONTENT_TYPE(Skewer);

// Seen only while it is carried. No skewer for it is no mistake: it just goes back.
class TanghuluFruit : public Item {
 public:
  FruitType Type() const { return _type; }
  static bool IsNearBy(Vec3 position, const std::vector<Ref<SceneObject>>& points, float distance) {
    return std::ranges::any_of(
        points, [&](const auto& point) { return Distance(position, point->Position()) <= distance; });
  }

  // Nothing shows until the first OnDrag(), so a mere touch leaves the picture hidden.
  void OnEnabled() override { _tfFruit->SetActive(false); }
  void OnStartDrag() override {
    Item::OnStartDrag();
    Play(ESound::SFX_Pick_Fruit);
  }
  void OnDrag(Vec3 point) override {
    Item::OnDrag(point);
    _tfFruit->SetActive(true);
  }
  void OnDrop() override {
    if (!_canInteract) return;
    // Looks with the position at release, before Item::OnDrop() runs. The first skewer in the list
    // that is both near and wants this kind takes the fruit, even if a later one is nearer.
    auto taker = std::ranges::find_if(_skewList, [this](const Ref<Skewer>& skewer) {
      return IsNearBy(Position(), skewer->CheckPos, _distanceX) && skewer->CurrentType() == _type;
    });
    _haveInteract = taker != _skewList.end();
    Item::OnDrop();
    _tfFruit->SetActive(false);
    if (!_haveInteract) return SetPosition(_backPos);
    // Locked and hidden before the skewer and the step hear of it, so one fruit can fill only one
    // slot.
    SetInteractable(false);
    Object().SetActive(false);
    (*taker)->AddFruit();
    _onSpot.Raise();
  }

 private:
  // Has to be set to a real kind, because None is what a full skewer answers.
  FruitType _type = FruitType::None;
  Ref<SceneObject> _tfFruit;
  std::vector<Ref<Skewer>> _skewList;
  Vec3 _backPos;
  float _distanceX = 0.5f;
  Event<> _onSpot;
  bool _haveInteract = false;

  BOOST_DESCRIBE_CLASS(TanghuluFruit, (Item), (), (),
                       (_type, _tfFruit, _skewList, _backPos, _distanceX, _onSpot))
};
CONTENT_TYPE(TanghuluFruit);

// Needs as many slots as fruits, kind by kind.
class Step5 : public CoveredStep {
 public:
  void Init(DragStepLevel& controller) override {
    Step::Init(controller);
    // The skewers wait at zero scale and grow in OnEnter(), when the fruits are unlocked too.
    for (const auto& skewer : _skewerList) skewer->SetScale(0);
    SetAllInteractable(_fruitList, false);
  }
  void OnEnter() override {
    Step::OnEnter();
    for (const auto& skewer : _skewerList) Scale(*skewer, 1, 1);
    SetAllInteractable(_fruitList, true);
  }

  // Counts the fruits against the whole list. With nine of them, the first eight calls return
  // early and the ninth sends the plates up and asks for the transition, after which MoveOn()
  // runs.
  void OnFruitSkewed() {
    Play(ESound::SFX_fc_lotvo);
    if (++_fruitCount != std::ssize(_fruitList)) return;
    Play(ESound::SFX_Transition_Screen_4);
    for (const auto& plate : _plateList) MoveY(*plate, 10, 0.75f).By();
    TransitionWhenFree(*this, _transitionSettings, {this, &Step5::MoveOn});
  }
  void HideOrange() { HideFirst(_orangeList); }
  void HideStrawberry() { HideFirst(_strawberryList); }
  void HideGrape() { HideFirst(_grapeList); }
  void OnSkewDoneOnce() {}

 private:
  void MoveOn() {
    GoNextStep();
    _controller->TryNextHint();
  }
  // Takes one waiting fruit off the plate for each call: the first that is still active. Which one
  // it is has no tie to the fruit that was dragged, and once all are hidden further calls do
  // nothing.
  static void HideFirst(const std::vector<Ref<SceneObject>>& waiting) {
    auto first = std::ranges::find_if(waiting, [](const auto& fruit) { return fruit->IsActive(); });
    if (first != waiting.end()) (*first)->SetActive(false);
  }

  std::vector<Ref<SceneObject>> _skewerList;
  std::vector<Ref<TanghuluFruit>> _fruitList;
  std::vector<Ref<SceneObject>> _plateList;
  std::vector<Ref<SceneObject>> _orangeList;
  std::vector<Ref<SceneObject>> _strawberryList;
  std::vector<Ref<SceneObject>> _grapeList;
  int _fruitCount = 0;

  BOOST_DESCRIBE_CLASS(Step5, (CoveredStep),
                       (OnFruitSkewed, HideOrange, HideStrawberry, HideGrape, OnSkewDoneOnce), (),
                       (_skewerList, _fruitList, _plateList, _orangeList, _strawberryList, _grapeList))
};
CONTENT_TYPE(Step5);

}  // namespace Tovari::Cooking::FruitCandy
