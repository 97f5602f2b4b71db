#include "game/levels/HotpotLevel/Tools.h"

namespace LevelHotpot {

CONTENT_TYPE(Cup);
CONTENT_TYPE(PourStep);

Ref<SceneObject> Cup::GetTool(ToolInCup type) const {
  auto found = std::ranges::find(_toolInforList, type, &ToolInfor::ToolInCup);
  return found == _toolInforList.end() ? Ref<SceneObject>() : found->GoTool;
}

void Bring(MiniStepBase& step, DraggableObject& thing, Ref<SceneObject> place, Callback<> onPlaced) {
  float shadow = thing.Model().Shadow();
  auto showShadow = [&thing, shadow](bool isShown) {
    thing.Model().SetShadow(isShown ? shadow : 0);
    if (auto* ingredient = dynamic_cast<Cooking::QoxCommon::DragIngredient*>(&thing))
      ingredient->SetActiveShadow(isShown);
  };
  auto take = [showShadow] {
    AudioManager::Instance().PlaySound(ESound::SFX_Pick_Glass);
    showShadow(false);
  };
  auto letGo = [&thing, showShadow] {
    AudioManager::Instance().PlaySound(ESound::SFX_Place_Glass);
    thing.ResetPosition(true, {&thing, [showShadow] { showShadow(true); }});
  };
  auto arrive = [&thing, place, onPlaced] {
    thing.SetActiveDrag(false);
    thing.RemoveAllEvent();
    Move(thing, place->Position(), 0.2f).OnComplete(onPlaced);
  };
  thing.SetInitPosition();
  thing.SetCallbackWithAction({&step, take}, {}, {&step, letGo});
  thing.SetCallbackDone({&step, arrive});
}

void PourStep::OfferHandle(Cooking::QoxCommon::DragIngredient& ingredient, SceneObject& place) {
  _pourObject->SetPosition(place.Position());
  _pourObject->Object().SetActive(true);
  _pourObject->SetActiveDrag(true);
  _pourObject->SetData(ingredient, 70, "SFX_Pour_Oil");
  _pourObject->OnPouring.Add(this, &PourStep::OnPouring);
}

void PourStep::TakeHandleAway() {
  _pourObject->OnReleaseDrag();
  _pourObject->OnPouring.Remove(this, &PourStep::OnPouring);
  _pourObject->RemoveAllEvent();
  _pourObject->SetActiveDrag(false);
  _pourObject->Object().SetActive(false);
}

}  // namespace LevelHotpot
