#pragma once
#include <string>

// A new folder that goes with its owner. Where an exception ends the owner it stays, to be looked at.
class TemporaryFolder {
 public:
  TemporaryFolder();
  ~TemporaryFolder();
  TemporaryFolder(const TemporaryFolder&) = delete;

  const std::string Path;
};
