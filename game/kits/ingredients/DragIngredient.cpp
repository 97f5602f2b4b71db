/*
 * Opens the lid of an ingredient for the tool bound to it, and switches its looks. The tool hands
 * itself over in InitWhenHasLid; a tap on the lid then allows pouring at once, but holds back
 * tilting until the lid is off.
 */
#include "game/kits/ingredients/DragIngredient.h"

#include "game/framework/AudioManager.h"
#include "game/kits/ingredients/IngredientActions.h"

CONTENT_TYPE(SprinkleIngredient);

namespace Cooking::QoxCommon {

CONTENT_TYPE(DragIngredient);

void DragIngredient::SetActiveShadow(bool isActive) {
  if (goShadow) goShadow->SetActive(isActive);
}

void DragIngredient::InitWhenHasLid(IngredientAction& action) {
  _ingredientAction = action;
  // Keeps a single listener when the ingredient is bound again; with two, one tap would open the
  // lid twice.
  buttonLid->OnClick.Remove(this, &DragIngredient::OpenLid);
  buttonLid->OnClick.Add(this, &DragIngredient::OpenLid);
}

void DragIngredient::OpenLid() {
  AudioManager::Instance().PlaySound(ESound::SFX_Open_Cap);
  _ingredientAction->SetCanPour(true);
  _ingredientAction->SetTilt(false);
  buttonLid->OnClick.Remove(this, &DragIngredient::OpenLid);
  Vec3 closed = GoLid().LocalPosition();
  // Once hidden, the lid goes back to its closed place, so that it sits right if it is shown
  // again.
  Move(GoLid(), closed + GoLid().Up() * 0.7f, 0.2f).Local().OnComplete({this, [this, closed] {
                                                                          _ingredientAction->SetTilt(true);
                                                                          GoLid().SetActive(false);
                                                                          GoLid().SetLocalPosition(closed);
                                                                        }});
}

}  // namespace Cooking::QoxCommon

void SprinkleIngredient::ChangeModel(bool isPouring) {
  // With only one of the two models nothing is switched, so the ingredient can't vanish.
  if (!_goModelNormal || !_goModelPour) return;
  _goModelNormal->SetActive(!isPouring);
  _goModelPour->SetActive(isPouring);
}
