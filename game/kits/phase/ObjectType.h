#pragma once
#include "engine/scene/Describe.h"

// Marks an object as one of several kinds. Levels derive a marker with an enumeration of their own.
template <class T>
class ObjectType : public Component {
 public:
  T Type() const { return type; }

 private:
  T type{};

  BOOST_DESCRIBE_CLASS(ObjectType, (Component), (), (), (type))
};
