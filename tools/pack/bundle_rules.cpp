/*
 * Resolves a pattern one path step at a time, calling itself for each folder that matches; a
 * folder that can't be opened yields nothing.
 */
#include "bundle_rules.h"

#include <fnmatch.h>

#include <algorithm>

std::vector<std::filesystem::path> FindFiles(const std::filesystem::path& folder, const std::string& pattern) {
  std::vector<std::filesystem::path> found;
  const auto slash = pattern.find('/');
  const bool isAnyDepth = pattern.starts_with("**/");
  if (isAnyDepth) found = FindFiles(folder, pattern.substr(slash + 1));
  std::error_code isMissing;
  for (const auto& entry : std::filesystem::directory_iterator(folder, isMissing)) {
    if (fnmatch(pattern.substr(0, slash).c_str(), entry.path().filename().c_str(), FNM_PERIOD | FNM_EXTMATCH) != 0)
      continue;
    if (slash == std::string::npos && entry.is_regular_file())
      found.push_back(entry.path());
    else if (slash != std::string::npos && entry.is_directory())
      std::ranges::move(FindFiles(entry.path(), isAnyDepth ? pattern : pattern.substr(slash + 1)),
                        std::back_inserter(found));
  }
  std::ranges::sort(found);
  return found;
}
