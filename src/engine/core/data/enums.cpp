/*
 * Looks up enum names and values in both directions in the name list of a Type, and reads or
 * writes an enum of any type through its address as 32 bits.
 */
#include "engine/core/data/enums.h"

#include <algorithm>
#include <cstring>

#include "engine/core/data/text.h"

std::string EnumName(int32_t value, const Type& type) {
  const auto found = std::ranges::find(type.names, value, &Type::Name::value);
  return found == type.names.end() ? ToText(value) : std::string(found->text);
}

std::optional<int32_t> EnumValue(std::string_view name, const Type& type, bool ignoreCase, bool allowNumbers) {
  name = Trim(name);
  const auto isNamed = [&](const Type::Name& known) {
    return ignoreCase ? EqualsIgnoreCase(known.text, name) : known.text == name;
  };
  const auto found = std::ranges::find_if(type.names, isNamed);
  if (found != type.names.end()) return found->value;
  // Names come before digits. With allowNumbers, the "7" that EnumName gives for a value without a
  // name is read back as 7.
  return allowNumbers ? ParseInt(name) : std::nullopt;
}

// The compiler takes an enum and an int32_t for different things, which never share a place.
int32_t EnumAt(const void* object) {
  int32_t value;
  std::memcpy(&value, object, sizeof value);
  return value;
}
void SetEnum(void* object, int32_t value) { std::memcpy(object, &value, sizeof value); }
