/*
 * Serves the finished skewers and garnishes the plate. In the first step the skewers are dragged
 * from the tray to the plate, and filling its last place sends the tray away and ends the step. In
 * the second, PlateDecoration fills in the hooks of PlateStep: a garnish piece is hidden while the
 * tool carries its picture, and is then either shown again or replaced by a piece on the plate.
 */
#include "game/kits/common/SoundNamed.h"
#include "game/kits/ingredients/PlateStep.h"
#include "game/levels/BarbecueLevel/Props.h"

namespace BBQLevel {

class PutSkewerToPlate : public MiniStepBase {
 public:
  void StartStep() override {
    MiniStepBase::StartStep();
    for (const Ref<SkewerInGrill>& skewer : _skewerList) {
      skewer->InitCallback();
      skewer->SetActiveDrag(true);
      skewer->SetInitPosition();
      Offer(*skewer, *this, [this, skewer] {
        _plate->Receive(*skewer, {this, &PutSkewerToPlate::OnPlaced});
      });
    }
  }

 private:
  void OnPlaced(bool isLast) {
    PlayIfAny(ESound::SFX_BBQ_Drop);
    // The plate tells which skewer is the last by its free places, so it needs exactly as many as
    // there are skewers.
    if (isLast) SlideTo(*_tfTray, kRight).OnComplete({this, &Step::EndStep});
  }

  Ref<Plate2> _plate;
  Ref<SceneObject> _tfTray;
  std::vector<Ref<SkewerInGrill>> _skewerList;

  BOOST_DESCRIBE_CLASS(PutSkewerToPlate, (MiniStepBase), (), (), (_plate, _tfTray, _skewerList))
};
CONTENT_TYPE(PutSkewerToPlate);

// Lies unseen over the garnish, and carries one piece of it.
class DecorObject : public DragAndDropByCollider {
  BOOST_DESCRIBE_CLASS(DecorObject, (DragAndDropByCollider), (), (), ())
};
CONTENT_TYPE(DecorObject);

class PlateDecoration : public Cooking::QoxCommon::PlateStep {
 public:
  PlateDecoration() { _goesHomeEmpty = true; }

 protected:
  DecorObject& Tool() const override { return *_decorObject; }
  bool IsPlateEmpty() const override { return _ingredientPlate->IngredientList().empty(); }

  // The piece is only hidden and stays in the list of its plate, so PutBack has nothing to do but
  // show it again.
  void TakeNext() override {
    _decorObject->GetModel().SetActive(true);
    _currentIngredient = _ingredientPlate->GetIngredient();
    _currentIngredient->SetActive(false);
  }

  void PutBack() override {
    _decorObject->GetModel().SetActive(false);
    _currentIngredient->SetActive(true);
  }

  void PutIn() override {
    // Now the piece really leaves its plate, which is what IsPlateEmpty looks at.
    _ingredientPlate->RemoveIngredient(std::exchange(_currentIngredient, {}));
    _decorObject->GetModel().SetActive(false);
    // The pieces on the plate appear in list order, one for each garnish. The list must hold at
    // least as many as the garnish plate, or at throws.
    _goIngredientInPlate.at(0)->SetActive(true);
    _goIngredientInPlate.erase(_goIngredientInPlate.begin());
  }

 private:
  Ref<IngredientPlate> _ingredientPlate;
  Ref<DecorObject> _decorObject;
  std::vector<Ref<SceneObject>> _goIngredientInPlate;
  Ref<SceneObject> _currentIngredient;

  BOOST_DESCRIBE_CLASS(PlateDecoration, (Cooking::QoxCommon::PlateStep), (), (),
                       (_ingredientPlate, _decorObject, _goIngredientInPlate))
};
CONTENT_TYPE(PlateDecoration);

}  // namespace BBQLevel
