#pragma once
#include <string_view>

#include "engine/scene/objects/object.h"

namespace GameObjectExtension {

// A component on the object at a path below the target ("Border/ItemText") or, recursively, on the first
// one of that name at any depth. None when the object or the component is missing.
template <class T = Object>
Handle<T> SearchForNamedChild(const Object& target, std::string_view name, bool recursive = false) {
  const Handle<Object> child = recursive ? target.FindDeep(name) : target.Find(name);
  if constexpr (std::is_same_v<T, Object>)
    return child;
  else
    return child ? child->Get<T>() : nullptr;
}

}  // namespace GameObjectExtension
