#include "engine/motion/Clip.h"
#include "engine/scene/ContentLookup.h"
#include "engine/scene/Inspection.h"
#include "engine/scene/World.h"
#include "engine/sound/Recipe.h"
#include "game/framework/FrameWorkUtility.h"
#include "game/kits/common/PlaySound.h"
#include "game/kits/cutscene/SkeletonAnimationHandler.h"
#include "tools/check/Mistakes.h"

// Sounds and skins go by plain texts, of which the reader of templates can't know what they mean.
namespace {

// Gets each plain value of a component, also from its lists and records, with the name of its field.
using Visitor = std::function<void(const FieldType& type, void* value, std::string_view field)>;

void VisitFields(const ContentType& type, void* owner, const Visitor& visit);

void VisitValue(const FieldType& type, void* value, std::string_view field, const Visitor& visit) {
  if (type.record) return VisitFields(type.record(), value, visit);
  if (!type.items) return visit(type, value, field);
  auto [first, count] = type.items(value);
  for (std::size_t i = 0; i < count; ++i)
    VisitValue(*type.element, first + i * type.elementSize, field, visit);
}

void VisitFields(const ContentType& type, void* owner, const Visitor& visit) {
  for (const ContentBase& base : type.bases)
    VisitFields(*base.type, static_cast<char*>(owner) + base.offset, visit);
  for (const ContentField& field : type.fields) VisitValue(*field.type, field.In(owner), field.name, visit);
}

template <class T, class F>
void ForEachValue(Component& component, F take) {
  const ContentType* own = FindContentType(component);
  if (!own) return;
  VisitFields(*own, own->StartOf(component), [&](const FieldType& type, void* value, std::string_view field) {
    if (&type == &FieldTypeOf<T>()) take(*static_cast<const T*>(value), field);
  });
}

// "_skinName" and "SoundKey" tell of a skin and a sound; "_masking" doesn't.
bool TellsOf(std::string_view field, std::string word) {
  if (field.substr(field.starts_with('_')).starts_with(word)) return true;
  word[0] = static_cast<char>(std::toupper(word[0]));
  return field.find(word) != field.npos;
}

bool IsSoundOfTheGame(const std::string& name) {
  try {
    FrameWorkUtility::ToEnum<ESound>(name);
    return true;
  } catch (const std::invalid_argument&) {
    return false;
  }
}

// A clip may have a name of its own, as long as a word of it says how it sounds.
bool CanBeHeard(const SoundClip& clip) {
  const std::string& name = clip.Name();
  return !clip || EnumNamed<ESound>(name) || (!name.starts_with("SFX_") && CallsForKind(name));
}

std::string NoSound(const std::string& name) {
  std::vector<std::string> names;
  for (const auto& [sound, one] : EnumNames<ESound>::All()) names.emplace_back(one);
  return "there is no sound \"" + name + "\"" + NearName(name, names);
}

// Nothing if some character at or below the object has it.
std::string MissingSkin(const SceneObject& object, const std::string& name) {
  std::vector<std::string> names;
  for (Ref<Component> component : object.FindAll<Component>()) {
    ForEachValue<ClipSet>(*component, [&](const ClipSet& set, std::string_view) {
      for (const ClipSkin& skin : set.skins) names.push_back(skin.name);
    });
  }
  if (std::ranges::find(names, name) != names.end()) return {};
  return "there is no skin \"" + name + "\"" + NearName(name, names);
}

std::string CheckSkinCall(Component& target, void* const* arguments) {
  return MissingSkin(target.Object(), *static_cast<const std::string*>(arguments[0]));
}

const Content::CallCheck playersSkin(&ContentTypeOf<ClipPlayer>, {"SetSkin"}, &CheckSkinCall);
const Content::CallCheck handlersSkin(&ContentTypeOf<SkeletonAnimationHandler>, {"SetSkin"}, &CheckSkinCall);

// What filters may look for: a layer, which is the object's name where nothing else is said, or a tag. Some
// of those that are called tags are names.
struct Labels {
  std::vector<std::string> layers;
  std::vector<std::string> tags;

  explicit Labels(SceneObject& root) { Add(root); }

  static std::string Missing(const char* kind, const std::string& name, const std::vector<std::string>& all) {
    if (std::ranges::find(all, name) != all.end()) return {};
    return fmt::format("nothing has the {} \"{}\"{}", kind, name, NearName(name, all));
  }

 private:
  void Add(SceneObject& object) {
    layers.push_back(object.Layer());
    tags.push_back(object.Name());
    if (!object.Tag().empty()) tags.push_back(object.Tag());
    for (SceneObject* child : object.Children()) Add(*child);
  }
};

Mistakes Inspect(SceneObject& root) {
  Mistakes mistakes;
  Labels labels(root);
  for (Ref<Component> component : root.FindAll<Component>()) {
    SceneObject& object = component->Object();
    auto tell = [&](std::string_view field, const std::string& what) {
      std::string mistake = fmt::format("{}: {}: {}", object.Path(), field, what);
      if (!what.empty() && std::ranges::find(mistakes, mistake) == mistakes.end())
        mistakes.push_back(mistake);
    };
    auto listen = [&](const SoundClip& clip, std::string_view field) {
      if (!CanBeHeard(clip)) tell(field, NoSound(clip.Name()));
    };
    if (dynamic_cast<PlaySound*>(component.OrNull()) && !EnumNamed<ESound>(object.Name()))
      tell("PlaySound", NoSound(object.Name()));
    ForEachValue<SoundClip>(*component, listen);
    ForEachValue<ClipSet>(*component, [&](const ClipSet& set, std::string_view) {
      for (const ClipData& clip : set.clips) {
        for (const ClipMoment& moment : clip.moments) listen(moment.sound, clip.name);
      }
    });
    ForEachValue<std::string>(*component, [&](const std::string& text, std::string_view field) {
      if (text.empty()) return;
      if ((TellsOf(field, "sound") || TellsOf(field, "sfx")) && !IsSoundOfTheGame(text))
        tell(field, NoSound(text));
      if (TellsOf(field, "skin")) tell(field, MissingSkin(root, text));
      if (TellsOf(field, "tag")) tell(field, Labels::Missing("tag", text, labels.tags));
      if (TellsOf(field, "layer")) tell(field, Labels::Missing("layer", text, labels.layers));
    });
  }
  return mistakes;
}

}  // namespace

Mistakes MistakesOfTemplate(const std::string& file) {
  Mistakes mistakes = Content::MistakesOf(file, &Inspect);
  World::Clear();
  return mistakes;
}
