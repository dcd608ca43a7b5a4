#pragma once
#include <string>
#include <string_view>

#include "engine/core/log/log.h"

// While it lives the log goes into a file. To the terminal go exceptions, too, and what a player can do something
// about:
//
//   Log::Advise("There is no sound: no device is connected");
//
// What the file held before, or when it has grown large, is kept as PATH.old. One that can't be written leaves all to
// the terminal.
class LogFile {
 public:
  explicit LogFile(std::string path);
  ~LogFile();
  LogFile(const LogFile&) = delete;
};

namespace Log {

void Advise(std::string_view text, LogLevel level = LogLevel::Warning);

}  // namespace Log
