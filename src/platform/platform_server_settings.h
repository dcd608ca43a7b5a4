#pragma once
#include <string>

#include "engine/core/described.h"

// The build's settings for the platform server: assets/settings/platform_server.json.
struct PlatformServerSettings {
  std::string ProductionAddress;  // scheme and host, without a slash at the end
  std::string StagingAddress;
  std::string CacheKey;     // of the files that the client keeps, 16 bytes each in hexadecimal digits:
  std::string CacheVector;  // another pair makes the files of earlier builds unreadable

  DESCRIBE(ProductionAddress, StagingAddress, CacheKey, CacheVector)
};
