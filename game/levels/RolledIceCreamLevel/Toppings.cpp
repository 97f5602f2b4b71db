// The cup gets its topping and five decorations, in any order, and that wins the level.
#include "engine/draw/Effect.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/picking/HandlePickStepItem.h"
#include "game/kits/snapping/DraggableItem.h"
#include "game/levels/RolledIceCreamLevel/Feedback.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::Brelmo::IceCream1 {

class Step8;

// Dropped at its check point it puts its topping on. That counts once, however often it is done.
class ToppingDraggable : public DraggableItem {
 public:
  Event<> OnPlaced;

  void SetFallbackPos(float x, float y, float z) { _cachedPosition = {x, y, z}; }
  // It stays where the pause finds it.
  void OnRest(bool rests) override {
    if (rests) DraggableItem::OnColliderUp();
  }

  void OnFirstFrame() override {
    _goTopping->SetActive(false);
    _restOrder = _sprite->Order();
    // Let go by a pause, it goes home after that unless it is taken again.
    OnEndDrag.Add(this, [this] {
      _wayBack = Move(*this, _cachedPosition, 0.2f).Delay(0.5f).OnComplete({this, &ToppingDraggable::Lower});
    });
  }
  void OnColliderDown() override {
    DraggableItem::OnColliderDown();
    if (!IsDragging()) return;
    _wayBack.Kill();
    _goTopping->SetActive(true);
    _sprite->SetOrder(_restOrder + 20);
  }
  void OnColliderUp() override {
    if (!IsDragging()) return;
    DraggableItem::OnColliderUp();
    _wayBack.Kill();
    Lower();
    if (WayTo(*this, *_tfCheck) < 0.5f || LiesOn(*this, *_beneath)) return Place();
    _wayBack = Move(*this, _cachedPosition, 0.2f);
  }

 private:
  void Place();
  void Lower() {
    _sprite->SetOrder(_restOrder);
    _goTopping->SetActive(false);
  }

  Ref<Picture> _sprite = ".";
  Ref<Step8> _step8;
  Ref<SceneObject> _tfCheck;
  Ref<Picture> _beneath;  // what the topping goes on
  Ref<SceneObject> _goTopping;
  Ref<Picture> _decor;
  Vec3 _cachedPosition;
  int _restOrder = 0;
  bool _isCounted = false;
  Tween _wayBack;

  BOOST_DESCRIBE_CLASS(ToppingDraggable, (DraggableItem), (OnPlaced, SetFallbackPos), (),
                       (_sprite, _step8, _tfCheck, _beneath, _goTopping, _decor))
};

class Step8 : public Step {
 public:
  void InitStep() override {
    _tfTopping1->SetPosition(_tfHidePos->Position());
    _toppingDraggable1->SetInteractable(false);
    if (_toppingDraggable2) _toppingDraggable2->SetInteractable(false);
    HideSparkle();
  }

  void StartStep() override {
    Step::StartStep();
    _toppping->SetActive(true);
    _tfTopping2->SetActive(true);
    _step = 0;
    if (Ref<Picture> base = _goBase->Get<Picture>()) Fade(*base, 0, 0.5f);
    _toppingDraggable1->Object().SetScale(1.5f);
    Scale(*_tfCup, 2, 0.5f);
    // First, so that the topping has arrived when its place is taken down.
    Move(*_tfTopping1, _tfTopping1Show->Position(), 1);
    Move(*_tfCup, _tfCupPos->Position(), 1).OnComplete({this, &Step8::OfferTopping});
  }

  // The topping is on, or the fifth decoration.
  void OnCondition() {
    Play(ESound::SFX_Pick_Fruit);
    Buzz();
    _toppingDraggable1->SetInteractable(true);
    if (++_step != 2) return;
    LevelManager::Instance().BeginEnding();
    Move(*_tfTopping1, _tfHidePos->Position(), 1);
    Move(*_tfTopping2, _tfHidePos->Position(), 1);
    Run(OnDoneLevel());
  }

  void OnDisabled() override { HideSparkle(); }

 private:
  void OfferTopping() {
    _toppingDraggable1->SetInteractable(true);
    Vec3 place = _toppingDraggable1->Position();
    _toppingDraggable1->SetFallbackPos(place.x, place.y, place.z);
  }

  Task OnDoneLevel() {
    co_await RealSeconds(0.4);
    co_await MoveY(*_tfCup, -0.7f, 1).Local();
    LevelManager::Instance().WinLevel(3);
    CameraController::Instance().SetSizeWithTween(4.5f, 1, 0, {this, &Step8::Sparkle});
  }

  void Finish() override {
    Sparkle();
    After(1, [this] {
      if (!Object().IsShown()) return;
      HideSparkle();
      Step::Finish();
    });
  }

  void Sparkle() {
    _fxBlinkBlink->Object().SetActive(true);
    _fxBlinkBlink->Play();
    Play(ESound::SFX_Blink);
  }
  void HideSparkle() {
    if (_fxBlinkBlink) _fxBlinkBlink->Object().SetActive(false);
  }

  Ref<SceneObject> _toppping;
  Ref<SceneObject> _tfCup;
  Ref<SceneObject> _tfCupPos;
  Ref<SceneObject> _tfTopping1;
  Ref<SceneObject> _tfTopping2;
  Ref<SceneObject> _tfTopping1Show;
  Ref<SceneObject> _tfHidePos;
  Ref<SceneObject> _goBase;
  Ref<ToppingDraggable> _toppingDraggable1;
  Ref<ToppingDraggable> _toppingDraggable2;
  Ref<Effect> _fxBlinkBlink;
  int _step = 0;

  BOOST_DESCRIBE_CLASS(Step8, (Step), (), (),
                       (_toppping, _tfCup, _tfCupPos, _tfTopping1, _tfTopping2, _tfTopping1Show, _tfHidePos,
                        _goBase, _toppingDraggable1, _toppingDraggable2, _fxBlinkBlink, _step))
};
CONTENT_TYPE(ToppingDraggable);
CONTENT_TYPE(Step8);

void ToppingDraggable::Place() {
  Play(ESound::SFX_Place_Fruit);
  Fade(*_decor, 1, 0.3f);
  SetInteractable(false);
  if (!std::exchange(_isCounted, true)) _step8->OnCondition();
  OnPlaced.Raise();
}

// Takes the next slot on the cup. Decorations and slots have one parent.
class Decor1 : public HandlePickStepItem {
 public:
  // The slot is taken at the drop, so that two on their way never share one.
  void OnInterac() override {
    if (IsOutOfPlay()) return;
    _isDone = true;
    SetInteractable(false);
    _spriteRenderer->SetOrder(_sortingWhenInterac);
    Run(GoToSlot(_countInterac++));
  }

  void OnTimeout() override {
    if (!IsDragging()) return;
    HandlePickStepItem::OnTimeout();
    ResetSortingAndScale();
  }
  void OnColliderDown() override {
    if (!IsOutOfPlay()) HandlePickStepItem::OnColliderDown();
  }
  void OnDisabled() override { _countInterac = 0; }

 private:
  static constexpr int kSlots = 5;

  bool IsOutOfPlay() const { return _isDone || _countInterac >= kSlots; }

  Task GoToSlot(int slot) {
    float angle = 10 + 2 * static_cast<float>(slot);
    Turn(*this, slot % 2 == 0 ? angle : -angle, 0.1f);
    co_await Move(*this, _litsPosInterac.at(slot)->LocalPosition(), 0.2f).Local();
    Play(ESound::SFX_Pick_Fruit);
    _scaleTween.Complete();  // it counts in the old parent's units
    Object().SetParent(&*_parent);
    RecordStartPosition();
    SetStartScale(Object().Scale());
    if (slot == kSlots - 1) _step8->OnCondition();
  }

  static inline int _countInterac = 0;

  std::vector<Ref<SceneObject>> _litsPosInterac;
  Ref<Step8> _step8;
  int _sortingWhenInterac = 0;
  Ref<SceneObject> _parent;
  bool _isDone = false;

  BOOST_DESCRIBE_CLASS(Decor1, (HandlePickStepItem), (), (),
                       (_litsPosInterac, _step8, _sortingWhenInterac, _parent))
};
CONTENT_TYPE(Decor1);

}  // namespace Tovari::Brelmo::IceCream1
