#pragma once
#include <deque>
#include <string>

#include "engine/core/log/log.h"

// Keeps the last lines of the log for reports to the server and for support.
class LogHandlerManager : public Tracked {
 public:
  LogHandlerManager();
  std::string GetLogs() const;  // the oldest first, each with its line break

 private:
  void HandleLog(const LogLine& line);
  std::deque<std::string> _logQueue;
};
