#pragma once
#include <utility>

#include "engine/scene/Content.h"

// A value that tells when it changes. As a field it is written in a template like the value itself.
template <class T>
class ObservableValue {
 public:
  Event<T> OnValueChanged;

  ObservableValue() = default;
  explicit ObservableValue(T initValue) : _value(std::move(initValue)) {}

  const T& Value() const { return _value; }
  // Tells only real changes; an empty reference counts as changed by every write.
  void SetValue(T value) {
    if (IsPresent() && _value == value) return;
    ForceSet(std::move(value));
  }
  // Tells in any case.
  void ForceSet(T value) {
    _value = value;
    OnValueChanged.Raise(std::move(value));
  }
  void SetWithoutNotify(T value) { _value = std::move(value); }

 private:
  bool IsPresent() const {
    if constexpr (std::is_constructible_v<bool, const T&> && !std::is_arithmetic_v<T> && !std::is_enum_v<T>) {
      return static_cast<bool>(_value);
    } else {
      return true;
    }
  }

  T _value{};
};

template <class T>
struct FieldTraits<ObservableValue<T>> {
  static void Read(ObservableValue<T>& field, const Json& json, ContentReader& reader) {
    T value = field.Value();
    ReadValue(value, json, reader);
    field.SetWithoutNotify(std::move(value));
  }
  static void Copy(ObservableValue<T>& to, const ObservableValue<T>& from, ContentCopier& copier) {
    T value{};
    CopyValue(value, from.Value(), copier);
    to.SetWithoutNotify(std::move(value));
  }
};
