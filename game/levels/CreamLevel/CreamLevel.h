/*
 * Declares what the ice cream steps share: the level, the carrier that the finger drags, the bowl,
 * and the common course of a step. The level owns the references to carrier and bowl, and steps
 * reach both through it. A CommonStep gives the carrier its picture, lets it be dragged to the
 * target, does its work there and sends it away. Derived steps change single stages by overriding
 * the virtual methods, and leave the rest as it is.
 */
#pragma once
#include "engine/draw/Canvas.h"
#include "engine/draw/Shapes.h"
#include "game/framework/AudioManager.h"
#include "game/kits/cream/Stirring.h"
#include "game/kits/detecting/Draggable.h"
#include "game/shell/level/GameLevel.h"

namespace LevelCream2 {

// Needed ahead of its definition, because Ingredient refers to the level and the level refers to
// Ingredient.
class LevelCream2;

// The one thing that the finger carries. Each step gives it its own picture.
class Ingredient : public Component {
 public:
  LevelKimbap::Draggable& Draggable() const { return *_draggable; }

  void OnInit();
  // The setters return the carrier itself, so a step can set the picture and show it in one
  // expression.
  Ingredient& SetSprite(Image sprite);
  void RefreshCollider();
  void SetDefaultPos();
  void SetDefaultRotation() { Object().SetLocalAngles({}); }
  Ingredient& SetActive(bool isActive);
  Ingredient& SetSortingOrder(int order);
  // Lasts until the next SetSprite, which fits the collider to the picture again.
  void SetColliderSize(Vec2 size) { _collider->SetSize(size); }

  Tween MoveToTarget(Vec3 position, Vec3 angles) { return SnapTo(*this, position, angles); }
  Tween RotateZTo(float z);
  Tween OnShow();
  // Without a place the carrier goes to EndPos in half a second; with one, it takes a full second.
  // Both turn it off on arrival, and the task ends after that.
  Task OnHide();
  Task OnHide(Vec3 hidePos) { return LeaveTo(hidePos, 1); }

 private:
  Task LeaveTo(Vec3 place, float seconds);

  Ref<Picture> _spriteRenderer = ".";
  Ref<Collider> _collider = ".";
  Ref<SceneObject> _effectHolder;
  Ref<LevelCream2> _levelCream2 = "/";
  Ref<LevelKimbap::Draggable> _draggable = ".";

  BOOST_DESCRIBE_CLASS(Ingredient, (Component), (), (),
                       (_spriteRenderer, _collider, _effectHolder, _levelCream2, _draggable))
};

class Bowl : public Component {
 public:
  void OnInit();
  Bowl& SetActiveMilk(bool isActive, float duration);
  Bowl& SetActiveCacao(bool isActive, float duration);
  Bowl& PlayStirAnimation(Callback<> onCompleted);
  // An index outside the list throws, since at checks the range.
  void ChangeSprite(int index) { _milk->SetImage(_listSpriteIngredient.at(index)); }

 private:
  Ref<Picture> _milk;
  Ref<Picture> _cacao;
  Ref<ClipPlayer> _stirAnimator;
  std::vector<Image> _listSpriteIngredient;

  BOOST_DESCRIBE_CLASS(Bowl, (Component), (), (), (_milk, _cacao, _stirAnimator, _listSpriteIngredient))
};

class LevelCream2 : public GameLevel {
 public:
  ::LevelCream2::Ingredient& Ingredient() const { return *_ingredient; }
  ::LevelCream2::Bowl& Bowl() const { return *_bowl; }
  // The carrier's way through the level: it is placed at StartPos, shown by moving to DefaultPos,
  // and sent off to EndPos.
  SceneObject& StartPos() const { return *_startPos; }
  SceneObject& EndPos() const { return *_endPos; }
  SceneObject& DefaultPos() const { return *_defaultPos; }

  void StartLevel() override;
  void EndLevel() override;
  void SetNumber(float number);
  // Counts the display up, five steps a second. Several may count at once.
  void AddNumber(float targetNumber, float step) { Run(CountUp(targetNumber, step)); }
  void SetActiveAll(bool isActive);
  void SetActiveMainBg(bool isActive) { _mainBg->SetActive(isActive); }
  void SetDefaultCamera();

 private:
  Task CountUp(float targetNumber, float step);

  Ref<Canvas> _bgCanvas;
  Ref<SceneObject> _mainBg;
  Ref<::LevelCream2::Ingredient> _ingredient;
  Ref<::LevelCream2::Bowl> _bowl;
  Ref<SceneObject> _scale;
  Ref<Label> _txtNumber;
  Ref<SceneObject> _startPos;
  Ref<SceneObject> _endPos;
  Ref<SceneObject> _defaultPos;
  Ref<SceneObject> _blinkEffect;
  // Shared by all running counts. Two at once each add their own step to it, so the display goes
  // twice as fast, and neither passes its own target.
  float _currentNumber = 0;

  BOOST_DESCRIBE_CLASS(LevelCream2, (GameLevel), (SetActiveMainBg, SetDefaultCamera), (),
                       (_bgCanvas, _mainBg, _ingredient, _bowl, _scale, _txtNumber, _startPos, _endPos,
                        _defaultPos, _blinkEffect))
};

// The carrier comes in, is dragged to the bowl, snaps to its place, pours and leaves.
class CommonStep : public ::Step {
 public:
  Event<> OnArrived;
  Event<> OnSnapped;

  void InitStep() override;
  void StartStep() override;
  // Ends the step for good. Leave calls it after the carrier has gone.
  void CallBaseEndStep() { ::Step::Finish(); }

  // A step that is turned off in the middle of its work would otherwise leave its sound playing.
  void OnDisabled() override { StopOwnSound(); }

 protected:
  virtual void PrepareStep();
  // The work at the target. An override has to see to it that EndStep is called, now or later, or
  // the step does not end.
  virtual Task PerformStep();
  virtual void PlaySound();
  // The effect has grown, and the display begins to count.
  virtual void OnPouring() {}
  // Override to send the carrier off another way; the step waits for the returned task.
  virtual Task LeaveCarrier() { return Carrier().OnHide(); }
  void Finish() override;
  void StopOwnSound();
  Ingredient& Carrier() const { return LevelCream2->Ingredient(); }

  Image IngredientSprite;
  Ref<SceneObject> TargetPos;
  Ref<SceneObject> Effect;
  float TargetNumber = 0;
  // Added to the display five times a second until TargetNumber. The member hides the class of the
  // same name, so the base is written ::Step here and in the code of this class.
  float Step = 1;
  // Filled by InitStep, so it can't be used in a constructor. Carrier depends on it.
  Ref<::LevelCream2::LevelCream2> LevelCream2;
  // Left empty, the step is silent: playing and stopping both check it first.
  std::optional<ESound> _sound;

 private:
  Task Arrive();
  Task Snap();
  Task Leave();

  BOOST_DESCRIBE_CLASS(CommonStep, (::Step), (OnArrived, OnSnapped, CallBaseEndStep),
                       (IngredientSprite, TargetPos, Effect, TargetNumber, Step), ())
};

}  // namespace LevelCream2
