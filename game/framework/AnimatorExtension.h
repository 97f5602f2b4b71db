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
inline bool ContainsAnimation(const ClipPlayer& animator, const std::string& animationName) {
  return animator.Has(animationName);
}

}  // namespace Framework::AnimatorExtension
