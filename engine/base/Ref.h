#pragma once
#include <cstdint>
#include <stdexcept>
#include <string>
#include <type_traits>

// Whatever lives in the world and can be referred to: objects and components.
class Living {
 public:
  Living();
  virtual ~Living();
  Living(const Living&) = delete;
  Living& operator=(const Living&) = delete;

  // Where it stands, for the log: "HotpotLevel/Steps/Carry".
  virtual std::string Path() const { return {}; }
  // False from the moment it is destroyed, though its memory stays good until the frame ends.
  virtual bool IsLiving() const { return true; }

 private:
  friend struct LifeHandle;
  std::uint32_t _slot;
};

// Thrown where an empty reference is used. The engine logs it, with the object's path, and the frame goes on.
class MissingReference : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Tells whether something still exists, without keeping it.
struct LifeHandle {
  std::uint32_t slot = 0;
  std::uint32_t generation = 0;

  LifeHandle() = default;
  explicit LifeHandle(const Living& living);
  bool IsGood() const;
  Living* OrNull() const;
  bool operator==(const LifeHandle&) const = default;
};

[[noreturn]] void ThrowMissingReference(const std::type_info& type);

// What every reference is made of, whatever it refers to: so that code which knows only names can set one.
class AnyRef {
 public:
  // The partner named by the class and not looked up yet; null for an ordinary reference.
  const char* UsualName() const { return _usualName; }
  Living* LivingOrNull() const { return _life.OrNull(); }
  // `target` is where the part that the reference wants begins inside the living thing.
  void Point(void* target, const Living& living) { *this = AnyRef(target, living); }
  void Clear() { *this = AnyRef(); }

 protected:
  AnyRef() = default;
  explicit AnyRef(const char* usualName) : _usualName(usualName) {}
  AnyRef(const void* target, const Living& living) : _target(const_cast<void*>(target)), _life(living) {}
  bool IsGood() const { return _target && _life.IsGood(); }

  void* _target = nullptr;
  const char* _usualName = nullptr;
  LifeHandle _life;
};

// The only way to keep an object or component. It tests false once the other has ended; using it then throws.
// A class may name its usual partner, in the words a template would use: `Ref<Picture> _model = ".";`. With a
// question mark at its end, as in "Steam?", the partner may also be missing.
template <class T>
class Ref : public AnyRef {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : AnyRef(target ? Ref(*target) : Ref()) {}
  Ref(T& target) : AnyRef(&target, LivingOf(target)) {}
  Ref(const char* usualName) : AnyRef(usualName) {}
  template <class U>
  requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Ref(const Ref<U>& other)
      : Ref(other.OrNull()) {}

  explicit operator bool() const { return IsGood(); }
  T& operator*() const {
    if (!IsGood()) ThrowMissingReference(typeid(T));
    return *static_cast<T*>(_target);
  }
  T* operator->() const { return &**this; }
  T* OrNull() const { return IsGood() ? static_cast<T*>(_target) : nullptr; }

  friend bool operator==(const Ref& a, const Ref& b) { return a.OrNull() == b.OrNull(); }
  friend bool operator==(const Ref& a, const T* b) { return a.OrNull() == b; }

 private:
  static const Living& LivingOf(const T& target) {
    if constexpr (std::is_convertible_v<const T*, const Living*>) {
      return target;
    } else {
      return dynamic_cast<const Living&>(target);  // an interface of a component
    }
  }
};

template <class T>
Ref(T&) -> Ref<T>;
template <class T>
Ref(T*) -> Ref<T>;
