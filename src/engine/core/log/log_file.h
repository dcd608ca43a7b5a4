#pragma once
#include <string>

// While it lives the log goes into a file, and only exceptions and advice to the terminal too. What the file held
// before, or when it has grown large, is kept as PATH.old. One that can't be written leaves all to the terminal.
class LogFile {
 public:
  explicit LogFile(std::string path);
  ~LogFile();
  LogFile(const LogFile&) = delete;
};
