/*
 * Turns a pointer to a member into two plain functions that read and write that field as JSON, for
 * use in a LogField.
 */
#pragma once
#include "game/publisher/JsonUtil.h"
#include "game/publisher/PlainLog.h"

// Describes the field `Field<&ZLevelLog::wave>("wave", {.RemoveIfNull = true})`.
template <auto Member>
struct FieldAccess;
template <class C, class T, T C::*Member>
struct FieldAccess<Member> {
  static Json Read(const PlainLog& message) {
    // The cast isn't checked: the message must really be a C.
    const T& value = static_cast<const C&>(message).*Member;
    // An empty optional becomes null, which Reader turns back into an empty one.
    if constexpr (requires { value.has_value(); }) {
      return value ? Json(*value) : Json();
    } else {
      return value;
    }
  }
  static void Write(PlainLog& message, const Json& value) {
    static_cast<C&>(message).*Member = JsonUtil::Reader<T>::Read(value);
  }
};
template <auto Member>
constexpr LogField Field(const char* name, ZKeyAttribute key = {}) {
  return {name, key, &FieldAccess<Member>::Read, &FieldAccess<Member>::Write};
}
