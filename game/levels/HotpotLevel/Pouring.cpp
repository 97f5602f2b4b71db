/*
 * Adds sake and sauce by tilting a vessel, on top of PourUntilFull. Each step starts the base step
 * and then tells it which vessel to expect and where. OnPouring switches the vessel's own effect
 * on and off, and the sauce step also uses the progress to colour the water and reshape what is
 * left in the bowl.
 */
#include "game/kits/ingredients/BringSteps.h"

namespace LevelHotpot {

using Cooking::QoxCommon::PourUntilFull;

class SakeWine : public Cooking::QoxCommon::DragIngredient {
 public:
  SceneObject& GoBubble() const { return *_goBubble; }

 private:
  Ref<SceneObject> _goBubble;

  BOOST_DESCRIBE_CLASS(SakeWine, (DragIngredient), (), (), (_goBubble))
};
CONTENT_TYPE(SakeWine);

// A small bowl. What is left in it gets narrower while it is tilted, and lower when it stands again.
class Sauce : public Cooking::QoxCommon::DragIngredient {
 public:
  SceneObject& GoSaucePour() const { return *_goSaucePour; }
  // Must run before ChangeSauceHorizontal, which puts the sauce back at this point.
  void SavePosition() { _initPosition = _tfSauceInBowl->LocalPosition(); }
  void ChangeSauceHorizontal(float progress) {
    // At a progress of 0.3 the width is 0.7 and the height is back at 1. Above 1 the scale would
    // turn negative.
    _tfSauceInBowl->SetScale({1 - progress, 1, 1});
    // Takes back the lowering that ChangeSauceVertical leaves behind.
    _tfSauceInBowl->SetLocalPosition(_initPosition);
  }
  void ChangeSauceVertical(float progress) {
    // Measures from the marker and not from the present height, so repeated calls do not add up:
    // at 0.3 the sauce lies 0.3 below the marker.
    _tfSauceInBowl->SetLocalPosition(
        _tfSauceInBowl->LocalPosition().WithY(_tfBeginSauce->LocalPosition().y - progress));
    _tfSauceInBowl->SetScale({1, 1 - progress, 1});
  }

 private:
  Ref<SceneObject> _goSaucePour;
  Ref<SceneObject> _tfSauceInBowl;
  Ref<SceneObject> _tfBeginSauce;
  Vec3 _initPosition;

  BOOST_DESCRIBE_CLASS(Sauce, (DragIngredient), (), (), (_goSaucePour, _tfSauceInBowl, _tfBeginSauce))
};
CONTENT_TYPE(Sauce);

class PutSake : public PourUntilFull {
 public:
  void StartStep() override {
    PourUntilFull::StartStep();
    Expect(*_sakeWine, _tfSakePos);
  }

 protected:
  void OnPouring(bool isPouring) override {
    _sakeWine->GoBubble().SetActive(isPouring);
    PourUntilFull::OnPouring(isPouring);
  }

 private:
  Ref<SakeWine> _sakeWine;
  Ref<SceneObject> _tfSakePos;

  BOOST_DESCRIBE_CLASS(PutSake, (PourUntilFull), (), (), (_sakeWine, _tfSakePos))
};
CONTENT_TYPE(PutSake);

// It colours the water.
class PutSauce : public PourUntilFull {
 public:
  void StartStep() override {
    PourUntilFull::StartStep();
    _sauce->SavePosition();
    Expect(*_sauce, _tfSaucePos);
  }

 protected:
  void OnPouring(bool isPouring) override {
    // Both shapes use the progress reached so far, so tilting the bowl again does not refill it.
    isPouring ? _sauce->ChangeSauceHorizontal(_currentProgress)
              : _sauce->ChangeSauceVertical(_currentProgress);
    _sauce->GoSaucePour().SetActive(isPouring);
    PourUntilFull::OnPouring(isPouring);
  }

  void ShowProgress(float progress) override {
    _sprWater->SetAlpha(progress);
    _sauce->ChangeSauceHorizontal(progress);
  }

 private:
  Ref<Sauce> _sauce;
  Ref<SceneObject> _tfSaucePos;
  Ref<Picture> _sprWater;

  BOOST_DESCRIBE_CLASS(PutSauce, (PourUntilFull), (), (), (_sauce, _tfSaucePos, _sprWater))
};
CONTENT_TYPE(PutSauce);

}  // namespace LevelHotpot
