#pragma once
#include <filesystem>
#include <fstream>
#include <memory>
#include <string>

#include "engine/core/data/shared_bytes.h"

// What authors have written, under the name that the packer gives it: "clips/Popup@ScaleIn.xml" may lie in any
// folder below assets/clips. Empty when there is no such file.
inline SharedBytes ReadAuthored(const std::filesystem::path& name) {
  std::error_code isMissing;
  const std::filesystem::path folder =
      name.parent_path() == "fonts" ? "/usr/share/fonts" : "assets" / name.parent_path();
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, isMissing)) {
    if (entry.path().filename() != name.filename()) continue;
    std::ifstream file(entry.path(), std::ios::binary);
    return std::make_shared<const std::string>(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>());
  }
  return {};
}
