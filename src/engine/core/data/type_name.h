#pragma once
#include <string>

// A type's or function's name as written in the code, from the compiler's own: for messages.
std::string ReadableName(const char* name);
