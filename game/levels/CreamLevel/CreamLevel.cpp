/*
 * Sets up and closes the ice cream level, and moves the things that its steps share: the carrier,
 * the bowl's layers and the number display. StartLevel puts these back to their first state before
 * the base level starts. After that the steps drive them: the carrier travels from StartPos to
 * DefaultPos and leaves to EndPos or another place, while the bowl fades its layers in and out. A
 * new move or turn of the carrier first kills its running tweens, so one follows another without a
 * struggle.
 */
#include "game/levels/CreamLevel/CreamLevel.h"

#include <fmt/format.h>

#include "engine/draw/Camera.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/LevelManager.h"

namespace LevelCream2 {

CONTENT_TYPE(LevelCream2);
CONTENT_TYPE(Ingredient);
CONTENT_TYPE(Bowl);

// The shared objects are reset before the base call, so that the steps find them ready.
void LevelCream2::StartLevel() {
  SetActiveMainBg(true);
  _blinkEffect->SetActive(false);
  SetActiveAll(true);
  _ingredient->OnInit();
  _bowl->OnInit();
  _currentNumber = 0;
  SetNumber(0);
  GameLevel::StartLevel();
}

void LevelCream2::EndLevel() {
  GameLevel::EndLevel();
  _blinkEffect->SetActive(true);
  AudioManager::Instance().PlaySound(ESound::SFX_Blink);
  LevelManager::Instance().WinLevel(1.5f);
}

// Changes the text alone. _currentNumber has to be set apart from it, as StartLevel does.
void LevelCream2::SetNumber(float number) { _txtNumber->SetText(fmt::format("{:.1f}", number)); }

// The target is a total, not an amount to add. From 0 with target 1 and step 0.4 the display shows
// 0.4, 0.8 and 1.0, with 0.2 seconds between and no wait after the last. A target already reached
// ends the count at once. The step must be above zero, or the loop does not end.
Task LevelCream2::CountUp(float targetNumber, float step) {
  while (_currentNumber < targetNumber) {
    _currentNumber = std::min(_currentNumber + step, targetNumber);
    SetNumber(_currentNumber);
    if (_currentNumber < targetNumber) co_await Seconds(0.2);
  }
}

void LevelCream2::SetActiveAll(bool isActive) {
  _ingredient->SetActive(isActive);
  _bowl->Object().SetActive(isActive);
  _scale->SetActive(isActive);
}

void LevelCream2::SetDefaultCamera() {
  CameraController::Instance().SetPosition(0, 0);
  CameraController::Instance().SetSize(5, false);
  _bgCanvas->SetKind(ECanvas::Level);
  _bgCanvas->Object().SetActive(true);
}

void Ingredient::OnInit() {
  _draggable->SetStartPosition(_levelCream2->DefaultPos().Position());
  // Effects start hidden at scale 0, because the pouring steps grow them from there.
  for (SceneObject* effect : _effectHolder->Children()) {
    effect->SetScale(0);
    effect->SetActive(false);
  }
}

// Puts the carrier back to its start place and rotation as well, so whatever the former step left
// behind is undone.
Ingredient& Ingredient::SetSprite(Image sprite) {
  _spriteRenderer->SetImage(sprite);
  RefreshCollider();
  SetDefaultPos();
  SetDefaultRotation();
  return *this;
}

// Pictures differ in size and centre, so the collider is fitted again whenever the picture
// changes.
void Ingredient::RefreshCollider() {
  _collider->SetSize(_spriteRenderer->Box().Size());
  _collider->SetOffset(_spriteRenderer->Box().Center());
}

void Ingredient::SetDefaultPos() { SetLocalPosition(_levelCream2->StartPos().LocalPosition()); }

Ingredient& Ingredient::SetActive(bool isActive) {
  Object().SetActive(isActive);
  return *this;
}

Ingredient& Ingredient::SetSortingOrder(int order) {
  _spriteRenderer->SetOrder(order);
  return *this;
}

// Kills a running move too, so it should be called when the carrier has reached its place.
Tween Ingredient::RotateZTo(float z) {
  KillTweens(Object());
  return Turn(*this, z, 0.3f).Local();
}

Tween Ingredient::OnShow() {
  SetActive(true);
  KillTweens(Object());
  return Move(*this, _levelCream2->DefaultPos().LocalPosition(), 0.5f).Local();
}

Task Ingredient::OnHide() { return LeaveTo(_levelCream2->EndPos().LocalPosition(), 0.5f); }

// Hidden only after the move is over, so that it is seen leaving.
Task Ingredient::LeaveTo(Vec3 place, float seconds) {
  KillTweens(Object());
  co_await Move(*this, place, seconds).Local();
  SetActive(false);
}

void Bowl::OnInit() {
  for (Picture* layer : {&*_milk, &*_cacao}) {
    // A fade still running from before would bring the layer back after its alpha is set to 0.
    KillTweens(*layer);
    layer->SetAlpha(0);
  }
  _stirAnimator->Object().SetActive(false);
}

Bowl& Bowl::SetActiveMilk(bool isActive, float duration) {
  Fade(*_milk, isActive ? 1 : 0, duration).Replace();
  return *this;
}

Bowl& Bowl::SetActiveCacao(bool isActive, float duration) {
  Fade(*_cacao, isActive ? 1 : 0, duration).Replace();
  return *this;
}

Bowl& Bowl::PlayStirAnimation(Callback<> onCompleted) {
  PlayStirWater(*_stirAnimator, std::move(onCompleted));
  return *this;
}

// Stretches its picture over all that a screen can show.
class ScreenFit : public Component {
 public:
  void OnWake() override { FitBackground(); }

 private:
  // Width and height are scaled apart: a view of 10 by 20 over a picture of 5 by 5 gives 2 and 4.
  // The view is covered exactly, and the picture's proportions may change.
  void FitBackground() {
    const Vec2 view = Camera::Level().MostVisible().Size();
    const Vec2 size = _spriteRenderer->Size();
    Object().SetScale({view.x / size.x, view.y / size.y, 1});
  }

  Ref<Picture> _spriteRenderer = ".";

  BOOST_DESCRIBE_CLASS(ScreenFit, (Component), (), (), (_spriteRenderer))
};
CONTENT_TYPE(ScreenFit);

}  // namespace LevelCream2
