#pragma once
#include "engine/draw/Effect.h"
#include "engine/motion/Tween.h"

// A knife chops its way along a row of cuts, one for each stroke, and a mask follows it. A second base for a
// step or a component, which takes over its fields:
//
//   class Chop : public Component, public KnifeStroke {
//     void OnColliderDown() override { Stroke(*this, EKnifeRest::Up, {this, &Chop::OnAllCut}); }
//     BOOST_DESCRIBE_CLASS(Chop, (Component, KnifeStroke), (), (), ())
//
// In its parent's space the knife is up at y 0 and down at -0.8; the mask stands at y -0.075.
class KnifeStroke {
 protected:
  // Where the knife waits for the next stroke.
  enum class EKnifeRest { Up, Down };

  // Strokes may overlap, and each makes its cut, until none is left to make. `onCut` comes first at each cut,
  // `onAllCut` once, after the last.
  void Stroke(SceneObject& knife, EKnifeRest rest, Callback<> onAllCut, Callback<> onCut = {});
  // Those on their way down cut nothing.
  void KillStrokes();
  bool IsAllCut() const { return _countTap >= std::ssize(_listPosXMask); }

  Ref<SceneObject> _mask;
  Ref<Effect> _fxCut;                                // there may be none
  std::vector<float> _listPosXMask;                  // one for each cut
  std::vector<float> _listPosXKnife;                 // after each cut
  std::vector<Ref<SceneObject>> _listIngredientCut;  // what wobbles at each cut; may be empty
  int _countTap = 0;

 private:
  void Cut(SceneObject& knife, EKnifeRest rest);

  std::vector<Tween> _descents;

  BOOST_DESCRIBE_CLASS(KnifeStroke, (), (),
                       (_mask, _fxCut, _listPosXMask, _listPosXKnife, _listIngredientCut), ())
};
