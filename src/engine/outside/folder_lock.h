#pragma once
#include <memory>
#include <string>

// Keeps other processes that ask for the same from a folder. It ends with the process, however that ends.
//
//   _lock = FolderLock::Take(Files::DataFolder());
class FolderLock {
 public:
  static std::unique_ptr<FolderLock> Take(const std::string& folder);  // none when another has it; throws FileError
  ~FolderLock();
  FolderLock(const FolderLock&) = delete;

 private:
  explicit FolderLock(int file) : _file(file) {}
  int _file;
};
