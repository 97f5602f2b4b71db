#pragma once
#include "game/levels/PancakeLevel/Helpers.h"

namespace Cooking::BanhXeo {

// Shows what has gone into the batter, and how far it is whisked.
class Bowl : public Component {
 public:
  Ref<Picture> FlourSpriteRenderer, TurmericSpriteRenderer, CoconutMilkSpriteRenderer;
  Ref<Picture> SeasoningPowderSpriteRenderer, SaltSpriteRenderer, WaterSpriteRenderer;
  Ref<SceneObject> FlourPlaceHolder, TurmericPlaceHolder, CoconutMilkPlaceHolder;
  Ref<SceneObject> SaltPlaceHolder, WaterPlaceHolder, WhiskPlaceHolder;
  std::vector<Ref<Picture>> BatterRenderers;  // six, from lumpy to smooth
  Ref<SceneObject> ProgressBarParent, ProgressBar;

  // One frame of pouring each; they tell the layer's alpha.
  float AddFlour() { return Pour(*FlourSpriteRenderer); }
  float AddCoconutMilk() { return Pour(*CoconutMilkSpriteRenderer); }
  float AddWater() { return Pour(*WaterSpriteRenderer); }
  void PlayFillTurmericAnimation() { Fade(*TurmericSpriteRenderer, 1, 0.8f); }
  // One frame of whisking; true when the batter is done.
  bool Whisk();

 private:
  static float Pour(Picture& layer);

  float _batterProgress = 0;  // seconds

  BOOST_DESCRIBE_CLASS(Bowl, (Component),
                       (FlourSpriteRenderer, TurmericSpriteRenderer, CoconutMilkSpriteRenderer,
                        SeasoningPowderSpriteRenderer, SaltSpriteRenderer, WaterSpriteRenderer,
                        FlourPlaceHolder, TurmericPlaceHolder, CoconutMilkPlaceHolder, SaltPlaceHolder,
                        WaterPlaceHolder, WhiskPlaceHolder, BatterRenderers, ProgressBarParent, ProgressBar),
                       (), ())
};

// Is brought to the bowl in its turn; taken out of turn, it costs a heart.
class BowlIngredient : public LevelItem {
 public:
  Event<> StartPouring;  // it was accepted at the bowl
  Event<> BowlFilled;

  virtual void SetCurrentIngredient(bool isCurrent);
  void OnFirstFrame() override;

 protected:
  virtual void OnPick();
  virtual void OnDrop();
  // What follows a drop at the bowl.
  virtual void OnAccepted() = 0;
  virtual float Reach() const { return 2; }
  // It is ready to pour when it gets there.
  void SettleAt(SceneObject& placeHolder);
  // Back among the others once it is there, and then `onHome`.
  void GoHome(Callback<> onHome = {});

  Ref<Bowl> _bowl = "Bowl";
  bool _isCurrentIngredient = false;
  bool _isPouringState = false;

  BOOST_DESCRIBE_CLASS(BowlIngredient, (LevelItem), (StartPouring, BowlFilled), (_bowl, _isCurrentIngredient),
                       ())
};

// Pours for as long as it is held at the bowl.
class HeldIngredient : public BowlIngredient {
 public:
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnTeardown() override { SoundWhile(false, _sound); }

 protected:
  HeldIngredient(float tilt, ESound sound) : _tilt(tilt), _sound(sound) {}
  virtual void ShowFlow(bool isFlowing) = 0;
  virtual float AddToBowl() = 0;
  virtual void OnFull() = 0;

 private:
  float _tilt;  // at which it flows
  ESound _sound;
  bool _isPouring = false;

  BOOST_DESCRIBE_CLASS(HeldIngredient, (BowlIngredient), (), (), ())
};

class FlourBag : public HeldIngredient {
 public:
  FlourBag() : HeldIngredient(-60, ESound::SFX_Salt_Drop) {}

 private:
  void OnAccepted() override { SettleAt(*_bowl->FlourPlaceHolder); }
  void ShowFlow(bool isFlowing) override;
  float AddToBowl() override { return _bowl->AddFlour(); }
  void OnFull() override;

  Ref<SceneObject> _normalRenderer, _pouringRenderer, _flowRenderer;

  BOOST_DESCRIBE_CLASS(FlourBag, (HeldIngredient), (), (), (_normalRenderer, _pouringRenderer, _flowRenderer))
};

class CoconutMilkBottle : public HeldIngredient {
 public:
  CoconutMilkBottle() : HeldIngredient(-80, ESound::SFX_Pour_Oil) {}

 private:
  void OnAccepted() override { SettleAt(*_bowl->CoconutMilkPlaceHolder); }
  void ShowFlow(bool isFlowing) override { _flowRenderer->SetActive(isFlowing); }
  float AddToBowl() override { return _bowl->AddCoconutMilk(); }
  void OnFull() override;

  Ref<SceneObject> _flowRenderer;

  BOOST_DESCRIBE_CLASS(CoconutMilkBottle, (HeldIngredient), (), (), (_flowRenderer))
};

// It never turns: its pouring picture is the tilted one.
class WaterBottle : public HeldIngredient {
 public:
  WaterBottle() : HeldIngredient(0, ESound::SFX_Pour_Oil) {}

 private:
  void OnAccepted() override;
  void ShowFlow(bool isFlowing) override;
  float AddToBowl() override { return _bowl->AddWater(); }
  void OnFull() override;

  Ref<SceneObject> _normalSpriteRenderer, _pouringSpriteRenderer, _emptySpriteRenderer;

  BOOST_DESCRIBE_CLASS(WaterBottle, (HeldIngredient), (), (),
                       (_normalSpriteRenderer, _pouringSpriteRenderer, _emptySpriteRenderer))
};

// Empties itself.
class TurmericPowderSpoon : public BowlIngredient {
 private:
  float Reach() const override { return 2.5f; }
  void OnAccepted() override { Run(Tip()); }
  Task Tip();

  Ref<Picture> _turmericPowderSpriteRenderer;

  BOOST_DESCRIBE_CLASS(TurmericPowderSpoon, (BowlIngredient), (), (), (_turmericPowderSpriteRenderer))
};

// One press at the bowl tips it, and a pinch falls.
class PinchIngredient : public BowlIngredient {
 public:
  void OnFirstFrame() override;

 private:
  virtual Picture& Layer() const = 0;
  void OnAccepted() override { SettleAt(*_bowl->SaltPlaceHolder); }
  Task Tip();

  Ref<SceneObject> _saltRenderer;  // the pinch

  BOOST_DESCRIBE_CLASS(PinchIngredient, (BowlIngredient), (), (), (_saltRenderer))
};

class SeasoningPowder : public PinchIngredient {
  Picture& Layer() const override { return *_bowl->SeasoningPowderSpriteRenderer; }

  BOOST_DESCRIBE_CLASS(SeasoningPowder, (PinchIngredient), (), (), ())
};

class Salt : public PinchIngredient {
  Picture& Layer() const override { return *_bowl->SaltSpriteRenderer; }

  BOOST_DESCRIBE_CLASS(Salt, (PinchIngredient), (), (), ())
};

// In the bowl it goes round on a way of its own, for as long as the finger on it moves.
class Whisk : public BowlIngredient {
 public:
  Event<> StartWhisking;
  Event<> WhiskingCompleted;

  void SetCurrentIngredient(bool isCurrent) override { _isCurrentIngredient = isCurrent; }
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnTeardown() override { SoundWhile(false, ESound::SFX_Wiping); }

 private:
  void OnPick() override;
  void OnDrop() override;
  void OnAccepted() override;
  void SetWhiskingState(bool isWhiskingState);

  Ref<SceneObject> _normalSpriteRenderer, _whiskingSpriteRenderer;
  Vec2 _lastPosition;  // of the finger, in pixels
  bool _isWhiskingState = false;
  bool _isWhisking = false;
  Tween _whiskingTween;

  BOOST_DESCRIBE_CLASS(Whisk, (BowlIngredient), (StartWhisking, WhiskingCompleted), (),
                       (_normalSpriteRenderer, _whiskingSpriteRenderer))
};

}  // namespace Cooking::BanhXeo
