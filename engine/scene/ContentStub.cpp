/*
 * Demangles type names through Boost; its MakeScene accepts a name and makes nothing.
 */
#include <boost/core/demangle.hpp>
#include "engine/scene/Content.h"
std::string NameOfType(const std::type_info& type) { return boost::core::demangle(type.name()); }
namespace Content {
void MakeScene(std::string_view) {}
}  // namespace Content
