/*
 * Gives weak definitions of the functions that read, make and copy content, so that a program
 * links without the real ones. Where the linker also has an ordinary definition, that one wins.
 * What would have to deliver a value or an object throws through NotYet, while registering and
 * looking up classes quietly do nothing, so that a program can still start.
 */
#include "engine/scene/Content.h"

// Lets everybody register classes until templates can be read; the real operations take over by themselves.
#define WEAK __attribute__((weak))

namespace {
// Being [[noreturn]], it can end functions that return a reference or a value without a made-up
// result.
[[noreturn]] void NotYet() { throw std::runtime_error("templates can't be read yet"); }
}  // namespace

WEAK void ReadField(bool&, const Json&, ContentReader&) { NotYet(); }
WEAK void ReadField(double&, const Json&, ContentReader&) { NotYet(); }
WEAK void ReadField(std::int64_t&, const Json&, ContentReader&) { NotYet(); }
WEAK void ReadField(std::string&, const Json&, ContentReader&) { NotYet(); }
WEAK void ReadField(Vec2&, const Json&, ContentReader&) { NotYet(); }
WEAK void ReadField(Vec3&, const Json&, ContentReader&) { NotYet(); }
WEAK void ReadField(Color&, const Json&, ContentReader&) { NotYet(); }
WEAK void FailField(const std::string&, ContentReader&) { NotYet(); }
WEAK std::vector<Living*> FindParts(const Json&, Living* (*)(SceneObject&), bool, const std::type_info&,
                                    ContentReader&) {
  NotYet();
}
WEAK Living* CopiedPart(Living*, ContentCopier&) { NotYet(); }
WEAK SceneObject& MakeFromPrototype(const SceneObject&, SceneObject*) { NotYet(); }
WEAK std::vector<std::shared_ptr<const BoundCall>> ReadCalls(const Json&, std::vector<FieldTypeGetter>,
                                                             ContentReader&) {
  NotYet();
}
WEAK void ReadFields(void*, const ContentType&, const Json&, ContentReader&) { NotYet(); }
WEAK void CopyFields(void*, const void*, const ContentType&, ContentCopier&) { NotYet(); }
// Runs while statics are set up, before `main`, where an exception could not be caught and would
// end the program; so it doesn't call NotYet.
WEAK ContentRegistration::ContentRegistration(const std::type_info&, ContentTypeGetter, const char*) {}
// Null is also the answer for an unknown name, so callers need no special case.
WEAK const ContentType* FindContentType(std::string_view) { return nullptr; }
WEAK std::vector<const ContentType*> AllContentTypes() { return {}; }

namespace Content {
WEAK SceneObject& Make(std::string_view, SceneObject*) { NotYet(); }
WEAK SceneObject& MakeForeign(const std::filesystem::path&, SceneObject*) { NotYet(); }
WEAK Json Read(std::string_view) { NotYet(); }
WEAK SceneObject& Clone(const SceneObject&, SceneObject*) { NotYet(); }
WEAK std::vector<std::string> MistakesOf(const std::filesystem::path&) { return {}; }
WEAK Keys::Keys(std::vector<std::string>, KeyMaker) {}
}  // namespace Content
