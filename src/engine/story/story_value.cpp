/*
 * Tests the kind first, so that std::get never meets a wrong one, and falls back to "", 0 or false
 * where there is nothing to read.
 */
#include "engine/story/story_value.h"

#include "engine/core/data/text.h"

std::string StoryValue::AsText() const {
  if (IsText()) return std::get<std::string>(_value);
  if (IsNumber()) return ToText(std::get<double>(_value));
  return IsBool() ? ToText(std::get<bool>(_value)) : "";
}

double StoryValue::AsNumber() const {
  if (IsNumber()) return std::get<double>(_value);
  if (IsText()) return ParseDouble(std::get<std::string>(_value)).value_or(0);
  return IsBool() && std::get<bool>(_value) ? 1 : 0;
}

bool StoryValue::AsBool() const {
  if (!IsText()) return AsNumber() != 0;
  const std::string& text = std::get<std::string>(_value);
  // A text that is no number compares unequal to 0, so "abc" is true.
  return ParseBool(text).value_or(!text.empty() && ParseDouble(text) != 0.0);
}
