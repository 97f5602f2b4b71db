/*
 * Holds the state of the cooking place and answers questions about it. The pan does not advance
 * pouring or stirring by itself: its per-frame methods have to be called, and the Is... getters
 * tell when to go on. Several of those answers are read straight from the scene, from a scale or
 * from whether an object is active, so changing the scene objects changes the answers too.
 */
#pragma once
#include "game/levels/PancakeLevel/Helpers.h"

// What stands still while the pancake is cooked.
namespace Cooking::BanhXeo {

// Shows all that is cooked in it, and times the oil, the stirring, the batter and the baking.
class Pan : public Component {
 public:
  Event<> StirringStarted;
  // Raised after IsStirring has turned false, about two seconds of stirring after
  // `StirringStarted`.
  Event<> Stirred;
  Ref<Collider> HitBox = ".";

  Vec3 OilPlaceholderPosition() const { return _oilPlaceholder->Position(); }
  Vec3 DishPlaceholderPosition() const { return _dishPlaceholder->Position(); }
  Vec3 BatterPlaceholderPosition() const { return _batterPlaceholder->Position(); }
  Vec3 LidPlaceholderPosition() const { return _lidPlaceholder->Position(); }
  // The oil's scale is itself the measure of progress; no flag is kept beside it.
  bool IsPourOilCompleted() const { return _oil->Scale().x >= 1; }
  // True from the third Add call on, whichever lists were added.
  bool IsPutAllIngredients() const { return _ingredientCount > 2; }
  bool IsStirring() const { return _isStirring; }
  bool IsPourBatterCompleted() const { return _isPourBatterCompleted; }
  bool IsAddScallion() const { return _scallions->IsActive(); }

  // One frame each, of two seconds.
  void DoFillOil();
  // Does nothing unless StarStirring was called before, and nothing again once the stirring is
  // complete.
  void StirIngredients();
  void OnPourBatter();

  void AddPork() { Add(_porks); }
  void AddShrimp() { Add(_shrimps); }
  void AddOnions() { Add(_onions); }
  void StarStirring();
  void AddScallions();
  // `completed` is called when the clock is full, after the frying sound has stopped and the clock
  // is hidden.
  void DoCookBanhXeo(Callback<> completed);
  void SetActiveCake(bool isActive) { _cakeParent->SetActive(isActive); }

  // The frying sound is otherwise stopped by the clock's end, which does not come if the pan goes
  // first.
  void OnTeardown() override { SoundWhile(false, ESound::SFX_Frying); }

 private:
  using Pictures = std::vector<Ref<Picture>>;
  void Add(const Pictures& pieces);
  void Swirl(const Pictures& pieces);
  void OnStirCompleted();

  Ref<SceneObject> _cakeParent, _oil, _batter, _scallions, _clockObject;
  Ref<SceneObject> _oilPlaceholder, _dishPlaceholder, _batterPlaceholder, _lidPlaceholder;
  // Adding switches on the raw lists; the cooked ones are touched by stirring alone, through their
  // alpha.
  Pictures _porks, _cookedPorks, _shrimps, _cookedShrimps, _onions, _cookedOnions;
  Ref<Picture> _normalBatter, _cookedBatter, _clockFillImage;
  // Seconds since StarStirring, which sets it back to 0.
  float _stirTimer = 0;
  int _ingredientCount = 0;
  bool _isStirring = false;
  // Never set back, so a second pouring would count as complete from the start.
  bool _isPourBatterCompleted = false;

  BOOST_DESCRIBE_CLASS(Pan, (Component), (StirringStarted, Stirred, HitBox), (),
                       (_cakeParent, _oil, _oilPlaceholder, _dishPlaceholder, _porks, _cookedPorks, _shrimps,
                        _cookedShrimps, _onions, _cookedOnions, _batterPlaceholder, _batter, _scallions,
                        _normalBatter, _cookedBatter, _lidPlaceholder, _clockObject, _clockFillImage,
                        _isStirring))
};

class Stove : public Component {
 public:
  Event<> Ignited;
  Ref<Collider> HitBox = ".";

  bool IsOnFire() const { return _isOnFire; }
  void SetOnFire();

 private:
  Ref<Picture> _renderer = ".";
  Image _ignitedSprite;
  bool _isOnFire = false;

  BOOST_DESCRIBE_CLASS(Stove, (Component), (Ignited, HitBox), (), (_renderer, _ignitedSprite))
};

class CakeTray : public Component {
 public:
  Ref<Collider> HitBox = ".";

  // Whether the cake object is active is the only record that it was served here.
  bool IsShowCake() const { return _cakeObject->IsActive(); }
  void ShowCake() { _cakeObject->SetActive(true); }

 private:
  Ref<SceneObject> _cakeObject;

  BOOST_DESCRIBE_CLASS(CakeTray, (Component), (HitBox), (), (_cakeObject))
};

}  // namespace Cooking::BanhXeo
