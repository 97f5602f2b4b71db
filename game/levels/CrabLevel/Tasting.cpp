// A spoonful of meat is dipped into soy sauce and eaten, which wins the level.
#include "engine/draw/Effect.h"
#include "game/levels/CrabLevel/CrabLevel.h"
#include "game/shell/level/LevelManager.h"

namespace Tovari::CrabLevel::Step5 {

enum class ObjectType { Spoon, MeatCup, SoySauce, Table };
BOOST_DESCRIBE_ENUM(ObjectType, Spoon, MeatCup, SoySauce, Table)

class MeatCup : public LevelObject<ObjectType> {
  BOOST_DESCRIBE_CLASS(MeatCup, (LevelObject<ObjectType>), (), (), ())
};
CONTENT_TYPE(MeatCup);

class SoySauce : public LevelObject<ObjectType> {
  BOOST_DESCRIBE_CLASS(SoySauce, (LevelObject<ObjectType>), (), (), ())
};
CONTENT_TYPE(SoySauce);

class Table : public LevelObject<ObjectType> {
  BOOST_DESCRIBE_CLASS(Table, (LevelObject<ObjectType>), (), (), ())
};
CONTENT_TYPE(Table);

class Spoon : public DraggedObject<ObjectType> {
 public:
  // Raised once the sauce is on the meat; the step then starts the eating.
  Event<> OnComplete;

  // Touches count while the spoon is dragged. The order is fixed by _isHaveMeat: sauce touched
  // before the meat is ignored, and meat touched a second time changes nothing.
  void OnTriggerEnter(Collider& other) override {
    if (!_draggable->IsDragging()) return;
    if (!_isHaveMeat && other.Object().Get<MeatCup>()) TakeMeat();
    if (_isHaveMeat && other.Object().Get<SoySauce>()) AddSauce();
  }

 protected:
  // Tilted while it is in the hand, and back at 90 when it is let go.
  void OnPickUp() override { Object().SetAngle(145); }
  void OnDrop() override { Object().SetAngle(90); }

 private:
  void TakeMeat() {
    // From here on the sauce counts and the cup no longer does.
    _isHaveMeat = true;
    _spoonWithMeatSpriteRenderer->Object().SetActive(true);
    AudioManager::Instance().PlaySound(ESound::CrabLevel_SpoonPry);
  }

  // The spoon is taken out of the player's hand before OnComplete goes out, because the step hides
  // it and puts the big spoon in its place.
  void AddSauce() {
    _spoonWithMeatSpriteRenderer->SetImage(_spoonWithMeatAndSoySprite);
    AudioManager::Instance().PlaySound(ESound::CrabLevel_PutItem);
    SetInteractable(false);
    _draggable->SetEnabled(false);
    OnComplete.Raise();
  }

  Ref<Picture> _spoonWithMeatSpriteRenderer;
  Image _spoonWithMeatAndSoySprite;
  bool _isHaveMeat = false;

  BOOST_DESCRIBE_CLASS(Spoon, (DraggedObject<ObjectType>), (OnComplete), (),
                       (_spoonWithMeatSpriteRenderer, _spoonWithMeatAndSoySprite, _isHaveMeat))
};
CONTENT_TYPE(Spoon);

class CrabLevelStep5 : public PropStep {
 public:
  void StartStep() override {
    PropStep::StartStep();
    _cherryTrees->SetActive(true);
    PlayFlyInAnimation(*_table, MoveDirection::Right, 5, kFlight);
    PlayFlyInAnimation(*_spoon, MoveDirection::Right, 5, kFlight);
  }

  void OnEnabled() override { Listen(*_spoon, _spoon->OnComplete, &CrabLevelStep5::OnCompleteSpoon); }

 private:
  void OnCompleteSpoon() { Run(PlayEatAnimation()); }

  // Wins the level at once and plays the eating meanwhile: the big spoon moves for one second, is
  // emptied at 1.15 seconds, and the final effect starts at 2.65.
  Task PlayEatAnimation() {
    LevelManager::Instance().WinLevel(5);
    _spoon->SetActive(false);
    // The big spoon starts where the small one was hidden, so the two look like one spoon coming
    // closer.
    _bigSpoonWithMeat->SetPosition(_spoon->Position());
    _bigSpoonWithMeat->SetActive(true);
    // Turn, move and scale start together and last one second each, so the single wait below
    // covers the three of them.
    Turn(*_bigSpoonWithMeat, 0, 1);
    Move(*_bigSpoonWithMeat, {1.5f, 0, 0}, 1);
    Scale(*_bigSpoonWithMeat, 1, 1);
    co_await Seconds(1);
    AudioManager::Instance().PlaySound(ESound::CrabLevel_Eat);
    PunchScale(*_bigSpoonWithMeat, {0.1f, 0.1f, 0.1f}, 0.3f);
    // Half of the 0.3-second punch: the full spoon is swapped for the empty one in the middle of
    // the bite.
    co_await Seconds(0.15);
    _bigSpoonWithMeat->SetActive(false);
    _bigSpoonWithoutMeat->SetActive(true);
    // The empty spoon is left in view for a while before the closing effect.
    co_await Seconds(1.5);
    AudioManager::Instance().PlaySound(ESound::CrabLevel_Blink);
    _blinkBlinkFx->Play();
  }

  Ref<Table> _table;
  Ref<Spoon> _spoon;
  Ref<SceneObject> _bigSpoonWithMeat;
  Ref<SceneObject> _bigSpoonWithoutMeat;
  Ref<SceneObject> _cherryTrees;
  Ref<Effect> _blinkBlinkFx;

  BOOST_DESCRIBE_CLASS(CrabLevelStep5, (PropStep), (), (),
                       (_table, _spoon, _bigSpoonWithMeat, _bigSpoonWithoutMeat, _cherryTrees, _blinkBlinkFx))
};
CONTENT_TYPE(CrabLevelStep5);

}  // namespace Tovari::CrabLevel::Step5
