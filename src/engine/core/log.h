#pragma once
#include <exception>
#include <string>
#include <string_view>

#include "event.h"

// The game's log, from any thread. An exception opens the game's error window; an error does not,
// and is part of normal play.
enum class LogLevel { Plain, Warning, Error, Exception };

struct LogLine {
  LogLevel level;
  std::string text;
  std::string trace;                                       // of an exception: where it was thrown, as far as known
};

class Log {
 public:
  static void Plain(std::string_view text);
  static void Warning(std::string_view text);
  static void Error(std::string_view text);
  static void Exception(std::exception_ptr error);
  static void Exception(std::string_view text);

  // Raised on the main thread for lines of any thread, in order; those of the main thread inside the call.
  static Event<const LogLine&> OnLine;
};

// What a test expects to be logged: collects the lines of its scope, from all threads, and keeps
// them from the terminal.
class LogRecorder {
 public:
  LogRecorder();
  ~LogRecorder();
  std::vector<LogLine> Lines() const;
  bool Contains(LogLevel level, std::string_view part) const;
};
