/*
 * Turns a mangled name into a readable one, or gives it back unchanged when that fails.
 */
#include "engine/core/data/type_name.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

std::string ReadableName(const char* name) {
  int status = 0;
  // The demangler allocates with malloc, so free must release it.
  const std::unique_ptr<char, decltype(&std::free)> readable(abi::__cxa_demangle(name, nullptr, nullptr, &status),
                                                             &std::free);
  return readable ? readable.get() : name;
}
