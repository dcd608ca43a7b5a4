#pragma once
#include <string>

#include "engine/core/data/described.h"

// One data file that the content server offers.
struct ManifestItemData {
  std::string id;      // for the log
  std::string file;    // its name without the extension
  std::string type;    // the extension: "json"
  std::string md5;     // of the content
  std::string md5enc;  // of the file as it is served

  std::string FullPath() const { return file + "." + type; }
  std::string ToString() const { return "ManifestItemData(" + id + ")"; }
  DESCRIBE(id, file, type, md5, md5enc)
};
