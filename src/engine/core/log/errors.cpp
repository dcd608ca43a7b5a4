/*
 * Builds the messages of errors; a parameter's name goes into the text and is also kept apart, so
 * that callers needn't search for it.
 */
#include "engine/core/log/errors.h"

namespace {

std::string WithParameter(std::string_view text, std::string_view parameter) {
  std::string message(text);
  if (!parameter.empty()) message.append(" (Parameter '").append(parameter).append("')");
  return message;
}

}  // namespace

ArgumentError::ArgumentError(std::string_view text, std::string_view parameter)
    : logic_error(WithParameter(text, parameter)), _parameter(parameter) {}

// Names no parameter, so the message ends with the key.
DuplicateKeyError::DuplicateKeyError(std::string_view key)
    : ArgumentError("An item with the same key has already been added. Key: " + std::string(key)) {}

MissingKeyError::MissingKeyError(std::string_view key)
    : runtime_error("The given key '" + std::string(key) + "' was not present in the dictionary.") {}
