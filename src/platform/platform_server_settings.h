#pragma once
#include <string>

#include "engine/core/data/described.h"

// The key of the files that the platform client keeps: assets/settings/platform_server.json. Another one
// makes the files of earlier builds unreadable.
struct PlatformServerSettings {
  std::string CacheKey;     // 16 bytes in hexadecimal digits
  std::string CacheVector;  // the same

  DESCRIBE(CacheKey, CacheVector)
};
