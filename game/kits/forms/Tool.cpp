/*
 * Fits a tool's picture, tip, parts and touch area to the level, then keeps the parts in step with
 * the picture. `Make` defers the fitting through the reader, since it needs children, parts and
 * collider. The order counts: width, then parts, then pivot, then touch area, as each works from
 * the result before it. After that, `OnFrame` passes on the picture's order and its changes of
 * alpha.
 */
#include "game/kits/forms/Tool.h"

#include <nlohmann/json.hpp>

#include "engine/scene/Content.h"
#include "engine/touch/Collider.h"
#include "game/kits/forms/Seen.h"

CONTENT_TYPE(Forms::Tool);

namespace Forms {
namespace {

// A plain box, whether on or off.
bool TakesPicturesSize(const Json* collider) {
  // The match is exact: a collider with further keys, such as a size of its own, is left as it is.
  return collider && (*collider == "box" || *collider == Json{{"off", true}});
}

const Content::Keys toolKeys({"tool"}, &Tool::Make);

}  // namespace

Ref<SceneObject> TipOf(const SceneObject& tool) {
  for (SceneObject* child : tool.Children()) {
    if (child->Name() == "Tip") return child;
  }
  return {};
}

void Tool::Make(SceneObject& object, const Json& node, ContentReader& reader) {
  auto& tool = object.GetOrAdd<Tool>();
  auto& picture = object.GetOrAdd<Picture>();
  reader.Later([&] {
    // A plain `true` keeps the defaults, so nothing is resized and the pivot stays.
    if (node["tool"] != true) ReadKey(tool._facts, node, "tool", reader);
    float camera = 10;
    ReadKey(camera, reader.Facts(), "camera", reader);
    if (float drawn = tool._facts.drawn; drawn > 0) {
      // A width or height in the node wins over the camera. With `drawn` 2 and a camera of 15, the
      // picture becomes 3 wide and the parts grow by 1.5.
      if (!node.contains("width") && !node.contains("height")) picture.SetWidth(drawn * camera / 10);
      tool.Resize(picture.Size().x / drawn);
    }
    if (Ref<SceneObject> tip = TipOf(object); tip && tool._facts.atTip) tool.MoveTipToOrigin(*tip);
    // However thin the picture, a finger finds it.
    float scale = std::max(std::abs(object.WorldScale().x), 0.5f);
    // In local units, hence the division: at a camera of 10 and a scale of 0.5 it is 3. The floor
    // on the scale keeps a tool that starts at zero from dividing by it.
    float least = kFingertip * camera / 10 / scale;
    Vec2 reach(std::max(picture.Size().x, least), std::max(picture.Size().y, least));
    if (picture.HitSize() == Vec2()) picture.SetHitSize(reach);
    if (reach != picture.Size() && TakesPicturesSize(FindKey(node, "collider"))) {
      object.Get<Collider>()->SetSize(reach);
      // The pivot may have moved to the tip, so the picture's middle needn't be the object's
      // origin.
      object.Get<Collider>()->SetOffset(picture.Box().Center());
    }
    tool.OnFrame();
  });
}

// Lengths change, not scales: many steps set a tool's scale to a number of their own.
void Tool::Resize(float factor) {
  if (Ref<SceneObject> tip = TipOf(Object())) tip->SetLocalPosition(tip->LocalPosition() * factor);
  for (const Ref<SceneObject>& part : _facts.parts) {
    part->SetLocalPosition(part->LocalPosition() * factor);
    if (Ref<Picture> picture = part->Get<Picture>()) {
      picture->SetWidth(picture->Size().x * factor);
    } else {
      part->SetScale(part->Scale() * factor);
    }
  }
}

void Tool::MoveTipToOrigin(const SceneObject& tip) {
  Vec2 way = tip.LocalPosition().XY();
  Picture& picture = *Object().Get<Picture>();
  if (picture.Box().IsEmpty()) return;
  // The pivot is a share of the size: with a 2 by 4 picture, a centred pivot and the tip at (0,
  // -2), it becomes (0.5, 0). Moving all children back by the same way keeps them in place over
  // the picture.
  picture.SetPivot(picture.Pivot() + Vec2(way.x / picture.Size().x, way.y / picture.Size().y));
  for (SceneObject* child : Object().Children()) child->SetLocalPosition(child->LocalPosition() - way);
}

void Tool::OnFrame() {
  if (_facts.parts.empty()) return;
  const Picture& own = *Object().Get<Picture>();
  bool hasFaded = std::exchange(_alpha, own.Alpha()) != own.Alpha();
  for (const Ref<SceneObject>& part : _facts.parts) {
    Ref<Visual> visual = part ? part->Get<Visual>() : nullptr;
    if (!visual) continue;
    visual->SetOrder(own.Order());
    // Alpha is passed on just when it changes, so between changes a part can keep one of its own.
    if (hasFaded) visual->SetAlpha(_alpha);
  }
}

}  // namespace Forms
