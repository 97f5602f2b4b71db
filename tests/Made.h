#pragma once
#include "engine/base/Files.h"
#include "engine/scene/Content.h"

// The object that a template of this text describes.
inline SceneObject& Made(const std::string& text) {
  Files::Path file = Files::DataFolder() / "made.json";
  Files::Write(file, text);
  return Content::Make(file.string());
}
