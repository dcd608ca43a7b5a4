#pragma once
#include <optional>
#include <string>

#include "engine/core/data/described.h"

// The keys by which the advertising service knows the game in each store: settings/ads.json.
struct AdSettings {
  bool SimulateIOSBuild = false;
  std::optional<std::string> AndroidIrnSrcAppKey, IOSIrnSrcAppKey, AmazonIrnSrcAppKey;
  DESCRIBE(SimulateIOSBuild, AndroidIrnSrcAppKey, IOSIrnSrcAppKey, AmazonIrnSrcAppKey)
};
