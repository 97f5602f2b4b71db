/*
 * Dices an ingredient on the cutting board in two passes. KnifeCut takes taps on the knife itself;
 * when its strokes are through, it swaps the ingredient and starts KnifeCut2, which takes presses
 * of a button instead. That one brings the knife back to the board, sets the objects back and
 * raises OnDoneCutting. Both get their strokes from KnifeStroke, which calls back after the last
 * one.
 */
#include "game/framework/AudioManager.h"
#include "game/kits/board/CuttingBoard.h"
#include "game/kits/common/KnifeStroke.h"
#include "game/kits/controls/ButtonObject.h"

namespace Dumplings {

class IngredientCut : public BoardIngredient {
  BOOST_DESCRIBE_CLASS(IngredientCut, (BoardIngredient), (), (), ())
};
CONTENT_TYPE(IngredientCut);

class KnifeInBoardController : public BoardKnife {
  BOOST_DESCRIBE_CLASS(KnifeInBoardController, (BoardKnife), (), (), ())
};
CONTENT_TYPE(KnifeInBoardController);

// The second pass: each press of the button dices a little more.
class KnifeCut2 : public Component, public KnifeStroke {
 public:
  Event<int> OnDoneCutting;

  void StartStep() {
    // The count lives in KnifeStroke and would otherwise go on from an earlier run.
    _countTap = 0;
    _knifeToCut->SetActive(true);
    // The button is opened 0.6 seconds after the knife appears, and a press before that does
    // nothing here.
    AfterReal(0.6f, [this] {
      _buttonCut->OnButtonPressed.Add(this, &KnifeCut2::OnButtonCutPressedCallback);
      _buttonCut->SetInteractable(true);
      Log::Info("Add Event");
    });
  }

  void EndStep() {
    // Input is closed before the strokes are killed, so no press can start a new one in the 0.3
    // seconds until the objects are swapped.
    _buttonCut->SetInteractable(false);
    _buttonCut->OnButtonPressed.Remove(this, &KnifeCut2::OnButtonCutPressedCallback);
    KillStrokes();
    AfterReal(0.3f, [this] {
      _objectAfterCut->SetActive(false);
      _objectBeforeCut->SetActive(true);
      _knifeToCut->SetActive(false);
    });
  }

 private:
  void OnButtonCutPressedCallback() { Stroke(*_knifeToCut, EKnifeRest::Down, {this, &KnifeCut2::OnAllCut}); }

  void OnAllCut() {
    // The routine runs up to its first wait, so the knife is already on its way when EndStep is
    // called. The move takes 0.3 seconds and EndStep hides the knife after 0.3, about when its
    // twin on the board appears. A change to just one of them would hide the knife in flight or
    // show two.
    Run(KnifeResetPosition());
    EndStep();
    OnDoneCutting.Raise(_index);
  }

  Task KnifeResetPosition() {
    // Not waited for, so the knife turns during the move.
    Turn(*_knifeToCut, 90, 0.3f);
    co_await Move(*_knifeToCut, _posMoveInit->Position(), 0.3f);
    _knifeInBoard->Object().SetActive(true);
    _knifeInBoard->SetInterac(true);
  }

  // Passed on to the listeners of OnDoneCutting, and used for nothing else here.
  int _index = 0;
  Ref<ButtonObject> _buttonCut;
  Ref<SceneObject> _knifeToCut;
  Ref<SceneObject> _objectAfterCut;   // hidden at the end
  Ref<SceneObject> _objectBeforeCut;  // shown then
  Ref<SceneObject> _posMoveInit;
  Ref<KnifeInBoardController> _knifeInBoard;

  BOOST_DESCRIBE_CLASS(KnifeCut2, (Component, KnifeStroke), (OnDoneCutting), (),
                       (_index, _buttonCut, _knifeToCut, _objectAfterCut, _objectBeforeCut, _posMoveInit,
                        _knifeInBoard))
};
CONTENT_TYPE(KnifeCut2);

// The first pass: a slice for each tap.
class KnifeCut : public Component, public KnifeStroke {
 public:
  void OnColliderDown() override { Stroke(*this, EKnifeRest::Up, {this, &KnifeCut::OnDoneCut}); }

 private:
  void OnDoneCut() {
    AudioManager::Instance().PlaySound(ESound::SFX_Blink);
    _ingredient1->SetActive(false);
    _ingredient2->SetActive(true);
    _knifeCut2->StartStep();
    Log::Info("Done");
    // The single slices go at the end, when _ingredient2 already stands in their place.
    for (const auto& slice : _listIngredientCut) slice->SetActive(false);
  }

  Ref<SceneObject> _ingredient1;
  Ref<SceneObject> _ingredient2;
  Ref<KnifeCut2> _knifeCut2;

  BOOST_DESCRIBE_CLASS(KnifeCut, (Component, KnifeStroke), (), (), (_ingredient1, _ingredient2, _knifeCut2))
};
CONTENT_TYPE(KnifeCut);

// Three things are diced for the filling.
class GroupStep4 : public CuttingBoardStep {
 protected:
  int IngredientCount() const override { return 3; }

  BOOST_DESCRIBE_CLASS(GroupStep4, (CuttingBoardStep), (), (), ())
};
CONTENT_TYPE(GroupStep4);

}  // namespace Dumplings
