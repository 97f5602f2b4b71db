/*
 * Cuts a list of ingredients one by one and sends them away on a plate. `CutIngredients` drives
 * the course through callbacks: an ingredient slides in, the knife is dropped on it, the button
 * cuts line after line, and the player drags the pieces onto the plate. `CutPlace` plays a cut and
 * reports it to its `IngredientsCutting`, which raises the shared `OnCutDone` after its last line.
 * The ingredients must be given to their lines and to their `IngredientCuttingRef` by `Init`
 * before the knife can work on them.
 */
#include "engine/motion/Clip.h"
#include "game/kits/common/SoundNamed.h"
#include "game/kits/phase/DragAndDropUI.h"
#include "game/kits/phase/StepBase.h"
#include "game/levels/BarbecueLevel/Props.h"
#include "game/shell/level/VibrationManager.h"

namespace BBQLevel {

class IngredientsCutting;

// What the knife looks for on an ingredient.
class IngredientCuttingRef : public Component {
 public:
  void Init(IngredientsCutting& ingredient) { _ingredientsCutting = &ingredient; }
  Collider& Collider2D() const { return *_collider2D; }
  IngredientsCutting& Ingredient() const { return *_ingredientsCutting; }

 private:
  Ref<Collider> _collider2D = ".";
  IngredientsCutting* _ingredientsCutting = nullptr;  // above it, so it lives as long

  BOOST_DESCRIBE_CLASS(IngredientCuttingRef, (Component), (), (), (_collider2D))
};
CONTENT_TYPE(IngredientCuttingRef);

// One line to cut along. Its clip moves whatever is put under it.
class CutPlace : public Component {
 public:
  void Init(IngredientsCutting& ingredient) { _ingredientsCutting = &ingredient; }
  SceneObject& TfMoveTo() const { return *_tfMoveTo; }
  void SetParent(SceneObject& node) { node.SetParent(&_animation->Object()); }
  void DoCut(Callback<> onComplete);
  void SetActiveMaskHideKnife(bool isActive) { _goMaskHideKnife->SetActive(isActive); }
  void SetActiveMaskCut(bool isActive) { _goMaskCut->SetActive(isActive); }

 private:
  Ref<ClipPlayer> _animation;
  Ref<SceneObject> _tfMoveTo;
  Ref<SceneObject> _goMaskCut;
  Ref<SceneObject> _goMaskHideKnife;
  IngredientsCutting* _ingredientsCutting = nullptr;

  BOOST_DESCRIBE_CLASS(CutPlace, (Component), (), (), (_animation, _tfMoveTo, _goMaskCut, _goMaskHideKnife))
};
CONTENT_TYPE(CutPlace);

class IngredientsCutting : public DragAndDropByCollider {
 public:
  // Static, so one listener hears all ingredients. `CutIngredients` removes itself both when it
  // finishes and at teardown, or the event would keep a listener that is gone.
  static inline Event<> OnCutDone;

  IngredientType Type() const { return _type; }
  void Init() {
    for (const auto& cut : _cutList) cut->Init(*this);
    _ref->Init(*this);
  }
  void MoveIn(Callback<> onComplete) {
    MoveX(*this, 0, 0.5f).OnComplete({this, [this, onComplete] {
                                        // The knife can find the ingredient only after it has
                                        // arrived; `SetKnifeOn` switches the collider off again.
                                        _ref->Collider2D().SetEnabled(true);
                                        onComplete();
                                      }});
  }
  void ChangeToCutModel() {
    _goUncutModel->SetActive(false);
    _goCutModel->SetActive(true);
  }
  void SetActiveKnifeMask(bool isActive) {
    for (const auto& cut : _cutList) cut->SetActiveMaskHideKnife(isActive);
  }
  void SetActiveMaskCut(bool isActive) {
    for (const auto& cut : _cutList) cut->SetActiveMaskCut(isActive);
  }
  CutPlace& GetCutPlace(int index) const { return *_cutList.at(index); }
  // True once the index has passed the last line, not on it: with three lines, 2 gives false and 3
  // gives true.
  bool IsLastCut(int index) const { return index >= std::ssize(_cutList); }
  void OnDoneCut() {
    // Counts finished cuts and raises the event exactly on the last: with three lines, on the
    // third call. The count is not reset, so an ingredient is cut once.
    if (++_currentIndex == std::ssize(_cutList)) OnCutDone.Raise();
  }

 private:
  IngredientType _type{};
  std::vector<Ref<CutPlace>> _cutList;
  Ref<SceneObject> _goUncutModel;
  Ref<SceneObject> _goCutModel;
  Ref<IngredientCuttingRef> _ref;
  int _currentIndex = 0;

  BOOST_DESCRIBE_CLASS(IngredientsCutting, (DragAndDropByCollider), (), (),
                       (_type, _cutList, _goUncutModel, _goCutModel, _ref))
};
CONTENT_TYPE(IngredientsCutting);

void CutPlace::DoCut(Callback<> onComplete) {
  VibrationManager::Instance().Vibrate(150);
  PlayIfAny(ESound::SFX_BBQ_Knife);
  SetActiveMaskHideKnife(true);
  _animation->Play("Cut");
  // The follow-up comes after a fixed half second, whatever the length of the clip.
  After(0.5f, [this, onComplete] {
    SetActiveMaskHideKnife(false);
    SetActiveMaskCut(true);
    // `onComplete` runs first, so after the last line the knife is already on its way home when
    // `OnDoneCut` calls for the plate.
    onComplete();
    _ingredientsCutting->OnDoneCut();
  });
}

class Knife : public DragAndDropByCollider {
 public:
  SceneObject& GoInTable() const { return *_goInTable; }
  SceneObject& GoShadow() const { return *_goShadow; }
  void SetModel(bool isHolding) {
    _goHolding->SetActive(isHolding);
    _goInTable->SetActive(!isHolding);
  }

 private:
  Ref<SceneObject> _goInTable;
  Ref<SceneObject> _goHolding;
  Ref<SceneObject> _goShadow;

  BOOST_DESCRIBE_CLASS(Knife, (DragAndDropByCollider), (), (), (_goInTable, _goHolding, _goShadow))
};
CONTENT_TYPE(Knife);

// The button that cuts: a drag that never moves.
class CuttingObject : public DragAndDropByInterface {
 public:
  void OnHold() override {}

  BOOST_DESCRIBE_CLASS(CuttingObject, (DragAndDropByInterface), (), (), ())
};
CONTENT_TYPE(CuttingObject);

struct PlateStyle {
  IngredientType Type{};
  Image Sprite;
  BOOST_DESCRIBE_CLASS(PlateStyle, (), (Type, Sprite), (), ())
};

// Carries away what is cut.
class Plate : public Component {
 public:
  void ChangePlateModel(IngredientType type) {
    auto style = std::ranges::find(_plateStyleList, type, &PlateStyle::Type);
    // A type without a style keeps the image the plate had before.
    if (style != _plateStyleList.end()) _model->SetImage(style->Sprite);
  }
  void MoveIn(Callback<> onComplete) { MoveX(*this, 0, 0.5f).OnComplete(std::move(onComplete)); }
  void PlaceIngredient(SceneObject& ingredient, Callback<> onComplete) {
    // Made a child of the plate, so it is carried along when the plate leaves.
    ingredient.SetParent(&Object());
    Move(ingredient, _tfPlacing->Position(), 0.2f).OnComplete(std::move(onComplete));
  }
  void MoveOut(Callback<> onComplete) {
    SlideTo(*this, kRight).OnComplete({this, [this, onComplete] {
                                         // The callback comes before the jump to the left:
                                         // `NextIngredient` hides the plate, so the jump is not
                                         // seen and the next `MoveIn` starts from that side.
                                         onComplete();
                                         PutAt(*this, kLeft);
                                       }});
  }

 private:
  Ref<SceneObject> _tfPlacing;
  Ref<Picture> _model = ".";
  std::vector<PlateStyle> _plateStyleList;

  BOOST_DESCRIBE_CLASS(Plate, (Component), (), (), (_tfPlacing, _model, _plateStyleList))
};
CONTENT_TYPE(Plate);

// One ingredient after another: the knife is brought to it, a button cuts it, and it goes onto a plate.
class CutIngredients : public StepBase {
 public:
  void StartStep() override {
    StepBase::StartStep();
    ShowCutButton(false);
    // Remembered now, because cutting hangs the knife under the clip of a line.
    _knifeParent = *_knife->Object().Parent();
    IngredientsCutting::OnCutDone.Add(this, &CutIngredients::OnCheckCutDone);
    _knife->SetCallbackDone({this, &CutIngredients::SetKnifeOn});
    _knife->SetCallbackWithAction({this, &CutIngredients::TakeKnife}, {}, {this, &CutIngredients::DropKnife});
    _cuttingObject->SetCallbackWithAction({this, &CutIngredients::Cut}, {}, {});
    BringIngredient();
    _knife->SetInitPosition();
    for (const auto& ingredient : _ingredientList) {
      ingredient->Init();
      // An ingredient cannot be dragged until it is cut and `OfferIngredient` allows it.
      ingredient->SetActiveDrag(false);
    }
  }

  void OnTeardown() override { IngredientsCutting::OnCutDone.Remove(this, &CutIngredients::OnCheckCutDone); }

 protected:
  void Finish() override {
    IngredientsCutting::OnCutDone.Remove(this, &CutIngredients::OnCheckCutDone);
    StepBase::Finish();
  }

 private:
  void BringIngredient() {
    IngredientsCutting& ingredient = *_ingredientList.at(_currentIndex);
    ingredient.Object().SetActive(true);
    ingredient.MoveIn({this, [this] { _knife->SetActiveDrag(true); }});
  }

  void ShowCutButton(bool isShown) {
    _cuttingObject->Object().SetActive(isShown);
    _cuttingObject->SetActiveDrag(isShown);
  }

  void TakeKnife() {
    PlayIfAny(ESound::SFX_Place);
    _knife->GoShadow().SetActive(false);
    Turn(_knife->GoInTable(), -90, 0.2f).Local().OnComplete({this, [this] { ShowKnife(true); }});
  }

  void ShowKnife(bool isHolding) {
    // A drop within 0.2 seconds finds the turn from `TakeKnife` still running, and it would turn
    // the model away from the angles reset below.
    KillTweens(_knife->GoInTable());
    _knife->GoInTable().SetLocalAngles({});
    _knife->SetModel(isHolding);
  }

  void DropKnife() {
    // A knife that is set on an ingredient stays at its line; `AfterCut` brings it home.
    if (_isCutting) return;
    _knife->GoShadow().SetActive(true);
    ShowKnife(false);
    _knife->ResetPosition(true);
  }

  void SetKnifeOn() {
    // Takes the first target found, whose object must carry an `IngredientCuttingRef`.
    Ref<IngredientCuttingRef> ref = _knife->Results().at(0)->Object().Get<IngredientCuttingRef>();
    _knife->GoShadow().SetActive(false);
    _currentCutPlaceIndex = 0;
    _knife->SetActiveDrag(false);
    _knife->ForceStopDrag();
    _isCutting = true;
    ref->Collider2D().SetEnabled(false);
    _currentIngredient = ref->Ingredient();
    // The button appears only when the knife has reached the first line, so no cut can start on
    // the way.
    MoveKnifeToLine().OnComplete({this, [this] { ShowCutButton(true); }});
  }

  Tween MoveKnifeToLine() {
    CutPlace& line = _currentIngredient->GetCutPlace(_currentCutPlaceIndex);
    // Hung under the line's clip, so the cutting movement carries the knife with it.
    line.SetParent(*_knife);
    return Move(*_knife, line.TfMoveTo().Position(), 0.2f);
  }

  void Cut() {
    // Taps are ignored past the last line and until the knife stands at the next one, so one tap
    // makes one cut.
    if (_currentIngredient->IsLastCut(_currentCutPlaceIndex) || _isCuttingAnimationPlaying) return;
    _isCuttingAnimationPlaying = true;
    _currentIngredient->GetCutPlace(_currentCutPlaceIndex).DoCut({this, &CutIngredients::AfterCut});
  }

  void AfterCut() {
    // The index is raised before the test. With three lines, the first two cuts give 1 and 2 and
    // move the knife on; the third gives 3 and sends it home.
    if (!_currentIngredient->IsLastCut(++_currentCutPlaceIndex)) {
      MoveKnifeToLine().OnComplete({this, [this] { _isCuttingAnimationPlaying = false; }});
      return;
    }
    _isCuttingAnimationPlaying = false;
    _knife->SetModel(false);
    // Taken out from under the ingredient, which `NextIngredient` switches off together with its
    // children.
    _knife->Object().SetParent(&*_knifeParent);
    _knife->ResetPosition(true, {this, [this] { _knife->GoShadow().SetActive(true); }});
    _isCutting = false;
    ShowCutButton(false);
  }

  void OnCheckCutDone() {
    _currentIngredient->SetActiveKnifeMask(false);
    _plate->Object().SetActive(true);
    _plate->ChangePlateModel(_currentIngredient->Type());
    _plate->MoveIn({this, &CutIngredients::OfferIngredient});
  }

  void OfferIngredient() {
    IngredientsCutting& ingredient = *_currentIngredient;
    // A drop beside the plate brings the ingredient back to the place stored in the next line.
    ingredient.SetCallbackWithAction({}, {}, {this, [&ingredient] { ingredient.ResetPosition(true); }});
    ingredient.SetInitPosition();
    ingredient.SetActiveDrag(true);
    ingredient.SetCallbackDone({this, &CutIngredients::PutOnPlate});
  }

  void PutOnPlate() {
    PlayIfAny(ESound::SFX_Place);
    Retire(*_currentIngredient);
    _plate->PlaceIngredient(*_currentIngredient, {this, &CutIngredients::FallApart});
  }

  void FallApart() {
    _currentIngredient->SetActiveMaskCut(false);
    _currentIngredient->ChangeToCutModel();
    // Leaves the pieces in view for a second before the plate carries them off.
    After(1, [this] { _plate->MoveOut({this, &CutIngredients::NextIngredient}); });
  }

  void NextIngredient() {
    _currentIngredient->Object().SetActive(false);
    _plate->Object().SetActive(false);
    // The knife can be taken again only after the next ingredient has slid in; after the last one
    // the step ends.
    ++_currentIndex < std::ssize(_ingredientList) ? BringIngredient() : EndStep();
  }

  std::vector<Ref<IngredientsCutting>> _ingredientList;
  Ref<CuttingObject> _cuttingObject;
  Ref<Knife> _knife;
  Ref<Plate> _plate;
  // Covers the whole stay on an ingredient, from setting the knife on it to the last cut.
  bool _isCutting = false;
  // Covers a single cut and the move to the next line, during which the button does nothing.
  bool _isCuttingAnimationPlaying = false;
  int _currentIndex = 0;
  int _currentCutPlaceIndex = 0;
  Ref<IngredientsCutting> _currentIngredient;
  Ref<SceneObject> _knifeParent;

  BOOST_DESCRIBE_CLASS(CutIngredients, (StepBase), (), (),
                       (_ingredientList, _cuttingObject, _knife, _plate, _isCutting, _currentIndex))
};
CONTENT_TYPE(CutIngredients);

}  // namespace BBQLevel
