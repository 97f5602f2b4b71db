#include <numbers>

#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Effect.h"
#include "game/framework/AudioManager.h"
#include "game/framework/IListExtension.h"
#include "game/kits/sorting/ItemDraggable.h"
#include "game/kits/sorting/Placement.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"
#include "game/shell/level/VibrationManager.h"

namespace FridgeSort {

constexpr float kPi = std::numbers::pi_v<float>;

// Something bought. It belongs where the template has it, and is hidden until it is thrown out.
class FridgeItem : public LevelMedicineSort::ItemDraggable {
 public:
  Ref<SceneObject> BasketObject;  // its picture in the basket
  Event<> OnLanded;
  Event<> OnPlaced;

  // It grows and spins on its way, and can be taken when it has landed.
  void Fly(Vec3 from, Vec3 to) {
    _landing = to.XY();
    float seconds = Random::Range(0.5f, 0.7f);
    float halfTurn = 180 + Random::Range(-15.0f, 15.0f) + std::sin(Object().Angle() * kPi / 360);
    SetPosition(from);
    Scale(*this, Vec3(1, 1, 0), 1.1f * seconds).Ease(EEase::OutBack);
    Turn(*this, halfTurn, 0.25f * seconds).Ease(EEase::Linear).Loops(4, ELoop::Incremental);
    Move(*this, to, seconds).Ease(EEase::OutQuad).OnComplete({this, &FridgeItem::Land});
  }

  // Nothing while it is in the basket.
  Bounds Covers() const { return Placement::Covers(*Object().Get<Picture>(), _landing); }

  void OnWake() override {
    ItemDraggable::OnWake();
    correctPosition = Object().LocalPosition().XY();
    correctFx = Object().Find<Effect>();
    Disable();
    Object().SetScale(0);
  }

  void OnColliderDown() override {
    if (IsOverUi()) return;
    _landing.reset();
    AudioManager::Instance().PlaySound(ESound::Wrong_Position);
    ItemDraggable::OnColliderDown();
  }

  void OnColliderUp() override {
    if (!IsDragging()) return;
    if (isSpecialFruit || (Object().LocalPosition().XY() - correctPosition).Length() > kReach)
      return ItemDraggable::OnColliderUp();
    VibrationManager::Instance().Vibrate(50);
    AudioManager::Instance().PlaySound(ESound::Correct_Position);
    Placement::Count(*this);
    Place();
  }

 private:
  static constexpr float kReach = 1.3f;

  void Land() {
    SetEnabled(true);
    SetInteractable(true);
    OnLanded.Raise();
  }

  void Place() {
    KillTweens(Object());  // after a quick drop it is still growing in the hand
    Object().Get<Picture>()->SetOrder(1);
    Object().SetLocalPosition(Vec3(correctPosition));
    Object().SetAngles({});
    Object().SetParent(frontTransform.OrNull());
    Object().SetScale({1, 1, 0});
    if (correctFx) correctFx->Play();
    OnEndDrag.Raise();
    Disable();
    OnPlaced.Raise();
  }

  Ref<SceneObject> frontTransform;
  bool isSpecialFruit = false;  // has no place in the fridge until it is cut
  Vec2 correctPosition;
  Ref<Effect> correctFx;
  std::optional<Vec2> _landing;  // until it is taken

  BOOST_DESCRIBE_CLASS(FridgeItem, (LevelMedicineSort::ItemDraggable), (BasketObject, OnLanded, OnPlaced), (),
                       (frontTransform, isSpecialFruit))
};
CONTENT_TYPE(FridgeItem);

// The shopping. Each tap throws one thing out.
class Basket : public Component {
 public:
  Event<> OnCleared;  // nothing lies about, and there is more in it

  void SpawnRandomItem() {
    if (_items.empty()) return;
    VibrationManager::Instance().Vibrate(50);
    Ref<FridgeItem> item = RandomItem(_items);
    std::erase(_items, item);
    if (_items.empty()) Object().Get<Collider>()->SetEnabled(false);
    if (item->BasketObject) item->BasketObject->SetActive(false);
    ++_lying;
    std::vector<Bounds> covered;
    for (const Ref<FridgeItem>& other : _thrown) covered.push_back(other->Covers());
    _thrown.push_back(item);
    const Vec2 size = item->Object().Get<Picture>()->Box().Size();
    item->Fly(Position(), Placement::Clearest(size, covered, [this] { return SpawnPoint(); }));
  }

  // One of the things thrown out is in the fridge; the melon when its last piece is.
  void PutAway() {
    if (--_lying == 0 && !_items.empty()) OnCleared.Raise();
  }

 private:
  // More often near the middle than at the rim.
  Vec3 SpawnPoint() const {
    float angle = Random::Range(0.0f, 2 * kPi);
    return Vec3(_spawnPosition + Vec2(std::cos(angle), std::sin(angle)) * Random::Range(0.0f, _radius));
  }

  Vec2 _spawnPosition;
  float _radius = 0;
  int _lying = 0;
  std::vector<Ref<FridgeItem>> _items;
  std::vector<Ref<FridgeItem>> _thrown;
  Ref<Picture> _renderer = ".";

  BOOST_DESCRIBE_CLASS(Basket, (Component), (OnCleared, SpawnRandomItem, PutAway), (),
                       (_spawnPosition, _radius, _items, _renderer))
};
CONTENT_TYPE(Basket);

// What it cuts off flies to the middle of the screen.
class Knife : public Component {
 public:
  void SpawnSpecialItem(Ref<FridgeItem> item) {
    VibrationManager::Instance().Vibrate(50);
    item->Fly(Position(), {});
  }

  BOOST_DESCRIBE_CLASS(Knife, (Component), (SpawnSpecialItem), (), ())
};
CONTENT_TYPE(Knife);

class FridgeSortLevel : public GameLevel {
 public:
  void StartLevel() override {
    CameraController::Instance().SetPosition(0, 0);
    CameraController::Instance().SetSize(19.2f, false);
    GameLevel::StartLevel();
  }

  void EndLevel() override {
    GameLevel::EndLevel();
    Zoom(Camera::Level(), 17, 0.8f).Ease(EEase::Linear);
    LevelManager::Instance().WinLevel(2);
  }

  BOOST_DESCRIBE_CLASS(FridgeSortLevel, (GameLevel), (), (), ())
};
CONTENT_TYPE(FridgeSortLevel);

}  // namespace FridgeSort
