/*
 * Keeps one map from class name to ComponentType, filled by Add and asked by Find; a name added
 * again replaces its record, and an unknown name finds null.
 */
#include "engine/scene/files/component_types.h"

#include <unordered_map>

namespace {

std::unordered_map<std::string_view, ComponentType>& Types() {
  static std::unordered_map<std::string_view, ComponentType> types;
  return types;
}

}  // namespace

const Type& ComponentType::GetFields() const {
  static const Type none;
  return Fields ? *Fields : none;
}

void ComponentTypes::Add(const ComponentType& type) { Types()[type.Name] = type; }

Maybe<const ComponentType> ComponentTypes::Find(std::string_view name) {
  const auto found = Types().find(name);
  return found == Types().end() ? nullptr : &found->second;
}
