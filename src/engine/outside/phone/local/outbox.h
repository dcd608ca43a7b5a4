#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/main_thread.h"

// The folder "outbox" in the data folder takes what a phone would send away: "share-1.txt" with "share-1.png",
// "ticket-1.json". Written off the main thread, under the first number that is free.
class Outbox {
 public:
  struct File {
    std::string Extension, Content;
  };

  void Put(std::string kind, std::vector<File> files, Callback<bool> isWritten);

 private:
  std::optional<BackgroundJobs> _writer;  // from the first file on
};
