/*
 * Each logged line goes to the back of a queue, and GetLogs joins what the queue still holds into
 * one text.
 */
#include "app/errors/log_handler_manager.h"

namespace {
constexpr std::size_t MaxQueueLength = 100;
}

LogHandlerManager::LogHandlerManager() { Log::OnLine.Add<&LogHandlerManager::HandleLog>(*this); }

void LogHandlerManager::HandleLog(const LogLine& line) {
  _logQueue.push_back(line.text);
  // The 101st line pushes out the first.
  if (_logQueue.size() > MaxQueueLength) _logQueue.pop_front();
}

std::string LogHandlerManager::GetLogs() const {
  std::string logs;
  for (const std::string& line : _logQueue) logs += line + '\n';
  return logs;
}
