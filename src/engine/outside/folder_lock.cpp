/*
 * Holds an flock on a file named lock inside the folder for as long as the object lives. The
 * system drops it when the descriptor closes, so a killed process leaves no stale lock, though the
 * file stays.
 */
#include "engine/outside/folder_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

#include "engine/outside/files.h"

std::unique_ptr<FolderLock> FolderLock::Take(const std::string& folder) {
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  Files::MakeWay(folder + "/lock");
  const int file = open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (file < 0) throw FileError("Can't use the folder " + folder + ": " + std::strerror(error ? error.value() : errno));
  std::unique_ptr<FolderLock> lock(new FolderLock(file));
  const bool isTaken = flock(file, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;  // some file systems know no locks
  // Returning none destroys the object, which closes the descriptor.
  return isTaken ? nullptr : std::move(lock);
}

FolderLock::~FolderLock() { close(_file); }
