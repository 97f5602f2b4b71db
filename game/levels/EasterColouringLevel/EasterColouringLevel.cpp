/*
 * Lets the player drag eggs into a basket, each to a place of its own. The step shows itself, pans
 * the camera and hands OfferEggs to that pan as its callback; OfferEggs makes the eggs touchable
 * and listens for their completion. An egg dropped well turns, glides home and reports, and the
 * step ends when the reports equal the number of listed eggs.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/common/LiesOn.h"
#include "game/kits/ingredients/DishLevel.h"
#include "game/kits/phase/StepBase.h"
#include "game/kits/sorting/ItemDraggable.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/VibrationManager.h"

namespace EasterColouringLevel {

// Eggs are coloured one by one, and laid into a basket. The template wins it.
class EasterDrawingLevel : public Cooking::QoxCommon::DishLevel {
 public:
  void StartLevel() override {
    HeartHandler::Instance().ShowHeart(true);
    DishLevel::StartLevel();
  }

  BOOST_DESCRIBE_CLASS(EasterDrawingLevel, (Cooking::QoxCommon::DishLevel), (), (), ())
};
CONTENT_TYPE(EasterDrawingLevel);

// A coloured egg. It has the same parent as its place in the basket, and rests at a scale of 0.54. Wherever
// it is dropped on the basket, it goes to its place.
class EggItem : public LevelMedicineSort::ItemDraggable {
 public:
  Event<> OnComplete;

  void OnColliderDown() override {
    AudioManager::Instance().PlaySound(ESound::CleanSofa_PickMushroom);
    // Adds to the current order instead of storing the old one, so the 20 taken off in
    // OnColliderUp has to match.
    _sprite->SetOrder(_sprite->Order() + 20);
    ItemDraggable::OnColliderDown();
    GrowTo(0.6f);
  }

  void OnColliderUp() override {
    AudioManager::Instance().PlaySound(ESound::MakeCongee_drop_item);
    _sprite->SetOrder(_sprite->Order() - 20);
    GrowTo(0.54f);
    // Either test is enough: close to its own place, or anywhere on the basket. Other drops are
    // left to the base class.
    if (WayTo(*this, *_correctPosition) < _distance || LiesOn(*this, *_basket)) {
      Run(Settle());
    } else {
      ItemDraggable::OnColliderUp();
    }
  }

 private:
  void GrowTo(float scale) {
    // A quick press and release would otherwise leave two tweens pulling the scale towards 0.6 and
    // 0.54 at once.
    tweenScale.Kill();
    tweenScale = Scale(*this, scale, 0.2f);
  }

  Task Settle() {
    _sprite->SetOrder(_sortingCorrect);
    Disable();
    Turn(*this, _rotationCorrect.z, 0.1f);
    // The goal is a local position, which only fits because egg and place share a parent.
    // OnComplete waits for the glide, so the step counts eggs that have arrived.
    co_await Move(*this, _correctPosition->LocalPosition(), 0.2f).Local();
    VibrationManager::Instance().Vibrate(50);
    _fxCorrectt->Play();
    OnComplete.Raise();
  }

  Ref<SceneObject> _correctPosition;
  Ref<Picture> _basket;
  float _distance = 0.3f;
  Ref<Effect> _fxCorrectt;
  Vec3 _rotationCorrect;
  Ref<Picture> _sprite = ".";
  int _sortingCorrect = 0;
  Tween tweenScale;

  BOOST_DESCRIBE_CLASS(EggItem, (LevelMedicineSort::ItemDraggable), (OnComplete), (),
                       (_correctPosition, _basket, _distance, _fxCorrectt, _rotationCorrect, _sprite,
                        _sortingCorrect))
};
CONTENT_TYPE(EggItem);

// The sweets in the basket: they can be lifted, and count for nothing.
class Eggs : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(Eggs, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(Eggs);

class PutEggsToBasket : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    HeartHandler::Instance().ShowHeart(false);
    Object().SetActive(true);
    CameraController::Instance().DoLocalMoveX(10, 1, {this, &PutEggsToBasket::OfferEggs});
  }

  void OnCompleteEgg() {
    // With five eggs the first four reports return here and the fifth ends the step.
    if (++_currentCount != std::ssize(_eggList)) return;
    EndStep();
    _fxBlink->Play();
  }

  void OnDisabled() override { CameraController::Instance().SetPosition(0, 0); }

 private:
  void OfferEggs() {
    for (const auto& egg : _eggList) {
      egg->SetInteractable(true);
      egg->OnComplete.Add(this, &PutEggsToBasket::OnCompleteEgg);
    }
  }

  std::vector<Ref<EggItem>> _eggList;
  Ref<Effect> _fxBlink;
  int _currentCount = 0;

  BOOST_DESCRIBE_CLASS(PutEggsToBasket, (StepBase), (), (), (_eggList, _fxBlink))
};
CONTENT_TYPE(PutEggsToBasket);

}  // namespace EasterColouringLevel
