#pragma once
#include <concepts>
#include <deque>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/core/run/lifetime.h"

// Puts the program together. A class asks for its collaborators where it is made:
//
//   explicit ShopManager(Container& container)
//       : _timeManager(container.Get<TimeManager>()), _router(container.Find<InputController>()) {}
//
// Constructors only keep and subscribe. Services that need each other in a circle take the later
// ones in Initialise(Container&), which runs once no constructor is under way. A container answers
// for its parent's services too (the app's, then the scene's, then a window's) and ends before it.

// The container's own calls; a method of the same name in another class is not meant.
class IInitializable {  // in the order of binding, before the scene's first OnStart
 public:
  virtual ~IInitializable() = default;
  virtual void Initialize() = 0;
};
class IDisposable {  // the latest made first, while all others are still there
 public:
  virtual ~IDisposable() = default;
  virtual void Dispose() = 0;
};

class Container : public Tracked {
 public:
  explicit Container(Container* parent = nullptr);
  Container(const Container&) = delete;
  ~Container() { Dispose(); }

  // A scene file may name the container it belongs to; one container can have several names.
  void AddName(std::string name) { _names.push_back(std::move(name)); }
  Maybe<Container> Named(std::string_view name);  // this one or one below it; the latest made when there are several

  enum class When { FirstUse, Start };

  // One T for this container, also found under the interfaces named after it. What is bound again
  // is replaced, as long as nobody has asked for it.
  template <class T, class... Interfaces>
  void Bind(When when = When::FirstUse) {
    BindMade<T, Interfaces...>([this] { return Construct<T>(); }, when);
  }

  template <class T, class... Interfaces>
  void BindMade(std::function<std::shared_ptr<T>()> make, When when = When::FirstUse) {
    Service& service = Add<T, Interfaces...>();
    service.isEager = when == When::Start || std::derived_from<T, IInitializable>;
    service.make = [this, make = std::move(make), &service] {
      const std::shared_ptr<T> object = make();
      service.object = object;
      if constexpr (std::derived_from<T, IInitializable>) service.initializable = object.get();
      if constexpr (std::derived_from<T, IDisposable>) service.disposable = object.get();
      if constexpr (std::derived_from<T, Tracked>) service.tracked = object.get();
      InitialiseLater(object);
    };
  }

  // A factory is nested in what it makes. No other has its type, so a scene can put another class in its place:
  //   using Factory = std::function<std::shared_ptr<DogController>(std::shared_ptr<DogModel>)>;
  //   container.BindFactory<DogController::Factory, LiveStreamDogControllerInstance>();
  template <class Factory, class T>
  void BindFactory() {
    BindMade<Factory>([this] {
      return std::make_shared<Factory>([container = Handle(this)](auto&&... arguments) {
        return container->template Make<T>(std::forward<decltype(arguments)>(arguments)...);
      });
    });
  }

  // What lives elsewhere: a view of the scene, a part of the saved game.
  template <class T, class... Interfaces>
  void BindInstance(T& instance) {
    Add<T, Interfaces...>().object = std::shared_ptr<void>(std::shared_ptr<void>(), &instance);
  }

  // Empty where neither this container nor a parent has the service.
  template <class T>
  Maybe<T> Find() {
    return static_cast<T*>(Find(typeid(T)));
  }

  template <class T>
  T& Get() {
    if (void* service = Find(typeid(T))) return *static_cast<T*>(service);
    throw Unbound(typeid(T));
  }

  // A new T for the caller, with its collaborators from here: Make<ShopController>(section).
  template <class T, class... Arguments>
  std::shared_ptr<T> Make(Arguments&&... arguments) {
    std::shared_ptr<T> object;
    {
      const Mark constructor(_constructors);
      object = Construct<T>(std::forward<Arguments>(arguments)...);
    }
    InitialiseLater(object);
    InitialiseWaiting();
    return object;
  }

  // The order of the frame, in one place whatever the order of binding; said when all is bound.
  //   scene.TickInOrder<TickManager, QuestManager, ShopManager, ControllerManager>();
  // What isn't bound here is left out; the others exist from the start.
  template <class... Services>
  void TickInOrder() {
    (AddCall(_ticks, typeid(Services), [](void* service) { static_cast<Services*>(service)->Tick(); }), ...);
  }
  template <class... Services>
  void LateTickInOrder() {
    (AddCall(_lateTicks, typeid(Services), [](void* service) { static_cast<Services*>(service)->LateTick(); }), ...);
  }

  // An error of one service is logged and doesn't stop the others.
  void Start();
  void Initialize();  // after the scene's loaded callbacks
  void Tick() { Call(_ticks); }
  void LateTick() { Call(_lateTicks); }
  void Dispose();

 private:
  struct Service {
    const std::type_info& type;
    bool isEager = false;
    int constructors = 0;
    std::function<void()> make;
    std::shared_ptr<void> object;
    IInitializable* initializable = nullptr;
    IDisposable* disposable = nullptr;
    Tracked* tracked = nullptr;
  };
  struct Found {
    std::shared_ptr<Service> service;
    void* (*cast)(void*);
  };
  struct TickCall {
    Found found;
    void (*call)(void*);
  };
  struct Mark {
    int& count;
    explicit Mark(int& marked) : count(marked) { ++count; }
    ~Mark() { --count; }
  };

  template <class T, class Interface>
  static void* Cast(void* object) {
    return static_cast<Interface*>(static_cast<T*>(object));
  }
  template <class T, class... Interfaces>
  Service& Add() {
    const auto service = std::make_shared<Service>(typeid(T));
    _found[typeid(T)] = {service, &Cast<T, T>};
    ((_found[typeid(Interfaces)] = {service, &Cast<T, Interfaces>}), ...);
    AddService(service);
    return *service;
  }

  template <class T, class... Arguments>
  std::shared_ptr<T> Construct(Arguments&&... arguments) {
    const auto end = [](T* object) {
      if constexpr (std::derived_from<T, Tracked>) object->EndLife();
      FreeLater(object);
    };
    if constexpr (std::constructible_from<T, Container&, Arguments...>) {
      return {new T(*this, std::forward<Arguments>(arguments)...), end};
    } else {
      return {new T(std::forward<Arguments>(arguments)...), end};
    }
  }

  template <class T>
  void InitialiseLater(const std::shared_ptr<T>& object) {
    if constexpr (requires { object->Initialise(*this); })
      _uninitialised.push_back([this, object] { object->Initialise(*this); });
  }
  void InitialiseWaiting();

  void AddService(const std::shared_ptr<Service>& service);
  void* Find(const std::type_info& type);
  void* Resolve(const std::shared_ptr<Service>& service);
  static std::logic_error Unbound(const std::type_info& type);
  void AddCall(std::vector<TickCall>& calls, const std::type_info& type, void (*call)(void*));
  static void Call(const std::vector<TickCall>& calls);

  Container* _parent;
  std::vector<Container*> _children;
  std::vector<std::string> _names;
  std::vector<std::shared_ptr<Service>> _services;  // in the order of binding
  std::vector<std::shared_ptr<Service>> _made;      // in the order of making
  std::unordered_map<std::type_index, Found> _found;
  std::vector<TickCall> _ticks, _lateTicks;
  std::deque<std::function<void()>> _uninitialised;
  int _constructors = 0;  // under way
};
