#pragma once
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// What the packer lists beside the bundles, in "manifest.json" of the bundle named after the platform.
struct BundleManifest {
  struct Entry {
    std::string Name;  // of its file, too
    std::string Hash;  // MD5 of that file
    DESCRIBE(Name, Hash)
  };
  std::vector<Entry> Bundles;
  DESCRIBE(Bundles)
};
