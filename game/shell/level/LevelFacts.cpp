#include "engine/draw/Camera.h"
#include "engine/scene/Content.h"

namespace {

void TellMisplaced(SceneObject& object, const Json& node, ContentReader& reader) {
  if (!object.Parent()) return;
  for (const char* key : {"icon", "hearts"}) {
    if (FindKey(node, key)) reader.Slip(key, "does nothing here: it belongs to the root");
  }
}

// What the level table reads of a level before it is played.
const Content::Keys facts({"icon", "hearts"}, &TellMisplaced);

void SetCamera(SceneObject&, const Json& node, ContentReader& reader) {
  float size = 0;
  if (ReadKey(size, node, "camera", reader)) Camera::Level().SetSize(size);
}

// The size that the level is laid out for. The camera has it before anything wakes, so props can fit
// themselves to it and the level's own calls hold.
const Content::Keys camera({"camera"}, &SetCamera);

}  // namespace
