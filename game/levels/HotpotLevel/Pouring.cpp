#include "engine/motion/Clip.h"
#include "game/kits/phase/DragObjectHelper.h"
#include "game/levels/HotpotLevel/Tools.h"

namespace LevelHotpot {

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
  void SavePosition() { _initPosition = _tfSauceInBowl->LocalPosition(); }
  void ChangeSauceHorizontal(float progress) {
    _tfSauceInBowl->SetScale({1 - progress, 1, 1});
    _tfSauceInBowl->SetLocalPosition(_initPosition);
  }
  void ChangeSauceVertical(float progress) {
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

// Enough is poured after so many frames of pouring, however often it was stopped.
class PourIntoPot : public PourStep {
 protected:
  void Expect(Cooking::QoxCommon::DragIngredient& ingredient, const Ref<SceneObject>& place) {
    _ingredient = ingredient;
    _animator->SetEnabled(false);
    Bring(*this, ingredient, place, {this, [this, place] { OfferHandle(*_ingredient, *place); }});
  }

  void OnPouring(bool isPouring) override {
    _animator->SetEnabled(isPouring);
    _pouring.Stop();
    if (isPouring) _pouring = StartRoutine(CheckProgress());
  }

  virtual void ShowProgress(float /*progress*/) {}

  void Finish() override {
    TakeHandleAway();
    DragObjectHelper::FadeAway(*_ingredient, 0.5f);
    PourStep::Finish();
  }

  float _currentProgress = 0;

 private:
  Task CheckProgress() {
    while (true) {
      _currentProgress = std::min(_currentProgress + _inscreaseAmount, 1.0f);
      ShowProgress(_currentProgress);
      if (_currentProgress > 1 - _inscreaseAmount / 2) EndStep();
      co_await NextFrame();
    }
  }

  Ref<ClipPlayer> _animator;
  float _inscreaseAmount = 0.01f;  // for each frame
  Ref<Cooking::QoxCommon::DragIngredient> _ingredient;
  Running _pouring;

  BOOST_DESCRIBE_CLASS(PourIntoPot, (PourStep), (), (), (_animator, _inscreaseAmount))
};
CONTENT_TYPE(PourIntoPot);

class PutSake : public PourIntoPot {
 public:
  void StartStep() override {
    PourIntoPot::StartStep();
    Expect(*_sakeWine, _tfSakePos);
  }

 protected:
  void OnPouring(bool isPouring) override {
    _sakeWine->GoBubble().SetActive(isPouring);
    PourIntoPot::OnPouring(isPouring);
  }

 private:
  Ref<SakeWine> _sakeWine;
  Ref<SceneObject> _tfSakePos;

  BOOST_DESCRIBE_CLASS(PutSake, (PourIntoPot), (), (), (_sakeWine, _tfSakePos))
};
CONTENT_TYPE(PutSake);

// It colours the water.
class PutSauce : public PourIntoPot {
 public:
  void StartStep() override {
    PourIntoPot::StartStep();
    _sauce->SavePosition();
    Expect(*_sauce, _tfSaucePos);
  }

 protected:
  void OnPouring(bool isPouring) override {
    isPouring ? _sauce->ChangeSauceHorizontal(_currentProgress)
              : _sauce->ChangeSauceVertical(_currentProgress);
    _sauce->GoSaucePour().SetActive(isPouring);
    PourIntoPot::OnPouring(isPouring);
  }

  void ShowProgress(float progress) override {
    _sprWater->SetAlpha(progress);
    _sauce->ChangeSauceHorizontal(progress);
  }

 private:
  Ref<Sauce> _sauce;
  Ref<SceneObject> _tfSaucePos;
  Ref<Picture> _sprWater;

  BOOST_DESCRIBE_CLASS(PutSauce, (PourIntoPot), (), (), (_sauce, _tfSaucePos, _sprWater))
};
CONTENT_TYPE(PutSauce);

}  // namespace LevelHotpot
