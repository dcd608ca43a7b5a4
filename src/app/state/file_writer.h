#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/core/run/main_thread.h"

// Writes files on a thread of its own, in order: a flush to the disk can take longer than a frame. What is
// under way when it ends is still written.
class FileWriter {
 public:
  void Write(std::string path, std::string text, std::function<void(bool isWritten)> done);  // a failure is logged
  bool IsIdle() const { return !_jobs || _jobs->IsIdle(); }
  void Finish() {
    if (_jobs) _jobs->Finish();
  }

 private:
  std::optional<BackgroundJobs> _jobs;  // from the first file on
};
