/*
 * Puts flour, liquids, sugar and eggs into the doughnut bowl, with one step class for each way of
 * adding them. Flour goes by spoon: the scoop's number, taken from the flour dish, chooses the
 * picture shown in the bowl. Liquids and sugar share FillBowl, which looks up the bowl's entry for
 * the ingredient and raises it while the container pours. Eggs are dragged as one, then crack
 * together and leave their insides parented to the bowl. The steps meet only in Bowl, which also
 * covers its ingredients with the mixed batter.
 */
#include "game/levels/DonutLevel/Bowl.h"

#include "engine/touch/Body.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/SeasonSteps.h"

namespace DonutLevel {

using namespace Cooking::QoxCommon;

CONTENT_TYPE(Bowl);

// Returns a copy of the first entry with this type, or nothing if the bowl has none.
// FillBowl::Fill calls value() on the result, so each type that is poured needs an entry, or that
// call throws.
std::optional<IngredientMixing> Bowl::GetIngredient(PourIngredientType type) const {
  auto found = std::ranges::find(_ingredientList, type, &IngredientMixing::IngredientType);
  if (found == _ingredientList.end()) return {};
  return *found;
}

// A place without an entry leaves the contact filter as it was.
void Bowl::ChangeLayerDetect(MoveToType moveToType) {
  auto found = std::ranges::find(_moveToList, moveToType, &MoveTo::MoveToType);
  if (found != _moveToList.end()) ChangeContactFilterLayer(found->LayerMask);
}

void Bowl::DoMixing(float duration, Callback<> onComplete) {
  // The caller's callback runs before the ingredients are hidden, so it still finds them active.
  // By then the batter has its full alpha and covers them.
  auto finish = [this, onComplete] {
    onComplete();
    for (SceneObject* ingredient : _tfIngredientHolder->Children()) ingredient->SetActive(false);
  };
  Fade(*_mixingResult, 1, duration).OnComplete({this, finish});
}

// ---- Flour

class FlourBowl : public Component {
 public:
  bool IsDoneScoop() const { return _currentScoop >= _flourValueAfterScoopList.size(); }
  // Hands out the number of this scoop and lowers the flour to the height listed for it. With
  // three heights the calls give 0, 1 and 2; a fourth returns early and leaves both scoopCount and
  // the flour alone.
  void ScoopFlour(std::size_t& scoopCount) {
    if (IsDoneScoop()) return;
    scoopCount = _currentScoop;
    _tfFlour->SetScale(_tfFlour->Scale().WithY(_flourValueAfterScoopList[_currentScoop++]));
  }

 private:
  Ref<SceneObject> _tfFlour;
  std::vector<float> _flourValueAfterScoopList;
  std::size_t _currentScoop = 0;

  BOOST_DESCRIBE_CLASS(FlourBowl, (Component), (), (), (_tfFlour, _flourValueAfterScoopList))
};
CONTENT_TYPE(FlourBowl);

class PutFlourToBowl : public SpoonStep {
 public:
  void StartStep() override {
    SpoonStep::StartStep();
    Expect(3);
  }

 protected:
  // The number taken here is kept until OnDrop, where the bowl uses it as its picture index, so
  // the dish and the bowl stay in step. If the spoon has touched something without a FlourBowl,
  // the old number stays.
  void OnPickup() override {
    PlayIfAny(ESound::SFX_Salt_Drop);
    if (auto flour = _spoon->Results().at(0)->Object().Get<FlourBowl>()) flour->ScoopFlour(_currentScoop);
  }
  void OnDrop() override {
    PlayIfAny(ESound::SFX_Salt_Drop);
    _bowl->PutFlourToBowl(_currentScoop);
  }

 private:
  Ref<Bowl> _bowl;
  std::size_t _currentScoop = 0;

  BOOST_DESCRIBE_CLASS(PutFlourToBowl, (SpoonStep), (), (), (_bowl))
};
CONTENT_TYPE(PutFlourToBowl);

// ---- Liquids and sugar

class PourIngredient : public DragIngredient {
 public:
  PourIngredientType Type() const { return _type; }

 private:
  PourIngredientType _type{};

  BOOST_DESCRIBE_CLASS(PourIngredient, (DragIngredient), (), (), (_type))
};
CONTENT_TYPE(PourIngredient);

class SugarJar : public SprinkleIngredient {
  BOOST_DESCRIBE_CLASS(SugarJar, (SprinkleIngredient), (), (), ())
};
CONTENT_TYPE(SugarJar);

// The ingredient rises in the bowl for as long as it flows, until it has its full height.
class FillBowl : public ContainerStep {
 protected:
  // Must run before any pouring, since OnCheckPouring raises the entry stored here. Both TakeOver
  // overrides end with it and pass on the place it returns.
  SceneObject& Fill(PourIngredientType type) {
    _currentIngredient = _bowl->GetIngredient(type).value();
    return *_currentIngredient.TfMoveTo;
  }

  // Each change of pouring drops the running tween, so a pause keeps the height reached and
  // doesn't end the step. The new tween goes by speed, not by duration: at 0.01 a second, a rise
  // from 0.98 to 1 takes 2 seconds however often the pouring was broken off. Reaching 1 is what
  // ends the step.
  void OnCheckPouring(bool isPouring) override {
    _rise.Kill();
    if (!isPouring) return;
    _rise = ScaleY(*_currentIngredient.TfIngredientInBowl, 1, _inscreaseValue).AtSpeed();
    _rise.OnComplete({this, &Step::EndStep});
  }

  // The lid is drawn apart from the container, so its order has to change with each pick-up and
  // release as well.
  void Sort(bool isHeld) override {
    ContainerStep::Sort(isHeld);
    if (Container().HasLid()) Container().CanvasLid().SetOrder(isHeld ? _sortingLidHold : _sortingLidNotHold);
  }

  void ShowShadow(bool isShown) override { _goShadow->SetActive(isShown); }

  Tween _rise;

 private:
  Ref<Bowl> _bowl;
  Ref<SceneObject> _goShadow;
  float _inscreaseValue = 0.01f;  // of its height in a second
  int _sortingLidNotHold = 30;
  int _sortingLidHold = 0;
  IngredientMixing _currentIngredient;

  BOOST_DESCRIBE_CLASS(FillBowl, (ContainerStep), (), (),
                       (_bowl, _goShadow, _inscreaseValue, _sortingLidNotHold, _sortingLidHold))
};
CONTENT_TYPE(FillBowl);

class PourIngredientToBowl : public FillBowl {
 protected:
  DragIngredient& Container() const override { return *_ingredient; }
  IngredientAction& Handle() const override { return *_pourObject; }
  SceneObject& TakeOver() override {
    _pourObject->SetData(*_ingredient, _anglePour, _soundPourName);
    return Fill(_ingredient->Type());
  }

 private:
  Ref<PourIngredient> _ingredient;
  Ref<PourObject> _pourObject;

  BOOST_DESCRIBE_CLASS(PourIngredientToBowl, (FillBowl), (), (), (_ingredient, _pourObject))
};
CONTENT_TYPE(PourIngredientToBowl);

class PutSugarToBowl : public FillBowl {
 protected:
  DragIngredient& Container() const override { return *_sugarJar; }
  IngredientAction& Handle() const override { return *_sprinkleObject; }
  SceneObject& TakeOver() override {
    _sprinkleObject->SetData(*_sugarJar, _anglePour, _soundPourName, 1);
    return Fill(PourIngredientType::Sugar);
  }
  // The base call comes first because it puts a new tween in _rise, and the easing has to be set
  // on that one.
  void OnCheckPouring(bool isPouring) override {
    FillBowl::OnCheckPouring(isPouring);
    _rise.Ease(EEase::Linear);
  }

 private:
  Ref<SugarJar> _sugarJar;
  Ref<SprinkleObject> _sprinkleObject;

  BOOST_DESCRIBE_CLASS(PutSugarToBowl, (FillBowl), (), (), (_sugarJar, _sprinkleObject))
};
CONTENT_TYPE(PutSugarToBowl);

// ---- Eggs

// It is carried above the finger, but looks for the bowl where the finger is.
class EggDrag : public DragAndDropByInterface {
 public:
  SceneObject& GoModel() const { return *_goModel; }
  void OnHold() override {
    DragAndDropByInterface::OnHold();
    // Added after the base has handled the hold, so the shift has no part in what the base does
    // with the position. Once the egg is let go, nothing is added.
    if (_grip.isHeld) SetPosition(Position() + Vec3(_offset));
  }

 private:
  Ref<SceneObject> _goModel;
  Vec2 _offset{0, 0.5f};

  BOOST_DESCRIBE_CLASS(EggDrag, (DragAndDropByInterface), (), (), (_goModel, _offset))
};
CONTENT_TYPE(EggDrag);

class Egg : public Component {
 public:
  SceneObject& EggInside() const { return *_eggInside; }

  // Opens the shell and lets the inside drop, for about 1.1 seconds in all: the fall starts at 0.1
  // and ends at 1.1, when onComplete is called. Both halves turn for 0.5 seconds, so the end of
  // the first one's turn serves to hide the two of them.
  Task DoBreakEgg(Callback<> onComplete) {
    auto hideShell = [this] {
      _tfEggHalf1->SetActive(false);
      _tfEggHalf2->SetActive(false);
    };
    Turn(*_tfEggHalf1, -50, 0.5f).Local().OnComplete({this, hideShell});
    Turn(*_tfEggHalf2, 0, 0.5f).Local();
    Scale(*_eggInside, 0.7f, 0.2f);
    co_await Seconds(0.1);
    _eggInside->SetFalling(true);
    co_await Seconds(1);
    _eggInside->SetFalling(false);  // from here on it goes where the bowl goes
    onComplete();
  }

 private:
  Ref<SceneObject> _tfEggHalf1;
  Ref<SceneObject> _tfEggHalf2;
  Ref<Body> _eggInside;

  BOOST_DESCRIBE_CLASS(Egg, (Component), (), (), (_tfEggHalf1, _tfEggHalf2, _eggInside))
};
CONTENT_TYPE(Egg);

class EggDish : public Component {
 public:
  void SetActiveAllEggs(bool isActive) {
    for (const auto& egg : _eggObjectList) egg->SetActive(isActive);
  }
  Ref<SceneObject> GetEgg() const { return _eggObjectList.at(0); }
  // Takes its Ref by value: a reference to an element of the list could change while std::erase
  // moves the others up.
  void RemoveEgg(Ref<SceneObject> egg) {
    egg->SetActive(false);
    std::erase(_eggObjectList, egg);
  }

 private:
  std::vector<Ref<SceneObject>> _eggObjectList;

  BOOST_DESCRIBE_CLASS(EggDish, (Component), (), (), (_eggObjectList))
};
CONTENT_TYPE(EggDish);

// One drop cracks them all.
class PutEggToBowl : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    _egg->SetInitPosition();
    SubcribeEggEvent();
  }

 private:
  void SubcribeEggEvent() {
    auto take = [this] {
      PlayIfAny(ESound::SFX_Pick_Fruit);
      ShowInHand(true);
    };
    auto letGo = [this] {
      ShowInHand(false);
      _egg->ResetPosition(0.0f);
    };
    // Removing the callbacks keeps a late release from running letGo, which would show the eggs in
    // the dish again and pull this one back during its move.
    auto arrive = [this] {
      _egg->SetActiveDrag(false);
      _egg->RemoveAllEvent();
      Move(*_egg, _bowl->TfEggStart().Position(), 0.2f).OnComplete({this, &PutEggToBowl::Crack});
    };
    _egg->SetCallbackWithAction({this, take}, {}, {this, letGo});
    _egg->SetCallbackDone({this, arrive});
  }

  // The eggs in the dish and the one in the hand are never shown together.
  void ShowInHand(bool isInHand) {
    _eggDish->SetActiveAllEggs(!isInHand);
    _egg->GoModel().SetActive(isInHand);
  }

  void Crack() {
    // Shared by all the eggs, so the last one to finish ends the step: with three eggs, counts 1
    // and 2 return and 3 goes on. The list needs at least one egg, as nothing else ends the step.
    auto count = [this] {
      if (++_eggBreakCount < _eggList.size()) return;
      goPreventClick->SetActive(false);
      EndStep();
    };
    goPreventClick->SetActive(true);
    _egg->GoModel().SetActive(false);
    _egg->ResetPosition(false, 0.0f);
    for (const auto& egg : _eggList) {
      // The inside moves to the bowl's holder before its fall, so it no longer depends on the
      // shell's object and stays with the bowl afterwards.
      egg->EggInside().SetParent(&_bowl->TfEggHolder());
      egg->Object().SetActive(true);
      egg->StartRoutine(egg->DoBreakEgg({this, count}));
    }
    PlayIfAny(ESound::SFX_Egg_Cracking);
  }

  Ref<EggDrag> _egg;
  Ref<Bowl> _bowl;
  std::vector<Ref<Egg>> _eggList;
  Ref<EggDish> _eggDish;
  std::size_t _eggBreakCount = 0;

  BOOST_DESCRIBE_CLASS(PutEggToBowl, (MiniStepBase), (), (), (_egg, _bowl, _eggList, _eggDish))
};
CONTENT_TYPE(PutEggToBowl);

}  // namespace DonutLevel
