#pragma once
#include <memory>
#include <string_view>

#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// A class of components as scene files know it.
struct ComponentType {
  std::string_view Name;
  const Type* Fields = nullptr;  // none when the class describes nothing
  Component::Hooks Hooks;
  std::unique_ptr<Component> (*Make)();
  void* (*Record)(Component& component);  // null when the component is of another class

  const Type& GetFields() const;
};

// Each feature lists its components once, with what else scene files may name:
//
//   ComponentTypes::Add<KitchenView, OvenStub, RecipeStub>();
namespace ComponentTypes {

void Add(const ComponentType& type);

template <class... Components>
void Add() {
  const auto add = []<class T>(T*) {
    ComponentType type{.Name = TypeName<T>(), .Hooks = Component::Hooks::Of<T>()};
    if constexpr (Describer::HasLine<T>) type.Fields = &TypeOf<T>();
    type.Make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
    type.Record = [](Component& component) -> void* { return dynamic_cast<T*>(&component); };
    Add(type);
  };
  (add(static_cast<Components*>(nullptr)), ...);
}

Maybe<const ComponentType> Find(std::string_view name);

}  // namespace ComponentTypes
