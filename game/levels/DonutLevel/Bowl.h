/*
 * Declares the bowl that the doughnut steps share, and the two tables it is set up with: what can
 * be poured into it, and which layers it looks for at each place. Steps ask it for an entry or
 * tell it which picture to show, and it keeps the scene objects to itself.
 */
#pragma once
#include "game/kits/common/FlipFrames.h"
#include "game/kits/phase/DragAndDropUI.h"

namespace DonutLevel {

enum class PourIngredientType { Flour, Milk, Sugar, Oil, Vanilla };
// A new value has to be added to this list too, or it isn't described.
BOOST_DESCRIBE_ENUM(PourIngredientType, Flour, Milk, Sugar, Oil, Vanilla)
enum class MoveToType { Mixer, Table };
BOOST_DESCRIBE_ENUM(MoveToType, Mixer, Table)

struct IngredientMixing {
  PourIngredientType IngredientType{};
  Ref<SceneObject> TfIngredientInBowl;  // grows in height to 1
  Ref<SceneObject> TfMoveTo;            // where its container pours from
  BOOST_DESCRIBE_CLASS(IngredientMixing, (), (IngredientType, TfIngredientInBowl, TfMoveTo), (), ())
};

struct MoveTo {
  // The field has the same name as its type and hides it inside the struct, hence the qualified
  // name.
  DonutLevel::MoveToType MoveToType{};
  std::vector<std::string> LayerMask;
  BOOST_DESCRIBE_CLASS(MoveTo, (), (MoveToType, LayerMask), (), ())
};

// All ingredients go into it; then it is carried to the mixer and back.
class Bowl : public DragAndDropByInterface {
 public:
  SceneObject& TfEggStart() const { return *_tfEggStart; }
  SceneObject& TfEggHolder() const { return *_tfEggHolder; }
  MoveToType CurrentPlacing() const { return _currentPlacing; }
  // Only notes the place. The layers that the bowl detects change through ChangeLayerDetect.
  void SetPlacing(MoveToType placing) { _currentPlacing = placing; }
  void PutFlourToBowl(std::size_t index) { ShowFrame(_goFlourList, index); }
  void PutSugarToBowl(std::size_t index) { ShowFrame(_goSugarList, index); }
  std::optional<IngredientMixing> GetIngredient(PourIngredientType type) const;
  void ChangeLayerDetect(MoveToType moveToType);
  // The batter takes the place of its ingredients.
  void DoMixing(float duration, Callback<> onComplete);

 private:
  std::vector<IngredientMixing> _ingredientList;
  std::vector<MoveTo> _moveToList;
  Ref<SceneObject> _tfEggStart;
  Ref<SceneObject> _tfIngredientHolder;
  Ref<SceneObject> _tfEggHolder;
  // Faded in by DoMixing, so it has to start out transparent for the change to be seen.
  Ref<Picture> _mixingResult;
  std::vector<Ref<SceneObject>> _goFlourList;
  std::vector<Ref<SceneObject>> _goSugarList;
  MoveToType _currentPlacing = MoveToType::Table;

  BOOST_DESCRIBE_CLASS(Bowl, (DragAndDropByInterface), (), (),
                       (_ingredientList, _moveToList, _tfEggStart, _tfIngredientHolder, _tfEggHolder,
                        _mixingResult, _goFlourList, _goSugarList))
};

}  // namespace DonutLevel
