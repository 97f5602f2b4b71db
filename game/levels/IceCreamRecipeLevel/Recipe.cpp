/*
 * Runs a recipe in which the player pours ingredients in equal portions until each amount is used
 * up. Recipe draws six rows when it wakes. An Ingredient held at the bowl asks it for a verdict,
 * and the callback either reports a mistake or starts the pour. Partway through the pour, Recipe
 * adds a picture to the bowl, refreshes its labels and raises CountAction once no row is open. Two
 * static values link the classes: Ingredient::Current lets one ingredient be in the hand at a
 * time, and Note::IsShowingRecipe blocks picking while the recipe is open.
 */
#include <fmt/format.h>

#include <numeric>

#include "engine/base/Random.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/Content.h"
#include "engine/touch/Pointer.h"
#include "game/framework/AudioManager.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/framework/LevelRest.h"
#include "game/kits/condition/Draggable.h"
#include "game/kits/condition/StepConditionDetector.h"
#include "game/shell/level/CameraController.h"
#include "game/shell/level/GameLevel.h"
#include "game/shell/level/HeartHandler.h"
#include "game/shell/level/LevelManager.h"

namespace MakeIcecream {

// The note on the wall. A tap opens and shuts the recipe; nothing can be picked while that is open.
class Note : public Component {
 public:
  // Static, so it outlives the note; OnWake sets it anew. Ingredient reads it on press and on
  // release.
  static inline bool IsShowingRecipe = false;
  Event<> OnShut;

  void OnClick() {
    // A tap during the popup's movement is dropped, so the flag cannot flip again before the popup
    // has caught up.
    if (Pointer::IsOverUi() || _isAnimating) return;
    IsShowingRecipe = !IsShowingRecipe;
    AudioManager::Instance().PlaySound(ESound::SFX_Tap);
    _isAnimating = true;
    ScalePopup(IsShowingRecipe).OnComplete({this, [this] { _isAnimating = false; }});
    // Raised as soon as the recipe starts to close, not when the popup has finished shrinking.
    if (!IsShowingRecipe) OnShut.Raise();
  }
  void Showcase() { ScalePopup(true).Delay(0.5f); }

  // The recipe counts as open from the start, so nothing can be picked until the first accepted
  // tap shuts it.
  void OnWake() override { IsShowingRecipe = true; }
  void OnColliderDown() override { OnClick(); }

 private:
  Tween ScalePopup(bool isOpen) {
    _tween.Kill();  // an early tap must not be undone by the first showing
    _tween = Scale(*_popupTransform, isOpen ? Vec3(1.15f, 1.15f, 0) : Vec3(), 0.3f);
    return _tween.Ease(isOpen ? EEase::OutBack : EEase::InBack);
  }

  Ref<SceneObject> _popupTransform;
  Tween _tween;
  bool _isAnimating = false;

  BOOST_DESCRIBE_CLASS(Note, (Component), (OnShut, OnClick, Showcase), (), (_popupTransform))
};
CONTENT_TYPE(Note);

}  // namespace MakeIcecream

namespace MakeIcream {

using MakeIcecream::Note;

class MakeCreamLevel : public GameLevel {
 public:
  void EndLevel() override {
    GameLevel::EndLevel();
    AudioManager::Instance().PlaySound(ESound::SFX_Win);
    LevelManager::Instance().WinLevel(2);
  }

  void OnTeardown() override {
    // When the game ends, the camera may have gone first.
    if (Ref<CameraController> camera = World::Find<CameraController>()) camera->SetPosition(0, 0);
  }

  BOOST_DESCRIBE_CLASS(MakeCreamLevel, (GameLevel), (), (), ())
};
CONTENT_TYPE(MakeCreamLevel);

class IngredientsInBowl : public Component {
 public:
  void Spawn(Image sprite) {
    SceneObject& pour = Content::Clone(_indredientSprite->Object(), &Object());
    Picture& picture = *pour.Get<Picture>();
    // Each pour gets a higher order than the last and so lies on top of it. The first has order 1
    // and is not flipped, the second has order 2 and is.
    picture.SetOrder(_highestsortingOrder);
    picture.SetImage(sprite);
    picture.SetFlipX(_highestsortingOrder % 2 == 0);  // or a second pour would only cover the first
    pour.SetPosition(Position());
    Scale(pour, {1, 1, 0}, 1);
    ++_highestsortingOrder;
  }

 private:
  int _highestsortingOrder = 1;
  Ref<Picture> _indredientSprite;

  BOOST_DESCRIBE_CLASS(IngredientsInBowl, (Component), (), (), (_highestsortingOrder, _indredientSprite))
};
CONTENT_TYPE(IngredientsInBowl);

// A bottle or a jar. At the bowl it pours, if the recipe still wants it.
class Ingredient : public Vessar::Draggable {
 public:
  static inline Ref<Ingredient> Current;  // in the hand, or pouring

  void StartCheckWithRecipe();

  void OnTimeout() override {
    Draggable::OnTimeout();
    // A pouring ingredient stays locked until EndPour, while any other can be picked up again at
    // once.
    if (!_isPouring) SetInteractable(true);
    ResetToReadyPickup();
  }

  void Disable() override {
    Draggable::Disable();
    Current = nullptr;
    // A disabled ingredient must not go on switching the pouring sound.
    LevelRest::OnChange.Remove(this, &Ingredient::OnRest);
  }

  void OnWake() override {
    Draggable::OnWake();
    _baseOrder = _spriteRenderer->Order();
  }

  // Stops the pour sequence, whose callbacks would otherwise still reach for this object.
  void OnTeardown() override { _sq.Kill(); }

  void OnColliderDown() override {
    if (Current || Note::IsShowingRecipe || Pointer::IsOverUi()) return;
    // Lifts the held ingredient above its neighbours. ResetToReadyPickup sets the stored base
    // order again, so repeated presses do not add up.
    _spriteRenderer->SetOrder(_baseOrder + 20);
    Current = *this;
    Draggable::OnColliderDown();
  }

  void OnColliderUp() override {
    // While Current is set but this one is not being dragged, the release is ignored and Current
    // stays as it is. After a wrong ingredient Current is already empty, so the release passes and
    // restores the drawing order.
    if ((!IsDragging() && Current) || Note::IsShowingRecipe) return;
    ResetToReadyPickup();
    Draggable::OnColliderUp();
  }

 private:
  bool IsCurrent() const { return Current && &*Current == this; }
  void PlayPourAnimation();

  void WrongIngredient() {
    SetInteractable(false);
    ReturnToStartPosition();
    SetInteractable(true);
    Current = nullptr;
    HeartHandler::Instance().Wrong();
  }

  void EndPour() {
    _isPouring = false;
    // Removed before the sound is stopped, so the end of a later rest cannot start it again.
    LevelRest::OnChange.Remove(this, &Ingredient::OnRest);
    AudioManager::Instance().StopSound(ESound::Pouring);
    ReturnToStartPosition();
    SetInteractable(true);
    ResetToReadyPickup();
  }

  // Listens only while pouring: the sound stops when the level rests and starts again afterwards.
  void OnRest(bool rests) {
    if (rests) return AudioManager::Instance().StopSound(ESound::Pouring);
    AudioManager::Instance().PlaySound(ESound::Pouring);
  }

  // After a pause another one may be in the hand while this one still pours.
  void ResetToReadyPickup() {
    _spriteRenderer->SetOrder(_baseOrder);
    if (IsCurrent()) Current = nullptr;
  }

  int _ingredientId = 0;
  Vec3 _pourPosition;  // z is the angle
  Image _inBowlSprite;
  Ref<SceneObject> _pourTransform;
  Tween _sq;
  int _baseOrder = 0;
  bool _isPouring = false;

  BOOST_DESCRIBE_CLASS(Ingredient, (Vessar::Draggable), (StartCheckWithRecipe), (),
                       (_ingredientId, _pourPosition, _inBowlSprite, _pourTransform, _isPouring))
};
CONTENT_TYPE(Ingredient);

struct RecipeAmount {
  int IngredientId = 0;
  int Amount = 0;  // grams still to pour

  BOOST_DESCRIBE_CLASS(RecipeAmount, (), (IngredientId, Amount), (), ())
};

// Draws six ingredients with their amounts, and judges each pour.
class Recipe : public MonoSingleton<Recipe> {
 public:
  // Takes one portion off the matching row and answers through the callback before it returns. An
  // ingredient without an open row is wrong, which includes one whose row has already been used
  // up.
  void TryCookWithIngredient(int ingredientId, const Callback<bool>& fallback) {
    auto row = std::ranges::find(_recipes, ingredientId, &RecipeAmount::IngredientId);
    if (row == _recipes.end()) return fallback(false);
    row->Amount -= _gramUnit;
    // Amounts are drawn as multiples of the same unit, so they reach exactly zero. With a unit of
    // 5, a row of 15 goes to 10, 5 and 0 in three pours and is then erased.
    if (row->Amount == 0) {
      HeartHandler::Instance().Correct();
      HeartHandler::Instance().ReadyForNextStep();
      _recipes.erase(row);
    }
    fallback(true);
    // The label does not show this yet; it is refreshed when the picture appears in the bowl.
    _gram += _gramUnit;
  }

  void SpawnIngredientInBowl(Image sprite) {
    _ingredientsInBowl->Spawn(sprite);
    UpdateRecipeTextOfAll();
    // Checked here and not at the verdict, so the last pour is seen in the bowl before the step is
    // counted.
    if (_recipes.empty()) StepConditionDetector::CountAction.Raise();
  }

  void OnWake() override {
    MonoSingleton::OnWake();
    // Static, so a reference left from an earlier run has to be cleared.
    Ingredient::Current = nullptr;
    CreateRecipe();
    UpdateRecipeTextOfAll();
    // Must come after CreateRecipe, which fills the rows and sets the sharp icons that this partly
    // replaces.
    UpdateRecipeNoteContent();
  }

 private:
  static constexpr int kRows = 6;

  int DrawAmount() const { return _gramUnit * Random::Range(1, 5); }

  void CreateRecipe() {
    // The first row's ingredient is fixed by the list's starting entry, and only its amount is
    // drawn.
    _recipes.at(0).Amount = DrawAmount();
    for (int row = 1; row < kRows; ++row) {
      const int id = FrameWorkUtility::PickRandom(_allIngredientId);
      // Taking the id out of the pool keeps it from being drawn twice.
      std::erase(_allIngredientId, id);
      _recipes.push_back({id, DrawAmount()});
    }
    for (int row = 0; row < kRows; ++row) {
      _ingredientIcon.at(row)->SetImage(_ingredientSprite.at(_recipes[row].IngredientId));
      _ingredientAmount.at(row)->SetText(fmt::format("{}g", _recipes[row].Amount));
    }
  }

  // Swaps the icons of three random rows for blurred ones. Rows are addressed by index, so it
  // needs all six entries and cannot run once a row has been erased.
  void UpdateRecipeNoteContent() {
    std::vector<int> rows(kRows);
    std::iota(rows.begin(), rows.end(), 0);
    for (int row : FrameWorkUtility::PickRandom(rows, 3))
      _ingredientIcon[row]->SetImage(_ingredientSpriteBlur.at(_recipes[row].IngredientId));
  }

  void UpdateRecipeTextOfAll() {
    _gramText->SetText(fmt::format("{}.0", _gram));
    // Finished rows are erased, so the missing ones are the finished ones: with four left, two are
    // done.
    const int done = kRows - static_cast<int>(_recipes.size());
    _processText->SetText(done <= 0 ? "0/6" : fmt::format("<color=#4DDE52>{}</color>/6", done));
  }

  Ref<IngredientsInBowl> _ingredientsInBowl;
  Ref<Label> _gramText;
  Ref<Label> _processText;
  std::vector<Ref<Picture>> _ingredientIcon;
  std::vector<Ref<Label>> _ingredientAmount;
  std::vector<Image> _ingredientSprite;  // by id
  std::vector<Image> _ingredientSpriteBlur;
  std::vector<RecipeAmount> _recipes{{5, 0}};              // the rows that are still open
  // Does not contain 5, which already has the first row. Five draws from these seven leave two ids
  // unused.
  std::vector<int> _allIngredientId{0, 1, 2, 3, 4, 6, 7};  // what is left to draw from
  int _gram = 0;
  int _gramUnit = 5;

  BOOST_DESCRIBE_CLASS(Recipe, (MonoSingleton<Recipe>), (), (),
                       (_ingredientsInBowl, _gramText, _processText, _ingredientIcon, _ingredientAmount,
                        _ingredientSprite, _ingredientSpriteBlur, _recipes, _allIngredientId, _gram,
                        _gramUnit))
};
CONTENT_TYPE(Recipe);

// Its collider also meets the bowl when it comes on again for the way home.
void Ingredient::StartCheckWithRecipe() {
  // Only the ingredient that is both current and being dragged may ask for a verdict.
  if (!IsCurrent() || !IsDragging()) return;
  Recipe::Instance().TryCookWithIngredient(_ingredientId, {this, [this](bool isRight) {
                                                             if (!isRight) return WrongIngredient();
                                                             SetInteractable(false);
                                                             PlayPourAnimation();
                                                           }});
}

void Ingredient::PlayPourAnimation() {
  _isPouring = true;
  // Sound, rest listener and bowl picture start together, so nothing is heard or seen in the bowl
  // before the vessel is tilted and the stream is out.
  const Callback<> flow(this, [this] {
    LevelRest::OnChange.Add(this, &Ingredient::OnRest);
    AudioManager::Instance().PlaySound(ESound::Pouring);
    Recipe::Instance().SpawnIngredientInBowl(_inBowlSprite);
  });
  _sq = Sequence(*this)
            .Then(Move(*this, _pourPosition.XY(), 0.25f).Local())
            .Then(Turn(*this, _pourPosition.z, 0.5f))
            .Then(Scale(*_pourTransform, {1, 1, 0}, 0.5f))
            .Call(flow)
            .Wait(1)
            .Then(Scale(*_pourTransform, 0, 0.5f))
            .Then(Turn(*this, 0, 0.5f))
            .Call({this, &Ingredient::EndPour});
}

}  // namespace MakeIcream
