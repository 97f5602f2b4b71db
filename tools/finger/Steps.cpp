/*
 * Ties a label in a play to the level and tells whether the step behind it is running. A StepWatch
 * picks its object and gathers the level's machines once, when it is made, then reads their
 * current fields afresh at each question. A kit's step is asked for its own state; for other
 * objects the machines decide, and last of all whether the object is shown. RunningSteps needs no
 * label and puts what runs into one line for messages.
 */
#include "tools/finger/Steps.h"

#include <fmt/format.h>

#include <unordered_map>

#include "engine/scene/ContentLookup.h"
#include "game/kits/common/CountedStep.h"
#include "game/kits/named/Step.h"

namespace {

// The fields in which a class keeps its current step. One that refers to a plain object means scenery.
const std::vector<const char*>& CurrentFieldsOf(const ContentType& type) {
  static std::unordered_map<const ContentType*, std::vector<const char*>> known;
  // The empty list goes in before the search, so a class without such a field is also searched
  // just once.
  auto [entry, isNew] = known.try_emplace(&type);
  if (!isNew) return entry->second;
  for (const std::string& name : NamesOfFields(type)) {
    auto has = [&](const char* word) { return name.find(word) != name.npos; };
    if (!name.starts_with("_cur") && !name.starts_with("cur")) continue;
    const ContentField& field = *FindField(type, name)->field;
    // The name alone is not enough: `_curStepIndex` would fit it, but is kept only if its type has
    // `part` or `nameOf`.
    if ((has("Step") || has("State") || has("Phase")) && (field.type->part || field.type->nameOf))
      entry->second.push_back(field.name);
  }
  return entry->second;
}

bool IsKitStep(const SceneObject& object) { return object.Get<Step>() || object.Get<Core::Step>(); }

int CountIn(const SceneObject& object, const char* field) {
  return static_cast<int>(Field::Of(object, field).Number().value_or(0));
}

std::string ConditionsLeft(const SceneObject& step, const SceneObject& level) {
  auto tell = [](int left, int all) { return fmt::format(" with {} of {} conditions left", left, all); };
  if (Ref<CountedStep> counted = step.Get<CountedStep>()) {
    if (counted->IsStepCompleted()) return ", which waits for its tool to be let go";
    for (const Ref<Component>& component : level.FindAll<Component>()) {
      if (std::optional<double> left = Field::Of(*component, "_conditionCount").Number())
        return tell(static_cast<int>(*left), counted->ConditionCount);
    }
    return ", whose conditions nothing counts";
  }
  for (auto [all, done] :
       {std::pair("_maxCounting", "currentCounting"), {"_totalSubSteps", "_subStepIndex"}}) {
    // A total of 0 also covers a step that lacks this pair. With `_totalSubSteps` 5 and
    // `_subStepIndex` 2 it tells 3 of 5 left.
    if (CountIn(step, all) > 0) return tell(CountIn(step, all) - CountIn(step, done), CountIn(step, all));
  }
  return {};
}

}  // namespace

StepWatch::StepWatch(const Names& names, std::string label)
    : _label(std::move(label)), _level(names.level()), _machines(MachinesOf(names.level())) {
  std::vector<Names::Match> found = names.All(_label);
  // A prop may have its step's name.
  std::ranges::stable_partition(found, [](const Names::Match& match) { return IsKitStep(*match.object); });
  // Kit steps now come first, each group still in the order of the matches. With no match the
  // object stays null, and the label can only be a state's name.
  if (!found.empty()) _object = found.front().object;
}

std::vector<StepWatch::Machine> StepWatch::MachinesOf(SceneObject* level) {
  std::vector<Machine> machines;
  if (!level) return machines;
  for (const Ref<Component>& component : level->FindAll<Component>()) {
    const ContentType* type = FindContentType(*component);
    if (!type) continue;
    for (const char* field : CurrentFieldsOf(*type)) machines.push_back({component, field});
  }
  return machines;
}

// Steps that keep a state of their own may never say that they are done.
bool StepWatch::IsLeftBehind() const {
  if (!_level) return false;
  Field list = Field::Of(*_level, "stepList");
  int current = CountIn(*_level, "currentStepIndex");
  // Asked before the loop, since a step may be listed twice: with index 2 and the same step at 0
  // and 2, it is the current one.
  if (_object == list.Item(current).Object()) return false;
  for (int i = 0; i < current; ++i) {
    if (_object == list.Item(i).Object()) return true;
  }
  return false;
}

bool StepWatch::IsRunning() const {
  bool isCurrent = false;
  bool couldBe = false;
  for (const Machine& machine : _machines) {
    Field current = machine.Current();
    if (!current) continue;
    // A machine that names its state is matched by text, one that refers to an object by identity.
    // The test of `_object` keeps two nulls from matching.
    isCurrent |= current.type->nameOf ? current.Text() == _label : _object && _object == current.Object();
    if (!_object || !current.type->part) continue;
    // If the field could refer to one of the object's components, the machine would point to it
    // when its turn came; being shown then proves nothing.
    for (const auto& component : _object->Components()) couldBe |= current.type->part(*component) != nullptr;
  }
  if (!_object) return isCurrent;
  if (Ref<Step> step = _object->Get<Step>()) {
    if (step->IsEnding() || IsLeftBehind()) return false;
    return step->StepState() == StepState::Playing || (step->StepState() == StepState::None && isCurrent);
  }
  if (Ref<Core::Step> step = _object->Get<Core::Step>()) return step->IsPlaying();
  return isCurrent || (!couldBe && _object->IsShown());
}

bool StepWatch::IsCompleted() const {
  Ref<CountedStep> step = _object ? _object->Get<CountedStep>() : nullptr;
  return step && step->IsStepCompleted();
}

std::string RunningSteps(SceneObject* level) {
  if (!level) return {};
  std::vector<std::string> told;
  auto tell = [&](const std::string& text) {
    // One step can turn up by its own state and again through a machine; equal texts are told
    // once.
    if (std::ranges::find(told, text) == told.end()) told.push_back(text);
  };
  auto tellStep = [&](const SceneObject& step) { tell(step.Name() + ConditionsLeft(step, *level)); };
  for (const Ref<Step>& step : level->FindAll<Step>()) {
    if (step->StepState() == StepState::Playing) tellStep(step->Object());
  }
  for (const Ref<Core::Step>& step : level->FindAll<Core::Step>()) {
    if (step->IsPlaying()) tellStep(step->Object());
  }
  for (const StepWatch::Machine& machine : StepWatch::MachinesOf(level)) {
    Field current = machine.Current();
    if (current.type->nameOf) tell(current.Text());
    if (!current.Object()) continue;
    Ref<Step> step = current.Object()->Get<Step>();
    if (!step || step->StepState() != StepState::Done) tellStep(*current.Object());
  }
  std::string text;
  for (const std::string& one : told) text += (text.empty() ? "" : "; ") + one;
  return text;
}
