/*
 * Seasons the meat by pouring, shaking, spooning and dropping things in. Each step class builds on
 * a shared base and supplies what differs: what is carried, where it goes, which sounds play and
 * what shows in the bowl. Shaker and spoon steps look up their target in Bowl by spice type, so
 * the type set on the step must also be in the bowl's list. PutObjectToPlace is the general case,
 * with object, clip and sounds all taken from its fields.
 */
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/BringSteps.h"
#include "game/kits/ingredients/SeasonSteps.h"

namespace LevelBeefball {

using namespace Cooking::QoxCommon;

enum class SpiceSprinkleType { Pepper, Salt };
BOOST_DESCRIBE_ENUM(SpiceSprinkleType, Pepper, Salt)
enum class SpiceSpoonType { Sugar, Flour };
BOOST_DESCRIBE_ENUM(SpiceSpoonType, Sugar, Flour)

struct BowlSprinkleIngredient {
  SpiceSprinkleType SpiceType{};
  Ref<SceneObject> TfIngredientInBowl;
  Ref<SceneObject> TfMoveTo;  // where the shaker goes
  BOOST_DESCRIBE_CLASS(BowlSprinkleIngredient, (), (SpiceType, TfIngredientInBowl, TfMoveTo), (), ())
};

struct BowlSpoonIngredient {
  SpiceSpoonType SpiceType{};
  std::vector<Ref<SceneObject>> IngredientList;  // the spoonfuls that are still to come
  // Shows the next spoonful and strikes it off the list. With three entries, three calls show them
  // in turn and a fourth does nothing.
  void PutIn() {
    if (IngredientList.empty()) return;
    IngredientList.front()->SetActive(true);
    IngredientList.erase(IngredientList.begin());
  }
  BOOST_DESCRIBE_CLASS(BowlSpoonIngredient, (), (SpiceType, IngredientList), (), ())
};

class Bowl : public Component {
 public:
  BowlSprinkleIngredient& GetSprinkleIngredient(SpiceSprinkleType type) {
    return Entry(_sprinkleIngredientList, type);
  }
  // A reference, because PutIn shortens the list inside the entry; on a copy each scoop would show
  // the same first spoonful.
  BowlSpoonIngredient& GetSpoonIngredient(SpiceSpoonType type) { return Entry(_spoonIngredientList, type); }

 private:
  template <class Record, class Type>
  static Record& Entry(std::vector<Record>& list, Type type) {
    // For a type that is not listed, find gives the end, so the index equals the size and at()
    // throws rather than reading past the list: with 2 entries that is at(2). Of two entries with
    // one type the first is used.
    return list.at(std::ranges::find(list, type, &Record::SpiceType) - list.begin());
  }

  std::vector<BowlSprinkleIngredient> _sprinkleIngredientList;
  std::vector<BowlSpoonIngredient> _spoonIngredientList;

  BOOST_DESCRIBE_CLASS(Bowl, (Component), (), (), (_sprinkleIngredientList, _spoonIngredientList))
};
CONTENT_TYPE(Bowl);

// It has an upright and a pouring picture, as a shaker has.
class FishsauceBottle : public SprinkleIngredient {
  BOOST_DESCRIBE_CLASS(FishsauceBottle, (SprinkleIngredient), (), (), ())
};
CONTENT_TYPE(FishsauceBottle);

class PourSpice : public PourUntilFull {
 public:
  PourSpice() { _endsAfterFade = true; }
  void StartStep() override {
    PourUntilFull::StartStep();
    Expect(*_fishsauceBottle, _tfIngredientPos);
  }

 protected:
  void OnPouring(bool isPouring) override {
    _fishsauceBottle->ChangeModel(isPouring);
    PourUntilFull::OnPouring(isPouring);
  }
  void ShowProgress(float progress) override {
    // Only the height follows the pouring: a progress of 0.25 gives a y scale of 0.25.
    _tfFishsauceInBowl->SetScale(_tfFishsauceInBowl->Scale().WithY(progress));
  }

 private:
  Ref<FishsauceBottle> _fishsauceBottle;
  Ref<SceneObject> _tfIngredientPos;
  Ref<SceneObject> _tfFishsauceInBowl;

  BOOST_DESCRIBE_CLASS(PourSpice, (PourUntilFull), (), (),
                       (_fishsauceBottle, _tfIngredientPos, _tfFishsauceInBowl))
};
CONTENT_TYPE(PourSpice);

// One shake is enough.
class SprinkleSpice : public ContainerStep {
 public:
  void StartStep() override {
    ContainerStep::StartStep();
    // The pouring picture comes 0.3 seconds after the shaker is picked up. If the step is ending
    // by then, the argument is false and the shaker is shown upright.
    auto open = [this] { After(0.3f, [this] { _sprinkleIngredient->ChangeModel(!IsEnding()); }); };
    _sprinkleObject->SetCallbackWithAction({this, open}, {}, {});
  }

 protected:
  DragIngredient& Container() const override { return *_sprinkleIngredient; }
  IngredientAction& Handle() const override { return *_sprinkleObject; }

  // Has to run before OnCheckPouring, which uses _bowlIngredient; until it is filled here, its
  // references are empty. The entry is copied, but the copy refers to the same scene objects.
  SceneObject& TakeOver() override {
    Sort(false);
    _sprinkleObject->SetData(*_sprinkleIngredient, _anglePour, _soundPourName, 1);
    _bowlIngredient = _bowl->GetSprinkleIngredient(_spiceType);
    return *_bowlIngredient.TfMoveTo;
  }

  void OnCheckPouring(bool isPouring) override {
    if (isPouring) {
      // The first report of pouring ends the step, so the spice appears whole and not bit by bit.
      _bowlIngredient.TfIngredientInBowl->SetActive(true);
      return EndStep();
    }
    _sprinkleIngredient->ChangeModel(false);
    KillTweens(*_bowlIngredient.TfIngredientInBowl);
  }

 private:
  Ref<SprinkleIngredient> _sprinkleIngredient;
  Ref<Bowl> _bowl;
  Ref<SprinkleObject> _sprinkleObject;
  SpiceSprinkleType _spiceType{};
  BowlSprinkleIngredient _bowlIngredient;

  BOOST_DESCRIBE_CLASS(SprinkleSpice, (ContainerStep), (), (),
                       (_sprinkleIngredient, _bowl, _sprinkleObject, _spiceType))
};
CONTENT_TYPE(SprinkleSpice);

class PutIngredientBySpoon : public SpoonStep {
 public:
  void StartStep() override {
    SpoonStep::StartStep();
    Expect(_maxScoop);
  }

 protected:
  void OnPickup() override { PlayIfAny(ESound::SFX_Salt_Drop); }
  void OnDrop() override {
    PlayIfAny(ESound::SFX_Salt_Drop);
    // If _maxScoop is higher than the number of spoonfuls listed, the extra scoops change nothing
    // in the bowl.
    _bowl->GetSpoonIngredient(_spiceSpoonType).PutIn();
  }
  void OnSpoonBack() override { _spoon->GoObjectInSpoon().SetActive(true); }

 private:
  Ref<Bowl> _bowl;
  SpiceSpoonType _spiceSpoonType{};
  int _maxScoop = 3;

  BOOST_DESCRIBE_CLASS(PutIngredientBySpoon, (SpoonStep), (), (), (_bowl, _spiceSpoonType, _maxScoop))
};
CONTENT_TYPE(PutIngredientBySpoon);

class PutAnimationObject : public DragAndDropByInterface {
  BOOST_DESCRIBE_CLASS(PutAnimationObject, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(PutAnimationObject);

// Anything is brought anywhere, and a clip shows what it does there.
class PutObjectToPlace : public ClipStep {
 public:
  void StartStep() override {
    ClipStep::StartStep();
    // An event decides when the put sound is due, while the pick and drop sounds are handed over
    // in Expect. The name is looked up when the event fires.
    _event->OnPlaySoundEvent.Add(this, [this] { PlayIfAny(SoundNamed(_putSoundName)); });
    Expect(*_objectToPut, _tfObjectStart, _animationName,
           {SoundNamed(_soundPickName), SoundNamed(_soundDropName)});
  }

 protected:
  Tovari::QoxCommon::AnimationEvent& Relay() const override { return *_event; }
  void Finish() override {
    // Clears every listener of this event, not just the one added in StartStep.
    _event->OnPlaySoundEvent.RemoveAll();
    ClipStep::Finish();
  }

 private:
  Ref<DraggableObject> _objectToPut;
  Ref<SceneObject> _tfObjectStart;
  Ref<Tovari::QoxCommon::AnimationEvent> _event;
  std::string _animationName;
  std::string _soundPickName;
  std::string _soundDropName;
  std::string _putSoundName;

  BOOST_DESCRIBE_CLASS(PutObjectToPlace, (ClipStep), (), (),
                       (_objectToPut, _tfObjectStart, _event, _animationName, _soundPickName, _soundDropName,
                        _putSoundName))
};
CONTENT_TYPE(PutObjectToPlace);

}  // namespace LevelBeefball
