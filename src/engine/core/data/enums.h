#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/data/described.h"

// Names of enum values and back. An enum needs no line of its own (described.h).

std::string EnumName(int32_t value, const Type& type);  // the number as text where a value has no name
std::optional<int32_t> EnumValue(std::string_view name, const Type& type, bool ignoreCase, bool allowNumbers);

// The value of an enum of any type, by its place.
int32_t EnumAt(const void* object);
void SetEnum(void* object, int32_t value);

template <class Enum>
std::string NameOf(Enum value) {
  return EnumName(static_cast<int32_t>(value), TypeOf<Enum>());
}

enum class EnumReading { Exact, IgnoreCase };
template <class Enum>
std::optional<Enum> ParseEnum(std::string_view name, EnumReading reading = EnumReading::Exact,
                              bool allowNumbers = false) {
  const auto value = EnumValue(name, TypeOf<Enum>(), reading == EnumReading::IgnoreCase, allowNumbers);
  return value ? std::optional(static_cast<Enum>(*value)) : std::nullopt;
}

template <class Enum>
std::vector<Enum> AllValues() {
  std::vector<Enum> values;
  for (const Type::Name& name : TypeOf<Enum>().names) values.push_back(static_cast<Enum>(name.value));
  return values;
}
