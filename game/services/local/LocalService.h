#pragma once
#include <functional>
#include <string>

#include "engine/scene/Describe.h"

enum class EMood { Ready, Slow, Refusing, Failing };

namespace LocalSettings {

// The file of this name: the one in the data folder's "settings", or else the one that the game came with.
// Null where it can't be read.
Json Read(const std::string& name);
// What services.json says of a service, and a number of it.
EMood MoodOf(const std::string& service);
float Number(const std::string& key, float otherwise);

}  // namespace LocalSettings

// Stands in for a service outside the game, on machines that have none. services.json says how it behaves.
class LocalService : public Component {
 protected:
  // Calls the function when the service would answer: soon, or late if it is slow. Never inside this call.
  Running Answer(const std::string& service, std::function<void()> function);

 private:
  BOOST_DESCRIBE_CLASS(LocalService, (Component), (), (), ())
};
