#pragma once
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/core/run/lifetime.h"

// What an answer calls when it arrives. Bound to the one who must still act on it, it does nothing
// after that one's end; without an owner it always runs. An empty one may be called too.
//
//   _loader.Load(name, {*this, [this](Sprite picture) { _view->Show(picture); }});
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}
  template <class Function>
    requires std::is_invocable_v<Function&, Args...>
  Callback(Function function) : _function(std::move(function)) {}
  template <class Owner, class Function>
    requires std::is_invocable_v<Function&, Args...>
  Callback(Owner& owner, Function function) : _function(std::move(function)), _owner(&owner), _isOwned(true) {}

  void operator()(Args... args) const {
    if (_function && (!_isOwned || _owner)) _function(std::forward<Args>(args)...);
  }
  explicit operator bool() const { return _function && (!_isOwned || _owner); }

 private:
  std::function<void(Args...)> _function;
  Handle<const Tracked> _owner;
  bool _isOwned = false;
};
