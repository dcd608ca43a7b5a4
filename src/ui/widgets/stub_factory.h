#pragma once
#include <memory>
#include <utility>

#include "engine/scene/files/references.h"

// Makes the cards and rows of a window: a copy of a template, set up by its SetElements.
//
//   OvenQueueStub::Factory::Bind(container, _ovenQueueStubPrefab);
//   GetContainer().Get<OvenQueueStub::Factory>().Create(*_queue, stack, recipe);
template <class Stub>
class StubFactory {
 public:
  explicit StubFactory(Template pattern) : _pattern(std::move(pattern)) {}

  static void Bind(Container& container, const Template& pattern) {
    container.BindMade<StubFactory>([pattern] { return std::make_shared<StubFactory>(pattern); });
  }

  template <class... Elements>
  Stub& Create(Object& parent, Elements&&... elements) const {
    Stub& stub = *_pattern.Copy(parent).template Get<Stub>();
    if constexpr (sizeof...(Elements) > 0) stub.SetElements(std::forward<Elements>(elements)...);
    return stub;
  }

 private:
  Template _pattern;
};
