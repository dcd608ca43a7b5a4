#pragma once
#include <algorithm>
#include <exception>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/run/lifetime.h"

// The name of a method, or the place of a lambda ("kitchen_view.cpp:12:7"), from the compiler's text.
template <auto Method>
constexpr std::string_view MethodName() {
  const std::string_view text = __PRETTY_FUNCTION__;
  const auto begin = text.rfind(':') + 1;
  return text.substr(begin, text.size() - begin - 1);
}
template <class Function>
constexpr std::string_view FunctionPlace() {
  std::string_view text = __PRETTY_FUNCTION__;
  text.remove_prefix(std::max(text.rfind("= ") + 2, text.rfind('/') + 1));
  return text.substr(0, text.find_last_not_of(")]") + 1);
}

// An event: its handlers run inside the raise, in the order in which they were added, over the
// list as it stood when the raise began. A handler ends with the object it belongs to.
//
//   Machine().OnItemFinished.Add<&StationView::HandleOnItemFinished>(*this);
//   Machine().OnItemFinished.Remove<&StationView::HandleOnItemFinished>(*this);
//
// An exception from a handler ends the raise and reaches the raiser.
template <class... Args>
class Event {
 public:
  Event() = default;
  Event(const Event&) = delete;  // who is listened to keeps its place: in lists a deque or shared pointers

  template <auto Method, class Owner>
  void Add(Owner& owner) {
    Append({Receiver<Method>(owner), &MethodCall<Method>, &owner, nullptr});
  }

  // For a handler that needs more than its object; it can't be removed by name.
  template <class Owner, class Function>
  void Add(Owner& owner, Function function) {
    auto closure = std::make_shared<Function>(std::move(function));
    Append({closure.get(), &FunctionCall<Function>, &owner, closure});
  }

  // Takes away the handler added last; nothing happens when there is none.
  template <auto Method, class Owner>
  void Remove(Owner& owner) {
    if (!_handlers) return;
    const auto found = std::find_if(_handlers->rbegin(), _handlers->rend(), [&](const Handler& handler) {
      return handler.object == Receiver<Method>(owner) && handler.call == &MethodCall<Method>;
    });
    if (found == _handlers->rend()) return;
    const auto index = std::next(found).base() - _handlers->begin();
    if (IsRaised()) _handlers = std::make_shared<Handlers>(*_handlers);
    _handlers->erase(_handlers->begin() + index);
  }

  void Clear() { _handlers = nullptr; }

  void operator()(Args... args) const {
    ForEach([&](const Handler& handler) { handler.call->run(handler.object, args...); });
  }

  // Goes on after a handler that throws, and tells its error and the name of its method:
  //   OnPreSave.RaiseAll([](const std::exception_ptr& error, std::string_view method) { ... }, *this);
  template <class Report>
  void RaiseAll(const Report& report, Args... args) const {
    ForEach([&](const Handler& handler) {
      try {
        handler.call->run(handler.object, args...);
      } catch (...) {
        report(std::current_exception(), handler.call->name);
      }
    });
  }

  explicit operator bool() const { return _handlers && std::any_of(_handlers->begin(), _handlers->end(), IsThere); }

 private:
  struct Call {
    void (*run)(void*, const Args&...);
    std::string_view name;
  };
  struct Handler {
    void* object;
    const Call* call;
    Handle<const Tracked> owner;
    std::shared_ptr<void> closure;
  };
  using Handlers = std::vector<Handler>;

  // The object as the class that declares the method, also when a derived class names it.
  template <class Class, class Function>
  static Class* ClassOf(Function Class::*);
  template <auto Method>
  static void* Receiver(decltype(*ClassOf(Method))& owner) {
    return &owner;
  }
  template <auto Method>
  static constexpr Call MethodCall{
      [](void* object, const Args&... args) { (static_cast<decltype(ClassOf(Method))>(object)->*Method)(args...); },
      MethodName<Method>()};
  template <class Function>
  static constexpr Call FunctionCall{
      [](void* function, const Args&... args) { (*static_cast<Function*>(function))(args...); },
      FunctionPlace<Function>()};

  template <class Visit>
  void ForEach(const Visit& visit) const {
    const auto handlers = _handlers;  // the raise outlives changes, and the event itself
    if (!handlers) return;
    for (const Handler& handler : *handlers)
      if (handler.owner) visit(handler);
  }

  static bool IsThere(const Handler& handler) { return static_cast<bool>(handler.owner); }
  bool IsRaised() const { return _handlers.use_count() > 1; }

  // A new list when this one is full or being raised; only then are the dead left behind, so that
  // adding costs the same however many there are.
  void Append(Handler added) {
    if (!_handlers || IsRaised() || _handlers->size() == _handlers->capacity()) {
      auto living = std::make_shared<Handlers>();
      if (_handlers) {
        living->reserve(2 * std::count_if(_handlers->begin(), _handlers->end(), IsThere) + 1);
        std::copy_if(_handlers->begin(), _handlers->end(), std::back_inserter(*living), IsThere);
      }
      _handlers.swap(living);
    }
    _handlers->push_back(std::move(added));
  }

  std::shared_ptr<Handlers> _handlers;
};
