/*
 * Lets content give an object a ScratchCard through the key "scratch": the facts are read over
 * their defaults, checked and handed to the card's setters.
 */
#include "engine/scene/Content.h"

#include <nlohmann/json.hpp>

#include "engine/scratch/ScratchCard.h"

namespace {

struct ScratchFacts {
  std::string mode = "erase";
  std::vector<float> brush{1};  // one number, or width and height
  Vec3 offset;
  float rough = 0.35f;
  bool input = false;
  float threshold = 0.95f;
  BOOST_DESCRIBE_CLASS(ScratchFacts, (), (mode, brush, offset, rough, input, threshold), (), ())
};

// "erase" or "restore"; or an object such as { "mode": "restore", "brush": 0.9 }.
void MakeScratch(SceneObject& object, const Json& node, ContentReader& reader) {
  reader.Under("scratch", [&] {
    const Json& json = node["scratch"];
    ScratchFacts facts;
    // A bare word sets the mode alone; the other facts keep their defaults.
    json.is_object() ? ReadValue(facts, json, reader) : ReadValue(facts.mode, json, reader);
    if (facts.brush.empty() || facts.brush.size() > 2) reader.Fail("wants one or two numbers for the brush");
    ScratchCard& card = object.GetOrAdd<ScratchCard>();
    card.SetMode(WordNamed<EScratch>(facts.mode, reader));
    // A single number is both front and back: 0.9 makes a brush of 0.9 by 0.9.
    card.SetBrushSize({facts.brush.front(), facts.brush.back()});
    card.SetBrushOffset(facts.offset);
    card.SetRoughness(facts.rough);
    card.SetInput(facts.input);
    card.SetThreshold(facts.threshold);
  });
}

const Content::Keys keys({"scratch"}, &MakeScratch);

}  // namespace
