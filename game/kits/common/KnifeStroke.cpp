/*
 * Sends the knife down with two tweens of 0.2 seconds, a turn and a fall, and cuts when the fall
 * completes. `_countTap` counts the cuts made and is the index into the lists for the next one.
 */
#include "game/kits/common/KnifeStroke.h"

#include "game/framework/AudioManager.h"

CONTENT_TYPE(KnifeStroke);

void KnifeStroke::Stroke(SceneObject& knife, EKnifeRest rest, Callback<> onAllCut, Callback<> onCut) {
  // Strokes still falling aren't counted yet, so more may start than there are cuts left; the last
  // cut kills the surplus.
  if (IsAllCut()) return;
  auto land = [=, this, &knife] {
    if (IsAllCut()) return;
    onCut();
    Cut(knife, rest);
    if (!IsAllCut()) return;
    KillStrokes();
    onAllCut();
  };
  std::erase_if(_descents, [](Tween descent) { return !descent.IsActive(); });
  _descents.push_back(Turn(knife, 8, 0.2f).Ease(EEase::InBack));
  _descents.push_back(MoveY(knife, -0.8f, 0.2f).Local().Ease(EEase::InBack).OnComplete({&knife, land}));
}

void KnifeStroke::Cut(SceneObject& knife, EKnifeRest rest) {
  if (_fxCut) _fxCut->Play();
  AudioManager::Instance().PlaySound(ESound::SFX_Cut);
  if (!_listIngredientCut.empty()) PunchScale(*_listIngredientCut.at(_countTap), {0, 0.2f, 0}, 0.5f);
  _mask->SetLocalPosition({_listPosXMask.at(_countTap), -0.075f, 0});
  // `Down` keeps the height at which the knife has landed.
  float height = rest == EKnifeRest::Up ? 0 : knife.LocalPosition().y;
  Turn(knife, 0, 0.1f);
  Move(knife, {_listPosXKnife.at(_countTap), height, 0}, 0.2f).Local();
  // Raised last, because the lines above use it as their index.
  ++_countTap;
}

void KnifeStroke::KillStrokes() {
  for (Tween descent : std::exchange(_descents, {})) descent.Kill();
}
