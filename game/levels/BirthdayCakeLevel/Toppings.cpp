#include "game/framework/AudioManager.h"
#include "game/kits/condition/Detection.h"
#include "game/kits/condition/OrderDraggable.h"
#include "game/shell/level/VibrationManager.h"

namespace BirthdayCakeLevel {
namespace {

// Runs `take` if the running step expects this tool; if it expects another, that costs a heart.
void IfExpected(Component& tool, std::function<void()> take) {
  if (!Vessar::ConditionStep::Current) return;
  Vessar::ConditionStep::Current->TryCheckIfNeedCorrectTool(tool, {&tool, [take](bool isExpected) {
                                                                     if (isExpected) take();
                                                                   }});
}

}  // namespace

// One unseen picker lies over the tray, and carries every strawberry.
class Strawberry : public OrderDraggable {
 public:
  // The held one has reached a place on the cake.
  void Detected() {
    _isDetected = true;
    OnColliderUp();
    --_strawberryCount;
  }

  void OnColliderDown() override {
    IfExpected(*this, [this] {
      OrderDraggable::OnColliderDown();
      _tween = Scale(*_rendererTransform, 1, 0.25f).Ease(EEase::OutBack);
      ShowInTray(false);
      VibrationManager::Instance().Vibrate(150);
    });
  }

  // On the cake it goes to the nearest free place.
  void OnColliderUp() override {
    if (IsDragging() && !_isDetected) {
      if (auto places = _tip->Overlaps({{"Spot"}}); !places.empty())
        return places.front()->Object().Get<Vessar::Detectable>()->OnDetected.Raise();
    }
    OrderDraggable::OnColliderUp();
    EmptyHand();
  }

  void OnTimeout() override {
    OrderDraggable::OnTimeout();
    EmptyHand();
  }

 private:
  void EmptyHand() {
    _tween.Kill();
    _rendererTransform->SetScale(0);
    if (!std::exchange(_isDetected, false)) ShowInTray(true);
  }

  // Only the last ones are missed in the tray.
  void ShowInTray(bool isShown) {
    if (_strawberryCount >= 0 && _strawberryCount <= 2)
      _strawberrysInTray.at(_strawberryCount)->SetActive(isShown);
  }

  Ref<SceneObject> _rendererTransform;
  Ref<Collider> _tip = "Tip";
  std::vector<Ref<SceneObject>> _strawberrysInTray;
  int _strawberryCount = 6;  // still to place
  bool _isDetected = false;
  Tween _tween;

  BOOST_DESCRIBE_CLASS(Strawberry, (OrderDraggable), (Detected), (),
                       (_rendererTransform, _tip, _strawberrysInTray, _strawberryCount))
};
CONTENT_TYPE(Strawberry);

// Stands upright in the hand, and stays on the cake if it is let go over its place.
class Candle : public OrderDraggable {
 public:
  Event<> OnCount;

  void DetectedCorrectPosition(bool isCorrect) { _isCorrectPosition = isCorrect; }

  void OnWake() override {
    OrderDraggable::OnWake();
    _baseEuleAngles = Object().LocalAngles();
  }

  void OnTimeout() override {
    if (std::exchange(_isCorrectPosition, false)) return Place();
    OrderDraggable::OnTimeout();
    LieDown();
  }

  void OnColliderDown() override {
    IfExpected(*this, [this] {
      OrderDraggable::OnColliderDown();
      _tween = Turn(*this, 0, 0.2f);
    });
  }

  void OnColliderUp() override {
    if (!OwnCollider().IsEnabled()) return;
    if (_isCorrectPosition) return Place();
    OrderDraggable::OnColliderUp();
    LieDown();
  }

 private:
  void LieDown() {
    _tween.Kill();
    Object().SetLocalAngles(_baseEuleAngles);
  }

  void Place() {
    Disable();
    _scaleTween.Kill();
    _tween = Scale(*this, 0.6f, 0.2f);
    StepConditionDetector::CountAction.Raise();
    OnCount.Raise();
    Object().SetParent(&*_cakeTransform);
    AudioManager::Instance().PlaySound(ESound::Put_In);
    VibrationManager::Instance().Vibrate(150);
  }

  Ref<SceneObject> _cakeTransform;
  Vec3 _baseEuleAngles;
  bool _isCorrectPosition = false;
  Tween _tween;

  BOOST_DESCRIBE_CLASS(Candle, (OrderDraggable), (OnCount, DetectedCorrectPosition), (), (_cakeTransform))
};
CONTENT_TYPE(Candle);

}  // namespace BirthdayCakeLevel
