/*
 * Turns calls written as text in content into calls that events can make. `ReadCalls` gives each
 * text to a `CallReader`, which splits it, finds who answers to the operation and reads the values
 * ahead of time into a `TemplateCall`. When the event fires, that call puts the event's own values
 * in the "$" places and runs the operation's registered function. Two things are shared by all
 * calls: the list of registered checks, which look at finished calls once reading allows, and the
 * chain, which stops calls that lead to each other without end.
 */
#include "engine/scene/ContentLookup.h"

#include <nlohmann/json.hpp>

#include "engine/scene/Foreign.h"
#include "engine/scene/World.h"

namespace {

// "Bar:Progress.SetActive(true)", taken apart.
struct CallText {
  std::string target;
  std::string operation;
  std::vector<std::string> arguments;

  CallText(std::string_view text, ContentReader& reader) {
    std::size_t open = text.find('(');
    if (open == text.npos || !text.ends_with(')'))
      reader.Fail("wants a call such as \"Pan.SetActive(true)\"");
    std::string_view called = text.substr(0, open);
    // The last dot before the parenthesis divides, so a target may hold dots itself, and one in a
    // value such as 0.5 plays no part.
    std::size_t dot = called.rfind('.');
    // "Hide()" and ".Hide()" both mean the object itself.
    target = dot == called.npos || dot == 0 ? "." : called.substr(0, dot);
    operation = dot == called.npos ? called : called.substr(dot + 1);
    // Leaves out both parentheses: "Hide()" has 6 letters with the opening one at 4, so 6 - 4 - 2
    // = 0 letters remain.
    SplitArguments(text.substr(open + 1, text.size() - open - 2));
  }

 private:
  // Divides at commas outside quotes and brackets: `[1, 2], "a, b"` gives two values. Quotes stay
  // in the text, since they later tell the text "12" from the number 12.
  void SplitArguments(std::string_view text) {
    int depth = 0;
    bool quoted = false;
    std::string argument;
    for (char letter : text) {
      if (letter == '"') quoted = !quoted;
      if (!quoted) depth += (letter == '[' || letter == '(') - (letter == ']' || letter == ')');
      if (letter == ',' && depth == 0 && !quoted) {
        arguments.push_back(Trimmed(argument));
        argument.clear();
      } else {
        argument += letter;
      }
    }
    // Empty parentheses give no value, but after a comma there is always one more: "(1,)" gives
    // two, the second empty. The count matters, as operations are looked up by it.
    if (!Trimmed(argument).empty() || !arguments.empty()) arguments.push_back(Trimmed(argument));
  }

  static std::string Trimmed(const std::string& text) {
    std::size_t first = text.find_first_not_of(' ');
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(' ') - first + 1);
  }
};

// ---- Values that an event passes on

bool IsReference(const FieldType& type) { return type.target != nullptr; }

// Types are compared by address, which relies on `FieldTypeOf` returning the same object each time
// for a type.
std::optional<double> NumberIn(const FieldType& type, const void* value) {
  if (&type == &FieldTypeOf<bool>()) return *static_cast<const bool*>(value);
  if (&type == &FieldTypeOf<int>()) return *static_cast<const int*>(value);
  if (&type == &FieldTypeOf<float>()) return *static_cast<const float*>(value);
  return {};
}

bool IsNumber(const FieldType& type) {
  return &type == &FieldTypeOf<bool>() || &type == &FieldTypeOf<int>() || &type == &FieldTypeOf<float>();
}

// References pass to references of any kind, because whether the object has the wanted part shows
// only when the call is made. Numbers pass among bool, int and float.
bool CanPass(const FieldType& from, const FieldType& to) {
  return &from == &to || (IsReference(from) && IsReference(to)) || (IsNumber(from) && IsNumber(to));
}

// A passed component is tried itself before its object is searched, so that among several of one
// class the very one that was passed is taken. Null, or an object without such a part, clears the
// reference instead of leaving the one from the last call.
void PassReference(const FieldType& type, AnyRef& to, Living* living) {
  auto* component = dynamic_cast<Component*>(living);
  SceneObject* object = component ? &component->Object() : dynamic_cast<SceneObject*>(living);
  FoundPart part;
  if (component && type.part) part = {component, type.part(*component)};
  if (object && !part.start) part = PartOf(*object, type);
  part ? to.Point(part.start, *part.living) : to.Clear();
}

// Writes into storage that already holds a value of type `to`. `CanPass` has to have agreed to the
// pair before. 2.7 becomes 2 as an int and true as a bool.
void Pass(const FieldType& from, const void* value, const FieldType& to, void* goal) {
  if (IsReference(to)) {
    PassReference(to, *static_cast<AnyRef*>(goal), static_cast<const AnyRef*>(value)->LivingOrNull());
    return;
  }
  double number = NumberIn(from, value).value_or(0);
  if (&to == &FieldTypeOf<bool>()) *static_cast<bool*>(goal) = number != 0;
  if (&to == &FieldTypeOf<int>()) *static_cast<int*>(goal) = static_cast<int>(number);
  if (&to == &FieldTypeOf<float>()) *static_cast<float*>(goal) = static_cast<float>(number);
}

// ---- Calls

struct Argument {
  const ArgumentType* type;
  // Made for "$" places too: a passed value that needs converting is written here.
  std::shared_ptr<void> value;
  const ArgumentType* passedType = nullptr;  // of the event's value that takes its place, if one does
  std::size_t passedIndex = 0;

  // Gives the address that the operation reads its value from. For equal types that is the event's
  // own value, with no copy; otherwise the value is converted into this argument's storage, over
  // what the last call left there.
  void* In(void* const* passed) const {
    if (!passedType) return value.get();
    if (passedType->type == type->type) return passed[passedIndex];
    Pass(*passedType->type, passed[passedIndex], *type->type, value.get());
    return value.get();
  }
};

struct RegisteredCheck {
  ContentTypeGetter type;
  std::vector<std::string> operations;
  Content::CallCheck::Check check;
};
std::vector<RegisteredCheck>& AllChecks() {
  // Made at first use, so checks registered by static objects of other files find it whatever the
  // order of their construction. It is not destroyed, so nothing depends on the order at exit
  // either.
  static auto& checks = *new std::vector<RegisteredCheck>;
  return checks;
}

// What one call leads to. Objects that show and hide each other would go on until the stack is full.
struct CallChain {
  // Calls that are inside each other right now.
  int depth = 0;
  // Calls since the outermost one began, also those that have returned. This catches chains that
  // spread wide without going deep.
  int calls = 0;
  bool isBroken = false;  // then none of it happens any more

  // False for a call that comes too late.
  bool Begin() {
    constexpr int kDeepest = 100;
    constexpr int kMostCalls = 100'000;
    if (isBroken) return false;
    // With 100 calls inside each other, the next one throws. It has not been counted itself, so it
    // must not be followed by `End`.
    isBroken = depth == kDeepest || calls == kMostCalls;
    if (isBroken) throw std::runtime_error("the calls lead to each other without end");
    ++depth;
    ++calls;
    return true;
  }
  void End() {
    // Only the end of the outermost call clears the counts and `isBroken`. Until then further
    // calls are refused quietly, even if somebody on the way caught the exception.
    if (--depth == 0) *this = {};
  }
};
CallChain chain;

// The type's own `end` goes along as the deleter, because a pointer to void can't tell how to
// destroy its value.
std::shared_ptr<void> NewValue(const ArgumentType& type) { return {type.make(), type.end}; }

// The first component of this class or one derived from it, root by root; null if there is none.
// It is searched at each call, so a manager may appear after the call was read.
Component* FindManager(const ContentType& type) {
  for (SceneObject* root : World::Roots()) {
    for (const Ref<Component>& component : root->FindAll<Component>()) {
      const ContentType* own = FindContentType(*component);
      if (own && own->IsA(type)) return component.OrNull();
    }
  }
  return nullptr;
}

class TemplateCall final : public BoundCall {
 public:
  Living* target;  // for a manager whoever calls it
  const ContentType* type;
  FoundOperation found;
  bool isManager = false;
  std::vector<Argument> arguments;

  const Living* Target() const override { return target; }

  // Finding the start and the values comes before `Begin`, so an exception from there leaves the
  // chain's depth as it was. Once `Begin` has said yes, `End` must follow on both ways out, or the
  // depth would never come back to 0.
  void Call(void* const* passed) const override {
    void* start = Start();
    std::vector<void*> values;
    for (const Argument& argument : arguments) values.push_back(argument.In(passed));
    if (!chain.Begin()) return;
    try {
      found.operation->call(start, found.operation->method, values.data());
    } catch (...) {
      chain.End();
      throw;
    }
    chain.End();
  }

  // Copying the call copies just the shared pointers, so each argument gets storage of its own and
  // its value is copied over through its type. Otherwise both calls would write converted values
  // to the same place. The copier goes along so that references among the values can be carried
  // over like the target.
  BoundCallPointer CopiedBy(ContentCopier& copier) const override {
    auto copy = std::make_shared<TemplateCall>(*this);
    copy->target = copier.Counterpart(target);
    for (Argument& argument : copy->arguments) {
      std::shared_ptr<void> original = std::exchange(argument.value, NewValue(*argument.type));
      argument.type->type->copy(*argument.type->type, argument.value.get(), original.get(), copier);
    }
    return copy;
  }

  // Shows the values to the checks registered for this operation. Left out are managers, calls to
  // an object itself, and calls with a "$", whose value is known only when the event fires.
  void Check(ContentReader& reader) const {
    auto* component = dynamic_cast<Component*>(target);
    bool isComplete = std::ranges::none_of(arguments, [](const Argument& one) { return one.passedType; });
    if (isManager || !component || !isComplete) return;
    std::vector<void*> values;
    for (const Argument& argument : arguments) values.push_back(argument.value.get());
    for (const RegisteredCheck& one : AllChecks()) {
      if (std::ranges::find(one.operations, found.operation->name) == one.operations.end()) continue;
      // A check for a class also covers the classes derived from it.
      std::string mistake = type->IsA(one.type()) ? one.check(*component, values.data()) : "";
      if (!mistake.empty()) reader.Fail(mistake);
    }
  }

 private:
  void* Start() const {
    auto* component = isManager ? FindManager(*type) : dynamic_cast<Component*>(target);
    if (isManager && !component) throw MissingReference("there is no " + type->name + " to call");
    void* start = component ? type->StartOf(*component) : dynamic_cast<SceneObject*>(target);
    // The operation may belong to a part that begins further inside the object, and its function
    // expects the address of that part.
    return static_cast<char*>(start) + found.offset;
  }
};

// Whoever answers to the operation: the object itself before its components.
struct Answering {
  Living* living;
  const ContentType* type;
  FoundOperation found;
};

// An operation of the object hides those of its components, but only with the same number of
// values. If several components answer, all are returned and the caller decides what that means.
std::vector<Answering> AnsweringIn(SceneObject& object, const CallText& text) {
  const ContentType& plain = ContentTypeOf<SceneObject>();
  if (auto found = FindOperation(plain, text.operation, text.arguments.size()))
    return {{&object, &plain, *found}};
  std::vector<Answering> all;
  for (const auto& component : object.Components()) {
    const ContentType* type = FindContentType(*component);
    if (!type) continue;
    if (auto found = FindOperation(*type, text.operation, text.arguments.size()))
      all.push_back({component.get(), type, *found});
  }
  return all;
}

// Reads one text. Who answers must be found before the values are read, since the operation found
// tells their types.
class CallReader {
 public:
  CallReader(std::string_view text, std::span<const ArgumentType> passes, ContentReader& reader)
      : _text(text, reader), _passes(passes), _reader(reader) {}

  std::vector<BoundCallPointer> Read() {
    std::vector<BoundCallPointer> calls;
    for (const Answering& one : FindAnswering()) {
      auto call = std::make_shared<TemplateCall>();
      call->target = one.living;
      // No living thing in the answer stands for a manager that is searched when called. `target`
      // then holds the object being read, so that it is not null, but `Start` does not use it.
      call->isManager = !one.living;
      if (!one.living) call->target = &_reader.Here();
      call->type = one.type;
      call->found = one.found;
      call->arguments = ReadArguments(*one.found.operation);
      // The check waits until the reader runs what was put off. The lambda shares the call but
      // only refers to the reader, which must live until then.
      _reader.Later([call, &reader = _reader] { call->Check(reader); });
      calls.push_back(std::move(call));
    }
    return calls;
  }

 private:
  // Tries in this order: with a class in the target, exactly the components it names; else the
  // objects of that name that can do the operation; then a root's component by its class; last a
  // manager class.
  std::vector<Answering> FindAnswering() {
    std::vector<Answering> all;
    NameSearch names = _reader.Names();
    std::size_t colon = ClassColon(_text.target);
    if (colon != std::string::npos) {
      for (const FoundPart& part : _reader.Find(_text.target, FieldTypeOf<Ref<Component>>(), true)) {
        const ContentType* type = FindContentType(static_cast<Component&>(*part.living));
        auto found = FindOperation(*type, _text.operation, _text.arguments.size());
        if (!found) FailOperation(NamesOfOperations(*type));
        all.push_back({part.living, type, *found});
      }
      return all;
    }
    // Objects that share the name but can't do the operation are passed over, so they don't make
    // the name ambiguous.
    auto answers = [&](SceneObject& object) { return !AnsweringIn(object, _text).empty(); };
    std::vector<SceneObject*> objects = names.Find(_text.target, answers);
    if (objects.empty()) return {FindOnRoot()};
    if (objects.size() > 1 && !HasWildcard(_text.target))
      _reader.Find(_text.target, FieldTypeOf<Ref<SceneObject>>(), false);  // tells which
    for (SceneObject* object : objects) {
      std::vector<Answering> answering = AnsweringIn(*object, _text);
      if (answering.size() > 1) {
        _reader.Fail(fmt::format("both {0} and {1} can {2}: name one, as in \"{3}:{0}\"",
                                 ShortName(answering[0].type->name), ShortName(answering[1].type->name),
                                 _text.operation, _text.target));
      }
      all.push_back(answering[0]);
    }
    return all;
  }

  // No object of this name can do it: a component of the root may be meant, by its class.
  Answering FindOnRoot() {
    for (SceneObject* root : _reader.Names().roots) {
      for (const Answering& one : AnsweringIn(*root, _text)) {
        if (one.type->component && ShortName(one.type->name) == _text.target) return one;
      }
    }
    return FindManagerClass();
  }

  // If objects of this name exist, none of them can do the operation, so the message draws near
  // names from the first one and its components. Only a name without any object is tried as a
  // class.
  Answering FindManagerClass() {
    std::vector<SceneObject*> objects = _reader.Names().Find(_text.target, [](SceneObject&) { return true; });
    if (!objects.empty()) {
      std::vector<std::string> operations = NamesOfOperations(ContentTypeOf<SceneObject>());
      for (const auto& component : objects[0]->Components()) {
        const ContentType* type = FindContentType(*component);
        if (!type) continue;
        for (std::string& name : NamesOfOperations(*type)) operations.push_back(std::move(name));
      }
      FailOperation(operations);
    }
    std::vector<const ContentType*> types = AllContentTypes();
    // A level's classes have their short names only at home.
    std::erase_if(types, [&](const ContentType* type) {
      return ShortName(type->name) != _text.target || FileOfType(*type).starts_with("game/levels/");
    });
    // A class found from the reader's folder replaces the list, which brings back a level's own
    // class that was just struck out.
    if (const ContentType* named = FindContentType(_text.target, _reader.Folder())) types = {named};
    for (const ContentType* type : types) {
      if (!type->component) continue;
      // The engine has none, and the first button of the world is nobody's to press.
      if (FileOfType(*type).starts_with("engine/")) continue;
      auto found = FindOperation(*type, _text.operation, _text.arguments.size());
      if (!found) FailOperation(NamesOfOperations(*type));
      if (!_reader.MayName(*type) && !Foreign::MayCall(*type, _text.operation))
        _reader.Fail("a level from outside may not call " + type->name + "." + _text.operation);
      // The null is what `Read` takes as the sign of a manager.
      return {nullptr, type, *found};
    }
    _reader.Fail("there is no object \"" + _text.target + "\"" +
                 NearName(_text.target, _reader.Names().AllNames()));
  }

  [[noreturn]] void FailOperation(const std::vector<std::string>& names) {
    _reader.Fail("\"" + _text.target + "\" can't " + _text.operation + NearName(_text.operation, names));
  }

  // Each "$" takes the next value of the event, counted apart from the plain values: in "Show($,
  // 2, $)" the first takes value 0 and the last value 1.
  std::vector<Argument> ReadArguments(const ContentOperation& operation) {
    if (operation.arguments.size() != _text.arguments.size()) {
      _reader.Fail(fmt::format("{} takes {} values, not {}", operation.name, operation.arguments.size(),
                               _text.arguments.size()));
    }
    std::vector<Argument> arguments;
    std::size_t passed = 0;
    for (std::size_t i = 0; i < _text.arguments.size(); ++i) {
      const ArgumentType& type = operation.arguments[i];
      Argument argument{&type, NewValue(type)};
      if (_text.arguments[i] == "$") {
        if (passed == _passes.size()) _reader.Fail("the event passes no value for this \"$\"");
        if (!CanPass(*_passes[passed].type, *type.type))
          _reader.Fail(fmt::format("{} takes another kind of value than the event passes", operation.name));
        // Points into the list the caller handed in, which must therefore live as long as the
        // call.
        argument.passedType = &_passes[passed];
        argument.passedIndex = passed++;
      } else {
        // Bare words are texts, enumeration values or names of objects.
        Json value = Json::parse(_text.arguments[i], nullptr, false);
        // true and 1.5 are JSON and keep their kind; Pan is not, and goes on as the text "Pan".
        if (value.is_discarded()) value = _text.arguments[i];
        type.type->read(*type.type, argument.value.get(), value, _reader);
      }
      arguments.push_back(std::move(argument));
    }
    return arguments;
  }

  CallText _text;
  std::span<const ArgumentType> _passes;
  ContentReader& _reader;
};

}  // namespace

// Null gives no calls, a text its own, a list those of its texts in order. One text can give
// several calls, when a wildcard in its target fits several objects.
std::vector<BoundCallPointer> ReadCalls(const Json& json, std::span<const ArgumentType> passes,
                                        ContentReader& reader) {
  std::vector<BoundCallPointer> calls;
  auto readOne = [&](const Json& entry) {
    if (!entry.is_string()) reader.Fail("wants a call such as \"Pan.SetActive(true)\"");
    auto text = entry.get<std::string>();
    reader.Under("\"" + text + "\"", [&] {
      for (BoundCallPointer& call : CallReader(text, passes, reader).Read()) calls.push_back(std::move(call));
    });
  };
  if (json.is_array()) {
    for (const Json& entry : json) readOne(entry);
  } else if (!json.is_null()) {
    readOne(json);
  }
  return calls;
}

// Constructing one is what registers the check; nothing takes it out again.
Content::CallCheck::CallCheck(ContentTypeGetter type, std::vector<std::string> operations, Check check) {
  AllChecks().push_back({type, std::move(operations), check});
}
