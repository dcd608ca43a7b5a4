#pragma once
#include <exception>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/event.h"

// The game's log, from any thread. An exception opens the game's error window; an error does not,
// and is part of normal play.
enum class LogLevel { Plain, Warning, Error, Exception };

struct LogLine {
  LogLevel level;
  std::string text;
  std::string trace;  // of an exception: the calls that led to the throw, innermost first, a line each
};

namespace Log {

void Plain(std::string_view text);
void Warning(std::string_view text);
void Advise(std::string_view text, LogLevel level = LogLevel::Warning);  // what a player can do something about
void Error(std::string_view text);
void Exception(const std::exception_ptr& error);
void Exception(std::string_view text);  // where nothing was thrown

// Raised on the main thread: inside the call for its own lines, in the next frame for those of other
// threads.
extern Event<const LogLine&> OnLine;

}  // namespace Log

// What a test expects to be logged: collects the lines of its scope, from all threads, and keeps
// them from the terminal.
class LogRecorder {
 public:
  LogRecorder();
  ~LogRecorder();
  LogRecorder(const LogRecorder&) = delete;

  std::vector<LogLine> Lines() const;
  bool Contains(LogLevel level, std::string_view part) const;

 private:
  friend struct LogOutput;
  LogRecorder* _outer;
  std::vector<LogLine> _lines;
};
