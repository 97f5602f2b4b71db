/*
 * Moves portions from jars to bowls and ends the step when both bowls are full. A jar can be
 * scooped once its lid, if it has one, has been tapped off. While a spoon is dragged it looks for
 * a jar if it is empty and for its bowl if it is loaded, so each portion passes through the
 * spoon's current ingredient. The bowl counts portions by type, changes its pictures and reports
 * when it has enough of each. The step listens to both bowls and waits for the second.
 */
#include "game/levels/PizzaLevel/Bowl.h"
#include "game/shell/level/HeartHandler.h"

// Flour, sugar and yeast go from their jars into the two bowls.
namespace PizzaLevel {

CONTENT_TYPE(Bowl);

void Bowl::OnWake() {
  // Entering every expected type with a zero makes IsFull wait for ingredients that have not been
  // added yet.
  for (const auto& visual : _ingredientVisuals) _ingredientCounts[visual.Type] = 0;
}

void Bowl::AddIngredent(EIngredientType type) {
  if (type == EIngredientType::None) return;
  ++_ingredientCounts[type];
  // The count goes up first because the picture is chosen by count minus one: the first portion
  // shows picture 0.
  UpdateIngredientVisual(type);
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Salt_Drop);
  if (!IsFull()) return;
  OnFull.Raise();
  _onCompleted();
}

void Bowl::UpdateIngredientVisual(EIngredientType type) {
  if (const IngredientVisual* visual = VisualOf(type))
    visual->TargetVisual->SetImage(StageAt(visual->Sprites, _ingredientCounts[type] - 1));
}

// The number of pictures is also the number of portions needed. With three pictures for one type
// and two for another, counts of 3 and 1 are not full, and 3 and 2 are. A type without a visual
// holds nothing up, and a bowl with no counts is not full.
bool Bowl::IsFull() const {
  auto isEnough = [this](const auto& entry) {
    const IngredientVisual* visual = VisualOf(entry.first);
    return !visual || entry.second >= std::ssize(visual->Sprites);
  };
  return !_ingredientCounts.empty() && std::ranges::all_of(_ingredientCounts, isEnough);
}

// Returns null for a type this bowl has no visual for. The pointer leads into _ingredientVisuals,
// so it holds only as long as that list is not changed.
const Bowl::IngredientVisual* Bowl::VisualOf(EIngredientType type) const {
  auto found = std::ranges::find(_ingredientVisuals, type, &IngredientVisual::Type);
  return found == _ingredientVisuals.end() ? nullptr : &*found;
}

// A tap lifts it off.
class JarLid : public Component {
 public:
  bool IsOpened() const { return _isOpened; }

  void OnColliderClick() override {
    if (_isOpened || Pointer::IsOverUi()) return;
    // Set before the animation, which keeps a second tap out and lets the jar be scooped while the
    // lid is still rising.
    _isOpened = true;
    HeartHandler& hearts = HeartHandler::Instance();
    hearts.ReadyForNextStep();
    hearts.Correct();
    hearts.ReadyForNextStep();
    AudioManager::Instance().PlaySound(ESound::SFX_Open_Cap);
    MoveY(*this, 1, 0.5f).By().Ease(EEase::OutQuad);
    Fade(*_lidSR, 0, 0.5f).Ease(EEase::InQuad).OnComplete({this, &JarLid::Vanish});
  }

 private:
  // Runs when the fade ends, half a second after the tap, and takes the objects that belong with
  // the closed lid away too.
  void Vanish() {
    Object().SetActive(false);
    HideAll(_disableObjects);
  }

  Ref<Picture> _lidSR = ".";
  std::vector<Ref<SceneObject>> _disableObjects;
  bool _isOpened = false;

  BOOST_DESCRIBE_CLASS(JarLid, (Component), (), (), (_lidSR, _disableObjects, _isOpened))
};
CONTENT_TYPE(JarLid);

class JarLidSugar : public JarLid {
  BOOST_DESCRIBE_CLASS(JarLidSugar, (JarLid), (), (), ())
};
CONTENT_TYPE(JarLidSugar);

class JarLidYeast : public JarLid {
  BOOST_DESCRIBE_CLASS(JarLidYeast, (JarLid), (), (), ())
};
CONTENT_TYPE(JarLidYeast);

class IScoopable {
 public:
  virtual void Scoop() = 0;

 protected:
  // Protected and not virtual, so a jar cannot be deleted through this interface.
  ~IScoopable() = default;
};

class ScoopableJar : public Component, public IScoopable {
 public:
  Event<> OnEmptied;  // for the template's hands

  EIngredientType Type() const { return _type; }
  bool IsOpened() const { return !_lid || _lid->IsOpened(); }
  bool IsEmpty() const { return _currentScoopCount >= _maxScoopCount; }
  // This is the gate for Scoop, which checks nothing itself: the point must be on the jar, with
  // something left inside and no closed lid.
  bool IsHitJar(Vec3 point) const {
    return _checkSpriteRenderer->WorldBounds().Contains(point) && !IsEmpty() && IsOpened();
  }

  void Scoop() override {
    ++_currentScoopCount;
    UpdateSprite();
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Salt_Drop);
    if (IsEmpty()) OnEmptied.Raise();
  }
  void UpdateSprite() {
    // Picture 0 is the untouched jar. With a maximum of 3, the first two scoops show pictures 1
    // and 2, and the third shows a blank image.
    _ingredientSR->SetImage(IsEmpty() ? Image() : StageAt(_ingredientLevels, _currentScoopCount));
  }

 private:
  Ref<JarLid> _lid;  // an open jar has none
  Ref<Picture> _ingredientSR;
  std::vector<Image> _ingredientLevels;  // by the portions taken
  // At the default of 0 the jar counts as empty from the start.
  int _maxScoopCount = 0;
  EIngredientType _type = EIngredientType::None;
  Ref<Picture> _checkSpriteRenderer = ".";
  int _currentScoopCount = 0;

  BOOST_DESCRIBE_CLASS(ScoopableJar, (Component), (OnEmptied), (),
                       (_lid, _ingredientSR, _ingredientLevels, _maxScoopCount, _type, _checkSpriteRenderer,
                        _currentScoopCount))
};
CONTENT_TYPE(ScoopableJar);

struct IngredientSpritePair {
  EIngredientType Type = EIngredientType::None;
  Image Sprite;
  BOOST_DESCRIBE_CLASS(IngredientSpritePair, (), (Type, Sprite), (), ())
};

// Takes a portion as it passes over a jar, and leaves it as it passes over its bowl.
class BowlSpoon : public DraggableCookingItem {
 public:
  void OnStartDrag() override {
    DraggableCookingItem::OnStartDrag();
    // OnDrop takes the same amount off again, so the two must stay paired or the load's order
    // drifts with each drag.
    _ingredientSR->SetOrder(_ingredientSR->Order() + dropSortingOrder);
    AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Pick);
  }
  void OnDrag(Vec3 point) override {
    DraggableCookingItem::OnDrag(point);
    // One call either takes or leaves, so a portion can reach the bowl on the next drag call at
    // the earliest. The load is kept through a drop, as OnDrop does not clear it.
    _currentIngredient == EIngredientType::None ? TryScoop() : TryEmpty();
  }
  void OnDrop() override {
    _ingredientSR->SetOrder(_ingredientSR->Order() - dropSortingOrder);
    DraggableCookingItem::OnDrop();
    // A full bowl retires the spoon when it is let go, not in the middle of the drag.
    if (_bowl && _bowl->IsFull()) _canDrag = false;
  }

  void SetIngredient(EIngredientType type) {
    _currentIngredient = type;
    auto pair = std::ranges::find(_ingredientSprites, type, &IngredientSpritePair::Type);
    // A type without a pair, as None normally is, clears the picture.
    _ingredientSR->SetImage(pair == _ingredientSprites.end() ? Image() : pair->Sprite);
  }

 private:
  void TryScoop() {
    for (const auto& jar : _jarsToCheck) {
      // Where jars overlap, the first one in the list that can be scooped wins.
      if (!jar->IsHitJar(_ingredientSR->Position())) continue;
      jar->Scoop();
      return SetIngredient(jar->Type());
    }
  }
  void TryEmpty() {
    if (!_bowl || !_bowl->IsHitBowl(_ingredientSR->Position())) return;
    _bowl->AddIngredent(_currentIngredient);
    SetIngredient(EIngredientType::None);
  }

  std::vector<Ref<ScoopableJar>> _jarsToCheck;
  Ref<Picture> _ingredientSR;  // the load; its place is what meets jars and bowl
  Ref<Bowl> _bowl;
  EIngredientType _currentIngredient = EIngredientType::None;
  std::vector<IngredientSpritePair> _ingredientSprites;

  BOOST_DESCRIBE_CLASS(BowlSpoon, (DraggableCookingItem), (), (),
                       (_jarsToCheck, _ingredientSR, _bowl, _currentIngredient, _ingredientSprites))
};
CONTENT_TYPE(BowlSpoon);

class BigSpoon : public BowlSpoon {
  BOOST_DESCRIBE_CLASS(BigSpoon, (BowlSpoon), (), (), ())
};
CONTENT_TYPE(BigSpoon);

class YeastSpoon : public BowlSpoon {
  BOOST_DESCRIBE_CLASS(YeastSpoon, (BowlSpoon), (), (), ())
};
CONTENT_TYPE(YeastSpoon);

class StepAddIngredient : public NamedStep<EStepName::AddIngredient> {
 public:
  void OnEnter() override {
    Step::OnEnter();
    _bigBowl->SetCallbackOnFull({this, [this] { MarkFull(_isBigBowlFull); }});
    _smallBowl->SetCallbackOnFull({this, [this] { MarkFull(_isSmallBowlFull); }});
  }

 private:
  // Takes the flag by reference so that both bowls share one check. They may fill in either order,
  // and the one that fills last moves the step on.
  void MarkFull(bool& isFull) {
    isFull = true;
    if (_isBigBowlFull && _isSmallBowlFull) GoTo(EStepName::AddOilAndWater);
  }

  Ref<Bowl> _bigBowl;
  Ref<Bowl> _smallBowl;
  bool _isSmallBowlFull = false;
  bool _isBigBowlFull = false;

  BOOST_DESCRIBE_CLASS(StepAddIngredient, (Core::Step), (), (),
                       (_bigBowl, _smallBowl, _isSmallBowlFull, _isBigBowlFull))
};
CONTENT_TYPE(StepAddIngredient);

}  // namespace PizzaLevel
