/*
 * Creates a uniquely named folder for its owner and removes it again, unless an exception is under
 * way.
 */
#include "engine/outside/temporary_folder.h"

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <exception>
#include <filesystem>
#include <iostream>

#include "engine/outside/files.h"

namespace {

std::string Make() {
  std::string path = (std::filesystem::temp_directory_path() / "sanctuary-XXXXXX").string();
  // mkdtemp writes the chosen name over the X's, so path must be a buffer of its own.
  if (!mkdtemp(path.data())) throw FileError("Can't create " + path + ": " + std::strerror(errno));
  return path;
}

}  // namespace

TemporaryFolder::TemporaryFolder() : Path(Make()) {}

TemporaryFolder::~TemporaryFolder() {
  std::error_code ignored;
  if (std::uncaught_exceptions() == 0)
    std::filesystem::remove_all(Path, ignored);
  else
    std::cerr << "What has failed is kept in " << Path << '\n';
}
