/*
 * Finds the content folder and opens its resource bundle once, on demand. The lock guards the
 * bundle against threads that ask for it together.
 */
#include "engine/outside/packed_files.h"

#include <filesystem>
#include <mutex>

namespace {

std::string BesideTheProgram() {
  std::error_code error;
  // For /opt/game/run this gives /opt/game/content. When the link can't be read, the relative path
  // "content" is left.
  return (std::filesystem::read_symlink("/proc/self/exe", error).parent_path() / "content").string();
}

std::string& CurrentFolder() {
  static std::string folder = BesideTheProgram();
  return folder;
}

std::mutex opening;
std::shared_ptr<const Bundle> resources;

}  // namespace

const std::string& PackedFiles::Folder() { return CurrentFolder(); }

void PackedFiles::SetFolder(std::string folder) {
  const std::lock_guard lock(opening);
  CurrentFolder() = std::move(folder);
  // The next Resources() opens from the new folder; whoever holds the old bundle keeps it.
  resources = nullptr;
}

std::string PackedFiles::BundleFolder() { return Folder() + "/" + std::string(ContentVersion) + "/Android"; }

std::shared_ptr<const Bundle> PackedFiles::Resources() {
  const std::lock_guard lock(opening);
  if (!resources) resources = Bundle::Open(Folder() + "/resources");
  return resources;
}
