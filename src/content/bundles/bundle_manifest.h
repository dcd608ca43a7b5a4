#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// What the packer lists beside the bundles, in "manifest.json" of the bundle named after the platform.
struct BundleManifest {
  struct Entry {
    std::string Name;  // of its file, too
    std::string Hash;  // MD5 of that file
    int32_t Size = 1;  // in bytes
    DESCRIBE(Name, Hash, Size)
  };
  std::vector<Entry> Bundles;
  DESCRIBE(Bundles)
};
