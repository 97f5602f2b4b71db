#pragma once
#include "engine/motion/Tween.h"
#include "game/framework/AudioManager.h"
#include "game/kits/named/DraggableItem.h"
#include "game/kits/named/NamedStep.h"
#include "game/shell/level/LevelManager.h"

namespace PizzaLevel {

using Core::NamedStep;

BOOST_DEFINE_ENUM_CLASS(EStepName, None, Intro, EnterScene1, AddIngredient, AddOilAndWater, MixingSmallBowl,
                        PourSmallBowlToBigBowl, MixingBigBowl, EnterScene2, DragDough, RollingPin,
                        ApplyTomato, ApplyCheese, ApplyTopping, Baking, CutPizza, Outro)

// Scenes wait this far from the middle before they slide in, and slide out as far.
constexpr float kOffStage = 15;

inline void NextHint() { LevelManager::Instance().CurLevelInstance()->TryNextHint(); }

inline void HideAll(const std::vector<Ref<SceneObject>>& objects) {
  for (const auto& object : objects) object->SetActive(false);
}

// Goes from another's place and scale to its own.
inline Tween ComeFrom(SceneObject& object, const SceneObject& start, float seconds) {
  Scale(object, start.Scale(), seconds).From();
  return Move(object, start.Position(), seconds).From();
}

// The last one stands for all that would come after it.
inline Image StageAt(const std::vector<Image>& stages, int index) {
  return stages.empty() ? Image() : stages[std::clamp(index, 0, static_cast<int>(stages.size()) - 1)];
}

}  // namespace PizzaLevel
