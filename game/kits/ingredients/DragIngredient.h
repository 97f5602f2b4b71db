#pragma once
#include "engine/canvas/Widgets.h"
#include "game/kits/common/DrawnAsOne.h"
#include "game/kits/phase/DragAndDropUI.h"

namespace Cooking::QoxCommon {

class IngredientAction;

// A bottle, jar or bag. The player drags it over the bowl; there a pouring or sprinkling tool takes it over.
class DragIngredient : public DragAndDropByInterface {
 public:
  SceneObject& Tfflow() const { return *tfFlow; }
  bool HasLid() const { return hasLid; }
  SceneObject& GoLid() const { return buttonLid->Object(); }
  // The whole of the lid, or of the ingredient, to lift it above others.
  DrawGroup& CanvasLid() const { return DrawnAsOne(GoLid()); }
  DrawGroup& CanvasSelf() const { return DrawnAsOne(Object()); }
  void SetActiveShadow(bool isActive);

  // A tap on the lid opens it for this tool.
  virtual void InitWhenHasLid(IngredientAction& action);
  virtual void OpenLid();

 protected:
  Ref<SceneObject> tfFlow;  // the stream
  bool hasLid = false;      // nothing flows before it is open
  Ref<Button> buttonLid;
  Ref<SceneObject> goShadow;

 private:
  Ref<IngredientAction> _ingredientAction;

  BOOST_DESCRIBE_CLASS(DragIngredient, (DragAndDropByInterface), (SetActiveShadow, OpenLid),
                       (tfFlow, hasLid, buttonLid, goShadow), ())
};

}  // namespace Cooking::QoxCommon

// Looks different while it pours.
class SprinkleIngredient : public Cooking::QoxCommon::DragIngredient {
 public:
  void ChangeModel(bool isPouring);

 private:
  Ref<SceneObject> _goModelNormal;
  Ref<SceneObject> _goModelPour;

  BOOST_DESCRIBE_CLASS(SprinkleIngredient, (Cooking::QoxCommon::DragIngredient), (ChangeModel), (),
                       (_goModelNormal, _goModelPour))
};
