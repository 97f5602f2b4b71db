#pragma once
#include <array>
#include <concepts>
#include <cstddef>
#include <cstring>
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/base/Ref.h"

// What all callbacks share, whatever they are called with.
class AnyCallback {
 public:
  virtual ~AnyCallback() = default;
  // The object or component that it belongs to; null where it has none.
  const Living* Owner() const { return _owner.OrNull(); }
  bool OwnerIsLiving() const;  // true where it has none
  bool IsSameMethod(const AnyCallback& other) const;

 protected:
  AnyCallback() = default;
  explicit AnyCallback(Living* owner) : _owner(owner), _owned(true) {}
  AnyCallback(const AnyCallback&) = default;
  AnyCallback& operator=(const AnyCallback&) = default;

  Ref<Living> _owner;
  std::array<std::byte, 16> _method{};
  bool _owned = false;
  bool _hasMethod = false;
};

// What to call when something is done: `{this, &T::Method}` or `{this, [this] { … }}`. It does nothing once
// its owner is destroyed. Method and function may leave out the arguments.
//
// The method form calls the override: from inside an overridden operation, pass a function that names the
// base.
template <class... Args>
class Callback : public AnyCallback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}

  template <class T, class C, class R, class... P>
  requires std::derived_from<T, C> Callback(T* owner, R (C::*method)(P...)) : Callback(owner, method, 0) {}
  template <class T, class C, class R, class... P>
  requires std::derived_from<T, C> Callback(T* owner, R (C::*method)(P...) const)
      : Callback(owner, method, 0) {}

  template <class T, class F>
  requires(std::invocable<F&, Args...> || std::invocable<F&>) Callback(T* owner, F function)
      : AnyCallback(AsLiving(owner)) {
    SetFunction(std::move(function));
  }

  // Lives as long as whoever holds it: for code that outlives the world.
  template <class F>
  requires(
      (std::invocable<F&, Args...> ||
       std::invocable<F&>)&&!std::same_as<std::remove_cvref_t<F>, Callback>) explicit Callback(F function) {
    SetFunction(std::move(function));
  }

  // True while there is something to call.
  explicit operator bool() const { return _function && OwnerIsLiving(); }

  void operator()(Args... args) const {
    if (*this) _function(args...);
  }

  // The same method of the same object. Two functions are never the same.
  bool operator==(const Callback& other) const { return IsSameMethod(other); }

 private:
  template <class T, class M>
  Callback(T* owner, M method, int) : AnyCallback(AsLiving(owner)) {
    _hasMethod = true;
    static_assert(sizeof(M) <= sizeof(_method));
    std::memcpy(_method.data(), &method, sizeof(M));
    if constexpr (std::invocable<M&, T*, Args...>) {
      _function = [owner, method](Args... args) { (owner->*method)(args...); };
    } else {
      _function = [owner, method](Args...) { (owner->*method)(); };
    }
  }

  template <class F>
  void SetFunction(F function) {
    if constexpr (std::invocable<F&, Args...>) {
      _function = std::move(function);
    } else {
      _function = [function = std::move(function)](Args...) mutable { function(); };
    }
  }

  template <class T>
  static Living* AsLiving(T* owner) {
    if constexpr (std::is_convertible_v<T*, Living*>) {
      return owner;
    } else {
      return dynamic_cast<Living*>(owner);
    }
  }

  std::function<void(Args...)> _function;
};
