/*
 * Makes up the desk of the stamp level, from the dishes of stars to the tray and the win screen.
 * Stations reach one another through the controller they are given, while a single dish, seal,
 * stamp or slot knows just its own pictures and state and is moved or switched by its station. A
 * station with something to drag polls in OnFrame and remembers the hold in _isDragging. Resting
 * places are read from the scene in OnWake, so a piece has to stand at its place when it wakes.
 */
#pragma once
#include "engine/draw/Effect.h"
#include "engine/motion/Tween.h"
#include "engine/scratch/ScratchCard.h"
#include "game/kits/common/GlideHome.h"
#include "game/levels/StampLevel/Recipe.h"

// Every station looks for the finger by itself, in the boxes of pictures, whether those are shown or not.
namespace StampLevel {

// A dish of wax stars in one colour.
class StampMakerPalette : public Component {
 public:
  EStampIngredient IngredientType() const { return _ingredientType; }
  Ref<SceneObject> CurStar() const { return _curStar; }
  bool IsMouseOverPallete(Vec3 point) const { return _maskRenderer->WorldBounds().Contains(point); }
  // The recipe doesn't want it, or has had it.
  bool IsCovered() const { return _maskRenderer->Object().IsActive(); }
  // Needs a current star, since _curStar is used directly.
  void SetStarPosition(Vec3 point) { _curStar->SetPosition(point); }
  // The mask is the switch: allowing the drag hides it, so IsCovered turns false.
  void ToggleDrag(bool value) { _maskRenderer->Object().SetActive(!value); }
  void SetActiveStar(bool value);
  void ReturnCurStarToBasePosition();
  void ReturnAll();

  // The one base position is taken from the first star, so the pool may not be empty: at(0) would
  // throw.
  void OnWake() override { _baseStarPosition = _starPool.at(0)->LocalPosition(); }
  void OnFirstFrame() override { SetActiveStar(false); }

 private:
  Ref<SceneObject> GetStar();

  Ref<Picture> _maskRenderer;
  EStampIngredient _ingredientType = EStampIngredient::White;
  std::vector<Ref<SceneObject>> _starPool;
  std::size_t _indexStarGet = 0;
  Ref<SceneObject> _curStar;
  Vec3 _baseStarPosition;

  BOOST_DESCRIBE_CLASS(StampMakerPalette, (Component), (), (), (_maskRenderer, _ingredientType, _starPool))
};

class StampMakerColorPalettes : public Station {
 public:
  void Init(StampMakerLevelController& controller);
  // Covers the dishes that the recipe doesn't want.
  void SetDragPallete();
  // OfferColors passes false for the first recipe and true later, and waits for the end before it
  // turns dragging on.
  Task ShowAnim(bool isPlayAnim);
  void Hide(bool isPlayAnim);
  void ToggleUpdate(bool value) { _isUpdate = value; }

  void OnWake() override { _basePosition = LocalPosition(); }
  void OnFrame() override;

 private:
  void DeselectPallete();

  std::vector<Ref<StampMakerPalette>> _palletes;
  Vec3 _basePosition;
  bool _isUpdate = false;
  bool _isDragging = false;
  Ref<StampMakerPalette> _curPallete;

  BOOST_DESCRIBE_CLASS(StampMakerColorPalettes, (Station), (), (), (_palletes))
};

// The spoon in which the stars melt.
class StampMakerTool : public Station {
 public:
  void Init(StampMakerLevelController& controller);
  bool CanAddIngredient(const StampMakerPalette& palette) const;
  void AddIngredient(StampMakerPalette& palette);
  bool IsWithinToolBounds(Vec3 point) const { return _toolRenderer->WorldBounds().Contains(point); }

  void OnWake() override;
  void OnFrame() override;

 private:
  void CheckValidIngredients();
  void PlayAnimLiquid();
  void HideLiquids();
  void OnDrop();

  Ref<Picture> _toolRenderer;
  Ref<Picture> _boundsRenderer;  // where stars are taken in
  Ref<Picture> _liquidRenderer;
  Ref<Picture> _liquidRendererType2;
  std::vector<Image> _liquidSprites;  // for each recipe: half melted, and smooth
  std::vector<Image> _liquidSpritesType2;
  Ref<Effect> _fireParticle;
  Vec3 _offset;        // from the finger to the bowl
  Vec3 _basePosition;  // on the warmer, which moves about the desk
  bool _allowDrag = false;
  bool _isDragging = false;
  std::vector<Ref<StampMakerPalette>> _curIngredients;
  Tween _animLiquidSequence;

  BOOST_DESCRIBE_CLASS(StampMakerTool, (Station), (), (),
                       (_toolRenderer, _boundsRenderer, _liquidRenderer, _liquidRendererType2, _liquidSprites,
                        _liquidSpritesType2, _fireParticle))
};

class StampMakerBoard : public Station {
 public:
  void Init(StampMakerLevelController& controller);
  bool IsWithinBoardBounds(Vec3 point) const { return _boardRenderer->WorldBounds().Contains(point); }
  // Read when a seal is dropped: while it is false, OnDropSeal sends the seal home and
  // PlaySealAnim isn't run.
  bool IsReadyToSeal() const { return _isReadyToSeal; }
  Picture& StampRenderer() const { return *_stampRenderer; }
  Task PlayPourAnim();
  Task PlaySealAnim();

 private:
  void SetSprites();

  Ref<Picture> _boardRenderer;
  Ref<Picture> _liquidRenderer;
  Ref<Picture> _pourLiquidRenderer;
  Ref<Picture> _stampRenderer;
  Ref<SceneObject> _goPouringParent;
  Ref<SceneObject> _goSealingParent;
  Ref<SceneObject> _tfSeal;
  std::vector<Image> _pourLiquidSprites;  // one for each recipe
  std::vector<Image> _liquidSprites;
  std::vector<Image> _stampSprites;
  bool _isReadyToSeal = false;

  BOOST_DESCRIBE_CLASS(StampMakerBoard, (Station), (), (),
                       (_boardRenderer, _liquidRenderer, _pourLiquidRenderer, _stampRenderer,
                        _goPouringParent, _goSealingParent, _tfSeal, _pourLiquidSprites, _liquidSprites,
                        _stampSprites))
};

class StampMakerSeal : public Component {
 public:
  EStampMedalStyle Style() const { return _style; }
  bool IsSealActive() const { return _goSeal->IsActive(); }
  bool IsWithinBounds(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }
  void ReturnToBasePosition() { GlideHome::ToLocal(*this, _basePosition); }
  // A seal has two switches: this one marks it as called for by the recipe, while SetActive takes
  // the whole seal out of the rack once it is used. It can be picked just while both are on.
  void SetSealActive(bool value) { _goSeal->SetActive(value); }
  void SetActive(bool value) { Object().SetActive(value); }

  void OnWake() override { _basePosition = LocalPosition(); }

 private:
  Ref<Picture> _spriteRenderer = ".";
  Ref<SceneObject> _goSeal;
  EStampMedalStyle _style = EStampMedalStyle::SnowFlakes;
  Vec3 _basePosition;  // in the rack, which may still be sliding when a seal comes back

  BOOST_DESCRIBE_CLASS(StampMakerSeal, (Component), (), (), (_spriteRenderer, _goSeal, _style))
};

// Init hides the rack, Show slides it in for sealing and Hide takes it out before the next recipe.
// A seal is judged at the pick and again at the drop, since the board may not be ready when it is
// lifted.
class StampMakerSealController : public Station {
 public:
  void Init(StampMakerLevelController& controller);
  void ShowSealMatchingStyte();
  void Show(bool isPlayAnim);
  Task Hide(bool isPlayAnim);

  void OnWake() override { _basePosition = LocalPosition(); }
  void OnFrame() override;

 private:
  bool IsWanted(const StampMakerSeal& seal) const;
  void OnDropSeal();

  std::vector<Ref<StampMakerSeal>> _seals;
  Vec3 _basePosition;
  bool _isDragging = false;
  // Set by a pick and emptied by the drop, so it may be used only in between.
  Ref<StampMakerSeal> _curSeal;

  BOOST_DESCRIBE_CLASS(StampMakerSealController, (Station), (), (), (_seals))
};

// Works as a key to the scratch card: picking the pen turns the card's input on, letting go turns
// it off. SetActive(true) starts the slide, and its end opens OnFrame for picks.
class StampMakerPenTool : public Station {
 public:
  static constexpr int ADDITIONAL_SORTING_ORDER = 100;

  // Shown, it slides in and can then be taken.
  void SetActive(bool value);
  // Switched off in the hand, it goes home.
  void ToggleUpdate(bool value);
  bool CanDrag(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }

  void OnWake() override;
  void OnFrame() override;

 private:
  void PlayAnim();
  void OnEndDrag();
  // Adds to the present order, so each raise needs its own lowering: 5 becomes 105 on a pick and 5
  // again in OnEndDrag.
  void SetSortingOrder(int delta) { _spriteRenderer->SetOrder(_spriteRenderer->Order() + delta); }
  void ToggleScratchCard(bool value);

  Ref<Picture> _spriteRenderer;
  Vec3 _basePosition;
  bool _isDragging = false;
  bool _isUpdate = false;

  BOOST_DESCRIBE_CLASS(StampMakerPenTool, (Station), (), (), (_spriteRenderer, _isUpdate))
};

// Its card is the emblem in plain wax, which the pen wears away from the gilded one.
class StampMakerStamp : public Component {
 public:
  EStampMedalStyle Style() const { return _style; }
  void ChangeStyle(EStampMedalStyle style);
  bool IsWithinBounds(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }
  void ReturnToBasePosition() { GlideHome::To(*this, _basePosition); }
  void SetSortingOrder(int delta) { _spriteRenderer->SetOrder(_spriteRenderer->Order() + delta); }
  void SetActive(bool value) { _spriteRenderer->Object().SetActive(value); }
  void ToggleScratchCardInput(bool value) { _scratchCard->SetInput(value); }
  // With true, the callback is stored only after RenewCard has cleared the card; with false, it
  // replaces the stored one at once. An earlier callback that hasn't fired by then is lost.
  void SetActiveScratchCard(bool value, Callback<> onScratchCardCompleted);

  void OnWake() override { _basePosition = Position(); }
  // No strokes count until the pen is picked up; its pick and release switch the input from then
  // on.
  void OnFirstFrame() override { ToggleScratchCardInput(false); }
  // Each Add is matched by the Remove in OnDisabled, or a stamp enabled again could handle the
  // same progress twice.
  void OnEnabled() override { _scratchCard->OnProgress.Add(this, &StampMakerStamp::Progress_OnProgress); }
  void OnDisabled() override;

 private:
  Task RenewCard(Callback<> onCompleted);
  void Progress_OnProgress(float progress);

  EStampMedalStyle _style = EStampMedalStyle::SnowFlakes;
  Ref<Picture> _spriteRenderer;
  Ref<ScratchCard> _scratchCard;
  std::vector<Image> _cardSprites;  // one for each style
  Callback<> _onScratchCardCompleted;
  Vec3 _basePosition;

  BOOST_DESCRIBE_CLASS(StampMakerStamp, (Component), (), (), (_spriteRenderer, _scratchCard, _cardSprites))
};

class StampMakerStampController : public Station {
 public:
  static constexpr int ADDITION_SORTING_VALUE = 80;

  void Init(StampMakerLevelController& controller);
  void SetActiveScratchCard(bool value, Callback<> callback) {
    _stamp->SetActiveScratchCard(value, std::move(callback));
  }
  void ToggleInputScratchCard(bool value) { _stamp->ToggleScratchCardInput(value); }
  // Opens the stamp for dragging. OnDropStamp closes it once the stamp lies in its slot, and Init
  // leaves it as it is.
  void ToggleUpdate(bool value) { _isUpdate = value; }

  void OnFrame() override;

 private:
  void OnDropStamp();

  Ref<StampMakerStamp> _stamp;
  bool _isUpdate = false;
  bool _isDragging = false;

  BOOST_DESCRIBE_CLASS(StampMakerStampController, (Station), (), (), (_stamp))
};

// A slot is a target before it is filled and a picture afterwards: its bounds are tested at the
// drop, and SetActive(true) shows it once the stamp is accepted.
class StampMakerTrayPosition : public Component {
 public:
  EStampMedalStyle Style() const { return _style; }
  bool IsWithinBounds(Vec3 point) const { return _spriteRenderer->WorldBounds().Contains(point); }
  void SetActive(bool value) { _spriteRenderer->Object().SetActive(value); }

 private:
  Ref<Picture> _spriteRenderer;
  EStampMedalStyle _style = EStampMedalStyle::SnowFlakes;

  BOOST_DESCRIBE_CLASS(StampMakerTrayPosition, (Component), (), (), (_spriteRenderer, _style))
};

class StampMakerTrayController : public Station {
 public:
  // Call this before SetActiveTrayPos, which switches on the slots of a style without looking at
  // where the stamp is.
  bool CheckValidPosition(Vec3 point, EStampMedalStyle style) const;
  void SetActiveTrayPos(EStampMedalStyle style, bool value);

 private:
  std::vector<Ref<StampMakerTrayPosition>> _trayPositions;

  BOOST_DESCRIBE_CLASS(StampMakerTrayController, (Station), (), (), (_trayPositions))
};

class StampMakerOrderController : public Station {
 public:
  static constexpr int ADDITION_SORTING_ORDER = 200;

  void Init(StampMakerLevelController& controller);
  // The card shows itself large in the middle, then flies to its place.
  Task PresentCard(bool isFirstRecipe);

  // Kept in local space, because PresentCard flies the card there with a local move.
  void OnWake() override { _basePosition = _spriteRenderer->LocalPosition().XY(); }

 private:
  Ref<Picture> _spriteRenderer;
  std::vector<Image> _sprites;  // one for each recipe
  Vec2 _basePosition;

  BOOST_DESCRIBE_CLASS(StampMakerOrderController, (Station), (), (), (_spriteRenderer, _sprites))
};

// Plays the end of the level without asking for a recipe, as the index is already past the last
// one when GoNextRecipe calls ShowWin. The tray starts from the place and scale read in OnWake,
// then moves to the origin and grows.
class StampMakerWinController : public Component {
 public:
  void ShowWin();

  void OnWake() override;

 private:
  Ref<SceneObject> _parentTransform;
  Ref<SceneObject> _tray;
  Ref<Effect> _fxBlink;
  Vec2 _baseTrayPosition;
  Vec3 _baseTrayScale;

  BOOST_DESCRIBE_CLASS(StampMakerWinController, (Component), (), (), (_parentTransform, _tray, _fxBlink))
};

}  // namespace StampLevel
