#pragma once
#include <cstdint>

#include "engine/core/run/container.h"
#include "engine/core/run/task.h"
#include "engine/core/values/values.h"

class Object;
class Painter;
struct Surroundings;

// What an object does. Views, widgets and pictures are components. In the order of an object's life:
//
//   Initialise(Container&)   takes its services; the base class first, hidden objects too
//   OnCreate                 when the object is active for the first time
//   OnEnable, OnDisable      with the object's activity and the component's own switch
//   OnStart                  once, before the first update, never inside the call that created it
//   OnFixedUpdate            50 times a second whatever the frame rate, each Clock::FixedDelta long
//   OnUpdate, OnLateUpdate   each frame
//   OnDestroy                at the end of the frame in which it was destroyed; only after OnCreate
//
// A class overrides what it needs; what isn't overridden is never called.
class Component : public Tracked {
 public:
  // Which of the calls below a class overrides, so that thousands of objects cost nothing.
  struct Hooks {
    bool update = false, lateUpdate = false, surround = false, draw = false, touch = false, fixedUpdate = false;
    template <class T>
    static constexpr Hooks Of();
  };

  Component() = default;
  Component(const Component&) = delete;
  virtual ~Component() = default;

  Object& Owner() const { return *_owner; }
  Container& GetContainer() const;

  bool IsEnabled() const { return _isEnabled; }  // its own switch
  void SetEnabled(bool isEnabled);
  bool IsActive() const { return _isActive; }               // enabled, on an active object, and created
  bool IsShown() const { return _isActive && _isStarted; }  // nothing is seen or touched before its start

  // A task that ends with this component's life, not with its hiding.
  TaskRun Start(Task task) const;

  virtual void Initialise(Container&) {}
  virtual void OnCreate() {}
  virtual void OnEnable() {}
  virtual void OnStart() {}
  virtual void OnFixedUpdate() {}
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}

  // Changes what holds for its object and all below it: order, alpha, clipping, deafness.
  virtual void Surround(Surroundings&) const {}
  // Adds what it shows to the frame's picture; called for active ones, parents before children.
  virtual void OnDraw(Painter&) {}

  const Hooks& GetHooks() const { return _hooks; }

 private:
  friend class Object;
  friend class ObjectLife;

  Object* _owner = nullptr;
  Hooks _hooks;
  bool _isEnabled = true, _isActive = false;
  bool _isInitialised = false, _isCreated = false, _isStarted = false, _isWaitingForStart = false;
};

// What a finger can meet: a picture in the interface, a thing in the world.
class ITouchable {
 public:
  virtual bool IsTouchedAt(Vector2 world) const = 0;

 protected:
  ~ITouchable() = default;
};

// Binds what its scene or template brings into the container. Runs before all Initialise calls.
class Installer : public Component {
 public:
  virtual void Install(Container& container) = 0;
};

// An override that is private can't be named here: that alone says that there is one.
template <class T>
constexpr Component::Hooks Component::Hooks::Of() {
  Hooks hooks{true, true, true, true, std::derived_from<T, ITouchable>, true};
  if constexpr (requires { &T::OnFixedUpdate; })
    hooks.fixedUpdate = !std::is_same_v<decltype(&T::OnFixedUpdate), void (Component::*)()>;
  if constexpr (requires { &T::OnUpdate; })
    hooks.update = !std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>;
  if constexpr (requires { &T::OnLateUpdate; })
    hooks.lateUpdate = !std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()>;
  if constexpr (requires { &T::Surround; })
    hooks.surround = !std::is_same_v<decltype(&T::Surround), void (Component::*)(Surroundings&) const>;
  if constexpr (requires { &T::OnDraw; })
    hooks.draw = !std::is_same_v<decltype(&T::OnDraw), void (Component::*)(Painter&)>;
  return hooks;
}
