#pragma once
#include "engine/canvas/Widgets.h"
#include "engine/draw/Shapes.h"
#include "engine/motion/Clip.h"
#include "game/kits/phase/AnimationEvent.h"
#include "game/kits/phase/DragAndDropUI.h"

namespace MakingCakeLevel {

using Tovari::QoxCommon::AnimationEvent;

enum class IngredientType { None, Sugar, Salt, Water, Butter, Chocolate, Flour };
BOOST_DESCRIBE_ENUM(IngredientType, None, Sugar, Salt, Water, Butter, Chocolate, Flour)
enum class PlacingType { Table, Oven };
BOOST_DESCRIBE_ENUM(PlacingType, Table, Oven)

// What all that is carried here shares. It lies on top until it has come to rest.
class Carried : public DragAndDropByInterface {
 public:
  // From now on it goes home when it is let go.
  void ReturnWhenLetGo();
  // It is taken out of the hand, and nobody listens to it any more.
  void Retire();
  // The same, and it flies to this place, or to the target that it touches.
  void FlyTo(Vec3 place, Callback<> onArrival);
  void FlyToTarget(Callback<> onArrival) { FlyTo(results.at(0)->Position(), std::move(onArrival)); }
  // Its work is done: home, for good.
  void PutAway();

  void OnWake() override { _restOrder = _group->Order(); }
  void OnPointerDown() override;
  void OnFrame() override;

 private:
  Ref<DrawGroup> _group = ".";
  int _restOrder = 0;

  BOOST_DESCRIBE_CLASS(Carried, (DragAndDropByInterface), (), (), (_group))
};

// ---- The blender, and what goes into it

class Lid : public Carried {
 public:
  bool IsDetectObject() const { return _isDetectObject; }
  void CheckCollider() override;
  void Shut();

 private:
  bool _isDetectObject = true;  // it begins on its seat, and a pause ends its drag though nobody took it

  BOOST_DESCRIBE_CLASS(Lid, (Carried), (), (), ())
};

// A container: shut while its lid lies on it.
class OpenObject : public Component {
 public:
  Event<bool> OnOpen;

  IngredientType Type() const { return type; }
  bool IsOpen() const { return isOpen; }
  void SetIsOpen(bool value);
  bool IsDone() const { return _isDone; }
  void SetDone() { _isDone = true; }
  virtual void Init();

 protected:
  IngredientType type = IngredientType::None;
  bool isOpen = false;
  Ref<Lid> lid;

 private:
  void OnLidDropped();

  bool _isDone = false;  // its content has been taken

  BOOST_DESCRIBE_CLASS(OpenObject, (Component), (OnOpen), (type, isOpen, lid), (_isDone))
};

// A picture of what lies in the blender.
class Ingredient : public Component {
 public:
  IngredientType Type() const { return _type; }

 private:
  IngredientType _type = IngredientType::None;

  BOOST_DESCRIBE_CLASS(Ingredient, (Component), (), (), (_type))
};

class Blender : public OpenObject {
 public:
  Event<> OnPutAllIngredient;

  SceneObject& TfPutIn() const { return *_tfPutIn; }
  SceneObject& TfPutWater() const { return *_tfPutWater; }
  int MissingCount() const { return _maxInGredient - _currentIngredientCount; }
  void PutIngredient(IngredientType content);
  // The lid goes on by itself, and stays on for the length of the clip "Blend".
  void DoBlend(Callback<> onComplete) { Run(Blend(std::move(onComplete))); }

 private:
  Task Blend(Callback<> onComplete);

  std::vector<Ref<Ingredient>> ingredientList;
  Ref<SceneObject> _tfPutIn, _tfPutWater;
  int _maxInGredient = 6;
  int _currentIngredientCount = 0;

  BOOST_DESCRIBE_CLASS(Blender, (OpenObject), (OnPutAllIngredient), (),
                       (ingredientList, _tfPutIn, _tfPutWater, _maxInGredient))
};

class BlendedObject : public Carried {
 public:
  IngredientType Type() const { return _type; }

 private:
  IngredientType _type = IngredientType::None;

  BOOST_DESCRIBE_CLASS(BlendedObject, (Carried), (), (), (_type))
};

// Brings one spoonful from each open jar to the open blender.
class Spoon : public Carried {
 public:
  bool IsScooping() const { return _isScooping; }
  void CheckCollider() override;

 private:
  void DoScooping();
  void DoDropping(Blender& container);
  void ShowLoad();

  Ref<SceneObject> _goSalt, _goSugar;
  bool _isScooping = false;
  int _dropCount = 2;
  int _currentDropCount = 0;
  std::vector<std::string> _pickupLayer, _dropLayer;
  IngredientType _ingredientType = IngredientType::None;

  BOOST_DESCRIBE_CLASS(Spoon, (Carried), (), (),
                       (_goSalt, _goSugar, _isScooping, _dropCount, _pickupLayer, _dropLayer))
};

// ---- Rolling and mixing

class RollingPin : public Carried {
 public:
  void SetNotDetect(Callback<> callback) { _onNotDetect = std::move(callback); }
  void CheckCollider() override;

 private:
  Callback<> _onNotDetect;

  BOOST_DESCRIBE_CLASS(RollingPin, (Carried), (), (), ())
};

// Its clip "Roll" runs while the pin moves on it.
class Dough : public Component {
 public:
  Event<> OnRollingDone;

  void DoRolling();
  void StopRolling();
  void OnFirstFrame() override;

  BOOST_DESCRIBE_CLASS(Dough, (Component), (OnRollingDone), (), ())
};

// Its clip "Mix" runs while the whisk moves in it.
class Bowl : public Carried {
 public:
  Event<> OnDoneMix;

  void DoMixing();
  void StopMixing();
  void OnFirstFrame() override;

  BOOST_DESCRIBE_CLASS(Bowl, (Carried), (OnDoneMix), (), ())
};

// An ingredient of the filling, with a clip in which it pours.
class FillingObject : public Carried {
 public:
  void PlayAnimation(Callback<> onComplete);

 private:
  Ref<ClipPlayer> _animation = ".";
  Ref<AnimationEvent> _animationEvent = ".";
  std::string _animationName;
  Ref<SceneObject> _tfStartAnimation;

  BOOST_DESCRIBE_CLASS(FillingObject, (Carried), (), (),
                       (_animation, _animationEvent, _animationName, _tfStartAnimation))
};

// ---- Baking

class Pan : public Carried {
 public:
  PlacingType CurrentPlacing = PlacingType::Table;
  bool IsBaking = false;  // until it has been taken out

  // Where it is to go next.
  void ChangeLayer(PlacingType placing) {
    ChangeContactFilterLayer(placing == PlacingType::Oven ? _ovenMask : _tableMask);
  }

 private:
  std::vector<std::string> _ovenMask, _tableMask;

  BOOST_DESCRIBE_CLASS(Pan, (Carried), (CurrentPlacing, IsBaking), (), (_ovenMask, _tableMask))
};

// Bakes as soon as the pan is inside, the door is shut and all three buttons are on, whichever comes last.
class Oven : public Component {
 public:
  Event<> OnStartBake;
  Event<> OnTakeOutPan;

  bool IsOpen() const { return _isOpen; }
  bool IsLocked() const { return !_btnDoor->IsInteractable(); }
  void SetPan(Ref<Pan> pan);
  void SubcribeButton();
  void ClickDoor();
  void ClickButton1() { Press(_isButton1On); }
  void ClickButton2() { Press(_isButton2On); }
  void ClickButton3() { Press(_isButton3On); }
  void DoneCook();

 private:
  void Press(bool& isOn);
  void ShowLamps();
  void DoBaking();
  void TakeOutPan();

  Ref<Button> _btnDoor, _btn1, _btn2, _btn3;
  Ref<SceneObject> _goDoorOpen, _goDoorShut;
  std::vector<Ref<SceneObject>> _lamps;  // one for each button
  Ref<Pan> _pan;
  bool _isOpen = false;
  bool _isButton1On = false;
  bool _isButton2On = false;
  bool _isButton3On = false;

  BOOST_DESCRIBE_CLASS(Oven, (Component), (OnStartBake, OnTakeOutPan, DoneCook), (),
                       (_btnDoor, _btn1, _btn2, _btn3, _goDoorOpen, _goDoorShut, _lamps))
};

// ---- Decorating

class Cream : public Component {
 public:
  Event<> OnCreamDone;

  // This frame of piping.
  void DoApplyCream();
  // A bag let go over it has it grow to its full size.
  void GrowToFull();

 private:
  Ref<SceneObject> _model;
  Ref<Collider> _collider2D = ".";
  float _inscreaseAmount = 0.01f;  // for each frame, of 60 a second

  BOOST_DESCRIBE_CLASS(Cream, (Component), (OnCreamDone), (), (_model, _collider2D, _inscreaseAmount))
};

// ---- Types that only name a role

class Salt : public OpenObject {
  BOOST_DESCRIBE_CLASS(Salt, (OpenObject), (), (), ())
};
class Sugar : public OpenObject {
  BOOST_DESCRIBE_CLASS(Sugar, (OpenObject), (), (), ())
};
class Butter : public BlendedObject {
  BOOST_DESCRIBE_CLASS(Butter, (BlendedObject), (), (), ())
};
class Candy : public Carried {
  BOOST_DESCRIBE_CLASS(Candy, (Carried), (), (), ())
};
class DoughDrag : public Carried {
  BOOST_DESCRIBE_CLASS(DoughDrag, (Carried), (), (), ())
};
class PipingBag : public Carried {
  BOOST_DESCRIBE_CLASS(PipingBag, (Carried), (), (), ())
};
class WaterGlass : public Carried {
  BOOST_DESCRIBE_CLASS(WaterGlass, (Carried), (), (), ())
};
class Whisk : public Carried {
  BOOST_DESCRIBE_CLASS(Whisk, (Carried), (), (), ())
};

}  // namespace MakingCakeLevel
