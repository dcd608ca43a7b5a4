/*
 * Makes services when they are first asked for or at Start, runs their ticks and ends them in
 * reverse order. Find climbs from this container to its parents, and Resolve makes the object in
 * the container that bound it. Initialise calls wait in a queue until no constructor of this
 * container is under way. Dispose ends the children first, then its own services.
 */
#include "engine/core/run/container.h"

#include <algorithm>

#include "engine/core/data/type_name.h"
#include "engine/core/run/frame.h"

Container::Container(Container* parent) : _parent(parent) {
  if (parent) parent->_children.push_back(this);
}

Maybe<Container> Container::Named(std::string_view name) {
  for (auto child = _children.rbegin(); child != _children.rend(); ++child)
    if (const auto found = (*child)->Named(name)) return found;
  return std::find(_names.begin(), _names.end(), name) == _names.end() ? nullptr : this;
}

void Container::AddService(const std::shared_ptr<Service>& service) {
  std::erase_if(_services, [](const auto& bound) { return bound.use_count() == 1; });  // found under no name any more
  _services.push_back(service);
}

void* Container::Find(const std::type_info& type) {
  for (Container* container = this; container; container = container->_parent)
    if (const auto found = container->_found.find(type); found != container->_found.end()) {
      // A copy, since a constructor run by Resolve may bind the same type again and replace the
      // entry.
      const auto [service, cast] = found->second;
      return cast(container->Resolve(service));
    }
  return nullptr;
}

void* Container::Resolve(const std::shared_ptr<Service>& service) {
  if (!service->object) {
    // If A's constructor gets B and B's gets A, A's own count reaches 2 before its object exists,
    // which tells the circle. Both marks are undone on an exception too.
    const Mark constructor(_constructors), constructorOfThis(service->constructors);
    if (service->constructors > 1)
      throw std::logic_error("Constructors need each other in a circle, one of them must ask in Initialise: " +
                             ReadableName(service->type.name()));
    service->make();
    // Added after its constructor has returned, so what that constructor asked for stands earlier,
    // and Dispose reaches the dependent first. Bound instances already have an object and never
    // enter this list.
    _made.push_back(service);
  }
  InitialiseWaiting();
  return service->object.get();
}

void Container::InitialiseWaiting() {
  while (_constructors == 0 && !_uninitialised.empty()) {
    const auto next = std::move(_uninitialised.front());
    // Taken off before it runs, because an Initialise that asks for another service comes back
    // into this loop.
    _uninitialised.pop_front();
    Frame::Guard(next);
  }
}

std::logic_error Container::Unbound(const std::type_info& type) {
  return std::logic_error("Nothing is bound for " + ReadableName(type.name()));
}

void Container::AddCall(std::vector<TickCall>& calls, const std::type_info& type, void (*call)(void*)) {
  const auto found = _found.find(type);
  if (found == _found.end()) return;
  // Makes Start create it, as Call skips a service without an object.
  found->second.service->isEager = true;
  calls.push_back({found->second, call});
}

void Container::Call(const std::vector<TickCall>& calls) {
  for (size_t i = 0; i < calls.size(); ++i) {  // a tick may end the container
    // Copied, so that the service's record outlives a tick that disposes the container and empties
    // this list.
    const auto [found, call] = calls[i];
    if (void* object = found.service->object.get()) Frame::Guard([&] { call(found.cast(object)); });
  }
}

void Container::Start() {
  for (size_t i = 0; i < _services.size(); ++i)
    if (const auto service = _services[i]; service->isEager) Frame::Guard([&] { Resolve(service); });
}

void Container::Initialize() {
  for (size_t i = 0; i < _services.size(); ++i)
    if (IInitializable* service = _services[i]->initializable) Frame::Guard([&] { service->Initialize(); });
}

void Container::Dispose() {
  while (!_children.empty()) _children.back()->Dispose();
  // Holds the services until all have been disposed and their lives ended; only then are the
  // objects released, the latest made first.
  std::vector<std::shared_ptr<Service>> ended;
  while (!_made.empty()) {
    ended.push_back(std::move(_made.back()));
    _made.pop_back();
    if (IDisposable* service = ended.back()->disposable) Frame::Guard([&] { service->Dispose(); });
  }
  for (const auto& service : ended)
    if (service->tracked) service->tracked->EndLife();  // no event reaches one while another is freed
  _ticks = _lateTicks = {};
  _uninitialised.clear();
  _found.clear();
  _services.clear();
  for (const auto& service : ended) service->object = nullptr;
  // Clears `_parent` as well, so a second Dispose, as from the destructor, doesn't touch the
  // parent again.
  if (_parent) std::erase(std::exchange(_parent, nullptr)->_children, this);
}
