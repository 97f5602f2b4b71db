#pragma once
#include "engine/motion/Clip.h"
#include "game/framework/StringExtension.h"

// Our clip players have no list of parameters: a switch or trigger is there if a clip of its name is.
namespace Framework::AnimatorExtension {

enum class EParameterType { Bool, Trigger, Float, Int };

inline bool HasParameterOfType(const ClipPlayer& animator, const std::string& paramName,
                               EParameterType paramType) {
  bool isClip = paramType == EParameterType::Bool || paramType == EParameterType::Trigger;
  return isClip && !paramName.empty() && animator.Has(paramName);
}
// Case is ignored. Null and false where there is none.
inline bool TryGetAnimation(const ClipPlayer& animator, std::string_view animationName,
                            const ClipData*& animationClip) {
  auto isMeant = [&](const ClipData& clip) {
    return StringExtension::IsMatchWith(clip.name, animationName, EStringMatchType::Exactly_IgnoreCase);
  };
  auto found = std::ranges::find_if(animator.Clips(), isMeant);
  animationClip = found == animator.Clips().end() ? nullptr : &*found;
  return animationClip != nullptr;
}
inline bool ContainsAnimation(const ClipPlayer& animator, std::string_view animationName) {
  const ClipData* animationClip = nullptr;
  return TryGetAnimation(animator, animationName, animationClip);
}
inline bool ContainsAnimation(const ClipPlayer& animator, const ClipData& animationClip) {
  return std::ranges::any_of(animator.Clips(), [&](const ClipData& clip) { return &clip == &animationClip; });
}

}  // namespace Framework::AnimatorExtension
