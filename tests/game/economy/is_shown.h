#pragma once
#include "engine/core/log/errors.h"
#include "tools/drive/script.h"

// By the end of its path, as the lines of a script name things.
inline bool IsShown(const std::string& path) {
  try {
    Script::FindShown(path);
    return true;
  } catch (const InvalidOperationError&) {
    return false;
  }
}
